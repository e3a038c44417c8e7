// A window with one or two houses of which one can be chosen.
#pragma once

#include "game/housing/HouseMessages.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListView;
class CDUIStatic;

bool OwnsNoHouse();  // false until the server has said so: the first caller asks
void GoToOwnHouse(); // with two, he is asked to which

class HouseChoice : public CDialogInterface
{
public:
    void SetHouses(const HouseNames& news);

protected:
    void Select(int32_t row);
    int32_t GetChosen() const { return selected < 0 ? -1 : houses[size_t(selected)]; } // which house, 0 or 1
    virtual CDUIButton* GetAnswer() const = 0; // what can be done with the chosen one

    CDUIImageStatic *body, *tail;
    std::array<CDUIImageStatic*, 2> backs;
    std::array<CDUIStatic*, 2> names;
    std::array<CDUIListView*, 2> icons;
    CDUIColorStatic* note = nullptr; // below the houses; only one of the windows has it
    int32_t owner = 0;

private:
    void FitWindow(int32_t rows);
    std::array<int32_t, 2> houses{}; // that the rows show
    int32_t selected = -1;
    int32_t shownRows = 2;
};

class CFHouseSelectDlg : public HouseChoice // of another player, to visit
{
public:
    static constexpr WindowId kId{ 563 };
    const DialogLayout& Layout() const override;

private:
    CDUIButton* GetAnswer() const override { return visit; }
    void Visit();
    CDUIButton* visit;
};

class CFHouseMyHouseInfoDlg : public HouseChoice // his own, to give up
{
public:
    static constexpr WindowId kId{ 564 };
    const DialogLayout& Layout() const override;
    void Show() override;

private:
    CDUIButton* GetAnswer() const override { return remove; }
    void GiveUp();
    CDUIButton* remove;
};

class CFHouseWarpDlg : public CDialogInterface // his own, to go to
{
public:
    static constexpr WindowId kId{ 550 };
    const DialogLayout& Layout() const override;
    void Show() override;
    void SetNames(const HouseNames& news);

private:
    void GoTo(int32_t house);
    std::array<CDUIButton*, 2> houses;
};
