// Which members of a formation an attack reaches.
#pragma once

#include <cstdint>

class cltPersonInfoChild;
class cltSolInfo;

int32_t CollectAreaTargets(int32_t area, cltPersonInfoChild* person, int32_t primary, int32_t reference,
    const cltSolInfo* casterSol, int32_t magic);
bool PopAreaTarget(int32_t& slot, int32_t& percent); // of the last collection
