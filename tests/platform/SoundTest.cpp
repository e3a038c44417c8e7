/*
 * Plays short tones through the sound code and measures what comes out. The fixture installs two
 * tones and starts sound; Listen and ListenToSides then move a test clock on and measure the
 * recording, so most tests need no real time or device. A change to a voice is followed by a short
 * Listen before the measuring one, which keeps older sound out of the result. The device test
 * alone waits in real time.
 */
#include "platform/Sound.h"

#include "tests/SoundFixture.h"

#include <chrono>
#include <thread>

using namespace platform;

struct SoundTest : SoundFixture
{
    SoundTest()
    {
        InstallTone(u"tone.ogg", 1);
        // Three seconds long, with the tone on the left side and silence on the right.
        InstallTone(u"sides.ogg", 3, { 0.5f, 0 });
        EXPECT_TRUE(StartSound());
    }
    // Runs after the voices local to a test are gone. A test may have stopped sound already, so a
    // second stop must do no harm.
    ~SoundTest() override { StopSound(); }

    float Listen(double seconds)
    {
        // Moves on in steps of 50 ms: 0.5 seconds take ten. Repeated subtraction may leave a hair
        // above zero, and the bound 0.001 keeps that from adding a step.
        for (double left = seconds; left > 0.001; left -= 0.05)
        {
            clock.Advance(50);
            UpdateSound();
        }
        return recording.GetLoudness(seconds);
    }
    std::pair<float, float> ListenToSides(double seconds)
    {
        Listen(seconds);
        const std::vector<float> samples = recording.GetLast(seconds);
        double sums[2] = {};
        for (size_t i = 0; i < samples.size(); i++)
            sums[i % 2] += double(std::abs(samples[i]));
        return { float(sums[0] / double(samples.size())), float(sums[1] / double(samples.size())) };
    }
};

TEST_F(SoundTest, PlaysOnceOrWithoutEnd)
{
    const auto tone = Sound::Load(u"tone.ogg", Sound::Use::Flat);
    ASSERT_TRUE(tone);
    EXPECT_NEAR(tone->GetSeconds(), 1, 0.01f);
    Voice voice(tone);
    EXPECT_EQ(Listen(0.2), 0) << "not asked yet";
    EXPECT_TRUE(voice.Play());
    const float loud = Listen(0.5);
    EXPECT_GT(loud, 0.1f);
    EXPECT_NEAR(voice.GetPosition(), 0.5f, 0.06f);

    voice.SetGain(0.5f);
    Listen(0.1);
    EXPECT_NEAR(Listen(0.2), loud / 2, loud * 0.1f);
    voice.Pause();
    Listen(0.2);
    EXPECT_EQ(Listen(0.2), 0);
    // Goes on from about 0.8 seconds (0.5 + 0.1 + 0.2), so the next 0.4 pass the end of the
    // one-second tone.
    EXPECT_TRUE(voice.Play());
    Listen(0.4);
    EXPECT_FALSE(voice.IsPlaying());

    voice.SetEndless(true);
    voice.Play();
    EXPECT_GT(Listen(2.5), 0.05f);
    EXPECT_TRUE(voice.IsPlaying());
    // The first Play and the one after the end count as starts; resuming from the pause and going
    // round do not.
    EXPECT_EQ(recording.CountStarts("tone.ogg"), 2);
}

TEST_F(SoundTest, StreamsGoOnAndBeginAnew)
{
    Voice music(Sound::Load(u"sides.ogg", Sound::Use::Stream));
    music.SetPosition(2.5f);
    EXPECT_TRUE(music.Play());
    const auto [left, right] = ListenToSides(0.4);
    EXPECT_GT(left, 0.05f);
    EXPECT_LT(right, left / 10);
    EXPECT_NEAR(music.GetPosition(), 2.9f, 0.06f);
    Listen(0.4);
    EXPECT_FALSE(music.IsPlaying()) << "at its end";

    music.SetEndless(true);
    EXPECT_TRUE(music.Play());
    // Play after the end began at 0, and 7 seconds are two rounds of 3 and 1 more.
    Listen(7);
    EXPECT_TRUE(music.IsPlaying());
    EXPECT_NEAR(music.GetPosition(), 1, 0.1f);
    EXPECT_GT(Listen(0.5), 0.05f);
}

TEST_F(SoundTest, PlacesAreHeardWhereTheyAre)
{
    Voice voice(Sound::Load(u"sides.ogg", Sound::Use::Placed));
    // Ears at the origin look along -z with +y up, so +x is to the right. The file sounds on its
    // left side only, yet must be heard more on the right: the place decides.
    SetEars({}, { 0, 0, -1 }, { 0, 1, 0 });
    voice.SetReach(1, 11);
    voice.SetEndless(true);
    voice.SetPlace({ 3, 0, 0 });
    voice.Play();
    const auto [left, right] = ListenToSides(0.4);
    EXPECT_GT(right, left * 1.5f);
    const float near = Listen(0.3);
    voice.SetPlace({ 8, 0, 0 });
    Listen(0.1);
    EXPECT_LT(Listen(0.3), near * 0.6f);
    // 12 lies beyond the far end of the reach, 11, so nothing is heard.
    voice.SetPlace({ 12, 0, 0 });
    Listen(0.1);
    EXPECT_LT(Listen(0.3), 0.001f);
    voice.SetReach(10'000, 10'000);
    Listen(0.1);
    EXPECT_GT(Listen(0.3), near) << "as loud everywhere";
}

// ctest chooses a device that plays into nothing.
TEST(SoundDevice, PlaysAStreamByItself)
{
    TestFolder folder;
    constexpr int32_t kRate = 8000;
    folder.Install(u"short.ogg", EncodeSound(std::vector<float>(kRate * 7 / 10, 0.1f), 1, kRate, 0.2));
    if (!StartSound())
        GTEST_SKIP() << "there is no device";
    {
        Voice music(Sound::Load(u"short.ogg", Sound::Use::Stream));
        EXPECT_TRUE(music.Play());
        EXPECT_TRUE(music.IsPlaying());
        for (int32_t i = 0; i < 500 && music.IsPlaying(); i++)
            std::this_thread::sleep_for(std::chrono::milliseconds(10));
        EXPECT_FALSE(music.IsPlaying());
    }
    StopSound();
}

TEST_F(SoundTest, WhatCannotBePlayedIsSilent)
{
    folder.Install(u"broken.ogg", "OggS and nothing more");
    EXPECT_FALSE(Sound::Load(u"broken.ogg", Sound::Use::Flat));
    EXPECT_FALSE(Sound::Load(u"missing.ogg", Sound::Use::Stream));
    Voice nothing(nullptr);
    EXPECT_FALSE(nothing.Play());

    Voice voice(Sound::Load(u"tone.ogg", Sound::Use::Flat));
    voice.Play();
    StopSound();
    EXPECT_FALSE(voice.Play());
    EXPECT_FALSE(voice.IsPlaying());
    EXPECT_FALSE(Sound::Load(u"tone.ogg", Sound::Use::Flat)) << "there is no device";
    // Without a device these calls need only return.
    voice.SetGain(1);
    voice.SetPosition(0.5f);
}
