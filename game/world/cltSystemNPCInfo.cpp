/*
 * GetSystemNPCInfo builds one shared object on its first call and returns that same object
 * afterwards.
 */
#include "game/world/cltSystemNPCInfo.h"

cltSystemNPCInfo& GetSystemNPCInfo()
{
    static cltSystemNPCInfo info;
    return info;
}
