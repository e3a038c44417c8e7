/*
 * Stubs that hand their names to NOT_BUILT; neither looks at the id.
 */
#include "game/char/cltHeroSpecialization.h"

#include "core/NotBuilt.h"

bool cltHeroSpecialization::Learn(int32_t) { return NOT_BUILT("learn"); }
uint8_t cltHeroSpecialization::GetLevel(int32_t) const { return NOT_BUILT("get level"); }
