// Experience for items.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFSellExpBaseDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 650;

    void OnItemList();
    void OnMyRank();
    void OnPageRank(const cltMsg& msg);
    void RequestItemList();
    void OnLastMonthRank();
};
