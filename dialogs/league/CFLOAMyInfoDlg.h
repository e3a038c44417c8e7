// The lobby's page of the player's own tier and record.
#pragma once

#include "ui/CDialogInterface.h"

class CFLOAMyInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 901 };

    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;

    CDUIImageStatic* medal = nullptr;
    CDUIStatic *games = nullptr, *tier = nullptr, *wins = nullptr, *rating = nullptr;
};
