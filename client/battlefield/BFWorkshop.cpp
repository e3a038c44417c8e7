/*
 * Tracks what the buildings of a battlefield are working on: upgrades that strengthen fighters and
 * the making of new ones. The May and List methods judge a wish from local state, while the On
 * methods change that state when news arrives and pass it on to effects, sounds, text and dialogs.
 * Three records carry it all: the level reached in each upgrade kind, the building where the own
 * upgrade runs, and the effect and making state of each building. Levels must be current before
 * they are applied, since new fighters get their bonuses from them.
 */
#include "game/battlefield/BFWorkshop.h"

#include "core/WindowIds.h"
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "dialogs/battlefield/CFBattleFieldProcessStateDlg.h"
#include "game/PlayerNews.h"
#include "game/battlefield/BFCellEffects.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/world/cltEffectManager.h"

#include <algorithm>

void BFWorkshop::Reset()
{
    works.clear();
    std::ranges::fill(levels, 0);
    upgrading.reset();
}

// Creates the building's entry if it has none. An entry holds one effect, so the new one takes the
// place of the last.
void BFWorkshop::ShowWork(const cltBFOBJUnit& building, const char16_t* effect)
{
    works[{ building.GetTeam(), building.GetNumber() }].effect =
        StandOnCell(building.GetCentreCell(), GetEffectIndex(effect));
}

static void TellAll(const std::u16string& text)
{
    ShowLine(text);
    AddNews(text);
}

// Opens the dialog if needed, so callers ask for it only when the news concerns the own side. They
// still check for null.
static CFBattleFieldProcessStateDlg* Jobs() { return pclClient->GetOrOpenDialog<CFBattleFieldProcessStateDlg>(); }

// --- Better fighters -------------------------------------------------------------------------------------------------

const BFUpgrade* BFWorkshop::GetUpgrade(int32_t upgrade) const
{
    return pclClient->GetBattlefieldData().GetUpgrade(room.GetRoomDef().upgradeSet, upgrade);
}

// A negative kind means that nothing is needed first. With kind 2 and level 1 required, the
// upgrade opens once levels[2] is at least 1.
bool BFWorkshop::IsOpen(const BFUpgrade& upgrade) const
{
    const int32_t needed = upgrade.needKinds[0];
    return upgrade.noPrerequisite || needed < 0 || levels[needed] >= upgrade.needLevels[0];
}

std::vector<BFWorkshop::Offer> BFWorkshop::ListUpgrades(const cltBFOBJUnit& building) const
{
    std::vector<Offer> offers;
    // Offers just the next step of each kind: at level 1 the upgrade of level 2 is listed, but not
    // those of level 1 or 3. One whose prerequisite is unmet is listed too, marked as not open.
    for (int32_t i = 0; const BFUpgrade* const upgrade = GetUpgrade(i); i++)
        if (building.HasFlag(upgrade->objectFlags) && levels[upgrade->kind] + 1 == upgrade->level)
            offers.push_back({ i, IsOpen(*upgrade) });
    return offers;
}

bool BFWorkshop::IsUpgrading(const cltBFOBJUnit& building) const
{
    // An empty optional equals no building, so this is false while no own upgrade runs.
    return upgrading == Building(building.GetTeam(), building.GetNumber());
}

// Money belongs to the own character, resources to the room. Without an own character nothing can
// be paid.
bool BFWorkshop::CanPay(int64_t price, int32_t resources) const
{
    const cltCharClient* const self = FindOwnChar();
    return self && self->GetMoney() >= price && room.GetResources() >= resources;
}

// Applies the same conditions as ListUpgrades and demands that the upgrade is open. Failing those
// is silent; the player gets a line only when another upgrade runs or the price is too high, and
// the running upgrade is named first if both hold.
bool BFWorkshop::MayUpgrade(const cltBFOBJUnit& building, int32_t number) const
{
    constexpr int32_t kWorksAlready = 1695, kTooDear = 1434;
    const BFUpgrade* const upgrade = GetUpgrade(number);
    if (!upgrade || !building.HasFlag(upgrade->objectFlags) || levels[upgrade->kind] + 1 != upgrade->level ||
        !IsOpen(*upgrade))
        return false;
    const bool pays = CanPay(upgrade->price, upgrade->resourceCost);
    if (upgrading || !pays)
        ShowLine(NotifyText(upgrading ? kWorksAlready : kTooDear));
    return !upgrading && pays;
}

// Adds the bonuses on top of what the fighter already has, so an upgrade must be applied to a
// fighter once only; a second call would count it double.
void BFWorkshop::Apply(const BFUpgrade& upgrade, cltBFCharClient& fighter)
{
    // Turns the class number into a bit of targetJobs: class 3 tests bit 4. Class 0 maps to 0 and
    // so is never served.
    constexpr uint32_t kJobs[] = { 0, 1, 2, 4, 8 }; // by AttackClass
    const bool serves = (upgrade.targetJobs & kJobs[size_t(fighter.GetKindInfo()->GetAttackClass())]) &&
                        fighter.HasAtb(KindFlag(upgrade.targetFlags));
    if (!serves)
        return;
    for (int32_t i = 0; i < int32_t(std::size(upgrade.bonusRates)); i++)
        if (upgrade.bonusRates[i] > 0)
            fighter.AddBonusRate(i, upgrade.bonusRates[i]);
    fighter.AddMoveBonus(upgrade.moveBonus);
    fighter.AddAttackRangeBonus(upgrade.rangeBonus);
    // A living fighter whose sight really changes goes through the view scope refresh instead of
    // the plain addition.
    if (fighter.IsDead() || upgrade.sightBonus == 0)
        fighter.AddSightBonus(upgrade.sightBonus);
    else
        fighter.RefreshMyCharViewScope(upgrade.sightBonus);
}

// Gives a fighter all the steps reached so far: at level 2 of a kind, the upgrades of level 1 and
// level 2 are both added. Meant for one that has none of them yet, because Apply adds up.
void BFWorkshop::ApplyTo(cltBFCharClient& fighter) const
{
    for (int32_t i = 0; const BFUpgrade* const upgrade = GetUpgrade(i); i++)
        if (upgrade->level <= levels[upgrade->kind])
            Apply(*upgrade, fighter);
}

// Strengthens the fighters owned by the member who did the upgrade and leaves those of others
// alone. The refresh is marked once, after all of them have changed.
void BFWorkshop::FinishUpgrade(const BFUpgrade& upgrade, int32_t member)
{
    cltBFCharManagerClient& chars = room.GetChars();
    chars.ForEach(
        [&](const cltBFCharCommon& one)
        {
            if (one.GetOwner() == member)
                Apply(upgrade, *chars.GetFighter(one.GetCharId()));
        });
    chars.MarkForRefresh();
}

void BFWorkshop::OnUpgrade(const BFUpgradeNews& news)
{
    constexpr int32_t kBegun = 1692, kDone = 1699, kGivenUp = 1700, kBeginSound = 4725, kEndSound = 4726;
    const BFUpgrade* const upgrade = GetUpgrade(news.upgrade);
    const cltBFOBJUnit* const building = room.GetObject(news.team, news.slot);
    const bool own = pclClient->IsClientCharUnique({ news.member });
    // Levels are copied before the early return, so news that carries nothing else still counts.
    // Another member's ordinary news must not overwrite the own levels.
    if (own || news.onlyLevels)
        std::ranges::copy(news.levels, levels);
    if (news.onlyLevels || !upgrade || !building)
        return;

    const char16_t* const name = TextMgrText(upgrade->nameText).Get();
    const auto tell = [&](int32_t text)
    { TellAll(NotifyText(text).With(u"name", name, u"$upgrade", name, u"$upgradelevel", upgrade->level)); };
    // Any result other than begun frees the slot, which lets MayUpgrade accept the next wish.
    if (own)
        upgrading = news.result == BFUpgradeNews::kBegun ? std::optional(Building(news.team, news.slot)) : std::nullopt;
    switch (news.result)
    {
        case BFUpgradeNews::kBegun:
            tell(kBegun);
            ShowWork(*building, u"EFT_BF_UPGRADE");
            if (CFBattleFieldProcessStateDlg* const jobs = own ? Jobs() : nullptr)
                jobs->StartUpgrade(*upgrade);
            pclClient->QueueEffectSound(kBeginSound);
            break;
        case BFUpgradeNews::kDone:
            ShowWork(*building, u"EFT_BF_UPGRADE_SUCCESS");
            // Runs for other members too, since their fighters also grow stronger on this client;
            // the text and the dialog below are for the own upgrade.
            FinishUpgrade(*upgrade, news.member);
            if (!own)
                break;
            tell(kDone);
            if (CFBattleFieldProcessStateDlg* const jobs = Jobs())
                jobs->Finish(CFBattleFieldProcessStateDlg::kUpgrade);
            break;
        case BFUpgradeNews::kGivenUp:
            tell(kGivenUp);
            ShowWork(*building, u"EFT_BF_UPGRADE_CANCEL");
            if (CFBattleFieldProcessStateDlg* const jobs = own ? Jobs() : nullptr)
                jobs->ClearSlot(CFBattleFieldProcessStateDlg::kUpgrade);
            pclClient->QueueEffectSound(kEndSound);
            break;
        default: break;
    }
    // Comes last, when levels and the running upgrade are up to date, so that the menu is rebuilt
    // from the new state.
    if (auto* const menu = own ? pclClient->GetDialog<CFBattleFieldCommandMenuDlg>() : nullptr)
        menu->Refresh();
}

// --- New fighters ----------------------------------------------------------------------------------------------------

bool BFWorkshop::IsMaking(const cltBFOBJUnit& building) const
{
    const auto work = works.find({ building.GetTeam(), building.GetNumber() });
    return work != works.end() && work->second.making == kMaking;
}

// What one workshop does keeps the others from beginning.
BFWorkshop::Making BFWorkshop::GetMaking() const
{
    Making making = kIdle;
    for (const auto& [building, work] : works)
        if (building.first == room.GetOwnTeam() && making != kMaking && work.making != kIdle)
            making = work.making;
    return making;
}

// Refuses silently if the product does not belong to this kind of building. A product that is
// finished but not yet used up blocks a new one just as running work does.
bool BFWorkshop::MayMake(const cltBFOBJUnit& building, int32_t number) const
{
    constexpr int32_t kWorksAlready = 1595, kHasMade = 1600, kTooDear = 1597;
    const BFProduct* const product = pclClient->GetBattlefieldData().GetProduct(number);
    const Making making = GetMaking();
    if (!product || product->objectKind != building.GetKind())
        return false;
    const bool pays = CanPay(product->price, product->resourceCost);
    if (making != kIdle || !pays)
        ShowLine(NotifyText(making == kMaking ? kWorksAlready : making == kMade ? kHasMade : kTooDear));
    return making == kIdle && pays;
}

void BFWorkshop::OnMaking(const BFMaking& news)
{
    constexpr int32_t kBeginSound = 4728, kEndSound = 4729;
    const cltBFOBJUnit* building = room.GetObject(news.buildingTeam, news.buildingSlot);
    if (!building || !building->HasFlag(bf::Make | bf::ShipMake)) // some servers name it in front
        building = room.GetObject(news.team, news.member);
    const BFProduct* const product = pclClient->GetBattlefieldData().GetProduct(news.product);
    if (!building)
        return;
    Work& work = works[{ building->GetTeam(), building->GetNumber() }];
    // Stays null for another team's news, which still updates the building's state, effect and
    // sound but leaves the own dialogs alone.
    CFBattleFieldProcessStateDlg* const jobs = news.team == room.GetOwnTeam() ? Jobs() : nullptr;
    // Shared by giving up and refusal: both put the building back to idle and differ only in the
    // text.
    const auto end = [&](int32_t text)
    {
        TellAll(NotifyText(text).Get());
        work.making = kIdle;
        ShowWork(*building, u"EFT_BF_MAKE_CANCEL");
        if (jobs)
            jobs->ClearSlot(CFBattleFieldProcessStateDlg::kMaking);
        pclClient->QueueEffectSound(kEndSound);
    };
    switch (news.state)
    {
        // The same state is sent for begin and end, so the stored state decides: the first news
        // moves idle to making, the second moves making to made, and a further one changes
        // nothing. The product is needed only to begin.
        case BFMaking::kWorks:
            if (work.making == kIdle && product)
            {
                TellAll(NotifyText(1596).Get());
                work.making = kMaking;
                ShowWork(*building, u"EFT_BF_MAKE");
                if (jobs)
                    jobs->StartProduction(*product);
                pclClient->QueueEffectSound(kBeginSound);
            }
            else if (work.making == kMaking)
            {
                TellAll(NotifyText(1599).Get());
                work.making = kMade;
                ShowWork(*building, u"EFT_BF_MAKE_SUCCESS");
                if (jobs)
                    jobs->Finish(CFBattleFieldProcessStateDlg::kMaking);
                // The new fighter was not there when earlier upgrades were finished, so it catches
                // up here.
                if (cltBFCharClient* const made = room.GetChars().GetFighter(news.character))
                    ApplyTo(*made);
            }
            break;
        case BFMaking::kGivenUp: end(1601); break;
        case BFMaking::kRefused: end(1674); break;
        case BFMaking::kFree:
            // Clears finished products at all buildings; the next line frees this one even if it
            // was still making.
            OnUsedUp();
            work.making = kIdle;
            TellAll(NotifyText(1827).Get());
            break;
        default: break;
    }
    if (jobs)
        pclClient->SetDialogVisible(kSiegeWeaponsWindow, false);
}

// Work that is still in progress is left as it is.
void BFWorkshop::OnUsedUp()
{
    for (auto& [building, work] : works)
        if (work.making == kMade)
            work.making = kIdle;
}

void BFWorkshop::OnLost(const cltBFOBJUnit& building)
{
    // Looks for the dialog without opening it, since the loss of a building should not bring it
    // up.
    auto* const jobs = pclClient->GetDialog<CFBattleFieldProcessStateDlg>();
    if (IsUpgrading(building))
    {
        upgrading.reset();
        if (jobs)
            jobs->ClearSlot(CFBattleFieldProcessStateDlg::kUpgrade);
    }
    const auto work = works.find({ building.GetTeam(), building.GetNumber() });
    if (work == works.end())
        return;
    // The effect goes with the building, but the entry stays: a finished product keeps GetMaking
    // at kMade, and so keeps new work blocked, until it is used up.
    work->second.effect = {};
    if (work->second.making != kMaking)
        return; // what it has made is still there
    work->second.making = kIdle;
    // The dialog shows own work, so the loss of another team's building must not clear its slot.
    if (jobs && building.GetTeam() == room.GetOwnTeam())
        jobs->ClearSlot(CFBattleFieldProcessStateDlg::kMaking);
}

// Moves the shown jobs on by one own turn. The states kept here do not change with it; they wait
// for news.
void BFWorkshop::OnOwnTurn() const
{
    if (auto* const jobs = pclClient->GetDialog<CFBattleFieldProcessStateDlg>())
        jobs->CountDown();
}
