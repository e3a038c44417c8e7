// The pictures on collection cards, and the notices that come with them.
#pragma once

#include <cstdint>

class cltCardSystemManager
{
public:
    int32_t GetStampNumber(int32_t card) const;
    const char16_t* GetBackgroundName(int32_t card) const;
    const char16_t* GetTextureName(int32_t card) const;
    void ShowDueNotice();
};
