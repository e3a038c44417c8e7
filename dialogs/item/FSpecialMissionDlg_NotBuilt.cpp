/*
 * Each of these two methods only hands its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/FSpecialMissionDlg.h"

void FSpecialMissionDlg::SetNpcEntry(int32_t, int32_t) { NOT_BUILT("FSpecialMissionDlg::SetNpcEntry"); }
void FSpecialMissionDlg::RemoveNpc(int32_t) { NOT_BUILT("FSpecialMissionDlg::RemoveNpc"); }
