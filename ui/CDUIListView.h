// The grid of item icons: bags, shops, rewards.
#pragma once

#include "core/Idle.h"
#include "ui/CDUIControl.h"
#include "ui/CDUIListViewItem.h"

#include <span>

// Keeps up to 128 items in a fixed array of owned pointers, along with the selected slot, the
// pressed slot and the start index. Slots are counted from 0 within the view, while the selected
// index given to callers has the start index added. A pointer got from GetItem points into storage
// the view owns, so it must not be kept once the slot is emptied or the view is gone.
class CDUIListView : public CDUIControl
{
public:
    static constexpr int32_t kType = DUI_TYPE_LISTVIEW;
    static constexpr int32_t kSlots = 128;

    explicit CDUIListView(CDUIDialog* dialog);

    bool AddItem(const CDUIListViewItem& item); // into the slot its position names; false when taken
    bool RemoveItem(int32_t slot);
    void RemoveAllItems();
    CDUIListViewItem* GetItem(int32_t slot); // null outside or empty
    static void SetItemTexts(CDUIListViewItem& item, std::span<const char16_t* const> texts);
    void SetItemState(int32_t slot, int32_t state); // 0 normal, 1 dimmed, 2 to 6 tints
    void SetItemValue(int32_t slot, int32_t index, int32_t value);
    bool SetItemCount(int32_t slot, int32_t count);

    // With start index 20 and slot 3 selected, the caller gets 23.
    int32_t GetSelectedIndex() const; // slot + start index; -1: none
    int32_t GetPressedIndex() const;
    int32_t SetSelectedIndex(int32_t index);
    void ClearSelection();
    int32_t SlotAtPoint(int32_t x, int32_t y);
    int32_t ShowItemToolTip(Point point);

    void SetCellSize(int32_t width, int32_t height);
    void SetSpacing(int32_t x, int32_t y);
    void SetOffset(int32_t x, int32_t y);
    void ComputeColumns();
    Rect GetCellRect(int32_t position) const;
    // Stores the number and nothing else. The selected slot stays the same, so the index that
    // belongs to it shifts along with the start index.
    void SetStartIndex(int32_t index) { startIndex = index; }
    int32_t GetStartIndex() const { return startIndex; }
    void SetShowPressed(bool on) { showPressed = on; }
    void SetShowCount(bool on) { showCount = on; }
    void SetShowLevel(bool on) { showLevel = on; }
    void SetShowToolTips(bool on) { showToolTips = on; }
    void SetDirectSlots(bool on) { directSlots = on; } // slot n stands in cell n; else items close up
    void SetDragged(bool on) { dragged = on; }         // an icon of this view is being dragged

    void SetFocus(bool on) override;
    // Empty on purpose of the override: a relayout changes nothing in this class, so new columns
    // have to come from ComputeColumns.
    void Relayout() override {}
    void UpdateRects() override;
    void Render(float elapsed, int32_t order) override;
    bool HandleMouse(const UiMessage& message, Point point) override;
    bool CanHaveFocus() const override;

private:
    void RenewToolTip();
    bool Press(Point point, int32_t event);
    bool Release(Point point, int32_t event);
    void DrawIcon(const CDUIListViewItem& item, int32_t slot, Rect cell, int32_t order);
    void DrawMarks(const CDUIListViewItem& item, Rect cell, int32_t order);
    void DrawTexts(const CDUIListViewItem& item, Rect cell);

    struct Tip // the last one that was shown
    {
        Point point;
        int32_t slot = -1;
        std::u16string title, text;
    };

    // A null pointer marks an empty slot; valid subscripts run from 0 to 127.
    std::array<std::unique_ptr<CDUIListViewItem>, kSlots> slots;
    Tip tip;
    int32_t cellWidth = 0, cellHeight = 0;
    Point spacing, offset;
    // Starts at 0, so it must be computed before anything divides by it.
    int32_t columnsPerRow = 0;
    int32_t startIndex = 0;
    // These are slots, not indices; -1 means none and must be tested before either is used as a
    // subscript.
    int32_t selectedSlot = -1, pressedSlot = -1;
    Idle<int32_t> mouseOverSlot = -1;
    bool showToolTips = true;
    bool showPressed = false;
    bool showLevel = true;
    bool showCount = false;
    bool directSlots = false;
    bool dragged = false;
};
