// A notice with rows.
#pragma once

#include "ui/CDialogInterface.h"

class CMsgBox2Dlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 747;

    void SetNotice(int32_t row);
};
