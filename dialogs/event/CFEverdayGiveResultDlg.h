// Today's gifts.
#pragma once

#include "ui/CDialogInterface.h"

class CFEverdayGiveResultDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 995;

    void AddResult(const void* record);
};
