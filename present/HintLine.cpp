/*
 * Puts a hint on the text line unless the same hint was shown too recently. ShowHintOfFall chooses
 * the hints for a fall and leaves the timing to ShowHint.
 */
#include "present/HintLine.h"

#include "core/DueTime.h"
#include "game/cltClient.h"
#include "game/common/LineColour.h"
#include "game/common/Texts.h"
#include "present/cltTextMotion.h"

#include <algorithm>

void ShowHint(int32_t text)
{
    // Static, so that the times outlast the call; each hint waits for itself, the first two a
    // minute, the third five.
    static struct
    {
        int32_t text;
        uint32_t pause;
        DueTime next;
    } hints[] = { { 151, 60'000, {} }, { 152, 60'000, {} }, { 153, 300'000, {} } };
    auto* const hint = std::ranges::find_if(hints, [&](const auto& one) { return one.text == text; });
    const uint32_t now = pclClient->GetClock();
    // A text that is not in the list is not shown at all.
    if (hint == std::end(hints) || !hint->next.HasCome(now))
        return;
    hint->next = { now, hint->pause };
    pclClient->GetTextMotion().SetLineforText(GetText_TextmgrGlobal(text), kLineGold);
}

void ShowHintOfFall(int32_t place, int32_t level)
{
    constexpr int32_t grownUp = 10, ownHints[] = { 151, 152 }, enemyHint = 153;
    if (level >= grownUp || place == 0)
        return;
    if (place < 0)
        return ShowHint(enemyHint);
    for (const int32_t hint : ownHints)
        ShowHint(hint);
}
