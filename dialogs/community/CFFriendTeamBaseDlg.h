// For an experienced player without a team of friends: he can write tickets for one.
#pragma once

#include "ui/CDialogInterface.h"

class CFFriendTeamBaseDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 921 };

    const DialogLayout& Layout() const override;
    void ShowTeam(bool request);

private:
    void OpenTicketWindow();
};
