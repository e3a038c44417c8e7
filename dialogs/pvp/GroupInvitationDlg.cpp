/*
 * Turns accepting and refusing into the derived dialog's Answer and hides the window either way;
 * one entered for a group match gets a message instead of accepting.
 */
#include "dialogs/pvp/GroupInvitationDlg.h"

#include "game/char/Lookups.h"
#include "game/char/MatchEntries.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "ui/DialogPlaces.h"

void GroupInvitationDlg::Accept()
{
    const cltCharClient* const self = FindOwnChar();
    if (self && self->GetStatus().Test(entered::GroupMatch))
        Tell(texts::TakesPartElsewhere);
    else
        Answer(true);
    Hide();
}

void GroupInvitationDlg::Refuse()
{
    Answer(false);
    Hide();
}
