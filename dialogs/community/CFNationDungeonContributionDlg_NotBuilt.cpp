/*
 * Gives the setters for the dungeon, the title and the two rankings bodies that only pass their
 * own names to NOT_BUILT. The parameters have no names because no body reads them.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFNationDungeonContributionDlg.h"

void CFNationDungeonContributionDlg::SetDungeon(int32_t, int32_t, int32_t, bool)
{
    NOT_BUILT("CFNationDungeonContributionDlg::SetDungeon");
}
void CFNationDungeonContributionDlg::SetTitle(const char16_t*)
{
    NOT_BUILT("CFNationDungeonContributionDlg::SetTitle");
}
void CFNationDungeonContributionDlg::SetGuildRanking(const cltMsg&)
{
    NOT_BUILT("CFNationDungeonContributionDlg::SetGuildRanking");
}
void CFNationDungeonContributionDlg::SetPersonRanking(const cltMsg&)
{
    NOT_BUILT("CFNationDungeonContributionDlg::SetPersonRanking");
}
