// Every character object, by slot and by id, and the tables that they share.
#pragma once

#include "core/Lifetime.h"
#include "core/WhoIds.h"
#include "engine/Forward.h"
#include "game/char/Autobot.h"
#include "game/char/PvpRules.h"
#include "game/char/cltBuffKindTable.h"
#include "game/char/cltCharNameColorManager.h"
#include "game/char/cltPersonCounterTable.h"
#include "game/char/cltStatusPictureTable.h"
#include "game/char/cltTitleTable.h"
#include "game/world/MapPosition.h"

#include <array>
#include <memory>
#include <vector>

class cltCharClient;
class cltCharCommon;
class NiTexturePalette;

// Two kinds of ownership meet here: slots 6 and up point at objects that this class owns, while
// slots 1 to 5 borrow objects that PlaceChar is given.
class cltCharManager
{
public:
    // Length of slotOfId, so ids from 0 to 23,499 have an entry.
    static constexpr int32_t kUniques = 23'500;
    static constexpr int32_t kUserSlots = 450;  // the client uses no others
    static constexpr int32_t kFirstOwnSlot = 6; // below: made and deleted by their owners
    static constexpr int32_t kPlayers = 3'499, kLastNPC = 21'999;
    static constexpr bool IsPlayer(CharId id) { return id.value >= 1 && id.value <= kPlayers; }
    // That is 3,500 to 21,999. Id 0 and the ids above kLastNPC are neither player nor NPC, so a
    // false answer from one test does not imply the other.
    static constexpr bool IsNpc(CharId id) { return id.value > kPlayers && id.value <= kLastNPC; } // or a monster

    cltCharManager();
    // Defined in the source file, because destroying the unique_ptr members needs the complete
    // types that are only declared here.
    ~cltCharManager();

    cltCharClient* GetUserChar(CharSlot slot) const; // 1..449
    cltCharClient* GetChar(CharSlot slot) const;
    CharSlot GetSlotById(CharId id) const; // 0 none
    void SetSlotOfId(CharId id, CharSlot slot);
    bool IsCharSlotUsed(CharSlot slot) const;
    bool IsCharActive(CharSlot slot) const; // used, and neither dying nor dead
    bool IsUserCharSlot(CharSlot slot) const;
    CharSlot GetActiveSlot(int32_t i) const; // 0 outside
    int32_t GetActiveCount() const { return int32_t(active.size()); }
    CharSlot FindFreeSlot() const; // 0 none

    void PlaceChar(CharSlot slot, cltCharClient* character); // slots 1..5; the caller keeps it
    bool AddChar(const cltCharCommon& character);
    void SetSlotKind(CharSlot slot, int32_t kind);
    bool DeleteChar(CharSlot slot);
    void DeleteAllChars();
    void DeletePendingChars();

    void Action(); // once a frame
    void UpdateNameVisibility();
    void DropHiddenModels();
    void RefreshAll();
    void RefreshUserModels();
    void RefreshUserEffects();

    CharSlot FindNearestMonster(CharSlot slot, const MapPosition& position, CharSlot excluded) const; // slot, 0 none
    void ClearMarksOfKey(int32_t kind);
    NiTexture* FindTexture(const char* name); // loaded once

    void OnSolDeath(CharSlot slot, int32_t place);
    void LeaveBattleMode();
    void SetWorldScale(int32_t world, float scale); // of its figures' movements
    AutobotTable& GetAutobotTable() { return autobots; }

    PvpRules& GetPvpRules() { return pvpRules; }
    cltCharNameColorManager& GetNameColors() { return nameColors; }
    cltTitleTable& GetTitles() { return titles; }
    cltStatusPictureTable& GetStatusPictures() { return statusPictures; }
    cltBuffKindTable& GetBuffKinds() { return buffKinds; }
    cltPersonCounterTable& GetCounters() { return counters; }

private:
    // Plain pointers that own nothing. From kFirstOwnSlot on they point at the objects in own.
    std::array<cltCharClient*, kUserSlots> characters{};
    // Filled in slot order by the constructor, so own[0] belongs to slot 6 and own[443] to slot
    // 449.
    std::vector<std::unique_ptr<cltCharClient>> own;
    std::array<int32_t, kUserSlots> slotKinds{}; // 0: free
    std::vector<CharSlot> active;                // slots, in the order in which they came
    // Indexed by the id's value; it gets its full length at construction.
    std::vector<CharSlot> slotOfId;
    std::unique_ptr<NiTexturePalette> textures;
    PvpRules pvpRules;

    // Its constructor loads the colour table, so building a manager already reads that file.
    cltCharNameColorManager nameColors;
    cltTitleTable titles;
    AutobotTable autobots;
    // Must stay declared below autobots: members are constructed in the order of their declaration
    // and destroyed in reverse, and this one is handed autobots.
    Lives ofConnection{ LivesFor::Connection, autobots };
    cltStatusPictureTable statusPictures;
    cltBuffKindTable buffKinds;
    cltPersonCounterTable counters;
};
