// News of the auction.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFAuctionNoticeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 187;

    void SetLotItem(const cltMsg& msg);
    void SetLotInfo(const cltMsg& msg);
    void SetPageInfo(int32_t page, int32_t pages);
    void RequestPage(int32_t page);
};
