/*
 * Moves the client into and out of a talk with somebody of the house. Beginning one first ends the
 * other talks, then sets the target and turns the talk mode on; ending one turns the mode off and
 * leaves the target alone.
 */
#include "dialogs/housing/HouseTalkView.h"

#include "dialogs/housing/CFHouseCraftDlg.h"
#include "dialogs/housing/CFHouseCraftSkillDlg.h"
#include "dialogs/housing/CFHouseEmployeeDlg.h"
#include "dialogs/housing/CFHouseSolDlg.h"
#include "dialogs/housing/CFHouseStewardDlg.h"
#include "game/cltClient.h"
#include "present/cltScreenEffect.h"
#include "ui/CDialogInterface.h"

void BeginHouseTalk(WindowId dialog, int32_t slot)
{
    cltScreenEffect& effect = pclClient->GetScreenEffect();
    effect.CloseNpcTalkDialogs(dialog);
    // The window that begins the talk is passed over here and below, so it does not hide itself.
    for (const WindowId id : { CFHouseSolDlg::kId, CFHouseStewardDlg::kId })
        if (CDialogInterface* const other = id == dialog ? nullptr : pclClient->GetDialog(id))
            other->Hide();
    if (auto* const other = dialog == CFHouseEmployeeDlg::kId ? nullptr : pclClient->GetDialog<CFHouseEmployeeDlg>())
        other->Leave();
    for (const WindowId id : { CFHouseCraftDlg::kId, CFHouseCraftSkillDlg::kId })
        pclClient->CloseDialog(id);
    // Set only after the other windows are dealt with, so nothing they do while closing comes
    // after it.
    pclClient->SetTalkTarget({ slot });
    effect.SetNpcTalkMode(true);
}

void EndHouseTalk() { pclClient->GetScreenEffect().SetNpcTalkMode(false); }
