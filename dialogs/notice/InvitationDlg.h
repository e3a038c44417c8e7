// Somebody invites the player. Each kind of invitation has one window, which asks about one at a time: the next waits
// until he has answered, so that "accept" never goes to somebody else than he has read, and nobody is lost. Who repeats
// himself is asked about once.
//
//     InvitationDlg::Invite<CFPKAcceptDlg>(*challenge); // CFPKAcceptDlg::ShowInvitation(const DuelChallenge&)
#pragma once

#include "ui/CDialogInterface.h"

#include <cstddef>
#include <functional>
#include <span>
#include <type_traits>

class InvitationDlg : public CDialogInterface
{
public:
    // The window gets it when its turn has come.
    template <class T, class Invitation>
    static void Invite(const Invitation& invitation)
    {
        static_assert(std::has_unique_object_representations_v<Invitation>, "the same one twice is known by its bytes");
        Invite(T::kId, std::as_bytes(std::span(&invitation, 1)),
            [invitation](InvitationDlg& window) { static_cast<T&>(window).ShowInvitation(invitation); });
    }

    static void CallNext();                // by the dialogs' manager
    static void SendHome();                // the game is left
    static void SendHome(WindowId window); // he has done what he is asked to do, by whatever way

    bool IsNeverLate() const override { return true; }
    std::optional<uint32_t> AsksSince() const override { return since; }
    void Action() override;

protected:
    enum class Place : uint8_t
    {
        OfLayout,
        Above,
        Below,
    };
    explicit InvitationDlg(Place place, uint32_t patience = 0) : place(place), patience(patience) {}
    void OnCreate() override;
    virtual bool IsAsking() const { return IsMeantVisible(); } // it may be hidden for a while

private:
    using Asks = std::function<void(InvitationDlg& window)>;
    static void Invite(WindowId window, std::span<const std::byte> invitation, Asks ask);
    static bool IsAsking(WindowId window);
    static bool IsBusy(WindowId window);
    static void Open(WindowId window, const Asks& ask);

    const Place place;
    const uint32_t patience; // in milliseconds, then the invitation is over; 0: it stays
    uint32_t since = 0;
};
