// Stones of the bag that can be given to the book: the player ticks some, and they go in one after the other.
#pragma once

#include "game/item/PickedItem.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>
#include <vector>

class CDUICheckBox;
class CDUIImageStatic;
class CDUIListView;

class FStarStoneRegisterDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 980 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Refresh() override;
    bool RegisterNext(); // at each answer; false: that was all

private:
    static constexpr int32_t kRows = 10;
    struct Candidate
    {
        int32_t slot = 0, unique = 0, count = 0;
        PickedItem stone;
        bool ticked = false;
    };

    void OnCreate() override;
    void Collect();
    void TurnPage();
    void ShowPage();
    void FitWindow(int32_t shown);
    void ShowTicks();
    void Tick(int32_t row);
    void TickAll();
    void Start();

    std::array<CDUIImageStatic*, kRows> backs;
    std::array<CDUIStatic*, kRows> names;
    std::array<CDUIListView*, kRows> icons;
    CDUIImageStatic *body, *tail;
    CDUICheckBox* all;
    CDUIButton* confirm;
    Pager pager;
    bool isRunning = false; // one stack after another
    std::vector<Candidate> candidates;
};
