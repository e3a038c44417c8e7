/*
 * Each method passes its own name to NOT_BUILT, and none reads or changes a member.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFEventFishGaugeDlg.h"

void CFEventFishGaugeDlg::SetPaused(bool) { NOT_BUILT("CFEventFishGaugeDlg::SetPaused"); }
void CFEventFishGaugeDlg::OnSpaceKey() { NOT_BUILT("CFEventFishGaugeDlg::OnSpaceKey"); }
// The result of NOT_BUILT has to convert to bool here.
bool CFEventFishGaugeDlg::IsGaugeActive() const { return NOT_BUILT("CFEventFishGaugeDlg::IsGaugeActive"); }
