// Events that lead through phases: flowers, fishing, the quiz of yes and no.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/event/CFEventOXQuizApplyDlg.h"
#include "dialogs/event/CFEventOXQuizChatDlg.h"
#include "dialogs/event/FEventContentsAlarmDlg.h"
#include "dialogs/event/FEventContentsDashBoardDlg.h"
#include "dialogs/event/FEventContentsRankListDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/event/cltEventContentsFishManagerClient.h"
#include "game/event/cltEventContentsOXQuizManagerClient.h"
#include "game/event/cltEventFlowerActionManagerClient.h"
#include "net/records/EventContents.h"

// Only the low byte of the content picks the manager: 0x0103 & 0xFF is 3, the same event as plain
// 3. The result can be null, so callers test it before use.
static cltEventContentsManagerClient* FindEvent(int32_t content)
{
    return cltEventContentsManagerClient::Find(content & 0xFF);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_EVENTCONTENTS_APPLY)
{
    enum
    {
        kTakesPart = 1,
        kRefused = 2,
    };
    const auto answer = msg.Body<EventContentsAnswer>();
    // A missing answer gives the same empty slot as one that names nobody, so the single test of
    // character below covers both cases.
    const CharSlot slot = answer ? FindCharSlot(answer->charId) : CharSlot();
    cltCharClient* const character = slot ? GetCharManager().GetChar(slot) : nullptr;
    if (!character)
        return;
    // The answer may concern somebody else in view. His record is updated all the same, but the
    // lines on the screen are kept for the player's own slot.
    if (answer->result == kTakesPart)
    {
        if (slot == kOwnSlot)
            ShowLine(NotifyText(3206), kLineRed);
        character->GetEventContents().type = answer->content;
        character->GetEventContents().part = EventContentsPart::kApplied;
    }
    else if (answer->result == kRefused && slot == kOwnSlot)
        ShowLine(InterfaceText(6086));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_EVENTCONTENTS_STATUS)
{
    const auto news = msg.Body<EventContentsPhase>();
    if (auto* const event = news ? FindEvent(news->content) : nullptr)
        event->OnPhase(*news);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_EVENTCONTENTS_CHARSTATUS)
{
    const auto news = msg.Body<EventContentsPart>();
    cltCharClient* const self = FindOwnChar();
    if (!news || !self)
        return;
    // The event's manager hears of the change first, while the character's record still holds the
    // old part and team. Swapping the two steps would show it the new values.
    if (auto* const event = FindEvent(news->content))
        event->OnOwnPart(*news);
    auto& own = self->GetEventContents();
    // Taking no part resets the whole record: team becomes 255 and the other fields fall back to
    // their defaults. Both quiz windows close, and the early return keeps the assignments below
    // from filling the record again.
    if (news->part == EventContentsPart::kNone)
    {
        own = { .team = 255 };
        CloseDialog(CFEventOXQuizApplyDlg::kId);
        CloseDialog(CFEventOXQuizChatDlg::kId);
        return;
    }
    own.type = news->content;
    own.part = news->part;
    own.team = news->team;
}

MANAGER_READS(GAMEMSG_RESPONSE_EVENTFLOWERACTION_STATUS, FlowerEvent, OnStatus);
MANAGER_READS(GAMEMSG_RESPONSE_EVENFISH_STATUS, FishEvent, OnStatus);
MANAGER_READS(GAMEMSG_RESPONSE_EVENOXQUIZ_STATUS, OXEvent, OnStatus);

ON_GAMEMSG(GAMEMSG_RESPONSE_EVENTCONTENTS_GIVEUP)
{
    const auto request = msg.Body<EventContentsGiveUp>(); // sent back
    // Reasons run from 0 to 2, and a value outside that range is dropped before a title is chosen.
    if (!request || request->reason < 0 || request->reason > 2)
        return;
    // Reason 0 has its own title, 3396, while 1 and 2 share 1753. The chat line further down is
    // written even if there is no notice window.
    const TextId title = InterfaceText(request->reason == 0 ? 3396 : 1753);
    if (auto* const notice = GetDialog<CFNotifyMsgDlg>())
        notice->ShowText(title.Get(), MessageBoxText(1403).Get());
    AddChatMessage(title.Get(), MessageBoxText(1403).Get(), 0);
}

// --- Boards ----------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_EVENTCONTENTS_RANKLIST)
{
    const auto ranks = msg.Body<EventContentsRanks>();
    // The first kind decides for the whole list, and only 1 and 3 are shown. The test comes before
    // the window is fetched, so another kind does not open it.
    if (!ranks || (ranks->kinds[0] != 1 && ranks->kinds[0] != 3))
        return;
    if (auto* const dialog = GetOrOpenDialog<FEventContentsRankListDlg>())
    {
        dialog->SetRankList(*ranks);
        dialog->Show();
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_EVENTCONTENTS_DASHBOARD)
{
    const auto board = msg.Body<EventContentsBoard>();
    // The condition covers both the body and its first kind, so a board of another kind yields
    // null here and opens no window.
    if (auto* const dialog = board && board->kinds[0] == 1 ? GetOrOpenDialog<FEventContentsDashBoardDlg>() : nullptr)
        dialog->SetDashBoard(*board);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_EVENTCONTENTS_ALARM)
{
    enum
    {
        kFound = 5,
        kOut = 6,
    };
    const auto alarm = msg.Body<EventContentsAlarm>();
    // Three things must fit before the window is opened: the body is there, the content is 1, and
    // the state is kFound or kOut.
    if (!alarm || alarm->content != 1 || (alarm->state != kFound && alarm->state != kOut))
        return;
    const std::u16string name(alarm->name);
    if (auto* const dialog = GetOrOpenDialog<FEventContentsAlarmDlg>())
    {
        dialog->SetAlarm(name, alarm->state == kOut);
        dialog->Show();
    }
    // Both states show the window, but only kOut goes into the news as well. This stands outside
    // the window's block, so the news appears even when no window could be had.
    if (alarm->state == kOut)
        AddNews(InterfaceText(6087).With(u"CharName", name), -1);
}
