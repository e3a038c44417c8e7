// The helpers that hunt for the player: which of them serve him, how long still, and the switch of each.
#include "core/WindowIds.h"
#include "game/char/Autobot.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/DateTexts.h"
#include "net/GameRequest.h"
#include "present/ShapeRequest.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIListViewItem.h"
#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"
#include "ui/Pager.h"

#include <algorithm>
#include <ranges>
#include <vector>

// ShowPage fills the grid from the table of helpers, Choose picks one cell, and ShowChosen
// describes it. Action repeats the first and the last, so the marks and the time left follow the
// buffs without a click.
class CFAutoBotDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId = kAutoBotWindow;

    const DialogLayout& Layout() const override;
    void Action() override;

private:
    static constexpr int32_t kColumns = 7, kRows = 2;

    void OnCreate() override;
    void ShowPage();
    CDUIImageStatic* GetMark(int32_t row, int32_t column) const;
    void Choose(int32_t row);
    void ShowChosen();
    void Switch();

    CDUIImageStatic *place, *focus;
    CDUIListView* picture;
    CDUIListView* rows[kRows];
    CDUIImageStatic *firstMarks[kColumns], *secondMarks[kColumns]; // over those that are running
    CDUICheckBox* isOn;
    CDUIColorStatic *explanation, *timeLeft;
    Pager pager{ { .format = u"%d/%d" } };
    CharacterView view{ *this };
    std::vector<Autobot> helpers; // in the order of the list
    int32_t chosen = 0;           // buff; 0: none
    int32_t focusPage = -1;       // where the frame stands
};

const DialogLayout& CFAutoBotDlg::Layout() const
{
    using D = CFAutoBotDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14301, u"imagestatic_bg", kNoMouse),
        Unnamed<CDUIStatic>(14302, u"statictext_title", kLineCentre),
        Unnamed<CDUIStatic>(14303, u"statictext_view"),
        Bind<&D::place>(14304, u"imagestatic_view", kNoMouse),
        Bind<&D::isOn>(14305, u"checkbox_register", kDisabled, Click<&D::Switch>),
        Unnamed<CDUIStatic>(14306, u"statictext_register"),
        Bind<&D::rows>(14307, u"listview_autobot%d", From(1), When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::Choose>),
        PageButton<&D::pager, -1, &D::ShowPage>(14310, u"button_prev"),
        PageText<&D::pager>(14311, u"statictext_pagenumber"),
        PageButton<&D::pager, +1, &D::ShowPage>(14312, u"button_next"),
        Unnamed<CDUIStatic>(14313, u"statictext_autobotinfo"),
        Bind<&D::picture>(14314, u"listview_autoboticon"),
        Bind<&D::focus>(14315, u"imagestatic_selectautobot", kNoMouse | kHidden),
        Bind<&D::explanation>(14316, u"colorstatic_autobotinfo"),
        Bind<&D::timeLeft>(14317, u"colorstatic_autobottime"),
        Bind<&D::firstMarks>(14318, u"imagestatic_Registerautobot_1%d", From(1), kNoMouse | kHidden),
        Bind<&D::secondMarks>(14325, u"imagestatic_Registerautobot_2%d", From(1), kNoMouse | kHidden),
        CloseButton(u"button_close", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FAutoBot/DLG_AutoBot.ddf",
        .dialog = u"dialog_AutoBot",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFAutoBotDlg, CFAutoBotDlg::kId);

void CFAutoBotDlg::OnCreate()
{
    for (int32_t row = 0; row < kRows; row++)
        for (int32_t column = 0; column < kColumns; column++)
        {
            // The marks take their place from the cells, moved 2 to the left and 3 up, and lie
            // half transparent over the icons.
            const Rect cell = rows[row]->GetCellRect(column);
            CDUIImageStatic& mark = *GetMark(row, column);
            mark.SetLocation(cell.left - 2, cell.top - 3);
            mark.SetAlpha(0.5f);
        }
    ShowPage();
}

void CFAutoBotDlg::Action()
{
    ShowPage();
    ShowChosen();
}

CDUIImageStatic* CFAutoBotDlg::GetMark(int32_t row, int32_t column) const
{
    // Row 0 has the first marks and any other row the second, so a third row would need an array
    // of its own.
    return row ? secondMarks[column] : firstMarks[column];
}

// The last of the table comes first.
void CFAutoBotDlg::ShowPage()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    // Cleared before the check, so that without a person Choose finds no helper left from before.
    helpers.clear();
    if (!self)
        return;
    // Entries whose buff is 0 are left out, which also keeps 0 free to mean that none is chosen.
    std::ranges::copy_if(pclClient->GetCharManager().GetAutobotTable() | std::views::reverse,
        std::back_inserter(helpers), &Autobot::buff);
    // A page has 14 cells. The count has to be set before First and End are asked below.
    pager.SetCount(int32_t(helpers.size()), kRows * kColumns);
    // The frame belongs to one page only and comes back when that page does.
    focus->SetVisible(pager.page == focusPage);
    for (int32_t i = 0; i < kRows * kColumns; i++)
    {
        CDUIListView& list = *rows[i / kColumns];
        const int32_t column = i % kColumns;
        // When First gives 14, i = 9 is row 1, column 2 and helper 23. Cells past the end of the
        // last page get null and are left empty.
        const Autobot* const helper = pager.First() + i < pager.End() ? &helpers[size_t(pager.First() + i)] : nullptr;
        const bool isRunning = helper && self->HasBuff(helper->buff);
        // The old icon goes first on each pass, so icons don't pile up in a cell and one without a
        // helper ends up bare.
        list.RemoveItem(column);
        GetMark(i / kColumns, column)->SetVisible(isRunning);
        if (!helper)
            continue;
        CDUIListViewItem icon;
        icon.Set(helper->sheet, helper->cell, column, 0, FindKindName(helper->kind), u"");
        icon.displayState = isRunning ? 0 : 1;
        list.AddItem(icon);
    }
}

void CFAutoBotDlg::Choose(int32_t row)
{
    // The list view knows only its column; the row comes with the event. With First at 14, row 1
    // and column 2 give 14 + 7 + 2 = 23, as in ShowPage.
    const int32_t column = rows[row]->GetSelectedIndex();
    const size_t index = size_t(pager.First() + row * kColumns + column);
    if (column < 0 || column >= kColumns)
        return;
    const Rect cell = rows[row]->GetCellRect(column);
    focus->SetLocation(cell.left, cell.top);
    focus->SetVisible(true);
    focusPage = pager.page;
    // The frame has moved to the empty cell by now, but the helper chosen before stays chosen.
    if (index >= helpers.size())
        return;
    const Autobot& helper = helpers[index];
    chosen = helper.buff;
    explanation->SetText(InterfaceText(helper.text).Get());
    CDUIListViewItem icon;
    icon.Set(helper.sheet, helper.cell, 0, 0, FindKindName(helper.kind), u"");
    picture->RemoveAllItems();
    picture->AddItem(icon);
    view.Show(*place, helper.kind, nullptr, kShowAll);
    ShowChosen();
}

void CFAutoBotDlg::ShowChosen()
{
    cltPersonInfoChild* const self = FindOwnPerson();
    // Without a buff entry for the chosen helper the text and the switch stay as they were.
    const BuffEntry* const entry = self && chosen ? self->GetBuffs().GetBuffEntry(chosen) : nullptr;
    if (!entry)
        return;
    char16_t name[256] = {}, rest[128] = {};
    pclClient->GetCharManager().GetBuffKinds().FillBuffListLine(chosen, *self, true, name, rest);
    const PackedTime* const now = pclClient->GetCurDateTime();
    // For this one buff, with a sub kind above 0, the text just filled in is replaced, so this has
    // to come after FillBuffListLine.
    if (now && chosen == BUFF_SEARCHROBOT && self->GetBuffSubKind() > 0) // a part of the premium service
        FormatDurationText(*now, { -1, -1 }, rest, std::size(rest));
    timeLeft->SetText(InterfaceText(4961).WithValues(rest));
    // No current time means not usable, and then the switch is both disabled and unchecked. A buff
    // that is active but suspended leaves it enabled and unchecked, so that it can be turned on
    // again.
    const bool isUsable =
        now && self->GetBuffs().IsBuffActive(*now, chosen, self->GetBuffSubKind(), self->GetLevel(), false);
    isOn->SetEnabled(isUsable);
    isOn->SetChecked(isUsable && !(entry->flags & BuffEntry::Suspended));
}

void CFAutoBotDlg::Switch()
{
    // Two numbers of four bytes each, the buff first; the order is part of the message.
    struct
    {
        int32_t buff, on;
    } request{ chosen, isOn->IsChecked() };
    // Only the request goes out here; ShowChosen later sets the box by the flags of the buff.
    if (FindOwnPerson() && pclClient->GetCharManager().GetBuffKinds().HasFlag(chosen, BuffKind::Suspendable))
        Send(GAMEMSG_REQUEST_SETUSETIMERFUNC, request);
}
