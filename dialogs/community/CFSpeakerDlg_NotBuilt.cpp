/*
 * Defines one ShowSpeaker whose body is just the NOT_BUILT mark.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFSpeakerDlg.h"

void CFSpeakerDlg::ShowSpeaker(int32_t, const char16_t*, const char16_t*, int32_t, int32_t)
{
    NOT_BUILT("CFSpeakerDlg::ShowSpeaker");
}
