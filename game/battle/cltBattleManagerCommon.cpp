/*
 * Owns the battle rooms and winds them up when a battle ends. The constructor makes all rooms, and
 * the other methods reach them through GetRoom, which gives null for a row out of range.
 * EndBattleRoom empties a room of participants and spectators and, for most kinds of battle,
 * clears away the fallen members of monsters.
 */
#include "game/battle/cltBattleManagerCommon.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"

cltBattleManagerCommon::cltBattleManagerCommon(int32_t roomCount)
{
    for (int32_t row = 0; row < roomCount; row++)
        rooms.push_back(std::make_unique<cltBattleRoomInfo>(row));
}

cltBattleManagerCommon::~cltBattleManagerCommon() = default;

cltBattleRoomInfo* cltBattleManagerCommon::GetRoom(int32_t row) const
{
    return row >= 0 && row < int32_t(rooms.size()) ? rooms[size_t(row)].get() : nullptr;
}

int32_t cltBattleManagerCommon::GetCharTeam(CharId charId) const
{
    return GetRoom(0) ? GetRoom(0)->GetCharTeam(charId) : 0;
}

int32_t cltBattleManagerCommon::AddBattleChar(
    int32_t row, const BattleJoinRequest& request, int32_t team, int32_t place)
{
    return GetRoom(row) ? GetRoom(row)->AddParticipant(request, team, place) : -1;
}

// A monster's fallen members are gone for good; a player's wait to be revived.
static void BuryMembers(CharId charId)
{
    // Players have ids up to kPlayers. For them person stays null, and the loop below does not
    // run.
    cltPersonInfoChild* const person = charId.value > cltCharManager::kPlayers ? FindPersonById(charId) : nullptr;
    for (int32_t slot = 0; person && slot < cltPersonInfo::kPlaces; slot++)
    {
        cltSolInfo& sol = *person->GetSol(slot);
        const cltKindInfo* const kind = sol.GetKindInfo();
        // A fallen member whose kind links to another one keeps its kind.
        if (kind && sol.GetLife() <= 0 && kind->GetFirstLinkedKind() < 1)
            sol.SetKind(0);
    }
}

void cltBattleManagerCommon::EndBattleRoom(int32_t row)
{
    constexpr int32_t kKeepsTheDead = 11;
    cltBattleRoomInfo* const room = GetRoom(row);
    if (!room)
        return;
    room->SetActive(false);
    for (int32_t place = 0; place < cltBattleRoomInfo::kParticipants; place++)
    {
        // Taken before the participant is removed, because BuryMembers still needs it.
        const CharId charId = room->GetParticipantId(place);
        room->RemoveParticipant(charId);
        if (room->GetBattleKind() != kKeepsTheDead)
            BuryMembers(charId);
    }
    // Removes whoever is first until that fails, so those behind have to move up to place 0.
    while (room->RemoveSpectator(room->GetSpectatorId(0)))
        ;
    // On the client the own character must also leave the room; -1 stands for no room.
    if (cltCharClient* const own = pclLogic->IsServerSide() ? nullptr : FindOwnChar())
        own->SetBattleRoomIndex(-1);
}
