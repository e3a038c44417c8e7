/*
 * Gives CDUIListBox a body for its members where the real list box is not linked. Each function
 * reports the action it was asked for through NOT_BUILT, and those with a result return what that
 * yields. No row, selection or header is kept here, so there is no order of calls to observe. The
 * destructor is the exception: it is real, so a list box can still be destroyed. A program links
 * either this or the real definitions, since both would define the same members.
 */
#include "core/NotBuilt.h"
#include "ui/CDUIListBox.h"

// Empty, as nothing here reads a member; DrawCell takes it by reference and needs no more than the
// name.
struct CDUIListBox::Row
{
};
// Completes the type that CDUIListBoxHeader.h defines with its fields. That header must not be
// included here, or the struct would be defined twice.
struct CDUIListBox::Header
{
};
// Defined after both nested types are complete: a smart pointer to one of them could not be
// destroyed where the type is merely declared.
CDUIListBox::~CDUIListBox() = default;
// The one text serves as a statement in void functions and as a result here, so what NOT_BUILT
// yields must convert to each type returned below: numbers, bool and pointers.
int32_t CDUIListBox::AddItem(const CDUIListBoxItem&) { return NOT_BUILT("add item of list box"); }
void CDUIListBox::RemoveItem(int32_t) { NOT_BUILT("remove item of list box"); }
int32_t CDUIListBox::RemoveAllItems() { return NOT_BUILT("remove all items of list box"); }
void CDUIListBox::DeleteAllItems() { NOT_BUILT("delete all items of list box"); }
// The result becomes a pointer here, so the caller must be ready for one that leads to no row.
CDUIListBoxItem* CDUIListBox::GetItem(int32_t) { return NOT_BUILT("get item of list box"); }
const char16_t* CDUIListBox::GetItemText(int32_t, int32_t) const { return NOT_BUILT("get item text of list box"); }
int64_t CDUIListBox::GetItemUserValue(int32_t, int32_t) const { return NOT_BUILT("get item user value of list box"); }
void CDUIListBox::SortByText(int32_t, bool, bool, int32_t) { NOT_BUILT("sort by text of list box"); }
void CDUIListBox::SortByValue(int32_t, bool) { NOT_BUILT("sort by value of list box"); }
int32_t CDUIListBox::GetNextSelectedIndex(int32_t) const { return NOT_BUILT("get next selected index of list box"); }
void CDUIListBox::SetSelectedIndex(int32_t) { NOT_BUILT("set selected index of list box"); }
void CDUIListBox::ClearSelection() { NOT_BUILT("clear selection of list box"); }
bool CDUIListBox::SetScrollPos(int32_t) { return NOT_BUILT("set scroll pos of list box"); }
bool CDUIListBox::SetColumn(int32_t, int32_t, int32_t, const char16_t*) { return NOT_BUILT("set column of list box"); }
int32_t CDUIListBox::GetColumnWidth(int32_t) const { return NOT_BUILT("get column width of list box"); }
void CDUIListBox::SetColumnTitle(int32_t, const char16_t*) { NOT_BUILT("set column title of list box"); }
void CDUIListBox::ShowHeader(bool) { NOT_BUILT("show header of list box"); }
void CDUIListBox::CreateHeader(int32_t, uint32_t, float, float, float, float)
{
    NOT_BUILT("create header of list box");
}
void CDUIListBox::FreeHeader() { NOT_BUILT("free header of list box"); }
void CDUIListBox::SetHeaderHeight(int32_t) { NOT_BUILT("set header height of list box"); }
void CDUIListBox::SetHeaderColor(float, float, float, float) { NOT_BUILT("set header color of list box"); }
void CDUIListBox::SetHeaderFormat(uint32_t) { NOT_BUILT("set header format of list box"); }
void CDUIListBox::SetHeaderColumnFormat(int32_t, uint32_t) { NOT_BUILT("set header column format of list box"); }
void CDUIListBox::SetSelectionTexture(const char16_t*) { NOT_BUILT("set selection texture of list box"); }
void CDUIListBox::MakeBoldElement() { NOT_BUILT("make bold element of list box"); }
void CDUIListBox::SetLinkedListBox(CDUIListBox*) { NOT_BUILT("set linked list box of list box"); }
void CDUIListBox::SetItemHeight(int32_t) { NOT_BUILT("set item height of list box"); }
void CDUIListBox::SetRowSpacing(int32_t) { NOT_BUILT("set row spacing of list box"); }
void CDUIListBox::SetGrid(bool, Color) { NOT_BUILT("set grid of list box"); }
void CDUIListBox::SetHighlight(bool, bool) { NOT_BUILT("set highlight of list box"); }
void CDUIListBox::SetInsets(int32_t, int32_t, int32_t) { NOT_BUILT("set insets of list box"); }
void CDUIListBox::SetTextColor(Color) { NOT_BUILT("set text color of list box"); }
void CDUIListBox::SetTextColorRGB(int32_t, int32_t, int32_t, int32_t) { NOT_BUILT("set text color r g b of list box"); }
void CDUIListBox::SetTextPrintOption(uint32_t) { NOT_BUILT("set text print option of list box"); }
uint32_t CDUIListBox::GetTextPrintOption() const { return NOT_BUILT("get text print option of list box"); }
int32_t CDUIListBox::OnInit() { return NOT_BUILT("on init of list box"); }
void CDUIListBox::UpdateRects() { NOT_BUILT("update rects of list box"); }
void CDUIListBox::Render(float, int32_t) { NOT_BUILT("render of list box"); }
// The input and drawing handlers are defined as well, because a virtual function of a class in use
// needs a body even if no one calls it by name.
bool CDUIListBox::MsgProc(const UiMessage&) { return NOT_BUILT("msg proc of list box"); }
bool CDUIListBox::HandleKeyboard(const UiMessage&) { return NOT_BUILT("handle keyboard of list box"); }
bool CDUIListBox::HandleMouse(const UiMessage&, Point) { return NOT_BUILT("handle mouse of list box"); }
bool CDUIListBox::CanHaveFocus() const { return NOT_BUILT("can have focus of list box"); }
int32_t CDUIListBox::RowAt(int32_t) const { return NOT_BUILT("row at of list box"); }
bool CDUIListBox::IsRowVisible(int32_t) const { return NOT_BUILT("is row visible of list box"); }
void CDUIListBox::SelectByClick(int32_t, bool, bool) { NOT_BUILT("select by click of list box"); }
void CDUIListBox::EndDrag() { NOT_BUILT("end drag of list box"); }
void CDUIListBox::UpdateScroll() { NOT_BUILT("update scroll of list box"); }
void CDUIListBox::DrawRow(int32_t, Rect, Point, int32_t) { NOT_BUILT("draw row of list box"); }
void CDUIListBox::DrawCell(const Row&, int32_t, Rect, Point, int32_t) { NOT_BUILT("draw cell of list box"); }
void CDUIListBox::DrawGrid(Rect) { NOT_BUILT("draw grid of list box"); }
void CDUIListBox::DrawHeader(int32_t) { NOT_BUILT("draw header of list box"); }
