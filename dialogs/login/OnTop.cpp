/*
 * Tells whether the window over a screen is visible, and passes it the focus if the screen itself
 * holds it; a third dialog keeps its focus.
 */
#include "dialogs/login/OnTop.h"

#include "game/cltClient.h"
#include "ui/CDUIDialogResourceManager.h"

bool KeepOnTop(const CDialogInterface& screen, WindowId overId)
{
    CDialogInterface* const over = pclClient->GetDialog(overId);
    if (!over || !over->IsVisible())
        return false;
    if (screen.GetResourceManager()->GetFocusDialog() == &screen)
        screen.GetResourceManager()->SetFocusDialog(over);
    return true;
}
