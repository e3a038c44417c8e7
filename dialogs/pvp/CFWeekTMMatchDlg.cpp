/*
 * Feeds the weekly tournament's matches to the table it inherits. AskForPage requests a page by
 * number; SetFighterPage turns such a page into rows and hands them to ShowPage. RequestSeat asks
 * to watch a fight.
 */
#include "dialogs/pvp/CFWeekTMMatchDlg.h"

#include "dialogs/league/LeagueNames.h"
#include "dialogs/pvp/CFWeekTMApplyDlg.h"
#include "dialogs/pvp/RankBoard.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "net/GameRequest.h"
#include "net/records/Tournaments.h"

const DialogLayout& CFWeekTMMatchDlg::Layout() const
{
    static constexpr auto columns = FightColumns(50, 110, 1370);
    static constexpr auto controls = Controls(3997, columns);
    static constexpr DialogLayout layout = { .file = u"DUI/DATA/FWeekTM/DLG_FWeekTMMatch.ddf",
        .dialog = u"dialog_WeekTMMatch",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFWeekTMMatchDlg, CFWeekTMMatchDlg::kId, SwitchedBy{ LIMIT_WEEKEND });

void CFWeekTMMatchDlg::AskForPage(int32_t wanted) { Send(GAMEMSG_REQUEST_WTMFIGHTERINFO, wanted); }
void CFWeekTMMatchDlg::RequestSeat(int32_t fight) { Send(GAMEMSG_REQUEST_WTMOBSERVE, fight); }

// Where the servers meet, it matters from which one a fighter comes.
static std::u16string OriginOf(std::u16string_view fighter, int32_t leagueClass, int32_t server)
{
    // A server below 1 names none, so the class is shown even where several servers meet.
    if (!pclClient->HasServerAttribute(kServerSeveralServers) || server < 1)
        return GetClassOf(fighter, leagueClass);
    // An empty place in a match gets no origin, or a server would stand beside nobody.
    return fighter.empty() ? std::u16string() : NameOfServer(server);
}

void CFWeekTMMatchDlg::SetFighterPage(const WeeklyFights& told)
{
    const auto* const form = pclClient->GetDialog<CFWeekTMApplyDlg>();
    // A page is dropped while the form does not exist or still stands at kOpen.
    if (!form || form->GetStatus() == CFWeekTMApplyDlg::kOpen)
        return;
    // The column holds servers or classes, so its title goes by the same attribute as OriginOf.
    SetRankTitle(InterfaceText(pclClient->HasServerAttribute(kServerSeveralServers) ? 198 : 1370).Get());
    std::vector<Fight> fights;
    // Fights and servers belong together by index. Empty rows are passed on too, so the page keeps
    // its full length.
    for (size_t i = 0; i < TournamentFights::kRows; i++)
    {
        const TournamentFight& fight = told.table.fights[i];
        fights.push_back({ .first = std::u16string(fight.first),
            .second = std::u16string(fight.second),
            .firstRank = OriginOf(fight.first, fight.firstRank, told.servers[i].first),
            .secondRank = OriginOf(fight.second, fight.secondRank, told.servers[i].second),
            .id = fight.id,
            .map = fight.map,
            .result = fight.result,
            .isRunning = fight.isRunning != 0 });
    }
    ShowPage(std::move(fights), told.table.page, told.table.lastPage);
}
