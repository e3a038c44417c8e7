// What the hero does by himself. While automatic play is on he hunts, as "HuntingMode.txt" beside the program says, and
// refreshes the blessings for which he carries something; a healer's flask in his bag is used for whoever needs it.
#include "core/Lifetime.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/common/cltServerResponseValue.h"
#include "game/item/BagSearch.h"
#include "game/item/UseItemRecord.h"
#include "net/GameRequest.h"
#include "net/records/Battle.h"
#include "platform/TextFile.h"

#include <algorithm>
#include <cmath>
#include <vector>

// --- Hunting ---------------------------------------------------------------------------------------------------------

// "on comes-home unused reach"; without the file all stays as it was.
void cltCharClient::Hunting::ReadSettings()
{
    // Taken when the file gives no reach above 0. The number is compared with a squared distance
    // as it stands, so 100 reaches 10 units of the world.
    constexpr int32_t usualReach = 100;
    int32_t isOn = 0, returns = 0, unused = 0, distance = 0;
    platform::TextFile file(u"HuntingMode.txt", platform::TextMode::Read);
    if (!file.IsOpen())
        return;
    file.ReadNumbers({ &isOn, &returns, &unused, &distance });
    on = isOn != 0;
    comesHome = returns != 0;
    reach = float(distance > 0 ? distance : usualReach);
}

static float SquaredDistance(const NiPoint3& a, const NiPoint3& b)
{
    // Height is left out, and the root is spared: limits compared with this must be squared as
    // well.
    return (a.x - b.x) * (a.x - b.x) + (a.y - b.y) * (a.y - b.y);
}

namespace
{
    // Whom he has gone for in vain, behind a fence or in another's fight: for a while he hunts others.
    struct VainHunt
    {
        CharId prey;
        uint32_t since = 0;
    };
    // Both are kept outside the character and outside Hunting, so resetting the hunting state does
    // not clear them.
    VainHunt lastHunt;
    std::vector<VainHunt> vainHunts;

    bool IsLeftAlone(CharId id, uint32_t now)
    {
        constexpr uint32_t pause = 15'000;
        // Old entries are dropped at each question, so the list needs no other care: prey given up
        // at 20000 is hunted again after 35000.
        std::erase_if(vainHunts, [=](const VainHunt& hunt) { return now - hunt.since > pause; });
        return std::ranges::find(vainHunts, id, &VainHunt::prey) != vainHunts.end();
    }
}

CharSlot cltCharClient::FindPrey() const
{
    CharSlot nearest;
    float shortest = hunting.reach;
    for (int32_t i = 0; i < owner->GetActiveCount(); i++)
    {
        const CharSlot other = owner->GetActiveSlot(i);
        const cltCharClient* const character = owner->IsCharActive(other) ? owner->GetChar(other) : nullptr;
        // An empty slot gets the shortest distance so far and is passed over by the first test
        // below, before character is used. As the test is >=, the first of two equally near ones
        // stays chosen, and a reach of 0 finds nobody.
        const float distance = character ? SquaredDistance(character->worldPos, worldPos) : shortest;
        if (distance >= shortest || IsLeftAlone(character->GetCharUnique(), pclLogic->GetClock()) ||
            !const_cast<cltCharClient*>(this)->CanAttackTarget(other))
            continue;
        nearest = other;
        shortest = distance;
    }
    return nearest;
}

// Runs the hunt one step: reads the settings, waits until the hero is idle, then orders one attack
// or sends him home. The attack itself runs through the order manager and StepAttack.
void cltCharClient::HuntingModeStep()
{
    constexpr uint32_t readPause = 5000, pause = 100;
    constexpr float nearHome = 100; // squared
    if (!pclClient->IsAutoBattle())
    {
        // Forgets the home as well, so the next hunt takes its home where it begins.
        hunting = {};
        return;
    }
    const uint32_t now = pclLogic->GetClock();
    if (!hunting.readClock || now - hunting.readClock >= readPause)
    {
        // Read again every 5 seconds, so a change in the file works during play. 0 stands for
        // never read, hence at least 1.
        hunting.readClock = std::max(now, 1u);
        hunting.ReadSettings();
    }
    if (!hunting.on)
        return;
    if (IsFallen())
    {
        // Who has fallen stops hunting for good: automatic play is switched off here, and the
        // server is told so.
        pclClient->SetAutoBattle(false);
        const int32_t nothing = 0;
        pclClient->SendMsg(cltMsg(kRequestAutoBattle, sizeof nothing, &nothing));
        return;
    }
    // A new decision is made only while he has nothing to do and nothing in store; otherwise each
    // step would replace the order he is carrying out.
    if (now - hunting.stepClock < pause || currentOrder.kind != OrderKind::Wait ||
        pendingOrder.kind != OrderKind::Wait || IsInBattle() || GetInHouse() || status.Test(CharState::TutorialToDo) ||
        IsAutoMoving())
        return;
    hunting.stepClock = now;
    // Home is where he first stands idle on a map; on another map it is set anew.
    if (!hunting.home || hunting.home->map != GetMapIndex())
        hunting.home = { GetMapIndex(), GetMapX(), GetMapY(), worldPos };
    // StepAttack sets touchClock when it asks for a battle. Prey chosen at 50000 with touchClock
    // still at 42000 gives -8000: the hunt was in vain, and this prey is left alone for 15
    // seconds. The signed difference also holds when the clock wraps.
    if (lastHunt.prey && int32_t(touchClock - lastHunt.since) < 0) // he has not come to blows
        vainHunts.push_back({ lastHunt.prey, now });
    lastHunt = {};
    // Who has signed up for a match is told so at each attack.
    const bool awaitsMatch = status.Test(cltCharStatus::BattlegroundApplied | cltCharStatus::PopStage);
    // While he awaits a match there is no prey, but he may still walk home.
    if (const CharSlot prey = awaitsMatch ? CharSlot() : FindPrey())
    {
        lastHunt = { owner->GetChar(prey)->GetCharUnique(), now };
        pclLogic->GetOrderManager().ReserveOrder(OrderKind::Attack, 0, 0, prey);
    }
    else if (hunting.comesHome && SquaredDistance(worldPos, hunting.home->place) > nearHome)
        StartAutoMove(0, hunting.home->map, hunting.home->x, hunting.home->y);
}

// --- Items -----------------------------------------------------------------------------------------------------------

static void AskForBuffs()
{
    const int32_t nothing = 0;
    pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_ACTIONUSERESERVEITEM, sizeof nothing, &nothing));
    pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_BUFFINFO, sizeof nothing, &nothing));
}

// While it still lies there as it did, the answer is on its way, and whoever needs it seems to need another one.
struct LastUse
{
    PickedItem thing;
    int32_t slot = -1, count = 0;
    uint32_t clock = 0;
};
static LastUse lastUse;

static bool IsUseOnItsWay()
{
    // Without an answer the wait ends after 7 seconds. A stack of 5 that has become 4, or has
    // moved to another slot, ends it at once.
    constexpr uint32_t longest = 7000;
    const cltItem* const now = lastUse.thing.Find();
    return now && lastUse.thing.GetSlot() == lastUse.slot && now->count == lastUse.count &&
           pclLogic->GetClock() - lastUse.clock < longest;
}

static void UseByItself(const PickedItem& thing, const UseItemRecord& use)
{
    // Noted before the request goes out, as IsUseOnItsWay compares the item with how it was at
    // this moment.
    lastUse = { thing, thing.GetSlot(), thing.GetEntry().item.count, pclLogic->GetClock() };
    pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_USEITEM, use));
    AskForBuffs();
}

static bool NeedsHealing(cltSolInfo& member)
{
    // The dead are passed over; only the living are healed.
    if (!member.IsUsed() || member.GetLife() < 1)
        return false;
    cltParametaBox values;
    values.Set(&member);
    values.Action();
    // Life below seven tenths or mana below half: of 1000 life, 699 needs healing and 700 does
    // not. The products are 64 bits wide so that large values do not overflow.
    return member.GetLife() * int64_t(10) < values.maxLife * int64_t(7) || member.GetMana() * 2 < values.maxMana;
}

static bool Heal(cltPersonInfoChild& person)
{
    constexpr int16_t flask = 2153;
    const PickedItem held = BagSearch::Find(flask);
    if (!held)
        return false;
    // The squad is gone through in order and the first who needs it gets the flask. One is used
    // per call, as the next choice must wait for the answer.
    for (int32_t place = 0; place < cltPersonInfo::kSquad; place++)
    {
        cltSolInfo* const member = person.GetSol(place);
        if (!member || !NeedsHealing(*member))
            continue;
        cltServerResponseValue refusal;
        person.CheckItemUse(kOwnSlot, held.Where().position, place, *held.Find(), refusal, false);
        if (refusal.code)
            continue; // the server would say the same
        UseByItself(held, MakeUse(held, PickedMember::InSquad(place)));
        return true;
    }
    return false;
}

// One that the server refuses is not asked for again at once.
static uint32_t blessingClocks[2];
static const Lives ofHero{ LivesFor::Hero, blessingClocks, lastUse };

// The best of each group of blessings, for points that the player has left.
static bool BuyBlessing(const cltCharClient& self, const cltPersonInfoChild& person)
{
    constexpr int32_t enough = 3000, price = 1500;
    constexpr struct
    {
        int32_t kind, offer, value;
    } blessings[] = { { 31, 8, 16 }, { 35, 9, 19 } };
    // He must have more than 3000 points, twice the price: at 3001 a purchase for 1500 still
    // leaves him 1501.
    if (person.GetPointCounter(cltPersonInfo::Mileage) <= enough)
        return false;
    constexpr uint32_t pause = 300'000;
    const uint32_t now = pclLogic->GetClock();
    for (size_t i = 0; i < std::size(blessings); i++)
        if (const auto& blessing = blessings[i];
            self.CanAddBuffKind(blessing.kind) && (!blessingClocks[i] || now - blessingClocks[i] >= pause))
        {
            blessingClocks[i] = std::max(now, 1u);
            const int32_t request[] = { blessing.offer, blessing.value, price };
            pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_KZMILEAGEBUFFUSE, sizeof request, request));
            AskForBuffs();
            return true;
        }
    return false;
}

// Also one that the player lets rest.
static bool HasBlessing(const cltPersonInfoChild& person, int32_t buff)
{
    // Without a known time of day only the buffs that are active count.
    const PackedTime* const now = pclLogic->GetCurDateTime();
    return person.HasBuff(buff) || (now && person.GetBuffs().GetRemaining(*now, buff) > GameMinutes(0));
}

static bool UseBlessing(cltPersonInfoChild& person)
{
    // The order is the order of preference; the first that he carries and does not already have is
    // used, one per call.
    constexpr int32_t useKinds[] = { 148, 149, 380, 379, 381 };
    for (const int32_t useKind : useKinds)
    {
        const PickedItem found = BagSearch::FindCarried(useKind);
        const cltItemInfo* const item = FindItemInfo({ found.GetUnique() });
        if (!item || HasBlessing(person, item->GetUseIndex()))
            continue;
        UseByItself(found, MakeUse(found));
        return true;
    }
    return false;
}

void cltCharClient::AutoUseItems()
{
    constexpr uint32_t pause = 2000;
    const uint32_t now = pclLogic->GetClock();
    // The clock is set only after these tests, so time spent fallen or in battle does not delay
    // the first use afterwards.
    if (now - autoUseClock < pause || !person || IsFallen() || IsInBattle())
        return;
    autoUseClock = now;
    if (IsUseOnItsWay())
        return;
    // Healing comes first and needs no automatic play. Blessings need both automatic play and the
    // player's setting, and wait for a later call when someone was healed.
    if (Heal(*person) || !pclClient->IsAutoBattle() || !GetClientConfig().autoBattleUseQuickSlot)
        return;
    // A blessing is bought with points before one from the bag is spent.
    if (!BuyBlessing(*this, *person))
        UseBlessing(*person);
}
