// What a squad member wears, with his figure, his values and what others may see of the hero.
#pragma once

#include "core/SkillId.h"
#include "dialogs/item/ItemSlotDialog.h"
#include "dialogs/mercenary/MemberSteps.h"
#include "ui/CharacterView.h"

#include <array>
#include <utility>

class CDUIButton;
class CDUICheckBox;
class CDUIColorStatic;
class CDUIEditBox;
class CDUIImageStatic;
class CFSolEquipItemPopupDlg;
class CDUIStatic;
class cltSolInfo;

class CFSolEquipInven : public ItemSlotDialog
{
public:
    static constexpr WindowId kId{ 274 };
    static constexpr int32_t kPlaces = 15, kMembers = 9, kTabs = 3, kShown = 7;
    static constexpr int32_t kTrainee = 9; // who is shown in the window of those who train in the player's house

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Refresh() override; // the member that the squad has selected
    void Action() override;
    void OnDestroy() override;
    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;
    bool TakeDrop(const CDUIControl& control, const PickedItem& thing) override;
    void ShowItemMenu(const PickedItem& thing) override;

    void SelectMember(int32_t place);
    void ShowTab(int32_t tab);
    bool IsTraineeShown() const { return IsVisible() && member == kTrainee; }
    void UpdateModel();
    void PreviewSkin(int32_t skin); // 0: as he is

private:
    struct Seen // what changes the window when it changes
    {
        int32_t kind = 0, level = 0;
        int64_t exp = 0;
        std::u16string name;
        std::array<std::pair<int32_t, int32_t>, kPlaces> worn{}; // things and their grades
        std::array<std::pair<SkillId, int32_t>, 5> skills;       // and their levels
        bool operator==(const Seen&) const = default;
    };

    void OnCreate() override;
    static Seen LookAt(int32_t place);
    std::vector<int32_t> ListColumn() const; // the members whose portraits are shown
    void ShowColumn();
    void ShowValues();
    void ShowButtons(const cltSolInfo& member);
    void ShowOptions(bool on);
    void ToggleOptions() { ShowOptions(!optionsOpen); }
    void SendOptions();
    void TakeAllOff();
    void OpenDismissal() { OpenGradeWindow(member, true); }
    void OpenGrade() { OpenGradeWindow(member, false); }
    void OpenSkins();
    void OpenSpecialization();
    void OpenMileage();
    void AskForRental();
    void Rename() { OpenNameWindow(member); }

    std::array<CDUIListView*, kPlaces> places;
    std::array<CDUIImageStatic*, 6> disabledPlaces;
    std::array<CDUIImageStatic*, kMembers> frames, lifeBacks, manaBacks;
    std::vector<CDUIImageStatic*> portraits, lifes, manas;
    std::array<CDUIButton*, kTabs> tabs;
    std::array<CDUICheckBox*, kShown> shown;
    CDUIStatic* title;
    CDUIColorStatic* figure;
    CDUIEditBox* values;
    CDUIImageStatic *selection, *optionsBack, *specializationBack, *skinBack;
    CDUIButton *dismiss, *grade, *skin, *specialization, *rental, *mileage, *rename, *strip, *options, *commit;
    CharacterView view{ *this };
    CFSolEquipItemPopupDlg* itemMenu = nullptr;
    int32_t member = 0, tab = 0;
    Seen known; // of the shown member
    std::u16string shownValues;
    std::pair<int32_t, int32_t> shownFor{ -1, -1 }; // member and tab
    int32_t previewed = 0;                          // skin
    int32_t gaugeWidth = 0;
    bool optionsOpen = false;
};
