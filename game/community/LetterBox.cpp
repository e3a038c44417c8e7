/*
 * Keeps the latest letters in order of arrival and refuses some doubles. Add checks for a double
 * before it makes room, so a refused letter pushes no other out and makes no sound.
 */
#include "game/community/LetterBox.h"

#include "game/cltClient.h"

#include <algorithm>

bool LetterBox::Add(const cltLetterUnit& letter)
{
    constexpr int16_t arrived = 6, twoValues = 19;
    constexpr int16_t onlyOnce[] = { 11, 12, 15, 16, 25, 39, 40, 62, 70, 71, 74, 75, 82 };
    const int16_t kind = letter.GetKind();
    // Kinds in onlyOnce may lie here once, whatever they contain. Kind 19 is a double only if both
    // its values match, and other kinds may repeat freely.
    const auto isDouble = [&](const KeptLetter& one)
    {
        if (one.letter.GetKind() != kind)
            return false;
        return std::ranges::find(onlyOnce, kind) != std::end(onlyOnce) ||
               (kind == twoValues && one.letter.Get<int32_t>(4) == letter.Get<int32_t>(4) &&
                   one.letter.Get<int32_t>(8) == letter.Get<int32_t>(8));
    };
    if (std::ranges::any_of(letters, isDouble))
        return false;
    if (letters.size() == kMaxLetters)
        letters.pop_front();
    letters.push_back({ letter, ++lastNumber });
    pclClient->QueueEffectSound(arrived);
    return true;
}

// Places run against the order of storage: with 5 letters, place 0 is index 4 and place 4 is index
// 0.
KeptLetter* LetterBox::Find(int32_t place)
{
    return place >= 0 && place < GetCount() ? &letters[letters.size() - 1 - size_t(place)] : nullptr;
}

int32_t LetterBox::CountUnread() const { return int32_t(std::ranges::count(letters, false, &KeptLetter::isRead)); }
