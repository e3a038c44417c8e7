/*
 * Checks how an actor's sequences drive the model below it. The fixture builds a model with one
 * particle system and an actor with two empty sequences; Hold gives the casting sequence a
 * constant value for a part of the model, found by names and types. Play then starts a sequence
 * and moves the time on by two seconds, first the actor and then the model. The tests look at what
 * changed in the model, or at the callbacks, after each Play.
 */
#include "scenegraph/NiActorManager.h"
#include "scenegraph/NiInterpController.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiPSEmitter.h"
#include "scenegraph/NiPSParticleSystem.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiTexturingProperty.h"

#include <gtest/gtest.h>

static constexpr int32_t kWait = 1, kCast = 2;

// A model of one particle system, which stands or casts a spell.
class NiActorManagerTest : public testing::Test
{
protected:
    NiActorManagerTest()
    {
        const NiPointer<NiActorDescription> description = new NiActorDescription;
        // Without a transition a sequence takes over at once, so the counts need no allowance for
        // blending.
        description->transitionDuration = 0;
        description->sequences = { { kWait, "wait.kf", "wait" }, { kCast, "cast.kf", "cast" } };
        model->AttachChild(sparks);
        sparks->SetName("Sparks");
        sparks->SetMaxParticles(100);
        emitter->name = "Hand";
        // Long enough that no particle dies during a test; with room for 100, neither death nor
        // the limit changes the counts.
        emitter->life = 1000;
        sparks->AddEmitter(emitter);
        actor = new NiActorManager(description, model);
        for (const auto& [id, sequence] : { std::pair(kWait, wait), std::pair(kCast, cast) })
        {
            // Longer than the two seconds of one Play.
            sequence->SetDuration(10);
            actor->AddSequence(id, sequence);
        }
    }

    // The spell holds one value of the model.
    void Hold(
        const char* propertyType, const char* controllerType, const char* controller, const char* curve, float value)
    {
        // The target is addressed by node, property type, controller type and two ids; an empty
        // property type means that the controller is not on a property.
        const NiPointer<NiFloatEvaluator> evaluator = new NiFloatEvaluator;
        evaluator->node = "Sparks";
        evaluator->propertyType = propertyType;
        evaluator->controllerType = controllerType;
        evaluator->controllerId = controller;
        evaluator->interpolatorId = curve;
        evaluator->data = new NiFloatData;
        // A single key at time 0 makes the value constant.
        evaluator->data->keys.Add(0, value);
        // The actor got its sequence by pointer, so evaluators added now belong to the sequence it
        // plays.
        cast->evaluators.push_back(evaluator);
    }

    // Time is not reset between calls. A failed ASSERT leaves this helper only, and the test goes
    // on.
    void Play(int32_t sequence)
    {
        ASSERT_TRUE(actor->SetTargetAnimation(sequence));
        for (int second = 0; second < 2; second++)
        {
            time++;
            // The actor comes first, so that the model's update already works with this second's
            // values.
            actor->Update(time);
            model->Update(time);
        }
    }

    const NiPointer<NiNode> model = new NiNode;
    const NiPointer<NiPSParticleSystem> sparks = new NiPSParticleSystem;
    const NiPointer<NiPSEmitter> emitter = new NiPSBoxEmitter;
    const NiPointer<NiSequenceData> wait = new NiSequenceData, cast = new NiSequenceData;
    NiPointer<NiActorManager> actor;
    float time = 0;
};

TEST_F(NiActorManagerTest, ParticlesAreBornWhileTheirSequencePlays)
{
    Hold("", "NiPSEmitParticlesCtlr", "Hand", "BirthRate", 10);
    Hold("", "NiPSEmitParticlesCtlr", "Hand", "EmitterActive", 1);
    Play(kWait);
    EXPECT_EQ(sparks->GetLiveCount(), 0u);
    Play(kCast);
    // Ten births a second for two seconds.
    EXPECT_EQ(sparks->GetLiveCount(), 20u);
    Play(kWait);
    // No more are born, but those alive stay.
    EXPECT_EQ(sparks->GetLiveCount(), 20u);
    // A second evaluator for the same value: the later one is expected to hold, so no births are
    // added.
    Hold("", "NiPSEmitParticlesCtlr", "Hand", "EmitterActive", 0);
    Play(kCast);
    EXPECT_EQ(sparks->GetLiveCount(), 20u);
}

TEST_F(NiActorManagerTest, ASinglePoseEndsToo)
{
    struct Listener : NiActorManager::CallbackObject
    {
        void EndOfSequence(NiActorManager*, int32_t, float, float) override { ends++; }
        int ends = 0;
    } listener;
    // The actor is given the address of a local object, so it must not be updated after the test
    // body ends.
    actor->SetCallbackObject(&listener);
    actor->RegisterCallback(NiActorManager::Event::EndOfSequence, kWait);
    wait->SetDuration(0);
    Play(kWait);
    Play(kWait);
    // The two Plays make four updates, at times 1 to 4, and three ends are expected over them. A
    // sequence of no length must go on reporting its end.
    EXPECT_EQ(listener.ends, 3);
}

TEST_F(NiActorManagerTest, SequencesFlipTheTexturesOfTheModel)
{
    const NiPointer<NiTexture> first = new NiSourceTexture, second = new NiSourceTexture;
    const NiPointer<NiTexturingProperty> texturing = new NiTexturingProperty(first);
    const NiPointer<NiFlipController> flip = new NiFlipController;
    flip->textures = { first, second };
    const NiPointer<NiFloatInterpolator> own = new NiFloatInterpolator;
    // By itself the controller shows texture 0; the casting sequence puts 1 in its place while it
    // plays.
    own->value = 0;
    flip->SetInterpolator(own);
    flip->SetTarget(texturing);
    sparks->AttachProperty(texturing);
    Hold("NiTexturingProperty", "NiFlipController", "0", "", 1);
    Play(kCast);
    EXPECT_EQ(texturing->GetMap(NiTexturingProperty::Base)->texture, second);
    Play(kWait);
    EXPECT_EQ(texturing->GetMap(NiTexturingProperty::Base)->texture, first) << "what the model does by itself goes on";
}
