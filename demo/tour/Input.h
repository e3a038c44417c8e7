// What the tour's player does with mouse and keyboard: events as the window system reports them.
#pragma once

#include "core/Geometry.h"
#include "core/WindowId.h"

#include <string_view>

namespace demo
{
    void PointAt(Point point);
    void ClickAt(Point point);
    void RightClickAt(Point point);
    void ClickControl(WindowId dialog, const char16_t* name);
    void Type(const char* text); // into the box that has the focus; up to 31 bytes
    void PressTab();
    void PressEnter();
    void PressBackspace();
    void PressSpace();
    void PressEscape();
    void AskToClose(); // the window's own button
    void HoldKey(char letter, bool down);
    void HoldControlKey(bool down);
}
