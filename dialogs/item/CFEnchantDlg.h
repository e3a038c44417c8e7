// Enhances an item.
#pragma once

#include "ui/CDialogInterface.h"

struct ItemEntry;

class CFEnchantDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 126;

    void SetEntries(const ItemEntry* entries);
};
