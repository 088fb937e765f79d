#pragma once

// Who comes besides the patients at the door, once the first wave of these is there: emergencies in hospital 2, and the
// customers of the pharmacy in hospitals 3 and 5.
class OtherArrivals
{
public:
    void Load();
    void Step();

private:
    void InitCusSos();
    void InitCusStore() const;

    float _timeCusSOS = 0, _timeInitSos = 0; // seconds since the last emergency, and until the next one may come
    bool isInitSos = false;                  // the first one has come
};
