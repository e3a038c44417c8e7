// Who lives and works in the house, who visits it, and its facilities.
#include "core/Random.h"
#include "game/char/Lookups.h"
#include "game/char/PickedMember.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/housing/HouseJobs.h"
#include "game/housing/NDecorationSystem.h"
#include "game/housing/cltHousingFacilityManager.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/housing/cltHousingMapIndex.h"
#include "game/item/cltItemInfo.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <numbers>

// A zero key gives null before anything else counts: unused entries hold id zero, so searching for
// zero would otherwise return the first empty one. The result points into the range itself, so
// callers can change the entry through it.
template <class Range, class Key, class Member>
static auto* Find(Range& range, Key key, Member member)
{
    const auto found = std::ranges::find(range, key, member);
    return !key || found == std::ranges::end(range) ? nullptr : &*found;
}

HouseEmployee* cltHousingManagerClient::FindEmployee(int64_t id) { return Find(employees, id, &HouseEmployee::id); }

HouseEmployee* cltHousingManagerClient::FindEmployeeByNumber(int32_t number)
{
    // Employees share their numbering with the figures in the house, so the array index is the
    // number less kFirstEmployee. A number out of range and a post whose id is zero both give
    // null.
    const int32_t index = number - cltHousingCharManager::kFirstEmployee;
    HouseEmployee* const employee = index >= 0 && index < kHouseEmployees ? &employees[size_t(index)] : nullptr;
    return employee && employee->id ? employee : nullptr;
}

const HousePresent* cltHousingManagerClient::FindPresent(int64_t employee) const
{
    const auto found = std::ranges::find(presents, employee, &HousePresent::employee);
    // Employee zero marks a free entry, so a search for it must not count as a hit.
    return employee && found != presents.end() ? &*found : nullptr;
}

void cltHousingManagerClient::SetPresent(const HousePresent& present)
{
    // An employee's own entry is looked for first, so a second present replaces the first instead
    // of taking another place. Only then is a free entry used, and with none left the present is
    // dropped.
    auto place = std::ranges::find(presents, present.employee, &HousePresent::employee);
    if (place == presents.end())
        place = std::ranges::find(presents, 0, &HousePresent::employee);
    if (place != presents.end())
        *place = present;
}

HouseSolHall* cltHousingManagerClient::FindSolHall(int64_t id)
{
    // The search covers just the halls this house has room for; entries beyond the capacity are
    // ignored.
    std::span halls(info.solHalls, size_t(GetHallCapacity()));
    return Find(halls, id, &HouseSolHall::solId);
}

HouseSolHall* cltHousingManagerClient::GetSolHall(int32_t hall)
{
    return hall >= 0 && hall < GetHallCapacity() && info.solHalls[hall].solId ? &info.solHalls[hall] : nullptr;
}

// The hall indexes the array unchecked, so callers must check its range first, as SetSolHall does.
void cltHousingManagerClient::ShowSolHall(int32_t hall)
{
    const HouseSolHall& sol = info.solHalls[hall];
    const int32_t slot = cltHousingCharManager::kFirstFacilityNpc + hall;
    cltHousingCharManager& people = pclClient->GetHousingChars();
    // The old figure goes first, so a hall that has become empty ends up without one.
    people.DeleteChar(slot);
    if (sol.solId)
        if (cltHousingCharInfo* const lodger = people.AddChar(slot, { slot }, sol.kind, sol.name, sol.x, sol.y))
            lodger->SetYaw(float(RandomBelow(360)) * std::numbers::pi_v<float> / 180);
}

void cltHousingManagerClient::SetSolHall(int32_t hall, const HouseSolHall& sol)
{
    if (hall < 0 || hall >= GetHallCapacity())
        return;
    info.solHalls[hall] = sol;
    // The entry is stored in any case, but a figure is put up only while the player is inside and
    // loading is over.
    if (isInside && !isLoading)
        ShowSolHall(hall);
}

// Only asks for the resident to leave: the hall's entry stays as it is here. An empty hall or an
// unknown kind sends nothing, and the CORPSSOL flag changes the message number but not its body.
void cltHousingManagerClient::RequestHallOut(const PickedMember& resident)
{
    constexpr uint16_t kOfCorps = 4793;
    const HouseSolHall* const sol = GetSolHall(resident.GetPlace());
    const cltKindInfo* const kind = sol ? FindKindInfo(sol->kind) : nullptr;
    if (kind)
        pclClient->SendMsg(cltMsg(kind->HasAtbFlag(KindFlag::CORPSSOL) ? kOfCorps : HouseHallOutRequest::kType,
            HouseHallOutRequest{ .hall = resident }));
}

// --- The stable ------------------------------------------------------------------------------------------------------

static int32_t CountStablePlaces(int32_t houseType)
{
    // Indexed by house type, so type 1 has three places. A type outside the table, even a negative
    // one, gets five.
    static constexpr int32_t places[] = { 2, 3, 2, 2 };
    return houseType >= 0 && houseType < int32_t(std::size(places)) ? places[houseType] : 5;
}

int32_t cltHousingManagerClient::GetMount(int32_t place) const
{
    // Zero stands for an empty place and also answers a place this house type lacks, so ShowMount
    // can look up the result without checking the range itself.
    return place >= 0 && place < CountStablePlaces(info.type) ? info.stable[place] : 0;
}

void cltHousingManagerClient::SetMount(int32_t place, int32_t item)
{
    if (place < 0 || place >= CountStablePlaces(info.type))
        return;
    info.stable[place] = int16_t(item);
    if (isInside && !isLoading)
        ShowMount(place);
}

void cltHousingManagerClient::ShowMount(int32_t place)
{
    cltHousingCharManager& people = pclClient->GetHousingChars();
    const int32_t slot = cltHousingCharManager::kFirstMount + place;
    // Deleting comes before the lookups, so taking a mount out also clears its figure: with no
    // ride found, the method stops after this.
    people.DeleteChar(slot);
    const cltItemInfo* const item = FindItemInfo({ GetMount(place) });
    const RideInfo* const ride = item ? item->GetKindInfo() : nullptr;
    const HousingMap* const map = pclLogic->GetHousingMapIndex().FindHousingMap(info.map);
    if (!ride || !map)
        return;
    const HousingMap::Stable& stall = map->stables[size_t(place)];
    if (cltHousingCharInfo* const mount = people.AddChar(slot, { slot }, ride->kind, item->GetName(), stall.x, stall.y))
    {
        // Turns the mount from its stall towards the map's face point. With the stall at (10, 10)
        // and the point at (10, 20) this is atan2(0, 10), or 0; with the point at (20, 10) it is
        // minus a quarter turn.
        mount->SetYaw(std::atan2(float(stall.x - map->faceX), float(map->faceY - stall.y)));
        constexpr int32_t wait = 1; // as below a rider: it knows no other movements
        // The sequence comes from the player's own kind combined with the ride's type, so without
        // an own character the mount keeps the one it was created with.
        if (const cltCharClient* const self = FindOwnChar(); self && self->GetKindInfo())
            mount->SetStandingSequence(self->GetKindInfo()->GetAnimations().GetAniIndex(wait, ride->type));
    }
}

// Type 0 allows one party and type 3 four; a negative type allows none.
int32_t cltHousingManagerClient::GetMaxParties() const { return info.type >= 0 ? info.type + 1 : 0; }

HouseCharPosition* cltHousingManagerClient::FindCharPosition(CharId charId)
{
    return Find(info.positions, charId, &HouseCharPosition::charId);
}

static CharId GetVisitorId(const HouseVisitor& visitor) { return visitor.figure.charId; }

const HouseVisitor* cltHousingManagerClient::FindVisitor(CharId charId) const
{
    // Needs no test for a zero id, since SetVisitor adds no visitor whose id is zero or less.
    // Don't keep the pointer across SetVisitor or RemoveVisitor, which insert and erase entries.
    const auto found = std::ranges::find(visitors, charId, GetVisitorId);
    return found == visitors.end() ? nullptr : &*found;
}

void cltHousingManagerClient::SetVisitor(const HouseVisitor& visitor)
{
    auto known = std::ranges::find(visitors, visitor.figure.charId, GetVisitorId);
    if (known == visitors.end())
    {
        // These limits bind newcomers only; a visitor already listed is updated even when the list
        // is full. A refused newcomer leaves the figures untouched too.
        if (visitor.figure.charId.value <= 0 || visitors.size() >= kHousePositions)
            return;
        // Inserting can invalidate the old iterator, so the returned one takes its place before
        // the entry is filled below.
        known = visitors.emplace(known);
    }
    *known = visitor;

    // He may stand there already, without a name and in his shirt.
    cltHousingCharManager& people = pclClient->GetHousingChars();
    const int32_t slot = people.FindPersonSlot(visitor.figure.charId);
    // The player's own figure is left out here; only guests are rebuilt.
    const cltHousingCharInfo* const guest = slot > cltHousingCharManager::kOwnSlot ? people.GetChar(slot) : nullptr;
    const HouseCharPosition* const position = guest ? FindCharPosition(visitor.figure.charId) : nullptr;
    // A differing name shows that the figure predates this data. It is rebuilt in the same slot
    // and on its present tile, with the kind taken from its position entry; an equal name skips
    // the work.
    if (position && guest->GetName() != std::u16string_view(visitor.name))
        people.AddChar(
            slot, visitor.figure.charId, position->kind, visitor.name, guest->GetTile().x, guest->GetTile().y);
}

// Clears the visitor from the list, the positions and the figures. The id is taken by value, so it
// stays good even if the caller passes it from the entry being erased.
void cltHousingManagerClient::RemoveVisitor(CharId charId)
{
    std::erase_if(visitors, [=](const HouseVisitor& visitor) { return GetVisitorId(visitor) == charId; });
    if (HouseCharPosition* const position = FindCharPosition(charId))
        *position = {};
    pclClient->GetHousingChars().DeleteChar(pclClient->GetHousingChars().FindPersonSlot(charId));
}

HouseFacility* cltHousingManagerClient::GetFacility(int32_t index)
{
    HouseFacility* const facility = index >= 0 && index < kHouseFacilities ? &info.facilities[index] : nullptr;
    // A negative slot marks an unused entry, which is treated like an index out of range.
    return facility && facility->slot >= 0 ? facility : nullptr;
}

int32_t cltHousingManagerClient::GetFacilityKind(const HouseFacility& facility)
{
    const SofumRecord* const piece = FindSofum(facility.sofum);
    return piece ? pclClient->GetHousingFacilityManager().GetFacilityKind(piece->code) : -1;
}

int32_t cltHousingManagerClient::FindFacilityOf(int32_t sofum) const
{
    // Gives the slot number stored in the facility, not its index in the array. The slot is tested
    // first, as an unused entry may still hold an old sofum number.
    for (const HouseFacility& facility : info.facilities)
        if (facility.slot >= 0 && facility.sofum == sofum)
            return facility.slot;
    return -1;
}

const CraftJob* cltHousingManagerClient::FindCraft(bool byCooks) const
{
    constexpr int32_t kFood = 8;
    for (const CraftJob& job : crafts)
        if (const cltItemInfo* const item = job.IsEmpty() ? nullptr : FindItemInfo(job.item);
            item && (GetCraftCategory(item->GetCraftSkill()) == kFood) == byCooks)
            return &job;
    return nullptr;
}
