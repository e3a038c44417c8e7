// The party was defeated: what it lost, and its leader, who has fallen. It closes by itself.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"

class CDUIStatic;

class CFDeathDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 31 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void ShowDeath(int64_t moneyLost, int64_t experienceLost);

private:
    void OnCreate() override;
    void ShowLeader();

    CDUIStatic *figure, *notice;
    CharacterView view{ *this };
    uint32_t shownAt = 0; // client clock
};
