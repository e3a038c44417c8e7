/*
 * Gives the cube window's answer handlers, StartSpin and IsBusy bodies that only name themselves
 * to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFCubeDlg.h"

void CFCubeDlg::OnAutoSearchAnswer(const cltMsg&) { NOT_BUILT("CFCubeDlg::OnAutoSearchAnswer"); }
void CFCubeDlg::StartSpin() { NOT_BUILT("CFCubeDlg::StartSpin"); }
void CFCubeDlg::OnResultAnswer(const cltMsg&) { NOT_BUILT("CFCubeDlg::OnResultAnswer"); }
bool CFCubeDlg::IsBusy() const { return NOT_BUILT("CFCubeDlg::IsBusy"); }
