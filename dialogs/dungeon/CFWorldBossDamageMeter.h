// Who hurt the world's boss most, in two rankings.
#pragma once

#include "net/records/WorldBoss.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIImageStatic;

// Keeps the last ranking of either kind, so turning the page needs no new data. SetRanking and
// Refresh write into the bound controls, so these must exist first.
class CFWorldBossDamageMeter : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 932 };

    void SetRanking(const WorldBossRanking& ranking);
    void ToggleVisible(); // the player's wish, which lasts
    bool IsWantedVisible() const { return isWanted; }
    void StartClosing();
    void StopClosing() { closing = false; } // the next boss is there
    void Refresh() override;
    void Action() override;
    const DialogLayout& Layout() const override;

protected:
    void OnCreate() override;

private:
    static constexpr int32_t kPlaces = WorldBossRanking::kPlaces;

    void Turn();

    // The four controls of one row, so that Fill serves the ranked places and the player's own
    // line alike.
    struct Line
    {
        CDUIColorStatic* place;
        CDUIColorStatic* name;
        CDUIColorStatic* damage;
        CDUIImageStatic* gauge;
    };
    void Fill(const Line& line, int32_t place, const std::u16string& name, int64_t damage, int64_t top) const;

    // Index into rankings and titles, 0 or 1.
    int32_t shown = 0;
    int32_t fullWidth = 0; // of a gauge
    WorldBossRanking rankings[WorldBossRanking::kRankings];
    // Changed only by ToggleVisible, so closing the dialog leaves the wish as it was.
    bool isWanted = true;
    bool closing = false;
    // Has a meaning only while closing is set.
    uint32_t closingSince = 0;

    CDUIColorStatic* titles[WorldBossRanking::kRankings] = {};
    CDUIColorStatic* places[kPlaces] = {};
    CDUIColorStatic* names[kPlaces] = {};
    CDUIColorStatic* damages[kPlaces] = {};
    CDUIImageStatic* gauges[kPlaces] = {};
    CDUIColorStatic* ownPlace = nullptr;
    CDUIColorStatic* ownName = nullptr;
    CDUIColorStatic* ownDamage = nullptr;
    CDUIImageStatic* ownGauge = nullptr;
};
