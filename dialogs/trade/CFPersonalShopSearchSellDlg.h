// Searches the shops of others.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFPersonalShopSearchSellDlg : public CDialogInterface
{
public:
    void SetResult(const cltMsg& msg);
    void SearchByItem(int32_t unique, int32_t variant);
    void SendSearch(int32_t kind, int32_t unique, int32_t variant);
};
