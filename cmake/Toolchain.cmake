# Compiler, warnings and what makes building fast.
set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_STANDARD_REQUIRED ON)
set(CMAKE_CXX_EXTENSIONS OFF)
set(CMAKE_EXPORT_COMPILE_COMMANDS ON)
if(NOT CMAKE_BUILD_TYPE)
    set(CMAKE_BUILD_TYPE Release)
endif()

# Checkouts in different folders share one cache: paths are kept out of it, and the precompiled header is known by
# a checksum of its source instead of its own bytes, which differ in every folder.
find_program(CCACHE ccache)
if(CCACHE)
    set(CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_COMMAND} -E env CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1
        CCACHE_PCH_EXTSUM=1 CCACHE_SLOPPINESS=pch_defines,time_macros ${CCACHE})
    add_compile_options($<$<CXX_COMPILER_ID:GNU>:-fpch-preprocess>)
endif()

# precompile(TARGET [more headers]): the headers that nearly every file reads
function(precompile target)
    set(header ${CMAKE_SOURCE_DIR}/src/engine/Precompiled.h)
    target_precompile_headers(${target} PRIVATE ${header} ${ARGN})
    file(MD5 ${header} sum)
    set(folder ${CMAKE_CURRENT_BINARY_DIR}/CMakeFiles/${target}.dir)
    file(CONFIGURE OUTPUT ${folder}/cmake_pch.hxx.gch.sum CONTENT "${sum} ${ARGN} ${CMAKE_CXX_COMPILER_VERSION}")
    set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${header})
endfunction()

# Archives only name their files: copying them took hundreds of megabytes at each build.
if(CMAKE_SYSTEM_NAME STREQUAL Linux)
    set(CMAKE_CXX_ARCHIVE_CREATE "<CMAKE_AR> --thin -qc <TARGET> <OBJECTS>")
    set(CMAKE_CXX_ARCHIVE_APPEND "<CMAKE_AR> --thin -q <TARGET> <OBJECTS>")
endif()

find_program(LLD ld.lld)
if(LLD)
    add_link_options(-fuse-ld=lld)
endif()

add_compile_options(
    -Wall -Wextra -Werror -Wnon-virtual-dtor -Woverloaded-virtual -Wcast-qual -Wundef
    -Wno-invalid-offsetof # the field lists need offsets in classes with virtual functions
)
add_compile_options($<$<CONFIG:Debug>:-O1> $<$<CONFIG:Debug>:-g1>)
if(CMAKE_CXX_COMPILER_ID STREQUAL GNU)
    # g++ 12 finds these in any "text" + string.
    add_compile_options(-Wno-restrict -Wno-stringop-overflow -Wno-array-bounds -Wno-stringop-overread)
endif()
if(SANITIZE)
    add_compile_options(-fsanitize=address,undefined -fno-sanitize-recover=all -fno-omit-frame-pointer -g1
        -Wno-maybe-uninitialized) # g++ 12 finds it in std::function when sanitizing
    add_link_options(-fsanitize=address,undefined)
endif()
