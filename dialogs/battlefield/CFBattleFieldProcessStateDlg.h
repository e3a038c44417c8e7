// What the player's buildings work at, and for how many turns yet.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

struct BFObjectInfo;
struct BFProduct;
struct BFUpgrade;

// Methods are sorted by Kind: the three Start calls each take the record of their own type, while
// Finish, ClearSlot and AskToStop take the kind itself.
class CFBattleFieldProcessStateDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 636 };

    // The values index jobs, and kKinds, being last, gives that array its length; a new kind has
    // to go before it.
    enum Kind : int32_t
    {
        kUpgrade,
        kMaking,
        kTrap,
        kKinds,
    };

    void StartUpgrade(const BFUpgrade& upgrade);
    void StartProduction(const BFProduct& product);
    void StartTrap(const BFObjectInfo& kind);
    void CountDown(); // a turn of the player begins
    void Finish(Kind kind);
    void ClearSlot(Kind kind);
    void Action() override;

private:
    struct Job
    {
        CDUIImageStatic *back = nullptr, *icon = nullptr, *number = nullptr;
        CDUIButton* cancel = nullptr;
        bool active = false;
        // Counted in turns of the player, while ended is a clock time; the two must not be
        // compared.
        int32_t turns = 0;
        uint32_t ended = 0; // clock; 0: it has not
    };

    const DialogLayout& Layout() const override;
    void OnCreate() override;
    bool Start(Kind kind, int32_t turns);
    void ShowTurns(const Job& job) const;
    void AskToStop(Kind kind);
    void StopUpgrade() { AskToStop(kUpgrade); }
    void StopMaking() { AskToStop(kMaking); }
    void StopTrap() { AskToStop(kTrap); }

    CDUIImageStatic *upgradeBack, *upgradeIcon, *upgradeTurns, *makeBack, *makeIcon, *makeTurns, *trapBack, *trapIcon,
        *trapTurns;
    CDUIButton *upgradeCancel, *makeCancel, *trapCancel;
    // One slot per Kind, so an upgrade, a production and a trap can be held side by side, but not
    // two of the same kind.
    std::array<Job, kKinds> jobs;
};
