/*
 * Shows the ranking page by page as the server delivers it, and finds players by name. Showing the
 * page, turning it or searching sends a request, and the answer comes in through SetRankingPage,
 * which marks the player searched for. The pager decides which answers are taken and makes
 * searches rest in between; Action wakes it and keeps the search button in step.
 */
#include "dialogs/league/CFLOARankingListDlg.h"

#include "dialogs/league/CFLOAMainBGDlg.h"
#include "dialogs/league/DAVList.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"

#include <algorithm>

const DialogLayout& CFLOARankingListDlg::Layout() const
{
    using D = CFLOARankingListDlg;
    static constexpr auto centred = DT_CENTER | DT_VCENTER;
    static constexpr ListColumn columns[] = { { 67, centred, texts::Number },
        { 48, DT_RIGHT | DT_VCENTER, InterfaceText(6507) }, { 112, centred, InterfaceText(6508) },
        { 190, centred, texts::GuildName } };
    static constexpr const char16_t* sideNames[] = { u"rankinglist", u"rankinfo" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(17167, u"imagestatic_bg", kNoMouse),
        Unnamed<CDUIImageStatic>(17168, u"imagestatic_listbg", kNoMouse),
        PageText<&D::pager>(17169, u"statictext_page"),
        PageButton<&D::pager, -1, &D::AskForPage>(17170, u"button_prev"),
        PageButton<&D::pager, +1, &D::AskForPage>(17171, u"button_next"),
        Bind<&D::list>(17172, u"listbox_observe", Columns(columns)),
        Bind<&D::sides>(17173, u"button_%s", Each{ sideNames }, Click<&D::SwitchSide>),
        Bind<&D::search>(17175, u"button_search", Click<&D::Search>),
        Bind<&D::name>(17176, u"imeedit_name", Enter<&D::Search>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/DAVDlg/DLG_DAVRankingList.ddf",
        .dialog = u"dialog_DAVRankingList",
        .controls = controls,
        .actionMs = 500 };
    return layout;
}

void CFLOARankingListDlg::OnCreate()
{
    constexpr int32_t headerHeight = 44, longestName = 23;
    SetUpDAVList(*list, headerHeight);
    name->SetMaxLength(longestName);
}

void CFLOARankingListDlg::Show()
{
    // Asks for the first page only when the dialog was hidden, so a further click on the open tab
    // sends nothing.
    if (IsVisible())
        return;
    SetVisible(true);
    pager.Ask(0);
}

void CFLOARankingListDlg::Action()
{
    pager.Wake();
    // The button can be up to one tick of 500 ms behind the pager, so Search checks the rest
    // itself.
    search->SetEnabled(!pager.IsResting());
}

// The page travels in one byte, which holds 0 to 255.
void CFLOARankingListDlg::AskForPage(int32_t wanted) { Send(GAMEMSG_REQUEST_DAV_RANKINGLIST, uint8_t(wanted)); }

void CFLOARankingListDlg::Search()
{
    DAVRankSearch wanted;
    wanted.name = name->GetText();
    // Also guards the Enter key, which calls this without the button and so is not held back by
    // its being disabled.
    if (wanted.name.empty() || pager.IsResting())
        return;
    Send(GAMEMSG_REQUEST_DAV_RANKINGLISTBYNAME, wanted);
    pager.Rest();
}

void CFLOARankingListDlg::SwitchSide(int32_t side)
{
    if (auto* const board = pclClient->GetDialog<CFLOAMainBGDlg>())
        board->ShowRanking(side == 0);
}

void CFLOARankingListDlg::SetRankingPage(
    int32_t newPage, int32_t newPages, std::span<const DAVRankEntry> entries, int32_t place)
{
    constexpr int32_t ranks = 0, tiers = 1, ratings = 2, names = 3, rowsAbove = 4, further = 3;
    // An answer the pager turns down leaves the present rows as they are.
    if (!pager.Arrived(newPage, newPages))
        return;
    list->RemoveAllItems();
    int32_t found = -1;
    for (size_t i = 0; i < entries.size(); i++)
    {
        const DAVRankEntry& entry = entries[i];
        // Left out of the list, though it still counts in i, which the search for the place below
        // relies on.
        if (entry.rank < 1 || entry.rating < 0 || entry.tier > kDAVNoTier)
            continue;
        CDUIListBoxItem row;
        row.SetColumnText(ranks, Format(u"%d", entry.rank));
        ShowDAVTier(row, tiers, entry.tier);
        row.SetColumnText(ratings, Format(u"%d", entry.rating));
        row.SetColumnText(names, entry.name);
        // place counts from 1 over the whole ranking and i from 0 on this page. With fifty a page,
        // place 53 on page 1 gives 53 - 51 = 2, the third entry. found takes the row's index
        // instead, which is lower if entries were skipped.
        if (place >= 0 && int32_t(i) == std::max(place - (pager.GetPage() * kDAVRanksOfPage + 1), 0))
            found = list->GetCount();
        list->AddItem(row);
    }
    if (found < 0)
        return;
    list->SetSelectedIndex(found);
    // The first five rows need no scrolling. From the sixth on, the list moves three further from
    // wherever the selection left it.
    if (found > rowsAbove)
        list->SetScrollPos(list->GetScrollPos() + further);
}
