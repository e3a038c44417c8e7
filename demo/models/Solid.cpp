/*
 * Describes bodies by signed distance, negative inside, and turns them into triangle meshes with a
 * painted picture. The distance functions are parts from which a Solid's distance can be put
 * together; Polygonise samples it on a grid and returns a Surface without texture coordinates.
 * BakeTexture paints four side views of the solid and then calls LayTexture, which rebuilds the
 * Surface with coordinates in those views, so both come after Polygonise and before ToMesh.
 * Indices have 16 bits, which limits a Surface to 65536 vertices, and the solid must lie between
 * low and high.
 */
#include "demo/models/Solid.h"

#include <unordered_map>

namespace demo
{
    float RoundCone(const NiPoint3& p, const NiPoint3& a, const NiPoint3& b, float ra, float rb)
    {
        const NiPoint3 way = b - a, from = p - a;
        // How much the radius grows for each unit of way. Two ends in one place have no direction,
        // and the value 1 sends them to the branch for a single ball instead of dividing by zero.
        const float length = way.Length(), lean = length > 0 ? (rb - ra) / length : 1;
        if (std::abs(lean) >= 1) // one end holds the other
            return (ra > rb ? from : p - b).Length() - std::max(ra, rb);
        // The nearest place of a side that leans lies farther along, towards the thicker end.
        const float along = from.Dot(way) / length, away = std::sqrt(std::max(from.SqrLength() - along * along, 0.0f));
        // With radii 2 and 8 over a length of 10 the lean is 0.6. A point 5 along and 4 away moves
        // on by 4 * 0.6 / 0.8 = 3, so t is 0.8, the radius there 6.8 and the distance 5 - 6.8 =
        // -1.8.
        const float t = Clamp01((along + away * lean / std::sqrt(1 - lean * lean)) / length);
        return (from - way * t).Length() - (ra + (rb - ra) * t);
    }

    float Ellipsoid(const NiPoint3& p, const NiPoint3& c, const NiPoint3& r)
    {
        const NiPoint3 q = p - c;
        const float k0 = NiPoint3{ q.x / r.x, q.y / r.y, q.z / r.z }.Length();
        const float k1 = NiPoint3{ q.x / (r.x * r.x), q.y / (r.y * r.y), q.z / (r.z * r.z) }.Length();
        // An estimate, exact for a ball: radii of 2 and a point 3 from the centre give 1.5 * 0.5 /
        // 0.75 = 1. At the centre k1 is 0, so the smallest radius is used instead of a division.
        return k1 > 1e-6f ? k0 * (k0 - 1) / k1 : -std::min({ r.x, r.y, r.z });
    }

    float RoundBox(const NiPoint3& p, const NiPoint3& c, const NiPoint3& half, float rounding)
    {
        NiPoint3 q;
        // The box is shrunk by the rounding here and grown by it again at the end, so half is the
        // outer size and the rounding must not be larger than any half. With half 10 and rounding
        // 2, a point at 13 gives 5 here and 3 in the end.
        for (int i = 0; i < 3; i++)
            q[i] = std::abs(p[i] - c[i]) - half[i] + rounding;
        const NiPoint3 out = { std::max(q.x, 0.0f), std::max(q.y, 0.0f), std::max(q.z, 0.0f) };
        return out.Length() + std::min(std::max({ q.x, q.y, q.z }), 0.0f) - rounding;
    }

    // The smaller of the two, sunk where they are close: a = b = 0 with softness 4 gives -1, and
    // from a difference of 4 on it is the plain minimum. Softness must be above 0, as it divides.
    float Join(float a, float b, float softness)
    {
        const float h = std::max(softness - std::abs(a - b), 0.0f) / softness;
        return std::min(a, b) - h * h * softness / 4;
    }

    // The larger of body and -hole, made soft: inside the hole -hole is positive, which puts the
    // place outside.
    float Cut(float body, float hole, float softness) { return -Join(-body, hole, softness); }

    NiPoint3 Solid::Normal(const NiPoint3& place) const
    {
        // The corners of a tetrahedron tell as much as six points on the axes.
        const float step = cell * 0.15f;
        NiPoint3 slope;
        for (const NiPoint3& corner :
            { NiPoint3{ 1, -1, -1 }, NiPoint3{ -1, -1, 1 }, NiPoint3{ -1, 1, -1 }, NiPoint3{ 1, 1, 1 } })
            slope += corner * distance(place + corner * step);
        // The four corners add up to zero, so the distance at the place itself cancels out and the
        // slope remains, pointing outwards. Only its direction is wanted, hence Unit.
        return slope.Unit();
    }

    float Solid::Openness(const NiPoint3& place, float reach) const
    {
        // In the open, going out by a step takes one that much away from the surface.
        const NiPoint3 normal = Normal(place);
        float open = 0, total = 0;
        for (int i = 1; i <= 4; i++)
        {
            const float step = reach * float(i) / 4;
            // Near samples weigh more, 1 against 1/4 for the farthest. With reach 8 the first step
            // is 2; if only 1 is free there and the rest is open, the result is (0.5 + 1.083) /
            // 2.083 = 0.76.
            open += Clamp01((surroundings ? surroundings : distance)(place + normal * step) / step) / float(i);
            total += 1 / float(i);
        }
        return open / total;
    }

    void Surface::Add(const Surface& other)
    {
        const uint16_t first = uint16_t(places.size());
        places.insert(places.end(), other.places.begin(), other.places.end());
        normals.insert(normals.end(), other.normals.begin(), other.normals.end());
        texture.insert(texture.end(), other.texture.begin(), other.texture.end());
        for (const uint16_t index : other.indices)
            indices.push_back(uint16_t(first + index));
    }

    void Surface::AddMirrored()
    {
        // A copy, because Add would otherwise insert the vectors into themselves while they grow.
        Surface twin = *this;
        for (NiPoint3& place : twin.places)
            place.x = -place.x;
        for (NiPoint3& normal : twin.normals)
            normal.x = -normal.x;
        // A mirrored triangle turns the other way round; swapping two corners makes it face
        // outwards again.
        for (size_t i = 0; i < twin.indices.size(); i += 3)
            std::swap(twin.indices[i + 1], twin.indices[i + 2]);
        Add(twin);
    }

    template <class T>
    static void FillStream(NiMesh& mesh, NiSemantic semantic, NiDataFormat format, const std::vector<T>& values)
    {
        std::memcpy(mesh.SetStream(semantic, format, uint32_t(values.size()))->Write(), values.data(),
            values.size() * sizeof(T));
    }

    NiPointer<NiMesh> Surface::ToMesh() const
    {
        const NiPointer<NiMesh> mesh = new NiMesh;
        FillStream(*mesh, NiSemantic::Position, NiDataFormat::Float3, places);
        FillStream(*mesh, NiSemantic::Normal, NiDataFormat::Float3, normals);
        FillStream(*mesh, NiSemantic::TexCoord, NiDataFormat::Float2, texture);
        mesh->SetIndices(indices);
        mesh->RecomputeBound();
        return mesh;
    }

    // One vertex in each cell that the surface runs through, where its crossings of the cell's edges lie on average;
    // one quad across each edge that it crosses.
    Surface Polygonise(const Solid& solid)
    {
        const NiPoint3 size = solid.high - solid.low;
        // Two more than whole cells, so that the last corner lies beyond high: a size of 10 with
        // cells of 3 gives 5 corners, at 0 to 12.
        const int nx = int(size.x / solid.cell) + 2, ny = int(size.y / solid.cell) + 2,
                  nz = int(size.z / solid.cell) + 2;
        const auto corner = [&](int x, int y, int z) {
            return solid.low + NiPoint3{ float(x), float(y), float(z) } * solid.cell;
        };
        const auto index = [&](int x, int y, int z)
        { return (size_t(z) * size_t(ny) + size_t(y)) * size_t(nx) + size_t(x); };
        std::vector<float> values(size_t(nx) * size_t(ny) * size_t(nz));
        for (int z = 0; z < nz; z++)
            for (int y = 0; y < ny; y++)
                for (int x = 0; x < nx; x++)
                    values[index(x, y, z)] = solid.distance(corner(x, y, z));

        Surface surface;
        std::unordered_map<size_t, uint16_t> vertexOfCell;
        for (int z = 0; z + 1 < nz; z++)
            for (int y = 0; y + 1 < ny; y++)
                for (int x = 0; x + 1 < nx; x++)
                {
                    NiPoint3 sum;
                    int crossings = 0;
                    // Edges come in fours for each axis, and the remainder picks the start on the
                    // other two axes. Edge 6 is axis 1 with remainder 2 and runs from (1, 0, 0) to
                    // (1, 1, 0).
                    for (int edge = 0; edge < 12; edge++)
                    {
                        const int axis = edge / 4, first = edge % 4;
                        int a[3] = {}, b[3];
                        a[(axis + 1) % 3] = first & 1;
                        a[(axis + 2) % 3] = first >> 1;
                        std::copy(a, a + 3, b);
                        b[axis] = 1;
                        const float va = values[index(x + a[0], y + a[1], z + a[2])],
                                    vb = values[index(x + b[0], y + b[1], z + b[2])];
                        // Zero counts as outside. Past this line the signs differ, so va - vb
                        // cannot be 0; va = -1 and vb = 3 put the crossing a quarter of the way
                        // along.
                        if ((va < 0) == (vb < 0))
                            continue;
                        sum += Lerp(
                            corner(x + a[0], y + a[1], z + a[2]), corner(x + b[0], y + b[1], z + b[2]), va / (va - vb));
                        crossings++;
                    }
                    if (!crossings)
                        continue;
                    NiPoint3 place = sum / float(crossings);
                    const NiPoint3 normal = solid.Normal(place);
                    // The average of the crossings can lie off a curved surface. This draws it
                    // back, by half a cell at most so that an inexact distance cannot throw the
                    // vertex far away; the normal is then taken anew.
                    place -= normal * std::clamp(solid.distance(place), -solid.cell / 2, solid.cell / 2);
                    vertexOfCell[index(x, y, z)] = uint16_t(surface.places.size());
                    surface.places.push_back(place);
                    surface.normals.push_back(solid.Normal(place));
                }

        for (int z = 0; z + 1 < nz; z++)
            for (int y = 0; y + 1 < ny; y++)
                for (int x = 0; x + 1 < nx; x++)
                    for (int axis = 0; axis < 3; axis++)
                    {
                        const int step[3] = { axis == 0, axis == 1, axis == 2 };
                        // Only the two axes across the edge matter: for an edge along x, y and z
                        // must be at least 1, because the cells at y - 1 and z - 1 are needed.
                        if (x + step[0] < 1 || y + step[1] < 1 || z + step[2] < 1)
                            continue; // on the rim, without four cells round it
                        const bool inside = values[index(x, y, z)] < 0;
                        if (inside == (values[index(x + step[0], y + step[1], z + step[2])] < 0))
                            continue;
                        // The four cells round the edge, counter-clockwise when looked at against the axis.
                        int u[3] = {}, v[3] = {};
                        u[(axis + 1) % 3] = 1;
                        v[(axis + 2) % 3] = 1;
                        // Each of the four cells has this crossed edge among its twelve, so the
                        // first pass has given it a vertex and the lookup finds one.
                        const auto vertex = [&](int a, int b) {
                            return vertexOfCell[index(
                                x - a * u[0] - b * v[0], y - a * u[1] - b * v[1], z - a * u[2] - b * v[2])];
                        };
                        uint16_t quad[4] = { vertex(1, 1), vertex(0, 1), vertex(0, 0), vertex(1, 0) };
                        if (!inside)
                            std::swap(quad[1], quad[3]);
                        // Cut along the shorter diagonal.
                        const bool turn = (surface.places[quad[0]] - surface.places[quad[2]]).SqrLength() >
                                          (surface.places[quad[1]] - surface.places[quad[3]]).SqrLength();
                        for (const int i : { 0, 1, 2, 0, 2, 3 })
                            surface.indices.push_back(quad[(i + turn) % 4]);
                    }
        return surface;
    }

    // --- Texture ---

    namespace
    {
        // Looks at the solid along an axis: which way is right in the picture, and from where.
        struct View
        {
            NiPoint3 right, towards; // up is always z
        };
        // The place in this list is also the quarter of the area, so view 2 is lower left;
        // BakeTexture and LayTexture must agree on it.
        constexpr View kViews[4] = { { { 1, 0, 0 }, { 0, -1, 0 } }, { { -1, 0, 0 }, { 0, 1, 0 } },
            { { 0, -1, 0 }, { -1, 0, 0 } }, { { 0, 1, 0 }, { 1, 0, 0 } } };
    }

    // Half the solid's width in a view.
    static float Span(const View& view, const Solid& solid)
    {
        return std::abs(view.right.Dot(solid.high - solid.low)) / 2;
    }

    void BakeTexture(const Solid& solid, Surface& surface, platform::Image& picture, const Rect& area, float foldReach)
    {
        const NiPoint3 center = (solid.low + solid.high) * 0.5f, half = (solid.high - solid.low) * 0.5f;
        const int width = area.Width() / 2, height = area.Height() / 2;
        // Rays walk towards the solid by the distance that is free; beside it, the nearest surface gives the colour, so
        // that smaller picture levels do not mix in the ground.
        for (int v = 0; v < 4; v++)
        {
            const View& view = kViews[v];
            const int left = area.left + v % 2 * width, top = area.top + v / 2 * height;
            Fill(picture, { left, top, left + width, top + height },
                [&](float across, float down)
                {
                    NiPoint3 place = center + view.right * ((across * 2 - 1) * Span(view, solid)) +
                                     NiPoint3{ 0, 0, (1 - down * 2) * half.z } +
                                     view.towards * std::abs(view.towards.Dot(half));
                    const NiPoint3 way = -view.towards;
                    // Goes only 0.8 of the free distance, as Ellipsoid and Join do not give exact
                    // ones. A ray ends near the surface or past the far side of the box, with 1%
                    // to spare so that it does not stop where it starts.
                    for (int step = 0; step < 64; step++)
                    {
                        const float free = solid.distance(place);
                        if (free < 0.01f * solid.cell ||
                            std::abs((place - center).Dot(view.towards)) > std::abs(view.towards.Dot(half)) * 1.01f)
                            break;
                        place += way * (free * 0.8f);
                    }
                    for (int step = 0; step < 6; step++)
                    {
                        const float left = solid.distance(place);
                        if (std::abs(left) < 0.02f * solid.cell)
                            break;
                        place -= solid.Normal(place) * (left * 0.9f);
                    }
                    const float open = solid.Openness(place, foldReach);
                    return NiColorA(solid.color(place) * (0.45f + 0.55f * open));
                });
        }

        LayTexture(solid, surface, area);
    }

    void LayTexture(const Solid& solid, Surface& surface, const Rect& area)
    {
        const NiPoint3 center = (solid.low + solid.high) * 0.5f, half = (solid.high - solid.low) * 0.5f;
        const int width = area.Width() / 2, height = area.Height() / 2;
        // Each triangle goes to the view that sees it best; a vertex between two views is doubled.
        Surface out;
        // One entry for each pair of vertex and view: vertex 7 in view 2 has the key 30.
        std::unordered_map<uint32_t, uint16_t> known;
        for (size_t i = 0; i < surface.indices.size(); i += 3)
        {
            NiPoint3 normal;
            for (size_t c = 0; c < 3; c++)
                normal += surface.normals[surface.indices[i + c]];
            int best = 0;
            for (int v = 1; v < 4; v++)
                if (normal.Dot(kViews[v].towards) > normal.Dot(kViews[best].towards) + 0.01f)
                    best = v;
            for (size_t c = 0; c < 3; c++)
            {
                const uint16_t from = surface.indices[i + c];
                const auto [entry, isNew] =
                    known.try_emplace(uint32_t(from) * 4 + uint32_t(best), uint16_t(out.places.size()));
                if (isNew)
                {
                    const View& view = kViews[best];
                    const NiPoint3 place = surface.places[from] - center;
                    const float across = Clamp01((place.Dot(view.right) / Span(view, solid) + 1) / 2),
                                down = Clamp01((1 - place.z / half.z) / 2);
                    out.places.push_back(surface.places[from]);
                    out.normals.push_back(surface.normals[from]);
                    out.texture.push_back({ (float(area.left + best % 2 * width) + across * float(width)) / kPicture,
                        (float(area.top + best / 2 * height) + down * float(height)) / kPicture });
                }
                out.indices.push_back(entry->second);
            }
        }
        surface = std::move(out);
    }
}
