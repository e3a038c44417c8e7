// Short texts that run through the status bar, one after the other in turn.
#pragma once

#include "core/Idle.h"
#include "core/Lifetime.h"

#include <cstddef>
#include <cstdint>
#include <string>
#include <vector>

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
        Idle<uint32_t> colour;
    };

    std::vector<Prompt> prompts;
    size_t next = 0; // whose turn it is
    Lives ofHero{ LivesFor::Hero, *this };
};
