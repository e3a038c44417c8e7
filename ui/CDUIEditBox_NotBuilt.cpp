/*
 * Gives CDUIEditBox bodies that do no work: each hands a short description of itself to NOT_BUILT.
 * It cannot be linked together with the working definitions of the same methods, because a program
 * may define each of them just once.
 */
#include "core/NotBuilt.h"
#include "ui/CDUIEditBox.h"

// Left empty because nothing here reads a row, but it must be complete before the destructor
// below, which destroys the container lines.
struct CDUIEditBox::Line
{
};
// Defaulted and without a report, so destroying a box still cleans up its members.
CDUIEditBox::~CDUIEditBox() = default;
void CDUIEditBox::SetText(const char16_t*, bool) { NOT_BUILT("set text of edit box"); }
void CDUIEditBox::ReplaceText(const char16_t*, int32_t, bool) { NOT_BUILT("replace text of edit box"); }
void CDUIEditBox::ClearText() { NOT_BUILT("clear text of edit box"); }
// The result of NOT_BUILT is passed on as the return value, so it has to convert to bool.
bool CDUIEditBox::InsertText(const char16_t*, bool) { return NOT_BUILT("insert text of edit box"); }
bool CDUIEditBox::IsLineLimitReached() const { return NOT_BUILT("is line limit reached of edit box"); }
void CDUIEditBox::CopyToClipboard() { NOT_BUILT("copy to clipboard of edit box"); }
void CDUIEditBox::PasteFromClipboard() { NOT_BUILT("paste from clipboard of edit box"); }
bool CDUIEditBox::AppendChatMessage(const ChatMessage&, const EditLink*)
{
    return NOT_BUILT("append chat message of edit box");
}
bool CDUIEditBox::AppendText(const char16_t*, Color, const EditLink*) { return NOT_BUILT("append text of edit box"); }
bool CDUIEditBox::AppendRichText(const char16_t*, Color, const EditLink*)
{
    return NOT_BUILT("append rich text of edit box");
}
bool CDUIEditBox::GetClickedLink(char16_t*, int32_t, int32_t&) const
{
    return NOT_BUILT("get clicked link of edit box");
}
void CDUIEditBox::SetMode(uint32_t, bool) { NOT_BUILT("set mode of edit box"); }
void CDUIEditBox::SetLineSpacing(int32_t) { NOT_BUILT("set line spacing of edit box"); }
// Here the same result has to serve as int32_t.
int32_t CDUIEditBox::OnInit() { return NOT_BUILT("on init of edit box"); }
void CDUIEditBox::UpdateRects() { NOT_BUILT("update rects of edit box"); }
void CDUIEditBox::Render(float, int32_t) { NOT_BUILT("render of edit box"); }
bool CDUIEditBox::MsgProc(const UiMessage&) { return NOT_BUILT("msg proc of edit box"); }
bool CDUIEditBox::HandleKeyboard(const UiMessage&) { return NOT_BUILT("handle keyboard of edit box"); }
bool CDUIEditBox::HandleMouse(const UiMessage&, Point) { return NOT_BUILT("handle mouse of edit box"); }
bool CDUIEditBox::CanHaveFocus() const { return NOT_BUILT("can have focus of edit box"); }
void CDUIEditBox::OnFocusIn() { NOT_BUILT("on focus in of edit box"); }
void CDUIEditBox::OnFocusOut() { NOT_BUILT("on focus out of edit box"); }
