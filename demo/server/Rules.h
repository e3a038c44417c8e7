// What the server answers: one function a request, with the request's record, and its entry below it.
//
//     static void SelectChar(GamePeer& player, const SelectCharRequest& request) { player.Send(…); }
//     ON_REQUEST(kRequestSelectChar, SelectChar);
//
// A request that has several forms comes as the message itself. One without fields needs no record: static void
// Heartbeat(GamePeer& player). The peer's type tells the server: FrontPeer for the login server, GamePeer for the game
// server. A request without a rule is logged and not answered.
#pragma once

#include "core/Registered.h"
#include "demo/server/Peer.h"

class Fight;
struct CraftMaterial;
struct BattleGroundExchange;
struct ItemWorkRequest;
namespace demo
{
    struct Recipe;
}

template <class PeerType>
struct ServerRule
{
    uint16_t type;
    bool (*answer)(PeerType& peer, const typename PeerType::Msg& msg); // false: too short for its record
};

inline constexpr uint16_t kConnected = 0; // the type of the rule that runs when a client connects

template <auto function>
struct RuleFor;

template <class PeerType, class Record, void (*function)(PeerType&, const Record&)>
struct RuleFor<function>
{
    using Rule = ServerRule<PeerType>;
    static bool Answer(PeerType& peer, const typename PeerType::Msg& msg)
    {
        if constexpr (std::is_same_v<Record, typename PeerType::Msg>)
        {
            function(peer, msg);
            return true;
        }
        else
        {
            if (msg.BodySize() < sizeof(Record)) // a server is strict
                return false;
            function(peer, *msg.template Body<Record>());
            return true;
        }
    }
};

template <class PeerType, void (*function)(PeerType&)>
struct RuleFor<function>
{
    using Rule = ServerRule<PeerType>;
    static bool Answer(PeerType& peer, const typename PeerType::Msg&)
    {
        function(peer);
        return true;
    }
};

#define ON_REQUEST(type, function)                                                                                     \
    static const Registered<RuleFor<&function>::Rule> rule_##function({ type, &RuleFor<&function>::Answer })

// What the player is told when he enters the world, each by the file that knows it:
//
//     ON_ENTRY(TellStones);
//     ON_MAP(ShowMonsters, EntryPhase::Foes); // on each further map, too
//
// Within a phase no news may depend on another.
enum class EntryPhase
{
    Habits,  // before he is there: he has had them all along
    Town,    // its buildings, his guild
    People,  // from now on they see each other (GamePeer::inVillage)
    Village, // what they have for him; a place without people has none
    Events,  // which are on: others refer to them
    News,
    Foes,
};
struct EntryNews
{
    void (*tell)(GamePeer& player);
    const char* name;
    bool isOfEachMap;
    EntryPhase phase = EntryPhase::News;
};
#define ON_ENTRY(function, ...)                                                                                        \
    static const Registered<EntryNews> entry_##function({ &function, #function, false, __VA_ARGS__ })
#define ON_MAP(function, ...)                                                                                          \
    static const Registered<EntryNews> entry_##function({ &function, #function, true, __VA_ARGS__ })

void MoveToMap(GamePeer& player, int32_t map, int16_t x, int16_t y);
const char16_t* FindMillersName(CharId charId);                           // null: somebody else
bool IsInLanterns(const GamePeer& player);                                // the guild that takes everybody
bool IsNearVillager(const GamePeer& player, int32_t kind, int32_t reach); // tiles
void LeadGuild(GamePeer& player);                                         // he becomes its master
bool FindVillager(int32_t kind, CharId& id, Point& tile);
void HoldVillager(int32_t kind, float seconds); // he stays where he is
void ShowPointShop(GamePeer& player, uint8_t kind);
bool ShowDuelShop(GamePeer& player, uint8_t kind);                        // false: not its points
bool BuyFromDuelShop(GamePeer& player, const BattleGroundExchange& wish); // likewise
bool FinishLeagueMatch(GamePeer& player, const Fight& fight, bool isWon); // false: it was none
void BuyForPoints(GamePeer& player, const BattleGroundExchange& wish);
bool OpenPrizeChest(GamePeer& player, int32_t unique); // false: it is none
bool ServeCorps(GamePeer& player, const cltMsg& msg);  // false: it is of something else
void TellLevels(GamePeer& player);                     // what the next one takes, for corps people and nations
void CountVictory(GamePeer& player);                   // for the day's bingo
void CountForBoard(GamePeer& player, std::u16string_view counter); // of missions
void CountToday(GamePeer& player, const char16_t* counter);        // for the diary
bool UseSkin(GamePeer& player, int32_t unique);                    // false: it is none
void FinishStage(GamePeer& player, bool isWon);
void FinishJarStage(GamePeer& player, bool isWon);
inline constexpr CharId kStageFoe{ 3991 }, kJarFoe{ 3992 }; // nobody else has those numbers

bool ServeCrafts(GamePeer& player, const cltMsg& msg); // false: it is of something else
// All, or it is false; `request` is a CraftRequest or a HouseCraftRequest.
bool TakeMaterials(
    GamePeer::Bag& bag, const demo::Recipe& recipe, int32_t quantity, std::span<const CraftMaterial> materials);
bool UseWonder(GamePeer& player, int32_t unique); // false: it is none
bool OpenKit(GamePeer& player, int32_t slot);     // false: it is none
bool AskToSupper(GamePeer& player, int32_t slot); // with a dish; likewise
void RepairWithMaterial(GamePeer& player, const ItemWorkRequest& work);

// What the server does by itself, some times a second while somebody is connected.
struct ServerTick
{
    void (*step)(LoopbackServer& server, float seconds); // since the last time
};
#define ON_TICK(function) static const Registered<ServerTick> tick_##function({ &function })
