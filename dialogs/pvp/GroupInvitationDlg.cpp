#include "dialogs/pvp/GroupInvitationDlg.h"

#include "game/char/Lookups.h"
#include "game/char/MatchEntries.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "ui/DialogPlaces.h"

void GroupInvitationDlg::OnCreate()
{
    constexpr int32_t left = 720, top = 66;
    SetScaledPosition(*this, left, top);
    since = pclClient->GetClock();
}

void GroupInvitationDlg::AskPlayer()
{
    since = pclClient->GetClock();
    SetVisible(true);
}

void GroupInvitationDlg::Action()
{
    constexpr uint32_t patience = 350'000;
    if (pclClient->GetClock() - since >= patience)
        CloseDialog();
}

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
