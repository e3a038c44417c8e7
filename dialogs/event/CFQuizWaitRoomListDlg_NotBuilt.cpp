/*
 * Five methods of the room list, some taking a cltMsg and some plain numbers or nothing; each body
 * is a single NOT_BUILT call with the method's name.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFQuizWaitRoomListDlg.h"

void CFQuizWaitRoomListDlg::AddRoom(const cltMsg&) { NOT_BUILT("CFQuizWaitRoomListDlg::AddRoom"); }
void CFQuizWaitRoomListDlg::AddListedRoom(const cltMsg&) { NOT_BUILT("CFQuizWaitRoomListDlg::AddListedRoom"); }
void CFQuizWaitRoomListDlg::SetEntryCount(int32_t, int32_t) { NOT_BUILT("CFQuizWaitRoomListDlg::SetEntryCount"); }
void CFQuizWaitRoomListDlg::ReloadRooms() { NOT_BUILT("CFQuizWaitRoomListDlg::ReloadRooms"); }
void CFQuizWaitRoomListDlg::OnRoomFull(int32_t) { NOT_BUILT("CFQuizWaitRoomListDlg::OnRoomFull"); }
