#pragma once

#include "core/Format.h"

#include <string>

// A row of "NMap\MapInfo.ndt" with the given leading cells; the others are 0, and no column of it is TRUE.
inline std::u16string MapRow(std::u16string_view begin, std::u16string_view access = u"NULL", int32_t linked = -1)
{
    // begin: map, name, remark, type, village, continent, parent, level, recommended, return point
    return std::u16string(begin) + u"\t0\t0\t0\t0\t0\tNULL\t0\t0\t0\t7\t" + std::u16string(access) +
           u"\t0\t0\t-1\t1\t0\t0\t0\t0\t-1\t-1\t" + Format(u"%d", linked) +
           u"\t0\t0\tFALSE\tFALSE\tFALSE\t1\t0\tNULL\tNULL\tFALSE\t0\tFALSE\t2\t0\t0\t1\t0\r\n";
}
