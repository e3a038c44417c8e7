/*
 * Defines members of the combo box that only pass NOT_BUILT a text naming the call: no item is
 * stored, no selection changes and nothing is drawn. They have the names and parameters of members
 * in CDUIComboBox.cpp, so one program cannot link both definitions.
 */
#include "core/NotBuilt.h"
#include "ui/CDUIComboBox.h"

int32_t CDUIComboBox::AddItem(const CDUIComboBoxItem&) { return NOT_BUILT("add item of combo box"); }
// The header's std::u16string_view overload forwards here as well.
int32_t CDUIComboBox::AddTextItem(const char16_t*, int64_t) { return NOT_BUILT("add text item of combo box"); }
void CDUIComboBox::RemoveAllItems() { NOT_BUILT("remove all items of combo box"); }
// GetSelectedItem in the header ends here too. NOT_BUILT's result has to convert to a pointer
// here, and to int32_t and bool elsewhere.
CDUIComboBoxItem* CDUIComboBox::GetItem(int32_t) { return NOT_BUILT("get item of combo box"); }
const char16_t* CDUIComboBox::GetItemText(int32_t) const { return NOT_BUILT("get item text of combo box"); }
int32_t CDUIComboBox::FindItem(const char16_t*, int32_t) const { return NOT_BUILT("find item of combo box"); }
void CDUIComboBox::SetSelectedIndex(int32_t) { NOT_BUILT("set selected index of combo box"); }
bool CDUIComboBox::SelectItem(int32_t) { return NOT_BUILT("select item of combo box"); }
bool CDUIComboBox::SelectItemByText(const char16_t*) { return NOT_BUILT("select item by text of combo box"); }
// This and SetAllTextColors are virtual, so the class needs a body for them even if nobody calls
// them by name.
void CDUIComboBox::SetDisabledTextColor(Color) { NOT_BUILT("set disabled text color of combo box"); }
void CDUIComboBox::SetAllTextColors(Color) { NOT_BUILT("set all text colors of combo box"); }
void CDUIComboBox::SetItemHeight(int32_t) { NOT_BUILT("set item height of combo box"); }
void CDUIComboBox::SetDropHeight(int32_t) { NOT_BUILT("set drop height of combo box"); }
void CDUIComboBox::SetDropOffset(int32_t, int32_t) { NOT_BUILT("set drop offset of combo box"); }
void CDUIComboBox::RenderOnTop(float) { NOT_BUILT("render on top of combo box"); }
// From here to OnHotkey the members override virtual ones, so calls through a base pointer arrive
// here too.
void CDUIComboBox::SetTextColor(Color) { NOT_BUILT("set text color of combo box"); }
void CDUIComboBox::SetTextPrintOption(uint32_t) { NOT_BUILT("set text print option of combo box"); }
int32_t CDUIComboBox::OnInit() { return NOT_BUILT("on init of combo box"); }
// Merely moving or resizing the box gets here, because CDUIControl's setters call UpdateRects.
void CDUIComboBox::UpdateRects() { NOT_BUILT("update rects of combo box"); }
void CDUIComboBox::Render(float, int32_t) { NOT_BUILT("render of combo box"); }
bool CDUIComboBox::HandleKeyboard(const UiMessage&) { return NOT_BUILT("handle keyboard of combo box"); }
bool CDUIComboBox::HandleMouse(const UiMessage&, Point) { return NOT_BUILT("handle mouse of combo box"); }
void CDUIComboBox::OnFocusOut() { NOT_BUILT("on focus out of combo box"); }
void CDUIComboBox::OnHotkey() { NOT_BUILT("on hotkey of combo box"); }
bool CDUIComboBox::HandlePress(Point) { return NOT_BUILT("handle press of combo box"); }
void CDUIComboBox::Close(bool) { NOT_BUILT("close of combo box"); }
void CDUIComboBox::LayoutRows() { NOT_BUILT("layout rows of combo box"); }
void CDUIComboBox::DrawRows(float, int32_t) { NOT_BUILT("draw rows of combo box"); }
