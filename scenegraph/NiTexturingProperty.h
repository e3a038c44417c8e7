#pragma once

#include "scenegraph/NiPoint3.h"
#include "scenegraph/NiProperty.h"
#include "scenegraph/NiTexture.h"

#include <vector>

struct NiTextureTransform
{
    enum class Method : uint32_t
    {
        Maya, // centre · turn · back from centre · move · scale
        Max,  // centre · scale · turn · move · back
        MayaFlipped,
    };
    NiPoint2 translation, scale = { 1, 1 }, center = { 0.5f, 0.5f };
    float rotation = 0;
    Method method = Method::Max;

    // (u, v, 1) times this matrix, row by row, gives the moved place.
    void GetMatrix(float (&matrix)[3][2]) const;
    bool operator==(const NiTextureTransform&) const = default;
};

struct NiTextureMap
{
    enum class Filter : uint8_t
    {
        Nearest,
        Bilinear,
        Trilinear,
        NearestMipNearest,
        NearestMipLinear,
        BilinearMipNearest,
        Anisotropic,
    };
    enum class Clamp : uint8_t
    {
        ClampBoth,
        ClampUWrapV,
        WrapUClampV,
        WrapBoth,
    };

    NiPointer<NiTexture> texture;
    uint8_t coordinateSet = 0;
    Filter filter = Filter::Trilinear;
    Clamp clamp = Clamp::WrapBoth;
    bool hasTransform = false;
    NiTextureTransform transform;
    uint32_t id = 0; // of shader maps

    void SetTransform(const NiTextureTransform& value)
    {
        transform = value;
        hasTransform = true;
    }
    platform::gpu::Sampler GetSampler() const;
};

// The textures of what hangs below. Maps are edited in place; a map without texture counts as missing.
class NiTexturingProperty : public NiProperty
{
    NI_PROPERTY(NiTexturingProperty, Texturing);

public:
    enum Slot : uint8_t
    {
        Base,
        Dark,
        Detail,
        Gloss,
        Glow,
        Bump,
        Normal,
        Parallax,
        Decal0,
        Decal1,
        Decal2,
        kSlotCount,
    };
    static constexpr size_t kMaxShaderMaps = 16;

    enum class Apply : uint8_t
    {
        Replace,
        Decal,
        Modulate,
    };

    NiTexturingProperty() = default;
    explicit NiTexturingProperty(NiTexture* base) { SetTexture(Base, base); }

    Apply GetApply() const { return apply; }
    void SetApply(Apply value) { apply = value; }

    // Null when the slot has no texture.
    const NiTextureMap* GetMap(Slot slot) const { return slot < maps.size() ? Existing(maps[slot]) : nullptr; }
    NiTextureMap* GetMap(Slot slot) { return const_cast<NiTextureMap*>(std::as_const(*this).GetMap(slot)); }
    void SetMap(Slot slot, NiTextureMap map) { MakeMap(slot) = std::move(map); } // it may be one of these
    void ClearMap(Slot slot) { MakeMap(slot) = {}; }
    NiTexture* GetTexture(Slot slot = Base) const { return slot < maps.size() ? maps[slot].texture.Get() : nullptr; }
    void SetTexture(Slot slot, NiTexture* texture) { MakeMap(slot).texture = texture; }

    const NiTextureMap* GetShaderMap(size_t index) const
    {
        return index < shaderMaps.size() ? Existing(shaderMaps[index]) : nullptr;
    }
    NiTextureMap* GetShaderMap(size_t index)
    {
        return const_cast<NiTextureMap*>(std::as_const(*this).GetShaderMap(index));
    }
    void SetShaderMap(size_t index, const NiTextureMap& map); // false indices are ignored
    void ClearShaderMap(size_t index) { SetShaderMap(index, {}); }
    size_t GetShaderMapCount() const { return shaderMaps.size(); }

    void Stream(NiArchive&) override;

private:
    static const NiTextureMap* Existing(const NiTextureMap& map) { return map.texture ? &map : nullptr; }

    NiTextureMap& MakeMap(size_t slot)
    {
        if (slot >= maps.size())
            maps.resize(slot + 1);
        return maps[slot];
    }

    std::vector<NiTextureMap> maps; // to the last slot that was used: each object of a scene has some
    std::vector<NiTextureMap> shaderMaps;
    Apply apply = Apply::Modulate;

public:
    // Of the bump map: how strongly it bends an environment map.
    float bumpLumaScale = 1, bumpLumaOffset = 0, bumpMatrix[4] = { 1, 0, 0, 1 };
    float parallaxOffset = 0.05f;
};
