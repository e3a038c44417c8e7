// What players make with their own hands. The materials are taken at once; the work takes as long for a loaf as for a
// sword, goes on while they watch it, and teaches them something.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/Counters.h"
#include "demo/server/Crafts.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/world/Fishing.h"
#include "demo/world/Recipes.h"
#include "game/char/CraftJobNews.h"
#include "game/char/SkillMasterList.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Crafting.h"
#include "net/records/Mercenaries.h"

#include <algorithm>

namespace
{
    // Turns materials from a player's bag into things, either by work that the tick carries on or
    // as a kit that he opens later. Each player has one Craftsman: Begin fills its job, Work runs
    // it down while he is at work, and Take hands over the result and empties it for the next.
    // Changes to a bag are tried on a copy, which SetBag puts in place only when the whole of it
    // went well.
    struct Craftsman
    {
        CraftJob job;
        bool isAtWork = false;          // on that
        // Indexed by skill, so a recipe's skill must stay below 50.
        std::array<int32_t, 50> made{}; // things, by craft
    };
}

static constexpr float kWorkSeconds = 8;
static constexpr int64_t kWorkOfOne = 1'000;

static void TellSkill(GamePeer& player, int32_t skill, char sign = 0)
{
    constexpr int32_t kMadeForALevel = 3;
    // Every third thing lifts the level, which begins at 1: after 7 things it is 1 + 7 / 3 = 3,
    // and the experience is 700.
    const int32_t made = StateOf<Craftsman>(player).made[size_t(skill)];
    player.Send(GAMEMSG_RESPONSE_MAKESKILL, WorkSkill{ .charId = player.GetConfig().charUnique,
                                                .sign = sign,
                                                .skill = uint8_t(skill),
                                                .level = uint8_t(1 + made / kMadeForALevel),
                                                .exp = made * 100 });
}

void LearnCraft(GamePeer& player, int32_t skill)
{
    StateOf<Craftsman>(player).made[size_t(skill)]++;
    TellSkill(player, skill, '+');
}

static void TellCrafts(GamePeer& player)
{
    auto& job = StateOf<Craftsman>(player).job;
    TellSkill(player, demo::kFishingSkill);
    for (const demo::Recipe& recipe : demo::kRecipes)
        TellSkill(player, recipe.skill);
    if (!job.IsEmpty())
        player.Send(GAMEMSG_RESPONSE_TGAMEMSG, CraftJobSet(job));
}
ON_ENTRY(TellCrafts, EntryPhase::Village);

// All materials, from the places that the client names.
bool TakeMaterials(
    GamePeer::Bag& bag, const demo::Recipe& recipe, int32_t quantity, std::span<const CraftMaterial> materials)
{
    // A recipe yields unit things at a time: with a unit of 5, 10 things are 2 crafts and 12 are
    // refused.
    if (quantity < 1 || quantity > cltItem::kMaxCount || quantity % recipe.unit)
        return false;
    const int32_t crafts = quantity / recipe.unit;
    for (const demo::Recipe::Need& need : recipe.needs)
    {
        int32_t missing = need.count * crafts;
        for (const CraftMaterial& material : materials)
        {
            // Positions and counts are the client's word. This must come before the bag is indexed
            // below, and a count below 1 would add to what is missing instead of lowering it.
            const bool isThere = material.member == 0 && material.position >= kWornSlots &&
                                 material.position < int32_t(bag.size()) && material.count > 0;
            // A need without a unique is an unused row. The thing must be what the client says and
            // also what lies in the bag.
            if (need.unique && isThere && material.unique == need.unique && missing > 0 &&
                bag[size_t(material.position)].unique == need.unique)
            {
                // If 5 are missing and the client names places with 3 and 4, it takes 3 from the
                // first and 2 from the second.
                const int32_t count = std::min<int32_t>(missing, material.count);
                if (!TakeOutOf(bag, material.position, bag[size_t(material.position)], count))
                    return false;
                missing -= count;
            }
        }
        if (need.unique && missing > 0)
            return false;
    }
    return true;
}

static void PackKit(GamePeer& player, const demo::Recipe& recipe, const CraftRequest& request)
{
    struct Notice
    {
        int32_t code = 31039, kit, product, count;
    };
    GamePeer::Bag bag = player.bag;
    cltItem kit = MakeThing(recipe.kit);
    // The kit remembers what is in it: OpenKit reads the product from variant and the quantity
    // from subValue.
    kit.variant = int16_t(recipe.product);
    kit.subValue = int16_t(request.quantity);
    // Materials go first, as they may free the place that the kit needs. This also checks the
    // quantity before a kit that carries it can enter the bag.
    if (!TakeMaterials(bag, recipe, request.quantity, request.materials) || !PutInto(bag, kit))
        return;
    SetBag(player, bag, kGiven);
    player.Send(
        GAMEMSG_RESPONSE_NOTIFY, Notice{ .kit = recipe.kit, .product = recipe.product, .count = request.quantity });
}

static bool OpenKit(GamePeer& player, int32_t slot)
{
    const cltItem kit = player.bag[size_t(slot)];
    const demo::Recipe* const recipe = demo::FindRecipe(kit.variant);
    // The variant alone proves nothing, so the thing's own unique has to match too. False means
    // that it is no kit; a kit whose contents don't fit gives true and stays closed.
    if (!recipe || kit.unique != recipe->kit)
        return false;
    GamePeer::Bag bag = player.bag;
    bool fits = TakeOutOf(bag, slot, kit, 1);
    // What wears out lies singly: 3 things with durability take 3 places with 1 each, 3 others
    // take one place with 3.
    const int32_t stacks = MakeThing(recipe->product).maxDurability ? kit.subValue : 1;
    for (int32_t i = 0; i < stacks; i++)
        fits = fits && PutInto(bag, MakeThing(recipe->product, kit.subValue / stacks));
    if (fits)
        SetBag(player, bag, kGiven);
    return true;
}
ON_USE(OpenKit);

// --- Work that takes its time ----------------------------------------------------------------------------------------

static void Begin(GamePeer& player, const demo::Recipe& recipe, const CraftRequest& request)
{
    auto& job = StateOf<Craftsman>(player).job;
    GamePeer::Bag bag = player.bag;
    // A finished job blocks a new one too, until Take has emptied it.
    if (!job.IsEmpty() || !TakeMaterials(bag, recipe, request.quantity, request.materials))
        return;
    SetBag(player, bag);
    job = { .item = MakeThing(recipe.product, request.quantity),
        .total = kWorkOfOne * request.quantity,
        .left = kWorkOfOne * request.quantity,
        .state = CraftJob::Running };
    player.Send(GAMEMSG_RESPONSE_TGAMEMSG, CraftJobSet(job));
}

static void Work(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer(
        [&](GamePeer& player)
        {
            Craftsman& craftsman = StateOf<Craftsman>(player);
            CraftJob& job = craftsman.job;
            if (job.state != CraftJob::Running || !craftsman.isAtWork)
                return;
            // The 1 keeps the work moving when a short tick rounds to nothing, and the minimum
            // keeps left from going below 0. With a total of 3'000, a tick of 0.1 seconds takes 37
            // + 1.
            job.left -= std::min(job.left, int64_t(float(job.total) * seconds / kWorkSeconds) + 1);
            if (job.left > 0)
                return player.Send(GAMEMSG_RESPONSE_TGAMEMSG, CraftJobProgress{ .left = job.left });
            job.state = CraftJob::Finished;
            player.Send(GAMEMSG_RESPONSE_TGAMEMSG, CraftJobState{ .state = job.state });
            // One lesson for a job, however many things it makes.
            if (const demo::Recipe* const recipe = demo::FindRecipe(job.item.unique))
                LearnCraft(player, recipe->skill);
        });
}
ON_TICK(Work);

static void Take(GamePeer& player)
{
    auto& job = StateOf<Craftsman>(player).job;
    GamePeer::Bag bag = player.bag;
    cltItem one = job.item;
    const int32_t stacks = one.maxDurability ? one.count : 1;
    // As in OpenKit, a count of 3 with durability becomes 3 stacks of 1. The maximum avoids a
    // division by 0 when the count is 0.
    one.count = int16_t(one.count / std::max(stacks, 1));
    bool fits = job.state == CraftJob::Finished;
    for (int32_t i = 0; i < stacks; i++)
        fits = fits && PutInto(bag, one);
    // With a full bag the job stays finished, and he can take it later.
    if (!fits)
        return;
    SetBag(player, bag, kGiven);
    job = {};
    player.Send(GAMEMSG_RESPONSE_TGAMEMSG, CraftJobDone{ .count = 0 });
    CountForBoard(player, u"MADE");
}

static void Cancel(GamePeer& player)
{
    auto& job = StateOf<Craftsman>(player).job;
    // Finished work can't be cancelled, only taken. The materials of cancelled work are not given
    // back.
    if (job.state != CraftJob::Running)
        return;
    struct
    {
        CraftJobNews kind = CraftJobNews::Cancelled;
    } const news;
    job = {};
    player.Send(GAMEMSG_RESPONSE_TGAMEMSG, news);
}

static bool ServeCrafts(GamePeer& player, const cltMsg& msg)
{
    // The body is read twice: Cancel and Take need only its first number, the others a whole
    // CraftRequest with a known product. True says that the command belongs here, even if nothing
    // came of it.
    const auto command = msg.Body<int32_t>();
    const auto request = msg.Body<CraftRequest>();
    const demo::Recipe* const recipe = request ? demo::FindRecipe(request->product) : nullptr;
    switch (command.value_or(0))
    {
        case CraftRequest::PackKit:
            if (recipe)
                PackKit(player, *recipe, *request);
            return true;
        case CraftRequest::Make:
            if (recipe)
                Begin(player, *recipe, *request);
            return true;
        case CraftRequest::Cancel: Cancel(player); return true;
        case CraftRequest::Take: Take(player); return true;
        default: return false;
    }
}
ON_COMMAND(ServeCrafts);

static void ChooseWork(GamePeer& player, const int16_t& kind)
{
    // Leaving only pauses a job: what is left of it stays until he is at work again.
    StateOf<Craftsman>(player).isAtWork = kind == 0;
} // else in his house, or none
ON_REQUEST(GAMEMSG_REQUEST_SETCRAFTMODE, ChooseWork);

// --- Who masters a craft ---------------------------------------------------------------------------------------------

static void TellMasters(GamePeer& player, const uint8_t& craft)
{
    struct Masters
    {
        int32_t craft;
        SkillMaster masters[SkillMasterList::kMasters];
    } answer{ craft, {} };
    const bool isOfFood = craft == demo::kCooking || craft == demo::kBrewing;
    const OtherPlayer& master = isOfFood ? kElin : kMira;
    answer.masters[0] = { .charId = master.charId, .level = 42, .grade = 4 };
    answer.masters[0].name = master.name;
    player.Send(GAMEMSG_RESPONSE_MAKESKILLMASTER, answer);
}
ON_REQUEST(GAMEMSG_REQUEST_MAKESKILLMASTER, TellMasters);
