/*
 * Lets the player browse his crafts and their recipes, and sends the request to make one. Three
 * lists form a cascade: ShowSkills fills the crafts of a category, ShowSkill describes one and
 * calls ShowRecipes, and ShowRecipe loads the chosen product into the shared materials, whose
 * quantity ApplyCount then sets. A product put into wanted steers the cascade to its row, and
 * ShowRecipes clears it. Making runs from AskToMake through a question to Make, which sends the
 * request for the house or for anywhere else. The material picked by its icon is what the buying
 * methods search for.
 */
#include "dialogs/item/CFNewMakeSkillInfoDlg.h"

#include "dialogs/item/Recipes.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/town/CFMarketDlg.h"
#include "dialogs/town/CFMarketPriceInfoDlg.h"
#include "dialogs/trade/CFPersonalShopBaseDlg.h"
#include "dialogs/trade/CFPersonalShopSearchSellDlg.h"
#include "game/char/LevelTables.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltLimitManager.h"
#include "game/housing/HouseJobs.h"
#include "game/housing/HouseWorkMessages.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/town/cltStructureMngBasic.h"
#include "game/town/cltVillageInfo.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltNPCManagerClient.h"
#include "net/GameRequest.h"
#include "present/cltItemHelpManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"
#include "ui/TextRefill.h"

#include <algorithm>
#include <string_view>

// kSkills is an exclusive bound: the loops run over ids 1 to 49, and 0 stands for no craft chosen.
static constexpr int32_t kSkills = 50, kDishes = 49; // the last has its own order of recipes
static constexpr int32_t kIconsInView = 5;
static constexpr int32_t kExpTable = 100;
// ApplyCount hands this limit to SetQuantity and tells the player when not all of the quantity
// fits.
static constexpr int32_t kMaxSingles = 20;

// The order here is the order of the rows in the category list, whose index picks the entry. A
// craft may stand in several entries, as 1 does in the third and fourth. The entry without a
// filter must stay first, because Refresh, OpenForProduct and ShowFound select row 0 to be sure
// that no craft is filtered out.
static constexpr struct
{
    int32_t text;
    std::initializer_list<int32_t> skills; // none: all
} kCategories[] = {
    { 7528, {} },
    { 7523, { 8, 9, 10, 11, 12, 20 } },
    { 7524, { 1, 2, 3, 4, 5, 6, 7, 13, 14, 15, 16, 17, 21, 27, 34, 35, 36, 37, 38 } },
    { 7525, { 1, 2, 3, 4, 5, 6, 7, 34, 35, 37, 38 } },
    { 7526, { 13, 14, 15, 16, 17, 21, 27, 36 } },
    { 7527, { 18, 19, 23, 25, 26, 31, 33 } },
    { 7532, { 22, 28, 29, 32 } },
    { 7533, { 24, 30, 49 } },
};

// The Change bindings drive the cascade, one method for each list. The make button starts
// disabled, and ShowRecipe enables it once there is a product.
const DialogLayout& CFNewMakeSkillInfoDlg::Layout() const
{
    using D = CFNewMakeSkillInfoDlg;
    static constexpr const char16_t* backs[] = { u"levelgaugebg", u"comboBack", u"titleback", u"crafeiteminfoback",
        u"npcdescback" };
    static constexpr const char16_t* listBacks[] = { u"listboxbackbox1", u"listboxbackbox2", u"listboxbackbox3",
        u"listboxback1", u"listboxback2", u"listboxback3", u"menuback1", u"menuback2", u"menuback3", u"makenumback" };
    static constexpr ListColumn categoryColumns[] = { { 90 } };
    static constexpr ListColumn skillColumns[] = { { 85 }, { 70 }, { 1 } };
    static constexpr ListColumn recipeColumns[] = { { 180 }, { 50, kLineCentre }, { 83, kLineCentre } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(18069, u"imagestatic_subback", kNoMouse),
        Bind<&D::materialMark>(18070, u"imagestatic_selecticon", kNoMouse | kHidden),
        Bind<&D::gauge>(18071, u"imagestatic_levelgauge", kNoMouse),
        Unnamed<CDUIImageStatic>(18072, u"imagestatic_%s", Each{ backs }, kNoMouse),
        Unnamed<CDUIImageStatic>(18077, u"imagestatic_%s", Each{ listBacks }, kNoMouse),
        Unnamed<CDUIStatic>(18114, u"statictext_title"),
        Unnamed<CDUIStatic>(18115, u"statictext_mainmenu"),
        Unnamed<CDUIStatic>(18116, u"statictext_submenu"),
        Unnamed<CDUIStatic>(18117, u"statictext_count"),
        Bind<&D::nameOrder>(18118, u"statictext_order_by_name", kNoMouse | kHidden),
        Bind<&D::levelOrder>(18119, u"statictext_order_by_level", kNoMouse, InterfaceText(4631)),
        Bind<&D::categories>(18090, u"listbox_alllistselect", Columns(categoryColumns), Change<&D::ShowSkills>),
        Bind<&D::skills>(18091, u"listbox_firstselect", Columns(skillColumns), Change<&D::ShowSkill>),
        Bind<&D::recipes>(18092, u"listbox_secondselect", Columns(recipeColumns), Change<&D::ShowRecipe>),
        Bind<&D::icon>(18093, u"listview_craftitemicon"),
        Bind<&D::materialIcons>(
            18094, u"listview_materialitem%d", From(1), When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::PickMaterial>),
        Bind<&D::foundItems>(18097, u"combobox_item", Change<&D::ShowFound>),
        Bind<&D::count>(18098, u"editbox_count", kDigits, Change<&D::ApplyCount>),
        Bind<&D::searched>(18099, u"imeedit_serch", Enter<&D::Search>),
        Bind<&D::masterText>(18100, u"colorstatic_npcdesc"),
        Bind<&D::recipeText>(18101, u"colorstatic_materialdesc"),
        Unnamed<CDUIButton>(18102, u"button_help", Click<&D::ShowHelp>),
        Bind<&D::make>(18103, u"button_makestart", kDisabled, texts::Make, Click<&D::AskToMake>),
        Unnamed<CDUIButton>(18104, u"button_warp", Click<&D::GoToMaster>),
        Bind<&D::byLevel>(18105, u"button_levelsort", Click<&D::SortByLevel>),
        Bind<&D::byName>(18106, u"button_namesort", Click<&D::SortByName>),
        Unnamed<CDUIButton>(18107, u"button_itempeice", Tip{ InterfaceText(148) }, Click<&D::ShowProductPrice>),
        Unnamed<CDUIButton>(18108, u"button_materialprice", Tip{ InterfaceText(148) }, Click<&D::ShowMaterialPrice>),
        Unnamed<CDUIButton>(18109, u"button_prevpage", kDisabled),
        Unnamed<CDUIButton>(18110, u"button_nextpage", kDisabled),
        Unnamed<CDUIButton>(18111, u"button_serch", Click<&D::Search>),
        Unnamed<CDUIButton>(18112, u"button_buymarket", Tip{ InterfaceText(7659) }, Click<&D::BuyInMarket>),
        Unnamed<CDUIButton>(18113, u"button_buypersonalshop", Tip{ InterfaceText(7660) }, Click<&D::BuyInShop>),
        Bind<&D::skillName>(18120, u"statictext_skillname", kLineLeft),
        Bind<&D::skillLevel>(18121, u"statictext_skilllevel", kLineLeft),
        Bind<&D::skillExp>(18122, u"statictext_skillexp", kLineCentre),
        Unnamed<CDUIStatic>(18123, u"statictext_menukind"),
        Bind<&D::itemName>(18124, u"statictext_itemname", kLineLeft),
        Bind<&D::materialTitle>(18125, u"statictext_material", kLineLeft),
        Unnamed<CDUIStatic>(18126, u"statictext_pageinfo", kLineCentre, Words(u"1 / 1")), // all fit into one
        Unnamed<CDUIStatic>(18127, u"statictext_serchitemname"),
        Unnamed<CDUIStatic>(18128, u"statictext_serch"),
        Unnamed<CDUIStatic>(18129, u"statictext_makenum"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/NewSkillInfo/DLG_NewSkillInfo.ddf",
        .dialog = u"dialog_NewSkillinfo",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 600,
        .follows = Follows::Things,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFNewMakeSkillInfoDlg, CFNewMakeSkillInfoDlg::kId, Made::BeforeNeeded);

// Decides both the label of the make button and the way a request goes. Without an own character
// the answer is false.
static bool IsInHouse()
{
    const cltCharClient* const self = FindOwnChar();
    return self && self->GetInHouse();
}

void CFNewMakeSkillInfoDlg::OnCreate()
{
    // The full width has to be read before Refresh below, because ShowSkill shrinks the gauge to a
    // share of it.
    gaugeWidth = gauge->GetWidth();
    for (CDUIButton* const header : { byLevel, byName })
        header->SetSelected(true); // they look like the open ones of tabs
    for (const auto& category : kCategories)
    {
        CDUIListBoxItem row;
        row.SetColumnText(0, InterfaceText(category.text).Get());
        categories->AddItem(row);
    }
    CentreOnScreen();
    // Keeps the centred x and replaces only y.
    SetPosition(GetX(), 115);
    Refresh();
}

void CFNewMakeSkillInfoDlg::ShowHelp() { ShowGameHelper(22); }

// Rebuilds all the lists from current data and then puts back what the player had chosen, typed,
// scrolled to and marked.
void CFNewMakeSkillInfoDlg::Refresh()
{
    if (categories->GetSelectedIndex() < 0)
        categories->SetSelectedIndex(0);
    // Everything is read before ShowSkills, since the cascade sets the count back to one unit,
    // scrolls the text to its top and drops the picked material. The product also goes into
    // wanted, so that ShowRecipes selects it again.
    const int32_t product = wanted = materials.GetProduct(), typed = GetControlNumber(count), picked = pickedMaterial;
    const int32_t scrolled = recipes->GetScrollPos(), scrolledSkills = skills->GetScrollPos();
    const int32_t read = recipeText->GetScrollBar().GetPosition();
    ShowSkills();
    skills->SetScrollPos(scrolledSkills);
    // If there was no product, or the cascade ended on another one, the saved numbers do not
    // belong to the recipe now shown, and its fresh values stand.
    if (!product || materials.GetProduct() != product)
        return;
    recipes->SetScrollPos(scrolled);
    // Writing the number alone would leave the materials at one unit; ApplyCount brings them in
    // line with it.
    if (typed > 0)
    {
        SetEditNumber(count, typed);
        ApplyCount();
    }
    recipeText->GetScrollBar().SetTrackPos(read);
    // ShowRecipe hid the mark without moving it, so making it visible is enough to restore it.
    pickedMaterial = picked;
    materialMark->SetVisible(picked > 0);
}

// Sets wanted before ShowSkills, which chooses the product's craft by it. If the player does not
// have that craft, the first craft and its first recipe are chosen instead.
void CFNewMakeSkillInfoDlg::OpenForProduct(int32_t unique)
{
    wanted = unique;
    categories->SetSelectedIndex(0);
    ShowSkills();
    Show();
}

void CFNewMakeSkillInfoDlg::Action() { NameButton(); } // he may have gone home, or left

// --- The crafts ------------------------------------------------------------------------------------------------------

static const SkillLevel* OwnSkill(int32_t skill)
{
    // Null when there is no own person; ShowSkills and Search skip a craft whose entry is null.
    cltPersonInfoChild* const self = FindOwnPerson();
    return self ? self->GetMakeSkill(skill) : nullptr;
}

// Reads the craft id that ShowSkills stored in the first column of the row; 0 means that no row is
// selected.
int32_t CFNewMakeSkillInfoDlg::ChosenSkill() const
{
    const int32_t row = skills->GetSelectedIndex();
    return row < 0 ? 0 : int32_t(skills->GetItemUserValue(row, 0));
}

// Just two crafts depend on a switch: 37 is hidden while LIMIT_MAKESKILL_WHIP is switched off, 38
// while LIMIT_MAKESKILL_KNU is. Any other id passes.
static bool IsTaught(int32_t skill)
{
    constexpr int32_t whips = 37, knuckles = 38;
    return !(skill == knuckles && IsSwitchedOff(LIMIT_MAKESKILL_KNU)) &&
           !(skill == whips && IsSwitchedOff(LIMIT_MAKESKILL_WHIP));
}

// Lists the crafts that the player has, that have a name, that are taught and that belong to the
// chosen category, then chooses one and goes on to ShowSkill.
void CFNewMakeSkillInfoDlg::ShowSkills()
{
    constexpr Color ripe = 0xFFFFCA05;
    // No selection gives -1, which is clamped to row 0 and so shows all crafts.
    const int32_t row = std::clamp(categories->GetSelectedIndex(), 0, int32_t(std::size(kCategories)) - 1);
    const auto& category = kCategories[row].skills;
    std::vector<int32_t> known;
    for (int32_t skill = 1; skill < kSkills; skill++)
        if (OwnSkill(skill) && cltSkillManager::GetMakeSkillName(uint8_t(skill)) && IsTaught(skill) &&
            (category.size() == 0 || std::ranges::find(category, skill) != category.end()))
            known.push_back(skill);
    // Highest level first. The ids were collected in rising order and the sort is stable, so
    // crafts of equal level stay in order of id.
    std::ranges::stable_sort(known, std::greater(), [](int32_t skill) { return OwnSkill(skill)->level; });

    // Must be read before the list is emptied, or the player's choice would be lost with the rows.
    const int32_t before = ChosenSkill();
    const cltItemInfo* const product = wanted ? FindItemInfo({ wanted }) : nullptr;
    skills->RemoveAllItems();
    // The first row is the fallback when the craft looked for is not listed; -1 selects nothing in
    // an empty list.
    int32_t chosen = known.empty() ? -1 : 0;
    for (const int32_t skill : known)
    {
        const SkillLevel& own = *OwnSkill(skill);
        const int64_t next = GetLevelUpExp(kExpTable, own.level + 1);
        CDUIListBoxItem item;
        item.SetColumnTextAndValue(0, cltSkillManager::GetMakeSkillName(uint8_t(skill)), skill);
        item.SetColumnText(1, Format(u"[%d/%d]", own.level, pclClient->GetMaxLevel()));
        // The colour marks a craft whose experience already reaches what the next level needs.
        // Level 0 and levels without a next value stay white.
        item.SetColor(own.level > 0 && next > 0 && own.exp >= next ? ripe : 0xFFFFFFFF);
        // The craft of a wanted product goes before the earlier choice. The count is taken before
        // the row is added, so it equals the index that the row will get.
        if ((product ? product->GetCraftSkill() : before) == skill)
            chosen = skills->GetCount();
        skills->AddItem(item);
    }
    skills->SetSelectedIndex(chosen);
    ShowSkill();
}

// Shows level, experience and teachers of the chosen craft, remembers the teacher for GoToMaster,
// and refills the recipes.
void CFNewMakeSkillInfoDlg::ShowSkill()
{
    constexpr int32_t teachers = 644, dishes = 307, training = 2, percentText = 1865;
    constexpr auto letter = [](int32_t id) { return TextId{ .table = 5, .id = id }; };
    const int32_t skill = ChosenSkill();
    const SkillLevel* const own = OwnSkill(skill);
    if (!skill || !own)
        return;
    const int64_t next = GetLevelUpExp(kExpTable, own->level + 1);
    // Experience of 450 with 600 needed gives 75, and experience beyond the need stops at 100.
    // Where the table has no next value, level 0 shows an empty gauge and any other level a full
    // one.
    const auto percent = int32_t(next > 0          ? std::clamp<int64_t>(own->exp * 100 / next, 0, 100)
                                 : own->level == 0 ? 0
                                                   : 100);
    const std::u16string share = InterfaceText(percentText).WithValues(percent);
    skillExp->SetText(next > 0 ? Format(u"%s/%s (%s)", GroupedNumber(own->exp), GroupedNumber(next), share) : share);
    // Scales from the saved full width and not from the present one, which would shrink further at
    // each call: 75 percent of 200 is 150.
    gauge->SetWidth(percent * gaugeWidth / 100);
    const char16_t* const name = cltSkillManager::GetMakeSkillName(uint8_t(skill));
    skillName->SetText(name);
    skillLevel->SetText(texts::LevelOf.WithValues(int32_t(own->level)));

    // Zeroed, so that the test of the first character below finds an empty text if no name is
    // written.
    char16_t masters[256] = {};
    std::u16string text;
    const cltKindInfoSet& kinds = pclClient->GetKindInfoSet();
    master = kinds.FindMakerKind(skill, own->level);
    if (kinds.BuildMakerNames(skill, own->level, masters) && *masters)
        text = letter(teachers).With(u"heroname", masters);
    if (skill == kDishes)
        text += letter(dishes).Get();
    else if (const int32_t rank = cltSkillManager::GetSkillGrade(own->level); rank <= 5)
        text += letter(training).With(
            u"skillname", name, u"skilllevel", cltSkillManager::GetSkillTypeText(own->level, std::max(rank, 0) + 1));
    masterText->SetText(text);
    ShowRecipes();
}

// --- What it makes ---------------------------------------------------------------------------------------------------

void CFNewMakeSkillInfoDlg::ShowRecipes()
{
    // Lists what the chosen craft can make at the player's level, in the current order, and goes
    // on to ShowRecipe.
    const int32_t skill = ChosenSkill();
    recipes->RemoveAllItems();
    if (!skill)
        return;
    std::vector<const cltItemInfo*> found = FindRecipes(skill, OwnSkill(skill)->level);
    const auto nameOf = [](const cltItemInfo* info) { return std::u16string_view(info->GetName()); };
    // Craft 49 is sorted by name only: either order by level becomes names rising, while names
    // falling is kept. The member order is not changed, so other crafts still follow the player's
    // choice.
    const Order way = skill == kDishes && order != kNameDown ? kNameUp : order;
    // All four sorts are stable, so recipes that compare equal stay in the order in which
    // FindRecipes gave them.
    switch (way)
    {
        case kLevelDown: std::ranges::stable_sort(found, std::greater(), &cltItemInfo::GetCraftSkillLevel); break;
        case kLevelUp: std::ranges::stable_sort(found, std::less(), &cltItemInfo::GetCraftSkillLevel); break;
        case kNameUp: std::ranges::stable_sort(found, std::less(), nameOf); break;
        case kNameDown: std::ranges::stable_sort(found, std::greater(), nameOf); break;
    }
    int32_t chosen = found.empty() ? -1 : 0;
    for (const cltItemInfo* const info : found)
    {
        // A separate object for each row counts how many can be made without disturbing the shared
        // materials, which belong to the chosen recipe.
        CraftMaterials each;
        each.SetProduct(info->GetUnique());
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, info->GetName(), info->GetUnique());
        row.SetColumnText(1, InterfaceText(5992).WithValues(int32_t(info->GetCraftSkillLevel())));
        row.SetColumnText(2, texts::Pieces.WithValues(each.CountMakeable()));
        // Grey rows can still be selected; AskToMake refuses them by the same test.
        row.SetColor(CraftMaterials::CanBeMade(*info) ? 0xFFFFFFFF : 0xFF777777);
        if (info->GetUnique() == wanted)
            chosen = recipes->GetCount();
        recipes->AddItem(row);
    }
    // Good for one pass only. If it stayed set, the next change of category would pull the choice
    // back to this product's craft.
    wanted = 0;
    recipes->SetSelectedIndex(chosen);
    ShowRecipe();
}

// The first click after an order by name gives the highest level first, and further clicks
// alternate. As wanted is 0 by now, ShowRecipes moves the choice to the first row.
void CFNewMakeSkillInfoDlg::SortByLevel()
{
    order = order == kLevelDown ? kLevelUp : kLevelDown;
    levelOrder->SetText(InterfaceText(order == kLevelUp ? 4630 : 4631).Get());
    levelOrder->SetVisible(true);
    nameOrder->SetVisible(false);
    ShowRecipes();
}

// The counterpart of SortByLevel, but it begins with names rising. Just one of the two order
// labels is visible at a time.
void CFNewMakeSkillInfoDlg::SortByName()
{
    order = order == kNameUp ? kNameDown : kNameUp;
    nameOrder->SetText(InterfaceText(order == kNameUp ? 4630 : 4631).Get());
    nameOrder->SetVisible(true);
    levelOrder->SetVisible(false);
    ShowRecipes();
}

// Looks through the recipes of every craft the player has, whatever category is open. The typed
// text may stand anywhere in a name, but upper and lower case must match. An empty text leaves the
// former results.
void CFNewMakeSkillInfoDlg::Search()
{
    const std::u16string_view text = searched->GetText();
    if (text.empty())
        return;
    foundItems->RemoveAllItems();
    std::vector<const cltItemInfo*> found;
    for (int32_t skill = 1; skill < kSkills; skill++)
        if (const SkillLevel* const own = OwnSkill(skill))
            for (const cltItemInfo* const info : FindRecipes(skill, own->level))
                if (std::u16string_view(info->GetName()).find(text) != std::u16string_view::npos)
                    found.push_back(info);
    // The first row is a headline with the number found and carries 0 as its data, by which
    // ShowFound tells it from a product.
    foundItems->AddTextItem(found.empty() ? texts::None.Get() : texts::Pieces.WithValues(found.size()), 0);
    for (const cltItemInfo* const info : found)
        foundItems->AddTextItem(info->GetName(), info->GetUnique());
    foundItems->SetSelectedIndex(0);
}

void CFNewMakeSkillInfoDlg::ShowFound()
{
    const CDUIComboBoxItem* const chosen = foundItems->GetSelectedItem();
    if (!chosen || !chosen->data)
        return;
    wanted = int32_t(chosen->data);
    // The open category might not contain the product's craft; row 0 filters nothing.
    categories->SetSelectedIndex(0);
    ShowSkills();
}

// --- Of what ---------------------------------------------------------------------------------------------------------

void CFNewMakeSkillInfoDlg::ShowRecipe()
{
    // Loads the selected recipe into the shared materials and starts its count at one unit.
    const int32_t row = recipes->GetSelectedIndex();
    const int32_t unique = row < 0 ? 0 : int32_t(recipes->GetItemUserValue(row, 0));
    // Set even when it is 0: ApplyCount and AskToMake see from this that nothing is chosen.
    materials.SetProduct(unique);
    make->SetEnabled(unique != 0);
    // The picked material belonged to the previous recipe, and the buying methods must not go on
    // using it.
    pickedMaterial = 0;
    materialMark->SetVisible(false);
    icon->RemoveAllItems();
    if (!unique)
        return;
    SetItemKindInfoToListView(icon, { unique }, cltItem::kPlainGrade, 1);
    // The field has to be filled before ApplyCount, which reads the quantity from it.
    SetEditNumber(count, materials.GetUnit());
    recipeText->GetScrollBar().SetTrackPos(0); // another text is read from its beginning
    ApplyCount();
}

void CFNewMakeSkillInfoDlg::ApplyCount()
{
    // An empty field or 0 changes nothing, so the player can clear the field and type another
    // number.
    const int32_t typed = GetControlNumber(count);
    if (!materials.GetProduct() || typed < 1)
        return;
    const bool allFit = materials.SetQuantity(typed, kMaxSingles);
    if (!allFit)
        Tell(texts::TooMany);
    // Leaves a number alone that lies less than one unit above the quantity: with unit 5 and
    // quantity 5, a typed 7 stays, but 10 is replaced by 5. The lower bound of 1 lets a typed 1
    // stand when the quantity is 0 and the unit 1.
    if (!allFit || typed > std::max(materials.GetQuantity() + materials.GetUnit() - 1, 1))
        SetEditNumber(count, materials.GetQuantity());
    ShowMaterials();
}

// The label depends on where the player is, so Action renews it as well as ShowMaterials.
void CFNewMakeSkillInfoDlg::NameButton()
{
    constexpr int32_t makeText = 101, makeHereText = 4316;
    make->SetText(InterfaceText(IsInHouse() ? makeHereText : makeText).Get());
}

void CFNewMakeSkillInfoDlg::ShowMaterials()
{
    // Needs a product with item data, as the result is dereferenced at once; ApplyCount returns
    // before this call when no product is set.
    const cltItemInfo& info = *FindItemInfo({ materials.GetProduct() });
    itemName->SetText(info.GetName());
    materialTitle->SetText(InterfaceText(767).Get());
    NameButton();
    RefillText(*recipeText, DescribeRecipe(materials));
    ShowIcons();
}

void CFNewMakeSkillInfoDlg::ShowIcons()
{
    // Goes through all places, also those without a material: they get an empty item, which
    // replaces the icon of the previous recipe.
    for (int32_t i = 0; i < CraftMaterials::kPlaces; i++)
    {
        cltItem item;
        if (const cltItemInfo::Material& need = materials.GetNeed(i); need.unique > 0)
        {
            item.SetNew(need.unique);
            ClampToTenThousand(item, need.count);
        }
        // Place 7 is cell 2 of view 1. PickMaterial reverses this, so both must use the same
        // number of icons for a view.
        SetItemAt(*materialIcons[size_t(i / kIconsInView)], i % kIconsInView, item);
    }
}

void CFNewMakeSkillInfoDlg::PickMaterial(int32_t view)
{
    const CDUIListView& icons = *materialIcons[size_t(view)];
    const int32_t cell = icons.GetSelectedIndex();
    // A click outside the cells leaves the earlier pick and its mark as they were.
    if (cell < 0 || cell >= kIconsInView)
        return;
    // Cell 2 of view 1 gives place 7 again. A place without a material hides the mark below.
    pickedMaterial = materials.GetNeed(view * kIconsInView + cell).unique;
    const Rect place = icons.GetCellRect(cell);
    materialMark->SetLocation(place.left - 3, place.top - 3);
    materialMark->SetVisible(pickedMaterial > 0);
}

// --- Making ----------------------------------------------------------------------------------------------------------

void CFNewMakeSkillInfoDlg::AskToMake()
{
    // Checks from the cheapest condition to the materials themselves, stops at the first that
    // fails, and asks the player only when all hold.
    constexpr int32_t busy = 344, unknownItem = 537, notNow = 538, tooLow = 409, asTyped = 438, lessThanTyped = 439;
    const cltItemInfo* const info = materials.GetProduct() ? FindItemInfo({ materials.GetProduct() }) : nullptr;
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!self || !info)
        return Tell(NotifyText(unknownItem));
    // The player's own craft job counts only outside a house; inside, MakeInHouse asks the house
    // for a running craft instead.
    if (!IsInHouse() && !self->GetCraftJob().IsEmpty())
        return Tell(NotifyText(busy));
    if (!CraftMaterials::CanBeMade(*info))
        return Tell(NotifyText(notNow));
    // A recipe of level 0 can be made without having the craft at all.
    const SkillLevel* const own = OwnSkill(info->GetCraftSkill());
    if (info->GetCraftSkillLevel() > 0 && (!own || own->level < info->GetCraftSkillLevel()))
        return Tell(NotifyText(tooLow));
    if (!TakeAllMaterials(materials))
        return;
    ShowItemHelp(kHelpCrafting, 0);
    const int32_t quantity = materials.GetQuantity();
    // The quantity may differ from the field, since ApplyCount lets a number between two units
    // stand; the question then uses the other text.
    const bool isTyped = GetControlNumber(count) == quantity;
    // The materials are copied into the callback, so choosing another recipe while the question is
    // open does not change what was agreed to.
    Ask(texts::Make,
        MessageBoxText(isTyped ? asTyped : lessThanTyped)
            .With(u"itemname", info->GetName(), u"$CraftUnit", materials.GetUnit(), u"$itemnum", quantity)
            .c_str(),
        [this, asked = materials] { Make(asked); });
}

// Runs after the player's answer, when time has passed since AskToMake. Materials, place and
// running job are therefore checked again before a request is sent.
void CFNewMakeSkillInfoDlg::Make(CraftMaterials asked)
{
    constexpr int32_t busy = 344;
    if (!AreStillThere(asked))
        return;
    if (IsInHouse())
        MakeInHouse(asked);
    else if (!FindOwnPerson() || !FindOwnPerson()->GetCraftJob().IsEmpty())
        Tell(NotifyText(busy));
    else
        Send(GAMEMSG_REQUEST_TGAMEMSG, asked.MakeRequest<CraftRequest>(CraftRequest::Make));
}

// There it goes on while he is away, with the help of somebody who works there.
void CFNewMakeSkillInfoDlg::MakeInHouse(const CraftMaterials& asked)
{
    // Needs a house owned by the player, no running craft of the same kind and an active employee
    // of the fitting job, each with its own message when it fails.
    constexpr int32_t notHere = 1859, busy = 344, nobodyHelps = 1873;
    constexpr int32_t cooked[] = { 18, 19, 29 };
    cltHousingManagerClient& house = pclClient->GetHousingManager();
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltItemInfo* const info = FindItemInfo({ asked.GetProduct() });
    if (!self || !info)
        return;
    if (!house.IsOwnedByPlayer())
        return Tell(NotifyText(notHere));
    // Crafts 18, 19 and 29 are work for a cook, all others for an artisan. The same flag selects
    // the running craft to look for and the job of the helper.
    const bool isCooked = std::ranges::find(cooked, info->GetCraftSkill()) != std::end(cooked);
    if (house.FindCraft(isCooked))
        return Tell(NotifyText(busy));
    const auto helper = std::ranges::find_if(house.GetEmployees(),
        [job = int16_t(isCooked ? HouseJob::Cook : HouseJob::Artisan)](const HouseEmployee& employee)
        { return employee.jobType == job && employee.presence == HouseEmployee::kActive; });
    if (helper == house.GetEmployees().end())
        return Tell(NotifyText(nobodyHelps));
    auto request = asked.MakeRequest<HouseCraftRequest>(CraftRequest::MakeInHouse);
    request.SetEmployee(self->GetMaster().GetSolId());
    Send(GAMEMSG_REQUEST_TGAMEMSG, request);
}

// --- Elsewhere -------------------------------------------------------------------------------------------------------

void CFNewMakeSkillInfoDlg::GoToMaster()
{
    // Uses the teacher found by the last ShowSkill. Kinds with the MOVE flag are left out, and
    // without a known location nothing happens.
    int32_t map = 0, x = 0, y = 0;
    cltCharClient* const self = FindOwnChar();
    const cltKindInfo* const kind = master > 0 ? FindKindInfo(master) : nullptr;
    if (self && kind && !kind->HasAtbFlag(KindFlag::MOVE) &&
        pclClient->GetNPCManager().FindNPCLocation(master, map, x, y))
        self->MoveToNear(map, x, y);
}

// Without a product or material the id is 0 and the price dialog is not even opened.
void CFNewMakeSkillInfoDlg::ShowPrice(int32_t unique)
{
    if (auto* const dialog = unique > 0 ? pclClient->GetOrOpenDialog<CFMarketPriceInfoDlg>() : nullptr)
    {
        dialog->SetPosition(50, 50);
        dialog->ShowItemPrice(unique, 0, cltItem::kPlainGrade);
        dialog->Show();
    }
}

// Either way of holding a market counts, as a site or as a listed kind; outside any village the
// answer is false.
static bool IsMarketHere()
{
    const cltVillageInfo* const village = FindVillageHere();
    return village && (village->HasSiteKind(STRUCTURE_MARKET) || village->HasListedKind(STRUCTURE_MARKET));
}

// Does nothing until a material is picked. The place is checked before the level, so a player of
// level 2 away from a market hears only about the place; level 3 is enough.
void CFNewMakeSkillInfoDlg::BuyInMarket()
{
    constexpr int32_t minLevel = 3, tooYoung = 245, notHere = 10;
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (pickedMaterial <= 0 || !person)
        return;
    if (IsInHouse() || !IsMarketHere())
        return Tell(StructureText(notHere));
    if (person->GetLevel() < minLevel)
        return Tell(MessageBoxText(tooYoung));
    if (auto* const market = pclClient->GetOrOpenDialog<CFMarketDlg>())
    {
        market->Show();
        market->Search(pickedMaterial, 0);
    }
}

// Unlike BuyInMarket, this asks for neither a place nor a level, only for a picked material. The
// search tab is brought forward before the search is started in it.
void CFNewMakeSkillInfoDlg::BuyInShop()
{
    auto* const shops = pickedMaterial > 0 ? pclClient->GetOrOpenDialog<CFPersonalShopBaseDlg>() : nullptr;
    if (!shops)
        return;
    shops->Show();
    shops->SelectTab(CFPersonalShopBaseDlg::kSearch);
    shops->GetSearch()->SearchByItem(pickedMaterial, 0);
}
