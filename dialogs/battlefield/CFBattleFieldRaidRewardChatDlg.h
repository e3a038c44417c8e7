// Who threw what.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldRaidRewardChatDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 778;

    void AddLine(const char16_t* name, const char16_t* text, Color colour);
};
