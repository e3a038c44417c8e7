// The player's house: it waits for him for as long as he is connected, as he has furnished it. And the furniture shop.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/PlayerHome.h"
#include "demo/server/Post.h"
#include "demo/server/Rules.h"
#include "demo/world/Home.h"
#include "game/common/DateTexts.h"
#include "game/housing/HouseJobs.h"
#include "game/housing/HouseMessages.h"
#include "game/housing/HouseTypes.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/cltMsg.h"

#include <algorithm>
#include <array>
#include <cstring>
#include <initializer_list>
#include <utility>

using demo::HomePlace;

static constexpr Given<int32_t> kHouseNumber{ 1 }, kShopNumber{ 2 };
// PutIntoHouse searches that many places for a free one, and the client is told both limits in the
// house info.
static constexpr uint8_t kStorePlaces = 40, kMaxFurniture = 60;

// --- How it is at the beginning --------------------------------------------------------------------------------------

static SofumRecord* FindFree(PlayerHome& home)
{
    const auto free = std::find_if(home.furniture.begin() + 1, home.furniture.end(), // pieces count from 1
        [](const SofumRecord& record) { return record.number == -1; });
    if (free == home.furniture.end())
        return nullptr;
    // Taking the number claims the record. It equals the index from then on, and the requests that
    // name a piece by its number rely on this; -1 means free.
    free->number = int16_t(free - home.furniture.begin());
    return &*free;
}

// Gives a record in the home itself, not a copy, or null when all are taken. The piece begins in
// store: Furnish sets isPlaced afterwards for those that stand somewhere.
SofumRecord* AddPiece(PlayerHome& home, int32_t code)
{
    constexpr uint16_t kRoom = 10;
    constexpr int32_t kNewDays = 30, kWornDays = 9, kHoursPerDay = 720;
    const int32_t today = PackedDateToHours(PackedTime::Make(1, 1, 1, 0)).count();
    SofumRecord* const record = FindFree(home);
    if (!record)
        return nullptr;
    record->code = int16_t(code);
    // Piece 7 gets 5007, so no two pieces of a home share an instance.
    record->instance = 5000 + record->number;
    record->score = code == demo::kChest ? kRoom : 0;
    const bool isWorn = code == demo::kSettle || code == demo::kTable;
    // Settle and table begin with 9 * 720 = 6'480 instead of 21'600, so they can be mended from
    // the first day, for two kits each.
    record->period = { today, (isWorn ? kWornDays : kNewDays) * kHoursPerDay };
    return record;
}

// Meant for a fresh home. The result of AddPiece is used without a test, so there must be room for
// all the pieces of kHomePlaces, and one of the pieces must be a chest.
static void Furnish(PlayerHome& home)
{
    for (const HomePlace& place : demo::kHomePlaces)
    {
        SofumRecord& record = *AddPiece(home, place.piece);
        const std::u16string_view space = place.space;
        // The order matters: HWALLPAPER also begins with HWALL, and would be taken for something
        // that hangs if that were tested first.
        record.placement = space.starts_with(u"HWALLPAPER") ? SofumRecord::kWallpaper
                           : space.starts_with(u"HTILE")    ? SofumRecord::kTile
                           : space.starts_with(u"HWALL")    ? SofumRecord::kHangs
                                                            : SofumRecord::kStands;
        record.position[0] = place.x;
        record.position[1] = place.y;
        record.position[2] = place.z;
        record.rotation = place.turn;
        record.isPlaced = 1;
        record.space = Format(u"%s%s", demo::kHomeSpaces, space);
    }
    // These stay in store, where TakeFurniture can hand them out.
    for (const demo::HomeCode piece : demo::kHomeStore)
        AddPiece(home, piece);
    const auto chest = std::ranges::find(home.furniture, demo::kChest, &SofumRecord::code);
    // A chest's things are not kept in its record. They lie in a list for the whole home, and each
    // names its chest by number.
    home.chests[0] = { MakeThing(221, 5), chest->number };
    home.chests[1] = { MakeThing(demo::kFeast), chest->number };
}

static void Employ(PlayerHome& home)
{
    // One row for each employee. Places in the home beyond these rows are left as they are.
    constexpr struct
    {
        const char16_t* name;
        int32_t kind;
        HouseJob job;
        uint8_t skills[2], levels[2];
        int16_t x, y;
        int16_t area[4]; // where they stroll: no furniture stands there
        bool works;
    } people[] = { { u"Otto", 7042, HouseJob::Artisan, { 1, 9 }, { 6, 3 }, 90, 96, { 89, 94, 91, 97 }, true },
        { u"Berta", 7043, HouseJob::Cook, { 19, 18 }, { 9, 4 }, 101, 95, { 98, 95, 101, 97 }, false },
        { u"Hanna", 7052, HouseJob::Artisan, { 16, 17 }, { 4, 2 }, 95, 97, { 94, 96, 96, 98 }, false } };
    for (size_t i = 0; i < std::size(people); i++)
    {
        HouseEmployee& employee = home.employees[i];
        employee.number = GiveNumber<int32_t>(100 + int32_t(i));
        // Levels 12, 17 and 22.
        employee.level = 12 + 5 * int32_t(i);
        employee.jobType = int16_t(people[i].job);
        employee.presence = people[i].works ? HouseEmployee::kActive : HouseEmployee::kWaits;
        employee.portraitKind = employee.mercenaryKind = employee.shownKind = people[i].kind;
        // Later requests find the employee by this id; the wish in HomeOf names Otto by the same
        // NumberOfEmployee(0).
        employee.id = NumberOfEmployee(int32_t(i));
        employee.x = people[i].x;
        employee.y = people[i].y;
        std::ranges::copy(people[i].area, employee.area);
        employee.name = people[i].name;
        for (size_t skill = 0; skill < 2; skill++)
        {
            employee.skills[skill].kind = people[i].skills[skill];
            employee.skills[skill].level = people[i].levels[skill];
        }
    }
}

namespace
{
    // Kept for each player. The home in which he was last owns his second one through other, so
    // both live as long as this pointer does.
    struct Houses
    {
        std::shared_ptr<PlayerHome> last; // in which he was; null: he was never at home
    };
}

// Only looks and never makes a home. Use it where a player without one should stay so, as in a
// tick.
PlayerHome* FindHome(const GamePeer& player) { return StateOf<Houses>(player).last.get(); }

// Makes the home at the first call, so any request about houses may come first. The reference is
// to the home he is in now; after GoTo it means the other one, and HomeOf must be called again.
PlayerHome& HomeOf(GamePeer& player)
{
    std::shared_ptr<PlayerHome>& home = StateOf<Houses>(player).last;
    if (home)
        return *home;
    // Stored before it is furnished, so that a call of HomeOf from further down would find it and
    // not begin another.
    home = std::make_shared<PlayerHome>();
    Furnish(*home);
    Employ(*home);
    LetMoveIn(*home);
    LayOutGarden(*home);
    home->wish = { .item = 201, .count = 1, .employee = NumberOfEmployee(0) };
    // Goes out once, together with the making of the first home.
    SendByPost(player, u"Elin", u"So this is where you live! Here is something to eat for your first evening.",
        MakeThing(221, 2), 0, true);
    return *home;
}

// There can be two homes at most. The new one is furnished but has no employees, and he does not
// move into it here.
bool BuyHome(GamePeer& player, HouseType type)
{
    PlayerHome& home = HomeOf(player);
    if (home.other)
        return false;
    home.other = std::make_shared<PlayerHome>();
    // The numbers are 0 and 1, so the second home gets whichever the first does not have.
    home.other->number = 1 - home.number;
    home.other->type = type;
    // Elin's greeting belongs to the first home only.
    home.other->isNew = false;
    Furnish(*home.other);
    return true;
}

static void GoTo(GamePeer& player, int32_t house)
{
    PlayerHome& home = HomeOf(player);
    // Nothing to do when he is there already or has no second home.
    if (house == home.number || !home.other)
        return;
    // Taken out first, so that the old home no longer owns the next one. Otherwise the two would
    // own each other after the swap and never be freed.
    const std::shared_ptr<PlayerHome> next = std::move(home.other);
    // exchange makes next the current home and hands back the former one, which next then owns.
    next->other = std::exchange(StateOf<Houses>(player).last, next);
}

// --- Coming and going ------------------------------------------------------------------------------------------------

static std::u16string HouseName(std::u16string_view owner, HouseType type = HouseType::House)
{
    return Format(u"%s's %s", owner, type == HouseType::House ? u"house" : u"manor");
}

// Whatever is not a House counts as a manor, as in HouseName.
static int32_t ItemOf(HouseType type) { return type == HouseType::House ? demo::kCottageItem : demo::kManorItem; }

static HouseCharPosition DoorPlace(const GamePeer& player)
{
    return { .x = 92, .y = 97, .charId = player.GetConfig().charUnique, .kind = int32_t(player.hero.kind) };
}

// Serves both a visit and coming home. Furniture and employees go out first, then the info about
// the house; what concerns the owner alone follows at the end.
void OpenHouse(GamePeer& player, const HouseInfoRequest& request)
{
    const OtherPlayer* const host = FindOtherPerson({ request.person });
    // Neither another player nor he himself: there is no such house.
    if (!host && request.person != player.GetConfig().personId.value)
        return;
    // A visited house is made anew for each visit and gone when this returns, so nothing is kept
    // for its owner.
    PlayerHome theirs; // furnished as all houses are at first
    if (host)
        Furnish(theirs);
    else
        GoTo(player, request.house);
    // Has to follow GoTo, which changes what HomeOf gives. Just one of the two is set: isOpen
    // allows changes in his own house, host allows praise in another's.
    HomeOf(player).isOpen = !host;
    HomeOf(player).host = host ? host->personId.Value() : 0;
    const PlayerHome& home = host ? theirs : HomeOf(player);
    const std::u16string_view owner = host ? std::u16string_view(host->name) : player.hero.name;
    // The furniture is sent in pages of equal size, page 1 beginning at record kSofumPage. Free
    // records are sent too, so each keeps its index.
    for (int32_t page = 0; page < kSofumRecords / kSofumPage; page++)
    {
        HouseFurniture half{ .page = page };
        std::copy_n(home.furniture.begin() + page * kSofumPage, kSofumPage, half.records);
        player.Send(GAMEMSG_RESPONSE_HOUSINGSOFUMINFO, half);
    }
    player.Send(GAMEMSG_RESPONSE_HOUSINGEMPLOYINFO, home.employees);
    HouseInfo info;
    info.serial = kHouseNumber;
    info.houseNumber = kHouseNumber;
    info.type = int32_t(host ? HouseType::House : home.type);
    info.house = ItemOf(HouseType(info.type));
    info.name = HouseName(owner, HouseType(info.type));
    info.owner = request.person;
    info.ownerName = owner;
    info.map = HouseType(info.type) == HouseType::House ? demo::kHomeMap : demo::kManorMap;
    info.positionCount = 1;
    info.positions[1] = DoorPlace(player); // the first stays empty
    // Chests, lodgers, stable and the rest are filled in for the owner only.
    if (!host)
    {
        std::ranges::copy(home.chests, info.chest);
        for (int32_t hall = 0; hall < kHouseSolHalls; hall++)
            info.solHalls[hall] = DescribeLodger(home, hall);
        std::ranges::copy(home.facilities, info.facilities);
        std::ranges::copy(home.stable, info.stable);
        info.visit[0] = info.visit[1] = 1; // Elin, of whom the steward tells
        info.popularity[0] = kElinsPraise;
    }
    info.furnitureLimit = kMaxFurniture;
    info.capacity = kStorePlaces;
    // Off only at home while it is new, which is when TellOfGuests below shows Elin's visit.
    // EndGreeting turns it on for later.
    info.startSwitch = host || !home.isNew;
    // Adds the host to the positions, so it must come before the info is sent.
    if (host)
        ReceiveGuest(player, info);
    player.Send(GAMEMSG_RESPONSE_HOUSINGINFO, info);
    if (host)
        return;
    TellOfGuests(player);
    TellWishes(player);
    player.Send(GAMEMSG_RESPONSE_SOLPRESENTINFO, home.wish);
}
ON_REQUEST(HouseInfo::kRequest, OpenHouse);

static void OpenShop(GamePeer& player)
{
    HouseShopInfo shop{ .houseNumber = kShopNumber, .house = demo::kCottageItem, .owner = -1, .map = demo::kHomeMap };
    shop.name = u"Show house";
    shop.ownerName = u"Wenzel";
    shop.positionCount = 1;
    shop.positions[1] = DoorPlace(player);
    player.Send(GAMEMSG_RESPONSE_FUNITURESHOP_INFO, shop);
}
ON_REQUEST(GAMEMSG_REQUEST_FUNITURESHOP_INFO, OpenShop);

// Clears both marks, whichever was set. Saving a layout, suppers and repairs are refused from then
// on, and so is praise.
static void CloseHouse(GamePeer& player)
{
    HomeOf(player).isOpen = false;
    HomeOf(player).host = 0;
    player.Send(GAMEMSG_RESPONSE_INITMYHOUSINGINFOR);
}
ON_REQUEST(GAMEMSG_REQUEST_CLOSEHOUSING, CloseHouse);

static void NameHouse(GamePeer& player, const HouseNamesRequest& request)
{
    HouseNames names{ .owner = request.person.value };
    // The row is the number of the house, so the client can tell two homes of one owner apart.
    const auto name = [&](int32_t number, std::u16string_view owner, HouseType type)
    {
        names.houses[number] = ItemOf(type);
        names.names[number] = HouseName(owner, type);
    };
    const PlayerHome& home = HomeOf(player);
    // Another player has one house, in row 0. The player's own two fill the rows of their numbers,
    // whichever of them he is in.
    if (const OtherPlayer* const other = FindOtherPerson(request.person))
        name(0, other->name, HouseType::House);
    else
        for (const PlayerHome* const each : std::initializer_list<const PlayerHome*>{ &home, home.other.get() })
            if (each)
                name(each->number, player.hero.name, each->type);
    player.Send(GAMEMSG_RESPONSE_HOUSINGNAME, names);
}
ON_REQUEST(HouseNames::kRequest, NameHouse);

// One house always stays, and the one in which he is.
static void GiveUpHouse(GamePeer& player, const uint8_t& number)
{
    PlayerHome& home = HomeOf(player);
    if (home.isOpen || !home.other || number > 1)
        return;
    // Moves to the home that stays, so that the one given up is in other. For number 0 he goes to
    // 1, house 0 is dropped, and the one left becomes number 0.
    GoTo(player, 1 - number);
    // The reference from above may mean the very house that goes here, so HomeOf is asked again.
    HomeOf(player).other = nullptr;
    // The only home is number 0 again, and BuyHome would give the next one 1.
    HomeOf(player).number = 0;
    NameHouse(player, { .person = player.GetConfig().personId });
}
static constexpr uint16_t kGiveUp = 3258;
ON_REQUEST(kGiveUp, GiveUpHouse);

// Nobody else is there to see it.
static void Nod(GamePeer&) {}
ON_REQUEST(HouseCharPlace::kRequest, Nod);

// A bed gives new strength.
static void UsePiece(GamePeer& player, const HouseInteraction& use)
{
    if (use.kind == HouseInteraction::kLieDown)
        player.Send(GAMEMSG_RESPONSE_HOUSING_RESTBUFF_GAGESTART);
}
ON_REQUEST(HouseInteraction::kRequest, UsePiece);
// The second half of a rest: lying down has started the gauge, and this request brings the
// strength itself.
static void Strengthen(GamePeer& player, const int32_t&)
{
    player.Send(GAMEMSG_RESPONSE_HOUSING_RESTBUFF, player.GetConfig().charUnique);
}
static constexpr uint16_t kRested = 3328;
ON_REQUEST(kRested, Strengthen);

// --- Furnishing ------------------------------------------------------------------------------------------------------

static void BeginOrEnd(GamePeer& player, const HouseEditMode& wish)
{
    // Only in his own open house. The answer names the player himself, whatever person the wish
    // carried.
    if (HomeOf(player).isOpen)
        player.Send(GAMEMSG_RESPONSE_HOUSINGCHANGEEDITMODE,
            HouseEditMode{ .person = player.GetConfig().personId.value, .isOn = wish.isOn, .kind = wish.kind });
}

struct EditWish // shorter than the answer
{
    int32_t houseType;
    uint8_t isOn, kind;
    // Fills the request up to eight bytes.
    uint8_t unused[2];
};
static void Edit(GamePeer& player, const EditWish& wish)
{
    BeginOrEnd(player, { .isOn = wish.isOn, .kind = wish.kind });
}
ON_REQUEST(HouseEditMode::kRequest, Edit);

// Only where a piece stands can change: what it is stays as the server knows it.
static void TakeLayout(PlayerHome& home, const HouseLayoutRequest& layout)
{
    for (const SofumRecord& told : layout.body.records)
    {
        // The number comes from the client and serves as an index next, so it is tested first.
        if (told.number < 0 || told.number >= kSofumRecords)
            continue;
        SofumRecord& record = home.furniture[size_t(told.number)];
        // Wallpaper and tiles are removed by sending their number without a code. The record
        // becomes free for FindFree, and as its number is then -1, the next test skips it.
        if (!told.code && (record.placement == SofumRecord::kWallpaper || record.placement == SofumRecord::kTile))
            record = {}; // torn off
        if (record.number != told.number || record.code != told.code)
            continue;
        const SofumRecord before = record;
        record = told;
        // Score and period are put back, since the client's record has just overwritten them. A
        // piece is renewed by Mend, not by moving it.
        record.score = before.score;
        record.period = before.period;
    }
}

static void SaveLayout(GamePeer& player, const HouseLayoutRequest& request)
{
    PlayerHome& home = HomeOf(player);
    if (!home.isOpen)
        return;
    if (request.body.flag)
        TakeLayout(home, request);
    // The first page is taken in without an answer; the answer follows from page 1 on.
    if (request.page < 1)
        return;
    // All pages are sent back from the server's own records, so the client sees what was really
    // accepted.
    for (int32_t page = 0; page < kSofumRecords / kSofumPage; page++)
    {
        HouseLayout layout{ .owner = player.GetConfig().personId.value, .page = page };
        std::copy_n(home.furniture.begin() + page * kSofumPage, kSofumPage, layout.body.records);
        std::ranges::copy(home.facilities, layout.body.facilities);
        player.Send(GAMEMSG_RESPONSE_HOUSINGUPDATESOFUM, layout);
    }
}
ON_REQUEST(HouseLayoutRequest::kType, SaveLayout);

// --- What lies in it -------------------------------------------------------------------------------------------------

static cltItem MakeFurniture(int32_t code)
{
    const demo::HomePiece& piece = demo::GetHomePiece(code);
    cltItem thing = MakeThing(piece.GetItem());
    // Different pieces can share an item, and the variant tells them apart. FindHomePiece needs
    // both to find the piece again.
    thing.variant = piece.variant;
    return thing;
}

static void PutIntoHouse(GamePeer& player, const HouseChestPut& put)
{
    PlayerHome& home = HomeOf(player);
    GamePeer::Bag bag = player.bag;
    HouseChestChange change{ .store = put.store, .chest = put.chest, .item = put.item };
    const demo::HomePiece* const piece = demo::FindHomePiece(put.item.unique, put.item.variant);
    // Only known furniture that is put into no chest becomes a piece of the house; everything else
    // lies in a chest slot as a thing.
    const bool intoStore = put.store == uint8_t(HouseStore::Furniture) && put.chest < 1 && piece;
    // Furniture goes in singly, since each piece needs a record of its own. The item leaves only
    // the copy of the bag for now, so the returns further down lose nothing.
    if (put.member || put.item.count < 1 || (intoStore && put.item.count > 1) ||
        !TakeOutOf(bag, put.slot, put.item, put.item.count))
        return;
    if (intoStore)
    {
        const SofumRecord* const record = AddPiece(home, piece->code);
        if (!record)
            return;
        change.slot = record->number;
        change.sofum = *record;
    }
    else
    {
        // Only the first kStorePlaces slots are searched; a slot without an item is free. Things
        // are not added to a like stack but always get a new slot.
        const auto end = home.chests.begin() + kStorePlaces;
        const auto free =
            std::ranges::find(home.chests.begin(), end, 0, [](const auto& slot) { return slot.item.unique; });
        if (free == end)
            return;
        *free = { put.item, put.chest };
        // The index within the whole list, not within the chest.
        change.slot = int32_t(free - home.chests.begin());
    }
    // Comes last, when the house has really taken the thing.
    SetBag(player, bag);
    player.Send(GAMEMSG_RESPONSE_HOUSING_INPUTCHESTITEM, change);
}
ON_REQUEST(HouseChestPut::kType, PutIntoHouse);

static void TakeFurniture(GamePeer& player, const HouseChestTake& take)
{
    PlayerHome& home = HomeOf(player);
    GamePeer::Bag bag = player.bag;
    // A negative value becomes huge through the cast and fails the test of the range.
    const auto number = size_t(take.item.subValue);
    if (number >= home.furniture.size())
        return;
    SofumRecord& record = home.furniture[number];
    // A chest must be empty before it goes, because its things refer to it by number and would
    // belong to nothing.
    const bool holdsThings = std::ranges::any_of(
        home.chests, [&](const auto& slot) { return slot.item.unique && slot.chest == record.number; });
    // A free record, a piece that stands in the house or one of another kind than asked for is
    // refused. Finding room in the bag is tried last.
    if (record.number < 0 || record.isPlaced || holdsThings || MakeFurniture(record.code).unique != take.item.unique ||
        !PutInto(bag, MakeFurniture(record.code)))
        return;
    // The number is noted before the next line clears it. The sofum left at its default frees the
    // record and at the same time tells the client that it is empty.
    HouseChestChange change{ .store = take.store, .slot = record.number };
    record = change.sofum;
    SetBag(player, bag);
    player.Send(GAMEMSG_RESPONSE_HOUSING_OUTPUTCHESTITEM, change);
}

static void TakeOutOfHouse(GamePeer& player, const HouseChestTake& take)
{
    PlayerHome& home = HomeOf(player);
    GamePeer::Bag bag = player.bag;
    if (take.store == uint8_t(HouseStore::Furniture) && take.chest < 1)
        return TakeFurniture(player, take);
    int32_t place = take.slot; // among those of its chest
    // Only filled slots of this chest count the place down. If they are at 0, 4 and 7, a request
    // for slot 2 finds 7.
    const auto slot = std::ranges::find_if(home.chests,
        [&](const HouseChestSlot& each) { return each.item.unique && each.chest == take.chest && !place--; });
    // The end is tested before the slot is read. The item must be the expected one, in case the
    // client's order differs from the server's.
    if (slot == home.chests.end() || slot->item.unique != take.item.unique || take.item.count < 1 ||
        slot->item.count < take.item.count)
        return;
    cltItem thing = slot->item;
    thing.count = take.item.count;
    if (!PutInto(bag, thing))
        return;
    // Part of a stack may be taken: 2 of 5 leave 3 in the slot.
    slot->item.count = int16_t(slot->item.count - thing.count);
    // An empty slot is cleared whole, so that PutIntoHouse finds it free and the search above
    // skips it.
    if (slot->item.count < 1)
        *slot = {};
    SetBag(player, bag);
    // Here the slot is the index in the whole list, unlike in the request, and the item is what
    // remains there.
    player.Send(GAMEMSG_RESPONSE_HOUSING_OUTPUTCHESTITEM, HouseChestChange{ .store = take.store,
                                                              .chest = take.chest,
                                                              .item = slot->item,
                                                              .slot = int32_t(slot - home.chests.begin()) });
}
ON_REQUEST(HouseChestTake::kType, TakeOutOfHouse);

// --- Who works there -------------------------------------------------------------------------------------------------

HouseEmployee* FindEmployee(GamePeer& player, int64_t id)
{
    auto& employees = HomeOf(player).employees;
    const auto found = std::ranges::find(employees, id, &HouseEmployee::id);
    // Unused places have no id, so a request for 0 would find one of them; it gives null instead.
    return id && found != employees.end() ? &*found : nullptr;
}

static void CallEmployee(GamePeer& player, const HouseEmploySetRequest& request)
{
    HouseEmployee* const employee = FindEmployee(player, request.employee);
    if (!employee || request.mode > HouseEmploySet::kGoes)
        return;
    // Stored before the employee is copied into the answer, which thus shows the new presence.
    employee->presence = request.mode == HouseEmploySet::kComes ? HouseEmployee::kActive : HouseEmployee::kWaits;
    HouseEmploySet answer{ .mode = int16_t(request.mode) };
    answer.place = int16_t(employee - HomeOf(player).employees.data());
    answer.employee = *employee;
    player.Send(GAMEMSG_RESPONSE_HOUSING_EMPLOY_SET, answer);
}
ON_REQUEST(HouseEmploySet::kRequest, CallEmployee);

static void ListEmployees(GamePeer& player, const HouseManagerRoomRequest& request)
{
    HouseManagerRoom room;
    std::vector<int64_t> wanted;
    // The filter is a set of bits, and an employee is listed when his presence is among them.
    for (const HouseEmployee& employee : HomeOf(player).employees)
        if (employee.id && (request.filter & employee.presence))
            wanted.push_back(employee.id);
    constexpr size_t kPerPage = std::size(decltype(room.employees){});
    // Rounded up, and at least one page: with 8 to a page, 9 employees would need (9 + 7) / 8 = 2,
    // and none would still give 1.
    room.pages = uint8_t(std::max<size_t>((wanted.size() + kPerPage - 1) / kPerPage, 1));
    // Pages count from 1, and 0 is taken for the first. A page beyond the last is answered with no
    // employees in it.
    const size_t first = (std::max<size_t>(request.page, 1) - 1) * kPerPage;
    for (size_t i = 0; i < kPerPage && first + i < wanted.size(); i++)
        room.employees[i] = wanted[first + i];
    player.Send(GAMEMSG_RESPONSE_HOUSING_EMPLOYEEMANAGERROOM, room);
}
ON_REQUEST(HouseManagerRoom::kRequest, ListEmployees);

struct EmployeeLimit
{
    int16_t unused0 = 0, max = 4;
};
static void TellLimit(GamePeer& player) { player.Send(GAMEMSG_RESPONSE_HOUSING_EMLPOYLIMITCOUNT, EmployeeLimit()); }
ON_REQUEST(GAMEMSG_REQUEST_HOUSING_EMLPOYLIMITCOUNT, TellLimit);

static void OrderEmployee(GamePeer& player, const HouseEmployeeOrderRequest& request)
{
    HouseEmployee* const employee = FindEmployee(player, request.employee);
    // Only those who are at work take orders. Berta waits at first, so CallEmployee has to bring
    // her before she can be given one.
    if (!employee || employee->presence != HouseEmployee::kActive)
        return;
    employee->workState = request.order;
    HouseEmployeeOrder answer{ .employee = employee->id, .state = request.order };
    answer.values[0] = 2600;
    answer.values[2] = employee->GetEnergy();
    player.Send(GAMEMSG_RESPONSE_HOUSING_EMPLOYEEORDER, answer);
}
ON_REQUEST(HouseEmployeeOrderRequest::kType, OrderEmployee);
