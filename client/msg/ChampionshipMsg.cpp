// The championship, round by round.
#include "client/msg/ClientMsgMap.h"
#include "client/msg/CompetitionNews.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "dialogs/pvp/CFGNGWCApplyDlg.h"
#include "dialogs/pvp/CFGNGWCMatchDlg.h"
#include "dialogs/pvp/CFGNGWCVsDlg.h"
#include "dialogs/pvp/CFGNGWCWinnerDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "net/MsgRecords.h"

// Leads the player through the championship as the server reports it. The status decides whether
// the menu button is marked and the application form opened, or the button cleared and the windows
// closed. Pairings, fight tables and the winner each come in a message of their own and have their
// own window, and the two observer messages go to helpers that are told which competition is
// meant.
ON_GAMEMSG(GAMEMSG_RESPONSE_GNGWCSTATUS)
{
    constexpr int32_t opens = 1, ends = 11, closed = 12;
    auto told = msg.Body<ChampionshipStatus>();
    const cltCharClient* const self = FindOwnChar();
    if (!told || !self || !IsInGame())
        return;
    if (told->status == ends || told->status == closed)
    {
        MarkMenu({ kChampionsButton }, false);
        // The winner's window is not among them and stays open.
        for (const WindowId dialog : { CFGNGWCApplyDlg::kId, CFGNGWCMatchDlg::kId, CFGNGWCVsDlg::kId })
            CloseDialog(dialog);
        return;
    }
    if (told->status < opens || told->status > CFGNGWCApplyDlg::kPause)
        return;
    // Every status from 1 to kOpen reaches the form as kOpen, and each such message adds the news
    // again.
    if (told->status <= CFGNGWCApplyDlg::kOpen)
    {
        AddNews(NotifyText(1000));
        told->status = CFGNGWCApplyDlg::kOpen;
    }
    MarkMenu({ kChampionsButton });
    const bool isAway = self->IsOnMapWithFlag(); // he can apply when he is back
    // The form gets the status in both cases, hidden or not.
    if (auto* const form = isAway ? OpenHidden<CFGNGWCApplyDlg>() : GetOrOpenDialog<CFGNGWCApplyDlg>())
        form->SetStatus(*told);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GNGWCMATCHINFO)
{
    const auto match = msg.Body<TournamentMatch>();
    // ShowMatch comes before the test for the versus window, so the match is passed on even when
    // that window is already there and stays unchanged.
    if (!match || !ShowMatch(*match) || GetDialog<CFGNGWCVsDlg>())
        return;
    auto* const versus = GetOrOpenDialog<CFGNGWCVsDlg>();
    if (!versus)
        return;
    versus->ShowVersus(match->firstRank, match->secondRank, std::u16string(match->first).c_str(),
        std::u16string(match->second).c_str());
    // Only the height changes: with the lower edge at 300, the notice starts at 300.
    if (auto* const notice = GetDialog<CFNotifyMsgDlg>())
        notice->SetPosition(notice->GetX(), versus->GetRect().bottom); // both can be read
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GNGWCFIGHTERINFO)
{
    const auto fights = msg.Body<TournamentFights>();
    if (auto* const table = fights ? GetOrOpenDialog<CFGNGWCMatchDlg>() : nullptr)
        table->SetFighterPage(*fights);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GNGWCWINNERINFO)
{
    const std::u16string name(FieldText(msg.Records<char16_t>(0, 24)));
    if (auto* const window = !name.empty() ? GetOrOpenDialog<CFGNGWCWinnerDlg>() : nullptr)
        window->ShowWinner(name.c_str());
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GNGWCOBSERVE)
{
    if (const auto offer = msg.Body<TournamentOffer>())
        OfferSeat(*offer, CFReservationObserveDlg::kChampions);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GNGWCRESERVATIONOBSERVE)
{
    if (const auto offer = msg.Body<TournamentOffer>())
        ShowReservation(*offer, CFReservationObserveDlg::kChampions);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GNGWCAPPLYNUM)
{
    if (const auto count = msg.Body<int32_t>())
        ShowLine(NotifyText(389).WithValues(*count));
}
