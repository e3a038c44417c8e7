/*
 * Defines the list view's methods as bare calls of NOT_BUILT, each with a label that tells which
 * method was reached. The parameters have no names and no member is used, so these bodies store no
 * item, move no selection and draw nothing. Where a method has a result, it is the result of
 * NOT_BUILT turned into the return type.
 */
#include "core/NotBuilt.h"
#include "ui/CDUIListView.h"

// The item passed in is not copied into a slot, so the caller keeps the sole copy as far as this
// body goes.
bool CDUIListView::AddItem(const CDUIListViewItem&) { return NOT_BUILT("add item of list view"); }
bool CDUIListView::RemoveItem(int32_t) { return NOT_BUILT("remove item of list view"); }
void CDUIListView::RemoveAllItems() { NOT_BUILT("remove all items of list view"); }
// The result of NOT_BUILT has to convert to a pointer here, to a number in the index getters and
// to a Rect in GetCellRect; a change to it must keep all of these working.
CDUIListViewItem* CDUIListView::GetItem(int32_t) { return NOT_BUILT("get item of list view"); }
void CDUIListView::SetItemTexts(CDUIListViewItem&, std::span<const char16_t* const>)
{
    NOT_BUILT("set item texts of list view");
}
void CDUIListView::SetItemState(int32_t, int32_t) { NOT_BUILT("set item state of list view"); }
void CDUIListView::SetItemValue(int32_t, int32_t, int32_t) { NOT_BUILT("set item value of list view"); }
bool CDUIListView::SetItemCount(int32_t, int32_t) { return NOT_BUILT("set item count of list view"); }
// The header's -1 for none is not spelled out here. The number comes from NOT_BUILT, and so do
// those of the pressed index and the slot at a point.
int32_t CDUIListView::GetSelectedIndex() const { return NOT_BUILT("get selected index of list view"); }
int32_t CDUIListView::GetPressedIndex() const { return NOT_BUILT("get pressed index of list view"); }
int32_t CDUIListView::SetSelectedIndex(int32_t) { return NOT_BUILT("set selected index of list view"); }
void CDUIListView::ClearSelection() { NOT_BUILT("clear selection of list view"); }
int32_t CDUIListView::SlotAtPoint(int32_t, int32_t) { return NOT_BUILT("slot at point of list view"); }
int32_t CDUIListView::ShowItemToolTip(Point) { return NOT_BUILT("show item tool tip of list view"); }
void CDUIListView::SetCellSize(int32_t, int32_t) { NOT_BUILT("set cell size of list view"); }
void CDUIListView::SetSpacing(int32_t, int32_t) { NOT_BUILT("set spacing of list view"); }
void CDUIListView::SetOffset(int32_t, int32_t) { NOT_BUILT("set offset of list view"); }
void CDUIListView::ComputeColumns() { NOT_BUILT("compute columns of list view"); }
Rect CDUIListView::GetCellRect(int32_t) const { return NOT_BUILT("get cell rect of list view"); }
void CDUIListView::SetFocus(bool) { NOT_BUILT("set focus of list view"); }
void CDUIListView::Render(float, int32_t) { NOT_BUILT("render of list view"); }
// The result tells the caller whether the message was used, and here it does not depend on the
// message or the point.
bool CDUIListView::HandleMouse(const UiMessage&, Point) { return NOT_BUILT("handle mouse of list view"); }
bool CDUIListView::CanHaveFocus() const { return NOT_BUILT("can have focus of list view"); }
bool CDUIListView::Press(const UiMessage&, Point, int32_t) { return NOT_BUILT("press of list view"); }
void CDUIListView::DrawIcon(const CDUIListViewItem&, Rect, int32_t) { NOT_BUILT("draw icon of list view"); }
void CDUIListView::DrawMarks(const CDUIListViewItem&, Rect, int32_t) { NOT_BUILT("draw marks of list view"); }
void CDUIListView::DrawTexts(const CDUIListViewItem&, Rect) { NOT_BUILT("draw texts of list view"); }
