// The team's room.
#pragma once

#include "ui/CDialogInterface.h"

class CFBFTeamLeagueRoomInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 696;

    // Public, so that code outside the class can pass the key on.
    void OnEnterKey();
};
