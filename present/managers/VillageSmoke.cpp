/*
 * Lets smoke rise from randomly drawn houses of the listed villages while the player's own
 * character is on the map of one of them and not in battle. Action sets the pace, SmokeOn checks
 * the place and creates the effects, and each effect is remembered with the cell of its house. An
 * effect without a parent counts as ended; the list's own pointer to it is what lets that be asked
 * later.
 */
#include "present/managers/VillageSmoke.h"

#include "core/Random.h"
#include "engine/scene/NDoodadInstObject.h"
#include "engine/world/NModelBirthAndDeath.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltEffectManager.h"
#include "game/world/cltMapCommon.h"
#include "game/world/cltMapManager.h"

#include <algorithm>

VillageSmoke::VillageSmoke(std::span<const int16_t> villages)
{
    // Entries of 0 or less are dropped, so a map whose village is 0 can't match one.
    std::ranges::copy_if(villages, std::back_inserter(this->villages), [](int16_t village) { return village > 0; });
}

VillageSmoke::~VillageSmoke() = default;

// Two seconds out of three a village smokes, from up to ten houses.
void VillageSmoke::Action(uint32_t now)
{
    constexpr uint32_t second = 1000;
    constexpr int32_t houses = 10;
    // The unsigned difference stays right when the clock wraps round. At exactly 1000 it still
    // waits.
    if (now - lastLook <= second)
        return;
    // Set before the draw, so a turn without smoke uses up its second too.
    lastLook = now;
    if (RandomBelow(3) == 0)
        return;
    for (const int16_t village : villages)
        for (int32_t i = 0; i < houses; i++)
            SmokeOn(village);
}

void VillageSmoke::SmokeOn(int32_t village)
{
    constexpr size_t max = 200;
    const cltCharClient* const self = FindOwnChar();
    const cltMapCommon* const map = pclClient->GetMapManager().GetCurrentMap();
    const cltVillageInfo* const info = pclClient->GetVillageManager().GetVillageInfo(village);
    if (!self || self->IsInBattle() || !map || map->GetVillage() != village || !info)
        return;
    const auto* const house = info->GetRandomListed();
    if (!house || TakeEnded({ house->x, house->y }))
        return;
    if (smokes.size() >= max) // of another village, or of an edition whose smoke has no end
        std::erase_if(smokes, [](const Smoke& smoke) { return !smoke.effect->GetParent(); });
    // All 200 remembered smokes still have a parent, so nothing new starts until one has ended.
    if (smokes.size() >= max)
        return;
    const NDoodadInstObject* const object = map->FindProp(house->x, house->y);
    if (!object)
        return;
    const DoodadDesc& place = object->GetDesc();
    const int32_t effect = GetEffectIndex(RandomBelow(2) ? u"EFT_MON_FIRESMOKE01" : u"EFT_MON_FIRESMOKE");
    if (NModelBirthAndDeath* const smoke =
            pclClient->GetEffectManager().CreateEffect(kFieldWorld, { place.x, place.y, place.z }, effect))
        smokes.push_back({ { house->x, house->y }, smoke });
}

// A house whose smoke has gone rests for this time.
bool VillageSmoke::TakeEnded(CellKey house)
{
    const auto ended = std::ranges::find_if(
        smokes, [&](const Smoke& smoke) { return smoke.house == house && !smoke.effect->GetParent(); });
    if (ended == smokes.end())
        return false;
    // One ended entry goes for each call, and it costs the house that one attempt; a later draw
    // may light it again.
    smokes.erase(ended);
    return true;
}
