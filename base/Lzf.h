// Blocks in LZF format: what the server compresses.
#pragma once

#include <cstddef>
#include <span>

// The number of bytes written to `out`; 0 when the block is damaged or does not fit, and `out` then holds anything.
size_t LzfExpand(std::span<const std::byte> packed, std::span<std::byte> out);
size_t LzfCompress(std::span<const std::byte> plain, std::span<std::byte> out); // 0 too when it would not shrink
