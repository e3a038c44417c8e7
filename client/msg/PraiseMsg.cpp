// Presents, prizes and highest levels: each has a window of its own.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/mercenary/CFCongratulationMaxLevelDlg.h"
#include "dialogs/mercenary/CFNotifyCongratulationDlg.h"
#include "game/PlayerNews.h"
#include "net/records/Praises.h"

ON_GAMEMSG(GAMEMSG_RESPONSE_EVENT_QUESTATTENDENCE)
{
    const auto gift = msg.Body<TimeGift>();
    // A gift with no minutes opens no window at all.
    if (auto* const dialog = gift && gift->minutes > 0 ? GetOrOpenDialog<CFNotifyCongratulationDlg>() : nullptr)
        dialog->ShowTimeGift(gift->minutes, gift->item, gift->count);
}
// Both messages carry a TimeGift, so one handler does for the two.
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_EVENT_TIMEGIFTNOTIFY, GAMEMSG_RESPONSE_EVENT_QUESTATTENDENCE);

ON_GAMEMSG(GAMEMSG_RESPONSE_ITSWINNERINFO)
{
    const auto news = msg.Body<WinnerItem>();
    if (auto* const dialog = news ? GetOrOpenDialog<CFNotifyCongratulationDlg>() : nullptr)
        dialog->ShowWinnerItem(*news);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CONGRATULATIONMAXLEVEL)
{
    const auto news = msg.Body<HighestLevel>();
    // Outside the game the news is dropped, and the window isn't even created.
    auto* const dialog = news && IsInGame() ? GetOrOpenDialog<CFCongratulationMaxLevelDlg>() : nullptr;
    // The temporary string lives until the call returns, so Show must copy the name if it needs it
    // longer.
    if (dialog)
        dialog->Show(news->charId, std::u16string(news->name).c_str(), news->level);
}
