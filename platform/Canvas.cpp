/*
 * Turns pictures, plain areas, lines and text into small records, each a rectangle with a part of
 * a texture, and sends them to the graphics device in few draws. The drawing calls append to
 * `records`, and upright rectangles are clipped while they are written. Flush uploads glyphs and
 * records and draws them in call order; a new target, a change between upright and free quads or a
 * full list of textures makes it run early. GetCanvas chooses between this canvas, a silent one
 * and one set from outside, such as the recording one for tests.
 */
#include "platform/Canvas.h"

#include "core/Format.h"
#include "platform/FontInner.h"
#include "platform/GpuInner.h"
#include "platform/TextWitness.h"

#include <algorithm>
#include <cmath>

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
        // The spare height is negative when the text is taller than the box: 30 in a box of 20
        // leaves -10, so text in the middle begins 5 above the box and text at the bottom 10
        // above. Middle wins when both flags are set.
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

        // Everything is a rectangle of one of a few textures; glyphs and plain areas come from the glyph pages. The
        // vertex program finds all corners of one in a single record, so that little is written and sent.
        class GpuCanvas final : public Canvas
        {
        public:
            // A vertex number is record * 4 + corner. Upright rectangles use all four numbers of
            // one record: 0 1 2, 0 2 3, then 4 5 6, 4 6 7. For free quads the stride is 4, so the
            // first takes 0 4 8, 0 8 12, which is corner 0 of four records in a row. Flush finds
            // the second set behind the kMaxRecords * 6 indices of the first.
            GpuCanvas()
            {
                std::vector<uint16_t> indices; // first for upright rectangles, then for those of four records each
                for (const uint32_t stride : { 1, 4 })
                    for (uint32_t first = 0; first < kMaxRecords * 4; first += stride * 4)
                        for (const uint32_t corner : { 0, 1, 2, 0, 2, 3 })
                            indices.push_back(uint16_t(first + corner * stride));
                indexBuffer.Fill(indices.data(), indices.size() * 2);
                vertexInput.Set({}, &indexBuffer);
            }

            void DrawImages(gpu::Texture* texture, std::span<const ImagePart> images, Color color) override
            {
                if (!texture || !(color >> 24))
                    return;
                // SetUpright and SlotOf may flush, which puts `next` back to the front, so Room
                // must come after both.
                SetUpright(true);
                const uint32_t slot = SlotOf(texture, imageSlot);
                // Parts come in the texture's pixels, records hold 0 to 1: in a texture 256 wide,
                // a left edge of 64 becomes 0.25.
                const float u = 1 / float(texture->Width()), v = 1 / float(texture->Height());
                const RectF edge(clip);
                Record* out = Room(images.size());
                for (const auto& [part, target] : images)
                    out = Put(out, target, { part.left * u, part.top * v, part.right * u, part.bottom * v }, color,
                        slot, hasClip ? &edge : nullptr);
                next = out;
            }

            void DrawQuad(gpu::Texture* texture, const CanvasVertex (&corners)[4]) override
            {
                const auto& [a, b, c, d] = corners;
                if (!((a.color | b.color | c.color | d.color) >> 24))
                    return;
                // A single record has two corners and one colour, so only a rectangle with level
                // edges, matching texture places and one colour fits into it.
                const bool isUpright = a.x == d.x && b.x == c.x && a.y == b.y && c.y == d.y && a.u == d.u &&
                                       b.u == c.u && a.v == b.v && c.v == d.v && a.color == b.color &&
                                       a.color == c.color && a.color == d.color;
                if (hasClip && !isUpright)
                    return DrawScissored(texture, corners);

                SetUpright(isUpright);
                const uint32_t slot = SlotOf(texture ? texture : GlyphTexture(0), imageSlot);
                const RectF edge(clip);
                // The middle of the solid area on glyph page 0. All corners read this one point,
                // so the colour comes from the tint alone, and plain areas can share a draw with
                // text.
                constexpr float solid = kSolidPixels / 2.0f / kGlyphPageSize;
                const auto put = [&](Record* out, const CanvasVertex& from, const CanvasVertex& to)
                {
                    const RectF part =
                        texture ? RectF{ from.u, from.v, to.u, to.v } : RectF{ solid, solid, solid, solid };
                    return Put(out, { from.x, from.y, to.x, to.y }, part, from.color, slot, hasClip ? &edge : nullptr);
                };
                Record* out = Room(4);
                if (isUpright)
                    out = put(out, a, c);
                else // each corner is a record by itself
                    for (const CanvasVertex& corner : corners)
                        out = put(out, corner, corner);
                next = out;
            }

            void DrawLines(std::span<const Point> points, Color color) override
            {
                for (size_t i = 1; i < points.size(); i++)
                {
                    const Point from = points[i - 1], to = points[i];
                    const float x = float(from.x), y = float(from.y), dx = float(to.x - from.x),
                                dy = float(to.y - from.y);
                    // The end pixel belongs to the line, hence the 1: from (2, 5) to (6, 5) fills
                    // 2 to 7 by 5 to 6, five pixels. Two equal points end here as one pixel, so
                    // the length below is never 0.
                    if (from.y == to.y || from.x == to.x)
                    {
                        FillRect({ std::min(x, x + dx), std::min(y, y + dy), std::max(x, x + dx) + 1,
                                     std::max(y, y + dy) + 1 },
                            color);
                        continue;
                    }
                    // A slanted line as a narrow quad along it, through the pixels' middles.
                    const float length = std::sqrt(dx * dx + dy * dy), nx = -dy / length / 2, ny = dx / length / 2;
                    // (nx, ny) is half a pixel at right angles to the line: for dx 3 and dy 4 the
                    // length is 5 and the offset (-0.4, 0.3). Added on one side and taken off on
                    // the other, it makes the quad one pixel wide.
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
                // Edge first, text last, since later records cover earlier ones. An outline is the
                // text eight times more, once for each neighbouring pixel.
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
                // Needs no flush: upright records gathered so far are already cut with the old
                // clip, and free quads have been sent with it.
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
                const auto used = size_t(next - records.data());
                if (!used)
                    return;
                // Before the draw, as the gathered text may show glyphs that are not in the
                // textures yet.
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
                // From pixels to the device's range of -1 to 1, a span of 2: on a target 800 wide,
                // x = 200 gives 200 * 2 / 800 - 1 = -0.5. The 1 keeps an empty target from a
                // division by 0.
                const float scale[] = { 2 / float(std::max(size.width, 1)), 2 / float(std::max(size.height, 1)) };
                program.Set("scale", scale);
                for (size_t i = 0; i < textures.size(); i++)
                    gpu::SetTexture(int32_t(i), textures[i], { gpu::Filter::Linear });
                gpu::SetProgram(program);
                const size_t firstIndex = isUpright ? 0 : kMaxRecords * 6, stride = isUpright ? 1 : 4;
                // Each draw takes at most kMaxRecords, as far as 16-bit indices reach. That is a
                // multiple of 4, so no free quad is split between two draws.
                for (size_t start = 0; start < used; start += kMaxRecords)
                {
                    const size_t count = std::min(used - start, kMaxRecords);
                    const size_t offset = recordRing.Append(&records[start], count * sizeof(Record), sizeof(Record));
                    gpu::SetElements(recordRing.Ring());
                    // The base vertex moves the numbers to where the ring holds the records: byte
                    // 4800 is record 100, so vertex 400. Eight records are 48 indices when
                    // upright, but 12 as two free quads.
                    gpu::DrawIndexed(vertexInput, gpu::Primitive::Triangles, int32_t(firstIndex),
                        int32_t(count / stride * 6), int32_t(offset / sizeof(Record) * 4));
                }
                if (!scissor.IsEmpty())
                    gpu::SetScissor(nullptr);
                next = records.data();
                textures.clear();
            }

        private:
            // Laid out as the vertex program reads it: three elements of 16 bytes, first `place`,
            // then `part`, then colour and slot. A change here needs one in ProgramFor.
            struct Record
            {
                RectF place, part; // on the target in pixels; of the texture, from 0 to 1
                Color color;
                uint32_t slot;
                uint32_t unused[2]; // programs read whole elements of 16 bytes
            };
            static_assert(sizeof(Record) == 48);
            static constexpr size_t kMaxRecords = 1 << 14, kMaxTextures = 8; // of a draw

            // For the next ones; `next` goes on behind those that were written.
            Record* Room(size_t count)
            {
                if (next + count > records.data() + records.size())
                    Grow(count);
                return next;
            }

            // Seldom needed, like others below: out of line, so that all that is drawn passes by quickly.
            [[gnu::noinline]] void Grow(size_t count)
            {
                // `next` points into the vector, which may move when it grows, so it is kept as a
                // number meanwhile. Doubling may be too little for a long list, hence the larger
                // of both.
                const auto used = size_t(next - records.data());
                records.resize(std::max(records.size() * 2, used + count));
                next = records.data() + used;
            }

            void SetUpright(bool on)
            {
                if (on == isUpright)
                    return;
                Flush();
                isUpright = on;
            }

            // Looks first where the last one of its kind was.
            uint32_t SlotOf(gpu::Texture* texture, uint32_t& last)
            {
                // `last` may be out of date, after a flush for instance, so both its range and the
                // texture are checked. Pictures and glyphs have one each, so that taking turns
                // between them does not lead to a search.
                return last < textures.size() && textures[last] == texture ? last : last = FindSlot(texture);
            }

            [[gnu::noinline]] uint32_t FindSlot(gpu::Texture* texture)
            {
                // A slot is the place in `textures`, and records already written refer to it; new
                // textures therefore go to the end and none is moved.
                const auto found = std::find(textures.begin(), textures.end(), texture);
                if (found != textures.end())
                    return uint32_t(found - textures.begin());
                if (textures.size() == maxTextures)
                    Flush();
                textures.push_back(texture);
                return uint32_t(textures.size() - 1);
            }

            // Cut to the edge if there is one; answers the place behind it.
            static Record* Put(
                Record* out, const RectF& place, const RectF& part, Color color, uint32_t slot, const RectF* edge)
            {
                *out = { place, part, color, slot, {} };
                // The record is written first and cut in place. When nothing is left, the same
                // place is answered, and the next record overwrites it.
                return !edge || Clip(out->place, out->part, *edge) ? out + 1 : out;
            }

            // The texture with it; false when nothing is left.
            [[gnu::noinline]] static bool Clip(RectF& place, RectF& part, const RectF& to)
            {
                // Cuts one axis. Mirrored rectangles have a > b, so the ends are compared by min
                // and max. The texture is cut in proportion: 0 to 10 with texture 0 to 1, cut at
                // 4, begins at 0 + 1 * 4 / 10 = 0.4. A rectangle that only touches the edge is
                // outside, and an empty edge leaves nothing.
                const auto cut = [](float& a, float& b, float& textureA, float& textureB, float from, float end)
                {
                    if (from >= end || std::max(a, b) <= from || std::min(a, b) >= end)
                        return false;
                    const float ta = textureA, tb = textureB, length = b - a, start = a;
                    a = std::clamp(a, from, end);
                    b = std::clamp(b, from, end);
                    textureA = ta + (tb - ta) * (a - start) / length;
                    textureB = ta + (tb - ta) * (b - start) / length;
                    return true;
                };
                if (place.left >= to.left && place.top >= to.top && place.right <= to.right &&
                    place.bottom <= to.bottom && place.left <= place.right && place.top <= place.bottom)
                    return true;
                return cut(place.left, place.right, part.left, part.right, to.left, to.right) &&
                       cut(place.top, place.bottom, part.top, part.bottom, to.top, to.bottom);
            }

            void DrawScissored(gpu::Texture* texture, const CanvasVertex (&corners)[4])
            {
                if (clip.IsEmpty())
                    return;
                // Sent alone: neither what was gathered before nor what follows may be cut by the
                // scissor. `hasClip` is off meanwhile, or DrawQuad would come back here without
                // end.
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
                // The box moves with a shadow or outline, so that these are cut as the text is.
                // With a clip as well, the overlap counts: box 11 to 51 and clip 0 to 40 leave 11
                // to 40. Text that fits its box, or may leave it, is cut by the clip alone.
                RectF edge;
                if (!inside)
                    edge = Rect{ box.left + moved.x, box.top + moved.y, box.right + moved.x, box.bottom + moved.y };
                if (hasClip)
                    edge = inside ? RectF(clip)
                                  : RectF{ std::max(edge.left, float(clip.left)), std::max(edge.top, float(clip.top)),
                                        std::min(edge.right, float(clip.right)),
                                        std::min(edge.bottom, float(clip.bottom)) };
                const RectF* const cut = hasClip || !inside ? &edge : nullptr;

                SetUpright(true);
                Record* out = Room(layout.glyphs.size());
                uint32_t slot = 0;
                int32_t page = -1;
                for (const auto& line : layout.lines)
                {
                    const int32_t x = corner.x + moved.x + LineOffset(line, box, format), y = corner.y + moved.y;
                    const PlacedGlyph* glyph = layout.glyphs.data() + line.firstGlyph;
                    for (const PlacedGlyph* const end = glyph + line.glyphCount; glyph != end; glyph++)
                    {
                        if (glyph->page != page)
                        {
                            // SlotOf may flush, and Flush sends only what lies before `next`. The
                            // room is still enough afterwards, as writing goes on there or at the
                            // front.
                            next = out;
                            page = glyph->page;
                            slot = SlotOf(GlyphTexture(page), glyphSlot);
                            out = next; // all may have been sent
                        }
                        constexpr float scale = 1.0f / kGlyphPageSize;
                        // Whole pixels and glyphs in their own size: each texel falls on one
                        // pixel, so the linear filter does not blur them.
                        const float left = float(x + glyph->x), top = float(y + glyph->y);
                        const float width = float(glyph->width), height = float(glyph->height);
                        const float u = float(glyph->u) * scale, v = float(glyph->v) * scale;
                        out = Put(out, { left, top, left + width, top + height },
                            { u, v, u + width * scale, v + height * scale }, color, slot, cut);
                    }
                }
                next = out;
            }

            gpu::Texture* GlyphTexture(int32_t page)
            {
                if (glyphTextures.size() <= size_t(page))
                    AddGlyphTextures(page);
                return glyphTextures[size_t(page)].get();
            }

            [[gnu::noinline]] void AddGlyphTextures(int32_t last)
            {
                while (glyphTextures.size() <= size_t(last))
                    glyphTextures.push_back(
                        std::make_unique<gpu::Texture>(kGlyphPageSize, kGlyphPageSize, PixelFormat::R8));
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
                // Rounds up to 1, 2, 4 or 8 textures: three take the program for four. Each
                // program is made when first needed and then kept.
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
                // Vertex 9 is corner 1 of record 2, which starts at element 6. `end` chooses the
                // right edge for corners 1 and 2 and the bottom for 2 and 3, so this one is right
                // top. y is turned round, since the device counts upwards. The colour's bytes are
                // alpha, red, green and blue from the highest down. `tint` is blended between the
                // corners, while `slot` is flat and stays a whole number.
                program = std::make_unique<gpu::Program>(gpu::ProgramText{
                    "uniform usamplerBuffer records;\n"
                    "uniform vec2 scale;\n"
                    "out vec2 place;\n"
                    "flat out int slot;\n"
                    "out vec4 tint;\n"
                    "void main()\n"
                    "{\n"
                    "    int record = (gl_VertexID >> 2) * 3, corner = gl_VertexID & 3;\n"
                    "    vec4 target = uintBitsToFloat(texelFetch(records, record));\n"
                    "    vec4 part = uintBitsToFloat(texelFetch(records, record + 1));\n"
                    "    uvec4 look = texelFetch(records, record + 2);\n"
                    "    bvec2 end = bvec2(corner == 1 || corner == 2, corner >= 2);\n"
                    "    vec2 point = mix(target.xy, target.zw, end);\n"
                    "    gl_Position = vec4(point.x * scale.x - 1.0, 1.0 - point.y * scale.y, 0.0, 1.0);\n"
                    "    place = mix(part.xy, part.zw, end);\n"
                    "    slot = int(look.y);\n"
                    "    tint = vec4((uvec4(look.x) >> uvec4(16u, 8u, 0u, 24u)) & 0xFFu) / 255.0;\n"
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
                program->SetTextureUnit("records", gpu::kElementsUnit);
                for (int i = 0; i < 1 << power; i++)
                    program->SetTextureUnit(Format("picture%d", i), i);
                return *program;
            }

            std::vector<Record> records{ 1024 }; // those before `next` count: it never shrinks
            // Must be declared behind `records`, as it is initialised from its data.
            Record* next = records.data();
            bool isUpright = true; // all of them; else four are one quad
            std::vector<gpu::Texture*> textures;
            uint32_t imageSlot = 0, glyphSlot = 0;
            std::vector<std::unique_ptr<gpu::Texture>> glyphTextures;
            std::unique_ptr<gpu::Program> programs[4];
            const size_t maxTextures = gpu::PaintsInSoftware() ? 2 : kMaxTextures;
            gpu::Buffer indexBuffer{ gpu::BufferKind::Index };
            gpu::StreamBuffer recordRing{ gpu::BufferKind::Vertex, 1 << 20 };
            gpu::VertexInput vertexInput;
            gpu::Target* target = nullptr;
            // `clip` counts only with `hasClip`; `scissor` is set only while DrawScissored runs.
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

        [[gnu::noinline]] Canvas& MakeDeviceCanvas() { return *(deviceCanvas = new GpuCanvas); }
    }

    // A canvas given to SetCanvas goes first. The device's is made at the first call that finds
    // the device running, as its buffers need one. Callers before that get the silent one, so a
    // reference kept from then goes on drawing nothing.
    Canvas& GetCanvas()
    {
        static SilentCanvas silent;
        return chosen ? *chosen : !gpu::IsRunning() ? silent : deviceCanvas ? *deviceCanvas : MakeDeviceCanvas();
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

    // Keeps the left top and right bottom corners and the first colour; quads that are slanted or
    // shaded lose the rest. FillRect arrives here too, with a null texture.
    void RecordingCanvas::DrawQuad(gpu::Texture* texture, const CanvasVertex (&corners)[4])
    {
        calls.push_back({ Call::Kind::Quad, { corners[0].x, corners[0].y, corners[2].x, corners[2].y },
            corners[0].color, texture });
    }

    // One call for the whole chain, with its first and last point as the area: right may be less
    // than left, and bends between them do not show.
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

    // Looks within one call at a time: text drawn in two pieces is not found as a whole. An empty
    // part is found as soon as there is any call.
    bool RecordingCanvas::HasText(std::u16string_view part) const
    {
        return std::any_of(
            calls.begin(), calls.end(), [&](const Call& call) { return call.text.find(part) != part.npos; });
    }
}
