/*
 * Both corner setters ignore their coordinates and only hand their name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "tools/cltDevWeather.h"

void cltDevWeather::SetFirstCorner(int32_t, int32_t) { NOT_BUILT("cltDevWeather::SetFirstCorner"); }
void cltDevWeather::SetSecondCorner(int32_t, int32_t) { NOT_BUILT("cltDevWeather::SetSecondCorner"); }
