// The course of the battlefield as the player sees it: what the server says of its missions, places that come out of
// the fog, marks over units that matter. What only the client can see, such as a click, it reports.
#pragma once

#include "engine/Char3DKey.h"
#include "game/battlefield/cltBFTriggerManager.h"

class cltBattleFieldRoomInfoClient;

class cltBFTriggerManagerClient : public cltBFTriggerManager
{
public:
    explicit cltBFTriggerManagerClient(const cltBattleFieldRoomInfoClient& room) : room(room) {}
    ~cltBFTriggerManagerClient() override;

    void Action() override; // once a frame

    enum GroupState : int32_t
    {
        kBegun = 1,
        kDone = 2,
        kFailed = 3,
    };
    void SetGroupState(int32_t group, int32_t state);
    cltBFTriggerItem* GetCondition(int32_t group, int32_t index) const; // null while no turn runs
    int32_t FindGroupWithPendingCondition(int32_t type) const;          // 0 none
    void ReportCondition(int32_t type);

    // --- War fog ---
    bool RevealArea(int32_t area, int32_t size); // false: it is open, or unknown
    void CoverArea(int32_t area);

    // --- Marks that follow units ---
    void MarkUnitsOfKind(int32_t kind, int32_t effect);
    void UnmarkUnitsOfKind(int32_t kind);
    void MarkUnit(int32_t character, int32_t effect);

private:
    struct Marker
    {
        int32_t character, effect;
        Char3DKey figure; // that wears it
    };
    cltBFTriggerItem* FindPendingCondition(const BFTriggerGroup& group, int32_t type) const;
    void ShowProgress() const;

    const cltBattleFieldRoomInfoClient& room;
    std::vector<int32_t> revealed; // areas, in the order of the world's reveal points
    std::vector<Marker> markers;
};
