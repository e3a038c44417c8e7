// One turn battle: six participants of two teams, their members, whose turn it is.
#pragma once

#include <array>
#include <cstdint>

#include "game/battle/cltBattleRoomSettings.h"

class cltSolInfo;
struct BattleSolState;
struct BattleJoinRequest // who comes in
{
    int32_t charId = 0;
    int32_t values[2] = {};
};

class cltBattleRoomInfo
{
public:
    static constexpr int32_t kParticipants = 6;

    void Init(int32_t row, const cltBattleRoomSettings& newSettings);
    int32_t AddParticipant(const BattleJoinRequest& request, int32_t team, int32_t place);
    bool RemoveParticipant(int32_t charId);
    bool RemoveSpectator(int32_t charId);

    int32_t GetCharTeam(int32_t charId) const;
    bool IsSameTeam(int32_t a, int32_t b) const;
    bool IsParticipant(int32_t charId) const;
    int32_t FindParticipant(int32_t charId) const;
    bool IsCharTurn(int32_t charId) const;
    int32_t CountTeamMembers(int32_t team) const;
    int32_t CountCharTeamMembers(int32_t charId) const;
    int32_t GetTurnTimeLimit() const; // seconds
    int32_t GetTurnTimeLeft() const;  // milliseconds
    BattleSolState* GetBattleSol(int32_t charId, int32_t slot);
    bool GetSideLeaderName(int32_t place, char16_t (&text)[64]) const;
    bool HasLivingUserOnTeam(int32_t charId) const;
    void NoteParticipantKind(int32_t b, int32_t a, int32_t kind);
    bool IsSolBattleMarkSet(int32_t charId, int32_t slot) const;
    bool IsKindInGroupA() const;
    bool IsKindInGroupB() const;
    bool IsKindInGroupC() const;
    bool IsActionAllowed(int32_t charId, int32_t action) const;
    void SetLastMagicChange(int32_t a, int32_t b, int32_t v1, int32_t v2, int32_t v3);
    bool IsProperTargetForMagic(
        int32_t caster, int32_t casterSlot, int32_t target, int32_t targetSlot, int32_t magic) const;
    int32_t FindRandomMagicTargetChar(int32_t caster, int32_t magic) const;

    int32_t GetBattleKind() const { return settings.battleKind; }
    int32_t GetTurnNumber() const { return turnNumber; }
    void SetTurnState(int32_t team, int32_t number, uint32_t start);
    bool IsActive() const { return active; }
    void SetActive(bool on) { active = on; }
    int32_t GetParticipantId(int32_t place) const;
    int32_t GetSpectatorId(int32_t i) const;

private:
    cltBattleRoomSettings settings;
    bool active = false;
    int32_t turnTeam = 0;
    int32_t turnNumber = -1;
    uint32_t turnStart = 0;
};

bool CanActInBattle(const cltSolInfo& member, int32_t command);
