// What a player does by himself, written down as one would tell it:
//
//     SCRIPT(Login)
//     {
//         co_await Until("the login window", [] { return IsOpen(CFLoginDlg::kId); });
//         ClickControl(CFLoginDlg::kId, u"button_login");
//         co_await Wait(1000);
//         co_await ChooseWorld(); // another script
//     }
//
// It goes on after each pass of the main loop (StepScript). What does not come in time ends it, and the tour has
// failed.
#pragma once

#include "core/Registered.h"

#include <coroutine>
#include <cstdint>
#include <exception>
#include <functional>
#include <string>
#include <string_view>
#include <utility>

namespace demo
{
    class Script
    {
    public:
        struct promise_type
        {
            struct GoBack
            {
                bool await_ready() const noexcept { return false; }
                std::coroutine_handle<> await_suspend(std::coroutine_handle<promise_type> done) const noexcept
                {
                    const auto caller = done.promise().caller;
                    return caller ? caller : std::noop_coroutine();
                }
                void await_resume() const noexcept {}
            };

            Script get_return_object() { return Script(std::coroutine_handle<promise_type>::from_promise(*this)); }
            std::suspend_always initial_suspend() const noexcept { return {}; }
            GoBack final_suspend() const noexcept { return {}; }
            void return_void() const {}
            [[noreturn]] void unhandled_exception() const { std::terminate(); }

            std::coroutine_handle<> caller;
        };

        Script() = default;
        Script(Script&& other) noexcept : handle(std::exchange(other.handle, {})) {}
        Script& operator=(Script&& other) noexcept
        {
            std::swap(handle, other.handle);
            return *this;
        }
        ~Script()
        {
            if (handle)
                handle.destroy();
        }

        void Start() const { handle.resume(); }
        bool IsDone() const { return !handle || handle.done(); }

        // co_await script: it runs to its end first.
        bool await_ready() const noexcept { return IsDone(); }
        std::coroutine_handle<> await_suspend(std::coroutine_handle<> caller) const noexcept
        {
            handle.promise().caller = caller;
            return handle;
        }
        void await_resume() const noexcept {}

    private:
        explicit Script(std::coroutine_handle<promise_type> handle) : handle(handle) {}
        std::coroutine_handle<promise_type> handle;
    };

    struct Pause
    {
        bool await_ready() const noexcept { return false; }
        void await_suspend(std::coroutine_handle<> script) const noexcept; // StepScript resumes it
        void await_resume() const noexcept {}
    };

    // Times are milliseconds of the game's clock.
    [[nodiscard]] Pause Until(const char* what, std::function<bool()> isThere, uint32_t patience = 60'000);
    [[nodiscard]] Pause Wait(uint32_t milliseconds);
    [[nodiscard]] Pause NextPicture(); // at once, without a look at the server: for measuring

    // Notes a fault and goes on; the tour has failed then.
    void Expect(bool good, const char* what);

    void NoteFault(const std::string& text);

    struct NamedScript
    {
        const char* name;
        Script (*play)();
    };
#define SCRIPT(name)                                                                                                   \
    static demo::Script name();                                                                                        \
    static const Registered<demo::NamedScript> script_##name({ #name, name });                                         \
    static demo::Script name()

    // Again: he leaves the game then, and plays it once more. False: there is none of that name.
    bool StartScript(std::string_view name, bool again = false);
    void StepScript();              // after each pass of the main loop; at the script's end the game ends
    bool IsPictureNeeded();         // the script looks soon, or has not looked for long
    void EndScript();               // when the game has ended
    void PlayInstead(Script other); // from the next pass on; the one that runs is forgotten
    bool HasScriptSucceeded();
}
