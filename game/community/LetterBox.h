// The letters that have come since the player entered the game. Their window lists them, the menu counts those that he
// has not read.
#pragma once

#include "core/Lifetime.h"
#include "game/char/cltLetterUnit.h"

#include <cstdint>
#include <deque>

struct KeptLetter
{
    cltLetterUnit letter;
    int32_t number; // they are counted as they come
    bool isRead = false;
};

class LetterBox
{
public:
    static constexpr size_t kMaxLetters = 100;

    bool Add(const cltLetterUnit& letter); // false: one like it lies there already
    KeptLetter* Find(int32_t place);       // 0 is the newest; null: there are not so many
    int32_t GetCount() const { return int32_t(letters.size()); }
    int32_t CountUnread() const;

private:
    std::deque<KeptLetter> letters; // as they came
    int32_t lastNumber = 0;
    Lives ofHero{ LivesFor::Hero, *this };
};
