/*
 * Starts or ends the blossom animation so that it matches where the player stands: on certain maps
 * or in a village with the trees, but not on a battlefield.
 */
#include "client/Blossoms.h"

#include "game/cltClient.h"
#include "game/town/cltVillageInfo.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltMapManager.h"
#include "present/cltTextAniManager.h"

void ShowBlossoms()
{
    constexpr int16_t trees = 70; // a building
    constexpr int32_t firstMap = 2380, lastMap = 2389;
    const int32_t map = pclClient->GetMapManager().GetCurrentMapIndex();
    const cltVillageInfo* const village = FindVillageHere();
    cltTextAniManager& animations = pclClient->GetTextAni();
    const int32_t blossoms = cltTextAniManager::GetAniIndex(u"TEXTANI_CHERRYBLOSSOM");
    const bool isUnderTrees = (map >= firstMap && map <= lastMap) || (village && village->HasListedKind(trees));
    const bool fall = isUnderTrees && !pclClient->IsInBattleField();
    // PlayAni is called only on a change, so repeated calls do not begin the animation again.
    if (fall != animations.IsPlaying(blossoms))
        animations.PlayAni(blossoms, fall);
}
