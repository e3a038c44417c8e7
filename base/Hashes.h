// Digests and Base64, as the login and account servers compare them byte for byte: taken over the text's bytes in the
// code page, written as lower-case hexadecimal digits.
#pragma once

#include <cstdint>
#include <string>

// Over the first `bytes` converted bytes. Callers pass the text's length in characters, so that of a text with two-byte
// characters only the beginning counts: the servers expect that.
char16_t* Md5HexW(const char16_t* text, char16_t (&out)[33], int32_t bytes);
void Sha512HexW(const char16_t* text, char16_t (&out)[129]);

void Sha512Digest(const void* data, int32_t length, uint8_t (&digest)[64]);
int32_t Base64Encode(const void* data, int32_t length, std::string& out); // always 0
