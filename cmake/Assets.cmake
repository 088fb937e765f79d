# Pictures, fonts and sounds that the build makes ready for the game.
set(builtAssets ${CMAKE_BINARY_DIR}/assets)
# Only the files that read them: a path in every file's options would keep checkouts from sharing a compiler cache.
set_source_files_properties(src/engine/storage/Files.cpp PROPERTIES
    COMPILE_DEFINITIONS ASSET_DIR="${CMAKE_SOURCE_DIR}/assets")
set_source_files_properties(src/engine/draw/BuiltFiles.cpp PROPERTIES
    COMPILE_DEFINITIONS BUILT_ASSET_DIR="${builtAssets}")

pkg_check_modules(RSVG REQUIRED IMPORTED_TARGET librsvg-2.0)
file(GLOB artpackSources CONFIGURE_DEPENDS tools/artpack/*.cpp)
add_executable(artpack ${artpackSources} src/engine/core/Log.cpp
    src/engine/draw/AtlasFile.cpp src/engine/draw/HalfSize.cpp)
target_include_directories(artpack PRIVATE src/engine)
target_link_libraries(artpack PRIVATE PkgConfig::RSVG PkgConfig::ZSTD pugixml::pugixml nlohmann_json::nlohmann_json Threads::Threads)
target_compile_options(artpack PRIVATE -O2 -fno-sanitize=all) # the libraries that it draws with leak on purpose
target_link_options(artpack PRIVATE -fno-sanitize=all)

# Fonts and icons come from packages, which are installed beside the build's other files.
set(packages ${CMAKE_BINARY_DIR}/packages)
set(packageFiles ${CMAKE_SOURCE_DIR}/package.json ${CMAKE_SOURCE_DIR}/package-lock.json ${CMAKE_SOURCE_DIR}/.npmrc)
set(installed ${packages}/installed)
add_custom_command(OUTPUT ${installed}
    COMMAND ${CMAKE_COMMAND} -E make_directory ${packages}
    COMMAND ${CMAKE_COMMAND} -E copy ${packageFiles} ${packages}
    COMMAND npm ci --prefix ${packages} --ignore-scripts --no-audit --no-fund --loglevel error
    COMMAND ${CMAKE_COMMAND} -E touch ${installed}
    DEPENDS ${packageFiles}
    COMMENT "Installing fonts and icons"
    VERBATIM)

# Its own language's texts ask the font of that language's name first; the last two have letters that players may type.
set(fonts
    Baloo2-ExtraBold baloo-2/800ExtraBold/Baloo2_800ExtraBold
    Nunito-Regular nunito/400Regular/Nunito_400Regular
    Nunito-Bold nunito/700Bold/Nunito_700Bold
    Japanese m-plus-rounded-1c/800ExtraBold/MPLUSRounded1c_800ExtraBold
    Korean jua/400Regular/Jua_400Regular
    Chinese noto-sans-sc/800ExtraBold/NotoSansSC_800ExtraBold
    NanumGothic-ExtraBold nanum-gothic/800ExtraBold/NanumGothic_800ExtraBold
    NotoEmoji-Bold noto-emoji/700Bold/NotoEmoji_700Bold)
while(fonts)
    list(POP_FRONT fonts name font)
    set(output ${builtAssets}/fonts/${name}.ttf)
    add_custom_command(OUTPUT ${output}
        COMMAND ${CMAKE_COMMAND} -E copy ${packages}/node_modules/@expo-google-fonts/${font}.ttf ${output}
        DEPENDS ${installed}
        VERBATIM)
    list(APPEND fontFiles ${output})
endwhile()

set(packFolder ${CMAKE_BINARY_DIR}/packs)

# One rule for each atlas, so that a changed drawing packs only the atlases that show it.
set(atlasList ${CMAKE_SOURCE_DIR}/art/atlases.xml)
set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${atlasList})
file(STRINGS ${atlasList} atlasLines REGEX "<atlas name=")
foreach(line IN LISTS atlasLines)
    string(REGEX REPLACE ".*name=\"([^\"]+)\".*" "\\1" atlas "${line}")
    set(folder ${builtAssets}/atlases)
    if(line MATCHES "pack=\"([^\"]+)\"")
        set(pack ${CMAKE_MATCH_1})
        set(folder ${packFolder}/${pack}/atlases)
    endif()
    set(output ${folder}/${atlas})
    set(scales ${output}@1x.atlas ${output}@2x.atlas)
    if(line MATCHES "largest=\"1\"")
        list(POP_BACK scales)
    endif()
    add_custom_command(OUTPUT ${scales}
        COMMAND artpack pack ${atlasList} ${atlas} ${folder} ${packages}/node_modules
        DEPENDS artpack ${atlasList} ${installed}
        DEPFILE ${output}.d
        COMMENT "Packing the atlas ${atlas}"
        VERBATIM)
    if(line MATCHES "pack=")
        list(APPEND ${pack}Files ${scales})
    else()
        list(APPEND atlasFiles ${scales})
    endif()
endforeach()

# Content that players download later.
find_program(PYTHON python3 REQUIRED)
foreach(pack hos4 hos5 hos6 decorui1 fashion)
    set(source ${CMAKE_SOURCE_DIR}/packs/${pack})
    file(GLOB_RECURSE files CONFIGURE_DEPENDS ${source}/*.xml)
    set(output ${builtAssets}/packs/${pack})
    add_custom_command(OUTPUT ${output}.zip BYPRODUCTS ${output}
        COMMAND ${PYTHON} ${CMAKE_SOURCE_DIR}/tools/packs/make_pack.py ${output}.zip ${source} ${${pack}Files}
        DEPENDS ${files} ${${pack}Files} ${CMAKE_SOURCE_DIR}/tools/packs/make_pack.py
        COMMENT "Making the pack ${pack}"
        VERBATIM)
    list(APPEND packFiles ${output}.zip)
endforeach()

add_custom_target(assets DEPENDS ${atlasFiles} ${fontFiles} ${packFiles})
add_dependencies(wardvale assets)
add_dependencies(levels assets)
