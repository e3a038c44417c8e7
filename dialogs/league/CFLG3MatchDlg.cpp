/*
 * Asks the server for pages of league fights and for a seat to watch one, and turns each arriving
 * page into rows for the MatchTable base class. The base class decides when to ask, through the
 * two overrides. A page is used only if the apply window exists and its status is past
 * applications.
 */
#include "dialogs/league/CFLG3MatchDlg.h"

#include "dialogs/league/CFLG3ApplyDlg.h"
#include "dialogs/league/LeagueNames.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "net/GameRequest.h"

const DialogLayout& CFLG3MatchDlg::Layout() const
{
    static constexpr auto columns = FightColumns(30, 130, 1370);
    static constexpr auto controls = Controls(3966, columns);
    static constexpr DialogLayout layout = { .file = u"Dui/Data/League3/DLG_LGMatch3.ddf",
        .dialog = u"dialog_LG3Match",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFLG3MatchDlg, CFLG3MatchDlg::kId, SwitchedBy{ LIMIT_LEAGUE3 });

void CFLG3MatchDlg::AskForPage(int32_t wanted) { Send(GAMEMSG_REQUEST_LG3FIGHTERINFO, wanted); }
// The request carries the fight's number in 16 bits, so it has to stay within 32767.
void CFLG3MatchDlg::RequestSeat(int32_t fight) { Send(GAMEMSG_REQUEST_LG3OBSERVE, int16_t(fight)); }

void CFLG3MatchDlg::SetFighterPage(const LeagueFights& told)
{
    const auto* const league = pclClient->GetDialog<CFLG3ApplyDlg>();
    if (!league || league->GetStatus() == CFLG3ApplyDlg::kOpen)
        return;
    std::vector<Fight> fights;
    // Rows whose id or key is below 1 are left out, so the table may get fewer rows than the page
    // holds, or none.
    for (const LeagueFight& fight : told.fights)
        if (fight.id >= 1 && fight.key >= 1)
            fights.push_back({ .first = std::u16string(fight.first),
                .second = std::u16string(fight.second),
                .firstRank = GetClassOf(fight.first, fight.firstClass),
                .secondRank = GetClassOf(fight.second, fight.secondClass),
                .id = fight.id,
                .map = fight.map,
                .result = fight.result,
                .isRunning = fight.isRunning != 0 });
    ShowPage(std::move(fights), told.page, told.lastPage);
}
