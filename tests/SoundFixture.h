// Sound that is mixed into memory while the clock stands, and sound files to play.
#pragma once

#include "platform/Clock.h"
#include "platform/Sound.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

#include <cmath>

struct SoundFixture : testing::Test
{
    // A tone of the given channels' loudness.
    void InstallTone(std::u16string_view path, float seconds, std::vector<float> channels = { 0.5f })
    {
        constexpr int32_t kRate = 22'050;
        std::vector<float> samples;
        for (int32_t i = 0; i < int32_t(seconds * kRate); i++)
            for (const float loudness : channels)
                samples.push_back(loudness * std::sin(float(i) * 0.12f));
        folder.Install(path, platform::EncodeSound(samples, int32_t(channels.size()), kRate, 0.4));
    }

    TestFolder folder;
    platform::TestClock clock;
    platform::RecordedSound recording;
};
