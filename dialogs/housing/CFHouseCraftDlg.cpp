/*
 * Lets the player choose a skill of an employee, then a kind of thing where the skill has many,
 * then a product and a quantity, and sends the order to make it. Each choice refills what depends
 * on it: ChooseSkill leads to ChooseKind, FillProducts and ShowProduct. The chosen product and
 * quantity live in materials, which the recipe text, the question and the request all draw on.
 * Action keeps the window in step with the bag and ends the talk once the employee is no longer
 * found at work.
 */
#include "dialogs/housing/CFHouseCraftDlg.h"

#include "core/Format.h"
#include "dialogs/housing/CFHouseEmployeeDlg.h"
#include "dialogs/housing/EmployeeHead.h"
#include "dialogs/item/Recipes.h"
#include "dialogs/menu/HelpButton.h"
#include "game/char/LevelTables.h"
#include "game/char/Lookups.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/housing/HouseJobs.h"
#include "game/housing/HouseWorkMessages.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/cltItemManagerCommon.h"
#include "game/item/cltItemTypeInfo.h"
#include "net/GameRequest.h"
#include "present/cltItemHelpManager.h"
#include "present/managers/NumberTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"
#include "ui/TextRefill.h"

#include <algorithm>
#include <map>

const DialogLayout& CFHouseCraftDlg::Layout() const
{
    using D = CFHouseCraftDlg;
    static constexpr ListColumn kSkills[] = { { 100, DT_VCENTER, InterfaceText(3349) }, { 53, kLineCentre } };
    static constexpr ListColumn kKinds[] = { { 154, DT_VCENTER, InterfaceText(3350) } };
    static constexpr ListColumn kProducts[] = { { 200, DT_VCENTER, InterfaceText(3351) }, { 80, kLineCentre } };
    static constexpr HeaderColour kHeader{ 0xFFD7B0EC };
    // Each list is bound to its own step of the chain, so a change further down leaves the lists
    // above it alone. The explanation and the recipe text start hidden and are shown by turns.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(7747, u"imagestatic_BG1", kNoMouse),
        Unnamed<CDUIImageStatic>(7748, u"imagestatic_BG2", kNoMouse),
        Unnamed<CDUIImageStatic>(7749, u"imagestatic_StatLampBG", kNoMouse),
        Bind<&D::energy>(7750, u"imagestatic_StatLampBar", kNoMouse),
        Bind<&D::gauge>(7751, u"imagestatic_StatLampSkin"),
        Unnamed<CDUIButton>(7768, u"button_Help", Help<198>),
        Unnamed<CDUIStatic>(7752, u"statictext_title"),
        Bind<&D::name>(7753, u"colorstatic_employeename"),
        Unnamed<CDUIStatic>(7754, u"statictext_subtitle1"),
        Bind<&D::skills>(7755, u"listbox_biglist", Columns(kSkills), kHeader, Change<&D::ChooseSkill>),
        Bind<&D::kinds>(7756, u"listbox_midlist", Columns(kKinds), kHeader, Change<&D::ChooseKind>),
        Bind<&D::products>(7757, u"listbox_smalllist", Columns(kProducts), kHeader, Change<&D::ShowProduct>),
        Unnamed<CDUIStatic>(7758, u"statictext_subtitle2"),
        Bind<&D::icon>(7759, u"listview_item"),
        Bind<&D::explanation>(7760, u"colorstatic_explain", kHidden),
        Bind<&D::text>(7761, u"colorstatic_text1", kHidden),
        Unnamed<CDUIColorStatic>(7762, u"colorstatic_text2", kHidden),
        Unnamed<CDUIStatic>(7763, u"statictext_text1"),
        Bind<&D::count>(7764, u"editbox_count", kDigits, Change<&D::ApplyCount>),
        Unnamed<CDUIStatic>(7765, u"statictext_text2"),
        Bind<&D::start>(7766, u"button_start", Click<&D::AskToMake>),
        Unnamed<CDUIButton>(7767, u"button_return", Click<&D::GoBack>),
        On<&D::EndTalk>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseCraft/DLG_HouseCraft.ddf",
        .dialog = u"dialog_Housecraft",
        .controls = controls,
        .actionMs = 600,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseCraftDlg, CFHouseCraftDlg::kId);

// The employee is looked up anew on each call, so no pointer is kept that could outlive his
// record. Null means that he is not found at work.
const HouseEmployee* CFHouseCraftDlg::Find() const { return FindEmployeeAtWork(employee); }

// The employee must be set before Find, and found before FillSkills, which uses the result of Find
// unchecked. The talk window steps aside only after this one is shown.
void CFHouseCraftDlg::ShowFor(int64_t newEmployee)
{
    employee = newEmployee;
    if (!Find())
        return CloseDialog();
    Refresh();
    FillSkills();
    SetPosition(pclClient->GetScreenWidth() - GetWidth(), 50);
    KeepOnScreen();
    Show();
    if (auto* const talk = pclClient->GetDialog<CFHouseEmployeeDlg>())
        talk->StepAside();
}

// Only the head is redrawn; the lists and the player's choices in them stay as they are.
void CFHouseCraftDlg::Refresh()
{
    if (const HouseEmployee* const worker = Find())
        ShowEmployeeHead(*worker, *name, *energy, *gauge);
}

// Ends the whole talk, while GoBack resumes it and opens the talk window again if need be.
void CFHouseCraftDlg::EndTalk()
{
    if (auto* const talk = pclClient->GetDialog<CFHouseEmployeeDlg>())
        talk->End();
    CloseDialog();
}

void CFHouseCraftDlg::GoBack()
{
    if (auto* const talk = pclClient->GetOrOpenDialog<CFHouseEmployeeDlg>())
        talk->Resume();
    CloseDialog();
}

// --- What he can make ------------------------------------------------------------------------------------------------

void CFHouseCraftDlg::FillSkills()
{
    constexpr Color kRipe = 0xFFFFCA05;
    constexpr int32_t kExpTable = 100;
    skills->RemoveAllItems();
    for (const HouseEmployee::Skill& skill : Find()->skills)
    {
        const char16_t* const skillName = cltSkillManager::GetMakeSkillName(skill.kind);
        if (skill.level < 1 || !skillName)
            continue;
        // A skill whose experience has reached the need of the next level gets its own colour. A
        // need of zero or less never counts as reached.
        const int64_t next = GetLevelUpExp(kExpTable, skill.level + 1);
        CDUIListBoxItem row;
        // The row keeps the index in the employee's skills, because skipped skills make the two
        // differ: with levels 0, 3, 0, 5 the rows 0 and 1 carry 1 and 3.
        row.SetColumnTextAndValue(0, skillName, &skill - Find()->skills);
        row.SetColumnText(1, Format(u"[%d/%d]", int32_t(skill.level), pclClient->GetMaxLevel()).c_str());
        row.SetColor(next > 0 && skill.exp >= next ? kRipe : 0xFFFFFFFF);
        skills->AddItem(row);
    }
    // The first skill is preselected, and ChooseSkill is called even when there is none, so that
    // the lists below are emptied too.
    skills->SetSelectedIndex(skills->GetCount() ? 0 : -1);
    ChooseSkill();
}

// Null when no row is selected or the employee is gone. The pointer leads into his record, so use
// it at once and do not keep it.
const HouseEmployee::Skill* CFHouseCraftDlg::GetChosenSkill() const
{
    const HouseEmployee* const worker = Find();
    const int32_t row = skills->GetSelectedIndex();
    return worker && row >= 0 ? &worker->skills[skills->GetItemUserValue(row, 0)] : nullptr;
}

// Some skills make so much that one chooses the kind of thing first.
void CFHouseCraftDlg::ChooseSkill()
{
    constexpr int32_t kFirstGroup = 100, kLastGroup = 104, kMaxKinds = 24;
    kinds->RemoveAllItems();
    if (const HouseEmployee::Skill* const skill = GetChosenSkill();
        skill && skill->kind >= kFirstGroup && skill->kind <= kLastGroup)
    {
        std::map<ItemClass, bool> found; // whether any of them can be made now
        // Once 24 classes are found, recipes of further classes are dropped, but those of known
        // classes still count. The |= turns a class bright as soon as one of its recipes can be
        // made.
        for (const cltItemInfo* const info : FindRecipes(skill->kind, skill->level))
            if (info->GetCraftSkillLevel() > 0 && (found.size() < kMaxKinds || found.contains(info->GetClass())))
                found[info->GetClass()] |= CraftMaterials::CanBeMade(*info);
        for (const auto& [kind, canBeMade] : found)
        {
            CDUIListBoxItem row;
            row.SetColumnTextAndValue(0, pclLogic->GetItemManager().GetItemType(kind)->GetName(), int32_t(kind));
            row.SetColor(canBeMade ? 0xFFFFFFFF : 0xFF777777);
            kinds->AddItem(row);
        }
        // For skills outside the groups the list stays empty, and FillProducts then takes no
        // selected row to mean all classes.
        kinds->SetSelectedIndex(kinds->GetCount() ? 0 : -1);
    }
    ChooseKind();
}

// ExplainSkill has to come last: FillProducts ends in ShowProduct, which may put up the recipe
// text, and the explanation is to replace it until a product is chosen.
void CFHouseCraftDlg::ChooseKind()
{
    FillProducts();
    ExplainSkill();
}

void CFHouseCraftDlg::ExplainSkill()
{
    constexpr int32_t kExpTable = 100;
    const HouseEmployee::Skill* const skill = GetChosenSkill();
    explanation->SetVisible(skill);
    text->SetVisible(false);
    if (skill)
        explanation->SetText(
            InterfaceText(4200).With(u"makeskillname", cltSkillManager::GetMakeSkillName(skill->kind), u"nowmakeexp",
                GroupedNumber(skill->exp), u"limitmakeexp", GroupedNumber(GetLevelUpExp(kExpTable, skill->level + 1))));
}

// Serves new rows as well as those that Action brings up to date, so both follow the same rule for
// number and colour.
static void ShowMakeable(CDUIListBoxItem& row, const cltItemInfo& product)
{
    CraftMaterials materials;
    materials.SetProduct(product.GetUnique());
    row.SetColumnText(1, texts::Pieces.WithValues(materials.CountMakeable()));
    row.SetColor(CraftMaterials::CanBeMade(product) ? 0xFFFFFFFF : 0xFF777777);
}

void CFHouseCraftDlg::FillProducts()
{
    products->RemoveAllItems();
    // The old product is dropped first, so that materials never refers to something that is no
    // longer in the list.
    materials.SetProduct(0);
    if (const HouseEmployee::Skill* const skill = GetChosenSkill())
    {
        const int32_t kindRow = kinds->GetSelectedIndex();
        const auto kind = kindRow < 0 ? ItemClass::None : ItemClass(kinds->GetItemUserValue(kindRow, 0));
        std::vector<const cltItemInfo*> found = FindRecipes(skill->kind, skill->level);
        std::erase_if(
            found, [=](const cltItemInfo* info) { return kind != ItemClass::None && info->GetClass() != kind; });
        // Products that need the highest skill level come first; those of equal level keep the
        // order in which FindRecipes gave them.
        std::ranges::stable_sort(found, std::greater(), &cltItemInfo::GetCraftSkillLevel);
        for (const cltItemInfo* const info : found)
        {
            CDUIListBoxItem row;
            row.SetColumnTextAndValue(0, info->GetName(), info->GetUnique());
            ShowMakeable(row, *info);
            products->AddItem(row);
        }
    }
    ShowProduct();
}

// Without a selected row the unique is 0, which clears the product, disables the start button and
// leaves icon and text empty. Otherwise the count starts at one unit, and ApplyCount puts up the
// recipe.
void CFHouseCraftDlg::ShowProduct()
{
    const int32_t row = products->GetSelectedIndex();
    const int32_t unique = row < 0 ? 0 : int32_t(products->GetItemUserValue(row, 0));
    materials.SetProduct(unique);
    start->SetEnabled(unique != 0);
    icon->RemoveAllItems();
    text->SetText(u"");
    text->GetScrollBar().SetTrackPos(0);
    if (!unique)
        return;
    SetItemKindInfoToListView(icon, { unique }, cltItem::kPlainGrade, 1);
    SetEditNumber(count, materials.GetUnit());
    ApplyCount();
}

// --- Of what ---------------------------------------------------------------------------------------------------------

static int32_t CountAll(const CraftMaterials& materials)
{
    const cltItemInfo* const info = FindItemInfo({ materials.GetProduct() });
    int32_t count = 0;
    // The sum serves only for comparison with carried, to notice that the bag has changed.
    // Material entries without a positive unique add nothing.
    if (info)
        for (const cltItemInfo::Material& each : info->materials)
            count += each.unique > 0 ? materials.CountInSquad(each.unique) : 0;
    return count;
}

// The recipe text is rewritten only when the sum of the materials has changed, whereas number and
// colour of each product are worked out on every call.
void CFHouseCraftDlg::Action()
{
    if (!Find())
        return EndTalk();
    if (materials.GetProduct() && CountAll(materials) != carried)
        ShowMaterials();
    for (int32_t row = 0; row < products->GetCount(); row++)
        if (const cltItemInfo* const info = FindItemInfo({ int32_t(products->GetItemUserValue(row, 0)) }))
            ShowMakeable(*products->GetItem(row), *info); // the bag may have changed
}

void CFHouseCraftDlg::ApplyCount()
{
    constexpr int32_t kMaxSingles = 20;
    const int32_t typed = std::max(GetControlNumber(count), 1); // nothing: one unit
    if (!materials.GetProduct())
        return;
    // SetQuantity settles how many will really be made, which may differ from the number typed;
    // the rest of the window goes by GetQuantity.
    const bool allFit = materials.SetQuantity(typed, kMaxSingles);
    if (!allFit)
        Tell(texts::TooMany);
    // The typed number is replaced only if it was refused or lies a full unit or more above the
    // quantity. With a unit of 5 and a quantity of 10, a typed 12 stays, but 15 becomes 10.
    if (!allFit || typed >= materials.GetQuantity() + materials.GetUnit())
        SetEditNumber(count, materials.GetQuantity());
    ShowMaterials();
}

void CFHouseCraftDlg::ShowMaterials()
{
    // The sum is noted together with the text, so that Action rewrites it only after the next
    // change.
    carried = CountAll(materials);
    RefillText(*text, DescribeRecipe(materials));
    text->SetVisible(true);
    explanation->SetVisible(false);
}

// --- Making ----------------------------------------------------------------------------------------------------------

void CFHouseCraftDlg::AskToMake()
{
    constexpr int32_t unknownItem = 537, notNow = 538, tooLow = 409, asTyped = 438, lessThanTyped = 439;
    // The checks go from the general to the particular, and the first that fails gives its message
    // and ends the attempt.
    const cltItemInfo* const info = materials.GetProduct() ? FindItemInfo({ materials.GetProduct() }) : nullptr;
    const HouseEmployee* const worker = Find();
    if (!worker || !info)
        return Tell(NotifyText(unknownItem));
    if (!CraftMaterials::CanBeMade(*info))
        return Tell(NotifyText(notNow));
    // Any skill of the employee will do, not just the one selected in the list, provided that its
    // kind fits and its level is high enough.
    if (std::ranges::none_of(worker->skills, [&](const HouseEmployee::Skill& skill)
            { return skill.kind == info->GetCraftSkill() && skill.level >= info->GetCraftSkillLevel(); }))
        return Tell(NotifyText(tooLow));
    if (!TakeAllMaterials(materials))
        return;
    const int32_t quantity = materials.GetQuantity();
    ShowItemHelp(kHelpCrafting, 0);
    // The wording depends on whether the typed number is what will be made: 12 typed with a
    // quantity of 10 gives the second text. The answer works on a copy of materials, so choosing
    // something else meanwhile does not alter what was agreed to.
    Ask(texts::Make,
        MessageBoxText(GetControlNumber(count) == quantity ? asTyped : lessThanTyped)
            .With(u"itemname", info->GetName(), u"$CraftUnit", materials.GetUnit(), u"$itemnum", quantity)
            .c_str(),
        [this, asked = materials] { Make(asked); });
}

// One thing at a time.
void CFHouseCraftDlg::Make(CraftMaterials asked)
{
    constexpr int32_t busy = 344;
    const HouseEmployee* const worker = Find();
    if (!worker)
        return;
    // Cooking and all other work are looked up separately, so a cook is held up only by cooking
    // that is under way, and a craftsman only by other work.
    if (House().FindCraft(GetJobTypeOfJobKind(worker->shownKind) == HouseJob::Cook))
        return Tell(NotifyText(busy));
    if (!AreStillThere(asked))
        return;
    auto request = asked.MakeRequest<HouseCraftRequest>(CraftRequest::MakeInHouse);
    request.SetEmployee(employee);
    Send(GAMEMSG_REQUEST_TGAMEMSG, request);
}
