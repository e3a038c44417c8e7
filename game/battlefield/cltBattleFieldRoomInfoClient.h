// One battle: its teams, objects and turns.
#pragma once

#include <cstdint>
#include <string>

class cltMsg;
struct BFObject;

class cltBattleFieldRoomInfoClient
{
public:
    void PushMessage(const cltMsg& msg);
    void OnRoomStatus(const cltMsg& msg);
    void OnBattleStart(const cltMsg& msg);
    void OnPlayerQuit(const cltMsg& msg);
    void OnRoomClosed(const cltMsg& msg);
    void OnCommander(const cltMsg& msg);
    void OnClimateInfo(const cltMsg& msg);
    void OnCommanderFocus(const cltMsg& msg);
    void OnTriggerCount(const cltMsg& msg);
    void OnPcCharInfo(const cltMsg& msg);
    void ShowBattleResult(int32_t team);
    void OnCharApply(uint8_t result);
    void ApplyObjectList(const cltMsg& msg);
    bool CanApply(int32_t count) const;
    bool CanApplyWith(int32_t personId) const;
    void RequestObjectAction(int32_t team, int32_t slot, int32_t type, int32_t value);
    void RequestCancelMaking();
    void CycleObjectShortcut(int32_t flag, int32_t& cursor);
    void SelectOwnCharSlot(int32_t slot, bool menu);
    void FocusOwnSlot(int32_t slot, int32_t how);
    void SelectCharByIndex(int32_t index);
    BFObject* GetObject(int32_t team, int32_t number) const;
    void GetRoomTitle(std::u16string& title) const;
    bool IsNormalBattle() const;
    bool IsHousingSolHunt() const;
    bool IsHousingGuildHunt() const;
    bool IsTeamLeague() const;
    uint32_t GetRemainingTurnTime() const;
    uint32_t GetTurnLimit() const;
    void DrawBattleOverlays();
    int32_t GetRoomId() const;
    int32_t GetRoomKind() const;
    int32_t GetMode() const;
    int32_t GetPhase() const;
    int32_t GetTeamCount() const;
    int32_t GetOwnTeam() const;
    int32_t GetTurnTeam() const;
};
