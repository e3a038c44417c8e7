/*
 * Turns the typed password, this machine's id and a character number into the values that go out
 * in their place. What both ends must agree on comes from the edition's own values, with a
 * standard one where the edition names none, so a change on one side alone makes the results
 * differ. Results land in fixed fields, which bound the digests that fit.
 */
#include "game/login/LoginSecrets.h"

#include "base/Hashes.h"
#include "game/LoginRecord.h"
#include "platform/Settings.h"

#include <cstring>
#include <random>

// Values that client and server share; an operator sets his own.
static std::u16string Shared(std::u16string_view name, std::u16string_view standard)
{
    return platform::EditionText(name).value_or(std::u16string(standard));
}

static void Md5(std::u16string_view text, char16_t (&out)[129])
{
    char16_t digest[33];
    Md5HexW(std::u16string(text).c_str(), digest, int32_t(text.size()));
    CopyText(out, std::size(out), digest);
}

void TransformPassword(const LoginRecord& typed, bool scramble, char16_t (&out)[129])
{
    const std::u16string_view password = typed.password;
    // `password` still views the typed text here, so `out` must not overlap it. The scramble below
    // works on the whole field, so leftovers behind the digest would go out too.
    std::fill(std::begin(out), std::end(out), u'\0');
    if (password.empty() || typed.provider == kPlainPassword)
    {
        CopyText(out, std::size(out), password);
        return;
    }
    switch (typed.provider)
    {
        case 0:
        case 122:
        case 174:
            // The cut comes after the joining: with the standard salt of 18 characters, a password
            // of more than 51 loses the salt's end.
            Md5((std::u16string(password) + Shared(u"PasswordSalt", u"kestrovia-account!")).substr(0, 69), out);
            break;
        case 76:
            Md5((std::u16string(typed.account) + Shared(u"PortalConstant", u"9f0c5b2e71d84a36b5e2c7108d3f6a94") +
                    std::u16string(password))
                    .substr(0, 255),
                out);
            break;
        default: Md5(password, out); break;
    }
    if (scramble && typed.provider == 0)
    {
        const std::u16string key =
            Shared(u"PasswordKeyRow", u"the login server of this edition expects these characters over the password");
        // The row wraps around, and an empty one leaves the digest as it is. All 129 characters
        // are covered, the terminator too, so the result is no longer text that ends at a zero.
        for (size_t i = 0; i < std::size(out) && !key.empty(); ++i)
        {
            // The row covers the field's bytes, not its characters.
            const char16_t low = char16_t(key[2 * i % key.size()] & 0xFF);
            // Low byte first: the standard row begins with "th", so the first character is XORed
            // with 0x6874.
            const char16_t high = char16_t(key[(2 * i + 1) % key.size()] & 0xFF);
            out[i] ^= char16_t(low | high << 8);
        }
    }
}

void WipeText(std::span<char16_t> text)
{
    volatile char16_t* characters = text.data();
    for (size_t i = 0; i < text.size(); ++i)
        characters[i] = 0;
}

void GetMachineText(char16_t (&out)[32])
{
    static constexpr std::u16string_view name = u"InstallId";
    auto id = platform::SettingText(platform::kProgramSettings, name);
    if (!id || id->size() != 12)
    {
        std::random_device random;
        // Two draws of 24 bits, each padded to six digits, always give the twelve that the length
        // test above accepts next time.
        id = Format(u"%06X%06X", random() & 0xFFFFFF, random() & 0xFFFFFF);
        platform::SetSetting(platform::kProgramSettings, name, *id);
    }
    CopyText(out, std::size(out), *id);
}

TextField<129> MakeDigest(const char16_t* text)
{
    char16_t md5[33], digest[129];
    // SHA-512 runs over the MD5's hex text, not its bytes. Its 128 digits and the terminator fill
    // `digest` exactly.
    Sha512HexW(Md5HexW(text, md5, int32_t(std::u16string_view(text).size())), digest);
    return TextField<129>(digest);
}

int32_t MakeCharacterCheck(int32_t source)
{
    const int32_t rule = platform::EditionNumber(u"CharacterCheck").value_or(20'105);
    // Unsigned, so that a negative source cannot give a negative remainder. With the standard
    // rule, 5 gives 20108 and so 8.
    return int32_t((uint32_t(source) ^ uint32_t(rule)) % 100);
}
