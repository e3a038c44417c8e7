/*
 * Turns an animation's name into a table index, adds the distance and starts that entry if it is
 * idle.
 */
#include "present/ScreenAnimation.h"

#include "game/cltClient.h"
#include "present/cltTextAniManager.h"

void PlayOnScreen(const char16_t* animation, int32_t further)
{
    cltTextAniManager& animations = pclClient->GetTextAni();
    const int32_t first = cltTextAniManager::GetAniIndex(animation), index = first + further;
    // The name's own index is tested: -1 with a distance of 2 would otherwise pass as entry 1.
    if (first < 0)
        return;
    if (!animations.IsPlaying(index))
        animations.PlayAni(index, true);
}
