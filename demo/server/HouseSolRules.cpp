// Mercenaries at the player's home: they live there, train there, or take up work.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/PlayerHome.h"
#include "demo/server/Rules.h"
#include "demo/server/SquadRules.h"
#include "demo/world/Corps.h"
#include "game/char/SolRecord.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Mercenaries.h"

#include <algorithm>
#include <cstring>
#include <utility>

// Moves fighters between the squad, the battle hall and the home, where they fill lodger, trainee
// or employee slots. A fighter whose kind is 0 marks a free slot, and an employee slot is free
// when its id is 0. Moves first secure a place at the target and then clear the source, or check
// the target before fetching, so that a refused move loses nobody. Lodging, training and jobs
// share the record from HomeOf, and the client is told of a change after it is stored.
static constexpr int32_t kBread = 221, kPotion = 201;
// Added to the hall number to form a lodger's id, so hall 2 is 6007; RenameAtHome subtracts it
// again.
static constexpr int64_t kFirstLodger = 6005;

// --- Who lives there -------------------------------------------------------------------------------------------------

void LetMoveIn(PlayerHome& home)
{
    constexpr int32_t kGunner = 104;
    // Overwrites hall 0 whoever is in it, and gives him a wish for two of kBread.
    home.lodgers[0] = { MakeFighter(kGunner, 7, 0), { .isThere = 1, .item = kBread, .count = 2 } };
    home.lodgers[0].who.name = u"Matthis";
}

HouseSolHall DescribeLodger(const PlayerHome& home, int32_t hall)
{
    // Indexed by hall, so the home must not have more lodger slots than there are points here.
    static constexpr Point kPlaces[] = { { 100, 96 }, { 98, 94 }, { 94, 96 } };
    HouseSolHall place;
    // A negative hall becomes a huge size_t, so one comparison turns away both ends before the
    // slot is read. An empty hall yields the default record.
    if (size_t(hall) >= home.lodgers.size() || !home.lodgers[size_t(hall)].who.kind)
        return place;
    const Fighter& who = home.lodgers[size_t(hall)].who;
    place.solId = kFirstLodger + hall;
    place.kind = who.kind;
    place.level = who.level;
    place.name = who.name;
    place.wish = home.lodgers[size_t(hall)].wish;
    place.x = int16_t(kPlaces[hall].x);
    place.y = int16_t(kPlaces[hall].y);
    return place;
}

void TellWishes(GamePeer& player)
{
    HouseWishes news;
    const PlayerHome& home = HomeOf(player);
    // Empty halls are sent too, which keeps a wish's index equal to its hall number.
    for (size_t hall = 0; hall < home.lodgers.size(); hall++)
        news.wishes[hall] = home.lodgers[hall].wish;
    player.Send(GAMEMSG_RESPONSE_HOUSING_GIFTSOLLIST, news);
}

bool MoveHome(GamePeer& player, const Fighter& sol)
{
    auto& lodgers = HomeOf(player).lodgers;
    const auto free = std::ranges::find(lodgers, 0, [](const auto& lodger) { return lodger.who.kind; });
    if (free == lodgers.end())
        return false;
    *free = { sol, {} };
    const auto hall = int32_t(free - lodgers.begin());
    // The lodger is stored whether or not the home is open; an open one is also told at once, with
    // his wish still blank.
    if (HomeOf(player).isOpen)
        player.Send(GAMEMSG_RESPONSE_HOUSING_SOLHALLSETUP,
            HouseHallNews{ .hall = hall, .sol = DescribeLodger(HomeOf(player), hall) });
    return true;
}

static PlayerHome::Lodger* FindLodger(GamePeer& player, int32_t hall)
{
    // The result points into the home's own slot, so it sees later changes: after MoveOut on that
    // hall it shows an empty lodger. A bad number, an empty hall and a closed home all give
    // nullptr.
    auto& lodgers = HomeOf(player).lodgers;
    const bool isThere = hall >= 0 && size_t(hall) < lodgers.size() && lodgers[size_t(hall)].who.kind;
    return isThere && HomeOf(player).isOpen ? &lodgers[size_t(hall)] : nullptr;
}

static bool IsOfCorps(const Fighter& who)
{
    return std::ranges::find(demo::kCorpsMembers, who.kind, &demo::CorpsMember::kind) != std::end(demo::kCorpsMembers);
}

static void MoveOut(GamePeer& player, int32_t hall)
{
    // Clears the fighter and his wish together and keeps a copy, since his kind still decides
    // which message goes out. The hall is not checked, so callers look it up with FindLodger
    // first.
    const Fighter who = std::exchange(HomeOf(player).lodgers[size_t(hall)], {}).who;
    player.Send(IsOfCorps(who) ? GAMEMSG_RESPONSE_HOUSING_CORPSSOLHALLOUT : GAMEMSG_RESPONSE_HOUSING_SOLHALLOUT, hall);
}

static void TakeAlong(GamePeer& player, const HouseHallOutRequest& request)
{
    const PlayerHome::Lodger* const lodger = FindLodger(player, request.hall);
    // Joining comes before moving out: a negative place means the squad did not take him, and he
    // stays in his hall.
    const int32_t place = lodger ? Join(player, lodger->who) : -1;
    if (place < 0)
        return;
    TellMember(player, place, 1);
    MoveOut(player, request.hall);
}
ON_REQUEST(HouseHallOutRequest::kType, TakeAlong);
// Both requests share one path, because MoveOut picks the reply by the fighter's kind and not by
// the request that came in.
static void TakeAlongOfCorps(GamePeer& player, const HouseHallOutRequest& request) { TakeAlong(player, request); }
ON_REQUEST(GAMEMSG_REQUEST_HOUSING_CORPSSOLHALLOUT, TakeAlongOfCorps);

template <class Record>
static Record Describe(const Fighter& who, int32_t place)
{
    const SolRecord sol = DescribeMember(who);
    Record record;
    record.hall = uint8_t(place);
    // Copies as many bytes as the target field has, so SolRecord must be at least that large.
    std::memcpy(record.sol, &sol, sizeof record.sol);
    return record;
}

void RenameAtHome(GamePeer& player, const SolNameRequest& request)
{
    constexpr uint8_t kWorksThere = 1;
    TextField<24>* name = nullptr;
    // Any target other than kWorksThere is taken as a lodger's id. Id 6006 means hall 1, while
    // 6004 becomes -1, which FindLodger turns down.
    if (HouseEmployee* const employee = request.target == kWorksThere ? FindEmployee(player, request.id) : nullptr)
        name = &employee->name;
    else if (PlayerHome::Lodger* const lodger = FindLodger(player, int32_t(request.id - kFirstLodger)))
        name = &lodger->who.name;
    if (!name)
        return;
    *name = request.name;
    NewSolName news{ .target = request.target, .key = request.id };
    news.name = *name;
    player.Send(GAMEMSG_RESPONSE_SETSOLNAME, news);
}

static void TellDetails(GamePeer& player, const uint8_t& hall)
{
    if (const PlayerHome::Lodger* const lodger = FindLodger(player, hall))
        player.Send(GAMEMSG_RESPONSE_HOUSING_SOLHALL_FULLINFO, Describe<HouseHallDetails>(lodger->who, hall));
}
ON_REQUEST(HouseHallDetails::kRequest, TellDetails);

// A gift teaches him a level.
static void GiveToLodger(GamePeer& player, const uint8_t& hall)
{
    constexpr int64_t kExp = 1'200;
    PlayerHome::Lodger* const lodger = FindLodger(player, hall);
    // TakeOut works on this copy, and the player's bag changes at SetBag, so a gift that falls
    // short takes nothing.
    GamePeer::Bag bag = player.bag;
    if (!lodger || !lodger->wish.isThere)
        return;
    HouseGift answer{ .hall = hall, .flags = HouseGift::kRefused };
    if (!TakeOut(bag, lodger->wish.item, lodger->wish.count))
        return player.Send(GAMEMSG_RESPONSE_HOUSING_GIFTSOL, answer);
    SetBag(player, bag);
    // Cleared after its item and count were used; a repeated request then finds no wish and is
    // ignored.
    lodger->wish = {};
    lodger->who.level++;
    answer.flags = 0;
    answer.exp = kExp;
    // A tenth of kExp, here 120.
    answer.bonus = int32_t(kExp / 10);
    player.Send(GAMEMSG_RESPONSE_HOUSING_GIFTSOL, answer);
    player.Send(
        GAMEMSG_RESPONSE_HOUSING_SOLLEVELUP, HouseSolLevel{ .hall = hall, .level = int16_t(lodger->who.level) });
}
ON_REQUEST(HouseGift::kRequest, GiveToLodger);

// --- Who trains there ------------------------------------------------------------------------------------------------

static constexpr int32_t kPricePerLevel = 5;

static void TellParty(GamePeer& player, const HousePartyRequest& request)
{
    HouseParty party{ .opens = request.opens, .refreshes = request.refreshes, .left = HomeOf(player).trainingsLeft };
    // Free places keep the default entry, so a member's index in the answer is his training place.
    for (int32_t place = 0; place < kHouseTrainees; place++)
        if (const Fighter& who = HomeOf(player).trainees[size_t(place)]; who.kind)
            party.members[place] = Describe<HouseHallDetails>(who, place);
    if (request.party == 0 && HomeOf(player).isOpen)
        player.Send(GAMEMSG_RESPONSE_HOUSING_GETSOLHUNTINFO, party);
}
ON_REQUEST(HouseParty::kRequest, TellParty);

// Out of where he was; nobody when he is not there.
static Fighter Fetch(GamePeer& player, HouseSolSource source, int32_t index)
{
    if (source == HouseSolSource::Squad)
    {
        // Index 0 is refused, so that squad member can't be sent off from here.
        Fighter* const member = index > 0 ? FindMember(player, index) : nullptr;
        const Fighter who = member ? std::exchange(*member, Fighter()) : Fighter();
        if (member)
            TellMember(player, index);
        return who;
    }
    if (source == HouseSolSource::House)
    {
        const PlayerHome::Lodger* const lodger = FindLodger(player, index);
        // Has to be a copy: MoveOut empties the slot that lodger points to.
        const Fighter who = lodger ? lodger->who : Fighter();
        if (lodger)
            MoveOut(player, index);
        return who;
    }
    auto& hall = BattlesOf(player).hall;
    // Catches negative numbers as well, through the cast to an unsigned type.
    if (size_t(index) >= hall.size())
        return {};
    const Fighter who = std::exchange(hall[size_t(index)], Fighter());
    TellHallPlace(player, index);
    return who;
}

static void BeginTraining(GamePeer& player, const HouseTraineeIn& request)
{
    auto& trainees = HomeOf(player).trainees;
    // The training place is checked before Fetch, because Fetch already takes him out of where he
    // was and nothing here would put him back.
    if (!HomeOf(player).isOpen || request.place >= trainees.size() || trainees[request.place].kind)
        return;
    const Fighter who = Fetch(player, request.source, request.index);
    if (!who.kind)
        return;
    trainees[request.place] = who;
    player.Send(GAMEMSG_RESPONSE_HOUSING_INPUTSOLHUNT, Describe<HouseHallDetails>(who, request.place));
}
ON_REQUEST(HouseTraineeIn::kType, BeginTraining);

static bool SendTo(GamePeer& player, HouseSolSource target, const Fighter& who) // false: there is no room
{
    if (target == HouseSolSource::House)
        return MoveHome(player, who);
    if (target == HouseSolSource::Squad)
    {
        const int32_t place = Join(player, who);
        if (place >= 0)
            TellMember(player, place, 1);
        return place >= 0;
    }
    // Only the first ten places are given out: a free place 9 is used, 10 is refused. When none is
    // free, the search ends at hall.size(), so the hall must have at least ten places for the
    // refusal to hold.
    constexpr ptrdiff_t kRented = 10;
    auto& hall = BattlesOf(player).hall;
    const auto free = std::ranges::find(hall, 0, &Fighter::kind);
    if (free - hall.begin() >= kRented)
        return false;
    *free = who;
    TellHallPlace(player, int32_t(free - hall.begin()));
    return true;
}

static void EndTraining(GamePeer& player, const HouseTraineeOut& request)
{
    auto& trainees = HomeOf(player).trainees;
    // SendTo runs last in the test, as it really places him. Without room at the target he goes on
    // training and no answer is sent.
    if (request.place >= trainees.size() || !trainees[request.place].kind ||
        !SendTo(player, request.target, trainees[request.place]))
        return;
    trainees[request.place] = {};
    player.Send(GAMEMSG_RESPONSE_HOUSING_OUTPUTSOLHUNT, request.place);
}
ON_REQUEST(HouseTraineeOut::kType, EndTraining);

struct TrainingNeeds
{
    TrainingNeed needs[kHouseTrainees];
};
static TrainingNeeds FindNeeds(GamePeer& player)
{
    TrainingNeeds all;
    // A trainee of level 7 needs one potion and 35 money; the level is read anew on each call, so
    // the price rises after a training.
    for (size_t place = 0; place < std::size(all.needs); place++)
        if (const Fighter& who = HomeOf(player).trainees[place]; who.kind)
            all.needs[place] = { .item = kPotion, .count = 1, .price = kPricePerLevel * who.level, .minutes = 10 };
    return all;
}

static void TellNeeds(GamePeer& player, const int16_t& party)
{
    if (party == 0)
        player.Send(GAMEMSG_RESPONSE_HOUSING_TRAINING_INFO, FindNeeds(player));
}
ON_REQUEST(TrainingNeed::kRequest, TellNeeds);

static void Train(GamePeer& player, const int16_t& party)
{
    enum Result : int32_t
    {
        kDone = 0,
        kNobody = 1,
        kTooPoor = 2,
        kNoItems = 3,
        kNotToday = 4,
    };
    constexpr int32_t kExpPerLevel = 150;
    PlayerHome& home = HomeOf(player);
    GamePeer::Bag bag = player.bag;
    int32_t items = 0;
    int64_t price = 0;
    // Sums all places, for example levels 7 and 10 to two potions and 85 money. Free places add
    // their default need, so a sum of 0 items stands for nobody training.
    for (const TrainingNeed& need : FindNeeds(player).needs)
        items += need.count, price += need.price;
    TrainingStart answer{ .party = party };
    // The first reason that fits wins, and TakeOut is reached only when there are trainees, a
    // training left and enough money.
    answer.result = !items                          ? kNobody
                    : home.trainingsLeft < 1        ? kNotToday
                    : player.money < price          ? kTooPoor
                    : !TakeOut(bag, kPotion, items) ? kNoItems
                                                    : kDone;
    // Until here only the copied bag has changed, so leaving costs neither money nor potions.
    if (party != 0 || answer.result)
        return player.Send(GAMEMSG_RESPONSE_HOUSING_TRAINING_START, answer);
    SetBag(player, bag);
    ChangeMoney(player, -price);
    for (size_t place = 0; place < home.trainees.size(); place++)
        if (Fighter& who = home.trainees[place]; who.kind)
        {
            // Reckoned from the level before it rises, the same one the price used: level 7 gains
            // 1,050 with a bonus of 150, then becomes 8.
            answer.gains[place] = { .exp = kExpPerLevel * who.level, .bonus = kExpPerLevel };
            who.level++;
            player.Send(GAMEMSG_RESPONSE_HOUSING_INPUTSOLHUNT, Describe<HouseHallDetails>(who, int32_t(place)));
        }
    player.Send(GAMEMSG_RESPONSE_HOUSING_TRAINING_START, answer);
    // Counted down before it is sent, so the client gets what remains; the kNotToday test keeps it
    // from going below 0.
    player.Send(GAMEMSG_RESPONSE_HOUSING_TRAINING_LIMIT, --home.trainingsLeft);
}
ON_REQUEST(TrainingStart::kRequest, Train);

// --- Who begins to work there, and who ends --------------------------------------------------------------------------

static constexpr struct JobOfKind
{
    // The squad member's kind is looked up here, and jobKind is what he is shown as at work. A
    // kind without a row can't begin work.
    int32_t kind, jobKind;
    int16_t job;
} kJobs[] = { { 102, 7045, 3 }, { 105, 7055, 1 } }; // spearmen sweep, monks keep the house

// What he was before he came to work there.
static int32_t MercenaryKindOf(const HouseEmployee& employee)
{
    // Kinds below 7000 are kept as they are, so one hired with 102 comes back as 102. For others
    // the shown kind decides: 7043 gives 148, anything else 101.
    constexpr int32_t kFirstJobKind = 7000, kCook = 7043, kSwordsman = 101,
                      kArcher = 148; // not the twin of the squad's own
    return employee.mercenaryKind < kFirstJobKind ? employee.mercenaryKind
           : employee.shownKind == kCook          ? kArcher
                                                  : kSwordsman;
}

static void TellJobHolders(GamePeer& player)
{
    struct Holders
    {
        HouseJobHolder all[kHouseEmployees];
    } holders;
    // An id of 0 marks a free place, whose entry stays at its defaults.
    for (size_t place = 0; place < std::size(holders.all); place++)
        if (const HouseEmployee& employee = HomeOf(player).employees[place]; employee.id)
        {
            HouseJobHolder& holder = holders.all[place];
            holder.name = employee.name;
            holder.jobKind = employee.shownKind;
            holder.id = employee.id;
            holder.kind = MercenaryKindOf(employee);
        }
    player.Send(GAMEMSG_RESPONSE_HOUSING_SOLCHANGELIST, holders);
}
ON_REQUEST(HouseJobHolder::kRequest, TellJobHolders);

static void BeginWork(GamePeer& player, int32_t place)
{
    Fighter* const member = place > 0 ? FindMember(player, place) : nullptr;
    auto& employees = HomeOf(player).employees;
    const auto free = std::ranges::find(employees, 0, &HouseEmployee::id);
    // With no member the search is skipped and job is the table's end, so the next test covers a
    // missing member and an unsuitable kind alike.
    const auto job = member ? std::ranges::find(kJobs, member->kind, &JobOfKind::kind) : std::end(kJobs);
    if (job == std::end(kJobs) || free == employees.end() || player.money < JobChangeRequest::kFee)
        return;
    const auto number = int32_t(free - employees.begin());
    // Filled completely before the member is cleared below, since level, kind and name are read
    // from him.
    HouseEmployee employee;
    employee.number = GiveNumber<int32_t>(100 + number);
    employee.id = NumberOfEmployee(number);
    employee.level = member->level;
    employee.jobType = job->job;
    employee.presence = HouseEmployee::kWaits;
    // Kept beside the shown kind so that MercenaryKindOf can tell later what to turn him back
    // into.
    employee.mercenaryKind = member->kind;
    employee.portraitKind = employee.shownKind = job->jobKind;
    employee.x = 95;
    employee.y = 94;
    employee.name = member->name;
    *free = employee;
    *member = Fighter();
    TellMember(player, place);
    ChangeMoney(player, -JobChangeRequest::kFee);
    player.Send(GAMEMSG_RERESPONSE_HOUSING_CHANGEHOUSINGSOL,
        JobChangeNews{ .change = JobChange::Begins, .job = job->job, .kind = job->jobKind });
}

static void EndWork(GamePeer& player, int64_t id)
{
    HouseEmployee* const employee = FindEmployee(player, id);
    // Rebuilt from kind, level and name; nothing else of the former fighter was stored with the
    // employee.
    Fighter who = employee ? MakeFighter(MercenaryKindOf(*employee), employee->level, 0) : Fighter();
    if (employee)
        who.name = employee->name;
    // Joins before the job is cleared, so without a place in the squad he simply stays employed.
    const int32_t place = employee ? Join(player, who) : -1;
    if (place < 0)
        return;
    // Empties the work place and still reads the job from the old record, which the news needs.
    const int16_t job = std::exchange(*employee, HouseEmployee()).jobType;
    TellMember(player, place, 1);
    player.Send(GAMEMSG_RERESPONSE_HOUSING_CHANGEHOUSINGSOL,
        JobChangeNews{ .change = JobChange::Ends, .job = job, .kind = who.kind });
}

static void ChangeWork(GamePeer& player, const JobChangeRequest& request)
{
    // Unlike lodging, jobs change while the home is closed, and not during a fight. BeginWork and
    // EndWork rely on this test and don't repeat it.
    if (HomeOf(player).isOpen || BattlesOf(player).fight)
        return;
    if (request.change == JobChange::Begins)
        BeginWork(player, request.place);
    else if (request.change == JobChange::Ends)
        EndWork(player, request.id);
}
ON_REQUEST(JobChangeRequest::kType, ChangeWork);
