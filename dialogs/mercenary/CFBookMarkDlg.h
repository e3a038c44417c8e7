// The marks at the books' edge.
#pragma once

#include "ui/CDialogInterface.h"

class CFBookMarkDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 524;

    void Highlight(int32_t entry);
};
