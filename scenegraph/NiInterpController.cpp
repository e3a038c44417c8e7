/*
 * Carries animated values from interpolators to what they move: transforms, visibility, materials,
 * lights, texture maps and extra data. The shared Update takes a sample and hands it to the Apply
 * of the derived class, which sets one part of the target. Apply casts the target without a test,
 * so a target must have passed IsTargetKind before. Which part is moved comes from the stream or
 * from SetId, which reads it out of a text.
 */
#include "scenegraph/NiInterpController.h"

#include "scenegraph/NiAVObject.h"
#include "scenegraph/NiArchive.h"
#include "scenegraph/NiColorExtraData.h"
#include "scenegraph/NiFloatExtraData.h"
#include "scenegraph/NiFloatsExtraData.h"
#include "scenegraph/NiLight.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiStream.h"
#include "scenegraph/NiTexturingProperty.h"

#include <algorithm>
#include <charconv>

NI_STREAMABLE(NiTransformController);
NI_STREAMABLE(NiVisController);
NI_STREAMABLE(NiAlphaController);
NI_STREAMABLE(NiMaterialColorController);
NI_STREAMABLE(NiLightDimmerController);
NI_STREAMABLE(NiLightColorController);
NI_STREAMABLE(NiTextureTransformController);
NI_STREAMABLE(NiFlipController);
NI_STREAMABLE(NiFloatExtraDataController);
NI_STREAMABLE(NiColorExtraDataController);
NI_STREAMABLE(NiFloatsExtraDataController);
NI_STREAMABLE(NiFloatsExtraDataPoint3Controller);

void NiInterpController::Update(float time)
{
    NiSample sample;
    // The order counts: the scaled time is asked for after SkipUpdate has been given the new time.
    // Without an interpolator, or when Sample answers false, the target keeps what it had.
    if (!SkipUpdate(time) && interpolator && interpolator->Sample(GetScaledTime(), cache, sample))
        Apply(*GetTarget(), sample);
}

void NiInterpController::CloneParts(NiCloningProcess& cloning)
{
    Super::CloneParts(cloning);
    interpolator = cloning.Clone(interpolator);
}

void NiInterpController::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.Ref(interpolator);
}

// --- Scene objects ---

bool NiTransformController::IsTargetKind(const NiObject& object) const { return NiCast<NiAVObject>(&object); }

void NiTransformController::Apply(NiObjectNET& object, const NiSample& sample)
{
    NiAVObject& target = static_cast<NiAVObject&>(object);
    // Starts from the present local transform, so whatever ApplyTo leaves alone keeps its value.
    NiTransform local = target.GetLocal();
    sample.pose.ApplyTo(local);
    target.SetLocal(local);
}

bool NiVisController::IsTargetKind(const NiObject& object) const { return NiCast<NiAVObject>(&object); }

void NiVisController::Apply(NiObjectNET& object, const NiSample& sample)
{
    // Single numbers travel in the sample's red channel. Exactly 0 hides the object; any other
    // value, even 0.5 or -1, shows it.
    static_cast<NiAVObject&>(object).SetCulled(sample.value.r == 0);
}

// --- Materials ---

bool NiAlphaController::IsTargetKind(const NiObject& object) const { return NiCast<NiMaterialProperty>(&object); }

void NiAlphaController::Apply(NiObjectNET& object, const NiSample& sample)
{
    static_cast<NiMaterialProperty&>(object).SetAlpha(sample.value.r);
}

bool NiMaterialColorController::IsTargetKind(const NiObject& object) const
{
    return NiCast<NiMaterialProperty>(&object);
}

void NiMaterialColorController::Apply(NiObjectNET& object, const NiSample& sample)
{
    NiMaterialProperty& material = static_cast<NiMaterialProperty&>(object);
    const NiColor color = sample.value.Rgb();
    switch (field)
    {
        case Field::Ambient: material.SetAmbient(color); break;
        case Field::Diffuse: material.SetDiffuse(color); break;
        case Field::Specular: material.SetSpecular(color); break;
        case Field::Emissive: material.SetEmissive(color); break;
    }
}

void NiMaterialColorController::SetId(const NiFixedString& id)
{
    // Letter case counts, and a text other than these three means Ambient.
    field = id == "DIFF"         ? Field::Diffuse
            : id == "SPEC"       ? Field::Specular
            : id == "SELF_ILLUM" ? Field::Emissive
                                 : Field::Ambient;
}

void NiMaterialColorController::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.Enum<uint16_t>(field, Field::Emissive);
}

// --- Lights ---

bool NiLightDimmerController::IsTargetKind(const NiObject& object) const { return NiCast<NiLight>(&object); }

void NiLightDimmerController::Apply(NiObjectNET& object, const NiSample& sample)
{
    static_cast<NiLight&>(object).SetDimmer(sample.value.r);
}

bool NiLightColorController::IsTargetKind(const NiObject& object) const { return NiCast<NiLight>(&object); }

void NiLightColorController::Apply(NiObjectNET& object, const NiSample& sample)
{
    NiLight& light = static_cast<NiLight&>(object);
    if (field == Field::Diffuse)
        light.SetDiffuse(sample.value.Rgb());
    else
        light.SetAmbient(sample.value.Rgb());
}

void NiLightColorController::SetId(const NiFixedString& id)
{
    // Unlike with materials, the fallback is Diffuse.
    field = id == "Ambient" ? Field::Ambient : Field::Diffuse;
}

void NiLightColorController::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.Enum<uint16_t>(field, Field::Ambient);
}

// --- Textures ---

static NiTextureMap* GetMap(NiObjectNET& object, bool isShaderMap, uint32_t slot)
{
    auto& texturing = static_cast<NiTexturingProperty&>(object);
    if (isShaderMap)
        return texturing.GetShaderMap(slot);
    // The slot comes from a file or a text and may be any number, so it is held against the count
    // before it is used as a Slot. Null tells the caller that there is no such map.
    return slot < NiTexturingProperty::kSlotCount ? texturing.GetMap(NiTexturingProperty::Slot(slot)) : nullptr;
}

bool NiTextureTransformController::IsTargetKind(const NiObject& object) const
{
    return NiCast<NiTexturingProperty>(&object);
}

void NiTextureTransformController::Apply(NiObjectNET& object, const NiSample& sample)
{
    NiTextureMap* map = GetMap(object, isShaderMap, slot);
    if (!map)
        return;
    // The parts not written below keep their values, so several controllers can share a map, one
    // moving it along u and another turning it.
    map->hasTransform = true;
    const float value = sample.value.r;
    switch (operation)
    {
        case Operation::MoveU: map->transform.translation.x = value; break;
        case Operation::MoveV: map->transform.translation.y = value; break;
        case Operation::Rotate: map->transform.rotation = value; break;
        case Operation::ScaleU: map->transform.scale.x = value; break;
        case Operation::ScaleV: map->transform.scale.y = value; break;
    }
}

void NiTextureTransformController::SetId(const NiFixedString& id)
{
    // "1-3-TT_TRANSLATE_U": a shader map or not, the slot, what moves.
    static constexpr std::string_view kOperations[] = { "TT_TRANSLATE_U", "TT_TRANSLATE_V", "TT_ROTATE", "TT_SCALE_U",
        "TT_SCALE_V" };
    const std::string_view text = id.View();
    // Set before the dashes are looked for: a text with fewer than two changes this flag, while
    // slot and operation stay as they were.
    isShaderMap = text.starts_with('1');
    // Without a first dash, npos + 1 wraps to 0 and the second search just starts at the front,
    // which does no harm; the test below catches both cases.
    const size_t first = text.find('-'), second = text.find('-', first + 1);
    if (first == std::string_view::npos || second == std::string_view::npos)
        return;
    // In "1-3-TT_TRANSLATE_U" the dashes are at 1 and 3, so the characters from 2 up to 3 are
    // read, which is "3". Where no number stands there, from_chars leaves slot alone.
    std::from_chars(text.data() + first + 1, text.data() + second, slot);
    const auto found = std::find(std::begin(kOperations), std::end(kOperations), text.substr(second + 1));
    // The place in the list becomes the value, so kOperations must keep the order of Operation:
    // TT_ROTATE, at place 2, gives Operation(2). An unknown name leaves the operation unchanged.
    if (found != std::end(kOperations))
        operation = Operation(found - std::begin(kOperations));
}

void NiTextureTransformController::Stream(NiArchive& io)
{
    Super::Stream(io);
    io(isShaderMap)(slot);
    io.Enum<uint32_t>(operation, Operation::ScaleV);
}

bool NiFlipController::IsTargetKind(const NiObject& object) const { return NiCast<NiTexturingProperty>(&object); }

void NiFlipController::Apply(NiObjectNET& object, const NiSample& sample)
{
    // An empty list must end here, or size() - 1 below would wrap round to a huge number and there
    // would be no texture to take.
    if (textures.empty() || slot >= NiTexturingProperty::kSlotCount)
        return;
    // Held to the list at both ends and then cut to a whole number: with four textures, 2.7 shows
    // texture 2, 9 shows texture 3 and -1 shows texture 0. NaN is not above 0 and gives the first
    // one too.
    const float index = sample.value.r > 0 ? std::min(sample.value.r, float(textures.size() - 1)) : 0;
    static_cast<NiTexturingProperty&>(object).SetTexture(NiTexturingProperty::Slot(slot), textures[size_t(index)]);
}

void NiFlipController::SetId(const NiFixedString& id)
{
    // A text that does not begin with a number leaves the slot as it was.
    std::from_chars(id.View().data(), id.View().data() + id.Length(), slot);
}

// Goes through the object's own controllers and copies the textures of a flip controller for the
// same slot; if several match, the last one counts, and if none does, the list stays. The slot
// decides the match, so it must be set before, by SetId or the stream.
void NiFlipController::TakeOver(NiObjectNET& object, const NiFixedString&)
{
    // The sequence says when, the model's own controller what.
    for (const NiTimeController* own = object.GetControllers(); own; own = own->GetNext())
        if (const auto* flip = NiCast<NiFlipController>(own); flip && flip->slot == slot)
            textures = flip->textures;
}

void NiFlipController::Stream(NiArchive& io)
{
    Super::Stream(io);
    io(slot);
    // The stream takes source textures alone. A texture of another kind is stored as null instead
    // of being left out, so those behind it keep their places and the animated index still fits.
    std::vector<NiPointer<NiSourceTexture>> stored;
    for (const auto& texture : textures)
        stored.push_back(NiCast<NiSourceTexture>(texture));
    io.RefList(stored);
    // Copied back just on reading; after writing it would replace textures of other kinds in
    // memory with null.
    if (io.IsReading())
        textures.assign(stored.begin(), stored.end());
}

// --- Extra data ---

void NiExtraDataController::SetId(const NiFixedString& id)
{
    // Values in lists are called name[3].
    const std::string_view text = id.View();
    // For "name[3]" the bracket is at 4, which gives the name "name" and the index 3; reading
    // stops at the closing bracket. Without a bracket, npos makes substr take the whole text, and
    // the index keeps its value.
    const size_t bracket = text.find('[');
    extraName = text.substr(0, bracket);
    if (bracket != std::string_view::npos)
        std::from_chars(text.data() + bracket + 1, text.data() + text.size(), index);
}

void NiExtraDataController::Stream(NiArchive& io)
{
    Super::Stream(io);
    // The index is left to the two controllers for lists, which stream it after this; those for a
    // single float or color do not use it.
    io(extraName);
}

void NiFloatExtraDataController::Apply(NiObjectNET& object, const NiSample& sample)
{
    // Looked up by name at each call instead of being kept, so data that was exchanged under the
    // same name is found. When there is none, nothing happens.
    if (auto* data = object.GetExtraData<NiFloatExtraData>(extraName))
        data->SetValue(sample.value.r);
}

void NiColorExtraDataController::Apply(NiObjectNET& object, const NiSample& sample)
{
    if (auto* data = object.GetExtraData<NiColorExtraData>(extraName))
        data->SetValue(sample.value);
}

static void SetFloats(const NiExtraDataController& controller, NiObjectNET& object, std::initializer_list<float> values)
{
    auto* data = object.GetExtraData<NiFloatsExtraData>(controller.extraName);
    // A negative index is ruled out before the cast would turn it into a huge one. The values are
    // written all together or not at all: in a list of five, three fit from index 2, but not from
    // index 3.
    if (data && controller.index >= 0 && size_t(controller.index) + values.size() <= data->values.size())
        std::copy(values.begin(), values.end(), data->values.begin() + controller.index);
}

void NiFloatsExtraDataController::Apply(NiObjectNET& object, const NiSample& sample)
{
    SetFloats(*this, object, { sample.value.r });
}

void NiFloatsExtraDataController::Stream(NiArchive& io)
{
    Super::Stream(io);
    io(index);
}

void NiFloatsExtraDataPoint3Controller::Apply(NiObjectNET& object, const NiSample& sample)
{
    // The point's three parts come in r, g and b and go to three neighboring floats, the first at
    // index.
    SetFloats(*this, object, { sample.value.r, sample.value.g, sample.value.b });
}

void NiFloatsExtraDataPoint3Controller::Stream(NiArchive& io)
{
    Super::Stream(io);
    io(index);
}
