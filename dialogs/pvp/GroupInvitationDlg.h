// Somebody asks the player into his group: he has some minutes to answer, and cannot accept while he has entered for
// something else.
#pragma once

#include "dialogs/notice/InvitationDlg.h"

class GroupInvitationDlg : public InvitationDlg
{
protected:
    GroupInvitationDlg() : InvitationDlg(Place::Above, 350'000) {}
    void Accept();
    void Refuse();

private:
    virtual void Answer(bool accepts) = 0;
};
