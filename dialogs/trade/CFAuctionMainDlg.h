// The auction house.
#pragma once

#include "ui/CDialogInterface.h"

class CFAuctionMainDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 732;

    void RefreshCurrentList();
    void CloseAll();
};
