// A character moves to another world: a warning, what has to be settled before, where to, and under which name.
#pragma once

#include "net/records/ServerChange.h"
#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"

class CDUIColorStatic;
class CDUIEditBox;
class CDUIListBox;
class CDUIStatic;

struct AuctionPage;

class CFServerChangeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 841 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void SetTargetList(const ServerChangeTargets& newTargets);
    void OnDuplicateName(bool isTaken); // the name that was asked about
    void OnRefused();                   // he stays here for now
    void SetAuctionPage(const AuctionPage& page);

private:
    enum Step : int32_t
    {
        kWarning,
        kConditions,
        kWorlds,
        kNewName,
        kSteps,
    };

    void OnCreate() override;
    void ShowStep(int32_t newStep);
    void GoBack() { ShowStep(step - 1); }
    void GoOn() { ShowStep(step + 1); }
    bool ListConditions(); // true: all is settled
    void ListWorlds();
    void ChooseWorld();
    void CheckName();
    void AskToMove();
    void Move(const ServerChangeRequest& request);

    CDUIImageStatic* tabs[kSteps];
    CDUIButton *back, *on, *move, *check;
    CDUIColorStatic *warningTitle, *warning, *conditionsTitle, *worldsTitle, *nameTitle, *nameNote, *notice;
    CDUIListBox *conditions, *worlds;
    CDUIImageStatic *nameBack, *heroPlace;
    CDUIStatic* nameLabel;
    CDUIEditBox* name;

    ServerChangeTargets targets;
    int32_t step = kWarning;
    bool hasLots = false, hasBids = false; // at the auction
    int32_t world = 0;                     // 0: none chosen
    int32_t agreedWorld = 0;               // "yes" was said to it, and the name is being checked
    std::u16string askedName;
    CharacterView hero{ *this };
};
