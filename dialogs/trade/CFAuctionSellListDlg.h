// The lots on sale, and base of the other lists.
#pragma once

#include "ui/CDialogInterface.h"

class CFAuctionSellListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 735;

    void SetPageInfo(int32_t page, int32_t pages);
    void SetLotList(const void* record);
};
