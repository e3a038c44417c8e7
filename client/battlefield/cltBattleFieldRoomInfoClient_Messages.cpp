// The server's messages of a battle, taken out of their queue between two frames, and what the player asks of it.
#include "base/NProfiler.h"
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "dialogs/battlefield/CFBattleFieldMainMapDlg.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/battlefield/BFWorkshop.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBFTriggerManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltSolInfo.h"
#include "game/cltClient.h"
#include "game/common/AttackWords.h"
#include "game/community/GuildRecord.h"
#include "game/community/NGuildManager_Client.h"
#include "game/dungeon/RaidGroupMemberTable.h"
#include "game/world/cltEffectManager.h"
#include "net/MsgRecords.h"

// Carries a battle's messages from the queue into the client's picture of the fight. PushMessage
// stores them under a byte limit, TakeMessages empties the queue once the cell map exists, and
// Handle reads each body and passes it to the fighters, the workshop or a method of the room.
// Other methods go the opposite way: they test a wish of the player against the state of the room
// and send a request. Players who quit are only marked when the news comes and are removed by a
// separate call. The Refresh functions near the end put right what has drifted from the server's
// state.
static constexpr int32_t kNoticeTitle = 1753;

// The limit is on the bytes waiting, not on the number of messages. With 999,900 bytes queued, a
// message of 100 still fits and one of 101 is dropped silently. What is added to messageBytes here
// must be taken off again in TakeMessages, or the queue would in time refuse everything.
void cltBattleFieldRoomInfoClient::PushMessage(const cltMsg& msg)
{
    constexpr size_t kMax = 1'000'000;
    if (messageBytes + msg.GetSize() > kMax)
        return;
    messageBytes += msg.GetSize();
    messages.push_back(msg);
}

void cltBattleFieldRoomInfoClient::TakeMessages()
{
    PROFILE("cltBattleFieldRoomInfoClient::OperateServerSendMsg");
    // Without a cell map the messages stay queued and go on counting against the limit, so what
    // comes before the field is built is handled later.
    if (!cellMap)
        return;
    while (!messages.empty())
    {
        // Taken out and uncounted before it is handled, so a handler that pushes a further message
        // finds the queue in order, and the loop takes that one up in the same call.
        const cltMsg msg = std::move(messages.front());
        messages.pop_front();
        messageBytes -= msg.GetSize();
        Handle(msg);
    }
}

void cltBattleFieldRoomInfoClient::Handle(const cltMsg& msg)
{
    enum Type : uint16_t
    {
        kMakeChar = 3455,
        kOrder = 3457,
        kMagicTurn = 3458,
        kDeleteChar = 3459,
        kObjectAction = 3467,
        kObjectState = 3468,
        kUpgrade = 3477,
        kMaking = 3478,
        kFire = 3479,
        kTurn = 3542,
        kCharInfo = 3547,
        kCharInfos = 3548,
        kEnemyInSight = 3549,
        kTeamList = 3561,
        kMagicPrey = 3562,
        kRefresh = 4221,
        kTargetIcon = 4329,
    };
    struct State
    {
        uint8_t team, unused1, number, unused3;
        int32_t state;
    };
    struct TargetIcon
    {
        int32_t mark, character;
        uint8_t on;
    };
    // Runs the handler only when the body can be had as the type named by the tag; otherwise the
    // message is passed over without effect. The type_identity argument carries a type and no
    // data.
    const auto with = [&]<class T>(std::type_identity<T>, auto use)
    {
        if (const auto body = msg.Body<T>())
            use(*body);
    };
    switch (msg.GetType())
    {
        case kMakeChar: return with(std::type_identity<BFMakeChar>(), [&](const auto& body) { MakeChar(body); });
        case kOrder:
            return with(std::type_identity<BFOrder>(), [&](const auto& body) { chars.Response_BF_Order(body); });
        case kMagicTurn:
            return with(
                std::type_identity<BFMagicTurn>(), [&](const auto& body) { chars.Response_BF_MagicTurnInfo(body); });
        case kDeleteChar: return with(std::type_identity<int32_t>(), [&](int32_t index) { chars.DeleteChar(index); });
        case kObjectAction:
            return with(std::type_identity<BFObjectAction>(), [&](const auto& body) { OnObjectAction(body); });
        case kObjectState:
            return with(std::type_identity<State>(),
                [&](const auto& body) { OnObjectState(body.team, body.number, body.state); });
        case kUpgrade:
            return with(std::type_identity<BFUpgradeNews>(), [&](const auto& body) { workshop->OnUpgrade(body); });
        case kMaking: return with(std::type_identity<BFMaking>(), [&](const auto& body) { workshop->OnMaking(body); });
        case kFire: return with(std::type_identity<BFFire>(), [&](const auto& body) { OnFire(body); });
        case kTurn: return with(std::type_identity<BFTurn>(), [&](const auto& body) { BeginTurn(body); });
        case kCharInfo:
        case kCharInfos: return TakeCharInfos(msg);
        // The news holds a creation record inside it, so a sighted enemy takes the same way as a
        // fighter newly made.
        case kEnemyInSight:
            return with(std::type_identity<BFEnemyInSight>(), [&](const auto& body) { MakeChar(body.character); });
        case kTeamList: return TakeTeamList(msg);
        case kMagicPrey:
            return with(std::type_identity<BFMagicPrey>(), [&](const auto& body) { chars.TakeMagicPrey(body); });
        case kRefresh: return TakeRefreshInfo(msg);
        case kTargetIcon:
            return with(std::type_identity<TargetIcon>(),
                [&](const auto& body) { chars.ShowTargetMark(body.mark, body.character, body.on); });
        default: return;
    }
}

// --- Fighters --------------------------------------------------------------------------------------------------------

void cltBattleFieldRoomInfoClient::MakeChar(const BFMakeChar& record)
{
    PROFILE("cltBattleFieldRoomInfoClient::BFMakeChar");
    struct Request
    {
        int32_t character, owner, isNew;
    };
    // The fighter is made first. If that fails nothing else is touched, so slots, map marks and
    // requests exist only for a fighter who does.
    const auto* const character = static_cast<const cltBFCharClient*>(chars.MakeChar(record));
    if (!character)
        return;
    // Emptied first, so that a record for a place already held replaces the old entry. Index and
    // squad place are written only if the slot was really assigned.
    players.ClearSlot(record.team, record.member);
    if (players.AssignSlot(record.team, record.member, record.owner))
    {
        players.SetCharIndex(record.team, record.member, record.charId);
        players.SetSquadPos(record.team, record.member, record.squadSlot);
    }
    ShowCharOnMainMap(*character);
    // The exchange runs only for an observer, so the flag marks the first fighter he gets; later
    // arrivals do not pull his camera away.
    if (pclClient->IsObserver() && !std::exchange(observerPlaced, true))
        chars.FocusCameraOnChar(record.charId);
    // Units of the server have no player to ask about. A record with transforms set asks with
    // isNew 0, any other with 1.
    if (!bf::IsServerUnit(record.owner))
        pclClient->SendMsg(
            cltMsg(kRequestBFPcCharInfo, Request{ record.charId, record.owner, record.transforms ? 0 : 1 }));
    if (character->IsOwn() && character->IsHeroOfOwner() && def.kind == bf::All && GetTriggers())
        GetTriggers()->MarkUnit(record.charId, GetEffectIndex(u"EFT_BF_EVENT_POINT_CHAR"));
    const auto* const menu = pclClient->GetDialog<CFBattleFieldCommandMenuDlg>();
    // A fighter is chosen for the player only on his turn, while nothing is selected and the
    // command menu is not showing a building.
    if (character->IsOfOwnSquad() && character->IsHeroOfOwner() && !chars.GetSelectedChar() && chars.IsMyTurn() &&
        !(menu && menu->ShowsBuilding()))
        chars.SelectNextTeamChar();
    chars.MarkForRefresh();
}

void cltBattleFieldRoomInfoClient::TakeCharInfos(const cltMsg& msg)
{
    const MsgRecords<BFCharInfo> infos = msg.Records<BFCharInfo>(0);
    for (const BFCharInfo info : infos)
    {
        // News of the ground or of an object counts even if the fighter it names is unknown here;
        // the rest needs a valid one. kBFRevivalOrFire can be either: with third at 0 it belongs
        // to the field.
        const bool ofField = info.kind == kBFObjectHit || info.kind == kBFAreaDeath || info.kind == kBFObjectChange ||
                             info.kind == kBFCellEffects || info.kind == kBFExperience ||
                             (info.kind == kBFRevivalOrFire && info.third == 0);
        if (ofField || chars.IsValidChar(info.charId))
            chars.PushCharInfo(info);
    }
}

void cltBattleFieldRoomInfoClient::TakeTeamList(const cltMsg& msg)
{
    constexpr int32_t kMyList = 2;
    struct List
    {
        int16_t indices[10];
    };
    const auto list = msg.Body<List>();
    if (!list)
        return;
    // Negative entries are empty places. With 4 known and 9 unknown, a list of 4, 9, -1 sends one
    // request, for 9. SetTeamSlots still gets the whole list, so the place is noted before its
    // fighter is there.
    for (const int16_t index : list->indices)
        if (index >= 0 && !chars.IsValidChar(index))
            pclClient->SendMsg(cltMsg(kRequestBFCharInfo, BFCharInfoRequest{ index, kMyList }));
    chars.SetTeamSlots(list->indices);
}

// An observer sees everybody and a team sees its own. For the rest the cell map decides, and
// without one they count as unseen.
bool cltBattleFieldRoomInfoClient::IsSeenByOwnTeam(const cltBFCharCommon& character) const
{
    return pclClient->IsObserver() || character.GetTeam() == ownTeam ||
           (cellMap && cellMap->IsCharacterSeenBy(character, ownTeam));
}

// The server tells of them again when somebody sees them.
bool cltBattleFieldRoomInfoClient::RemoveUnseenEnemies()
{
    // Collected first and deleted afterwards, since deleting inside ForEach would change what is
    // being walked through.
    std::vector<int32_t> unseen;
    chars.ForEach(
        [&](const cltBFCharCommon& character)
        {
            if (!IsSeenByOwnTeam(character) && !chars.IsVisibleToTeam(ownTeam, character))
                unseen.push_back(character.GetCharId());
        });
    for (const int32_t index : unseen)
    {
        chars.DeleteChar(index);
        SendHopeToEndTurn(index, false);
    }
    return !unseen.empty();
}

// A step of the own team changes what it can see, so all the others are tested again. A step of an
// enemy changes only whether he himself is seen.
void cltBattleFieldRoomInfoClient::DropIfUnseen(const cltBFCharCommon& mover)
{
    // Read beforehand, because DeleteChar may end the very fighter that mover refers to, and the
    // index is still needed after it.
    const int32_t index = mover.GetCharId();
    if (mover.GetTeam() == ownTeam)
        RemoveUnseenEnemies();
    else if (!IsSeenByOwnTeam(mover) && !chars.IsVisibleToTeam(ownTeam, mover))
    {
        chars.DeleteChar(index);
        SendHopeToEndTurn(index, false);
    }
}

void cltBattleFieldRoomInfoClient::OnPcCharInfo(const BFPcCharInfo& info)
{
    constexpr int32_t kHasCome = 1825;
    cltBFCharClient* const character = chars.GetFighter(info.charId);
    if (!character)
        return;
    if (const std::u16string_view name = info.name; !name.empty())
        character->SetName(name);
    // The name has been taken over in any case. The arrival is announced only for a living fighter
    // of the own team whose info is marked as new.
    if (!info.isNew || !character->IsMyTeam() || character->IsDead())
        return;
    const std::u16string text = NotifyText(kHasCome).With(u"name", character->GetName());
    ShowLine(text);
    AddNews(text);
}

// --- Who leaves ------------------------------------------------------------------------------------------------------

void cltBattleFieldRoomInfoClient::OnPlayerQuit(const BFQuit& quit)
{
    constexpr int32_t kThrownOut = 986, kTooFew = 1320, kHasLeft = 1826;
    // If it is the player himself, the room is left at once and nothing below is done. Anybody
    // else is announced and marked, and his fighters stay until RemoveQuitPlayers is called.
    if (pclClient->IsClientCharUnique({ quit.member }))
    {
        // LeaveRoom is only for kLeft with the number of this very room. Any other reason, or
        // another room's number, goes to OnRoomClosed.
        if (quit.reason == BFQuit::kLeft && quit.room == roomId)
            LeaveRoom();
        else
            OnRoomClosed(quit.room);
        if (quit.reason == BFQuit::kThrownOut)
        {
            ShowBox(InterfaceText(kNoticeTitle), MessageBoxText(kThrownOut));
            AddNews(MessageBoxText(kThrownOut));
        }
        else if (quit.reason == BFQuit::kTooFew)
        {
            ShowLine(NotifyText(kTooFew));
            AddNews(NotifyText(kTooFew));
        }
        else if (cltCharClient* const own = quit.reason == BFQuit::kLeft ? FindOwnChar() : nullptr)
            own->CancelAutoMove();
        return;
    }
    if (const cltBFCharCommon* const hero = chars.FindHeroOf(quit.member))
    {
        const std::u16string text = NotifyText(kHasLeft).With(u"name", hero->GetName());
        ShowLine(text);
        AddNews(text);
    }
    // The loop does not stop at the first hit, since one player may hold several slots.
    // RemoveQuitPlayers looks for a reason other than 0, so a reason of 0 is stored as 1, while 3
    // stays 3.
    for (int32_t slot = 0; slot < bf::kMembers; slot++)
        if (cltBFPlayerInfo::Slot* const place = players.GetSlot(quit.team, slot); place && place->owner == quit.member)
            place->quitReason = std::max(quit.reason, 1);
}

// Second half of a quit: for each marked slot the fighters go first, then the slot itself. Empty
// slots, which have a negative owner, and units of the server are passed over.
void cltBattleFieldRoomInfoClient::RemoveQuitPlayers()
{
    for (int32_t team = 0; team < GetTeamCount(); team++)
        for (int32_t slot = 0; slot < bf::kMembers; slot++)
            if (const cltBFPlayerInfo::Slot* const place = players.GetSlot(team, slot);
                place && place->owner >= 0 && place->quitReason && !bf::IsServerUnit(place->owner))
            {
                // Copied, because place points into the table that QuitPlayer changes.
                const int32_t owner = place->owner;
                // A listed index counts only if a fighter is found there who still has this owner;
                // somebody else's fighter must stay.
                for (const int32_t index : players.GetCharIndicesOfOwner(team, owner))
                    if (const cltBFCharCommon* const one = chars.GetChar(index); one && one->GetOwner() == owner)
                        chars.DeleteChar(index);
                players.QuitPlayer(team, slot, owner);
            }
}

// --- The commander ---------------------------------------------------------------------------------------------------

void cltBattleFieldRoomInfoClient::OnCommanderFocus(const BFFocusShown& focus)
{
    if (focus.team != ownTeam || !HasMapWindow())
        return;
    if (auto* const map = pclClient->GetDialog<CFBattleFieldMainMapDlg>())
        map->ShowFocusMark(focus.x, focus.y);
}

// Needs a leader, his commander on the field and a cell inside the map. If one of them is lacking,
// nothing is sent and the player is not told.
void cltBattleFieldRoomInfoClient::SendCommanderFocus(Point cell) const
{
    const cltBFCharCommon* const hero = IsLeader() ? chars.GetCommander() : nullptr;
    if (hero && cellMap && cellMap->IsInMap(cell.x, cell.y))
        pclClient->SendMsg(
            cltMsg(kRequestBFCommanderFocus, BFCommanderFocus{ ownTeam, hero->GetCharId(), cell.x, cell.y }));
}

// Who leads depends on the kind of field: in a guild's field members from rank 9 up, in a raid the
// leader of the group, in a field of kind One every player. In the other kinds nobody does.
bool cltBattleFieldRoomInfoClient::IsLeader() const
{
    constexpr int32_t kMaster = 9;
    const GuildMember* const member = pclClient->GetGuildManager().GetMyMemberInfo();
    if (def.kind == bf::Guild)
        return member && member->rank >= kMaster;
    if (def.kind == bf::Raid)
        return pclClient->GetRaidGroup().IsOwnCharLeader();
    return def.kind == bf::One;
}

bool cltBattleFieldRoomInfoClient::CanGiveUp() const
{
    constexpr int32_t kSecondMaster = 8;
    const GuildMember* const member = pclClient->GetGuildManager().GetMyMemberInfo();
    // Rank 9 and above has already passed through IsLeader, so only the exact rank 8 is added
    // here, and only for a guild's field.
    return IsLeader() || (def.kind == bf::Guild && member && member->rank == kSecondMaster);
}

void cltBattleFieldRoomInfoClient::OnPositionChosen(int32_t team, int32_t number)
{
    ArmTimeWarnings();
    const cltBFOBJUnit* const object = def.mode == 1 && def.kind == bf::All ? GetObject(team, number) : nullptr;
    NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    // The exchange stands last in the condition, so the single turn of the camera is not used up
    // while the object or the world is missing. The yaw is kept in degrees and the factor makes
    // radians of it: 90 becomes about 1.571.
    if (object && world && !std::exchange(cameraTurned, true))
        world->GetCamera().SetYaw(float(object->GetInfo()->cameraYaw) * 0.017453293f);
}

// --- The player's choices --------------------------------------------------------------------------------------------

void cltBattleFieldRoomInfoClient::OpenCommandMenuForChar(const cltBFCharClient& character) const
{
    // SelectCharByIndex comes through here too, so outside of kInBattle neither way opens the
    // menu.
    if (phase != kInBattle)
        return;
    if (auto* const menu = pclClient->GetOrOpenDialog<CFBattleFieldCommandMenuDlg>())
        menu->ShowCharacter(character.GetCharId());
}

void cltBattleFieldRoomInfoClient::SelectCharByIndex(int32_t index) const
{
    if (const cltBFCharClient* const character = chars.GetFighter(index))
        OpenCommandMenuForChar(*character);
}

// Some fields are for one class alone; shots and bombs count as one.
bool cltBattleFieldRoomInfoClient::IsOfClassAsked(const cltSolInfo& member) const
{
    const cltCharClient* const own = FindOwnChar();
    const auto classOf = [](const cltKindInfo* kind)
    {
        const AttackClass own = kind ? kind->GetAttackClass() : AttackClass::None;
        return own == AttackClass::Bomb ? AttackClass::Range : own;
    };
    // A normal battle, a field without the rule or a missing own character lets anybody pass.
    // Otherwise the member is measured against the player's own character: a Bomb member fits a
    // Range player. Kinds without info count as None and match each other.
    return IsNormalBattle() || !def.sameClass || !own ||
           classOf(FindKindInfo(own->GetKind())) == classOf(member.GetKindInfo());
}

bool cltBattleFieldRoomInfoClient::CanApplyWith(const cltSolInfo* member) const
{
    constexpr int32_t kFallen = 1305, kAway = 1306;
    const bool fit = member && member->IsUsed() && member->GetLife() > 0;
    if (fit && member->IsPeriodActive())
        return IsOfClassAsked(*member);
    // Reached by a member who is missing, unused or without life, and by a fit one whose period is
    // not active; the text tells the two apart. A member of the wrong class is refused above
    // without a line.
    ShowLine(NotifyText(fit ? kAway : kFallen));
    return false;
}

// Returns false without a line if the own character or the status of that side is missing; every
// other refusal is told to the player.
bool cltBattleFieldRoomInfoClient::CanApply(int32_t members, int32_t side) const
{
    constexpr int32_t kLastGroup = 499;
    const cltCharClient* const own = FindOwnChar();
    const BFApplyInfo* const team = GetStatus(side);
    if (!own || !team)
        return false;
    // Five players with two mercenaries each make 15 members, unless kMembers is lower.
    const int32_t limit = std::min(def.players * (def.mercenaries + 1), bf::kMembers);
    const int32_t group = own->GetRaidGroupId(); // from 500 on one for such fields; -1: none
    // All the tests are worked out before the loop, which tells only the first that refuses, so
    // their order decides which text is shown when several apply. The player himself is counted in
    // members: with 2 mercenaries allowed, 3 members pass and 4 do not.
    const struct
    {
        bool refuses;
        int32_t text;
    } tests[] = {
        { own->GetLevel() < def.minLevel, 1749 },
        { def.kind == bf::Raid && group > kLastGroup, 1536 },
        { def.kind == bf::One && group <= kLastGroup, 1799 },
        { def.kind != bf::Raid && def.kind != bf::One && def.kind != bf::All && own->GetPartyId() > 0, 1315 },
        { def.kind != bf::NormalBattle && own->IsInRestrictedState(), 1316 },
        { own->GetBattleRoomIndex() >= 0, 1317 },
        { own->GetBattlefieldIndex() >= 0, 1363 },
        { team->GetCount(BFApplyInfo::kPlayers) + 1 > def.players, 1319 },
        { members - 1 > def.mercenaries, 1326 },
        { team->GetCount(BFApplyInfo::kMembers) + members > limit, 1319 },
    };
    for (const auto& test : tests)
        if (test.refuses)
        {
            ShowLine(NotifyText(test.text));
            return false;
        }
    return true;
}

void cltBattleFieldRoomInfoClient::SendReady() const
{
    pclClient->SendMsg(cltMsg(kRequestBFReady, BFNumber{ roomId }));
}

// The turn number goes along, so that the wish belongs to one turn. RemoveUnseenEnemies and
// DropIfUnseen send it as not wished for each fighter they delete.
void cltBattleFieldRoomInfoClient::SendHopeToEndTurn(int32_t character, bool wished) const
{
    pclClient->SendMsg(
        cltMsg(kRequestBFHopeToEndTurn, BFHopeToEndTurn{ character, uint16_t(turnNumber), uint8_t(wished) }));
}

// Only asks; the room is left in OnPlayerQuit. A player has to wait for his turn, an observer does
// not, and the value tells them apart: 10 for an observer, 1 for a player.
void cltBattleFieldRoomInfoClient::SendQuit() const
{
    constexpr int32_t kNotYourTurn = 1828, kObserverLeaves = 10;
    struct Request
    {
        uint8_t team, unused[3];
        int32_t value;
    };
    const bool observer = pclClient->IsObserver();
    if (!observer && !chars.IsMyTurn())
        return ShowLine(NotifyText(kNotYourTurn));
    pclClient->SendMsg(cltMsg(kRequestBFQuit, Request{ uint8_t(ownTeam), {}, observer ? kObserverLeaves : 1 }));
}

// --- Bringing up to date ---------------------------------------------------------------------------------------------

namespace
{
    // Laid out in columns: entry i of each array belongs to units[i]. The bytes about the dead are
    // read on their own, from right behind the struct.
    struct UnitBase
    {
        int32_t kind, unused4;
        int16_t units[130];
        int32_t life[130], mana[130];
        int16_t x[130], y[130];
        // and 130 bytes that say who is dead
    };
    // Kind, gap and units take 268 bytes and life 520, which puts mana at 788; mana takes 520 and
    // the two columns of places 260 each, up to 1828. If a field moved, the later ones would be
    // read from the wrong bytes.
    static_assert(offsetof(UnitBase, mana) == 788 && sizeof(UnitBase) == 1828);

    // One team's sight for 500 cells in a row: entry i of both arrays belongs to cell firstCell +
    // i.
    struct TeamSight
    {
        int32_t kind;
        uint8_t team, unused5[3];
        int32_t firstCell, unused12;
        uint8_t teams[500], counts[500];
    };
    static_assert(sizeof(TeamSight) == 1016);

    struct ShipLists
    {
        int32_t kind, unused4, count;
        int16_t ships[10], passengers[10][cltBFTransport::kPlaces];
    };
}

// Brings the fighters in line without breaking off a walk that ends in the right place. The number
// of death bytes decides how many units are looked at, and units without a fighter here are
// skipped.
static void Refresh(cltBFCharManagerClient& chars, const UnitBase& base, const MsgRecords<uint8_t>& dead)
{
    const cltBFCharClient* const hero = chars.GetCommander();
    const bool over = hero && hero->IsPosing(); // nobody moves any more
    for (size_t i = 0; i < dead.size(); i++)
    {
        cltBFCharClient* const character = chars.GetFighter(base.units[i]);
        if (!character)
            continue;
        // The message says nothing of the layer, so the fighter's own is kept and cannot count as
        // a difference.
        const BFPosition place(base.x[i], base.y[i], character->GetPosition().layer);
        if (character->GetMana() != base.mana[i])
            character->SetMana(base.mana[i]);
        // While the battle runs, the life of a fighter who is alive on both sides is left alone.
        // It is set when all is over, when both sides hold him dead, or when the death mark
        // changes.
        const bool staysDead = character->IsMarkedDead() && dead[i];
        if (over || staysDead)
            character->SetLife(staysDead ? 0 : base.life[i]);
        if (character->IsMarkedDead() != bool(dead[i]))
        {
            character->MarkDead(dead[i]);
            character->SetLife(base.life[i]);
        }
        const bool arrives =
            character->IsWalking() && !character->GetPath().empty() && character->GetPath().back() == place.At();
        const Point cell = character->GetCell();
        // A dead fighter whose cell no longer names him has left the map and must not be put back
        // on it.
        const bool isGone = character->IsDead() && chars.GetCellMap()->GetCellCharId(cell.x, cell.y) != base.units[i];
        if (over || isGone || character->IsInShip())
            continue;
        // Somebody walking to cell 5, 7 who is reported at 5, 7 goes on walking, and at most his
        // entry in the cell map is set right. Reported at 6, 7, he is moved there at once and
        // stands.
        const bool elsewhere = !arrives && (character->GetPosition() != place || character->IsWalking());
        if (elsewhere || chars.GetCellMap()->GetCellCharId(place.x, place.y) != character->GetCharId())
            character->MoveOnMap(place);
        if (elsewhere)
            character->StandAt(place);
    }
}

static void Refresh(cltBFCharManagerClient& chars, const ShipLists& lists)
{
    // The count comes with the message, so it is held to the ten ships the struct has room for.
    for (int32_t i = 0; i < std::min(lists.count, int32_t(std::size(lists.ships))); i++)
    {
        cltBFCharClient* const ship = chars.GetFighter(lists.ships[i]);
        if (!ship || !ship->IsTransportShip())
            continue;
        for (int32_t place = 0; place < cltBFTransport::kPlaces; place++)
        {
            const int32_t now = lists.passengers[i][place], before = ship->GetPassengers().GetPassenger(place);
            // Whoever merely changed places aboard is not put ashore. If 4 and 6 swap seats, both
            // are still in the list and neither is shown; only a passenger missing from the whole
            // list reappears.
            const bool stays = std::ranges::count(lists.passengers[i], before);
            if (cltBFCharClient* const gone = stays ? nullptr : chars.GetFighter(before))
            {
                gone->SetInShip(false);
                gone->SetAlpha(1);
            }
            if (cltBFCharClient* const passenger = chars.GetFighter(now))
            {
                passenger->SetInShip(true);
                passenger->SetAlpha(0);
            }
            ship->GetPassengers().SetPassenger(place, now);
        }
    }
}

void cltBattleFieldRoomInfoClient::TakeRefreshInfo(const cltMsg& msg)
{
    enum Kind
    {
        kUnits,
        kSight,
        kShips,
        kCheck,
    };
    struct Check
    {
        int32_t kind, unused4, count;
    };
    // Each of the bodies begins with this number. It is read alone first, then the message is read
    // again as the struct it calls for.
    const auto kind = msg.Body<int32_t>();
    if (!kind)
        return;
    if (*kind == kUnits)
    {
        if (const auto base = msg.Body<UnitBase>())
            Refresh(chars, *base, msg.Records<uint8_t>(sizeof(UnitBase), std::size(base->units)));
    }
    else if (*kind == kSight)
    {
        if (const auto sight = msg.Body<TeamSight>())
            for (int32_t i = 0; i < int32_t(std::size(sight->teams)); i++)
                cellMap->SetSight(sight->firstCell + i, sight->team, sight->teams[i], sight->counts[i]);
    }
    else if (*kind == kShips)
    {
        if (const auto lists = msg.Body<ShipLists>())
            Refresh(chars, *lists);
    }
    else if (*kind == kCheck)
    {
        // A roll call: fighters known here are left as they are, and the missing ones are asked
        // for, with 1 where TakeTeamList sends 2.
        if (const auto check = msg.Body<Check>())
            for (const int16_t index : msg.Records<int16_t>(sizeof(Check), check->count))
                if (!chars.IsValidChar(index))
                    pclClient->SendMsg(cltMsg(kRequestBFCharInfo, BFCharInfoRequest{ index, 1 }));
    }
}
