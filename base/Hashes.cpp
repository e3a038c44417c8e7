/*
 * Turns text or raw bytes into MD5, SHA-256 and SHA-512 digests or Base64 and checks Ed25519
 * signatures, all through OpenSSL. The functions for wide text convert it to the code page in a
 * SecretBytes, digest that buffer and write the digits with WriteHex before the buffer is cleared.
 */
#include "base/Hashes.h"

#include "platform/CodePage.h"

#include <openssl/crypto.h>
#include <openssl/evp.h>

#include <algorithm>
#include <memory>
#include <span>

// The text is often a password: its converted copy does not stay in memory.
class SecretBytes
{
public:
    SecretBytes(const char16_t* text, size_t capacity) : bytes(platform::ToCodePage(text))
    {
        // At most capacity - 1 bytes count: with 128, a text of 200 bytes gets the length 127,
        // while the buffer keeps all 200.
        length = std::min(bytes.size(), capacity - 1);
        bytes.resize(std::max(bytes.size(), capacity)); // zeros follow the text
    }
    ~SecretBytes() { OPENSSL_cleanse(bytes.data(), bytes.size()); }
    SecretBytes(const SecretBytes&) = delete;

    std::string bytes;
    size_t length;
};

// The output needs two characters for each byte and one for the end mark, so 33 for 16 bytes; 0xA7
// becomes "a7".
template <class Character>
static void WriteHex(std::span<const uint8_t> digest, Character* out)
{
    for (const uint8_t byte : digest)
    {
        *out++ = Character("0123456789abcdef"[byte >> 4]);
        *out++ = Character("0123456789abcdef"[byte & 15]);
    }
    *out = 0;
}

char16_t* Md5HexW(const char16_t* text, char16_t (&out)[33], int32_t bytes)
{
    constexpr size_t capacity = 256;
    const SecretBytes secret(text, capacity);
    uint8_t digest[16] = {};
    // The buffer has at least 256 bytes, so the clamped count stays inside it. A count beyond the
    // text takes in zeros: "abc" with 5 is digested as three letters and two zeros.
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

std::string Sha256Hex(std::string_view data)
{
    uint8_t digest[32];
    char text[65];
    EVP_Digest(data.data(), data.size(), digest, nullptr, EVP_sha256(), nullptr);
    WriteHex(digest, text);
    return text;
}

bool IsSignedBy(std::string_view keyHex, std::string_view data, std::string_view signature)
{
    constexpr size_t signatureLength = 64;
    uint8_t key[32];
    size_t length = 0;
    // Fewer than 64 digits can decode too, but leave the length under 32 and are refused.
    if (signature.size() != signatureLength ||
        !OPENSSL_hexstr2buf_ex(key, sizeof key, &length, std::string(keyHex).c_str(), '\0') || length != sizeof key)
        return false;
    const std::unique_ptr<EVP_PKEY, void (*)(EVP_PKEY*)> publicKey(
        EVP_PKEY_new_raw_public_key(EVP_PKEY_ED25519, nullptr, key, sizeof key), EVP_PKEY_free);
    const std::unique_ptr<EVP_MD_CTX, void (*)(EVP_MD_CTX*)> context(EVP_MD_CTX_new(), EVP_MD_CTX_free);
    const auto* const bytes = reinterpret_cast<const unsigned char*>(data.data());
    // Ed25519 hashes the data itself, so no digest is named. Errors can be negative, so only 1 is
    // a match.
    return publicKey && context &&
           EVP_DigestVerifyInit(context.get(), nullptr, nullptr, nullptr, publicKey.get()) == 1 &&
           EVP_DigestVerify(context.get(), reinterpret_cast<const unsigned char*>(signature.data()), signature.size(),
               bytes, data.size()) == 1;
}

int32_t Base64Encode(const void* data, int32_t length, std::string& out)
{
    length = std::max(length, 0);
    // Each begun group of three bytes takes four characters: 5 bytes need 8, and 9 with the end
    // mark.
    out.resize((size_t(length) + 2) / 3 * 4 + 1); // with the end mark that the library writes
    const int written =
        EVP_EncodeBlock(reinterpret_cast<unsigned char*>(out.data()), static_cast<const unsigned char*>(data), length);
    out.resize(size_t(written));
    return 0;
}
