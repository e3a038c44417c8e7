// Who waits for a room.
#pragma once

#include "ui/CDialogInterface.h"

class CFServerFightReserveListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 685;

    void SetList(const void* record);
    void SetPage(int32_t page, int32_t total, bool last);
};
