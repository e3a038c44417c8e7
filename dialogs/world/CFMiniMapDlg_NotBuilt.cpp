/*
 * Gives the CFMiniMapDlg methods bodies that do nothing but pass their own name to NOT_BUILT. The
 * parameters are unnamed because no body uses them, so the picture, positions and marks handed in
 * are dropped here.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFMiniMapDlg.h"

void CFMiniMapDlg::SetMap(const char16_t*, const void*) { NOT_BUILT("CFMiniMapDlg::SetMap"); }
void CFMiniMapDlg::SetMyPosition(int32_t, int32_t) { NOT_BUILT("CFMiniMapDlg::SetMyPosition"); }
void CFMiniMapDlg::SetTargetMark(int32_t, int32_t, const char16_t*) { NOT_BUILT("CFMiniMapDlg::SetTargetMark"); }
void CFMiniMapDlg::SetTreasureMark(bool, uint32_t, int32_t) { NOT_BUILT("CFMiniMapDlg::SetTreasureMark"); }
void CFMiniMapDlg::Suppress(bool) { NOT_BUILT("CFMiniMapDlg::Suppress"); }
void CFMiniMapDlg::SetAreaTitle(bool) { NOT_BUILT("CFMiniMapDlg::SetAreaTitle"); }
void CFMiniMapDlg::SetPCRoomMark(bool) { NOT_BUILT("CFMiniMapDlg::SetPCRoomMark"); }
void CFMiniMapDlg::SetTitleMark(bool) { NOT_BUILT("CFMiniMapDlg::SetTitleMark"); }
void CFMiniMapDlg::SetPvpMark(bool) { NOT_BUILT("CFMiniMapDlg::SetPvpMark"); }
