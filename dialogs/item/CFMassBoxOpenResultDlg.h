// What the boxes held.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFMassBoxOpenResultDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 994;

    void ShowOpenResult(const cltMsg& msg);
    void ShowBreakResult(const cltMsg& msg);
};
