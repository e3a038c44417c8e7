// A team of friends.
#pragma once

#include "ui/CDialogInterface.h"

class CFFriendTeamBaseDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 921;

    void ShowTeam(bool request);
};
