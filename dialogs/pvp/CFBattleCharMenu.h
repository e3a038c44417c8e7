// What the selected member can do in a turn battle: five commands, his skills, and the buttons for the whole battle.
// The battle manager fills it and carries out what is chosen.
#pragma once

#include "game/battle/cltBattleMsgRecord.h"
#include "ui/CDialogInterface.h"

class CDUIStatic;

class CFBattleCharMenu : public CDialogInterface
{
public:
    static constexpr int32_t kId = 115;

    bool AddCommand(const cltBattleMsgRecord& record); // a place that is taken stays as it is
    bool ClearCommand(const cltBattleMsgRecord& record);
    void ClearCommands(int32_t squadSlot);
    const cltBattleMsgRecord* GetCommand(int32_t squadSlot, int32_t slot) const; // null when there is none
    void SetMenuEnabled(bool on);                                                // by whose turn it is
    void SelectSquadSlot(int32_t squadSlot);
    void ClearAutoBattleCountText();

    void Show() override;
    void Action() override;
    const DialogLayout& Layout() const override;

protected:
    void OnCreate() override;

private:
    static constexpr int32_t kSquad = 9, kSlots = 10, kSkills = 5, kReserves = 4;

    static bool FitsIn(const cltBattleMsgRecord& record);
    void RefreshCommands();
    void RefreshReserve();
    void RefreshAutoBattle();
    void SetExitButtonLook(bool normal);
    void SetCameraEffect(bool on, bool notice);
    void SetMiniMode(bool on);
    void SetReserveToolTip(int32_t member);

    void ClickCommand(int32_t slot);
    void ToggleSkillAutoCast(int32_t skill);
    void SkipTurn();
    void ConfirmExitBattle();
    void SendAutoBattle();
    void ToggleSemiAutoBattle();
    void ToggleMini() { SetMiniMode(!mini); }
    void ToggleCameraEffect();
    void CallReserve(int32_t member);

    cltBattleMsgRecord commands[kSquad][kSlots];
    int32_t current = -1;
    int32_t shownAutoBattles = 0;
    bool mini = false, autoBattleRan = false, cameraEffect = false;

    CDUIButton* buttons[kSlots] = {};
    CDUIImageStatic* overlays[kSkills] = {};
    CDUIImageStatic* autoCasts[kSkills] = {};
    CDUIImageStatic* turns[kSkills] = {};
    CDUIImageStatic* keys[kSlots] = {};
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
    CDUIStatic* mostAutoBattles = nullptr;
};
