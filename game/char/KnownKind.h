// Who is of a kind that no table has is nobody: all that is known of a member comes from his kind. For kinds that a
// server tells.
#pragma once

#include <cstdint>

int32_t KnownKind(int32_t kind); // 0: none
