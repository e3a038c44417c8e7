/*
 * Gives both methods bodies that do nothing but invoke NOT_BUILT.
 */
#include "client/present/CGameMasterDlg.h"

#include "core/NotBuilt.h"

void CGameMasterDlg::Init(platform::Window*) { NOT_BUILT("init"); }

void CGameMasterDlg::Toggle() { NOT_BUILT("toggle"); }
