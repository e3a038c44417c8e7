/*
 * Remembers who stood at a picked place and finds him again after members have moved. At stores
 * what Identify reads there, and GetPlace later compares it through IsHe, at the old place first
 * and then from place 0 on. Anybody stores no identity and holds on to the place alone.
 */
#include "game/char/PickedMember.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"

PickedMember::Identity PickedMember::Identify(Group group, int32_t place)
{
    if (group == House)
    {
        const HouseSolHall* const sol = pclClient->GetHousingManager().GetSolHall(place);
        // Experience and level stay 0 for a house, so there they never tell two apart.
        return sol ? Identity{ .id = sol->solId, .kind = sol->kind, .name = std::u16string(sol->name) } : Identity();
    }
    const cltPersonInfoManager& persons = pclLogic->GetPersonInfoManager();
    const cltSolInfo* const sol = group == Squad  ? persons.GetSolInfo(kOwnSlot, place)
                                  : group == Hall ? persons.GetTableEntry(kOwnSlot, place)
                                                  : persons.GetSecondTableEntry(kOwnSlot, place);
    if (!sol || !sol->IsUsed())
        return {};
    return { sol->GetSolId(), sol->GetKind(), sol->GetExp(), sol->GetLevel(), sol->GetName() };
}

PickedMember PickedMember::At(Group group, int32_t place)
{
    PickedMember picked;
    picked.group = group;
    picked.place = place;
    picked.who = Identify(group, place);
    picked.name = picked.who.name.empty() ? FindKindName(picked.who.kind) : picked.who.name;
    return picked;
}

PickedMember PickedMember::Anybody(Group group, int32_t place)
{
    PickedMember picked;
    picked.group = group;
    picked.place = place;
    picked.isAnybody = true;
    return picked;
}

// Lists of a hall bring no id. Who waits there learns nothing, so he is known by what he can.
bool PickedMember::IsHe(int32_t there) const
{
    if (isAnybody)
        return there == place;
    const Identity now = Identify(group, there);
    if (now.kind != who.kind)
        return false;
    // Ids decide only when both sides have one. Otherwise a squad member is taken by his place,
    // and one in a hall by equal experience, level and name.
    if (now.id && who.id)
        return now.id == who.id;
    return group == Squad ? there == place : now.exp == who.exp && now.level == who.level && now.name == who.name;
}

int32_t PickedMember::GetPlace() const
{
    // Asked first, so that among several who look alike the one still in place wins.
    if (IsHe(place))
        return place;
    constexpr int32_t largest = cltPersonInfoManager::kCorpsHallPlaces;
    // A free place has kind 0 and is not searched for, or the next best free place would pass for
    // the picked one.
    for (int32_t there = 0; who.kind && there < largest; there++)
        if (IsHe(there))
            return there;
    return -1;
}
