/*
 * Gives SetWarState a body that only passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFNationWarStatusBaseDlg.h"

void CFNationWarStatusBaseDlg::SetWarState(const NationWarState&)
{
    NOT_BUILT("CFNationWarStatusBaseDlg::SetWarState");
}
