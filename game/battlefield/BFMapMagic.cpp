/*
 * Shows the effects that magics leave on cells, in three separate lists. Apply carries out a
 * change at once or, if it waits for a fighter, puts it into pending, from where ApplyPending
 * takes it when that fighter's turn to be shown has come. Both end in Add, which checks the record
 * and picks the effect. An effect stands as long as its entry is in a list.
 */
#include "game/battlefield/BFMapMagic.h"

#include "game/battle/CMagicMgr.h"
#include "game/battle/cltMagicMapAreaManager.h"
#include "game/battlefield/BFCellEffects.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBattleFieldRoomInfoCommon.h"
#include "game/common/cltCommonLogic.h"
#include "game/world/cltEffectManager.h"

#include <algorithm>

// Takes away one effect at most, the first that fits. The list number is not checked here: Apply
// has done so, also for the records that it puts into pending.
void BFMapMagic::RemoveCellEffect(int32_t list, Point cell, uint8_t attribute)
{
    std::vector<Effect>& effects = lists[size_t(list)];
    const auto found = std::ranges::find_if(
        effects, [&](const Effect& one) { return one.cell == cell && (attribute == 0 || one.attribute == attribute); });
    if (found != effects.end())
        effects.erase(found);
}

bool BFMapMagic::Add(const BFMapMagicState& state)
{
    constexpr uint8_t kNone = 255;
    const cltBFMapIDManager* const map = room.GetCellMap();
    // Attribute 0 cannot be added because RemoveCellEffect reads it as any.
    if (!map || !map->IsInMap(state.x, state.y) || state.attribute == 0 || state.value12 == 0 || state.value16 < 0 ||
        state.value20 < 0 || state.value24 < 0 || state.area <= 0 || state.value32 == kNone)
        return false;
    const MagicMapArea* const area = pclLogic->GetMagicManager().GetMapAreas().FindMagicMapArea(state.area);
    // Room kind All in mode 1 uses the area's second text, other rooms the first. An area without
    // the text it needs shows nothing.
    const bool open = room.GetMode() == 1 && room.GetRoomKind() == bf::All;
    const char16_t* const name = !area ? nullptr : open ? area->GetSecondEffectText() : area->GetFirstEffectText();
    const int32_t effect = name ? GetEffectIndex(name) : -1;
    if (effect <= 0)
        return false;
    lists[size_t(state.list)].push_back(
        { { state.x, state.y }, state.attribute, StandOnCell({ state.x, state.y }, effect) });
    return true;
}

void BFMapMagic::Apply(const BFMapMagicState& state)
{
    if (state.list < 0 || state.list >= kLists)
        return;
    const Point cell{ state.x, state.y };
    // A removal does not wait, even if the record names a fighter.
    if (state.change == BFMapMagicState::kRemove)
        RemoveCellEffect(state.list, cell, state.attribute);
    else if (state.change > BFMapMagicState::kReplace)
        return;
    else if (state.waitsFor >= 0)
        pending.push_back(state);
    else
    {
        // The old effect goes before Add checks the new one, so a record that Add refuses still
        // empties the place.
        if (state.change == BFMapMagicState::kReplace)
            RemoveCellEffect(state.list, cell, 0);
        Add(state);
    }
}

void BFMapMagic::ApplyPending(int32_t character)
{
    constexpr uint8_t kFirstAttribute = 1;
    std::vector<BFMapMagicState> due;
    // The due records leave pending in the order in which they came; a later one may replace what
    // an earlier one has added.
    std::erase_if(pending,
        [&](const BFMapMagicState& state)
        {
            if (state.waitsFor == character)
                due.push_back(state);
            return state.waitsFor == character;
        });
    for (const BFMapMagicState& state : due)
    {
        // Unlike in Apply, only an effect of attribute 1 makes way; one of attribute 2 on the same
        // cell stays beside the new one.
        if (state.change == BFMapMagicState::kReplace)
            RemoveCellEffect(state.list, { state.x, state.y }, kFirstAttribute);
        Add(state);
    }
}

void BFMapMagic::Clear()
{
    lists = {};
    pending.clear();
}
