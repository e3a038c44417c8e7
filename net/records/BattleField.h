// A battlefield: its room, the fighters who come into it, their orders and what becomes of them.
#pragma once

#include "net/TextField.h"
#include "net/records/Battle.h"
#include "net/records/PickedPlaces.h"

#include <cstddef>
#include <cstdint>
#include <cstring>

// Fixed-layout records for a battlefield's messages, from the room to the final score. BFOpen and
// BFJoin each carry a whole BFRoomDef, BFApplyInfo follows the gathering of a team, and BFMakeChar
// describes a fighter. Orders and their effects are tied together by a BattleActionKey, which
// stands in BFOrderRequest, BFOrder and BFCharInfo. Fields are laid out by offset: the unused ones
// keep their neighbours in place, and static_asserts stop the build when a checked record shifts.
// Apart from GetCount and the Get and Set of BFCharInfo the records hold no logic, so checking
// ranges and the order of messages is left to whoever uses them.
struct BFNumber // a message that is one number: mostly the room's
{
    int32_t value = 0;
};

// --- The room --------------------------------------------------------------------------------------------------------

struct BFRoomDef
{
    // Single bits that are combined in BFRoomDef::flags and tested one by one: 68 is 64 + 4, so
    // neither menu nor experience is shown.
    enum Flag : uint32_t
    {
        kNoMenu = 4,
        kNoClosing = 8,
        kNoExperience = 64, // what is won is not shown
    };

    int32_t value0 = 0;
    int32_t openKind = 0; // 4: the player goes in as soon as it opens
    uint16_t map = 0;
    uint16_t nameText = 0; // of the map texts
    int32_t mode = 1;      // 1 against players, 2 with missions, 3
    int32_t kind = 0;      // bf::RoomKind
    uint8_t minLevel = 0;
    uint8_t players = 1;     // of a team
    uint8_t mercenaries = 8; // of a player
    uint8_t mechanics = 0;
    uint8_t memberBytes[2] = {};
    uint8_t sameClass = 0; // all players are of one class
    uint8_t unused31 = 0;
    int16_t entryItem = 0, entryItemCount = 0;
    int32_t triggerFile = 0;
    int32_t elapsed = 0; // milliseconds
    int16_t cameraYaw = 0;
    int16_t upgradeSet = 0;
    int16_t missionText = 0;
    TextField<260> title;
    int16_t beginAnimation = -1;
    int16_t mapRect[4] = {}; // of the map's picture in its window: place and size
    uint8_t teams = 2;
    uint8_t hasMainMap = 0;
    // 7777 is a marker and not a count, so it has to be tested before the number is shown or
    // counted down.
    int16_t rebirths[8] = {}; // 7777: without end
    TextField<32> picture;
    // The picture ends at 594 + 32 * 2 = 658, and the compiler adds two bytes so that this field
    // begins at 660, a multiple of four.
    uint32_t flags = 0;
    std::byte unused664[56] = {};
};
// The title begins at an offset that is only even and takes 260 * 2 = 520 bytes, so the animation
// follows at 566, the rectangle at 568 and the teams at 576. A longer title would move everything
// after it, in BFOpen and BFJoin too.
static_assert(sizeof(BFRoomDef) == 720 && offsetof(BFRoomDef, title) == 46 && offsetof(BFRoomDef, teams) == 576);

struct BFOpen
{
    uint8_t teams = 2;
    uint8_t unused1[3] = {};
    // -1 means no room, so that 0 stays free as a room's number.
    int32_t room = -1;
    uint8_t ownTeam = 0;
    uint8_t unused9[7] = {};
    BFRoomDef def;
    int32_t entryRoom = 0; // above 0: he may ask to enter
    uint8_t force = 0;     // also for members of a raid
};
// The definition begins at 16, where the seven unused bytes end, and 16 + 720 = 736. A change in
// the size of BFRoomDef therefore shows here as well.
static_assert(offsetof(BFOpen, entryRoom) == 736 && offsetof(BFOpen, force) == 740);

struct BFApplyInfo // how the gathering of a team goes on
{
    // Holds indices into teamBytes and not the numbers themselves. Both must lie in 0 to 9, for
    // GetCount does not check them.
    struct Count // two places of teamBytes: those who are in, and those who wait
    {
        int32_t inside, waiting;
    };
    // The two bytes of a pair need not be neighbours: players are at 0 and 2, members at 4 and 6,
    // but mechanics at 8 and 9. The bytes 1, 3, 5 and 7 belong to none of these pairs.
    static constexpr Count kPlayers{ 0, 2 }, kMembers{ 4, 6 }, kMechanics{ 8, 9 };

    // kFirstOver and kLastOver are the ends of a range, so a test for a finished gathering has to
    // take 7 and 8 along with the two named values.
    enum State : uint8_t
    {
        kGathers = 1,
        kClosed = 4,
        kFirstOver = 6,
        kLastOver = 9,
    };

    int32_t room = -1;
    uint8_t team = 0;
    uint8_t state = kGathers;
    uint8_t blinks = 0, hidesTimer = 0;
    uint32_t applyTime = 0, battleTime = 0; // milliseconds until it begins, and until it is over
    uint8_t teamBytes[10] = {};
    uint8_t monsters = 0, maxMonsters = 0;
    uint8_t entry = 0; // 0: the leader may begin
    uint8_t running = 0;
    uint8_t unused30[2] = {};
    uint8_t roomKind = 0;
    uint8_t unused33[2] = {};
    uint8_t applyMode = 0;

    // Adds those who are in to those who wait. With teamBytes[4] = 3 and teamBytes[6] = 2,
    // GetCount(kMembers) gives 5. The bytes are widened to int before they are added, so two full
    // ones give 510 and do not wrap.
    int32_t GetCount(Count of) const { return teamBytes[of.inside] + teamBytes[of.waiting]; }
};
static_assert(offsetof(BFApplyInfo, roomKind) == 32 && offsetof(BFApplyInfo, applyMode) == 35);

struct BFJoin // the answer to an application
{
    uint8_t unused0 = 0, running = 0, observer = 0, unused3 = 0;
    int32_t room = -1;
    uint8_t ownTeam = 0;
    uint8_t unused9[7] = {};
    BFRoomDef def;
    int32_t turnLimits[8] = {}; // milliseconds
    uint8_t firstEntry = 0;
    uint8_t unused769[3] = {};
    int32_t settings[3] = {};
};
// The definition stands at 16 as in BFOpen, but what follows differs: here eight limits fill 736
// to 767, where BFOpen has the entry room and the force byte.
static_assert(offsetof(BFJoin, def) == 16 && offsetof(BFJoin, firstEntry) == 768);

struct BFStart
{
    uint32_t roomTime = 0; // milliseconds
    uint8_t team = 0;
};

struct BFTurn
{
    uint8_t team = 0;
    uint8_t isNew = 1;
    uint16_t number = 0;
    uint8_t mayAct = 1;
    uint8_t unused5[3] = {};
    // Eight limits of four bytes, as in BFJoin::turnLimits, although a room has two teams by
    // default.
    int32_t limits[8] = {}; // milliseconds
};

struct BFQuit
{
    enum Reason : int32_t
    {
        kLeft = 1,
        kThrownOut = 3,
        kTooFew = 6,
    };
    uint8_t team = 0;
    uint8_t unused1[3] = {};
    int32_t member = 0;
    int32_t reason = 0;
    int32_t room = -1;
};

struct BFGiveUp
{
    uint8_t team = 0;
    uint8_t unused1 = 0;
    TextField<24> name;
};

struct BFContinueWin
{
    int32_t count = 0;
    float rates[5] = {};
};

struct BFClimate
{
    uint8_t direction = 0;
    uint8_t unused1[3] = {};
    uint8_t wind = 0;
    uint8_t unused5[3] = {};
    int32_t weather = 0; // 0 sun, 1 rain, 2 heavy rain
};

struct BFRebirth
{
    uint8_t unused0[4] = {};
    uint8_t team = 0;
    uint8_t unused5 = 0;
    uint16_t count = 0;
};

struct BFCharCount // of one side
{
    uint8_t side = 0;
    uint8_t unused1 = 0;
    TextField<24> name;
    int16_t count = 0;
};

struct BFEntry
{
    int32_t room = 0;
    uint8_t value = 0;
};

struct BFRoomEntry // a room that a board offers
{
    // The two highest bits of the one-byte flags field; both together make 192, which still fits.
    enum Flag : uint8_t
    {
        kHasPicture = 64,
        kOtherText = 128,
    };
    uint16_t map = 0; // of the map texts; 0: none
    uint8_t minLevel = 0, members = 0, value4 = 0;
    uint8_t unused5[3] = {};
    uint32_t time = 0; // milliseconds
    uint32_t unused12 = 0;
    int64_t price = 0;
    int32_t raid = 0;
    int32_t type = 0; // 0 normal, 3 special, 5 for high levels
    int32_t values[2] = {};
    int32_t mapIndex = 0;
    uint32_t unused44 = 0;
    int64_t value48 = 0;
    uint8_t flags = 0;
    uint8_t unused57[7] = {};
};
static_assert(sizeof(BFRoomEntry) == 64 && offsetof(BFRoomEntry, raid) == 24 && offsetof(BFRoomEntry, flags) == 56);

struct BFRoomPage
{
    // Five rows of two entries: 5 * 2 * 64 = 640 bytes, so the player's own entry begins at 640
    // and the page number at 704.
    BFRoomEntry rooms[5][2]; // each has two sides
    BFRoomEntry own;
    int32_t page = 0, pages = 1;
    int32_t ownRoom = -1;
    int32_t unused716 = 0;
};
static_assert(sizeof(BFRoomPage) == 720);

// --- Fighters --------------------------------------------------------------------------------------------------------

struct BFMakeChar
{
    uint8_t team = 0;
    // The limit of 130 is also the length of BFScore::entries and BFScore::extras.
    uint8_t member = 0;    // his place in the team, below 130
    uint8_t squadSlot = 0; // 0: the player's hero
    uint8_t summoned = 0;
    int32_t turnState = 0;
    int32_t kind = 0;
    uint8_t inShip = 0;
    uint8_t unused13[3] = {};
    // -1 means no ship, as it means no building below; 0 would be a valid number in both.
    int32_t ship = -1;
    int32_t charId = 0;
    uint32_t flags = 0;
    int32_t owner = 0;
    int16_t layer = 0, x = 0, y = 0;
    int16_t building = -1;   // whose buff he has
    std::byte look[48] = {}; // a cltCharAppearance
    int32_t maxLife = 0, maxMana = 0;
    float facing = 0; // degrees
    float rates[3] = {};
    // Offsets match BattleSolRecord from here up to the mana: 112 + 2 = 114 for the name, 112 + 50
    // = 162 for the level, 112 + 52 = 164 for the life. The name's 24 characters cover the 23
    // there and the two unused bytes behind them. After the mana the two part: grade stands where
    // position is there, so the whole record cannot be copied over.
    int16_t ownKind = 0; // from here on as in BattleSolRecord
    TextField<24> name;
    uint8_t level = 1;
    uint8_t unused163 = 0;
    int32_t life = 0, mana = 0;
    uint8_t grade = 0;
    uint8_t unused173[3] = {};
    // Kept as raw bytes, four for each of the five slots, so that this header does not need the
    // type itself.
    std::byte skills[20] = {}; // five SolSkillSlots
    std::byte unused196[40] = {};
    int32_t viewScope = 0;
    int32_t lookKind = 0; // he looks like one of that kind
    uint8_t transforms = 0;
    uint8_t unused245[3] = {};
};
// Checks points spread over the record, so that a wrong field is caught near its place and not
// just by the total of 248.
static_assert(sizeof(BFMakeChar) == 248 && offsetof(BFMakeChar, charId) == 20 && offsetof(BFMakeChar, owner) == 28 &&
              offsetof(BFMakeChar, x) == 34 && offsetof(BFMakeChar, facing) == 96 &&
              offsetof(BFMakeChar, name) == 114 && offsetof(BFMakeChar, life) == 164 &&
              offsetof(BFMakeChar, viewScope) == 236 && offsetof(BFMakeChar, transforms) == 244);

struct BFEnemyInSight
{
    int32_t value = 0;
    BFMakeChar character;
};

struct BFPcCharInfo
{
    int32_t charId = 0;
    uint8_t isNew = 0;
    uint8_t unused5 = 0;
    TextField<24> name;
};

// One layout serves all kinds, so the meaning of values and more depends on kind, which has to be
// read first. The key links an effect to the order that caused it, so that it can be shown
// together with that order.
struct BFCharInfo // what becomes of a fighter; kinds as BFCharInfoKind
{
    int16_t charId = 0;
    uint16_t second = 0, third = 0;
    uint8_t unused6[2] = {};
    BattleActionKey key; // of the order that causes it; none: at once
    int16_t kind = 0;
    uint8_t unused18[2] = {};
    uint32_t queued = 0;
    // Begins at offset 24, and more begins at 40; these are the bases to count from when calling
    // Get and Set.
    int32_t values[4] = {};
    uint32_t more[8] = {};

    // Some kinds read the values in other pieces; offsets count from the record's start.
    template <class T>
    T Get(size_t offset) const
    {
        // Copying the bytes allows any offset, even one that does not suit T's alignment, and
        // avoids reading a field through a pointer of another type. T must be trivially copyable,
        // and offset + sizeof(T) must not exceed 72. Get<int16_t>(26), for instance, reads the
        // second half of values[0].
        T value;
        std::memcpy(&value, reinterpret_cast<const std::byte*>(this) + offset, sizeof value);
        return value;
    }
    template <class T>
    void Set(size_t offset, T value)
    {
        // T is taken from the argument unless it is named, and its size decides how many bytes are
        // overwritten. Set(24, 5) writes a four-byte int, while Set<uint8_t>(24, 5) writes one
        // byte and leaves the next three as they were.
        std::memcpy(reinterpret_cast<std::byte*>(this) + offset, &value, sizeof value);
    }
};
static_assert(sizeof(BFCharInfo) == 72);

struct BFCharInfoRequest
{
    int32_t character = 0;
    int32_t reason = 0;
};

// The numbers are what BFCharInfo::kind carries, so they must keep their values. They have gaps,
// such as 2, 3 and 6; a switch over them needs a way out for a number that is not listed.
enum BFCharInfoKind : int16_t
{
    kBFLife = 0, // change, life afterwards
    kBFMana = 1,
    kBFHit = 4, // damage, BFHitFlag and effect
    kBFExperience = 5,
    kBFTurnAction = 7,
    kBFStatusAdded = 10,
    kBFStatusRemoved = 11,
    kBFEffects = 12,
    kBFStatusCounter = 13,
    kBFLifeLoss = 17,
    kBFCounter = 18,
    kBFDeath = 20,
    kBFRevival = 21,
    kBFObjectHit = 22,
    kBFAreaDeath = 23,
    kBFObjectChange = 24,
    kBFRevivalOrFire = 25,
    kBFDamage = 26,
    kBFSkillNotice = 27,
    kBFLifeLossNumber = 28,
    kBFMarkerNumber = 29,
    kBFMemberByte = 30,
    kBFMagicShown = 31,
    kBFPointNumber = 32,
    kBFSignedNumber = 33,
    kBFCellEffects = 34,
    kBFMapMagic = 35,
    kBFGaugePoints = 36,
    kBFGaugeSkillUsed = 37,
    kBFReaction = 38,
    kBFParameter = 39,
    kBFTransform = 40,
    kBFStageText = 41,
};

// Bits that may come together: a critical hit with the heal label is 1 + 4 = 5. Test them with &
// and not with ==.
enum BFHitFlag : int16_t
{
    kBFCriticalHit = 1,
    kBFImmuneHit = 2,
    kBFHealLabel = 4,
};

// --- Orders ----------------------------------------------------------------------------------------------------------

enum BFOrderKind : int16_t
{
    // Move and attack are the other way round than in BattleOrderKind, where attack is 1 and move
    // is 2, and magic is 3 here but 4 there. The two enums must not be mixed, although both are
    // int16_t and would convert to a record's kind without complaint.
    kBFMove = 1,
    kBFAttack = 2,
    kBFMagic = 3,
    kBFMoveAndMagic = 4,
    kBFEndAction = 5,
    kBFMoveAndAttack = 6,
    kBFRecover = 7,
    kBFAttackObject = 8,
    kBFMoveAndAttackObject = 9,
    kBFBoard = 10,
    kBFLeaveShip = 11,
    kBFLeaveAll = 12,
    kBFPlantTrap = 13,
    kBFTrapPlanted = 14,
    kBFTrapCancelled = 15,
    kBFObjectOrder = 16,
    kBFAutoMoveAsk = 17,
    kBFAutoMoveSet = 18,
    kBFAutoMoveGoesOn = 19,
    kBFAutoMoveStop = 20,
    kBFAutoMoveEnd = 21,
    kBFItemUse = 22,
    kBFRevive = 23,
    kBFMechanicUsedUp = 25,
    kBFCounterAttack = 27,
    kBFWarp = 28,
};

// Goes out with the key that BFOrder and BFCharInfo also have room for, which lets an answer be
// matched to its order.
struct BFOrderRequest
{
    int16_t kind = 0;
    int16_t character = 0;
    int16_t target = -1;
    int16_t unused6 = 0;
    int32_t x = 0, y = 0;
    int32_t first = 0, second = 0;
    BattleActionKey key;
    int32_t turn = 0;
};
static_assert(sizeof(BFOrderRequest) == 36);

// As long as BFOrderRequest, 36 bytes, and equal to it up to y, but then three values follow
// instead of two. The key is therefore at 28 and not at 24, and there is no turn. Convert between
// them field by field; a copy of the bytes would misplace the key.
struct BFOrder
{
    int16_t kind = 0;
    int16_t character = 0;
    int16_t target = -1;
    int16_t unused6 = 0;
    int32_t x = 0, y = 0;
    int32_t values[3] = {};
    BattleActionKey key;
};
static_assert(sizeof(BFOrder) == 36);

struct BFMagicPrey
{
    int16_t caster = 0;
    // Entries start as 0 and not as -1, so an unfilled place looks like a fighter with the number
    // 0.
    int16_t prey[200] = {};
    uint8_t percents[200] = {};
};
// 2 + 200 * 2 = 402: the percents follow the prey without a gap, and the record ends at 602.
static_assert(offsetof(BFMagicPrey, percents) == 402);

struct BFMagicTurn
{
    int32_t character = 0;
    uint8_t turns = 0;
    uint8_t unused5[3] = {};
};

struct BFHopeToEndTurn
{
    int32_t character = 0;
    uint16_t turn = 0;
    uint8_t value = 0;
    uint8_t unused7 = 0;
};

struct BFAnimationEnd
{
    int32_t order = 0;
    uint8_t team = 0, member = 0;
    uint8_t unused6[2] = {};
    int32_t owner = 0;
    int32_t character = 0;
    uint8_t counter = 0;
    uint8_t unused17[3] = {};
};
static_assert(sizeof(BFAnimationEnd) == 20);

struct BFApplyRequest
{
    int32_t room = 0;
    uint8_t team = 0;
    // Nine places of one byte each fill 5 to 13, which leaves 14 and 15 for the last two bytes.
    // The size of 16 holds only while SquadPlace8 stays one byte long.
    SquadPlace8 places[9];
    uint8_t asTeam = 0;
    uint8_t flag = 0;
};
static_assert(sizeof(BFApplyRequest) == 16);

struct BFStrategicRequest
{
    int32_t room = 0;
    uint8_t ownTeam = 0, team = 0, slot = 0, on = 0;
    int32_t kind = 0;
};

struct BFCommanderFocus // as it is asked for
{
    int32_t team = 0;
    int32_t character = 0;
    int32_t x = 0, y = 0;
};

// Unlike BFCommanderFocus it names no fighter, so x is at 4 here and at 8 there; the two cannot
// stand in for each other.
struct BFFocusShown
{
    int32_t team = 0;
    int32_t x = 0, y = 0;
};
static_assert(sizeof(BFFocusShown) == 12);

// --- Things ----------------------------------------------------------------------------------------------------------

struct BFObjectEntry
{
    // A list has a fixed 300 entries and no count, so a reader has to go by this field and pass
    // over entries where it is 0.
    int16_t kind = 0; // 0: none
    int16_t x = 0, y = 0;
    int16_t slot = 0;
    int16_t team = 0;
    int16_t unused10 = 0;
    int32_t hp = 0;
    uint8_t level = 0; // also its orientation
    uint8_t unused17[3] = {};
    int32_t maxHp = 0;
};
static_assert(sizeof(BFObjectEntry) == 24);

struct BFObjectList
{
    BFObjectEntry entries[300];
};

// Shares its layout with BFObjectEntry up to hp and is also 24 bytes long, but the last eight
// bytes are two values here, where the entry has level and maxHp.
struct BFBuildObject
{
    int16_t kind = 0, x = 0, y = 0, slot = 0, team = 0;
    int16_t unused10 = 0;
    int32_t hp = 0;
    int32_t values[2] = {};
};

struct BFObjectAction
{
    // The numbers are not consecutive, so they cannot serve as an index into a table of four.
    // kDamage is 0, which is also the default of action: a record that is not filled in reads as
    // damage.
    enum Action : int32_t
    {
        kDamage = 0,
        kRemoval = 1,
        kCapture = 9,
        kRepair = 11,
    };
    uint8_t team = 0, slot = 0;
    uint8_t unused2[2] = {};
    int32_t action = 0;
    int32_t left = 0;
    int32_t amount = 0;
    TextField<24> attacker;
    int32_t member = 0;
};
static_assert(offsetof(BFObjectAction, member) == 64);

struct BFObjectActionRequest
{
    uint8_t ownTeam = 0, team = 0, slot = 0, unused3 = 0;
    int32_t action = 0;
    int32_t kind = 0;
    int32_t value = 0;
    int32_t order = 0;
    // -1 means that no fighter is named; 0 would be taken for one.
    int32_t character = -1;
    int32_t layer = 0;
    int16_t x = 0, y = 0;
    int32_t turn = 0;
};
static_assert(sizeof(BFObjectActionRequest) == 36);

struct BFUpgradeNews
{
    // The unnumbered names count on from 1, so kDone is 2 and kGivenUp is 3. The default result of
    // 0 is none of them.
    enum Result : int32_t
    {
        kBegun = 1,
        kDone,
        kGivenUp,
    };

    int32_t member = 0;
    // Indexed by the kind of upgrade, so an index must be below 16. The sixteen levels take 64
    // bytes and end at 68.
    int32_t levels[16] = {}; // that he has attained, by kind of upgrade
    std::byte unused68[80] = {};
    int32_t result = 0;
    std::byte unused152[8] = {};
    uint8_t team = 0, slot = 0; // the building
    uint8_t unused162[2] = {};
    int32_t upgrade = 0;
    uint8_t onlyLevels = 0;
};
static_assert(offsetof(BFUpgradeNews, result) == 148 && offsetof(BFUpgradeNews, upgrade) == 164);

struct BFResources
{
    int32_t amount = 0;
    int32_t character = -1, value = 0; // who has brought how many
};

struct BFMaking // a building makes a fighter
{
    enum State : int32_t
    {
        kFree = 0,
        // One value reports both the beginning and the completion, so a single message does not
        // tell which it is. The receiver has to remember whether this building was already at
        // work.
        kWorks = 3, // the first time it begins, the second time it is done
        kGivenUp = 4,
        kRefused = 10,
    };

    // Not the same pair as buildingTeam and buildingSlot at the end of the record, which name the
    // building that does the work.
    uint8_t team = 0, member = 0; // whose fighter it will be
    uint8_t unused2[2] = {};
    int32_t product = 0;
    int32_t character = -1;
    int32_t unused12 = 0;
    int32_t state = 0;
    int32_t unused20 = 0;
    uint8_t buildingTeam = 0, buildingSlot = 0;
};
static_assert(offsetof(BFMaking, state) == 16 && offsetof(BFMaking, buildingTeam) == 24);

struct BFFire
{
    // Bits and not a scale, to be tested singly: 6 would be a big fire that has burnt out.
    uint8_t flags = 0; // 1 small, 2 big, 4 burnt out
    uint8_t unused1 = 0;
    int16_t x = 0, y = 0;
};

// --- Missions --------------------------------------------------------------------------------------------------------

struct BFTriggerState
{
    int32_t group = 0;
    uint8_t state = 0;
};

struct BFTriggerCount
{
    int32_t group = 0, condition = 0, count = 0, type = 0;
};

struct BFTriggerAction
{
    int32_t action = 0;
    int32_t values[5] = {};
    uint8_t isFirstInShade = 0; // of two who talk; else the second
};

// --- The end ---------------------------------------------------------------------------------------------------------

struct BFScoreEntry
{
    TextField<24> name;
    // Tells whether the entry is in use: the tables that hold these entries have a fixed length
    // and carry no count of those filled.
    int32_t id = 0; // 0: none
    int32_t first = 0, second = 0;
    int16_t pair[2] = {};
    int32_t third = 0;
    int32_t unused68 = 0;
    int32_t server = 0;
    // Fills 76 to 79, so that the eight-byte serverValue lies at 80, a multiple of eight.
    int32_t unused76 = 0;
    int64_t serverValue = 0;
    int32_t level = 0;
    int32_t kind = 0;
};
static_assert(sizeof(BFScoreEntry) == 96);

struct BFScore
{
    // These are the values for result, whose default of 0 is neither, so a test for "not won" does
    // not mean "lost".
    static constexpr int32_t kWon = 2, kLost = 4;
    int32_t team = 0;
    int32_t result = 0;
    BFScoreEntry entries[130];
    int32_t extras[130] = {};
    int32_t value = 0;
    int32_t isFinal = 0;
};
// 8 + 130 * 96 = 12488 for the extras, another 130 * 4 = 520 bytes bring it to 13008, and the last
// two numbers to 13016.
static_assert(sizeof(BFScore) == 13'016 && offsetof(BFScore, extras) == 12'488);

struct BFReward
{
    // 18 items and 18 counts of two bytes make 72 bytes, so the nine experience values begin at a
    // multiple of eight without padding.
    int16_t items[18] = {}, counts[18] = {};
    int64_t experience[9] = {}, rewards[9] = {};
    int32_t won = 0;
    int32_t unused220 = 0;
};
static_assert(sizeof(BFReward) == 224);

struct BFContribution
{
    uint8_t team = 0;
    uint8_t unused1[7] = {};
    BFScoreEntry entries[10];
    uint8_t page = 0, pages = 1;
    uint8_t unused970[2] = {};
    int32_t ownServer = 0;
};
// The seven unused bytes bring the entries to 8, which the int64_t within BFScoreEntry needs for
// its alignment.
static_assert(offsetof(BFContribution, entries) == 8);

struct BFBurningTime
{
    int32_t state = 0;              // 1: it burns
    int32_t total = 0, elapsed = 0; // milliseconds
};

struct BFCharReport // what the server knows of a fighter, for those who test
{
    int16_t character = 0;
    uint8_t ai = 0, unused3 = 0;
    uint16_t hated[15] = {}, unused34 = 0; // fighters
    // Runs parallel to hated: hatred[i] belongs to the fighter in hated[i]. The unused number
    // before it brings it from 34 to 36.
    int32_t hatred[15] = {};               // … and how much
    int32_t x = 0, y = 0, life = 0, mana = 0;
};
static_assert(offsetof(BFCharReport, hatred) == 36 && sizeof(BFCharReport) == 112);

// --- Requests --------------------------------------------------------------------------------------------------------

inline constexpr uint16_t kRequestBFOrder = 3456;
// The numbers are part of the protocol and must stay as they are. They are kept in ascending
// order, which shows at once whether a new one is already taken in this list.
inline constexpr uint16_t kRequestBFBuildObject = 3462;
inline constexpr uint16_t kRequestBFTotalObject = 3464;
inline constexpr uint16_t kRequestBFObjectAction = 3466;
inline constexpr uint16_t kRequestBFPcCharInfo = 3469;
inline constexpr uint16_t kRequestBFContribute = 3471;
inline constexpr uint16_t kRequestBFFireTest = 3480;
inline constexpr uint16_t kRequestBFContinueWin = 3481;
inline constexpr uint16_t kRequestBFWarp = 3484;
inline constexpr uint16_t kRequestBFEntry = 3485;
inline constexpr uint16_t kRequestBFAllCharInfo = 3487;
inline constexpr uint16_t kRequestBFOpen = 3523;
inline constexpr uint16_t kRequestBFApply = 3530;
inline constexpr uint16_t kRequestBFApplyEnd = 3536;
inline constexpr uint16_t kRequestBFReady = 3538;
inline constexpr uint16_t kRequestBFGiveUp = 3540;
inline constexpr uint16_t kRequestBFQuit = 3544;
inline constexpr uint16_t kRequestBFHopeToEndTurn = 3546;
inline constexpr uint16_t kRequestBFStrategicPosition = 3550;
inline constexpr uint16_t kRequestBFCharInfo = 3554;
inline constexpr uint16_t kRequestBFCommanderFocus = 3558;
inline constexpr uint16_t kRequestBFTriggerComplete = 4211;
inline constexpr uint16_t kRequestBFTriggerSkip = 4213;
inline constexpr uint16_t kRequestBFRoomList = 4215;
inline constexpr uint16_t kRequestBFEntryAutoMove = 4218;
inline constexpr uint16_t kRequestBFCharAniEnd = 4222;
inline constexpr uint16_t kRequestBFHallOfFameRank = 4224;
inline constexpr uint16_t kRequestRaidTargetIcon = 4328;
inline constexpr uint16_t kRequestBFAutoBattle = 4382;
inline constexpr uint16_t kRequestBFTransform = 4552;
