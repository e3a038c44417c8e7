/*
 * The base for managing turn battles: it holds the rooms, finds characters in them and can decide
 * a magic by itself. The virtual methods are hooks for a derived manager. Apart from EndBattleRoom
 * they do nothing here, so a class without pending actions or a camera need not override them.
 */
#pragma once

#include "core/WhoIds.h"
#include "game/battle/cltBattleActionInfo.h"
#include "game/battle/cltBattleRoomInfo.h"

#include <memory>
#include <vector>

class cltBattleManagerCommon
{
public:
    explicit cltBattleManagerCommon(int32_t roomCount);
    virtual ~cltBattleManagerCommon();

    cltBattleRoomInfo* GetRoom(int32_t row) const; // the client has row 0 alone
    int32_t GetCharTeam(CharId charId) const;      // in row 0
    int32_t AddBattleChar(int32_t row, const BattleJoinRequest& request, int32_t team, int32_t place);
    bool Decide_Magic(
        CharId casterChar, int32_t casterSlot, CharId targetChar, int32_t targetSlot, int32_t order, ActionKey source);

    virtual void SetBattleState(int32_t) {}
    virtual void Action(bool /*online*/) {}
    virtual void EndBattleRoom(int32_t row);
    virtual bool OnBattleCharInfo(const cltBattleActionInfo&) { return true; }
    virtual void FlushPendingActions(ActionKey) {}
    // Nothing is held back here, so the output stays untouched.
    virtual bool TakePendingAction(ActionKey, cltBattleActionInfo&, bool /*held*/) { return false; }
    virtual void RememberTarget(ActionKey) {}
    virtual void SetBattleCamera(bool) {}

private:
    // Held by pointer, so a room keeps its address if the vector moves its elements.
    std::vector<std::unique_ptr<cltBattleRoomInfo>> rooms;
};
