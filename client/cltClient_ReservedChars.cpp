// Characters that the server has announced wait here until they come to be: the own one at once, the others one by one,
// so that a crowded map fills without a stop. Of whom the server speaks meanwhile, he comes at once.
#include "base/NProfiler.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/KeptHero.h"
#include "game/char/Lookups.h"
#include "game/char/MatchEntries.h"
#include "game/char/ServerCharRecord.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/cltClient.h"
#include "game/event/cltEventContentsManagerClient.h"
#include "game/quest/cltQuestManagerOld.h"
#include "game/world/cltMapManager.h"
#include "net/GameRequest.h"
#include "net/records/DAVLeague.h"
#include "net/records/EventContents.h"
#include "net/records/cltCharLoginInfo.h"

#include <cstdlib>
#include <cstring>
#include <numbers>

static constexpr size_t kMaxReserved = 300;
static constexpr uint32_t kPause = 101; // milliseconds between two characters
// Others whom the server describes as players.
static constexpr CharFlag kHasOwnRecord = entered::Third | cltCharStatus::GuildWar;
static constexpr float kPi = std::numbers::pi_v<float>;

// Valid ids run from 1 to kUniques - 1; 0 stands for nobody.
static bool IsCharId(CharId id) { return id.value >= 1 && id.value < cltCharManager::kUniques; }

// The server wants to hear of ids that cannot be.
static void ReportCharId(int32_t code, CharId id, size_t count, int32_t mode)
{
    if (IsCharId(id))
        return;
    // The first number tells where the id turned up: 1 when queued, 2 when taken, 3 when removed.
    // Mode is -1 where there is none.
    const int32_t report[] = { code, id.value, int32_t(count), mode, 0 };
    pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_SENDERRORLOG, sizeof report, report));
}

// False means that the record was not kept because the queue stayed full. Replacing a waiting
// record needs no room and so works with a full queue, too.
bool cltClient::QueueReservedChar(const cltCharLoginInfo& info)
{
    if (cltCharLoginInfo* const waiting = FindReservedChar(info.charId))
    {
        *waiting = info; // the newest word counts, and he comes once
        return true;
    }
    // At 300 the one in front is placed early to make room. That can fail, for want of a place or
    // of the server info, so the size is tested again below.
    if (reservedChars.size() == kMaxReserved) // else nobody would ever see who comes last
        BringIntoView(reservedChars.front().charId);
    const bool fits = reservedChars.size() < kMaxReserved;
    if (fits)
        reservedChars.push_back(info);
    ReportCharId(1, info.charId, reservedChars.size(), -1);
    return fits;
}

void cltClient::RemoveReservedChar(CharId id)
{
    ReportCharId(3, id, reservedChars.size(), -1);
    // The copy of his last placed record goes as well, whether or not he is still waiting.
    std::erase_if(placedChars, [&](const cltCharLoginInfo& info) { return info.charId == id; });
    const auto found = std::ranges::find(reservedChars, id, &cltCharLoginInfo::charId);
    if (found == reservedChars.end())
        return;
    *found = reservedChars.back();
    // The last entry has filled the gap, which saves moving the rest but does not keep the order
    // of arrival.
    reservedChars.pop_back();
}

void cltClient::ClearReservedChars()
{
    reservedChars.clear();
    placedChars.clear();
}

// In a great crowd all places are taken: the others wait until somebody has left.
static bool HasPlaceFor(const cltCharLoginInfo& info)
{
    const cltCharManager& characters = pclClient->GetCharManager();
    // The own character has a slot of its own. Another needs a free one, or already stands in one
    // that PlaceReservedChar empties first.
    return pclClient->IsClientCharUnique(info.charId) || characters.FindFreeSlot() ||
           characters.IsCharSlotUsed(characters.GetSlotById(info.charId));
}

// Moves one record from the queue into info and returns 1, or returns 0 and leaves info alone.
int32_t cltClient::TakeReservedChar(cltCharLoginInfo* info, int32_t mode)
{
    // Outside the own mode the first one with a place is taken, so that those without do not hold
    // up whoever waits behind them.
    auto taken = mode == kReservedOwn
                     ? std::ranges::find(reservedChars, GetClientCharUnique(), &cltCharLoginInfo::charId)
                     : std::ranges::find_if(reservedChars, HasPlaceFor);
    if (taken == reservedChars.end() || mode < kReservedOne || mode > kReservedAll)
        return 0;
    if (mode == kReservedOne)
    {
        // At 100 ms it still waits, at 101 the next may come. The time is noted only when somebody
        // is really taken.
        if (uint32_t(std::abs(int32_t(GetClock() - lastReservedTake))) < kPause)
            return 0;
        lastReservedTake = GetClock();
    }
    ReportCharId(2, taken->charId, reservedChars.size(), mode);
    *info = *taken;
    reservedChars.erase(taken);
    return 1;
}

// Mode kReservedOwn ends after the own record and kReservedOne is held back by the pause, while
// kReservedAll goes on until nobody with a place is left. A record that cannot be placed ends the
// loop and is not put back.
bool cltClient::SetCharReservedChar(int32_t mode)
{
    PROFILE("cltClient::SetCharReservedChar");
    if (!IsServerInfoReceived())
        return false;
    cltCharLoginInfo info;
    while (TakeReservedChar(&info, mode))
        if (!PlaceReservedChar(info))
            return false;
    return true;
}

// The pointer leads into the vector, so it holds only until the queue next changes.
cltCharLoginInfo* cltClient::FindReservedChar(CharId id)
{
    const auto found = std::ranges::find(reservedChars, id, &cltCharLoginInfo::charId);
    return id && found != reservedChars.end() ? &*found : nullptr;
}

// Places a waiting character ahead of his turn and without the pause. Does nothing for an id that
// is not waiting, before the server info is there, or without a free place.
void cltClient::BringIntoView(CharId id)
{
    const cltCharLoginInfo* const waiting = IsServerInfoReceived() ? FindReservedChar(id) : nullptr;
    if (!waiting || !HasPlaceFor(*waiting))
        return;
    // Copied because erasing moves the later entries, and the pointer would then show another
    // record or none.
    const cltCharLoginInfo info = *waiting;
    reservedChars.erase(reservedChars.begin() + (waiting - reservedChars.data()));
    PlaceReservedChar(info);
}

cltCharClient* cltClient::FindCharacterById(CharId id)
{
    BringIntoView(id);
    // The leading colons are needed: they reach the free function, where the bare name would call
    // this method again without end.
    return ::FindCharacterById(id);
}

cltPersonInfoChild* cltClient::FindPersonById(CharId id)
{
    BringIntoView(id);
    return ::FindPersonById(id);
}

static void FillPerson(cltPersonInfoChild& person, const cltCharLoginInfo& info)
{
    person.SetBasicInfo(info.personValues[0], info.map, info.x, info.y);
    person.SetPersonId({ info.personValues[2] });
    person.SetTitleNumber(info.title);
    person.GetMaster().SetKind(info.kind);
    // Level 0 in the record leaves the person's level as it is.
    if (info.level)
        person.GetMaster().SetLevel(info.level);
    const auto look = info.Appearance<cltCharAppearance>();
    auto& values = person.GetLookValues();
    values.shapes[0] = look.head;
    values.shapes[1] = look.hair;
    values.shapes[2] = look.hairMap;
    values.shapes[3] = look.skin;
    values.size = look.size;
}

// Figures of events stand as their games need them, and who takes part looks at them.
static float HeadingOf(const cltCharLoginInfo& info)
{
    using Event = cltEventContentsManagerClient;
    using Part = EventContentsPart;
    // The angles are radians; 1.6 is about 92 degrees. The order counts: a figure of the running
    // flowers event comes before those who take part, and the heading from the record is used only
    // when no event claims him.
    const auto* const flowers = Event::Find(Event::kFlowers);
    const bool isIn = info.eventPart == Part::kJoined || info.eventPart == Part::kPlays;
    if (flowers && flowers->IsActive() && flowers->GetFigureKind() == info.kind)
        return 1.6f;
    if (info.eventContent == Event::kFlowers && isIn)
        return 4.7f;
    if (info.eventContent == Event::kQuiz && (isIn || info.eventPart == Part::kOut))
        return 2.8f;
    return info.heading;
}

static void TurnCamera(float yaw)
{
    NWorldManager* const world = GetCurrentWorldManager();
    if (world)
        world->GetCamera().SetYaw(yaw);
}

// True means that the record is dealt with, even if nobody was placed: unchanged, put off because
// of a battle, or meant for another map. False means that the slot, its person or the set-up
// failed.
bool cltClient::PlaceReservedChar(const cltCharLoginInfo& info)
{
    cltCharManager& characters = GetCharManager();
    // Used again after DeleteChar below, so nothing in between may change placedChars.
    const auto placed = std::ranges::find(placedChars, info.charId, &cltCharLoginInfo::charId);
    if (const CharSlot old = characters.GetSlotById(info.charId); characters.IsCharSlotUsed(old))
    {
        // Compares the raw bytes, padding included. A difference there costs at most a needless
        // rebuilding.
        if (placed != placedChars.end() && std::memcmp(&*placed, &info, sizeof info) == 0)
            return true; // nothing new about him
        if (characters.GetChar(old)->GetBattleRoomIndex() >= 0 && !IsClientCharUnique(info.charId))
        {
            GetBattleManager().StoreDeferredPerson(info); // he fights on as he is
            return true;
        }
        // Must come before the search for a free slot, so that his old one can be used again.
        characters.DeleteChar(old);
    }
    // Dropped before the map is checked, so that no record stays for someone who no longer stands
    // here.
    if (placed != placedChars.end())
        placedChars.erase(placed);
    if (info.map != GetMapManager().GetCurrentMapIndex())
        return true;
    const bool own = IsClientCharUnique(info.charId);
    const CharSlot slot = own ? kOwnSlot : characters.FindFreeSlot();
    // Person and character share the slot number, so both must exist for it.
    cltPersonInfoChild* const person = GetPersonInfoManager().GetPersonInfo(slot);
    cltCharClient* const character = characters.GetChar(slot);
    if (!person || !character)
        return false;

    FillPerson(*person, info);
    const auto status = info.Status<cltCharStatus>();
    character->Init(slot, { info.charId, info.serialNum, info.value24 }, info.kind, status, false);
    // A slot still unused after Init shows that the character did not come to be.
    if (!characters.IsCharSlotUsed(slot))
        return false;
    character->GetAppearance() = info.Appearance<cltCharAppearance>();
    character->SetLeagueTier(kDAVNoTier); // until the server tells it
    character->SetNpcValue(info.npcValue);
    character->SetQuestTarget(info.questMark);
    if (info.eventContent)
        character->GetEventContents() = { info.eventContent, info.eventPart, info.eventTeam };
    const float heading = HeadingOf(info);
    character->SetYawDegrees(heading * 180 / kPi);
    if (own)
    {
        character->SetRequestedState(int32_t(status.motion)); // who came sitting stands up for the first step
        // Half a turn from the heading, so that the camera looks the opposite way.
        TurnCamera(heading + kPi);
        // Comes after FillPerson, because a kept hero's values replace those from the record, and
        // before the event below, which has to correct what was kept.
        OnOwnCharPlaced(*character, *person);
        auto& event = character->GetEventContents(); // he may have been led out of it; an application stands
        // The record has the last word. With an event in it, that one is set again; with none, a
        // part kept from the former map is ended, unless it is only an application.
        if (info.eventContent)
            event = { info.eventContent, info.eventPart, info.eventTeam };
        else if (event.type && event.part != EventContentsPart::kApplied)
        {
            if (auto* const left = cltEventContentsManagerClient::Find(event.type))
                left->OnOwnPart({ .content = event.type }); // what he has played in it with goes, too
            event = { .team = 255 };
        }
    }
    else if (!cltCharManager::IsNpc(info.charId) || status.Test(kHasOwnRecord))
        SendMsg(cltMsg(GAMEMSG_REQUEST_PCCHARINFO, sizeof info.charId, &info.charId));
    if (!own && info.charId.value <= cltCharManager::kPlayers) // what he has over his head
    {
        // The two questions in the loop carry the id in 16 bits, the one about the order in its
        // full width.
        const auto id = int16_t(info.charId.value);
        for (const uint16_t question : { GAMEMSG_REQUEST_HEADCHAT, GAMEMSG_REQUEST_PERSONALSHOPBANNER })
            SendMsg(cltMsg(question, sizeof id, &id));
        SendMsg(cltMsg(GAMEMSG_REQUEST_CHARORDER, sizeof info.charId, &info.charId)); // perhaps he follows somebody
    }
    if (auto* const event = cltEventContentsManagerClient::Find(info.eventContent);
        event && info.charId.value <= cltCharManager::kPlayers)
        event->AddParticipant(slot);
    character->RefreshAppearance(false);
    // Reached only after full success, so that an equal record is skipped next time only for
    // someone who really stands there.
    placedChars.push_back(info);
    return true;
}

// At first the server is asked for all that is known of him; on later maps he is who he was.
void cltClient::OnOwnCharPlaced(cltCharClient& self, cltPersonInfoChild& person)
{
    // Set by KeepHero. It is used up once, and the early return spares the questions that the
    // first placing sends.
    if (formerHero)
    {
        person.Copy(formerHero->person);
        self.SetHeroState(formerHero->state);
        if (self.GetItemLockOn()) // his stall has come along
        {
            char16_t banner[256] = {};
            self.GetShop() = self.GetItemLocks();
            self.SetShopOpen(self.GetShop().MakeBannerText(banner));
            self.SetBannerText(banner);
        }
        self.SetBattleCounter(formerHero->battles);
        self.BeginWalk({ .far = formerHero->way });
        formerHero.reset();
        return;
    }
    self.SetWillStart(GetClock());
    if (const int32_t entry = GetSelectedEntry(); entry >= 0 && entry < kCharListSize)
    {
        self.SetJumping(charList[size_t(entry)].jumping);
        // Only fills a gap: an id that came with the server's record stays.
        if (person.GetPersonId().value == 0)
            person.SetPersonId(charList[size_t(entry)].personId);
    }
    SendMsg(cltMsg(GAMEMSG_REQUEST_ALLCHARINFO));
    // Sent as two zeros, eight bytes in all.
    const int32_t noCash[2] = {};
    SendMsg(cltMsg(GAMEMSG_REQUEST_CASHEXCHANGE_CASHINFO, sizeof noCash, noCash));
    const uint8_t ownGuild = 1;
    SendMsg(cltMsg(GAMEMSG_REQUEST_GUILDINFO, sizeof ownGuild, &ownGuild));
}

// Has to run while the own character and person still exist; without them nothing is kept.
// OnOwnCharPlaced takes the copy back when the hero is placed again.
void cltClient::KeepHero(const cltCharLoginInfo& info)
{
    const cltPersonInfoChild* const person = FindOwnPerson();
    const cltCharClient* const self = FindOwnChar();
    if (!person || !self)
        return;
    formerHero = MakeOwned<KeptHero>();
    formerHero->state = self->GetHeroState();
    formerHero->battles = self->GetBattleCounter();
    constexpr int32_t gateReach = 5; // tiles
    const cltCharClient::AutoMove& way = self->GetAutoMove();
    // A goal within five tiles in both directions, on the same map, counts as the gate itself:
    // standing at x 104 with the goal at 100 is near enough, at 106 it is not.
    const bool wasForGate = way.map == self->GetMapIndex() && std::abs(way.goal.x - self->GetMapX()) <= gateReach &&
                            std::abs(way.goal.y - self->GetMapY()) <= gateReach;
    // From a gate that was his goal he would turn round and come back, and so would who has been taken elsewhere on the
    // way. Whom he follows he goes on following.
    const bool goesOn = way.active && !wasForGate && self->GetGateHere();
    // Whom he follows and the mode are kept in any case, the goal below only if the walk goes on.
    formerHero->way = { .active = goesOn, .asked = way.asked, .followed = way.followed, .mode = way.mode };
    if (formerHero->way.active)
    {
        formerHero->way.map = way.map;
        formerHero->way.goal = way.goal;
        formerHero->way.stop = way.stop;
    }
    cltPersonInfoChild& kept = formerHero->person;
    kept.CreateItemContainers();
    kept.Copy(*person);
    // After Copy, which would put the old map and position back.
    kept.SetMapIndex(info.map);
    kept.SetMapX(info.x);
    kept.SetMapY(info.y);
    // A fallen leader arrives with 1 life; with less, GamePostProcess would show the new map in
    // grey.
    if (kept.GetMaster().GetLife() < 1)
        kept.GetMaster().SetLife(1);
}

// --- Records of single characters ---

CharSlot cltClient::AddCharacter(CharSlot slot, const CharIdentity& identity, int32_t kind)
{
    // Only the identity is given; the other fields keep their defaults.
    const ServerCharRecord record = { .identity = identity };
    return AddCharFromServer(slot, kind, &record);
}
