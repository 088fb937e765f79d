#pragma once

#include "core/GameObject.h"
#include "core/Tween.h"
#include "figure/Figure.h"
#include "ui/TapArea.h"

#include <optional>

class CusController;
class CusOrder;

// Where a patient is on his way through the hospital.
enum class CusStage
{
    Entering,  // on the way to the entrance
    Queueing,  // on the way to his first place in the queue
    Waiting,   // there; he may be moved up
    Checkup,   // is being examined
    Diagnosed, // needs a bed by now
    Bed,
    Ambulance, // an emergency that isn't in its bed yet, or is brought to another hospital
    Emergency, // lies there and asks for a doctor
    GaveUp,    // leaves without treatment
    GoesHome   // because the level is over
};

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

    CusStage stage = CusStage::Entering;
    bool isInChair = false;    // or on the last steps to it
    bool isCusCheckup = false; // came through the check-up
    bool isNotSick = false;    // needs his check-up first

    bool isSoS() const { return Type_Cus == kSos; }
    bool isSleep() const { return stage == CusStage::Bed; }
    bool isCheckup() const { return stage == CusStage::Checkup; }
    bool isLeave() const { return stage == CusStage::GaveUp || stage == CusStage::GoesHome; }
    bool isInBar() const; // has taken his place and isn't in bed: the end of the level waits until he has left
    bool isStartCusTimeWait() const; // has arrived
    bool InQueue() const;
    bool Waits() const { return stage == CusStage::Waiting || stage == CusStage::Diagnosed; } // may be sent on

    void SetAnim(int track, const std::string& name, bool loop, float timeScale);
    void SetRotation(Vec2 posCurrent, Vec2 posTarget);

    // One step towards a point; true once he stands on it.
    bool WalkTo(Vec2 target, float speed);

    void Go(std::vector<Vec2> points); // from now on this is his way
    bool Goes() const { return !way.empty(); }
    void Turn();              // to where he goes next
    bool Follow(float speed); // one step; true in the frame that ends the way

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
    void GoOut();

    std::string setnameAni; // the way he faces
    bool isWalk = false;    // that one is shown
    bool isP = false;       // he stands because of a pause
    bool turned = false;    // to where he goes next

private:
    void EndHop(); // whatever moves or poses him anew, the hop is over
    std::vector<Vec2> WayOut() const;
    void CusOut();

    std::vector<Vec2> way; // what is left of it

    Tween hop, growth, landing;
    std::optional<int> orderAfterHop; // while he hops
    Vec2 sizeAfterHop;                // of his figure
};
FIELDS(CusWalk, _animation, CusOrder_, tapArea, angry2, happy, lay, laywaiting, layangry, order2, order4, sit,
       sitwaiting, sitangry, waiting2, walkLeft, walkOut, walkRight, walkUp)
