// Somebody invites the player to the combat match that he has opened.
#pragma once

#include "dialogs/notice/InvitationDlg.h"
#include "net/records/Combat.h"

#include <array>

// An invitation to a combat room, shown as pairs of label and value with an explanation below; it
// is placed by its layout, and holds a room of its own because Accept takes no argument.
class CFCombatInvitationDlg : public InvitationDlg
{
public:
    static constexpr WindowId kId{ 490 };

    CFCombatInvitationDlg() : InvitationDlg(Place::OfLayout, 900'000) {}
    const DialogLayout& Layout() const override;
    void ShowInvitation(const CombatRoom& newRoom);

private:
    // These index texts, so kTexts must stay last: counting from 0 it is 9, the size of the array.
    enum Text : size_t
    {
        kFromLabel,
        kFrom,
        kTitleLabel,
        kTitle,
        kTypeLabel,
        kType,
        kStakeLabel,
        kStake,
        kExplanation,
        kTexts,
    };

    void OnCreate() override;
    void Accept();
    void Help();

    std::array<CDUIStatic*, kTexts> texts{};
    CombatRoom room;
};
