/*
 * Compares digests and Base64 texts with known results. The wide functions first turn their text
 * into bytes of the code page, and the length given to Md5HexW counts those bytes, not letters.
 */
#include "base/Hashes.h"

#include <gtest/gtest.h>

TEST(Hashes, AreTakenOverTheCodePagesBytes)
{
    const struct
    {
        const char16_t* text;
        int32_t bytes;
        std::u16string_view digest;
    } cases[] = {
        { u"", 0, u"d41d8cd98f00b204e9800998ecf8427e" }, { u"abc", 3, u"900150983cd24fb0d6963f7d28e17f72" },
        { u"abc가", 3, u"900150983cd24fb0d6963f7d28e17f72" },
        { u"가나", 2, u"795d6a1c51f0ac4b0856f5cac1846f3f" }, // B0 A1 alone
    };
    // 32 hexadecimal digits and the terminator; SHA-512 needs 128 and one.
    char16_t out[33];
    for (const auto& c : cases)
        EXPECT_EQ(std::u16string_view(Md5HexW(c.text, out, c.bytes)), c.digest);

    char16_t sha[129];
    Sha512HexW(u"abc", sha);
    EXPECT_EQ(std::u16string_view(sha),
        u"ddaf35a193617abacc417349ae20413112e6fa4e89a97ea20a9eeee64b55d39a2192992a274fc1a836ba3c23a3feebbd454d4423643ce80e2a9ac94fa54ca49f");
    Sha512HexW(u"", sha);
    EXPECT_EQ(std::u16string_view(sha).substr(0, 16), u"cf83e1357eefb8bd");
}

TEST(Hashes, PadBase64)
{
    // The last pair reaches the two signs beyond letters and digits: FB FF splits into 62, 63 and
    // 60, hence "+/8" and one pad.
    for (const auto& [plain, text] :
        { std::pair("", ""), { "f", "Zg==" }, { "fo", "Zm8=" }, { "foo", "Zm9v" }, { "\xFB\xFF", "+/8=" } })
    {
        std::string out;
        EXPECT_EQ(Base64Encode(plain, int32_t(std::string_view(plain).size()), out), 0);
        EXPECT_EQ(out, text);
    }
}
