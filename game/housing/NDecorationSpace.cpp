/*
 * Turns a node of a model into a surface that carries decorations, and tells which zone a surface
 * belongs to. The constructor names the space after its doodad and source, finds which way the
 * surface looks, and hangs an attach node near the source. Decorations enter and leave the list by
 * LinkDecoration and UnlinkDecoration; the space doesn't own them. UpdatePlaced must follow a
 * change of place, since it refreshes the bounds up to the root.
 */
#include "game/housing/NDecorationSpace.h"

#include "core/Format.h"
#include "engine/scene/BlockerData.h"
#include "engine/scene/NBlockerData.h"
#include "engine/world/FrameClock.h"
#include "game/housing/ModelBox.h"
#include "scenegraph/NiMesh.h"

#include <algorithm>
#include <cmath>

namespace DECSYS
{
    static float Now() { return float(GetFrameClock().GetTime()); }

    static NiMesh* FindMesh(NiAVObject& root)
    {
        NiMesh* mesh = nullptr;
        NiForEach(&root, [&](NiAVObject& object) { mesh = mesh ? mesh : NiCast<NiMesh>(&object); });
        return mesh;
    }

    void UpdatePlaced(NiAVObject& object)
    {
        object.Update(Now());
        for (NiNode* above = object.GetParent(); above; above = above->GetParent())
            above->UpdateNodeBound();
    }

    const NiAVObject* FindDoodadRoot(const NiAVObject* object)
    {
        while (object && !object->GetName().View().starts_with("##"))
            object = object->GetParent();
        return object;
    }

    NDecorationSpace::NDecorationSpace(NiAVObject& source, SpaceKind kind, uint32_t zones)
        : kind(kind), zones(zones), source(&source), attachNode(new NiNode)
    {
        const NiAVObject* const root = FindDoodadRoot(&source);
        // The names "##11_4" and "HTABLE01" give "##11_4:HTABLE01". The name is fixed here, so the
        // doodad must have its own before its surfaces are made.
        keyName = Format("%s:%s", root ? root->GetName().View() : "##", source.GetName().View());
        attachNode->SetName(keyName.c_str());
        if (NBlockerData* const wall = GetBlockerData(&source)) // which fades also when its paper is in the way
            attachNode->AddExtraData(wall);
        FindFacing();
        PlaceAttachNode();
    }

    // Takes away just the attach node. ForgetSpaces destroys the decorations beforehand, while
    // they can still reach this space.
    NDecorationSpace::~NDecorationSpace()
    {
        if (attachNode->GetParent())
            attachNode->GetParent()->DetachChild(attachNode);
    }

    // Things look along -y; on a wall they look away from it.
    void NDecorationSpace::FindFacing()
    {
        // The other kinds keep the upward normal (0, 0, 1).
        if (kind != SpaceKind::Curtain && kind != SpaceKind::Wall && kind != SpaceKind::Wallpaper)
            return;
        constexpr NiPoint3 front{ 0, -1, 0 }, left{ -1, 0, 0 };
        normal = front;
        NiMatrix3 back;
        if (const NiMesh* const mesh = FindMesh(*source))
        {
            const auto normals = mesh->Read<NiPoint3>(NiSemantic::Normal);
            // The transpose of a rotation is its inverse, so this leads from the world back into
            // the coordinates of the mesh.
            back = mesh->GetWorldRotate().Transpose();
            if (normals.size() > 0)
                normal = (mesh->GetWorldRotate() * normals[0]).Unit();
        }
        // Rounding can bring the product just above 1, for which acos has no result.
        const float angle = std::acos(std::clamp(normal.Dot(front), -1.0f, 1.0f));
        // acos gives 0 to 180 degrees without a side, so the product with left chooses the sign.
        // Both (1, 0, 0) and (-1, 0, 0) give 90 degrees; the first is turned by +90, the second by
        // -90.
        placementRotation = back * NiMatrix3::RotationZ(normal.Dot(left) < 0 ? angle : -angle);
        modelNormal = back * normal;
    }

    void NDecorationSpace::PlaceAttachNode()
    {
        NiNode* parent = source->GetParent();
        if (!parent)
            return;
        NiTransform place = source->GetLocal();
        // A cover is a clone with the source's own local transform; if the attach node had it too,
        // it would count twice.
        if (kind == SpaceKind::Wallpaper || kind == SpaceKind::Tile)
            place = {};
        else if (kind == SpaceKind::Field && parent->GetParent())
        {
            // The attach node goes one level higher, so the parent's transform is worked in to
            // keep it at the same spot.
            place = parent->GetLocal() * place;
            parent = parent->GetParent();
        }
        // A mirrored source has a negative scale, which would mirror what stands on it; -1 becomes
        // 1.
        place.scale = std::abs(place.scale);
        attachNode->SetLocal(place);
        parent->AttachChild(attachNode);
        parent->Update(Now());
    }

    // Clockwise, as all that stands in the world: houses are stored so.
    NiMatrix3 NDecorationSpace::GetRotationForAngle(float radians) const
    {
        // The right factor works first: the thing is made to face away from the surface, then spun
        // about the normal.
        return NiMatrix3::FromAngleAxis(-radians, modelNormal) * placementRotation;
    }

    bool NDecorationSpace::CanCarry(std::span<const SpaceKind> kinds, uint32_t wantedZones) const
    {
        // One shared zone bit is enough, but a decoration without any zone fits nowhere.
        return std::ranges::find(kinds, kind) != kinds.end() && (zones & wantedZones);
    }

    void NDecorationSpace::LinkDecoration(NDecoration& decoration)
    {
        // New ones go to the front, on which ShowTop relies to find the top cover. One that is
        // linked already keeps its place.
        if (std::ranges::find(decorations, &decoration) == decorations.end())
            decorations.insert(decorations.begin(), &decoration);
    }

    void NDecorationSpace::UnlinkDecoration(NDecoration& decoration) { std::erase(decorations, &decoration); }

    void NDecorationZoneList::AddZone(const float (&limits)[4], uint32_t bits)
    {
        zones.push_back({ { limits[0], limits[1], limits[2], limits[3] }, bits });
    }

    // A turned surface counts as if it were turned the other way: houses were furnished by that, and what stands there
    // must still be allowed.
    uint32_t NDecorationZoneList::FindZone(const NiAVObject& surface) const
    {
        const ModelBox box = MeasureModel(const_cast<NiAVObject&>(surface), surface.GetWorld().Inverse());
        NiTransform place = surface.GetWorld();
        place.rotation = place.rotation.Transpose();
        const NiPoint3 first = place * box.low, last = place * box.high;
        // Zones are tried in the order in which they were added, and the first that fits wins.
        const auto zone = std::ranges::find_if(zones,
            [&](const Zone& each)
            {
                return first.x <= each.limits[0] && last.y >= each.limits[1] && first.y >= each.limits[2] &&
                       last.y <= each.limits[3];
            });
        return zone == zones.end() ? kAllZones : zone->bits;
    }
}
