// Who shall train: somebody of the squad, of the hall, or of those who live in the house.
#pragma once

#include "game/char/PickedMember.h"
#include "game/housing/HouseSolMessages.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>
#include <string>
#include <vector>

class CDUIImageStatic;
class CDUIRadioButton;
class CDUIStatic;

class CFHouseSolHuntChangeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 597 };

    const DialogLayout& Layout() const override;
    void Refresh() override; // the list of the chosen source

    // CFHouseSolHuntDlg::ChangeMember calls this for a party place where nobody stands, after it
    // has got or opened the window.
    void SetPlace(int32_t newPlace);

private:
    // The row arrays below have this many entries, so a row used as their index has to stay within
    // 0 to 5, however many candidates there are.
    static constexpr int32_t kRows = 6;
    struct Candidate
    {
        PickedMember who;
        int32_t kind, level;
        std::u16string name;
    };

    void SetSource(int32_t newSource);
    void ShowRows();
    void Select(int32_t row);
    void ShowDetails(int32_t row);
    void Commit();
    void CollectSquad();
    void CollectHall();
    void CollectHouse();
    const Candidate* Find(int32_t row) const;

    std::array<CDUIRadioButton*, 3> sources;
    std::array<CDUIImageStatic*, kRows> backs, portraits;
    std::array<CDUIStatic*, kRows> names, levels;
    std::array<CDUIButton*, kRows> details;
    Pager pager;
    std::vector<Candidate> candidates;
    // The sources array has three buttons, and source starts out as the squad.
    HouseSolSource source = HouseSolSource::Squad;
    // The place in the party that is to be filled, counted from 0, not a row of the list.
    int32_t place = 0;
    PickedMember selected;
};
