// What the dungeons of all kinds share.
#pragma once

#include "core/WindowId.h"
#include "game/MenuButton.h"
#include "game/world/MapPosition.h"
#include "game/world/WarpRecord.h"
#include "net/records/IndunNews.h"

#include <cstdint>
#include <memory>
#include <string>

class cltIndunSuccess;

enum class IndunKind : int32_t
{
    None = 0,
    Solo = 1,
    Party = 2,
    Guild = 3,
    Nation = 4,
    Person = 5,
    RaidGroup = 6,
    MaxLevel = 8,
};

struct IndunResetInfo // what it takes to enter once more
{
    int32_t item = 0;
    int16_t itemCount = 0;
    bool isAllowed = false;
};

struct IndunEntrance
{
    bool Find(int32_t dungeon); // the gate that leads there

    WarpRecord warp;
    MapPosition cell;
};

struct IndunTypeInfo
{
    IndunTypeInfo();
    ~IndunTypeInfo();
    IndunTypeInfo(IndunTypeInfo&&) noexcept;
    IndunTypeInfo& operator=(IndunTypeInfo&&) noexcept;

    int32_t GetConditionKind() const; // 1 without a condition

    int32_t type = 0;
    int32_t nameText = 0; // of the Map table
    int32_t value4 = 0, value6 = 0;
    int32_t timeLimit = 0; // milliseconds
    bool isEnabled = true;
    std::u16string picture; // its file
    int32_t dungeon = 0;
    int32_t troop = -1;
    IndunEntrance entrance;
    std::unique_ptr<cltIndunSuccess> condition;
    IndunResetInfo reset;
};

// The dungeon in which the player is.
struct IndunStay
{
    bool IsInDungeon() const { return key != 0; }
    int32_t GetRemainingTime() const; // milliseconds
    void RestartTimer(int32_t milliseconds);
    void Enter(const IndunInfo& info);

    int32_t key = 0; // as the server calls it
    uint32_t start = 0;
    int32_t duration = 0;
    IndunMonsterCount monsters; // those left, and those that fell
    int32_t map = 0;            // of a group of dungeons: where those are
    int32_t goal = 0;           // how many are to fall, where they are counted
    int32_t rewardItem = 0, rewardCount = 0, rewardRate = 0;
    MapPosition entrance;
};

// What the server tells of a dungeon as it goes on.
enum IndunEvent : int32_t
{
    kIndunOpened = 0,
    kIndunChanged = 1,
    kIndunClosed = 2,
    kIndunLimitTime = 3,
    kIndunRankList = 4,
};
// Who fights, is too young or too tired does not travel there; he is told why.
bool MayTravelToDungeon(int32_t willType = 1);
void ShowIndunEvent(int32_t event, IndunStay& stay, LeftMenuButton menuButton, WindowId dialog);

// The same list of ranks is not asked for again and again.
class IndunRankPause
{
public:
    static constexpr uint32_t kPause = 3000;

    bool MayAsk(int32_t key);

private:
    int32_t lastKey = 0;
    uint32_t lastTime = 0;
};
