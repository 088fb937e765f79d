# Every library that the engine stands on, under one name.
find_package(PkgConfig REQUIRED)
find_package(Threads REQUIRED)
find_package(OpenSSL REQUIRED)
find_package(CURL REQUIRED)
find_package(nlohmann_json REQUIRED)
find_package(pugixml REQUIRED)
find_package(box2d REQUIRED)
pkg_check_modules(SDL REQUIRED IMPORTED_TARGET sdl2 SDL2_image)
pkg_check_modules(TEXT REQUIRED IMPORTED_TARGET freetype2 harfbuzz)
pkg_check_modules(WEBSOCKETS REQUIRED IMPORTED_TARGET libwebsockets)
pkg_check_modules(STORAGE REQUIRED IMPORTED_TARGET sqlite3 libzip libutf8proc)
pkg_check_modules(ZSTD REQUIRED IMPORTED_TARGET libzstd)

add_library(libraries INTERFACE)
target_link_libraries(libraries INTERFACE PkgConfig::SDL PkgConfig::TEXT PkgConfig::STORAGE PkgConfig::ZSTD PkgConfig::WEBSOCKETS OpenSSL::Crypto CURL::libcurl
    nlohmann_json::nlohmann_json pugixml::pugixml box2d::box2d stb Threads::Threads)
