// Flat drawing for the user interface: pictures, rectangles, lines and text, in call order, over whatever the target
// holds. Positions are pixels from the target's top left corner. Draws are gathered and sent together: a texture must
// live until the next Flush. Main thread.
#pragma once

#include "core/Geometry.h"
#include "platform/Font.h"
#include "platform/Gpu.h"

#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace platform
{
    struct CanvasVertex
    {
        float x, y;
        float u, v; // 0 … 1 over the texture
        Color color;
    };

    struct ImagePart
    {
        RectF part, target; // of the texture, in its pixels; where it is stretched to
    };

    enum class TextEdge : uint8_t
    {
        None,
        Shadow,  // once, a pixel right and down
        Outline, // on all eight sides
    };

    struct TextStyle
    {
        Color color = 0xFFFFFFFF;
        uint32_t format = 0; // TextFormat
        TextEdge edge = TextEdge::None;
        Color edgeColor = 0xFF000000;
    };

    class Canvas
    {
    public:
        virtual ~Canvas() = default;

        // Parts of a texture, multiplied with the colour. Sharp when they are not stretched. Without a texture nothing
        // is drawn.
        virtual void DrawImages(gpu::Texture* texture, std::span<const ImagePart> images, Color color) = 0;
        void DrawImage(gpu::Texture* texture, const RectF& part, const RectF& target, Color color = 0xFFFFFFFF);
        void FillRect(const RectF& rect, Color color);
        // The general form: left top, right top, right bottom, left bottom. Null draws plain colours.
        virtual void DrawQuad(gpu::Texture* texture, const CanvasVertex (&corners)[4]) = 0;
        virtual void DrawLines(std::span<const Point> points, Color color) = 0; // joined, a pixel wide
        // Answers the text's height. Text that the format places outside of the box is cut at its edges.
        virtual int32_t DrawText(
            const Font& font, std::u16string_view text, const Rect& box, const TextStyle& style) = 0;

        virtual void SetClip(const Rect* rect) = 0;      // null: none
        virtual void SetTarget(gpu::Target* target) = 0; // null: the main target
        virtual Size TargetSize() const = 0;
        // Sends what is gathered. Call it before the scene engine draws; the canvas finds its own state again.
        virtual void Flush() = 0;
    };

    // The canvas of the running device. Before there is one, and in tests without graphics, a silent one that answers
    // text heights and draws nothing.
    Canvas& GetCanvas();
    void SetCanvas(Canvas* canvas); // null: back to the device's

    // Writes down what is drawn, for tests.
    class RecordingCanvas : public Canvas
    {
    public:
        struct Call
        {
            enum class Kind
            {
                Quad,
                Lines,
                Text,
            } kind;
            RectF area;
            Color color = 0;
            gpu::Texture* texture = nullptr;
            const Font* font = nullptr;
            std::u16string text;
            uint32_t format = 0;
        };

        explicit RecordingCanvas(Size size = { 1024, 768 }) : size(size) {}
        void DrawImages(gpu::Texture* texture, std::span<const ImagePart> images, Color color) override;
        void DrawQuad(gpu::Texture* texture, const CanvasVertex (&corners)[4]) override;
        void DrawLines(std::span<const Point> points, Color color) override;
        int32_t DrawText(const Font& font, std::u16string_view text, const Rect& box, const TextStyle& style) override;
        void SetClip(const Rect* rect) override;
        void SetTarget(gpu::Target* target) override;
        Size TargetSize() const override;
        void Flush() override {}

        const std::vector<Call>& Calls() const { return calls; }
        bool HasText(std::u16string_view part) const;
        void Clear() { calls.clear(); }

    private:
        std::vector<Call> calls;
        Size size;
        gpu::Target* target = nullptr;
    };
}
