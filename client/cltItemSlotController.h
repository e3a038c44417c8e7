// Stands behind every dialog that shows item slots: mirrors the items in its list views, turns their mouse events into
// item operations, and says why one is refused. One for each such dialog.
#pragma once

#include "game/item/ItemLocation.h"

#include <cstdint>
#include <vector>

class CDialogInterface;
class CDUIListView;
class cltItem;
class cltItemInfo;
class cltPItemInfo;
struct cltServerResponseValue;

class cltItemSlotController
{
public:
    enum View : int32_t
    {
        kQuickBar = 0,  // 10 slots
        kEquipment = 1, // of one member: 15 views
        kBag = 2,       // 105
        kExtraBag = 3,  // 15
        kStorage = 4,   // 90
    };

    explicit cltItemSlotController(CDialogInterface* dialog);
    ~cltItemSlotController();

    void Attach(CDUIListView* quickBar, CDUIListView* const equipment[15], CDUIListView* bag, CDUIListView* extraBag,
        CDUIListView* storage);                     // each may be null
    void SetPage(int32_t place, bool hunt = false); // 0..9; 9: the hunting squad
    void SetStoragePage(int32_t page);              // 0..3
    void OnListViewEvent(int32_t view, uint32_t event, bool drag, int32_t slot);
    void DoOperation(int32_t boxKind, const void* data); // the answer to a confirmation, kinds 5..17

    void RefreshAll();
    void Refresh(int32_t view, int32_t first, int32_t last);
    void RefreshIfChanged();
    bool HasChanged();

    const ItemLocation* GetSelection() const { return &selection; }
    void ClearSelection();
    const cltItem* ResolveSelection(const ItemLocation& location);
    void SetSlotState(int32_t view, int32_t category, int32_t first, int32_t last); // 0 greys all, 8 enables all
    int32_t GetSlotState(int32_t view) const;

    void UseSelectedItem();
    void DropSelectedItem();
    void MoveSelectedItem();
    bool CheckEquipRequirement(
        const cltItemInfo* info, int32_t place, cltServerResponseValue& result, const cltItem& item);
    void ToggleMultiSelect(const ItemLocation& location);
    void Discard(); // into the waste bin
    void ClearMarks();
    void RefreshTargetDialog(int32_t dialogId);

private:
    CDialogInterface* dialog;
    ItemLocation selection, target;
    std::vector<ItemLocation> marked; // at most 30
    int32_t page = 0;
    int32_t storagePage = 0;
};
