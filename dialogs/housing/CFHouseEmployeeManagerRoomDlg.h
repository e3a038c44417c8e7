// Who works in the player's house: calls them to work and sends them to rest.
#pragma once

#include "game/housing/HouseMessages.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>
#include <span>

class CDUICheckBox;
class CDUIColorStatic;
class CDUIImageStatic;
class CDUIStatic;

// Four places at a time: page requests go out through the pager, and SetEmployeePage receives the
// ids for those places.
class CFHouseEmployeeManagerRoomDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 555 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override { ShowPlaces(); } // who rests is done with it some time

    // The span has a fixed extent of four, the same as kPlaces, so the caller must hand over a
    // full page of ids.
    void SetEmployeePage(std::span<const int64_t, 4> newEmployees, int32_t pages);
    void OnEmploySet(int64_t employee);

private:
    void OnCreate() override;
    static constexpr int32_t kPlaces = 4;

    // Asks again through the pager instead of sorting the four ids held here.
    void Filter() { pager.AskAgain(); }
    void AskForPage(int32_t wanted);
    void SelectPlace(int32_t index);
    void ShowPlaces();
    void ShowPlace(int32_t index);
    HouseEmployee* GetEmployee(int32_t index) const;
    void CallToWork();
    void SendToRest();

    // The control pointers have no initialiser, so they must be bound before a method reads them.
    std::array<CDUIButton*, kPlaces> choose;
    std::array<CDUIStatic*, kPlaces> backs, titles;
    std::array<CDUIImageStatic*, kPlaces> portraits, energies, gauges;
    std::array<CDUIColorStatic*, kPlaces> texts;
    CDUIButton *call, *rest;
    CDUICheckBox *active, *waiting;
    ServedPager pager{ u"%d/%d" };
    std::array<int64_t, kPlaces> employees{};
    // Both start at -1, outside the places 0 to 3, so place 0 is not taken for selected at the
    // start.
    int32_t selected = -1, lastHeard = -1;
};
