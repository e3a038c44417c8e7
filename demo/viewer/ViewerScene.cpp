/*
 * Builds a small village with figures that walk in rings, and draws it without a game around it.
 * WriteViewerFiles() has to have written the models, since the constructor loads them from the
 * same folders. Everything hangs below one root: sky, meadow, objects, plants, figures and
 * crystal, then the sun, the fog and the camera. What cannot be loaded is counted in missing and
 * left out. For a picture, Update() moves the figures to a time, LookFrom() sets the camera and
 * takes the sky along, and Draw() collects what is visible and draws it.
 */
#include "demo/viewer/ViewerScene.h"

#include "demo/models/DemoModels.h"
#include "demo/models/Paint.h"
#include "demo/models/Solid.h"
#include "engine/render/Materials.h"
#include "engine/render/ModelLoading.h"
#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiCullingProcess.h"
#include "scenegraph/NiFogProperty.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiTexturingProperty.h"
#include "scenegraph/NiVertexColorProperty.h"
#include "scenegraph/NiZBufferProperty.h"

#include <cmath>

namespace demo
{
    // Models are 40 times as large as the scene: 100 units of a model become 2.5 here. A full turn
    // is in radians.
    static constexpr float kModelScale = 0.025f, kTurn = 6.2831853f;
    static constexpr float kWalkSpeed = 1.0f, kRunSpeed = 3.29f; // as the feet go
    // Numbers of the hero's sequences. Update() moves the figures along only for these two.
    static constexpr int32_t kWalk = 41, kRun = 51;

    // The hero is not tried if the models could not be written, so true means that both are there.
    bool WriteViewerFiles(int32_t pictureSize)
    {
        return WriteModels(u"NModel\\Demo", pictureSize) &&
               WriteHero(u"NChar3D\\Char\\HEROMSWD2", "HEROMSWD2", pictureSize);
    }

    // The sky is a large bowl, light at the horizon, that no fog and no depth reaches.
    static NiPointer<NiMesh> MakeSky(const NiColor& horizon, const NiColor& zenith)
    {
        // Eight rows of 20 corners, 160 in all, because seven rings need a row on either side.
        static constexpr int kRings = 7, kSides = 20;
        const NiPointer<NiMesh> sky = new NiMesh;
        sky->SetStream(NiSemantic::Position, NiDataFormat::Float3, (kRings + 1) * kSides);
        sky->SetStream(NiSemantic::Color, NiDataFormat::Float4, (kRings + 1) * kSides);
        const auto places = sky->Write<NiPoint3>(NiSemantic::Position);
        const auto colors = sky->Write<NiColorA>(NiSemantic::Color);
        std::vector<uint16_t> indices;
        for (int ring = 0; ring <= kRings; ring++)
            for (int i = 0; i < kSides; i++)
            {
                // The bowl begins at -0.18, about 10 degrees below the horizon, so that no gap
                // shows above the edge of the land. With 1.75 more it ends at 1.57, a quarter
                // turn, and closes overhead.
                const float height = float(ring) / kRings, rise = height * 1.75f - 0.18f,
                            round = float(i) * kTurn / kSides;
                const int vertex = ring * kSides + i;
                // The radius of 300 must stay below the far plane in LookFrom(), which is 320, or
                // the sky would be cut away.
                places[size_t(vertex)] = NiPoint3{ std::cos(round) * std::cos(rise), std::sin(round) * std::cos(rise),
                    std::sin(rise) } * 300;
                colors[size_t(vertex)] = Lerp(horizon, zenith, Smooth(0.08f, 0.8f, height));
                // The top row only gives corners to the ring below and has no ring of its own.
                if (ring == kRings)
                    continue;
                // The last side joins the first again: in ring 2, corner 59 has 40 as its
                // neighbour, not 60.
                const int next = ring * kSides + (i + 1) % kSides;
                for (const int index : { vertex, vertex + kSides, next + kSides, vertex, next + kSides, next })
                    indices.push_back(uint16_t(index));
            }
        sky->SetIndices(indices);
        sky->RecomputeBound();
        // It leaves no depth behind, so whatever is drawn after it covers it, however far away
        // that is.
        const NiPointer<NiZBufferProperty> depth = new NiZBufferProperty;
        depth->SetTesting(false);
        depth->SetWriting(false);
        sky->AttachProperty(depth);
        // The corner colors count as light of its own, so the sun does not shade the sky.
        const NiPointer<NiVertexColorProperty> colored = new NiVertexColorProperty;
        colored->SetSource(NiVertexColorProperty::Source::Emissive);
        colored->SetLighting(NiVertexColorProperty::Lighting::Emissive);
        sky->AttachProperty(colored);
        // A property of its own keeps the root's fog from being inherited, which would paint the
        // whole bowl in one color.
        sky->AttachProperty(new NiFogProperty); // none
        return sky;
    }

    // A square of 140 units with 25 * 25 = 625 corners, flat where the village stands and hilly
    // farther out.
    static NiPointer<NiMesh> MakeMeadow()
    {
        static constexpr int kCells = 24;
        const float half = 70;
        const NiPointer<NiMesh> ground = new NiMesh;
        const uint32_t count = (kCells + 1) * (kCells + 1);
        ground->SetStream(NiSemantic::Position, NiDataFormat::Float3, count);
        ground->SetStream(NiSemantic::Normal, NiDataFormat::Float3, count);
        ground->SetStream(NiSemantic::TexCoord, NiDataFormat::Float2, count);
        const auto places = ground->Write<NiPoint3>(NiSemantic::Position),
                   normals = ground->Write<NiPoint3>(NiSemantic::Normal);
        const auto texture = ground->Write<NiPoint2>(NiSemantic::TexCoord);
        // The first factor holds the ground at 0 up to 17 units from the middle, so the houses can
        // be placed at height 0. From there to 60 the hills grow to their full size.
        const auto height = [](float x, float y)
        {
            const float away = std::sqrt(x * x + y * y);
            return Smooth(17, 60, away) * (Noise({ x * 0.045f, y * 0.045f, 2 }) * 9 - 1.5f);
        };
        std::vector<uint16_t> indices;
        for (int row = 0; row <= kCells; row++)
            for (int column = 0; column <= kCells; column++)
            {
                // Column 0 lies at -70, column 12 at 0 and column 24 at 70.
                const float x = (float(column) / kCells * 2 - 1) * half, y = (float(row) / kCells * 2 - 1) * half;
                const int vertex = row * (kCells + 1) + column;
                places[size_t(vertex)] = { x, y, height(x, y) };
                // The slope comes from the heights one unit to each side, two units apart, hence
                // the 2. On flat ground this gives straight up. Asking the function and not the
                // neighbouring corners makes it work at the edge, too.
                normals[size_t(vertex)] =
                    NiPoint3{ height(x - 1, y) - height(x + 1, y), height(x, y - 1) - height(x, y + 1), 2 }.Unit();
                // The grass repeats every 4 units, which makes 35 times across the meadow.
                texture[size_t(vertex)] = { x / 4, -y / 4 };
                // The last row and column close the cells before them and begin none. The first
                // cell has the triangles 0, 1, 26 and 0, 26, 25.
                if (row < kCells && column < kCells)
                    for (const int index : { 0, 1, kCells + 2, 0, kCells + 2, kCells + 1 })
                        indices.push_back(uint16_t(vertex + index));
            }
        ground->SetIndices(indices);
        ground->RecomputeBound();
        ground->AttachProperty(new NiTexturingProperty(NiSourceTexture::Create(u"NModel\\Demo\\grass.dds")));
        ground->ApplyMaterial(FindOrCreateMaterial("NDefaultMaterial"));
        return ground;
    }

    ViewerScene::ViewerScene(size_t count)
    {
        const NiColor horizon = Rgb(0xC9D8DC), zenith = Rgb(0x4F86B8);
        // The sky has to be the first child: LookFrom() finds it by that place.
        root->AttachChild(MakeSky(horizon, zenith));
        root->AttachChild(MakeMeadow());
        PlaceVillage();
        PlacePlants();
        PlaceFigures(count);
        PlaceCrystal();

        // The light shines along the first column of its rotation, and the other two only complete
        // a right-angled set. The cross product with the upright axis needs a direction that is
        // not itself upright.
        const NiPoint3 down = NiPoint3{ 0.55f, 0.62f, -0.75f }.Unit(), side = down.Cross({ 0, 0, 1 }).Unit();
        sun->SetRotate(NiMatrix3::FromColumns(down, side.Cross(down), side));
        sun->SetAmbient({ 0.46f, 0.48f, 0.55f });
        sun->SetDiffuse({ 0.78f, 0.72f, 0.6f });
        root->AttachChild(sun);
        sun->AttachAffectedNode(root);
        const NiPointer<NiFogProperty> fog = new NiFogProperty;
        fog->SetOn(true);
        fog->SetDepth(0.93f);
        // The same color as the sky's lower edge, so the far meadow melts into it without a line.
        fog->SetColor(horizon);
        root->AttachProperty(fog);
        root->AttachChild(camera);
        // Properties and lights are handed down to what hangs below the root at this moment, so
        // all the attaching comes first.
        root->UpdateProperties();
        root->UpdateEffects();
        // Gives everything its place in the world, so that the scene can be drawn before any time
        // has passed.
        Update(0);
    }

    // Turns the name of a model into a copy in the scene. The angle is in degrees and about the
    // upright axis, and the scale comes on top of that of all models. Returns null if there is no
    // such model.
    NiPointer<NiAVObject> ViewerScene::Place(const char* model, const NiPoint3& place, float degrees, float scale)
    {
        auto known =
            std::find_if(originals.begin(), originals.end(), [&](const auto& entry) { return entry.first == model; });
        // Each file is read once. A failed one is remembered as well, so it counts once in
        // missing, however often it is placed, and is not tried again.
        if (known == originals.end())
        {
            const NiPointer<NiAVObject> loaded = LoadModel(("NModel\\Demo\\" + std::string(model) + ".nif").c_str());
            missing += !loaded;
            NiForEach(loaded.Get(),
                [](NiAVObject& object)
                {
                    if (NiMesh* mesh = NiCast<NiMesh>(&object))
                        mesh->ApplyMaterial(FindOrCreateMaterial("NDefaultMaterial"));
                });
            known = originals.insert(originals.end(), { model, loaded });
        }
        // The original itself never enters the scene. It stays unmoved and unscaled for the next
        // copy.
        const NiPointer<NiAVObject> object = NiClone(known->second.Get());
        if (!object)
            return nullptr;
        object->SetTranslate(place);
        object->SetRotate(degrees * kTurn / 360, { 0, 0, 1 });
        object->SetScale(scale * kModelScale);
        root->AttachChild(object);
        return object;
    }

    void ViewerScene::PlaceVillage()
    {
        // What is left out means no turn and the usual size. The plaza lies 0.01 above the meadow,
        // so that the two surfaces do not flicker through each other. Stones are sunk a little
        // into the ground, and the third crate stands at 0.6, on top of the others.
        static constexpr struct
        {
            const char* model;
            NiPoint3 place;
            float degrees = 0, scale = 1;
        } kObjects[] = {
            { "Plaza", { 0, 0, 0.01f } },
            { "Well", { 0, 0, 0 }, 25 },
            { "Inn", { -1.5f, 13, 0 } },
            { "Cottage", { -13.5f, 6, 0 }, 38 },
            { "Storehouse", { 12.5f, 8.5f, 0 }, -30 },
            { "Cottage", { 14.5f, -5, 0 }, -82 },
            { "Stall", { 5.2f, 4.6f, 0 }, -18 },
            { "Barrel", { 2.2f, 8.9f, 0 } },
            { "Barrel", { 2.9f, 8.5f, 0 }, 40 },
            { "Crate", { 8.1f, 4.8f, 0 }, 12 },
            { "Crate", { 8.7f, 5.5f, 0 }, 50, 0.9f },
            { "Crate", { 8.3f, 5.1f, 0.6f }, 30, 0.8f },
            { "Lamp", { -5.6f, -2.9f, 0 }, 60 },
            { "Lamp", { 4.4f, -4.9f, 0 }, 150 },
            { "Fence", { -10, -3, 0 }, 65 },
            { "Fence", { -9.3f, -4.5f, 0 }, 65 },
            { "Fence", { -8.6f, -6, 0 }, 65 },
            { "Boulder", { -8.4f, -8.2f, -0.2f }, 20 },
            { "Rock", { -7.1f, -8.7f, -0.1f }, 75 },
            { "Rock", { 9.2f, -8.4f, -0.1f }, 130, 1.3f },
            { "StandingStone", { -18, -9, 0 }, 15, 1.7f },
            { "Ledge", { 17, -14, -0.1f }, 40, 1.6f },
            { "Mound", { -22, -18, -0.3f }, 0, 1.4f },
        };
        for (const auto& object : kObjects)
            Place(object.model, object.place, object.degrees, object.scale);
    }

    void ViewerScene::PlacePlants()
    {
        static constexpr const char* kTrees[] = { "Oak", "Birch", "Pine", "Pine", "Oak" };
        // Each tree stands 2.399963 further round than the last, about 137.5 degrees, which
        // spreads them evenly without visible rows. The second number given to Hash differs for
        // distance, turn and size, so these do not go together.
        for (int i = 0; i < 26; i++)
        {
            const float round = float(i) * 2.399963f, away = 22 + Hash(i, 1) * 20;
            Place(kTrees[i % 5], { std::cos(round) * away, std::sin(round) * away, -0.2f }, Hash(i, 2) * 360,
                0.85f + Hash(i, 3) * 0.5f);
        }
        Place("Oak", { -8.5f, 11.5f, 0 }, 50, 1.15f);
        Place("Birch", { 7.2f, 14.5f, 0 }, 10, 1.1f);
        static constexpr const char* kSmall[] = { "GrassTuft", "GrassTuft", "FlowerTuft", "Fern", "GrassTuft", "Bush" };
        for (int i = 0; i < 90; i++)
        {
            // The root keeps the plants equally dense, as a ring farther out has more room: number
            // 0 stands at 6.4 and number 89 at about 22.4, each with a small addition. Fewer than
            // 90 are planted, since those too far back are skipped.
            const float round = float(i) * 2.399963f, away = 6.4f + std::sqrt(float(i)) * 1.7f + Hash(i, 4);
            const NiPoint3 place = { std::cos(round) * away, std::sin(round) * away, 0 };
            if (place.y < 4.5f) // behind stand the houses
                Place(kSmall[i % 6], place, Hash(i, 5) * 360, 0.8f + Hash(i, 6) * 0.5f);
        }
    }

    void ViewerScene::PlaceFigures(size_t count)
    {
        const NiPointer<NiActorManager> original = LoadActorManager("NChar3D\\Char\\HEROMSWD2\\HEROMSWD2.kfm");
        missing += !original;
        // Without the hero there are simply no figures. The loops over them then do nothing, and
        // the rest of the scene stays.
        if (!original)
            return;
        // Sequences and materials are given to the original, before the copies are made from it.
        original->LoadAllSequences();
        CharacterColors colors;
        for (auto* color : { &colors.main, &colors.sub1, &colors.sub2, &colors.debuff })
            *color = new NiColorExtraData(NiColorA(1, 1, 1));
        shading.AssignMaterials(original->GetRoot(), colors);

        // Ring 0 holds the first 4 figures, ring 1 the next 12, ring 2 the next 20. Figure 7 is in
        // ring 1, which begins with figure 4, so its phase is 3 / 12 = 0.25 of the circle and its
        // radius 3.8.
        for (size_t i = 0; i < count; i++)
        {
            Figure figure;
            figure.actor = NiClone(original.Get());
            // A node around each figure carries its place, turn and scale, so that the root of the
            // actor is left to the animation.
            figure.place = new NiNode;
            figure.place->SetScale(kModelScale);
            figure.place->AttachChild(figure.actor->GetRoot());
            // As many in a ring as have room.
            const size_t ring = size_t(std::sqrt(float(i) / 4.0f)), first = ring * ring * 4,
                         inRing = (ring * 2 + 1) * 4;
            figure.radius = 2.7f + float(ring) * 1.1f;
            figure.phase = float(i - first) / float(inRing);
            root->AttachChild(figure.place);
            figures.push_back(std::move(figure));
        }
        // The new figures have no sequence yet and get the one that is set.
        SetMovement(movement);
    }

    void ViewerScene::PlaceCrystal()
    {
        Solid crystal;
        // The crystal is what lies inside all its planes, so the largest of the distances counts:
        // negative inside, positive outside. Six upright sides stand 0.3 from the axis. Six
        // slanted ones close the tip, where z * 0.6 = 0.92, at a height of about 1.53. The last
        // line cuts it off at the ground.
        crystal.distance = [](const NiPoint3& p)
        {
            // Lower than any plane gives near the crystal, so the first side always replaces it.
            float d = -9;
            for (int i = 0; i < 6; i++)
            {
                const float angle = float(i) * kTurn / 6;
                const NiPoint3 side = { std::cos(angle), std::sin(angle), 0 };
                d = std::max({ d, p.Dot(side) - 0.3f, p.Dot((side + NiPoint3{ 0, 0, 0.75f }).Unit()) - 0.92f });
            }
            return std::max(d, -p.z);
        };
        // The box has to hold the whole body with some room around it: the corners reach 0.35 from
        // the axis and the tip 1.53.
        crystal.low = { -0.45f, -0.45f, -0.1f };
        crystal.high = { 0.45f, 0.45f, 1.9f };
        crystal.cell = 0.09f;
        const NiPointer<NiMesh> mesh = [&]
        {
            Surface surface = Polygonise(crystal);
            // One coordinate for each corner. Which one does not matter, as the texture made below
            // is a single pixel.
            surface.texture.resize(surface.places.size());
            return surface.ToMesh();
        }();
        const NiPointer<NiMaterialProperty> material = new NiMaterialProperty;
        material->SetAlpha(0.55f);
        mesh->AttachProperty(material);
        const NiPointer<NiAlphaProperty> alpha = new NiAlphaProperty;
        // The alpha of the material shows only with blending on, so the two belong together.
        alpha->SetBlending(true);
        mesh->AttachProperty(alpha);
        platform::Image blue(1, 1);
        blue.Set(0, 0, 0xFF4FA8D8);
        mesh->AttachProperty(new NiTexturingProperty(new NiSourceTexture(std::move(blue))));
        mesh->SetName("Crystal");
        mesh->ApplyMaterial(FindOrCreateMaterial("NDefaultMaterial"));
        mesh->SetTranslate(-2.2f, -4.6f, 0);
        mesh->SetRotate(0.12f, { 1, 0.4f, 0 });
        root->AttachChild(mesh);
    }

    // Remembers the sequence as well as starting it, because Update() takes the speed from it. Set
    // on the actors alone, the feet would walk on the spot.
    void ViewerScene::SetMovement(int32_t sequence)
    {
        movement = sequence;
        for (Figure& figure : figures)
            figure.actor->SetTargetAnimation(sequence);
    }

    // Places follow from the time alone and not from the call before, so the time may jump or go
    // back. For the same reason a change of movement puts the figures elsewhere on their circles.
    void ViewerScene::Update(float time)
    {
        const float speed = movement == kWalk ? kWalkSpeed : movement == kRun ? kRunSpeed : 0;
        for (Figure& figure : figures)
        {
            // The way divided by the radius gives the angle, so outer figures go as fast as inner
            // ones. After 10 seconds of walking at radius 2.7 it is 3.7, a little more than half a
            // circle.
            const float angle = figure.phase * kTurn + time * speed / figure.radius;
            figure.place->SetTranslate(std::cos(angle) * figure.radius, std::sin(angle) * figure.radius, 0.06f);
            figure.place->SetRotate(angle + kTurn / 2, { 0, 0, 1 }); // looking along the circle
            // The shift by the phase keeps the figures of a ring from stepping all at once.
            figure.actor->Update(time + figure.phase * 7);
        }
        process.SetTime(time);
        // Last, since the places in the world are worked out from what was set above.
        root->Update(process);
    }

    // The height must not be 0. The field of view goes first, and then only the near and far
    // planes of the resulting frustum are changed.
    void ViewerScene::LookFrom(const NiPoint3& eye, const NiPoint3& at, float width, float height)
    {
        camera->SetFieldOfView(0.85f, width / height);
        NiFrustum frustum = camera->GetFrustum();
        frustum.nearPlane = 0.2f;
        frustum.farPlane = 320;
        camera->SetFrustum(frustum);
        camera->SetTranslate(eye);
        camera->LookAt(at);
        // Centred on the eye, the bowl is equally far on all sides and never comes nearer. It is
        // updated here by itself, so the figures need not be worked out again.
        root->GetAt(0)->SetTranslate(eye); // the sky comes along
        root->GetAt(0)->Update(process);
    }

    // The accumulator is lent to the renderer for this one picture and taken back at the end.
    void ViewerScene::Draw(NiRenderer& renderer)
    {
        renderer.SetAccumulator(accumulator);
        renderer.BeginTarget(nullptr);
        renderer.SetCamera(camera);
        renderer.SetMainCamera(camera);
        accumulator->StartAccumulating(camera);
        NiMeshCullingProcess culling(&visible);
        NiRenderer::CullAndDraw(*camera, *root, culling, visible);
        // Draws what was held back for sorting, such as the blended crystal, and so has to come
        // before the target is ended.
        accumulator->FinishAccumulating();
        renderer.EndTarget();
        renderer.SetAccumulator(nullptr);
    }
}
