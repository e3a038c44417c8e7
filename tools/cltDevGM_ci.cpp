/*
 * Lets a user pick one item and sends the chat command that makes it. The item list is what
 * everything meets at: a chosen type, a search by number and a search by name each refill it, and
 * Make reads the chosen row from there. ChooseItem and FindByUnique go through Explain, which
 * checks the item and shows its text, and then set the variant box to suit it. Make limits the
 * numbers typed in the boxes before they go into the command.
 */
#include "tools/cltDevGM_ci.h"

#include "base/Strings.h"
#include "core/Case.h"
#include "dialogs/community/cltChatManager.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIIMEEditBox.h"

#include <algorithm>

const PlannedLayout& cltDevGM_ci::Layout() const
{
    using D = cltDevGM_ci;
    static constexpr ControlBinding controls[] = {
        Bind<&D::types>(2316, u"ItemType", Change<&D::ChooseType>),
        Bind<&D::items>(2331, u"ItemName", Change<&D::ChooseItem>),
        Bind<&D::explanation>(2332, u""),
        Bind<&D::wantedUnique>(1608, u"ItemUnique", kDigits, Enter<&D::FindByUnique>),
        Unnamed<CDUIButton>(2093, u"Find", Click<&D::FindByUnique>),
        Bind<&D::wantedName>(1607, u"Search", Enter<&D::FindByName>),
        Unnamed<CDUIButton>(2528, u"Find", Click<&D::FindByName>),
        Bind<&D::character>(2335, u"Char"),
        Bind<&D::count>(2333, u"Num"),
        Bind<&D::rank>(2334, u"Rank (-3 ~ 10)"),
        Bind<&D::days>(2336, u"Date"),
        Bind<&D::parameters>(1605, u"Para%d", From(1)),
        Unnamed<CDUIButton>(3, u"Make", Click<&D::Make>),
        Unnamed<CDUIButton>(2, u"Cancel", Click<&D::Hide>),
        On<&D::Hide>(kCloseButton),
    };
    // The rows stand in another order than the bindings above, so the two tables are tied by
    // control id. A new control needs its id in both.
    static constexpr ControlSpot spots[] = {
        { 2316, 90, 34, 230 },
        { 2331, 90, 60, 230 },
        { 1608, 90, 86, 160 },
        { 2093, 256, 86, 64 },
        { 1607, 90, 112, 160 },
        { 2528, 256, 112, 64 },
        { 2332, 10, 142, 310, 150, true },
        { 2335, 420, 34, 70 },
        { 2333, 420, 60, 70 },
        { 2334, 420, 86, 70 },
        { 2336, 420, 112, 70 },
        { 1605, 420, 142, 70 },
        { 3, 350, 240, 140 },
        { 2, 350, 270, 140 },
    };
    static constexpr PlannedLayout layout = PlanWindow(u"ci", { 500, 302 }, controls, spots);
    return layout;
}
REGISTER_DIALOG(cltDevGM_ci, cltDevGM_ci::kId);

void cltDevGM_ci::OnOpen()
{
    pclLogic->GetItemManager().FillItemTypeList(*types, true);
    // With no type chosen the item list must be empty too; it stays so until a type is chosen or a
    // search finds something.
    types->SetSelectedIndex(-1);
    items->RemoveAllItems();
    PutNumber(*count, 1);
    for (CDUIEditBox* const box : { character, rank, days, parameters[0], parameters[1] })
        PutNumber(*box, 0);
}

// --- Which item ------------------------------------------------------------------------------------------------------

void cltDevGM_ci::ChooseType()
{
    FillItemsOfType(*items, ItemClass(ChosenValue(*types)));
    wantedUnique->ClearText();
    ChooseItem();
}

// Returns false before it touches the box, so after a refused number the earlier explanation stays
// on show.
bool cltDevGM_ci::Explain(int32_t item)
{
    char16_t text[1024];
    if (item < 1 || !pclLogic->GetItemManager().MakeExplanationOfUnique({ item }, text, std::size(text)))
        return false;
    explanation->SetText(Format(u"Unique:%d\r\n%s", item, text));
    return true;
}

void cltDevGM_ci::ChooseItem()
{
    // With nothing chosen the value is 0, which Explain refuses. So ShowVariant, which needs a
    // selected row, is not reached from here on an empty list.
    if (Explain(int32_t(ChosenValue(*items, 0))))
    {
        wantedUnique->ClearText();
        ShowVariant();
    }
}

// Furniture and the like are told apart by it; what has none cannot be made with one.
void cltDevGM_ci::ShowVariant()
{
    constexpr ItemClass firstOfVariants = ItemClass::HouseFurniture, lastOfVariants = ItemClass::HouseMyHome;
    const cltItemManagerClient& manager = pclLogic->GetItemManager();
    const CDUIComboBoxItem& chosen = *items->GetSelectedItem();
    const ItemClass type = manager.GetItemTypeIndex(int32_t(chosen.data));
    // Both stay 0 for a type outside the range, so the box then shows 0. Only the variant is used.
    int32_t item = 0, variant = 0;
    if (type >= firstOfVariants && type <= lastOfVariants)
        manager.FindItemByNameAndVariant(chosen.text.c_str(), &item, &variant);
    PutNumber(*parameters[0], variant);
}

void cltDevGM_ci::FindByUnique()
{
    const int32_t item = NumberIn(*wantedUnique);
    // Both lists are reset before the lookup, so an unknown number leaves no old item behind for
    // Make to send.
    items->RemoveAllItems();
    types->SetSelectedIndex(-1);
    if (!Explain(item))
        return Note(u"ci", u"Not Found");
    items->AddTextItem(ItemName({ item }), item);
    ShowVariant();
}

void cltDevGM_ci::FindByName()
{
    const std::u16string wanted = LowerCase(Left(wantedName->GetText(), 128));
    // An empty text is part of every name and would list all items. Leaving here also keeps the
    // present list.
    if (wanted.empty())
        return;
    items->RemoveAllItems();
    types->SetSelectedIndex(-1);
    // Slots count from 1 and may be empty, hence the null test. The row carries the item's unique
    // number, not its slot.
    for (int32_t slot = 1; slot < cltItemManagerCommon::kSlots; slot++)
        if (const cltItemInfo* const info = pclLogic->GetItemManager().GetItemInfoAt(slot);
            info && ContainsText(LowerCase(info->GetName()), wanted))
            items->AddTextItem(info->GetName(), info->GetUnique());
    ChooseItem();
}

// --- The command -----------------------------------------------------------------------------------------------------

void cltDevGM_ci::Make()
{
    constexpr int32_t mostItems = 10'000, longest = 365, nameLength = 63;
    constexpr int16_t command = 1;
    const CDUIComboBoxItem* const chosen = items->GetSelectedItem();
    if (!chosen)
        return;
    int32_t variant = std::clamp(NumberIn(*parameters[0]), 0, longest);
    if (!pclLogic->GetItemManager().GetItemInfoAt(variant))
        variant = 0;
    const auto item = int32_t(chosen->data); // others may have the same name
    const std::u16string& found = ItemName({ item, variant });
    if (found.empty())
        return;
    std::u16string name(Left(found, nameLength));
    // Spaces part the fields of the command, so the name must be one word: "Red Hat" goes out as
    // "Red_Hat".
    std::ranges::replace(name, u' ', u'_');
    // Out-of-range numbers are moved to the nearest limit, not refused: a count of 20000 goes out
    // as 10000 and 400 days as 365. The rank is shifted, so that rank 0 is sent as kPlainGrade.
    const std::u16string text =
        Format(u"/ci %d %s %d %d %d %d %d %d 0", std::clamp(NumberIn(*character), 0, cltCharManager::kUniques), name,
            std::clamp(NumberIn(*count), 0, mostItems), std::clamp(NumberIn(*rank), kMinRank, kBestRank) + kPlainGrade,
            std::clamp(NumberIn(*days), 0, longest), variant, std::clamp(NumberIn(*parameters[1]), 0, mostItems), item);
    pclClient->GetChatManager().SendChat(command, text.c_str(), 0, 0, false);
}
