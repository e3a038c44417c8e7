#include "dialogs/housing/HouseTalkView.h"

#include "core/OrEmpty.h"
#include "game/cltClient.h"
#include "present/cltScreenEffect.h"
#include "ui/CDialogInterface.h"

void BeginHouseTalk(int32_t dialog, int32_t slot)
{
    constexpr int32_t kEmployee = 569, kMercenary = 588, kSteward = 589;
    cltScreenEffect& effect = OrEmpty(pclClient->GetScreenEffect());
    effect.CloseNpcTalkDialogs(dialog);
    for (const int32_t id : { kEmployee, kMercenary, kSteward })
        if (CDialogInterface* const other = id == dialog ? nullptr : pclClient->GetDialog(id))
            other->Hide();
    pclClient->SetTalkTarget(slot);
    effect.SetNpcTalkMode(true);
}

void EndHouseTalk() { OrEmpty(pclClient->GetScreenEffect()).SetNpcTalkMode(false); }
