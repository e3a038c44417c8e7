// Letters that explain a thing when the player first meets it: an item, a level, a fallen mercenary.
#pragma once

#include "core/Lifetime.h"

#include <cstdint>
#include <vector>

class cltItemHelpManager
{
public:
    static constexpr int32_t kEntries = 200;

    cltItemHelpManager(); // reads the table

    // Is a letter about it due now? It is taken as sent then.
    bool CheckHelp(int32_t type, int32_t id);
    const char16_t* GetHelpText(int32_t type, int32_t id) const; // a line over the game may go with it; null: unknown

private:
    struct Entry
    {
        int32_t type = 0, id = 0, maximumLevel = 0, helpText = 0, messageText = 0;
        uint32_t delay = 0, lastTime = 0; // ms
        bool wasSent = false;
    };

    const Entry* Find(int32_t type, int32_t id) const;
    void ForgetSent();

    std::vector<Entry> entries;
    Lives ofHero{ LivesFor::Hero, [this] { ForgetSent(); } }; // the next one meets all for the first time
};

enum ItemHelp : int32_t // what the player meets; with the number of the thing where one is named
{
    kHelpItem = 0,         // his item
    kHelpFallen = 1,       // his mercenary falls
    kHelpPromoted = 2,     // … is of another kind now
    kHelpHeroLevel = 3,    // a level
    kHelpLevel = 4,        // a mercenary's level
    kHelpSwoon = 5,        // somebody of his is out of action
    kHelpLastingMagic = 6, // 0: poison, 1: another
    kHelpDonation = 7,     // he gives his guild something
    kHelpMonsterBook = 8,  // one of its lists is complete
    kHelpNewGuild = 9,     // he founds one
    kHelpCrafting = 10,
    kHelpTarget = 11, // whom he attacks: a kind
    kHelpImmune = 12, // who was not hurt: a kind
    kHelpCameraShot = 14,
    kHelpNewMercenary = 16,
};
void ShowItemHelp(ItemHelp type, int32_t id); // a letter when one is due
