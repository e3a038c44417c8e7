#include "scenegraph/NiNode.h"
#include "scenegraph/NiPSEmitter.h"
#include "scenegraph/NiPSSimulatorStep.h"

#include <gtest/gtest.h>

// Smoke that rises ten units a second from the model's own place.
class ParticlesTest : public testing::Test
{
protected:
    ParticlesTest()
    {
        smoke->SetMaxParticles(100);
        emitter->speed = 10;
        emitter->life = 1000;
        emitter->birthRate = 1;
        smoke->AddEmitter(emitter);
        smoke->AddStep(new NiPSSimulatorFinalStep);
        model->AttachChild(smoke);
    }

    void Pass(int seconds)
    {
        for (; seconds > 0; seconds--)
            model->Update(++time);
    }

    const NiPointer<NiNode> model = new NiNode;
    const NiPointer<NiPSParticleSystem> smoke = new NiPSParticleSystem;
    const NiPointer<NiPSEmitter> emitter = new NiPSBoxEmitter;
    float time = 0;
};

TEST_F(ParticlesTest, BoundsGoWithTheParticles)
{
    smoke->SetModelBound({ { 0, 0, 0 }, 1 });
    Pass(11);
    EXPECT_EQ(smoke->GetLiveCount(), 10u);
    const NiBound& bound = model->GetWorldBound();
    EXPECT_GT(bound.center.z + bound.radius, 90);
}
