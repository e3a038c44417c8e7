#include "dialogs/community/CFCommunityListDlg.h"

#include "client/cltClient.h"
#include "client/msg/KeptMsg.h"
#include "dialogs/community/CFCommunityClassMate2Dlg.h"
#include "dialogs/community/CFCommunityFriendDlg.h"
#include "dialogs/world/CFShortCutMenuDlg.h"
#include "game/char/Lookups.h"
#include "net/GameMsg.h"
#include "net/records/Greeting.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

static constexpr int32_t kFriendButton = 6; // of the main menu

const DialogLayout& CFCommunityListDlg::Layout() const
{
    using D = CFCommunityListDlg;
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

void CFCommunityListDlg::OnCreate()
{
    friends = CreateChild<CFCommunityFriendDlg>();
    classMates = CreateChild<CFCommunityClassMate2Dlg>();
    for (CDialogInterface* const page :
        { static_cast<CDialogInterface*>(friends), static_cast<CDialogInterface*>(classMates) })
    {
        page->SetPosition(pagePlace->GetX(), pagePlace->GetY());
        page->Hide();
    }
    const auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>();
    if (int32_t x, y; menu && menu->GetButtonPos(kFriendButton, x, y))
        SetPosition(x - GetWidth(), y);
    KeepOnScreen();
    UpdateTabs();
}

void CFCommunityListDlg::Show()
{
    if (!FindCharacter(1))
        return CloseDialog();
    SetVisible(true);
    SelectPage(kFriends);
}

void CFCommunityListDlg::Hide()
{
    friends->Hide();
    classMates->Hide();
    SetVisible(false);
}

void CFCommunityListDlg::CloseWindow()
{
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RunButtonStep(kFriendButton, false);
    Hide();
}

// Guild and nation have windows of their own in this edition, and nobody is shown the newcomers.
void CFCommunityListDlg::UpdateTabs()
{
    int32_t x = tabs[kFriends]->GetX();
    for (int32_t page = 0; page < kPages; page++)
    {
        CDUIButton& tab = *tabs[size_t(page)];
        tab.SetVisible(page == kFriends || page == kClassMates);
        if (!tab.GetVisible())
            continue;
        tab.SetLocation(x, tab.GetY());
        x += tab.GetWidth() + 2;
    }
}

void CFCommunityListDlg::SelectPage(int32_t page)
{
    SelectButton(tabs, page);
    if (page == kClassMates)
    {
        friends->Hide();
        classMates->Show();
    }
    else
    {
        classMates->Hide();
        friends->Show();
    }
}

void CFCommunityListDlg::Action() { friends->Action(); }

// The answers about many people come as one message each.
void CFCommunityListDlg::Refresh()
{
    friends->RefreshList();
    if (const cltMsg* const list = FindKeptMsg(GAMEMSG_RESPONSE_CLASSMATE2INFO))
        classMates->SetList(*list);
}

void CFCommunityListDlg::SetGreeting(int16_t kind, const char16_t* name, const char16_t* words, int32_t row)
{
    if (kind == Greeting::kForFriends)
        friends->SetGreeting(name, words, row);
    else if (kind == Greeting::kForClassMates)
        classMates->SetGreeting(name, words, row);
}

void CFCommunityListDlg::RequestClassMateGreetings() { classMates->AskForList(); }
