/*
 * Keeps the client's state of the item rotation and exchanges it with the server. SetNpc stores
 * the mode that the requests carry, so it has to come before them; RequestOpen then leads to
 * OnOpen, which fills the tables, points and any waiting result. Registering, synthesizing and
 * selecting each send a request, and the matching answer updates the state and refreshes the
 * window if it is open. The gauge methods derive stage, fill level and range from the points and
 * the tables in facts, so they mean something only after OnOpen. Season items and cash materials
 * arrive in messages of their own.
 */
#include "game/item/cltItemRotationInfo.h"

#include "core/SumWithin.h"
#include "dialogs/item/FItemRotationSystemMain.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/cltPItemInfo.h"
#include "net/GameRequest.h"
#include "net/cltMsg.h"
#include "present/cltItemSlotController.h"
#include "present/cltScreenEffect.h"

#include <algorithm>
#include <cstring>

static FItemRotationSystemMain* FindWindow() { return FindOpenDialog<FItemRotationSystemMain>(); }

static void Unpack(cltItem& item, const ItemBytes& bytes)
{
    // Copies raw bytes over the record, so the message must use the memory layout of cltItem and
    // hold at least sizeof item bytes.
    std::memcpy(static_cast<void*>(&item), bytes.bytes, sizeof item);
}

// --- Requests --------------------------------------------------------------------------------------------------------

void cltItemRotationInfo::SetNpc(int32_t newMode, int32_t newKind, int32_t newCharId)
{
    mode = newMode;
    npcKind = newKind;
    npcCharId = newCharId;
}

void cltItemRotationInfo::RequestOpen()
{
    pclClient->GetScreenEffect().SetNpcTalkMode(false);
    CDialogInterface::Send(GAMEMSG_REQUEST_ITEMROTATION_OPENUI, mode);
}

void cltItemRotationInfo::RequestRegister(std::span<const PickedItem> things)
{
    RotationRegister request{ .mode = mode };
    // Whatever exceeds the places in the request is dropped, and unused places keep their initial
    // value.
    for (size_t i = 0; i < std::min(things.size(), std::size(request.items)); i++)
        request.items[i] = things[i].GetEntryWithOwner();
    CDialogInterface::Send(GAMEMSG_REQUEST_ITEMROTATION_REGIST, request);
}

void cltItemRotationInfo::RequestSynthesize()
{
    // A result still waiting has to be settled by RequestSelect first. It is tested before
    // CanSynthesize, which may show a notice, so a waiting result blocks silently.
    if (result.IsEmpty() && CanSynthesize())
        CDialogInterface::Send(GAMEMSG_REQUEST_ITEMROTATION_SYNTHESIZE, mode);
}

void cltItemRotationInfo::RequestSelect(bool take)
{
    // The local result is not touched here; it is cleared in OnSelect, once the server has
    // answered.
    CDialogInterface::Send(GAMEMSG_REQUEST_ITEMROTATION_SELECTITEM, RotationChoice{ mode, take });
}

// --- What the server tells -------------------------------------------------------------------------------------------

void cltItemRotationInfo::OnOpen(const cltMsg& msg)
{
    const auto opened = msg.Body<RotationOpened>();
    if (!opened)
        return;
    facts = *opened;
    // Points and bonus are copied out of facts because later messages change them on their own,
    // while the tables in facts stay as they came with the opening.
    points = facts.points;
    busy = 0;
    hasBonus = facts.hasBonus;
    Unpack(result, facts.result);
    // The window is filled last, since InitFromModel is to find the new state in place.
    if (auto* const window = pclClient->GetOrOpenDialog<FItemRotationSystemMain>(); window && !window->IsVisible())
        window->InitFromModel();
}

void cltItemRotationInfo::OnRegister(const cltMsg& msg)
{
    constexpr int32_t jackpot = 3657;
    const auto news = msg.Body<RotationRegistered>();
    if (!news)
        return;
    points = news->points;
    busy = news->busy;
    hasBonus = news->hasBonus;
    // The new points are shown before the jackpot notice and its animation begin.
    if (FindWindow())
        FindWindow()->Refresh();
    if (!news->isJackpot)
        return;
    ShowLine(NotifyText(jackpot));
    if (FindWindow())
        FindWindow()->PlayJackpot();
}

void cltItemRotationInfo::OnSynthesize(const cltMsg& msg)
{
    const auto news = msg.Body<RotationResult>();
    if (!news)
        return;
    // Widening to 64 bits before the minus keeps the negation from overflowing. The total stops at
    // 0: with 100 points and 120 used, 0 remain.
    points = std::max(SumWithin(points, -int64_t(news->usedPoints)), 0);
    Unpack(result, news->result);
    if (!FindWindow())
        return;
    FindWindow()->PlayResult();
    FindWindow()->Refresh();
}

void cltItemRotationInfo::OnSelect(const cltMsg& msg)
{
    constexpr int32_t got = 375, channel = 3;
    const auto news = msg.Body<RotationTaken>();
    if (!news)
        return;
    points = news->points;
    busy = news->busy;
    hasBonus = false;
    // An empty result is what lets RequestSynthesize send again.
    result.Init();
    if (FindWindow())
        FindWindow()->Refresh();
    const cltPersonInfoChild* const self = FindOwnPerson();
    const std::u16string& name = ItemName({ news->unique });
    // The state above is updated in any case; only the chat line depends on knowing the own person
    // and the item's name.
    if (self && !name.empty())
        pclClient->AddChatMessage(self->GetName(),
            NotifyText(got).With(u"itemname", name, u"$itemnum", int32_t(news->count)).c_str(), channel);
}

void cltItemRotationInfo::OnSeasonItems(const cltMsg& msg)
{
    const auto news = msg.Body<RotationSeason>();
    if (!news)
        return;
    // The list may be spread over several messages: the first one clears the old list and the
    // following ones append to it.
    if (news->isFirst)
        seasonItems.clear();
    for (const ItemBytes& bytes : news->items)
    {
        cltItem item;
        Unpack(item, bytes);
        // Empty records merely fill up the message and are not kept.
        if (!item.IsEmpty())
            seasonItems.push_back(item);
    }
}

void cltItemRotationInfo::OnCashMaterials(const cltMsg& msg)
{
    const auto news = msg.Body<RotationMaterials>();
    if (!news)
        return;
    if (news->isFirst)
        cashMaterials.clear();
    for (size_t i = 0; i < std::size(news->modes); i++)
        if (news->modes[i] != -1 && news->uniques[i] > 0)
            cashMaterials.push_back({ news->modes[i], news->uniques[i] });
}

// --- The gauge -------------------------------------------------------------------------------------------------------

ItemClass cltItemRotationInfo::GetModeItemType() const
{
    return mode == kMounts ? ItemClass::Ride : mode == kDecorations ? ItemClass::Decoration : ItemClass::Unknown;
}

int32_t cltItemRotationInfo::StageOf(int32_t of) const
{
    // The highest threshold reached wins, so the table need not be sorted; of two equal thresholds
    // the earlier entry counts. With thresholds 100, 300 and 600, a value of 350 gives the stage
    // that belongs to 300. If none is reached, kStages is returned, meaning no stage yet.
    int32_t stage = kStages, reached = -1; // the first may begin without any points
    for (size_t i = 0; i < std::size(facts.stages); i++)
        if (facts.thresholds[i] <= of && facts.thresholds[i] > reached)
        {
            stage = facts.stages[i];
            reached = facts.thresholds[i];
        }
    return stage;
}

int32_t cltItemRotationInfo::ThresholdOf(int32_t stage) const
{
    const auto* const found = std::ranges::find(facts.stages, stage);
    // A stage missing from the table yields 0, which cannot be told from a real threshold of 0.
    return found == std::end(facts.stages) ? 0 : facts.thresholds[found - facts.stages];
}

float cltItemRotationInfo::Gauge(int32_t of) const
{
    constexpr float part = 0.25f;
    const int32_t stage = StageOf(of);
    // Before the first stage the gauge runs from 0 towards the threshold of stage 0. Otherwise it
    // runs from the current stage's threshold to the next one's.
    const int32_t from = stage == kStages ? 0 : ThresholdOf(stage), to = ThresholdOf(stage == kStages ? 0 : stage + 1);
    if (of < 1 || stage == kStages - 1)
        return of < 1 ? 0.f : 1.f;
    const float base = stage == kStages ? 0 : part * float(stage + 1);
    // Each step fills a quarter. If stage 0 begins at 100 and stage 1 at 300, then 150 points give
    // 0.25 + 0.25 * 50 / 200 = 0.3125. Where the next threshold is not higher, the base alone is
    // returned, which also avoids dividing by zero.
    return to > from ? base + part * float(of - from) / float(to - from) : base;
}

bool cltItemRotationInfo::RangeOf(int32_t& lowest, int32_t& highest) const
{
    const int32_t stage = StageOf(points);
    // StageOf gives kStages while no stage is reached, and that would index past the ranges. The
    // two outputs are then left unchanged.
    if (stage < 0 || stage >= kStages)
        return false;
    const RotationOpened::Range& range = hasBonus ? facts.bonusRanges[stage] : facts.ranges[stage];
    lowest = range.lowest;
    highest = range.highest;
    return true;
}

int32_t cltItemRotationInfo::SumRates(std::span<const ItemEntry> entries) const
{
    int32_t sum = 0;
    // Empty entries, unknown items and those with a quality or grade kind of 5 or more add
    // nothing. The rate counts once per entry, whatever the count of the stack.
    for (const ItemEntry& entry : entries)
        if (const cltItemInfo* const info = entry.item.unique > 0 ? FindItemInfo(entry.item) : nullptr;
            info && info->GetQuality() < 5 && info->GetGradeKind() < 5)
            sum = SumWithin(sum, facts.rates[info->GetQuality()][info->GetGradeKind()]);
    return sum;
}

bool cltItemRotationInfo::CanSynthesize() const
{
    constexpr int32_t tooFewPoints = 3656;
    // Being busy refuses silently; only a lack of points is told to the player.
    if (busy >= 1)
        return false;
    if (StageOf(points) < kStages)
        return true;
    CDialogInterface::Tell(NotifyText(tooFewPoints), kLineWhite);
    return false;
}

// --- Materials and the season ----------------------------------------------------------------------------------------

bool cltItemRotationInfo::IsSeasonMaterial(int32_t unique) const
{
    constexpr int32_t bothModes = 2;
    // A material of mode 2 counts in either mode; others must match the mode set by SetNpc.
    return std::ranges::any_of(cashMaterials,
        [&](const Material& each) { return each.unique == unique && (each.mode == mode || each.mode == bothModes); });
}

std::vector<ItemEntry> cltItemRotationInfo::CollectMaterials() const
{
    constexpr uint8_t canRotate = 1;
    std::vector<ItemEntry> found;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltPItemInfo* const bag = self ? self->GetMaster().GetItemInfo() : nullptr;
    // Begins behind the worn slots, so equipment in use is not offered. Without a bag the loop
    // ends at once.
    for (int32_t slot = cltPItemInfo::kWornSlots; bag && slot < bag->GetCount(); slot++)
    {
        const cltItem& item = *bag->GetRecord(slot);
        const cltItemInfo* const info = item.unique > 0 ? FindItemInfo(item) : nullptr;
        // A season material is admitted even if its class is not the one of this mode, but it must
        // pass the tests below like the rest.
        const bool isWanted = info && (info->GetClass() == GetModeItemType() || IsSeasonMaterial(item.unique));
        if (!isWanted || info->optionType != canRotate || IsItemHeld(ItemLocation::Make(0, 0, int16_t(slot), 0)))
            continue;
        ItemEntry& entry = found.emplace_back();
        entry.solId = uint64_t(self->GetMaster().GetSolId());
        entry.slot = int16_t(slot);
        entry.item = item;
    }
    return found;
}

std::vector<cltItem> cltItemRotationInfo::CollectSeasonItems() const
{
    std::vector<cltItem> found;
    // The full list is kept for both modes and filtered at each call, so a change of mode needs no
    // new message.
    std::ranges::copy_if(seasonItems, std::back_inserter(found),
        [this](const cltItem& item)
        { return pclLogic->GetItemManager().GetItemTypeIndex(item.unique) == GetModeItemType(); });
    return found;
}
