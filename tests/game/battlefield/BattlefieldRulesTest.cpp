// Whom one reaches on a battlefield, and where one may go: on a small field of our own.
#include "demo/DemoPart.h"
#include "demo/world/Battlefield.h"
#include "engine/scene/NTPathCellGrid.h"
#include "game/battlefield/BFCharInfoQueue.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharManagerCommon.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBattleFieldRoomInfoCommon.h"
#include "game/char/cltSolInfo.h"
#include "tests/WireBytes.h"
#include "tests/game/ModelWorld.h"

#include <gmock/gmock.h>

#include <limits>

using testing::ElementsAre;
using testing::UnorderedElementsAre;

namespace
{
    enum Kinds : int32_t
    {
        kSwordsman = 101,
        kArcher = 103,
        kMonk = 105,
        kThrower = 352, // covers two cells each way
    };

    // A room for two teams whose ground the test lays out itself. It keeps its own characters and
    // cell map and hands the characters out through GetChars.
    class Room : public cltBattleFieldRoomInfoCommon
    {
    public:
        static constexpr int32_t kSide = 30;

        Room()
        {
            BFRoomDef rules;
            rules.mode = 2;
            rules.kind = bf::All;
            SetRoomDef(rules);
            SetTeamCount(2);
            chars.SetRoom(this);
            chars.SetCapacity(2, bf::All, 0);
            cellMap = std::make_unique<cltBFMapIDManager>();
            cellMap->Setup(2, 1, 2 * kSide, 2 * kSide, this);
            // The ground is asked for when a rule needs it, so a test may set rocks at any time,
            // even after the fighters are placed. The function holds a pointer to this room, which
            // therefore must stay where it was built.
            cellMap->groundAt = [this](int32_t x, int32_t y) {
                return uint16_t(std::ranges::count(rocks, Point{ x, y }) ? kPathBlocked : 0);
            };
            turnTeam = 0;
            mayAct = true;
        }
        cltBFCharManagerCommon& GetChars() override { return chars; }

        cltBFCharManagerCommon chars;
        std::vector<Point> rocks;
    };

    // The world with its tables is shared by the whole suite, while the room is made anew for each
    // test. No fighter, rock or seen cell carries over.
    class BattlefieldRules : public testing::Test
    {
    protected:
        struct World // made once: its tables take their time
        {
            World()
            {
                EXPECT_TRUE(WriteDemoParts(kDemoTables));
                EXPECT_TRUE(WriteDemoParts({ { "Battlefields" } }));
                logic.CheckEdition();
                logic.Init();
            }
            TestFolder folder;
            platform::ScriptedPrompts prompts;
            ModelWorld logic;
        };
        // The world has to stand before a fixture is built, since the characters made in the room
        // draw on its tables.
        static void SetUpTestSuite() { world = std::make_unique<World>(); }
        static void TearDownTestSuite() { world.reset(); }

        // Makes a fighter of the given team and kind at a cell, ready to act. His id, member
        // number and squad slot are all the same running number, starting at 1, and his owner is
        // 3500 plus the team.
        cltBFCharCommon& Add(int32_t team, int32_t kind, Point cell)
        {
            BFMakeChar record;
            record.team = uint8_t(team);
            // The count goes up here, and the next line relies on the new value.
            record.member = record.squadSlot = uint8_t(++count);
            record.charId = count;
            record.kind = kind;
            record.owner = 3'500 + team;
            record.x = int16_t(cell.x);
            record.y = int16_t(cell.y);
            record.life = record.maxLife = 50;
            cltBFCharCommon* const made = room->chars.MakeChar(record);
            EXPECT_TRUE(made);
            made->SetTurnState(kBFReady);
            return *made;
        }
        // Folds the two results of CanMove into one number: 0 if the step is allowed, otherwise
        // the reason for refusing it.
        static int32_t Refusal(const cltBFCharCommon& character, Point to)
        {
            int32_t reason = 0;
            return character.CanMove(to, reason) ? 0 : reason;
        }

        static inline std::unique_ptr<World> world;
        const std::unique_ptr<Room> room = std::make_unique<Room>();
        int32_t count = 0;
    };
}

TEST_F(BattlefieldRules, AWalkEndsWhereThereIsRoom)
{
    cltBFCharCommon& walker = Add(0, kSwordsman, { 10, 10 });
    Add(1, kSwordsman, { 12, 10 });
    room->rocks = { { 10, 12 } };
    const int32_t range = walker.GetMoveRange();
    // The fighter at (12, 10) and the rock at (10, 12) are two cells away. They must lie within
    // range, or the answer would be that they are too far and not that the place is taken.
    ASSERT_GT(range, 2);
    // The cell is exactly as far as he can go in a straight line, so the detour round the one at
    // (12, 10) costs more than his range.
    EXPECT_EQ(Refusal(walker, { 10 + range, 10 }), kBFTooFar) << "somebody stands in the straight way";
    EXPECT_EQ(Refusal(walker, { 10 - range, 10 }), 0);
    // One cell beyond the range on the free side, which shows that the range itself still counts
    // as reachable.
    EXPECT_EQ(Refusal(walker, { 9 - range, 10 }), kBFTooFar);
    EXPECT_EQ(Refusal(walker, { 12, 10 }), kBFPlaceTaken);
    EXPECT_EQ(Refusal(walker, { 10, 12 }), kBFPlaceTaken) << "a rock";

    walker.SetTurnState(kBFMoved);
    EXPECT_EQ(Refusal(walker, { 9, 10 }), kBFHasMoved);
    walker.SetTurnState(kBFActed);
    EXPECT_EQ(Refusal(walker, { 9, 10 }), kBFHasActed);
}

TEST_F(BattlefieldRules, ALargeOneCanShiftByACellToAnySide)
{
    const cltBFCharCommon& thrower = Add(0, kThrower, { 10, 10 });
    ASSERT_EQ(thrower.GetSize(), (Size{ 2, 2 }));
    // A shift by one cell leaves him partly on cells he already covers; even the diagonal one
    // shares a cell. His own cells must not count as taken, or a large fighter could never move by
    // a single step.
    for (const Point to : { Point{ 9, 10 }, { 11, 10 }, { 10, 9 }, { 10, 11 }, { 11, 11 } })
        EXPECT_EQ(Refusal(thrower, to), 0) << to.x << ", " << to.y;
    EXPECT_NE(Refusal(thrower, { 10, 10 }), 0) << "he stands there";
}

TEST_F(BattlefieldRules, DeathInAnAreaEndsAtTheMap)
{
    Add(0, kSwordsman, { 10, 10 });
    Add(1, kSwordsman, { 12, 10 });
    // The first area begins at column 11 and so catches only the one at 12; the second finds only
    // the one still alive. The corners have to be cut to the map before the cells are walked, as a
    // counter running up to INT32_MAX would overflow.
    EXPECT_EQ(room->chars.KillCharsInArea({ 11, INT32_MIN }, { INT32_MAX, INT32_MAX }), 1);
    EXPECT_EQ(room->chars.KillCharsInArea({ INT32_MIN, INT32_MIN }, { INT32_MAX, INT32_MAX }), 1);
}

TEST_F(BattlefieldRules, EnemiesOnAllSidesHoldHim)
{
    cltBFCharCommon& held = Add(0, kSwordsman, { 10, 10 });
    for (const Point cell : { Point{ 9, 10 }, { 11, 10 }, { 10, 9 } })
        Add(1, kSwordsman, cell);
    // Three of the four neighbouring cells are held. The free one, (10, 11), is enough to let him
    // out.
    EXPECT_FALSE(held.IsSurrounded());
    cltBFCharCommon& last = Add(1, kSwordsman, { 10, 11 });
    EXPECT_TRUE(held.IsSurrounded());
    EXPECT_EQ(Refusal(held, { 10, 12 }), kBFSurrounded);
    // Deleting a character also clears his cell, and the way out is open again at once.
    room->chars.DeleteChar(last.GetCharId());
    EXPECT_FALSE(held.IsSurrounded());
}

TEST_F(BattlefieldRules, EachWeaponHasItsReach)
{
    const cltBFCharCommon& swordsman = Add(0, kSwordsman, { 10, 10 });
    const cltBFCharCommon& archer = Add(0, kArcher, { 10, 12 });
    const cltBFCharCommon& near = Add(1, kSwordsman, { 11, 10 });
    // Four columns away, this one is out of the sword's reach but within the archer's.
    const cltBFCharCommon& away = Add(1, kSwordsman, { 14, 11 });
    int32_t reason = 0;
    Point place;
    EXPECT_TRUE(swordsman.CanAttack(&near, reason));
    EXPECT_FALSE(swordsman.CanAttack(&away, reason));
    // Here the walk is reckoned in: place receives the cell to strike from, which must be right
    // beside the target.
    ASSERT_TRUE(swordsman.CanMoveAttack(&away, place, reason));
    EXPECT_EQ(CellDistance(place, away.GetCell()), 1);
    EXPECT_TRUE(archer.CanAttack(&away, reason));
    EXPECT_FALSE(archer.CanAttack(&swordsman, reason)) << "his own side";

    // A rock stops what flies straight at him.
    room->rocks = { { 12, 11 }, { 12, 12 }, { 13, 11 }, { 13, 12 }, { 12, 10 }, { 13, 10 } };
    // The rocks fill columns 12 and 13 in rows 10 to 12. Any straight line from (10, 12) to (14,
    // 11) has to cross them.
    EXPECT_FALSE(archer.CanAttack(&away, reason));
}

TEST_F(BattlefieldRules, AMagicsAreaHasItsShape)
{
    const cltBFCharCommon& caster = Add(0, kMonk, { 5, 5 });
    const cltBFCharCommon& hit = Add(1, kSwordsman, { 8, 5 });
    const cltBFCharCommon& beside = Add(1, kSwordsman, { 8, 6 });
    Add(1, kSwordsman, { 10, 5 }); // out of it
    Add(0, kSwordsman, { 7, 5 });  // a friend
    // A diamond of size 1 is the centre and its four neighbours: (8, 5), (7, 5), (9, 5), (8, 4)
    // and (8, 6). The enemy at (10, 5) is two cells off, and the friend at (7, 5) is inside but is
    // left out when only enemies are asked for.
    const auto cells = room->chars.CalcAreaCells(kBFGridDiamond, 1, caster, { 8, 5 });
    EXPECT_EQ(cells.size(), 5U);
    constexpr int32_t kEnemies = 1;
    std::vector<int32_t> prey;
    for (const BFPrey& one : room->chars.CalcPreyList(1, kBFGridDiamond, 1, caster, { 8, 5 }, kEnemies, false))
        prey.push_back(one.character);
    EXPECT_THAT(prey, UnorderedElementsAre(hit.GetCharId(), beside.GetCharId()));
}

TEST_F(BattlefieldRules, ATeamSeesWhatItsFightersSee)
{
    const cltBFMapIDManager& map = *room->GetCellMap();
    cltBFCharCommon& scout = Add(0, kSwordsman, { 15, 15 });
    // The range is taken from the character, so the test holds for whatever the tables give him.
    const int32_t sight = scout.GetSightRange();
    EXPECT_TRUE(map.IsCellSeenBy(15 + sight, 15, 0));
    EXPECT_FALSE(map.IsCellSeenBy(16 + sight, 15, 0));
    EXPECT_FALSE(map.IsCellSeenBy(15, 15, 1));
    Add(0, kSwordsman, { 14, 15 });
    // One row down, the farthest cell of the old row is out of his sight. Leaving must take back
    // only his own share of what the team sees, because the fighter at (14, 15) still covers the
    // cells up to 14 + sight.
    scout.MoveOnMap({ 15, 16 });
    EXPECT_FALSE(map.IsCellSeenBy(15 + sight, 15, 0));
    EXPECT_TRUE(map.IsCellSeenBy(14 + sight, 15, 0)) << "the other one still sees it";
    // The old cell must be given up along with the move; -1 means that nobody stands there.
    EXPECT_EQ(map.GetCellCharId(15, 15), -1);
    EXPECT_EQ(map.GetCellCharId(15, 16), scout.GetCharId());
}

TEST_F(BattlefieldRules, BuildingsStandInTheWayUntilTheyFall)
{
    cltBFOBJUnit& keep = *room->TakeObjectPlace(1, 3);
    cltBFMapIDManager* const map = room->GetCellMap();
    const int32_t kind = FindObjectKindIndex(u"OBJ_KEEP");
    ASSERT_TRUE(keep.Place(kind, 0, 11, 8, 1, 3, map));
    // The nearest cell to a point on the right lies on the building's right edge. It was placed at
    // column 11, so it covers columns 11 to 14, and a second one starting at 14 would overlap it.
    EXPECT_EQ(keep.NearestCell(20, 9), BFPosition(14, 9));
    EXPECT_FALSE(room->TakeObjectPlace(1, 4)->Place(kind, 0, 14, 11, 1, 4, map)) << "there is no room";
    const cltBFCharCommon& walker = Add(0, kSwordsman, { 10, 10 });
    EXPECT_EQ(Refusal(walker, { 11, 10 }), kBFPlaceTaken);
    EXPECT_TRUE(keep.RemoveFromMap(map));
    EXPECT_EQ(Refusal(walker, { 11, 10 }), 0);
    // A building can be taken off the map only once; the second call reports that there was
    // nothing to remove.
    EXPECT_FALSE(keep.RemoveFromMap(map)) << "what others see there stays seen";
}

TEST_F(BattlefieldRules, WhoWentDownWithHisShipComesBackAshore)
{
    const cltBFCharCommon& ship = Add(0, demo::kFieldFerry, { 5, 5 });
    cltBFCharCommon& sailor = Add(0, kSwordsman, { 10, 10 });
    cltBFCharCommon& other = Add(0, kSwordsman, { 12, 10 });
    // Both have to get aboard for the passenger count below to mean anything: it goes from two to
    // one when the other leaves the battle.
    ASSERT_TRUE(sailor.InTransportShip(ship.GetCharId()) && other.InTransportShip(ship.GetCharId()));
    other.ProcessRoomOut();
    EXPECT_EQ(ship.GetPassengers().GetCount(), 1) << "who leaves the battle gives up his seat";
    // The ship goes while the sailor is still aboard, so his link now names a character who is
    // gone. His rebirth has to clear that link and put him on the map at the given cell.
    room->chars.DeleteChar(ship.GetCharId());
    sailor.SetLife(0);
    sailor.ProcessRebirth({ 8, 8 });
    EXPECT_FALSE(sailor.IsInShip());
    EXPECT_EQ(room->GetCellMap()->GetCellCharId(8, 8), sailor.GetCharId());
}

TEST_F(BattlefieldRules, WhatATeamHasAttainedComesWithItsFighters)
{
    BFMakeChar record;
    record.charId = 1;
    record.kind = kSwordsman;
    record.owner = 3'500;
    record.life = 20;
    record.maxLife = 50;
    // The three rates show the three treatments: what is not a number becomes 0, 1e30 is cut to
    // 10, and 0.5 stays. A NaN let through would spread into all values calculated from it, and
    // comparing it with a limit is always false.
    std::ranges::copy(std::array{ std::numeric_limits<float>::quiet_NaN(), 1e30f, 0.5f }, record.rates);
    const cltBFCharCommon* const made = room->chars.MakeChar(record);
    ASSERT_TRUE(made);
    const cltParametaBox& values = made->GetValues();
    EXPECT_EQ(values.battlefieldAttackRate, 0);
    EXPECT_EQ(values.battlefieldDefenceRate, 10) << "no more than that";
    EXPECT_EQ(values.battlefieldLifeRate, 0.5f);
    EXPECT_EQ(made->GetLife(), 20) << "he is as hurt as the server says";
    // The maximum is the calculated one from his values, not simply the 50 of the record.
    EXPECT_EQ(made->GetMaxLife(), values.maxLife);
}

TEST_F(BattlefieldRules, AFighterIsWhomTheServerDescribes)
{
    // Builds the record byte by byte, so the test fixes the layout and not just the names of the
    // fields. The name has 23 characters of two bytes and begins at 114; with its closing zero it
    // ends at 162, exactly where the level starts. A field of the wrong size in the structure
    // would shift what follows and spoil the values checked below.
    WireBytes body(248);
    body.Put<uint8_t>(0, 1).Put<uint8_t>(1, 2).Put<uint8_t>(2, 2).Put<int32_t>(8, kMonk).Put<int32_t>(20, 9);
    body.Put<int32_t>(28, 3'501).Put<int16_t>(34, 10).Put<int16_t>(36, 12).Put<int32_t>(88, 80).Put<int32_t>(92, 60);
    body.Put<int16_t>(112, kMonk).Text(114, u"Brother Anselm the Long").Put<uint8_t>(162, 31).Put<int32_t>(164, 70);
    body.Put<int32_t>(168, 40).Put<int16_t>(176, 3).Put<uint8_t>(178, 4);
    BFMakeChar record;
    // The sizes must agree before the copy, which takes the bytes as they are.
    ASSERT_EQ(body.bytes.size(), sizeof record);
    std::memcpy(&record, body.bytes.data(), sizeof record);
    const cltBFCharCommon* const monk = room->chars.MakeChar(record);
    ASSERT_TRUE(monk);
    EXPECT_EQ(std::u16string(monk->GetName()), u"Brother Anselm the Long");
    EXPECT_EQ(monk->GetSol()->GetLevel(), 31);
    EXPECT_EQ(monk->GetLife(), 70);
    EXPECT_EQ(monk->GetMana(), 40);
    EXPECT_EQ(monk->GetSol()->GetRecord().skills[0].skill.value, 3);
    EXPECT_EQ(monk->GetSol()->GetRecord().skills[0].level, 4);
}

TEST(BattlefieldInfos, WaitForTheBlowThatCausesThem)
{
    BFCharInfoQueue queue;
    const ActionKey first{ 7, 0, 0 }, second{ 8, 0, 0 };
    for (const ActionKey key : { first, second, first })
        EXPECT_TRUE(queue.Push({ .key = { key.number } }, 1000));
    // Take removes all entries that match, here both with the first key, and leaves the one with
    // the second key in the queue.
    EXPECT_EQ(queue.Take([&](const BFCharInfo& info) { return KeyOf(info) == first; }).size(), 2U);
    EXPECT_FALSE(queue.IsEmpty());
    queue.Remember(first);
    EXPECT_TRUE(queue.IsRemembered(first));
    // The memory of keys is separate from the queue. Fifty newer keys, 100 to 149, push the first
    // one out.
    for (int32_t i = 0; i < 50; i++)
        queue.Remember({ 100 + i, 0, 0 });
    EXPECT_FALSE(queue.IsRemembered(first)) << "long ago";
    EXPECT_TRUE(queue.IsRemembered({ 149, 0, 0 }));
    // One entry is still waiting from above, so counting from 1 fills the queue exactly to kMax
    // and the next Push is refused.
    for (size_t i = 1; i < BFCharInfoQueue::kMax; i++)
        EXPECT_TRUE(queue.Push({}, 0));
    EXPECT_FALSE(queue.Push({}, 0));
}
