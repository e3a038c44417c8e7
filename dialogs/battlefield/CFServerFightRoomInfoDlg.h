// The rooms of the fight of servers.
#pragma once

#include "ui/CDialogInterface.h"

class CFServerFightRoomInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 680;

    void ClearRooms();
    void AddRoom(const void* record);
    void StampRoom(int32_t room, uint32_t clock);
    void SetRoomRemaining(int32_t room, uint32_t milliseconds);
};
