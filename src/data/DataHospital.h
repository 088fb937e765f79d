#pragma once

#include "data/DataDecorateSync.h"
#include "data/DataKey.h"
#include "data/DataUpgrade.h"
#include "data/ModuleValue.h"

// Progress in one hospital.
class DataHospital final : public DataManagerBase
{
public:
    explicit DataHospital(int id);
    void SetPrefix(std::string value) override;
    void DeleteAll() override; // the decoration stays

    const int Id;
    DataUpgrade dataUpgrade;
    DataDecorateSync dataDecorate;

    const ModuleInt TotalStars{this, DataKey::HospitalKey::TotalStar};        // for its decoration
    const ModuleInt CompleteStar1{this, DataKey::HospitalKey::CompleteStar1}; // 1 once its reward was given
    const ModuleInt CompleteStar2{this, DataKey::HospitalKey::CompleteStar2};
    const ModuleInt CompleteStar3{this, DataKey::HospitalKey::CompleteStar3}; // the hospital is finished
    const ModuleInt HospitalGift{this, DataKey::HospitalKey::HospitalGift};   // 1 once the gift for it was given
    const ModuleInt Lv_UpDoctor{this, "Lv_UpDoctor"}; // the level at which the doctors were last chosen

    // The caller sets the key, and the default for a number, then reads or writes one of these.
    // They all do the same; the name says what the caller means.
    std::string Key;
    float Default = 0;

    class KeyedFloat
    {
    public:
        explicit KeyedFloat(DataHospital* hospital) : hospital(hospital) {}
        float operator()() const { return hospital->GetFloat(hospital->Key, hospital->Default); }
        void operator()(float value) const { hospital->SetFloat(hospital->Key, value); }

    private:
        DataHospital* hospital;
    };
    const KeyedFloat SpeedDoctorHealing{this}, Device{this}, Revenue{this}, DeviceAuto{this}, Patience{this},
        LevelRank{this};
    std::string Doctor() { return GetString(Key, ""); }
    void Doctor(std::string_view value) { SetString(Key, value); }
};
