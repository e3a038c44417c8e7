#include "present/HintLine.h"

#include "game/cltClient.h"
#include "game/common/LineColour.h"
#include "game/common/Texts.h"
#include "present/cltTextMotion.h"

#include <algorithm>

void ShowHint(int32_t text)
{
    static struct
    {
        int32_t text;
        uint32_t pause, next; // client clock
    } hints[] = { { 151, 60'000, 0 }, { 152, 60'000, 0 }, { 153, 300'000, 0 } };
    auto* const hint = std::ranges::find_if(hints, [&](const auto& one) { return one.text == text; });
    cltTextMotion* const lines = pclClient->GetTextMotion();
    const uint32_t now = pclClient->GetClock();
    if (hint == std::end(hints) || !lines || now < hint->next)
        return;
    hint->next = now + hint->pause;
    lines->SetLineforText(GetText_TextmgrGlobal(text), kLineGold);
}
