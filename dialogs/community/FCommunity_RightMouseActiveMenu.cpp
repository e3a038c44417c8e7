/*
 * Shows a pop-up menu for one person at the mouse and carries out the entry that is clicked. Open
 * stores the person and decides which buttons are visible and enabled; a click reaches Choose,
 * which passes it to Run and closes the menu when Run returns true. Run uses the person and name
 * from the last Open, so Open has to come before any choice.
 */
#include "dialogs/community/FCommunity_RightMouseActiveMenu.h"

#include "dialogs/community/CFCommunityListDlg.h"
#include "dialogs/community/CFFriendMemoDlg.h"
#include "dialogs/community/CFInstructInfoDlg.h"
#include "dialogs/community/CFPostOfficeBaseDlg.h"
#include "dialogs/map/TravelRules.h"
#include "game/char/HomeServers.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "game/housing/cltHousingManagerClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& FCommunity_RightMouseActiveMenu::Layout() const
{
    using D = FCommunity_RightMouseActiveMenu;
    // Listed in the order of Entry, because Open finds the buttons by Entry and Choose casts the
    // clicked index to it. The five buttons start at control 3369, so the highlight follows at
    // 3374.
    static constexpr const char16_t* names[] = { u"instruct", u"party", u"housing", u"postoffice", u"friendmemo" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::buttons>(3369, u"button_%s", Each{ names }, Click<&D::Choose>),
        Bind<&D::highlight>(3374, u"imagestatic_selmenu", kHidden | kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/RightMouseMenu/DLG_RightMouseActiveMenu.ddf",
        .dialog = u"dialog_communityrightmenu",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1'000,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(FCommunity_RightMouseActiveMenu, FCommunity_RightMouseActiveMenu::kId);

// Hands the bound buttons to the list inherited from PopUpMenu.
void FCommunity_RightMouseActiveMenu::OnCreate() { entries.assign(buttons.begin(), buttons.end()); }

void FCommunity_RightMouseActiveMenu::Open(
    const FullPersonId& newWho, std::u16string_view newName, bool full, bool memo)
{
    // Both are kept as copies, since the click that needs them comes after this call has returned.
    who = newWho;
    name = newName;
    isThere = full;
    const cltCharClient* const self = FindOwnChar();
    buttons[kInstruct]->SetVisible(full);
    buttons[kParty]->SetVisible(full);
    buttons[kHouse]->SetVisible(!IsSwitchedOff(LIMIT_HOUSING));
    // These name him by his number on the own server.
    const bool isNear = !IsOtherServer(who.GetServer());
    buttons[kParty]->SetEnabled(isNear);
    buttons[kHouse]->SetEnabled(isNear);
    // A letter also needs the own character, and is refused while he stands on a map with the
    // flag.
    buttons[kLetter]->SetEnabled(isNear && self && !self->IsOnMapWithFlag());
    buttons[kMemo]->SetVisible(memo);
    OpenAt(pclClient->GetMousePos(), { .step = { 0, 20 }, .border = 40 });
}

void FCommunity_RightMouseActiveMenu::Choose(int32_t entry)
{
    if (Run(Entry(entry)))
        CloseDialog();
}

bool FCommunity_RightMouseActiveMenu::Run(Entry entry)
{
    const cltCharClient* const self = FindOwnChar();
    // Without an own character no entry can work, so the menu closes with nothing done.
    if (!self)
        return true;
    // Covers kInstruct, kParty and kHouse, which come first in Entry; letters and memos pass.
    // Moving an entry in the enum changes what is held back here.
    if (entry <= kHouse && IsHeldHere())
        return false;
    // On the player's own entry, visiting the house is the one choice that does something.
    if (IsOwnPerson(who) && entry != kHouse)
        return true;
    switch (entry)
    {
        case kInstruct:
            if (auto* const lesson = pclClient->GetOrOpenDialog<CFInstructInfoDlg>())
                lesson->Open({}, who);
            return true;
        case kParty: InviteToParty({}, NumberHere(who)); return true;
        case kHouse: pclClient->GetHousingManager().VisitAcquaintance(NumberHere(who)); return true;
        // A letter goes by name and server, not by the number that party and house use.
        case kLetter:
            if (auto* const post = pclClient->GetOrOpenDialog<CFPostOfficeBaseDlg>())
                post->OpenForName(name.c_str(), who.GetServer());
            return true;
        default: NoteMemo(); return true;
    }
}

void FCommunity_RightMouseActiveMenu::NoteMemo()
{
    auto* const memo = pclClient->GetOrOpenDialog<CFFriendMemoDlg>();
    if (!memo)
        return;
    // Puts the memo to the left of the community list, but not beyond the screen edge: a list at x
    // 150 and a memo 200 wide give -50, which becomes 0.
    if (const auto* const community = pclClient->GetDialog<CFCommunityListDlg>())
        memo->SetPosition(std::max(community->GetX() - memo->GetWidth(), 0), community->GetY());
    else
        memo->CentreOnScreen();
    memo->SetTarget(who);
    memo->Show();
}
