// What the player's buildings work at during a battle: they better his fighters, and make new ones.
#pragma once

#include "game/world/GroundEffect.h"

#include <cstdint>
#include <map>
#include <optional>
#include <utility>
#include <vector>

class cltBFCharClient;
class cltBFOBJUnit;
class cltBattleFieldRoomInfoClient;
struct BFMaking;
struct BFProduct;
struct BFUpgrade;
struct BFUpgradeNews;

class BFWorkshop
{
public:
    explicit BFWorkshop(cltBattleFieldRoomInfoClient& room) : room(room) {}
    BFWorkshop(const BFWorkshop&) = delete;
    BFWorkshop& operator=(const BFWorkshop&) = delete;

    void Reset();
    void OnUpgrade(const BFUpgradeNews& news);
    void OnMaking(const BFMaking& news);
    void OnLost(const cltBFOBJUnit& building); // with whatever it was at
    void OnOwnTurn() const;
    void ApplyTo(cltBFCharClient& fighter) const; // what has been attained so far

    struct Offer
    {
        int32_t upgrade = 0;
        bool open = false; // false: something else has to come first
    };
    std::vector<Offer> ListUpgrades(const cltBFOBJUnit& building) const;
    const BFUpgrade* GetUpgrade(int32_t upgrade) const; // null when there is none
    bool IsUpgrading() const { return upgrading.has_value(); }
    bool IsUpgrading(const cltBFOBJUnit& building) const; // it is the one that works at it
    bool IsMaking(const cltBFOBJUnit& building) const;

    void OnUsedUp(); // a siege engine: another one can be made

    // Each tells the player why not.
    bool MayUpgrade(const cltBFOBJUnit& building, int32_t upgrade) const;
    bool MayMake(const cltBFOBJUnit& building, int32_t product) const;

private:
    static constexpr int32_t kKinds = 16, kMaxLevel = 5;
    enum Making
    {
        kIdle = -1,
        kMaking,
        kMade,
    };
    struct Work
    {
        Making making = kIdle;
        GroundEffect effect;
    };

    Making GetMaking() const; // of the player's side
    bool IsOpen(const BFUpgrade& upgrade) const;
    bool CanPay(int64_t price, int32_t resources) const;
    void ShowWork(const cltBFOBJUnit& building, const char16_t* effect);
    static void Apply(const BFUpgrade& upgrade, cltBFCharClient& fighter);
    void FinishUpgrade(const BFUpgrade& upgrade, int32_t member);

    cltBattleFieldRoomInfoClient& room;
    int32_t levels[kKinds] = {};
    using Building = std::pair<int32_t, int32_t>; // its team and number
    std::optional<Building> upgrading;
    std::map<Building, Work> works;
};
