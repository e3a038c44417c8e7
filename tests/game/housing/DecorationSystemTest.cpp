/*
 * Checks how furniture is placed in a room: which surfaces a piece may stand on, how it turns,
 * what goes with it when it is destroyed, and how spaces are found by name. The fixture saves
 * three small models to files, loads them through a doodad library, registers a spec for each and
 * scans a room for its spaces. Put then creates a piece and attaches it to a space, so a table has
 * to be created before anything can stand on it. Separate tests cover space kinds, zones and the
 * edit settings, which need no library.
 */
#include "demo/TableText.h"
#include "engine/scene/NAtmosphereDome.h"
#include "engine/scene/NDoodadLibrary.h"
#include "game/housing/NDecorationItem.h"
#include "game/housing/NDecorationSpace.h"
#include "game/housing/NDecorationSystem.h"
#include "game/housing/SpaceKind.h"
#include "platform/File.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiStream.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

#include <cmath>
#include <numbers>

using namespace DECSYS;

TEST(SpaceKind, IsReadOffTheNodesName)
{
    // Case does not matter and one leading $ is skipped, but the H is required. HWALLPAPER01 also
    // begins with HWALL, so the longer word has to be tried first or it would come out as a wall.
    const struct
    {
        const char* name;
        SpaceKind kind;
    } cases[] = { { "HFLOOR01", SpaceKind::Floor }, { "hfloor", SpaceKind::Floor }, { "$HWALL02", SpaceKind::Wall },
        { "HWALLPAPER01", SpaceKind::Wallpaper }, { "Floor", SpaceKind::None }, { "", SpaceKind::None },
        { "$", SpaceKind::None } };
    for (const auto& c : cases)
        EXPECT_EQ(FindSpaceKind(c.name), c.kind) << c.name;
}

namespace
{
    // Returns a counted pointer, and attaching makes the parent hold the child. A nested call can
    // therefore build a whole tree without anyone keeping the inner nodes.
    NiPointer<NiNode> Node(const char* name, NiAVObject* child = nullptr)
    {
        const NiPointer<NiNode> node = new NiNode;
        node->SetName(name);
        if (child)
            node->AttachChild(child);
        return node;
    }

    constexpr int32_t kTable = 7001, kVase = 7002, kPlate = 7003;

    // A table whose top carries things, a vase, a plate that is a single mesh, and a room with a floor.
    struct Decorations : testing::Test
    {
        Decorations()
        {
            EXPECT_TRUE(platform::MakeFolders(u"NModel"));
            std::u16string rows = u"// kinds\r\n[data]\r\n";
            // Only the table's model contains a node with a space name, HTABLE01, so it is the
            // only piece that brings a space of its own. The plate's root is a mesh instead of a
            // node, which tests that such a model can be placed too.
            const std::pair<int32_t, NiPointer<NiAVObject>> models[] = {
                { kTable, Node("Table", Node("HDCONNECTOR", Node("HTABLE01"))) }, { kVase, Node("Vase") },
                { kPlate, CreateQuad({ { 0, 1, 0 }, { 0, 0, 0 }, { 2, 1, 0 }, { 2, 0, 0 } }) }
            };
            for (const auto& [id, model] : models)
            {
                NiStream file;
                file.InsertObject(model);
                EXPECT_TRUE(file.Save(Format(u"NModel\\%d.nif", id)));
                rows +=
                    Format(u"%d\tNOB_TYPE_DOODAD\tPROPERTY\t0\t0\t0\t%d.nif\t0\t0\t0\t1\t1\t0\t0\t0\t0\t0\t0\t0\t0\r\n",
                        id, id);
            }
            EXPECT_TRUE(demo::SaveTable(u"NModel\\library.ndt", rows));
            auto library = std::make_unique<NDoodadLibrary>();
            EXPECT_TRUE(library->Load("NModel", "library.ndt", nullptr));
            // The library has to be in place before the first CreateDecoration, which fails for an
            // id without a model. Ownership moves here, and the destructor gives it up again with
            // nullptr.
            SetDoodadLibrary(std::move(library));
            // The third argument limits where a piece may stand. With F the table is refused by
            // HTABLE01, while the vase with FT and the plate with T are accepted there.
            system.GetSpecs().Register(kTable, "Rotation", "F", "A", "", "");
            // Flying and the second Range are there to be dropped; a later test looks for the
            // outcome.
            system.GetSpecs().Register(kVase, "Rotation,Flying", "FT", "A", "", "Range=2.5;Colour=1;Range=9");
            system.GetSpecs().Register(kPlate, "", "T", "A", "", "");
            // Makes the room's floor known as ##10_5:HFLOOR01, the room node's name and the
            // floor's joined by a colon.
            system.ScanSpaces(*room);
        }
        ~Decorations() override
        {
            // The pieces go first, while the library their models came from is still there.
            system.Clear();
            SetDoodadLibrary(nullptr);
        }

        // Gives null when the piece cannot be made, when the space is unknown or when the space
        // refuses it, so one result covers all three. The key becomes part of the names of the
        // spaces the piece brings: table 40 gives ##11_40:HTABLE01.
        NDecorationItem* Put(int32_t id, const char* space, uint32_t key = 0)
        {
            auto* const item = dynamic_cast<NDecorationItem*>(system.CreateDecoration(id, key));
            // The lookup by name comes first because a piece may have been given another number
            // than the one asked for. The plain lookup serves names that were never changed.
            NDecorationSpace* const found =
                system.FindSpaceByName(space) ? system.FindSpaceByName(space) : system.FindSpace(space);
            return item && found && item->AttachToSpace(*found) ? item : nullptr;
        }

        TestFolder folder;
        NiPointer<NiNode> room = Node("##10_5", Node("HFLOOR01"));
        NDecorationSystem system{ nullptr };
    };
}

TEST_F(Decorations, StandWhereTheirKindMay)
{
    // This table must come first, since the vase and the plate stand on the space it brings.
    EXPECT_TRUE(Put(kTable, "##10_5:HFLOOR01", 40));
    EXPECT_TRUE(Put(kVase, "##11_40:HTABLE01"));
    EXPECT_TRUE(Put(kPlate, "##11_40:HTABLE01"));
    EXPECT_FALSE(Put(kTable, "##11_40:HTABLE01")) << "no table on a table";
    EXPECT_FALSE(system.CreateDecoration(7999)) << "there is no such model";
}

TEST_F(Decorations, TurnClockwise)
{
    NDecorationItem* const table = Put(kTable, "##10_5:HFLOOR01");
    ASSERT_TRUE(table && table->SetRotation(std::numbers::pi_v<float> / 2));
    // The model's front is taken as -y. A positive quarter turn must bring it to -x; a
    // counterclockwise one would give +1.
    EXPECT_NEAR((table->GetNode()->GetRotate() * NiPoint3{ 0, -1, 0 }).x, -1, 1e-5f) << "from the south to the west";
}

TEST(DecorationZones, TakeATurnedSurfaceAsIfItWereTurnedTheOtherWay)
{
    constexpr uint32_t bedroom = 0x2, livingRoom = 0x1;
    NDecorationZoneList zones;
    zones.AddZone({ 1, -3, -1, 0 }, bedroom);
    zones.AddZone({ 1, 0.5f, -1, 3 }, livingRoom);
    const struct
    {
        const char* what;
        float x, turn;
        uint32_t zone;
    } cases[] = { { "as it was drawn", 0, 0, livingRoom },
        { "turned by a quarter", 0, std::numbers::pi_v<float> / 2, bedroom }, { "outside of all", 100, 0, kAllZones } };
    for (const auto& c : cases)
    {
        // The surface covers 0 to 2 in x and 0 to 1 in y, with a corner at its origin. Turning it
        // therefore moves its middle as well, and that is what carries it into the other zone.
        const NiPointer<NiMesh> floor = CreateQuad({ { 0, 1, 0 }, { 0, 0, 0 }, { 2, 1, 0 }, { 2, 0, 0 } });
        floor->SetTranslate(c.x, 0, 0);
        floor->SetRotate(c.turn, { 0, 0, 1 });
        // The world transform follows the new translation and rotation only after Update. Without
        // it all three cases would be tested at the same spot.
        floor->Update(0);
        EXPECT_EQ(zones.FindZone(*floor), c.zone) << c.what;
    }
}

TEST_F(Decorations, GoWithWhatTheyStandOn)
{
    const NDecoration* const table = Put(kTable, "##10_5:HFLOOR01", 40);
    const NDecoration* const vase = Put(kVase, "##11_40:HTABLE01");
    ASSERT_TRUE(table && vase);
    std::vector<int32_t> gone;
    // Records the order of deletion: the table is reported before the vase that stood on it.
    system.onDeleted = [&](NDecoration& piece) { gone.push_back(piece.GetSpec().id); };
    system.DestroyDecoration(table);
    EXPECT_EQ(gone, (std::vector{ kTable, kVase }));
    // The vase was never destroyed by name, so this shows that it went with the table. Its pointer
    // serves only as a key from here on.
    EXPECT_FALSE(system.IsLiveDecoration(vase));
    EXPECT_FALSE(system.FindSpace("##11_40:HTABLE01"));
    system.DestroyDecoration(vase); // again: no harm
}

TEST_F(Decorations, AreFoundAfterTheirNumberWasTaken)
{
    ASSERT_TRUE(Put(kTable, "##10_5:HFLOOR01", 40));
    // Asks for 40 a second time. The new piece gets a free number, but the name with 40 in it must
    // now lead to the space of this newer table. The piece is not attached anywhere, so its spaces
    // exist from creation on.
    const NDecoration* const other = system.CreateDecoration(kTable, 40);
    ASSERT_TRUE(other);
    EXPECT_NE(other->GetUniqueId(), 40u);
    EXPECT_EQ(
        system.FindSpaceByName("##11_40:HTABLE01"), system.FindSpace(Format("##11_%u:HTABLE01", other->GetUniqueId())));
}

TEST_F(Decorations, KeepTheFirstOfEachProperty)
{
    const NDecoration* const vase = system.CreateDecoration(kVase);
    ASSERT_TRUE(vase);
    const auto* const range = vase->properties.Find<NPropertyRange>();
    ASSERT_TRUE(range);
    // The text was Range=2.5;Colour=1;Range=9, so the 9 must not replace the first value.
    EXPECT_EQ(range->value, 2.5f);
    EXPECT_TRUE(vase->GetSpec().HasMethod("Rotation"));
    EXPECT_FALSE(vase->GetSpec().HasMethod("Flying"));
}

TEST(DecorationSystem, ReadsHowCarriedFurnitureLeans)
{
    TestFolder folder;
    NDecorationSystem system(nullptr);
    const float usual = system.GetCarriedPitch();
    system.LoadEditSettings();
    EXPECT_EQ(system.GetCarriedPitch(), usual); // no file
    // 90 degrees are half of pi and -36 are minus a fifth of pi. 400 is not wrapped round to 40
    // but gives 0, and since the case before it left -0.628, the 0 must really have been set.
    const std::pair<const char*, float> cases[] = { { "90", 1.5707964f }, { "-36", -0.62831855f }, { "400", 0 } };
    for (const auto& [degrees, radians] : cases)
    {
        // Replaces the file of the previous case; the new pitch counts only after the settings are
        // loaded again.
        folder.Install(u"NModel/PersonalHouse/EditParam.cfg",
            std::string("<Params><Param Scale=\"20\" Pitch=\"") + degrees + "\"/></Params>");
        system.LoadEditSettings();
        EXPECT_FLOAT_EQ(system.GetCarriedPitch(), radians) << degrees;
    }
}
