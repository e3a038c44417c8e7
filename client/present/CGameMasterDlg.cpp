/*
 * Toggles the command window: a visible one is hidden, and a hidden or missing one is fetched and
 * shown.
 */
#include "present/CGameMasterDlg.h"

#include "dialogs/menu/CFGameMasterDlg.h"
#include "game/cltClient.h"

void CGameMasterDlg::Toggle()
{
    CDialogInterface* const open = pclClient->GetDialog(CFGameMasterDlg::kId);
    if (open && open->IsVisible())
        open->Hide();
    else if (CDialogInterface* const window = pclClient->GetOrOpenDialog(CFGameMasterDlg::kId))
        window->Show();
}
