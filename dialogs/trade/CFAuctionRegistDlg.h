// Puts an item up.
#pragma once

#include "ui/CDialogInterface.h"

class CFAuctionRegistDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 736;

    void ResetAfterRegist();
};
