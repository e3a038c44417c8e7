// Somebody invites the player to the combat match that he has opened.
#pragma once

#include "net/records/Combat.h"
#include "ui/CDialogInterface.h"

#include <array>

class CFCombatInvitationDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 490 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void ShowInvitation(const CombatRoom& newRoom);

private:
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
    uint32_t openedAt = 0;
};
