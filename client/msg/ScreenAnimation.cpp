/*
 * Starts the named animation unless it is already playing, then calls EndAni in both cases; an
 * unknown name does nothing.
 */
#include "client/msg/ScreenAnimation.h"

#include "game/cltClient.h"
#include "present/cltTextAniManager.h"

void PlayOnScreen(const char16_t* animation)
{
    cltTextAniManager* const animations = pclClient->GetTextAni();
    const int32_t index = cltTextAniManager::GetAniIndex(animation);
    if (!animations || index < 0)
        return;
    if (!animations->IsPlaying(index))
        animations->PlayAni(index, true);
    animations->EndAni(index, true);
}
