#pragma once

#include "core/GameObject.h"
#include "core/Tween.h"
#include "figure/Figure.h"
#include "ui/TapArea.h"

#include <optional>

class CusController;
class CusOrder;

// What a patient is, how he moves, and how he leaves the hospital on foot.
class CusWalk : public Component
{
public:
    static constexpr int kSick = 0, kCheckup = 1, kSos = 2; // Type_Cus

    // Set by the template
    Ref<Figure> _animation;
    Ref<CusOrder> CusOrder_; // his bubble
    Ref<TapArea> tapArea;
    std::string angry2, happy, lay, laywaiting, layangry, order2, order4, sit, sitwaiting, sitangry, waiting2;
    std::string walkLeft, walkOut, walkRight, walkUp;

    int Type_Cus = kSick;
    int Index = 0;     // he is the level's so-manieth
    int idPatient = 0; // in the album
    int id_Sick = 0;   // 1 bone, 2 liver, 3 heart, 4 stomach, 5 ear: his illness, and the doctors who treat it
    int id_Point = 0;  // his place in the queue
    int id_Bed = 0;

    bool isInBar = false; // stands at his place in the queue
    bool isCheckChair = false, isInChair = false;
    bool isSleep = false;      // lies in a bed
    bool isCheckup = false;    // is being examined
    bool isCusCheckup = false; // came through the check-up
    bool isSoS = false;
    bool isNotSick = false; // needs his check-up first
    bool isDoctor = false;  // is being treated
    bool isCallingDoctor = false;
    bool isShowOrderProcess = false; // his bubble shows his illness
    bool isNotOrder = false;         // has given up
    bool isLeave = false;
    bool isMoveIn = false;    // on the way to the entrance
    bool isCheckMove = false; // has turned to his place in the queue, and his steps are heard
    bool isOutCusWin = false; // leaves because the level is over

    void SetAnim(int track, const std::string& name, bool loop, float timeScale);
    void SetRotation(Vec2 posCurrent, Vec2 posTarget);

    // One step towards a point; true once he stands on it.
    bool WalkTo(Vec2 target, float speed);
    void StandAt(Vec2 place); // those nearer to the front are drawn over the others

    // Takes on a pose, in place of the walk.
    void Pose(const std::string& name);

    // The rules have him at his new place at once; only his figure takes a moment to get there, and to its new size.
    struct Stand
    {
        Vec2 place;
        float size;
    };
    Stand Here() const { return {Object()->Position(), Object()->Scale().x}; }
    void HopFrom(const Stand& before, const std::string& pose);
    bool Walks() const { return isWalk; }
    bool Hops() const { return orderAfterHop.has_value(); }

    void CusMoveOut(); // one step after his patience has run out
    void CusOutWin();  // one step at the end of the level

    int Order() const;
    void Order(int value);

protected:
    void StopSteps() const; // their sound goes on otherwise
    void StopForPause();    // who walks stands still meanwhile
    void WalkOn();

    std::string setnameAni; // the way he faces
    bool isWalk = false;    // that one is shown
    bool isP = false;       // he stands because of a pause

private:
    void EndHop(); // whatever moves or poses him anew, the hop is over
    std::vector<Vec2> WayOut() const;
    void WalkOut(float speed);
    void CusOut();

    std::vector<Vec2> way; // out of the hospital
    std::size_t leg = 0;
    bool begun = false; // he has turned to where this leg ends

    Tween hop, growth, landing;
    std::optional<int> orderAfterHop; // while he hops
    Vec2 sizeAfterHop;                // of his figure
};
FIELDS(CusWalk, _animation, CusOrder_, tapArea, angry2, happy, lay, laywaiting, layangry, order2, order4, sit,
       sitwaiting, sitangry, waiting2, walkLeft, walkOut, walkRight, walkUp)
