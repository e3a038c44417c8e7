/*
 * Opens the window only for a player of sufficient level and hides it from others.
 */
#include "dialogs/event/ContentsEventWindow.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"

int32_t ContentsEventWindow::GetLowestLevel() const { return 20; }

void ContentsEventWindow::Show()
{
    const cltCharClient* const self = FindOwnChar();
    // Level 20 itself is enough. The check precedes the one for visibility, so an open window is
    // hidden too.
    if (!self || self->GetLevel() < GetLowestLevel())
        return Hide();
    if (IsVisible())
        return;
    Appear();
    SetVisible(true);
}
