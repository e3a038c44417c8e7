/*
 * Each method passes its own name to NOT_BUILT, and none reads its arguments. Names, scores and
 * marks are set by separate calls that share no state here.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFWorldCupEventScoreDlg.h"

void CFWorldCupEventScoreDlg::SetPlayers(const char16_t*, const char16_t*, int32_t)
{
    NOT_BUILT("CFWorldCupEventScoreDlg::SetPlayers");
}
void CFWorldCupEventScoreDlg::SetScores(int32_t, int32_t) { NOT_BUILT("CFWorldCupEventScoreDlg::SetScores"); }
void CFWorldCupEventScoreDlg::SetGoalMarks(int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFWorldCupEventScoreDlg::SetGoalMarks");
}
