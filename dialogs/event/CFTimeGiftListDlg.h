// Gifts for time played.
#pragma once

#include "ui/CDialogInterface.h"

class CFTimeGiftListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 605;

    void SetList(const void* record);
};
