/*
 * Plays sounds from scene models against a clock that the tests move by hand, then counts starts
 * and measures loudness in a recording. A scene test builds a node with MakeNode, sets its round
 * and trigger with Hear, stores it with Install and attaches it to a model. Pass then moves scene,
 * clock and audio system on together. The fixture starts the audio system before a test and shuts
 * it down after it; the SoundMoment table does without.
 */
#include "engine/audio/SceneSound.h"

#include "core/Random.h"
#include "engine/audio/NiAudioController.h"
#include "engine/audio/NiAudioExtraData.h"
#include "engine/audio/NiAudioListener.h"
#include "engine/audio/NiAudioNode.h"
#include "engine/audio/NiAudioSource.h"
#include "engine/audio/NiAudioSystem.h"
#include "scenegraph/NiFloatExtraData.h"
#include "scenegraph/NiStream.h"
#include "tests/SoundFixture.h"

struct SceneSoundTest : SoundFixture
{
    SceneSoundTest()
    {
        InstallTone(u"step.ogg", 0.1f);
        InstallTone(u"song.ogg", 1);
        EXPECT_TRUE(GetAudioSystem()->StartUp());
        SetSceneSoundDistances(0, 20);
    }
    ~SceneSoundTest() override
    {
        GetAudioSystem()->Shutdown();
        // The distances belong to no object of the fixture, so they are set anew here, or the
        // short range of 0 to 20 would reach the next test.
        SetSceneSoundDistances(34.5f, 1725);
    }

    void Pass(float seconds, NiAVObject* scene = nullptr)
    {
        // Each step is 0.05 seconds, with the scene updated first so that the audio system finds
        // what it has triggered. The 0.001 swallows rounding: Pass(0.05f) makes one step, Pass(3)
        // sixty.
        for (float end = now + seconds; now + 0.001f < end;)
        {
            now += 0.05f;
            clock.Advance(50);
            if (scene)
                scene->Update(now);
            GetAudioSystem()->Update(now, true);
        }
    }

    static NiPointer<NiAudioNode> MakeNode(const char* file, float share = 100, int32_t loops = 1)
    {
        const NiPointer<NiAudioNode> node = new NiRandAudioNode;
        const NiPointer<NiAudioSource> source = new NiAudioSource;
        const NiPointer<NiAudioExtraData> record = new NiAudioExtraData;
        // File, loops and share lie in extra data, not on the source itself. A loop count of 0
        // means endless, and shares count in percent, so 100 is sure to be chosen.
        record->file = file;
        record->loopCount = loops;
        source->AddExtraData(NiAudioExtraData::kKey, record);
        source->AddExtraData(NiRandAudioNode::kShareName, new NiFloatExtraData(share));
        node->AttachChild(source);
        return node;
    }
    static void Hear(NiAudioNode& node, NiAudioController& controller, float seconds, float trigger)
    {
        controller.SetCycle(NiTimeController::Cycle::Loop);
        controller.SetBeginKeyTime(0);
        controller.SetEndKeyTime(seconds);
        controller.SetTriggerTime(trigger);
        controller.SetNodeName("Place");
        controller.SetTarget(&node);
    }
    void Install(std::u16string_view path, std::initializer_list<NiObject*> objects)
    {
        NiStream stream;
        for (NiObject* const object : objects)
            stream.InsertObject(object);
        folder.Install(path, stream.Save());
    }
    static NiPointer<NiNode> MakeModel()
    {
        const NiPointer<NiNode> model = new NiNode, place = new NiNode;
        place->SetName("Place");
        model->AttachChild(place);
        return model;
    }

    float now = 100;
};

TEST(SoundMoment, IsPassedOnceARound)
{
    constexpr bool kBack = true;
    // The start of the way counts, as the row with 0.5 twice shows. A smaller now without returns
    // means a new round: from 1.9 over the end to 0.7 touches 0.5, to 0.2 does not. With returns,
    // a changed direction means a turn on the way: from 1.7 up and back to 1.9 touches 1.8 but not
    // 1.
    const struct
    {
        const char* what;
        float moment, before, now;
        bool returns, wasBack, isBack, passed;
    } cases[] = {
        { "forwards over it", 0.5f, 0.4f, 0.6f, false, false, false, true },
        { "before it", 0.5f, 0.2f, 0.4f, false, false, false, false },
        { "from it on", 0.5f, 0.5f, 0.6f, false, false, false, true },
        { "round the end", 0.5f, 1.9f, 0.7f, false, false, false, true },
        { "round the end, not that far", 0.5f, 1.9f, 0.2f, false, false, false, false },
        { "to and fro: up", 1, 0.9f, 1.1f, true, false, false, true },
        { "to and fro: down", 1, 1.1f, 0.9f, true, kBack, kBack, true },
        { "turned at the top, over it", 1.8f, 1.7f, 1.9f, true, false, kBack, true },
        { "turned at the top, below it", 1, 1.7f, 1.9f, true, false, kBack, false },
        { "turned at the bottom", 0.1f, 0.2f, 0.15f, true, kBack, false, true },
    };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.what);
        SoundMoment moment;
        moment.Follow(c.before);
        EXPECT_EQ(moment.IsPassed(c.moment, c.now, c.returns, c.wasBack, c.isBack), c.passed);
    }
}

TEST_F(SceneSoundTest, AModelSoundsInItsRhythm)
{
    const NiPointer<NiAudioNode> node = MakeNode("step.ogg");
    Hear(*node, *new NiAudioController, 1, 0.5f);
    Install(u"Model\\clock.ac", { node });
    const NiPointer<NiNode> model = MakeModel();
    EXPECT_FALSE(AttachSoundNif("Model\\missing.ac", model));
    ASSERT_TRUE(AttachSoundNif("Model\\clock.ac", model));

    Pass(3, model);
    EXPECT_EQ(recording.CountStarts("step.ogg"), 3);
    EXPECT_GT(recording.GetLoudness(1), 0.01f);
    SetSceneSoundEnabled(false);
    // Two triggers go by unheard and are not made up for: the 5 at the end is the 3 from before
    // plus 2 from the copy.
    Pass(2, model);
    EXPECT_EQ(recording.CountStarts("step.ogg"), 3);
    SetSceneSoundEnabled(true);

    // Copies sound by themselves; the original has no say in them.
    const NiPointer<NiNode> copy = NiClone(model.Get());
    Pass(2, copy);
    EXPECT_EQ(recording.CountStarts("step.ogg"), 5);
}

TEST_F(SceneSoundTest, AHubLetsOneOfManySpeak)
{
    const NiPointer<NiAudioNode> node = MakeNode("step.ogg");
    const NiPointer<NiAudioController> controller = new NiAudioController;
    Hear(*node, *controller, 1, 0.5f);
    const NiPointer<NiAudioLocalHub> hub = new NiAudioLocalHub;
    hub->SetCycle(NiTimeController::Cycle::Loop);
    hub->SetBeginKeyTime(0);
    hub->SetEndKeyTime(1);
    // Alone, the two models would start twelve sounds in six seconds. One per 2.5 seconds leaves
    // two, provided that a model and its clone still share the hub; with a hub each there would be
    // four.
    hub->SetInterval(2.5f);
    controller->SetHub(hub);
    Install(u"Model\\crowd.ac", { hub, node });
    const NiPointer<NiNode> crowd = new NiNode, first = MakeModel();
    ASSERT_TRUE(AttachSoundNif("Model\\crowd.ac", first));
    crowd->AttachChild(first);
    crowd->AttachChild(NiClone(first.Get()));
    Pass(6, crowd);
    EXPECT_EQ(recording.CountStarts("step.ogg"), 2);
}

TEST_F(SceneSoundTest, StepsFollowTheMovement)
{
    constexpr int32_t kWait = 1, kWalk = 2;
    const NiPointer<NiAudioNode> node = MakeNode("step.ogg");
    const NiPointer<NiKFMAudioController> controller = new NiKFMAudioController;
    Hear(*node, *controller, 1, 0.4f);
    controller->SetSequenceName("walk");
    Install(u"Model\\hero.ac", { node });

    const NiPointer<NiActorDescription> description = new NiActorDescription;
    description->transitionDuration = 0;
    description->sequences = { { kWait, "hero_wait.kf", "wait" }, { kWalk, "hero_walk.kf", "walk" } };
    const NiPointer<NiNode> model = MakeModel();
    const NiPointer<NiActorManager> actor = new NiActorManager(description, model);
    for (const int32_t id : { kWait, kWalk })
    {
        const NiPointer<NiSequenceData> sequence = new NiSequenceData;
        // Two seconds of walking play this half second four times and pass 0.4 each time, hence
        // four starts. The controller's own round of one second would give two.
        sequence->SetDuration(0.5f);
        actor->AddSequence(id, sequence);
    }
    ASSERT_TRUE(AttachSoundNifToEffect("Model\\hero.ac", actor));

    const auto act = [&](int32_t sequence, float seconds)
    {
        actor->SetTargetAnimation(sequence);
        for (float left = seconds; left > 0.001f; left -= 0.05f)
        {
            // The actor goes first, to the time Pass is about to reach, so the model's update
            // finds the sequence there. The count runs on from act to act.
            actor->Update(now + 0.05f);
            Pass(0.05f, model);
        }
        return recording.CountStarts("step.ogg");
    };
    EXPECT_EQ(act(kWait, 1), 0);
    EXPECT_EQ(act(kWalk, 2), 4);
    EXPECT_EQ(act(kWait, 1), 4);
}

TEST_F(SceneSoundTest, ChoosesByShare)
{
    const NiPointer<NiAudioNode> node = MakeNode("step.ogg", 30);
    const NiPointer<NiAudioNode> other = MakeNode("song.ogg", 20);
    const NiPointer<NiAVObject> second = other->GetAt(0);
    node->AttachChild(second);
    node->AttachChild(new NiAudioSource); // without a share it never sounds
    int32_t counts[3] = {};
    SeedRandom(7);
    for (int32_t i = 0; i < 4000; i++)
    {
        const NiAudioSource* const chosen = node->ChooseSource();
        counts[!chosen ? 2 : chosen == second.Get() ? 1 : 0]++;
    }
    // Shares of 30 and 20 percent make 1200 and 800 of 4000 draws; the other half chooses nothing.
    // The source without a share would be counted with the first.
    EXPECT_NEAR(counts[0], 1200, 120);
    EXPECT_NEAR(counts[1], 800, 120);
    EXPECT_NEAR(counts[2], 2000, 150);
}

TEST_F(SceneSoundTest, EndlessSoundsRestWhileNobodyUpdatesTheirModel)
{
    const NiPointer<NiAudioNode> node = MakeNode("song.ogg", 100, 0);
    Hear(*node, *new NiAudioController, 1, 0.1f);
    Install(u"Model\\brook.ac", { node });
    const NiPointer<NiNode> model = MakeModel();
    ASSERT_TRUE(AttachSoundNif("Model\\brook.ac", model));
    Pass(3, model);
    EXPECT_GT(recording.GetLoudness(0.5), 0.05f);
    // Without a scene the audio system runs on while the model stands still, and the sound rests.
    // It goes on with the model's next update and is not started anew, so one start covers all
    // seven seconds.
    Pass(3);
    EXPECT_LT(recording.GetLoudness(0.5), 0.001f);
    Pass(1, model);
    EXPECT_GT(recording.GetLoudness(0.5), 0.05f);
    EXPECT_EQ(recording.CountStarts("song.ogg"), 1);
}

TEST_F(SceneSoundTest, SourcesFadeShareAndGoOn)
{
    const NiPointer<NiAudioSource> source = GetAudioSystem()->CreateSource(NiAudioSystem::kAmbient);
    EXPECT_FALSE(source->Play()) << "nothing is loaded";
    source->SetFilename("missing.ogg");
    EXPECT_FALSE(source->Load());
    EXPECT_EQ(source->GetStatus(), NiAudioSource::kNotLoaded);
    source->SetFilename("song.ogg");
    ASSERT_TRUE(source->Load());
    EXPECT_FALSE(source->SetPlayTime(1.5f)) << "behind its end";
    source->SetLoopCount(0);

    // Of several that want the same sound at once, the last begins.
    const NiPointer<NiAudioSource> second = GetAudioSystem()->CreateSource(NiAudioSystem::kAmbient);
    second->SetFilename("\\SONG.ogg");
    ASSERT_TRUE(second->Load());
    second->Play();
    source->Play();
    Pass(0.05f);
    EXPECT_EQ(source->GetStatus(), NiAudioSource::kPlaying);
    EXPECT_EQ(second->GetStatus(), NiAudioSource::kLoaded);

    // The fade begins in one second and takes two: two seconds on it is half done, and 1.2 more
    // carry it past its end, where the gain is exactly 0.
    source->FadeToGain(0, now + 1, 2);
    Pass(2);
    EXPECT_NEAR(source->GetGain(), 0.5f, 0.05f);
    Pass(1.2f);
    EXPECT_EQ(source->GetGain(), 0);
    EXPECT_FALSE(source->SetGain(0)) << "it is so already";

    // Three rounds of the one-second song: still playing after 2.5 seconds, ended after 4.
    source->SetLoopCount(3);
    source->Rewind();
    Pass(2.5f);
    EXPECT_EQ(source->GetStatus(), NiAudioSource::kPlaying);
    Pass(1.5f);
    EXPECT_EQ(source->GetStatus(), NiAudioSource::kEnded);
    EXPECT_TRUE(source->Unload());
    EXPECT_EQ(source->GetStatus(), NiAudioSource::kUnloaded);
}

TEST_F(SceneSoundTest, AFileWithEarsMeansThoseOfThePlayer)
{
    Install(u"ears.nif", { GetAudioSystem()->GetListener() });
    NiStream stream;
    ASSERT_TRUE(stream.Load(u"ears.nif"));
    // The stored listener must come back as the very object the system holds, not as a copy.
    EXPECT_EQ(stream.GetObjectAt(0), GetAudioSystem()->GetListener());
}

TEST_F(SceneSoundTest, SpeakersAreRemembered)
{
    NiAudioSystem& system = *GetAudioSystem();
    EXPECT_EQ(system.GetSpeakerType(), 0);
    EXPECT_FALSE(system.SetSpeakerType(6));
    EXPECT_TRUE(system.SetSpeakerType(4));
    system.Shutdown();
    EXPECT_TRUE(system.StartUp());
    EXPECT_EQ(system.GetSpeakerType(), 4);
    // The chosen type outlives a restart, so it is given up again here for the tests to come, and
    // the last StartUp leaves a running system for the destructor.
    system.SetBestSpeakerMode();
    system.Shutdown();
    EXPECT_TRUE(system.StartUp());
    EXPECT_EQ(system.GetSpeakerType(), 0);
    EXPECT_TRUE(system.ApplyReverbPreset(5));
    EXPECT_FALSE(system.ApplyReverbPreset(26));
    EXPECT_TRUE(system.ApplyReverbPreset(0));
}
