// Short texts that run through the status bar.
#pragma once

#include <cstdint>

class CPromptMgr
{
public:
    bool Add(const char16_t* text, int32_t repeats, uint32_t colour);
    void Clear();
    void Action();
};
