// How a hunt goes on: what all have beaten, what the player has, and the time that is left. The highest dungeon counts
// with it too, and begins with it.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

class CDUIStatic;

class CFGMEventKillCountDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 757 }, kInvasionId{ 988 };
    enum Mode : int32_t
    {
        kGmEvent = 0,
        kHighestDungeon = 1,
        kBattle = 2,
    };

    const DialogLayout& Layout() const override;
    void Action() override;

    void SetEvent(
        int32_t newGoal, int32_t newLimit, int32_t newEvent, uint32_t start, int32_t newMode); // once for each
    void ResetEvent();
    void SetOwnKillCount(int32_t count) { own = count; }
    bool IsFreeForEvents() const { return mode == kGmEvent; } // nobody else counts with it now
    void SetTotalKillCount(int32_t count);
    void SetGoal(int32_t ofEvent, int32_t newGoal); // another event than the one that is shown: nothing

    // The highest dungeon: what begins a run, in place of the counters, and the run itself.
    void OfferTraining(bool hasShop);
    void CloseOffer();
    void ShowTraining(uint32_t start);
    void ShowBattle(); // on the stage

private:
    void OnCreate() override;
    void ShowApplyControls(bool on);
    void ShowCounters(bool on);
    void Reposition();
    void ShowOwn();
    void ShowTotal();
    void ShowGoal();
    void ShowClock();
    void BeginRun();
    void OpenShop();

    std::array<CDUIImageStatic*, 5> totalDigits, goalDigits;
    std::array<CDUIImageStatic*, 4> ownDigits, clock;
    CDUIImageStatic *slash, *ownBars[2], *totalComma, *goalComma, *ownComma, *dungeonLabel;
    CDUIButton *start, *shop;
    CDUIImageStatic* shopBar;
    CDUIStatic* shopText;

    int32_t goal = 0, total = 0, own = 0, shownOwn = 0;
    int32_t limit = 0; // seconds
    int32_t event = -1, mode = kGmEvent;
    uint32_t startTime = 0, lastRequest = 0, lastOwn = 0;
    DialogModelSet effects;
    std::array<int32_t, 4> milestones{}; // that each of the large effects waits for
    Point place;                         // as laid out
};
