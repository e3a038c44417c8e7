/*
 * Holds the state of one battle: who sits in which place, the two sides, the spectators, the turn
 * and the actions waiting to be sent. A side's places have the parity of its team number, so team
 * 0 sits at 0, 2, 4 and team 1 at 1, 3, 5, and many loops step by two. Init must come first;
 * AddParticipant then seats a character and works out his members' battle values. SetTurnState
 * sets the turn that ProcessTurnStatuses works from when it ends statuses. What it ends goes
 * through QueueAction, which gathers actions on the server until FlushActions sends them, and
 * elsewhere hands them on at once.
 */
#include "game/battle/cltBattleRoomInfo.h"

#include "core/Random.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/cltPItemInfo.h"

#include <algorithm>
#include <cstring>

static constexpr int32_t kStageBattle = 22, kSquad = cltPersonInfo::kSquad, kPlaces = cltPersonInfo::kPlaces;

// In milliseconds, as the turn limit is multiplied by 1000 before it is compared with it. Being
// unsigned, differences between two readings stay right when the clock wraps.
static uint32_t Now() { return pclLogic->GetClock(); }

template <class F>
static void ForEachMember(cltPersonInfoChild* person, F visit) // of the nine in front, who lives
{
    // A null person ends the loop before it starts, so callers may pass on a failed lookup. Life
    // is asked only of slots in use.
    for (int32_t slot = 0; person && slot < kSquad; slot++)
        if (cltSolInfo* const sol = person->GetSol(slot); sol->IsUsed() && sol->GetLife() > 0)
            visit(slot, *sol);
}

// --- What the kind of battle means -----------------------------------------------------------------------------------

static bool IsOneOf(int32_t kind, std::initializer_list<int32_t> kinds)
{
    return std::find(kinds.begin(), kinds.end(), kind) != kinds.end();
}

// The three groups overlap and none can stand for another: kind 23 is in all of them, 7 only in C,
// 8 and 18 only in B.
bool cltBattleRoomInfo::IsKindInGroupA() const { return IsOneOf(settings.battleKind, { 4, 5, 6, 9, 15, 16, 21, 23 }); }

bool cltBattleRoomInfo::IsKindInGroupB() const
{
    return IsOneOf(settings.battleKind, { 2, 3, 4, 5, 6, 8, 9, 12, 13, 14, 15, 16, 17, 18, 19, 20, 21, 23, 25 });
}

bool cltBattleRoomInfo::IsKindInGroupC() const
{
    return IsOneOf(settings.battleKind, { 2, 3, 4, 5, 6, 7, 9, 12, 13, 14, 15, 16, 17, 19, 20, 21, 23, 25 });
}

// The row of the balance table by which the members of such a battle are measured.
static int32_t BalanceGroup(int32_t battleKind)
{
    // Kind 21 gives row 2, kind 20 row 3, kind 23 row 0, and a kind not named here, such as 5, row
    // 1.
    if (IsOneOf(battleKind, { 6, 17, 18, 19, 21 }))
        return 2;
    return battleKind == 20 ? 3 : battleKind == 23 ? 0 : 1;
}

void cltBattleRoomInfo::Init(int32_t newRow, const cltBattleRoomSettings& newSettings)
{
    // Lists shorter than five are filled up with zeros. A kind that no entry names, such as 3 or
    // 22, keeps the default rules.
    static constexpr struct
    {
        int32_t kinds[5];
        Rules rules;
    } kRules[] = {
        { { 1 }, { 0b000'0101, false, 5 } },
        { { 2, 8, 14 }, { 0b110'0000, true, 2 } },
        { { 4, 5, 9, 15, 16 }, { 0b111'1110, true, 2 } },
        { { 6, 21 }, { 0b101'1110, true, 2 } },
        { { 11 }, { 0b100'0001, false, 5 } },
        { { 17, 18, 19 }, { 0b100'0000, true, 2 } },
        { { 20 }, { 0b000'0001, true, 5 } },
        { { 23 }, { 0, true, 0 } },
    };
    row = newRow;
    settings = newSettings;
    rules = {};
    // Without the test for a positive kind, kind 0 would match the zeros that fill up the short
    // lists and end with the rules of the last entry.
    for (const auto& entry : kRules)
        if (settings.battleKind > 0 && std::ranges::find(entry.kinds, settings.battleKind) != std::end(entry.kinds))
            rules = entry.rules;
    // Nothing of an earlier battle in this object may survive, queued actions and a delayed update
    // included.
    participants = {};
    teams = {};
    spectators.clear();
    pending.clear();
    delayed = {};
    magicChange = MagicChange();
    map = {};
    active = false;
    ready = false;
    turnTeam = 0;
    turnNumber = -1;
    turnStart = 0;
}

// --- Coming and going ------------------------------------------------------------------------------------------------

int32_t cltBattleRoomInfo::AddParticipant(const BattleJoinRequest& request, int32_t team, int32_t place)
{
    constexpr int32_t kMaxMembers = 3, kMaxJoins = 5;
    cltCharClient* const character = FindCharacterById(request.charId);
    cltPersonInfoChild* const person = FindPersonById(request.charId);
    // A character can hold one place at most; a second attempt is refused before anything is
    // changed.
    if (!character || !person || !IsTeam(team) || IsParticipant(request.charId))
        return -1;
    // The stage battle has no limits. Elsewhere a team has at most three members at a time and,
    // except in kind 24, five joins in all. Leaving does not lower the join count: after five
    // joins and four departures a sixth is still refused.
    const bool open = settings.battleKind == kStageBattle;
    if ((!open && CountTeamMembers(team) >= kMaxMembers) ||
        (!open && settings.battleKind != 24 && teams[size_t(team)].joined >= kMaxJoins))
        return -1;
    // Tries the places of this team's parity alone. A wanted place of the other parity is never
    // reached: team 0 asking for place 3 gets -1.
    for (int32_t free = team; free < kParticipants; free += 2)
    {
        Participant& participant = participants[size_t(free)];
        if (participant.who.charId || (place >= 0 && place != free))
            continue;
        // Statuses left from an earlier battle must not count in this one.
        for (int32_t slot = 0; slot < kPlaces; slot++)
            *person->GetSolStatus(slot) = {};
        for (int32_t helper = kSquad; helper < kPlaces; helper++)
            person->SetFormation(helper, -1); // nobody leads one yet
        // The entry has to be filled before JoinMembers, since RefreshBattleSol finds the battle
        // values by looking for this id among the participants.
        participant = { .who = request, .team = team, .sols = {} };
        character->SetBattleRoomIndex(row);
        character->SetBattleRoomRow(row);
        character->GetStatus().state |=
            CharState::InBattle | (IsOneOf(settings.battleKind, { 3, 12, 13 }) ? CharState::RankedBattle : CharState());
        JoinMembers(participant);
        Team& side = teams[size_t(team)];
        // The highest number of members the team has had at once. The newcomer is already in the
        // count, as his entry was written above.
        side.maxMembers = std::max(side.maxMembers, CountTeamMembers(team));
        side.joined++;
        return free;
    }
    return -1;
}

void cltBattleRoomInfo::JoinMembers(Participant& participant)
{
    cltPersonInfoChild* const person = FindPersonById(participant.who.charId);
    // The short values and member types are set before the battle values are worked out at the
    // end.
    person->SetAllMembersShort(settings.solValue);
    if (rules.grouped)
        for (int32_t slot = 0; slot < kSquad; slot++)
            person->GetSol(slot)->SetMemberType(BalanceGroup(settings.battleKind));
    ForEachMember(person, [&](int32_t, auto&) { teams[size_t(participant.team)].livingSols++; });
    // Goes over all places, helpers included, while the count of the living above covers the squad
    // alone.
    for (int32_t slot = 0; slot < kPlaces; slot++)
        RefreshBattleSol(participant.who.charId, slot);
}

bool cltBattleRoomInfo::RemoveParticipant(CharId charId)
{
    const int32_t place = FindParticipant(charId);
    if (place < 0)
        return false;
    // The place is freed before the lookups, so a participant whose character or person no longer
    // exists still leaves, and the answer is still true.
    participants[size_t(place)] = {};
    cltCharClient* const character = FindCharacterById(charId);
    cltPersonInfoChild* const person = FindPersonById(charId);
    if (!character || !person)
        return true;
    constexpr CharState kBattleStates = CharState::InBattle | CharState::RankedBattle;
    character->CloseLastingStatuses();
    person->SetAllMembersShort(0);
    for (int32_t slot = 0; slot < kSquad; slot++)
        person->GetSol(slot)->SetMemberType(0);
    RemoveFigures(charId);
    character->SetBattleRoomIndex(-1);
    // Both flags are dropped whatever the kind of battle, so the kinds that set the ranked one
    // need no case here.
    character->GetStatus().state &= ~kBattleStates;
    for (int32_t slot = 0; slot < kPlaces; slot++)
        *person->GetSolStatus(slot) = {};
    return true;
}

bool cltBattleRoomInfo::AddSpectator(CharId charId)
{
    const bool fits = charId.value > 0 && spectators.size() < kSpectators;
    if (fits)
        spectators.push_back(charId);
    return fits;
}

bool cltBattleRoomInfo::RemoveSpectator(CharId charId)
{
    const auto found = std::ranges::find(spectators, charId);
    if (charId.value < 1 || found == spectators.end())
        return false;
    // Taken off the list before the character is looked up, so one who has already gone does not
    // keep a seat.
    spectators.erase(found);
    if (cltCharClient* const character = FindCharacterById(charId))
    {
        RemoveFigures(charId);
        character->SetBattleRoomIndex(-1);
    }
    return true;
}

// --- Who is who ------------------------------------------------------------------------------------------------------

int32_t cltBattleRoomInfo::FindParticipant(CharId charId) const
{
    const auto found = std::ranges::find(participants, charId, [](auto& entry) { return entry.who.charId; });
    // Ids below 1 are turned away because an empty place holds a default id, which a search for
    // such an id could match.
    return charId.value < 1 || found == participants.end() ? -1 : int32_t(found - participants.begin());
}

int32_t cltBattleRoomInfo::GetCharTeam(CharId charId) const { return GetParticipantTeam(FindParticipant(charId)); }

int32_t cltBattleRoomInfo::GetParticipantTeam(int32_t place) const
{
    // The 0 for a place out of range is also the number of a real team. Whoever must tell the two
    // apart has to check for a participant first, as IsSameTeam does.
    return place >= 0 && place < kParticipants ? participants[size_t(place)].team : 0;
}

CharId cltBattleRoomInfo::GetParticipantId(int32_t place) const
{
    return place >= 0 && place < kParticipants ? participants[size_t(place)].who.charId : CharId();
}

CharId cltBattleRoomInfo::GetSpectatorId(int32_t i) const
{
    return i >= 0 && size_t(i) < spectators.size() ? spectators[size_t(i)] : CharId();
}

bool cltBattleRoomInfo::IsSameTeam(CharId a, CharId b) const
{
    return IsParticipant(a) && IsParticipant(b) && GetCharTeam(a) == GetCharTeam(b);
}

bool cltBattleRoomInfo::IsCharTurn(CharId charId) const { return charId.value >= 1 && GetCharTeam(charId) == turnTeam; }

int32_t cltBattleRoomInfo::CountTeamMembers(int32_t team) const
{
    return int32_t(
        std::ranges::count_if(participants, [&](auto& entry) { return entry.who.charId && entry.team == team; }));
}

cltParametaBox* cltBattleRoomInfo::GetBattleSol(CharId charId, int32_t slot)
{
    Participant* const participant = GetParticipant(FindParticipant(charId));
    // Points into the participant's own entry, so the values are reset when he is removed. Null
    // for a stranger or a slot out of range.
    return participant && slot >= 0 && slot < kPlaces ? &participant->sols[size_t(slot)] : nullptr;
}

void cltBattleRoomInfo::RefreshBattleSol(CharId charId, int32_t slot)
{
    cltParametaBox* const values = GetBattleSol(charId, slot);
    cltPersonInfoChild* const person = values ? FindPersonById(charId) : nullptr;
    // An unused slot keeps the values it had.
    if (!person || !person->GetSol(slot)->IsUsed())
        return;
    cltSolInfo& member = *person->GetSol(slot);
    // The lists are emptied first, so that skills and equipment are not added a second time on
    // each refresh. Only then are the battle values built from the member.
    member.ClearBonusLists();
    ApplySkillSlots(member.GetRecord().skills, member);
    if (member.HasCharItem())
        pclLogic->GetItemManager().ApplyEquipSkillBonuses(member.GetItemInfo()->GetWorn(), member);
    values->Init();
    values->Set(person->GetSol(slot));
    values->Action();
}

bool cltBattleRoomInfo::GetSideLeaderName(int32_t place, char16_t (&text)[64]) const
{
    constexpr size_t kLongest = 30;
    // Starting at the given place, takes the first one on the same side whose character can be
    // found: from place 1 it goes on to 3, then 5. When there is none, the text is left untouched.
    for (; place >= 0 && place < kParticipants; place += 2)
        if (const cltCharClient* const character = FindCharacterById(GetParticipantId(place)))
        {
            CopyText(text, kLongest + 1, character->GetName());
            return true;
        }
    return false;
}

bool cltBattleRoomInfo::HasLivingUserOnTeam(CharId charId) const
{
    const int32_t team = GetCharTeam(charId);
    // The character asked about counts too. A player whose master is dead does not, even if other
    // members of his live.
    return std::ranges::any_of(participants,
        [&](auto& entry)
        {
            const auto* const person =
                cltCharManager::IsPlayer(entry.who.charId) ? FindPersonById(entry.who.charId) : nullptr;
            return entry.team == team && person && person->GetMaster().GetLife() > 0;
        });
}

bool cltBattleRoomInfo::HasLivingFlaggedMonsterSol(CharId charId) const
{
    bool found = false;
    // Participants who are not NPCs give false at once. ForEachMember cannot be stopped early, so
    // a hit is carried through the remaining members.
    if (cltCharManager::IsNpc(charId) && IsParticipant(charId))
        ForEachMember(FindPersonById(charId), [&](int32_t, const cltSolInfo& sol)
            { found = found || (sol.GetKindInfo() && sol.GetKindInfo()->HasAtbFlag(KindFlag::BOSS)); });
    return found;
}

void cltBattleRoomInfo::NoteParticipantKind(CharId b, CharId a, int32_t kind)
{
    const cltKindInfo* const info = FindKindInfo(kind);
    Participant* const from = GetParticipant(FindParticipant(b));
    Participant* const by = GetParticipant(FindParticipant(a));
    // Kinds that have a linked kind are ignored altogether. Otherwise the two entries are updated
    // independently, so one of them may be missing: the first id receives the kind, the second the
    // flag.
    if (!info || info->GetFirstLinkedKind() >= 1)
        return;
    if (by)
        by->noted = true;
    if (from)
        from->kind = kind;
}

bool cltBattleRoomInfo::IsSolBattleMarkSet(CharId charId, int32_t slot) const
{
    const cltPersonInfoChild* const person = FindPersonById(charId);
    const cltSolStatus* const status = person ? person->GetSolStatus(slot) : nullptr;
    // A person or status that cannot be found counts as marked.
    return !status || status->mark != 0;
}

void cltBattleRoomInfo::SetLastMagicChange(CharId a, CharId b, int32_t magic, int32_t status, int32_t replacement)
{
    const cltCharClient *const caster = FindCharacterById(a), *const target = FindCharacterById(b);
    // Unless both characters are found, the previous record stays as it was.
    if (!caster || !target)
        return;
    MagicChange change{ { a, {} }, { b, {} }, magic, status, replacement };
    // The names are copied, so the record can still be shown after either character has left.
    CopyText(change.caster.name, std::size(change.caster.name), caster->GetName());
    CopyText(change.target.name, std::size(change.target.name), target->GetName());
    magicChange = change;
}

int32_t cltBattleRoomInfo::PickRandomParticipant(int32_t excludedTeam, bool onlyMarked) const
{
    std::vector<int32_t> places;
    for (int32_t place = 0; place < kParticipants; place++)
    {
        const Participant& entry = participants[size_t(place)];
        // A negative team number excludes nobody, since participants are seated only under a valid
        // team.
        if (FindCharacterById(entry.who.charId) && entry.team != excludedTeam && (!onlyMarked || entry.marked))
            places.push_back(place);
    }
    return places.empty() ? -1 : places[size_t(RandomBelow(int32_t(places.size())))];
}

int32_t cltBattleRoomInfo::PickRandomAttackableSol(CharId attackerChar, int32_t attackerSlot, int32_t place) const
{
    const CharId target = GetParticipantId(place);
    cltCharClient* const attacker = FindCharacterById(attackerChar);
    std::vector<int32_t> slots;
    if (attacker && attacker->GetPersonInfo())
        ForEachMember(FindPersonById(target),
            [&](int32_t slot, auto&)
            {
                cltServerResponseValue reason;
                // Only the yes or no matters here; the reason for a refusal is dropped. With no
                // living member that can be attacked the result is -1.
                if (attacker->CanAttackInBattle(attackerSlot, target, uint8_t(slot), reason))
                    slots.push_back(slot);
            });
    return slots.empty() ? -1 : slots[size_t(RandomBelow(int32_t(slots.size())))];
}

// --- Turns -----------------------------------------------------------------------------------------------------------

int32_t cltBattleRoomInfo::GetTurnTimeLimit() const { return IsTeam(turnTeam) ? teams[size_t(turnTeam)].timeLimit : 0; }

void cltBattleRoomInfo::SetTurnTimeLimit(int32_t team, int32_t seconds)
{
    if (IsTeam(team))
        teams[size_t(team)].timeLimit = seconds;
}

// A clock that reads earlier than the turn's start leaves nothing either.
int32_t cltBattleRoomInfo::GetTurnTimeLeft() const
{
    // With a limit of 30 seconds and 12,500 ms gone, 17,500 are left. After 40,000 ms the elapsed
    // time is capped at 30,000, which leaves 0 instead of a wrapped number.
    const auto limit = uint32_t(GetTurnTimeLimit()) * 1000;
    return int32_t(limit - std::min(limit, Now() - turnStart));
}

void cltBattleRoomInfo::SetTurnState(int32_t team, int32_t number, uint32_t start)
{
    turnTeam = team;
    turnNumber = number;
    turnStart = start;
}

static cltBattleActionInfo MakeAction(CharId charId, int32_t slot, int16_t kind, const StatusFlags& mask = {})
{
    return { .charId = charId, .sol = int16_t(slot), .key = {}, .kind = kind, .mask = mask };
}

void cltBattleRoomInfo::ProcessTurnStatuses()
{
    constexpr StatusFlags kSilence = StatusFlags::Bit(STATUS_SILENCE), kStunned = StatusFlags::Bit(STATUS_SYNCOPE);
    constexpr int16_t kStatusCleared = 12, kValueExpired = 19;
    constexpr int32_t kSilenceMagic = 1, kSilentTurns = 2;
    // Before the first turn is set there is no side to work on, and the delayed update at the end
    // is not reached either.
    if (turnTeam < 0)
        return;
    // First the side that is not at turn: silence and marks end there. With turnTeam 0 these are
    // places 1, 3, 5 and so on.
    for (int32_t place = turnTeam == 0 ? 1 : 0; place < kParticipants; place += 2)
    {
        const CharId charId = GetParticipantId(place);
        cltPersonInfoChild* const person = FindPersonById(charId);
        ForEachMember(person,
            [&](int32_t slot, auto&)
            {
                cltSolStatus& status = *person->GetSolStatus(slot);
                // Silence noted in turn 4 ends in turn 6, unless the magic itself is still applied
                // to the member. The turn must match exactly, so this has to run for each turn
                // number.
                if (person->FindAppliedMagic(slot, kSilenceMagic, 0) < 0 && status.flags.Meets(kSilence) &&
                    status.silence + kSilentTurns == turnNumber)
                {
                    // The server alone changes the flag here; elsewhere the queued action goes
                    // straight to the battle manager.
                    if (pclLogic->IsServerSide())
                        status.flags.Remove(kSilence);
                    QueueAction(MakeAction(charId, slot, kStatusCleared, kSilence));
                }
                // A member who acted in this very turn keeps his mark. For others it is set to
                // zero, and an action is queued only if there was one, so an expiry is told once.
                if (status.actionTurn != turnNumber && std::exchange(status.mark, 0) > 0)
                    QueueAction(MakeAction(charId, slot, kValueExpired));
            });
    }
    // Now the side at turn, whose stuns are counted down.
    for (int32_t place = turnTeam; place < kParticipants; place += 2)
    {
        const CharId charId = GetParticipantId(place);
        cltPersonInfoChild* const person = FindPersonById(charId);
        ForEachMember(person,
            [&](int32_t slot, auto&)
            {
                uint8_t& turns = person->GetSolStatus(slot)->stunTurns;
                // A count of 3 becomes 2 and the stun stays; a count of 1 becomes 0 and it is
                // cleared below. Zero means no countdown, and read as signed, bytes from 128 up
                // are left alone as well.
                if (int8_t(turns) < 1 || --turns > 0)
                    return;
                person->ClearSolStatus(slot, kStunned, true);
                QueueAction(MakeAction(charId, slot, kStatusCleared, kStunned));
            });
    }
    ProcessDelayedTeamUpdate();
}

void cltBattleRoomInfo::SetDelayedTeamUpdate(int32_t team, int32_t milliseconds, int32_t value)
{
    // There is room for one update; a new call replaces one that is still waiting.
    delayed = { true, Now(), uint32_t(milliseconds), team, value };
}

// The whole side falls.
void cltBattleRoomInfo::ProcessDelayedTeamUpdate()
{
    // Runs at the first call after the delay is over: set at 10,000 with a delay of 3,000, it does
    // nothing until the clock reads 13,000.
    if (!delayed.pending || Now() - delayed.start < delayed.delay)
        return;
    for (const Participant& entry : participants)
        if (entry.who.charId && entry.team == delayed.team)
            ForEachMember(FindPersonById(entry.who.charId),
                [&](int32_t slot, cltSolInfo& sol)
                {
                    // Life is zero before the death is reported. Members already dead are not
                    // visited, so they are not reported again.
                    sol.SetLife(0);
                    pclLogic->GetCharManager().OnSolDeath(
                        pclLogic->GetCharManager().GetSlotById(entry.who.charId), slot);
                });
    // Cleared so that the side falls once and not at each later call.
    delayed = {};
}

// --- Telling the participants ----------------------------------------------------------------------------------------

void cltBattleRoomInfo::QueueAction(const cltBattleActionInfo& action)
{
    constexpr size_t kMax = 40;
    constexpr int16_t kSum = 6;
    constexpr size_t kSumAt = 8;
    // Away from the server nothing is gathered; the action takes effect at once.
    if (!pclLogic->IsServerSide())
    {
        pclLogic->GetBattleManager().OnBattleCharInfo(action);
        return;
    }
    // Sends the full batch before the next action is added, so a message carries at most 40.
    if (pending.size() >= kMax)
        FlushActions();
    // Actions of kind 6 for the same character, member and key are merged into one entry; others
    // are appended in order.
    const auto same = std::ranges::find_if(pending,
        [&](auto& other)
        {
            return action.kind == kSum && other.kind == kSum && other.charId.value == action.charId.value &&
                   other.sol == action.sol && other.key == action.key;
        });
    if (same == pending.end())
        return pending.push_back(action);
    // The sum is a 64-bit number at byte 8 of the payload: 120 waiting and 45 more become 165. It
    // is copied out and back because the byte array need not be aligned for it.
    int64_t sum, more;
    std::memcpy(&sum, same->payload + kSumAt, sizeof sum);
    std::memcpy(&more, action.payload + kSumAt, sizeof more);
    sum += more;
    // The first eight bytes are taken from the newer action; only what follows them is added up.
    std::memcpy(same->payload, action.payload, kSumAt);
    std::memcpy(same->payload + kSumAt, &sum, sizeof sum);
}

void cltBattleRoomInfo::QueueStatusSet(cltBattleActionInfo action)
{
    // The action is a copy, so the caller's own kind does not change.
    action.kind = 11;
    QueueAction(action);
}

void cltBattleRoomInfo::QueueStatusCleared(cltBattleActionInfo action)
{
    action.kind = 12;
    QueueAction(action);
}

void cltBattleRoomInfo::FlushActions()
{
    constexpr uint16_t kManyActions = 2736;
    // The records go out as one block of raw bytes, so their layout must be the same on both ends.
    // An empty queue sends nothing.
    if (!pending.empty())
        SendToParticipants(cltMsg(kManyActions, int32_t(pending.size() * sizeof pending[0]), pending.data()), {});
    pending.clear();
}

void cltBattleRoomInfo::FlushAndSend(const cltMsg& msg)
{
    // What was queued must reach the participants before this message does.
    FlushActions();
    SendToParticipants(msg, {});
}

void cltBattleRoomInfo::SendToParticipants(const cltMsg& msg, CharId except)
{
    const auto send = [&](CharId charId)
    {
        cltCharClient* const character =
            cltCharManager::IsPlayer(charId) && charId != except ? FindCharacterById(charId) : nullptr;
        // The server writes to each player in the battle; elsewhere only the character in the own
        // slot sends, so one message does not go out once per participant.
        if (character && (pclLogic->IsServerSide() || character->GetSlot() == kOwnSlot))
            character->SendMsg(msg);
    };
    for (const Participant& entry : participants)
        send(entry.who.charId);
    // Spectators are served by the server alone, and the exception applies to them too.
    if (pclLogic->IsServerSide())
        std::ranges::for_each(spectators, send);
}

void cltBattleRoomInfo::SendSolMarks(CharId charId)
{
    constexpr uint16_t kMagicTurns = 3916;
    const cltPersonInfoChild* const person = cltCharManager::IsPlayer(charId) ? FindPersonById(charId) : nullptr;
    if (!person)
        return;
    uint8_t marks[kPlaces];
    // Carries the count of every place, unused ones included, so the message has a fixed length
    // and the position in it is the slot.
    for (int32_t slot = 0; slot < kPlaces; slot++)
        marks[slot] = person->GetSolStatus(slot)->count;
    FindCharacterById(charId)->SendMsg(cltMsg(kMagicTurns, sizeof marks, marks));
}

// Nothing but death keeps a member from a command; his turn is asked for elsewhere.
bool CanActInBattle(const cltSolInfo& member, int32_t) { return member.GetLife() > 0; }
