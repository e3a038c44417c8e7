/*
 * Plays short tones through NCSoundManager and checks effects, music and volumes. The tones are
 * installed before the manager is made, and Pass then moves the clock and the manager together.
 * The volume, muting and lowering of music all meet in one gain, so the later tests check that
 * none of them spoils the value that another must return to.
 */
#include "present/NCSoundManager.h"

#include "core/Format.h"
#include "tests/SoundFixture.h"

#include <memory>

struct NCSoundManagerTest : SoundFixture
{
    NCSoundManagerTest()
    {
        InstallTone(u"FXSound\\se.ogg", 0.5f);
        InstallTone(u"BGSound\\one.ogg", 2);
        InstallTone(u"BGSound\\two.ogg", 2);
        sounds = std::make_unique<NCSoundManager>();
    }

    // Calls Action every 50 milliseconds, as frames would, instead of in one leap. The limit of
    // 0.001 absorbs rounding, so that 0.2 seconds make four steps and not a fifth for a tiny rest.
    void Pass(double seconds)
    {
        for (double left = seconds; left > 0.001; left -= 0.05)
        {
            clock.Advance(50);
            sounds->Action(float(now += 0.05));
        }
    }

    std::unique_ptr<NCSoundManager> sounds;
    // Goes on growing over all calls of Pass, so that the time given to Action does not run
    // backwards within a test.
    double now = 0;
};

TEST_F(NCSoundManagerTest, AnEffectHasOneVoice)
{
    EXPECT_FALSE(sounds->PlayEffectSound("FXSound\\missing.ogg"));
    EXPECT_TRUE(sounds->PlayEffectSound("FXSound\\SE.ogg"));
    Pass(0.2);
    EXPECT_FALSE(sounds->IsEffectSoundFinished("se.ogg"));
    EXPECT_TRUE(sounds->PlayEffectSound("fxsound/se.ogg")) << "it begins anew";
    Pass(0.4);
    // The tone lasts 0.5 seconds. It is 0.6 since the first start but 0.4 since the second, so it
    // still sounds because it began anew. Another 0.3 seconds end it.
    EXPECT_FALSE(sounds->IsEffectSoundFinished("se.ogg"));
    Pass(0.3);
    EXPECT_TRUE(sounds->IsEffectSoundFinished("se.ogg"));
    EXPECT_NEAR(sounds->GetSoundLength("FXSound\\se.ogg"), 500, 5);

    sounds->SetEffectSoundEnabled(false);
    EXPECT_FALSE(sounds->PlayEffectSound("FXSound\\se.ogg"));
    sounds->SetEffectSoundEnabled(true);
}

TEST_F(NCSoundManagerTest, SoundsOnAnotherDeviceWhenTheFirstHasGone)
{
    sounds->PlayEffectSound("FXSound\\se.ogg");
    Pass(0.2);
    platform::StopSound();
    Pass(5);
    EXPECT_TRUE(sounds->PlayEffectSound("FXSound\\se.ogg"));
    Pass(0.2);
    // The answers of the manager alone would not prove that sound reaches a device, so the
    // recording must hold some too.
    EXPECT_GT(recording.GetLoudness(0.1), 0.01f);
    EXPECT_FALSE(sounds->IsEffectSoundFinished("se.ogg"));
}

TEST_F(NCSoundManagerTest, ManyEffectsFindAPlace)
{
    for (int32_t i = 0; i < 70; i++)
    {
        const std::u16string name = Format(u"FXSound\\%d.ogg", i);
        InstallTone(name, 0.3f);
        // No time passes in this loop, so each tone keeps its voice. Numbers 0 to 62 take the 63
        // voices and 63 to 69 are refused, until the tones of 0.3 seconds have ended.
        EXPECT_EQ(sounds->PlayEffectSound(Format("FXSound\\%d.ogg", i).c_str()), i < 63) << i;
    }
    Pass(0.5);
    EXPECT_TRUE(sounds->PlayEffectSound("FXSound\\69.ogg"));
}

TEST_F(NCSoundManagerTest, MusicGivesWaySoftly)
{
    EXPECT_TRUE(sounds->PlayBackgroundMusic("./BGSound/one.ogg", true, 0));
    Pass(0.5);
    EXPECT_TRUE(sounds->IsMusicPlayingFile("one.ogg"));
    EXPECT_TRUE(sounds->PlayBackgroundMusic("./BGSound/two.ogg", false, 1));
    // The new music counts as the playing one at once, before any time has passed for the change.
    EXPECT_TRUE(sounds->IsMusicPlayingFile("two.ogg"));
    Pass(2.5);
    EXPECT_FALSE(sounds->IsMusicPlaying()) << "played once";

    sounds->PlayBackgroundMusic("./BGSound/one.ogg", true, 0);
    Pass(0.2);
    sounds->StopBackgroundMusic();
    EXPECT_TRUE(sounds->IsMusicStoppedFile("one.ogg"));
    // Stopping keeps the file in mind, so enabling music starts it again without another call to
    // play it.
    sounds->SetMusicEnabled(true);
    Pass(0.2);
    EXPECT_TRUE(sounds->IsMusicPlaying());
    sounds->SetMusicEnabled(false);
    EXPECT_FALSE(sounds->PlayBackgroundMusic("./BGSound/two.ogg", true, 0));
    EXPECT_FALSE(sounds->IsMusicPlaying());
}

TEST_F(NCSoundManagerTest, VolumesComeBackAfterSilence)
{
    sounds->PlayBackgroundMusic("./BGSound/one.ogg", true, 0);
    const struct
    {
        float volume;
        bool scaled;
        // The volume is held between 0 and 1, and scaling multiplies it by 0.8: 0.5 becomes 0.4.
        float gain;
    } cases[] = { { 1, true, 0.8f }, { 1.5f, false, 1 }, { -1, false, 0 }, { 0.5f, true, 0.4f } };
    for (const auto& c : cases)
    {
        sounds->SetVolume(c.volume, NCSoundManager::kMusicVolume, c.scaled);
        EXPECT_FLOAT_EQ(sounds->GetMusicGain(), c.gain);
    }
    sounds->MuteMusic(true);
    // Muting is a state, not a count. The second call must not store the silent 0 as the volume to
    // return to, and one call ends both.
    sounds->MuteMusic(true);
    EXPECT_EQ(sounds->GetMusicGain(), 0);
    sounds->MuteMusic(false);
    EXPECT_FLOAT_EQ(sounds->GetMusicGain(), 0.4f);
    sounds->MuteMusic(true);
    // A volume set while muted is stored and takes effect when the muting ends.
    sounds->SetVolume(1, NCSoundManager::kMusicVolume, false);
    EXPECT_EQ(sounds->GetMusicGain(), 0) << "the window is behind others";
    sounds->MuteMusic(false);
    EXPECT_FLOAT_EQ(sounds->GetMusicGain(), 1);
}

TEST_F(NCSoundManagerTest, MusicComesBackWhenAllHaveSpoken)
{
    sounds->PlayBackgroundMusic("./BGSound/one.ogg", true, 0);
    sounds->SetVolume(0.5f, NCSoundManager::kMusicVolume, false);
    sounds->LowerMusic(true);
    Pass(0.7);
    EXPECT_FLOAT_EQ(sounds->GetMusicGain(), 0.1f);
    sounds->LowerMusic(false); // the next one begins at once
    // No time passes between the two calls. The lowered 0.1 must not be taken for the normal
    // volume, or the music would stay quiet at the end instead of returning to 0.5.
    sounds->LowerMusic(true);
    Pass(0.7);
    EXPECT_FLOAT_EQ(sounds->GetMusicGain(), 0.1f);
    sounds->LowerMusic(false);
    Pass(0.7);
    EXPECT_FLOAT_EQ(sounds->GetMusicGain(), 0.5f);
}
