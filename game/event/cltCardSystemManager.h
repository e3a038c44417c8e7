// The pictures on collection cards.
#pragma once

#include <cstdint>
#include <map>
#include <string>

class cltCardSystemManager
{
public:
    cltCardSystemManager(); // reads the table

    int32_t GetStampNumber(int32_t card) const;            // 0 when there is none
    const char16_t* GetBackgroundName(int32_t card) const; // null, as the next
    const char16_t* GetTextureName(int32_t card) const;

private:
    struct Card
    {
        int32_t stamp = 0, value = 0;
        std::u16string texture, background;
    };
    const Card* Find(int32_t card) const;

    std::map<int32_t, Card> cards;
};
