// Keyboard and mouse as they stand once a frame, for games' hot keys; text comes through the window's messages.
#pragma once

#include <array>
#include <cstddef>
#include <cstdint>

namespace platform
{
    constexpr int32_t kKeyCount = 145;

    // By place on the keyboard. Those that game code names; the others have their numbers all the same.
    enum Key : int32_t
    {
        kKeyEscape = 1,
        kKey1 = 2, // … kKey0
        kKey0 = 11,
        kKeyMinus = 12,
        kKeyEquals = 13,
        kKeyBackspace = 14,
        kKeyTab = 15,
        kKeyQ = 16,
        kKeyW = 17,
        kKeyE = 18,
        kKeyR = 19,
        kKeyT = 20,
        kKeyY = 21,
        kKeyU = 22,
        kKeyI = 23,
        kKeyO = 24,
        kKeyP = 25,
        kKeyLeftBracket = 26,
        kKeyRightBracket = 27,
        kKeyEnter = 28,
        kKeyLeftControl = 29,
        kKeyA = 30,
        kKeyS = 31,
        kKeyD = 32,
        kKeyF = 33,
        kKeyG = 34,
        kKeyH = 35,
        kKeyJ = 36,
        kKeyK = 37,
        kKeyL = 38,
        kKeyLeftShift = 42,
        kKeyZ = 44,
        kKeyX = 45,
        kKeyC = 46,
        kKeyV = 47,
        kKeyB = 48,
        kKeyN = 49,
        kKeyM = 50,
        kKeyRightShift = 54,
        kKeyLeftAlt = 56,
        kKeySpace = 57,
        kKeyCapsLock = 58,
        kKeyF1 = 59, // … kKeyF1 + 9
        kKeyF3 = 61,
        kKeyF4 = 62,
        kKeyPad9 = 73,
        kKeyPadMinus = 74,
        kKeyPadPlus = 78,
        kKeyF11 = 85,
        kKeyF12 = 86,
        kKeyPadEnter = 106,
        kKeyRightControl = 107,
        kKeyPrintScreen = 117,
        kKeyRightAlt = 118,
        kKeyHome = 120,
        kKeyUp = 121,
        kKeyPageUp = 122,
        kKeyLeft = 123,
        kKeyRight = 124,
        kKeyEnd = 125,
        kKeyDown = 126,
        kKeyPageDown = 127,
        kKeyInsert = 128,
        kKeyDelete = 129,
        kKeyLeftWindows = 130,
        kKeyRightWindows = 131,
    };

    enum Modifier : uint32_t
    {
        kLeftControl = 0x1,
        kRightControl = 0x2,
        kLeftAlt = 0x4,
        kRightAlt = 0x8,
        kLeftWindows = 0x10,
        kRightWindows = 0x20,
        kLeftShift = 0x40,
        kRightShift = 0x80,
        kCapsLock = 0x100, // while the key is held
    };

    class Keys
    {
    public:
        void Update(); // takes over what the window's messages brought since the last call
        bool IsDown(int32_t key) const { return Test(now, key); }
        bool WasPressed(int32_t key) const { return Test(now, key) && !Test(before, key); }
        bool WasReleased(int32_t key) const { return !Test(now, key) && Test(before, key); }
        uint32_t Modifiers() const { return modifiers; }
        void ReleaseAll(); // until a key is pressed anew

    private:
        using Table = std::array<bool, kKeyCount + 1>;
        static bool Test(const Table& table, int32_t key) { return key > 0 && key <= kKeyCount && table[size_t(key)]; }
        Table now{}, before{};
        uint32_t modifiers = 0;
    };

    class Mouse
    {
    public:
        static constexpr int32_t kButtonCount = 8; // 0 left, 1 right, 2 middle

        void Update();
        int32_t MovedX() const { return x; } // since the update before
        int32_t MovedY() const { return y; }
        int32_t Wheel() const { return wheel; } // 120 a step
        bool IsDown(int32_t button) const { return Test(now, button); }
        bool WasPressed(int32_t button) const { return Test(now, button) && !Test(before, button); }
        bool WasReleased(int32_t button) const { return !Test(now, button) && Test(before, button); }
        void ReleaseAll();

    private:
        static bool Test(uint32_t bits, int32_t button)
        {
            return button >= 0 && button < kButtonCount && (bits >> button & 1);
        }
        int32_t x = 0, y = 0, wheel = 0;
        uint32_t now = 0, before = 0;
    };
}
