"""Reads the plan of a hospital's map, art/map-N/plan.json. What it leaves out (camera, interface, people …) is as in the first."""
import json, pathlib, re

ART = pathlib.Path(__file__).resolve().parents[1]
FIRST_LEVEL = [1, 41, 101, 161, 221, 281]
LEVELS = [40, 60, 60, 60, 60, 60]
CARDS = [40, 61, 60, 60, 60, 60]


def file(number):
    return ART / f'map-{number}' / 'plan.json'


def numbers():
    return sorted(int(plan.parent.name[4:]) for plan in ART.glob('map-*/plan.json'))


def load(number):
    plan = json.loads(file(1).read_text())
    if number > 1:
        plan['layers'] = [dict(layer, art=layer['art'].replace('map-1', f'map-{number}')) for layer in plan['layers']]
        plan.update(json.loads(file(number).read_text()))
    for item in plan['items']:
        item['art'] = 'map/%s%s.svg' % ('items/' if number == 1 else f'items-{number}/', item['name'])
    return plan


def derived(plan, number):
    """What follows from places, prices and drawings: yields each item with its position in the game, frame and level."""
    (ox, oy), unit = plan['picture']['origin'], plan['picture']['unit']
    spent = 0
    for item in plan['items']:
        text = (ART / item['art']).read_text()
        x, y = item['at']
        ax, ay = map(float, re.search(r'data-anchor="(\S+) (\S+)"', text).groups())
        w, h = map(float, re.search(r'viewBox="0 0 (\S+) (\S+)"', text).groups())
        spent += item['cards']
        # There is a card at the start and one for each level won, but hospital 2 uses up the first.
        level = min(LEVELS[number - 1], spent + (number > 2))
        if item['id'] == 1 or (number, item['id']) == (1, 2):  # the tutorial needs both
            level = 1
        yield item, {
            # What stands lower is nearer, so the height is the depth, too.
            'world': '%.2f,%.2f,%.2f' % ((x - ox) / unit, (oy - y) / unit, (oy - y) / unit),
            'rect': [round(v) for v in (x - ax, y - ay, w, h)],
            'level': FIRST_LEVEL[number - 1] + level - 1,
        }


def write_derived(plan, number):
    """Puts them into the plan, where each item has a line."""
    lines = file(number).read_text().splitlines()
    for item, found in derived(plan, number):
        at = next(i for i, line in enumerate(lines) if re.match(r'\s*\{"id": %d,' % item['id'], line))
        end = ',' if lines[at].endswith(',') else ''
        lines[at] = '  ' + json.dumps(json.loads(lines[at].rstrip(',')) | found, ensure_ascii=False) + end
    file(number).write_text('\n'.join(lines) + '\n')
