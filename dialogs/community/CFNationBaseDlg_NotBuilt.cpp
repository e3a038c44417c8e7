/*
 * The three functions, for the list, the relations and a nation's creation, only pass their names
 * to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFNationBaseDlg.h"

void CFNationBaseDlg::SetNationListPage(const cltMsg&) { NOT_BUILT("CFNationBaseDlg::SetNationListPage"); }
void CFNationBaseDlg::SetRelations(const cltMsg&) { NOT_BUILT("CFNationBaseDlg::SetRelations"); }
void CFNationBaseDlg::OnNationCreated(int32_t) { NOT_BUILT("CFNationBaseDlg::OnNationCreated"); }
