// Mercenaries begin to work in the player's house, and those who work there come back into his squad.
#pragma once

#include "game/housing/HouseSolMessages.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <span>

class CDUIColorStatic;
class CDUIListBox;
class CDUIStatic;

class CFHouseChangeSolDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 573 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void OnDestroy() override;
    void Action() override;

    // Replaces the whole list with an answer and enables the change button again.
    void FillEmployeeList(std::span<const HouseJobHolder> news);

private:
    void OnCreate() override;
    void SetPage(int32_t newPage);
    void FillSolList();
    void Change();
    void ChangeSol(int32_t place);
    void ChangeEmployee(const HouseJobHolder& employee);

    std::array<CDUIButton*, 2> pages;
    CDUIListBox *sols, *holders;
    CDUIStatic* caption;
    CDUIColorStatic* explanation;
    CDUIButton* change;
    // The last answer. Rows in holders keep indices into this array, so both must be changed
    // together.
    std::array<HouseJobHolder, kHouseEmployees> employees;
    // Set by SetPage alone; decides which list Change reads and whether Action refills the squad.
    JobChange page = JobChange::Begins;
};
