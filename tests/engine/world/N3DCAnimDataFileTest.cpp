/*
 * Builds a small animation data file in memory and checks what the reader finds in it and how it
 * refuses damaged copies. MakeFile writes one model with one sequence, one key and one pair. Read
 * takes the bytes directly, while Load takes a file and logs the error with the file's name.
 */
#include "engine/world/N3DCAnimDataFile.h"

#include "platform/File.h"
#include "tests/LogCapture.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

#include <cstring>

static std::string MakeFile(uint32_t version)
{
    std::string bytes;
    // Copies exactly 4 bytes in the machine's order, so the value must be 4 bytes wide; hence the
    // cast of the text's size below.
    const auto number = [&](auto value) { bytes.append(reinterpret_cast<const char*>(&value), 4); };
    const auto text = [&](std::string_view value)
    {
        number(uint32_t(value.size()));
        bytes += value;
    };
    number(version);
    number(1u);
    text("HeroMSwd2");
    number(1u);
    number(41u);
    for (float value : { 1.5f, 1.25f, 0.5f })
        number(value);
    number(1u);
    text("Hit");
    number(0.75f);
    number(1u);
    text("Sound");
    text("Step");
    if (version == 0x10302)
    {
        number(1u);
        text("UIDiffScale");
        text("150");
    }
    return bytes;
}

TEST(N3DCAnimDataFile, AnswersWithoutRegardToLetterCase)
{
    std::string error;
    N3DCAnimDataFile file;
    ASSERT_TRUE(file.Read(MakeFile(0x10302), error)) << error;
    EXPECT_EQ(file.GetSequences("HEROMSWD2").size(), 1u);
    EXPECT_FLOAT_EQ(file.GetSequenceA("heromswd2", 41), 1.5f);
    EXPECT_FLOAT_EQ(file.GetSequenceKey("heromswd2", 41, "HIT"), 0.75f);
    // Texts of a pair come back in capitals: the file says Step.
    EXPECT_STREQ(file.GetSequencePair("heromswd2", 41, "sound"), "STEP");
    EXPECT_STREQ(file.GetModelSetting("heromswd2", "uidiffscale"), "150");

    // What is missing answers 0 for the first value and 1 for the second.
    EXPECT_FLOAT_EQ(file.GetSequenceA("heromswd2", 1), 0);
    EXPECT_FLOAT_EQ(file.GetSequenceB("heromswd2", 1), 1);
    EXPECT_FLOAT_EQ(file.GetSequenceB("nobody", 41), 1);
    EXPECT_EQ(file.GetSequencePair("heromswd2", 41, "hit"), nullptr);

    ASSERT_TRUE(file.Read(MakeFile(0x10301), error)) << error;
    EXPECT_EQ(file.GetModelSetting("heromswd2", "uidiffscale"), nullptr);
}

TEST(N3DCAnimDataFile, BrokenFilesGiveAnErrorThatNamesThem)
{
    const TestFolder folder;
    const std::string good = MakeFile(0x10302);
    N3DCAnimDataFile file;
    std::string error;
    for (size_t length = 0; length < good.size(); length++)
        EXPECT_FALSE(file.Read(std::string_view(good).substr(0, length), error)) << length;

    // Offset 8 holds the length of the model's name and 21, behind its nine letters, the count of
    // sequences. 91 bytes follow that length, so 33 is refused although the file would have
    // enough.
    const struct
    {
        size_t offset;
        uint32_t value;
        const char* error;
    } cases[] = { { 0, 0x10303, "Invalid Version" }, { 4, 0xFFFFFFFF, "Overread" },
        { 8, 33, "Data exceeds buffer size" }, { 21, 0xFFFFFFFF, "Data exceeds buffer size" } };
    for (const auto& c : cases)
    {
        std::string bytes = good;
        std::memcpy(&bytes[c.offset], &c.value, 4);
        platform::WriteFile(u"Broken.dat", bytes);
        LogCapture log;
        EXPECT_FALSE(file.Load("Broken.dat"));
        EXPECT_EQ(log.Text(), std::string("Broken.dat: ") + c.error + "\n");
        EXPECT_TRUE(file.GetSequences("heromswd2").empty());
    }
}
