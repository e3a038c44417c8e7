/*
 * Each method passes its own name to NOT_BUILT. Nothing is remembered between StartSelection,
 * StopSelection and GetSelection here.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFWorldCupEventSelectPosDlg.h"

void CFWorldCupEventSelectPosDlg::StartSelection(bool) { NOT_BUILT("CFWorldCupEventSelectPosDlg::StartSelection"); }
void CFWorldCupEventSelectPosDlg::StopSelection() { NOT_BUILT("CFWorldCupEventSelectPosDlg::StopSelection"); }
void CFWorldCupEventSelectPosDlg::SetPositionScores(const int32_t*, bool)
{
    NOT_BUILT("CFWorldCupEventSelectPosDlg::SetPositionScores");
}
int32_t CFWorldCupEventSelectPosDlg::GetSelection() const
{
    // The selection is whatever NOT_BUILT returns, converted to int32_t.
    return NOT_BUILT("CFWorldCupEventSelectPosDlg::GetSelection");
}
