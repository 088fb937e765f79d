#!/usr/bin/env python3
"""Writes the floors' templates and the nurse's routes for the game from the plans: make_floor.py [--check] [HOSPITAL ...]
What stands there is described in assets/prefabs/ward; here are only places, numbers and what belongs together.
A device whose template doesn't exist yet is named and left out."""
import json
import sys

import floors

PREFABS = floors.ASSETS / 'prefabs'

# By slot: template, order that it serves, upgrade, rows of the upgrade table for its work and its revenue.
DEVICES = {
    1: ('medicine', 1, 2, 1, 0), 3: ('medicine', 3, 2, 1, 0), 6: ('medicine', 6, 2, 1, 0),
    4: ('tool', 4, 2, 0, 1), 9: ('tool', 9, 3, 0, 2), 5: ('water', 5, 4, 3, 0), 8: ('sterilizer', 8, 6, 5, 0),
    12: ('trash-can', 0, 0, 0, 0), 13: ('check-up-counter', 20, 3, 2, 0), 14: ('weather-machine', 21, 0, 0, 0),
    10: ('test-counter', 10, 5, 4, 0), 7: ('record-desk', 7, 9, 8, 0), 2: ('scanner', 2, 7, 6, 3), 11: ('ecg', 11, 8, 7, 4),
    23: ('medicine', 16, 2, 1, 0), 24: ('tool', 13, 3, 0, 2), 25: ('pharmacy-desk', 0, 0, 0, 0), 26: ('vending-machine', 0, 4, 3, 0),
    27: ('oxygen', 22, 6, 5, 0), 28: ('separator', 17, 6, 5, 0), 29: ('scanner', 18, 7, 6, 3), 30: ('inhaler', 23, 7, 6, 3),
    31: ('evaluation-desk', 25, 5, 4, 0), 32: ('medical-robot', 20, 3, 2, 0), 33: ('medical-robot', 20, 3, 2, 0)}
# Where a device's template isn't just "look": the objects in it that take a drawing order of the plan, which is one of
# the device's "parts", or its first or last "order".
LAYERS = {
    'medicine': {'first': 'shelf item0 item1 item2'},
    'tool': {'first': 'look parcel'},
    'sterilizer': {'first': 'look parcel'},
    'water': {'first': 'look tap0 tap1 light0 light1 light2 light3 parcel'},
    'vending-machine': {'first': 'look bottle0 bottle1 bottle2 bottle3 bottle4 bottle5 closed'},
    'oxygen': {'first': 'look level filling tube tubeEmpty'},
    'separator': {'first': 'look item0 item1 item2'},
    'pharmacy-desk': {'first': 'shadow house open desk awning sign'},
    'check-up-counter': {'doctor': 'doctor', 'assistant': 'assistant', 'counter': 'look busy lock'},
    'test-counter': {'technician': 'technician', 'table': 'look', 'results': 'result0 result1 result2 result3'},
    'evaluation-desk': {'technician': 'technician', 'table': 'look', 'results': 'result0 result1 result2 result3'},
    'ecg': {'first': 'machine', 'last': 'clips result'},
    'drip': {'first': 'look', 'last': 'tube'},
    'x-ray': {'first': 'look', 'last': 'screen sign result'},
    'large-scanner': {'first': 'look', 'last': 'bar result'},
    'inhaler': {'first': 'look', 'last': 'mask'},
    'medical-robot': {'first': 'look', 'last': 'arm'},
}
POINTS = ('patientStart', 'patient', 'patientAfter', 'doctor', 'assistant', 'work', 'rest')
# What a patient's bubble shows, by order: 2 and 11 are whatever machine stands there. The numbers between are no orders.
WISHES = {
    0: 'check-up', 1: 'ointment', 3: 'bottle', 4: 'syringe', 5: 'water', 6: 'pills', 7: 'record', 8: 'syringe-clean',
    9: 'forceps', 10: 'sample', 13: 'scalpel', 14: 'forceps-clean', 15: 'scalpel-clean', 16: 'drops', 17: 'dose',
    18: 'scan', 19: 'oxygen-empty', 22: 'oxygen', 23: 'inhaler', 25: 'evaluation'}
MACHINES = {'scanner': 'scan', 'x-ray': 'scan', 'large-scanner': 'scan-head', 'heart-monitor': 'ecg', 'ecg': 'ecg', 'drip': 'drip'}
TURNS = {'up-left': 'WalkOut', 'up-right': 'WalkUp', 'down-left': 'WalkLeft', 'down-right': 'WalkRight'}
SPECIALTIES = ('Xuong', 'Gan', 'Tim', 'DaDay', 'Tai')
WEATHER = {1: 'snow', 2: 'heat', 3: 'rain', 4: 'rain', 5: 'rain', 6: 'heat'}  # by hospital
SHELVES = {1: 'Tuyp', 3: 'LoThuoc', 6: 'Vi', 23: 'Vi2'}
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


def ranks(art, count):
    return ' '.join(['devices/' + art] + ['devices/%s-%d' % (art, rank) for rank in range(2, count + 1)])


def by_index(entries):
    """a list in which entry i is what stands under i, and nothing elsewhere"""
    return ' '.join(entries.get(i, '-') for i in range(max(entries) + 1))


def looks(template, art, upgrade):
    """the same template shows several kinds of medicines and tools"""
    if template == 'ward/tool':
        return {'look__skins': 'devices/' + art, 'look__id': upgrade}
    if template == 'ward/medicine':
        return {name + '__sprite': 'devices/%s/%s' % (art, part) for name, part in (
            ('shelf', 'shelf'), ('item0', 'item-0'), ('item1', 'item-1'), ('item2', 'item-2'))}
    if template == 'ward/weather-machine':
        return {'sign__sprite': 'ui/weather-' + WEATHER[hospital]}
    return {}


def template_of(d):
    """the one that is named, the one of its drawing, or the usual one of its slot"""
    drawn = 'ward/' + d.get('art', '')
    if 'template' in d:
        return 'ward/' + d['template']
    return drawn if (PREFABS / (drawn + '.xml')).exists() else 'ward/' + DEVICES[d['slot']][0]


def exists(d):
    found = (PREFABS / (template_of(d) + '.xml')).exists()
    if not found:
        print('%s: left out, there is no template %s yet' % (d['what'], template_of(d)))
    return found


def stand(d):
    """a waypoint, or a place of its own"""
    return '#point%d' % d['stand'] if isinstance(d['stand'], int) else '#stand%d' % d['code']


def places(d):
    """where the template's own points are on this floor"""
    points = {name: d[name] for name in POINTS if name in d} | d.get('places', {})
    scales = {name + '__scale': d['patientScale'] for name in ('patientStart', 'patient') if 'patientScale' in d}
    return {name + '__position': place(at, d['at']) for name, at in points.items()} | scales


def links(d):
    """to other things on the floor"""
    if d['slot'] == 14:
        return {'weather': '#weather'}
    if d['slot'] in (32, 33):
        return {'idBed': d['slot'] - 25, 'orderCus': {32: 20, 33: 24}[d['slot']]}
    people = {2: 'patient', 11: 'patient', 29: 'patient', 30: 'patient', 25: 'customers'}.get(d['slot'])
    return {'orderCus': d['parts'][people]} if people else {}


def layers(d):
    orders = {'first': d['order'][0], 'last': d['order'][1]} | d.get('parts', {})
    known = LAYERS.get(template_of(d).removeprefix('ward/'), {'first': 'look'})
    found = {name + '__order': orders[layer] for layer, objects in known.items() for name in objects.split()}
    covered = 'template="ward/sheet"' in (PREFABS / (template_of(d) + '.xml')).read_text()
    return found | ({'sheet__order': max(orders.values())} if covered else {})


def wishes():
    shown = WISHES | {d['slot']: MACHINES[d['art']] for d in plan['devices'] if d['slot'] in (2, 11)}
    return ' '.join('items/' + shown.get(order, 'check-up') for order in range(max(shown) + 1))


def name_of(d):
    """two machines may share a slot; the second one has a letter"""
    return 'device%d%s' % (d['slot'], d.get('second', ''))


def device(d):
    _, order, upgrade, work, revenue = DEVICES[d['slot']]
    name = name_of(d).removeprefix('device')
    put(2, 'Use', '', template=template_of(d), name='device' + name, position=place(d['at']),
        Id_Devices=d['code'], ID_Order=order, Name=upgrade, ID_TableDevices=work, ID_TableRevenue=revenue,
        PointDevices=stand(d), PointCheckMask='#marker' + name, PointShowRing='#ring' + name,
        **looks(template_of(d), d['art'], upgrade), **places(d), **layers(d), **links(d))
    point(3, 'marker' + name, d['marker'], d['at'])
    point(3, 'ring' + name, d['ring'], d['at'])
    lines.append('        </Use>')


def area(a):
    """what belongs to several devices, or to none: "set" gives fields of its component"""
    put(2, 'Use', template=template_of(a), name=a['name'], position=place(a['at']), **a.get('set', {}), **places(a))


def bed(b):
    n, at = b['bed'], b['at']
    put(2, 'Use', '', template='ward/bed', name='bed%d' % n, position=place(at), Id_Bed=n, Id_Devices=b['code'], Name=1,
        PointDevices=stand(b), PointCheckMask='#bedMarker%d' % n, PointShowRing='#bedRing%d' % n,
        PosOnBed='#lie%d' % n, PosOutBed='#getUp%d' % n, shadow__order=b['order'][0], back__order=b['order'][0], front__order=b['order'][1],
        cover__order=b['order'][1], lock__order=b['order'][1], maker__order=b['order'][1])
    for name, key in (('bedMarker', 'marker'), ('bedRing', 'ring'), ('lie', 'lie'), ('getUp', 'getUp')):
        point(3, '%s%d' % (name, n), b[key], at)
    lines.append('        </Use>')


def room():
    """a hospital shows hospital 1's walls where it has none of its own"""
    if not plan.get('room'):
        return {}
    pictures = {'backdrop': '', 'front': '-front', 'porch': '-porch'}
    looks = {part + '__sprite': 'room/' + plan['room'] + ending for part, ending in pictures.items()}
    # The porch is drawn for people who come in at y = 940.
    lower = plan['patients']['create'][1] - 940
    return looks | ({'porch__position': place((0, lower))} if lower else {})


def thing(name, art, at, order, upgrade=0):
    put(2, 'Use', '', template='hospital1/' + art.replace('comfort-', ''), name=name, position=place(at), order=order)
    if upgrade:
        lines[-1] += '<UpgradeLook upgrade="RankPatienceItem" id="%d"/></Use>' % upgrade
    else:
        lines[-1] = lines[-1][:-1] + '/>'


def floor():
    devices, beds, patients, doctors = plan['devices'], plan['beds'], plan['patients'], plan['doctors']
    devices = [d for d in devices if exists(d)]
    areas = [a for a in plan.get('areas', []) if exists(a)]
    pharmacy, start = plan['pharmacy'], plan['nurseStart']
    lines.append('<!-- Made by art/floors/make_floor.py from plan.json: change those, not this. -->')
    put(0, 'Object', '', name='Hospital%d' % hospital)
    put(1, 'GameController', NurseController='#nurse', DevicesController='#devices', DoctorController='#doctors',
        CusController='#patients')
    put(1, 'Use', template='ward/room', **room())
    put(1, 'Use', template='ward/' + WEATHER[hospital], name='weather')

    put(1, 'Object', '', name='points')
    for w in plan['waypoints']:
        point(2, 'point%d' % w['i'], w['at'])
    for b in beds:
        point(2, 'make%d' % b['bed'], b['make'])
    for code, at in {d['code']: d['stand'] for d in devices + beds if not isinstance(d['stand'], int)}.items():
        point(2, 'stand%d' % code, at)
    if 'waypoint' not in start:
        point(2, 'nurseStart', start['at'])
    lines.append('    </Object>')

    put(1, 'Object', '', name='devices')
    slots = {d['slot']: '#' + name_of(d) for d in devices if 'second' not in d} | {b['slot']: '#bed%d' % b['bed'] for b in beds}
    stands = {d['slot']: stand(d) for d in devices + beds}
    put(2, 'DevicesController', Devices_All=by_index(slots), Devices_Bed=by_index({b['bed']: '#bed%d' % b['bed'] for b in beds}),
        ListPointDevices=by_index(stands))
    for d in devices:
        device(d)
    for b in beds:
        bed(b)
    for a in areas:
        area(a)
    lines.append('    </Object>')

    counter, pharmacist = pharmacy['counter'], pharmacy['pharmacist']
    shelves = {SHELVES[d['slot']]: '#' + name_of(d) for d in sorted(devices, key=lambda d: d['slot']) if d['slot'] in SHELVES}
    put(1, 'Use', '', template='ward/pharmacy', name='pharmacy', **shelves,
        Point=names('work', range(len(shelves))), counter__position=place(counter['at']), look__order=counter['order'],
        SprLvQuay=ranks(counter['art'], 4),
        pharmacist__position=place(pharmacist['at']), pharmacist__order=pharmacist['order'])
    for i, work in enumerate(pharmacist['work']):
        point(2, 'work%d' % i, work['at'])
    lines.append('    </Use>')

    lights = {'light' + s: '#panel/light-%d-0 #panel/light-%d-1' % (i, i) for i, s in enumerate(SPECIALTIES, 1)}
    ways = {key: names(key + '-', (way['bed'] for way in doctors['ways'])) for key in ('B2', 'B3', 'B4', 'BOff')}
    put(1, 'Use', '', template='ward/doctors', name='doctors', **ways, pON='#start', psDoor='#doorInside',
        poDoor='#doorOutside', noticeDoctor=' '.join('#panel/notice-%d' % i for i in range(1, 6)), **lights,
        AniDoor='#door/leaves', LayerHos='#doctors', layer=' '.join(['0'] * 23 + [str(doctors['orders']['lastLegBack'])]))
    for name in ('start', 'doorInside', 'doorOutside'):
        ordered(2, name, doctors[name], doctors['orders'][name])
    for way in doctors['ways']:
        for key in ('B2', 'B3', 'B4', 'BOff'):
            ordered(2, '%s-%d' % (key, way['bed']), way[key], way['order'][key])
    put(2, 'Use', template='ward/doctors-panel', name='panel', position=place(doctors['panel']['at']))
    door = doctors['door']
    put(2, 'Use', template='hospital1/doctors-door', name='door', position=place(door['at']),
        room__sprite='room/%s/room' % door['art'], leaves__skins='room/' + door['art'])
    lines.append('    </Use>')

    put(1, 'Use', '', template='ward/patients', name='patients', LayerCusInts=patients['order'], NextPoint=names('queue', range(6)),
        OffPoint=names('leave', range(6 + len(patients.get('moreLeaves', [])))),
        Chair=names('chair', range(2)), PointChair=names('seat', range(2)),
        Patience=names('comfort', range(2, 8)), EffPatience=names('new', range(8)), _pointIns='#create', _pointIn='#entrance', PointOut='#exit',
        PointOutQK='#fromCheckup', **({'objHand': '#hand'} if hospital == 1 else {}), SpritesService=wishes())
    for key in ('create', 'entrance', 'exit', 'fromCheckup'):
        point(2, key, patients[key])
    for i, q in enumerate(patients['queue']):
        put(2, 'Object', '', name='queue%d' % i, position=place(q['at']))
        lines[-1] += '<CusPoint idPoint="%d"/></Object>' % i
        point(2, 'leave%d' % i, q['leave'])
    for i, at in enumerate(patients.get('moreLeaves', []), 6):
        point(2, 'leave%d' % i, at)
    for i, c in enumerate(patients['chairs']):
        thing('chair%d' % i, c['art'], c['at'], c['order'], 1)
        point(2, 'seat%d' % i, c['seat'])
    for c in patients['comforts']:
        if 'art' in c:
            thing('comfort%d' % c['upgrade'], c['art'], c['at'], c['order'], c.get('id', c['upgrade']))
        else:
            point(2, 'comfort%d' % c['upgrade'], c['at'])
    for i, c in enumerate(patients['chairs'] + sorted(patients['comforts'], key=lambda c: c['upgrade'])):
        put(2, 'Use', template='effects/buff', name='new%d' % i, position=place((c['at'][0], c['at'][1] - 60)))
    for c in patients['furniture']:
        thing(c['art'], c['art'], c['at'], c['order'])
    if hospital == 1:  # for beginners
        put(2, 'Use', template='ward/hand', name='hand')
    lines.append('    </Use>')

    put(1, 'Object', '', name='nurse')
    put(2, 'NurseController', PstartNurse='#point%d' % start['waypoint'] if 'waypoint' in start else '#nurseStart',
        List_Point=names('point', range(len(plan['waypoints']))),
        List_PointCleanBlanket=by_index({b['bed']: '#make%d' % b['bed'] for b in beds}), objShowClick='ward/tap-mark',
        NursePointHos='#nurse', NurseSetLayer='#nurse', **({'animThang': '#stairs'} if 'stairs' in plan else {}), faces=by_index(
            {d['slot']: TURNS[d['faces']] for d in plan['devices'] if 'faces' in d} | {b['slot']: TURNS['up-left'] for b in plan['beds']}))
    put(2, 'NursePointHos', hospital=hospital)
    put(2, 'NurseSetLayer', '', pointOrders=' '.join(str(w['order']) for w in plan['waypoints']))
    for leg in plan['legOrders'].split():
        ends, order = leg.split('=')
        start, end = ends.split('/')
        put(3, 'legOrders', **{'from': start, 'to': end, 'order': order})
    lines.append('        </NurseSetLayer>')
    lines.append('    </Object>')
    lines.append('</Object>')
    return '\n'.join(lines) + '\n'


def routes():
    table = json.loads((floors.folder(hospital) / 'routes.json').read_text())
    rows = ['  "%s": {%s}' % (start, ', '.join('"%s": %s' % (end, json.dumps(way)) for end, way in ways.items()))
            for start, ways in table.items()]
    return '{\n' + ',\n'.join(rows) + '\n}\n'


stale = []
for hospital in floors.wanted(sys.argv[1:]):
    plan = floors.plan(hospital)
    lines.clear()
    for file, text in ((floors.template(hospital), floor()),
                       (floors.ASSETS / ('Data/NurseRoutes_%d.json' % hospital), routes())):
        if '--check' not in sys.argv:
            file.write_text(text)
        elif not file.exists() or file.read_text() != text:
            stale.append(file.name)
if stale:
    sys.exit('run art/floors/make_floor.py: these are older than their plans: ' + ', '.join(stale))
