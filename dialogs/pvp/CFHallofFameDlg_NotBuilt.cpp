/*
 * Gives the tab switch and the message handlers of this dialog bodies that do one thing: pass
 * their own qualified name to NOT_BUILT. The parameters stay unnamed because no body reads them,
 * so a cltMsg handed in here changes no state of the dialog. Each name is a hand-written string
 * and must follow when a method is renamed.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFHallofFameDlg.h"

void CFHallofFameDlg::SelectTab(int32_t) { NOT_BUILT("CFHallofFameDlg::SelectTab"); }
void CFHallofFameDlg::OnLeagueRankList(const cltMsg&) { NOT_BUILT("CFHallofFameDlg::OnLeagueRankList"); }
void CFHallofFameDlg::OnWeeklyTournamentRecord(const cltMsg&)
{
    NOT_BUILT("CFHallofFameDlg::OnWeeklyTournamentRecord");
}
void CFHallofFameDlg::OnFamePointList(const cltMsg&) { NOT_BUILT("CFHallofFameDlg::OnFamePointList"); }
void CFHallofFameDlg::OnServerFightResultList(const cltMsg&) { NOT_BUILT("CFHallofFameDlg::OnServerFightResultList"); }
void CFHallofFameDlg::OnTeamLeagueResult(const cltMsg&) { NOT_BUILT("CFHallofFameDlg::OnTeamLeagueResult"); }
void CFHallofFameDlg::OnBattleGroundRank(const cltMsg&) { NOT_BUILT("CFHallofFameDlg::OnBattleGroundRank"); }
void CFHallofFameDlg::OnPopStageRank(const cltMsg&) { NOT_BUILT("CFHallofFameDlg::OnPopStageRank"); }
void CFHallofFameDlg::OnBattleFieldRank(const cltMsg&) { NOT_BUILT("CFHallofFameDlg::OnBattleFieldRank"); }
void CFHallofFameDlg::OnBattleFieldRankDetail(const cltMsg&) { NOT_BUILT("CFHallofFameDlg::OnBattleFieldRankDetail"); }
