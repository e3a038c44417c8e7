/*
 * Loads a cursor for each pointer shape and shows the one asked for. Requests are only noted;
 * Action, which also advances the animation, compares requested with shown and switches when they
 * differ. It saves the pointer's place when hiding it and puts it back when another shape follows.
 */
#include "present/cltCursor.h"

#include "base/NProfiler.h"
#include "platform/Clock.h"
#include "platform/Window.h"

namespace
{
    // The position here is the shape's number, so the wait file must stay at 14; the assertion
    // checks only the count.
    constexpr const char16_t* kFiles[] = {
        u"Cursor/cursor_Hide.cur",
        u"Cursor/cursor_normal.cur",
        u"Cursor/cursor_click.cur",
        u"Cursor/cursor_click_x.cur",
        u"Cursor/cursorani_attack.ani",
        u"Cursor/cursorani_grab.ani",
        u"Cursor/cursorani_gate.ani",
        u"Cursor/cursorani_npc.ani",
        u"Cursor/cursorani_hammer.ani",
        u"Cursor/cursorani_farm.ani",
        u"Cursor/cursorani_mine.ani",
        u"Cursor/cursorani_axe.ani",
        u"Cursor/cursorani_hub.ani",
        u"Cursor/cursorani_smatk.ani",
        u"Cursor/cursorani_wait.ani",
        u"Cursor/cursorani_battlemove.ico",
        u"Cursor/Up.cur",
        u"Cursor/Down.Cur",
        u"Cursor/UpRight.cur",
        u"Cursor/Downright.cur",
        u"Cursor/upleft.cur",
        u"Cursor/downleft.cur",
        u"Cursor/right.cur",
        u"Cursor/left.cur",
        u"Cursor/cursorani_furniture.ani",
        u"Cursor/cursorani_sitting.ani",
        u"Cursor/cursorani_sleeping.ani",
        u"Cursor/cursorani_dinnerparty.ani",
        u"Cursor/cursor_GETON.cur",
        u"Cursor/cursor_REPAIR.cur",
        u"Cursor/cursor_MAGIC.cur",
        u"Cursor/cursor_EXTINGUISH.cur",
        u"Cursor/cursor_TRAP.cur",
    };
    static_assert(std::size(kFiles) == kCursorShapes);
}

cltCursor::cltCursor(platform::Window* window) : window(window)
{
    for (size_t i = 0; i < shapes.size(); i++)
        shapes[i] = platform::Cursor::Load(kFiles[i]);
}

void cltCursor::ApplyCursor()
{
    // A shape without a loaded cursor leaves the previous pointer in place.
    if (shown >= 0 && shown < kCursorShapes && shapes[size_t(shown)])
        shapes[size_t(shown)]->Apply();
}

// The request is not changed, so the next Action goes back to the requested shape if that is a
// different one.
void cltCursor::SetCursorShape(int32_t shape)
{
    if (shape == shown)
        return;
    shown = shape;
    ApplyCursor();
}

void cltCursor::Action(bool busy, bool waiting)
{
    PROFILE("cltCursor::Action");
    platform::Cursor::Animate(platform::Clock::Milliseconds());
    if (busy && waiting)
        requested = kCursorWait;
    else if (requested == kCursorWait)
        requested = kCursorNormal; // also where nobody asks for another one, as in a fight that is only watched
    if (shown == requested)
        return;

    // The pointer starts as hidden with no place saved, so the first switch by Action also comes
    // here and centres it: 400, 300 in a window of 800 by 600.
    if (shown == kCursorHidden && window)
    {
        const Size inside = window->InsideSize();
        const bool wasSaved = saved.x && saved.y;
        window->SetPointerPosition(wasSaved ? saved : Point{ inside.width / 2, inside.height / 2 });
        if (wasSaved)
            saved = {};
    }
    SetCursorShape(requested);
    if (requested == kCursorHidden && window)
        saved = window->PointerPosition();
}
