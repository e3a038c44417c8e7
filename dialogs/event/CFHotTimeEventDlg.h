// The hot hour.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFHotTimeEventDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 792;

    void SetRewardNotice(int32_t value, int32_t offer);
    void ShowItemNotice(int32_t kind, const char16_t* title, const char16_t* text);
    void ShowRewardNotice(const cltMsg& msg);
};
