// What one of the squad is and can do, in words. Opened by its number it shows whom the player has selected; another
// window can show somebody who is not in the squad.
#pragma once

#include "dialogs/mercenary/MemberSteps.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class cltSolInfo;

class CFSolInfoState : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 275 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

    void SetSolSlot(int32_t newPlace); // of the squad, or CFSolEquipInven::kTrainee
    void ShowSolInfo(cltSolInfo& member);

private:
    void ShowButtons(const cltSolInfo& member);
    std::u16string DescribeName(const cltSolInfo& member) const;
    void Rename() { OpenNameWindow(place); }
    void OpenDismissal() { OpenGradeWindow(place, true); }
    void OpenGrade() { OpenGradeWindow(place, false); }
    void AskForRental();
    void ToggleSpecialization();

    CDUIColorStatic *name, *explanation, *skills;
    CDUIButton *rename, *dismiss, *grade, *rental, *specialization;
    int32_t place = -1; // -1: nobody of the squad
};
