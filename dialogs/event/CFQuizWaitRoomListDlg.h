// The quiz's rooms.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFQuizWaitRoomListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 474;

    void AddRoom(const cltMsg& msg);
    void AddListedRoom(const cltMsg& msg);
    void SetEntryCount(int32_t room, int32_t count);
    void ReloadRooms();
    void OnRoomFull(int32_t room);
};
