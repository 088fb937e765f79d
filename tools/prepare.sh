# What ./play and ./check share: the machine made ready, the game built. Sourced, never run.
# shellcheck shell=bash

say() { printf '%s\n' "$*"; }
fail() {
    printf '%s\n' "$*" >&2
    exit 1
}

as_root() {
    if [ "$(id -u)" = 0 ]; then
        "$@"
    elif command -v sudo >/dev/null; then
        sudo "$@"
    else
        fail "Installing packages needs root: run this once as root, or install sudo."
    fi
}

# Installs the Debian packages of tools/packages.txt that are missing.
# shellcheck disable=SC2086 # one package a word
install_packages() {
    command -v apt-get >/dev/null || fail "This needs Debian 12 or a relative of it: apt-get is not there."
    local wanted missing
    wanted=$(grep -v '^#' tools/packages.txt)
    missing=$(comm -23 <(printf '%s\n' $wanted | sort -u) \
        <(dpkg-query -W -f '${db:Status-Abbrev} ${Package}\n' | awk '$1 == "ii" { print $2 }' | sort -u))
    [ -n "$missing" ] || return 0
    # Node.js may be there from elsewhere; Debian's would clash with it.
    if command -v npm >/dev/null; then missing=$(printf '%s\n' "$missing" | grep -vxE 'nodejs|npm' || true); fi
    [ -n "$missing" ] || return 0
    say "Installing" $missing "…"
    {
        as_root apt-get update -qq &&
            as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing
    } >build-packages.log 2>&1 || fail "The packages could not be installed; build-packages.log says why."
    rm -f build-packages.log
}

# build FOLDER TARGETS CMAKE-OPTIONS…: only what changed is built.
build() {
    local folder=$1 targets=$2
    shift 2
    if [ ! -f "$folder/build.ninja" ]; then
        say "Preparing $folder …"
        mkdir -p "$folder"
        cmake -S . -B "$folder" -G Ninja "$@" >"$folder.log" 2>&1 || fail "CMake failed; $folder.log says why."
        rm -f "$folder.log"
    fi
    say "Building …"
    # shellcheck disable=SC2086 # one target a word
    ninja -C "$folder" --quiet $targets || fail "The build failed; the lines above say where."
}
