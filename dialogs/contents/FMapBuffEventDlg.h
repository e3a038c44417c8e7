// What a map gives.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class FMapBuffEventDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 970;

    void Update(const cltMsg& msg);
};
