/*
 * Holds the five acquaintance pages as child dialogs and shows one at a time under a row of tabs.
 * SelectPage hides the others and calls Show on the wanted one, which fetches or rebuilds its own
 * content. UpdateTabs decides which tabs exist for this player, and Action repeats that check and
 * falls back to the friends when no page is left open. News from outside comes in through Refresh
 * and SetGreeting, which hand it to the page concerned.
 */
#include "dialogs/community/CFCommunityListDlg.h"

#include "dialogs/community/CFCommunityClassMate2Dlg.h"
#include "dialogs/community/CFCommunityFriendDlg.h"
#include "dialogs/community/CFCommunityGuildDlg.h"
#include "dialogs/community/CFCommunityNationDlg.h"
#include "dialogs/community/CFCommunityNewbieDlg.h"
#include "dialogs/community/NationLists.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/KeptMsg.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "game/community/NGuildManager_Client.h"
#include "net/GameMsg.h"
#include "net/records/Greeting.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>

const DialogLayout& CFCommunityListDlg::Layout() const
{
    using D = CFCommunityListDlg;
    // The order must be that of Page and GetPages, because a tab's index is used as the page
    // number.
    static constexpr const char16_t* names[] = { u"friend", u"guild", u"nation", u"classmate2", u"newbie" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::tabs>(3315, u"button_%s", Each{ names }, Click<&D::SelectPage>),
        Unnamed<CDUIStatic>(3323, u"statictext_title", kLineLeft),
        Bind<&D::pagePlace>(3324, u"statictext_childdlg"),
        On<&D::CloseWindow>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CommunityList/DLG_CommunityList_new.ddf",
        .dialog = u"dialog_CommunityList",
        .controls = controls,
        .actionMs = 200,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFCommunityListDlg, CFCommunityListDlg::kId);

std::array<CDialogInterface*, CFCommunityListDlg::kPages> CFCommunityListDlg::GetPages() const
{
    return { friends, guild, nation, classMates, newbies };
}

// The pages are made before UpdateTabs, which asks the nation page whether it is visible.
void CFCommunityListDlg::OnCreate()
{
    friends = CreateChild<CFCommunityFriendDlg>();
    guild = CreateChild<CFCommunityGuildDlg>();
    nation = CreateChild<CFCommunityNationDlg>();
    classMates = CreateChild<CFCommunityClassMate2Dlg>();
    newbies = CreateChild<CFCommunityNewbieDlg>();
    for (CDialogInterface* const page : GetPages())
        if (page)
        {
            page->SetPosition(pagePlace->GetX(), pagePlace->GetY());
            page->Hide();
        }
    const auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>();
    // x and y are read only after GetButtonPos has succeeded. The window then ends where the
    // button begins: a button at 900 and a width of 380 put it at 520. KeepOnScreen afterwards
    // corrects a place outside the screen.
    if (int32_t x, y; menu && menu->GetButtonPos(kFriendsButton, x, y))
        SetPosition(x - GetWidth(), y);
    KeepOnScreen();
    UpdateTabs();
}

void CFCommunityListDlg::Show()
{
    // Without a character there is nobody whose acquaintances could be listed, so the window
    // closes instead of opening empty.
    if (!FindOwnChar())
        return CloseDialog();
    SetVisible(true);
    UpdateTabs();
    SelectPage(kFriends);
}

void CFCommunityListDlg::Hide()
{
    // The pages are hidden through their own Hide, as that of the friends also resets its pager.
    for (CDialogInterface* const page : GetPages())
        if (page)
            page->Hide();
    SetVisible(false);
}

void CFCommunityListDlg::CloseWindow()
{
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RunButtonStep(kFriendsButton, false);
    // Hidden and not closed, so the pages and their contents remain for the next Show.
    Hide();
}

// Who has no guild has no page for it, nor one for its nation; the newcomers are not offered.
void CFCommunityListDlg::UpdateTabs()
{
    const bool hasGuild = FindOwnGuild() != nullptr;
    const bool hasNation = hasGuild && OwnNation().id && !IsSwitchedOff(LIMIT_NATIONINFO);
    // In the order of Page. The guild is a condition of the nation, so a nation tab never appears
    // without a guild tab.
    const bool shown[kPages] = { true, hasGuild, hasNation, true, false };
    const auto count = int32_t(std::ranges::count(shown, true));
    // Comparing the count is enough because each count stands for one set of tabs: 2 without a
    // guild, 3 with a guild, 4 with a nation as well. A further tab with a condition of its own
    // would break this. As tabCount starts at 0, the first call lays out the tabs in any case.
    if (std::exchange(tabCount, count) == count)
        return;
    const int32_t left = tabs[kFriends]->GetX(), width = tabs[kFriends]->GetWidth();
    int32_t place = 0;
    for (size_t page = 0; page < kPages; page++)
    {
        tabs[page]->SetVisible(shown[page]);
        // Only shown tabs take a place, so no gap is left. With the first tab at 10 and a width of
        // 60, the classmates stand at 130 without a nation and at 190 with one. The friends' tab
        // is at place 0 and keeps its position, so repeated calls do not shift the row.
        if (shown[page])
            tabs[page]->SetLocation(left + place++ * width, tabs[page]->GetY());
    }
    // The tab of the open page has just gone, so the page must go too.
    if (!hasNation && nation->IsVisible())
        SelectPage(kFriends);
}

// A number out of range or a page that was not created is ignored. Whether the tab is shown is not
// checked. Choosing the page that is already open runs its Show again without a Hide before it.
void CFCommunityListDlg::SelectPage(int32_t wanted)
{
    const auto pages = GetPages();
    if (wanted < 0 || wanted >= kPages || !pages[size_t(wanted)])
        return;
    SelectButton(tabs, wanted);
    for (CDialogInterface* const page : pages)
        if (page && page != pages[size_t(wanted)])
            page->Hide();
    pages[size_t(wanted)]->Show();
}

void CFCommunityListDlg::Action()
{
    UpdateTabs();
    const auto isShown = [](const CDialogInterface* page) { return page && page->IsVisible(); };
    if (IsVisible() && std::ranges::none_of(GetPages(), isShown)) // he is no longer in the guild
        SelectPage(kFriends);
    // Passed on to the friends' page even while another page is open.
    friends->Action();
}

void CFCommunityListDlg::RefreshFriends() { friends->RefreshList(); }

void CFCommunityListDlg::RefreshNation()
{
    // A hidden page needs nothing, since its Show refreshes it.
    if (nation->IsVisible())
        nation->Refresh();
}

// The answers about many people come as one message each.
void CFCommunityListDlg::Refresh()
{
    // The friends are refreshed even while hidden; the guild and nation pages only when visible,
    // as they catch up in Show.
    friends->RefreshList();
    if (guild->IsVisible())
        guild->Refresh();
    RefreshNation();
    if (const cltMsg* const list = FindKeptMsg(GAMEMSG_RESPONSE_CLASSMATE2INFO))
        classMates->SetList(*list);
    // The kept list of newcomers is looked for only while their page is open; that of the
    // classmates is handed over in any case.
    if (const cltMsg* const list = newbies->IsVisible() ? FindKeptMsg(GAMEMSG_RESPONSE_NEWBIELIST) : nullptr)
        newbies->SetList(*list);
}

// The kind says which page asked, and the row counts within that page's list. A kind not named
// here is dropped.
void CFCommunityListDlg::SetGreeting(int16_t kind, const char16_t* name, const char16_t* words, int32_t row)
{
    if (kind == Greeting::kForFriends)
        friends->SetGreeting(name, words, row);
    else if (kind == Greeting::kForGuild)
        guild->SetGreeting(name, words, row);
    else if (kind == Greeting::kForClassMates)
        classMates->SetGreeting(name, words, row);
    else if (kind == Greeting::kForNation)
        nation->SetGreeting(name, words, row);
    else if (kind == Greeting::kForNewbies)
        newbies->SetGreeting(name, words, row);
}

void CFCommunityListDlg::RequestClassMateGreetings() { classMates->AskForOwnGreeting(); }
