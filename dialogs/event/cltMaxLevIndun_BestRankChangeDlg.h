// Tells for some seconds who leads the ranks of the training dungeon now.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIStatic;
struct TrainingChampion;

class cltMaxLevIndun_BestRankChangeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 834 };

    const DialogLayout& Layout() const override;
    void Action() override { CloseDialog(); }
    void ShowBestRank(const TrainingChampion& champion);

private:
    void OnCreate() override;

    CDUIColorStatic* who;
    CDUIStatic* points;
};
