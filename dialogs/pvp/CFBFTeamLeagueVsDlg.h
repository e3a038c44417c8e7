// Two teams face each other.
#pragma once

#include "ui/CDialogInterface.h"

class CFBFTeamLeagueVsDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 701;

    void Fill(const void* record);
};
