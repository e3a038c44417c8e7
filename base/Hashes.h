// Digests and Base64, as the login and account servers compare them byte for byte: taken over the text's bytes in the
// code page, written as lower-case hexadecimal digits.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

// Over the first `bytes` converted bytes. Callers pass the text's length in characters, so that of a text with two-byte
// characters only the beginning counts: the servers expect that.
char16_t* Md5HexW(const char16_t* text, char16_t (&out)[33], int32_t bytes);
void Sha512HexW(const char16_t* text, char16_t (&out)[129]);

void Sha512Digest(const void* data, int32_t length, uint8_t (&digest)[64]);
std::string Sha256Hex(std::string_view data);
// An Ed25519 signature of 64 bytes; the key's 32 bytes as hexadecimal digits.
bool IsSignedBy(std::string_view keyHex, std::string_view data, std::string_view signature);
int32_t Base64Encode(const void* data, int32_t length, std::string& out); // always 0
