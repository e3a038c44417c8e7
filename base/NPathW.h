#pragma once

#include "base/NPathT.h"

using NPathW = NPathT<char16_t>;
