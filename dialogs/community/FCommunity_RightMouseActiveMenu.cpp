#include "dialogs/community/FCommunity_RightMouseActiveMenu.h"

#include "dialogs/community/CFCommunityListDlg.h"
#include "dialogs/community/CFFriendMemoDlg.h"
#include "dialogs/community/CFInstructInfoDlg.h"
#include "dialogs/community/CFPostOfficeBaseDlg.h"
#include "dialogs/map/TravelRules.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/world/cltServerList.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& FCommunity_RightMouseActiveMenu::Layout() const
{
    using D = FCommunity_RightMouseActiveMenu;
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

void FCommunity_RightMouseActiveMenu::OnCreate() { entries.assign(buttons.begin(), buttons.end()); }

void FCommunity_RightMouseActiveMenu::Open(
    PersonId newPersonId, std::u16string_view newName, bool full, bool memo, int32_t newServer)
{
    personId = newPersonId;
    name = newName;
    server = newServer;
    isThere = full;
    const cltCharClient* const self = FindOwnChar();
    buttons[kInstruct]->SetVisible(full);
    buttons[kParty]->SetVisible(full);
    buttons[kHouse]->SetVisible(!IsSwitchedOff(LIMIT_HOUSING));
    // These name him by his number on the own server.
    const bool isNear = !IsOtherServer(server);
    buttons[kParty]->SetEnabled(isNear);
    buttons[kHouse]->SetEnabled(isNear);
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
    if (!self || !FindOwnPerson())
        return true;
    if (entry <= kHouse && IsHeldHere())
        return false;
    if (IsOwnPerson(personId, server) && entry != kHouse)
        return true;
    switch (entry)
    {
        case kInstruct:
            if (auto* const lesson = pclClient->GetOrOpenDialog<CFInstructInfoDlg>())
                lesson->Open({}, personId, server);
            return true;
        case kParty: InviteToParty({}, personId); return true;
        case kHouse:
            if (personId.value > 0)
                pclClient->GetHousingManager().RunHousingMenuAction(personId, 0, 0, 0);
            return true;
        case kLetter:
            if (auto* const post = pclClient->GetOrOpenDialog<CFPostOfficeBaseDlg>())
                post->OpenForName(name.c_str(), server);
            return true;
        default: NoteMemo(); return true;
    }
}

void FCommunity_RightMouseActiveMenu::NoteMemo()
{
    auto* const memo = pclClient->GetOrOpenDialog<CFFriendMemoDlg>();
    if (!memo)
        return;
    if (const auto* const community = pclClient->GetDialog<CFCommunityListDlg>())
        memo->SetPosition(std::max(community->GetX() - memo->GetWidth(), 0), community->GetY());
    else
        memo->CentreOnScreen();
    memo->SetTarget(personId, server);
    memo->Show();
}
