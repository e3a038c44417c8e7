// Data files may be stored scrambled, each edition in its own way.
#pragma once

#include <cstdint>

// The header's length when the buffer holds such a file, else 0. With `decode` the plain bytes then stand at the
// buffer's start, and are shorter by the header.
int32_t DataFileDecodeStep(int32_t code, void* buffer, int32_t length, bool decode);
