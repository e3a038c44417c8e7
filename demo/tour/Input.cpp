/*
 * Turns what the tour's player does into SDL mouse, key and window events through the test
 * helpers, and reports clicks and pressed letters to NoteClick and NoteKey before the event goes
 * out.
 */
#include "demo/tour/Input.h"

#include "demo/tour/Anew.h"
#include "demo/tour/Screen.h"
#include "tests/platform/SdlInput.h"

namespace demo
{
    void PointAt(Point point) { MoveMouse(point.x, point.y); }

    void ClickAt(Point point)
    {
        NoteClick(point, false);
        MoveMouse(point.x, point.y);
        ClickMouse(point.x, point.y);
    }

    void RightClickAt(Point point)
    {
        NoteClick(point, true);
        MoveMouse(point.x, point.y);
        ClickMouse(point.x, point.y, SDL_BUTTON_RIGHT);
    }

    void ClickControl(WindowId dialog, const char16_t* name)
    {
        // The place is looked up at each click, so a window that has moved is still hit in the
        // middle.
        const Rect place = PlaceOf(dialog, name);
        ClickAt({ (place.left + place.right) / 2, (place.top + place.bottom) / 2 });
    }

    void Type(const char* text) { TypeText(text); }
    void PressTab() { PressKey(SDL_SCANCODE_TAB, SDLK_TAB); }
    void PressEnter() { PressKey(SDL_SCANCODE_RETURN, SDLK_RETURN); }
    void PressBackspace() { PressKey(SDL_SCANCODE_BACKSPACE, SDLK_BACKSPACE); }
    void PressSpace() { PressKey(SDL_SCANCODE_SPACE, SDLK_SPACE); }
    void PressEscape() { PressKey(SDL_SCANCODE_ESCAPE, SDLK_ESCAPE); }

    void AskToClose() { SendWindowEvent(SDL_WINDOWEVENT_CLOSE); }

    void HoldKey(char letter, bool down)
    {
        if (down)
            NoteKey(letter);
        // Works for small letters from a to z only: 'c' - 'a' is 2, and two after SDL_SCANCODE_A
        // comes SDL_SCANCODE_C.
        const auto place = SDL_Scancode(SDL_SCANCODE_A + (letter - 'a'));
        down ? KeyDown(place, letter) : KeyUp(place, letter);
    }

    void HoldControlKey(bool down)
    {
        down ? KeyDown(SDL_SCANCODE_LCTRL, SDLK_LCTRL) : KeyUp(SDL_SCANCODE_LCTRL, SDLK_LCTRL);
    }
}
