/*
 * Four methods of the election window whose bodies only pass their own names to NOT_BUILT; their
 * parameters are unnamed and unused.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFEmperorVoteDlg.h"

void CFEmperorVoteDlg::SetPhase(int32_t) { NOT_BUILT("CFEmperorVoteDlg::SetPhase"); }
void CFEmperorVoteDlg::SetPage(int32_t, int32_t) { NOT_BUILT("CFEmperorVoteDlg::SetPage"); }
void CFEmperorVoteDlg::SetCandidates(const void*) { NOT_BUILT("CFEmperorVoteDlg::SetCandidates"); }
void CFEmperorVoteDlg::SetElectionInfo(const cltMsg&) { NOT_BUILT("CFEmperorVoteDlg::SetElectionInfo"); }
