/*
 * Lets each invitation window ask about one invitation at a time. Invite opens the window at once
 * if it is free, otherwise the invitation joins one line shared by all windows. CallNext takes
 * from it the first whose window has become free, so a busy window does not hold up the others.
 * The line and the last bytes asked outlive the windows, until SendHome clears them.
 */
#include "dialogs/notice/InvitationDlg.h"

#include "dialogs/menu/CFExitConfirmDlg.h"
#include "game/cltClient.h"
#include "ui/DialogPlaces.h"

#include <algorithm>
#include <unordered_map>
#include <utility>
#include <vector>

namespace
{
    // The bytes serve to recognise a repeated invitation; ask holds what is needed to show it
    // later.
    struct Waiting
    {
        WindowId window;
        std::vector<std::byte> invitation;
        std::function<void(InvitationDlg& window)> ask;
    };
    std::vector<Waiting> line;
    std::unordered_map<WindowId, std::vector<std::byte>> asked; // what each window asks, or has asked last
}

bool InvitationDlg::IsAsking(WindowId window)
{
    // Null both when the window is not there and when it is of another class.
    const auto* const open = dynamic_cast<const InvitationDlg*>(pclClient->GetDialog(window));
    return open && open->IsAsking();
}

bool InvitationDlg::IsBusy(WindowId window) // also as long as he may still stay
{
    return pclClient->GetDialog(CFExitConfirmDlg::kId) || IsAsking(window);
}

void InvitationDlg::Open(WindowId window, const Asks& ask)
{
    auto* const open = dynamic_cast<InvitationDlg*>(pclClient->GetOrOpenDialog(window));
    if (!open)
        return;
    // The time starts before ask runs, when the turn has come, not when the invitation arrived.
    open->since = pclClient->GetClock();
    ask(*open);
}

void InvitationDlg::Invite(WindowId window, std::span<const std::byte> invitation, Asks ask)
{
    constexpr size_t longest = 20;
    if (!IsBusy(window))
    {
        asked[window].assign(invitation.begin(), invitation.end());
        return Open(window, ask);
    }
    // The bytes stay after the answer, so they count only while the window is still asking.
    const bool isAsked = IsAsking(window) && std::ranges::equal(asked[window], invitation);
    const auto isIt = [&](const Waiting& each)
    { return each.window == window && std::ranges::equal(each.invitation, invitation); };
    if (line.size() < longest && std::ranges::none_of(line, isIt) && !isAsked)
        line.push_back({ window, { invitation.begin(), invitation.end() }, std::move(ask) });
}

void InvitationDlg::CallNext()
{
    const auto next = std::ranges::find_if(line, [](const Waiting& each) { return !IsBusy(each.window); });
    if (next == line.end())
        return;
    // Taken out of the line before the window opens, as ask may invite again and change the
    // vector.
    const Waiting called = std::move(*next);
    line.erase(next);
    asked[called.window] = called.invitation;
    Open(called.window, called.ask);
}

void InvitationDlg::SendHome()
{
    line.clear();
    asked.clear();
}

void InvitationDlg::SendHome(WindowId window)
{
    // The waiting ones go first, so that closing the window leaves none to be called for it.
    std::erase_if(line, [window](const Waiting& each) { return each.window == window; });
    if (IsAsking(window))
        pclClient->CloseDialog(window);
}

void InvitationDlg::OnCreate()
{
    constexpr int32_t left = 720, above = 66, below = 166;
    if (place == Place::OfLayout)
        return ScalePosition(*this);
    place == Place::Above ? SetScaledPosition(*this, left, above) : SetPosition(left, below);
    KeepOnScreen();
}

void InvitationDlg::Action()
{
    // Without patience there is nothing to wait for, and the regular call is switched off.
    if (!patience)
        return SetAction(false);
    if (pclClient->GetClock() - since >= patience)
        CloseDialog();
}
