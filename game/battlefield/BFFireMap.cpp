/*
 * Keeps at most one fire for each cell, with the effect that shows it. The effect lasts as long as
 * its entry, so erasing an entry is what puts the fire out, and a change of state is an erase
 * followed by a new entry.
 */
#include "game/battlefield/BFFireMap.h"

#include "engine/world/WorldEngine.h"
#include "game/battlefield/BFCellEffects.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/common/cltCommonLogic.h"
#include "game/world/cltEffectManager.h"

#include <algorithm>

void BFFireMap::SetFire(Point cell, uint8_t flags, bool againstPlayers)
{
    struct Look
    {
        uint8_t flag;
        const char16_t* names[2];
    };
    static constexpr Look kLooks[] = {
        { kSmall, { u"EFT_BF_FIRESMALL", u"EFT_BF_PVP_FIRESMALL" } },
        { kBig, { u"EFT_BF_FIREBIG", u"EFT_BF_PVP_FIREBIG" } },
        { kBurntOut, { u"EFT_BF_FIREEND", u"EFT_BF_PVP_FIREEND" } },
    };
    // The first row that fits wins: flags 6, big and burnt out, give state 2. Without a known flag
    // the state is 0 and the cell is left without fire.
    const auto* const look = std::ranges::find_if(kLooks, [&](const Look& one) { return flags & one.flag; });
    const auto fire = std::ranges::find(fires, cell, &Fire::cell);
    const uint8_t state = look != std::end(kLooks) ? look->flag : uint8_t(0);
    // An unchanged fire keeps its effect and does not start anew.
    if (fire != fires.end() && fire->state == state)
        return;
    if (fire != fires.end())
        fires.erase(fire);
    if (state)
        fires.push_back({ cell, state, StandOnCell(cell, GetEffectIndex(look->names[againstPlayers])) });
}

void BFFireMap::RemoveUnseen(cltBFMapIDManager& map, int32_t team)
{
    constexpr uint8_t kAnyFire = kSmall | kBig | kBurntOut;
    if (team < 0 || team >= bf::kTeams)
        return;
    std::erase_if(fires,
        [&](const Fire& fire)
        {
            if (map.IsAreaSeenBy(fire.cell.x, fire.cell.y, 1, team))
                return false;
            // The flags go from the map together with the effect, so that both agree on which
            // cells burn.
            map.ClearCellFlags(fire.cell.x, fire.cell.y, kAnyFire);
            return true;
        });
}
