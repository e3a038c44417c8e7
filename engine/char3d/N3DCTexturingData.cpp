/*
 * Looks up a part's picture files on disk and builds one texturing property from them. Do_Load
 * asks FindTexture for the base picture, then for gloss and mask under the same path with a
 * suffix, and adds the glow picture last. FindTexture tries three file endings and lets PlaceOf
 * rank the hits by folder. Only the base picture is required; without it the load fails and no
 * property is made.
 */
#include "engine/char3d/N3DCTexturingData.h"

#include "core/Utf.h"
#include "platform/File.h"
#include "scenegraph/NiSourceTexture.h"

// Which folder comes first: near ones before shared ones, in each that of the quality, the default one, the folder.
static std::pair<int32_t, int32_t> PlaceOf(std::u16string_view path)
{
    // Pairs compare by steps up first, then by folder rank, and the smaller wins.
    // "LowerTexture\a.dds" gives {0, 0}, "a.dds" gives {0, 2}, and
    // "..\..\Shared\DefaultTexture\a.dds" gives {2, 1}.
    int32_t up = 0;
    for (; path.starts_with(u"..\\"); path.remove_prefix(3))
        up++;
    // With no backslash left, npos + 1 wraps to 0 and nothing is cut off.
    if (up > 0)
        path.remove_prefix(std::min(path.find(u'\\') + 1, path.size())); // the shared folder's own name
    const bool isBelow = path.find(u'\\') != path.npos;
    return { up, !isBelow ? 2 : path.starts_with(u"DefaultTexture") ? 1 : 0 };
}

enum class Search
{
    BesideIt,
    NearIt,     // also in the folders of texture quality
    Everywhere, // also in the shared ones
};

static NiPointer<NiTexture> FindTexture(const std::string& path, Search search)
{
    // The folder keeps its last separator, so names can be appended directly. A path without one
    // gives npos + 1 = 0: an empty folder and the whole path as name.
    const size_t name = path.find_last_of("\\/") + 1;
    const std::u16string folder = ToUtf16(path.substr(0, name)), file = ToUtf16(path.substr(name));
    std::u16string best;
    for (const char16_t* ending : { u".dds", u".bmp", u".tga" })
    {
        const std::u16string found =
            search == Search::BesideIt ? file + ending : FindTextureWithSharedFallback(folder, file + ending);
        // The lookup may answer with a shared folder; for a narrower search that ending then
        // counts as not found.
        if (search != Search::Everywhere && PlaceOf(found).first > 0)
            continue;
        // Only a strictly better place replaces the hit, so in equal places .dds beats .bmp and
        // .bmp beats .tga.
        if (platform::FileExists(folder + found) && (best.empty() || PlaceOf(found) < PlaceOf(best)))
            best = found;
    }
    return best.empty() ? nullptr : NiSourceTexture::Create(folder + best).Get();
}

LoadState N3DCTexturingData::Do_Load(const char* path)
{
    using Filter = NiTextureMap::Filter;
    // One map serves all the slots in turn, so filter and clamp settings carry over to the ones
    // set after them.
    NiTextureMap map;
    map.texture = FindTexture(path, Search::Everywhere);
    if (!map.texture)
        return kLoadFailed;
    map.filter = Filter::BilinearMipNearest;
    property = new NiTexturingProperty;
    property->SetMap(NiTexturingProperty::Base, map);

    map.texture = FindTexture(std::string(path) + "_Gloss", Search::NearIt);
    if (map.texture)
        property->SetMap(NiTexturingProperty::Gloss, map);
    // From here on the filter is plain bilinear, for the mask and the glow alike.
    map.filter = Filter::Bilinear;
    map.texture = FindTexture(std::string(path) + "_mask", Search::BesideIt);
    if (map.texture)
        property->SetShaderMap(0, map);

    // The colours of the glow along a character's outline.
    static const NiPointer<NiSourceTexture> glow = NiSourceTexture::Create(u"NTexture\\Outglow.bmp");
    map.texture = glow.Get();
    // Clamping comes last so that the maps already set keep their own mode.
    map.clamp = NiTextureMap::Clamp::ClampBoth;
    if (map.texture)
        property->SetMap(NiTexturingProperty::Detail, map);
    return kLoaded;
}
