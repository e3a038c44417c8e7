#include "platform/Canvas.h"

#include "core/Format.h"
#include "platform/FontInner.h"
#include "platform/GpuInner.h"
#include "platform/TextWitness.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace platform
{
    void Canvas::DrawImage(gpu::Texture* texture, const RectF& part, const RectF& target, Color color)
    {
        const ImagePart image{ part, target };
        DrawImages(texture, { &image, 1 }, color);
    }

    void Canvas::FillRect(const RectF& rect, Color color)
    {
        DrawQuad(nullptr, {
                              { rect.left, rect.top, 0, 0, color },
                              { rect.right, rect.top, 0, 0, color },
                              { rect.right, rect.bottom, 0, 0, color },
                              { rect.left, rect.bottom, 0, 0, color },
                          });
    }

    namespace
    {
        Point PlaceInBox(const TextLayout& layout, const Rect& box, uint32_t format)
        {
            const int32_t spare = box.Height() - layout.height;
            return { box.left, box.top + (format & kTextMiddle ? spare / 2 : format & kTextBottom ? spare : 0) };
        }

        int32_t LineOffset(const TextLine& line, const Rect& box, uint32_t format)
        {
            const int32_t spare = box.Width() - line.width;
            return format & kTextCentre ? spare / 2 : format & kTextRight ? spare : 0;
        }

        int32_t TextHeight(const Font& font, std::u16string_view text, const Rect& box, uint32_t format)
        {
            return text.empty() ? 0 : font.Layout(text, format, box.Width()).height;
        }

        // --- Over the graphics device ---

        // Everything is a quad of one of a few textures; glyphs and plain areas come from the glyph pages.
        class GpuCanvas final : public Canvas
        {
        public:
            GpuCanvas()
            {
                std::vector<uint16_t> indices;
                for (uint32_t corner = 0; corner < kMaxVertices; corner += 4)
                    for (const uint32_t step : { 0, 1, 2, 0, 2, 3 })
                        indices.push_back(uint16_t(corner + step));
                indexBuffer.Fill(indices.data(), indices.size() * 2);
                vertexRing.Append(nullptr, 0, sizeof(Vertex));
                const gpu::VertexAttribute attributes[] = {
                    { 0, gpu::VertexFormat::Float4, &vertexRing.Ring(), 0, sizeof(Vertex) },
                    { 1, gpu::VertexFormat::Color4, &vertexRing.Ring(), offsetof(Vertex, color), sizeof(Vertex) },
                    { 2, gpu::VertexFormat::Float1, &vertexRing.Ring(), offsetof(Vertex, slot), sizeof(Vertex) },
                };
                vertexInput.Set(attributes, &indexBuffer);
            }

            void DrawImages(gpu::Texture* texture, std::span<const ImagePart> images, Color color) override
            {
                if (!texture || !(color >> 24))
                    return;
                const float slot = SlotOf(texture), u = 1 / float(texture->Width()), v = 1 / float(texture->Height());
                const RectF edge(clip);
                Vertex* out = Grow(images.size() * 4);
                for (const auto& [part, target] : images)
                    out = Put(out, target, { part.left * u, part.top * v, part.right * u, part.bottom * v }, color,
                        slot, hasClip ? &edge : nullptr);
                used = size_t(out - vertices.data());
            }

            void DrawQuad(gpu::Texture* texture, const CanvasVertex (&corners)[4]) override
            {
                const auto& [a, b, c, d] = corners;
                if (!((a.color | b.color | c.color | d.color) >> 24))
                    return;
                const float slot = SlotOf(texture ? texture : GlyphTexture(0));
                const bool upright = a.x == d.x && b.x == c.x && a.y == b.y && c.y == d.y;
                if (hasClip && !upright)
                    return DrawScissored(texture, corners);

                Vertex* out = Grow(4);
                for (size_t i = 0; i < 4; i++)
                {
                    const auto& in = corners[i];
                    out[i] = { in.x, in.y, in.u, in.v, in.color, slot };
                    if (!texture)
                        out[i].u = out[i].v = kSolidPixels / 2.0f / kGlyphPageSize;
                }
                if (hasClip && !Clip(out, clip))
                    used -= 4;
            }

            void DrawLines(std::span<const Point> points, Color color) override
            {
                for (size_t i = 1; i < points.size(); i++)
                {
                    const Point from = points[i - 1], to = points[i];
                    const float x = float(from.x), y = float(from.y), dx = float(to.x - from.x),
                                dy = float(to.y - from.y);
                    if (from.y == to.y || from.x == to.x)
                    {
                        FillRect({ std::min(x, x + dx), std::min(y, y + dy), std::max(x, x + dx) + 1,
                                     std::max(y, y + dy) + 1 },
                            color);
                        continue;
                    }
                    // A slanted line as a narrow quad along it, through the pixels' middles.
                    const float length = std::sqrt(dx * dx + dy * dy), nx = -dy / length / 2, ny = dx / length / 2;
                    const float left = x + 0.5f, top = y + 0.5f;
                    DrawQuad(nullptr, {
                                          { left + nx, top + ny, 0, 0, color },
                                          { left + dx + nx, top + dy + ny, 0, 0, color },
                                          { left + dx - nx, top + dy - ny, 0, 0, color },
                                          { left - nx, top - ny, 0, 0, color },
                                      });
                }
            }

            int32_t DrawText(
                const Font& font, std::u16string_view text, const Rect& box, const TextStyle& style) override
            {
                if (text.empty())
                    return 0;
                const auto& layout = font.Layout(text, style.format, box.Width());
                if (style.format & kTextMeasure)
                    return layout.height;
                if (textWitness)
                    textWitness(text);
                if (style.edge == TextEdge::Shadow)
                    AddText(layout, box, { 1, 1 }, style.format, style.edgeColor);
                else if (style.edge == TextEdge::Outline)
                    for (int32_t y = -1; y <= 1; y++)
                        for (int32_t x = -1; x <= 1; x++)
                            if (x || y)
                                AddText(layout, box, { x, y }, style.format, style.edgeColor);
                AddText(layout, box, {}, style.format, style.color);
                return layout.height;
            }

            void SetClip(const Rect* rect) override
            {
                hasClip = rect != nullptr;
                if (rect)
                    clip = *rect;
            }

            void SetTarget(gpu::Target* newTarget) override
            {
                if (newTarget == target)
                    return;
                Flush();
                target = newTarget;
            }

            Size TargetSize() const override
            {
                const auto& used = target ? *target : gpu::MainTarget();
                return { used.Width(), used.Height() };
            }

            void Flush() override
            {
                if (!used)
                    return;
                SendGlyphs();
                gpu::SetTarget(target);
                gpu::RenderState state;
                state.blend = true;
                state.depthTest = state.depthWrite = false;
                state.cull = gpu::Cull::None;
                gpu::SetState(state);
                if (scissor.IsEmpty() == false)
                    gpu::SetScissor(&scissor);

                auto& program = ProgramFor(textures.size());
                const Size size = TargetSize();
                const float scale[] = { 2 / float(std::max(size.width, 1)), 2 / float(std::max(size.height, 1)) };
                program.Set("scale", scale);
                for (size_t i = 0; i < textures.size(); i++)
                    gpu::SetTexture(int32_t(i), textures[i], { gpu::Filter::Linear });
                gpu::SetProgram(program);
                for (size_t start = 0; start < used; start += kMaxVertices)
                {
                    const size_t count = std::min(used - start, kMaxVertices);
                    const size_t offset = vertexRing.Append(&vertices[start], count * sizeof(Vertex), sizeof(Vertex));
                    gpu::DrawIndexed(vertexInput, gpu::Primitive::Triangles, 0, int32_t(count / 4 * 6),
                        int32_t(offset / sizeof(Vertex)));
                }
                if (!scissor.IsEmpty())
                    gpu::SetScissor(nullptr);
                used = 0;
                textures.clear();
                lastTexture = nullptr;
            }

        private:
            struct Vertex
            {
                float x, y, u, v;
                Color color;
                float slot;
            };
            static constexpr size_t kMaxVertices = 1 << 16, kMaxTextures = 8;

            Vertex* Grow(size_t count)
            {
                if (used + count > vertices.size())
                    vertices.resize(std::max(vertices.size() * 2, used + count));
                return vertices.data() + std::exchange(used, used + count);
            }

            float SlotOf(gpu::Texture* texture)
            {
                if (texture == lastTexture)
                    return lastSlot;
                auto found = std::find(textures.begin(), textures.end(), texture);
                if (found == textures.end())
                {
                    if (textures.size() == maxTextures)
                        Flush();
                    found = textures.insert(textures.end(), texture);
                }
                lastTexture = texture;
                return lastSlot = float(found - textures.begin());
            }

            // An upright quad, cut to the edge if there is one; answers the place behind it.
            static Vertex* Put(
                Vertex* out, const RectF& target, const RectF& part, Color color, float slot, const RectF* edge)
            {
                out[0] = { target.left, target.top, part.left, part.top, color, slot };
                out[1] = { target.right, target.top, part.right, part.top, color, slot };
                out[2] = { target.right, target.bottom, part.right, part.bottom, color, slot };
                out[3] = { target.left, target.bottom, part.left, part.bottom, color, slot };
                return !edge || Clip(out, *edge) ? out + 4 : out;
            }

            // Cuts an upright quad to the rectangle, the texture with it; false when nothing is left.
            static bool Clip(Vertex* quad, const RectF& to)
            {
                const auto cut =
                    [&](float Vertex::*place, float Vertex::*texture, int low, int high, float from, float end)
                {
                    float &a = quad[low].*place, &b = quad[high].*place;
                    if (std::max(a, b) <= from || std::min(a, b) >= end)
                        return false;
                    const float ta = quad[low].*texture, tb = quad[high].*texture, length = b - a, start = a;
                    const float newA = std::clamp(a, from, end), newB = std::clamp(b, from, end);
                    const float newTa = ta + (tb - ta) * (newA - start) / length;
                    const float newTb = ta + (tb - ta) * (newB - start) / length;
                    for (int i = 0; i < 4; i++)
                    {
                        const bool atLow = i == low || (place == &Vertex::x ? i == 3 : i == 1);
                        quad[i].*place = atLow ? newA : newB;
                        quad[i].*texture = atLow ? newTa : newTb;
                    }
                    return true;
                };
                if (quad[0].x >= to.left && quad[0].y >= to.top && quad[2].x <= to.right && quad[2].y <= to.bottom &&
                    quad[0].x <= quad[2].x && quad[0].y <= quad[2].y)
                    return true;
                return cut(&Vertex::x, &Vertex::u, 0, 2, to.left, to.right) &&
                       cut(&Vertex::y, &Vertex::v, 0, 2, to.top, to.bottom);
            }

            void DrawScissored(gpu::Texture* texture, const CanvasVertex (&corners)[4])
            {
                if (clip.IsEmpty())
                    return;
                Flush();
                scissor = clip;
                hasClip = false;
                DrawQuad(texture, corners);
                Flush();
                scissor = {};
                hasClip = true;
            }

            void AddText(const TextLayout& layout, const Rect& box, Point moved, uint32_t format, Color color)
            {
                if (!(color >> 24))
                    return;
                const Point corner = PlaceInBox(layout, box, format);
                const bool inside =
                    (format & kTextUnclipped) || (layout.width <= box.Width() && layout.height <= box.Height());
                Rect edge = { box.left + moved.x, box.top + moved.y, box.right + moved.x, box.bottom + moved.y };
                if (hasClip)
                    edge = inside ? clip
                                  : Rect{ std::max(edge.left, clip.left), std::max(edge.top, clip.top),
                                        std::min(edge.right, clip.right), std::min(edge.bottom, clip.bottom) };
                const bool cut = hasClip || !inside;
                const RectF edgeF(edge);

                constexpr float scale = 1.0f / kGlyphPageSize;
                for (const auto& line : layout.lines)
                {
                    const int32_t x = corner.x + moved.x + LineOffset(line, box, format), y = corner.y + moved.y;
                    const auto* glyph = layout.glyphs.data() + line.firstGlyph;
                    // Slots may be given anew when a page follows another, so room is taken page by page.
                    for (int32_t left = line.glyphCount; left > 0;)
                    {
                        const uint16_t page = glyph->page;
                        const float slot = SlotOf(GlyphTexture(page));
                        int32_t count = 0;
                        while (count < left && glyph[count].page == page)
                            count++;
                        Vertex* out = Grow(size_t(count) * 4);
                        for (int32_t i = 0; i < count; i++, glyph++)
                        {
                            const float l = float(x + glyph->x), t = float(y + glyph->y);
                            const float w = float(glyph->width), h = float(glyph->height);
                            const float u = float(glyph->u) * scale, v = float(glyph->v) * scale;
                            out = Put(out, { l, t, l + w, t + h }, { u, v, u + w * scale, v + h * scale }, color, slot,
                                cut ? &edgeF : nullptr);
                        }
                        used = size_t(out - vertices.data());
                        left -= count;
                    }
                }
            }

            gpu::Texture* GlyphTexture(int32_t page)
            {
                while (glyphTextures.size() <= size_t(page))
                    glyphTextures.push_back(
                        std::make_unique<gpu::Texture>(kGlyphPageSize, kGlyphPageSize, PixelFormat::R8));
                return glyphTextures[size_t(page)].get();
            }

            void SendGlyphs()
            {
                for (int32_t page = 0; page < GlyphPageCount(); page++)
                {
                    const Rect changed = TakeGlyphPageChange(page);
                    if (changed.IsEmpty())
                        continue;
                    // Whole rows: they lie together.
                    const Rect rows{ 0, changed.top, kGlyphPageSize, changed.bottom };
                    GlyphTexture(page)->Write(rows, GlyphPage(page).data() + size_t(rows.top) * kGlyphPageSize);
                }
            }

            // Software painters read all of them for each pixel: no more than needed.
            gpu::Program& ProgramFor(size_t count)
            {
                const size_t power = count <= 1 ? 0 : count <= 2 ? 1 : count <= 4 ? 2 : 3;
                auto& program = programs[power];
                if (program)
                    return *program;
                std::string declared, choice;
                for (int i = 0; i < 1 << power; i++)
                {
                    declared += Format("uniform sampler2D picture%d;\n", i);
                    choice += Format("%sif (slot == %d) texel = texture(picture%d, place);\n", i ? "else " : "", i, i);
                }
                program = std::make_unique<gpu::Program>(gpu::ProgramText{
                    "layout(location = 0) in vec4 corner;\n"
                    "layout(location = 1) in vec4 color;\n"
                    "layout(location = 2) in float texture;\n"
                    "uniform vec2 scale;\n"
                    "out vec2 place;\n"
                    "flat out int slot;\n"
                    "out vec4 tint;\n"
                    "void main()\n"
                    "{\n"
                    "    gl_Position = vec4(corner.x * scale.x - 1.0, 1.0 - corner.y * scale.y, 0.0, 1.0);\n"
                    "    place = corner.zw;\n"
                    "    slot = int(texture);\n"
                    "    tint = color.bgra;\n"
                    "}\n",
                    declared +
                        "in vec2 place;\n"
                        "flat in int slot;\n"
                        "in vec4 tint;\n"
                        "void main()\n"
                        "{\n"
                        "    vec4 texel = vec4(1.0);\n" +
                        choice +
                        "    outColor = texel * tint;\n"
                        "}\n" });
                for (int i = 0; i < 1 << power; i++)
                    program->SetTextureUnit(Format("picture%d", i), i);
                return *program;
            }

            std::vector<Vertex> vertices; // the first `used` count: it never shrinks
            size_t used = 0;
            std::vector<gpu::Texture*> textures;
            gpu::Texture* lastTexture = nullptr;
            float lastSlot = 0;
            std::vector<std::unique_ptr<gpu::Texture>> glyphTextures;
            std::unique_ptr<gpu::Program> programs[4];
            const size_t maxTextures = gpu::PaintsInSoftware() ? 2 : kMaxTextures;
            gpu::Buffer indexBuffer{ gpu::BufferKind::Index };
            gpu::StreamBuffer vertexRing{ gpu::BufferKind::Vertex, 1 << 20 };
            gpu::VertexInput vertexInput;
            gpu::Target* target = nullptr;
            Rect clip, scissor;
            bool hasClip = false;
        };

        class SilentCanvas final : public Canvas
        {
        public:
            void DrawImages(gpu::Texture*, std::span<const ImagePart>, Color) override {}
            void DrawQuad(gpu::Texture*, const CanvasVertex (&)[4]) override {}
            void DrawLines(std::span<const Point>, Color) override {}
            int32_t DrawText(
                const Font& font, std::u16string_view text, const Rect& box, const TextStyle& style) override
            {
                return TextHeight(font, text, box, style.format);
            }
            void SetClip(const Rect*) override {}
            void SetTarget(gpu::Target*) override {}
            Size TargetSize() const override { return { 1024, 768 }; }
            void Flush() override {}
        };

        Canvas* chosen = nullptr;
        GpuCanvas* deviceCanvas = nullptr; // as long as the device itself: never taken down
    }

    Canvas& GetCanvas()
    {
        static SilentCanvas silent;
        if (chosen)
            return *chosen;
        if (!gpu::IsRunning())
            return silent;
        if (!deviceCanvas)
            deviceCanvas = new GpuCanvas;
        return *deviceCanvas;
    }

    void SetCanvas(Canvas* canvas) { chosen = canvas; }

    void gpu::FlushCanvas()
    {
        if (deviceCanvas)
            deviceCanvas->Flush();
    }

    // --- For tests --------------------------------------------------------------------------------------------------

    void RecordingCanvas::DrawImages(gpu::Texture* texture, std::span<const ImagePart> images, Color color)
    {
        for (const ImagePart& image : images)
            if (texture)
                calls.push_back({ Call::Kind::Quad, image.target, color, texture });
    }

    void RecordingCanvas::DrawQuad(gpu::Texture* texture, const CanvasVertex (&corners)[4])
    {
        calls.push_back({ Call::Kind::Quad, { corners[0].x, corners[0].y, corners[2].x, corners[2].y },
            corners[0].color, texture });
    }

    void RecordingCanvas::DrawLines(std::span<const Point> points, Color color)
    {
        if (points.empty())
            return;
        const Point from = points.front(), to = points.back();
        calls.push_back({ Call::Kind::Lines, { float(from.x), float(from.y), float(to.x), float(to.y) }, color });
    }

    int32_t RecordingCanvas::DrawText(
        const Font& font, std::u16string_view text, const Rect& box, const TextStyle& style)
    {
        if (!(style.format & kTextMeasure))
            calls.push_back({ Call::Kind::Text, box, style.color, nullptr, &font, std::u16string(text), style.format });
        return TextHeight(font, text, box, style.format);
    }

    void RecordingCanvas::SetClip(const Rect*) {}
    void RecordingCanvas::SetTarget(gpu::Target* newTarget) { target = newTarget; }
    Size RecordingCanvas::TargetSize() const { return target ? Size{ target->Width(), target->Height() } : size; }

    bool RecordingCanvas::HasText(std::u16string_view part) const
    {
        return std::any_of(
            calls.begin(), calls.end(), [&](const Call& call) { return call.text.find(part) != part.npos; });
    }
}
