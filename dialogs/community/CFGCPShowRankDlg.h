// Which guild has fed the creature most.
#pragma once

#include "net/records/GuildPoints.h"
#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

#include <array>

// Takes a guild ranking through SetRanks and holds the texts for the first three guilds and for
// the own one, beside a set of models.
class CFGCPShowRankDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 926 };

    const DialogLayout& Layout() const override;
    void SetRanks(const GuildPointsRanks& ranks);

private:
    static constexpr int32_t kFirst = 3, kStages = 7;

    void OnCreate() override;

    std::array<CDUIStatic*, kFirst> names, points;
    CDUIStatic *ownName, *ownPoints, *count;
    DialogModelSet stages;
};
