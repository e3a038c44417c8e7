// The pointer's shape, from the .cur, .ani and .ico files of the game data.
#pragma once

#include "core/Geometry.h"
#include "platform/Image.h"

#include <cstdint>
#include <memory>
#include <span>
#include <string_view>
#include <vector>

namespace platform
{
    struct CursorFrames
    {
        struct Frame
        {
            Image picture;
            Point tip;
            uint32_t ms = 0; // 0: stays
        };
        std::vector<Frame> frames; // none when the file is broken
    };
    CursorFrames DecodeCursor(std::span<const uint8_t> file);

    class Cursor
    {
    public:
        static std::unique_ptr<Cursor> Load(std::u16string_view path); // null when the file is missing or broken
        ~Cursor();
        Cursor(const Cursor&) = delete;
        Cursor& operator=(const Cursor&) = delete;

        void Apply();                        // the pointer has this shape from now on
        static void Animate(uint32_t nowMs); // the next picture of an animated shape, once a frame
        static void ShowPlain();             // the system's own arrow

    private:
        struct Shapes;
        explicit Cursor(std::unique_ptr<Shapes> shapes);
        std::unique_ptr<Shapes> shapes;
    };
}
