// Controllers that set one value of their target from a curve. Sequences of actors drive the same values through the
// same classes: they make one for each curve and call Apply.
#pragma once

#include "scenegraph/NiInterpolator.h"
#include "scenegraph/NiObjectNET.h"
#include "scenegraph/NiTexture.h"

class NiInterpController : public NiTimeController
{
    NI_ABSTRACT(NiInterpController, NiTimeController);

public:
    // The cache is not reset here. NiKeys::Sample checks a remembered index against the keys
    // before it uses it, so an index left from another curve costs a search there and does not
    // pick a wrong key.
    void SetInterpolator(NiInterpolator* value) { interpolator = value; }

    void Update(float time) override;
    // The object comes from the caller and need not be looked up here, which lets a sequence drive
    // an object with a sample taken from its own curve.
    virtual void Apply(NiObjectNET& object, const NiSample& sample) = 0;
    // What a sequence calls the value, where the kind of controller has several.
    virtual void SetId(const NiFixedString&) {}
    // Tells whether two controllers write the same value of an object. The base says yes, which
    // fits kinds with a single value; kinds with a field, slot or name compare those instead. The
    // argument must be of this object's own class, because the overrides cast it without a check.
    virtual bool DrivesSameAs(const NiInterpController& /*ofThisKind*/) const { return true; }
    // A sequence begins to drive the object with one of the controller's curves, and has ended.
    virtual void TakeOver(NiObjectNET& /*object*/, const NiFixedString& /*curve*/) {}
    virtual void LetGo(NiObjectNET&) {}

    void Stream(NiArchive&) override;

protected:
    void CloneParts(NiCloningProcess&) override;

private:
    NiPointer<NiInterpolator> interpolator;
    // Lives with the controller and not with the curve: clones share the interpolator and its
    // Sample is const, so each user has to remember its own place in the keys.
    NiSampleCache cache;
};

// Has no field to tell two of its kind apart, so the inherited DrivesSameAs stands: two of them on
// one object count as driving the same value. The same holds for the visibility, alpha and dimmer
// controllers below.
class NiTransformController : public NiInterpController
{
    NI_OBJECT(NiTransformController, NiInterpController);

public:
    bool IsTargetKind(const NiObject& object) const override;
    void Apply(NiObjectNET& object, const NiSample& sample) override;
};

class NiVisController : public NiInterpController
{
    NI_OBJECT(NiVisController, NiInterpController);

public:
    bool IsTargetKind(const NiObject& object) const override;
    void Apply(NiObjectNET& object, const NiSample& sample) override;
};

class NiAlphaController : public NiInterpController // of a material property
{
    NI_OBJECT(NiAlphaController, NiInterpController);

public:
    bool IsTargetKind(const NiObject& object) const override;
    void Apply(NiObjectNET& object, const NiSample& sample) override;
};

class NiMaterialColorController : public NiInterpController
{
    NI_OBJECT(NiMaterialColorController, NiInterpController);

public:
    enum class Field : uint16_t
    {
        Ambient,
        Diffuse,
        Specular,
        Emissive,
    };
    Field field = Field::Ambient;

    bool IsTargetKind(const NiObject& object) const override;
    void Apply(NiObjectNET& object, const NiSample& sample) override;
    void SetId(const NiFixedString& id) override;
    // Two controllers on one material count as different when their fields differ: one for Diffuse
    // and one for Emissive can stand side by side, two for Diffuse clash.
    bool DrivesSameAs(const NiInterpController& other) const override
    {
        const auto& same = static_cast<const NiMaterialColorController&>(other);
        return same.field == field;
    }
    void Stream(NiArchive&) override;
};

class NiLightDimmerController : public NiInterpController
{
    NI_OBJECT(NiLightDimmerController, NiInterpController);

public:
    bool IsTargetKind(const NiObject& object) const override;
    void Apply(NiObjectNET& object, const NiSample& sample) override;
};

class NiLightColorController : public NiInterpController
{
    NI_OBJECT(NiLightColorController, NiInterpController);

public:
    // The numbers are not those of NiMaterialColorController::Field: Diffuse is 0 here and 1
    // there. A number stored for one kind must not be read as the other.
    enum class Field : uint16_t
    {
        Diffuse,
        Ambient,
    };
    Field field = Field::Diffuse;

    bool IsTargetKind(const NiObject& object) const override;
    void Apply(NiObjectNET& object, const NiSample& sample) override;
    void SetId(const NiFixedString& id) override;
    bool DrivesSameAs(const NiInterpController& other) const override
    {
        const auto& same = static_cast<const NiLightColorController&>(other);
        return same.field == field;
    }
    void Stream(NiArchive&) override;
};

// Moves a texture over its surface; hangs on the texturing property.
class NiTextureTransformController : public NiInterpController
{
    NI_OBJECT(NiTextureTransformController, NiInterpController);

public:
    // Each operation is one number, so a slanting move takes two controllers with the same slot,
    // one with MoveU and one with MoveV.
    enum class Operation : uint32_t
    {
        MoveU,
        MoveV,
        Rotate,
        ScaleU,
        ScaleV,
    };
    bool isShaderMap = false;
    uint32_t slot = 0;
    Operation operation = Operation::MoveU;

    bool IsTargetKind(const NiObject& object) const override;
    void Apply(NiObjectNET& object, const NiSample& sample) override;
    void SetId(const NiFixedString& id) override;
    // All three parts must agree. Slot 0 with isShaderMap and slot 0 without it are different
    // values, and so are MoveU and MoveV of one slot.
    bool DrivesSameAs(const NiInterpController& other) const override
    {
        const auto& same = static_cast<const NiTextureTransformController&>(other);
        return same.isShaderMap == isShaderMap && same.slot == slot && same.operation == operation;
    }
    void Stream(NiArchive&) override;
};

// Shows one texture after the other; the curve's whole number chooses.
class NiFlipController : public NiInterpController
{
    NI_OBJECT(NiFlipController, NiInterpController);

public:
    uint32_t slot = 0;
    // Holds references, so the textures that are not shown at the moment stay alive until their
    // turn comes.
    std::vector<NiPointer<NiTexture>> textures;

    bool IsTargetKind(const NiObject& object) const override;
    void Apply(NiObjectNET& object, const NiSample& sample) override;
    void SetId(const NiFixedString& id) override;
    // The list of textures is left out on purpose of the comparison: two controllers with
    // different lists for slot 0 still decide what the same slot shows.
    bool DrivesSameAs(const NiInterpController& other) const override
    {
        const auto& same = static_cast<const NiFlipController&>(other);
        return same.slot == slot;
    }
    // The one class here that acts when a sequence takes over; the others inherit the empty
    // TakeOver.
    void TakeOver(NiObjectNET& object, const NiFixedString& curve) override;
    void Stream(NiArchive&) override;
};

// Drives extra data of its target, found by name when it is set.
class NiExtraDataController : public NiInterpController
{
    // IsTargetKind is not overridden here or in the classes derived below, unlike in the other
    // kinds of this header, so the inherited answer holds for them.
    NI_ABSTRACT(NiExtraDataController, NiInterpController);

public:
    NiFixedString extraName;
    // -1 stands for no place in a list. DrivesSameAs compares it like any other number, so where
    // it is never set the name alone decides.
    int32_t index = -1; // in a list of values

    void SetId(const NiFixedString& id) override;
    // Name and index count together: places 0 and 2 of one list are two values, and two
    // controllers may drive them at the same time.
    bool DrivesSameAs(const NiInterpController& other) const override
    {
        const auto& same = static_cast<const NiExtraDataController&>(other);
        return same.extraName == extraName && same.index == index;
    }
    void Stream(NiArchive&) override;
};

class NiFloatExtraDataController : public NiExtraDataController
{
    NI_OBJECT(NiFloatExtraDataController, NiExtraDataController);

public:
    void Apply(NiObjectNET& object, const NiSample& sample) override;
};

class NiColorExtraDataController : public NiExtraDataController
{
    NI_OBJECT(NiColorExtraDataController, NiExtraDataController);

public:
    void Apply(NiObjectNET& object, const NiSample& sample) override;
};

class NiFloatsExtraDataController : public NiExtraDataController
{
    NI_OBJECT(NiFloatsExtraDataController, NiExtraDataController);

public:
    void Apply(NiObjectNET& object, const NiSample& sample) override;
    void Stream(NiArchive&) override;
};

class NiFloatsExtraDataPoint3Controller : public NiExtraDataController
{
    NI_OBJECT(NiFloatsExtraDataPoint3Controller, NiExtraDataController);

public:
    void Apply(NiObjectNET& object, const NiSample& sample) override;
    void Stream(NiArchive&) override;
};
