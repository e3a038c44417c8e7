/*
 * Plays a model for a number of rounds and checks when it leaves its scene. Each test builds an
 * actor with a standing sequence, wraps it by CreateKfmModel, attaches it, calls Start and then
 * moves the time on by updating the scene. The model takes itself out during such an update. The
 * tests hold a pointer of their own, so GetParent can still be asked afterwards.
 */
#include "engine/world/NModelBirthAndDeath.h"

#include "scenegraph/NiPSEmitter.h"
#include "scenegraph/NiPSParticleSystem.h"

#include <gtest/gtest.h>

// Older .kfm files number their sequences: only the .kf itself says which one is "stand".
TEST(NModelBirthAndDeath, StandsByTheSequencesOwnName)
{
    const NiPointer<NiActorDescription> description = new NiActorDescription;
    description->sequences = { { 3, "Flash_03.kf", "Flash_03" } };
    const NiPointer<NiActorManager> actor = new NiActorManager(description, new NiNode);
    const NiPointer<NiSequenceData> stand = new NiSequenceData;
    // The description knows the sequence just as Flash_03; the name comes from the data, and its
    // capital S does not matter.
    stand->SetName("Stand");
    stand->SetDuration(1);
    actor->AddSequence(3, stand);

    const NiPointer<NiNode> scene = new NiNode;
    const NiPointer<NModelBirthAndDeath> flash = CreateKfmModel(actor);
    scene->AttachChild(flash);
    ASSERT_TRUE(flash->Start(2));
    for (const float time : { 0.1f, 1.2f })
        scene->Update(time);
    EXPECT_TRUE(flash->GetParent()) << "after its first round";
    // Whether the two rounds count from 0 or from the update at 0.1, 1.2 lies in the second and
    // 2.3 behind it.
    scene->Update(2.3f);
    EXPECT_FALSE(flash->GetParent());
    UpdateModelCollector();
}

// Some makers let the standing movement end in a pose in place of beginning anew.
TEST(NModelBirthAndDeath, LeavesThoughItStandsStill)
{
    const NiPointer<NiActorDescription> description = new NiActorDescription;
    description->sequences = { { 1, "Aura.kf", "stand" } };
    const NiPointer<NiActorManager> actor = new NiActorManager(description, new NiNode);
    const NiPointer<NiSequenceData> stand = new NiSequenceData;
    stand->SetDuration(1);
    stand->SetCycle(NiSequenceData::Cycle::Clamp);
    actor->AddSequence(1, stand);
    const NiPointer<NiNode> scene = new NiNode;
    const NiPointer<NModelBirthAndDeath> aura = CreateKfmModel(actor);
    scene->AttachChild(aura);
    // Started with 0 it stays until Die is called: at 3.0 the movement of length 1 is long over.
    ASSERT_TRUE(aura->Start(0));
    for (const float time : { 0.1f, 2.0f, 3.0f })
        scene->Update(time);
    EXPECT_TRUE(aura->GetParent());
    aura->Die(true);
    scene->Update(3.1f);
    EXPECT_FALSE(aura->GetParent());
    UpdateModelCollector();
}

// Forty particles a second, as a movement wants them.
class Births : public NiEvaluator
{
    NI_OBJECT(Births, NiEvaluator);

public:
    Births()
    {
        // These names must agree with the model: node is the name of the particle system and
        // controllerId that of its emitter.
        node = "Sparks";
        controllerType = "NiPSEmitParticlesCtlr";
        controllerId = "Source";
        interpolatorId = "BirthRate";
    }
    bool Sample(float, NiSampleCache&, NiSample& sample) const override
    {
        sample.value.r = 40;
        return true;
    }
};

TEST(NModelBirthAndDeath, SparksFlyWithItsMovementAndFadeAfterIt)
{
    const NiPointer<NiPSSphereEmitter> source = new NiPSSphereEmitter;
    source->name = "Source";
    source->life = 0.5f;
    const NiPointer<NiPSParticleSystem> sparks = new NiPSParticleSystem;
    sparks->SetName("Sparks");
    sparks->SetMaxParticles(100);
    sparks->AddEmitter(source);
    const NiPointer<NiNode> model = new NiNode;
    model->AttachChild(sparks);
    const NiPointer<NiActorDescription> description = new NiActorDescription;
    description->sequences = { { 1, "Flash.kf", "stand" } };
    const NiPointer<NiActorManager> actor = new NiActorManager(description, model);
    const NiPointer<NiSequenceData> stand = new NiSequenceData;
    stand->SetDuration(1);
    stand->evaluators.push_back(new Births);
    actor->AddSequence(1, stand);

    const NiPointer<NiNode> scene = new NiNode;
    const NiPointer<NModelBirthAndDeath> flash = CreateKfmModel(actor);
    scene->AttachChild(flash);
    ASSERT_TRUE(flash->Start(1));
    for (const float time : { 0.1f, 0.6f })
        scene->Update(time);
    // Half a second at 40 a second makes about 20.
    EXPECT_GT(sparks->GetLiveCount(), 10u);
    scene->Update(1.2f);
    // A particle born at the end of the round, around 1.1, flies until about 1.6; the model waits
    // for it and is gone at 1.8.
    EXPECT_TRUE(flash->GetParent()) << "the last ones still fly";
    scene->Update(1.8f);
    EXPECT_FALSE(flash->GetParent());
    UpdateModelCollector();
}
