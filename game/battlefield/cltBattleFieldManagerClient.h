// The battlefield that the player is on or applies for.
#pragma once

#include <cstdint>

class cltBFCharCommon;
class cltBFCharManagerClient;
class cltBFTriggerManagerClient;
class cltBattleFieldRoomInfoClient;
class cltMsg;

class cltBattleFieldManagerClient
{
public:
    bool OnRoomOpen(const cltMsg& msg);
    void StoreRoomData(const cltMsg& msg);
    void JoinRoom(const cltMsg& msg);
    void SetWaterFlood(int32_t value);
    void OnBurningTime(const cltMsg& msg);
    void OnContinueWinInfo(const cltMsg& msg);
    bool IsContinueWinActive() const;
    int32_t GetContinueWinBonus(int32_t type) const;
    float GetContinueWinRate(int32_t type) const;
    void MouseOperation(int32_t x, int32_t y, uint32_t buttons);
    bool FocusCameraOnCell(int32_t x, int32_t y, bool check);
    void ApplyToRoom(int32_t position, int32_t flag);
    void ApplyTeamToRoom(int32_t team, int32_t position);
    void RequestStrategicPosition(int32_t kind, bool on, int32_t team, int32_t slot);
    void RequestFireTest();
    bool IsOwnTeamActive() const;
    void OnBulletHit(const cltBFCharCommon* source, const cltBFCharCommon* target, const void* record);
    cltBattleFieldRoomInfoClient* GetRoom() const;
    cltBFCharManagerClient* GetChars() const;
    cltBFTriggerManagerClient* GetTriggers() const;
};
