#include "platform/Image.h"

#include "fuzz/FuzzTarget.h"
#include "platform/Cursor.h"

// Pictures and pointer shapes come with the game data and by the patcher.
FUZZ_TARGET(Image)
{
    platform::DecodeImageInfo(data);
    platform::DecodeImage(data);
    platform::DecodeCursor(data);
}
