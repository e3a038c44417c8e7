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
    bool Load(std::u16string_view path); // false: there is none, or it is damaged, and what was there stays
    struct Fault
    {
        const char16_t* title = nullptr;
        std::u16string text;
    };
    bool Save(std::u16string_view path, Fault& fault); // false with a fault: an item names an area that is not there

    std::vector<BFTriggerGroup>& GetEvents() { return groups; }
    std::vector<BFTriggerArea>& GetAreas() { return areas; }
    int32_t NextEvent() { return ++lastEvent; } // a number that no other had, be it deleted or not
    int32_t NextArea() { return ++lastArea; }
    using cltBFTriggerManager::FindArea;
    using cltBFTriggerManager::FindGroup;

    int32_t map = -1;

private:
    bool CheckAreas(const BFTriggerGroup& event, int32_t kind, Fault& fault) const;

    int32_t lastEvent = 0, lastArea = 0;
};

std::u16string DescribeTriggerItem(int32_t kind, const cltBFTriggerItem& item); // "MONSTERKILL COUNT : 3,KIND : WOLF,"
void FitToVoice(cltBFTriggerItem& action, int32_t milliseconds); // a spoken text stays so much longer than its voice
bool IsTextParameter(BFTriggerParameter parameter);
bool IsTimeParameter(BFTriggerParameter parameter); // kept in milliseconds, told in seconds
