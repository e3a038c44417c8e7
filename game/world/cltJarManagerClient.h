// The jar mini-game: areas, stages, ranks.
#pragma once

#include <cstdint>

// Areas, ranks, rewards and stage info are handed out as pointers to const, so callers can read
// them but not alter them that way; declaring the types is enough for that.
struct JarArea;
struct JarRank;
struct JarReward;
struct JarStageInfo;

class cltJarManagerClient
{
public:
    const JarArea* FindArea(int32_t id) const;
    int32_t GetAreaIdOfMode(int32_t mode, int32_t index) const;
    int32_t GetModeValue(int32_t mode) const;
    void SelectArea(int32_t id);
    void RequestAreaInfo();
    void RequestAreaRank();
    bool CanStart() const;
    void RequestStart();
    void SetTurnCount(int32_t count);
    void OnStart();
    void OnBattleRoomClose();
    void Reset();
    void UpdateDialog();
    int32_t GetMode() const;
    void SetMode(int32_t mode);
    const JarArea* GetCurrentArea() const;
    const JarReward* GetRewardInfo(int32_t index) const;
    int32_t GetAreaLevel() const;
    // 64 bits wide, unlike the level and the ranks. Keep that width in callers, or a large fee is
    // cut.
    int64_t GetAreaFee() const;
    int32_t GetMyRank() const;
    const JarRank* GetRank(int32_t place) const;
    const JarStageInfo* GetStageInfo() const;
    bool IsInBattleRoom() const;
};
