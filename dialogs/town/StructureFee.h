// What the owner of a town's building takes for himself.
#pragma once

#include <cstdint>

int64_t GetFeeBracket(int64_t amount); // large sums cost more
// The rate is in thousandths; a too low one is raised, and stays so.
int64_t CalcStructureFee(int32_t& rate, int64_t amount, bool withSurcharge = false);
