/*
 * Shows the player's buffs in three views: sums by category, services that run for a time, and the
 * cafe service. SetView shows the controls of one view and hides the rest, and Action, also run by
 * the timer, refreshes the view in sight. Opening the window or entering the buff view sends a
 * BuffsRequest, and OnBuffInfo redraws the sums when the server has told them. Action also
 * compares the buffs in force with those of the last look, kept in a static that all these windows
 * share, and raises hasNewBuff for whoever takes the flag.
 */
#include "dialogs/mercenary/CFMyBuffInfoDlg.h"

#include "core/Format.h"
#include "dialogs/mercenary/BuffBonuses.h"
#include "dialogs/mercenary/ServiceList.h"
#include "dialogs/notice/CMsgBox3Dlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltBuffKindTable.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/BuffTable.h"
#include "game/common/CommonTexts.h"
#include "net/records/Titles.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ListRefill.h"
#include "ui/TextRefill.h"

#include <algorithm>

static constexpr int32_t kCafeBuff = 5;

const DialogLayout& CFMyBuffInfoDlg::Layout() const
{
    using D = CFMyBuffInfoDlg;
    // The order is shared: these names pick both the buttons and the value texts, and ShowSums
    // turns the same index into a BuffCategory.
    static constexpr const char16_t* categoryNames[] = { u"exp", u"work", u"attack", u"mdef" };
    // Must stay in the order of the View enum, since the index of a button is the view that it
    // opens.
    static constexpr const char16_t* viewNames[] = { u"buff", u"item", u"pcroom" };
    static constexpr ListColumn columns[] = { { 155, kLineLeft, InterfaceText(4842) },
        { 133, kLineLeft, InterfaceText(4843) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(11136, u"statictext_title", texts::Buffs),
        CloseButton(u"button_close", Click<&D::CloseDialog>),
        Bind<&D::backs>(11152, u"imagestatic_child%d", From(1), kNoMouse | kHidden),
        Bind<&D::categories>(11139, u"button_buff%s", Each{ categoryNames }, Click<&D::SetCategory>),
        Bind<&D::views>(11143, u"button_show%s", Each{ viewNames }, Click<&D::SetView>),
        Bind<&D::items>(11137, u"listbox_uselist", Columns(columns), HeaderColour{ 0xFFFF8A18 }),
        Bind<&D::renew>(11146, u"button_renewals", InterfaceText(4844), Click<&D::AskRenewal>),
        Bind<&D::explanation>(11147, u"statictext_buffexplan"),
        Bind<&D::sums>(11148, u"statictext_buff%svalue", Each{ categoryNames }, kLineLeft),
        Bind<&D::cafeIcons>(11155, u"imagestatic_pcroomicon%d", From(1)),
        Bind<&D::inCafe>(11161, u"imagestatic_ispcroom1"),
        Bind<&D::notInCafe>(11162, u"imagestatic_ispcroom2"),
        Bind<&D::cafeTexts>(11163, u"colorstatic_pcroom%d", From(1), kLineLeft),
        Bind<&D::cafeLines>(11166, u"statictext_pcroom%d", From(4), kLineCentre),
        Bind<&D::cafeNote>(11172, u"colorstatic_pcroomable", kLineLeft, InterfaceText(4839)),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/FMyBuffInfoDlg/DLG_FMyBuffInfoDlg.ddf",
        .dialog = u"dialog_mybuffinfo",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = 1000,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFMyBuffInfoDlg, CFMyBuffInfoDlg::kId);

void CFMyBuffInfoDlg::OnCreate()
{
    // The first text and the first line are starting values that ShowCafe replaces; the others
    // stay as set here.
    static constexpr int32_t viewTexts[] = { 4834, 4835, 4836 }, cafeTextIds[] = { 4837, 4840, 4841 },
                             cafeLineIds[] = { 4849, 4850, 5267, 4852, 4853, 4854 };
    for (int32_t i = 0; i < kCategories; i++)
        categories[i]->SetToolTipText(InterfaceText(4884 + i).Get());
    for (int32_t i = 0; i < kViews; i++)
        views[i]->SetText(InterfaceText(viewTexts[i]).Get());
    for (size_t i = 0; i < std::size(cafeTextIds); i++)
        cafeTexts[i]->SetText(InterfaceText(cafeTextIds[i]).Get());
    for (size_t i = 0; i < std::size(cafeLineIds); i++)
        cafeLines[i]->SetText(InterfaceText(cafeLineIds[i]).Get());
    // Outside service area 1 the button is hidden, though ShowCafeService can still open the view.
    views[kCafe]->SetVisible(pclClient->GetServiceArea() == 1);
    items->ShowHeader(true);
    // The view starts as kViews, which is no view at all; this first call hides the controls of
    // the other two and already asks the server for the buffs.
    SetView(kBuffs);
}

void CFMyBuffInfoDlg::Show()
{
    // Asked before the window becomes visible, so calling Show on an open window sends nothing and
    // keeps the chosen category.
    if (!IsVisible())
        AskForBuffs();
    SetVisible(true);
    Action();
}

// Goes back to the first category and shows the sums known so far; the answer to the request comes
// in later through OnBuffInfo.
void CFMyBuffInfoDlg::AskForBuffs()
{
    SetCategory(0);
    Send(BuffsRequest{});
}

void CFMyBuffInfoDlg::ShowCafeService()
{
    constexpr Point place{ 615, 189 };
    Show();
    SetPosition(place.x, place.y);
    // Must follow Show, which refreshes whichever view was open before.
    SetView(kCafe);
}

void CFMyBuffInfoDlg::Hide()
{
    SetVisible(false);
    HideQuestion();
}

// Shared by Hide and OnDestroy, so that an offer to renew does not outlive the window it came
// from. It looks for a box that is already open and does not create one.
void CFMyBuffInfoDlg::HideQuestion()
{
    if (auto* const question = pclClient->GetDialog<CMsgBox3Dlg>())
        question->Hide();
}

void CFMyBuffInfoDlg::SetView(int32_t newView)
{
    view = newView;
    // Generic because the arrays hold different control types; a whole group is shown or hidden by
    // comparing its view with the current one.
    const auto show = [&](auto& controls, int32_t where)
    {
        for (CDUIControl* const control : controls)
            control->SetVisible(view == where);
    };
    SelectButton(views, view);
    for (int32_t i = 0; i < kViews; i++)
        backs[i]->SetVisible(i == view);
    show(categories, kBuffs);
    show(sums, kBuffs);
    explanation->SetVisible(view == kBuffs);
    items->SetVisible(view == kItems);
    renew->SetVisible(view == kItems);
    show(cafeIcons, kCafe);
    show(cafeTexts, kCafe);
    show(cafeLines, kCafe);
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ cafeNote, inCafe, notInCafe })
        control->SetVisible(view == kCafe);
    // Entering the buff view asks anew and so also returns to the first category.
    if (view == kBuffs)
        AskForBuffs();
    Action();
}

void CFMyBuffInfoDlg::Action()
{
    const uint32_t states = GetBuffsInForce();
    // Picks the bits that are on now and were off at the last look: seen 0101 and now 0110 leave
    // 0010, a new buff. A buff that ends sets nothing, and the flag stays up until it is taken or
    // cleared. The comparison must come before seen is overwritten.
    hasNewBuff |= (states & ~seen) != 0;
    seen = states;
    switch (view)
    {
        case kBuffs: ShowSums(); break;
        case kItems: FillItems(); break;
        case kCafe: ShowCafe(); break;
        default: break;
    }
}

// The other views do not show the sums, and coming back to this one draws them again.
void CFMyBuffInfoDlg::OnBuffInfo()
{
    if (view == kBuffs)
        ShowSums();
}

// --- How it adds up --------------------------------------------------------------------------------------------------

void CFMyBuffInfoDlg::SetCategory(int32_t newCategory)
{
    category = newCategory;
    explanation->SetText(u" "); // back to its first line
    ShowSums();
}

// All four percentages are renewed, but the explanation belongs to the chosen category alone.
void CFMyBuffInfoDlg::ShowSums()
{
    SelectButton(categories, category);
    for (int32_t i = 0; i < kCategories; i++)
    {
        const BuffSum sum = SumBuffs(BuffCategory(i));
        sums[i]->SetText(Format(u"%d%%", sum.percent));
        if (i == category)
            RefillText(*explanation, sum.explanation); // the times in it run on
    }
}

// --- What works for a time -------------------------------------------------------------------------------------------

void CFMyBuffInfoDlg::FillItems()
{
    constexpr Color rest = 0xFFFFCA05;
    // Has a name so that it lives until the method ends, around all the lines added below.
    const ListRefill refill(*items, 1);
    for (const RunningService& service : ListServices())
    {
        CDUIListBoxItem line;
        line.SetColumnText(0, service.name);
        // The buff number rides along as the value of this column, where AskRenewal reads it to
        // know what to renew.
        line.SetColumnTextAndValue(1, service.rest, service.buff);
        line.SetColumnColor(1, rest);
        items->AddItem(line);
    }
}

void CFMyBuffInfoDlg::AskRenewal()
{
    const CDUIListBoxItem* const line = items->GetSelectedItem();
    if (!line || !MayRenewService(int32_t(line->columns[1].userValue)))
        return;
    if (auto* const question = pclClient->GetOrOpenDialog<CMsgBox3Dlg>())
    {
        // Sets the question to the left of the window with the lower edges level: a window at 600,
        // 100 that is 400 high puts a box of 250 by 150 at 350, 350.
        question->SetPosition(GetX() - question->GetWidth(), GetY() + GetHeight() - question->GetHeight());
        question->ShowOfferOf(int32_t(line->columns[1].userValue));
    }
}

// --- Played in a cafe ------------------------------------------------------------------------------------------------

void CFMyBuffInfoDlg::ShowCafe()
{
    constexpr int32_t kExp = 4849, kNoExp = 7150, kIn = 4838, kOut = 4837;
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!person)
        return;
    const int32_t service = person->GetBuffSubKind();
    // The entry counts from 100, so 120 is shown as 20 more.
    const int32_t more = pclClient->GetBuffSubRecords().FormatEntry(service, pclClient->GetServerTime()) - 100;
    // This line goes by the cafe buff itself, while the pictures and the text below go by the
    // service number, so the two can differ.
    cafeLines[0]->SetText(person->HasBuff(kCafeBuff) ? InterfaceText(kExp).WithValues(more)
                                                     : std::u16string(InterfaceText(kNoExp).Get()));
    inCafe->SetVisible(service > 0);
    notInCafe->SetVisible(service <= 0);
    cafeTexts[0]->SetText(InterfaceText(service > 0 ? kIn : kOut).Get());
}
