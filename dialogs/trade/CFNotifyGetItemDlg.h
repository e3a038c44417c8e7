// What the player just got.
#pragma once

#include "ui/CDialogInterface.h"

struct ItemEntry;

class CFNotifyGetItemDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 8;

    void ShowNotice(int32_t item, int64_t money, bool withEntries, const ItemEntry* entries);
};
