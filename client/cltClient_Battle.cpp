// Into a turn battle, and from turn to turn.
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "net/records/Battle.h"
#include "present/cltBattleCharManager.h"
#include "present/cltHelpManager.h"
#include "present/cltTextAniManager.h"

#include <bit>

// The record's settings run on through two arrays: the first ones fill values, the next three go
// to more[0] to more[2], and the answer takes more[3].
static cltBattleRoomSettings SettingsOf(const BattleRoomRecord& room)
{
    cltBattleRoomSettings settings(room.battleKind, room.solValue, room.value5);
    settings.value6 = room.value6;
    std::copy_n(room.settings, std::size(settings.values), settings.values);
    std::copy_n(room.settings + std::size(settings.values), 3, settings.more);
    settings.more[3] = room.answer;
    return settings;
}

// Prepares room 0 from the message, with settings, map and participants, before EnterStage opens
// the arena, so the stage finds a complete room. Without a readable body or an own character
// nothing happens.
void cltClient::StartBattle(const cltMsg& msg)
{
    const auto info = msg.Body<BattleRoomRecord>();
    cltCharClient* const own = FindOwnChar();
    if (!info || !own)
        return;
    cltBattleManagerClient& battle = GetBattleManager();
    SetCharReservedChar(kReservedAll);
    GetHelpManager().HideAll();                    // the note of a gate that he was walking to
    own->BeginWalk({ .far = own->GetAutoMove() }); // he goes on afterwards, unless he has lost or left
    // The same index as GetRoom(0) below; the two have to agree.
    own->SetBattleRoomIndex(0);
    battle.SetObserver(info->observer);
    cltBattleRoomInfo& room = *battle.GetRoom(0);
    room.Init(0, SettingsOf(*info));
    room.map = { info->mapValues[0], info->mapValues[1], info->mapValues[2], info->mapType,
        { info->values60[0], info->values60[1] } };
    room.SetActive(true);
    for (int32_t side = 0; side < cltBattleRoomInfo::kParticipants; side++)
        battle.Join(side, info->members[side]);
    battle.SetBattleState(cltBattleManagerClient::kAnnounced);
    EnterStage(Stage::Arena);
}

// Takes over whose turn it is and who can still act, then sets up the menu, the skill list and the
// banner for the own side or the other.
void cltClient::OnBattleTurnChange(const cltMsg& msg)
{
    const auto turn = msg.Body<BattleTurnInfo>();
    if (!turn)
        return;
    cltBattleManagerClient& battle = GetBattleManager();
    battle.SetTurn(turn->team, turn->number, turn->seconds);
    for (int32_t side = 0; side < cltBattleRoomInfo::kParticipants; side++)
        if (cltPersonInfoChild* const person = FindPersonById(battle.GetRoom(0)->GetParticipantId(side)))
            for (int32_t slot = 0; slot < cltPersonInfo::kPlaces; slot++)
                person->SetSolStatusByte(slot, !(turn->toAct[side] >> slot & 1));

    const bool own = battle.IsOwnTeamTurn();
    battle.NoteSkillsChange(); // also when the others have it
    battle.SetBattleMenuTurn(own);
    if (own)
    {
        // Selection comes first, as the skill list is shown for whoever is selected.
        GetBattleChars().SelectNextSquadMember(true);
        battle.ShowSkillListFor(GetBattleChars().GetSelected()); // what he could not do before
    }
    const int32_t banner = cltTextAniManager::GetAniIndex(own ? u"TEXT_ANI_ATTACKTURN" : u"TEXT_ANI_DEFENCETURN");
    if (banner >= 0)
        GetTextAni().PlayAni(banner, true);
}

// Points into the own person's data, so it is good just as long as that person; null without one.
cltBattleGageSlots* cltClient::GetBattleGageSkillRecord()
{
    cltPersonInfoChild* const person = FindOwnPerson();
    return person ? &person->GetGageSkills() : nullptr;
}

// A skill of the gauge takes the member's turn: what he was about to do is off, and his commands follow.
void cltClient::RefreshActionMode()
{
    SetCursorKind(0);
    // On the battlefield the command menu holds the choices, elsewhere the skill list does.
    if (IsInBattleField())
    {
        if (auto* const commands = GetDialog<CFBattleFieldCommandMenuDlg>())
            commands->Refresh();
    }
    else
        GetBattleManager().ShowSkillListFor(GetBattleChars().GetSelected());
}

// Sends the current turn number along and changes nothing locally.
void cltClient::SendGiveUpTurn()
{
    SendMsg(cltMsg(
        kRequestBattleGiveUpTurn, BattleTurnEndRequest{ int16_t(GetBattleManager().GetRoom(0)->GetTurnNumber()) }));
}
