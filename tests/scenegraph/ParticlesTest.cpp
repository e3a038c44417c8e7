/*
 * Checks particle systems by driving small trees with Update and comparing live counts, bounds,
 * culled meshes and pick hits with numbers worked out by hand; the picture test asks a generator
 * directly instead. Prepare gives a system its emitter and final step and hangs it on the shared
 * model, and Pass then lets whole seconds go by. The first update brings no particle yet, so after
 * n updates a prepared system holds n - 1 of them, the oldest 10 * (n - 1) units up.
 */
#include "core/Format.h"
#include "engine/scene/NClonedVertexPickPolicy.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiCullingProcess.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiPSAlignedQuadGenerator.h"
#include "scenegraph/NiPSEmitter.h"
#include "scenegraph/NiPSMeshParticleSystem.h"
#include "scenegraph/NiPSSimulatorStep.h"
#include "scenegraph/NiPSSpawner.h"
#include "scenegraph/NiPick.h"
#include "tests/scenegraph/SceneShapes.h"

#include <gtest/gtest.h>

// Smoke that rises ten units a second from the model's own place.
class ParticlesTest : public testing::Test
{
protected:
    // One birth a second and a life of 1000, which outlasts the tests, make the live count depend
    // on the number of updates alone.
    void Prepare(NiPSParticleSystem& system)
    {
        system.SetMaxParticles(100);
        const NiPointer<NiPSEmitter> emitter = new NiPSBoxEmitter;
        emitter->speed = 10;
        emitter->life = 1000;
        emitter->birthRate = 1;
        system.AddEmitter(emitter);
        system.AddStep(new NiPSSimulatorFinalStep);
        model->AttachChild(&system);
    }

    void Pass(int seconds)
    {
        // The clock is kept between calls, so a later Pass goes on where the one before ended, as
        // the rocket test needs.
        for (; seconds > 0; seconds--)
            model->Update(++time);
    }

    const NiPointer<NiNode> model = new NiNode;
    float time = 0;
};

TEST_F(ParticlesTest, BoundsGoWithTheParticles)
{
    const NiPointer<NiPSParticleSystem> smoke = new NiPSParticleSystem;
    Prepare(*smoke);
    // This bound reaches only to height 1. After eleven updates the oldest of ten particles stands
    // at 100, so a top above 90 shows that the bound was taken from the particles.
    smoke->SetModelBound({ { 0, 0, 0 }, 1 });
    Pass(11);
    EXPECT_EQ(smoke->GetLiveCount(), 10u);
    const NiBound& bound = model->GetWorldBound();
    EXPECT_GT(bound.center.z + bound.radius, 90);
}

TEST_F(ParticlesTest, OneCanPointAtWhatIsBehindSmoke)
{
    const NiPointer<NiPSParticleSystem> smoke = new NiPSParticleSystem;
    Prepare(*smoke);
    const NiPointer<NiMesh> house = MakeBox({ 1, 1, 100 });
    house->SetTranslate(50, 0, 0);
    model->AttachChild(house);
    Pass(2);
    const NiPointer<NiCamera> camera = new NiCamera; // looks along x
    camera->SetTranslate(-100, 0, 10);
    camera->Update(0.0f);
    NiVisibleArray visible;
    NiMeshCullingProcess culling(&visible);
    culling.Cull(*camera, *model);
    ASSERT_EQ(visible.GetCount(), 2u);

    const NiPointer<NiPick::PickObjectPolicy> ofTheMouse = new NClonedVertexPickPolicy;
    for (const bool isMouse : { false, true })
    {
        SCOPED_TRACE(isMouse);
        NiPick pick;
        pick.SetPolicy(isMouse ? ofTheMouse.Get() : nullptr);
        pick.SetTarget(model);
        // The single particle stands at height 10. The ray passes its centre at about 0.22 units,
        // the root of 0.1 * 0.1 + 0.2 * 0.2, before it meets the house at x = 49.
        ASSERT_TRUE(pick.PickObjects({ -100, 0.1f, 10.2f }, { 1, 0, 0 }));
        for (const auto& hit : pick.GetResults())
            EXPECT_EQ(hit.object, house.Get());
    }
}

TEST_F(ParticlesTest, StonesFlyAsModels)
{
    const NiPointer<NiPSMeshParticleSystem> stones = new NiPSMeshParticleSystem;
    Prepare(*stones);
    stones->AddMaster(MakeBox({ 3, 3, 3 }));
    model->UpdateProperties();
    Pass(5);
    const NiPointer<NiCamera> camera = new NiCamera; // looks along x
    camera->SetTranslate(-100, 0, 20);
    camera->Update(0.0f);
    NiVisibleArray visible;
    NiMeshCullingProcess culling(&visible);
    culling.Cull(*camera, *model);
    ASSERT_EQ(visible.GetCount(), 4u);
    for (size_t i = 0; i < 4; i++)
    {
        // Oldest first: 40, 30, 20 and 10. Even the newest stone has moved for a full second in
        // the update that made it.
        EXPECT_EQ(visible.GetAt(i).GetWorldTranslate().z, 40 - 10 * float(i));
        EXPECT_NEAR(visible.GetAt(i).GetWorldBound().radius, 3 * std::sqrt(3.0f), 1e-3f);
    }
}

TEST_F(ParticlesTest, FlamesShowTheirSheetPictureByPicture)
{
    NiPSAlignedQuadGenerator sheet;
    sheet.across = 4;
    sheet.down = 2;
    // Pictures are numbered along the rows from 0, so these are 2 to 5 of eight. Age 3 of 8 gives
    // 3 / 8 * 4 = 1.5, hence the second of them, number 3, at (0.75, 0). There and back, number 5
    // shows at half the life and number 2 again at the end.
    sheet.first = 2;
    sheet.count = 4;
    NiPSParticleSystem::Particle flame;
    flame.life = 8;
    const struct
    {
        float age;
        bool thereAndBack;
        NiPoint2 picture;
    } cases[] = {
        { 0, false, { 0.5f, 0 } },
        { 3, false, { 0.75f, 0 } },
        { 7.9f, false, { 0.25f, 0.5f } },
        { 4, true, { 0.25f, 0.5f } },
        { 7.9f, true, { 0.5f, 0 } },
    };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.age);
        flame.age = c.age;
        sheet.thereAndBack = c.thereAndBack;
        EXPECT_EQ(sheet.FindPicture(flame), c.picture);
    }
}

TEST_F(ParticlesTest, RocketsBurstOnce)
{
    const NiPointer<NiPSParticleSystem> rocket = new NiPSParticleSystem;
    rocket->SetMaxParticles(100);
    const NiPointer<NiPSSpawner> spawner = new NiPSSpawner;
    spawner->least = spawner->most = 5;
    spawner->life = 2;
    rocket->SetDeathSpawner(spawner);
    rocket->AddParticle({});
    model->AttachChild(rocket);
    // The first update only starts the clock, the second ends the rocket and leaves five sparks,
    // and the fourth finds those two seconds old. They must die without bursting in turn, or the
    // count would not fall to 0.
    for (const size_t living : { 1u, 5u, 5u, 0u })
    {
        Pass(1);
        EXPECT_EQ(rocket->GetLiveCount(), living) << time;
    }
}

// Models are made forty times as large as they stand in the world.
TEST_F(ParticlesTest, SparksFlyAsTheirMakerSawThemWhateverTheModelsSize)
{
    const struct
    {
        bool worldSpace;
        bool fromMesh;
    } cases[] = { { false, false }, { true, false }, { false, true }, { true, true } };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(Format("%d %d", c.worldSpace, c.fromMesh));
        const NiPointer<NiNode> place = new NiNode;
        place->SetScale(0.025f);
        const NiPointer<NiMesh> body = MakeBox({ 0, 0, 0 });
        place->AttachChild(body);
        const NiPointer<NiPSMeshEmitter> onMesh = new NiPSMeshEmitter;
        onMesh->meshes = { body };
        const NiPointer<NiPSEmitter> emitter = c.fromMesh ? NiPointer<NiPSEmitter>(onMesh) : new NiPSBoxEmitter;
        emitter->size = 4;
        emitter->life = 1000;
        emitter->birthRate = 1;
        const NiPointer<NiPSGravityForce> pull = new NiPSGravityForce;
        pull->axis = { 1, 0, 0 };
        pull->strength = 40;
        const NiPointer<NiPSSimulatorForcesStep> forces = new NiPSSimulatorForcesStep;
        forces->forces = { pull };
        const NiPointer<NiPSParticleSystem> sparks = new NiPSParticleSystem;
        sparks->SetMaxParticles(1);
        sparks->SetWorldSpace(c.worldSpace);
        sparks->AddEmitter(emitter);
        sparks->AddStep(forces);
        sparks->AddStep(new NiPSSimulatorFinalStep);
        place->AttachChild(sparks);
        // At scale 0.025 the strength of 40 pulls with 1 in the world and the size of 4 becomes
        // 0.1. Speed grows before each move, so the three seconds after the first update add 1 + 2
        // + 3 = 6.
        for (const float time : { 1, 2, 3, 4 })
            place->Update(time);
        ASSERT_EQ(sparks->GetLiveCount(), 1u);
        const NiBound& bound = sparks->GetWorldBound();
        EXPECT_NEAR(bound.center.x, 6, 1e-3f) << "one faster in each of three seconds";
        EXPECT_NEAR(bound.radius, 0.1f * std::numbers::sqrt2_v<float>, 1e-3f);
    }
}
