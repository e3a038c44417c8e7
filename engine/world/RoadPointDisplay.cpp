/*
 * Builds a scene tree of marks, number labels and link lines from the road point system, for one
 * map at a time. Listener calls only set a flag; the next Update sees it, throws the whole tree
 * away and builds it again under the system's lock. Show picks the map and forces such a rebuild.
 * One static display exists at most, and the listeners find it through that pointer. Heights come
 * from the current world's terrain, so the tree fits the ground as it was at the last rebuild.
 */
#include "engine/world/RoadPointDisplay.h"

#include "core/Format.h"
#include "engine/world/GridUnits.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/TerrainHeight.h"
#include "engine/world/WorldEngine.h"
#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiBillboardNode.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiStencilProperty.h"
#include "scenegraph/NiTexturingProperty.h"
#include "scenegraph/NiVertexColorProperty.h"

static constexpr float kDigitWidth = 0.4f, kMarkSize = 0.25f, kLineStep = 0.4f;

static std::unique_ptr<RoadPointDisplay> display;

void CreateRoadPointDisplay(NRoadPointSystem* system)
{
    // Any former display is replaced, along with its tree. The new one starts with no map and
    // stays empty until Show is called.
    display = system ? std::make_unique<RoadPointDisplay>(*system) : nullptr;
}

RoadPointDisplay* GetRoadPointDisplay() { return display.get(); }

RoadPointDisplay::RoadPointDisplay(NRoadPointSystem& system) : system(system), root(new NiNode)
{
    // The system owns the listener, which can therefore outlive the display. It holds no pointer
    // to it but goes through the static one, and a call that finds none does nothing.
    struct Listener : RoadPointListener
    {
        static void Mark()
        {
            if (display)
                display->MarkChanged();
        }
        void OnPointAdded(int32_t) override { Mark(); }
        void OnLinkAdded(int32_t, int32_t) override { Mark(); }
        void OnPointRemoved(int32_t) override { Mark(); }
    };
    system.AddListener(std::make_unique<Listener>());
    root->SetName("RPViewerRoot");
    const NiPointer<NiStencilProperty> bothSides = new NiStencilProperty;
    // Drawn from both sides, so the flat labels and the marks do not depend on the winding of
    // their triangles.
    bothSides->SetDrawMode(NiStencilProperty::DrawMode::Both);
    root->AttachProperty(bothSides);
    const NiPointer<NiVertexColorProperty> colours = new NiVertexColorProperty;
    // The vertex colours count as emitted light, which keeps green and magenta the same by day and
    // night.
    colours->SetSource(NiVertexColorProperty::Source::Emissive);
    colours->SetLighting(NiVertexColorProperty::Lighting::Emissive);
    root->AttachProperty(colours);
}

static NiPoint3 PlaceOf(const RoadPoint& point) { return GetHalfCellCenterWorld({ point.x, point.y }); }

// Makes a mesh with one colour throughout and no indices. The caller adds those, or another kind
// of primitive, as the shape needs.
static NiPointer<NiMesh> MakeMesh(std::span<const NiPoint3> places, const NiColorA& colour)
{
    const auto count = uint32_t(places.size());
    const NiPointer<NiMesh> mesh = new NiMesh;
    mesh->SetStream(NiSemantic::Position, NiDataFormat::Float3, count);
    mesh->SetStream(NiSemantic::Color, NiDataFormat::Float4, count);
    const auto positions = mesh->Write<NiPoint3>(NiSemantic::Position);
    const auto colours = mesh->Write<NiColorA>(NiSemantic::Color);
    for (uint32_t i = 0; i < count; i++)
    {
        positions[i] = places[i];
        colours[i] = colour;
    }
    mesh->RecomputeBound();
    return mesh;
}

// Digits from a picture that has them side by side, from 0 to 9.
static NiPointer<NiNode> MakeLabel(int32_t number)
{
    // Loaded with the first label and shared by all later ones. If there is no texture, the label
    // is still built, without the picture.
    static const NiPointer<NiSourceTexture> digits = NiSourceTexture::Create(u"NTexture\\roadpointnumber.tga");
    const std::string text = Format("%d", number);
    std::vector<NiPoint3> places;
    std::vector<uint16_t> indices;
    for (size_t i = 0; i < text.size(); i++)
    {
        // Centres the text on the point: the two digits of 12 start at -0.4 and 0, so the label
        // reaches from -0.4 to 0.4.
        const float left = (float(i) - float(text.size()) / 2) * kDigitWidth;
        // The indices must be added before the corners, while places.size() is still the number of
        // this digit's first corner. The corners follow as left top, left bottom, right top, right
        // bottom.
        for (const uint16_t corner : { 0, 1, 2, 2, 1, 3 })
            indices.push_back(uint16_t(places.size() + corner));
        for (const float x : { left, left + kDigitWidth })
            for (const float y : { 1.6f * kDigitWidth, 0.f })
                places.push_back({ x, y, 0 });
    }
    const NiPointer<NiMesh> mesh = MakeMesh(places, NiColorA(1, 1, 1, 1));
    mesh->SetStream(NiSemantic::TexCoord, NiDataFormat::Float2, uint32_t(places.size()));
    const auto pictures = mesh->Write<NiPoint2>(NiSemantic::TexCoord);
    // Each digit covers a tenth of the picture's width: a 7 runs from 0.7 to 0.8. This relies on
    // text made of digits alone, which holds because Update counts points from 1.
    for (uint32_t i = 0; i < places.size(); i++)
        pictures[i] = { (float(text[i / 4] - '0') + float(i % 4 / 2)) / 10, float(i % 2) };
    mesh->SetIndices(indices);
    if (digits)
        mesh->AttachProperty(new NiTexturingProperty(digits));
    const NiPointer<NiAlphaProperty> clear = new NiAlphaProperty;
    clear->SetBlending(true);
    mesh->AttachProperty(clear);
    const NiPointer<NiBillboardNode> label = new NiBillboardNode;
    label->AttachChild(mesh);
    // Twice the mark's size puts the foot of the digits at 0.5, clear of the mark's tip at 0.25.
    label->SetTranslate(0, 0, 2 * kMarkSize);
    return label.Get();
}

void RoadPointDisplay::AddPoint(const RoadPoint& point)
{
    bool leadsAway = false;
    // A link of 0 is an empty slot, and links to points not in use are passed over.
    for (const int16_t link : point.links)
        if (const RoadPoint* target = link ? system.GetUsedRoadPoint(link) : nullptr)
        {
            leadsAway |= target->map != point.map;
            // For points 3 and 7 linked both ways, 3 draws the line and 7 leaves it out, since 3
            // is lower and links back. If only 7 links to 3, then 7 draws it. Links to other maps
            // get no line, just the magenta mark.
            if (target->map == point.map &&
                (target->number > point.number ||
                    !std::count(std::begin(target->links), std::end(target->links), int16_t(point.number))))
                AddLine(point, *target); // once for both ways
        }

    const float s = kMarkSize;
    const NiPoint3 tips[] = { { 0, 0, s }, { s, 0, 0 }, { 0, s, 0 }, { -s, 0, 0 }, { 0, -s, 0 }, { 0, 0, -s } };
    // Eight triangles of an octahedron: tip 0 is the top, 5 the bottom, and 1 to 4 go round the
    // middle.
    static constexpr uint16_t kFaces[] = { 0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 1, 5, 2, 1, 5, 3, 2, 5, 4, 3, 5, 1, 4 };
    const NiPointer<NiMesh> mark = MakeMesh(tips, leadsAway ? NiColorA(1, 0, 1, 1) : NiColorA(0, 1, 0, 1));
    mark->SetIndices(kFaces);
    mark->SetName("##RoadPointVertex");
    const NiPointer<NiNode> node = new NiNode;
    node->SetName(Format("%d", point.number).c_str());
    node->SetTranslate(PlaceOf(point));
    node->AttachChild(mark);
    node->AttachChild(MakeLabel(point.number));
    root->AttachChild(node);
}

void RoadPointDisplay::AddLine(const RoadPoint& from, const RoadPoint& to)
{
    const NiPoint3 start = PlaceOf(from), way = PlaceOf(to) - start;
    // The extra step keeps the pieces shorter than kLineStep and avoids a division by zero when
    // both places are the same. A length of 1 gives 3 steps and 4 points.
    const auto steps = size_t(way.Length() / kLineStep) + 1;
    std::vector<NiPoint3> places;
    for (size_t i = 0; i <= steps; i++)
    {
        const NiPoint3 place = start + way * (float(i) / float(steps));
        // Every point takes its own height from the terrain, so the line follows hills between its
        // ends.
        places.push_back({ place.x, place.y, GetTerrainHeightAt(place.x, place.y) });
    }
    const NiPointer<NiMesh> line = MakeMesh(places, NiColorA(0, 1, 0, 1));
    line->SetPrimitive(NiMesh::Primitive::LineStrips);
    line->SetName(Format("LinkLine:(%d)->(%d)", from.number, to.number).c_str());
    root->AttachChild(line);
}

void RoadPointDisplay::Show(int32_t newMap)
{
    map = newMap;
    // Set even when the map is the same, so that Show always rebuilds.
    changed = true;
    Update();
}

void RoadPointDisplay::Update()
{
    // The flag is cleared before the points are read. A change that arrives during the rebuild
    // sets it again and is picked up by the next call.
    if (!changed.exchange(false))
        return;
    root->DetachAllChildren();
    // The point pointers are used only while the lock is held; the tree keeps copies of what it
    // needs. With map -1 the loop ends at once and the root stays empty.
    system.Lock();
    for (int32_t number = 1; map >= 0 && number <= system.GetHighest(); number++)
        if (const RoadPoint* point = system.GetUsedRoadPoint(number); point && point->map == map)
            AddPoint(*point);
    system.Unlock();
    // New children take over the root's stencil and colour properties only through this call, and
    // their world places through Update.
    root->UpdateProperties();
    root->UpdateEffects();
    root->Update(0);
}
