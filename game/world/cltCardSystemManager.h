// The pictures on collection cards, and the notices of items that the server wants to be seen a little later.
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

    void ShowDueNotice(); // once a frame: one at most

private:
    struct Card
    {
        int32_t stamp = 0, value = 0;
        std::u16string texture, background;
    };
    const Card* Find(int32_t card) const;

    std::map<int32_t, Card> cards;
};
