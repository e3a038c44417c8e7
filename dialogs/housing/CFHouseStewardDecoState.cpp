/*
 * Lists the furniture in the steward's care, soonest to run out first, with the days left, and
 * sends off repairs of one piece or of all. WearOf works out the days; CostOf builds on it and
 * decides whether a row's button is enabled and what the repair costs. RefreshRows notes each
 * row's piece number in shown, and RepairRow finds its piece through that. Both repairs ask the
 * player first, and only the answer's callback reaches Repair, which picks the material and sends
 * the request.
 */
#include "dialogs/housing/CFHouseStewardDecoState.h"

#include "core/Format.h"
#include "dialogs/housing/StewardRows.h"
#include "dialogs/menu/HelpButton.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/DateTexts.h"
#include "game/common/cltRepairData.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/ItemEntry.h"
#include "game/item/cltPItemInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"

#include <algorithm>

// The repair buttons start disabled; RefreshRows enables them once it knows the owner and the
// costs.
const DialogLayout& CFHouseStewardDecoState::Layout() const
{
    using D = CFHouseStewardDecoState;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(11678, u"imagestatic_back%d", Numbers{ 1, 2 }, kNoMouse),
        Unnamed<CDUIColorStatic>(11681, u"colorstatic_listheader%d", Numbers{ 1, 3 }, kNoMouse),
        Unnamed<CDUIColorStatic>(11680, u"colorstatic_title", kNoMouse),
        Unnamed<CDUIButton>(11677, u"button_help", Help<187>),
        Bind<&D::repairAll>(11688, u"button_repairall", kDisabled, Click<&D::RepairAll>),
        PageText<&D::pager>(11684, u"static_page"),
        PageButton<&D::pager, -1, &D::RefreshRows>(11685, u"button_prev"),
        PageButton<&D::pager, +1, &D::RefreshRows>(11686, u"button_next"),
        Unnamed<CDUIButton>(11687, u"button_ok", Click<&D::CloseDialog>),
        Bind<&D::slots>(11689, u"imagestatic_slot%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Select>),
        Bind<&D::icons>(11700, u"listview_deco%d", From(1)),
        Bind<&D::names>(11711, u"colorstatic_deconame%d", From(1), kNoMouse),
        Bind<&D::states>(11722, u"colorstatic_decostate%d", From(1), kNoMouse),
        Bind<&D::repairs>(11733, u"button_repair%d", From(1), kDisabled, Click<&D::RepairRow>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseStewardDlg/DLG_StewardDecoState.ddf",
        .dialog = u"dialog_steward_decostate",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseStewardDecoState, CFHouseStewardDecoState::kId);

void CFHouseStewardDecoState::Show()
{
    // The rows are filled before the window appears, so it does not open with those of an earlier
    // visit.
    RefreshRows();
    CDialogInterface::Show();
}

// --- How long they last ----------------------------------------------------------------------------------------------

struct Wear // of a piece, in days
{
    // Both stay 0 when the wear can't be told; CostOf takes a full of 0 as not repairable.
    int32_t left = 0, full = 0;
};
static Wear WearOf(const SofumRecord& record)
{
    const cltItemInfo* const item = cltHousingManagerClient::GetItem(record);
    const PackedTime* const now = pclClient->GetCurDateTime();
    // A record with neither a start nor a length has no period to measure.
    if (!item || !now || (record.period.start < 1 && record.period.hours < 1))
        return {};
    // Time already run out counts as 0. Part hours are dropped before days are rounded up: 48 and
    // a half hours become 48 and so 2 days, 49 hours make 3, and less than one hour makes 0.
    const auto left = std::chrono::floor<std::chrono::hours>(std::max(GetRemain(*now, record.period), GameHours(0)));
    // The item's period is in hours: 720 gives 30 days, and a negative one gives 0.
    return { int32_t(std::chrono::ceil<std::chrono::days>(left).count()), std::max(item->defaultPeriod, 0) / 24 };
}

// What its repair takes; -1: it needs none, or nobody can.
static int32_t CostOf(const SofumRecord& record)
{
    const cltItemInfo* const item = cltHousingManagerClient::GetItem(record);
    const cltRepairData& data = pclClient->GetRepairData();
    const Wear wear = WearOf(record);
    // Negative hours mark an endless piece, which needs no repair; neither does one with all its
    // days left.
    if (!item || record.period.hours < 0 || !item->repairMark || wear.full < 1 || wear.left >= wear.full ||
        !data.HasRepairKind(item->GetRuleNumber()))
        return -1;
    const double cost = data.CalcRepairCost(item->GetRuleNumber(), wear.left, wear.full);
    // The fraction is cut off but a repair costs at least 1: 12.9 becomes 12 and 0.4 becomes 1.
    // The result is therefore -1 or positive, never 0, and callers may test either sign.
    return cost < 0 ? -1 : std::max(int32_t(cost), 1);
}

// The pointers lead into the house's own records, so use them at once and don't keep them; later
// steps go by number instead.
std::vector<const SofumRecord*> CFHouseStewardDecoState::FindStanding() const
{
    std::vector<const SofumRecord*> standing;
    for (const SofumRecord& record : House().GetSofums())
        if (IsInHisCare(record))
            standing.push_back(&record);
    // The key is the hour at which the period ends, summed in 64 bits so that it can't overflow.
    // Pieces that end together keep the house's order.
    std::ranges::stable_sort(
        standing, {}, [](const SofumRecord* record) { return int64_t(record->period.start) + record->period.hours; });
    return standing;
}

void CFHouseStewardDecoState::RefreshRows()
{
    constexpr int32_t kSoon = 30;
    const std::vector<const SofumRecord*> standing = FindStanding();
    const bool isOwn = House().IsOwnedByPlayer();
    // The count is set on each refresh because pieces may have come or gone since the last one,
    // and First() below depends on it.
    pager.SetCount(int32_t(standing.size()), kRows);
    for (int32_t row = 0; row < kRows; row++)
    {
        const auto at = size_t(row), number = size_t(pager.First() + row);
        const SofumRecord* const record = number < standing.size() ? standing[number] : nullptr;
        // RepairRow reads this later; -1 marks a row without a piece.
        shown[at] = record ? record->number : int16_t(-1);
        for (CDUIControl* const part :
            std::initializer_list<CDUIControl*>{ slots[at], icons[at], names[at], states[at], repairs[at] })
            part->SetVisible(record);
        if (!record)
            continue;
        ShowPiece(*record, *icons[at], *names[at]);
        ShowRowChosen(*slots[at], false);
        const Wear wear = WearOf(*record);
        const bool isEndless = record->period.hours < 0;
        // White for endless pieces and for more than 30 days, yellow for 1 to 30, red for 0. So 31
        // is white and 30 is yellow.
        states[at]->SetTextColor(isEndless || wear.left > kSoon ? 0xFFFFFFFF : wear.left ? 0xFFFFFF00 : 0xFFFF0000);
        states[at]->SetText(Format(u"%d / %d", wear.left, wear.full));
        repairs[at]->SetEnabled(isOwn && CostOf(*record) > 0);
    }
    // Enabled for the owner even if nothing is worn; RepairAll finds that out and says so.
    repairAll->SetEnabled(isOwn);
}

// Only moves the highlight. The repair buttons carry their own row and don't depend on it.
void CFHouseStewardDecoState::Select(int32_t row)
{
    for (int32_t i = 0; i < kRows; i++)
        ShowRowChosen(*slots[size_t(i)], i == row);
}

// --- Repair ----------------------------------------------------------------------------------------------------------

void CFHouseStewardDecoState::RepairRow(int32_t row)
{
    constexpr uint16_t kOne = 3359;
    // Looked up by number, since the piece may have gone after the row was drawn. The cost is
    // worked out anew too, as days may have passed.
    const SofumRecord* const record = House().FindSofum(shown[size_t(row)]);
    const int32_t cost = record ? CostOf(*record) : -1;
    // Past this point the record exists and has an item, because CostOf gives -1 without one; the
    // dereference below relies on it.
    if (cost < 0)
        return;
    const cltItemInfo& item = *House().GetItem(*record);
    const int32_t material = pclClient->GetRepairData().GetRepairValue(item.GetRuleNumber());
    // The answer comes later, when the record may be gone, so the callback holds copies of number,
    // code, material and cost. The player pays the cost the box named.
    Ask(InterfaceText(5542),
        MessageBoxText(1332)
            .With(u"RepairFurniture1", item.GetName(), u"$RepairNum", cost, u"RepairFurniture2", item.GetName())
            .c_str(),
        [=, this, number = record->number, code = record->code] { Repair(kOne, number, code, material, cost); });
}

void CFHouseStewardDecoState::RepairAll()
{
    constexpr uint16_t kAll = 3361;
    constexpr int32_t kNothing = 3029, kMaterial = 21293;
    int32_t total = 0;
    // Goes over all pieces, not just the page on view. A -1 counts as nothing: costs of -1, 3 and
    // 5 add up to 8.
    for (const SofumRecord* const record : FindStanding())
        total += std::max(CostOf(*record), 0);
    if (total < 1)
        return Tell(NotifyText(kNothing));
    // Piece and code are 0 because the request covers the whole house, and one material pays the
    // total.
    Ask(InterfaceText(5544), MessageBoxText(1333).With(u"$RepairNum", total).c_str(),
        [=, this] { Repair(kAll, 0, 0, kMaterial, total); });
}

// Finds a stack of the material in the player's bag that covers the cost and sends it along with
// the request. Nothing is taken from the bag here.
void CFHouseStewardDecoState::Repair(uint16_t request, int32_t sofum, int32_t code, int32_t material, int32_t cost)
{
    // Sent as it lies in memory, so order and widths of the fields matter. The first three take 8
    // bytes of the 88 and leave 80 for the material.
    struct RepairRequest
    {
        int32_t person;
        int16_t sofum, code;
        ItemEntry material;
    };
    static_assert(sizeof(RepairRequest) == 88);
    constexpr int32_t kLacksMaterial = 3026;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltPItemInfo* const bag = self ? self->GetMaster().GetItemInfo() : nullptr;
    int32_t slot = bag && material > 0 ? bag->FindItemByUnique(material) : -1;
    // Stacks are not added together: for a cost of 50, stacks of 30 and 20 are passed over and one
    // of 60 is taken.
    while (slot >= 0 && bag->GetRecord(slot)->count < cost) // one stack pays
        slot = bag->FindItemByUniqueAfter(material, slot);
    // A slot of 0 or more also proves that self and bag are not null, which the lines below count
    // on.
    if (slot < 0)
        return Tell(NotifyText(kLacksMaterial));
    RepairRequest wanted{ self->GetPersonId().value, int16_t(sofum), int16_t(code), {} };
    wanted.material.slot = int16_t(slot);
    wanted.material.item.unique = bag->GetRecord(slot)->unique;
    // This is the size of the whole stack, not the cost.
    wanted.material.item.count = bag->GetRecord(slot)->count;
    Send(request, wanted);
}
