// Who made and owned an item.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFItemHistoryDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 741;

    void EnablePageButtons();
    void ShowMaker(const cltMsg& msg);
    void ShowOwners();
};
