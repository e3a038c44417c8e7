#include "core/NotBuilt.h"
#include "dialogs/event/CFTrainingLevelDlg.h"

void CFTrainingLevelDlg::SetLevel(int32_t) { NOT_BUILT("CFTrainingLevelDlg::SetLevel"); }
void CFTrainingLevelDlg::Reposition() { NOT_BUILT("CFTrainingLevelDlg::Reposition"); }
