// Past trades.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFPrivateTradeListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 768;

    void SetPage(const cltMsg& msg);
};
