// The battle gauge: fights fill it, and a full one fires the skill that the player has chosen for it.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

class CDUIImageStatic;
class CDUIStatic;

class CFBattleGageDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 826 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void UseSkill(); // tells why it cannot be

private:
    void OnCreate() override;
    bool CheckVisibility();
    void FollowAnchor();
    void UpdateGauge(int32_t points);
    void UpdateFullState(bool full);
    void ShowReady(bool on);
    void RefreshSkillButton(bool full);
    void PlaceModels();
    void OpenSkills();

    CDUIStatic *bar, *tens, *ones;
    CDUIButton* skill;
    CDUIImageStatic* shortcut;
    DialogModelSet models;
    int32_t fullWidth = 0;
    bool isFull = false, isReady = false;
};

// The active skill's icon and explanation; without one the button is hidden.
bool ShowGaugeSkill(CDUIButton& button, int32_t skill);
