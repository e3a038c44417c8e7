/*
 * The table of the championship's fights, page by page. AskForPage and RequestSeat send the
 * requests, and SetFighterPage turns the server's answer into rows for ShowPage. It depends on the
 * application form, whose status decides whether a page is shown.
 */
#include "dialogs/pvp/CFGNGWCMatchDlg.h"

#include "dialogs/pvp/CFGNGWCApplyDlg.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "net/records/Tournaments.h"

const DialogLayout& CFGNGWCMatchDlg::Layout() const
{
    static constexpr auto columns = FightColumns(40, 120, 1785);
    static constexpr auto controls = Controls(4018, columns);
    static constexpr DialogLayout layout = { .file = u"DUI/DATA/GNGWC/DLG_GNGWCMatch.ddf",
        .dialog = u"dialog_GNGWCMatch",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFGNGWCMatchDlg, CFGNGWCMatchDlg::kId);

void CFGNGWCMatchDlg::AskForPage(int32_t wanted) { Send(GAMEMSG_REQUEST_GNGWCFIGHTERINFO, wanted); }
void CFGNGWCMatchDlg::RequestSeat(int32_t fight) { Send(GAMEMSG_REQUEST_GNGWCOBSERVE, fight); }

void CFGNGWCMatchDlg::SetFighterPage(const TournamentFights& told)
{
    // Without the form there is no status to go by, and while that is still kOpen the page is
    // dropped.
    const auto* const form = pclClient->GetDialog<CFGNGWCApplyDlg>();
    if (!form || form->GetStatus() == CFGNGWCApplyDlg::kOpen)
        return;
    // An empty side of a fight gets an empty rank instead of a number beside no name.
    const auto rankOf = [](std::u16string_view fighter, int32_t rank)
    { return fighter.empty() ? std::u16string() : Format(u"%d", rank); };
    std::vector<Fight> fights;
    // An id of 0 marks an unused entry, so a page may have fewer rows than the answer has entries.
    for (const TournamentFight& fight : told.fights)
        if (fight.id != 0)
            fights.push_back({ .first = std::u16string(fight.first),
                .second = std::u16string(fight.second),
                .firstRank = rankOf(fight.first, fight.firstRank),
                .secondRank = rankOf(fight.second, fight.secondRank),
                .id = fight.id,
                .map = fight.map,
                .result = fight.result,
                .isRunning = fight.isRunning != 0 });
    ShowPage(std::move(fights), told.page, told.lastPage);
}
