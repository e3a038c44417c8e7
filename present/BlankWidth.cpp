/*
 * Maps the service area to a width; areas not listed get 4.
 */
#include "present/BlankWidth.h"

#include "game/common/cltCommonLogic.h"

int32_t GetBlankWidth()
{
    switch (pclLogic->GetServiceArea())
    {
        case 4:
        case 5:
        case 7:
        case 11: return 7;
        case 9: return 6;
        default: return 4;
    }
}
