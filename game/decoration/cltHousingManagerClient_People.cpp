// Who lives and works in the house, who visits it, and its facilities.
#include "client/cltClient.h"
#include "client/managers/cltHousingCharManager.h"
#include "game/char/Lookups.h"
#include "game/decoration/NDecorationSystem.h"
#include "game/decoration/cltHousingManagerClient.h"
#include "game/item/cltItemInfo.h"

#include <algorithm>
#include <iterator>

// Searches by a member of the elements and returns a pointer into the range itself, so callers can
// write through it. A key of 0 gives null even when an element holds 0, which keeps blank entries
// from being taken for a match.
template <class Range, class Key, class Member>
static auto* Find(Range& range, Key key, Member member)
{
    const auto found = std::ranges::find(range, key, member);
    return !key || found == std::ranges::end(range) ? nullptr : &*found;
}

HouseEmployee* cltHousingManagerClient::FindEmployee(int64_t id) { return Find(employees, id, &HouseEmployee::id); }

HouseEmployee* cltHousingManagerClient::FindEmployeeByNumber(int32_t number)
{
    // Numbers run on from kFirstEmployee, which is index 0; the range is checked before the index
    // is used.
    const int32_t index = number - cltHousingCharManager::kFirstEmployee;
    HouseEmployee* const employee = index >= 0 && index < kHouseEmployees ? &employees[size_t(index)] : nullptr;
    // An entry with id 0 is a free place and counts as nobody.
    return employee && employee->id ? employee : nullptr;
}

HouseSolHall* cltHousingManagerClient::FindSolHall(int64_t id)
{
    // Only the halls within the present capacity are searched; one beyond it is not found even if
    // its entry is filled.
    std::span halls(info.solHalls, size_t(GetHallCapacity()));
    return Find(halls, id, &HouseSolHall::solId);
}

HouseCharPosition* cltHousingManagerClient::FindCharPosition(int32_t charId)
{
    return Find(info.positions, charId, &HouseCharPosition::charId);
}

const HouseVisitor* cltHousingManagerClient::FindVisitor(int32_t charId) const
{
    return Find(visitors, charId, &HouseVisitor::charId);
}

void cltHousingManagerClient::SetVisitor(const HouseVisitor& visitor)
{
    // A known visitor is updated even when the list is full. A new one needs a positive charId and
    // a free place, else he is dropped without notice.
    if (HouseVisitor* const known = Find(visitors, visitor.charId, &HouseVisitor::charId))
        *known = visitor;
    else if (visitor.charId > 0 && visitors.size() < kHousePositions)
        visitors.push_back(visitor);
}

void cltHousingManagerClient::RemoveVisitor(int32_t charId)
{
    std::erase_if(visitors, [=](const HouseVisitor& visitor) { return visitor.charId == charId; });
    // Blanking the entry frees the position, so FindCharPosition no longer finds him there.
    if (HouseCharPosition* const position = FindCharPosition(charId))
        *position = {};
    pclClient->GetHousingChars()->DeleteChar(pclClient->GetHousingChars()->FindPersonSlot(charId));
}

HouseFacility* cltHousingManagerClient::GetFacility(int32_t index)
{
    HouseFacility* const facility = index >= 0 && index < kHouseFacilities ? &info.facilities[index] : nullptr;
    // A negative slot marks an unused entry, so an index in range can still give null.
    return facility && facility->slot >= 0 ? facility : nullptr;
}

static bool IsForCooks(const HouseFacility& facility)
{
    constexpr int32_t kCooking[] = { 18, 19, 29 };
    // A facility whose item is unknown is not for cooks, and so counts when forCooks is false.
    const cltItemInfo* const item = FindItemInfo(facility.item);
    return item && std::ranges::find(kCooking, item->GetCraftSkill()) != std::end(kCooking);
}

bool cltHousingManagerClient::HasFacility(bool forCooks)
{
    return std::ranges::any_of(info.facilities,
        [=](const HouseFacility& facility) { return facility.slot >= 0 && IsForCooks(facility) == forCooks; });
}

HouseFacility* cltHousingManagerClient::FindIdleFacility(bool forCooks)
{
    // State 1 is what makes a facility idle here; the result points into info.facilities.
    const auto found = std::ranges::find_if(info.facilities, [=](const HouseFacility& facility)
        { return facility.slot >= 0 && facility.state == 1 && IsForCooks(facility) == forCooks; });
    return found == std::end(info.facilities) ? nullptr : found;
}

bool cltHousingManagerClient::IsFacilityBusy(bool forCooks)
{
    // Busy needs at least one facility of that sort: two with neither in state 1 give true, none
    // at all gives false.
    return HasFacility(forCooks) && !FindIdleFacility(forCooks);
}
