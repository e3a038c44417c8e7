/*
 * Keeps the letters for the dialog, at most 100, dropping the oldest to make room. Only a letter
 * that is really kept is announced by a sound.
 */
#include "game/char/cltLetterList.h"

#include "game/common/cltCommonLogic.h"

#include <algorithm>

static constexpr int16_t kNewLetterSound = 6;
static constexpr int16_t kRewardLetter = 19;

bool cltLetterList::Add(const cltLetterUnit* letter)
{
    static constexpr int16_t once[] = { 11, 12, 15, 16, 25, 39, 40, 62, 70, 71, 74, 75, 82 };
    if (!letter)
        return false;
    if (letters.size() >= kMax)
        letters.pop_front();

    const int16_t kind = letter->GetKind();
    // Kinds in `once` repeat whenever one is held, whatever its contents. Kind 19 repeats only if
    // the values at bytes 4 and 8 both match.
    const auto repeats = [&](const cltLetterUnit& held)
    {
        return held.GetKind() == kind &&
               (std::ranges::count(once, kind) ||
                   (kind == kRewardLetter && held.Get<int32_t>(4) == letter->Get<int32_t>(4) &&
                       held.Get<int32_t>(8) == letter->Get<int32_t>(8)));
    };
    if (std::ranges::any_of(letters, repeats))
        return false;
    if (pclLogic)
        pclLogic->QueueEffectSound(kNewLetterSound);
    letters.push_back(*letter);
    return true;
}

void cltLetterList::Remove(size_t i)
{
    if (i < letters.size())
        letters.erase(letters.begin() + ptrdiff_t(i));
}
