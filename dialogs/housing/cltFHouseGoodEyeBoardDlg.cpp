/*
 * Lists houses page by page in one of two orders and lets the player enter one. AskFor sets the
 * headings and hands page and order to the pager, AskForPage sends a request to the server, and
 * SetBoardPage fills the list with the answer if the pager accepts it. Each row carries its house
 * number, which Visit and VisitAny read back and pass to Enter, where the checks common to both
 * are made.
 */
#include "dialogs/housing/cltFHouseGoodEyeBoardDlg.h"

#include "core/Format.h"
#include "core/Random.h"
#include "dialogs/menu/HelpButton.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/housing/cltHousingManagerClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>

const DialogLayout& cltFHouseGoodEyeBoardDlg::Layout() const
{
    using D = cltFHouseGoodEyeBoardDlg;
    // The position is the order's number, as SetOrder receives it: 0 for popularity, 1 for
    // goodeye. The headings and the third column are chosen by the same number.
    static constexpr const char16_t* kOrders[] = { u"popularity", u"goodeye" };
    static constexpr ListColumn kColumns[] = { { 191 }, { 112, kLineCentre }, { 105, kLineCentre } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(7693, u"statictext_title"), Unnamed<CDUIButton>(7710, u"button_help", Help<187>),
        Unnamed<CDUIColorStatic>(7694, u"colorstatic_explain"), Bind<&D::explanation>(7695, u"colorstatic_explain1"),
        Unnamed<CDUIColorStatic>(7696, u"colorstatic_columtitle1", kLineLeft),
        Unnamed<CDUIColorStatic>(7697, u"colorstatic_columtitle2", kLineLeft),
        Bind<&D::column>(7698, u"colorstatic_columtitle3", kLineLeft),
        Bind<&D::orders>(7699, u"button_%s", Each{ kOrders }, Click<&D::SetOrder>),
        Bind<&D::houses>(7701, u"listbox_list", Columns(kColumns)),
        PageButton<&D::pager, -1, &D::AskForPage>(7702, u"button_prev"),
        PageButton<&D::pager, +1, &D::AskForPage>(7703, u"button_next"),
        PageButton<&D::pager, -10, &D::AskForPage>(7704, u"button_prev10"),
        PageButton<&D::pager, +10, &D::AskForPage>(7705, u"button_next10"),
        PageText<&D::pager>(7706, u"statictext_page"), Unnamed<CDUIButton>(7707, u"button_visit", Click<&D::Visit>),
        Unnamed<CDUIButton>(7708, u"button_random", Click<&D::VisitAny>),
        RenewButton<&D::pager>(7709, u"button_refresh"),
        On<&D::Hide>(kCloseButton), // the page stays
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseGoodEyeBoard/DLG_HouseGoodEyeBoardDlg.ddf",
        .dialog = u"dialog_housegoodeyeboard",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(cltFHouseGoodEyeBoardDlg, cltFHouseGoodEyeBoardDlg::kId);

void cltFHouseGoodEyeBoardDlg::OnCreate() { CentreOnScreen(); }

void cltFHouseGoodEyeBoardDlg::Show()
{
    // A window that is already open sends no new request; one that is being opened starts with
    // order 0.
    if (!IsVisible())
        AskFor(0, pager.GetPage());
    CDialogInterface::Show();
}

void cltFHouseGoodEyeBoardDlg::AskForPage(int32_t wanted)
{
    // Pages count from 0 here but from 1 in the message, so the first page is sent as 1. The field
    // is a single byte, which holds wanted pages up to 254.
    Send(HouseBoardRequest{ .page = uint8_t(wanted + 1), .order = uint8_t(pager.GetList()) });
}

void cltFHouseGoodEyeBoardDlg::SetOrder(int32_t order)
{
    // Pressing the order already in use asks for its current page again; changing to the other one
    // starts at its first page.
    AskFor(order, order == pager.GetList() ? pager.GetPage() : 0);
}

void cltFHouseGoodEyeBoardDlg::AskFor(int32_t order, int32_t page)
{
    // The button and headings change at once, while the rows stay as they are until SetBoardPage
    // accepts an answer.
    SelectButton(orders, order);
    column->SetText(InterfaceText(order ? 3984 : 3983).Get());
    explanation->SetText(InterfaceText(order ? 4466 : 4358).Get());
    pager.Ask(page, order);
}

// Shows praise as a graded word and colour instead of the number. The limits are inclusive: 20,000
// still gets text 3977, and 20,001 gets 3976.
static void ShowPraise(CDUIListBoxItem& row, int32_t praise)
{
    static constexpr struct
    {
        int32_t max, text;
        Color color;
    } kGrades[] = { { 0, 3978, 0xFFA1A1A1 }, { 20'000, 3977, 0xFFFFFFFF }, { 80'000, 3976, 0xFFFFFE8A },
        { 200'000, 3975, 0xFFFFFC00 }, { INT32_MAX, 3974, 0xFFFFD200 } };
    // The first limit that is not exceeded wins, so the grades must stay in ascending order.
    // INT32_MAX at the end ensures that one is found, without which the result could not be
    // dereferenced.
    const auto& grade = *std::ranges::find_if(kGrades, [=](const auto& each) { return praise <= each.max; });
    row.SetColumnText(2, InterfaceText(grade.text).Get());
    row.SetColor(grade.color);
}

void cltFHouseGoodEyeBoardDlg::SetBoardPage(const HouseBoard& board)
{
    // When the pager turns the answer down, the rows already shown are kept.
    if (!pager.Arrived(pager.GetWanted(), board.pages))
        return;
    houses->RemoveAllItems();
    for (const HouseBoard::Row& each : board.rows)
    {
        // Rows without a valid house number are left out, so every row in the list can be offered
        // to Enter, also when VisitAny picks one by chance.
        if (each.house <= 0)
            continue;
        CDUIListBoxItem row;
        char16_t name[64]; // houses that the game itself keeps are named by a text's number
        // The temporary string lives until the whole statement ends, so its characters are still
        // there while the column's text is set.
        row.SetColumnTextAndValue(
            0, ResolveTextRef(name, std::size(name), std::u16string(each.name).c_str()), each.house);
        row.SetColumnText(1, cltHousingManagerClient::GetHouseTypeText(each.type));
        // Must follow the same order number as the heading that AskFor sets, or the column would
        // show one thing under the name of the other.
        if (pager.GetList() > 0)
            ShowPraise(row, each.praise);
        else
            row.SetColumnText(2, Format(u"%d", each.popularity));
        houses->AddItem(row);
    }
}

// --- Going there -----------------------------------------------------------------------------------------------------

void cltFHouseGoodEyeBoardDlg::Enter(int32_t house)
{
    constexpr int32_t kChooseOne = 1630;
    const cltCharClient* const self = FindOwnChar();
    // The stage is checked before the house number, so a player on it is told so even if he has
    // chosen nothing.
    if (self && self->GetStatus().Test(cltCharStatus::PopStage))
        return Tell(texts::NotOnStage);
    if (house <= 0)
        return Tell(NotifyText(kChooseOne));
    House().RunHousingMenuAction({ house }, 0, 0, 0);
}

void cltFHouseGoodEyeBoardDlg::Visit()
{
    const int32_t row = houses->GetSelectedIndex();
    // With no row selected 0 is passed on, which Enter answers with the request to choose one.
    Enter(row < 0 ? 0 : int32_t(houses->GetItemUserValue(row, 0)));
}

void cltFHouseGoodEyeBoardDlg::VisitAny()
{
    constexpr int32_t kNoHouses = 1864;
    // Only the page on show is drawn from, not all houses of the board. An empty list has to be
    // caught first, as there would be no row to pick.
    const int32_t count = houses->GetCount();
    if (count < 1)
        return Tell(NotifyText(kNoHouses));
    Enter(int32_t(houses->GetItemUserValue(RandomBelow(count), 0)));
}
