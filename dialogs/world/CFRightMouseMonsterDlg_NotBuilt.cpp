#include "core/NotBuilt.h"
#include "dialogs/world/CFRightMouseMonsterDlg.h"

void CFRightMouseMonsterDlg::Open(int32_t, int32_t, int32_t, bool) { NOT_BUILT("CFRightMouseMonsterDlg::Open"); }
void CFRightMouseMonsterDlg::OpenInHouse(int32_t, int32_t, int32_t, int32_t, bool)
{
    NOT_BUILT("CFRightMouseMonsterDlg::OpenInHouse");
}
