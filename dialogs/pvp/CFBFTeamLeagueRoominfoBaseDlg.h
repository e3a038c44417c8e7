// A room's members and settings.
#pragma once

#include "ui/CDialogInterface.h"

// Declaring the name is enough, since SetRoomInfo takes the room by reference.
struct BFTeamRoomInfo;

class CFBFTeamLeagueRoominfoBaseDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 705;

    void SetRoomInfo(int32_t size, const BFTeamRoomInfo& room);
    void SetCompact(bool on);
    // The time is in milliseconds, not seconds.
    void SetCountdown(uint32_t milliseconds, uint8_t kind);
};
