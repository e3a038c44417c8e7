/*
 * Bodies for further methods of the room window, for clearing, adding and timing rooms. Each takes
 * its arguments, uses none of them and only reports its own name through NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFServerFightRoomInfoDlg.h"

void CFServerFightRoomInfoDlg::ClearRooms() { NOT_BUILT("CFServerFightRoomInfoDlg::ClearRooms"); }
void CFServerFightRoomInfoDlg::AddRoom(const void*) { NOT_BUILT("CFServerFightRoomInfoDlg::AddRoom"); }
void CFServerFightRoomInfoDlg::StampRoom(int32_t, uint32_t) { NOT_BUILT("CFServerFightRoomInfoDlg::StampRoom"); }
void CFServerFightRoomInfoDlg::SetRoomRemaining(int32_t, uint32_t)
{
    NOT_BUILT("CFServerFightRoomInfoDlg::SetRoomRemaining");
}
