/*
 * A decoding step that changes no bytes: containers longer than their header are reported as not
 * built, other data gets the neutral answer.
 */
#include "base/DataFile.h"
#include "core/NotBuilt.h"

#include <cstring>

int32_t DataFileDecodeStep(int32_t, void* buffer, int32_t length, bool)
{
    const auto* bytes = static_cast<const char*>(buffer);
    const bool scrambled =
        (length > 24 && !std::memcmp(bytes, "NCR", 4)) || (length > 44 && !std::memcmp(bytes + 9, "NCR", 4));
    return scrambled ? NOT_BUILT("scrambled data files") : NeutralAnswer();
}
