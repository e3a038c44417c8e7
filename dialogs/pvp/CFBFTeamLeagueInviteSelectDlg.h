// Asks whether the player joins a team.
#pragma once

#include "ui/CDialogInterface.h"

class CFBFTeamLeagueInviteSelectDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 697;

    void SetInvite(const char16_t* name, int32_t value, int16_t kind);
};
