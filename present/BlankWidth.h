#pragma once

#include <cstdint>

int32_t GetBlankWidth(); // of a blank in measured text, which by itself measures nothing; the editions differ
