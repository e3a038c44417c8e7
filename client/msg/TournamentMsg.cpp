// The weekly tournament and its relay between the servers.
#include "client/msg/ClientMsgMap.h"
#include "client/msg/CompetitionNews.h"
#include "dialogs/community/CFCelebrateMsgDlg.h"
#include "dialogs/pvp/CFWeekTMApplyDlg.h"
#include "dialogs/pvp/CFWeekTMItsRelayDlg.h"
#include "dialogs/pvp/CFWeekTMMatchDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/common/CommonTexts.h"

#include <algorithm>
#include <bit>

// Guides the player through the weekly tournament and its relay. Both status messages go through
// HearStatus, which marks the menu and opens the form in phases 1 to 5, clears up in phases 10 and
// 11, and does nothing in others. Limits arrive before the status and may open the form first.
// While the player is on a battleground the form is opened hidden. Fights, offers to watch and
// winners go on to windows and helpers of their own.
enum Phase : int32_t
{
    kOpens = 1,
    kLastRound = 5,
    kEnds = 10,
    kClosed = 11,
};

static bool IsAway(const cltCharClient& self) { return self.GetStatus().Test(cltCharStatus::Battleground); }

template <class Form>
static Form* OpenForm() // who is away finds it when he is back
{
    // Without an own character the player does not count as away, and the form opens in the usual
    // way.
    const cltCharClient* const self = FindOwnChar();
    return self && IsAway(*self) ? OpenHidden<Form>() : pclClient->GetOrOpenDialog<Form>();
}

// The form, when the news are for it; it closes when all is over. He hears them while he still enters the game, too.
template <class Form>
static Form* HearStatus(const TournamentStatus& told, MenuButton menuButton)
{
    cltCharClient* const self = FindOwnChar();
    if (!self)
        return nullptr;
    // Both statuses clear the league entry, the menu button and the form, so it does no harm if
    // one follows the other.
    if (told.status == kEnds || told.status == kClosed)
    {
        self->SetLeagueEntry(0);
        MarkMenu({ menuButton }, false);
        pclClient->CloseDialog(Form::kId);
        return nullptr;
    }
    // Statuses 6 to 9 change nothing. The null returned is the same as at the end, so a caller
    // that must tell them apart has to look at the status itself.
    if (told.status < kOpens || told.status > kLastRound)
        return nullptr;
    // Only statuses up to the form's kOpen bring a line of news; later rounds just mark the menu
    // and open the form. On a battleground the player gets a red line instead of the invitation.
    if (told.status <= Form::kOpen)
    {
        if (IsAway(*self))
            ShowLine(texts::NotInHere, kLineRed);
        else
            AddNews(NotifyText(487));
    }
    MarkMenu({ menuButton });
    return OpenForm<Form>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_WTMSTATUS)
{
    const auto told = msg.Body<TournamentStatus>();
    if (!told)
        return;
    // Null may also mean a status between rounds or no own character, so the match table closes
    // only from kEnds on. Status 7, for example, leaves it open.
    if (auto* const form = HearStatus<CFWeekTMApplyDlg>(*told, kWeekendButton))
        form->SetStatus(*told);
    else if (told->status >= kEnds)
        CloseDialog(CFWeekTMMatchDlg::kId);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ITSWTMSTATUS)
{
    constexpr int32_t system = 7;
    auto told = msg.Body<TournamentStatus>();
    auto* const form = told ? HearStatus<CFWeekTMItsRelayDlg>(*told, kRelayButton) : nullptr;
    if (!form)
        return;
    // HearStatus has already judged the status as it was sent. From here on any earlier status
    // counts as kOpen, so the form never sees a lower one and the news below appears for those as
    // well.
    told->status = std::max<int32_t>(told->status, CFWeekTMItsRelayDlg::kOpen);
    if (told->status == CFWeekTMItsRelayDlg::kOpen)
        AddNews(InterfaceText(2672), system);
    form->SetStatus(*told);
}

// They come before the status that opens the form.
template <class Form>
static void HearLimits(const cltMsg& msg, MenuButton menuButton)
{
    const auto limits = msg.Body<TournamentLimits>();
    if (!limits)
        return;
    // The menu is marked here already, as the status that would do it has yet to come.
    MarkMenu({ menuButton });
    if (auto* const form = OpenForm<Form>())
        form->SetLimits(*limits);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_WTMLIMIT) { HearLimits<CFWeekTMApplyDlg>(msg, kWeekendButton); }
ON_GAMEMSG(GAMEMSG_RESPONSE_ITSWTMLIMIT) { HearLimits<CFWeekTMItsRelayDlg>(msg, kRelayButton); }

// --- Fights ----------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_WTMMATCHINFO)
{
    if (const auto match = msg.Body<TournamentMatch>())
        ShowMatch(*match);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_WTMFIGHTERINFO)
{
    const auto fights = msg.Body<WeeklyFights>();
    // The table opens when fights arrive, and the status handler closes it at the end of the
    // tournament.
    if (auto* const table = fights ? GetOrOpenDialog<CFWeekTMMatchDlg>() : nullptr)
        table->SetFighterPage(*fights);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_WTMOBSERVE)
{
    if (const auto offer = msg.Body<TournamentOffer>())
        OfferSeat(*offer, CFReservationObserveDlg::kWeekly);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_WTMRESERVATIONOBSERVE)
{
    if (const auto offer = msg.Body<TournamentOffer>())
        ShowReservation(*offer, CFReservationObserveDlg::kWeekly);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_WTMWINNERINFO)
{
    const auto told = msg.Body<TournamentWinner>();
    if (!told)
        return;
    // The placeholder kNobody becomes an empty text, so that the choice below treats it like a
    // missing title, guild or name.
    const auto known = [](const auto& field)
    {
        const std::u16string text(field);
        return text == kNobody ? u"" : text;
    };
    const std::u16string title = known(told->title), guild = known(told->guild), name = known(told->name);
    // The prize arrives as raw data of the same size as cltItem; bit_cast does not compile if the
    // sizes differ.
    const auto prize = std::bit_cast<cltItem>(told->prize);
    // Title and guild give text 2685, a title alone 2684, a guild alone 1748, and neither 1825.
    // All values are passed below in each case, with empty texts for what is missing.
    const TextId text = InterfaceText(!title.empty() ? (!guild.empty() ? 2685 : 2684) : !guild.empty() ? 1748 : 1825);
    if (auto* const window = GetOrOpenDialog<CFCelebrateMsgDlg>())
        window->AddMessage({ .person = name,
            .text = text.With(u"title", title, u"guildname", guild, u"name", name, u"itemname", ItemName(prize),
                u"$num", prize.count, u"itemname2", ItemName({ told->otherItem }), u"$num2", told->otherCount),
            .item = prize });
}
