// The board of guilds.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFGuildBoardDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 184;

    void SetList(const cltMsg& msg);
};
