// The course of a turn battle. What is to be played back in the battle's own time goes to its queue; all else counts at
// once.
#include "client/battle/BattleSquad.h"
#include "client/msg/ClientMsgMap.h"
#include "core/WindowIds.h"
#include "dialogs/battle/CFBubbleGageDlg.h"
#include "dialogs/pvp/CFPKAcceptDlg.h"
#include "game/KeptMsg.h"
#include "game/PlayerNews.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltMessage.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/AttackWords.h"
#include "game/common/CommonTexts.h"
#include "game/quest/QuestConditions.h"
#include "game/world/cltEffectManager.h"
#include "net/records/Battle.h"
#include "platform/File.h"
#include "present/CNLoading.h"
#include "present/ScreenAnimation.h"
#include "present/cltBattleChar.h"
#include "present/cltBattleCharManager.h"

#include <algorithm>
#include <vector>

// Follows a turn battle from the room's opening to its close, mostly through the battle manager
// returned here. Room messages set up the room, add and remove participants and clean up when the
// player leaves. Character, turn and order messages are queued as raw bytes for playback, while
// member news changes persons and figures at once. Leaving runs through one shared function, and
// whatever depends on the room or on watching has to be read before it clears both.
static cltBattleManagerClient& Battle() { return pclClient->GetBattleManager(); }

// --- Room ------------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_BATTLEROOMINFO)
{
    const auto room = msg.Body<BattleRoomRecord>();
    if (!room)
        return;
    // The log of the last battle goes once a new room is known; a body that cannot be read leaves
    // it in place.
    platform::DeleteFile(u"Config\\BattleLog.txt");
    Battle().SetRoomInfo(*room);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BATTLEREADY)
{
    const auto body = msg.Body<BattleReady>();
    if (!body)
        return;
    // A state other than 0 or 1 is answered with a request of our own and changes nothing in the
    // room.
    if (body->state != 0 && body->state != 1)
    {
        SendMsg(cltMsg(kRequestBattleReady, BattleReadyRequest{ 1, -1 }));
        return;
    }
    // State 0 waits for the other side and says so on screen; state 1 makes the room ready and
    // ends the waiting.
    Battle().SetWaitingForOther(body->state == 0);
    Battle().GetRoom(0)->SetReady(body->state > 0);
    if (body->state == 0)
        Battle().ShowBattleMessage();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BATTLENEWPLAYERINFO)
{
    constexpr int32_t kStages = 22, kBossEvery = 5;
    constexpr int16_t kEnemyComes = 28;
    enum
    {
        kHelp = 1,
        kEnemies = 2,
    };
    const auto body = msg.Body<BattleNewPlayer>();
    // The side picks a place in the room, so it must lie between 0 and kParticipants - 1 before
    // anything uses it.
    if (!body || body->side < 0 || body->side >= cltBattleRoomInfo::kParticipants)
        return;
    Battle().Join(body->side, body->member);
    if (Battle().IsAwaitingBattle())
        return; // he is there when it begins
    cltBattleRoomInfo& room = *Battle().GetRoom(0);
    const cltCharClient* const own = FindOwnChar();
    // A newcomer on the player's team is announced as help. If he is not, the stage battle plays
    // its own animation and other battles announce enemies.
    if (own && body->member.team == room.GetCharTeam(own->GetCharUnique()))
        Battle().ShowBattleMessage(kHelp);
    else if (room.GetBattleKind() == kStages)
    {
        // Every fifth stage is a boss: stage 10 leaves 0 and plays the boss animation, stage 7
        // leaves 2 and plays the usual start. Nothing plays behind the loading screen.
        if (!GetLoading().IsShown())
            PlayOnScreen(room.GetSettings().values[1] % kBossEvery ? u"POPSTAGE_STAGESTART" : u"POPSTAGE_BOSS");
    }
    else
    {
        Battle().ShowBattleMessage(kEnemies);
        QueueEffectSound(kEnemyComes);
    }
    // A figure is made here only for a fight already under way, after Join has put the member into
    // the room.
    if (Battle().IsRunning())
        Battle().CreateSideBattleChars(body->member.charId, body->side);
}

// Who goes on without the player: those whom he has only watched, and all as long as a friend of his is among them.
static std::vector<CharId> FindWhoFightsOn()
{
    const cltBattleRoomInfo& room = *Battle().GetRoom(0);
    const CharId self = pclClient->GetClientCharUnique();
    // An observer starts with true, so for him everyone is returned whatever the teams are.
    bool goesOn = Battle().IsObserver();
    std::vector<CharId> others;
    for (int32_t place = 0; place < cltBattleRoomInfo::kParticipants; place++)
        if (const CharId other = room.GetParticipantId(place); other && other != self)
        {
            // All others are collected, enemies too, because the friend who decides may stand in
            // the last place. With self, an enemy and a friendly player, both others are returned;
            // with self and an enemy alone the list is empty.
            others.push_back(other);
            // A team mate counts only if he is a player, so a companion that is none does not keep
            // the fight going.
            goesOn = goesOn || (cltCharManager::IsPlayer(other) && room.IsSameTeam(self, other));
        }
    return goesOn ? others : std::vector<CharId>();
}

// On the road one sees that they fight, and the player can come back to them.
static void LeaveRoom(const std::vector<CharId>& fightOn = {})
{
    // Without a battle the state stays as it is; there is nothing to declare over.
    if (Battle().GetBattleState() != cltBattleManagerClient::kNoBattle)
        Battle().SetBattleState(cltBattleManagerClient::kOver);
    Battle().Settle(); // what comes now is said of the road
    if (cltPersonInfoChild* const person = FindOwnPerson())
        EndDisguises(*person); // and of the player's own people
    // The quest condition for watching has to be reported before the observer flag is cleared two
    // steps below.
    if (cltCharClient* const own = Battle().IsObserver() ? FindOwnChar() : nullptr)
        own->ReportQuestCondition(int32_t(QuestCondition::BATTLEOBSERVER), 0, 0);
    Battle().SetObserver(false);
    Battle().ForgetRoomInfo();
    Battle().EndBattleRoom(0);
    // Only adds the battle bit to each fighter's state and keeps the other bits. Those whom the
    // client does not know are skipped.
    for (const CharId charId : fightOn)
        if (cltCharClient* const fighter = FindCharacterById(charId))
            fighter->GetStatus().state |= CharState::InBattle;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BATTLEROOMCLOSE)
{
    constexpr int16_t kSurvived = 51;
    constexpr int32_t kCountdowns[] = { 3, 4 };
    const cltPersonInfoChild* const person = FindOwnPerson();
    // Asked before LeaveRoom, which clears the observer flag; afterwards a watcher would hear the
    // sound of survival too.
    if (!Battle().IsObserver() && person && person->GetMaster().GetLife() > 0)
        QueueEffectSound(kSurvived);
    LeaveRoom();
    // The pointer is null for a player whose master still lives, so his automatic walk goes on. A
    // missing person is treated like a lost fight.
    if (cltCharClient* const own = person && person->GetMaster().GetLife() > 0 ? nullptr : FindOwnChar())
        own->CancelAutoMove(); // he has lost
    for (const int32_t countdown : kCountdowns)
        GetMessage().SetCountdown(countdown, 0);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BATTLEROOMQUIT)
{
    const auto body = msg.Body<BattleRoomQuit>();
    if (!body)
        return;
    // When somebody else quits, he is only taken out of the room and the player's own battle
    // continues.
    if (!IsClientCharUnique(body->charId))
        return Battle().Leave(body->charId);
    // The list is built before LeaveRoom starts, as it must be: it reads the participants and the
    // observer flag, and LeaveRoom drops both.
    LeaveRoom(FindWhoFightsOn());
    if (cltCharClient* const own = FindOwnChar())
        own->CancelAutoMove();
}

// --- Played back -----------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_CHARINFOMANY) { Battle().QueueMessage(msg.GetBytes()); }
// These two messages share the handler above and are queued unread in the same way.
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_BATTLECHARINFO, GAMEMSG_RESPONSE_CHARINFOMANY);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_BATTLEROOMTURNINFO, GAMEMSG_RESPONSE_CHARINFOMANY);

ON_GAMEMSG(GAMEMSG_RESPONSE_BATTLEORDER)
{
    const auto order = msg.Body<BattleOrderInfo>();
    const cltCharClient* const actor = order ? FindCharacterById(order->charId) : nullptr;
    // Orders of a character who is unknown or in no battle room are dropped and never enter the
    // queue.
    if (actor && actor->GetBattleRoomIndex() >= 0)
        Battle().QueueMessage(msg.GetBytes());
}

// --- Members ---------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_PLAYERTURNACTEND)
{
    const auto body = msg.Body<BattleRoomQuit>();
    if (cltPersonInfoChild* const person = body ? FindPersonById(body->charId) : nullptr)
        person->MarkAliveMembers();
    // Noted even if no person was found, so the skills are looked at again after each such
    // message.
    GetBattleManager().NoteSkillsChange();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_MAGICTURNINFO)
{
    int32_t slot = 0;
    if (cltPersonInfoChild* const person = FindOwnPerson())
        for (const uint8_t turns : msg.Records<uint8_t>(0, cltPersonInfo::kSquad))
            person->GetSolStatus(slot++)->count = turns;
    GetBattleManager().NoteSkillsChange();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ACTIVEPOWER)
{
    int32_t slot = 0;
    if (cltPersonInfoChild* const person = FindOwnPerson())
        for (const int16_t power : msg.Records<int16_t>(0, cltPersonInfo::kPlaces))
            person->GetSolStatus(slot++)->magicGauge = power;
    GetBattleManager().NoteSkillsChange();
}

// The figure of the member that was exchanged.
static FigureId ExchangeMember(const cltMsg& msg)
{
    const auto change = msg.Body<BattleSolChange>();
    cltPersonInfoChild* const person = change ? FindPersonById(change->charId) : nullptr;
    cltSolInfo* const sol = person ? person->GetSol(change->slot) : nullptr;
    const int32_t side = sol ? Battle().GetRoom(0)->FindParticipant(change->charId) : -1;
    // Everything is checked before anything changes. An unknown person, slot, participant or kind
    // gives an empty id and leaves the member as he was.
    if (side < 0 || !FindKindInfo(change->sol.kind))
        return {};
    if (cltBattleChar* const before =
            pclClient->GetBattleChars().FindFigure(FindCharSlot(change->charId), change->slot))
        before->SettleOrders(); // the news knows already what he did
    // The record must be taken over first, since the new figure is asked for by slot and side
    // alone and gets no record passed to it.
    TakeBattleSol(*sol, change->sol);
    return Battle().CreateBattleChar(pclClient->GetCharManager().GetSlotById(change->charId), change->slot, side);
}

// The same exchange as in the next handler, but without an effect on the new figure.
ON_GAMEMSG(GAMEMSG_RESPONSE_BATTLEROOMCHARINFO) { ExchangeMember(msg); }

ON_GAMEMSG(GAMEMSG_RESPONSE_BATTLEONESOLINFO)
{
    const FigureId changed = ExchangeMember(msg);
    // An empty id means that nothing was exchanged, and then no effect is played.
    cltBattleChar* const figure = changed ? GetBattleChars().GetBattleChar(changed) : nullptr;
    const cltKindInfo* const kind = figure ? FindKindInfo(figure->GetKind()) : nullptr;
    if (kind && kind->GetWeaponType() != WeaponType::Whip)
        figure->PlayEffect(u"EFT_MAGIC_RECALL_HIT");
}

// --- Others ----------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_SYNCOPECOUNT)
{
    if (const auto counts = msg.Body<std::array<int32_t, 2>>())
        Battle().ShowStunCount((*counts)[0], (*counts)[1]);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BATTLESUDDENDEATH) { ShowLine(NotifyText(345)); }

// --- The bubbles of the whip heroes ----------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_BUBBLEGAGE)
{
    struct BubbleStep
    {
        uint8_t isWon, startsAnew;
    };
    const auto step = msg.Body<BubbleStep>();
    // Starting anew comes before the result: with startsAnew at 1 the bubbles are cleared and
    // isWon is not looked at.
    if (auto* const gauge = step ? CFBubbleGageDlg::OfHero() : nullptr)
        step->startsAnew == 1 ? gauge->ClearBubbles() : gauge->Step(step->isWon == 1);
}

// --- What a fight brings ---------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_BATTLEBONUS)
{
    struct Bonus
    {
        int32_t item;
        CharId charId;
        int32_t count;
    };
    constexpr int32_t gains = 3;
    const auto bonus = msg.Body<Bonus>();
    const cltCharClient* const who = bonus ? FindCharacterById(bonus->charId) : nullptr;
    // The name stays empty if the character is unknown, and an empty name of either origin ends
    // the handler without a chat line.
    if (const std::u16string item = who ? ItemName({ bonus->item }) : u""; !item.empty())
        AddChatMessage(
            who->GetName(), texts::ItemGained.With(u"itemname", item, u"$itemnum", bonus->count).c_str(), gains);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SETAUTOBATTLEORDER)
{
    // Stored first, then the window is told to refresh; the handler itself reads nothing from the
    // message.
    KeepMsg(msg);
    RefreshDialog(kAutoBattleOrderWindow);
}
