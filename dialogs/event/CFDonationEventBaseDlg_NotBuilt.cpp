/*
 * Holds four methods of the donation window that only pass their own names to NOT_BUILT; the
 * message given to OnPageRank is not read.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFDonationEventBaseDlg.h"

void CFDonationEventBaseDlg::OnItemList() { NOT_BUILT("CFDonationEventBaseDlg::OnItemList"); }
void CFDonationEventBaseDlg::OnMyRank() { NOT_BUILT("CFDonationEventBaseDlg::OnMyRank"); }
void CFDonationEventBaseDlg::OnPageRank(const cltMsg&) { NOT_BUILT("CFDonationEventBaseDlg::OnPageRank"); }
void CFDonationEventBaseDlg::RequestItemList() { NOT_BUILT("CFDonationEventBaseDlg::RequestItemList"); }
