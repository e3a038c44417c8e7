/*
 * Lets the player choose who begins to work in his house and who returns to the squad, on two
 * pages with a list each. The squad list is read from local data and refreshed by Action, while
 * the employee list is requested by SetPage and filled when FillEmployeeList gets the answer.
 * Change checks the selection and hands it to CFHouseChangeSolConfirmDlg, which asks and sends.
 * Show and Hide also switch the talk mode of the screen on and off, so they have to stay paired.
 */
#include "dialogs/housing/CFHouseChangeSolDlg.h"

#include "core/Format.h"
#include "dialogs/housing/CFHouseChangeSolConfirmDlg.h"
#include "dialogs/menu/HelpButton.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/housing/HouseJobs.h"
#include "game/housing/cltHousingManagerClient.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ControlFillers.h"
#include "ui/ListRefill.h"

#include <algorithm>

const DialogLayout& CFHouseChangeSolDlg::Layout() const
{
    using D = CFHouseChangeSolDlg;
    static constexpr ListColumn kSols[] = { { 130, DT_VCENTER, InterfaceText(3078) },
        { 105, DT_VCENTER, InterfaceText(3079) }, { 130, DT_VCENTER, InterfaceText(3080) } };
    static constexpr ListColumn kHolders[] = { { 260, DT_VCENTER, InterfaceText(4070) },
        { 105, DT_VCENTER, InterfaceText(4071) } };
    static constexpr const char16_t* kPageNames[] = { u"input", u"output" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(7659, u"statictext_title"),
        Unnamed<CDUIButton>(7664, u"button_help", Help<189>),
        Unnamed<CDUIStatic>(7660, u"statictext_NONAME1", CharInfoText(1713)),
        Bind<&D::caption>(7661, u"statictext_NONAME2"),
        Bind<&D::pages>(7662, u"button_%s", Each{ kPageNames }, Click<&D::SetPage>),
        Bind<&D::explanation>(7665, u"colorstatic_expain"),
        Bind<&D::sols>(7666, u"listbox_changelist1", Columns(kSols)),
        Bind<&D::holders>(7667, u"listbox_changelist2", Columns(kHolders)),
        Bind<&D::change>(7668, u"button_change", Click<&D::Change>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseChangeSolDlg/DLG_HouseChangeSolDlg.ddf",
        .dialog = u"dialog_housechangesoldlg",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseChangeSolDlg, CFHouseChangeSolDlg::kId);

void CFHouseChangeSolDlg::OnCreate()
{
    sols->ShowHeader(true);
    holders->ShowHeader(true);
    SetPosition(pclClient->GetScreenWidth() / 2 - 460, pclClient->GetScreenHeight() / 2 - 200);
    KeepOnScreen();
    pclClient->GetScreenEffect().CloseNpcTalkDialogs(kId);
}

void CFHouseChangeSolDlg::Show()
{
    // A second call while the window is open would start the talk mode again and throw the player
    // back to the first page.
    if (IsVisible())
        return;
    pclClient->GetScreenEffect().SetNpcTalkMode(true, KindIndexHash::FindIndex(u"KIND_ALFREDO"));
    if (const cltPersonInfoChild* const self = FindOwnPerson())
        House().RequestHouseName(0, self->GetPersonId());
    SetPage(0);
    CDialogInterface::Show();
}

void CFHouseChangeSolDlg::Hide()
{
    // Ends the talk mode only if this window was meant to be visible; a repeated Hide must not end
    // a mode that belongs to another dialog.
    if (IsMeantVisible())
        pclClient->GetScreenEffect().SetNpcTalkMode(false);
    CDialogInterface::Hide();
}

// Goes through Hide so that the talk mode does not outlast a window destroyed while open.
void CFHouseChangeSolDlg::OnDestroy() { Hide(); }

// --- The two lists ---------------------------------------------------------------------------------------------------

void CFHouseChangeSolDlg::SetPage(int32_t newPage)
{
    static constexpr struct
    {
        int32_t explanation, caption, button;
    } kTexts[] = { { 3077, 3163, 3081 }, { 4068, 4069, 4072 } };
    // The index of the button is cast straight to JobChange and also selects the texts, so pages,
    // kTexts and the values of the enum must keep the same order.
    page = JobChange(newPage);
    SelectButton(pages, newPage);
    explanation->SetText(InterfaceText(kTexts[newPage].explanation).Get());
    caption->SetText(InterfaceText(kTexts[newPage].caption).Get());
    change->SetText(InterfaceText(kTexts[newPage].button).Get());
    sols->SetVisible(page == JobChange::Begins);
    holders->SetVisible(page == JobChange::Ends);
    change->SetEnabled(page == JobChange::Begins); // else the answer does
    // The squad is known here and can be listed at once. The employees have to be asked for, and
    // until the answer comes the change button stays disabled, since its rows could be out of
    // date.
    if (page == JobChange::Begins)
        FillSolList();
    else
        Send(HouseJobHolder::kRequest, int32_t(0));
}

// The squad may change meanwhile.
void CFHouseChangeSolDlg::Action()
{
    // The employee page is left alone: its rows change only with an answer, and asking on each
    // call would send request after request.
    if (page == JobChange::Begins)
        FillSolList();
}

void CFHouseChangeSolDlg::FillSolList()
{
    constexpr int32_t kWho = 1;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const ListRefill refill(*sols, kWho);
    // Starts at 1 because place 0 is the hero. Without an own person the loop adds no rows.
    for (int32_t place = 1; self && place < cltPersonInfo::kSquad; place++)
    {
        const cltSolInfo* const sol = self->GetSol(place);
        if (!sol || !sol->IsUsed())
            continue;
        CDUIListBoxItem row;
        row.SetColumnText(0, self->GetSolName(place));
        row.SetColumnText(1, Format(u"%d", int32_t(sol->GetLevel())).c_str());
        row.SetColumnText(2, GetCraftJobName(sol->GetKind()));
        // Change reads the place back from value 0. The id in value 1 is the one given to
        // ListRefill, as it stays with the mercenary even if his place changes.
        row.SetUserValue(0, place);
        row.SetUserValue(kWho, sol->GetSolId());
        sols->AddItem(row);
    }
}

void CFHouseChangeSolDlg::FillEmployeeList(std::span<const HouseJobHolder> news)
{
    // Resets all entries first, so that nobody from a longer earlier answer remains behind a
    // shorter new one. The copy stops at the size of the array, however many entries arrive.
    std::ranges::fill(employees, HouseJobHolder());
    std::ranges::copy(news.first(std::min(news.size(), employees.size())), employees.begin());
    holders->RemoveAllItems();
    for (const HouseJobHolder& employee : employees)
    {
        if (employee.jobKind <= 0)
            continue;
        CDUIListBoxItem row;
        const char16_t* const job = GetJobName(int32_t(GetJobTypeOfJobKind(employee.jobKind)));
        row.SetColumnText(0, Format(u"%s %s", job, employee.name).c_str());
        row.SetColumnText(1, FindKindName(employee.kind));
        // Stores the index in employees, not the row, because skipped entries make the two differ:
        // if entries 0 and 2 are used, the second row holds 2. The loop must run by reference for
        // this subtraction to work.
        row.SetUserValue(0, &employee - employees.data());
        holders->AddItem(row);
    }
    change->SetEnabled(true);
}

// --- The change ------------------------------------------------------------------------------------------------------

void CFHouseChangeSolDlg::Change()
{
    const bool begins = page == JobChange::Begins;
    CDUIListBox* const list = begins ? sols : holders;
    const ListBoxSelection chosen = GetListBoxSelection(list);
    const cltCharClient* const self = FindOwnChar();
    if (!chosen.item)
        return Tell(NotifyText(begins ? 1850 : 1851));
    if (!House().OwnsHouse())
        return Tell(NotifyText(JobChangeRequest::kNoHouse));
    if (!self || self->IsInBattle() || self->GetInHouse())
        return;
    // Value 0 means a place in the squad on the first page and an index in employees on the
    // second, so the page decides how it is read.
    const auto value = int32_t(list->GetItemUserValue(chosen.row, 0));
    if (begins)
        ChangeSol(value);
    else
        ChangeEmployee(employees[size_t(value)]);
}

// The refusals that the player can understand come with a message, while an empty place or a slot
// kind from 1 to 4 ends silently. Commit tests life and slot kind once more, as time passes before
// the player confirms.
void CFHouseChangeSolDlg::ChangeSol(int32_t place)
{
    constexpr int32_t kFallen = 1427, kKnowsNoJob = 1447;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltSolInfo* const sol = self ? self->GetSol(place) : nullptr;
    if (!sol || !sol->IsUsed())
        return;
    if (sol->GetLife() <= 0)
        return Tell(NotifyText(kFallen));
    if (!HasCraftJob(sol->GetKind())) // stewards and sweepers come with the house
        return Tell(NotifyText(kKnowsNoJob));
    if (sol->GetSlotKind() >= 1 && sol->GetSlotKind() <= 4)
        return;
    if (auto* const question = pclClient->GetOrOpenDialog<CFHouseChangeSolConfirmDlg>())
        question->AskForSol(place);
}

// No conditions of its own: what applies to both directions was checked in Change.
void CFHouseChangeSolDlg::ChangeEmployee(const HouseJobHolder& employee)
{
    if (auto* const question = pclClient->GetOrOpenDialog<CFHouseChangeSolConfirmDlg>())
        question->AskForEmployee(employee);
}
