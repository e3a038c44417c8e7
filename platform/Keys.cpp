/*
 * Translates SDL keys into the program's own key numbers and into Windows virtual keys, and turns
 * gathered input into a state for each update. Both translations look up the same table through
 * FindKey; the virtual key also depends on the character and on NumLock. Keys::Update and
 * Mouse::Update take what the shared `input` has gathered, keep their former state in `before`,
 * and clear the parts that count only once.
 */
#include "platform/WindowInner.h"

#include <algorithm>

namespace platform
{
    // Shared by the keyboard and the mouse. `down` and `buttons` last beyond an update, while
    // `pressed`, `buttonsPressed`, the movement and the wheel are used up by one. A second Keys or
    // Mouse updated right after the first would therefore miss them.
    InputState input;

    namespace
    {
        struct KeyEntry
        {
            SDL_Scancode scancode;
            // Never 0 in the table, as KeyOfScancode returns 0 for an unknown key.
            uint8_t key;
            // Left and right Shift, Control and Alt have the same one here and differ only in
            // `key`. 0 means that there is none.
            uint16_t virtualKey; // for keys whose character says nothing
        };

        // The order of the rows does not matter to the lookup, but a scancode listed twice would
        // find its later row. Keypad digits are listed as with NumLock on; KeypadMove changes them
        // when it is off.
        constexpr KeyEntry kKeyTable[] = {
            { SDL_SCANCODE_ESCAPE, 1, VK_ESCAPE },
            { SDL_SCANCODE_1, 2, '1' },
            { SDL_SCANCODE_2, 3, '2' },
            { SDL_SCANCODE_3, 4, '3' },
            { SDL_SCANCODE_4, 5, '4' },
            { SDL_SCANCODE_5, 6, '5' },
            { SDL_SCANCODE_6, 7, '6' },
            { SDL_SCANCODE_7, 8, '7' },
            { SDL_SCANCODE_8, 9, '8' },
            { SDL_SCANCODE_9, 10, '9' },
            { SDL_SCANCODE_0, 11, '0' },
            { SDL_SCANCODE_MINUS, 12, VK_OEM_MINUS },
            { SDL_SCANCODE_EQUALS, 13, VK_OEM_PLUS },
            { SDL_SCANCODE_BACKSPACE, 14, VK_BACK },
            { SDL_SCANCODE_TAB, 15, VK_TAB },
            { SDL_SCANCODE_Q, 16, 'Q' },
            { SDL_SCANCODE_W, 17, 'W' },
            { SDL_SCANCODE_E, 18, 'E' },
            { SDL_SCANCODE_R, 19, 'R' },
            { SDL_SCANCODE_T, 20, 'T' },
            { SDL_SCANCODE_Y, 21, 'Y' },
            { SDL_SCANCODE_U, 22, 'U' },
            { SDL_SCANCODE_I, 23, 'I' },
            { SDL_SCANCODE_O, 24, 'O' },
            { SDL_SCANCODE_P, 25, 'P' },
            { SDL_SCANCODE_LEFTBRACKET, 26, VK_OEM_4 },
            { SDL_SCANCODE_RIGHTBRACKET, 27, VK_OEM_6 },
            { SDL_SCANCODE_RETURN, 28, VK_RETURN },
            { SDL_SCANCODE_LCTRL, 29, VK_CONTROL },
            { SDL_SCANCODE_A, 30, 'A' },
            { SDL_SCANCODE_S, 31, 'S' },
            { SDL_SCANCODE_D, 32, 'D' },
            { SDL_SCANCODE_F, 33, 'F' },
            { SDL_SCANCODE_G, 34, 'G' },
            { SDL_SCANCODE_H, 35, 'H' },
            { SDL_SCANCODE_J, 36, 'J' },
            { SDL_SCANCODE_K, 37, 'K' },
            { SDL_SCANCODE_L, 38, 'L' },
            { SDL_SCANCODE_SEMICOLON, 39, VK_OEM_1 },
            { SDL_SCANCODE_APOSTROPHE, 40, VK_OEM_7 },
            { SDL_SCANCODE_GRAVE, 41, VK_OEM_3 },
            { SDL_SCANCODE_LSHIFT, 42, VK_SHIFT },
            { SDL_SCANCODE_BACKSLASH, 43, VK_OEM_5 },
            { SDL_SCANCODE_Z, 44, 'Z' },
            { SDL_SCANCODE_X, 45, 'X' },
            { SDL_SCANCODE_C, 46, 'C' },
            { SDL_SCANCODE_V, 47, 'V' },
            { SDL_SCANCODE_B, 48, 'B' },
            { SDL_SCANCODE_N, 49, 'N' },
            { SDL_SCANCODE_M, 50, 'M' },
            { SDL_SCANCODE_COMMA, 51, VK_OEM_COMMA },
            { SDL_SCANCODE_PERIOD, 52, VK_OEM_PERIOD },
            { SDL_SCANCODE_SLASH, 53, VK_OEM_2 },
            { SDL_SCANCODE_RSHIFT, 54, VK_SHIFT },
            { SDL_SCANCODE_KP_MULTIPLY, 55, VK_MULTIPLY },
            { SDL_SCANCODE_LALT, 56, VK_MENU },
            { SDL_SCANCODE_SPACE, 57, VK_SPACE },
            { SDL_SCANCODE_CAPSLOCK, 58, VK_CAPITAL },
            { SDL_SCANCODE_F1, 59, VK_F1 },
            { SDL_SCANCODE_F2, 60, VK_F1 + 1 },
            { SDL_SCANCODE_F3, 61, VK_F1 + 2 },
            { SDL_SCANCODE_F4, 62, VK_F1 + 3 },
            { SDL_SCANCODE_F5, 63, VK_F1 + 4 },
            { SDL_SCANCODE_F6, 64, VK_F1 + 5 },
            { SDL_SCANCODE_F7, 65, VK_F1 + 6 },
            { SDL_SCANCODE_F8, 66, VK_F1 + 7 },
            { SDL_SCANCODE_F9, 67, VK_F1 + 8 },
            { SDL_SCANCODE_F10, 68, VK_F1 + 9 },
            { SDL_SCANCODE_NUMLOCKCLEAR, 69, VK_NUMLOCK },
            { SDL_SCANCODE_SCROLLLOCK, 70, VK_SCROLL },
            { SDL_SCANCODE_KP_7, 71, VK_NUMPAD0 + 7 },
            { SDL_SCANCODE_KP_8, 72, VK_NUMPAD0 + 8 },
            { SDL_SCANCODE_KP_9, 73, VK_NUMPAD0 + 9 },
            { SDL_SCANCODE_KP_MINUS, 74, VK_SUBTRACT },
            { SDL_SCANCODE_KP_4, 75, VK_NUMPAD0 + 4 },
            { SDL_SCANCODE_KP_5, 76, VK_NUMPAD0 + 5 },
            { SDL_SCANCODE_KP_6, 77, VK_NUMPAD0 + 6 },
            { SDL_SCANCODE_KP_PLUS, 78, VK_ADD },
            { SDL_SCANCODE_KP_1, 79, VK_NUMPAD0 + 1 },
            { SDL_SCANCODE_KP_2, 80, VK_NUMPAD0 + 2 },
            { SDL_SCANCODE_KP_3, 81, VK_NUMPAD0 + 3 },
            { SDL_SCANCODE_KP_0, 82, VK_NUMPAD0 },
            { SDL_SCANCODE_KP_PERIOD, 83, VK_DECIMAL },
            { SDL_SCANCODE_NONUSBACKSLASH, 84, VK_OEM_102 },
            { SDL_SCANCODE_F11, 85, VK_F1 + 10 },
            { SDL_SCANCODE_F12, 86, VK_F1 + 11 },
            { SDL_SCANCODE_F13, 87, VK_F1 + 12 },
            { SDL_SCANCODE_F14, 88, VK_F1 + 13 },
            { SDL_SCANCODE_F15, 89, VK_F1 + 14 },
            { SDL_SCANCODE_LANG1, 90, VK_HANGUL },
            { SDL_SCANCODE_LANG2, 101, VK_HANJA },
            { SDL_SCANCODE_KP_EQUALS, 96, 0 },
            { SDL_SCANCODE_KP_ENTER, 106, VK_RETURN },
            { SDL_SCANCODE_RCTRL, 107, VK_CONTROL },
            { SDL_SCANCODE_KP_COMMA, 115, VK_SEPARATOR },
            { SDL_SCANCODE_KP_DIVIDE, 116, VK_DIVIDE },
            { SDL_SCANCODE_PRINTSCREEN, 117, VK_SNAPSHOT },
            { SDL_SCANCODE_RALT, 118, VK_MENU },
            { SDL_SCANCODE_PAUSE, 119, VK_PAUSE },
            { SDL_SCANCODE_HOME, 120, VK_HOME },
            { SDL_SCANCODE_UP, 121, VK_UP },
            { SDL_SCANCODE_PAGEUP, 122, VK_PRIOR },
            { SDL_SCANCODE_LEFT, 123, VK_LEFT },
            { SDL_SCANCODE_RIGHT, 124, VK_RIGHT },
            { SDL_SCANCODE_END, 125, VK_END },
            { SDL_SCANCODE_DOWN, 126, VK_DOWN },
            { SDL_SCANCODE_PAGEDOWN, 127, VK_NEXT },
            { SDL_SCANCODE_INSERT, 128, VK_INSERT },
            { SDL_SCANCODE_DELETE, 129, VK_DELETE },
            { SDL_SCANCODE_LGUI, 130, VK_LWIN },
            { SDL_SCANCODE_RGUI, 131, VK_RWIN },
            { SDL_SCANCODE_APPLICATION, 132, VK_APPS },
        };

        const KeyEntry* FindKey(SDL_Scancode code)
        {
            // Built at the first call: the row number plus one for each scancode, so that 0 can
            // mean no row. Escape, in row 0, is stored as 1. A byte is enough as long as the table
            // has no more than 255 rows.
            static const auto places = []
            {
                std::array<uint8_t, SDL_NUM_SCANCODES> table{};
                for (const auto& entry : kKeyTable)
                    table[entry.scancode] = uint8_t(&entry - kKeyTable + 1);
                return table;
            }();
            const uint8_t place = code < SDL_NUM_SCANCODES ? places[code] : 0;
            return place ? &kKeyTable[place - 1] : nullptr;
        }
    }

    int32_t KeyOfScancode(SDL_Scancode code)
    {
        const auto* entry = FindKey(code);
        return entry ? entry->key : 0;
    }

    // Without NumLock the keypad moves the caret.
    static uint32_t KeypadMove(uint32_t virtualKey)
    {
        // Indexed by the keypad digit: 7 gives VK_HOME, 1 gives VK_END. The 5 moves nothing and
        // gives 0.
        static constexpr uint32_t moves[] = { VK_INSERT, VK_END, VK_DOWN, VK_NEXT, VK_LEFT, 0, VK_RIGHT, VK_HOME, VK_UP,
            VK_PRIOR };
        if (virtualKey == VK_DECIMAL)
            return VK_DELETE;
        // The subtraction is unsigned, so a key below VK_NUMPAD0 wraps to a large number and fails
        // the test as well. Keys other than the digits pass through unchanged.
        return virtualKey - VK_NUMPAD0 < std::size(moves) ? moves[virtualKey - VK_NUMPAD0] : virtualKey;
    }

    uint32_t VirtualKeyOf(const SDL_Keysym& key)
    {
        // The character decides on a Latin keyboard, whatever its order; the place does on all others.
        if (key.sym >= 'a' && key.sym <= 'z')
            return uint32_t(key.sym - 'a' + 'A');
        // Keypad digits do not end here, since SDL gives them key codes of their own. Nor does the
        // French digit row, whose characters are signs such as '&'; the table makes that one '1'
        // by its place.
        if (key.sym >= '0' && key.sym <= '9')
            return uint32_t(key.sym);
        const auto* const entry = FindKey(key.scancode);
        const uint32_t place = entry ? entry->virtualKey : 0;
        // France has a comma where others have M, and M beside L: its comma is no second M. Greece has no Q at all, and
        // what stands in its place is one.
        if (place >= 'A' && place <= 'Z' && key.sym > ' ' && key.sym < 0x7F)
        {
            // Asks where this layout has the letter of the place. If another key has it, this key
            // must not give it too: a comma or a full stop gets its own virtual key, another sign
            // gets 0. On Dvorak, the apostrophe in the place of Q gives 0, because the Q is
            // elsewhere. If no key has the letter, the place keeps it.
            const SDL_Scancode letter = SDL_GetScancodeFromKey(SDL_Keycode(place - 'A' + 'a'));
            if (letter != SDL_SCANCODE_UNKNOWN && letter != key.scancode)
                return key.sym == ',' ? VK_OEM_COMMA : key.sym == '.' ? VK_OEM_PERIOD : 0;
        }
        // Applied to all keys, as KeypadMove alters only the keypad's digits and its decimal
        // point.
        return key.mod & KMOD_NUM ? place : KeypadMove(place);
    }

    void Keys::Update()
    {
        // Has to come before `now` is filled anew, or the two states would always be equal.
        before = now;
        for (size_t key = 0; key < now.size(); key++)
            now[key] = input.down[key] || input.pressed[key];
        // Only after the loop has read them; a press left standing would hold the key down for
        // good.
        std::fill(std::begin(input.pressed), std::end(input.pressed), false);

        static constexpr struct
        {
            Key key;
            Modifier bit;
        } bits[] = {
            { kKeyLeftControl, kLeftControl },
            { kKeyRightControl, kRightControl },
            { kKeyLeftAlt, kLeftAlt },
            { kKeyRightAlt, kRightAlt },
            { kKeyLeftWindows, kLeftWindows },
            { kKeyRightWindows, kRightWindows },
            { kKeyLeftShift, kLeftShift },
            { kKeyRightShift, kRightShift },
            { kKeyCapsLock, kCapsLock },
        };
        // Rebuilt from nothing after `now` is filled, so a released key leaves no bit behind.
        // CapsLock goes through the same IsDown test as the others, not through the state of the
        // lock.
        modifiers = 0;
        for (const auto [key, bit] : bits)
            if (IsDown(key))
                modifiers |= bit;
    }

    void Keys::ReleaseAll()
    {
        // With `before` cleared too, the two states agree, and no key appears to have just been
        // let go. Clearing `input` as well keeps the next Update from bringing the held keys back.
        now = before = {};
        modifiers = 0;
        std::fill(std::begin(input.down), std::end(input.down), false);
        std::fill(std::begin(input.pressed), std::end(input.pressed), false);
    }

    void Mouse::Update()
    {
        before = now;
        // As with the keys, a click that began and ended between two updates still counts for one.
        now = input.buttons | input.buttonsPressed;
        // Movement and wheel are what has gathered since the last update, not a position; they are
        // set to zero below so that nothing is counted twice.
        x = input.movedX;
        y = input.movedY;
        wheel = input.wheel;
        input.buttonsPressed = 0;
        input.movedX = input.movedY = input.wheel = 0;
    }

    // Clears the buttons only: movement and wheel already gathered stay for the next Update.
    void Mouse::ReleaseAll()
    {
        now = before = 0;
        input.buttons = input.buttonsPressed = 0;
    }
}
