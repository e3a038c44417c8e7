// A shop's shelves.
#pragma once

#include "ui/CDialogInterface.h"

struct PersonalShopInfo;

class CFPersonalShopDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 43;

    void LoadShop(const PersonalShopInfo* shop);
};
