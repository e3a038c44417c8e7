/*
 * Passes both picture reads to NOT_BUILT and returns what it gives; the info argument is never
 * filled.
 */
#include "client/present/NGameImageConverter.h"

#include "core/NotBuilt.h"

bool NGameImageConverter::ReadImageInfo(std::string_view, platform::ImageInfo&) { return NOT_BUILT("read image info"); }

platform::Image NGameImageConverter::ReadImage(std::string_view) { return NOT_BUILT("read image"); }
