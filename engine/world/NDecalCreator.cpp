#include "engine/world/NDecalCreator.h"

#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiTimeController.h"
#include "scenegraph/NiZBufferProperty.h"

#include <algorithm>

static constexpr uint32_t kSteps = 12; // of the net, a side
static constexpr float kLift = 0.03f;

// Keeps a net of the flat mesh's size and picture on the surfaces.
class NDecalController : public NiTimeController
{
    NI_OBJECT(NDecalController, NiTimeController);

public:
    NDecalController(NiMesh& flat, const std::vector<NDecalCreator*>& surfaces) : flat(&flat), surfaces(surfaces) {}

    static NiPointer<NiMesh> MakeNet(NiMesh& flat);
    void Update(float) override;

private:
    const NiPointer<NiMesh> flat;
    const std::vector<NDecalCreator*>& surfaces;
    NiTransform laidAt;
    bool isLaid = false;
};

struct FlatArea
{
    NiPoint2 low{ FLT_MAX, FLT_MAX }, high{ -FLT_MAX, -FLT_MAX };
    NiPoint2 At(uint32_t vertex) const
    {
        return { std::lerp(low.x, high.x, float(vertex % (kSteps + 1)) / kSteps),
            std::lerp(low.y, high.y, float(vertex / (kSteps + 1)) / kSteps) };
    }
};

static FlatArea GetArea(const NiMesh& flat)
{
    FlatArea area;
    for (const NiPoint3& place : flat.Read<NiPoint3>(NiSemantic::Position))
    {
        area.low = { std::min(area.low.x, place.x), std::min(area.low.y, place.y) };
        area.high = { std::max(area.high.x, place.x), std::max(area.high.y, place.y) };
    }
    return area;
}

NiPointer<NiMesh> NDecalController::MakeNet(NiMesh& flat)
{
    constexpr uint32_t kCount = (kSteps + 1) * (kSteps + 1);
    const NiPointer<NiMesh> net = new NiMesh;
    net->SetName("DEC_COPY");
    net->SetStream(NiSemantic::Position, NiDataFormat::Float3, kCount, NiDataStream::kMutableAccess);
    net->SetStream(NiSemantic::Normal, NiDataFormat::Float3, kCount);
    const auto normals = net->Write<NiPoint3>(NiSemantic::Normal);
    for (uint32_t i = 0; i < kCount; i++)
        normals[i] = { 0, 0, 1 };
    std::vector<uint16_t> indices;
    for (uint32_t row = 0; row < kSteps; row++)
        for (uint32_t column = 0; column < kSteps; column++)
            for (const uint32_t corner : { 0u, 1u, kSteps + 1, kSteps + 1, 1u, kSteps + 2 })
                indices.push_back(uint16_t(row * (kSteps + 1) + column + corner));
    net->SetIndices(indices);

    // The picture runs evenly over the flat mesh: its first triangle tells how.
    const auto places = flat.Read<NiPoint3>(NiSemantic::Position);
    const auto pictures = flat.Read<NiPoint2>(NiSemantic::TexCoord);
    if (places.size() >= 3 && pictures.size() >= 3)
    {
        const NiPoint3 across = places[1] - places[0], along = places[2] - places[0];
        const float area = across.x * along.y - across.y * along.x;
        const FlatArea flatArea = GetArea(flat);
        net->SetStream(NiSemantic::TexCoord, NiDataFormat::Float2, kCount);
        const auto out = net->Write<NiPoint2>(NiSemantic::TexCoord);
        for (uint32_t i = 0; i < kCount && area != 0; i++)
        {
            const NiPoint2 offset = flatArea.At(i) - NiPoint2{ places[0].x, places[0].y };
            const float s = (offset.x * along.y - offset.y * along.x) / area,
                        t = (across.x * offset.y - across.y * offset.x) / area;
            out[i] = pictures[0] + (pictures[1] - pictures[0]) * s + (pictures[2] - pictures[0]) * t;
        }
    }

    for (const auto& property : flat.GetProperties())
        net->AttachProperty(property);
    const NiPointer<NiZBufferProperty> depth = new NiZBufferProperty;
    depth->SetWriting(false);
    net->AttachProperty(depth);
    net->ApplyMaterial(flat.GetActiveMaterial());
    return net;
}

void NDecalController::Update(float)
{
    auto* net = static_cast<NiMesh*>(GetTarget());
    const NiNode* parent = net->GetParent();
    if (!parent)
        return;
    const NiTransform place = parent->GetWorld() * flat->GetLocal();
    net->SetLocal(parent->GetWorld().Inverse()); // the net's corners are places of the world
    const bool isNew =
        std::any_of(surfaces.begin(), surfaces.end(), [](const auto* surface) { return surface->IsNew(); });
    if (isLaid && !isNew && place == laidAt)
        return;
    isLaid = true;
    laidAt = place;

    const FlatArea area = GetArea(*flat);
    const auto corners = net->Write<NiPoint3>(NiSemantic::Position);
    for (uint32_t i = 0; i < corners.size(); i++)
    {
        const NiPoint2 at = area.At(i);
        NiPoint3 corner = place * NiPoint3{ at.x, at.y, 0 };
        float highest = -FLT_MAX;
        for (const NDecalCreator* surface : surfaces)
            if (float height; surface->GetHeight(corner.x, corner.y, height))
                highest = std::max(highest, height);
        if (highest > -FLT_MAX)
            corner.z = highest + kLift;
        corners[i] = corner;
    }
    net->RecomputeBound();
}

bool NDecalCreator::ConvertToDecalGeometry(NiAVObject* model, const std::vector<NDecalCreator*>& surfaces)
{
    if (!model)
        return false;
    std::vector<NiMesh*> flats;
    const auto collect = [&](const auto& self, NiAVObject* object, bool isDecal) -> void
    {
        if (!object)
            return;
        isDecal |= object->GetName().View().find("DECAL") != std::string_view::npos;
        if (const auto* node = NiCast<NiNode>(object))
            for (size_t i = 0; i < node->GetChildCount(); i++)
                self(self, node->GetAt(i), isDecal);
        else if (auto* mesh = NiCast<NiMesh>(object);
                 mesh && isDecal && mesh->GetParent() && !mesh->IsCulled() && !mesh->GetController<NDecalController>())
            flats.push_back(mesh);
    };
    collect(collect, model, false);
    for (NiMesh* flat : flats)
    {
        const NiPointer<NiMesh> net = NDecalController::MakeNet(*flat);
        const NiPointer<NDecalController> controller = new NDecalController(*flat, surfaces);
        controller->SetTarget(net);
        flat->SetCulled(true);
        flat->GetParent()->AttachChild(net, true);
        net->UpdateProperties();
        net->UpdateEffects();
    }
    return true;
}
