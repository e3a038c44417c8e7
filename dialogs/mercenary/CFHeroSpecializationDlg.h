// The eighteen special skills of the hero's class, learned level by level.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIStatic;
struct HeroSpecialization;

class CFHeroSpecializationDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 763 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;

private:
    static constexpr int32_t kSkills = 18;

    void OnCreate() override;
    void ShowSkill(int32_t place);
    void AskSkill(int32_t place);
    void AskReset();
    void SendReset();
    void ShowHelp();

    // Buttons, level texts and covers are three arrays of the same size, so a place runs from 0 to
    // 17 in each. The pointers have no value of their own until the controls are bound.
    CDUIButton *reset, *skills[kSkills];
    CDUIStatic *points, *levels[kSkills];
    CDUIImageStatic *covers[kSkills], *selection;
};
