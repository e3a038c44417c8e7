/*
 * Defines the same three methods as cltUnderMouseObject.cpp with bodies that only call NOT_BUILT,
 * so one program can link just one of the two.
 */
#include "client/cltUnderMouseObject.h"
#include "core/NotBuilt.h"

void cltUnderMouseObject::GetUnderMouseObject(cltMapCommon*, int32_t, int32_t) { NOT_BUILT("get under mouse object"); }

int32_t cltUnderMouseObject::PickCharacter(cltMapCommon*) { return NOT_BUILT("pick character"); }

int32_t cltUnderMouseObject::GetTileObject(int32_t&, cltMapCommon*, int32_t, int32_t)
{
    return NOT_BUILT("get tile object");
}
