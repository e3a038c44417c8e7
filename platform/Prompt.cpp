/*
 * Shows messages and yes-or-no questions and brings the answer back to the thread that asked. The
 * main thread shows its own prompts at once; those of other threads wait in a queue, their callers
 * blocked, until the main thread calls ServePrompts or StopPrompts answers them with no. While a
 * ScriptedPrompts object lives, it takes all prompts and answers from its list. One mutex guards
 * script, queue and stop mark, and it is not held while a prompt is on the screen.
 */
#include "platform/Prompt.h"

#include "core/Log.h"
#include "core/Utf.h"

#include <SDL2/SDL_messagebox.h>

#include <atomic>
#include <future>
#include <mutex>
#include <thread>
#include <utility>

namespace platform
{
    namespace
    {
        struct Waiting
        {
            Prompt prompt;
            std::promise<bool> answer;
        };

        std::mutex lock; // guards all below
        ScriptedPrompts* script;
        std::deque<Waiting> waiting;
        bool stopped;

        // Atomic because ShowNow reads it without the lock.
        std::atomic<PromptDrawer> drawer;
        // Taken while the program's globals are set up, on the thread that goes on to main.
        const std::thread::id mainThread = std::this_thread::get_id();

        bool ShowDesktopBox(const Prompt& prompt)
        {
            static constexpr SDL_MessageBoxButtonData ok[] = { { SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT, 0, "OK" } };
            static constexpr SDL_MessageBoxButtonData yesNo[] = {
                { SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT, 1, "Yes" },
                { 0, 0, "No" },
            };
            const std::string caption = ToUtf8(prompt.caption), text = ToUtf8(prompt.text);
            const SDL_MessageBoxData box = { .flags = SDL_MESSAGEBOX_INFORMATION,
                .title = caption.c_str(),
                .message = text.c_str(),
                .numbuttons = prompt.question ? 2 : 1,
                .buttons = prompt.question ? yesNo : ok };
            int answer = 0;
            // "Yes" alone has the number 1. "OK", "No", a box closed without a button and a
            // failure to show it all give false.
            return SDL_ShowMessageBox(&box, &answer) == 0 && answer == 1;
        }

        bool ShowNow(const Prompt& prompt)
        {
            const PromptDrawer draw = drawer;
            return draw ? draw(prompt) : ShowDesktopBox(prompt);
        }
    }

    bool AnswerPrompt(Prompt prompt)
    {
        LogWarning("Prompt: %s: %s", prompt.caption, prompt.text);
        std::future<bool> answer;
        {
            const std::lock_guard guard(lock);
            // Asked before anything else, so a scripted prompt neither waits nor minds
            // StopPrompts. Plain messages use up no answer, and a question with none left gets
            // false.
            if (script)
            {
                bool yes = false;
                if (prompt.question && !script->answers.empty())
                {
                    yes = script->answers.front();
                    script->answers.pop_front();
                }
                script->shown.push_back(std::move(prompt));
                return yes;
            }
            if (stopped)
                return false;
            // The future is fetched under the lock, before ServePrompts can take the entry away.
            // The main thread must not queue its prompts, as it would wait for itself.
            if (std::this_thread::get_id() != mainThread)
                answer = waiting.emplace_back(Waiting{ std::move(prompt) }).answer.get_future();
        }
        // `prompt` has been moved away in the queued case alone, where it is not used again.
        return answer.valid() ? answer.get() : ShowNow(prompt);
    }

    void ShowPrompt(std::u16string_view caption, std::u16string_view text)
    {
        AnswerPrompt({ std::u16string(caption), std::u16string(text), false });
    }

    bool AskYesNo(std::u16string_view caption, std::u16string_view text)
    {
        return AnswerPrompt({ std::u16string(caption), std::u16string(text), true });
    }

    void SetPromptDrawer(PromptDrawer newDrawer) { drawer = newDrawer; }

    void ServePrompts()
    {
        for (;;)
        {
            std::unique_lock guard(lock);
            if (waiting.empty())
                return;
            Waiting next = std::move(waiting.front());
            waiting.pop_front();
            // Unlocked before showing, as the box may stay open for long and other threads must be
            // able to queue meanwhile. What they add is served by the same loop.
            guard.unlock();
            next.answer.set_value(ShowNow(next.prompt));
        }
    }

    void StopPrompts()
    {
        const std::lock_guard guard(lock);
        // Set under the same lock as the queue is emptied, so no prompt can join afterwards and
        // wait for ever. One that ServePrompts has already taken out still gets its own answer.
        stopped = true;
        for (Waiting& next : waiting)
            next.answer.set_value(false);
        waiting.clear();
    }

    ScriptedPrompts::ScriptedPrompts(std::deque<bool> answers) : answers(std::move(answers))
    {
        const std::lock_guard guard(lock);
        // Scripts may be nested: the newest answers, and its end brings back the one before. They
        // must therefore end in reverse order.
        outer = std::exchange(script, this);
    }

    ScriptedPrompts::~ScriptedPrompts()
    {
        const std::lock_guard guard(lock);
        script = outer;
    }

    std::vector<Prompt> ScriptedPrompts::Shown() const
    {
        const std::lock_guard guard(lock);
        // A copy made under the lock, since other threads may be adding prompts.
        return shown;
    }
}
