// What is made in the player's house: his cooks and craftsmen work on one thing each, and a herb bed grows there.
#include "demo/server/Bag.h"
#include "demo/server/Crafts.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/PlayerHome.h"
#include "demo/server/Rules.h"
#include "demo/world/Home.h"
#include "demo/world/Recipes.h"
#include "game/housing/HouseJobs.h"
#include "net/GameMsg.h"

#include <algorithm>

// Runs the work in a player's house: crafts that take time, the employees who attend them, and a
// bed that is gathered and tended. Handlers registered with the ON_ macros change the state in
// PlayerHome and send news of it. A craft passes from BeginCraft through WorkAtHome, which moves
// it on with the ticks, to TakeCraft, and a cancel can empty its place in between. Changes to the
// bag are tried on a copy, and SetBag stores it once everything has succeeded.
void TellEmployee(GamePeer& player, const HouseEmployee& employee)
{
    player.Send(GAMEMSG_RERESPONSE_HOUSING_SETHOUSEEMPLOYINFO, HouseEmployeeChange{ .employee = employee });
}

// --- By hand ---------------------------------------------------------------------------------------------------------

static constexpr int64_t kWorkOfOne = 1'000;

// Cooking and brewing share place 1 and other skills use place 0, so the house runs at most one
// job of each sort. FindHelper picks cook or artisan by the same split.
static size_t PlaceOf(const demo::Recipe& recipe) // among the crafts of the house
{
    return recipe.skill == demo::kCooking || recipe.skill == demo::kBrewing ? 1 : 0;
}

// An entry at level 0 does not count, even for a recipe of level 0. Level 2 covers recipes of its
// kind up to level 2.
static bool Knows(const HouseEmployee& employee, const demo::Recipe& recipe)
{
    return std::ranges::any_of(employee.skills,
        [&](const auto& skill) { return skill.kind == recipe.skill && skill.level && skill.level >= recipe.level; });
}

// Reads the job from the house at the moment of the call, so a new job must be stored before kSet
// is told, and a cancelled one told before its place is cleared.
static void TellCraft(GamePeer& player, HouseCraftNews::Kind kind, size_t place)
{
    const CraftJob& job = HomeOf(player).crafts[place];
    if (kind == HouseCraftNews::kSet)
        player.Send(GAMEMSG_RESPONSE_TGAMEMSG, HouseCraftSet{ .place = int32_t(place), .job = job });
    else if (kind == HouseCraftNews::kCount)
        player.Send(GAMEMSG_RESPONSE_TGAMEMSG, HouseCraftNews{ .kind = kind, .place = uint8_t(place) }); // all is taken
    else
        player.Send(
            GAMEMSG_RESPONSE_TGAMEMSG, HouseCraftNews{ .kind = kind, .place = uint8_t(place), .value = job.left });
}

// Gives the first active employee whose job suits the recipe, or null. With isAtWork he must also
// be set to work; without it an idle one will do. The pointer leads into the house's own list, so
// changes made through it last.
static HouseEmployee* FindHelper(GamePeer& player, const demo::Recipe& recipe, bool isAtWork)
{
    auto& employees = HomeOf(player).employees;
    const auto job = int16_t(PlaceOf(recipe) ? HouseJob::Cook : HouseJob::Artisan);
    const auto found = std::ranges::find_if(employees,
        [=](const HouseEmployee& employee)
        {
            return employee.id && employee.presence == HouseEmployee::kActive && employee.jobType == job &&
                   (!isAtWork || employee.workState == HouseEmployee::kWorks);
        });
    return found == employees.end() ? nullptr : &*found;
}

// What the hero makes himself, one of them watches.
static void BeginCraft(GamePeer& player, const HouseCraftRequest& request)
{
    const demo::Recipe* const recipe = demo::FindRecipe(request.product);
    HouseEmployee* employee = FindEmployee(player, request.GetEmployee());
    // An employee named in the request must know the recipe himself. If none is found, a known
    // recipe is enough, and any active helper of the right job stands by.
    const bool isKnown = recipe && (!employee || Knows(*employee, *recipe));
    if (recipe && !employee)
        employee = FindHelper(player, *recipe, false);
    GamePeer::Bag bag = player.bag;
    // The order matters: isKnown implies that recipe is not null, which PlaceOf needs, and
    // TakeMaterials comes last because it changes the copy of the bag.
    if (!isKnown || !employee || employee->presence != HouseEmployee::kActive ||
        !HomeOf(player).crafts[PlaceOf(*recipe)].IsEmpty() ||
        !TakeMaterials(bag, *recipe, request.quantity, request.materials))
        return;
    SetBag(player, bag);
    CraftJob& job = HomeOf(player).crafts[PlaceOf(*recipe)];
    // The unique of this item is what later orders are matched by, and what WorkAtHome finds the
    // recipe with again.
    job = { .item = MakeThing(recipe->product, request.quantity),
        .total = kWorkOfOne * request.quantity,
        .left = kWorkOfOne * request.quantity,
        .state = CraftJob::Running };
    // WorkAtHome looks for a helper who is set to work; without one the job would stand still.
    employee->workState = HouseEmployee::kWorks;
    TellCraft(player, HouseCraftNews::kSet, PlaceOf(*recipe));
    TellEmployee(player, *employee);
}

// Hands over all pieces or none: if one does not fit, the bag and the job stay as they were, and
// the player can ask again.
static void TakeCraft(GamePeer& player, size_t place)
{
    GamePeer::Bag bag = player.bag;
    cltItem one = HomeOf(player).crafts[place].item;
    // Things with durability do not stack, so three of them go in as three single pieces, while
    // anything else goes in as one stack. The max below avoids a division by zero when the count
    // is 0.
    const int32_t stacks = one.maxDurability ? one.count : 1;
    one.count = int16_t(one.count / std::max(stacks, 1));
    for (int32_t i = 0; i < stacks; i++)
        if (!PutInto(bag, one))
            return;
    SetBag(player, bag, kGiven);
    TellCraft(player, HouseCraftNews::kCount, place);
    HomeOf(player).crafts[place] = {};
}

// True means that the command was meant for this handler, not that it succeeded, so a refused
// craft also counts as served.
static bool ServeHouseCrafts(GamePeer& player, const cltMsg& msg)
{
    const auto request = msg.Body<HouseCraftRequest>();
    const auto order = msg.Body<HouseCraftOrder>();
    if (request && request->command == CraftRequest::MakeInHouse)
    {
        BeginCraft(player, *request);
        return true;
    }
    if (!order || (order->command != kCancelHouseCraft && order->command != kTakeHouseCraft))
        return false;
    auto& crafts = HomeOf(player).crafts;
    for (size_t place = 0; place < crafts.size(); place++)
    {
        if (crafts[place].IsEmpty() || crafts[place].item.unique != order->product)
            continue;
        // Taking a job that still runs does nothing. Cancelling works in any state, and no
        // materials go back into the bag.
        if (order->command == kTakeHouseCraft && crafts[place].state == CraftJob::Finished)
            TakeCraft(player, place);
        else if (order->command == kCancelHouseCraft)
        {
            // Told before the place is cleared, as the news carries the work that was left.
            TellCraft(player, HouseCraftNews::kCancelled, place);
            crafts[place] = {};
        }
    }
    return true;
}
ON_COMMAND(ServeHouseCrafts);

static void WorkAtHome(LoopbackServer& server, float seconds)
{
    constexpr float kSeconds = 12;
    constexpr int32_t kEffort = 5'000;
    server.ForEachPlayer(
        [&](GamePeer& player)
        {
            PlayerHome* const home = FindHome(player);
            for (size_t place = 0; home && place < home->crafts.size(); place++)
            {
                CraftJob& job = home->crafts[place];
                const demo::Recipe* const recipe = demo::FindRecipe(job.item.unique);
                // A job without a working helper is passed over and keeps its progress.
                HouseEmployee* const worker =
                    recipe && job.state == CraftJob::Running ? FindHelper(player, *recipe, true) : nullptr;
                if (!worker)
                    continue;
                // With a total of 3,000 and a tick of half a second, 3,000 * 0.5 / 12 gives 125,
                // and 1 more makes 126. The 1 ensures progress when the share rounds down to 0,
                // and the min keeps left from falling below 0.
                job.left -= std::min(job.left, int64_t(float(job.total) * seconds / kSeconds) + 1);
                if (job.left > 0)
                {
                    TellCraft(player, HouseCraftNews::kProgress, place);
                    continue;
                }
                job.state = CraftJob::Finished;
                TellCraft(player, HouseCraftNews::kFinished, place);
                worker->workState = HouseEmployee::kIdle;
                // Each finished job costs him 5,000 of this gauge, down to 0 at the lowest.
                // TakePresent fills it up again.
                worker->gauges[1] = std::max(worker->gauges[1] - kEffort, 0);
                TellEmployee(player, *worker);
            }
        });
}
ON_TICK(WorkAtHome);

struct StatusRequest
{
    int64_t employee;
    int16_t state;
    // Fills the record up to 16 bytes, a multiple of its 8-byte alignment, so that it has no
    // hidden padding.
    uint8_t unused10[6];
};
// The state is stored as sent, so values other than the two listed are refused. Sending a worker
// to rest halts the running craft of his sort unless another helper of that job is at work.
static void ChangeStatus(GamePeer& player, const StatusRequest& request)
{
    constexpr uint16_t kWorksOrNot[] = { uint16_t(HouseEmployee::kWorks), uint16_t(HouseEmployee::kIdle) };
    HouseEmployee* const employee = FindEmployee(player, request.employee);
    if (!employee || std::ranges::find(kWorksOrNot, uint16_t(request.state)) == std::end(kWorksOrNot))
        return;
    employee->workState = request.state;
    TellEmployee(player, *employee);
}
static constexpr uint16_t kChangeStatus = 3279;
ON_REQUEST(kChangeStatus, ChangeStatus);

static void Learn(GamePeer& player, const HouseCraftSkills& wanted)
{
    HouseEmployee* const employee = FindEmployee(player, wanted.employee);
    if (!employee)
        return;
    for (const HouseCraftSkills::Choice& choice : wanted.choices)
    {
        const auto isOf = [&](const HouseEmployee::Skill& skill) { return skill.kind == choice.skill; };
        // The first entry at level 0 is the free one, and no more than the first two entries are
        // filled. The search is repeated for each choice, so a skill chosen twice in one request
        // is learned once.
        const auto free = std::ranges::find(employee->skills, 0, &HouseEmployee::Skill::level);
        const bool fits = std::ranges::count(GetCraftKinds(choice.category), choice.skill);
        if (fits && free - employee->skills < 2 && std::ranges::none_of(employee->skills, isOf))
        {
            free->kind = uint8_t(choice.skill);
            free->level = 1;
        }
    }
    TellEmployee(player, *employee);
    player.Send(GAMEMSG_RERESPONSE_HOUSING_SETHOUSECRAFTSKILL);
}
ON_REQUEST(HouseCraftSkills::kRequest, Learn);

static void TakePresent(GamePeer& player, const int64_t& id)
{
    HouseEmployee* const employee = FindEmployee(player, id);
    HousePresent& wish = HomeOf(player).wish;
    GamePeer::Bag bag = player.bag;
    // The wish must be this employee's and still open; isGiven keeps it from being rewarded twice.
    // TakeOut comes last, when nothing else can refuse.
    if (!employee || wish.employee != id || wish.isGiven || !TakeOut(bag, wish.item, wish.count))
        return;
    SetBag(player, bag);
    wish.isGiven = 1;
    employee->gauges[1] = HouseEmployee::kFullEnergy;
    player.Send(GAMEMSG_RERESPONSE_HOUSING_SETHOUSEEMPLOYINFO,
        HouseEmployeeChange{ .employee = *employee, .showEffect = 1, .up = 1 });
}
ON_REQUEST(HousePresent::kRequest, TakePresent);

// --- The herb bed ----------------------------------------------------------------------------------------------------

void LayOutGarden(PlayerHome& home)
{
    const auto bed = std::ranges::find(home.furniture, demo::kHerbBed, &SofumRecord::code);
    if (bed == home.furniture.end())
        return;
    // The number ties the facility to its piece of furniture. The two values of work are the
    // prices that Tend charges for its modes.
    home.facilities[0] = { .slot = 0,
        .condition = 1'000,
        .sofum = bed->number,
        .level = 1,
        .nextExp = 100,
        .work = { 20, 50 },
        .minutes = { 10, 5 } };
}

static void TellGarden(GamePeer& player, const HouseWorkRequest&)
{
    HouseWorkData data;
    // The copy does not check for room, so the message's array must be at least as long as the
    // house's list.
    std::ranges::copy(HomeOf(player).facilities, data.facilities);
    for (auto& rates : data.rates)
        rates[0] = 200, rates[1] = 600;
    player.Send(GAMEMSG_RESPONSE_HOUSING_UPDATEFACILITYDATA, data);
}
ON_REQUEST(HouseWorkRequest::kInfo, TellGarden);

// Null means an index out of range, an entry with a negative slot, or a house that is not open.
// The index is tested before the cast, which would turn -1 into a huge number.
static HouseFacility* FindFacility(GamePeer& player, int32_t index)
{
    auto& facilities = HomeOf(player).facilities;
    const bool isThere = index >= 0 && size_t(index) < facilities.size() && facilities[size_t(index)].slot >= 0;
    return isThere && HomeOf(player).isOpen ? &facilities[size_t(index)] : nullptr;
}

static void Gather(GamePeer& player, const HouseWorkRequest& request)
{
    const HouseFacility* const bed = FindFacility(player, request.facility);
    GamePeer::Bag bag = player.bag;
    if (!bed)
        return;
    // A bed at level 1 yields 2 herbs. If they do not fit, the bag stays as it was and the answer
    // says so.
    HouseWorkResult result{ .item = demo::kHerbs, .count = int16_t(bed->level + 1) };
    result.hasFailed = !PutInto(bag, MakeThing(demo::kHerbs, result.count));
    if (!result.hasFailed)
        SetBag(player, bag);
    player.Send(GAMEMSG_RESPONSE_HOUSING_GATHERFACILITY, result);
}
ON_REQUEST(HouseWorkRequest::kGather, Gather);

static void Tend(GamePeer& player, const HouseWorkRequest& request)
{
    HouseFacility* const bed = FindFacility(player, request.facility);
    // The mode is an index into the two entries of kExp, so larger values must not get past here.
    if (!bed || request.mode > 1)
        return;
    HouseWorkResult result{ .kind = uint8_t(request.mode ? 3 : 0) };
    result.hasFailed = player.money < bed->work[request.mode];
    if (!result.hasFailed)
    {
        constexpr int64_t kExp[] = { 40, 120 };
        ChangeMoney(player, -bed->work[request.mode]);
        bed->exp += kExp[request.mode];
        // Experience is not reset; the threshold grows instead. A new bed tended in mode 1 reaches
        // 120, passes 100 and becomes level 2, and the next threshold is 100 + 100 * 2 = 300. The
        // level is raised first because that sum uses the new one.
        if (bed->exp >= bed->nextExp)
        {
            bed->level++;
            bed->condition = std::min(bed->condition + 250, 10'000);
            bed->nextExp += 100 * bed->level;
            player.Send(GAMEMSG_RESPONSE_HOUSINGUPDATESOFUM_FACILITY,
                HouseFacilityChange{ .sofum = HomeOf(player).furniture[size_t(bed->sofum)],
                    .facility = *bed,
                    .index = request.facility });
        }
    }
    player.Send(GAMEMSG_RESPONSE_HOUSING_MANAGEFACILITY, result);
}
ON_REQUEST(HouseWorkRequest::kManage, Tend);
