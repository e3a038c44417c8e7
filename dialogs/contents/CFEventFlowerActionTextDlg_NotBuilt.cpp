/*
 * Each method passes its own name to NOT_BUILT; no text is kept between the calls.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFEventFlowerActionTextDlg.h"

void CFEventFlowerActionTextDlg::AppendText(const char16_t*) { NOT_BUILT("CFEventFlowerActionTextDlg::AppendText"); }
void CFEventFlowerActionTextDlg::ClearText() { NOT_BUILT("CFEventFlowerActionTextDlg::ClearText"); }
int32_t CFEventFlowerActionTextDlg::CountLetters() const
{
    // The count is whatever NOT_BUILT returns, converted to int32_t.
    return NOT_BUILT("CFEventFlowerActionTextDlg::CountLetters");
}
