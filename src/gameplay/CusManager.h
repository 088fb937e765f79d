#pragma once

#include "core/GameObject.h"

class CusMedicineStore;
class CusObject;

// Decides whether somebody is a patient or a customer of the pharmacy. Also knows what a thing earns.
class CusManager final : public Component
{
public:
    static inline Ref<CusManager> Instance; // of whoever came last

    Ref<CusObject> CusObject_;
    Ref<CusMedicineStore> CusMedicineStore_;

    void OnCreate() override;
    void OnEnable() override;

    void SetCusScript(bool Script_1, bool Script_2);

    static int Revenue(int IDOrder); // 0 for what earns nothing by itself
};
