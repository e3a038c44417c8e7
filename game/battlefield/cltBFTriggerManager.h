// The course of a battlefield with missions, as its trigger file tells it: areas of the map, and groups of conditions
// with the actions that follow when they are met. The server plays it; the client knows what it is about.
#pragma once

#include "game/battlefield/BFTypes.h"

#include <cstddef>
#include <cstdint>
#include <memory>
#include <span>
#include <vector>

class cltBFTriggerItem;

struct BFTriggerArea
{
    int32_t id = 0;
    int32_t x1 = 0, y1 = 0, x2 = 0, y2 = 0;

    Point GetCentre() const;
};
static_assert(sizeof(BFTriggerArea) == 20);

struct BFTriggerHeader
{
    enum Option : uint16_t
    {
        kRepeats = 1,
        kHidden = 2,
    };

    int32_t id = 0;
    int32_t titleText = 0, contentText = 0; // of the mission texts
    int32_t conditionCount = 0, actionCount = 0;
    uint8_t active = 0; // takes part
    uint8_t visible = 0;
    uint16_t options = 0;
};
static_assert(sizeof(BFTriggerHeader) == 24);

struct BFTriggerGroup
{
    BFTriggerHeader header;
    bool done = false;
    std::vector<std::unique_ptr<cltBFTriggerItem>> conditions, actions;

    BFTriggerGroup();
    ~BFTriggerGroup();
    BFTriggerGroup(BFTriggerGroup&&) noexcept;
    BFTriggerGroup& operator=(BFTriggerGroup&&) noexcept;
    cltBFTriggerItem* GetCondition(int32_t index) const; // null outside
};

class cltBFTriggerManager
{
public:
    cltBFTriggerManager();
    virtual ~cltBFTriggerManager();

    // False, and what was loaded stays, when the file is missing or damaged.
    bool LoadTriggerFile(int32_t file);
    bool Read(std::span<const std::byte> bytes);
    virtual void Action() {}

    const BFTriggerArea* FindArea(int32_t id) const;
    BFTriggerGroup* FindGroup(int32_t id);
    const std::vector<BFTriggerGroup>& GetGroups() const { return groups; }
    void OnUnitKilled(int32_t kind);

protected:
    std::vector<BFTriggerGroup> groups;
    std::vector<BFTriggerArea> areas;

private:
    int32_t fileId = 0;
};
