#!/usr/bin/env python3
"""Checks the plans of the maps against the drawings and the rules of the game: check_map.py [--write] [NUMBER ...]
Without a number all of them. --write first writes down what follows from places, prices and drawings.
The exit code is 1 on a fault."""
import sys
import map_plan


def views(plan, x, y):
    """What the zoomed camera sees of the picture."""
    for form, aspect in (('16:9', 16 / 9), ('20:9', 20 / 9)):
        half = plan['camera']['zoom'] * plan['picture']['unit']
        middle = y - 0.75 * plan['picture']['unit']
        yield form, x - half * aspect, middle - half, x + half * aspect, middle + half


def check_items(plan, number):
    items = plan['items']
    W, H = plan['picture']['size']
    if [i['id'] for i in items] != list(range(1, len(items) + 1)):
        yield 'ids must run from 1 without a gap'
    if sum(i['cards'] for i in items) != map_plan.CARDS[number - 1]:
        yield 'all items together must cost %d cards' % map_plan.CARDS[number - 1]
    if sum(plan['milestones']) != len(items):
        yield 'the milestones must add up to the number of items'
    for item, found in map_plan.derived(plan, number):
        for key, value in found.items():
            if item.get(key) != value:
                yield '%s: %s must be %s' % (item['name'], key, value)
        l, t, w, h = found['rect']
        for form, left, top, right, bottom in views(plan, *item['at']):
            if left < 0 or right > W or top < 0 or bottom > H:
                yield '%s: zoomed in at %s, the picture ends in view' % (item['name'], form)
            if l < left or l + w > right or t < top:
                yield '%s: does not fit the zoomed view at %s' % (item['name'], form)


def check_drags(plan):
    (W, H), (ox, oy), unit, camera = (*(plan['picture'][k] for k in ('size', 'origin', 'unit')), plan['camera'])
    half = camera['rest'] * unit
    if oy - half - camera['homeY'][1] * unit < 0 or oy + half - camera['homeY'][0] * unit > H:
        yield 'dragged up or down, the picture ends in view'
    if ox - 17.32 * unit < 0 or ox + 17.32 * unit > W:
        yield 'dragged aside, the picture ends in view'


def main():
    write = '--write' in sys.argv
    bad = 0
    for number in [int(a) for a in sys.argv[1:] if a.isdigit()] or map_plan.numbers():
        if write:
            map_plan.write_derived(map_plan.load(number), number)
        plan = map_plan.load(number)
        faults = [*check_items(plan, number), *check_drags(plan)]
        print(*('map %d: %s' % (number, fault) for fault in faults), sep='\n', end='\n' * bool(faults))
        print('map %d: %d items, %d faults' % (number, len(plan['items']), len(faults)))
        bad += len(faults)
    sys.exit(bad > 0)


if __name__ == '__main__':
    main()
