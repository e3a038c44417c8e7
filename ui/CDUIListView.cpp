/*
 * Keeps items in a fixed set of slots and shows them as a grid of icons with marks and texts.
 * Three numbers must be kept apart: a slot is a place in the array, a cell is a place on screen,
 * and an index is a slot plus startIndex, as callers see it. SlotAtPoint turns a mouse position
 * into a slot, on which Press, Release and the tool tips build; GetCellRect goes the other way for
 * Render. Both must fill the cells alike, either slot by slot or packed without gaps, depending on
 * directSlots. A press stores the selection before raising its event, so a handler can ask for it.
 */
#include "ui/CDUIListView.h"

#include "core/Format.h"
#include "core/Utf.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/UIColorTable.h"
#include "game/starstone/StarStoneRecord.h"
#include "game/starstone/cltStarStoneManager.h"
#include "ui/CDUIDialog.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/ItemFillers.h"
#include "ui/ItemToolTip.h"
#include "ui/ToolTipColour.h"
#include "ui/UiHost.h"

#include <algorithm>

using namespace platform;

namespace
{
    // Indices into elements; Render draws nothing until there is one for kIcon, the last.
    enum Element : int32_t
    {
        kBackground,
        kText,
        kIcon,
    };

    // How an item's state colours its icon and texts; the first two are the element's own.
    constexpr Color kTints[] = { 0, 0, 0x646E6E6E, 0xC8FFFF00, 0xC8FB1E1E, 0xC86E3232, 0xC800FF00 };

    // Used for levels unless the item's state has a tint, which replaces them.
    constexpr Color kLevelColor = 0xFF00FF00, kMarkColor = 0xFFFF00FF;
}

CDUIListView::CDUIListView(CDUIDialog* dialog) : CDUIControl(dialog, DUI_TYPE_LISTVIEW) { SetTextEffect(1); }

// --- Items ---

bool CDUIListView::AddItem(const CDUIListViewItem& item)
{
    // A filled slot is refused, not overwritten: the old item has to be removed first.
    if (item.position < 0 || item.position >= kSlots || slots[size_t(item.position)])
        return false;
    auto& slot = slots[size_t(item.position)] = std::make_unique<CDUIListViewItem>(item);
    // An item of unknown kind is kept without an icon, so DrawIcon passes over it while its marks
    // and texts still appear. The change is made to the copy, not to the caller's item.
    if (item.block.itemKind > 0 && !FindItemInfo({ item.block.itemKind }))
        slot->iconIndex = -1;
    return true;
}

bool CDUIListView::RemoveItem(int32_t slot)
{
    if (!GetItem(slot))
        return false;
    // The list owns the item, so a pointer obtained from GetItem is dead from here on.
    slots[size_t(slot)].reset();
    if (slot == selectedSlot)
        selectedSlot = -1;
    return true;
}

void CDUIListView::RemoveAllItems()
{
    for (auto& slot : slots)
        slot.reset();
}

CDUIListViewItem* CDUIListView::GetItem(int32_t slot)
{
    // Out of range and empty both give null, so callers can pass -1 or a stale slot without
    // testing it first.
    return slot >= 0 && slot < kSlots ? slots[size_t(slot)].get() : nullptr;
}

// A null entry keeps the text already there, and entries beyond the item's own number are ignored.
// Dropping the thing stops ShowItemToolTip from building new texts over these.
void CDUIListView::SetItemTexts(CDUIListViewItem& item, std::span<const char16_t* const> texts)
{
    item.thing.reset(); // these stay
    for (size_t i = 0; i < std::min(texts.size(), item.texts.size()); i++)
        if (texts[i])
            item.texts[i] = std::u16string_view(texts[i]).substr(0, 1023);
}

void CDUIListView::SetItemState(int32_t slot, int32_t state)
{
    // The state later picks a tint without another test, so one outside the table is refused here.
    if (CDUIListViewItem* const item = GetItem(slot); item && state >= 0 && state < int32_t(std::size(kTints)))
        item->displayState = state;
}

void CDUIListView::SetItemValue(int32_t slot, int32_t index, int32_t value)
{
    // The order is part of the interface: callers pass the position, so 0 sets the level, 2 the
    // item kind and 7 the lock mark. New entries belong at the end.
    int32_t ItemBlock::*const words[] = { &ItemBlock::level, &ItemBlock::bodyColor, &ItemBlock::itemKind,
        &ItemBlock::toolTipKind, &ItemBlock::variant, &ItemBlock::optionGrades, &ItemBlock::cornerMark,
        &ItemBlock::lockMark };
    if (CDUIListViewItem* const item = GetItem(slot); item && index >= 0 && index < int32_t(std::size(words)))
        item->block.*words[index] = value;
}

bool CDUIListView::SetItemCount(int32_t slot, int32_t count)
{
    CDUIListViewItem* const item = GetItem(slot);
    // A count of 0 is refused; an item that is used up has to be taken out with RemoveItem.
    if (!item || count < 1 || count > 29999)
        return false;
    item->count = count;
    return true;
}

// --- Selection ---

int32_t CDUIListView::GetSelectedIndex() const { return selectedSlot < 0 ? -1 : selectedSlot + startIndex; }

// Names an empty slot too if that was pressed, while the selected index is then -1.
int32_t CDUIListView::GetPressedIndex() const { return pressedSlot < 0 ? -1 : pressedSlot + startIndex; }

int32_t CDUIListView::SetSelectedIndex(int32_t index)
{
    // With startIndex 20, index 23 is stored as slot 3. An index before the first shown one gives
    // a negative slot, which GetSelectedIndex reports as -1.
    selectedSlot = index < 0 ? -1 : index - startIndex;
    return index;
}

void CDUIListView::ClearSelection()
{
    selectedSlot = pressedSlot = -1;
    mouseOverSlot = -1;
}

void CDUIListView::SetFocus(bool on)
{
    CDUIControl::SetFocus(on);
    // Losing the focus drops the selection, so whoever needs the index must read it before moving
    // the focus.
    if (!on)
        ClearSelection();
}

// --- The grid ---

void CDUIListView::SetCellSize(int32_t newWidth, int32_t newHeight)
{
    cellWidth = newWidth;
    cellHeight = newHeight;
    // The number of columns depends on cell size, spacing and width, so a change to any of them
    // has to recompute it. The offset does not enter into it.
    ComputeColumns();
}

void CDUIListView::SetSpacing(int32_t newX, int32_t newY)
{
    spacing = { newX, newY };
    ComputeColumns();
}

void CDUIListView::SetOffset(int32_t newX, int32_t newY) { offset = { newX, newY }; }

void CDUIListView::ComputeColumns()
{
    const int32_t step = cellWidth + spacing.x;
    // The last column needs no spacing after it: width 100, cell 32 and spacing 2 give 100 / 34 =
    // 2, and the remaining 32 hold a third. A cell or step without size gives 0, which also avoids
    // dividing by zero.
    columnsPerRow = step > 0 && cellWidth > 0 ? width / step + (width % step >= cellWidth) : 0;
}

void CDUIListView::UpdateRects()
{
    // The base class goes first, so the columns are counted after its own update.
    CDUIControl::UpdateRects();
    ComputeColumns();
}

Rect CDUIListView::GetCellRect(int32_t position) const
{
    // At least one column, so the division holds even before a size is set. With 3 columns,
    // position 4 lies in row 1, column 1.
    const int32_t columns = std::max(columnsPerRow, 1);
    const int32_t left = position % columns * (cellWidth + spacing.x) + offset.x + x;
    const int32_t top = position / columns * (cellHeight + spacing.y) + offset.y + y;
    return { left, top, left + cellWidth, top + cellHeight };
}

// Besides returning a slot, this changes pressedSlot, which names the slot under the point even if
// it is empty, while the result is then -1. Callers that merely look must restore it.
int32_t CDUIListView::SlotAtPoint(int32_t px, int32_t py)
{
    const int32_t stepX = cellWidth + spacing.x, stepY = cellHeight + spacing.y;
    pressedSlot = -1;
    if (!HitTest(px, py) || stepX < 1 || stepY < 1 || columnsPerRow < 1)
        return -1;
    // A point on the line between two cells belongs to the earlier one, and the margin to the first.
    const auto cell = [](int32_t distance, int32_t step) { return std::max(distance - 1, 0) / step; };
    // With a step of 34, a distance of 34 gives 33 / 34 = 0, still the first cell, and 35 gives
    // the second.
    const int32_t column = cell(px - x - offset.x, stepX), row = cell(py - y - offset.y, stepY);
    if (column >= columnsPerRow) // beside the last one, not the next row's first
        return -1;
    int32_t position = row * columnsPerRow + column;
    int32_t slot = position;
    // When packed, the position counts filled slots: if 0, 3 and 5 are filled, position 1 skips
    // slots 1 and 2 and stops at 3. With too few items the slot runs to the end and the result is
    // -1.
    if (!directSlots)
        for (slot = 0; slot < kSlots && (!slots[size_t(slot)] || position-- > 0);)
            slot++;
    if (slot >= kSlots)
        return -1;
    pressedSlot = slot;
    return slots[size_t(slot)] ? slot : -1;
}

// --- Input ---

bool CDUIListView::CanHaveFocus() const { return visible && enabled; }

static bool FindStarStone(int32_t unique, StarStoneRecord& stone)
{
    // The record is worth reading only if this returns true; numbers below 1 are not looked up.
    return unique > 0 && pclClient->GetStarStoneManager().GetStarStoneData(unique, stone);
}

static Color StarStoneColour(int32_t unique) // 0: it is none
{
    StarStoneRecord stone;
    return FindStarStone(unique, stone) ? GetColorByIndex(pclClient->GetStarStoneManager().GetRankValue(stone.rank))
                                        : 0;
}

int32_t CDUIListView::ShowItemToolTip(Point point)
{
    CDUIDialogResourceManager* const manager = dialog->GetResourceManager();
    if (!showToolTips || !manager)
        return -1;
    // Hovering must not count as a press, so the value that SlotAtPoint overwrites is put back.
    const int32_t pressed = pressedSlot, slot = SlotAtPoint(point.x, point.y);
    pressedSlot = pressed;
    CDUIListViewItem* const item = GetItem(slot);
    if (!item)
    {
        manager->ClearToolTip();
        return -1;
    }
    // Remembers the point and the texts so that RenewToolTip can tell later whether the item has
    // changed.
    tip = { point, item->position, item->title, item->text };
    if (item->block.toolTipKind <= 0)
    {
        // Without a tool tip kind there is just a plain tip, with the title in place of a missing
        // text.
        manager->ShowToolTip((item->text.empty() ? item->title : item->text).c_str(), this);
        return item->position;
    }
    if (CDUIListViewItem now; item->thing)
    {
        Color colour;
        int32_t grade;
        // Where the item still has its thing, the texts are built afresh for each showing; if that
        // fails, the earlier ones stay.
        if (now.BuildToolTipTexts(*item->thing, colour, grade))
            item->texts = std::move(now.texts);
    }
    ItemToolTip texts;
    texts.compare = item->equipment;
    texts.title = item->title;
    // The first six texts are the sections and the next six the selectors, so whoever fills them
    // must keep to this order.
    std::copy_n(item->texts.begin(), 6, texts.sections.begin());
    std::copy_n(item->texts.begin() + 6, 6, texts.selectors.begin());
    texts.titleOverride = true;
    texts.titleColor = ToolTipTitleColour(item->block.toolTipKind, Color(item->block.bodyColor));
    // A star stone's colour by rank takes precedence over the one for its kind.
    if (const Color ofStone = StarStoneColour(item->block.itemKind))
        texts.titleColor = ofStone;
    manager->ShowItemToolTip(texts, this, item->iconAtlas, item->iconIndex);
    return item->position;
}

// What lies below the resting mouse can change.
void CDUIListView::RenewToolTip()
{
    const CDUIDialogResourceManager* const manager = dialog->GetResourceManager();
    if (!manager || manager->GetToolTipOwner() != this)
        return;
    const CDUIListViewItem* const item = GetItem(tip.slot);
    // Asks again at the remembered point, so an item that was replaced gets a new tip and one that
    // has gone has its tip cleared. Comparing first spares building the tip in every frame.
    if (!item || item->title != tip.title || item->text != tip.text)
        ShowItemToolTip(tip.point);
}

// Also serves an item being carried. One from another dialog is refused even over the grid, and
// one from this very list pressed outside it ends the selection but still raises the event. Any
// other press outside is not handled.
bool CDUIListView::Press(Point point, int32_t event)
{
    CDUIDialogResourceManager* const manager = dialog->GetResourceManager();
    const auto* const source = manager && manager->IsDragging() ? &manager->GetDragSource() : nullptr;
    if (HitTest(point.x, point.y))
    {
        if (source && source->dialogId != dialog->GetDialogId())
            return false;
        // An empty slot selects nothing, but SlotAtPoint has noted it, so a handler can learn from
        // GetPressedIndex where an item should go.
        selectedSlot = SlotAtPoint(point.x, point.y);
        TakeFocus();
    }
    else if (source && source->dialogId == dialog->GetDialogId() && source->controlId == id)
        selectedSlot = pressedSlot = -1; // the player lets go of what he carries from here
    else
        return false;
    Raise(event);
    return true;
}

bool CDUIListView::Release(Point point, int32_t event)
{
    if (!HitTest(point.x, point.y))
        return false;
    // Letting go over a different slot cancels the selection. The event is raised all the same,
    // and its handler then finds index -1.
    if (SlotAtPoint(point.x, point.y) != selectedSlot)
        selectedSlot = pressedSlot = -1;
    Raise(event);
    return true;
}

bool CDUIListView::HandleMouse(const UiMessage& message, Point point)
{
    if (!enabled || !visible)
        return false;
    switch (message.id)
    {
        case WM_MOUSEMOVE:
            // The item found for the tip is also the hovered one; the result is -1 over an empty
            // slot or when tips are off.
            mouseOverSlot = HitTest(point.x, point.y) ? ShowItemToolTip(point) : -1;
            return HitTest(point.x, point.y);
        case WM_LBUTTONDOWN: return Press(point, EVENT_DUI_LISTVIEW_LBUTTONDOWN);
        case WM_LBUTTONDBLCLK: return Press(point, EVENT_DUI_LISTVIEW_LBUTTONDBLCLK);
        case WM_LBUTTONUP: return Release(point, EVENT_DUI_LISTVIEW_LBUTTONUP);
        // The hit test keeps the right button out of the branch in Press for letting go outside
        // the list, which is left to the left button.
        case WM_RBUTTONDOWN: return HitTest(point.x, point.y) && Press(point, EVENT_DUI_LISTVIEW_RBUTTONDOWN);
        case WM_RBUTTONDBLCLK: return HitTest(point.x, point.y) && Press(point, EVENT_DUI_LISTVIEW_RBUTTONDBLCLK);
        case WM_RBUTTONUP: return Release(point, EVENT_DUI_LISTVIEW_RBUTTONUP);
        default: return false;
    }
}

// --- Drawing ---

void CDUIListView::Render(float elapsed, int32_t order)
{
    if (!visible || elements.size() <= size_t(kIcon))
        return;
    // Done in each frame, because the items can change without any mouse message.
    RenewToolTip();
    DrawFace(imageIndex, DUI_STATE_NORMAL, elapsed, 0, boundingBox, order);
    int32_t cell = 0;
    for (int32_t slot = 0; slot < kSlots; slot++)
    {
        const CDUIListViewItem* const item = slots[size_t(slot)].get();
        if (!item)
            continue;
        // The counter moves on for filled slots alone, the same packing by which SlotAtPoint finds
        // them.
        const Rect rect = GetCellRect(directSlots ? slot : cell++);
        // A carried item loses its icon here, while its marks and texts stay in the cell.
        if (!dragged || slot != selectedSlot)
            DrawIcon(*item, slot, rect, order + 1000);
        DrawMarks(*item, rect, order + 1000);
        DrawTexts(*item, rect);
    }
}

void CDUIListView::DrawIcon(const CDUIListViewItem& item, int32_t slot, Rect cell, int32_t order)
{
    CDUIElement& icon = elements[kIcon];
    // The one icon element is refilled for each item; if no picture can be set, nothing is drawn,
    // so the previous item's does not show up here.
    if (item.iconIndex < 0 || !dialog->GetResourceManager()->SetItemIcon(icon, item.iconAtlas, item.iconIndex))
        return;
    // Dimming matters only without a tint, since a tint replaces the colour outright. The state
    // must be an index of kTints, which SetItemState ensures.
    const bool dimmed = !enabled || item.displayState == 1 || (showPressed && slot == selectedSlot);
    const Color tint = kTints[item.displayState];
    icon.textureColor.SetCurrent(
        tint ? tint : icon.textureColor.states[dimmed ? DUI_STATE_DISABLED : DUI_STATE_NORMAL]);
    dialog->DrawSharedSprite(order, icon, cell);
}

void CDUIListView::DrawMarks(const CDUIListViewItem& item, Rect cell, int32_t order)
{
    constexpr int32_t star = 3, corner = 13, lock = 14;
    const auto draw = [&](int32_t preset, Rect part, Rect place)
    {
        // Borrows the icon element and sets its texture, part and colour; DrawIcon sets it anew
        // for the next item.
        CDUIElement& icon = elements[kIcon];
        icon.texture = dialog->GetResourceManager()->GetPresetTexture(preset);
        icon.textureRect = part;
        icon.textureColor.SetCurrent(0xFFFFFFFF);
        dialog->DrawSharedSprite(order, icon, place);
    };
    const uint32_t grades = uint32_t(item.block.optionGrades);
    // The value -1 means no options. At most five marks are drawn, 8 apart and 7 wide, so the
    // third begins 17 from the cell's left edge. The grade chooses between two pictures.
    for (int32_t i = 0; item.block.optionGrades != -1 && i < std::min(GetOptionCount(grades), 5); i++)
    {
        const Rect part = GetOptionGrade(grades, i) < 5 ? Rect{ 7, 0, 14, 7 } : Rect{ 0, 0, 7, 7 };
        const int32_t left = cell.left + 1 + 8 * i;
        draw(star, part, { left, cell.bottom - 8, left + 7, cell.bottom - 1 });
    }
    if (item.block.lockMark == 1)
        draw(lock, { 0, 0, 16, 16 }, { cell.left, cell.top, cell.left + 16, cell.top + 16 });
    // The 19 by 18 picture is shrunk to a 10 by 10 place near the top right corner.
    if (item.block.cornerMark == 1)
        draw(corner, { 0, 0, 19, 18 }, { cell.right - 12, cell.top + 2, cell.right - 2, cell.top + 12 });
}

void CDUIListView::DrawTexts(const CDUIListViewItem& item, Rect cell)
{
    const Color tint = kTints[item.displayState];
    const Rect room = { cell.left + 3, cell.top + 1, cell.right - 3, cell.bottom - 1 };
    const auto draw = [&](const std::u16string& text, Color color, uint32_t format)
    {
        CDUIElement& element = elements[kText];
        element.textFormat = format;
        // A tint replaces the colour of every text drawn here, the key and the count included.
        element.fontColor.SetCurrent(tint ? tint : color);
        dialog->DrawText(text, element, room, &textEffect);
    };
    constexpr int32_t plainLevel = 5, starLevel = 94, lostLevel = 11;
    // Levels count from 5: level 8 shows "+3", 16 shows "L" and 99 shows "*". At 5 or below, or
    // with levels switched off, a star stone shows its rank instead.
    if (const int32_t level = item.block.level - plainLevel; showLevel && level > 0)
    {
        if (level == starLevel)
            draw(u"*", kMarkColor, DT_RIGHT);
        else if (level == lostLevel)
            draw(u"L", kMarkColor, DT_LEFT);
        else
            draw(Format(u"+%d", level), kLevelColor, DT_RIGHT);
    }
    else if (StarStoneRecord stone; FindStarStone(item.block.itemKind, stone))
    {
        constexpr Color half = 0x7FFFFFFF;
        const Color color = StarStoneColour(item.block.itemKind);
        // The mask clears the top bit, so 0xFF112233 becomes 0x7F112233, about half as opaque. It
        // shows in state 1, as the higher states have a tint that replaces it.
        draw(Format(u"%d", stone.rank), item.displayState ? color & half : color, DT_RIGHT);
    }
    // With showCount even a count of 0 is written; otherwise 0 leaves the cell without a number.
    if (showCount || item.count)
        draw(ToUtf16(std::to_string(item.count)), 0xFFFFFFFF, DT_BOTTOM); // in each picture
    constexpr uint32_t places[] = { DT_LEFT, DT_RIGHT | DT_BOTTOM, DT_RIGHT };
    // Placement 0 is left, 1 bottom right and 2 right; any other value falls back to format 0, the
    // top left in Win32.
    if (item.keyShown)
        draw(item.key, item.keyColor, item.keyPlacement >= 0 && item.keyPlacement < 3 ? places[item.keyPlacement] : 0);
}
