// What each member gained.
#pragma once

#include "ui/CDialogInterface.h"

class CFPartyExpGetDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 537;

    void Fill(const int64_t* experience);
};
