// Shows who has just begun to work in the house, or has come back from there.
#pragma once

#include "game/housing/HouseSolMessages.h"
#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"

class CDUIColorStatic;
class CDUIStatic;

class CFHouseChangeSolResultInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 577 };

    const DialogLayout& Layout() const override;
    bool IsNeverLate() const override { return true; }
    void OnDestroy() override { view.Clear(); }
    void ShowResult(const JobChangeNews& news);

private:
    void OnCreate() override;

    CDUIStatic* title;
    CDUIColorStatic *who, *explanation, *figure;
    CharacterView view{ *this };
};
