// One guild of the board.
#pragma once

#include "ui/CDialogInterface.h"

class CFGuildBoard_DetailInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 185;

    void ShowDetail(int32_t index, const char16_t* name, const char16_t* master, const char16_t* text);
};
