/*
 * Wraps an SDL window and turns SDL's events into messages with the ids of Win32. NextMessage
 * drives it: Translate fills a queue from the events, posted messages join behind them, and each
 * call hands out one message, or a due timer when the queue is empty. On the way Translate updates
 * the shared `input` and the pointer, so these change when events are pumped, not when a message
 * is handed out. The other methods pass place, pointer and text input on to SDL, and the free
 * functions at the end tell about the screens, for which a pretended size can stand in.
 */
#include "core/Log.h"
#include "core/Utf.h"
#include "platform/Clock.h"
#include "platform/Gpu.h"
#include "platform/PromptBox.h"
#include "platform/ScreenSizes.h"
#include "platform/WindowInner.h"

#include <algorithm>
#include <string_view>
#include <utility>

namespace platform
{
    bool StartVideo()
    {
        // Runs once, and its result is kept: after a failure later calls answer false without
        // another try. The hints come before SDL_InitSubSystem, since some are read while video
        // starts.
        static const bool started = []
        {
            SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"); // Ctrl+C in the terminal ends the game without a question
            // Otherwise closing the last window brings SDL_QUIT as well as the window's own close
            // event, and WM_CLOSE would be queued twice.
            SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0");
            SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
            SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1"); // else ten Chinese characters are all that is told
            // The click that brings the window to the front also counts as a click in it.
            SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
            SDL_SetHint(SDL_HINT_MOUSE_DOUBLE_CLICK_RADIUS, "4"); // else two rows of a list are one place
            // SDL asks the window manager to switch its compositor off for the window unless told
            // not to.
            SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");
            if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0)
            {
                LogError("no display: %s", SDL_GetError());
                return false;
            }
            SDL_GL_LoadLibrary(nullptr); // held, so that the graphics device outlives a window
            // SDL may begin with text input on; here it stays off until StartTextInput.
            SDL_StopTextInput();
            return true;
        }();
        return started;
    }

    Window::Window(std::unique_ptr<Implementation> implementation) : implementation(std::move(implementation)) {}

    std::unique_ptr<Window> Window::Create(std::u16string_view title, Size inside)
    {
        if (!StartVideo())
            return nullptr;
        // SDL reads these attributes while it makes an OpenGL window, so they must be set before
        // SDL_CreateWindow.
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0); // depth lies in the device's own target
        SDL_GL_SetAttribute(SDL_GL_DOUBLEBUFFER, 1);

        auto inner = std::make_unique<Implementation>();
        inner->window = SDL_CreateWindow(ToUtf8(title).c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
            std::max(inside.width, 1), std::max(inside.height, 1), SDL_WINDOW_OPENGL | SDL_WINDOW_HIDDEN);
        if (!inner->window)
        {
            LogError("no window: %s", SDL_GetError());
            return nullptr;
        }
        // The pointer stays good after the move below: only the unique_ptr changes hands, the
        // Implementation keeps its address.
        SDL_SetWindowData(inner->window, "inner", inner.get());
        return std::unique_ptr<Window>(new Window(std::move(inner)));
    }

    Window::~Window()
    {
        // The prompt box goes first, then the device, and the window last, since the device must
        // be stopped while its window still exists.
        if (implementation->hasGpu)
        {
            UsePromptBox(nullptr);
            gpu::Stop();
        }
        SDL_DestroyWindow(implementation->window);
    }

    // --- Messages ---------------------------------------------------------------------------------------------------

    void Window::Implementation::Add(WindowMessage message)
    {
        // The time is that of queueing, not of the player's hand. Only a move directly behind
        // another replaces it, so move, press, move stay three messages in their order.
        message.time = Clock::Milliseconds();
        // A burst of moves says no more than its last.
        if (message.id == WM_MOUSEMOVE && !queue.empty() && queue.back().id == WM_MOUSEMOVE)
            queue.back() = std::move(message);
        else
            queue.push_back(std::move(message));
    }

    void Window::Implementation::EndCapture()
    {
        // Reached from CaptureMouse(false) and from the loss of focus; the flag sees to it that
        // one capture gives one WM_CAPTURECHANGED, whichever comes first.
        if (!captured)
            return;
        captured = false;
        SDL_CaptureMouse(SDL_FALSE);
        Add({ .id = WM_CAPTURECHANGED });
    }

    namespace
    {
        // Reads the table in `input`, so a key event must be entered there first. The message for
        // pressing Shift then has shift set, the one for letting it go has not, unless the other
        // Shift is still down.
        void AddHeldKeys(WindowMessage& message)
        {
            const auto held = [](Key a, Key b) { return input.down[a] || input.down[b]; };
            message.shift = held(kKeyLeftShift, kKeyRightShift);
            message.control = held(kKeyLeftControl, kKeyRightControl);
            message.alt = held(kKeyLeftAlt, kKeyRightAlt);
        }

        void AddHeldButtons(WindowMessage& message)
        {
            // The bits follow ButtonNumber: left is 0, right 1 and middle 2, hence 1, 2 and 4.
            message.left = input.buttons & 1;
            message.right = input.buttons & 2;
            message.middle = input.buttons & 4;
        }

        // From the window system's order (left, middle, right, X1, X2) to ours (left, right, middle, …).
        int32_t ButtonNumber(uint8_t sdlButton)
        {
            // SDL counts buttons from 1, so place 0 holds -1. SDL's 3, the right button, gives 1;
            // numbers past the table give -1, and Translate drops those.
            constexpr int32_t numbers[] = { -1, 0, 2, 1, 3, 4, 5, 6, 7 };
            return sdlButton < std::size(numbers) ? numbers[sdlButton] : -1;
        }

        // What a keyboard's control characters arrive as in a text box; 0 for keys that have none.
        uint32_t ControlCharacter(const SDL_Keysym& key, const WindowMessage& message)
        {
            // SDL sends no text event for these keys, so Translate makes their WM_CHAR from this
            // answer.
            switch (message.code)
            {
                case VK_BACK: return message.control ? 127 : 8;
                case VK_TAB: return message.control ? 0 : 9;
                case VK_RETURN: return message.control ? 10 : 13;
                case VK_ESCAPE: return 27;
            }
            const bool letter = message.code >= 'A' && message.code <= 'Z';
            // Ctrl+C gives 'C' - 'A' + 1 = 3. With Alt held too there is none, as that pair can
            // stand for a printed character, which comes as text.
            return message.control && !(key.mod & KMOD_ALT) && letter ? message.code - 'A' + 1 : 0;
        }
    }

    void Window::Implementation::Translate(const SDL_Event& event)
    {
        // One event may give no message, one or several: pressing Ctrl+C gives WM_KEYDOWN and then
        // WM_CHAR with code 3. `input` is changed before the held keys and buttons are copied, so
        // that a message shows the state after its event.
        WindowMessage message;
        switch (event.type)
        {
            case SDL_KEYDOWN:
            case SDL_KEYUP:
            {
                const bool down = event.type == SDL_KEYDOWN;
                const int32_t key = KeyOfScancode(event.key.keysym.scancode);
                // Repeats change nothing in the tables. `pressed` is only added to here, so a key
                // that went down and up within one pump still shows there.
                if (!event.key.repeat)
                {
                    input.down[key] = down;
                    input.pressed[key] |= down;
                }
                AddHeldKeys(message);
                message.code = VirtualKeyOf(event.key.keysym);
                message.scanCode = uint8_t(key);
                message.repeated = event.key.repeat;
                // A held key waits for slow pictures once: a click behind it soon has its turn.
                if (event.key.repeat && Waits([&](const WindowMessage& each)
                                            { return each.repeated && each.scanCode == message.scanCode; }))
                {
                    // SDL sends the text of this repeat as an event of its own; the flag tells
                    // SDL_TEXTINPUT that its key message was left out.
                    isTextOfHeldKey = true;
                    break;
                }
                isTextOfHeldKey = false;
                // VK_F1 + 9 is F10. Alt needs its own test: when the last Alt key is let go,
                // message.alt is already false.
                const bool system =
                    (message.alt && !message.control) || message.code == VK_F1 + 9 || message.code == VK_MENU;
                message.id = down ? (system ? WM_SYSKEYDOWN : WM_KEYDOWN) : (system ? WM_SYSKEYUP : WM_KEYUP);
                Add(message);
                const uint32_t character = down && !system ? ControlCharacter(event.key.keysym, message) : 0;
                if (character)
                {
                    // Add took a copy, so the same message goes out again as the character, with
                    // its scan code, repeat flag and held keys.
                    message.id = WM_CHAR;
                    message.code = character;
                    Add(message);
                }
                break;
            }
            case SDL_TEXTINPUT:
                // The exchange stands first among the conditions, so the flag is cleared whatever
                // the others say and holds for one text event only. Text is dropped only if it is
                // a single unit that already waits as WM_CHAR; longer text goes through.
                if (const std::u16string text = ToUtf16(event.text.text);
                    std::exchange(isTextOfHeldKey, false) && text.size() == 1 &&
                    Waits([&](const WindowMessage& each) { return each.id == WM_CHAR && each.code == text[0]; }))
                    break;
                AddHeldKeys(message);
                message.id = WM_CHAR;
                // One message for each UTF-16 unit: U+1F600 comes as 0xD83D and then 0xDE00, and
                // the receiver must join them.
                for (const char16_t unit : ToUtf16(event.text.text))
                {
                    message.code = unit;
                    Add(message);
                }
                break;
            case SDL_TEXTEDITING:
            case SDL_TEXTEDITING_EXT:
                // The long form carries text that SDL allocated and the receiver owns, so it is
                // copied and then freed. The short form holds its text inside the event.
                if (event.type == SDL_TEXTEDITING_EXT)
                {
                    message.text = ToUtf16(event.editExt.text ? event.editExt.text : "");
                    message.caret = event.editExt.start;
                    SDL_free(event.editExt.text);
                }
                else
                {
                    message.text = ToUtf16(event.edit.text);
                    message.caret = event.edit.start;
                }
                // The first text that is not empty opens a composition, and empty text closes it.
                // The texts "k", "ka" and "" give a start, three WM_IME_COMPOSITION, the last of
                // them empty, and an end. Empty text with none open gives nothing.
                if (!composing && !message.text.empty())
                    Add({ .id = WM_IME_STARTCOMPOSITION });
                if (composing || !message.text.empty())
                {
                    const bool ends = message.text.empty();
                    composing = !ends;
                    message.id = WM_IME_COMPOSITION;
                    Add(message);
                    if (ends)
                        Add({ .id = WM_IME_ENDCOMPOSITION });
                }
                break;
            case SDL_KEYMAPCHANGED: Add({ .id = WM_INPUTLANGCHANGE }); break;

            case SDL_MOUSEMOTION:
                pointer = { event.motion.x, event.motion.y };
                pointerOutside = false;
                // Summed for each event, because the queue keeps only the last of a burst of moves
                // and the steps between would be lost.
                input.movedX += event.motion.xrel;
                input.movedY += event.motion.yrel;
                message.id = WM_MOUSEMOVE;
                message.point = pointer;
                AddHeldKeys(message);
                AddHeldButtons(message);
                Add(message);
                break;
            case SDL_MOUSEBUTTONDOWN:
            case SDL_MOUSEBUTTONUP:
            {
                const int32_t button = ButtonNumber(event.button.button);
                // Left before the shift below, which a negative number would make undefined.
                if (button < 0)
                    break;
                const bool down = event.type == SDL_MOUSEBUTTONDOWN;
                const uint32_t bit = 1u << button;
                input.buttons = down ? input.buttons | bit : input.buttons & ~bit;
                // Only gathers presses, so a click that is over before anyone looks is still seen.
                input.buttonsPressed |= down ? bit : 0;
                pointer = { event.button.x, event.button.y };

                // Each button's Win32 ids follow one another as down, up, double click, so a step
                // of 1 or 2 picks among them: WM_RBUTTONDOWN + 2 is WM_RBUTTONDBLCLK.
                constexpr uint32_t firsts[] = { WM_LBUTTONDOWN, WM_RBUTTONDOWN, WM_MBUTTONDOWN, WM_XBUTTONDOWN };
                // The second press of a quick pair comes as a double click in its place, the third is a plain one.
                const uint32_t step = !down ? 1 : event.button.clicks > 0 && event.button.clicks % 2 == 0 ? 2 : 0;
                message.id = firsts[std::min(button, 3)] + step;
                // Also set for a third press, which comes as a plain one, so the receiver can
                // still tell it from a single click.
                message.repeated = down && event.button.clicks > 1;
                // All buttons from number 3 on share the X button's ids, and the code tells them
                // apart: 3 gives 1, 4 gives 2.
                message.code = button >= 3 ? uint32_t(button - 2) : 0;
                message.point = pointer;
                AddHeldKeys(message);
                AddHeldButtons(message);
                Add(message);
                break;
            }
            case SDL_MOUSEWHEEL:
            {
                int32_t steps = event.wheel.y;
                // Turned back, so that the sign means the same on a desktop with reversed
                // scrolling.
                if (event.wheel.direction == SDL_MOUSEWHEEL_FLIPPED)
                    steps = -steps;
                // One notch counts 120 as in Win32, so two make 240. A wheel that moved only
                // sideways has 0 steps and gives no message.
                input.wheel += steps * 120;
                message.id = WM_MOUSEWHEEL;
                message.wheel = steps * 120;
                message.point = pointer;
                AddHeldKeys(message);
                AddHeldButtons(message);
                if (steps)
                    Add(message);
                break;
            }

            // Only asks: the window stays until the receiver of WM_CLOSE destroys it.
            case SDL_QUIT: Add({ .id = WM_CLOSE }); break;
            case SDL_WINDOWEVENT:
                switch (event.window.event)
                {
                    case SDL_WINDOWEVENT_CLOSE: Add({ .id = WM_CLOSE }); break;
                    case SDL_WINDOWEVENT_MOVED:
                        Add({ .id = WM_MOVE, .point = { event.window.data1, event.window.data2 } });
                        break;
                    case SDL_WINDOWEVENT_SIZE_CHANGED:
                        Add({ .id = WM_SIZE, .size = { event.window.data1, event.window.data2 } });
                        break;
                    case SDL_WINDOWEVENT_MINIMIZED: Add({ .id = WM_SIZE }); break;
                    case SDL_WINDOWEVENT_RESTORED:
                        // This event brings no size, and minimising sent a WM_SIZE without one, so
                        // the true size is asked for and told again.
                        SDL_GetWindowSize(window, &message.size.width, &message.size.height);
                        message.id = WM_SIZE;
                        Add(message);
                        break;
                    case SDL_WINDOWEVENT_FOCUS_GAINED: Add({ .id = WM_ACTIVATEAPP, .active = true }); break;
                    case SDL_WINDOWEVENT_FOCUS_LOST:
                        // Before the message, so that WM_CAPTURECHANGED comes ahead of
                        // WM_ACTIVATEAPP.
                        EndCapture();
                        Add({ .id = WM_ACTIVATEAPP });
                        break;
                    // These two decide whether PointerPosition trusts the last event or asks for
                    // the place on the screen.
                    case SDL_WINDOWEVENT_ENTER: pointerOutside = false; break;
                    case SDL_WINDOWEVENT_LEAVE: pointerOutside = true; break;
                }
                break;
        }
    }

    bool Window::NextMessage(WindowMessage& message)
    {
        // All events of SDL are taken at once, even while older messages wait, so `input` may be
        // ahead of the message that is handed out.
        auto& inner = *implementation;
        for (SDL_Event event; SDL_PollEvent(&event);)
            inner.Translate(event);
        {
            // The lock guards `posted` alone and is held just for the move; the queue belongs to
            // the main thread and needs none.
            const std::lock_guard lock(inner.postedMutex);
            std::move(inner.posted.begin(), inner.posted.end(), std::back_inserter(inner.queue));
            inner.posted.clear();
        }
        if (!inner.queue.empty())
        {
            message = std::move(inner.queue.front());
            inner.queue.pop_front();
            return true;
        }

        const uint32_t now = Clock::Milliseconds();
        // The signed difference survives the clock's overflow: with now at 0xFFFFFFF0 and due at
        // 0x10 it is -32, so not yet due.
        for (auto& [number, timer] : inner.timers)
            if (int32_t(now - timer.due) >= 0)
            {
                // Counted from now, so missed rounds are not made up: a timer of 100 ms due at
                // 1000 and seen at 1350 fires once, then at 1450.
                timer.due = now + timer.everyMs;
                message = { .id = WM_TIMER, .time = now, .code = number };
                return true;
            }
        return false;
    }

    void Window::WaitForMessage(uint32_t atMostMs)
    {
        // Takes nothing out: given no event to fill, SDL leaves what came for NextMessage. It can
        // return early or with nothing to hand out, so callers ask NextMessage and wait again.
        const auto& inner = *implementation;
        if (!inner.queue.empty())
            return;
        const uint32_t now = Clock::Milliseconds();
        // The wait is cut to the nearest timer. One that is overdue gives a negative difference,
        // which becomes 0, and then there is no wait.
        for (const auto& [number, timer] : inner.timers)
            atMostMs = std::min(atMostMs, uint32_t(std::max(int32_t(timer.due - now), 0)));
        // The limit keeps the number within int: 0xFFFFFFFF would turn into -1, which SDL takes as
        // waiting without end.
        if (atMostMs)
            SDL_WaitEventTimeout(nullptr, int(std::min(atMostMs, 60'000u)));
    }

    void Window::Post(WindowMessage message)
    {
        message.time = Clock::Milliseconds();
        {
            // The message is stored before the wake event is pushed, so whoever wakes finds it.
            // The other way round, the main thread could use up the event and sleep on.
            const std::lock_guard lock(implementation->postedMutex);
            implementation->posted.push_back(std::move(message));
        }
        SDL_Event wake{};
        // Translate has no case for this type: it serves only to end SDL's wait.
        wake.type = SDL_USEREVENT;
        SDL_PushEvent(&wake);
    }

    void Window::SetTimer(uint32_t number, uint32_t everyMs)
    {
        // A number that already runs starts anew, with its first round a full interval from now.
        if (everyMs)
            implementation->timers[number] = { everyMs, Clock::Milliseconds() + everyMs };
        else
            implementation->timers.erase(number);
    }

    // --- Place ------------------------------------------------------------------------------------------------------

    void Window::Show()
    {
        SDL_ShowWindow(implementation->window);
        SDL_RaiseWindow(implementation->window);
        if (implementation->hasGpu)
            UsePromptBox(this);
    }

    void Window::Hide()
    {
        SDL_HideWindow(implementation->window);
        if (implementation->hasGpu)
            UsePromptBox(nullptr);
    }

    Size Window::InsideSize() const
    {
        Size size;
        SDL_GetWindowSize(implementation->window, &size.width, &size.height);
        return size;
    }

    void Window::SetInsideSize(Size size)
    {
        SDL_SetWindowSize(implementation->window, std::max(size.width, 1), std::max(size.height, 1));
    }

    Point Window::Position() const
    {
        Point position;
        SDL_GetWindowPosition(implementation->window, &position.x, &position.y);
        return position;
    }

    void Window::SetPosition(Point position) { SDL_SetWindowPosition(implementation->window, position.x, position.y); }

    void Window::SetFullScreen(bool on)
    {
        const Size size = InsideSize();
        // SDL answers with the nearest mode that is large enough, not only an exact one. If a
        // window of 800 by 600 gets 1024 by 768, `fits` is false and the desktop's own mode is
        // kept, with the window spread over it.
        SDL_DisplayMode wanted = {}, found = {};
        wanted.w = size.width;
        wanted.h = size.height;
        SDL_Window* const window = implementation->window;
        const bool fits = SDL_GetClosestDisplayMode(std::max(SDL_GetWindowDisplayIndex(window), 0), &wanted, &found) &&
                          found.w == size.width && found.h == size.height &&
                          SDL_SetWindowDisplayMode(window, &found) == 0;
        if (SDL_SetWindowFullscreen(window, !on    ? 0
                                            : fits ? SDL_WINDOW_FULLSCREEN
                                                   : SDL_WINDOW_FULLSCREEN_DESKTOP) != 0)
            LogWarning("the screen mode stays: %s", SDL_GetError());
    }

    // SDL_WINDOW_FULLSCREEN_DESKTOP contains this bit, so both kinds of full screen answer true.
    bool Window::IsFullScreen() const { return SDL_GetWindowFlags(implementation->window) & SDL_WINDOW_FULLSCREEN; }
    bool Window::IsVisible() const { return SDL_GetWindowFlags(implementation->window) & SDL_WINDOW_SHOWN; }
    void Window::Minimise() { SDL_MinimizeWindow(implementation->window); }
    bool Window::IsMinimised() const { return SDL_GetWindowFlags(implementation->window) & SDL_WINDOW_MINIMIZED; }
    bool Window::IsInFront() const
    {
        // Without a screen nobody gives the keyboard to a window: it has it.
        const char* const driver = SDL_GetCurrentVideoDriver();
        return SDL_GetWindowFlags(implementation->window) & SDL_WINDOW_INPUT_FOCUS ||
               (driver && std::string_view(driver) == "offscreen");
    }

    void Window::RequestAttention(bool on)
    {
        SDL_FlashWindow(implementation->window, on ? SDL_FLASH_UNTIL_FOCUSED : SDL_FLASH_CANCEL);
    }

    void Window::ComeToFront()
    {
        // Restored first, since raising alone does not bring back a minimised window.
        SDL_RestoreWindow(implementation->window);
        SDL_RaiseWindow(implementation->window);
    }

    // --- Pointer and text -------------------------------------------------------------------------------------------

    Point Window::PointerPosition() const
    {
        // Outside the window motion events stop unless the mouse is captured, so the place is
        // worked out from the screen: the pointer at (500, 300) and the corner at (400, 350) give
        // (100, -50). Callers must expect negative values.
        const auto& inner = *implementation;
        if (!inner.pointerOutside)
            return inner.pointer;
        Point onScreen;
        SDL_GetGlobalMouseState(&onScreen.x, &onScreen.y);
        const Point corner = Position();
        return { onScreen.x - corner.x, onScreen.y - corner.y };
    }

    void Window::SetPointerPosition(Point position)
    {
        // Kept at once, because the event for the jump arrives only with a later pump and
        // PointerPosition may be asked before that.
        implementation->pointer = position;
        implementation->pointerOutside = false;
        SDL_WarpMouseInWindow(implementation->window, position.x, position.y);
    }

    void Window::CaptureMouse(bool on)
    {
        if (!on)
            return implementation->EndCapture();
        implementation->captured = true;
        SDL_CaptureMouse(SDL_TRUE);
    }

    bool Window::HasMouseCapture() const { return implementation->captured; }

    void Window::StartTextInput(Rect caret)
    {
        const SDL_Rect rect = { caret.left, caret.top, caret.Width(), caret.Height() };
        SDL_SetTextInputRect(&rect);
        // May be called again whenever the caret moves: the rectangle is renewed, but input that
        // is already on is not started a second time.
        if (!SDL_IsTextInputActive())
            SDL_StartTextInput();
    }

    void Window::StopTextInput()
    {
        SDL_StopTextInput();
        // Empty editing text that still arrives then gives no message, and the next composition
        // begins with WM_IME_STARTCOMPOSITION again.
        implementation->composing = false;
    }

    static Size pretended;
    void SetScreenSize(Size size) { pretended = size; }

    // With a pretended size the answer is 0 and SDL is not even started, so the loops below skip
    // the real screens. It can be negative when SDL fails, which the loops take as none.
    static int CountScreens() { return !pretended.width && StartVideo() ? SDL_GetNumVideoDisplays() : 0; }

    Size ScreenSize()
    {
        // Compared by area, in 64 bits against overflow: 2560 by 1080 wins over 1920 by 1200. A
        // pretended size comes back unchanged.
        Size largest = pretended;
        for (int i = 0; i < CountScreens(); i++)
            if (SDL_DisplayMode mode; SDL_GetDesktopDisplayMode(i, &mode) == 0 &&
                                      int64_t(mode.w) * mode.h > int64_t(largest.width) * largest.height)
                largest = { mode.w, mode.h };
        return largest;
    }

    std::vector<Size> ScreenSizes()
    {
        // In the order of SDL and with doubles, since modes also differ in refresh rate and
        // screens may share sizes. Empty with a pretended size.
        std::vector<Size> sizes;
        for (int screen = 0; screen < CountScreens(); screen++)
            for (int i = 0; i < SDL_GetNumDisplayModes(screen); i++)
                if (SDL_DisplayMode mode; SDL_GetDisplayMode(screen, i, &mode) == 0)
                    sizes.push_back({ mode.w, mode.h });
        return sizes;
    }

    Point FindPlaceOnScreen(Rect place)
    {
        const auto holds = [&](const SDL_Rect& screen)
        {
            // Right and bottom lie just past the place, so one that ends exactly at the screen's
            // edge still counts as whole.
            return place.left >= screen.x && place.top >= screen.y && place.right <= screen.x + screen.w &&
                   place.bottom <= screen.y + screen.h;
        };
        const int count = CountScreens();
        std::vector<SDL_Rect> screens(size_t(std::max(count, 0)));
        for (int i = 0; i < count; i++)
            SDL_GetDisplayBounds(i, &screens[size_t(i)]);
        if (pretended.width)
            screens = { { 0, 0, pretended.width, pretended.height } };
        // With no screen known there is nothing to judge by, and the place is kept.
        if (screens.empty() || std::ranges::any_of(screens, holds))
            return { place.left, place.top };
        // On a single screen of 1920 by 1080, a place from 1800 to 2200 sticks out but is only 400
        // wide, so it moves to that screen's corner, (0, 0). A second screen's corner may be
        // (1920, 0). If none has room, the answer is a default Point.
        const auto room = std::ranges::find_if(
            screens, [&](const SDL_Rect& screen) { return screen.w >= place.Width() && screen.h >= place.Height(); });
        return room == screens.end() ? Point() : Point{ room->x, room->y };
    }

    // What a desktop has unless its owner changed it; the window system does not tell.
    uint32_t CaretBlinkMs() { return 530; }
    int32_t LinesPerWheelStep() { return 3; }
}
