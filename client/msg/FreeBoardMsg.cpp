/*
 * Takes in what the server says about the free board. An answer to the player's own action plays a
 * sound, shows a line and makes an open board renew itself; news runs as prompts, and other pages
 * go to the board if its window exists.
 */
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFFreeBoardDlg.h"
#include "game/PlayerNews.h"
#include "present/CPromptMgr.h"

ON_GAMEMSG(GAMEMSG_RESPONSE_BOARDLIST)
{
    constexpr int32_t doneTexts[] = { 1757, 1762, 1758 }, repeats = 2; // posted, deleted, changed
    constexpr uint32_t grey = 0xFFC8C8C8;
    constexpr int16_t done = 4;
    const auto page = msg.Body<BoardPage>();
    if (!page)
        return;
    // The three kinds must stay consecutive and in the order of doneTexts, since the distance from
    // kPosted is the index.
    if (page->kind >= BoardPage::kPosted && page->kind <= BoardPage::kChanged)
    {
        QueueEffectSound(done);
        ShowLine(NotifyText(doneTexts[page->kind - BoardPage::kPosted]), kLineRed);
        if (auto* const board = GetDialog<CFFreeBoardDlg>())
            board->Renew();
    }
    else if (page->kind == BoardPage::kNews)
    {
        // A post without a person's id is skipped, so unfilled places of the page bring no prompt.
        for (const BoardPost& post : page->posts)
            if (post.personId.value > 0)
                GetPrompts().Add(Format(u"%s[%s]", post.text, post.writer).c_str(), repeats, grey);
    }
    else if (auto* const board = GetDialog<CFFreeBoardDlg>())
        board->SetPage(*page);
}
