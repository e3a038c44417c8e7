// What somebody who works in the house shall learn to make: up to two crafts of one kind.
#pragma once

#include "game/housing/HouseWorkMessages.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListBox;

class CFHouseCraftSkillDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 568 };

    const DialogLayout& Layout() const override;
    void Refresh() override; // who he is
    void Action() override;

    void ShowFor(int64_t employee);

private:
    static constexpr int32_t kChoices = 2;

    const HouseEmployee* Find() const;
    void FillCategories();
    void FillSkills();
    void ShowChoices();
    void AddSkill();
    void RemoveSkill();
    void Commit();
    void GoBack();
    void EndTalk();

    CDUIColorStatic* name;
    CDUIImageStatic *energy, *gauge;
    CDUIListBox *categories, *skills, *category, *choices;
    HouseCraftSkills chosen;
    int32_t known = 0; // the first ones stay
};
