/*
 * Draws bounding volumes as coloured lines in the scene, as switched on in Setting.ini.
 * ShowVolumes walks the nodes, lets Lines turn each node's collision volume into pairs of end
 * points, and attaches the resulting mesh to that same node. The settings are read once, at the
 * first question from any of the public functions, and also supply the wireframe switch for decals
 * and the collision radius of characters.
 */
#include "engine/world/VolumeDisplay.h"

#include "platform/Ini.h"
#include "scenegraph/NiCollisionData.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiVertexColorProperty.h"

#include <cmath>
#include <numbers>
#include <vector>

namespace
{
    struct Settings
    {
        Settings()
        {
            constexpr std::u16string_view section = u"APP";
            const platform::Ini file(u"Setting.ini");
            // Any number other than 0 switches the display on.
            shown[int(VolumeKind::Doodad)] = file.Number(section, u"DrawDoodadABV");
            shown[int(VolumeKind::Selection)] = file.Number(section, u"DrawCharacterABV1");
            shown[int(VolumeKind::Collision)] = file.Number(section, u"DrawCharacterABV2");
            wiredDecals = file.Number(section, u"WireframeDecal");
            // The file holds hundredths: 150 becomes 1.5.
            radius = float(file.Number(section, u"CharABVRadius")) / 100;
        }

        bool shown[3], wiredDecals;
        float radius; // 0: the usual one
    };

    const Settings& Get()
    {
        // Made at first use and kept until the program ends, so later edits of the file have no
        // effect before a restart.
        static const Settings settings;
        return settings;
    }

    // Collects lines from any number of volumes before ToMesh copies them into one mesh.
    class Lines
    {
    public:
        void Add(const NiBoundingVolume& volume)
        {
            const NiPoint3 middle = volume.center;
            const float r = volume.radius;
            switch (volume.type)
            {
                case NiBoundingVolume::Type::Sphere:
                    // Three great circles, in the planes of axes 0 and 1, 1 and 2, and 2 and 0.
                    // The volume's axes must be set for a sphere too, or the circles collapse.
                    for (int i = 0; i < 3; i++)
                        AddCircle(middle, volume.axes[i] * r, volume.axes[(i + 1) % 3] * r);
                    break;
                case NiBoundingVolume::Type::Capsule: AddCapsule(volume); break;
                case NiBoundingVolume::Type::Box: AddBox(volume); break;
                // Parts can be unions themselves; they all end up in the same list.
                case NiBoundingVolume::Type::Union:
                    for (const NiBoundingVolume& part : volume.parts)
                        Add(part);
                    break;
                default: break;
            }
        }

        NiPointer<NiMesh> ToMesh(const NiColorA& colour) const
        {
            const auto count = uint32_t(ends.size());
            const NiPointer<NiMesh> mesh = new NiMesh;
            // Every two points form a line of their own, so shapes can follow each other without
            // being joined.
            mesh->SetPrimitive(NiMesh::Primitive::Lines);
            mesh->SetStream(NiSemantic::Position, NiDataFormat::Float3, count);
            mesh->SetStream(NiSemantic::Color, NiDataFormat::Float4, count);
            const auto places = mesh->Write<NiPoint3>(NiSemantic::Position);
            const auto tints = mesh->Write<NiColorA>(NiSemantic::Color);
            for (uint32_t i = 0; i < count; i++)
            {
                places[i] = ends[i];
                tints[i] = colour;
            }
            mesh->RecomputeBound();
            const NiPointer<NiVertexColorProperty> colours = new NiVertexColorProperty;
            colours->SetSource(NiVertexColorProperty::Source::Emissive);
            colours->SetLighting(NiVertexColorProperty::Lighting::Emissive);
            mesh->AttachProperty(colours);
            return mesh;
        }

    private:
        void AddLine(const NiPoint3& a, const NiPoint3& b) { ends.insert(ends.end(), { a, b }); }

        // The two vectors carry the radius already, so their length sets the size of the circle.
        void AddCircle(const NiPoint3& middle, const NiPoint3& across, const NiPoint3& up)
        {
            constexpr int steps = 24;
            const auto at = [&](int step)
            {
                const float angle = 2 * std::numbers::pi_v<float> * float(step) / steps;
                return middle + across * std::cos(angle) + up * std::sin(angle);
            };
            // Each step turns by 15 degrees, and the last line ends where the first began.
            for (int i = 0; i < steps; i++)
                AddLine(at(i), at(i + 1));
        }

        void AddCapsule(const NiBoundingVolume& volume)
        {
            // The second vector must not run along the capsule, or the cross product has no
            // direction. For an axis of (1, 0, 0) the y axis is taken, and side points along z.
            const NiPoint3 along = volume.axes[0],
                           other = std::abs(along.x) < 0.9f ? NiPoint3{ 1, 0, 0 } : NiPoint3{ 0, 1, 0 };
            // With an axis of length 1, front is at right angles to side and just as long, so it
            // needs no scaling.
            const NiPoint3 side = along.Cross(other).Unit() * volume.radius, front = along.Cross(side);
            // The x extent is half the length of the straight part. Each end gets a ring around
            // the axis and a full circle along it, whose outer half outlines the cap.
            for (const float end : { -volume.extents.x, volume.extents.x })
            {
                const NiPoint3 middle = volume.center + along * end;
                AddCircle(middle, side, front);
                AddCircle(middle, side, along * volume.radius);
            }
            // Four straight lines join the two rings at quarter turns.
            for (const NiPoint3& edge : { side, side * -1, front, front * -1 })
                AddLine(
                    volume.center + edge - along * volume.extents.x, volume.center + edge + along * volume.extents.x);
        }

        void AddBox(const NiBoundingVolume& volume)
        {
            // Vectors from the centre to the middle of three faces; the extents are half lengths.
            const NiPoint3 half[] = { volume.axes[0] * volume.extents.x, volume.axes[1] * volume.extents.y,
                volume.axes[2] * volume.extents.z };
            for (int i = 0; i < 3; i++)
                for (const float a : { -1.f, 1.f })
                    for (const float b : { -1.f, 1.f })
                    {
                        // The middle of an edge that runs along axis i, moved out along the other
                        // two. Four sign pairs for each of three axes make the 12 edges.
                        const NiPoint3 edge = volume.center + half[(i + 1) % 3] * a + half[(i + 2) % 3] * b;
                        AddLine(edge - half[i], edge + half[i]);
                    }
        }

        std::vector<NiPoint3> ends; // two a line
    };
}

// Goes through the children before the node itself, and also past nodes without a volume. Meshes
// are added and none are removed, so one call per scene and kind is enough.
void ShowVolumes(NiNode& scene, VolumeKind kind)
{
    // Indexed by VolumeKind, as is Settings::shown; a new kind needs an entry in both.
    static constexpr NiColorA colours[] = { { 1, 0, 0, 1 }, { 1, 1, 0, 1 }, { 0, 1, 1, 1 } };
    if (!Get().shown[int(kind)])
        return;
    // The count is taken before this node gets its own line mesh, which is attached last and so
    // stays out of the walk.
    for (size_t i = 0, count = scene.GetChildCount(); i < count; i++)
        if (auto* const child = NiCast<NiNode>(scene.GetAt(i)))
            ShowVolumes(*child, kind);
    const NiCollisionData* const data = scene.GetCollisionData();
    if (!data || !data->GetVolume())
        return;
    Lines lines;
    lines.Add(*data->GetVolume());
    // The volume is used as it stands, in the node's own space, and the lines move with the node.
    scene.AttachChild(lines.ToMesh(colours[int(kind)]));
}

bool AreDecalsWired() { return Get().wiredDecals; }

// A radius of 0 or less in the settings leaves the caller's value in force.
float GetCharCollisionRadius(float usual) { return Get().radius > 0 ? Get().radius : usual; }
