#include "dialogs/world/NpcTalk.h"

#include "game/cltClient.h"
#include "present/cltScreenEffect.h"

void OpenNpcTalk(int32_t dialog, int32_t speaker)
{
    cltScreenEffect* const effect = pclClient->GetScreenEffect();
    if (!effect)
        return;
    effect->CloseNpcTalkDialogs(dialog);
    effect->SetNpcTalkMode(true, speaker);
}
