/*
 * Keeps a list of distinct short texts and offers them in turn to the status bar dialog. Add fills
 * the list; Action moves on only when the bar accepts the text at next, and drops a text once its
 * repeats are used up.
 */
#include "present/CPromptMgr.h"

#include "base/NProfiler.h"
#include "dialogs/menu/CFStatusBarDlg.h"
#include "game/cltClient.h"

#include <algorithm>

bool CPromptMgr::Add(const char16_t* text, int32_t repeats, uint32_t colour)
{
    constexpr size_t max = 41, longest = 127;
    if (!text || prompts.size() >= max)
        return false;
    const std::u16string cut = std::u16string(text).substr(0, longest);
    // Compared after the cut, so two texts that differ only beyond 127 characters count as the
    // same.
    if (std::ranges::find(prompts, cut, &Prompt::text) != prompts.end())
        return false;
    prompts.push_back({ .text = cut, .repeats = repeats, .colour = colour });
    return true;
}

void CPromptMgr::Clear()
{
    prompts.clear();
    next = 0;
}

void CPromptMgr::Action()
{
    PROFILE("CPromptMgr::Action");
    auto* const bar = prompts.empty() ? nullptr : pclClient->GetDialog<CFStatusBarDlg>();
    if (!bar || !bar->SetPrompt(prompts[next].text.c_str()))
        return;
    Prompt& shown = prompts[next];
    // The old count is compared: with repeats 2 a text is shown three times, and the third showing
    // erases it. next then already points at its follower.
    if (shown.shown++ >= shown.repeats)
        prompts.erase(prompts.begin() + ptrdiff_t(next));
    else
        next++;
    if (next >= prompts.size())
        next = 0; // at once: who comes now waits until the others have had their turns
}
