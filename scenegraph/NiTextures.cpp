/*
 * Finds, loads, shares and streams textures, and builds the targets that are drawn into. A texture
 * read from a model looks for its file with FindTextureWithSharedFallback and gets the picture
 * from LoadPicture, which gives users of one file the same picture. Pixels stored in the model
 * itself wait as NiPixelData until OnLoaded turns them into an image. The quality folder and the
 * table of pictures are shared between threads, each under its own lock. The rest covers texture
 * maps: their transforms, samplers and place in the file.
 */
#include "core/Utf.h"
#include "platform/File.h"
#include "scenegraph/NiArchive.h"
#include "scenegraph/NiPixelData.h"
#include "scenegraph/NiRenderTargetGroup.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiStream.h"
#include "scenegraph/NiTexturePalette.h"
#include "scenegraph/NiTexturingProperty.h"

#include <algorithm>
#include <cmath>
#include <mutex>

// FindKind knows a kind through such a line; without it the reader would skip blocks of this kind.
NI_STREAMABLE(NiSourceTexture);
NI_STREAMABLE(NiPixelData);
NI_STREAMABLE(NiPersistentSrcTextureRendererData);
NI_STREAMABLE(NiTexturingProperty);

using platform::Image;
using platform::PixelFormat;

// Makes the key under which one file is known, however its path is spelled: "NModel/Wood.DDS"
// becomes "nmodel\wood.dds". Only the letters A to Z are folded.
static std::u16string FoldPath(std::u16string_view path)
{
    std::u16string key(path);
    for (char16_t& c : key)
        c = c == '/' ? '\\' : c >= 'A' && c <= 'Z' ? char16_t(c + 32) : c;
    return key;
}

// --- Where textures lie ---

static std::mutex folderLock;
static std::u16string qualityFolder; // guarded: loaders read while the options change it

// Null means no quality folder. Textures that are already loaded stay as they are.
void SetTextureQualityFolder(const char* name)
{
    std::lock_guard guard(folderLock);
    qualityFolder = ToUtf16(name ? name : "");
}

// Returns a path relative to folder. The name as stored is tried first, then without its
// directories, then as .dds; each of them beside the model and in two shared folders, and there in
// the quality folder, in DefaultTexture and directly.
std::u16string FindTextureWithSharedFallback(const std::u16string& folder, const std::u16string& file)
{
    std::u16string quality;
    {
        // Copies the name, so that the lock is not held during the many file checks below.
        std::lock_guard guard(folderLock);
        quality = qualityFolder;
    }
    // A model may name the picture that its maker painted, where it lay on his disk.
    const std::u16string bare = file.substr(file.find_last_of(u"\\/") + 1),
                         packed = bare.substr(0, bare.find_last_of(u'.')) + u".dds";
    for (const std::u16string& wanted : { file, bare, packed })
        for (const char16_t* shared : { u"", u"..\\sharedTexture\\", u"..\\..\\sharedTexture\\" })
        {
            const std::u16string candidate = shared + wanted;
            const size_t name = candidate.find_last_of(u"\\/") + 1;
            for (const std::u16string& subfolder : { quality, std::u16string(u"DefaultTexture"), std::u16string() })
            {
                // The subfolder goes between the directories and the name:
                // "..\sharedTexture\wood.dds" with "Low" becomes "..\sharedTexture\Low\wood.dds".
                const std::u16string found =
                    subfolder.empty() ? candidate
                                      : candidate.substr(0, name) + subfolder + u'\\' + candidate.substr(name);
                if (platform::FileExists(folder + found))
                    return found;
            }
        }
    // Nothing was found; the caller gets its own name back, and loading that then fails in the
    // usual way.
    return file;
}

// --- NiSourceTexture ---

// Pictures by file, for as long as someone draws with them. Several loaders may want the same one at once: one of them
// reads it, the others wait.
struct SharedPicture
{
    // Held by the loader that reads the file; the others wait on it and then find the texture.
    std::mutex reading;
    // Weak, so the table does not keep a picture alive once its last user is gone.
    std::weak_ptr<platform::gpu::Texture> texture;
};
// Guards the table alone and is released before a file is read, so loaders of different files do
// not hold each other up.
static std::mutex pictureLock;
static std::unordered_map<std::u16string, std::shared_ptr<SharedPicture>> pictures;

static std::shared_ptr<platform::gpu::Texture> LoadPicture(std::u16string_view path)
{
    std::shared_ptr<SharedPicture> shared;
    {
        std::lock_guard guard(pictureLock);
        auto& known = pictures[FoldPath(path)];
        const bool isNew = !known;
        if (isNew)
            known = std::make_shared<SharedPicture>();
        // This second owner protects the entry: the clean-up below removes only those that the
        // table alone holds.
        shared = known;
        // Old entries are cleared out when a new file comes in, so the table does not grow without
        // end. A use count of 1 shows that no loader is working with the entry.
        if (isNew)
            std::erase_if(pictures,
                [](const auto& entry) { return entry.second.use_count() == 1 && entry.second->texture.expired(); });
    }
    std::lock_guard guard(shared->reading);
    // Asked under the lock, since another loader may have finished the same file while this one
    // waited.
    if (auto texture = shared->texture.lock())
        return texture;
    // A failure is not remembered: the entry stays without a texture and the next call tries
    // again.
    if (!platform::FileExists(path))
        return nullptr;
    Image image = platform::LoadImage(path, platform::ImageBlocks::Keep);
    if (image.IsEmpty())
        return nullptr;
    auto texture = std::make_shared<platform::gpu::Texture>(std::move(image), true);
    shared->texture = texture;
    return texture;
}

NiSourceTexture::NiSourceTexture() = default;

NiSourceTexture::~NiSourceTexture() = default;

NiSourceTexture::NiSourceTexture(Image picture, bool withLevels) { SetPicture(std::move(picture), withLevels); }

void NiSourceTexture::SetPicture(Image picture, bool withLevels)
{
    // The picture no longer comes from a file, and an empty path sends ReadPixels to the texture
    // instead.
    path.clear();
    texture = picture.IsEmpty() ? nullptr : std::make_shared<platform::gpu::Texture>(std::move(picture), withLevels);
}

// Null when the file cannot be loaded; the half-made object is then freed by its pointer.
NiPointer<NiSourceTexture> NiSourceTexture::Create(std::u16string_view path)
{
    NiPointer<NiSourceTexture> texture = new NiSourceTexture;
    texture->SetFilename(path);
    return texture->Load(path) ? texture : nullptr;
}

bool NiSourceTexture::Load(std::u16string_view file)
{
    // The file that was really asked for, while filename keeps the name as the model stores it. It
    // is set even when loading fails.
    path = file;
    texture = LoadPicture(file);
    return texture != nullptr;
}

Image NiSourceTexture::ReadPixels() const
{
    if (!path.empty())
        return platform::LoadImage(path);
    return texture ? texture->Read() : Image();
}

void NiSourceTexture::Stream(NiArchive& io)
{
    Super::Stream(io);
    // A texture without a file name but with a picture is the one case that counts as embedded;
    // with neither, it is written as external with an empty name.
    bool external = !filename.empty() || !texture;
    io(external);
    NiFixedString stored = ToUtf8(filename);
    NiPointer<NiPixelData> pixels;
    if (io.IsWriting() && !external)
        pixels = new NiPixelData(texture->Read());
    io(stored).Ref(pixels);
    // These fields have to be passed to stay in step with the layout; what is read into them goes
    // no further.
    uint32_t layout = 6, mipmaps = 2, alphaFormat = 3; // "as it comes"
    bool isStatic = true, directRender = true, persist = false;
    io(layout)(mipmaps)(alphaFormat)(isStatic)(directRender)(persist);
    // What follows sets up a texture that was just read, and must not work with values from a
    // failed read.
    if (!io.IsReading() || io.HasFailed())
        return;

    filename = ToUtf16(stored.View());
    // The block with the pixels may come later in the file, so the object can still be empty here.
    // It is kept until OnLoaded, when the blocks have been read.
    embedded = pixels;
    if (NiStream* stream = io.GetStream(); stream && external && !filename.empty())
    {
        const std::u16string folder = stream->GetFolder();
        Load(folder + FindTextureWithSharedFallback(folder, filename));
    }
}

// Uses the embedded pixels only if no file gave a picture, and then lets go of them to free the
// memory.
void NiSourceTexture::OnLoaded()
{
    Super::OnLoaded();
    if (embedded && !texture)
        SetPicture(embedded->ToImage());
    embedded = nullptr;
}

// --- NiTexturePalette ---

NiPointer<NiSourceTexture> NiTexturePalette::GetTexture(std::u16string_view path)
{
    // Held while the file loads, so a second caller for the same path waits and gets the same
    // texture.
    const std::lock_guard guard(lock);
    const auto [entry, isNew] = textures.try_emplace(FoldPath(path));
    // A missing file stays in the table as null and is not looked for again. Entries hold their
    // textures as long as the palette lives.
    if (isNew)
        entry->second = NiSourceTexture::Create(path);
    return entry->second;
}

// --- Pixels inside a model file ---

enum StoredLayout : uint32_t
{
    kRgb,
    kRgba,
    kPalette,
    // The value 3 is left out, so the block formats are 4, 5 and 6 and ToImage can test them as a
    // range.
    kDxt1 = 4,
    kDxt3,
    kDxt5,
};

// The part that both kinds of pixel block share; each Stream then adds its own size fields and
// calls StreamPixels.
void NiPixelData::StreamHead(NiArchive& io)
{
    uint32_t hint = 0, extra = ~0u, tiling = 0;
    uint8_t flags = 1;
    bool srgb = false;
    io(layout)(bitsPerPixel)(hint)(extra)(flags)(tiling)(srgb);
    for (uint32_t& channel : order)
    {
        uint32_t convention = 0;
        uint8_t bits = 8;
        bool isSigned = false;
        io(channel)(convention)(bits)(isSigned);
    }
    // Red, green and blue must each come up exactly once, or the plain order is used: { 0, 0, 1, 3
    // } becomes { 0, 1, 2, 3 }.
    for (const uint32_t colour : { 0u, 1u, 2u })
        if (std::ranges::count(order, colour) != 1)
            order = { 0, 1, 2, 3 };
    NiPointer<NiObject> palette;
    io.Ref(palette);
    uint32_t bytesPerPixel = bitsPerPixel / 8, count = uint32_t(levels.size());
    io(count)(bytesPerPixel);
    if (io.IsReading())
    {
        // Checked before the assign, which would otherwise make as many levels as a damaged count
        // asks for.
        if (count > 16)
            return io.Fail("a picture has too many levels");
        levels.assign(count, {});
    }
    for (Level& level : levels)
        io(level.width)(level.height)(level.offset);
}

void NiPixelData::Stream(NiArchive& io)
{
    StreamHead(io);
    uint32_t size = uint32_t(pixels.size()), faces = 1;
    io(size)(faces);
    StreamPixels(io, size, faces);
}

void NiPersistentSrcTextureRendererData::Stream(NiArchive& io)
{
    StreamHead(io);
    uint32_t size = uint32_t(pixels.size()), padding = 0, faces = 1, platform = 0;
    io(size)(padding)(faces)(platform);
    StreamPixels(io, size, faces);
}

void NiPixelData::StreamPixels(NiArchive& io, uint32_t size, uint32_t faces)
{
    if (io.IsReading())
    {
        // Size is also tested alone, because with 0 faces the product is 0 and would let it pass.
        // The product needs 64 bits: 0x80000000 times 2 would be 0 in 32.
        if (size > io.GetBytesLeft() || uint64_t(size) * faces > io.GetBytesLeft())
            return io.Fail("a picture is longer than its block");
        pixels.resize(size);
    }
    // Reads size bytes, not size times faces; what further faces hold stays unread, and the reader
    // goes on at the next block.
    io.Bytes(pixels.data(), pixels.size());
}

// Keeps the top level alone; smaller levels are not stored.
NiPixelData::NiPixelData(const Image& image)
{
    levels.push_back({ uint32_t(image.width), uint32_t(image.height), 0 });
    const auto top = image.Level(0);
    pixels.assign(top.begin(), top.end());
}

// Converts the top level. Block formats are copied as they are, RGB and RGBA become four bytes per
// pixel, and what does not fit these gives an empty image.
Image NiPixelData::ToImage() const
{
    static constexpr uint32_t kMaxSide = 16384;
    if (levels.empty() || levels[0].width > kMaxSide || levels[0].height > kMaxSide || !levels[0].width ||
        !levels[0].height)
        return {};
    const bool isBlocks = layout >= kDxt1 && layout <= kDxt5;
    const PixelFormat format = layout == kDxt1   ? PixelFormat::Bc1
                               : layout == kDxt3 ? PixelFormat::Bc2
                               : layout == kDxt5 ? PixelFormat::Bc3
                                                 : PixelFormat::Rgba8;
    const int32_t width = int32_t(levels[0].width), height = int32_t(levels[0].height);
    const size_t count = size_t(width) * size_t(height);
    // Bytes that the level must have: 64 by 64 pixels at 32 bits need 4096 times 4, which is
    // 16384.
    const size_t stored = isBlocks ? platform::ImageBytes(width, height, format) : count * (bitsPerPixel / 8);
    // The offset is compared first, so the subtraction cannot wrap. A depth below 8 bits makes
    // stored 0 and is turned down as well.
    if (levels[0].offset > pixels.size() || stored > pixels.size() - levels[0].offset || !stored)
        return {};
    const uint8_t* from = pixels.data() + levels[0].offset;
    Image image(width, height, format);
    // RGB may lie in 4 bytes, the last one unused; RGBA in 3 bytes is refused below.
    const size_t step = bitsPerPixel / 8, channels = layout == kRgba ? 4 : 3;
    if (isBlocks)
        std::copy_n(from, std::min(stored, image.pixels.size()), image.pixels.begin());
    else if (layout <= kRgba && (step == 4 || step == channels))
        for (size_t i = 0; i < count; i++)
        {
            uint8_t* const pixel = &image.pixels[i * 4];
            // Opaque unless the pixel has an alpha byte that overwrites it.
            pixel[3] = 255;
            // order tells which channel a stored byte holds: with { 2, 1, 0, 3 } byte 0 goes to
            // pixel[2]. The comparison also keeps wild values from writing outside the pixel.
            for (size_t byte = 0; byte < step; byte++)
                if (order[byte] < channels)
                    pixel[order[byte]] = from[i * step + byte];
        }
    else
        return {};
    return image;
}

// --- Targets ---

NiRenderedTexture::NiRenderedTexture(int32_t width, int32_t height, PixelFormat format)
    : texture(std::make_shared<platform::gpu::Texture>(width, height, format))
{
}

// Wraps the single texture as a span of one; null gives an empty span, for a target with depth
// alone.
NiPointer<NiRenderTargetGroup> NiRenderTargetGroup::Create(
    NiRenderedTexture* color, bool withDepth, NiRenderedTexture* depth)
{
    return color ? Create(std::span(&color, 1), withDepth, depth)
                 : Create(std::span<NiRenderedTexture* const>(), withDepth, depth);
}

NiPointer<NiRenderTargetGroup> NiRenderTargetGroup::Create(
    std::span<NiRenderedTexture* const> colors, bool withDepth, NiRenderedTexture* depth)
{
    // A target needs something to draw into. Past this point, no depth means that there is at
    // least one color, which the size below relies on.
    if (colors.empty() && !depth)
        return nullptr;
    NiPointer<NiRenderTargetGroup> group = new NiRenderTargetGroup;
    group->colors.assign(colors.begin(), colors.end());
    group->depth = depth;
    // A given depth texture wins over withDepth; a new one takes the size of the first color.
    if (withDepth && !depth)
        group->depth =
            new NiRenderedTexture(colors[0]->GetWidth(), colors[0]->GetHeight(), PixelFormat::Depth24Stencil8);
    std::vector<std::shared_ptr<platform::gpu::Texture>> textures;
    for (const auto& color : group->colors)
        textures.push_back(color->GetShared());
    group->target = std::make_unique<platform::gpu::Target>(
        std::move(textures), group->depth ? group->depth->GetShared() : nullptr);
    return group;
}

int32_t NiRenderTargetGroup::GetWidth() const { return target->Width(); }

int32_t NiRenderTargetGroup::GetHeight() const { return target->Height(); }

// --- NiTexturingProperty ---

void NiTextureTransform::GetMatrix(float (&out)[3][2]) const
{
    // All parts as matrices for column vectors; they are applied from right to left.
    struct Affine
    {
        float a, b, c, d, x, y; // u' = a u + b v + x, v' = c u + d v + y
        // The right-hand transform is applied first.
        Affine operator*(const Affine& o) const
        {
            return { a * o.a + b * o.c, a * o.b + b * o.d, c * o.a + d * o.c, c * o.b + d * o.d, a * o.x + b * o.y + x,
                c * o.x + d * o.y + y };
        }
    };
    const float cosine = std::cos(rotation), sine = std::sin(rotation);
    const Affine toCenter = { 1, 0, 0, 1, center.x, center.y }, back = { 1, 0, 0, 1, -center.x, -center.y },
                 turn = { cosine, -sine, sine, cosine, 0, 0 }, move = { 1, 0, 0, 1, translation.x, translation.y },
                 stretch = { scale.x, 0, 0, scale.y, 0, 0 }, flip = { 1, 0, 0, -1, 0, 1 };
    // Read from the right: Max moves the center to the origin, shifts, turns, scales and moves
    // back. With center 0.5, scale 2 and nothing else, u = 1 goes to 0.5, 1 and then 1.5. The last
    // case also flips, which turns v into 1 - v.
    const Affine all = method == Method::Maya  ? toCenter * turn * back * move * stretch
                       : method == Method::Max ? toCenter * stretch * turn * move * back
                                               : toCenter * turn * back * flip * move * stretch;
    // Stored transposed, for a row vector (u, v, 1) on the left: the third row is the shift.
    const float rows[3][2] = { { all.a, all.c }, { all.b, all.d }, { all.x, all.y } };
    std::copy_n(&rows[0][0], 6, &out[0][0]);
}

platform::gpu::Sampler NiTextureMap::GetSampler() const
{
    using platform::gpu::Wrap;
    // Indexed by the filter's value, so the entries must keep the order of NiTextureMap::Filter,
    // and a new value needs an entry.
    static constexpr platform::gpu::Filter kFilters[] = { platform::gpu::Filter::Nearest, platform::gpu::Filter::Linear,
        platform::gpu::Filter::LinearMipLinear, platform::gpu::Filter::NearestMipNearest,
        platform::gpu::Filter::LinearMipLinear, platform::gpu::Filter::LinearMipNearest,
        platform::gpu::Filter::LinearMipLinear };
    platform::gpu::Sampler sampler;
    sampler.filter = kFilters[size_t(filter)];
    // Bit 1 repeats along u and bit 0 along v: 2 repeats u and clamps v, 3 repeats both.
    sampler.wrapU = uint8_t(clamp) & 2 ? Wrap::Repeat : Wrap::Clamp;
    sampler.wrapV = uint8_t(clamp) & 1 ? Wrap::Repeat : Wrap::Clamp;
    return sampler;
}

void NiTexturingProperty::SetShaderMap(size_t index, const NiTextureMap& map)
{
    if (index >= kMaxShaderMaps)
        return;
    // Setting map 3 of an empty list also makes 0 to 2, as maps without a texture. An index from
    // kMaxShaderMaps on is ignored.
    if (index >= shaderMaps.size())
        shaderMaps.resize(index + 1);
    shaderMaps[index] = map;
}

static void StreamMap(NiArchive& io, NiTextureMap& map)
{
    NiPointer<NiSourceTexture> texture = NiCast<NiSourceTexture>(map.texture);
    io.Ref(texture);
    // Only reading may change the map: when writing, a texture of another kind is null after the
    // cast and would be lost.
    if (io.IsReading())
        map.texture = texture;
    // Packs three values into 16 bits: 0x3201 is coordinate set 1, filter 2 and clamp 3.
    io.Flags()
        .Enum(map.coordinateSet, 0, 8, uint8_t(7))
        .Enum(map.filter, 8, 4, NiTextureMap::Filter::Anisotropic)
        .Enum(map.clamp, 12, 4, NiTextureMap::Clamp::WrapBoth);
    uint16_t anisotropy = 0;
    io(anisotropy)(map.hasTransform);
    // The fields below exist in the file only if the flag is set, so reading them regardless would
    // shift what follows.
    if (!map.hasTransform)
        return;
    NiTextureTransform& transform = map.transform;
    io(transform.translation)(transform.scale)(transform.rotation);
    io.Enum<uint32_t>(transform.method, NiTextureTransform::Method::MayaFlipped);
    io(transform.center);
}

void NiTexturingProperty::Stream(NiArchive& io)
{
    Super::Stream(io);
    bool multitexture = false;
    uint8_t decals = 0;
    // Counted anew for writing; a count that is read is not used.
    for (size_t slot = Decal0; slot < maps.size(); slot++)
        decals += maps[slot].texture != nullptr;
    io.Flags().Bit(multitexture, 0).Enum(apply, 1, 3, Apply::Modulate).Enum(decals, 4, 8, uint8_t(255));

    uint32_t count = uint32_t(maps.size()); // files end with the last slot that is used
    // With slots 0 and 4 in use the count is 5, and the empty ones between are written as a single
    // flag each.
    while (io.IsWriting() && count > 0 && !maps[count - 1].texture)
        count--;
    io(count);
    if (io.IsReading())
        maps.clear();
    for (uint32_t i = 0; i < count && !io.HasFailed(); i++)
    {
        bool has = i < maps.size() && maps[i].texture;
        io(has);
        if (!has)
            continue;
        // A slot past the known ones is still read, into a map that is thrown away, so the next
        // one starts at the right place.
        NiTextureMap unknown;
        NiTextureMap& map = i < kSlotCount ? MakeMap(i) : unknown;
        StreamMap(io, map);
        // These values follow the bump map directly and are absent if that slot is empty, so they
        // must be read inside this loop.
        if (i == Bump)
            io(bumpLumaScale)(bumpLumaOffset)(bumpMatrix[0])(bumpMatrix[1])(bumpMatrix[2])(bumpMatrix[3]);
        if (i == Parallax)
            io(parallaxOffset);
    }
    io.List(shaderMaps,
        [&](NiTextureMap& map)
        {
            bool has = map.texture != nullptr;
            io(has);
            if (has)
            {
                StreamMap(io, map);
                io(map.id);
            }
        });
    // Cut after the whole list has been read, so that the archive has passed the surplus maps as
    // well.
    if (shaderMaps.size() > kMaxShaderMaps)
        shaderMaps.resize(kMaxShaderMaps);
}
