/*
 * Carries the game's side of a 3D character: its height above the ground, turn, transparency,
 * brightening, blob shadow and picking. Several setters leave a goal that Update brings about
 * frame by frame: the base class goes first, then FollowGround and TurnToTarget place the
 * character, and UpdateLook steps the curves and passes the results to the shading. PostUpdate
 * then puts the shadow below the body. OnBuilt measures the model and gives it its materials, and
 * OnNodeAttached does the latter for what is attached.
 */
#include "engine/char3d/N3DCGEChar.h"

#include "core/Utf.h"
#include "engine/char3d/NMeshUpdateProcessPool.h"
#include "engine/render/NMaterialConstant.h"
#include "engine/world/GridUnits.h"
#include "engine/world/N3DCCharManager.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NDecalCreator.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/VolumeDisplay.h"
#include "platform/Ini.h"
#include "scenegraph/NiAmbientLight.h"
#include "scenegraph/NiMeshUpdateProcess.h"
#include "scenegraph/NiPick.h"

#include <algorithm>
#include <cfloat>
#include <cmath>

static constexpr float kUnset = CurvePlayer::kUnset;
static constexpr float kTurnStep = 0.3f; // radians a frame

// How the three looks begin; they end on the same way back.
static NiPointer<NiFloatData> MakeTransparencyCurve()
{
    NiPointer<NiFloatData> curve = new NiFloatData;
    curve->keys.type = NiKeyType::Bezier;
    // Down to half almost at once, then to 0.15 at time 0.1.
    curve->keys.keys = { { 0, 1 }, { 0.001f, 0.5f }, { 0.1f, 0.15f } };
    curve->keys.shapes = { { 0, -1 }, { -1, -1 }, {} };
    return curve;
}
static NiPointer<NiFloatData> MakeFadingCurve()
{
    NiPointer<NiFloatData> curve = new NiFloatData;
    curve->keys.type = NiKeyType::Bezier;
    curve->keys.keys = { { 0, 1 }, { 0.5f, 0 } };
    curve->keys.shapes = { { 0, -3 }, {} };
    return curve;
}
static NiPointer<NiPosData> MakeBrightenCurve()
{
    const NiPoint3 bright{ 0.7f, 0.7f, 0.7f };
    NiPointer<NiPosData> curve = new NiPosData;
    curve->keys.type = NiKeyType::Bezier;
    curve->keys.keys = { { 0, {} }, { 0.1f, bright } };
    curve->keys.shapes = { { {}, bright }, {} };
    return curve;
}

N3DCGEChar::N3DCGEChar(N3DCCharManager& manager, int32_t handle) : N3DCChar(manager, handle)
{
    // The curves are shared by all characters; the values they drive, set below, are each
    // character's own.
    static const auto transparencyCurve = MakeTransparencyCurve(), fadingCurve = MakeFadingCurve();
    static const auto brightenCurve = MakeBrightenCurve();
    for (NiPointer<NiColorExtraData>* colour : { &colours.main, &colours.sub1, &colours.sub2, &colours.debuff })
        *colour = new NiColorExtraData(NiColorA(1, 1, 1, 1));
    for (CurvePlayer* player : { &transparency, &fading, &brightening })
        player->InitClamped();
    transparency.floatKeys = transparencyCurve;
    fading.floatKeys = fadingCurve;
    for (CurvePlayer* player : { &transparency, &fading })
    {
        player->floatTarget = new NMaterialConstant<float>;
        player->floatTarget->value = 1;
    }
    brightening.pointKeys = brightenCurve;
    brightening.pointTarget = new NMaterialConstant<NiPoint3>;
    brightening.loopMode = CurvePlayer::kBackAndForth;
    // Without a world there is no shadow, and PostUpdate uses the world only after it has found a
    // shadow.
    if (manager.GetWorld())
        shadow = std::make_unique<BlobShadow>(*manager.GetWorld());
}

N3DCGEChar::~N3DCGEChar() = default;

// The upright box that holds a volume.
static void AddVolume(const NiBoundingVolume& volume, NiPoint3& low, NiPoint3& high)
{
    using Type = NiBoundingVolume::Type;
    for (const NiBoundingVolume& part : volume.parts)
        AddVolume(part, low, high);
    if (volume.type != Type::Sphere && volume.type != Type::Box && volume.type != Type::Capsule)
        return;
    const int32_t axes = volume.type == Type::Box ? 3 : volume.type == Type::Capsule ? 1 : 0;
    for (int32_t side = 0; side < 3; side++)
    {
        // Half the width along this side: a box with extents 2 and 1, turned by 45 degrees in
        // their plane, reaches 0.71 * 2 + 0.71 * 1, about 2.1, along both.
        float half = volume.type == Type::Box ? 0 : volume.radius;
        for (int32_t axis = 0; axis < axes; axis++)
            half += std::abs(volume.axes[axis][side]) * volume.extents[axis];
        low[side] = std::min(low[side], volume.center[side] - half);
        high[side] = std::max(high[side], volume.center[side] + half);
    }
}

void N3DCGEChar::OnBuilt()
{
    selection = FindNode("ABV_SEL");
    if (auto* const node = NiCast<NiNode>(selection))
        ShowVolumes(*node, VolumeKind::Selection);
    const NiCollisionData* data = selection ? selection->GetCollisionData() : nullptr;
    if (data && data->GetVolume())
    {
        // Only the node's own turn is applied, since the size is wanted and not the place.
        NiTransform turn;
        turn.rotation = selection->GetRotate();
        // Low starts above high, so a volume that adds nothing is noticed below and boundSize
        // stays as it was.
        NiPoint3 low{ FLT_MAX, FLT_MAX, FLT_MAX }, high{ -FLT_MAX, -FLT_MAX, -FLT_MAX };
        AddVolume(data->GetVolume()->Transformed(turn), low, high);
        if (low.x <= high.x)
            boundSize = (high - low) * kModelScale;
    }
    else if (const NiBound& whole = GetAttachmentNode()->GetWorldBound(); whole.radius > 0 && GetScale() > 0)
    {
        // The world bound includes the scale, which is taken out here: radius 3 at scale 2 gives
        // 3. GetBoundCenter multiplies middle by the scale again.
        const float size = 2 * whole.radius / GetScale();
        boundSize = { size, size, size };
        middle = (whole.center.z - GetTransformNode()->GetWorldTranslate().z) / GetScale();
    }
    if (const NWorldManager* world = GetManager().GetWorld())
        NDecalCreator::ConvertToDecalGeometry(GetAttachmentNode(), world->GetDecalCreators());
    shading.AssignMaterials(GetAttachmentNode(), colours);
}

static void FadeParticles(NiAVObject& character, float alpha)
{
    NMaterialPAlphaConstant constant;
    constant.value = alpha;
    NiForEach(&character, [&](NiAVObject& object) { constant.ApplyToObject(&object); });
}

void N3DCGEChar::OnNodeAttached(NiAVObject* node)
{
    // What hangs on a character does not light the world.
    NiForEach(node,
        [](NiAVObject& object)
        {
            if (auto* light = NiCast<NiAmbientLight>(&object))
                light->SetOn(false);
        });
    shading.AssignMaterials(node, colours);
    // UpdateLook fades particles only when alpha changes, so what comes later has to take the
    // present value here.
    if (alpha != 1)
        FadeParticles(*node, alpha);
    N3DCChar::OnNodeAttached(node);
}

NiPoint3 N3DCGEChar::GetBoundCenter() const
{
    const NiCollisionData* data = selection ? selection->GetCollisionData() : nullptr;
    return data && data->GetVolume() ? data->GetWorldVolume().center
                                     : GetPosition() + NiPoint3{ 0, 0, middle * GetScale() };
}

// --- Turn and height -------------------------------------------------------------------------------------------------

void N3DCGEChar::SetTargetYaw(float radians, bool atOnce)
{
    targetYaw = radians;
    // An earlier request for an immediate turn stays until TurnToTarget has served it. Yaw already
    // equals its target after such a call, so only this flag makes the rotation happen.
    applyYaw |= atOnce;
    if (atOnce)
        yaw = targetYaw = WrapAngle(radians);
}

void N3DCGEChar::SetHover(float height, float seconds)
{
    hoverHeight = height;
    // The clock starts in FollowGround, with the first frame that sees this.
    hoverStart = kUnset;
    hoverSeconds = seconds;
}

void N3DCGEChar::FollowGround(float time)
{
    const NWorldManager* world = GetManager().GetWorld();
    if (IsRiding() || !world)
        return;
    NiPoint3 place = GetPosition();
    // Ground height is taken afresh each frame. A kept height that nobody has moved since still
    // includes the last hover, which comes off first: 10 with hover 2 stands at 12, goes back to
    // 10 and is raised to 12 again, not to 14.
    if (!keepsHeight)
        place.z = world->GetTerrain().GetPathGridHeight(place.x, place.y);
    else if (place.z == raisedTo)
        place.z -= hover;
    if (hoverSeconds != kUnset)
    {
        if (hoverStart == kUnset)
            hoverStart = time;
        // A height of 2 over 4 seconds gives 0.5 after the first; with no duration it is reached
        // at once. The rise starts from 0, not from the present hover.
        hover = hoverHeight * (hoverSeconds > 0 ? std::clamp((time - hoverStart) / hoverSeconds, 0.f, 1.f) : 1);
    }
    place.z += hover;
    raisedTo = place.z;
    SetPosition(place);
}

void N3DCGEChar::TurnToTarget()
{
    const bool turned = TurnYawToward(yaw, targetYaw, kTurnStep, yaw);
    if (!turned && !applyYaw)
        return;
    applyYaw = false;
    SetRotation(-yaw, { 0, 0, 1 }); // grows to the west of south
}

void N3DCGEChar::Update(NiMeshUpdateProcess& process)
{
    N3DCChar::Update(process);
    if (autoPlacement)
    {
        FollowGround(process.GetTime());
        TurnToTarget();
    }
    // After FollowGround, so that both get this frame's hover.
    indicators.Update(hover);
    freeObjects.Update(hover);
    if (IsReady())
        UpdateLook(process.GetTime());
}

// Below him, also where a movement carries his body away from his place.
NiPoint3 N3DCGEChar::GetShadowPlace() const
{
    constexpr float kStays = 0.6f; // while he sways, strikes and falls
    const NiPoint3 place = GetPosition();
    NiPoint3 body;
    // A body 0.3 and 0.4 away is at distance 0.5 and leaves the shadow at the character's place;
    // at 0.6 and 0.8 the distance is 1 and the shadow goes along.
    if (!GetNodePosition("CENTERDM1", body) || std::hypot(body.x - place.x, body.y - place.y) < kStays)
        return place;
    return { body.x, body.y, GetManager().GetWorld()->GetTerrain().GetPathGridHeight(body.x, body.y) };
}

void N3DCGEChar::PostUpdate(NiMeshUpdateProcess& process)
{
    N3DCChar::PostUpdate(process);
    GetAttachmentNode()->SetCulled(alpha == 0);
    if (!shadow)
        return;
    const bool shown =
        GetManager().GetWorld()->HasBlobShadows() && IsReady() && !IsRiding() && !GetTransformNode()->IsCulled();
    shadow->SetShown(shown);
    if (shown)
    {
        shadow->Place(GetShadowPlace());
        shadow->SetAlpha(alpha);
    }
}

// --- Look ------------------------------------------------------------------------------------------------------------

void N3DCGEChar::UpdateLook(float time)
{
    transparency.StepFloat(time);
    fading.StepFloat(time);
    // The three multiply: 0.15 from transparency and a factor of 0.5 give 0.075.
    const float seen = transparency.floatTarget->value * fading.floatTarget->value * alphaFactor;
    if (std::exchange(alpha, seen) != seen)
        FadeParticles(*GetTransformNode(), seen);

    // The hold is counted from the first frame in which the curve plays.
    if (brightenStart == kUnset && brightening.IsPlaying())
        brightenStart = time;
    if (brightenHold > 0 && brightenStart != kUnset && time - brightenStart > brightenHold)
    {
        brightening.Finish();
        // At 0, so that the finish is asked for once; a hold of 0 from the start lasts until it is
        // switched off.
        brightenHold = 0;
    }
    brightening.StepPoint(time);
    const NiPoint3& bright = brightening.pointTarget->value;
    shading.brighten->SetValue(NiColorA(bright.x, bright.y, bright.z, 1));
    shading.alpha->SetValue(alpha);
    shading.rimAlpha->SetValue(alpha);
}

void N3DCGEChar::SetAlpha(float value)
{
    const bool isNow = Request(true,
        [=, this](float asked)
        {
            alphaFactor = value;
            return asked == kUnset;
        });
    // A mount takes the same alpha, and passes it on in turn if it has one itself.
    if (isNow && IsReady() && GetMount())
        static_cast<N3DCGEChar*>(GetMount())->SetAlpha(value);
}

void N3DCGEChar::SetTransparency(bool on)
{
    Request(true,
        [=, this](float)
        {
            // Takes the rate of this moment. Below, asking again while the look is on does not
            // restart it, but asking during the way back does.
            transparency.speed = GetManager().GetAnimationRate();
            if (!on)
                transparency.Finish();
            else if (!transparency.IsPlaying() || transparency.IsFinishing())
                transparency.Start();
            return true;
        });
}

void N3DCGEChar::SetFading(bool on)
{
    Request(true,
        [=, this](float)
        {
            fading.speed = GetManager().GetAnimationRate();
            // On runs from 1 to 0, off runs the same curve backwards.
            fading.reversed = !on;
            fading.Start();
            fading.floatTarget->value = on ? 1.f : 0.f;
            return true;
        });
}

void N3DCGEChar::SetBrightening(bool on, float hold)
{
    Request(true,
        [=, this](float)
        {
            brightening.speed = GetManager().GetAnimationRate();
            brightenHold = brightening.speed * hold;
            brightenStart = kUnset;
            if (on)
                brightening.Start();
            else
                brightening.Finish();
            return true;
        });
}

void N3DCGEChar::SetOutlineShown(const NiColorA& colour, bool on)
{
    if (on == outlineShown || !IsReady())
        return;
    outlineShown = on;
    shading.SetOutline(GetAttachmentNode(), colour, on);
}

void N3DCGEChar::SetBlobShadowSize(float size)
{
    constexpr float usual = 1;
    if (!shadow)
        return;
    // Size 1 gives 0.4; 30 would give 12 and is held at 10.
    shadow->SetHalfSize(std::clamp(size * 0.4f, 0.1f, 10.f));
    shadow->SetTexture(size > usual ? BlobShadow::kRing : BlobShadow::kSpot); // what is larger marks a place
}

// --- Picking ---------------------------------------------------------------------------------------------------------

static float GetPickableTransparency()
{
    // Read once, at the first question, and kept until the program ends.
    static const float min = []
    {
        const std::u16string text = platform::Ini(u"Setting.ini").Text(u"PICKING", u"PickableTransparency", u"0.5");
        return std::strtof(ToUtf8(text).c_str(), nullptr);
    }();
    return min;
}

// With the usual 0.5, a character faded to exactly 0.5 or to the 0.15 of transparency can't be
// picked.
bool N3DCGEChar::IsPickable() const { return IsReady() && alpha > GetPickableTransparency(); }

bool N3DCGEChar::Pick(NiPick& pick, const NiPoint3& origin, const NiPoint3& direction)
{
    // The marks are tested in any case, and a hit on one counts even when the body is missed.
    const bool mark = indicators.Pick(pick, origin, direction);
    const NiCollisionData* data = selection ? selection->GetCollisionData() : nullptr;
    // While the model is shown, a selection volume alone decides about the body, and the meshes
    // aren't tested.
    if (IsShowingModel() && data && data->GetVolume())
    {
        NiPick::Record record;
        if (!data->GetWorldVolume().IsHitByRay(origin, direction, record.distance))
            return mark;
        record.object = GetTransformNode();
        record.point = origin + direction * record.distance;
        pick.AddRecord(std::move(record));
        return true;
    }
    if (GetAdjustmentNode()->GetIndex() < 0)
        return mark;
    pick.SetTarget(IsShowingModel() ? GetTransformNode() : GetIconNode());
    const bool hit = pick.PickObjects(origin, direction, true);
    // The pick belongs to the caller, so it must not keep this target.
    pick.SetTarget(nullptr);
    return hit || mark;
}
