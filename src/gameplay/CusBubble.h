#pragma once

#include "scene/ClipPlayer.h"
#include "ui/Button.h"
#include "ui/Canvas.h"
#include "ui/Image.h"
#include "ui/Label.h"

#include <array>

class CusObject;

// The bubble over a patient and what it shows of him.
class CusBubble : public Component
{
public:
    // Set by the template
    Ref<CusObject> _cus;
    Ref<Canvas> canvas;
    std::vector<Ref<GameObject>> ObjOrder; // illness, doctor, orders, check-up orders, coins, payment
    Ref<Image> _imgBubble, _imgBubbleCheckup, _imgSick, _imgDoctor, _imgICoin, _imgIconOrder, _imgIconFinishOrder;
    Ref<Image> _imgOrder, _imgOrder2, _imgOrder3;
    Ref<Image> _imgOrderCheckup, _imgOrderCheckup2, _imgOrderCheckup3;
    Ref<Image> _imgWeather, _imgProcess; // the second one is the ring of his patience
    Ref<GameObject> GrOrder, GrCheckup, objSmile, EffBoot1;
    Ref<GameObject> _ShowOrderWater; // he is thirsty
    Ref<GameObject> _ShowOBJ;        // the machine that he needs is taken
    Ref<ClipPlayer> aniBGObjSick;    // the shaking of an angry one
    Ref<Label> _txtCoin, _txtCoinWin;
    Ref<Button> _btnOnBed, _btnOrder_Doctor, _btnOrder_Service, _btnOrder_CheckUp;
    std::vector<float> widths; // of the bubble, for one to three things

    // Shows exactly these parts.
    void SetShowObj(bool sick, bool doctor, bool order, bool checkUp, bool coin, bool finish);
    void Show(bool shown); // the bubble as a whole
    void ShowSick();
    void ShowNotSick();

    void OrderService(int n); // the patient needs something for the first, second or third time
    void DoctorCheckup();     // he may need something at the check-up too
    void OrderTest();         // the nurse took a sample
    void OrderTubeTest();     // the laboratory has finished

    Ref<Image> OrderImage(int place) const;      // empty beyond the third
    Ref<Image> CheckupImage(int place) const;    // likewise
    std::vector<Ref<Image>> ShownThings() const; // both together

protected:
    void AddCheckupOrder();
    void ShowCheckupOrders();

private:
    using Images = std::array<Ref<Image>, 3>;
    Images OrderImages() const { return {_imgOrder, _imgOrder2, _imgOrder3}; }
    Images CheckupImages() const { return {_imgOrderCheckup, _imgOrderCheckup2, _imgOrderCheckup3}; }
    void ShowThings(const Images& images, Ref<GameObject> frame, Ref<Image> back, const std::vector<int>& things) const;
    void PrepareRecord(std::vector<int>& orders) const;
    static Ref<Image> Shown(const Images& images, int place);
};
FIELDS(CusBubble, _cus, canvas, ObjOrder, _imgBubble, _imgBubbleCheckup, _imgSick, _imgDoctor, _imgICoin, _imgIconOrder,
       _imgIconFinishOrder, _imgOrder, _imgOrder2, _imgOrder3, _imgOrderCheckup, _imgOrderCheckup2, _imgOrderCheckup3,
       _imgWeather, _imgProcess, GrOrder, GrCheckup, objSmile, EffBoot1, _ShowOrderWater, _ShowOBJ, aniBGObjSick,
       _txtCoin, _txtCoinWin, _btnOnBed, _btnOrder_Doctor, _btnOrder_Service, _btnOrder_CheckUp, widths)
