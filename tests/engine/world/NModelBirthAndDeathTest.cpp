#include "engine/world/NModelBirthAndDeath.h"

#include <gtest/gtest.h>

// Older .kfm files number their sequences: only the .kf itself says which one is "stand".
TEST(NModelBirthAndDeath, StandsByTheSequencesOwnName)
{
    const NiPointer<NiActorDescription> description = new NiActorDescription;
    description->sequences = { { 3, "Flash_03.kf", "Flash_03" } };
    const NiPointer<NiActorManager> actor = new NiActorManager(description, new NiNode);
    const NiPointer<NiSequenceData> stand = new NiSequenceData;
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
    scene->Update(2.3f);
    EXPECT_FALSE(flash->GetParent());
    UpdateModelCollector();
}
