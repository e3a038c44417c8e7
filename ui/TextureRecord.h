// One texture of the dialogs' shared list. Its place in the list is for ever, also when the file is missing.
#pragma once

#include "platform/Gpu.h"
#include "platform/MissingFile.h"

#include <memory>
#include <string>

struct TextureRecord
{
    std::u16string path;
    std::unique_ptr<platform::gpu::Texture> texture; // null: missing, draws nothing
    uint32_t lastUsed = 0;
    bool isResting = false; // its picture is read again when a dialog wants it
    platform::MissingFile file;

    void Load();
};
