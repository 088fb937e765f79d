#pragma once

#include "downloads/DownloadBundleHospital.h"
#include "staff/StaffWard.h"

// The ward of any hospital, with the machines of a level that each test names.
class LaterWard : public StaffWard
{
protected:
    void SetUp() override {}
    void TearDown() override { GameSetting::IDHospital(1); }
    void Open(int hospital, int level)
    {
        DataManager::GetDataWorldmap(1).Level(level);
        DataManager::GetDataWorldmap(1).HospitalUnlocked(hospital);
        GameSetting::IDHospital(hospital);
        DownloadBundleHospital::UseBuilt(hospital);
        StaffWard::SetUp();
        Play(1); // new machines are uncovered
        Carry({0, 0});
    }
};
