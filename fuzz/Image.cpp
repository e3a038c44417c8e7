#include "platform/Image.h"
#include "core/Log.h"
#include "platform/Cursor.h"

// Pictures and pointer shapes come with the game data and by the patcher.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    const std::span file(data, size);
    platform::DecodeImageInfo(file);
    platform::DecodeImage(file);
    platform::DecodeCursor(file);
    return 0;
}
