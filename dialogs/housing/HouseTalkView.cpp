#include "dialogs/housing/HouseTalkView.h"

#include "core/OrEmpty.h"
#include "dialogs/housing/CFHouseEmployeeDlg.h"
#include "dialogs/housing/CFHouseSolDlg.h"
#include "dialogs/housing/CFHouseStewardDlg.h"
#include "game/cltClient.h"
#include "present/cltScreenEffect.h"
#include "ui/CDialogInterface.h"

void BeginHouseTalk(int32_t dialog, int32_t slot)
{
    cltScreenEffect& effect = OrEmpty(pclClient->GetScreenEffect());
    effect.CloseNpcTalkDialogs(dialog);
    for (const int32_t id : { CFHouseEmployeeDlg::kId, CFHouseSolDlg::kId, CFHouseStewardDlg::kId })
        if (CDialogInterface* const other = id == dialog ? nullptr : pclClient->GetDialog(id))
            other->Hide();
    pclClient->SetTalkTarget(slot);
    effect.SetNpcTalkMode(true);
}

void EndHouseTalk() { OrEmpty(pclClient->GetScreenEffect()).SetNpcTalkMode(false); }
