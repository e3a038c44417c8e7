// The program's window, its message queue and its pointer. Main thread, but for Post.
#pragma once

#include "core/Geometry.h"
#include "platform/WindowMessage.h"

#include <cstdint>
#include <memory>
#include <string_view>

namespace platform
{
    class Window
    {
    public:
        // Hidden until Show. Null, with a log line, when there is no display.
        static std::unique_ptr<Window> Create(std::u16string_view title, Size inside);
        ~Window();
        Window(const Window&) = delete;
        Window& operator=(const Window&) = delete;

        // --- Messages ---
        // False when none waits. Moves of the pointer are merged; timers come only when nothing else waits.
        bool NextMessage(WindowMessage& message);
        void WaitForMessage(uint32_t atMostMs);
        void Post(WindowMessage message);                 // any thread
        void SetTimer(uint32_t number, uint32_t everyMs); // 0 ends it

        // --- Place ---
        void Show();
        void Hide();
        Size InsideSize() const;
        void SetInsideSize(Size size);
        Point Position() const; // of the inside's corner, on the screen
        void SetPosition(Point position);
        void SetFullScreen(bool on); // in the size that the window has, where the screen can show it
        bool IsFullScreen() const;
        bool IsVisible() const;
        void Minimise();
        bool IsMinimised() const;
        bool IsInFront() const;         // has the keyboard
        void RequestAttention(bool on); // until the player comes back
        void ComeToFront();

        // --- Pointer and text ---
        Point PointerPosition() const; // in the window's inside
        void SetPointerPosition(Point position);
        void CaptureMouse(bool on); // mouse messages also from outside; WM_CAPTURECHANGED when it ends
        bool HasMouseCapture() const;
        // Between the two, typed text comes as WM_CHAR and the input method composes at the caret. Control characters
        // (Enter, Ctrl+C …) come at all times.
        void StartTextInput(Rect caret);
        void StopTextInput();

        struct Implementation;
        Implementation& Inner() { return *implementation; } // for platform/ only

    private:
        explicit Window(std::unique_ptr<Implementation> implementation);
        std::unique_ptr<Implementation> implementation;
    };

    Size ScreenSize(); // of the largest
    // Its corner when one of the screens shows it whole, else that of the first screen with room for it.
    Point FindPlaceOnScreen(Rect place);
    void SetScreenSize(Size size); // for tests: as if the display were so large
    uint32_t CaretBlinkMs();
    int32_t LinesPerWheelStep();
}
