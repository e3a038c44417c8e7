/*
 * Lists who else is in the private chat that is the parent window, and tells that chat which of
 * them is chosen. Each row carries the member's key, and Choose looks that key up among the chat's
 * members to get a position. Fill ends with Choose, so that the chat's choice agrees with the new
 * rows. The window has two heights, which SetLarge switches between.
 */
#include "dialogs/community/CFPrivateChatMemberListDlg.h"

#include "dialogs/community/CFPrivateChatDlg.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ListRefill.h"

#include <algorithm>

const DialogLayout& CFPrivateChatMemberListDlg::Layout() const
{
    using D = CFPrivateChatMemberListDlg;
    static constexpr ListColumn columns[] = { { 149 } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(2011, u"statictext_title", kNoMouse),
        Bind<&D::list>(2012, u"listbox_member", Columns(columns), Change<&D::Choose>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PrivateChatDlg/DLG_PrivateChatMemberList.ddf",
        .dialog = u"dialog_chatmemberlist",
        .controls = controls,
        .hidden = true };
    return layout;
}

void CFPrivateChatMemberListDlg::OnCreate()
{
    list->ShowHeader(false);
    list->SetTextColor(0xFFFFFFFF);
}

// Used both to store the key in a row and to find it again, so the two cannot drift apart.
static int64_t KeyOf(const PrivateChatMember& member) { return member.who.ToValue(); }

void CFPrivateChatMemberListDlg::Fill()
{
    {
        // The inner block ends the life of this object before Choose asks the list for its
        // selection.
        const ListRefill refill(*list);
        for (const PrivateChatMember& member : static_cast<CFPrivateChatDlg*>(GetParent())->GetMembers())
        {
            // The player himself gets no row, so a row's number is not a position among the
            // members.
            if (CFPrivateChatDlg::IsSelf(member))
                continue;
            CDUIListBoxItem row;
            row.SetColumnTextAndValue(0, member.name, KeyOf(member));
            row.SetColor(0xFFFFFFFF);
            list->AddItem(row);
        }
    }
    // The chat keeps a position, which may mean somebody else once members have come or gone.
    Choose();
}

void CFPrivateChatMemberListDlg::Choose()
{
    auto& chat = *static_cast<CFPrivateChatDlg*>(GetParent());
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    const auto& members = chat.GetMembers();
    // Searches by key because the rows skip the player: with members A, self, B the second row is
    // B, whose position is 2 and not 1.
    const auto chosen = row ? std::ranges::find(members, row->columns[0].userValue, KeyOf) : members.end();
    // Here -1 means that nobody is chosen, either for lack of a selected row or because the member
    // has left.
    chat.SelectMember(chosen == members.end() ? -1 : int32_t(chosen - members.begin()));
}

void CFPrivateChatMemberListDlg::SetLarge(bool on)
{
    constexpr int32_t smallHeight = 286, largeHeight = 367, by = 82;
    // The list's height is changed by a difference, so doing the same switch twice would make it
    // grow or shrink twice.
    if (on == isLarge)
        return;
    isLarge = on;
    list->SetLocationAndSize(list->GetX(), list->GetY(), list->GetWidth(), list->GetHeight() + (on ? by : -by));
    SetLocationAndSize(GetX(), GetY(), GetWidth(), on ? largeHeight : smallHeight);
    // Reads the size just set, so it must follow SetLocationAndSize.
    SetBackgroundTextureRect(0, 0, GetWidth(), GetHeight());
}

void CFPrivateChatMemberListDlg::ShowBeside(bool large)
{
    SetLarge(large);
    // The parent's width as x puts the left edge of this window at the parent's right edge.
    SetPosition(GetParent()->GetWidth(), 0);
    Show();
}
