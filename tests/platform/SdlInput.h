// Input as the window system reports it, for tests of all that a player does.
#pragma once

#include <SDL.h>

#include <cstdint>
#include <cstring>

// The type decides the state, so the two cannot disagree. Place and meaning are given apart, which
// lets a test play a foreign keyboard layout. SDL copies the event into its queue; its own table
// of held keys stays as it was, so code under test sees the key through the event alone.
inline void SendKey(uint32_t type, SDL_Scancode place, SDL_Keycode meaning, bool repeated = false)
{
    SDL_Event event{};
    event.type = type;
    event.key.state = type == SDL_KEYDOWN ? SDL_PRESSED : SDL_RELEASED;
    event.key.repeat = repeated;
    event.key.keysym.scancode = place;
    event.key.keysym.sym = meaning;
    SDL_PushEvent(&event);
}

inline void KeyDown(SDL_Scancode place, SDL_Keycode meaning) { SendKey(SDL_KEYDOWN, place, meaning); }
inline void KeyUp(SDL_Scancode place, SDL_Keycode meaning) { SendKey(SDL_KEYUP, place, meaning); }
inline void PressKey(SDL_Scancode place, SDL_Keycode meaning)
{
    KeyDown(place, meaning);
    KeyUp(place, meaning);
}

inline void TypeText(const char* utf8) // up to 31 bytes
{
    // This switch holds for the whole process and is left on.
    SDL_EventState(SDL_TEXTINPUT, SDL_ENABLE);
    SDL_Event event{};
    event.type = SDL_TEXTINPUT;
    // The field has 32 bytes and starts zeroed, so copying at most 31 leaves the closing zero.
    // Longer text is cut, perhaps within a character.
    std::strncpy(event.text.text, utf8, sizeof event.text.text - 1);
    SDL_PushEvent(&event);
}

// Text still being composed, as by a Korean input method; the caret goes into start and the length
// stays 0. The same limit of bytes applies as in TypeText.
inline void ComposeText(const char* utf8, int32_t caret)
{
    SDL_EventState(SDL_TEXTEDITING, SDL_ENABLE);
    SDL_Event event{};
    event.type = SDL_TEXTEDITING;
    std::strncpy(event.edit.text, utf8, sizeof event.edit.text - 1);
    event.edit.start = caret;
    SDL_PushEvent(&event);
}

// Position and distance are independent: byX and byY are not worked out from the last position, so
// a move without them reports no distance.
inline void MoveMouse(int32_t x, int32_t y, int32_t byX = 0, int32_t byY = 0)
{
    SDL_Event event{};
    event.type = SDL_MOUSEMOTION;
    event.motion.x = x;
    event.motion.y = y;
    event.motion.xrel = byX;
    event.motion.yrel = byY;
    SDL_PushEvent(&event);
}

// Clicks is the place of this press in a quick series, so 2 marks the second press of a double
// click.
inline void SendButton(uint32_t type, int32_t x, int32_t y, uint8_t button = SDL_BUTTON_LEFT, uint8_t clicks = 1)
{
    SDL_Event event{};
    event.type = type;
    event.button.button = button;
    event.button.clicks = clicks;
    event.button.x = x;
    event.button.y = y;
    SDL_PushEvent(&event);
}

inline void ClickMouse(int32_t x, int32_t y, uint8_t button = SDL_BUTTON_LEFT, uint8_t clicks = 1)
{
    SendButton(SDL_MOUSEBUTTONDOWN, x, y, button, clicks);
    SendButton(SDL_MOUSEBUTTONUP, x, y, button, clicks);
}

inline void TurnWheel(int32_t steps)
{
    SDL_Event event{};
    event.type = SDL_MOUSEWHEEL;
    event.wheel.y = steps;
    SDL_PushEvent(&event);
}

// What data1 and data2 mean depends on the event; for a resize they are width and height.
inline void SendWindowEvent(uint8_t what, int32_t data1 = 0, int32_t data2 = 0)
{
    SDL_Event event{};
    event.type = SDL_WINDOWEVENT;
    event.window.event = what;
    event.window.data1 = data1;
    event.window.data2 = data2;
    SDL_PushEvent(&event);
}
