/*
 * Turns JPEG files into RGBA pixels and back with libjpeg, working in memory throughout. Both
 * directions run alike: PrepareErrors installs the handlers, setjmp marks the place to return to,
 * and an error inside the library lands there, where the codec is destroyed and the result is an
 * empty one. The two decoders share Read and differ in whether they give it an image to fill.
 */
#include "platform/ImageInner.h"

#include <jpeglib.h>

#include <csetjmp>
#include <cstdio>
#include <cstdlib>

namespace platform
{
    namespace
    {
        // The library reports a broken file by jumping out of itself.
        struct ErrorExit : jpeg_error_mgr
        {
            // Has to be set by setjmp before the first library call that can fail.
            std::jmp_buf place;
        };

        jpeg_error_mgr* PrepareErrors(ErrorExit& errors)
        {
            jpeg_std_error(&errors);
            // The default handler ends the process, and the library does not expect this one to
            // return.
            errors.error_exit = [](j_common_ptr codec) { std::longjmp(static_cast<ErrorExit*>(codec->err)->place, 1); };
            errors.output_message = [](j_common_ptr) {};
            return &errors;
        }

        // `image` null: only the head.
        bool Read(std::span<const uint8_t> file, ImageInfo& info, Image* image)
        {
            jpeg_decompress_struct codec{};
            ErrorExit errors;
            codec.err = PrepareErrors(errors);
            if (setjmp(errors.place))
            {
                jpeg_destroy_decompress(&codec);
                return false;
            }
            jpeg_create_decompress(&codec);
            jpeg_mem_src(&codec, file.data(), static_cast<unsigned long>(file.size()));
            jpeg_read_header(&codec, TRUE);
            info = { int32_t(codec.image_width), int32_t(codec.image_height) };
            // Too large an image takes the same way out as a broken file, before its pixels are
            // allocated.
            if (info.width > kMaxImageSide || info.height > kMaxImageSide)
                errors.error_exit(reinterpret_cast<j_common_ptr>(&codec));
            if (image)
            {
                // Reading the header picks a default colour space, so this comes after it, and
                // before the start, which fixes the row layout.
                codec.out_color_space = JCS_EXT_RGBA;
                jpeg_start_decompress(&codec);
                *image = Image(info.width, info.height);
                while (codec.output_scanline < codec.output_height)
                {
                    // Row 3 of an image 100 wide begins at byte 3 * 100 * 4 = 1200.
                    JSAMPROW row = image->pixels.data() + size_t(codec.output_scanline) * size_t(info.width) * 4;
                    jpeg_read_scanlines(&codec, &row, 1);
                }
                jpeg_finish_decompress(&codec);
            }
            jpeg_destroy_decompress(&codec);
            return true;
        }
    }

    Image DecodeJpeg(std::span<const uint8_t> file)
    {
        ImageInfo info;
        Image image;
        return Read(file, info, &image) ? image : Image();
    }

    ImageInfo DecodeJpegInfo(std::span<const uint8_t> file)
    {
        ImageInfo info;
        // Read may have filled info before it failed, hence the fresh one.
        return Read(file, info, nullptr) ? info : ImageInfo();
    }

    std::vector<uint8_t> EncodeJpeg(const Image& image, int32_t quality)
    {
        if (image.IsEmpty() || image.format != PixelFormat::Rgba8)
            return {};
        jpeg_compress_struct codec{};
        ErrorExit errors;
        // Null makes jpeg_mem_dest allocate the buffer with malloc, which is why free releases it.
        unsigned char* out = nullptr;
        unsigned long size = 0;
        codec.err = PrepareErrors(errors);
        if (setjmp(errors.place))
        {
            jpeg_destroy_compress(&codec);
            std::free(out);
            return {};
        }
        jpeg_create_compress(&codec);
        jpeg_mem_dest(&codec, &out, &size);
        codec.image_width = JDIMENSION(image.width);
        codec.image_height = JDIMENSION(image.height);
        codec.input_components = 4;
        // The fourth byte is skipped, as JPEG has no alpha. jpeg_set_defaults goes by this value
        // and must follow it.
        codec.in_color_space = JCS_EXT_RGBX;
        jpeg_set_defaults(&codec);
        jpeg_set_quality(&codec, quality, TRUE);
        jpeg_start_compress(&codec, TRUE);
        while (codec.next_scanline < codec.image_height)
        {
            auto* row =
                const_cast<JSAMPROW>(image.pixels.data() + size_t(codec.next_scanline) * size_t(image.width) * 4);
            jpeg_write_scanlines(&codec, &row, 1);
        }
        jpeg_finish_compress(&codec);
        jpeg_destroy_compress(&codec);
        std::vector<uint8_t> file(out, out + size);
        std::free(out);
        return file;
    }
}
