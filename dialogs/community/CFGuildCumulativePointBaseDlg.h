// The creature that guilds feed: a balloon that grows with their points.
#pragma once

#include "net/records/GuildPoints.h"
#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

#include <array>
#include <optional>

class CFGCPShowHelpDlg;
class CFGCPShowRankDlg;

class CFGuildCumulativePointBaseDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 925 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void OnDestroy() override;

    void OnSeedInfo(const GuildPointsSeed& seed);
    void OnAddPoint(const GuildPointsGain& gain);
    void ShowRank(const GuildPointsRanks& ranks);

private:
    void OnCreate() override;
    void Feed(int32_t food);
    void ToggleRank();
    void ToggleHelp();
    void HideHelp();
    void TellGain();

    std::array<CDUIButton*, 2> foods;
    DialogModelSet reactions;            // glad, and not
    std::optional<GuildPointsGain> gain; // not told yet
    uint32_t fed = 0, askedForRanks = 0; // client clock
    CFGCPShowRankDlg* rank = nullptr;
    CFGCPShowHelpDlg* help = nullptr;
};
