// The menu of ordinary turn battles: five commands, the skills, who waits in reserve, and the buttons for the whole
// battle.
#pragma once

#include "dialogs/battle/BattleCommandMenu.h"
#include "ui/DialogModelSet.h"

class CDUIStatic;

// The class overrides the hooks of BattleCommandMenu, so code that holds only the base can create,
// refresh, enable and show this menu through virtual calls. What concerns the reserve, the
// automatic battles, the small form and the camera is declared here and stays private, apart from
// the clearing of the count text.
class CFBattleCharMenu : public BattleCommandMenu
{
public:
    // CFBattleGageDlg finds the menu by this id and, in a turn battle, rests the gauge on its
    // upper edge.
    static constexpr WindowId kId{ 115 };

    void SetMenuEnabled(bool on) override;
    void ClearAutoBattleCountText();

    void Show() override;
    void Action() override;
    const DialogLayout& Layout() const override;

protected:
    void OnCreate() override;

private:
    static constexpr int32_t kReserves = 4;

    void RefreshCommands() override;
    void RefreshReserve();
    void RefreshAutoBattle();
    void SetExitButtonLook(bool normal);
    void SetCameraEffect(bool on, bool notice);
    void SetMiniMode(bool on);
    void PlaceGlows();
    void SetReserveToolTip(int32_t member);

    void ToggleSkillAutoCast(int32_t skill);
    void ConfirmExitBattle();
    void SendAutoBattle();
    void ToggleSemiAutoBattle();
    // Flips the present state through SetMiniMode, so both ways of changing it share one path.
    void ToggleMini() { SetMiniMode(!mini); }
    void ToggleCameraEffect();
    void CallReserve(int32_t member);

    bool mini = false, autoBattleRan = false, cameraEffect = false, knowsReserves = false;
    DialogModelSet glows; // of skills that can be used

    CDUIButton* buttons[kSlots] = {};
    CDUIImageStatic* overlays[kSkills] = {};
    CDUIImageStatic* autoCasts[kSkills] = {};
    CDUIImageStatic* turns[kSkills] = {};
    CDUIImageStatic* keys[kSlots] = {};
    // The three reserve arrays have the same length, so 0 to 3 are the valid places in each.
    CDUIButton* reserves[kReserves] = {};
    CDUIImageStatic* portraits[kReserves] = {};
    CDUIImageStatic* reserveKeys[kReserves] = {};
    CDUIButton* skipTurn = nullptr;
    CDUIButton* exitBattle = nullptr;
    CDUIButton* autoBattle = nullptr;
    CDUIButton* miniButton = nullptr;
    CDUIButton* cameraButton = nullptr;
    CDUIButton* semiAuto = nullptr;
    CDUIStatic* autoBattleCount = nullptr;
    CDUIStatic* maxAutoBattles = nullptr;
};

int32_t GetMaxAutoBattles(); // a day
