// Founds a guild.
#pragma once

#include "ui/CDialogInterface.h"

class CFGuildCreateDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 83;

    void SetFee(int32_t fee);
};
