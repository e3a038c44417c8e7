#include "core/NotBuilt.h"
#include "ui/CDUIIMEEditBox.h"

void CDUIIMEEditBox::SetEnableIme(bool) { NOT_BUILT("set enable ime of i m e edit box"); }
void CDUIIMEEditBox::CommitComposition() { NOT_BUILT("commit composition of i m e edit box"); }
void CDUIIMEEditBox::RequestConversionMode(uint8_t) { NOT_BUILT("request conversion mode of i m e edit box"); }
// Here, in MsgProc and in HandleMouse the result of NOT_BUILT is returned, so it must convert to
// bool.
bool CDUIIMEEditBox::HandleImeSystemMessage(const UiMessage&)
{
    return NOT_BUILT("handle ime system message of i m e edit box");
}
void CDUIIMEEditBox::UpdateRects() { NOT_BUILT("update rects of i m e edit box"); }
void CDUIIMEEditBox::Render(float, int32_t) { NOT_BUILT("render of i m e edit box"); }
bool CDUIIMEEditBox::MsgProc(const UiMessage&) { return NOT_BUILT("msg proc of i m e edit box"); }
bool CDUIIMEEditBox::HandleMouse(const UiMessage&, Point) { return NOT_BUILT("handle mouse of i m e edit box"); }
void CDUIIMEEditBox::OnFocusIn() { NOT_BUILT("on focus in of i m e edit box"); }
void CDUIIMEEditBox::OnFocusOut() { NOT_BUILT("on focus out of i m e edit box"); }
