// Joins a team of friends, by a ticket or any that is open.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIEditBox;

class CFFriendTeamInviteDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 924 };

    const DialogLayout& Layout() const override;
    void Refresh() override; // a team was joined: the code is used up

private:
    void Join();
    void JoinAny();

    CDUIEditBox* code;
};
