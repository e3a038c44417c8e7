// The team, as a member sees it.
#pragma once

#include "ui/CDialogInterface.h"

class CFFriendTeamMemberDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 922;

    void ShowTeam(bool request);
};
