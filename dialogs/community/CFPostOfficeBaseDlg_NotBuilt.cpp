#include "core/NotBuilt.h"
#include "dialogs/community/CFPostOfficeBaseDlg.h"

void CFPostOfficeBaseDlg::OpenForName(const char16_t*) { NOT_BUILT("CFPostOfficeBaseDlg::OpenForName"); }
