/*
 * Defines a SetMissions and a ShowLines that only pass their own names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFMaxLevelIndunMissionLineDlg.h"

void CFMaxLevelIndunMissionLineDlg::SetMissions(const void*)
{
    NOT_BUILT("CFMaxLevelIndunMissionLineDlg::SetMissions");
}
void CFMaxLevelIndunMissionLineDlg::ShowLines(const cltMsg&) { NOT_BUILT("CFMaxLevelIndunMissionLineDlg::ShowLines"); }
