/*
 * Holds the list of tile sets, hands out their textures by count, and works out where tiles and
 * edge masks lie in their textures. Load comes first: it fills the list that every lookup by id
 * searches, and it must be done before other threads ask for textures. A set's own texture is read
 * at its first LoadSetTexture and dropped at the last release. The lock covers the textures and
 * their counts. The quad functions are static and need nothing loaded.
 */
#include "engine/scene/NTerrainTileTextures.h"

#include "base/ReadTable.h"
#include "core/Format.h"
#include "core/Log.h"
#include "core/Random.h"
#include "core/Utf.h"
#include "platform/File.h"

#include <algorithm>

static constexpr float kTextureSize = 1024;

// Texels are met in their middle.
static NTerrainTileTextures::Quad MakeQuad(int32_t left, int32_t top, int32_t right, int32_t bottom)
{
    // Half a texel is added to reach the middle: texel 129 lies at 129.5 / 1024, about 0.1265.
    const auto place = [](int32_t texel) { return (float(texel) + 0.5f) / kTextureSize; };
    const float u0 = place(left), v0 = place(top), u1 = place(right), v1 = place(bottom);
    return { { { u0, v0 }, { u0, v1 }, { u1, v0 }, { u1, v1 } } };
}

std::u16string NTerrainTileTextures::GetFile(std::u16string_view name, std::u16string_view extension) const
{
    // The name serves twice, as folder and as file: "EdgePattern" with ".dds" gives
    // folder\EdgePattern\EdgePattern.dds.
    return Format(u"%s\\%s\\%s%s", folder, name, name, extension);
}

bool NTerrainTileTextures::Load(const char* path)
{
    folder = ToUtf16(path);
    const bool hasSets = LoadSetList();
    // The masks are loaded even when the sets failed, so that one run logs both reasons.
    return LoadEdgePattern() && hasSets;
}

bool NTerrainTileTextures::LoadSetList()
{
    sets.clear();
    int16_t id = 0;
    char16_t name[64] = {};
    ReadSection(
        folder + u"\\SetList.ndt", nullptr, u"TileName",
        [&] {
            sets.push_back({ id, name, {}, {}, 0 });
        },
        id, name);

    for (TileSet& set : sets)
    {
        int32_t tile = -1;
        ReadSection(
            GetFile(set.name, u".ndt"), nullptr, u"Data",
            [&] {
                set.tiles.push_back({ tile, name });
            },
            tile, name);
    }
    if (sets.empty())
        LogError("%s\\SetList.ndt: no terrain tiles", folder);
    // Only an empty list is a failure: a set whose own table cannot be read stays, without tiles.
    return !sets.empty();
}

// The masks are the picture's alpha: a picture of that alone takes a quarter of the room.
static NiPointer<NiSourceTexture> LoadMasks(std::u16string_view path)
{
    if (!platform::FileExists(path))
        return nullptr;
    const platform::Image picture = platform::LoadImage(path);
    if (picture.IsEmpty())
        return nullptr;
    platform::Image masks(picture.width, picture.height, platform::PixelFormat::R8);
    masks.levels = picture.levels;
    // Four bytes a texel, alpha last: bytes 3, 7, 11 and so on are kept. The size comes from the
    // buffer rather than from width times height, so that smaller levels stored in it come along.
    masks.pixels.resize(picture.pixels.size() / 4);
    for (size_t i = 0; i < masks.pixels.size(); i++)
        masks.pixels[i] = picture.pixels[i * 4 + 3];
    return new NiSourceTexture(std::move(masks), true);
}

bool NTerrainTileTextures::LoadEdgePattern()
{
    int32_t id = 0;
    const std::u16string table = GetFile(u"EdgePattern", u".ndt"), texture = GetFile(u"EdgePattern", u".dds");
    if (!ReadSection(
            table, nullptr, u"Data", [] {}, id))
    {
        LogError("%s: the table of terrain masks is missing", table);
        return false;
    }
    edgePattern = LoadMasks(texture);
    if (!edgePattern)
        LogError("%s: the terrain masks are missing", texture);
    return edgePattern != nullptr;
}

NTerrainTileTextures::TileSet* NTerrainTileTextures::Find(int16_t id)
{
    const auto found = std::find_if(sets.begin(), sets.end(), [&](const TileSet& set) { return set.id == id; });
    return found == sets.end() ? nullptr : &*found;
}

bool NTerrainTileTextures::LoadSetTexture(int16_t id)
{
    TileSet* set = Find(id);
    if (!set)
        return false;
    const std::lock_guard guard(lock);
    if (!set->texture)
        set->texture = NiSourceTexture::Create(GetFile(set->name, u".dds"));
    if (!set->texture)
        return false;
    // Counted only once there is a texture: a failed load wants no release, and the next call
    // tries again.
    set->uses++;
    return true;
}

int32_t NTerrainTileTextures::LoadAllSetTextures()
{
    // The lock is left to LoadSetTexture, as taking it here too would lock the mutex twice. Each
    // set counted in the answer has gained one use.
    return int32_t(std::count_if(sets.begin(), sets.end(), [&](const TileSet& set) { return LoadSetTexture(set.id); }));
}

void NTerrainTileTextures::ReleaseSetTexture(int16_t id)
{
    const std::lock_guard guard(lock);
    TileSet* set = Find(id);
    // After two loads the first release leaves one use and the second drops the texture. Without a
    // texture the count is not touched, so a surplus release cannot take it below zero.
    if (set && set->texture && --set->uses <= 0)
    {
        set->texture = nullptr;
        set->uses = 0;
    }
}

NiPointer<NiSourceTexture> NTerrainTileTextures::GetSetTexture(int16_t id)
{
    const std::lock_guard guard(lock);
    TileSet* set = Find(id);
    return set ? set->texture : nullptr;
}

bool NTerrainTileTextures::GetTileQuad(int32_t tile, Quad& out)
{
    if (tile < 0 || tile >= kTiles)
        return false;
    const int32_t picture = Random() % 4; // a tile is 256 texels wide and has four pictures of 128
    // Tile 6 with picture 3 starts at 2 * 256 + 128 = 640 across and 256 + 128 = 384 down. The
    // quad then runs from 641 to 766 and from 385 to 510, a texel inside the picture, so that
    // filtering does not mix in its neighbour.
    const int32_t left = tile % 4 * 256 + picture % 2 * 128, top = tile / 4 * 256 + picture / 2 * 128;
    out = MakeQuad(left + 1, top + 1, left + 126, top + 126);
    return true;
}

bool NTerrainTileTextures::GetEdgeQuad(int32_t variant, int32_t shape, Quad& out)
{
    static constexpr struct
    {
        int8_t row, column;
    } kPlaces[kEdgeShapes] = { { 3, 2 }, { 1, 1 }, { 0, 1 }, { 2, 3 }, { 1, 0 }, { 2, 0 }, { 3, 0 }, { 0, 2 }, { 0, 0 },
        { 3, 1 }, { 2, 1 }, { 1, 2 }, { 2, 2 }, { 0, 3 }, { 1, 3 } };
    if (shape < 0 || shape >= kEdgeShapes)
        return false;
    // An unknown variant falls back to the first, while an unknown shape fails and leaves the quad
    // as it was.
    if (variant < 0 || variant > 3)
        variant = 0;
    // Each variant fills a quarter of 512 texels, cut into 4 x 4 places of 128. Variant 3 with
    // shape 0, at row 3 and column 2, starts at 768 across and 896 down.
    const int32_t left = variant % 2 * 512 + kPlaces[shape].column * 128;
    const int32_t top = variant / 2 * 512 + kPlaces[shape].row * 128;
    out = MakeQuad(left + 1, top + 1, left + 126, top + 126);
    return true;
}

const NTerrainTileTextures::Quad& NTerrainTileTextures::GetFillQuad()
{
    static const Quad quad = MakeQuad(2 * 128 + 30, 3 * 128 + 30, 2 * 128 + 97, 3 * 128 + 97);
    return quad;
}

const NTerrainTileTextures::Quad& NTerrainTileTextures::GetWholeQuad()
{
    // Row 3, column 3 is the one place that no edge shape uses. Staying 30 texels inside it keeps
    // the neighbouring masks out.
    static const Quad quad = MakeQuad(3 * 128 + 30, 3 * 128 + 30, 3 * 128 + 97, 3 * 128 + 97);
    return quad;
}

const NTerrainTileTextures::Quad& NTerrainTileTextures::GetEmptyQuad()
{
    static const Quad quad = MakeQuad(1021, 1021, 1023, 1023);
    return quad;
}
