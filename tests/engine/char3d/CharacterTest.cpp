/*
 * Puts a sample hero, written to a test folder, into a world and checks what the character manager
 * makes of him: loading, turning, drawing, picking, collisions, equipment and riders. A typical
 * test calls CreateHero, which waits until he is loaded, changes something through chars with the
 * key it got, calls Run so that the frames take it up, and reads the result back. The suite shares
 * folder and renderer, while world and time are new for each test. Written files therefore stay
 * for later tests, so a hero that must differ gets a name of his own.
 */
#include "core/Format.h"
#include "demo/models/DemoModels.h"
#include "engine/char3d/N3DCAppearanceInfo.h"
#include "engine/char3d/N3DCGEChar.h"
#include "engine/char3d/N3DCGESubSystem.h"
#include "engine/char3d/N3DCTrail.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/N3DCBackgroundLoader.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/UpdateSceneManager.h"
#include "engine/world/WorldEngine.h"
#include "platform/File.h"
#include "platform/Paths.h"
#include "present/HeadAnchor.h"
#include "scenegraph/NiMeshUpdateProcess.h"
#include "scenegraph/NiPick.h"
#include "scenegraph/NiRenderer.h"
#include "tests/TestFolder.h"
#include "tests/platform/GraphicsFixture.h"

#include <latch>
#include <numbers>

using platform::Image;

static constexpr float kPi = std::numbers::pi_v<float>;
static constexpr int32_t kWait = 1, kWalk = 41, kAttack = 61; // sequences of the sample hero
static constexpr const char* kHand = "Bip01 R Hand";

// Scripts can note what happened.
static std::vector<std::string> notes;
// The list outlives a test, so it must be cleared before use. An argument that is no string leaves
// no note.
static const Registered<N3DCScriptFunction> note({ "Note", [](N3DCChar&, const N3DCScriptArguments& arguments)
    {
        if (const auto* text = arguments.Get<std::string>(0))
            notes.push_back(*text);
    } });

static NiPointer<NiNode> Node(const char* name, const NiPoint3& place = {})
{
    const NiPointer<NiNode> node = new NiNode;
    node->SetName(name);
    node->SetTranslate(place);
    return node;
}

static NiPointer<NiMesh> Triangle()
{
    const NiPointer<NiMesh> mesh = new NiMesh;
    mesh->SetStream(NiSemantic::Position, NiDataFormat::Float3, 3);
    const auto places = mesh->Write<NiPoint3>(NiSemantic::Position);
    places[1] = { 4, 0, 0 };
    places[2] = { 0, 0, 4 };
    mesh->SetIndices(std::array<uint16_t, 3>{ 0, 1, 2 });
    mesh->RecomputeBound();
    return mesh;
}

static void Save(std::u16string_view path, NiObject* object)
{
    // The path needs a backslash, for what stands before the last one becomes the folder:
    // NModel\Mark.nif makes NModel. A failed ASSERT below leaves this function but not the test
    // that called it.
    platform::MakeFolders(path.substr(0, path.find_last_of(u'\\')));
    NiStream file;
    file.InsertObject(object);
    ASSERT_TRUE(file.Save(path));
}

// A world without ground: characters stand at height 0.
struct CharacterTest : GraphicsTest
{
    // The folder has to stand before the hero is written into it. TearDownTestSuite goes the other
    // way round, so the renderer is gone before GraphicsTest takes its own things down.
    static void SetUpTestSuite()
    {
        GraphicsTest::SetUpTestSuite();
        folder = std::make_unique<TestFolder>();
        ASSERT_TRUE(demo::WriteHero(u"NChar3D\\Char\\HEROMSWD2", "HEROMSWD2", 64));
        renderer = std::make_unique<NiRenderer>();
    }
    static void TearDownTestSuite()
    {
        renderer.reset();
        folder.reset();
        GraphicsTest::TearDownTestSuite();
    }

    CharacterTest()
    {
        world.CreateWorldScene();
        world.GetCamera().SetView({ 0, 0, 1 }, { 0, 1, 0 }, 4);
    }

    void Run(float seconds)
    {
        // Rounds to whole frames of a thirtieth of a second: Run(1 / 30.f) is one frame, Run(0.1f)
        // three, and Run(0.25f) eight, as 7.5 is rounded up.
        for (int frame = 0; frame < int(seconds * 30 + 0.5f); frame++)
        {
            process.SetTime(process.GetTime() + 1 / 30.f);
            chars.Update(process);
        }
    }
    void Settle(Char3DKey hero)
    {
        // Loaded work is taken up in a frame, so waiting and running take turns, and time moves on
        // meanwhile. The 500 rounds are a limit: a hero who never gets ready fails the check below
        // instead of keeping the test here for ever.
        for (int i = 0; i < 500 && chars.GetCharState(hero) == kLoading; i++)
        {
            GetBackgroundLoader().WaitForAll();
            Run(1 / 30.f);
        }
        ASSERT_EQ(chars.GetCharState(hero), kLoaded);
    }
    Char3DKey CreateHero(const char* name = "HEROMSWD2")
    {
        const Char3DKey hero = chars.CreateChar(name, 0, 0, kLoadNow, true);
        Settle(hero);
        return hero;
    }
    NiPoint3 PlaceOf(Char3DKey id, const char* node)
    {
        NiPoint3 place;
        EXPECT_TRUE(chars.GetCharNodePosition(id, node, place)) << node;
        return place;
    }

    static inline std::unique_ptr<TestFolder> folder;
    static inline std::unique_ptr<NiRenderer> renderer;
    // Members are made in this order and destroyed in reverse: background loading is on for the
    // whole life of the world, and chars refers into the world, which must come before it.
    BackgroundLoadingScope loading{ true };
    NWorldManager world{ kFieldWorld };
    NCharManager& chars = world.GetChars();
    NiMeshUpdateProcess process;
};

// Keeps the loader busy until the test has seen what it wants to see before.
struct LoadedFirst : N3DCObject
{
    LoadState Do_Load(const char*) override
    {
        // Blocks until the test counts the latch down. That has to happen before Settle, whose
        // WaitForAll would otherwise wait for this object for ever.
        seen.wait();
        return kLoaded;
    }
    std::latch seen{ 1 };
};

TEST_F(CharacterTest, IsBuiltOnTheLoaderAndGoesWithoutATrace)
{
    const NiPointer<LoadedFirst> first = new LoadedFirst;
    GetBackgroundLoader().LoadOrQueue(*first, "", kLoadInBackground);
    const Char3DKey hero = chars.CreateChar("HEROMSWD2", 3, -2, kLoadInBackground, true);
    EXPECT_EQ(chars.GetCharState(hero), kLoading);
    EXPECT_TRUE(chars.SetTargetAnimation(hero, kWalk, 1)) << "kept until it is ready";
    first->seen.count_down();
    Settle(hero);
    EXPECT_EQ(chars.GetCharPosition(hero), NiPoint3(3, -2, 0));
    Run(0.5f);
    const N3DCGEChar* character = chars.GetCharSubSystem().GetCharManager().FindChar(hero.handle);
    EXPECT_EQ(character->GetActor()->GetActor().GetCurrentAnimation(), kWalk);

    // Held here so that the node outlives its character. A count of one afterwards is this pointer
    // alone, so manager and scene have both let go.
    const NiPointer<NiNode> node = chars.GetCharRootNode(hero);
    EXPECT_TRUE(chars.DeleteChar(hero));
    EXPECT_FALSE(chars.DeleteChar(hero));
    EXPECT_EQ(chars.GetCharState(hero), kNotLoaded);
    EXPECT_FALSE(chars.SetTargetAnimation(hero, kWait, 1));
    EXPECT_FALSE(node->GetParent());
    EXPECT_EQ(node->GetRefCount(), 1u) << "nobody else remembers it";
}

TEST_F(CharacterTest, MovesAsSoonAsTheFileOfHisMovementHasCome)
{
    ASSERT_TRUE(demo::WriteHero(u"NChar3D\\Char\\LATE", "LATE", 64));
    // Static, as the functions of the source capture nothing. It says whether movement files are
    // still on their way; other files are not held back, so the hero himself can load.
    static bool isOnItsWay;
    static constexpr platform::FileSource source{ [](const std::u16string&) {},
        [](const std::u16string& path, bool) { return isOnItsWay && path.ends_with(u".kf"); },
        [](const std::u16string&) { return std::vector<std::u16string>{ u"late_hair_07.nif" }; } };
    isOnItsWay = true;
    platform::SetFileSource(&source);
    const Char3DKey hero = CreateHero("LATE");
    const N3DCGEChar* const character = chars.GetCharSubSystem().GetCharManager().FindChar(hero.handle);
    EXPECT_TRUE(character->GetActor()->GetData().HasPart("hair", "07"));
    // The wish is kept while the file is on its way: three frames change nothing, and once the
    // file counts as there, three more are enough without asking again.
    chars.SetTargetAnimation(hero, kWalk, 1);
    Run(0.1f);
    EXPECT_NE(character->GetActor()->GetActor().GetCurrentAnimation(), kWalk);
    isOnItsWay = false;
    Run(0.1f);
    EXPECT_EQ(character->GetActor()->GetActor().GetCurrentAnimation(), kWalk);
    platform::SetFileSource(nullptr);
}

TEST_F(CharacterTest, UnknownNamesMakeNobody)
{
    EXPECT_TRUE(chars.CreateChar("NOBODY", 0, 0, kLoadNow, true).IsNone());
}

TEST_F(CharacterTest, WalksOutOfSightAndBack)
{
    const Char3DKey hero = CreateHero();
    const NiAVObject* const node = chars.GetCharSceneRoot()->GetObjectByName(Format("##13_%d", hero.handle));
    ASSERT_TRUE(node);
    world.GetCamera().Update(process.GetTime(), true);
    // The camera looks along y, so -100 lies far behind it. Even unseen the node has to follow,
    // and on his return it must not show an old place.
    for (const float place : { 0.f, -100.f, 0.5f })
    {
        chars.SetCharPosition(hero, { 0, place, 0 });
        Run(0.2f);
        EXPECT_FLOAT_EQ(node->GetWorldTranslate().y, place) << "else he is still drawn where he was";
    }
}

TEST_F(CharacterTest, TurnsTheShorterWay)
{
    const Char3DKey hero = CreateHero();
    // From 6.2 up through the full circle to 0.4 is 0.48, backwards 5.8. One frame turns by 0.3,
    // to 6.5 less a full circle or 0.217; the remaining 0.183 takes one frame more, and the turn
    // stops there instead of running past it.
    chars.SetCharYaw(hero, 6.2f, true);
    chars.SetCharYaw(hero, 0.4f, false);
    Run(1 / 30.f);
    EXPECT_NEAR(chars.GetCharYaw(hero), 6.5f - 2 * kPi, 1e-4f);
    Run(0.1f);
    EXPECT_FLOAT_EQ(chars.GetCharYaw(hero), 0.4f);

    // Yaw 0 looks along -y and a quarter turn along -x; the height of 3 in the first point has no
    // say. The points lie 9 away on the ground, so a product over 8.9 leaves an error of less than
    // nine degrees.
    const struct
    {
        NiPoint3 point;
        float yaw;
    } cases[] = { { { 9, 0, 3 }, 1.5f * kPi }, { { -9, 0, 0 }, kPi / 2 }, { { 0, -9, 0 }, 0 }, { { 0, 9, 0 }, kPi } };
    for (const auto& c : cases)
    {
        EXPECT_NEAR(chars.GetYawToPoint(hero, c.point), c.yaw, 1e-5f);
        chars.SetCharYaw(hero, c.yaw, true);
        Run(1 / 30.f);
        // The model's front is its south.
        const NiPoint3 front = chars.GetCharRootNode(hero)->GetWorldRotate() * NiPoint3{ 0, -1, 0 };
        EXPECT_GT(front.Dot(c.point), 8.9f);
    }
}

TEST_F(CharacterTest, IsDrawnAndFadesAndIsPicked)
{
    const Char3DKey hero = CreateHero();
    chars.SetTargetAnimation(hero, kWait, 1);
    Run(0.3f);
    world.GetCamera().SetView({ 0, 0, 0.9f }, { 0, 1, 0 }, 3);
    world.GetCamera().UpdateAspect({ 0, 0, 640, 480 });
    world.GetCamera().Update(process.GetTime(), true);
    const auto draw = [&](const char* name)
    {
        renderer->BeginTarget(nullptr);
        world.DrawWorld(*world.GetCamera().GetCamera());
        renderer->EndTarget();
        Keep(name, renderer->Capture());
        return renderer->Capture().At(320, 240);
    };
    const auto distance = [](Color a, Color b)
    {
        int sum = 0;
        // Adds up the differences of three channels of eight bits and leaves out the top byte:
        // 0x102030 against 0 is 16 + 32 + 48 = 96.
        for (int shift = 0; shift < 24; shift += 8)
            sum += std::abs(int(a >> shift & 255) - int(b >> shift & 255));
        return sum;
    };
    const Color whole = draw("character");
    chars.SetCharHidden(hero, true);
    const Color nothing = draw("character_hidden");
    chars.SetCharHidden(hero, false);
    ASSERT_GT(distance(whole, nothing), 60);

    NiPick pick;
    const NiPoint3 eye{ 0, -3, 0.9f }, ahead{ 0, 1, 0 };
    EXPECT_TRUE(chars.PickTest(pick, eye, ahead, {}));
    ASSERT_EQ(pick.GetResults().size(), 1u);
    EXPECT_NEAR(pick.GetResults()[0].distance, 3, 0.4f);
    EXPECT_FALSE(chars.PickTest(pick, { 1, -3, 0.9f }, ahead, {})) << "beside him";
    EXPECT_FALSE(chars.PickTest(pick, eye, ahead, { .characters = false }));

    chars.SetAlpha(hero, 0.4f);
    Run(0.1f);
    EXPECT_FLOAT_EQ(chars.GetCharAlpha(hero), 0.4f);
    const int faded = distance(draw("character_faded"), nothing);
    EXPECT_GT(faded, 15);
    EXPECT_LT(faded, distance(whole, nothing) * 3 / 4);
    EXPECT_FALSE(chars.PickTest(pick, eye, ahead, {})) << "hardly there";

    chars.SetAlpha(hero, 1);
    chars.SetCharFading(hero, true);
    Run(0.25f);
    // Eight frames have run. An even fade would still be near 0.5 at half way, so a value about
    // 0.125 shows that most of it happens early.
    EXPECT_NEAR(chars.GetCharAlpha(hero), 0.125f, 0.06f) << "half way, it is all but gone";
    Run(0.4f);
    EXPECT_EQ(chars.GetCharAlpha(hero), 0);
}

TEST_F(CharacterTest, PresetsDressItAndTellWhatItDoes)
{
    const NiPointer<NiNode> sword = Node("Blade"), blade = Node("TRAIL_SET");
    blade->AttachChild(Node("TRAIL", { 0, 0, 10 }));
    blade->AttachChild(Node("TRAIL", { 0, 0, 40 }));
    blade->AttachChild(Triangle());
    sword->AttachChild(blade);
    Save(u"NChar3D\\Item\\Sword.nif", sword);
    ASSERT_TRUE(platform::MakeFolders(u"NChar3D\\Preset"));
    // A Scale counts from the Model on, so 1.5 holds and 9 does not. The comment in
    // OnEndOfSequence goes on past the end of its line and swallows the note "hidden", while
    // "again" runs without a closing semicolon.
    ASSERT_TRUE(platform::WriteFile(u"NChar3D\\Preset\\GUARD.xml", R"(<Preset>
        <Appearance>
            <Scale>9</Scale>
            <Model>HEROMSWD2</Model>
            <Scale>1.5</Scale>
            <Item CharNode="Bip01 R Hand" Model="Sword" Scale="2"/>
        </Appearance>
        <Animation>
            <Sequence Name="ATTACK1"><Scripts>
                <OnTextKeyEvent Key="INSTANT">Note("hit")</OnTextKeyEvent>
                <OnEndOfSequence>Note("struck"); // not this
                    Note("hidden"); Jump(1); Note("again")</OnEndOfSequence>
            </Scripts></Sequence>
        </Animation>
        <Scripts><OnCreated>Note("born"); RegisterCallback("text_key_event", "ATTACK1", "INSTANT")</OnCreated>
                 <OnDestroyed>Note("gone");</OnDestroyed></Scripts>
    </Preset>)"));
    notes.clear();
    const Char3DKey guard = CreateHero("GUARD");
    EXPECT_EQ(chars.GetCharRootNode(guard)->GetScale(), 1.5f) << "before its model a size means nothing";
    const NiAVObject* carried = chars.FindCharNode(guard, "TRAIL_SET");
    ASSERT_TRUE(carried);
    const NiNode* item = carried->GetParent();
    EXPECT_EQ(item->GetParent()->GetName(), kHand);
    // The hand already carries the body's 1.5, so the item gets 2 / 1.5 and comes out at twice its
    // size in the world.
    EXPECT_FLOAT_EQ(item->GetScale(), 2 / 1.5f);

    // The blade leaves a ribbon for as long as it is told to.
    chars.SetTargetAnimation(guard, kAttack, 1);
    const N3DCTrail* trail = nullptr;
    NiForEach(chars.FindCharNode(guard, "TRAIL_SET"),
        [&](NiAVObject& object) { trail = trail ? trail : object.GetController<N3DCTrail>(); });
    ASSERT_TRUE(trail);
    Run(0.3f);
    EXPECT_FALSE(trail->GetMesh());
    // The value switches the ribbon: no mesh exists before the first 1, and after the 0 it is
    // hidden but kept.
    chars.SetNamedPartValue(guard, kHand, 1, 0);
    Run(0.3f);
    ASSERT_TRUE(trail->GetMesh());
    EXPECT_FALSE(trail->GetMesh()->IsCulled());
    EXPECT_LT((trail->GetMesh()->GetWorldBound().center - chars.GetCharPosition(guard)).Length(), 4);
    chars.SetNamedPartValue(guard, kHand, 0, 0);
    Run(0.2f);
    EXPECT_TRUE(trail->GetMesh()->IsCulled());

    // Three seconds let the attack reach its end, or "struck" and "again" would be missing when
    // the guard is deleted.
    Run(3);
    chars.DeleteChar(guard);
    EXPECT_EQ(notes, (std::vector<std::string>{ "born", "hit", "struck", "again", "gone" }));
}

TEST_F(CharacterTest, ABladeCanShineInTwoWays)
{
    const auto place = [] // a mesh to sit on, with a helper of its maker before it
    {
        const NiPointer<NiNode> node = Node("EV");
        node->AttachChild(Node("Helper"));
        node->AttachChild(Triangle());
        return node;
    };
    const NiPointer<NiNode> sabre = Node("Sabre");
    sabre->AttachChild(place());
    Save(u"NChar3D\\Item\\Sabre.nif", sabre);
    N3DCEffectIndex index;
    const char* const effects[] = { "Glow", "Sparkle" };
    for (int32_t i = 0; i < 2; i++)
    {
        const NiPointer<NiNode> effect = Node("");
        effect->AttachChild(Node("SCALABLE_E"));
        effect->AttachChild(Node(effects[i]));
        effect->AttachChild(place());
        Save(Format(u"NChar3D\\Effect\\%s.nif", effects[i]), effect);
        index.SetEntry(i, effects[i]);
    }
    // The manager gets a pointer to a local index, so it is taken back at the end of the test,
    // before the index is gone.
    chars.SetEffectIndex(&index);

    const Char3DKey hero = CreateHero();
    N3DCAppearanceInfo armed;
    armed.RegisterSlot(kHand);
    armed.SetItem(kHand, "Sabre", "");
    chars.UpdateAppearanceInfo(hero, &armed);
    for (int32_t i = 0; i < 2; i++)
    {
        EXPECT_TRUE(chars.AttachIndexedEffect(hero, kHand, i, kLoadAsSwitched));
        GetBackgroundLoader().WaitForAll();
        Run(0.1f);
    }
    for (const char* effect : effects)
    {
        int count = 0;
        NiForEach(chars.GetCharRootNode(hero), [&](NiAVObject& object) { count += object.GetName() == effect; });
        EXPECT_EQ(count, 1) << effect;
    }
    chars.SetEffectIndex(nullptr);
}

TEST_F(CharacterTest, ManyAreUpdatedSideBySide)
{
    folder->Install(u"LANG\\ALL\\UpdateSceneInfo.ndt", "[UseUpdateScene]\r\nTRUE\r\n");
    CreateUpdateSceneManager();
    std::vector<Char3DKey> crowd;
    for (int i = 0; i < 12; i++)
    {
        crowd.push_back(chars.CreateChar("HEROMSWD2", float(i), 0, kLoadAsSwitched, false));
        chars.SetTargetAnimation(crowd.back(), i % 2 ? kWalk : kWait, 1);
    }
    for (const Char3DKey id : crowd)
        Settle(id);
    Run(0.4f);
    for (int i = 0; i < 12; i++)
    {
        chars.SetCharYaw(crowd[size_t(i)], 1, false);
        const N3DCGEChar& character = *chars.GetCharSubSystem().GetCharManager().FindChar(crowd[size_t(i)].handle);
        EXPECT_EQ(character.GetActor()->GetActor().GetCurrentAnimation(), i % 2 ? kWalk : kWait);
        // The heroes stand 1 apart, so a head within 0.3 of its own place cannot be a neighbour's.
        EXPECT_NEAR(PlaceOf(crowd[size_t(i)], "HEADDM1").x, float(i), 0.3f);
    }
    Run(0.2f);
    EXPECT_EQ(chars.GetCharYaw(crowd[11]), 1);
    DestroyUpdateSceneManager();
}

TEST_F(CharacterTest, StopsAtObstacles)
{
    const NiPointer<NiNode> wall = Node("Wall", { 2, 0, 0 });
    const NiPointer<NiCollisionData> data = new NiCollisionData;
    data->SetMode(NiCollisionData::Mode::BoundingSphere);
    // The box reaches 0.5 to each side of the wall at 2, so its near face is at 1.5. The hero
    // keeps 0.35 from it and is pushed back from 1.3 to 1.15.
    data->SetVolume(NiBoundingVolume::Box({ 0, 0, 0 }, { 0.5f, 3, 3 }));
    wall->SetCollisionData(data);
    wall->Update(0);
    N3DCCharManager& manager = chars.GetCharSubSystem().GetCharManager();
    manager.AddObstacles(wall);
    const Char3DKey hero = CreateHero();
    const auto walkTo = [&](float x)
    {
        chars.SetCharPosition(hero, { x, 0, 0 });
        Run(1 / 30.f);
        return chars.GetCharPosition(hero).x;
    };
    EXPECT_EQ(walkTo(1.3f), 1.3f) << "nobody has switched collisions on";
    EXPECT_TRUE(manager.ResolveCharCollision(*manager.FindChar(hero.handle), process.GetTime()));
    EXPECT_NEAR(chars.GetCharPosition(hero).x, 1.5f - 0.35f, 1e-3f);

    // From now on the move itself is tested. At 1.4 he would reach 1.75, into the wall, so he
    // stays at 0.5 and is not set to 1.15. The name is looked at during the move, so renaming the
    // wall opens the way at once.
    chars.SetCharUpdateMode(1);
    EXPECT_EQ(walkTo(0.5f), 0.5f);
    EXPECT_EQ(walkTo(1.4f), 0.5f);
    wall->SetName("hfloor2");
    EXPECT_EQ(walkTo(1.4f), 1.4f) << "a floor";
    chars.ClearCharCollision();
}

TEST_F(CharacterTest, CarriesMarksAndRiders)
{
    const NiPointer<NiNode> model = Node("");
    model->AttachChild(Node("Mark"));
    Save(u"NModel\\Mark.nif", model);
    EXPECT_TRUE(chars.RegisterCharEffect(7, "NModel\\Mark.nif", { 0, 0, 1 }, NCharEffect::kTop | NCharEffect::kRight));
    EXPECT_FALSE(chars.RegisterCharEffect(1000, "NModel\\Mark.nif", {}, 0));
    const Char3DKey hero = CreateHero(), rider = CreateHero();
    chars.SetCharPosition(hero, { 5, 5, 0 });
    chars.ShowIndicator(hero, 7, true);
    Run(0.1f);
    // Top and right put the mark at half the width beside him, 5.25, and at his height, 1.8. The
    // offset of 1 counts in model units of 1/40, which adds 0.025; it does not grow when his scale
    // is 2.
    const NiPoint3 size{ 0.5f, 0.4f, 1.8f }, mark = PlaceOf(hero, "Mark");
    EXPECT_NEAR(mark.x, 5 + size.x / 2, 0.01f);
    EXPECT_NEAR(mark.z, size.z + 0.025f, 0.01f);
    chars.RemoveAllIndicators(hero);
    EXPECT_FALSE(chars.HasCharNode(hero, "Mark"));

    N3DCAppearanceInfo giant;
    giant.SetOverallScale(2);
    chars.UpdateAppearanceInfo(hero, &giant);
    chars.ShowIndicator(hero, 7, true);
    Run(0.1f);
    EXPECT_NEAR(PlaceOf(hero, "Mark").z, 2 * size.z + 0.025f, 0.02f) << "over the head that he has grown";

    chars.MountChar(rider, "CENTERDM1", hero, "HEADDM1", true);
    Run(0.1f);
    EXPECT_NEAR((PlaceOf(rider, "CENTERDM1") - PlaceOf(hero, "HEADDM1")).Length(), 0, 0.02f);
    chars.SetCharPosition(rider, { -3, 0, 0 });
    Run(0.1f);
    EXPECT_EQ(chars.GetCharPosition(hero).x, -3) << "who rides leads";
    EXPECT_EQ(chars.GetRiders(hero).size(), 1u);
    chars.DeleteChar(hero);
    Run(0.1f);
    EXPECT_EQ(chars.GetCharState(rider), kLoaded);
}

TEST_F(CharacterTest, IsMeasuredByWhatIsSeenWhereItsMakerGaveNoVolume)
{
    ASSERT_TRUE(demo::WriteHero(u"NChar3D\\Char\\BARE", "BARE", 64));
    constexpr char16_t file[] = u"NChar3D\\Char\\BARE\\BARE.nif";
    NiStream stream;
    ASSERT_TRUE(stream.Load(file));
    const NiPointer<NiAVObject> model = stream.GetFirst<NiAVObject>();
    ASSERT_TRUE(model && model->GetObjectByName("ABV_SEL"));
    // Without the name ABV_SEL the volume is not found, and the bounds have to come from the model
    // itself. He is 1.8 tall, so their middle should lie near 0.9.
    model->GetObjectByName("ABV_SEL")->SetName("");
    Save(file, model);

    const Char3DKey hero = CreateHero("BARE");
    NiPoint3 upper, lower;
    ASSERT_TRUE(chars.GetCharBounds(hero, upper, lower));
    EXPECT_GT(upper.z - lower.z, 1.5f) << "else a window shows him as a giant, and his name lies at his feet";
    EXPECT_LT(upper.z - lower.z, 4);
    EXPECT_NEAR((upper.z + lower.z) / 2, 0.9f, 0.5f);
}

TEST_F(CharacterTest, ARidersNameStandsOverHisHeadAndRisesAsTheMountRuns)
{
    constexpr float unit = 1.f / 40; // of a model
    const Char3DKey rider = CreateHero();
    // The head's height over the seat, in world units; the first case divides by unit to add it to
    // the seat at 30 model units. In the second the mark at 120 counts as it stands, which is 3 in
    // the world.
    const float head = PlaceOf(rider, "NAMEDM1").z - PlaceOf(rider, "CENTERDM1").z;
    const struct
    {
        const char* what;
        float mark, expected; // over the feet
    } cases[] = { { "the mark is the animal's own", 40, 30 + head / unit }, { "… and the rider's", 120, 120 } };
    for (const auto& c : cases)
    {
        // A new mount for each case, since the marks stay on it. Its own NAMEDM1 loses its name so
        // that the search finds the one attached here. NAMEDM2 lies 20 above that, which makes the
        // raise 0.5.
        const Char3DKey mount = CreateHero();
        chars.FindCharNode(mount, "NAMEDM1")->SetName("");
        chars.AttachToNamedNode(mount, "ROOT", Node("RIDEDM", { 0, 0, 30 }));
        chars.AttachToNamedNode(mount, "ROOT", Node("NAMEDM1", { 0, 0, c.mark }));
        chars.AttachToNamedNode(mount, "ROOT", Node("NAMEDM2", { 0, 0, c.mark + 20 }));
        const RiderHead seated = MeasureRider(chars, rider, mount);
        EXPECT_NEAR(seated.height, c.expected * unit, 0.01f) << c.what;
        EXPECT_NEAR(seated.raise, 20 * unit, 0.01f);
    }
}
