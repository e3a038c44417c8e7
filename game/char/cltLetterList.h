#pragma once

#include "game/char/cltLetterUnit.h"

#include <deque>

// The letters that the letter dialog shows, oldest first.
class cltLetterList
{
public:
    static constexpr size_t kMax = 100;

    bool Add(const cltLetterUnit* letter); // some kinds are kept only once
    const std::deque<cltLetterUnit>& GetLetters() const { return letters; }
    void Remove(size_t i);
    void Clear() { letters.clear(); }

private:
    std::deque<cltLetterUnit> letters;
};
