// The scene engine beside OpenSceneGraph, in one run: 2,000 moving objects of 256 triangles with 8 textures, lit by one
// light, at 1280 x 720. Then what skinned figures cost, with the data folder and one for the models. With
// GALLIUM_NOOP=true the card does nothing, and the CPU's side alone is left.
#include "demo/viewer/ViewerScene.h"
#include "platform/Paths.h"
#include "platform/Window.h"
#include "scenegraph/NiCullingProcess.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiTexturingProperty.h"

#include <SDL.h>
#include <epoxy/gl.h>
#include <osg/Geode>
#include <osg/Geometry>
#include <osg/Light>
#include <osg/LightSource>
#include <osg/MatrixTransform>
#include <osg/Texture2D>
#include <osgViewer/Viewer>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <vector>

// Draws the same scene with two engines and times them: one torus mesh under eight pictures,
// placed by Move, is built once as OurScene and once as TheirScene. Each has its own window and GL
// context in one process, so main makes the right context current before each Measure. The rounds
// of the two alternate, and each side keeps its lowest average. If two folders are given, a
// village with few and with many figures is timed in our context as well.
static constexpr int kWidth = 1280, kHeight = 720, kObjects = 2000, kTextures = 8, kRounds = 7, kFrames = 30;
static constexpr int kSides = 16, kRings = 8; // 16 x 8 x 2 = 256 triangles

// OurScene copies whole vertices into its stream, so the order of these members must stay that of
// the stream's formats: three floats, three floats, two floats.
struct Vertex
{
    NiPoint3 place, normal;
    NiPoint2 texture;
};

// Both loops run one step past the last side and ring: 17 x 9 = 153 vertices. The rows at the seam
// share their places with the first ones but need texture coordinates of their own, or the picture
// would run backwards across the last strip.
static void MakeTorus(std::vector<Vertex>& vertices, std::vector<uint16_t>& indices)
{
    for (int i = 0; i <= kSides; i++)
        for (int j = 0; j <= kRings; j++)
        {
            // The angle a goes round the Z axis, b round the tube. The tube's middle is 0.7 from
            // the centre and its radius 0.3, so the torus reaches out to 1.
            const float a = float(i) * 6.2831853f / kSides, b = float(j) * 6.2831853f / kRings;
            const NiPoint3 out = { std::cos(a), std::sin(a), 0 },
                           normal = out * std::cos(b) + NiPoint3{ 0, 0, std::sin(b) };
            vertices.push_back({ out * 0.7f + normal * 0.3f, normal, { float(i) / kSides * 2, float(j) / kRings } });
            // The last row and column start no square. A column holds kRings + 1 = 9 vertices: the
            // square at i = 1, j = 2 starts at 11 and gives the triangles 11, 20, 21 and 11, 21,
            // 12.
            if (i < kSides && j < kRings)
                for (const int index : { 0, kRings + 1, kRings + 2, 0, kRings + 2, 1 })
                    indices.push_back(uint16_t(i * (kRings + 1) + j + index));
        }
}

// The number shifts two of the colour bytes, so the eight pictures differ. For number 1 at x = 3,
// y = 1 the bytes are 34, 53 and 2 under a full top byte: 0xFF223502.
static platform::Image MakePicture(int number)
{
    platform::Image picture(128, 128);
    for (int y = 0; y < 128; y++)
        for (int x = 0; x < 128; x++)
            picture.Set(
                x, y, 0xFF000000 | ((x ^ y) * 2 + number * 30) % 256 << 16 | (x + number * 50) % 256 << 8 | y * 2);
    return picture;
}

// Where object i stands and how it is turned; the same for both.
struct Movement
{
    NiPoint3 place;
    float angle;
};
static Movement Move(int i, float time)
{
    // A grid of 50 columns and 40 rows round the middle of the view: object 51 gets column -23.5
    // and row -18.5. The division of i by 50 must stay one of integers, else the rows would slant.
    const float column = float(i % 50) - 24.5f, row = float(i / 50) - 19.5f;
    return { { column * 1.9f + std::sin(time + float(i)) * 0.4f, 60 + std::cos(time * 0.7f + float(i)) * 3,
                 row * 1.35f },
        time + float(i) * 0.1f };
}

// --- Ours ---

class OurScene
{
public:
    OurScene()
    {
        std::vector<Vertex> vertices;
        std::vector<uint16_t> indices;
        MakeTorus(vertices, indices);
        // One stream serves the eight meshes, as the arrays in TheirScene serve its eight
        // geometries.
        const NiPointer<NiDataStream> stream = new NiDataStream(
            { NiDataFormat::Float3, NiDataFormat::Float3, NiDataFormat::Float2 }, uint32_t(vertices.size()));
        std::memcpy(stream->Write(), vertices.data(), vertices.size() * sizeof(Vertex));
        std::vector<NiPointer<NiMesh>> originals;
        for (int i = 0; i < kTextures; i++)
        {
            const NiPointer<NiMesh> mesh = new NiMesh;
            mesh->AddStream(stream,
                { { NiSemantic::Position, 0, {} }, { NiSemantic::Normal, 0, {} }, { NiSemantic::TexCoord, 0, {} } });
            mesh->SetIndices(indices);
            mesh->RecomputeBound();
            mesh->AttachProperty(new NiTexturingProperty(new NiSourceTexture(MakePicture(i))));
            originals.push_back(mesh);
        }
        for (int i = 0; i < kObjects; i++)
        {
            // Each object needs a mesh of its own, since Frame writes place and rotation into the
            // mesh itself. The eight originals are taken in turn, 250 objects for each.
            objects.push_back(NiClone(originals[size_t(i % kTextures)].Get()));
            root->AttachChild(objects.back());
        }
        const NiPointer<NiDirectionalLight> sun = new NiDirectionalLight;
        // A directional light shines along the first column of its rotation, here +Y, away from
        // the camera. TheirScene says the same with a light that stands at -Y.
        sun->SetRotate(NiMatrix3::FromColumns({ 0, 1, 0 }, { 0, 0, 1 }, { 1, 0, 0 }));
        sun->SetAmbient({ 0.2f, 0.2f, 0.2f });
        root->AttachChild(sun);
        sun->AttachAffectedNode(root);
        camera->SetFieldOfView(0.9f, float(kWidth) / kHeight);
        camera->Update(0.0f);
        camera->LookAt({ 0, 1, 0 });
        // Properties and effects are spread over the tree once, after the last child is attached.
        // Frame repeats Update alone because it changes nothing but transforms; whoever attaches
        // more later must repeat the other two.
        root->Update(0.0f);
        root->UpdateProperties();
        root->UpdateEffects();
    }

    // Sets the local transforms, lets Update carry them through the tree, then culls against the
    // camera and draws what is left. The update comes before the culling, which would otherwise
    // judge the places of the frame before.
    void Frame(NiRenderer& renderer, float time)
    {
        for (int i = 0; i < kObjects; i++)
        {
            const Movement movement = Move(i, time);
            objects[size_t(i)]->SetTranslate(movement.place);
            objects[size_t(i)]->SetRotate(movement.angle, { 1, 0, 0 });
        }
        process.SetTime(time);
        root->Update(process);
        renderer.BeginTarget(nullptr);
        renderer.SetCamera(camera);
        NiMeshCullingProcess culling(&visible);
        NiRenderer::CullAndDraw(*camera, *root, culling, visible);
        renderer.EndTarget();
    }

private:
    NiPointer<NiNode> root = new NiNode;
    NiPointer<NiCamera> camera = new NiCamera;
    std::vector<NiPointer<NiMesh>> objects;
    // Kept from frame to frame, while the culling process that is given its address is made anew
    // in each.
    NiVisibleArray visible;
    NiMeshUpdateProcess process;
};

// --- Theirs ---

class TheirScene
{
public:
    // Needs SDL's video to be running. The attributes must be set before the context is made, and
    // making it also makes it current, so the caller has to remember its own context beforehand.
    TheirScene()
    {
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_COMPATIBILITY);
        SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 24);
        window = SDL_CreateWindow("", 0, 0, kWidth, kHeight, SDL_WINDOW_OPENGL | SDL_WINDOW_HIDDEN);
        context = window ? SDL_GL_CreateContext(window) : nullptr;
        if (!context)
        {
            std::fprintf(stderr, "no context for the comparison: %s\n", SDL_GetError());
            std::exit(1);
        }
        viewer = new osgViewer::Viewer;
        // With one thread the traversals run inside the measured calls, on the thread where the
        // context is current.
        viewer->setThreadingModel(osgViewer::ViewerBase::SingleThreaded);
        // An embedded viewer draws into the context that is current and neither opens a window nor
        // swaps buffers. Our Frame does not present either, so no swap is in the times of either
        // side.
        viewer->setUpViewerAsEmbeddedInWindow(0, 0, kWidth, kHeight);

        std::vector<Vertex> vertices;
        std::vector<uint16_t> indices;
        MakeTorus(vertices, indices);
        osg::ref_ptr<osg::Vec3Array> places = new osg::Vec3Array, normals = new osg::Vec3Array;
        osg::ref_ptr<osg::Vec2Array> texture = new osg::Vec2Array;
        for (const Vertex& vertex : vertices)
        {
            places->push_back({ vertex.place.x, vertex.place.y, vertex.place.z });
            normals->push_back({ vertex.normal.x, vertex.normal.y, vertex.normal.z });
            texture->push_back({ vertex.texture.x, vertex.texture.y });
        }
        std::vector<osg::ref_ptr<osg::Geode>> originals;
        for (int i = 0; i < kTextures; i++)
        {
            osg::ref_ptr<osg::Geometry> geometry = new osg::Geometry;
            // Buffers instead of display lists, so that the geometry is drawn from vertex and
            // index buffers.
            geometry->setUseDisplayList(false);
            geometry->setUseVertexBufferObjects(true);
            geometry->setVertexArray(places);
            geometry->setNormalArray(normals, osg::Array::BIND_PER_VERTEX);
            geometry->setTexCoordArray(0, texture);
            geometry->addPrimitiveSet(
                new osg::DrawElementsUShort(GL_TRIANGLES, unsigned(indices.size()), indices.data()));
            osg::ref_ptr<osg::Geode> geode = new osg::Geode;
            geode->addDrawable(geometry);
            const platform::Image picture = MakePicture(i);
            osg::ref_ptr<osg::Image> image = new osg::Image;
            image->allocateImage(picture.width, picture.height, 1, GL_RGBA, GL_UNSIGNED_BYTE);
            std::memcpy(image->data(), picture.pixels.data(), picture.pixels.size());
            osg::ref_ptr<osg::Texture2D> map = new osg::Texture2D(image);
            // The texture's x runs to 2, so the picture is laid twice round the torus. The library
            // clamps by default, which would smear the edge over the second half.
            map->setWrap(osg::Texture::WRAP_S, osg::Texture::REPEAT);
            map->setWrap(osg::Texture::WRAP_T, osg::Texture::REPEAT);
            geode->getOrCreateStateSet()->setTextureAttributeAndModes(0, map);
            originals.push_back(geode);
        }
        osg::ref_ptr<osg::Group> root = new osg::Group;
        root->getOrCreateStateSet()->setMode(GL_CULL_FACE, osg::StateAttribute::ON);
        for (int i = 0; i < kObjects; i++)
        {
            osg::ref_ptr<osg::MatrixTransform> place = new osg::MatrixTransform;
            place->setDataVariance(osg::Object::DYNAMIC);
            // The transform carries the movement here, so 250 of them can share one geode; nothing
            // of an object may be written into the geode itself.
            place->addChild(originals[size_t(i % kTextures)]);
            objects.push_back(place);
            root->addChild(place);
        }
        viewer->setLightingMode(osg::View::SKY_LIGHT);
        // The last 0 makes this a direction instead of a place: the light comes from -Y, where the
        // camera looks from.
        viewer->getLight()->setPosition({ 0, -1, 0, 0 });
        viewer->getLight()->setAmbient({ 0.2f, 0.2f, 0.2f, 1 });
        viewer->getCamera()->setClearColor({ 0, 0, 0, 1 });
        // By default the library fits the near and far planes to the scene in each cull. Without
        // that work the planes stay at the 1 and 1000 given below.
        viewer->getCamera()->setComputeNearFarMode(osg::CullSettings::DO_NOT_COMPUTE_NEAR_FAR);
        // The angle is wanted in degrees: 0.9 radians are about 51.6. A change to the field of
        // view in OurScene has to be made here, too, or the two cull differently.
        viewer->getCamera()->setProjectionMatrixAsPerspective(0.9 * 57.29578, double(kWidth) / kHeight, 1, 1000);
        viewer->getCamera()->setViewMatrixAsLookAt({ 0, 0, 0 }, { 0, 1, 0 }, { 0, 0, 1 });
        viewer->setSceneData(root);
        viewer->realize();
    }

    // Must come before Frame, because the embedded viewer does not switch contexts to this window
    // by itself.
    void Enter() { SDL_GL_MakeCurrent(window, context); }

    void Frame(float time)
    {
        for (int i = 0; i < kObjects; i++)
        {
            const Movement movement = Move(i, time);
            // setTrans replaces the translation and leaves the rotation as it is, so each object
            // turns about its own centre.
            osg::Matrix matrix = osg::Matrix::rotate(movement.angle, osg::Vec3(1, 0, 0));
            matrix.setTrans(movement.place.x, movement.place.y, movement.place.z);
            objects[size_t(i)]->setMatrix(matrix);
        }
        // These are the steps of the viewer's own frame() without its events. That call would also
        // realize the viewer when needed, which is why the constructor does so.
        viewer->advance(time);
        viewer->updateTraversal();
        viewer->renderingTraversals();
    }

private:
    SDL_Window* window;
    SDL_GLContext context;
    osg::ref_ptr<osgViewer::Viewer> viewer;
    std::vector<osg::ref_ptr<osg::MatrixTransform>> objects;
};

// The best round: what disturbs a machine only ever adds.
template <class F>
static void Measure(double& best, F frame)
{
    using Clock = std::chrono::steady_clock;
    const auto begin = Clock::now();
    for (int i = 0; i < kFrames; i++)
    {
        // The time starts at 0 in each round and ends at 29 x 0.033 = 0.957, so the rounds replay
        // the same movement and can be compared.
        frame(float(i) * 0.033f);
        // Waits until the card has finished, so its work counts for the frame that asked for it
        // and none is left over for the other engine's round.
        glFinish();
    }
    // A round's time is shared among its 30 frames: 90 ms give 3 ms a frame, kept if that is below
    // the best so far. The caller starts with a huge number that the first round replaces.
    best = std::min(best, std::chrono::duration<double, std::milli>(Clock::now() - begin).count() / kFrames);
}

int main(int count, char** arguments)
{
    SDL_Init(SDL_INIT_VIDEO);
    const auto window = platform::Window::Create(u"", { kWidth, kHeight });
    if (!window || !platform::gpu::Start(*window))
        return 1;
    // Read before TheirScene is constructed, which makes another context current.
    SDL_Window* ourWindow = SDL_GL_GetCurrentWindow();
    SDL_GLContext ourContext = SDL_GL_GetCurrentContext();

    NiRenderer renderer;
    OurScene ours;
    TheirScene theirs;
    double ourTime = 1e9, theirTime = 1e9;
    // The engines take turns, so a machine that grows slower or faster during the run affects both
    // sides.
    for (int round = 0; round < kRounds; round++)
    {
        SDL_GL_MakeCurrent(ourWindow, ourContext);
        Measure(ourTime, [&](float time) { ours.Frame(renderer, time); });
        theirs.Enter();
        Measure(theirTime, [&](float time) { theirs.Frame(time); });
    }
    // The last round left the other context current; the village and the capture below need ours.
    SDL_GL_MakeCurrent(ourWindow, ourContext);
    // The graphics driver reads this variable itself. Here it chooses the heading and nothing
    // else.
    const char* noop = std::getenv("GALLIUM_NOOP");
    std::printf("%s\n  2,000 objects: ours %.2f ms, OpenSceneGraph %.2f ms a frame\n",
        noop && !std::strcmp(noop, "true") ? "CPU side alone" : "Whole frame", ourTime, theirTime);

    // Runs with exactly two folders. The order counts: the folders must be set before the model is
    // looked for, and files are written only when it is not found.
    if (count == 3 && platform::SetDataFolders(arguments[1], arguments[2]) &&
        (!platform::FindPath(u"NModel\\Demo").empty() || demo::WriteViewerFiles(512)))
    {
        double cost[2] = { 1e9, 1e9 };
        static constexpr size_t kFigures[2] = { 4, 60 };
        for (int i = 0; i < 2; i++)
        {
            // Each count has a scene of its own, gone before the next is built. The village is in
            // both costs, so the difference between them is what 56 figures add.
            demo::ViewerScene scene(kFigures[i]);
            scene.LookFrom({ -4, -11, 5 }, { 0, 0, 1 }, kWidth, kHeight);
            for (int round = 0; round < kRounds; round++)
                Measure(cost[i],
                    [&](float time)
                    {
                        // Measure starts again at 0, so the scene's time jumps back from 1.957 to
                        // 1 between rounds.
                        scene.Update(time + 1);
                        scene.Draw(renderer);
                    });
        }
        std::printf("  a village with 4 figures %.2f ms, with 60 figures %.2f ms: %.2f times\n", cost[0], cost[1],
            cost[1] / cost[0]);
    }
    const platform::Image picture = renderer.Capture();
    std::printf("  (%d objects drawn into %d x %d)\n", kObjects, picture.width, picture.height);
    return 0;
}
