#include "base/Hashes.h"

#include "platform/CodePage.h"

#include <algorithm>
#include <span>

#include <openssl/crypto.h>
#include <openssl/evp.h>

// The text is often a password: its converted copy does not stay in memory.
class SecretBytes
{
public:
    SecretBytes(const char16_t* text, size_t capacity) : bytes(platform::ToCodePage(text))
    {
        length = std::min(bytes.size(), capacity - 1);
        bytes.resize(std::max(bytes.size(), capacity)); // zeros follow the text
    }
    ~SecretBytes() { OPENSSL_cleanse(bytes.data(), bytes.size()); }
    SecretBytes(const SecretBytes&) = delete;

    std::string bytes;
    size_t length;
};

static void WriteHex(std::span<const uint8_t> digest, char16_t* out)
{
    for (const uint8_t byte : digest)
    {
        *out++ = u"0123456789abcdef"[byte >> 4];
        *out++ = u"0123456789abcdef"[byte & 15];
    }
    *out = 0;
}

char16_t* Md5HexW(const char16_t* text, char16_t (&out)[33], int32_t bytes)
{
    constexpr size_t capacity = 256;
    const SecretBytes secret(text, capacity);
    uint8_t digest[16] = {};
    EVP_Digest(
        secret.bytes.data(), size_t(std::clamp<int32_t>(bytes, 0, capacity)), digest, nullptr, EVP_md5(), nullptr);
    WriteHex(digest, out);
    return out;
}

void Sha512HexW(const char16_t* text, char16_t (&out)[129])
{
    const SecretBytes secret(text, 128);
    uint8_t digest[64];
    Sha512Digest(secret.bytes.data(), int32_t(secret.length), digest);
    WriteHex(digest, out);
}

void Sha512Digest(const void* data, int32_t length, uint8_t (&digest)[64])
{
    EVP_Digest(data, size_t(std::max(length, 0)), digest, nullptr, EVP_sha512(), nullptr);
}

int32_t Base64Encode(const void* data, int32_t length, std::string& out)
{
    length = std::max(length, 0);
    out.resize((size_t(length) + 2) / 3 * 4 + 1); // with the end mark that the library writes
    const int written =
        EVP_EncodeBlock(reinterpret_cast<unsigned char*>(out.data()), static_cast<const unsigned char*>(data), length);
    out.resize(size_t(written));
    return 0;
}
