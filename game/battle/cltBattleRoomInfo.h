// One turn battle: up to six participants with their squads. Those on the even places are one team, those on the odd
// places the other. The room knows whose turn it is and what the kind of battle allows; the persons' records hold the
// life and state of their members.
#pragma once

#include "core/Idle.h"
#include "core/WhoIds.h"
#include "game/battle/cltBattleActionInfo.h"
#include "game/battle/cltBattleRoomSettings.h"
#include "game/char/cltParametaBox.h"

#include <array>
#include <cstdint>
#include <vector>

class cltMsg;
class cltSolInfo;
struct BattleJoinRequest // who comes in
{
    CharId charId;
    Idle<int32_t> values[2];
};

struct MagicChange // the last magic that a state turned into another
{
    struct Side
    {
        CharId charId;
        char16_t name[24] = {};
    };
    Side caster, target;
    int32_t magic = 0, status = 0, replacement = 0;
};

class cltBattleRoomInfo
{
public:
    static constexpr int32_t kParticipants = 6, kTeams = 2, kSpectators = 300;

    explicit cltBattleRoomInfo(int32_t row = 0) { Init(row, cltBattleRoomSettings()); }

    void Init(int32_t row, const cltBattleRoomSettings& newSettings);
    int32_t AddParticipant(const BattleJoinRequest& request, int32_t team, int32_t place); // its place, -1: refused
    bool RemoveParticipant(CharId charId);
    bool RemoveSpectator(CharId charId);

    int32_t GetCharTeam(CharId charId) const; // 0 also for a stranger
    bool IsSameTeam(CharId a, CharId b) const;
    bool IsParticipant(CharId charId) const { return FindParticipant(charId) >= 0; }
    int32_t FindParticipant(CharId charId) const; // -1 none
    bool IsCharTurn(CharId charId) const;
    int32_t CountTeamMembers(int32_t team) const;
    int32_t CountCharTeamMembers(CharId charId) const { return CountTeamMembers(GetCharTeam(charId)); }
    int32_t GetTeamJoinCount(int32_t team) const { return IsTeam(team) ? teams[size_t(team)].joined : 0; }
    void AddTeamJoinCount(int32_t team)
    {
        if (IsTeam(team))
            teams[size_t(team)].joined++;
    }
    int32_t GetTurnTimeLimit() const; // seconds
    int32_t GetTurnTimeLeft() const;  // milliseconds
    void SetTurnTimeLimit(int32_t team, int32_t seconds);

    // The member's values as they were when his character joined, kept up by the magics that change them.
    cltParametaBox* GetBattleSol(CharId charId, int32_t slot);
    void RefreshBattleSol(CharId charId, int32_t slot);

    bool GetSideLeaderName(int32_t place, char16_t (&text)[64]) const;
    bool HasLivingUserOnTeam(CharId charId) const;
    bool HasLivingFlaggedMonsterSol(CharId charId) const; // a boss
    void NoteParticipantKind(CharId b, CharId a, int32_t kind);
    bool IsSolBattleMarkSet(CharId charId, int32_t slot) const;
    bool IsKindInGroupA() const;
    bool IsKindInGroupB() const;
    bool IsKindInGroupC() const;
    bool IsActionAllowed(CharId charId, int32_t /*action*/) const { return IsCharTurn(charId); }
    void SetLastMagicChange(CharId a, CharId b, int32_t magic, int32_t status, int32_t replacement);

    // Whom a magic may hit by the rules that the computer's players keep.
    bool IsProperTargetForMagic(
        int32_t magic, CharId caster, int32_t casterSlot, CharId target, int32_t targetSlot) const;
    bool FindRandomMagicTargetChar(
        int32_t magic, CharId caster, int32_t casterSlot, CharId& target, int32_t& targetSlot) const;
    int32_t PickRandomParticipant(int32_t excludedTeam, bool onlyMarked) const;                      // place, -1
    int32_t PickRandomAttackableSol(CharId attackerChar, int32_t attackerSlot, int32_t place) const; // slot, -1
    void SetMagicTarget(int32_t team, bool on)
    {
        if (IsTeam(team))
            teams[size_t(team)].magicTarget = on;
    }

    // What happens in the room goes to its participants: on the client at once to the battle manager.
    void QueueAction(const cltBattleActionInfo& action);
    void QueueStatusSet(cltBattleActionInfo action);
    void QueueStatusCleared(cltBattleActionInfo action);
    void FlushActions();
    void FlushAndSend(const cltMsg& msg);
    void SendToParticipants(const cltMsg& msg, CharId except);
    void SendSolMarks(CharId charId);
    void ProcessTurnStatuses(); // at a change of turns
    void ProcessDelayedTeamUpdate();
    void SetDelayedTeamUpdate(int32_t team, int32_t milliseconds, int32_t value);

    int32_t GetBattleKind() const { return settings.battleKind; }
    const cltBattleRoomSettings& GetSettings() const { return settings; }
    bool AreMembersGrouped() const { return rules.grouped; } // a bonus of its own counts for magics
    int32_t GetTurnTeam() const { return turnTeam; }
    int32_t GetTurnNumber() const { return turnNumber; }
    void SetTurnState(int32_t team, int32_t number, uint32_t start);
    bool IsActive() const { return active; }
    void SetActive(bool on) { active = on; }
    void SetReady(bool on) { ready = on; }
    CharId GetParticipantId(int32_t place) const;
    int32_t GetParticipantTeam(int32_t place) const;
    CharId GetSpectatorId(int32_t i) const;
    bool AddSpectator(CharId charId);
    void AddMagicCount(int32_t team, int32_t count)
    {
        if (IsTeam(team))
            teams[size_t(team)].magics += count;
    }

    struct MapValues // as the server describes the room
    {
        int16_t first = 0, second = 0, stage = 0, mapType = 0;
        Idle<int32_t> more[2];
    } map;

private:
    static void RemoveFigures(CharId charId);
    struct Participant
    {
        BattleJoinRequest who; // charId 0: a free place
        int32_t team = 0;
        Idle<int32_t> kind;
        Idle<bool> noted;
        bool marked = false;
        std::array<cltParametaBox, 12> sols;
    };
    struct Team
    {
        int32_t timeLimit = 30, maxMembers = 0, joined = 0, livingSols = 0, magics = 0;
        bool magicTarget = false;
    };
    struct DelayedUpdate
    {
        bool pending = false;
        uint32_t start = 0, delay = 0;
        int32_t team = -1, value = 0;
    };
    struct Rules
    {
        Idle<uint8_t> flags = 1; // the first seven, a bit each
        bool grouped = false;    // the members have a group of the balance table
        Idle<int32_t> value = 5;
    };

    static bool IsTeam(int32_t team) { return team >= 0 && team < kTeams; }
    Participant* GetParticipant(int32_t place)
    {
        return place >= 0 && place < kParticipants ? &participants[size_t(place)] : nullptr;
    }
    void JoinMembers(Participant& participant);

    cltBattleRoomSettings settings;
    Rules rules;
    std::array<Participant, kParticipants> participants;
    std::array<Team, kTeams> teams;
    std::vector<CharId> spectators;
    std::vector<cltBattleActionInfo> pending;
    DelayedUpdate delayed;
    Idle<MagicChange> magicChange;
    int32_t row = 0;
    bool active = false;
    Idle<bool> ready;
    int32_t turnTeam = 0;
    int32_t turnNumber = -1;
    uint32_t turnStart = 0;
};

bool CanActInBattle(const cltSolInfo& member, int32_t command);
