/*
 * Reports through NOT_BUILT when the supper notice is to start.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseSupperNoticeDlg.h"

void CFHouseSupperNoticeDlg::StartSupperNotice(int32_t, uint32_t, int32_t)
{
    NOT_BUILT("CFHouseSupperNoticeDlg::StartSupperNotice");
}
