// Why a quest cannot begin.
#pragma once

#include "ui/CDialogInterface.h"

class CFQuestLimitNotifyDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 783;

    void SetNpc(int32_t kind);
    void SetText(const char16_t* text);
};
