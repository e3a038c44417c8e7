/*
 * Defines the page control's methods as calls of NOT_BUILT with a label for each, and its
 * constructor as the default one. The parameters are unnamed, so these bodies record no page id,
 * and no dialog is opened, shown or closed by them.
 */
#include "core/NotBuilt.h"
#include "ui/CDUIControl.h"
#include "ui/CDUIPageControl.h"

CDUIPageControl::CDUIPageControl() = default;
bool CDUIPageControl::AddPage(int32_t, int32_t, CDUIDialog*) { return NOT_BUILT("add page of page control"); }
int32_t CDUIPageControl::GetCurrentPageIndex() const { return NOT_BUILT("get current page index of page control"); }
void CDUIPageControl::SelectPage(int32_t) { NOT_BUILT("select page of page control"); }
void CDUIPageControl::ClosePages() { NOT_BUILT("close pages of page control"); }
void CDUIPageControl::Close() { NOT_BUILT("close of page control"); }
void CDUIPageControl::Show() { NOT_BUILT("show of page control"); }
void CDUIPageControl::Hide() { NOT_BUILT("hide of page control"); }
CDialogInterface* CDUIPageControl::CreatePage(int32_t) { return NOT_BUILT("create page of page control"); }
