/*
 * Shows the employees of a house as figures, keeps their pose in line with their work state and
 * sends the player's orders for them. A figure's slot is derived from the employee's index, and
 * the same slot finds both the figure and the house's record. IssueEmployStateOrder turns the
 * record's state into a pose; it runs after a figure is added and when a rest ends. CountRest must
 * set the start of a rest before StepRest can measure it.
 */
#include "present/managers/HousingEmployees.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/world/cltEffectManager.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"

#include <algorithm>

static int32_t SlotOf(int32_t index) { return cltHousingCharManager::kFirstEmployee + index; }

static void PlayInOwnHouse(int16_t sound)
{
    if (House().IsOwnedByPlayer())
        pclClient->QueueEffectSound(sound);
}

void ShowEmployee(const HouseEmployee& employee, int32_t index)
{
    // A shownKind of 0 falls back to the kind of the portrait.
    const int32_t kind = employee.shownKind ? employee.shownKind : employee.portraitKind;
    if (pclClient->GetHousingChars().AddChar(
            SlotOf(index), { SlotOf(index) }, kind, employee.name, employee.x, employee.y))
        IssueEmployStateOrder(SlotOf(index));
}

void OnEmploySet(const HouseEmployee& employee, int32_t index)
{
    if (!House().IsInside()) // a fight may have called the player away, and has the same world
        return;
    PlayInOwnHouse(161);
    ShowEmployee(employee, index);
}

void OnEmployRemoved(int32_t index)
{
    PlayInOwnHouse(162);
    pclClient->GetHousingChars().DeleteChar(SlotOf(index));
}

// Work and rest each have their own order, and an idle employee stops. In any other state only a
// walking figure is stopped. Nothing happens when the record or the figure is missing, so it may
// be called for an empty slot.
void IssueEmployStateOrder(int32_t slot)
{
    constexpr int32_t kWorking = 13, kResting = 17;
    const HouseEmployee* const employee = House().FindEmployeeByNumber(slot);
    cltHousingCharInfo* const figure = pclClient->GetHousingChars().GetChar(slot);
    if (!employee || !figure)
        return;
    if (employee->workState == HouseEmployee::kWorks || employee->workState == HouseEmployee::kRests)
        figure->Act(OrderKind(employee->workState == HouseEmployee::kWorks ? kWorking : kResting));
    else if (employee->workState == HouseEmployee::kIdle || figure->IsWalking())
        figure->Stop(); // whoever is spoken to goes on with his work, but does not walk away
}

void ShowEnergyEffect(int32_t slot, bool showEffect, bool up)
{
    const cltHousingCharInfo* const figure = pclClient->GetHousingChars().GetChar(slot);
    if (!figure || !showEffect)
        return;
    pclClient->GetEffectManager().PlayEffect(
        figure->GetModel(), GetEffectIndex(up ? u"EFT_HOUSE_EMPLOYENERGYUP" : u"EFT_HOUSE_EMPLOYENERGYDOWN"), true);
    pclClient->QueueEffectSound(up ? 153 : 154);
}

void SendHousingEmploySet(int16_t mode, int64_t employee)
{
    pclClient->SendMsg(
        cltMsg(HouseEmploySet::kRequest, HouseEmploySetRequest{ .mode = uint16_t(mode), .employee = employee }));
}

void SendEmployeeOrder(int64_t employee, int16_t order, uint8_t second)
{
    // The house is the one House() holds at the time of sending, so the order must be sent while
    // that is still the employee's.
    const int32_t house = House().GetHouseNumber();
    pclClient->SendMsg(cltMsg(HouseEmployeeOrderRequest::kType,
        HouseEmployeeOrderRequest{ .order = order, .house = house, .employee = employee, .flags = { 0, second } }));
}

void CountRest(HouseEmployee& employee, uint32_t since)
{
    // Outside a rest the start is cleared to 0; in a rest, a `since` of 0 means the current clock.
    employee.workStart = employee.workState != HouseEmployee::kRests ? 0 : since ? since : pclClient->GetClock();
}

int32_t StepRest(HouseEmployee& employee)
{
    constexpr int32_t kUsualRest = 300'000;
    if (employee.workState != HouseEmployee::kRests)
        return 0;
    // A workTime of zero or less stands for the usual length.
    const int32_t length = employee.workTime > 0 ? employee.workTime : kUsualRest;
    const int32_t left = length - int32_t(pclClient->GetClock() - employee.workStart);
    if (left < 1)
    {
        // The state changes before the order is issued, since the pose is chosen from the state in
        // the house's record.
        employee.workState = HouseEmployee::kIdle;
        employee.workStart = 0;
        employee.workTime = 0;
        IssueEmployStateOrder(employee.number);
    }
    // The share is measured against the usual rest, not this one's length: with 225,000 left it is
    // 25, and a rest of 60,000 begins at 80. A longer rest stays at 0 until less than 300,000 is
    // left. The call that ends the rest returns 100, later ones 0.
    return int32_t(std::clamp<int64_t>((kUsualRest - int64_t(left)) * 100 / kUsualRest, 0, 100));
}
