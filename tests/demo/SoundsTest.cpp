// Nobody listens to the demo's sounds at each change: numbers say that they hurt no ear.
#include "demo/sound/DemoSounds.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>

// The end is cut to the samples that exist, so a range reaching past them is read up to the last
// one; an empty range gives 0.
static float Peak(const std::vector<float>& samples, size_t from, size_t to)
{
    float peak = 0;
    for (size_t i = from; i < std::min(to, samples.size()); i++)
        peak = std::max(peak, std::abs(samples[i]));
    return peak;
}

static void ExpectPleasant(const std::vector<demo::DemoSound>& sounds)
{
    constexpr float kClipping = 0.82f, kQuietest = 0.03f, kLoudest = 0.16f;
    for (const demo::DemoSound& sound : sounds)
    {
        SCOPED_TRACE(sound.name);
        const std::vector<float> samples = sound.mix.Join();
        const auto channels = size_t(sound.mix.GetChannels());
        double sum = 0, squares = 0, changes = 0;
        for (size_t i = 0; i < samples.size(); i++)
        {
            ASSERT_TRUE(std::isfinite(samples[i]));
            sum += double(samples[i]);
            squares += double(samples[i]) * double(samples[i]);
            // Samples of the channels alternate, so the one before on the same channel lies a
            // whole frame back; the first frame has none and is left out.
            if (i >= channels)
                changes += std::pow(double(samples[i] - samples[i - channels]), 2);
        }
        const double count = double(samples.size()), level = std::sqrt(squares / count);
        EXPECT_LT(Peak(samples, 0, samples.size()), kClipping);
        EXPECT_GT(level, double(kQuietest));
        EXPECT_LT(level, double(kLoudest));
        EXPECT_LT(std::abs(sum / count), 0.002) << "off the middle";

        // The root mean square of the steps between neighbours, set against the level of the
        // sound: a slow wave comes near 0, while samples that flip between +a and -a come near 2.
        const double usualChange = std::sqrt(changes / count);
        EXPECT_LT(usualChange / level, 0.85) << "hisses";
        // A loop runs from its last frame straight into the first, so that step is held to four
        // times the usual one, channel by channel.
        if (sound.mix.IsLoop())
            for (size_t channel = 0; channel < channels; channel++)
                EXPECT_LT(
                    std::abs(double(samples[channel] - samples[samples.size() - channels + channel])), 4 * usualChange)
                    << "the joint clicks";
        else
        {
            // In frames, hence multiplied by the channels below to get samples.
            constexpr size_t kMoment = demo::kSoundRate / 4000;
            EXPECT_LT(Peak(samples, 0, kMoment * channels), 0.06f) << "begins with a crack";
            EXPECT_LT(Peak(samples, samples.size() - kMoment * channels, samples.size()), 0.005f) << "breaks off";
        }
    }
}

TEST(DemoSounds, EffectsArePleasant) { ExpectPleasant(demo::MakeEffects()); }
TEST(DemoSounds, NatureIsPleasant) { ExpectPleasant(demo::MakeNature()); }
TEST(DemoSounds, MusicIsPleasant) { ExpectPleasant(demo::MakeTunes()); }
