// Raises or dismisses a mercenary.
#pragma once

#include "ui/CDialogInterface.h"

class CFSolGradeFireDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 191;

    void SetMode(int32_t slotOrKind, int32_t mode);
};
