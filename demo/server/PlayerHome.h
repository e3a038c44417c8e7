// What the server keeps of a player's house, for the files of rules that serve it.
#pragma once

#include "demo/Foreign.h"
#include "demo/server/Fight.h"
#include "demo/server/Peer.h"
#include "game/housing/HouseSolMessages.h"
#include "game/housing/HouseTypes.h"
#include "game/housing/HouseWorkMessages.h"

#include <array>
#include <memory>
#include <set>

struct SolNameRequest;

inline constexpr int32_t kElinsPraise = 30; // what the first guest has given the house

struct PlayerHome
{
    struct Lodger // a mercenary who lives there
    {
        Fighter who;
        HouseWish wish;
    };

    std::array<SofumRecord, kSofumRecords> furniture;
    std::array<HouseChestSlot, kHouseChestSlots> chests;
    std::array<HouseEmployee, kHouseEmployees> employees;
    std::array<Lodger, 3> lodgers;
    std::array<Fighter, kHouseTrainees> trainees;
    int32_t trainingsLeft = 3;
    std::array<CraftJob, kHouseCrafts> crafts; // by craftsmen, and by cooks
    HousePresent wish;                         // of one who works there
    std::array<HouseFacility, kHouseFacilities> facilities;
    HouseType type = HouseType::House;
    int32_t number = 0;                // the first or the second of his houses
    std::shared_ptr<PlayerHome> other; // that of the two in which he was not last
    std::array<int16_t, 5> stable{};   // mounts
    int32_t host = 0;                  // in whose house he is a guest; 0: in none
    std::set<int32_t> found;           // what is special there, as far as he knows
    int32_t dish = 0, portions = 0;
    float supperLeft = 0;   // seconds; 0: there is none
    bool hasPicked = false; // from the wonder tree
    bool isNew = true;      // the steward has not greeted him yet
    bool isOpen = false;    // he is in it
};

PlayerHome& HomeOf(GamePeer& player);                         // that in which he was last
PlayerHome* FindHome(const GamePeer& player);                 // null: he was never at home
bool BuyHome(GamePeer& player, HouseType type);               // false: he has two
void PutMount(GamePeer& player, int32_t place, int32_t item); // into the stable; 0: it goes
void OpenHouse(GamePeer& player, const HouseInfoRequest& request);
void ReceiveGuest(GamePeer& player, HouseInfo& info);  // in another's house
void TellOfGuests(GamePeer& player);                   // who is home again
SofumRecord* AddPiece(PlayerHome& home, int32_t code); // into the store; null: it is full
HouseEmployee* FindEmployee(GamePeer& player, int64_t id);
inline int64_t NumberOfEmployee(int32_t place) { return GiveNumber<int64_t>(5001 + place); }

void TellEmployee(GamePeer& player, const HouseEmployee& employee); // he has changed
void LayOutGarden(PlayerHome& home);

void LetMoveIn(PlayerHome& home); // who lives there from the beginning
HouseSolHall DescribeLodger(const PlayerHome& home, int32_t hall);
void TellWishes(GamePeer& player);
void RenameAtHome(GamePeer& player, const SolNameRequest& request);
bool MoveHome(GamePeer& player, const Fighter& sol); // false: no room
