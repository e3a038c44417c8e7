// The bag panel, child of many dialogs.
#pragma once

#include "ui/CDialogInterface.h"

class cltItem;
struct ItemEntry;

class CFSolInven : public CDialogInterface
{
public:
    static constexpr int32_t kId = 138;

    void SetEmbedding(bool first, bool second);
    void GetSelectedItemEntry(ItemEntry& entry) const;
    cltItem* GetSelectedItem() const;
    int32_t GetSelectedSlot() const;
    void SetSelectedSlot(int32_t slot);
    void ClearSelection();
    void SetSlotValue(int32_t squad, int32_t slot, int32_t value);
    void ShowPageOfPosition(int32_t slot);
    void SetBagPage(int32_t page);
    void ShowSelectionMark(bool on);
    void RefreshCellMarks();
    void RefreshCellLocks();
    bool TakeSelectionChanged();
};
