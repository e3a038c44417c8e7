// A blessing was given.
#pragma once

#include "ui/CDialogInterface.h"

class CFNotifyBlessAffectDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 746;

    using CDialogInterface::Show;
    void Show(int64_t personId, int32_t kind);
};
