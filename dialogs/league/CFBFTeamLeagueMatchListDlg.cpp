/*
 * Lists the running matches one page at a time, with the server holding the full list. The filter
 * and page buttons go through the pager, which calls AskForPage to send the request. The reply is
 * kept by the client, and FillList then reads it, checks it with the pager and shows the window.
 * Observe turns the chosen row back into a number that counts across all pages.
 */
#include "dialogs/league/CFBFTeamLeagueMatchListDlg.h"

#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/league/cltBFTeamLeagueRecords.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIRadioButton.h"
#include "ui/CDUIStatic.h"
#include "ui/ListColumns.h"

#include <algorithm>

const DialogLayout& CFBFTeamLeagueMatchListDlg::Layout() const
{
    using D = CFBFTeamLeagueMatchListDlg;
    static constexpr const char16_t* filters[] = { u"all", u"one", u"three" };
    static constexpr ListColumn columns[] = { { 70, kLineCentre, InterfaceText(4796) },
        { 70, kLineCentre, InterfaceText(4797) }, { 110, kLineCentre, InterfaceText(4798) },
        { 30, kLineCentre, texts::Versus }, { 70, kLineCentre, InterfaceText(4797) },
        { 110, kLineCentre, InterfaceText(4798) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(12912, u"statictext_title", kLineLeft),
        Unnamed<CDUIStatic>(12913, u"statictext_subtitle"),
        Bind<&D::matches>(12914, u"listbox_fight", Columns(columns), HeaderColour{ 0xFFD7ACEC }, kBar275),
        Unnamed<CDUIButton>(12915, u"button_renew", Click<&D::Renew>),
        Unnamed<CDUIButton>(12916, u"button_move", kHidden),
        PageButton<&D::pager, -1, &D::AskForPage>(12917, u"button_prev"),
        PageButton<&D::pager, +1, &D::AskForPage>(12918, u"button_next"),
        PageText<&D::pager>(12919, u"statictext_page"),
        Unnamed<CDUIButton>(12920, u"button_observe", Click<&D::Observe>),
        Unnamed<CDUIButton>(12921, u"button_close", Click<&D::CloseDialog>),
        Bind<&D::filters>(12922, u"radiobutton_%s", Each{ filters }, Click<&D::Filter>),
        On<&D::CloseDialog>(kCloseButton),
    };
    // Made hidden: the window appears only when FillList has a page to show.
    static constexpr DialogLayout layout = { .file = u"Dui/Data/BFTeamLeague/DLG_BFTeamLeagueMatchList.ddf",
        .dialog = u"dialog_BFTMatchList",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true,
        .until = Moment::Fight };
    return layout;
}
REGISTER_DIALOG(CFBFTeamLeagueMatchListDlg, CFBFTeamLeagueMatchListDlg::kId);

void CFBFTeamLeagueMatchListDlg::FillList()
{
    constexpr Color colour = 0xFFD7ACEC;
    const TeamLeagueMatches& told = pclClient->GetTeamLeagueData().GetMatchList();
    constexpr int32_t perPage = TeamLeagueMatches::kRows;
    // The server counts pages from 1, the pager from 0. A page that the pager does not accept
    // leaves the list as it is.
    if (!pager.Arrived(told.page - 1, Pager::CountPages(told.total, perPage)))
        return;
    // The checked button follows the list that arrived, not the last click. The order of the
    // buttons is therefore also the filter's number in the request: 0 all, 1 one, 2 three.
    for (size_t i = 0; i < filters.size(); i++)
        filters[i]->SetChecked(int32_t(i) == pager.GetList());
    matches->RemoveAllItems();
    for (int32_t i = 0; i < perPage; i++)
    {
        const BFTeamMatchEntry& match = told.matches[i];
        // A page may be partly filled; entries lacking a name or a positive value on either side
        // are skipped.
        if (match.first.empty() || match.second.empty() || match.firstValue < 1 || match.secondValue < 1)
            continue;
        CDUIListBoxItem row;
        // The row keeps its index within the page, because skipped entries make the row's own
        // position differ from it. Modes count from 0, so mode 2 reads "3 VS 3".
        row.SetColumnTextAndValue(0, Format(u"%d VS %d", match.mode + 1, match.mode + 1).c_str(), i);
        // Column 3 gets no text; it only carries the "versus" of the header.
        row.SetColumnText(1, Format(u"%d", match.firstValue));
        row.SetColumnText(2, match.first);
        row.SetColumnText(4, Format(u"%d", match.secondValue));
        row.SetColumnText(5, match.second);
        row.SetColor(colour);
        matches->AddItem(row);
    }
    SetVisible(true);
}

void CFBFTeamLeagueMatchListDlg::AskForPage(int32_t wanted)
{
    // The reverse of the step in FillList: page 0 of the pager is requested as page 1.
    Send(GAMEMSG_REQUEST_BFTEAMLEAGUE_MATCHLIST,
        TeamLeagueMatchesRequest{ .filter = uint8_t(pager.GetList()), .page = wanted + 1 });
}

void CFBFTeamLeagueMatchListDlg::Observe()
{
    // Without a selection there is no row, and the player is asked to choose a fight.
    if (const CDUIListBoxItem* const row = matches->GetItem(matches->GetSelectedIndex()))
        Send(GAMEMSG_REQUEST_BFTEAMLEAGUE_OBSERVE,
            int32_t(row->columns[0].userValue) + TeamLeagueMatches::kRows * pager.GetPage());
    else
        Tell(texts::ChooseFight);
}
