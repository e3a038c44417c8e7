// One of ten marks of running events.
#pragma once

#include "ui/CDialogInterface.h"

class CFEventViewDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 238;

    using CDialogInterface::Refresh;
    void SetPremium(int32_t flag, int32_t value);
    void SetBonusLine(int32_t line, int32_t value);
    void Refresh(int32_t kind);
};
