// What a member sees of the guild.
#pragma once

#include "ui/CDialogInterface.h"

class CFGuild_MemberMenuDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 93;

    void ShowPage(int32_t page, bool on);
};
