// The magics of the squad's members, their order and whether they serve in battle, and how far the hero is in the
// crafts.
#pragma once

#include "core/SkillId.h"
#include "game/char/PickedMember.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUICheckBox;
class CDUIComboBox;
class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListBox;
class CDUIStatic;
class cltSolInfo;

bool IsForStones(const cltSolInfo& member); // whose magics stones can raise

class CFSkillInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 144 };
    enum Tab : int32_t
    {
        kCrafts = 1,
        kMagics = 2,
    };

    const DialogLayout& Layout() const override;
    void Action() override;

    void ShowTab(int32_t newTab);
    void RefreshTab(int32_t which, bool keep); // if it is shown; keep: only when the levels have changed
    void SelectSquadRow(int32_t member);

private:
    struct Choice // of the list of magics
    {
        cltSolInfo* sol = nullptr;
        int32_t place = 0;
        SkillId skill;
    };
    static constexpr int32_t kSlots = 5;

    void OnCreate() override;
    void OpenMagics() { ShowTab(kMagics); }
    void OpenCrafts() { ShowTab(kCrafts); }

    void FillSquad();
    void FillMagics(int32_t newPlace);
    bool HaveLevelsChanged() const;
    void OnMemberChosen();
    void OnMagicChosen();
    Choice GetChoice() const;

    void OnUseChanged();
    void ToggleOrder();
    void ShowOrder(bool on);
    void OnOrderChosen(int32_t position);
    void SendOrder();
    void AskForReset();
    static void OpenStoneReset(int32_t member, SkillId skill);
    void ToggleRaising();

    void FillCrafts();
    void OnCraftChosen();
    void GoToMaster();

    CDUIButton *magicTab, *craftTab, *reset, *raise, *warp, *order;
    CDUIListBox *crafts, *squad, *magics;
    CDUIColorStatic* text;
    CDUIStatic *icon, *squadHeading, *magicHeading;
    CDUICheckBox* use;
    CDUIImageStatic* orderBacks[kSlots];
    CDUIComboBox* orders[kSlots];

    struct SquadRow
    {
        int64_t id = 0;
        int32_t kind = 0, level = 0;
        bool operator==(const SquadRow&) const = default;
    };
    using Squad = std::array<SquadRow, 9>;
    static Squad LookAtSquad();

    Squad shownSquad;
    int32_t tab = kMagics;
    int32_t place = 0;                   // of the member whose magics are shown
    PickedMember shownMember;            // he himself
    int32_t levels[kSlots] = {};         // as they are shown
    bool ordering = false;               // the player changes the order
    std::array<SkillId, kSlots> learned; // skills in their order, without gaps
    std::array<SkillId, kSlots> chosen;  // … in the order that the player wishes
    int32_t master = 0;                  // kind of the one who teaches the chosen craft
};
