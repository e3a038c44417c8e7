// What the training dungeon tells: a round's points and prize, the player's whole run, and the ranks of all servers.
#pragma once

#include "net/records/Ranks.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <vector>

class CDUIColorStatic;
class CDUIListBox;
class CDUIListView;
class cltMsg;
struct TrainingRecord;
struct TrainingRoundClear;

class cltMaxLevIndunDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 830 };

    const DialogLayout& Layout() const override;
    // missionPoints comes apart from the round's record; below 1 it gets no line.
    void ShowRound(const TrainingRoundClear& round, int32_t missionPoints);

private:
    // Set by the bindings in Layout and without a value until then.
    CDUIColorStatic *title, *allPoints, *rewardText;
    CDUIStatic* points;
    CDUIListView* reward;
};

class cltMaxLevIndun_MyRankingDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 832 };

    const DialogLayout& Layout() const override;
    void ShowRecord(const TrainingRecord& record);

private:
    void CompareWithOthers();

    CDUIStatic* newPoints;
    CDUIColorStatic *rounds, *time, *prize, *bestRank;
    CDUIListBox* list;
};

class cltMaxLevIndun_RankingDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 831 };

    const DialogLayout& Layout() const override;
    // Can be called again: it replaces the ranks and goes back to the first page.
    void SetRanking(const cltMsg& msg);

private:
    void OnCreate() override;
    void ShowPage();

    CDUIStatic* newRank;
    CDUIColorStatic *rounds, *bestPoints, *bestRank;
    CDUIListBox* list;
    // Counts the entries of ranks, so it has to be set anew whenever they change; ShowPage uses
    // its range as indices into ranks.
    Pager pager;
    // Kept apart from ranks, since the player may have no rank.
    MaxLevelRank own;
    std::vector<MaxLevelRank> ranks;
};
