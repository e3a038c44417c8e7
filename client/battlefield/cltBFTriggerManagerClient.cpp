/*
 * Follows the missions of a battlefield on the player's side: which groups run, which conditions
 * are still open, and what of it is shown. Searches for open conditions meet in
 * FindPendingCondition, so progress and reports find nothing outside a running battle. Action
 * repeats the progress display and renews the marks on fighters. The list of revealed areas must
 * keep the same order as the world's fog points, because a point is removed by its position.
 */
#include "game/battlefield/cltBFTriggerManagerClient.h"

#include "dialogs/battlefield/CFBattleFieldTriggerMissionDlg.h"
#include "dialogs/battlefield/CFBattleFieldTriggerMissionLineDlg.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFTriggerItem.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/cltClient.h"

#include <algorithm>

cltBFTriggerManagerClient::~cltBFTriggerManagerClient()
{
    // Taken from the back, so the positions of the remaining points do not shift. CoverArea drops
    // the entry even without a world, which is why the loop ends.
    while (!revealed.empty())
        CoverArea(revealed.back());
}

// --- Missions --------------------------------------------------------------------------------------------------------

void cltBFTriggerManagerClient::SetGroupState(int32_t id, int32_t state)
{
    for (BFTriggerGroup& group : groups)
        if (group.header.id == id)
        {
            // Both flags only ever turn on: a group that has begun stays active, and a failed one
            // counts as done.
            group.header.active = group.header.active || state == kBegun;
            group.done = group.done || state == kDone || state == kFailed;
        }
}

cltBFTriggerItem* cltBFTriggerManagerClient::GetCondition(int32_t group, int32_t index) const
{
    const auto found =
        std::ranges::find_if(groups, [group](const BFTriggerGroup& one) { return one.header.id == group; });
    // While no team has the turn there is no condition to give, even if the group exists.
    return room.GetTurnTeam() == bf::kNoTeam || found == groups.end() ? nullptr : found->GetCondition(index);
}

cltBFTriggerItem* cltBFTriggerManagerClient::FindPendingCondition(const BFTriggerGroup& group, int32_t type) const
{
    if (room.GetPhase() != cltBattleFieldRoomInfoClient::kInBattle || room.GetTurnTeam() == bf::kNoTeam ||
        !group.header.active || group.done)
        return nullptr;
    // The first unfired condition of the type, in list order. Once ReportCondition has fired it,
    // the next call finds the one after it.
    const auto found = std::ranges::find_if(
        group.conditions, [type](const auto& one) { return !one->IsFired() && one->GetType() == type; });
    return found != group.conditions.end() ? found->get() : nullptr;
}

int32_t cltBFTriggerManagerClient::FindGroupWithPendingCondition(int32_t type) const
{
    const auto found =
        std::ranges::find_if(groups, [&](const BFTriggerGroup& group) { return FindPendingCondition(group, type); });
    // 0 means that no group waits for this type.
    return found != groups.end() ? found->header.id : 0;
}

void cltBFTriggerManagerClient::ReportCondition(int32_t type)
{
    struct Request
    {
        // The unused numbers go out as zeros and keep the message at 44 bytes.
        int32_t type, unused[10];
    };
    // Fired here at once, without waiting for an answer, so the same condition is not found again.
    // At most one per group is fired, and a single message with the type covers them all.
    for (const BFTriggerGroup& group : groups)
        if (cltBFTriggerItem* const condition = FindPendingCondition(group, type))
            condition->SetFired(true);
    pclClient->SendMsg(cltMsg(kRequestBFTriggerComplete, Request{ type, {} }));
}

void cltBFTriggerManagerClient::ShowProgress() const
{
    auto* const missions = pclClient->GetDialog<CFBattleFieldTriggerMissionDlg>();
    auto* const line = pclClient->GetDialog<CFBattleFieldTriggerMissionLineDlg>();
    // Each group shows only its first open kill condition; finished groups and those not begun are
    // passed over.
    for (const BFTriggerGroup& group : groups)
        if (const cltBFTriggerItem* const kills = FindPendingCondition(group, kBFMonsterKills))
        {
            const int32_t now = kills->GetKillCount(), goal = kills->GetNumber(kParamCount);
            if (missions && missions->IsVisible())
                missions->ShowKillProgress(group.header.id, now, goal);
            if (line && line->IsVisible())
                line->ShowKillProgress(now, goal, group.header.titleText);
        }
}

void cltBFTriggerManagerClient::Action()
{
    ShowProgress();
    // Marks of fighters who are gone are dropped before the loop.
    std::erase_if(
        markers, [this](const Marker& marker) { return !room.GetClientChars().GetFighter(marker.character); });
    // The exchange stores the present handle and returns the former one; if they differ, the
    // effect is played on the new model.
    for (Marker& marker : markers) // who has another model by now keeps his mark
        if (const cltBFCharClient* const unit = room.GetClientChars().GetFighter(marker.character);
            std::exchange(marker.figure, unit->GetHandle()) != unit->GetHandle())
            unit->PlayEffect(marker.effect);
}

// --- War fog ---------------------------------------------------------------------------------------------------------

bool cltBFTriggerManagerClient::RevealArea(int32_t id, int32_t size)
{
    const BFTriggerArea* const area = id >= 0 && size > 0 ? FindArea(id) : nullptr;
    NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    // An area is revealed once at most: a second call returns false and adds no point.
    if (!area || std::ranges::count(revealed, id) || !world)
        return false;
    const Point centre = area->GetCentre();
    const NiPoint3 place = world->GetTerrain().GetCellCenterPosition({ centre.x, centre.y });
    if (!world->AddFogRevealPoint(place, float(size)))
        return false;
    // Entered only after the world has taken the point, otherwise the two lists would no longer
    // match.
    revealed.push_back(id);
    return true;
}

void cltBFTriggerManagerClient::CoverArea(int32_t id)
{
    const auto found = std::ranges::find(revealed, id);
    if (found == revealed.end())
        return;
    // With areas 4, 7 and 9 revealed, covering 7 removes point 1, and 9 then moves to position 1
    // in both lists. The entry must still be there when its position is worked out.
    if (NWorldManager* const world = GetWorldManager(kBattlefieldWorld))
        world->RemoveFogRevealPoint(int32_t(found - revealed.begin()));
    revealed.erase(found);
}

// --- Marks -----------------------------------------------------------------------------------------------------------

void cltBFTriggerManagerClient::MarkUnit(int32_t character, int32_t effect)
{
    const cltBFCharClient* const unit = room.GetClientChars().GetFighter(character);
    // A fighter may carry several different effects, but each of them only once.
    const auto same = [&](const Marker& one) { return one.character == character && one.effect == effect; };
    if (!unit || std::ranges::any_of(markers, same))
        return;
    unit->PlayEffect(effect);
    markers.push_back({ character, effect, unit->GetHandle() });
}

void cltBFTriggerManagerClient::MarkUnitsOfKind(int32_t kind, int32_t effect)
{
    room.GetClientChars().ForEach(
        [&](const cltBFCharCommon& character)
        {
            // Goes through MarkUnit, so calling this again marks only newcomers.
            if (character.GetKind() == kind)
                MarkUnit(character.GetCharId(), effect);
        });
}

void cltBFTriggerManagerClient::UnmarkUnitsOfKind(int32_t kind)
{
    std::erase_if(markers,
        [&](const Marker& marker)
        {
            const cltBFCharClient* const unit = room.GetClientChars().GetFighter(marker.character);
            // Ends all marks of the kind, whatever their effect, and those whose fighter is gone.
            // Only a fighter still there has an effect to switch off.
            const bool ends = !unit || unit->GetKind() == kind;
            if (unit && ends)
                unit->PlayEffect(marker.effect, false);
            return ends;
        });
}
