// What the steward has to tell.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseStewardPopupDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 591;

    void PushNotice(int32_t kind);
    void PushGoodEyeVisitors(const void* record, int32_t count);
};
