#include "core/NotBuilt.h"
#include "dialogs/world/CFRightMouseMenuDlg.h"

void CFRightMouseMenuDlg::OpenForChar(int32_t, int32_t, int32_t, int32_t, bool)
{
    NOT_BUILT("CFRightMouseMenuDlg::OpenForChar");
}
void CFRightMouseMenuDlg::OpenForHousingChar(int32_t, int32_t, int32_t, int32_t, int32_t, bool)
{
    NOT_BUILT("CFRightMouseMenuDlg::OpenForHousingChar");
}
