#pragma once

#include "base/NPathT.h"

using NPathA = NPathT<char>;
