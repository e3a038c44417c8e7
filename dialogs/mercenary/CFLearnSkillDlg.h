// Other skills for a lent mercenary: up to five, and how far he shall know each. A page of the league's office.
#pragma once

#include "game/char/PickedMember.h"
#include "game/char/SolSkillSlot.h"
#include "ui/CDialogInterface.h"

#include <vector>

class CDUIComboBox;
class CDUIEditBox;
class CDUIStatic;
class CFSolInven;
class cltSolInfo;

class CFLearnSkillDlg : public CDialogInterface
{
public:
    void SetBag(CFSolInven& newBag); // at once
    static constexpr WindowId kId{ 533 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void OnLearnResult(int32_t slot);

private:
    static constexpr int32_t kRows = 5;

    void OnCreate() override;
    void SelectSol(int32_t newPlace);
    void FillRows(const cltSolInfo& sol);
    void ShowRow(int32_t row);
    void LightKey(int32_t row, bool on);
    void OnSkillChosen(int32_t row);
    bool ReadSkills(SolSkillSlot (&slots)[kRows]) const; // else the player is told why not
    void AskLearn();
    void EnableAll(bool on);

    CDUIImageStatic *keys[kRows], *icons[kRows];
    CDUIComboBox* skills[kRows];
    CDUIStatic *levels[kRows], *points;
    CDUIEditBox* wishes[kRows];
    CDUIButton* learn;
    CDUIStatic* bagPlace;
    CFSolInven* bag = nullptr;  // of the office: parts of a part are not drawn
    PickedMember member;        // who stands there
    int32_t chosen[kRows] = {}; // places in the lists
    bool filling = false;
};

int32_t SumSkillPoints(const cltSolInfo& sol); // also those that he has spent
