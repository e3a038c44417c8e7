// The client's side of a turn battle, from the room's description to its end.
#pragma once

#include <cstddef>
#include <span>

#include "engine/Forward.h"
#include "game/battle/cltBattleManagerCommon.h"
#include "game/battle/cltBattleMsgRecord.h"

struct MouseInputRecord;

class cltBattleManagerClient : public cltBattleManagerCommon
{
public:
    static constexpr size_t kRoomInfoSize = 10'396;

    cltBattleManagerClient();

    // State: 0 none, 1 announced, 2 scene, 3 running, 4 over
    int32_t GetBattleState() const { return state; }
    void SetBattleState(int32_t newState) override { state = newState; }
    void Action(bool online) override;
    void MouseOperation(const MouseInputRecord& event);
    void Draw3D();
    void SetBattleCamera(bool on) override;
    void RequestQuitBattle();
    bool IsBattleIdle() const;
    bool WantsTurnEnd() const;
    cltBattleMsgRecord SelectOrder(const cltBattleMsgRecord& command);
    int32_t CheckSelfMagic(int32_t order);

    // Actions of the server, shown when their attack hits
    bool OnBattleCharInfo(const cltBattleActionInfo& action) override;
    void FlushPendingActions(ActionKey key) override;
    bool TakePendingAction(ActionKey key, cltBattleActionInfo& out, bool held) override;
    void RememberTarget(ActionKey key) override;
    void IssueTargetOrders(ActionKey key, int32_t battleChar, bool held);
    void SplitPendingAction(ActionKey key, int32_t count);
    int32_t SumPendingLifeChange(int32_t charId, int32_t sol) const;
    void ApplyAllPendingActions();
    bool QueueMessage(std::span<const std::byte> message); // played back in the battle's own time
    bool SetRoomInfo(std::span<const std::byte> body);

    // Scene
    void GetSlotPosition(int32_t side, int32_t slot, float* x, float* y) const;
    void SetSlotTransform(int32_t side, int32_t slot, const float (&position)[3], const float (&rotation)[4]);
    int32_t CreateBattleChar(int32_t charSlot, int32_t sol, int32_t side);
    int32_t CreateSideBattleChars(int32_t participant, int32_t side);
    int32_t CreateParticipantPlaceholder(int32_t participant);
    void QueueCloseUp(int32_t battleChar);
    void AddDeadSol(int32_t battleChar);
    void OnSolKilled(int32_t charSlot, int32_t solKind, bool observed);
    void ShowSkillListFor(int32_t battleChar);
    void SetBattleMenuTurn(bool own);
    void ShowOrderAnimation(int32_t order, int32_t solKind);
    void ShowMagicAnimation(int32_t solKind, int32_t magic);
    void ShowStunCount(int32_t a, int32_t b);
    void AddMenuSkillEntry(const cltBattleMsgRecord& entry);
    void ClearMenuEntries(int32_t sol);
    void StoreDeferredPerson(std::span<const std::byte> record);
    void ClearDeferredPerson(int32_t charId);

    float GetSpeedFactor() const { return speedFactor; }
    void SetSpeedFactor(float factor) { speedFactor = factor; }
    bool IsObserver() const { return observer; }
    void SetObserver(bool on) { observer = on; }
    bool IsWaitingForOther() const { return waitingForOther; }
    void SetWaitingForOther(bool on) { waitingForOther = on; }
    int32_t GetCurrentOrder() const { return currentOrder; }
    std::span<const std::byte> GetRoomInfo() const { return roomInfo; }
    NiPoint3 GetMouseWorldPosition() const;
    bool IsCloseUp() const { return closeUp; }
    bool IsOwnTeamTurn() const;
    bool CanUseGaugeSkill() const;
    void UseGaugeSkill(int32_t skill);
    int32_t GetChosenGaugeSkill() const { return chosenGaugeSkill; }
    uint32_t GetLastNewPlayerTime() const { return lastNewPlayerTime; }
    void SetLastNewPlayerTime(uint32_t clock) { lastNewPlayerTime = clock; }
    bool IsVictory() const { return victory; }
    void SetVictory(bool won) { victory = won; }

private:
    int32_t state = 0;
    float speedFactor = 1;
    bool observer = false, waitingForOther = false, closeUp = false, victory = false;
    int32_t currentOrder = 0, chosenGaugeSkill = 0;
    uint32_t lastNewPlayerTime = 0;
    std::vector<std::byte> roomInfo;
};
