// A trigger file that is being edited: the areas of a battlefield and its events, each with conditions and actions.
#pragma once

#include "game/battlefield/cltBFTriggerItem.h"
#include "game/battlefield/cltBFTriggerManager.h"

#include <string>
#include <string_view>

class TriggerDocument : private cltBFTriggerManager
{
public:
    using Items = std::vector<std::unique_ptr<cltBFTriggerItem>>;

    void Clear();
    bool Load(std::u16string_view path);
    // False, with the words for it, when an item names an area that is not there.
    bool Save(std::u16string_view path, std::u16string& fault);

    std::vector<BFTriggerGroup>& GetEvents() { return groups; }
    std::vector<BFTriggerArea>& GetAreas() { return areas; }
    int32_t NextEvent() const;
    int32_t NextArea() const;

    int32_t map = -1;

private:
    bool CheckAreas(const BFTriggerGroup& event, int32_t kind, std::u16string& fault) const;
};

std::u16string DescribeTriggerItem(int32_t kind, const cltBFTriggerItem& item); // "MONSTERKILL COUNT : 3,KIND : WOLF,"
bool IsTextParameter(BFTriggerParameter parameter);
bool IsTimeParameter(BFTriggerParameter parameter); // kept in milliseconds, told in seconds
