// Counts down to the way out that the player chose, and lets him stay. Before the game it only asks.
#pragma once

#include "ui/CDialogInterface.h"

enum class ExitWay : int32_t
{
    None,
    Worlds,
    Characters,
    Login,
    Quit,
};

class CFExitConfirmDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 9 };

    const DialogLayout& Layout() const override;
    void Hide() override;
    void Action() override;

    void StartCountdown(ExitWay chosen);

private:
    void OnCreate() override;
    void Confirm();
    void Leave(ExitWay chosen);

    CDUIButton *ok, *cancel;
    CDUIStatic* title;
    ExitWay way = ExitWay::None; // none: nothing counts
    uint32_t start = 0;          // client clock
};

// What the portal through which the player came allows.
bool CanReturnToLogin(uint8_t provider);
bool CanChooseAgain(uint8_t provider); // world and character

void ReturnToLoginScreen();
