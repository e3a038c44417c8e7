/*
 * Offers names for an invitation into the private chat that is the parent window. Show rebuilds
 * the list each time from the friends, the guild, the teacher and pupils, and the party, without
 * repeating a name. Choosing a row copies its name into the edit box, and Invite passes whatever
 * stands in that box to the chat. The player can therefore also type a name that the list does not
 * have.
 */
#include "dialogs/community/CFPrivateChatInviteListDlg.h"

#include "dialogs/community/CFPartyDlg.h"
#include "dialogs/community/CFPrivateChatDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/community/NFriendList_Client.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NGuildUnit.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ListRefill.h"

#include <algorithm>
#include <vector>

const DialogLayout& CFPrivateChatInviteListDlg::Layout() const
{
    using D = CFPrivateChatInviteListDlg;
    static constexpr ListColumn columns[] = { { 147 } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(2013, u"statictext_title", kNoMouse),
        Bind<&D::list>(2014, u"listbox_invitelist", Columns(columns), Change<&D::Choose>),
        Bind<&D::visitor>(2015, u"editbox_visitor", Enter<&D::Invite>),
        Unnamed<CDUIButton>(2016, u"button_invite", Click<&D::Invite>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PrivateChatDlg/DLG_PrivateChatInviteList.ddf",
        .dialog = u"dialog_privatechatinvitelist",
        .controls = controls,
        .hidden = true };
    return layout;
}

void CFPrivateChatInviteListDlg::OnCreate()
{
    constexpr int32_t longestName = 23;
    list->ShowHeader(false);
    list->SetTextColor(0xFFFFFFFF);
    visitor->SetMaxLength(longestName);
}

void CFPrivateChatInviteListDlg::Show()
{
    // Filled before it appears, because who is online and who is in the room may have changed
    // since the last time.
    Fill();
    CDialogInterface::Show();
}

// Friends first, who are online; of the others whoever is not listed yet.
void CFPrivateChatInviteListDlg::Fill()
{
    const auto& members = static_cast<CFPrivateChatDlg*>(GetParent())->GetMembers();
    const ListRefill refill(*list);
    // Has to come first: offer compares each later name with the rows already in the list.
    pclClient->GetFriendList().FillNameList(*list);
    // Compares by the text shown, since the sources have no common number here. Somebody who is
    // both in the guild and in the party thus gets a single row.
    const auto isListed = [&](std::u16string_view name)
    {
        for (int32_t row = 0; row < list->GetCount(); row++)
            if (list->GetItem(row)->columns[0].text == name)
                return true;
        return false;
    };
    const auto offer = [&](std::u16string_view name)
    {
        // Whoever is in the room already needs no invitation.
        const bool isHere = std::ranges::any_of(members, [&](const auto& one) { return one.name == name; });
        const bool isSelf = FindOwnPerson() && name == FindOwnPerson()->GetName(); // between two he is no member
        if (name.empty() || isHere || isSelf || isListed(name))
            return;
        // The row carries a name and no value, because InviteByName takes nothing but a name.
        CDUIListBoxItem row;
        row.SetColumnText(0, name);
        list->AddItem(row);
    };
    // Without a guild this source is skipped; members who are offline are not offered.
    if (const NGuildUnit* const guild = FindOwnGuild())
        for (const auto& [key, one] : guild->GetMembers())
            if (one.online)
                offer(one.name);
    if (cltPersonInfoChild* const self = FindOwnPerson()) // his teacher and his pupils
    {
        const auto offerKnown = [&](const cltPersonName& one)
        {
            // An id of 0 or less marks an empty place, so a player without a teacher or with fewer
            // than ten pupils adds no rows for them.
            if (one.id.value > 0)
                offer(one.name);
        };
        offerKnown(self->GetTeacher());
        for (int32_t pupil = 0; pupil < 10; pupil++)
            offerKnown(*self->GetAliasRecord(pupil));
    }
    // The party is read from its dialog; if there is no such dialog, nobody is added from it.
    if (const CFPartyDlg* const party = pclClient->GetDialog<CFPartyDlg>())
        for (int32_t slot = 0; slot < CFPartyDlg::kMembers; slot++)
            if (const PartyMemberEntry& one = *party->GetMember(slot); one.isUsed && one.charId.value > 0)
                offer(one.name);
}

// Losing the selection leaves the edit box as it is, so a typed name is not wiped.
void CFPrivateChatInviteListDlg::Choose()
{
    if (const CDUIListBoxItem* const row = list->GetSelectedItem())
        visitor->SetText(row->columns[0].text);
}

// Reached by the button and by Enter in the edit box; both read the box and not the selected row.
void CFPrivateChatInviteListDlg::Invite()
{
    static_cast<CFPrivateChatDlg*>(GetParent())->InviteByName(visitor->GetText());
}
