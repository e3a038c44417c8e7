// The battlefield's side panel: who gathers there, and how long it still takes.
#pragma once

#include "dialogs/battlefield/FieldRoomTexts.h"
#include "net/records/BattleField.h"
#include "ui/CDialogInterface.h"

// Holds the panel's two countdowns and the room its requests are for.
class CFBattleFieldPopUpDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 607 };

    void Show() override;
    void Action() override;
    void SetApplyInfo(const BFApplyInfo& info);
    // Starts only the battle time; the gathering time runs on beneath it and shows again if it
    // lasts longer.
    void StartBattleCountdown(uint32_t milliseconds) { battle.Start(milliseconds); }
    void ClearApplyCountdown();

private:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void HideIntoMenu();
    void ShowHelp();
    void Warp();
    void MoveThere();
    void AskGiveUp();

    CDUIImageStatic* picture = nullptr;
    CDUIStatic *title = nullptr, *fieldName = nullptr;
    CDUIColorStatic *timer = nullptr, *explanation = nullptr;
    CDUIButton *warp = nullptr, *autoMove = nullptr, *giveUp = nullptr;
    FieldCountdown apply, battle;
    // Stays -1 until SetApplyInfo accepts a record, as that function takes no negative room.
    int32_t room = -1;
};
