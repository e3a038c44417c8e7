/*
 * Lets a guild member choose a product, see what it takes and reserve its making. A choice runs
 * down one chain: FillCategories, FillItems, ChooseItem, SetProduct, SetCraftCount and
 * UpdateMaterials, which redraws the materials and decides whether the reserve button works. The
 * members product and count carry the choice between these steps. AskToReserve then checks slots
 * and money and asks the player, and Reserve gathers the materials from the bag and sends the
 * order.
 */
#include "dialogs/town/CFCSGuildCraft_Reservation.h"

#include "core/Case.h"
#include "dialogs/trade/ItemChoice.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/UIColorTable.h"
#include "game/community/GuildCraftMessages.h"
#include "game/community/GuildMessages.h"
#include "game/community/NGuildManager_Client.h"
#include "game/item/BagSearch.h"
#include "game/item/PriceRecord.h"
#include "game/item/cltPItemInfo.h"
#include "net/GameRequest.h"
#include "present/cltItemSlotController.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"
#include "ui/ListRefill.h"

#include <algorithm>

static constexpr int32_t kDishes = 49; // ordered by name, and not found by a search

// The reserve, start and cancel buttons begin disabled. For reserve, UpdateMaterials sets the
// state on each change of product, count or materials.
const DialogLayout& CFCSGuildCraft_Reservation::Layout() const
{
    using D = CFCSGuildCraft_Reservation;
    static constexpr const char16_t* labels[] = { u"setting", u"type", u"num", u"reservation", u"numtext", u"search" };
    static constexpr ListColumn columns[] = { { 200, kLineLeft, InterfaceText(4237) },
        { 70, kLineLeft, InterfaceText(4238) }, { 70, kLineLeft, InterfaceText(4239) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14617, u"comboBack%d", Numbers{ 1, 2 }, kNoMouse),
        Unnamed<CDUIImageStatic>(12210, u"imagestatic_itemback%d", Numbers{ 1, 5 }, kNoMouse),
        Unnamed<CDUIImageStatic>(12219, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(12220, u"imagestatic_explainbg", kNoMouse),
        Unnamed<CDUIImageStatic>(12221, u"imagestatic_listback", kNoMouse),
        Unnamed<CDUIImageStatic>(12222, u"imagestatic_title1", kNoMouse),
        Unnamed<CDUIStatic>(12180, u"statictext_%s", Each{ labels }),
        Bind<&D::itemText>(12186, u"colorstatic_iteminfo1"),
        Bind<&D::pointText>(12187, u"colorstatic_iteminfo2"),
        Bind<&D::reservedText>(12189, u"colorstatic_reserveinfo1"),
        Bind<&D::reservedPoints>(12190, u"colorstatic_reserveinfo2"),
        Bind<&D::reserve>(12191, u"button_reservation", kDisabled, Click<&D::AskToReserve>),
        Bind<&D::start>(12192, u"button_start", kDisabled, Click<&D::Start>),
        Bind<&D::cancel>(12193, u"button_cancel", kDisabled, Click<&D::Cancel>),
        Bind<&D::number>(12194, u"editbox_itemnum", kDigits, Change<&D::TakeTypedCount>),
        Bind<&D::materials>(12195, u"listbox_material", Columns(columns)),
        Bind<&D::categories>(12196, u"combobox_category", Change<&D::FillItems>),
        Bind<&D::items>(12197, u"combobox_item", Change<&D::ChooseItem>),
        Unnamed<CDUIButton>(12217, u"button_search", Click<&D::SearchItems>),
        Bind<&D::searched>(12218, u"editbox_search", Enter<&D::SearchItems>),
        Bind<&D::slots>(12199, u"listview_item%d", From(1), When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::ShowReservation>),
        Bind<&D::covers>(
            12204, u"imagestatic_disable%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::ExplainLock>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/CSGuild/DLG_FCSGuild_CraftReservation.ddf",
        .dialog = u"dialog_csguildcraftreserve",
        .controls = controls,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFCSGuildCraft_Reservation, CFCSGuildCraft_Reservation::kId);

// FillCategories goes on through FillItems, so the item box is filled here as well.
void CFCSGuildCraft_Reservation::OnCreate()
{
    materials->SetTextColor(0xFF3DBCF2);
    FillCategories();
    OpenSlots();
}

// --- What is to be made ----------------------------------------------------------------------------------------------

static bool IsForHouses(int32_t skill) { return skill >= 100 && skill <= 104; }

// Walks the whole item table from index 1 and keeps its order. isWanted is asked last, so it sees
// just the items that have a craft price and the Collection flag.
static std::vector<const cltItemInfo*> FindProducts(auto isWanted)
{
    std::vector<const cltItemInfo*> found;
    for (int32_t i = 1; i < cltItemManagerCommon::kSlots; i++)
        if (const cltItemInfo* const info = pclLogic->GetItemManager().GetItemInfoAt(i);
            info && info->IsCraftPriced() && info->HasFlag(cltItemInfo::Collection) && isWanted(*info))
            found.push_back(info);
    return found;
}

void CFCSGuildCraft_Reservation::FillCategories()
{
    categories->RemoveAllItems();
    // The walk ends at the first place without a name. A place with a name but skill 0 is skipped
    // and does not end it.
    for (int32_t place = 0; const char16_t* const name = cltSkillManager::GetMakeSkillNameAt(place); place++)
        if (const int32_t skill = cltSkillManager::GetMakeSkillCodeAt(place);
            skill && skill != kDishes && !IsForHouses(skill))
            categories->AddTextItem(name, skill);
    FillItems();
}

void CFCSGuildCraft_Reservation::FillItems()
{
    const CDUIComboBoxItem* const category = categories->GetSelectedItem();
    items->RemoveAllItems();
    if (!category)
        return;
    auto found = FindProducts([&](const cltItemInfo& info) { return info.GetCraftSkill() == category->data; });
    // Highest skill level first, and the stable sort keeps table order among equals: levels 10,
    // 30, 30 become 30, 30, 10 with the two thirties in their former order.
    std::ranges::stable_sort(found, std::greater(), &cltItemInfo::GetCraftSkillLevel);
    for (const cltItemInfo* const info : found)
        items->AddTextItem(info->GetName(), info->GetUnique());
    ChooseItem();
}

void CFCSGuildCraft_Reservation::SearchItems()
{
    constexpr int32_t nothing = 1287, byName = 116;
    // The text is cut to 64 characters before it is compared. Hits are listed in table order, not
    // by level as in FillItems.
    const std::u16string text = LowerCase(std::u16string_view(searched->GetText()).substr(0, 64));
    if (text.empty())
        return;
    const auto matches = FindProducts(
        [&](const cltItemInfo& info)
        {
            return info.GetCraftSkill() != kDishes && !IsForHouses(info.GetCraftSkill()) &&
                   LowerCase(info.GetName()).find(text) != std::u16string::npos;
        });
    items->RemoveAllItems();
    for (const cltItemInfo* const info : matches)
        items->AddTextItem(info->GetName(), info->GetUnique());
    items->SetSelectedIndex(-1);
    categories->SetText(MessageBoxText(byName).Get());
    items->SetText(matches.empty() ? TextMgrText(nothing).Get() : texts::Pieces.WithValues(int32_t(matches.size())));
}

void CFCSGuildCraft_Reservation::ChooseItem()
{
    const CDUIComboBoxItem* const chosen = items->GetSelectedItem();
    SetProduct(chosen ? int32_t(chosen->data) : 0);
}

void CFCSGuildCraft_Reservation::SetProduct(int32_t unique)
{
    // product must be set before SetCraftCount, which reads it to find the limit. The count starts
    // at one batch, or at 1 when there is no product.
    product = unique;
    const cltItemInfo* const info = product ? FindItemInfo({ product }) : nullptr;
    SetCraftCount(info ? CraftUnitOf(*info) : 1);
}

void CFCSGuildCraft_Reservation::TakeTypedCount()
{
    const int32_t typed = std::max(GetControlNumber(number), 0);
    // SetCraftCount writes into the same box whose changes lead here. Ignoring an equal number
    // keeps that write from starting another round.
    if (typed != count)
        SetCraftCount(typed);
}

void CFCSGuildCraft_Reservation::SetCraftCount(int32_t newCount)
{
    constexpr int32_t maxSingles = 20;
    const bool isSingle = product && pclLogic->GetItemManager().HasItemTypeFlag(product, cltItemTypeInfo::Graded);
    // Graded things stop at 20, others at the largest stack. Typing 35 for a graded product gives
    // a count of 20, and the box is rewritten to match.
    count = std::clamp(newCount, 0, isSingle ? maxSingles : cltItem::kMaxCount);
    if (GetControlNumber(number) != count)
        SetEditNumber(number, count);
    UpdateMaterials();
}

// Lists each material with the needed and owned numbers, and returns whether there is enough of
// them all. Without a product or the player's own person the answer is false, which keeps the
// reserve button off.
bool CFCSGuildCraft_Reservation::FillMaterials()
{
    constexpr int32_t enoughColour = 6;
    const cltItemInfo* const info = product ? FindItemInfo({ product }) : nullptr;
    const ListRefill refill(*materials);
    if (!info || !FindOwnPerson())
        return false;
    // Only whole batches count. With a unit of 10, a count of 25 makes 2 batches, and a count of 5
    // makes none, so allThere starts out false.
    const int32_t batches = count / CraftUnitOf(*info);
    bool allThere = batches > 0;
    for (const cltItemInfo::Material& material : info->materials)
    {
        if (material.unique <= 0)
            continue;
        const int32_t needed = material.count * batches, owned = CountInSquad(material.unique);
        const std::u16string& name = ItemName({ material.unique });
        CDUIListBoxItem row;
        row.SetColumnText(0, name);
        row.SetColumnText(1, Format(u"%d", needed));
        row.SetColumnText(2, Format(u"%d", owned));
        if (owned >= needed)
            row.SetColor(GetColorByIndex(enoughColour));
        allThere = allThere && owned >= needed;
        materials->AddItem(row);
    }
    // The second test refuses a product without any listed material, for which allThere would have
    // stayed true.
    return allThere && materials->GetCount() > 0;
}

void CFCSGuildCraft_Reservation::UpdateMaterials()
{
    constexpr int32_t itemLine = 4227, pointLine = 4232, ready = 6372, notReady = 6373;
    const bool allThere = FillMaterials();
    const cltItemInfo* const info = product ? FindItemInfo({ product }) : nullptr;
    // Set before the return below, so the button is also turned off when there is no product.
    reserve->SetEnabled(allThere);
    if (!info)
        return;
    // The work grows with whole batches, not single pieces: at a price of 500 and a unit of 10, a
    // count of 30 gives 1,500. The guild points below are worked out from this figure.
    const int64_t work = info->GetPrice() * (count / CraftUnitOf(*info));
    const char16_t* const skill = cltSkillManager::GetMakeSkillName(uint8_t(info->GetCraftSkill()));
    itemText->SetText(InterfaceText(itemLine).With(u"itemname", info->GetName(), u"$8needwork", work, u"skillname",
        skill ? skill : u"", u"$level", int32_t(info->GetCraftSkillLevel()), u"state",
        TextMgrText(allThere ? ready : notReady).Get()));
    pointText->SetText(InterfaceText(pointLine).With(u"$num", count, u"$guildpoint", int32_t(GuildPointOfWork(work))));
}

// --- Reserving -------------------------------------------------------------------------------------------------------

void CFCSGuildCraft_Reservation::AskToReserve()
{
    constexpr int32_t title = 1105, noSlot = 1106, question = 1109, tooPoor = 1110;
    NGuildUnit* const guild = FindOwnGuild();
    const cltCharClient* const self = FindOwnChar();
    if (!guild || !self || !product)
        return;
    const PriceRecord* const price = pclLogic->GetItemManager().GetMarketPrice({ product });
    // Multiplied before the division so that small prices are not lost: a price of 50 and a count
    // of 10 give 5, whereas dividing first would give 0. Without a market price the cost is 0.
    const int64_t cost = price ? price->price * count / 100 : 0;
    // A free slot is checked before the money, so a player who lacks both is told about the slot.
    if (int32_t(guild->GetReservations().size()) >= guild->GetCraftSlotCount())
        pclClient->ShowNotifyMsg(MessageBoxText(title).Get(), MessageBoxText(noSlot).Get());
    else if (self->GetMoney() < cost)
        pclClient->ShowNotifyMsg(MessageBoxText(title).Get(), MessageBoxText(tooPoor).Get());
    else
    {
        const std::u16string text = texts::ItemTimes.With(u"itemname", ItemName({ product }), u"$itemnum", count) +
                                    u"\r\n" + MessageBoxText(question).Get();
        // Product and count are copied into the answer's handler, so a later change in the dialog
        // cannot alter what the player was asked about.
        Ask(MessageBoxText(title), text.c_str(), [this, what = product, pieces = count] { Reserve(what, pieces); });
    }
}

void CFCSGuildCraft_Reservation::Reserve(int32_t what, int32_t pieces)
{
    constexpr int32_t notCarried = 145, tooFew = 147, splitUp = 154, onSale = 1114;
    constexpr int16_t refusedSound = 171;
    // Looked up again because the player answers at some later moment, and his person or things
    // may have changed since the question.
    const cltItemInfo* const info = what ? FindItemInfo({ what }) : nullptr;
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!info || !self)
        return;
    GuildCraftReservation order{ .unique = what, .count = pieces };
    // Runs to the end of the shorter array, so neither is overrun. Unused places are skipped and
    // keep their default values.
    for (size_t place = 0; place < std::min(std::size(info->materials), std::size(order.materials)); place++)
    {
        const cltItemInfo::Material& material = info->materials[place];
        const int32_t needed = material.count * (pieces / CraftUnitOf(*info));
        if (material.unique <= 0 || needed <= 0)
            continue;
        // One stack is looked up for each material, and the order can name just that one; hence
        // the test on its own count below.
        const PickedItem found =
            BagSearch::Of(pclClient->GetPersonInfoManager().FindItemInMaster(kOwnSlot, int16_t(material.unique)));
        const cltItem* const item = found.Find();
        // The order matters: item must be known to exist before its count is read, and the total
        // is tested before the single stack. With stacks of 5 and 3 and the 5 found first, a need
        // of 9 is too few, while a need of 7 is covered in total but split up.
        const int32_t refusal = !item                                                          ? notCarried
                                : IsItemHeld(found.Where())                                    ? onSale
                                : self->CountMasterItems(int16_t(material.unique), 0) < needed ? tooFew
                                : item->count < needed                                         ? splitUp
                                                                                               : 0;
        if (refusal)
        {
            Tell(NotifyText(refusal).With(u"itemname", ItemName({ material.unique })));
            if (refusal == tooFew)
                pclClient->QueueEffectSound(refusedSound);
            // The first refusal ends the method before Send, so an order never goes out with some
            // of its materials lacking.
            return;
        }
        // Stored under the same place as in the item's own material list, so a skipped material
        // leaves a gap and does not move the others up.
        order.materials[place] = { .unique = material.unique,
            .count = needed,
            .solId = found.GetOwnerId(),
            .member = found.GetOwner(),
            .slot = found };
    }
    Send(GAMEMSG_REQUEST_CS_GUILDCRAFT_RESERVATION, order);
}
