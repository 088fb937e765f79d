#!/usr/bin/env python3
"""Makes the nurse's routes from the floor plans and checks the plans: routes.py [--check] [HOSPITAL ...]

A route is the shortest way over the plan's waypoints. "aisles" and "bedside" are the legs she may walk; bedside legs
count as longer, so that she squeezes between beds only when it saves a real detour. "fixedRoutes" are taken as they are.
Exit code 1 when a check fails; --check writes nothing, and fails when a routes.json is older than its plan."""
import heapq
import json
import math
import re
import sys
from collections import Counter
from functools import cache
from itertools import pairwise

import floors


class Walks:
    def __init__(self, plan):
        self.plan, self.walk = plan, plan['walk']
        self.at = [tuple(w['at']) for w in plan['waypoints']]
        self.order = [w['order'] for w in plan['waypoints']]
        self.things = plan['devices'] + plan['beds']
        start = plan['nurseStart']
        self.stand = {0: self.place(start.get('waypoint', start['at']))}
        for t in self.things:
            if t['code'] not in self.stand:
                self.stand[t['code']] = self.place(t['stand'])
        self.leg_orders = [tuple(int(v) for v in re.split('[/=]', leg)) for leg in plan['legOrders'].split()]
        self.furniture = [(floors.bed_or_device(t), t['picture'], t['at'][1], t['depth'], t['order']) for t in self.things]
        self.together = {c: g for g in self.walk['together'] for c in g['codes']}
        self.stairs = plan.get('stairs', {}).get('waypoints', [])
        self.fixed = {tuple(map(int, k.split('>'))): v for k, v in plan['fixedRoutes'].items()}
        self.neighbours = {}
        for text, factor in ((self.walk['aisles'], 1), (self.walk['bedside'], self.walk['bedsideFactor'])):
            for leg in text.split():
                a, b = map(self.named, leg.split('-'))
                length = math.dist(self.at[a], self.at[b]) * factor
                self.neighbours.setdefault(a, {})[b] = self.neighbours.setdefault(b, {})[a] = length

    def place(self, stand):
        """the index of a waypoint, or of a place of its own behind them"""
        if isinstance(stand, int):
            return stand
        self.at.append(tuple(stand))
        return len(self.at) - 1

    def named(self, end):
        """the end of a leg: "7" is a waypoint, "c7" the stand of code 7, "c0" the nurse's start"""
        return self.stand[int(end[1:])] if end[0] == 'c' else int(end)

    def shortest(self, a, b):
        """length and waypoints from a to b, both included"""
        queue, seen = [(0, 0, (a,))], set()
        foot, top = self.stairs or (None, None)
        while queue:
            length, count, way = heapq.heappop(queue)
            here = way[-1]
            if here == b:
                return length, way
            if here in seen:
                continue
            seen.add(here)
            for n, l in self.neighbours.get(here, {}).items():
                if here == foot and top not in (n, *way[-2:-1]):
                    continue  # only who takes the stairs comes by there
                if n == b or n in self.walk['through']:
                    heapq.heappush(queue, (length + l, count + 1, way + (n,)))
        return math.inf, ()

    def legs(self, start, route, target):
        way = [self.stand[start], *route, self.stand[target]]
        return [(p, q) for p, q in pairwise(way) if self.at[p] != self.at[q]]

    def length(self, start, route, target):
        return sum(math.dist(self.at[p], self.at[q]) for p, q in self.legs(start, route, target))

    def steps(self, p, q):
        (x, y), (u, v) = self.at[p], self.at[q]
        n = int(math.dist((x, y), (u, v)) / 10) + 1
        return [(x + (u - x) * k / n, y + (v - y) * k / n) for k in range(n + 1)]

    def bumps(self, p, q):
        """furniture that a straight walk from p to q would cross"""
        return {
            name
            for x, y in self.steps(p, q)
            for name, (left, _, width, _), front, depth, _ in self.furniture
            if left + 6 < x < left + width - 6 and front - depth < y < front - 1
        }

    def order_at(self, before, p, q):
        """the nurse's drawing order on the leg p to q (p = q: standing there)"""
        at = self.at
        now = next((o for i, o in enumerate(self.order) if at[i] == at[p]), before)
        for a, b, o in self.leg_orders:
            if (at[p], at[q]) in ((at[a], at[b]), (at[b], at[a])):
                now = o
        return now

    def wrong_orders(self, start, route, target):
        """places where she would be drawn over something before her, or under something behind her"""
        wrong, here = Counter(), self.stand[start]
        now = self.order_at(self.plan['nurseStart']['order'], here, here)
        for p, q in self.legs(start, route, target):
            now = self.order_at(now, p, q)
            wrong += self.wrong_on_leg(p, q, now)
        return wrong

    @cache
    def wrong_on_leg(self, p, q, now):
        wrong = Counter()
        way = self.steps(p, q)
        for k, (x, y) in enumerate(way):
            o = now if k < len(way) - 1 else self.order_at(now, q, q)
            for name, (left, top, width, height), front, depth, (low, high) in self.furniture:
                if min(x + 30, left + width) - max(x - 30, left) < 10 or min(y, top + height) - max(y - 180, top) < 10:
                    continue
                if (y >= front - 2 and o < high) or (y < front - depth and o >= low):
                    wrong[name, p, q, o] += 1
        return wrong

    def detour(self, start, route, target):
        """how much longer a route is than the straight way, where that is free"""
        p, q = self.stand[start], self.stand[target]
        if self.bumps(p, q) or self.wrong_orders(start, [], target):
            return 0
        return self.length(start, route, target) - math.dist(self.at[p], self.at[q])

    def is_direct(self, a, b):
        side_by_side = a in self.together and self.together[a] is self.together.get(b)
        return a == b or a in self.walk['direct'] or b in self.walk['direct'] or side_by_side

    def find(self, a, b):
        # devices that stand side by side share one way out and one way in, by the nearer of their gates
        ends = []
        for code in (a, b):
            group = self.together.get(code)
            middle = group and self.stand[self.middle(code)]
            gates = [(g, math.dist(self.at[g], self.at[middle])) for g in group['gates']] if group else []
            ends.append(gates or [(self.stand[code], 0)])
        found = [(self.shortest(g, h), x + y) for g, x in ends[0] for h, y in ends[1]]
        _, way = min((length + more, way) for (length, way), more in found)
        if not way:
            return None
        route = list(way[0 if a in self.together else 1 : None if b in self.together else -1])
        while len(route) > self.walk['longest']:  # drop the point whose loss changes the walk least
            full = [self.stand[a], *route, self.stand[b]]

            def cost(k):
                (x0, y0), (x1, y1), (x2, y2) = (self.at[i] for i in full[k : k + 3])
                bend = abs((x2 - x0) * (y0 - y1) - (x0 - x1) * (y2 - y0)) / (math.dist((x0, y0), (x2, y2)) or 1)
                wrong = self.wrong_orders(a, route[:k] + route[k + 1 :], b)
                return len(self.bumps(full[k], full[k + 2])), sum(wrong.values()), bend

            del route[min((k for k in range(len(route)) if route[k] not in self.stairs), key=cost)]
        return route

    def middle(self, code):
        """every member of a group walks like this one"""
        group = self.together.get(code)
        return group['codes'][len(group['codes']) // 2] if group else code

    def route(self, a, b):
        if (a, b) in self.fixed:
            return self.fixed[a, b]
        if self.is_direct(a, b):
            return []
        if self.walk.get('symmetric') and a > b:
            return self.route(b, a)[::-1]
        return self.find(self.middle(a), self.middle(b))

    def routes(self):
        codes = sorted(self.stand)
        return {a: {b: self.route(a, b) for b in codes if b} for a in codes}


def check(plan, walks, routes):
    """prints what holds and what doesn't, and counts the faults"""
    faults = []

    def check(what, bad, total=None):
        bad = list(bad)
        result = '%d FAULTS, first: %s' % (len(bad), bad[0]) if bad else 'ok' + (' (%s)' % total if total else '')
        print('%-58s %s' % (what, result))
        faults.extend(bad)

    at, walk, stand, fixed = walks.at, walks.walk, walks.stand, walks.fixed
    targets = [c for c in routes if c]
    every_pair = [(a, b) for a in routes for b in targets]
    check(
        'every start has every target',
        [(a, b) for a, b in every_pair if routes[a][b] is None],
        '%d routes' % len(every_pair),
    )
    pairs = [(a, b) for a, b in every_pair if routes[a][b] is not None]
    walked = [(a, b) for a, b in pairs if a not in walk['direct'] and b not in walk['direct']]
    check(
        'no fixed route is a detour',
        [
            (a, b, route)
            for (a, b), route in fixed.items()
            if route and walks.length(a, route, b) > 1.4 * walks.shortest(stand[a], stand[b])[0]
        ],
        '%d routes' % len(fixed),
    )
    check(
        'no other route longer than %d waypoints' % walk['longest'],
        [p for p in pairs if p not in fixed and len(routes[p[0]][p[1]]) > walk['longest']],
        'longest %d' % max(len(routes[a][b]) for a, b in pairs),
    )
    check(
        'to what stands near and free she never goes round about',
        [
            (a, b, routes[a][b])
            for a, b in walked
            if math.dist(at[stand[a]], at[stand[b]]) < 400 and walks.detour(a, routes[a][b], b) > 300
        ],
    )
    check('to itself: direct', [a for a in targets if routes[a][a]])
    if walk['direct']:
        check(
            'from and to %s: direct' % walk['direct'],
            [p for p in pairs if p not in walked and p not in fixed and routes[p[0]][p[1]]],
        )
    check(
        'side by side: same route from every start',
        [
            (a, g['codes'])
            for a in routes
            for g in walk['together']
            if len({str(routes[a][c]) for c in g['codes'] if c != a}) > 1
        ],
    )
    if plan.get('stairs'):
        upstairs, stairs = plan['stairs']['codes'], walks.stairs
        check(
            'the stairs are taken up and down, and only then',
            [
                (a, b, routes[a][b])
                for a, b in pairs
                if [i for i in routes[a][b] if i in stairs]
                != ([] if (a in upstairs) == (b in upstairs) else stairs if b in upstairs else stairs[::-1])
            ],
        )
    used = sorted({i for a, b in pairs for i in routes[a][b]})
    check('waypoints passed are exactly the allowed ones', sorted(set(used) ^ set(walk['through'])), '%d' % len(used))
    both = [(a, b) for a, b in pairs if 0 < a < b and routes[b][a] is not None]
    print('%-58s %d of %d' % ('there and back alike', sum(routes[a][b] == routes[b][a][::-1] for a, b in both), len(both)))
    every = {(p, q) for a, b in walked for p, q in walks.legs(a, routes[a][b], b)}
    check(
        'no leg exactly level or upright (she would not turn)',
        [(p, q) for p, q in every if at[p][0] == at[q][0] or at[p][1] == at[q][1]],
        '%d legs' % len(every),
    )
    check('no leg through furniture', [(p, q, walks.bumps(p, q)) for p, q in sorted(every) if walks.bumps(p, q)])
    check(
        'drawn before and behind the right things on every route',
        [(a, b, w) for a, b in walked for w in [dict(walks.wrong_orders(a, routes[a][b], b))] if w],
    )

    def side(a, b):
        return ('down' if b[1] > a[1] else 'up') + '-' + ('right' if b[0] > a[0] else 'left')

    def middle(d):
        return d['at'][0], d['picture'][1] + d['picture'][3] * (0.9 if d['faces'].startswith('down') else 0.5)

    check(
        'she faces what she uses',
        [d['what'] for d in plan['devices'] if 'faces' in d and side(at[stand[d['code']]], middle(d)) != d['faces']],
    )

    def meet(a, b):
        return a[0] < b[0] + b[2] and b[0] < a[0] + a[2] and a[1] < b[1] + b[3] and b[1] < a[1] + a[3]

    taps = [(floors.bed_or_device(t), t['tap']) for t in walks.things]
    check(
        'tap areas at least 88 x 88 and apart',
        [n for n, r in taps if min(r[2:]) < 88]
        + [(n, m) for k, (n, r) in enumerate(taps) for m, s in taps[:k] if meet(r, s)],
        '%d' % len(taps),
    )
    body = [
        ('nurse at %d' % i, [at[i][0] - 40, at[i][1] - 195, 80, 195])
        for i in sorted(set(stand.values()) | set(walk['through']))
    ]
    check(
        'nothing under the counters and buttons',
        [(n, h['what']) for n, r in taps + body for h in plan['hud'] if meet(r, h['rect'])],
    )
    patients, doctors = plan['patients'], plan['doctors']
    people = [[patients[k] for k in ('create', 'entrance', 'exit')]]
    people += [[patients['entrance'], q['at'], q['leave'], patients['entrance']] for q in patients['queue']]
    people += [
        [doctors[k] for k in ('start', 'doorInside')] + [w[k] for k in ('B2', 'B3', 'B4', 'BOff')] for w in doctors['ways']
    ]
    people += [[doctors['ways'][0]['B2'], doctors['doorOutside'], doctors['doorInside']]]
    people += [way['at'] for way in plan.get('moreWays', [])]
    check(
        'patients and doctors always turn',
        [(p, q) for way in people for p, q in pairwise(way) if p[0] == q[0] or p[1] == q[1]],
    )
    return len(faults)


def text(routes):
    rows = (
        ' "%d": {%s}' % (a, ', '.join('"%d": %s' % (b, json.dumps(r)) for b, r in row.items() if r is not None))
        for a, row in routes.items()
    )
    return '{\n' + ',\n'.join(rows) + '\n}\n'


def main():
    faults = 0
    for hospital in floors.wanted(sys.argv[1:]):
        plan = floors.plan(hospital)
        print('Hospital %d%s' % (hospital, ', a draft' if 'draft' in plan else ''))
        walks = Walks(plan)
        routes = walks.routes()
        faults += check(plan, walks, routes)
        file = floors.folder(hospital) / 'routes.json'
        if '--check' not in sys.argv:
            file.write_text(text(routes))
        elif not file.exists() or file.read_text() != text(routes):
            print('run routes.py %d: routes.json is older than the plan' % hospital)
            faults += 1
    sys.exit(bool(faults))


if __name__ == '__main__':
    main()
