/*
 * Builds a scene node that shows a text as textured quads, with emoticon models set between them.
 * The constructor walks the text once, moving a pen in unscaled font units with y downwards, and
 * gathers a quad for a glyph that has a page. The total size is known after that walk; it gives
 * the bound and the shift that the flags ask for. Then the quads are grouped by glyph page and
 * each group becomes one mesh under the node. Scaling and the flip to an upward y happen where
 * vertices and emoticon places are written.
 */
#include "present/KZ3DFontString.h"

#include "core/Format.h"
#include "game/common/ColourMarks.h"
#include "platform/TextWitness.h"
#include "present/IFreeTypeResourceManager.h"
#include "present/SceneHelpers.h"
#include "scenegraph/NiColor.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiStream.h"
#include "scenegraph/NiVertexColorProperty.h"

#include <algorithm>
#include <string_view>
#include <vector>

namespace
{
    // Offset and width shrink by it as well, so a character keeps its proportions to its advance:
    // 10 units become 9. Heights are left alone.
    constexpr float kTightness = 0.9f; // of a character's advance
    constexpr size_t kEmoticonTag = 6; // {E105}

    // Holds the address of the glyph that the font manager returned, so that glyph must stay where
    // it is until the meshes are built.
    struct Quad
    {
        float left, top, right, bottom; // in the text, downwards
        const GlyphInfo* glyph;
        NiColorA colour;
    };

    // The top byte of the packed value is alpha, followed by red, green and blue: 0xFFFF8000
    // becomes 1, 0.5, 0 with alpha 1.
    NiColorA ToParts(Color colour)
    {
        const auto part = [&](int shift) { return float(colour >> shift & 0xFF) / 255; };
        return { part(16), part(8), part(0), part(24) };
    }

    // Looks at the start of the text and returns 0 to 999, or -1 when no complete tag stands
    // there. "{E105}" gives 1 * 100 + 0 * 10 + 5 = 105.
    int32_t EmoticonAt(std::u16string_view text)
    {
        const auto digit = [&](size_t i) { return text[i] >= u'0' && text[i] <= u'9'; };
        // The length has to be tested first, as the other tests index the text unchecked.
        if (text.size() < kEmoticonTag || text[0] != u'{' || text[1] != u'E' || text[5] != u'}' || !digit(2) ||
            !digit(3) || !digit(4))
            return -1;
        return (text[2] - u'0') * 100 + (text[3] - u'0') * 10 + text[4] - u'0';
    }

    // Each character twice: a black one a little right and down, and the coloured one over it.
    NiPointer<NiMesh> BuildTextMesh(const std::vector<const Quad*>& quads, float scale, const NiBound& bound)
    {
        const auto vertices = uint32_t(quads.size() * 8);
        NiPointer<NiMesh> mesh = new NiMesh;
        mesh->SetName("textPnl");
        mesh->SetStream(NiSemantic::Position, NiDataFormat::Float3, vertices);
        mesh->SetStream(NiSemantic::Color, NiDataFormat::Float4, vertices);
        mesh->SetStream(NiSemantic::TexCoord, NiDataFormat::Float2, vertices);
        const auto places = mesh->Write<NiPoint3>(NiSemantic::Position);
        const auto colours = mesh->Write<NiColorA>(NiSemantic::Color);
        const auto textures = mesh->Write<NiPoint2>(NiSemantic::TexCoord);
        std::vector<uint16_t> indices;
        size_t at = 0;
        // All black quads go in before the first coloured one. They share one depth, so the order
        // of the indices keeps a neighbour's shadow from covering a character.
        for (const bool isText : { false, true })
            for (const auto* quad : quads)
            {
                // Corners run left top, left bottom, right top, right bottom, so the two triangles
                // share the edge 1-2 and have the same winding.
                for (const uint16_t corner : { 0, 1, 2, 2, 1, 3 })
                    indices.push_back(uint16_t(at + corner));
                // It is the coloured quad that moves, by one unscaled unit to the left and up; the
                // black one stays on the measured place.
                const float moved = isText ? scale : 0;
                for (size_t corner = 0; corner < 4; corner++, at++)
                {
                    const bool right = corner >= 2, bottom = corner % 2;
                    places[at] = { (right ? quad->right : quad->left) * scale - moved,
                        -(bottom ? quad->bottom : quad->top) * scale + moved, 0 };
                    colours[at] = isText ? quad->colour : NiColorA(0, 0, 0, 1);
                    textures[at] = { right ? quad->glyph->right : quad->glyph->left,
                        bottom ? quad->glyph->bottom : quad->glyph->top };
                }
            }
        mesh->SetIndices(indices);
        mesh->SetModelBound(bound);
        // The first quad can speak for the others because the caller passes quads of a single
        // page, and at least one.
        ApplyPictureLook(*mesh, quads[0]->glyph->page);
        // As emissive colour the text keeps its brightness whatever light falls on it. The mesh
        // must carry the property by now.
        mesh->GetProperty<NiVertexColorProperty>()->SetSource(NiVertexColorProperty::Source::Emissive);
        return mesh;
    }

    // Returns null when the file cannot be loaded or holds no such object. The number is written
    // without leading zeros, so {E005} loads Emo5.nif.
    NiPointer<NiAVObject> LoadEmoticon(int32_t number, const NiPoint3& place, float scale)
    {
        NiStream stream;
        if (!stream.Load(Format(u".\\LANG\\ALL\\EMO\\Emo%d.nif", number)))
            return nullptr;
        NiPointer<NiAVObject> model = stream.GetFirst<NiAVObject>();
        if (model)
        {
            model->SetScale(scale);
            // Turns the model's z axis onto the text's y axis, so that a model made with z up
            // stands upright in the text.
            model->SetRotate(NiMatrix3::FromColumns({ 1, 0, 0 }, { 0, 0, -1 }, { 0, 1, 0 }));
            model->SetTranslate(place);
        }
        return model;
    }
}

KZ3DFontString::KZ3DFontString(IFreeTypeResourceManager* fonts, int32_t, const char16_t* text, uint32_t size,
    const NiColorA* colour, int32_t flags)
    : node(new NiNode)
{
    // The floor of 1 keeps the division valid without fonts or with a zero line height. A size of
    // 16 and a line of 20 give a scale of 0.8, and lineHeight comes out as the size again.
    const float line = std::max(fonts ? fonts->GetLineHeight() : 0.0f, 1.0f), scale = float(size) / line;
    // Without text or fonts the walk is skipped, so fonts is not touched below; the result is an
    // empty node of width 0 and one line's height.
    std::u16string_view rest(text && fonts ? text : u"");
    std::vector<Quad> quads;
    quads.reserve(rest.size());
    const NiColorA usual = colour ? *colour : NiColorA(1, 1, 1);
    NiColorA current = usual;
    float x = 0, y = 0, widest = 0;
    int32_t lines = 1;
    while (!rest.empty())
    {
        const char16_t character = rest[0];
        if (character == u'\r' || character == u'\n')
        {
            // Two different break characters in a row are one line break, two equal ones are two:
            // "\r\n" adds one line, "\n\n" adds two.
            const bool pair = rest.size() > 1 && rest[1] != character && (rest[1] == u'\r' || rest[1] == u'\n');
            rest.remove_prefix(pair ? 2 : 1);
            widest = std::max(widest, x);
            x = 0;
            y += line;
            lines++;
            continue;
        }
        if (const int32_t number = EmoticonAt(rest); number >= 0)
        {
            // The model is centred in a square of one line height. If it cannot be loaded the pen
            // still moves on, and a gap remains.
            if (const auto model = LoadEmoticon(number, { (x + line / 2) * scale, -(y + line / 2) * scale, 0 }, scale))
                node->AttachChild(model);
            x += line;
            rest.remove_prefix(kEmoticonTag);
            continue;
        }
        if (const ColourMark mark = ReadColourMark(rest); mark.length)
        {
            // A mark without a colour goes back to the colour the text began with. Marks take up
            // no width.
            current = mark.colour ? ToParts(*mark.colour) : usual;
            rest.remove_prefix(mark.length);
            continue;
        }
        const auto& glyph = fonts->GetGlyph(character);
        const float begin = x + glyph.offset * kTightness;
        // A glyph without a page gets no quad, yet its advance still counts.
        if (glyph.page)
            quads.push_back({ begin, y, begin + glyph.width * kTightness, y + line, &glyph, current });
        x += glyph.advance * kTightness;
        rest.remove_prefix(1);
    }

    // The last line has no break after it, so its width is compared here.
    width = scale * std::max(widest, x);
    height = scale * float(lines) * line;
    lineHeight = scale * line;
    // The text spans 0 to width and 0 down to -height, and the node is later moved by the negative
    // offset. For one line of height 16, kCentredUp puts it from 8 to -8; without the flag it
    // stands on y = 0 and reaches up to 16.
    const NiPoint3 offset{ flags & kCentredAcross ? width / 2 : 0, flags & kCentredUp ? -height / 2 : -lineHeight, 0 };
    const NiBound bound{ offset, std::sqrt(width * width + height * height) / 2 };

    // One mesh for each glyph page.
    std::vector<const Quad*> left;
    // These point into quads, which must not grow any more.
    for (const auto& quad : quads)
        left.push_back(&quad);
    while (!left.empty())
    {
        const NiTexture* page = left[0]->glyph->page;
        // Moves the quads of the first one's page to the front and keeps their order. With pages
        // A, B, A the first mesh takes quads 1 and 3, the next takes quad 2. At least one quad
        // leaves per round, so the loop ends.
        const auto others =
            std::stable_partition(left.begin(), left.end(), [&](auto* quad) { return quad->glyph->page == page; });
        const std::vector<const Quad*> together(left.begin(), others);
        const auto mesh = BuildTextMesh(together, scale, bound);
        mesh->ApplyMaterial(NiFixedString(fonts->GetMaterialName()));
        node->AttachChild(mesh);
        left.erase(left.begin(), others);
    }
    if (platform::textWitness && text)
        platform::textWitness(TakeColourMarks(text));
    node->SetTranslate(-offset.x, -offset.y, 0);
    // After the children are attached and the node is placed, transforms, properties and effects
    // have to be carried down to them.
    node->Update(0);
    node->UpdateProperties();
    node->UpdateEffects();
}

// Defined here because the header merely declares NiNode, and releasing the pointer needs the full
// type.
KZ3DFontString::~KZ3DFontString() = default;
