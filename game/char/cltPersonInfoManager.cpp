#include "game/char/cltPersonInfoManager.h"

#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/world/PersonQuestProgress.h"

cltPersonInfoManager::cltPersonInfoManager()
{
    persons.resize(kSlots);
    for (auto& person : persons)
    {
        person = std::make_unique<cltPersonInfoChild>();
        person->CreateItemContainers();
    }
    for (auto* places : { &hall, &corpsHall })
    {
        places->resize(places == &hall ? kHallPlaces : kCorpsHallPlaces);
        for (auto& place : *places)
        {
            place = std::make_unique<cltStoredSolInfo>();
            place->CreateItemInfo();
        }
    }
    for (int32_t i = 0; i < kPersons; i++)
        quests.push_back(std::make_unique<PersonQuestProgress>());
}

cltPersonInfoManager::~cltPersonInfoManager() = default;
