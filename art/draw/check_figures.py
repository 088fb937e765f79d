#!/usr/bin/env python3
"""Checks the figures of the draw-a-line game: each can be drawn in one line that a finger can follow.
A figure's "way" goes along all its lines, so it is one stroke as long as it takes none of them twice."""
import itertools, math, pathlib, sys
from xml.etree import ElementTree

FIGURES = pathlib.Path(__file__).resolve().parents[2] / 'assets/prefabs/MiniGameDraw'
MOST_DOTS = 20
TOUCH = 60  # pixels from a dot's middle


def from_line(dot, a, b):
    way = ((dot[0] - a[0]) * (b[0] - a[0]) + (dot[1] - a[1]) * (b[1] - a[1])) / math.dist(a, b) ** 2
    way = max(0, min(1, way))
    return math.dist(dot, (a[0] + way * (b[0] - a[0]), a[1] + way * (b[1] - a[1])))


def check(root):
    numbers = [float(word) for word in root.find('.//Line').get('points').split()]
    way = list(zip(numbers[::2], numbers[1::2]))
    dots = [tuple(map(float, dot.get('offset').split())) for dot in root.find("Object[@name='dots']")]
    lines = list(zip(way, way[1:]))
    if len({frozenset(line) for line in lines}) < len(lines):
        yield 'takes a line twice'
    if set(way) != set(dots) or len(set(dots)) < len(dots):
        yield 'has other dots than corners'
    if len(dots) > MOST_DOTS:
        yield f'has more than {MOST_DOTS} dots'
    if any(math.dist(a, b) < 2 * TOUCH for a, b in itertools.combinations(dots, 2)):
        yield 'has dots too close together'
    if any(dot not in line and from_line(dot, *line) < TOUCH for dot in dots for line in lines):
        yield 'has a line that touches a dot on its way'


def main():
    files = sorted(FIGURES.glob('Level*.xml'))
    faults = [f'{file.name} {fault}' for file in files for fault in check(ElementTree.parse(file).getroot())]
    print(*faults, f'{len(files)} figures, {len(faults)} faults', sep='\n')
    sys.exit(bool(faults))


if __name__ == '__main__':
    main()
