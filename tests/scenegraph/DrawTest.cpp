/*
 * Draws small scenes and compares single pixels of the result with colours worked out by hand. In
 * most tests Draw updates the scene, culls and draws it and returns the captured picture; the last
 * one drives the renderer itself to draw into a texture. The picture is 640 by 480, so 320, 240 is
 * its middle. The scenes have z up, and the camera looks along +y from a negative y.
 */
#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiCullingProcess.h"
#include "scenegraph/NiDirectionalLight.h"
#include "scenegraph/NiFogProperty.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiMeshScreenElements.h"
#include "scenegraph/NiRenderer.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiTexturingProperty.h"
#include "scenegraph/NiVertexColorProperty.h"
#include "tests/platform/GraphicsFixture.h"
#include "tests/scenegraph/SceneShapes.h"

using platform::Image;

// A picture with a different colour in each corner: red and green above, blue and white below.
static NiPointer<NiTexture> MakeTexture()
{
    Image picture(64, 64);
    for (int y = 0; y < 64; y++)
        for (int x = 0; x < 64; x++)
            picture.Set(x, y, y < 32 ? (x < 32 ? 0xFFFF0000 : 0xFF00FF00) : (x < 32 ? 0xFF0000FF : 0xFFFFFFFF));
    return new NiSourceTexture(std::move(picture));
}

// The camera hangs in the scene like other nodes, so updating root places it too.
struct NiRendererTest : GraphicsTest
{
    void SetUp() override
    {
        renderer = std::make_unique<NiRenderer>();
        camera->SetFieldOfView(0.8f, 640.0f / 480);
        root->AttachChild(camera);
    }
    Image Draw(const char* name)
    {
        // Places, inherited properties and lights have to be brought up to date before drawing,
        // since tests change them between pictures.
        root->Update(0.0f);
        root->UpdateProperties();
        root->UpdateEffects();
        // Times 255 this is 51, 77 and 102, the 0xFF334D66 that tests expect where nothing covers
        // the background.
        renderer->SetBackgroundColor({ 0.2f, 0.3f, 0.4f });
        renderer->BeginTarget(nullptr);
        renderer->SetCamera(camera);
        NiVisibleArray visible;
        NiMeshCullingProcess culling(&visible);
        NiRenderer::CullAndDraw(*camera, *root, culling, visible);
        renderer->EndTarget();
        Image picture = renderer->Capture();
        Keep(name, picture);
        return picture;
    }
    static void ExpectColor(const Image& picture, int x, int y, Color color, int tolerance = 6)
    {
        const Color found = picture.At(x, y);
        // Compares blue, green and red in turn; alpha is left out. The tolerance allows for
        // rounding on different graphics devices.
        for (int shift = 0; shift < 24; shift += 8)
            EXPECT_NEAR(int(found >> shift & 255), int(color >> shift & 255), tolerance) << x << ", " << y;
    }

    std::unique_ptr<NiRenderer> renderer;
    NiPointer<NiNode> root = new NiNode;
    NiPointer<NiCamera> camera = new NiCamera;
};

TEST_F(NiRendererTest, ShowsTexturesUprightAndFacesFromOutside)
{
    // The sizes reach from the middle outwards, so this box spans -1 to 1 and its front is 4 from
    // the camera.
    const NiPointer<NiMesh> box = MakeBox({ 1, 1, 1 });
    box->AttachProperty(new NiTexturingProperty(MakeTexture()));
    root->AttachChild(box);
    camera->SetTranslate(0, -5, 0);
    camera->LookAt({ 0, 0, 0 });
    Image picture = Draw("box");
    ExpectColor(picture, 10, 10, 0xFF334D66);
    // These four points lie 40 pixels to either side of the middle, one in each quarter of the
    // texture. A picture upside down or mirrored would swap the colours.
    ExpectColor(picture, 280, 200, 0xFFFF0000);
    ExpectColor(picture, 360, 200, 0xFF00FF00);
    ExpectColor(picture, 280, 280, 0xFF0000FF);
    ExpectColor(picture, 360, 280, 0xFFFFFFFF);

    // From inside nothing shows.
    camera->SetTranslate(0, 0, 0);
    camera->LookAt({ 0, 5, 0 });
    ExpectColor(Draw("inside"), 320, 240, 0xFF334D66);
}

TEST_F(NiRendererTest, LightsSortsByDepthAndBlends)
{
    const NiPointer<NiMesh> back = MakeBox({ 3, 1, 1 }), front = MakeBox({ 1, 1, 1 }), glass = MakeBox({ 1, 0.1f, 1 });
    const auto paint = [](NiMesh& mesh, const NiColor& color, float alpha)
    {
        const NiPointer<NiMaterialProperty> material = new NiMaterialProperty;
        material->SetDiffuse(color);
        material->SetAlpha(alpha);
        mesh.AttachProperty(material);
    };
    paint(*back, { 1, 0, 0 }, 1);
    paint(*front, { 0, 1, 0 }, 1);
    paint(*glass, { 0, 0, 1 }, 0.5f);
    const NiPointer<NiAlphaProperty> alpha = new NiAlphaProperty;
    alpha->SetBlending(true);
    glass->AttachProperty(alpha);
    front->SetTranslate(-1, -3, 0);
    glass->SetTranslate(1.5f, -5, 0);
    // The nearer box is drawn first: depth, not order, decides.
    root->AttachChild(front);
    root->AttachChild(back);
    root->AttachChild(glass);
    const NiPointer<NiDirectionalLight> sun = new NiDirectionalLight;
    sun->SetRotate(NiMatrix3::FromColumns({ 0, 1, 0 }, { 0, 0, 1 }, { 1, 0, 0 })); // along +y, straight at the fronts
    // Half the light makes a full colour 0x80 on a face that meets it straight on.
    sun->SetDimmer(0.5f);
    // The light shines on what hangs below this node, here the whole scene.
    sun->AttachAffectedNode(root);
    root->AttachChild(sun);
    camera->SetTranslate(0, -15, 0);
    camera->LookAt({ 0, 0, 0 });
    Image picture = Draw("light");
    ExpectColor(picture, 280, 240, 0xFF008000);
    ExpectColor(picture, 330, 240, 0xFF800000);
    // The glass is lit to half blue, and half of that is added to half of the red behind it: 0.25
    // each, or 0x40.
    ExpectColor(picture, 400, 240, 0xFF400040);

    const NiPointer<NiFogProperty> fog = new NiFogProperty;
    fog->SetOn(true);
    fog->SetColor({ 1, 1, 1 });
    root->AttachProperty(fog);
    NiFrustum frustum = camera->GetFrustum();
    frustum.farPlane = 27; // half of the way from 1 to 27 lies before the back box's front at 14
    camera->SetFrustum(frustum);
    // The fog is half thick there: red is 0.5 * 0.5 + 0.5 = 0.75, or 0xC0, and green and blue are
    // 0.5, or 0x80.
    ExpectColor(Draw("fog"), 330, 240, 0xFFC08080, 12);
}

// Ribbons and sparks bring their colours with their vertices, and no light shines on them.
TEST_F(NiRendererTest, ShowsTheColoursOfVertices)
{
    using Source = NiVertexColorProperty::Source;
    using Lighting = NiVertexColorProperty::Lighting;
    const NiPointer<NiMesh> box = MakeBox({ 1, 1, 1 });
    // The stream has to exist, with one colour for each vertex, before Write can hand it out for
    // filling.
    box->SetStream(NiSemantic::Color, NiDataFormat::Float4, box->GetVertexCount());
    for (NiColorA& color : box->Write<NiColorA>(NiSemantic::Color))
        color = NiColorA(0, 0.5f, 0);
    const NiPointer<NiVertexColorProperty> use = new NiVertexColorProperty;
    box->AttachProperty(use);
    root->AttachChild(box);
    camera->SetTranslate(0, -5, 0);
    camera->LookAt({ 0, 0, 0 });
    // There is no light in this scene, so colours taken as ambient and diffuse must still show
    // unlit: 0.5 green is 0x80. With Ignore the box is plain white.
    const struct
    {
        Source source;
        Lighting lighting;
        Color seen;
    } cases[] = {
        { Source::AmbientDiffuse, Lighting::Emissive, 0xFF008000 },
        { Source::AmbientDiffuse, Lighting::EmissiveAmbientDiffuse, 0xFF008000 },
        { Source::Emissive, Lighting::Emissive, 0xFF008000 },
        { Source::Emissive, Lighting::EmissiveAmbientDiffuse, 0xFF008000 },
        { Source::Ignore, Lighting::EmissiveAmbientDiffuse, 0xFFFFFFFF },
    };
    for (const auto& c : cases)
    {
        // Names the case in a failure, as the pixel is the same for them all.
        SCOPED_TRACE(testing::Message() << int(c.source) << ", " << int(c.lighting));
        use->SetSource(c.source);
        use->SetLighting(c.lighting);
        ExpectColor(Draw("vertices"), 320, 240, c.seen);
    }

    // What is added to the picture fades in the fog.
    const NiPointer<NiAlphaProperty> adding = new NiAlphaProperty;
    adding->SetBlending(true);
    // One and One add the box's colour to the background without darkening it.
    adding->SetSource(NiAlphaProperty::Factor::One);
    adding->SetDestination(NiAlphaProperty::Factor::One);
    box->AttachProperty(adding);
    const NiPointer<NiFogProperty> fog = new NiFogProperty;
    fog->SetOn(true);
    fog->SetDepth(1);
    fog->SetColor({ 1, 1, 1 });
    root->AttachProperty(fog);
    NiFrustum frustum = camera->GetFrustum();
    frustum.farPlane = 4;
    camera->SetFrustum(frustum);
    // The front moves from 4 to 3.9 before the camera, just inside the far plane; beyond it the
    // box would be cut away and the check would prove nothing. The fog there is nearly full, (3.9
    // - 1) / 3 = 0.97, so almost nothing may be added. Mixing in the white of the fog would
    // instead turn the spot white.
    box->SetTranslate(0, -0.1f, 0);
    ExpectColor(Draw("spark"), 320, 240, 0xFF334D66, 12);
}

TEST_F(NiRendererTest, DrawsIntoTexturesAndOntoTheScreen)
{
    const NiPointer<NiRenderedTexture> texture = new NiRenderedTexture(128, 64);
    const auto group = NiRenderTargetGroup::Create(texture);
    const NiPointer<NiMesh> box = MakeBox({ 1, 1, 1 });
    box->AttachProperty(new NiTexturingProperty(MakeTexture()));
    // The box is not below root and Draw is not used, so it has to be updated by hand.
    box->Update(0.0f);
    // A narrow view, so that the front of the box fills the target to its edges.
    camera->SetFieldOfView(0.3f, 1);
    camera->SetTranslate(0, -5, 0);
    camera->LookAt({ 0, 0, 0 });
    renderer->BeginTarget(group);
    renderer->SetCamera(camera);
    renderer->DrawMesh(*box);
    EXPECT_EQ(renderer->GetTargetSize(), (Size{ 128, 64 }));
    // The texture must stop being the target before the screen can be drawn with it.
    renderer->EndTarget();
    EXPECT_FALSE(renderer->IsInsideTarget());

    const NiPointer<NiMeshScreenElements> screen = new NiMeshScreenElements;
    // In parts of the screen: from 160 to 480 across and from 120 to 360 down.
    screen->AddRectangle(0.25f, 0.25f, 0.5f, 0.5f);
    screen->AttachProperty(new NiTexturingProperty(texture));
    renderer->BeginTarget(nullptr);
    screen->Draw(*renderer);
    renderer->EndTarget();
    const Image picture = renderer->Capture();
    Keep("screen", picture);
    // The four points lie 10 pixels inside the corners of the rectangle and show that the drawn
    // texture is upright; the last lies 10 pixels outside it.
    ExpectColor(picture, 170, 130, 0xFFFF0000);
    ExpectColor(picture, 470, 130, 0xFF00FF00);
    ExpectColor(picture, 170, 350, 0xFF0000FF);
    ExpectColor(picture, 470, 350, 0xFFFFFFFF);
    ExpectColor(picture, 150, 110, 0xFF000000);
}
