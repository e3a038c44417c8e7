// Applications for the battleground: how many wait, and how long one still can. One window serves the players of all
// servers, the other those of this one.
#pragma once

#include "dialogs/menu/MenuPopUp.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;

class BattleGroundForm : public CDialogInterface
{
public:
    void Show() override;
    void UpdateWaitCount(int32_t newWaiting, int32_t needed, int32_t inParties, int32_t alone);
    void UpdateRemainTime(uint32_t milliseconds);

protected:
    explicit BattleGroundForm(MenuButton button) : button(button) {}
    bool MayApply(); // false: he was told why not
    void CloseWindow();
    void Help();

    CDUIStatic* explanation = nullptr;
    CDUIColorStatic* waiting = nullptr;
    CDUIButton* apply = nullptr;

private:
    void OnCreate() override;

    MenuButton button;
};
