// The menu on the left, slots 0 to 19.
#pragma once

#include "ui/CDialogInterface.h"

class CFShortCutLeftMenuDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 318;

    void SetMenuNotify(int32_t slot, bool on);
    bool GetButtonPos(int32_t slot, int32_t& x, int32_t& y) const;
    bool IsButtonShown(int32_t slot) const;
    void SetQuizWaitCount(int32_t count);
    void SetQuizBlink(bool on);
    void RunButtonStep(int32_t slot, bool on);
};
