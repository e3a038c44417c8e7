/*
 * Takes the player through a visit to a house: asking the server, loading the map, showing people
 * and furniture, the upkeep of each frame, and the way out. EnterHouse stores the server's news in
 * info, loads the map and sets isInside and isLoading; Action then calls FinishEntering every
 * frame until the map is ready, and there the furniture is put up and the menu opened. Until
 * isLoading falls, people are shown but not seated, and a change of edit mode is merely noted.
 * LeaveHouse takes the scene down and empties the shared records, so it has to run before another
 * house is loaded, which EnterHouse sees to itself.
 */
#include "game/housing/cltHousingManagerClient.h"

#include "core/Format.h"
#include "core/Log.h"
#include "core/WindowIds.h"
#include "dialogs/housing/CFHouseEmployeeDlg.h"
#include "dialogs/housing/CFHouseHoldDesignDlg.h"
#include "dialogs/housing/CFHouseMenuDlg.h"
#include "dialogs/housing/CFHousePreviewDlg.h"
#include "dialogs/housing/CFHouseSendHeartDlg.h"
#include "dialogs/housing/CFHouseSolTrainingDlg.h"
#include "dialogs/housing/CFHouseSupperNoticeDlg.h"
#include "dialogs/login/cltFProgressBarDlg.h"
#include "dialogs/map/CFMiniMapDlg.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/char/GameMaster.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltEmoManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/LineColour.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "game/housing/NActor.h"
#include "game/housing/NDecorationSystem.h"
#include "game/housing/NEntity.h"
#include "game/housing/cltHousingShopManager.h"
#include "game/housing/cltHousingSofumInfo.h"
#include "game/quest/DiaryTodoTable.h"
#include "game/world/MapTypes.h"
#include "game/world/cltMapManager.h"
#include "present/CNLoading.h"
#include "present/NScreenTextureDraw.h"
#include "present/cltScreenEffect.h"
#include "present/cltTextMotion.h"
#include "present/managers/HousingEmployees.h"
#include "present/managers/cltEventTournamentManager.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"
#include "ui/CDialogInterface.h"
#include "ui/cltDUIManager.h"

#include <algorithm>
#include <numbers>

// Indexed by the type of the house. The length matters too: TakeInfo uses it as the bound for a
// known type.
static constexpr int32_t kHouseTypeTexts[] = { 6340, 6341, 6343, 6342 };

static constexpr int32_t kGateTexts = 19;
static constexpr uint16_t kRequestCloseHouse = 3246, kRequestStartSwitch = 3304, kRequestGesture = 3313;
// How figures are held back by obstacles: EnterHouse switches to shapes, and LeaveHouse must
// switch back to cells, since the mode belongs to the world and not to the visit.
static constexpr int32_t kStoppedByCells = 0, kStoppedByShapes = 1;

cltHousingManagerClient& House() { return pclClient->GetHousingManager(); }

cltHousingManagerClient::cltHousingManagerClient() = default;
cltHousingManagerClient::~cltHousingManagerClient() = default;

// The system is made at the first call and kept afterwards, across visits. Code that merely wants
// to look something up can test the member instead, as FindSofumDecoration does, and so avoids
// creating it.
DECSYS::NDecorationSystem& cltHousingManagerClient::GetDecorations()
{
    if (decorations)
        return *decorations;
    decorations = std::make_unique<DECSYS::NDecorationSystem>(GetWorldManager(kBattleWorld));
    decorations->LoadDefinitions();
    // The table is read until the first index that yields nothing, so its entries have to follow
    // each other without a gap.
    for (int32_t i = 0; const SofumKind* const kind = pclLogic->GetHousingSofumInfo().GetSofumKindAt(i); i++)
        decorations->GetSpecs().Register(
            kind->decoration, kind->specs[0], kind->specs[1], kind->specs[2], kind->specs[3], kind->specs[4]);
    // Each deletion is reported back to this object, also those made while clearing or
    // refurnishing; isFurnishing is what tells OnDecorationDeleted to ignore these.
    decorations->onDeleted = [this](DECSYS::NDecoration& decoration) { OnDecorationDeleted(decoration); };
    return *decorations;
}

// --- Asking to come and to go ----------------------------------------------------------------------------------------

// Who fights, or whom the server forbids houses, hears nothing.
static bool MayVisitHouses()
{
    const cltCharClient* const self = FindCharacter(kOwnSlot);
    // Battle room 0 is a room like the others; a negative index is what stands for none.
    return self && !self->IsInBattle() && self->GetBattleRoomIndex() < 0 && !IsSwitchedOff(LIMIT_HOUSING);
}

// Who has applied for a match waits for it outside.
static bool IsHouseForbidden()
{
    // The player is told here, so callers just return without a notice of their own.
    const bool isForbidden = pclClient->GetEventTournaments().AnyEventHasFlag(cltEventTournamentManager::kNoHouse);
    if (isForbidden)
        CDialogInterface::Tell(texts::NotDuringEvent);
    return isForbidden;
}

static bool IsTrainingInTheWay()
{
    const auto* const training = pclClient->GetDialog<CFHouseSolTrainingDlg>();
    if (training && training->IsRunning())
        CDialogInterface::Tell(NotifyText(3283));
    return training && training->IsRunning();
}

// Whom the player still talks to would wait for him until the next visit.
static void EndTalk()
{
    if (auto* const talk = pclClient->GetDialog<CFHouseEmployeeDlg>())
        talk->Leave();
}

// Both checks come before EndTalk, so a refused request leaves the conversation open. Training and
// the question about a heart are not looked at here; RunHousingMenuAction does that before it
// calls.
void cltHousingManagerClient::RequestHouseInfo(int32_t person, uint8_t house, int32_t value, uint8_t mode)
{
    if (!MayVisitHouses() || IsHouseForbidden())
        return;
    EndTalk();
    pclClient->SendMsg(cltMsg(
        HouseInfo::kRequest, HouseInfoRequest{ .person = person, .value = value, .house = house, .mode = mode }));
}

void cltHousingManagerClient::RequestHouseName(int32_t house, PersonId person)
{
    // Negative numbers are dropped without a word, while 0 is sent for either value.
    if (house >= 0 && person.value >= 0)
        pclClient->SendMsg(cltMsg(HouseNames::kRequest, HouseNamesRequest{ house, person }));
}

// The tests run from the silent ones to the one that opens a dialog. If ThanksFirst returns true,
// the errand has been handed to its question and must not be sent from here as well.
void cltHousingManagerClient::RunHousingMenuAction(PersonId person, int32_t house, int32_t value, int32_t mode)
{
    if (!MayVisitHouses() || IsTrainingInTheWay())
        return;
    // Needs no null test: MayVisitHouses has just found the same character.
    const cltCharClient* const self = FindCharacter(kOwnSlot);
    if (self->IsInEvent())
        return CDialogInterface::Tell(NotifyText(3208));
    if (!IsHouseForbidden() && !ThanksFirst({ person.value, house, value, mode }))
        RequestHouseInfo(person.value, uint8_t(house), value, uint8_t(mode));
}

void cltHousingManagerClient::VisitAcquaintance(PersonId host)
{
    // In his own house the player gets no answer to this at all; the zeros stand for house, value
    // and mode of the request.
    if (host && !IsOwnedByPlayer())
        RunHousingMenuAction(host, 0, 0, 0);
}

// Returns true when the question was opened and now holds the errand, so that the caller must
// stop. It is asked in another's house, not in a show house, from level 80 on (79 is too low), and
// only while the diary counts no heart sent.
bool cltHousingManagerClient::ThanksFirst(const HouseErrand& next) const
{
    constexpr int32_t kMinLevel = 80, kHeartsSent = 20; // today
    const cltPersonInfoChild* const self = FindPerson(kOwnSlot);
    if (pclClient->GetDiaryTodo().GetDone(kHeartsSent) > 0 || !isInside || IsOwnedByPlayer() || IsShowHouse() ||
        !self || self->GetLevel() < kMinLevel)
        return false;
    auto* const question = pclClient->GetOrOpenDialog<CFHouseSendHeartDlg>();
    if (question)
        question->OpenFor({ next.person, next.house, next.value, next.mode });
    // If the dialog could not be opened the answer is false, and the errand goes ahead without the
    // question.
    return question;
}

// The argument merely has to be 0 or more; the number that goes to the server is the one in info.
// An empty errand is handed to ThanksFirst, as there is no next house to go to.
void cltHousingManagerClient::RequestCloseHouse(int32_t house)
{
    if (house >= 0 && !IsTrainingInTheWay() && !ThanksFirst({}))
        LeaveAsGuest();
}

// Asks the server and changes nothing in the scene; the house stands until LeaveHouse runs.
void cltHousingManagerClient::LeaveAsGuest()
{
    EndTalk();
    pclClient->SendMsg(cltMsg(kRequestCloseHouse, sizeof info.houseNumber, &info.houseNumber));
}

// --- Coming in -------------------------------------------------------------------------------------------------------

bool cltHousingManagerClient::LoadHouse()
{
    // The map comes from info, so TakeInfo has to run first. A type named abc loads
    // nmap\abc\abc.Map. When loading fails the battle world is already the current one, and the
    // caller has to switch back.
    NWorldManager* const world = GetWorldManager(kBattleWorld);
    const char* const folder = GetMapTypeName(pclLogic->GetMapManager().GetMapType(info.map));
    if (!world || !folder)
        return false;
    SetCurrentWorld(kBattleWorld);
    world->UnloadWorld();
    return world->LoadWorld(Format("nmap\\%s\\%s.Map", folder, folder).c_str());
}

void cltHousingManagerClient::TakeInfo(const HouseInfo& news)
{
    info = news;
    // With four texts, type 3 stays and type 4 becomes -1, for which GetHallCapacity gives 0 and
    // GetHouseTypeText an empty text.
    info.type = info.type < int32_t(std::size(kHouseTypeTexts)) ? info.type : -1;
}

// Positions, halls and other changing contents are left out on purpose of the comparison: news
// that differs in these alone must not load the map again.
static bool IsSameHouse(const HouseInfo& a, const HouseInfo& b)
{
    return a.owner == b.owner && a.house == b.house && a.type == b.type && a.map == b.map &&
           a.houseNumber == b.houseNumber;
}

void cltHousingManagerClient::EnterHouse(const HouseInfo& news)
{
    constexpr float kNear = 2, kFar = 16, kUsual = 9, kFieldOfView = 50, kPitch = 0.7f, kFlattest = 0.02f,
                    kSteepest = 1.55f;
    cltCharClient* const self = FindCharacter(kOwnSlot);
    // ShowPeople and FollowOwnFigure rely on this check, since the own character is dereferenced
    // there without another.
    if (!self || !FindPerson(kOwnSlot))
        return;
    if (isInside && IsSameHouse(info, news)) // somebody has come
    {
        TakeInfo(news);
        return ShowPeople();
    }
    if (isInside) // what the server told before is of the next house
    {
        // LeaveHouse empties these three lists. Without the copies the next house would come up
        // with no furniture, no employees and no names for its visitors.
        const auto nextSofums = sofums;
        const auto nextEmployees = employees;
        const auto nextVisitors = visitors;
        LeaveHouse();
        sofums = nextSofums;
        employees = nextEmployees;
        visitors = nextVisitors;
    }
    // Has to follow LeaveHouse, which resets info, and precede LoadHouse, which reads the map from
    // it.
    TakeInfo(news);
    pclClient->EnterStage(Stage::House);
    if (!LoadHouse())
    {
        LogError("the house on map %d cannot be shown", info.map);
        SetCurrentWorld(kFieldWorld);
        pclClient->LeaveStage(Stage::House);
        // At this point isInside is false, so ThanksFirst asks nothing; the server is told unless
        // training is running or the house number is negative.
        RequestCloseHouse(info.houseNumber);
        return;
    }
    // Set only once the map was accepted, so the failure path above leaves no half-entered house
    // behind for Action to work on.
    isInside = isLoading = true;
    // FinishEntering measures from here how long it may still wait for surfaces.
    enterClock = pclLogic->GetClock();
    self->SetFreeDisplay(1);
    self->SetHouseMember(info.owner < 0);
    self->SetHousingIndex(info.houseNumber);
    self->BeginWalk();

    NWorldManager& world = *GetWorldManager(kBattleWorld);
    world.SetHouseMode(true);
    // Walls and furniture stop a figure by their shapes.
    world.GetChars().SetCharUpdateMode(kStoppedByShapes);
    SetTranslucentCharCheck(true);
    NCameraController& camera = world.GetCamera();
    camera.SetFovDegrees(kFieldOfView);
    camera.SetDistanceLimits(kNear, kFar);
    camera.SetPitchLimits(kFlattest, kSteepest); // as a fight would have left it
    camera.SetZoomTarget(kUsual);
    camera.SetPitch(kPitch);
    GetDecorations().GetZones().ClearZones();
    for (const HouseZone& zone : info.zones) // surfaces ask for theirs when they are found
        if (zone.code > 0)
        {
            // The first character alone names the zones. An empty name gives a single zero
            // character rather than an empty view.
            const char letter = zone.name.empty() ? 0 : char(std::u16string_view(zone.name).front());
            GetDecorations().GetZones().AddZone(
                { float(zone.limits[0]), float(zone.limits[2]), float(zone.limits[1]), float(zone.limits[3]) },
                DECSYS::FindZones({ &letter, 1 }));
        }
    GetDecorations().SetActive(true);
    // The screen may already be up; it is not started a second time. FinishEntering takes it down.
    if (CNLoading& loading = pclClient->GetLoading(); !loading.IsShown())
        loading.ShowHousingLoadingScreen(0);
    // While isLoading is set this adds the figures and leaves them standing, because the seats do
    // not exist yet.
    ShowPeople();
    pclClient->PlayBackgroundMusic(info.map);
    const std::u16string title = IsShowHouse() ? std::u16string(std::u16string_view(info.name))
                                               : TextId{ .table = kGateTexts, .id = 416 }.With(
                                                     u"myhomemaster", info.name, u"myhome", GetHouseTypeText(0));
    constexpr int32_t noGuild = -1;
    pclClient->GetTextMotion().SetLineforText(title.c_str(), kLineWhite);
    pclClient->GetTextMotion().SetVillageGuild(title.c_str(), noGuild);
    if (auto* const map = pclClient->GetDialog<CFMiniMapDlg>())
        map->ShowHouseTitle(title);
}

// Can be called again with every piece of news: whoever has a figure already is skipped, so just
// the newcomers are added. Nobody is taken away here, and the own figure has a slot kept for it.
void cltHousingManagerClient::ShowPeople()
{
    cltHousingCharManager& people = pclClient->GetHousingChars();
    const cltCharClient& self = *FindCharacter(kOwnSlot);
    for (const HouseCharPosition& position : info.positions)
    {
        const bool own = position.charId == self.GetCharUnique();
        const HouseVisitor* const visitor = FindVisitor(position.charId);
        const int32_t slot = own ? int32_t(cltHousingCharManager::kOwnSlot) : people.FindFreeGuestSlot();
        // The index starts at 0 and the comparison includes the count, so a count of 3 admits
        // entries 0 to 3. Entries without a valid character number are dropped by the next test.
        // The own entry passes whatever the count says.
        const bool isThere = own || &position - info.positions <= info.positionCount; // they count from 1
        // Slot 0 means there is no room for another guest; he is left out for now and tried again
        // with the next news.
        if (!isThere || position.charId.value <= 0 || people.HasPerson(position.charId) || !slot)
            continue;
        people.AddChar(slot, position.charId, own ? self.GetKind() : position.kind,
            own       ? std::u16string_view(self.GetName())
            : visitor ? std::u16string_view(visitor->name)
                      : std::u16string_view(),
            position.x, position.y);
    }
    FollowOwnFigure();
    if (!isLoading)
        SeatPeople();
}

// Guests sit or lie where they did before the player came.
void cltHousingManagerClient::SeatPeople()
{
    const cltHousingCharManager& people = pclClient->GetHousingChars();
    for (const HouseCharPosition& position : info.positions)
    {
        cltHousingCharInfo* const guest =
            position.isSeated ? people.GetChar(people.FindPersonSlot(position.charId)) : nullptr;
        const DECSYS::NDecoration* const seat = guest ? FindSofumDecoration(position.seat) : nullptr;
        if (!seat || !seat->GetEntity() || !guest->GetActor() || guest->GetActor()->IsAttached() ||
            guest->GetSlot() == cltHousingCharManager::kOwnSlot)
            continue;
        // The names are tried in this order and the first behaviour that accepts the figure wins,
        // so a piece for both uses is sat on rather than lain on.
        for (const std::string_view behavior : { "Seating", "MenuSeating", "Sleeping", "MenuSleeping" })
            if (seat->GetEntity()->RunBehavior(behavior, *guest->GetActor()))
                break;
    }
}

void cltHousingManagerClient::FollowOwnFigure()
{
    const cltHousingCharInfo* const hero = pclClient->GetHousingChars().GetOwnChar();
    if (!hero)
        return;
    NCharManager& models = GetWorldManager(kBattleWorld)->GetChars();
    models.SetPlayerChar(hero->GetModel());
    models.SetFollowedChar(hero->GetModel());
    models.SetCharManagerFlag(true);
    // Emptied before the figure is added, as this method runs again with each arrival and would
    // otherwise list him repeatedly.
    models.ClearCharList();
    models.AddManagedChar(hero->GetModel()); // walls make way for him
    GetDecorations().SetActor(hero->GetActor());
}

// House 26267, for example, puts him at 134, 85; a house not listed here falls back to 93, 93.
static Point GetButlerPlace(int32_t house)
{
    switch (house)
    {
        case 26266: return { 101, 63 };
        case 26267: return { 134, 85 };
        case 26268: return { 95, 70 };
        default: return { 93, 93 };
    }
}

// The map is there: furniture needs its surfaces.
void cltHousingManagerClient::FinishEntering()
{
    constexpr uint32_t kPatience = 5000;
    const NWorldManager& world = *GetWorldManager(kBattleWorld);
    // A busy world is waited for without limit. Missing surfaces hold things up only until 5,000
    // clock units after entering: at 4,999 it still waits, at 5,000 it goes on and places what it
    // can.
    if (world.IsBusy() || (!GetDecorations().HasSpaces() && pclLogic->GetClock() - enterClock < kPatience))
        return;
    // From here on SetEditMode and ReplaceFacility work on the scene directly instead of just
    // keeping their news.
    isLoading = false;
    // The table has to be in wares before FurnishHouse goes through the pieces.
    if (IsShowHouse())
        wares = pclClient->GetHousingSlots().LoadShopTable();
    FurnishHouse();
    SeatPeople();
    for (int32_t i = 0; i < kHouseEmployees; i++)
        if (employees[size_t(i)].id && employees[size_t(i)].presence == HouseEmployee::kActive)
            ShowEmployee(employees[size_t(i)], i);
    for (int32_t hall = 0; hall < GetHallCapacity(); hall++)
        ShowSolHall(hall);
    for (int32_t place = 0; place < int32_t(std::size(info.stable)); place++)
        ShowMount(place);
    if (const int32_t butler = KindIndexHash::FindIndex(u"KIND_BUTLER");
        butler > 0 && FindKindInfo(butler) && !IsShowHouse())
    {
        const Point place = GetButlerPlace(info.house);
        const std::u16string name = Format(u"%s %s", texts::Steward.Get(), texts::StewardsName.Get());
        if (cltHousingCharInfo* const host = pclClient->GetHousingChars().AddChar(
                cltHousingCharManager::kHost, { cltHousingCharManager::kHost }, butler, name.c_str(), place.x, place.y))
            host->SetYaw(std::numbers::pi_v<float> / 2);
    }
    pclClient->GetLoading().Hide();
    if (auto* const menu = pclClient->GetOrOpenDialog<CFHouseMenuDlg>())
        menu->SetMenuMode(IsOwnedByPlayer() ? CFHouseMenuDlg::kOwner
                          : IsShowHouse()   ? CFHouseMenuDlg::kShowHouse
                                            : CFHouseMenuDlg::kGuest,
            true);
    // An owner whose startSwitch is still 0 gets the greeting; the server is told at the same time
    // that it was given.
    if (!IsOwnedByPlayer() || info.startSwitch)
        return;
    pclClient->SendMsg(cltMsg(kRequestStartSwitch, sizeof(int32_t)));
    if (CDialogInterface* const greeting = pclClient->GetOrOpenDialog(kHouseStewardStartWindow))
        greeting->Show();
}

// --- Every frame -----------------------------------------------------------------------------------------------------

void cltHousingManagerClient::Action()
{
    if (!isInside)
        return;
    constexpr uint32_t kMoodPause = 60'000;
    const uint32_t now = pclLogic->GetClock();
    if (isLoading)
        FinishEntering();
    FollowHero();
    GetDecorations().Update();
    supperStages.Update();
    for (HouseEmployee& employee : employees)
        StepRest(employee);
    // The unsigned difference stays right when the clock wraps: from 0xFFFFFFFB to 5 it gives 10.
    if (isLoading || now - moodClock < kMoodPause)
        return;
    moodClock = now;
    ShowMoods();
}

// Those who work and live there show now and then how they feel, and whether they wish for something.
enum MoodIcon : int32_t
{
    kBad = 15,
    kGood = 16,
    kFair = 17,
    kContent = 18,
    kWishes = 19,
};
// Up to and including this value ShowMoods picks an employee, while ShowMood calls him bad only
// below it; at exactly 20,000 he appears with the fair icon.
static constexpr int32_t kTired = 20'000;

static void ShowIcon(int32_t slot, MoodIcon icon)
{
    if (const cltHousingCharInfo* const figure = pclClient->GetHousingChars().GetChar(slot))
        figure->ShowEmoticon(icon);
}

static bool HasHisWish(const HouseEmployee& employee, std::span<const HousePresent> presents)
{
    // A present counts when it is addressed to this employee and marked as given; an empty list
    // therefore means the wish is still open.
    return std::ranges::any_of(
        presents, [&](const HousePresent& present) { return present.employee == employee.id && present.isGiven; });
}

// Shows the wish first and then, if asked, the energy: 19,999 is bad, 20,000 to 69,999 fair,
// 70,000 and more good. A value above kFullEnergy gets no energy icon. The employee's number
// serves as the slot of his figure.
void cltHousingManagerClient::ShowMood(const HouseEmployee& employee, bool withEnergy) const
{
    constexpr int32_t kFresh = 70'000;
    const int32_t energy = employee.GetEnergy();
    ShowIcon(employee.number, HasHisWish(employee, presents) ? kContent : kWishes);
    if (withEnergy && energy <= HouseEmployee::kFullEnergy)
        ShowIcon(employee.number, energy < kTired ? kBad : energy < kFresh ? kFair : kGood);
}

void cltHousingManagerClient::ShowMoods()
{
    for (const HouseEmployee& employee : employees)
        if (employee.id && employee.presence == HouseEmployee::kActive &&
            (employee.GetEnergy() <= kTired || !HasHisWish(employee, presents))) // others are well
            ShowMood(employee, true);
    for (int32_t hall = 0; hall < GetHallCapacity(); hall++)
        if (const HouseSolHall* const sol = GetSolHall(hall); sol && sol->wish.isThere)
            for (const MoodIcon icon : { kGood, kWishes })
                ShowIcon(cltHousingCharManager::kFirstFacilityNpc + hall, icon);
    CheckBusyNotice();
}

// At each visit the player hears once that somebody at home has a wish.
void cltHousingManagerClient::CheckBusyNotice()
{
    constexpr int32_t kHasWish = 1785;
    const bool anyWish =
        std::ranges::any_of(info.solHalls, [](const HouseSolHall& sol) { return sol.solId && sol.wish.isThere; });
    // The exchange must stay last in the chain: it marks the notice as heard, and that may happen
    // only when there is a wish and the house is the player's own. LeaveHouse resets the mark.
    if (anyWish && IsOwnedByPlayer() && !std::exchange(hasHeardWish, true))
        ShowLine(NotifyText(kHasWish));
}

// Gestures, which the others see; and a decorator writes down what he has arranged in the show house.
bool cltHousingManagerClient::OnKey(int32_t key)
{
    constexpr std::u16string_view kGestures = u"JKL";
    constexpr int32_t kFirst = 20;
    const cltCharClient* const self = FindCharacter(kOwnSlot);
    cltHousingCharInfo* const hero = isInside ? pclClient->GetHousingChars().GetOwnChar() : nullptr;
    if (!self || !hero)
        return false;
    // Stands before the edit-mode test so that it also works while furnishing. NoteWares has to
    // come first, as the file is written from wares.
    if (key == 'S' && IsShowHouse() && IsGameMaster(self))
        return NoteWares(), pclClient->GetHousingSlots().WriteShopFile(wares);
    if (info.editMode)
        return false;
    // The position in the string picks the gesture: J is 20, K is 21 and L is 22.
    const size_t gesture = kGestures.find(char16_t(key));
    if (gesture == kGestures.npos)
        return false;
    // A figure that sits or lies does nothing, yet the key counts as used.
    if (hero->GetPose() != cltHousingCharInfo::Pose::Stands)
        return true;
    const int32_t body[] = { info.houseNumber, kFirst + int32_t(gesture) };
    // The own figure moves at once without waiting for the server; the message is for the others,
    // and is left out in a house without a number.
    hero->Act(OrderKind(body[1]));
    if (info.houseNumber >= 0)
        pclClient->SendMsg(cltMsg(kRequestGesture, sizeof body, body));
    return true;
}

void cltHousingManagerClient::FollowHero()
{
    NWorldManager* const world = GetWorldManager(kBattleWorld);
    const cltHousingCharInfo* const hero = pclClient->GetHousingChars().GetOwnChar();
    const bool isTalking = pclClient->GetScreenEffect().IsNpcTalkMode(); // the camera is with the other
    if (world && hero && !isTalking)
        world->GetCamera().SetTarget(hero->GetWorldPos());
}

// --- Going out -------------------------------------------------------------------------------------------------------

void cltHousingManagerClient::LeaveHouse()
{
    if (!isInside)
        return;
    EndTalk(); // a fight or the server may have called the player away
    isInside = isLoading = false;
    // The highlighted piece must be let go while the decorations still exist, before they are
    // cleared below.
    Highlight(nullptr);
    marks.ResetMarks();
    supperStages.Clear();
    hasEaten = hasHeardWish = false;
    pclClient->GetDUIManager().EndOf(Moment::House);
    pclClient->GetHousingChars().DeleteAll();
    visitors.clear();
    // Keeps OnDecorationDeleted from treating the clearing as pieces taken off by the player.
    isFurnishing = true;
    GetDecorations().SetActive(false);
    GetDecorations().Clear();
    GetDecorations().GetZones().ClearZones();
    isFurnishing = false;
    if (NWorldManager* const world = GetWorldManager(kBattleWorld))
    {
        world->GetChars().ClearCharList();
        world->SetHouseMode(false);
        world->GetChars().SetCharUpdateMode(kStoppedByCells);
        world->UnloadWorld();
    }
    SetTranslucentCharCheck(false);
    SetCurrentWorld(kFieldWorld);
    pclClient->LeaveStage(Stage::House);
    info = {};
    sofums.fill({});
    wares.clear();
    employees.fill({});
    presents.fill({});
    editKind = 0;
    // Comes after isInside and info were reset, so the supper pictures go out.
    ShowFrame();
    if (auto* const map = pclClient->GetDialog<CFMiniMapDlg>())
        map->SetAreaTitle(false);
    // The character may already be gone; the house records above are cleared regardless.
    if (cltCharClient* const self = FindCharacter(kOwnSlot))
    {
        self->SetFreeDisplay(0);
        self->SetHouseMember(0);
        self->SetHousingIndex(-1);
        pclClient->PlayBackgroundMusic(-1);
    }
    pclClient->SetPlacingKind(0);
    pclClient->GetHousingSlots().ResetShop();
}

// --- Furnishing ------------------------------------------------------------------------------------------------------

// Who furnishes sees into the house from above; a fence keeps the others out of his way.
void cltHousingManagerClient::ShowEditScene(bool on)
{
    NWorldManager* const world = GetWorldManager(kBattleWorld);
    if (!world)
        return;
    // Editing off: roof shown, fence hidden. Editing on for the one who furnishes: both hidden.
    // Editing on for anyone else: both shown.
    const bool own = MayFurnish();
    NiForEach(world->GetDoodads().GetRootNode(),
        [&](NiAVObject& object)
        {
            const std::string_view name = object.GetName().View();
            const bool isFence = name.starts_with("HFENCE_DM");
            if (name.starts_with("$Roof"))
                object.SetCulled(on && own);
            else if (const bool hidden = !on || own; isFence && object.IsCulled() != hidden)
            {
                object.SetCulled(hidden);
                world->OnNodeShown(&object, !hidden);
            }
        });
}

// Each frame consists of two pictures side by side, at 0 and 512. While furnishing is on, the
// supper frame gives way. Has to be called after any change to edit mode, supper or isInside,
// since it does not watch them.
void cltHousingManagerClient::ShowFrame()
{
    constexpr int32_t kDesign[] = { 43, 44 }, kSupper[] = { 45, 46 }, kHalf = 512;
    NScreenTextureDraw& pictures = pclClient->GetScreenTexture();
    for (int32_t half = 0; half < 2; half++)
    {
        pictures.ShowAt(kDesign[half], IsEditingOwnHouse(), half * kHalf, 0, 1, kScreenStill, false, false);
        pictures.ShowAt(
            kSupper[half], isInside && info.supperOn && !info.editMode, half * kHalf, 0, 1, kScreenStill, false, false);
    }
}

void cltHousingManagerClient::SetEditMode(const HouseEditMode& mode)
{
    if (!isInside)
        return;
    Highlight(nullptr);
    // Must happen before editMode changes and before FurnishHouse below destroys the pieces whose
    // places are being written down.
    if (info.editMode && !mode.isOn && !isLoading)
        NoteWares();
    info.editMode = mode.isOn;
    editKind = mode.kind;
    if (isLoading)
        return; // its surfaces are still to come; FinishEntering puts everything in its place
    ShowEditScene(mode.isOn);
    ShowFrame();
    pclClient->GetHousingChars().StopPersonActions(); // nobody sits on what is moved, or made anew
    if (auto* const progress = pclClient->GetDialog<cltFProgressBarDlg>())
        progress->CancelFor(cltHousingCharManager::kOwnSlot); // nor rests in it
    // Leaving the mode rebuilds the whole house from the records, so anything moved but not
    // recorded returns to its old place.
    if (!mode.isOn)
        return FurnishHouse();
    // An x and y of 0 mean that no place was given, and everybody stays put.
    if (const auto [x, y, z] = mode.position; x != 0 || y != 0) // out of his way
    {
        const CellKey cell = GetWorldManager(kBattleWorld)->GetPath().WorldToPathCell(NiPoint3{ x, y, z });
        // Goes over the player and the guests, ending before the host. The owner is spared in two
        // ways: by slot on his own client, and by name on those of the others.
        for (int32_t slot = cltHousingCharManager::kOwnSlot; slot < cltHousingCharManager::kHost; slot++)
            if (cltHousingCharInfo* const person = pclClient->GetHousingChars().GetChar(slot);
                person && !(IsOwnedByPlayer() && slot == cltHousingCharManager::kOwnSlot) &&
                person->GetName() != std::u16string_view(info.ownerName)) // he furnishes
                person->PlaceAt(cell.x, cell.y);
    }
    if (!MayFurnish())
        return;
    if (cltHousingCharInfo* const hero = pclClient->GetHousingChars().GetOwnChar())
        hero->Stop();
    const WindowId dialog = mode.kind == HouseEditMode::kCovers ? CFHousePreviewDlg::kId : CFHouseHoldDesignDlg::kId;
    if (CDialogInterface* const editor = pclClient->GetOrOpenDialog(dialog))
        editor->Show();
}

// --- What it is ------------------------------------------------------------------------------------------------------

bool cltHousingManagerClient::IsOwnedByPlayer() const
{
    const cltPersonInfoChild* const self = FindPerson(kOwnSlot);
    return isInside && self && info.owner > 0 && self->GetPersonId().value == info.owner;
}

bool cltHousingManagerClient::MayFurnish() const
{
    return IsOwnedByPlayer() || (IsShowHouse() && pclClient->IsFurnitureShopMode());
}

// Type 2 has 10 halls. An unknown type has none, which makes the loops over the halls run zero
// times.
int32_t cltHousingManagerClient::GetHallCapacity() const
{
    static constexpr int32_t places[] = { 3, 5, 10, 15 };
    return info.type >= 0 && info.type < int32_t(std::size(places)) ? places[info.type] : 0;
}

const char16_t* cltHousingManagerClient::GetHouseTypeText(int32_t type)
{
    return type >= 0 && type < int32_t(std::size(kHouseTypeTexts)) ? GetText_TextMgr(kHouseTypeTexts[type]) : u"";
}
