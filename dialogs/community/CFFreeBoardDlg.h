// The notice board.
#pragma once

#include "ui/CDialogInterface.h"

class CFFreeBoardDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 178;

    void SetPage(int32_t page, int32_t count);
};
