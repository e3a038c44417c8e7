#include "fuzz/FuzzTarget.h"
#include "tests/SourceDir.h"

#include <gtest/gtest.h>

#include <fstream>
#include <vector>

// Every input that a fuzzer once broke the program with, and a few good ones, under the sanitizers.
TEST(Replay, SurvivesWhatFuzzersFound)
{
    int32_t files = 0;
    Registered<FuzzTarget>::ForEach(
        [&](const FuzzTarget& target)
        {
            target.run({});
            const std::filesystem::path folder = SourceDir() / "tests/replay" / target.name;
            if (!std::filesystem::exists(folder))
                return;
            for (const auto& entry : std::filesystem::directory_iterator(folder))
            {
                SCOPED_TRACE(entry.path());
                std::ifstream file(entry.path(), std::ios::binary);
                const std::vector<uint8_t> data(std::istreambuf_iterator<char>(file), {});
                target.run(data);
                ++files;
            }
        });
    EXPECT_GT(files, 0);
}
