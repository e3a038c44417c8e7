/*
 * Turns a point on the screen into a ray, asks the scene what it hits, and moves furniture or
 * covers according to the answer. The base editor finds the decoration meant by the mouse and,
 * while one of the two editing editors runs, hands over to the editor that suits it. The placement
 * editor remembers the surface below the carried piece in `target`: moving sets or clears it, and
 * dropping uses it up. The paint editor remembers the hovered surface and its top cover, so a
 * hover has to come before applying or removing. Both hold plain pointers, which the removal
 * callbacks clear.
 */
#include "game/housing/NEditor.h"

#include "engine/scene/NCameraController.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NWorldManager.h"
#include "game/housing/ModelBox.h"
#include "game/housing/NDecorationItem.h"
#include "game/housing/NDecorationPanel.h"
#include "game/housing/NDecorationSpace.h"
#include "game/housing/NDecorationSystem.h"
#include "scenegraph/NiRenderer.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace DECSYS
{
    void NEditor::Enter()
    {
        // The two editing kinds do not touch the collector here. It is off by then if the running
        // editor was left before, because its `Leave` switches it off.
        if (kind == EditorKind::Running || kind == EditorKind::Disable)
            system.GetEvents().SetCollecting(kind == EditorKind::Running);
    }

    void NEditor::Leave()
    {
        if (kind == EditorKind::Running)
            system.GetEvents().SetCollecting(false);
    }

    Ray NEditor::ScreenRay(int32_t x, int32_t y) const
    {
        const NWorldManager* const world = system.GetWorld();
        const NiRenderer* const renderer = NiRenderer::GetRenderer();
        // Without a renderer a size is still needed to scale the mouse position, so a fixed one
        // stands in.
        const Size size = renderer ? renderer->GetDefaultTargetSize() : Size{ 1024, 768 };
        Ray ray;
        if (world)
            world->GetCamera().GetCamera()->PointToRay(
                float(x), float(y), float(size.width), float(size.height), ray.origin, ray.direction);
        return ray;
    }

    std::vector<NiPick::Record> NEditor::Pick(const Ray& ray, bool withHidden) const
    {
        const NWorldManager* const world = system.GetWorld();
        // A ray shorter than about 0.001 counts as having no direction and hits nothing.
        if (!world || ray.direction.SqrLength() < 1e-6f)
            return {};
        NiPick pick;
        pick.observeCulled = !withHidden;
        pick.frontOnly = true; // one looks through a wall from behind
        pick.SetTarget(world->GetDoodads().GetRootNode());
        pick.PickObjects(ray.origin, ray.direction);
        return pick.GetResults();
    }

    // Unseen surfaces, on which things stand, lie before the seen ones, which can be covered.
    static bool IsCoverOf(const NiPick::Record& surface, const NiPick::Record& hit)
    {
        // The distance is measured along the surface's normal, not between the two points. On a
        // slanting ray a hit may lie 40 units further along the wall and yet only 3 behind its
        // plane, and it still counts as a cover.
        constexpr float kThickness = 5;
        return std::abs((hit.point - surface.point).Dot(surface.normal.Unit())) <= kThickness;
    }

    NDecoration* NEditor::PickDecorationAt(int32_t x, int32_t y, bool notify)
    {
        // The hits come nearest first. Until a surface is met, any decoration wins; after that
        // only a panel close to that surface does, and the first hit beyond its thickness ends the
        // search. The first surface met stays the measure for all later hits.
        NDecoration* found = nullptr;
        const std::vector<NiPick::Record> hits = Pick(ScreenRay(x, y));
        const NiPick::Record* surface = nullptr;
        for (const NiPick::Record& hit : hits)
        {
            // What stands behind a wall is not meant, but its own paper is, which lies just behind it.
            NDecoration* const here = system.FindDecorationAbove(hit.object);
            if (surface && !IsCoverOf(*surface, hit))
                break;
            if (here && (!surface || dynamic_cast<NDecorationPanel*>(here)))
            {
                found = here;
                break;
            }
            if (!surface && system.FindSpaceOf(hit.object))
                surface = &hit;
        }
        constexpr int32_t kSupper = 7473; // one takes of it by using the table
        // The answer becomes the piece that owns the surface below, and may be null, which the
        // lines below allow for.
        if (found && found->GetSpec().id == kSupper && found->GetSpace())
            found = system.FindDecorationAbove(&found->GetSpace()->GetSource());
        if (notify)
            system.GetEvents().SetHovered(found ? found->GetEntity() : nullptr, system.GetActor());
        // After this another editor may be current, so a caller should ask the system for it again
        // rather than go on with this one.
        if (found && notify && (kind == EditorKind::Placement || kind == EditorKind::Paint))
            system.SetEditor(found->GetEditorKind());
        return found;
    }

    // --- Furniture ---------------------------------------------------------------------------------------------------

    static NDecorationItem* AsItem(NDecoration& decoration) { return dynamic_cast<NDecorationItem*>(&decoration); }

    bool NEditorPlacement::MoveTo(NDecoration& decoration, int32_t x, int32_t y)
    {
        // False also comes back for a decoration that is not furniture; that one does not float
        // but stays as it was.
        NDecorationItem* const item = AsItem(decoration);
        return item && MoveAlong(*item, ScreenRay(x, y));
    }

    // What stands on a piece is carried along: it cannot bear it. Makers hide the surfaces on which things stand, and
    // so does what covers one; but nobody furnishes a part of the house that is hidden itself.
    NDecorationSpace* NEditorPlacement::FindSpaceFor(const NDecorationItem& item, const NiAVObject* hit) const
    {
        NDecorationSpace* const space = system.FindSpaceOf(hit);
        const NiAVObject* above = space && item.Accepts(*space) ? space->GetSource().GetParent() : nullptr;
        if (!above)
            return nullptr;
        // The walk begins at the parent, so a surface that is itself hidden still passes, while a
        // hidden node further up refuses it. Meeting the item's own node means that the surface
        // belongs to the carried piece.
        for (; above; above = above->GetParent())
            if (above == item.GetNode() || above->IsCulled())
                return nullptr;
        return space;
    }

    bool NEditorPlacement::MoveAlong(NDecorationItem& item, const Ray& ray)
    {
        for (const NiPick::Record& hit : Pick(ray, true))
        {
            NDecorationSpace* const space = FindSpaceFor(item, hit.object);
            if (!space)
                continue;
            // Hits without a fitting surface are looked through, but the first fitting one
            // decides. If the piece would stick out there it floats, rather than jumping to a
            // surface further behind.
            if (!CanStick(hit.point, *space, item))
                break;
            PlaceAt(item, *space, hit.point);
            return true;
        }
        Float(item, ray);
        return false;
    }

    // Floors and walls must reach below all of its body: rays from the corners that stand out, against the surface.
    bool NEditorPlacement::CanStick(const NiPoint3& point, const NDecorationSpace& space, NDecorationItem& item) const
    {
        if (space.GetKind() != SpaceKind::Floor && space.GetKind() != SpaceKind::Wall)
            return true;
        constexpr float kInside = 0.9f, kAbove = 10;
        constexpr int kCorners = 4;
        NiAVObject* const body = FindBody(*item.GetNode());
        if (!body)
            return true; // a flame has no corners
        // The box is measured in the body's own space, so the present place and turn of the piece
        // do not matter.
        const auto [low, high] = MeasureModel(*body, body->GetWorld().Inverse());
        // This is where the piece would stand, at its base scale, since `Float` may have shrunk
        // the node.
        NiTransform there{ space.GetSource().GetWorldRotate() * space.GetRotationForAngle(item.GetRotation()), point,
            item.GetBaseScale() };
        // Adds the body's place within the item. The item's present world transform cancels out,
        // so a shrunken piece is tested at full size.
        there = there * (item.GetNode()->GetWorld().Inverse() * body->GetWorld());
        // Pulls the corners a tenth towards the body's origin, so a slight overhang is allowed: a
        // corner 50 units away is tested at 45.
        there.scale *= kInside;
        const NiPoint3& normal = space.GetNormal();
        NiPick pick;
        pick.SetTarget(&space.GetSource());
        for (int i = 0, tried = 0; i < 8 && tried < kCorners; i++)
        {
            const NiPoint3 corner =
                there * NiPoint3{ i & 1 ? high.x : low.x, i & 2 ? low.y : high.y, i & 4 ? low.z : high.z };
            // Corners level with or behind the surface are skipped and not counted. For an upright
            // box on a floor the first four are the upper ones, and once they have passed the loop
            // ends.
            if ((corner - point).Dot(normal) <= 0)
                continue;
            if (!pick.PickObjects(corner + normal * kAbove, -normal))
                return false;
            tried++;
        }
        return true;
    }

    void NEditorPlacement::PlaceAt(NDecorationItem& item, NDecorationSpace& space, const NiPoint3& point)
    {
        // This only shows the piece in its place; `Drop` attaches it. A piece attached to another
        // space is detached first, one attached to this same space is not.
        target = &space;
        if (item.GetSpace() && item.GetSpace() != &space)
            item.DetachFromSpace();
        item.HangOn(space.GetAttachNode());
        item.KeepOwnSize();
        item.SetRotation(item.GetRotation(), &space);
        // The hit is a world point, so it is brought into the space of the node on which the piece
        // now hangs.
        item.SetPosition(space.GetAttachNode().GetWorld().Inverse() * point, &space);
        item.Invoke("Fitting", { .space = &space });
        item.Invoke("CenterAlign", { .space = &space });
    }

    // In front of the camera, and so small that it hides nothing.
    void NEditorPlacement::Float(NDecorationItem& item, const Ray& ray)
    {
        constexpr float kAway = 2, kLargest = 0.3f;
        NWorldManager* const world = system.GetWorld();
        target = nullptr;
        // Detaching comes before the check for a world, so the piece loses its space and `target`
        // even when it cannot be shown floating.
        item.DetachFromSpace();
        if (!world || !world->GetFreeNodeRoot())
            return;
        NiAVObject& node = *item.GetNode();
        item.HangOn(*world->GetFreeNodeRoot());
        // Dividing by the present scale gives the radius at scale 1, so repeated calls do not
        // shrink the piece further. A radius of 30 gives a scale of 0.3 / 30 = 0.01; one of 0.2
        // would give 1.5, but the base scale is the limit.
        const float size = node.GetWorldBound().radius / std::max(node.GetScale(), 1e-6f);
        node.SetScale(std::min(item.GetBaseScale(), kLargest / std::max(size, 1e-6f)));
        const NiPoint3 ahead = world->GetCamera().GetCamera()->GetWorldDirection(); // it shows the player its front
        // The first turn follows the camera's heading about the vertical axis, the second leans
        // the piece. The default pitch of -0.314 is negated to a lean of 18 degrees.
        node.SetRotate(
            NiMatrix3::RotationZ(std::atan2(-ahead.x, ahead.y)) * NiMatrix3::RotationX(-system.GetCarriedPitch()));
        node.SetTranslate(ray.origin + ray.direction.Unit() * kAway);
        UpdatePlaced(node);
    }

    bool NEditorPlacement::PlaceOnPickedSpace(NDecoration& decoration, float worldX, float worldY)
    {
        NDecorationItem* const item = AsItem(decoration);
        // Unlike `MoveAlong`, this does not test the corners, and when nothing fits the piece is
        // left untouched instead of floating.
        for (const NiPick::Record& hit : item ? Pick(DownAt(worldX, worldY), true) : std::vector<NiPick::Record>())
            if (NDecorationSpace* const space = FindSpaceFor(*item, hit.object))
            {
                PlaceAt(*item, *space, hit.point);
                return true;
            }
        return false;
    }

    bool NEditorPlacement::Drop(NDecoration& decoration)
    {
        NDecorationSpace* const space = target;
        // Cleared whatever the outcome, so another attempt needs a new move first. A piece that
        // still has a space is refused.
        target = nullptr;
        return AsItem(decoration) && space && !decoration.GetSpace() && decoration.AttachToSpace(*space);
    }

    bool NEditorPlacement::Rotate(NDecoration& decoration, float radians)
    {
        constexpr float kTurn = 2 * std::numbers::pi_v<float>;
        NDecorationItem* const item = AsItem(decoration);
        // A carried piece has no space yet, so the one below it serves; a floating piece has
        // neither and cannot be turned.
        NDecorationSpace* const space = decoration.GetSpace() ? decoration.GetSpace() : target;
        if (!item || !space || !decoration.GetSpec().HasMethod("Rotation"))
            return false;
        float angle = item->GetRotation() + radians;
        // Keeps the angle within one turn either way: 6.0 + 0.5 = 6.5 becomes about 0.22. Only one
        // turn is taken off or added, which is enough for steps of up to a full turn.
        angle = angle > kTurn ? angle - kTurn : angle < -kTurn ? angle + kTurn : angle;
        return decoration.Invoke("Rotation", { .space = space, .angle = angle });
    }

    bool NEditorPlacement::TakeOff(NDecoration& decoration)
    {
        if (!AsItem(decoration) || !decoration.GetSpace())
            return false;
        decoration.DetachFromSpace();
        return true;
    }

    // --- Covers ------------------------------------------------------------------------------------------------------

    static constexpr DecorationColor kLight{ { 0, 1, 0 }, 1 };

    void NEditorPaint::SetPaintKind(SpaceKind kind)
    {
        // Other kinds are ignored and the earlier choice stays. The surface hovered now is kept
        // until the next hover.
        if (kind == SpaceKind::Wallpaper || kind == SpaceKind::Tile)
            paintKind = kind;
    }

    void NEditorPaint::Light(bool on)
    {
        // The cover is lit if there is one, else the bare surface. Whoever changes `space` or
        // `panel` must switch the light off first, or the old object keeps its tint.
        NiAVObject* const seen = panel ? panel->GetNode() : space ? &space->GetSource() : nullptr;
        if (on)
            Tint(seen, kLight);
        else
            RestoreTint(seen);
    }

    void NEditorPaint::Reset()
    {
        Light(false);
        space = nullptr;
        panel = nullptr;
    }

    // Leaving keeps the remembered surface, so coming back lights it again.
    void NEditorPaint::Enter() { Light(true); }
    void NEditorPaint::Leave() { Light(false); }

    void NEditorPaint::OnSpaceRemoved(const NDecorationSpace& removed)
    {
        // `Reset` still reaches the object through the pointer to restore its tint, so this must
        // be called before the object is destroyed. The same holds for a removed cover.
        if (&removed == space)
            Reset();
    }

    void NEditorPaint::OnDecorationRemoved(const NDecoration& removed)
    {
        if (&removed == panel)
            Reset();
    }

    bool NEditorPaint::Hover(const Ray& ray, bool highlight)
    {
        NDecorationSpace* found = nullptr;
        NDecorationPanel* cover = nullptr;
        for (const NiPick::Record& hit : Pick(ray))
        {
            // A cover that is hit stands for the surface it lies on. Hits of the wrong kind, and
            // furniture, are passed over, so a wall behind a cupboard can still be found.
            cover = dynamic_cast<NDecorationPanel*>(system.FindDecorationAbove(hit.object));
            found = cover ? cover->GetSpace() : system.FindSpaceOf(hit.object);
            if (found && found->GetKind() == paintKind)
                break;
            found = nullptr;
            cover = nullptr;
        }
        Light(false);
        space = found;
        panel = cover;
        if (highlight)
            Light(true);
        return space;
    }

    bool NEditorPaint::ApplyCurrent(NDecoration& decoration)
    {
        auto* const cover = dynamic_cast<NDecorationPanel*>(&decoration);
        if (!cover || !space)
            return false;
        // The light goes off while `panel` still names what is lit. If applying fails, the hovered
        // surface stays remembered but unlit.
        Light(false);
        if (!cover->ApplyPanel(*space))
            return false;
        panel = cover;
        return true;
    }

    NDecoration* NEditorPaint::RemoveCurrentPanel()
    {
        NDecorationPanel* const removed = panel;
        if (!removed)
            return nullptr;
        Light(false);
        removed->TakeOffSpace();
        // The surface stays current and the front of its list becomes the next cover, so repeated
        // calls peel off one layer after another until null comes back. The removed piece is only
        // taken off, not destroyed.
        const auto* const left = space ? &space->GetDecorations() : nullptr;
        panel = left && !left->empty() ? dynamic_cast<NDecorationPanel*>(left->front()) : nullptr;
        return removed;
    }

    void NEditorPaint::ClearHover() { Reset(); }

    bool NEditorPaint::TakeOff(NDecoration& decoration)
    {
        auto* const cover = dynamic_cast<NDecorationPanel*>(&decoration);
        if (!cover || !cover->GetSpace())
            return false;
        // The current cover goes this way so that `panel` moves on to the next one and does not
        // keep pointing at a piece that is off the wall.
        if (cover == panel)
            return RemoveCurrentPanel();
        cover->TakeOffSpace();
        RestoreTint(cover->GetNode());
        return true;
    }
}
