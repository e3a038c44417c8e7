/*
 * SetTickets reads neither record nor count and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFTicketDlg.h"

void CFTicketDlg::SetTickets(const void*, int32_t) { NOT_BUILT("CFTicketDlg::SetTickets"); }
