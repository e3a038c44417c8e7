// What the window tells the program, under the numbers that the game's data and scripts know.
#pragma once

#include "core/Geometry.h"

#include <cstdint>
#include <string>

namespace platform
{
    enum MessageId : uint32_t
    {
        WM_DESTROY = 2,
        WM_MOVE = 3,
        WM_SIZE = 5,
        WM_CLOSE = 16,
        WM_ACTIVATEAPP = 28,
        WM_FONTCHANGE = 29,
        WM_SETCURSOR = 32,
        WM_INPUTLANGCHANGE = 81,
        WM_KEYDOWN = 256,
        WM_KEYUP = 257,
        WM_CHAR = 258,
        WM_SYSKEYDOWN = 260,
        WM_SYSKEYUP = 261,
        WM_IME_STARTCOMPOSITION = 269,
        WM_IME_ENDCOMPOSITION = 270,
        WM_IME_COMPOSITION = 271,
        WM_COMMAND = 273,
        WM_TIMER = 275,
        WM_MOUSEMOVE = 512,
        WM_LBUTTONDOWN = 513,
        WM_LBUTTONUP = 514,
        WM_LBUTTONDBLCLK = 515,
        WM_RBUTTONDOWN = 516,
        WM_RBUTTONUP = 517,
        WM_RBUTTONDBLCLK = 518,
        WM_MBUTTONDOWN = 519,
        WM_MBUTTONUP = 520,
        WM_MBUTTONDBLCLK = 521,
        WM_MOUSEWHEEL = 522,
        WM_XBUTTONDOWN = 523,
        WM_XBUTTONUP = 524,
        WM_XBUTTONDBLCLK = 525,
        WM_CAPTURECHANGED = 533,
        WM_USER = 1024,
    };

    // Keys by meaning, whatever the keyboard's layout; letters and digits are their own upper-case characters.
    enum VirtualKey : uint32_t
    {
        VK_BACK = 8,
        VK_TAB = 9,
        VK_RETURN = 13,
        VK_SHIFT = 16,
        VK_CONTROL = 17,
        VK_MENU = 18, // Alt
        VK_PAUSE = 19,
        VK_CAPITAL = 20,
        VK_HANGUL = 21,
        VK_HANJA = 25,
        VK_ESCAPE = 27,
        VK_SPACE = 32,
        VK_PRIOR = 33, // page up
        VK_NEXT = 34,  // page down
        VK_END = 35,
        VK_HOME = 36,
        VK_LEFT = 37,
        VK_UP = 38,
        VK_RIGHT = 39,
        VK_DOWN = 40,
        VK_SNAPSHOT = 44,
        VK_INSERT = 45,
        VK_DELETE = 46,
        VK_LWIN = 91,
        VK_RWIN = 92,
        VK_APPS = 93,
        VK_NUMPAD0 = 96, // … VK_NUMPAD0 + 9
        VK_MULTIPLY = 106,
        VK_ADD = 107,
        VK_SEPARATOR = 108,
        VK_SUBTRACT = 109,
        VK_DECIMAL = 110,
        VK_DIVIDE = 111,
        VK_F1 = 112, // … VK_F1 + 11
        VK_NUMLOCK = 144,
        VK_SCROLL = 145,
        VK_OEM_1 = 186, // the punctuation keys of an American keyboard, from ";"
        VK_OEM_PLUS = 187,
        VK_OEM_COMMA = 188,
        VK_OEM_MINUS = 189,
        VK_OEM_PERIOD = 190,
        VK_OEM_2 = 191, // "/"
        VK_OEM_3 = 192, // "`"
        VK_OEM_4 = 219, // "["
        VK_OEM_5 = 220, // "\"
        VK_OEM_6 = 221, // "]"
        VK_OEM_7 = 222, // "'"
        VK_OEM_102 = 226,
    };

    struct WindowMessage
    {
        uint32_t id = 0;
        uint32_t time = 0; // milliseconds

        Point point;       // mouse: in the window's inside, also outside of it while captured; WM_MOVE: its place
        int32_t wheel = 0; // WM_MOUSEWHEEL: 120 a step, away from the player is positive
        uint32_t code = 0; // keys: VirtualKey; WM_CHAR: UTF-16 unit; WM_TIMER, WM_COMMAND: the number; X buttons: 1, 2
        uint8_t scanCode = 0;                             // keys: place on the keyboard, see Keys.h
        bool repeated = false;                            // keys: held down; mouse: pressed quickly again
        bool shift = false, control = false, alt = false; // keys and mouse
        bool left = false, right = false, middle = false; // mouse: buttons held
        bool active = false;                              // WM_ACTIVATEAPP
        Size size;                                        // WM_SIZE: the window's inside, 0 when minimised
        std::u16string text;                              // WM_IME_COMPOSITION: not yet accepted
        int32_t caret = 0;                                // in that text
        uint64_t first = 0, second = 0;                   // posted messages: two values of the sender's
    };
}
