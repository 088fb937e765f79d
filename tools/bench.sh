#!/usr/bin/env bash
# Measures the game at 1280x720 on one core without a graphics card: the start, the busy ward, a map, a level, the worst
# frames on the way from the loading scene through two levels, and busy levels of several hospitals.
set -euo pipefail
cd "$(dirname "$0")/.."
. tools/prepare.sh

install_packages
build build/play "wardvale levels" -DCMAKE_BUILD_TYPE=Release

game="taskset -c 0 build/play/wardvale"
data=$(mktemp -d)
trap 'rm -rf "$data"' EXIT
uname -n
grep -m1 'model name' /proc/cpuinfo || true
say "== the start"
SDL_VIDEODRIVER=dummy SDL_AUDIODRIVER=dummy timeout 5 $game --data "$data" 2>&1 | grep 'start:' || true
say "== the busy ward"
$game --open ward --bench 600
say "== a map in the snow"
$game --open MapHos4 --after 5 --bench 600 2>&1 | grep -v '^info'
say "== a level"
$game --open Level8 --after 25 --bench 600 2>&1 | grep -v '^info'
say "== from the loading scene through two levels"
taskset -c 0 build/play/levels --measure 1280 720
say "== the last levels of hospitals 1, 3 and 6"
for level in 40 160 340; do
    taskset -c 0 build/play/levels --measure 1280 720 $level
done
