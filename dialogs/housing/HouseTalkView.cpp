#include "dialogs/housing/HouseTalkView.h"

#include "core/OrEmpty.h"
#include "dialogs/housing/CFHouseCraftDlg.h"
#include "dialogs/housing/CFHouseCraftSkillDlg.h"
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
    for (const int32_t id : { CFHouseSolDlg::kId, CFHouseStewardDlg::kId })
        if (CDialogInterface* const other = id == dialog ? nullptr : pclClient->GetDialog(id))
            other->Hide();
    if (auto* const other = dialog == CFHouseEmployeeDlg::kId ? nullptr : pclClient->GetDialog<CFHouseEmployeeDlg>())
        other->Leave();
    for (const int32_t id : { CFHouseCraftDlg::kId, CFHouseCraftSkillDlg::kId })
        pclClient->CloseDialog(id);
    pclClient->SetTalkTarget({ slot });
    effect.SetNpcTalkMode(true);
}

void EndHouseTalk() { OrEmpty(pclClient->GetScreenEffect()).SetNpcTalkMode(false); }
