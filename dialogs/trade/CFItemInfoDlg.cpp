/*
 * Shows what an item is, what it is made of, who drops it and what it goes into, and lets the
 * player craft it. A class fills the list of names, and ChooseName turns a name into unique and
 * variant, from which the lists, texts and model are built. Rows of materials and products lead
 * through ShowItem back to the same two combo boxes. Recount hands the product and quantity to
 * materials, which ShowMaterials reads and Craft fills and sends.
 */
#include "dialogs/trade/CFItemInfoDlg.h"

#include "dialogs/item/ItemWorkDialog.h"
#include "dialogs/town/CFPGameInfoDlg.h"
#include "dialogs/trade/ItemChoice.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/item/BagSearch.h"
#include "game/item/ItemLines.h"
#include "game/item/MaterialRow.h"
#include "net/GameRequest.h"
#include "net/records/Crafting.h"
#include "present/cltItemHelpManager.h"
#include "present/cltItemSlotController.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

#include <algorithm>

const DialogLayout& CFItemInfoDlg::Layout() const
{
    using D = CFItemInfoDlg;
    static constexpr ListColumn materialColumns[] = { { 208, kLineLeft, InterfaceText(767) },
        { 46, kLineLeft, InterfaceText(768) }, { 44, kLineLeft, InterfaceText(769) } };
    static constexpr ListColumn monsterColumns[] = { { 147, kLineLeft, texts::GuildName },
        { 148, kLineLeft, InterfaceText(780) } };
    static constexpr ListColumn productColumns[] = { { 208, kLineLeft, InterfaceText(235) },
        { 87, kLineLeft, InterfaceText(768) } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::classes>(147, u"combobox_type", Change<&D::ChooseClass>),
        Bind<&D::names>(148, u"combobox_name", Change<&D::ChooseName>),
        Bind<&D::picture>(149, u"listview_item", kNoMouse),
        Bind<&D::explanation>(150, u"colorstatic_explain"),
        Bind<&D::materialList>(151, u"listbox_material", Columns(materialColumns), kBar304, Change<&D::FollowMaterial>),
        Bind<&D::monsters>(152, u"listbox_monster", Columns(monsterColumns), kBar304, Change<&D::FollowMonster>),
        Bind<&D::products>(153, u"listbox_makeitem", Columns(productColumns), kBar304, Change<&D::FollowProduct>),
        Bind<&D::make>(154, u"button_makeitem", kDisabled, Click<&D::Craft>),
        Unnamed<CDUIStatic>(155, u"statictext_materialnum", kNoMouse),
        Bind<&D::count>(156, u"editbox_materialnum", kDigits, Change<&D::Recount>),
        Unnamed<CDUIStatic>(157, u"statictext_search", kNoMouse),
        Bind<&D::search>(158, u"editbox_search", Enter<&D::Search>),
        Unnamed<CDUIButton>(159, u"button_search", Click<&D::Search>),
        Bind<&D::modelPlace>(160, u"statictext_modelbg", kNoMouse | kHidden),
        Unnamed<CDUIStatic>(161, u"statictext_title", kNoMouse),
        Unnamed<CDUIStatic>(162, u"statictext_craft", InterfaceText(766), kNoMouse),
        Unnamed<CDUIStatic>(163, u"statictext_craftitemnum", kNoMouse),
        Unnamed<CDUIStatic>(164, u"statictext_material", kNoMouse),
        Unnamed<CDUIStatic>(165, u"statictext_monster", kNoMouse),
        Unnamed<CDUIStatic>(166, u"statictext_craftitem", kNoMouse),
        Unnamed<CDUIImageStatic>(167, u"imagestatic_leftbg", kNoMouse),
        Unnamed<CDUIImageStatic>(168, u"imagestatic_rightbg", kNoMouse),
        Unnamed<CDUIStatic>(169, u"statictext_itemtype", kNoMouse),
        Unnamed<CDUIStatic>(170, u"statictext_item", kNoMouse),
        On<&D::Hide>(kCloseButton),
    };
    // The tick of 500 ms drives Action, which counts the materials again.
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ItemInfo/DLG_ItemInfo.ddf",
        .dialog = u"dialog_ItemInfo",
        .controls = controls,
        .actionMs = 500,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFItemInfoDlg, CFItemInfoDlg::kId);

void CFItemInfoDlg::OnCreate() { FillItemClasses(*classes, cltItemTypeInfo::Hidden); }

void CFItemInfoDlg::Show()
{
    // Works as a switch: a second call closes the window. That is why ShowItem asks IsVisible
    // before it calls this.
    if (IsVisible())
        return Hide();
    unique = variant = 0;
    SetVisible(true);
}

void CFItemInfoDlg::Hide()
{
    view.Clear();
    SetVisible(false);
}

// Lives outside the dialog, so it also outlasts the object. A unique of 0 means that nothing has
// been chosen yet.
static ItemKind lastShown; // the book opens where it was closed

void CFItemInfoDlg::Reset()
{
    const cltItemInfo* const info = lastShown.unique ? FindItemInfo(lastShown) : nullptr;
    // ChooseName returns early for the item that is already in unique and variant. Without this,
    // showing the last item again would leave its details unfilled.
    unique = variant = 0;
    if (info)
        ShowItem(lastShown);
    else
        classes->SelectItem(0);
}

// --- Choosing --------------------------------------------------------------------------------------------------------

void CFItemInfoDlg::ChooseClass()
{
    const CDUIComboBoxItem* const chosen = classes->GetSelectedItem();
    if (!chosen)
        return;
    constexpr int32_t accessoriesSearched = 305;
    // Merely choosing this class reports the quest condition, whichever name is chosen afterwards.
    if (cltCharClient* const self = FindOwnChar(); self && ItemClass(chosen->data) == ItemClass::HouseSofum)
        self->ReportQuestCondition(accessoriesSearched, 0, 0);
    // From here on the names come from the class, so an old search text would no longer fit them.
    search->ClearText();
    FillItemNames(*names, ItemClass(chosen->data), ItemScope::All);
    if (names->GetCount() > 0)
        names->SelectItem(0);
}

void CFItemInfoDlg::Search()
{
    FindItemsByName(search->GetText(), *classes, *names, ItemScope::All);
    // Leaves the hits without a choice, so that the player picks one himself.
    names->SetSelectedIndex(-1);
}

// Null if nothing is chosen or the kind is unknown. ShowDetails and ShowModel use the result
// untested and rely on the check that Recount makes before it calls them.
const cltItemInfo* CFItemInfoDlg::GetShown() const { return unique > 0 ? FindItemInfo({ unique, variant }) : nullptr; }

void CFItemInfoDlg::ChooseName()
{
    const ItemKind kind = GetChosenKind(*names);
    // Choosing the same item again changes nothing, so a number that he has typed is kept.
    if (kind.unique < 1 || (kind.unique == unique && kind.variant == variant))
        return;
    unique = kind.unique;
    variant = kind.variant;
    lastShown = kind;
    const cltItemInfo* const info = GetShown();
    const cltItemTypeInfo* const type = info ? pclLogic->GetItemManager().GetItemType(info->GetClass()) : nullptr;
    const bool isCraftable = type && type->HasFlag(cltItemTypeInfo::Craftable) &&
                             !type->HasFlag(cltItemTypeInfo::NotCraftableNow) && info->IsCraftPriced();
    // unit is also the mark for what can be made: 0 means not craftable, and a craftable item gets
    // at least 1 even if GetCraftUnit gives 0.
    unit = isCraftable ? std::max(info->GetCraftUnit(), 1) : 0;
    make->SetEnabled(isCraftable);
    count->SetEnabled(isCraftable);
    SetEditNumber(count, unit);
    // Needed for items that cannot be made as well, since Recount is also what fills in the
    // details.
    Recount();
}

void CFItemInfoDlg::ShowItem(ItemKind kind)
{
    // Show sets unique and variant to 0, so it has to come before the choice below.
    if (!IsVisible())
        Show();
    const cltItemInfo* const info = FindItemInfo(kind);
    if (!info || !pclLogic->GetItemManager().GetItemType(info->GetClass()))
        return;
    // The class must come first, because ChooseClass fills the names among which the next line
    // searches. It also picks the first of them, which the next line then replaces.
    classes->SelectItem(classes->FindItemOf(int64_t(info->GetClass())));
    names->SelectItem(names->FindItemOf(ItemKind{ info->GetUnique(), info->GetVariant() }.ToValue()));
}

// Two things may have one name, as may two monsters, so the rows know which they mean.
void CFItemInfoDlg::FollowMaterial()
{
    if (const CDUIListBoxItem* const row = materialList->GetSelectedItem())
        ShowItem(ItemKind::FromValue(row->columns[0].userValue));
}

void CFItemInfoDlg::FollowProduct()
{
    if (const CDUIListBoxItem* const row = products->GetSelectedItem())
        ShowItem(ItemKind::FromValue(row->columns[0].userValue));
}

void CFItemInfoDlg::FollowMonster()
{
    const CDUIListBoxItem* const row = monsters->GetSelectedItem();
    auto* const book = row ? pclClient->GetDialog<CFPGameInfoDlg>() : nullptr;
    // ShowMonsters stores 0 for a monster that the player does not know yet, so its row leads
    // nowhere and gives nothing away.
    if (book && row->columns[0].userValue > 0)
        book->ShowInfo(CFPGameInfoDlg::kMonsters, int32_t(row->columns[0].userValue), 0);
}

// --- What it is ------------------------------------------------------------------------------------------------------

static std::u16string DescribeEffects(const cltItemInfo& info)
{
    // In the book's own order, and one of them in its own words.
    static constexpr uint8_t effects[] = { 3, 1, 2, 7, 9, 10, 8, 39, 40, 11, 12, 13, 22, 23, 4, 19, 25, 5, 6, 20, 60,
        21, 24, 14, 15, 16, 17, 18, 28, 29, 37, 38, 41, 43, 44, 42, 45, 46, 47, 48, 49, 50, 51, 52, 53, 54, 55, 56, 57,
        64, 65, 61, 62, 63 };
    constexpr int32_t heading = 4392, ownWords = 62, ownText = 5676;
    const auto valueOf = [&](int32_t effect) { return info.GetOptionAtGrade(effect, cltItem::kPlainGrade); };
    // Effects 42 to 57 and 61 do not count here: an item that has only these gets its lines
    // without the heading.
    const auto isHeaded = [&](int32_t effect)
    { return valueOf(effect) > 0 && (effect < 42 || effect > 57) && effect != 61; };
    ItemText text;
    // Talismans get no help text here, and a text id of 0 means that there is none.
    if (info.GetClass() != ItemClass::Talisman && info.GetHelpTextId(0))
    {
        text.NewLine();
        text.Help(info.GetHelpTextId(0));
    }
    if (std::ranges::any_of(effects, valueOf))
        text.NewLine();
    if (std::ranges::any_of(effects, isHeaded))
        text.Help(heading);
    // The array sets the order of the lines, and an effect that is missing from it is not shown,
    // nor is one of 0 or less. Number 62 has its own text and a whole number, so 2.5 appears as 2.
    for (const uint8_t effect : effects)
        if (const float value = valueOf(effect); value > 0 && effect == ownWords)
            text.Line(ownText, int32_t(value));
        else if (value > 0)
            ItemLines::OptionLine(text, effect, value);
    return text.Get();
}

// What one holds or wears is seen here; hats and ornaments are not.
void CFItemInfoDlg::ShowModel()
{
    const ItemClass itemClass = GetShown()->GetClass();
    const cltItemTypeInfo* const type = pclLogic->GetItemManager().GetItemType(itemClass);
    const bool isSeen = type && type->HasFlag(ItemTypeFlag::AttachedModel) && itemClass != ItemClass::Cap &&
                        itemClass != ItemClass::Decoration;
    modelPlace->SetVisible(isSeen);
    if (!isSeen)
        return view.Clear();
    constexpr int32_t upright = -90, turnsOver = 180;
    // The view takes its place from the box of modelPlace. Only a shield gets a tiltsOn other than
    // 0.
    view.ShowItem(unique, modelPlace->GetBoundingBox(),
        { .tilt = upright, .tiltsOn = itemClass == ItemClass::Shield ? turnsOver : 0, .spin = 6 });
}

void CFItemInfoDlg::ShowDetails()
{
    // Both start zeroed, so if no skill text is written, skill stays empty and the test below
    // leaves out the line break.
    char16_t text[1024] = {}, skill[1024] = {};
    picture->RemoveAllItems();
    SetItemKindInfoToListView(picture, { unique, variant }, cltItem::kPlainGrade, 1);
    pclLogic->GetItemManager().MakeExplanationOfUnique({ unique, variant }, text, int32_t(std::size(text)));
    pclLogic->GetItemManager().MakeItemSkillText(unique, 0, 0, skill, variant);
    std::u16string all = text;
    if (*skill)
        all.append(u"\r\n").append(skill);
    explanation->SetText(all + DescribeEffects(*GetShown()));
    ShowModel();
    // Reads the number of crafts from materials, so Recount has to set the quantity before it
    // calls ShowDetails.
    ShowMaterials();
    ShowMonsters();
    ShowProducts();
}

void CFItemInfoDlg::ShowMaterials()
{
    constexpr Color ink = 0xFF623E1C;
    const cltItemInfo* const info = GetShown();
    const ListRefill refill(*materialList);
    for (int32_t i = 0; info && i < CraftMaterials::kPlaces; i++)
    {
        int32_t material = 0, needed = 0;
        const bool isUsed = info->GetMaterial(i, &material, &needed);
        const std::u16string& name = ItemName({ material });
        // Places that are not used and materials without a name get no row.
        if (!isUsed || name.empty())
            continue;
        // The item states what one craft needs: 3 pieces become 12 for 4 crafts. Without any
        // crafts the need for one is shown, not 0.
        needed *= std::max(materials.GetCrafts(), 1);
        const int32_t held = CountInSquad(material);
        CDUIListBoxItem row;
        // The value is what FollowMaterial turns back into an ItemKind, as the name alone would
        // not be enough.
        row.SetColumnTextAndValue(0, name, material);
        row.SetColumnText(1, Format(u"%d", needed));
        row.SetColumnText(2, Format(u"%d", held));
        row.SetColor(ink);
        materialList->AddItem(row);
    }
}

// Who has fought little does not know yet who carries it.
void CFItemInfoDlg::ShowMonsters()
{
    constexpr int32_t knowsAll = 100, dropsKnown = 2;
    constexpr size_t max = 1000;
    cltPersonInfoChild* const self = FindOwnPerson();
    monsters->RemoveAllItems();
    // Only unique is passed on, so the variants of an item share one list.
    for (const DropRow& dropper : pclClient->GetKindInfoSet().BuildDropperList(unique, max))
    {
        CDUIListBoxItem row;
        // Level 100 is enough by itself. Below it this monster's dropsKnown mark must be set in
        // the book, and without an own person nothing counts as known.
        const bool isKnown =
            self && (self->GetLevel() >= knowsAll || self->GetMonsterBook().Test(dropper.number, dropsKnown));
        row.SetColumnTextAndValue(0, isKnown ? dropper.name : u"?????", isKnown ? dropper.number : 0);
        row.SetColumnText(1, isKnown ? dropper.rate : u"?????");
        monsters->AddItem(row);
    }
}

void CFItemInfoDlg::ShowProducts()
{
    products->RemoveAllItems();
    // Searches the other way round: each item in the table is asked whether it needs the one
    // shown. Slot 0 is left out.
    for (int32_t slot = 1; slot < cltItemManagerCommon::kSlots; slot++)
    {
        const cltItemInfo* const info = pclLogic->GetItemManager().GetItemInfoAt(slot);
        int32_t needed = 0;
        if (!info || !info->HasFlag(cltItemInfo::Craftable) || !info->HasFlag(cltItemInfo::Collection) ||
            !info->FindMaterialCount(unique, &needed))
            continue;
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, info->GetName(), ItemKind{ info->GetUnique(), info->GetVariant() }.ToValue());
        // This is the need for one craft; unlike in ShowMaterials, the quantity in the edit box
        // plays no part.
        row.SetColumnText(1, Format(u"%d", needed));
        products->AddItem(row);
    }
}

void CFItemInfoDlg::Action()
{
    // What the squad holds can change while the window is open, so this list is built again at
    // each tick. The other lists wait for the next Recount.
    if (IsVisible() && GetShown())
        ShowMaterials();
}

// --- Making it -------------------------------------------------------------------------------------------------------

// Things that have a grade are made one by one, and so are they used up.
void CFItemInfoDlg::Recount()
{
    constexpr int32_t maxSingles = 20;
    const cltItemInfo* const info = GetShown();
    const bool isCraftable = info && unit > 0;
    // An item that cannot be made sets product 0, so that materials does not keep the one before
    // it.
    materials.SetProduct(isCraftable ? unique : 0);
    if (isCraftable)
    {
        // What is made singly stops at 20, anything else at a full stack.
        const int32_t max = CraftMaterials::IsSingle(unique) ? maxSingles : cltItem::kMaxCount;
        // If SetQuantity does not accept the number, the one it has settled on goes back into the
        // box and the player is told.
        if (!materials.SetQuantity(int32_t(LimitNumber(count, max)), maxSingles))
        {
            SetEditNumber(count, materials.GetQuantity());
            Tell(texts::TooMany);
        }
    }
    if (info)
        ShowDetails();
}

static constexpr int32_t kTooFew = 147;

// Returns an empty id if nothing stands in the way, and has then placed the materials that Craft
// sends. name is set only when a material is the trouble; for other obstacles it stays as it was.
TextId CFItemInfoDlg::FindObstacle(std::u16string& name)
{
    cltPersonInfoChild* const self = FindOwnPerson();
    const cltItemInfo* const info = GetShown();
    // One text serves for a missing person, character or item and for a craft job that is not
    // empty.
    if (!self || !FindOwnChar() || !info || !self->GetCraftJob().IsEmpty())
        return NotifyText(344);
    const auto* const skill = self->GetMakeSkill(info->GetCraftSkill());
    // An item of skill level 0 can be made without the skill, so a null skill matters only above
    // that.
    if (info->GetCraftSkillLevel() > 0 && (!skill || skill->level < info->GetCraftSkillLevel()))
        return NotifyText(409);
    // Lets go of what an earlier try has placed, so that each click on the button starts from
    // nothing.
    materials.ReleaseAll();
    // Takes one thing at a time from the squad's bags. The loop relies on TakeNext either bringing
    // the materials closer to complete or reporting trouble.
    while (!materials.IsComplete())
        if (const CraftMaterials::Trouble trouble = materials.TakeNext(CraftMaterials::Bags::Squad); trouble.text)
        {
            name = ItemName({ trouble.unique });
            return NotifyText(trouble.text);
        }
    return {};
}

void CFItemInfoDlg::Craft()
{
    const cltItemInfo* const info = GetShown();
    std::u16string missing;
    if (const TextId why = FindObstacle(missing); !why.IsNone())
    {
        // Of the obstacles, only this one is heard as well as read.
        if (why.id == kTooFew)
            pclClient->QueueEffectSound(171);
        return Tell(why.With(u"itemname", missing.c_str()));
    }
    ShowItemHelp(kHelpCrafting, 0);
    // The box may hold another number than the quantity that materials has settled on; the
    // question then uses the second text, and names the settled quantity in either case.
    const bool isWhole = GetControlNumber(count) == materials.GetQuantity();
    const std::u16string text =
        MessageBoxText(isWhole ? 438 : 439)
            .With(u"itemname", info->GetName(), u"$CraftUnit", unit, u"$itemnum", materials.GetQuantity());
    MsgBoxInfo question;
    question.Set(this, texts::Make.Get(), text.c_str(), MsgBoxInfo::kYesNo, 0);
    // The question is told about each thing that has been placed; entries with a unique of 0 are
    // passed over.
    for (const CraftMaterials::Placed& each : materials.GetPlaced())
        if (each.unique > 0)
            question.IsAbout(each.thing);
    // The answer works with a copy of materials made now, so choosing another item while the
    // question is open does not change what is sent.
    Ask(std::move(question),
        [used = materials] { Send(GAMEMSG_REQUEST_TGAMEMSG, used.MakeRequest<CraftRequest>(CraftRequest::Make)); });
}
