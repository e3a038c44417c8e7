// Teacher and pupil.
#pragma once

#include "ui/CDialogInterface.h"

class CFInstructInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 193;

    void Open(int32_t mode, int32_t personId, int32_t value);
};
