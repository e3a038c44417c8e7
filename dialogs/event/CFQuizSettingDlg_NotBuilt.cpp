/*
 * The quiz desk's AddAnswer and ClearAnswers, each just a NOT_BUILT call with its name.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFQuizSettingDlg.h"

void CFQuizSettingDlg::AddAnswer(const char16_t*, const char16_t*, int32_t)
{
    NOT_BUILT("CFQuizSettingDlg::AddAnswer");
}
void CFQuizSettingDlg::ClearAnswers() { NOT_BUILT("CFQuizSettingDlg::ClearAnswers"); }
