#pragma once

#include "core/Component.h"

// Draws what the coming patients have and need, so that each batch follows the level's row.
class PatientDraws : public Component
{
public:
    // Of the coming patients, the next one first
    std::vector<int> Lst_ALLTypeCus;     // 0 sick, 1 check-up
    std::vector<int> Lst_AllNumCusOrder; // how often each needs something in bed
    std::vector<int> Lst_AllSick;
    int idSickLast = -1; // the last illness of the batch before

    std::vector<int> ListOrder1, ListOrder2, ListOrder3; // orders of one, two and three things that are still to come
    std::vector<int> listNumOrder;                       // how many of each kind, until the next round

    void LoadLevelUnlockItem(); // the illnesses for which there are doctors
    void RandomListCus();
    int RandomOrder();

    // Draws what somebody needs into the list. An id other than 0 is that order; `ListOrder` replaces the draw from a
    // group.
    void RandomOrderCus(std::vector<int>& ListOrderGroup, int IdOrder, const std::vector<int>& ListOrder);

    // The things of one order: a group stands for two or three of its things. Never none.
    static std::vector<int> ThingsOf(int order);

    void AddTypeCusTut(int idOrder);
    void RemoveOrder(int idOrder); // a tutorial has given it out

protected:
    void RandomList();
    void RandomSick();
    void AddTypeCus(int numCheck, int numTypeCus);

private:
    int NextSick() const; // index in the bag of illnesses
    bool MayFollow(int sick) const;
    std::vector<int>& OrdersOf(std::size_t kind);
    static void FillOrders(std::vector<int>& orders, std::size_t kind);
};
