/*
 * SetRoom here ignores its argument and only names itself to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFServerFightIntoRoomInfoDlg.h"

void CFServerFightIntoRoomInfoDlg::SetRoom(const void*) { NOT_BUILT("CFServerFightIntoRoomInfoDlg::SetRoom"); }
