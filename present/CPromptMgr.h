// Short texts that run through the status bar, one after the other in turn.
#pragma once

#include "core/Lifetime.h"

#include <cstddef>
#include <cstdint>
#include <list>
#include <string>

class CPromptMgr
{
public:
    // False when the text waits already, or too many do. It shows once more than it is to be repeated.
    bool Add(const char16_t* text, int32_t repeats, uint32_t colour);
    void Clear();
    void Action(); // once a frame
    size_t GetCount() const { return prompts.size(); }

private:
    struct Prompt
    {
        std::u16string text;
        int32_t repeats = 0, shown = 0;
        uint32_t colour = 0;
    };

    std::list<Prompt> prompts;
    std::list<Prompt>::iterator next = prompts.end(); // its turn; the end: the first one's
    Lives ofHero{ LivesFor::Hero, *this };
};
