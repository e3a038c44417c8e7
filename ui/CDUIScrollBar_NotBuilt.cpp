/*
 * Defines the scroll bar's methods as labelled calls of NOT_BUILT. None of these bodies reads its
 * arguments or sets a member, so the position, the range and the thumb stay as they were.
 */
#include "core/NotBuilt.h"
#include "ui/CDUIScrollBar.h"

void CDUIScrollBar::SetTrackRange(int32_t, int32_t) { NOT_BUILT("set track range of scroll bar"); }
void CDUIScrollBar::SetTrackPos(int32_t) { NOT_BUILT("set track pos of scroll bar"); }
void CDUIScrollBar::SetPageSize(int32_t) { NOT_BUILT("set page size of scroll bar"); }
void CDUIScrollBar::Scroll(int32_t) { NOT_BUILT("scroll of scroll bar"); }
void CDUIScrollBar::ShowItem(int32_t) { NOT_BUILT("show item of scroll bar"); }
void CDUIScrollBar::SetOwner(CDUIControl*) { NOT_BUILT("set owner of scroll bar"); }
void CDUIScrollBar::ScrollByWheel(int32_t) { NOT_BUILT("scroll by wheel of scroll bar"); }
void CDUIScrollBar::UpdateRects() { NOT_BUILT("update rects of scroll bar"); }
// For this method and HandleMouse, the answer whether the message was used is whatever NOT_BUILT
// gives back.
bool CDUIScrollBar::MsgProc(const UiMessage&) { return NOT_BUILT("msg proc of scroll bar"); }
bool CDUIScrollBar::HandleMouse(const UiMessage&, Point) { return NOT_BUILT("handle mouse of scroll bar"); }
void CDUIScrollBar::Render(float, int32_t) { NOT_BUILT("render of scroll bar"); }
// Nothing is brought into range here, and the setters above do not call it.
void CDUIScrollBar::Cap() { NOT_BUILT("cap of scroll bar"); }
void CDUIScrollBar::UpdateThumb() { NOT_BUILT("update thumb of scroll bar"); }
void CDUIScrollBar::RepeatArrow() { NOT_BUILT("repeat arrow of scroll bar"); }
