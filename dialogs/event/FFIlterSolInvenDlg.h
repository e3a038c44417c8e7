// A bag that shows only the items its host asks for.
#pragma once

#include "ui/CDialogInterface.h"

struct ItemEntry;

class FFIlterSolInvenDlg : public CDialogInterface
{
public:
    using Filter = bool (*)(int32_t unique, int32_t slot, int32_t owner);

    void Create(CDUIDialog* parent, Filter filter);
    void SetFilter(CDUIDialog* parent, Filter filter);
    void Refill();
    void SelectBagSlot(int32_t slot, bool on);
    void GetPickedEntry(ItemEntry& entry) const;
    void ClearPicked();
};
