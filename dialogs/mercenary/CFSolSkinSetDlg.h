// A mercenary's looks: which skins he can wear, and what their sockets add to him.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>
#include <vector>

class CDUIButton;
class CDUICheckBox;
class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListView;
class CDUIStatic;
class cltSolInfo;
struct OwnedSkin;
struct SolSkin;

class CFSolSkinSetDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 886 };

    const DialogLayout& Layout() const override;
    void Hide() override;
    void Refresh() override; // the player's skins have changed
    void Action() override;
    void OnDestroy() override;
    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;

    void SetTarget(const cltSolInfo* member, int32_t newPlace); // null: nobody
    void OnSocketCheck(bool passed);

private:
    enum Phase
    {
        kIdle,
        kAsked,
        kAllowed, // by the server
    };
    static constexpr int32_t kSlots = 4, kLocks = 3;

    void OnCreate() override;
    void ShowPage();
    void TurnPage(int32_t pagesOn);
    void TurnBack() { TurnPage(-1); }
    void TurnOn() { TurnPage(1); }
    void Select(int32_t slot);
    void Mark(int32_t slot);
    void ShowSockets(); // of the chosen skin
    void ShowTexts();
    void ShowLocks();
    void NextOption();
    void AskToChange();
    void StartChange();
    void Apply();
    void TakeOff();
    void Help();

    const cltSolInfo* FindTarget() const;
    const SolSkin* FindSkin(int32_t slot) const;
    const OwnedSkin* FindChosen() const; // null unless it can be worn now
    int32_t CountLocks() const;

    CDUIStatic* owner;
    CDUIButton *apply, *reset, *right, *left, *start, *change;
    CDUIColorStatic *state, *sockets, *bonuses;
    CDUIImageStatic *worn, *selection, *bar;
    CDUIListView *target, *material;
    std::array<CDUIListView*, kSlots> slots;
    std::array<CDUICheckBox*, kLocks> locks;

    int32_t place = 0, kind = 0; // of the mercenary; kind 0: nobody
    std::vector<const SolSkin*> skins;
    int32_t page = 0, selected = -1, option = 0;
    int32_t barWidth = 0;
    Phase phase = kIdle;
    uint32_t since = 0;
};
