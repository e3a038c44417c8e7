/*
 * Registers the sample dialog under its window number, so that the dialog manager can make it by
 * id.
 */
#include "ui/ScriptSampleDlg.h"

REGISTER_DIALOG(ScriptSampleDlg, ScriptSampleDlg::kId);
