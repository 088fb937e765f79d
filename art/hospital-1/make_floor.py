#!/usr/bin/env python3
"""Writes the floor's template and the nurse's routes for the game from the plan: make_floor.py [--check]
What stands there is described in assets/prefabs/ward; here are only places, numbers and what belongs together."""
import json
import os
import sys

HERE = os.path.dirname(os.path.abspath(__file__))
ASSETS = os.path.join(HERE, '..', '..', 'assets')
PLAN = json.load(open(os.path.join(HERE, 'plan.json')))
ROUTES = json.load(open(os.path.join(HERE, 'routes.json')))

# By slot: template, order that it serves, upgrade, rows of the upgrade table for its work and its revenue.
DEVICES = {
    1: ('medicine', 1, 2, 1, 0), 3: ('medicine', 3, 2, 1, 0), 6: ('medicine', 6, 2, 1, 0),
    4: ('tool', 4, 2, 0, 1), 9: ('tool', 9, 3, 0, 2), 5: ('water', 5, 4, 3, 0), 8: ('sterilizer', 8, 6, 5, 0),
    12: ('trash-can', 0, 0, 0, 0), 13: ('check-up-counter', 20, 3, 2, 0), 14: ('weather-machine', 21, 0, 0, 0),
    10: ('test-counter', 10, 5, 4, 0), 7: ('record-desk', 7, 9, 8, 0), 2: ('scanner', 2, 7, 6, 3), 11: ('ecg', 11, 8, 7, 4)}
TURNS = {'up-left': 'WalkOut', 'up-right': 'WalkUp', 'down-left': 'WalkLeft', 'down-right': 'WalkRight'}
SPECIALTIES = ('Xuong', 'Gan', 'Tim', 'DaDay', 'Tai')
lines = []


def number(value):
    return '%g' % round(value, 4)


def place(point, origin=None):
    """pixels of the plan as units of the world, seen from the origin"""
    x, y = (point[0] - 960) / 100, (540 - point[1]) / 100
    if origin:
        x, y = x - (origin[0] - 960) / 100, y - (540 - origin[1]) / 100
    return number(x) + ' ' + number(y)


def put(depth, element, close='/', **attributes):
    text = ''.join(' %s="%s"' % (name.replace('__', '.'), value) for name, value in attributes.items())
    lines.append('    ' * depth + '<' + element + text + close + '>')


def point(depth, name, at, origin=None):
    put(depth, 'Object', name=name, position=place(at, origin))


def ordered(depth, name, at, order):
    put(depth, 'Object', '', name=name, position=place(at))
    lines[-1] += '<Sprite order="%d"/></Object>' % order


def names(prefix, numbers):
    return ' '.join('#%s%d' % (prefix, n) for n in numbers)


def by_index(entries):
    """a list in which entry i is what stands under i, and nothing elsewhere"""
    return ' '.join(entries.get(i, '-') for i in range(max(entries) + 1))


def looks(template, art, upgrade):
    """the same template shows several kinds of medicines and tools"""
    if template == 'tool':
        return {'look__skins': 'devices/' + art, 'look__id': upgrade}
    if template == 'medicine':
        return {name + '__sprite': 'devices/%s/%s' % (art, part) for name, part in (
            ('shelf', 'shelf'), ('item0', 'item-0'), ('item1', 'item-1'), ('item2', 'item-2'))}
    return {}


def device(d):
    template, order, upgrade, work, revenue = DEVICES[d['slot']]
    put(2, 'Use', '', template='ward/' + template, name='device%d' % d['slot'], position=place(d['at']),
        Id_Devices=d['code'], ID_Order=order, Name=upgrade, ID_TableDevices=work, ID_TableRevenue=revenue,
        PointDevices='#point%d' % d['stand'], PointCheckMask='#marker%d' % d['slot'], PointShowRing='#ring%d' % d['slot'], **looks(template, d['art'], upgrade))
    point(3, 'marker%d' % d['slot'], d['marker'], d['at'])
    point(3, 'ring%d' % d['slot'], d['ring'], d['at'])
    lines.append('        </Use>')


def bed(b):
    n, at = b['bed'], b['at']
    put(2, 'Use', '', template='ward/bed', name='bed%d' % n, position=place(at), Id_Bed=n, Id_Devices=b['code'], Name=1,
        PointDevices='#point%d' % b['stand'], PointCheckMask='#bedMarker%d' % n, PointShowRing='#bedRing%d' % n,
        PosOnBed='#lie%d' % n, PosOutBed='#getUp%d' % n, shadow__order=b['order'][0], back__order=b['order'][0], front__order=b['order'][1],
        cover__order=b['order'][1], lock__order=b['order'][1], maker__order=b['order'][1])
    for name, key in (('bedMarker', 'marker'), ('bedRing', 'ring'), ('lie', 'lie'), ('getUp', 'getUp')):
        point(3, '%s%d' % (name, n), b[key], at)
    lines.append('        </Use>')


def thing(name, art, at, order, upgrade=0):
    put(2, 'Use', '', template='hospital1/' + art.replace('comfort-', ''), name=name, position=place(at), order=order)
    if upgrade:
        lines[-1] += '<UpgradeLook upgrade="RankPatienceItem" id="%d"/></Use>' % upgrade
    else:
        lines[-1] = lines[-1][:-1] + '/>'


def floor():
    devices, beds, patients, doctors = PLAN['devices'], PLAN['beds'], PLAN['patients'], PLAN['doctors']
    pharmacy = PLAN['pharmacy']
    lines.append('<!-- Made by art/hospital-1/make_floor.py from plan.json: change those, not this. -->')
    put(0, 'Object', '', name='Hospital1')
    put(1, 'GameController', NurseController='#nurse', DevicesController='#devices', DoctorController='#doctors',
        CusController='#patients')
    put(1, 'Use', template='ward/room')

    put(1, 'Object', '', name='points')
    for w in PLAN['waypoints']:
        point(2, 'point%d' % w['i'], w['at'])
    for b in beds:
        point(2, 'make%d' % b['bed'], b['make'])
    lines.append('    </Object>')

    put(1, 'Object', '', name='devices')
    slots = {d['slot']: '#device%d' % d['slot'] for d in devices} | {b['slot']: '#bed%d' % b['bed'] for b in beds}
    stands = {d['slot']: '#point%d' % d['stand'] for d in devices + beds}
    put(2, 'DevicesController', Devices_All=by_index(slots), Devices_Bed=by_index({b['bed']: '#bed%d' % b['bed'] for b in beds}),
        ListPointDevices=by_index(stands))
    for d in devices:
        device(d)
    for b in beds:
        bed(b)
    lines.append('    </Object>')

    counter, pharmacist = pharmacy['counter'], pharmacy['pharmacist']
    put(1, 'Use', '', template='ward/pharmacy', name='pharmacy', Tuyp='#device1', LoThuoc='#device3', Vi='#device6',
        Point=names('work', range(3)), counter__position=place(counter['at']), counter__order=counter['order'],
        pharmacist__position=place(pharmacist['at']), pharmacist__order=pharmacist['order'])
    for i, work in enumerate(pharmacist['work']):
        point(2, 'work%d' % i, work['at'])
    lines.append('    </Use>')

    lights = {'light' + s: '#panel/light-%d-0 #panel/light-%d-1' % (i, i) for i, s in enumerate(SPECIALTIES, 1)}
    ways = {key: names(key + '-', range(1, len(beds) + 1)) for key in ('B2', 'B3', 'B4', 'BOff')}
    put(1, 'Use', '', template='ward/doctors', name='doctors', **ways, pON='#start', psDoor='#doorInside',
        poDoor='#doorOutside', noticeDoctor=' '.join('#panel/notice-%d' % i for i in range(1, 6)), **lights,
        AniDoor='#door/leaves', LayerHos='#doctors', layer=' '.join(['0'] * 23 + [str(doctors['orders']['lastLegBack'])]))
    for name in ('start', 'doorInside', 'doorOutside'):
        ordered(2, name, doctors[name], doctors['orders'][name])
    for way in doctors['ways']:
        for key in ('B2', 'B3', 'B4', 'BOff'):
            ordered(2, '%s-%d' % (key, way['bed']), way[key], way['order'][key])
    put(2, 'Use', template='ward/doctors-panel', name='panel', position=place(doctors['panel']['at']))
    put(2, 'Use', template='hospital1/doctors-door', name='door', position=place(doctors['door']['at']))
    lines.append('    </Use>')

    put(1, 'Use', '', template='ward/patients', name='patients', LayerCusInts=patients['order'], NextPoint=names('queue', range(6)),
        OffPoint=names('leave', range(6)), Chair=names('chair', range(2)), PointChair=names('seat', range(2)),
        Patience=names('comfort', range(2, 8)), _pointIns='#create', _pointIn='#entrance', PointOut='#exit',
        PointOutQK='#fromCheckup', objHand='#hand')
    for key in ('create', 'entrance', 'exit', 'fromCheckup'):
        point(2, key, patients[key])
    for i, q in enumerate(patients['queue']):
        put(2, 'Object', '', name='queue%d' % i, position=place(q['at']))
        lines[-1] += '<CusPoint idPoint="%d"/></Object>' % i
        point(2, 'leave%d' % i, q['leave'])
    for i, c in enumerate(patients['chairs']):
        thing('chair%d' % i, c['art'], c['at'], c['order'], 1)
        point(2, 'seat%d' % i, c['seat'])
    for c in patients['comforts']:
        if 'art' in c:
            thing('comfort%d' % c['upgrade'], c['art'], c['at'], c['order'], c['upgrade'])
        else:
            point(2, 'comfort%d' % c['upgrade'], c['at'])
    for c in patients['furniture']:
        thing(c['art'], c['art'], c['at'], c['order'])
    put(2, 'Use', template='ward/hand', name='hand')
    lines.append('    </Use>')

    put(1, 'Object', '', name='nurse')
    put(2, 'NurseController', PstartNurse='#point%d' % PLAN['nurseStart']['waypoint'], List_Point=names('point', range(len(PLAN['waypoints']))),
        List_PointCleanBlanket=by_index({b['bed']: '#make%d' % b['bed'] for b in beds}), objShowClick='ward/tap-mark',
        NursePointHos='#nurse', NurseSetLayer='#nurse', faces=by_index(
            {d['slot']: TURNS[d['faces']] for d in PLAN['devices'] if 'faces' in d} | {b['slot']: TURNS['up-left'] for b in PLAN['beds']}))
    put(2, 'NursePointHos', hospital=1)
    put(2, 'NurseSetLayer', '', pointOrders=' '.join(str(w['order']) for w in PLAN['waypoints']))
    for leg in PLAN['legOrders'].split():
        ends, order = leg.split('=')
        start, end = ends.split('/')
        put(3, 'legOrders', **{'from': start, 'to': end, 'order': order})
    lines.append('        </NurseSetLayer>')
    lines.append('    </Object>')
    lines.append('</Object>')
    return '\n'.join(lines) + '\n'


def routes():
    rows = ['  "%s": {%s}' % (start, ', '.join('"%s": %s' % (end, json.dumps(way)) for end, way in ways.items()))
            for start, ways in ROUTES.items()]
    return '{\n' + ',\n'.join(rows) + '\n}\n'


OUTPUTS = {'prefabs/Hospital/Hospital1.xml': floor, 'Data/NurseRoutes_1.json': routes}
stale = []
for path, make in OUTPUTS.items():
    text, full = make(), os.path.join(ASSETS, path)
    if '--check' not in sys.argv:
        open(full, 'w').write(text)
    elif not os.path.exists(full) or open(full).read() != text:
        stale.append(path)
if stale:
    sys.exit('run art/hospital-1/make_floor.py: these are older than the plan: ' + ', '.join(stale))
