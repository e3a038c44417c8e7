// The raid's rewards: what is rolled for now, what comes next, and how long it takes.
#pragma once

#include "dialogs/battlefield/FieldRoomTexts.h"
#include "net/records/RaidReward.h"
#include "ui/CDialogInterface.h"

#include <vector>

class CDUIListView;

class CFBattleFieldRaidRewardDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 776 };

    void SetRewardItems(const RaidRewardList& list);
    void NextStage(const RaidRewardStage& stage);
    void OnRolled();                          // once for each prize
    void AddRoll(const RaidRewardRoll& roll); // is told after a moment of suspense
    void FlushRolls();                        // at once
    bool IsOver() const { return stage >= total; }
    void Action() override;

private:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void Roll();
    void ShowPrizes(int32_t current);
    void ShowItem(CDUIStatic& text, int32_t index, Color colour) const;
    static void Announce(const RaidRewardRoll& roll);

    CDUIStatic *before = nullptr, *now = nullptr, *timeLeft = nullptr, *next[2] = {};
    CDUIListView* icon = nullptr;
    CDUIButton* dice = nullptr;
    RaidRewardList rewards;
    int32_t stage = 0, total = 0;
    FieldCountdown clock;
    std::vector<RaidRewardRoll> rolls;
};
