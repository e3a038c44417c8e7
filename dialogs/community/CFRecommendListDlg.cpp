/*
 * Browses the followers of one person page by page, beginning with the player's own. Browse sets
 * whose followers are wanted and asks the pager for the first page, AskForPage sends the request,
 * and Refresh fills the rows from the kept answer. From a selected row the player can go on to
 * that person's followers, or back to his own. Moving the mouse over a row deals with greetings,
 * and a right click opens a menu for that person.
 */
#include "dialogs/community/CFRecommendListDlg.h"

#include "dialogs/community/Recommendations.h"
#include "game/KeptMsg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/records/Recommendation.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/DialogPlaces.h"

#include <algorithm>

// For rows of people online and offline.
static constexpr Color kThere = 0xFFD7ABEC, kAway = 0xFF8A7A90;

const DialogLayout& CFRecommendListDlg::Layout() const
{
    using D = CFRecommendListDlg;
    static constexpr ListColumn columns[] = { { 180, kLineCentre, InterfaceText(5149) },
        { 75, kLineCentre, InterfaceText(5150) }, { 160, kLineCentre, InterfaceText(5151) } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::list>(7150, u"listbox_recommendlist", Columns(columns),
            When<EVENT_DUI_LISTBOX_MOUSEOVER, &D::AskForGreeting>, When<EVENT_DUI_LISTBOX_RBUTTONDOWN, &D::OpenMenu>),
        PageButton<&D::pager, -1, &D::AskForPage>(7151, u"button_prev"),
        PageButton<&D::pager, +1, &D::AskForPage>(7152, u"button_next"),
        PageText<&D::pager>(7153, u"statictext_page"),
        Unnamed<CDUIButton>(7154, u"button_deeprecommendinfo", Click<&D::BrowseChosen>),
        Unnamed<CDUIButton>(7155, u"button_backrecommendinfo", Click<&D::BrowseOwn>),
        Bind<&D::whose>(7156, u"colorstatic_recommendname", kLineLeft),
        Unnamed<CDUIStatic>(7157, u"statictext_etc1", kNoMouse, DT_VCENTER | DT_WORDBREAK),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/RecommendPerson/DLG_RecommendList.ddf",
        .dialog = u"dialog_recommendlist",
        .controls = controls,
        .reopen = Reopen::Closes };
    return layout;
}
REGISTER_DIALOG(CFRecommendListDlg, CFRecommendListDlg::kId);

void CFRecommendListDlg::OnCreate()
{
    ScalePosition(*this);
    list->ShowHeader(true);
    list->SetTextColor(kThere);
    list->EnableItemToolTips(true);
    // Needs both the player's char and his person; if either is lacking, nothing is asked and the
    // list stays empty.
    if (const cltPersonInfoChild* const self = FindOwnChar() ? FindOwnPerson() : nullptr)
        Browse(self->GetPersonId().value, self->GetName());
}

// Both person and name must be set before the pager is asked, since AskForPage reads them for the
// request. The name comes by value, so it outlives the row it was taken from.
void CFRecommendListDlg::Browse(int32_t newPerson, std::u16string newName)
{
    person = newPerson;
    name = std::move(newName);
    whose->SetText(name);
    pager.Ask(0);
}

void CFRecommendListDlg::BrowseChosen()
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    // The first column's value is the person's id, stored by Refresh.
    if (row && row->columns[0].userValue > 0)
        Browse(int32_t(row->columns[0].userValue), row->columns[0].text);
}

void CFRecommendListDlg::BrowseOwn()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    // If his own followers are already shown, the page he is on stays and no request goes out.
    if (self && self->GetPersonId().value != person)
        Browse(self->GetPersonId().value, self->GetName());
}

void CFRecommendListDlg::AskForPage(int32_t wanted)
{
    // The pager counts pages from 0 and the server from 1: the first page is 0 here and goes out
    // as 1. Refresh takes the 1 off again.
    RecommendedRequest request{ .person = person, .page = wanted + 1 };
    request.name = name;
    Send(request);
}

void CFRecommendListDlg::Refresh()
{
    // The answer is looked up among the kept messages. If there is none, or its body cannot be
    // read as a page, the old rows stay.
    const cltMsg* const kept = FindKeptMsg(RecommendedPage::kType);
    const auto page = kept ? kept->Body<RecommendedPage>() : std::nullopt;
    // The pager is told of the page and of how many there are; if it does not accept them, the
    // list is left alone.
    if (!page || !pager.Arrived(page->page - 1, page->pages))
        return;
    list->RemoveAllItems();
    // Greetings are stored by row number, so they would appear on the wrong people once the rows
    // are replaced.
    greetings.Clear();
    for (const RecommendedPage::Row& each : page->rows)
    {
        // A row without a valid id is skipped, so a short page yields fewer rows.
        if (each.person <= 0)
            continue;
        CDUIListBoxItem row;
        row.SetColor(each.isOnline ? kThere : kAway);
        row.SetColumnTextAndValue(0, each.name, each.person);
        // The second column shows the level, but its value holds whether he is online. OpenMenu
        // reads it from there.
        row.SetColumnTextAndValue(1, texts::LevelOf.WithValues(each.level), each.isOnline);
        row.SetColumnText(2, Format(u"%d", each.followers));
        list->AddItem(row);
    }
}

// The right click passes on the id, the name and the online state from the row alone, so no new
// request is needed.
void CFRecommendListDlg::OpenMenu()
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    if (!row || row->columns[0].userValue < 1)
        return;
    if (auto* const menu = pclClient->GetOrOpenDialog<CFRecommendRMenu>())
        menu->Open(int32_t(row->columns[0].userValue), row->columns[0].text, row->columns[1].userValue > 0);
}
