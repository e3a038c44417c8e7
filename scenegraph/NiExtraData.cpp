/*
 * Reads and writes the kinds of extra data, and hands the numeric ones out as plain floats. A kind
 * streams its base part first and its own value after it, with the same code for both directions.
 * GetConstant writes into the caller's sixteen floats and answers how many it set; the others keep
 * what they held, so the caller must go by that number.
 */
#include "scenegraph/NiExtraData.h"

#include "scenegraph/NiArchive.h"
#include "scenegraph/NiBinaryExtraData.h"
#include "scenegraph/NiBooleanExtraData.h"
#include "scenegraph/NiColorExtraData.h"
#include "scenegraph/NiFloatExtraData.h"
#include "scenegraph/NiFloatsExtraData.h"
#include "scenegraph/NiIntegerExtraData.h"
#include "scenegraph/NiIntegersExtraData.h"
#include "scenegraph/NiStream.h"
#include "scenegraph/NiStringExtraData.h"
#include "scenegraph/NiStringsExtraData.h"
#include "scenegraph/NiTextKeyExtraData.h"
#include "scenegraph/NiVectorExtraData.h"

#include <algorithm>

NI_STREAMABLE(NiBinaryExtraData);
NI_STREAMABLE(NiBooleanExtraData);
NI_STREAMABLE(NiColorExtraData);
NI_STREAMABLE(NiFloatExtraData);
NI_STREAMABLE(NiFloatsExtraData);
NI_STREAMABLE(NiIntegerExtraData);
NI_STREAMABLE(NiIntegersExtraData);
NI_STREAMABLE(NiStringExtraData);
NI_STREAMABLE(NiStringsExtraData);
NI_STREAMABLE(NiTextKeyExtraData);
NI_STREAMABLE(NiVectorExtraData);

void NiExtraData::Stream(NiArchive& io) { io(name); }

// Kinds of one value differ in nothing else.
#define NI_VALUE_STREAM(Class, field)                                                                                  \
    void Class::Stream(NiArchive& io)                                                                                  \
    {                                                                                                                  \
        Super::Stream(io);                                                                                             \
        field;                                                                                                         \
    }
// The second argument is pasted into the method's body, where io and the class's own fields can be
// used. Its commas must stay inside parentheses, or the preprocessor would split it. The order of
// the fields is the order in the file.
NI_VALUE_STREAM(NiBooleanExtraData, io(value))
NI_VALUE_STREAM(NiIntegerExtraData, io(value))
NI_VALUE_STREAM(NiFloatExtraData, io(value))
NI_VALUE_STREAM(NiColorExtraData, io(value))
NI_VALUE_STREAM(NiVectorExtraData, io(value))
NI_VALUE_STREAM(NiStringExtraData, io(value))
NI_VALUE_STREAM(NiFloatsExtraData, io.List(values))
NI_VALUE_STREAM(NiIntegersExtraData, io.List(values))
NI_VALUE_STREAM(NiStringsExtraData, io.List(values))
NI_VALUE_STREAM(NiBinaryExtraData, io.List(values))
NI_VALUE_STREAM(NiTextKeyExtraData, io.List(keys, [&](Key& key) { io(key.time)(key.text); }))

size_t NiBooleanExtraData::GetConstant(float (&out)[16]) const
{
    // True becomes 1 and false 0.
    out[0] = value;
    return 1;
}

size_t NiIntegerExtraData::GetConstant(float (&out)[16]) const
{
    // A float holds whole numbers exactly only up to 16777216; 16777217 would come out as
    // 16777216.
    out[0] = float(value);
    return 1;
}

size_t NiFloatExtraData::GetConstant(float (&out)[16]) const
{
    out[0] = value;
    return 1;
}

size_t NiColorExtraData::GetConstant(float (&out)[16]) const
{
    out[0] = value.r;
    out[1] = value.g;
    out[2] = value.b;
    out[3] = value.a;
    return 4;
}

size_t NiVectorExtraData::GetConstant(float (&out)[16]) const
{
    out[0] = value.x;
    out[1] = value.y;
    out[2] = value.z;
    out[3] = value.w;
    return 4;
}

size_t NiFloatsExtraData::GetConstant(float (&out)[16]) const
{
    // Twenty values give the first sixteen and the answer 16; an empty list writes nothing and
    // answers 0.
    const size_t count = std::min(values.size(), size_t(16));
    std::copy_n(values.begin(), count, out);
    return count;
}
