/*
 * Shows a menu of nine things to do with the member chosen in the parent chat, and carries out the
 * one clicked. Show enables the entries that make sense for him, and Choose checks the same
 * conditions again before it acts. Entries that move people are also stopped while the player is
 * held where he is. Going to him and warping ask for consent first, and their answers check the
 * travel rules once more. The others send a request, open another dialog or hand over to a
 * manager.
 */
#include "dialogs/community/CFPrivateChatPopUpMenuDlg.h"

#include "dialogs/community/CFInstructInfoDlg.h"
#include "dialogs/community/CFPostOfficeBaseDlg.h"
#include "dialogs/community/CFPrivateChatDlg.h"
#include "dialogs/community/CFPrivateChatRejectDlg.h"
#include "dialogs/community/FriendRequests.h"
#include "dialogs/map/TravelRules.h"
#include "game/char/HomeServers.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltLimitManager.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NGuildUnit.h"
#include "game/housing/cltHousingManagerClient.h"
#include "net/GameRequest.h"
#include "net/records/ChatRequest.h"
#include "net/records/PersonRequests.h"
#include "net/records/PrivateChat.h"
#include "net/records/ServerInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFPrivateChatPopUpMenuDlg::Layout() const
{
    using D = CFPrivateChatPopUpMenuDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::entries>(2000, u"button_%d", From(0), Click<&D::Choose>),
        Bind<&D::highlight>(2010, u"imagestatic_select", kHidden | kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PrivateChatDlg/DLG_PrivateChatPopMenu.ddf",
        .dialog = u"dialog_privatechatpopmenu",
        .controls = controls,
        .hidden = true };
    return layout;
}

const PrivateChatMember* CFPrivateChatPopUpMenuDlg::GetMember() const
{
    const PrivateChatMember* const member = static_cast<CFPrivateChatDlg*>(GetParent())->GetSelectedMember();
    // Nobody chosen, a member without a name and the player himself all count as no member, so
    // callers need a single test for null.
    return member && !member->name.empty() && !CFPrivateChatDlg::IsSelf(*member) ? member : nullptr;
}

// What names him as only the player's own server knows him; others have people of his number and his name.
bool CFPrivateChatPopUpMenuDlg::MeansAnother(int32_t entry, const PrivateChatMember& member)
{
    const bool tellsServer = entry == kAddFriend || entry == kInstruct;
    const bool tellsBoth = entry == kReject; // name and number, which nobody shares with him
    // For a member of another server this leaves adding as friend, instructing and rejecting; for
    // one of the player's own server nothing is barred.
    return !tellsServer && !tellsBoth && IsOtherServer(member.who.GetServer());
}

void CFPrivateChatPopUpMenuDlg::Show()
{
    const PrivateChatMember* const member = GetMember();
    entries[kHouse]->SetVisible(!IsSwitchedOff(LIMIT_HOUSING));
    // Without a member each entry is disabled, yet the menu still opens.
    for (int32_t entry = 0; entry < kEntries; entry++)
        entries[entry]->SetEnabled(member && !MeansAnother(entry, *member));
    CDialogInterface::Show();
}

void CFPrivateChatPopUpMenuDlg::DrawHookBefore(int32_t, int32_t)
{
    // Hidden anew before each drawing, so the highlight vanishes once the mouse leaves the
    // entries. Disabled and invisible entries never get it.
    highlight->SetVisible(false);
    for (const CDUIButton* const entry : entries)
        if (entry->GetVisible() && entry->GetEnabled() && entry->IsMouseOver())
        {
            highlight->SetLocation(entry->GetX(), entry->GetY());
            highlight->SetVisible(true);
        }
}

void CFPrivateChatPopUpMenuDlg::Choose(int32_t entry)
{
    const cltCharClient* const self = FindOwnChar();
    const PrivateChatMember* const member = GetMember();
    // The menu goes away whether or not the entry can be carried out.
    Hide();
    if (!self || !member || MeansAnother(entry, *member)) // another one may have been chosen since
        return;
    // Instructing and visiting a house count as moving here too. Letters, details, guild and
    // reject stay possible while the player is held.
    const bool movesPeople = entry == kGoTo || entry == kWarp || entry == kInstruct || entry == kHouse;
    if (movesPeople && IsHeldHere())
        return;
    // A string of its own, because the letter and the reject request below take a pointer from
    // c_str().
    const std::u16string name(member->name);
    switch (entry)
    {
        // His server goes along with the name, which is why this entry also works across servers.
        case kAddFriend: return AskToBeFriend(member->name, member->shownServer);
        case kGoTo: return GoTo(*self, *member);
        case kWarp: return Warp(*self, *member);
        case kInstruct:
            if (auto* const lesson = pclClient->GetOrOpenDialog<CFInstructInfoDlg>())
                lesson->Open(member->charId, member->who);
            return;
        case kLetter:
            // On a map with that flag the player gets a notice and the post office stays closed.
            if (self->IsOnMapWithFlag())
                Tell(texts::NotFromHere);
            else if (auto* const post = pclClient->GetOrOpenDialog<CFPostOfficeBaseDlg>())
                post->OpenForName(name.c_str(), member->shownServer);
            return;
        case kDetails:
            Send(GAMEMSG_REQUEST_PERSONPRIVATEINFO,
                PersonInfoRequest{ .charId = member->charId, .personId = member->who.NumberThere() });
            return;
        case kGuild: return InviteToGuild(*member);
        // The false means add to the rejected, not remove. The number goes along, so the name is
        // not the only thing that tells who is meant.
        case kReject: return CFPrivateChatRejectDlg::RequestChange(name.c_str(), false, member->who.NumberThere());
        // What remains is kHouse: the buttons count from 0 to 8, and the other eight have their
        // own cases.
        default: pclClient->GetHousingManager().VisitAcquaintance(member->who.NumberThere());
    }
}

void CFPrivateChatPopUpMenuDlg::GoTo(const cltCharClient& self, const PrivateChatMember& member)
{
    constexpr int32_t cannotFollow = 3;
    // In this move state he gets the notice at once and no question is asked.
    if (self.GetMoveState() == cannotFollow)
        return Tell(texts::WantsNoCompany);
    // The callback keeps a copy of the id and not the member, whose record may be gone by the time
    // it runs. For the same reason it looks up the player's char and the travel rules afresh.
    Ask(texts::Battle, MessageBoxText(545).WithValues(member.name).c_str(),
        [charId = member.charId]
        {
            if (cltCharClient* const mover = FindOwnChar(); mover && !IsTravelForbidden())
                mover->RequestMoveToChar(charId);
        });
}

void CFPrivateChatPopUpMenuDlg::Warp(const cltCharClient& self, const PrivateChatMember& member)
{
    constexpr int32_t lockedMap = 101;
    constexpr int16_t refused = 4731;
    // Nobody but a game master gets further from this map; for others the click ends without a
    // notice.
    if (self.GetMapIndex() == lockedMap && !pclClient->IsGameMaster())
        return;
    // Either of the two buffs is enough. With neither, the player hears the sound and reads the
    // notice, and nothing is sent.
    if (!self.HasPersonBuff() && !self.HasPersonBuff24())
    {
        pclClient->QueueEffectSound(refused);
        return Tell(NotifyText(228));
    }
    Ask(InterfaceText(943), MessageBoxText(544).WithValues(member.name).c_str(),
        [request = PrivateChatWarp{ member.who.NumberThere(), member.charId }]
        {
            if (!IsTravelForbidden())
                Send(request);
        });
}

void CFPrivateChatPopUpMenuDlg::InviteToGuild(const PrivateChatMember& member)
{
    const NGuildUnit* const guild = FindOwnGuild();
    if (!guild)
        return;
    // Full means equal to the limit as well: with a limit of 50, the invitation goes out at 49
    // members and is refused at 50.
    if (guild->GetMemberCount() >= guild->GetMaxMembers())
        return Tell(texts::GuildIsFull.WithValues(guild->GetMaxMembers()));
    GuildInviteByName request;
    request.name = member.name;
    Send(request);
}
