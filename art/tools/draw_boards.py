#!/usr/bin/env python3
"""Writes the boards of the game of pins from art/pins/boards/boards.txt: draw_boards.py BOARDS.txt ASSETS
A line there is a piece from one point to another."""
import math, pathlib, re, sys

def number(value):
    return '%g' % (round(value, 1) + 0)

def bar(kind, name, points, thick, plain):
    x1, y1, x2, y2 = points
    length, turn = math.hypot(x2 - x1, y2 - y1), math.degrees(math.atan2(y2 - y1, x2 - x1))
    if kind == 'wall':
        length += thick  # round ends meet
        if turn > 90 or turn <= -90: turn += 180 if turn < 0 else -180
    text = f'<Use template="pins/{kind}"' + (f' name="{name}"' if name else '')
    text += f' offset="{number((x1 + x2) / 2)} {number((y1 + y2) / 2)}" size="{number(length)} {thick}"'
    return text + (f' rotation="{number(turn)}"' if abs(turn) > 0.05 else '') + plain + '/>'

def references(pins, counts, lines, look):
    """What the board's component has to know of its pieces."""
    def names(kind, first, count):
        return ' '.join(f'#{kind}{i}' for i in range(first, first + count))
    icon = re.search(r'icon\.sprite="([^"]*)"', look)[1]
    text = f' _gp="#_gp" grItem="#grItem" _sprItemOrder="{icon}" lstPin="{names("pin", 0, pins)}" spawnPosReal="{names("real", 1, counts["real"])}"'
    if 'fake' in counts: text += f' spawnPos="{names("fake", 1, counts["fake"])}"'
    if any(line.startswith('spring') for line in lines): text += ' addSpeed="#addSpeed"'
    return text

def write(head, lines, assets):
    mode, level, look, *story = head.split('|')
    below, back, front, pins, points = [], [], [], 0, []
    counts = {}
    for line in lines:
        kind, *rest = line.split()
        plain = ''.join(' ' + word for word in rest if '=' in word)
        values = [float(word) for word in rest if '=' not in word]
        if kind == 'wall':
            back += [bar('wall', '', values[i:i + 2] + values[i + 2:i + 4], 28, plain) for i in range(0, len(values) - 2, 2)]
        elif kind in ('pin', 'pin-key', 'gate', 'gate-open', 'locked'):
            if kind == 'locked':
                plain += f' lock.rotation="{number(-math.degrees(math.atan2(values[3] - values[1], values[2] - values[0])))}"'
            (below if 'gate' in kind else front).append(bar(kind, f'pin{pins}', values, 28 if 'gate' in kind else 24, plain)); pins += 1
        elif kind == 'spring':
            back.append(bar('spring', 'addSpeed', values, 28, plain))
        elif kind in ('cup', 'sink'):
            x, width = values[:2]; y = values[2] if len(values) > 2 else -440
            height = values[3] if len(values) > 3 else 150 if kind == 'cup' else 60
            back.append(f'<Use template="pins/{kind}" name="{kind}" offset="{number(x)} {number(y + height / 2)}" size="{number(width)} {number(height)}"{plain}/>')
        elif kind == 'cord':
            back.append(bar('cord', '', values, 8, plain))
        elif kind == 'roll':
            back.append(f'<Object size="76 76" offset="{number(values[0])} {number(values[1])}"><Image sprite="pins/roll" takesTaps="false"/></Object>')
        elif kind == 'soap':
            counts['soap'] = counts.get('soap', 0) + 1
            front.append(f'<Use template="pins/soap" name="soap{counts["soap"]}" offset="{number(values[0])} {number(values[1])}"{plain}/>')
        elif kind in ('real', 'fake'):
            for i in range(0, len(values), 2):
                counts[kind] = counts.get(kind, 0) + 1
                points.append(f'<Object name="{kind}{counts[kind]}" offset="{number(values[i])} {number(values[i + 1])}"/>')
        else:
            sys.exit('what is ' + line)
    file = pathlib.Path(assets, 'prefabs/MiniGamePullPin', mode, f'GamePlayLv{level}.xml')
    file.parent.mkdir(parents=True, exist_ok=True)
    indent = '\n        '
    file.write_text(f'<!-- {story[0].strip()} -->\n<Use template="pins/board-{mode[-1]}" name="GamePlayLv{level}"{" " + look.strip()}\n     {references(pins, counts, lines, look)}>\n'
        f'    <Object name="_gp" position="2 0">{indent}<Canvas layer="Default" order="10"/>{indent}'
        + indent.join(below + back) + f'{indent}<Use template="pins/cabinet-{mode[-1]}" name="cabinet"/>{indent}<Object name="grItem"/>' + indent + indent.join(front) + indent + indent.join(points) + '\n    </Object>\n</Use>\n')

def main():
    text = pathlib.Path(sys.argv[1]).read_text()
    for block in re.split(r'\n(?=Mode_)', '\n' + text):
        lines = [line.split('#')[0].strip() for line in block.strip().splitlines()]
        if lines and lines[0].startswith('Mode_'): write(lines[0], [line for line in lines[1:] if line], sys.argv[2])
main()
