/*
 * Opens a small menu above the mouse for a person who may be far away or on another server. Open
 * stores his character number, name and full person id, and disables the guild and party entries
 * where they cannot work. The entries read these three at the click and choose between the numbers
 * according to where he is. They then close the menu, except that Instruct and Invite leave it
 * open when IsHeldHere answers true.
 */
#include "dialogs/menu/CFRightMouseMiniDlg.h"

#include "dialogs/community/CFInstructInfoDlg.h"
#include "dialogs/community/CFPartyDlg.h"
#include "dialogs/community/CFPartyListDlg.h"
#include "dialogs/community/CFPartyModeDlg.h"
#include "dialogs/community/FriendRequests.h"
#include "dialogs/map/TravelRules.h"
#include "game/char/HomeServers.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NGuildUnit.h"
#include "net/records/ChatRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/cltDUIManager.h"

const DialogLayout& CFRightMouseMiniDlg::Layout() const
{
    using D = CFRightMouseMiniDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::highlight>(1651, u"imagestatic_selmenu", kHidden | kNoMouse),
        Bind<&D::whisper>(1675, u"button_whisper", Click<&D::Whisper>),
        Bind<&D::instruct>(1676, u"button_instruct", Click<&D::Instruct>),
        Bind<&D::party>(1677, u"button_party", Click<&D::Invite>),
        Bind<&D::friends>(1678, u"button_friend", Click<&D::AddFriend>),
        Bind<&D::guild>(1679, u"button_guild", Click<&D::InviteToGuild>),
        Bind<&D::copy>(1680, u"button_copy", Click<&D::CopyName>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/RightMouseMenu/DLG_RightMouseMini.ddf",
        .dialog = u"dialog_rightmousemini",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFRightMouseMiniDlg, CFRightMouseMiniDlg::kId);

void CFRightMouseMiniDlg::OnCreate()
{
    // The number of entries also sets how far Open lifts the menu above the mouse.
    entries = { whisper, instruct, party, friends, guild, copy };
    NeedsDialog(*instruct, CFInstructInfoDlg::kId);
}

void CFRightMouseMiniDlg::Open(CharId newCharId, const char16_t* newName, const FullPersonId& newWho)
{
    constexpr size_t longestName = 24;
    charId = newCharId;
    who = newWho;
    // A null name becomes an empty one, and longer names are cut to 24 UTF-16 units.
    name = std::u16string_view(newName ? newName : u"").substr(0, longestName);

    const cltPersonInfoChild* const person = FindOwnPerson();
    const auto* const members = pclClient->GetDialog<CFPartyListDlg>();
    const auto* const ownParty = pclClient->GetDialog<CFPartyDlg>();
    const bool isElsewhere = IsOtherServer(who.GetServer()); // these would ask whoever has his name or number here
    guild->SetEnabled(
        !isElsewhere && (pclClient->IsGuildSystemOn() ? FindOwnGuild() != nullptr : person && person->HasGuild()));
    // Besides the server, an open party list can forbid inviting: if it is visible and the
    // player's own member flag in the party dialog is 0, the entry is disabled. If either dialog
    // is missing, this rule does not apply.
    party->SetEnabled(cltDUIManager::HasDialog(CFPartyModeDlg::kId) && !isElsewhere &&
                      !(members && members->IsVisible() && ownParty && !ownParty->GetOwnMemberFlag()));
    constexpr Grid grid{ .step = { 0, 20 }, .border = 40 };
    const Point mouse = pclClient->GetMousePos();
    // Lifts the menu by its border and its six rows, so that it ends just above the mouse: with y
    // 500 the top is 500 - 40 - 6 * 20 - 1 = 339.
    OpenAt({ mouse.x - 1, mouse.y - grid.border - int32_t(entries.size()) * grid.step.y - 1 }, grid);
}

void CFRightMouseMiniDlg::Whisper()
{
    // The character number serves only if it is known and no server is named; otherwise the full
    // id is needed to find him.
    if (who.GetServer() || !charId)
        pclClient->RequestSecretChat(who);
    else
        pclClient->RequestSecretChat(charId, name.c_str());
    CloseDialog();
}

void CFRightMouseMiniDlg::Instruct()
{
    if (IsHeldHere())
        return;
    const bool isNear = charId && !IsOtherServer(who.GetServer()); // else somebody else has his number here
    if (auto* const dialog = pclClient->GetOrOpenDialog<CFInstructInfoDlg>())
        isNear ? dialog->Open(charId) : dialog->Open({}, who);
    CloseDialog();
}

void CFRightMouseMiniDlg::Invite()
{
    if (IsHeldHere())
        return;
    // With a character number the person number is left empty, so he is named in one way only.
    InviteToParty(charId, charId ? PersonId() : who.NumberThere());
    CloseDialog();
}

void CFRightMouseMiniDlg::AddFriend()
{
    // Friends are asked by name, so without one the menu just closes.
    if (!name.empty())
        AskToBeFriend(name, who.GetServer());
    CloseDialog();
}

void CFRightMouseMiniDlg::InviteToGuild()
{
    const cltCharClient* const self = FindOwnChar();
    const NGuildUnit* const ownGuild = FindOwnGuild();
    // Tested at the click, as the guild may have changed since the menu opened. If something is
    // missing, the menu closes without a message.
    if (pclClient->IsGuildSystemOn() && ownGuild && self && !name.empty())
    {
        if (name == self->GetName())
            Tell(texts::ThatIsYou, kLineWhite);
        else if (ownGuild->GetMemberCount() >= ownGuild->GetMaxMembers())
            Tell(texts::GuildIsFull.WithValues(ownGuild->GetMaxMembers()));
        else
        {
            GuildInviteByName request;
            request.name = name;
            Send(request);
        }
    }
    CloseDialog();
}

void CFRightMouseMiniDlg::CopyName()
{
    CopyNameToClipboard(name.c_str());
    CloseDialog();
}
