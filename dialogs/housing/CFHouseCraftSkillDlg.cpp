/*
 * Lets the player pick the craft skills that an employee is to learn and sends the whole choice at
 * once. ShowFor puts the skills he already has at the front of chosen, and known counts them;
 * AddSkill and RemoveSkill change only the places behind them. Filled places come before empty
 * ones, and all share one category, on which the lists and Commit rely. After each change
 * FillSkills and ShowChoices must both run, because a skill moves from one list to the other.
 */
#include "dialogs/housing/CFHouseCraftSkillDlg.h"

#include "dialogs/housing/CFHouseEmployeeDlg.h"
#include "dialogs/housing/EmployeeHead.h"
#include "dialogs/menu/HelpButton.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/housing/HouseJobs.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"

#include <algorithm>

// The last category and the only one for cooks; craftsmen get 0 to 7.
static constexpr int32_t kFood = 8;

const DialogLayout& CFHouseCraftSkillDlg::Layout() const
{
    using D = CFHouseCraftSkillDlg;
    static constexpr ListColumn kCategory[] = { { 140, DT_VCENTER, InterfaceText(3342) } };
    static constexpr ListColumn kSkill[] = { { 140, DT_VCENTER, InterfaceText(3343) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(7775, u"imagestatic_BG1", kNoMouse),
        Unnamed<CDUIImageStatic>(7776, u"imagestatic_BG2", kNoMouse),
        Unnamed<CDUIImageStatic>(7770, u"imagestatic_StatLampBG", kNoMouse),
        Bind<&D::energy>(7771, u"imagestatic_StatLampBar", kNoMouse),
        Bind<&D::gauge>(7772, u"imagestatic_StatLampSkin"),
        Unnamed<CDUIButton>(7784, u"button_Help", Help<198>),
        Unnamed<CDUIStatic>(7773, u"statictext_title"),
        Bind<&D::name>(7774, u"colorstatic_employeename"),
        Unnamed<CDUIStatic>(7777, u"statictext_subtitle1"),
        Bind<&D::categories>(7778, u"listbox_list01", Columns(kCategory), Change<&D::FillSkills>),
        Bind<&D::skills>(7779, u"listbox_list02", Columns(kSkill), DoubleClick<&D::AddSkill>),
        Unnamed<CDUIStatic>(7780, u"statictext_subtitle2"),
        Bind<&D::category>(7781, u"listbox_list03", Columns(kCategory)),
        Bind<&D::choices>(7782, u"listbox_list04", Columns(kSkill)),
        Unnamed<CDUIColorStatic>(7783, u"colorstatic_explain", InterfaceText(3347)),
        Unnamed<CDUIButton>(7785, u"button_getskill", Click<&D::AddSkill>),
        Unnamed<CDUIButton>(7786, u"button_cancel", Click<&D::RemoveSkill>),
        Unnamed<CDUIButton>(7787, u"button_ok", Click<&D::Commit>),
        Unnamed<CDUIButton>(7788, u"button_back", Click<&D::GoBack>),
        On<&D::EndTalk>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseCraft/DLG_HouseCraftSkill.ddf",
        .dialog = u"dialog_housecraftskill",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseCraftSkillDlg, CFHouseCraftSkillDlg::kId);

// Depends on chosen.employee, so that has to be set before the first call.
const HouseEmployee* CFHouseCraftSkillDlg::Find() const { return FindEmployeeAtWork(chosen.employee); }

void CFHouseCraftSkillDlg::ShowFor(int64_t employee)
{
    // Starting afresh drops whatever was picked for the employee shown before.
    chosen = { .employee = employee };
    known = 0;
    const HouseEmployee* const worker = Find();
    if (!worker)
        return CloseDialog();
    // Skills with a level fill the places from the front, up to kChoices. With two such skills
    // known is 2, and the first free place is 2.
    for (const HouseEmployee::Skill& skill : worker->skills)
        if (skill.level && known < kChoices)
            chosen.choices[known++] = { GetCraftCategory(skill.kind), skill.kind };
    Refresh();
    FillCategories();
    SetPosition(pclClient->GetScreenWidth() - GetWidth() - 120, 50);
    KeepOnScreen();
    Show();
    if (auto* const talk = pclClient->GetDialog<CFHouseEmployeeDlg>())
        talk->StepAside();
}

void CFHouseCraftSkillDlg::Refresh()
{
    if (const HouseEmployee* const worker = Find())
        ShowEmployeeHead(*worker, *name, *energy, *gauge);
}

// Closes this window and ends the talk as soon as the employee is no longer found at work.
void CFHouseCraftSkillDlg::Action()
{
    if (!Find())
        EndTalk();
}

void CFHouseCraftSkillDlg::EndTalk()
{
    if (auto* const talk = pclClient->GetDialog<CFHouseEmployeeDlg>())
        talk->End();
    CloseDialog();
}

// Unlike EndTalk, this opens the talk window if it is not there and carries on with the talk. What
// was picked here is not sent.
void CFHouseCraftSkillDlg::GoBack()
{
    if (auto* const talk = pclClient->GetOrOpenDialog<CFHouseEmployeeDlg>())
        talk->Resume();
    CloseDialog();
}

// --- What can be learned ---------------------------------------------------------------------------------------------

// Cooks learn to cook, craftsmen all else; who knows something already stays with it.
void CFHouseCraftSkillDlg::FillCategories()
{
    categories->RemoveAllItems();
    // The result of Find is used unchecked, so call this only while the employee is at work, as
    // ShowFor does.
    const HouseJob job = GetJobTypeOfJobKind(Find()->shownKind);
    for (int32_t i = 0; i <= kFood; i++)
        if ((job == HouseJob::Cook && i == kFood) || (job == HouseJob::Artisan && i != kFood))
            if (!known || chosen.choices[0].category == i)
            {
                CDUIListBoxItem row;
                row.SetColumnTextAndValue(0, GetCraftCategoryName(i), i);
                categories->AddItem(row);
            }
    categories->SetSelectedIndex(categories->GetCount() ? 0 : -1);
    FillSkills();
    ShowChoices();
}

void CFHouseCraftSkillDlg::FillSkills()
{
    skills->RemoveAllItems();
    const int32_t row = categories->GetSelectedIndex();
    if (row < 0)
        return;
    for (const int32_t kind : GetCraftKinds(int32_t(categories->GetItemUserValue(row, 0))))
    {
        const char16_t* const skill = cltSkillManager::GetMakeSkillName(uint8_t(kind));
        // Kinds without a name are left out, and so are those already among the choices, so no
        // skill can be picked twice.
        if (!skill ||
            std::ranges::find(chosen.choices, kind, &HouseCraftSkills::Choice::skill) != std::end(chosen.choices))
            continue;
        CDUIListBoxItem item;
        item.SetColumnTextAndValue(0, skill, kind);
        skills->AddItem(item);
    }
}

void CFHouseCraftSkillDlg::ShowChoices()
{
    constexpr Color kStays = 0xFF777777;
    category->RemoveAllItems();
    choices->RemoveAllItems();
    for (int32_t i = 0; i < kChoices; i++)
    {
        const HouseCraftSkills::Choice& choice = chosen.choices[i];
        if (!choice.skill)
            continue;
        CDUIListBoxItem kind, skill;
        kind.SetColumnText(0, GetCraftCategoryName(choice.category));
        // The row carries its place in chosen.choices, which RemoveSkill needs to tell known
        // skills from new ones.
        skill.SetColumnTextAndValue(0, cltSkillManager::GetMakeSkillName(uint8_t(choice.skill)), i);
        skill.SetColor(i < known ? kStays : 0xFFFFFFFF);
        // One row is enough, since all choices belong to the same category.
        if (!category->GetCount())
            category->AddItem(kind);
        choices->AddItem(skill);
    }
}

// --- The choice ------------------------------------------------------------------------------------------------------

void CFHouseCraftSkillDlg::AddSkill()
{
    const int32_t kind = categories->GetSelectedIndex(), skill = skills->GetSelectedIndex();
    if (kind < 0 || skill < 0)
        return;
    const auto wanted = int32_t(categories->GetItemUserValue(kind, 0));
    // Skill 0 marks a free place, and the first one found is right behind the filled ones.
    const auto free = std::ranges::find(chosen.choices, 0, &HouseCraftSkills::Choice::skill);
    if (free == std::end(chosen.choices))
        return Tell(NotifyText(1812));
    // The first choice settles the category; a later one from another category is ignored without
    // a message.
    if (free != chosen.choices && chosen.choices[0].category != wanted)
        return;
    *free = { wanted, int32_t(skills->GetItemUserValue(skill, 0)) };
    FillSkills();
    ShowChoices();
}

void CFHouseCraftSkillDlg::RemoveSkill()
{
    const int32_t row = choices->GetSelectedIndex();
    const int32_t place = row < 0 ? -1 : int32_t(choices->GetItemUserValue(row, 0));
    if (place < 0)
        return;
    // Places below known hold what he has already learned and cannot be given up.
    if (place < known)
        return Tell(NotifyText(1809));
    chosen.choices[place] = {};
    // Closes the gap and keeps the order: of A, B, C without B remain A, C and an empty place. The
    // known skills stay in front, because nothing before them is ever emptied.
    std::ranges::stable_partition(chosen.choices, [](const auto& choice) { return choice.skill != 0; });
    FillSkills();
    ShowChoices();
}

void CFHouseCraftSkillDlg::Commit()
{
    // Looking at the first place is enough, because filled places always come first. The request
    // carries the known skills along with the new ones.
    if (!chosen.choices[0].skill)
        return Tell(NotifyText(1615));
    Send(HouseCraftSkills::kRequest, chosen);
}
