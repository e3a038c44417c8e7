// What the sources around the window share. For platform/ only.
#pragma once

#include "platform/Keys.h"
#include "platform/Window.h"

#include <SDL.h>

#include <algorithm>
#include <deque>
#include <map>
#include <mutex>

namespace platform
{
    bool StartVideo(); // once a process; false, with a log line, without a display

    struct Window::Implementation
    {
        SDL_Window* window = nullptr;
        std::deque<WindowMessage> queue;

        std::mutex postedMutex;
        std::deque<WindowMessage> posted;

        struct Timer
        {
            uint32_t everyMs, due;
        };
        std::map<uint32_t, Timer> timers;

        Point pointer;
        bool pointerOutside = false;
        bool captured = false, composing = false;
        bool isTextOfHeldKey = false; // which comes next, and which nobody waits for
        bool hasGpu = false;

        void Translate(const SDL_Event& event);
        void Add(WindowMessage message);
        template <class F>
        bool Waits(F isIt) const
        {
            return std::ranges::any_of(queue, isIt);
        }
        void EndCapture();
    };

    // Keyboard and mouse as the messages of all windows left them.
    struct InputState
    {
        bool down[kKeyCount + 1] = {};
        bool pressed[kKeyCount + 1] = {}; // since the last Keys::Update, however short
        uint32_t buttons = 0, buttonsPressed = 0;
        int32_t movedX = 0, movedY = 0, wheel = 0;
    };
    extern InputState input;

    int32_t KeyOfScancode(SDL_Scancode code); // 0 for keys without a number
    uint32_t VirtualKeyOf(const SDL_Keysym& key);
}
