// The skills of the battle gauge: which one fires, and those that the player has learned and can give up.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CDUIComboBox;
class CDUIImageStatic;
class CDUIStatic;

class CFBattleGageSkillDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 829 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;

private:
    static constexpr int32_t kSlots = 4;

    void OnCreate() override;
    void ShowTab(int32_t tab);
    void FillActiveCombo();
    void FillLearnPage();
    void ShowChoice();
    void SendActiveSkill();
    void AskCancelSkill(int32_t slot);
    int32_t GetChoice() const;

    CDUIButton *tabs[2], *active, *learned[kSlots], *levelUp[kSlots], *cancel[kSlots];
    CDUIStatic *caption, *names[kSlots];
    CDUIImageStatic *frames[kSlots], *comboFrame, *shortcut;
    CDUIComboBox* choice;
    Pager pager{ { .format = u"%d/%d" } };
    int32_t shownTab = 0;
};
