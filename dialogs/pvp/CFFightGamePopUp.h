// Beside the main menu while the fight game goes on: when the next match begins, and where.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIListBox;

class CFFightGamePopUp : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 467 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;
    void Action() override;

private:
    void Travel();
    void BetFromAfar();
    void Help();

    CDUIStatic* time = nullptr;
    CDUIListBox* places = nullptr;
};
