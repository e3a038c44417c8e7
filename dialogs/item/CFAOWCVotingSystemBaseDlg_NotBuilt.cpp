/*
 * The one method here does nothing but hand its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFAOWCVotingSystemBaseDlg.h"

void CFAOWCVotingSystemBaseDlg::OnVoteResult() { NOT_BUILT("CFAOWCVotingSystemBaseDlg::OnVoteResult"); }
