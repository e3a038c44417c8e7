// Small windows while a battleground is played: how long its gifts last, and how many turns are left.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIImageStatic;

class CFBattleGroundBuffInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 824 };

    const DialogLayout& Layout() const override;
    void Action() override;

private:
    static constexpr size_t kTimers = 6;
    void OnCreate() override;

    std::array<CDUIImageStatic*, kTimers> icons{};
    std::array<CDUIStatic*, kTimers> times{};
};

class CFBGRemainTurnDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 825 };

    const DialogLayout& Layout() const override;
    void ShowTurns(int32_t left);

private:
    void OnCreate() override;

    CDUIStatic* turns = nullptr;
};
