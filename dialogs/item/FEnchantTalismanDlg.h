// Enhances a talisman.
#pragma once

#include "ui/CDialogInterface.h"

struct ItemEntry;

class FEnchantTalismanDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 136;

    void PlaceAll(const ItemEntry* entries);
};
