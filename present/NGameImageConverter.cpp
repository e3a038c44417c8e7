/*
 * Passes paths on to the platform's image reader and turns a loaded picture into a texture.
 */
#include "present/NGameImageConverter.h"

platform::ImageInfo NGameImageConverter::ReadImageInfo(std::u16string_view path)
{
    return platform::ReadImageInfo(path);
}

platform::Image NGameImageConverter::ReadImage(std::u16string_view path) { return platform::LoadImage(path); }

std::shared_ptr<platform::gpu::Texture> LoadScreenPicture(std::u16string_view path)
{
    auto picture = NGameImageConverter::ReadImage(path);
    // The picture is moved into the texture, which spares a copy of its pixels.
    return picture.IsEmpty() ? nullptr : std::make_shared<platform::gpu::Texture>(std::move(picture));
}
