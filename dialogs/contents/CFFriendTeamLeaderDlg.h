// The team, as its leader sees it.
#pragma once

#include "ui/CDialogInterface.h"

class CFFriendTeamLeaderDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 923;

    void ShowTeam(bool request);
    void SetMembers(const void* record, int32_t count);
    void SetExperience(int64_t experience, int64_t goal);
};
