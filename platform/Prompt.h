// Message boxes that stop the program until they are answered. Every one is logged. Workers may ask too: the question
// is then shown by the main thread.
#pragma once

#include <deque>
#include <string>
#include <string_view>
#include <vector>

namespace platform
{
    struct Prompt
    {
        std::u16string caption, text;
        bool question = false; // Yes and No, else OK alone; either may do something, so Escape is no answer
    };

    void ShowPrompt(std::u16string_view caption, std::u16string_view text);
    bool AskYesNo(std::u16string_view caption, std::u16string_view text); // true for Yes

    // Draws a prompt and waits for the answer, once there is a canvas; null: the desktop's own box.
    using PromptDrawer = bool (*)(const Prompt& prompt);
    void SetPromptDrawer(PromptDrawer drawer);

    // The main loop calls this each pass: it shows what workers ask.
    void ServePrompts();
    // From now on nothing waits: workers get "No". Before the main thread joins them at the end.
    void StopPrompts();

    // For tests: while one lives, prompts are kept here and answered from the script; "No" when it is used up.
    class ScriptedPrompts
    {
    public:
        explicit ScriptedPrompts(std::deque<bool> answers = {});
        ~ScriptedPrompts();
        ScriptedPrompts(const ScriptedPrompts&) = delete;
        ScriptedPrompts& operator=(const ScriptedPrompts&) = delete;

        std::vector<Prompt> Shown() const;

    private:
        friend bool AnswerPrompt(Prompt prompt);
        std::deque<bool> answers;
        std::vector<Prompt> shown;
        ScriptedPrompts* outer; // who hears them again afterwards
    };
}
