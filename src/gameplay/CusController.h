#pragma once

#include "devices/CusPoint.h"
#include "gameplay/CharacterPools.h"
#include "gameplay/CusObject.h"
#include "gameplay/HintHand.h"
#include "gameplay/OtherArrivals.h"
#include "scene/ClipPlayer.h"

// Lets the patients in, wave by wave, and keeps their queue.
class CusController final : public HintHand, public CharacterPools
{
public:
    static inline Ref<CusController> Instance;
    static inline float TimeWait_Cus = 0, TimeWait_CusSos = 0; // seconds of patience
    static inline bool watchAdsNMC = false;                    // more patients were bought with an advert

    // Set by the floor
    std::vector<SpriteName> SpritesService; // things, by their id
    std::vector<SpriteName> SpritesMedicalRecorde, SpritesTube, SpritesTubeFinish, SpritesECG, SpritesTubeEvaluateTest,
        SpritesEvaluated;                           // by illness
    std::vector<SpriteName> SpritesIconFinishOrder; // coin, smile, patient
    std::vector<SpriteName> SpritesSick;            // by illness; the first for one who doesn't know yet
    std::vector<Ref<CusPoint>> NextPoint;           // the queue; the first two lead to the chairs
    std::vector<Ref<GameObject>> Chair, PointChair;
    std::vector<Ref<GameObject>> Patience;    // what makes waiting pleasant, from upgrade 2
    std::vector<Ref<ClipPlayer>> EffPatience; // over what is new: each chair, then by upgrade
    Ref<GameObject> _pointIns, _pointIn;      // where patients appear; the entrance
    Ref<GameObject> PointOut, PointOutQK;     // the exit; the way there from the check-up
    std::vector<Ref<GameObject>> OffPoint;    // the way out of the queue, by place
    int LayerCusInts = 0;

    std::vector<TemplateName> _cusInit;
    std::vector<Ref<CusObject>> ListCus; // everyone, in the order of coming
    Ref<CusObject> _cus;                 // who came last
    int MaxCusInit = 0;                  // how many have come
    int MinCusInit = 0;                  // how many are in the queue
    int Point_Cus = 4;                   // how many have room there
    float _speedCus = 0;
    float _timeCus = 0, _timeCreateCus = 0; // seconds since the last one came, and until the next one may
    int CusWays = 0, Way = 0; // how many of this wave have come; 0 or 1, since two kinds of waves alternate
    std::vector<float> ListCusWays, ListTimeInitWay;
    int cusInit = 0;
    float Patience2 = 0, Patience3 = 0, Patience4 = 0, Patience5 = 0, Patience6 = 0, Patience7 = 0;
    std::vector<int> lstSavedPatient; // new ones who were served in this level

    void OnEnable() override;
    void OnDisable() override;
    void OnFrame() override;

    void LoadInfo();
    void LoadPatience();
    void InitCus();
    void InsCus(bool isCheckSos);
    void InitCusTutorials(bool onBed, int IdOrder, const std::vector<int>& ListOrder, bool isOrderDoctor);

    void SetNextPoint(int id_Point); // this place is free again, and the queue moves up
    void RemoveList(Ref<GameObject> cus);
    void RemoveListCusOut(Ref<CusObject> cus);

    void UseBootRobotService(Vec2 from, const std::function<void()>& onUsed);
    void LoadUseBootRobotService(Vec2 from);
    void UseNMP(int percent);

    SpriteName PictureOf(int thing) const; // that is ordered or carried
    bool HaveCusWaitInBar() const;         // nobody stands in the queue any more
    bool isHaveCusOrder() const;
    void SaveNewPatientToList(int idPatient);
    void CountServedOrder();

private:
    void SetDefault();
    void Create(std::vector<int>& pool); // fills _cus
    void SetIDCus(bool isCheckSos);
    void SetPoint(Ref<CusObject> cus);
    void Occupy(std::size_t point, Ref<CusObject> cus);
    void MarkNew();
    void LoadChairPoint();
    void ShowComfort(std::size_t upgrade, float seconds);
    void Present(const Ref<GameObject>& comfort, std::size_t effect) const;
    float NextGap();

    OtherArrivals others;
};
FIELDS(CusController, SpritesService, SpritesMedicalRecorde, SpritesTube, SpritesTubeFinish, SpritesECG,
       SpritesTubeEvaluateTest, SpritesEvaluated, SpritesIconFinishOrder, SpritesSick, NextPoint, Chair, PointChair,
       Patience, EffPatience, _pointIns, _pointIn, PointOut, PointOutQK, OffPoint, objHand, LayerCusInts)
