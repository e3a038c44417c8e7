/*
 * Renders one lit box with many materials and compares the middle pixel with a colour worked out
 * by hand; other checks look at the descriptor that selects the shader programs, without drawing.
 * The scene is a root with one mesh, one texturing property and one directional light, built anew
 * in SetUp, while the renderer is shared by the suite. Draw refreshes the scene itself, but
 * Describe reads the property and effect states as they stand, so after attaching something a test
 * must call Refresh first. Global switches such as fog and soft shadows are put back by the tests
 * that change them.
 */
#include "engine/render/CharacterShading.h"
#include "engine/render/Materials.h"
#include "engine/render/NCharacterMaterial.h"
#include "engine/render/NDistCulling.h"
#include "engine/render/NTerrainMaterial.h"
#include "engine/render/RenderSwitches.h"
#include "scenegraph/NiDirectionalLight.h"
#include "scenegraph/NiPointLight.h"
#include "scenegraph/NiRenderer.h"
#include "scenegraph/NiShaderConstants.h"
#include "scenegraph/NiSkinningMeshModifier.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiVertexColorProperty.h"
#include "tests/SourceDir.h"
#include "tests/TestFolder.h"
#include "tests/platform/GraphicsFixture.h"
#include "tests/scenegraph/SceneShapes.h"

#include <cfloat>
#include <regex>

using platform::Image;

struct MaterialTest : GraphicsTest
{
    static void SetUpTestSuite()
    {
        GraphicsTest::SetUpTestSuite();
        TestFolder folder;
        ASSERT_TRUE(FindOrCreateMaterial("NDefaultMaterial"));
        renderer = std::make_unique<NiRenderer>();
    }
    static void TearDownTestSuite()
    {
        renderer.reset();
        GraphicsTest::TearDownTestSuite();
    }

    // The light shines along the camera's view, so the visible face gets its full diffuse value: a
    // white texture under 0.5 gives the 0x808080 that many tests below start from.
    void SetUp() override
    {
        mesh = MakeBox({ 1, 1, 1 });
        texturing = new NiTexturingProperty(MakePlainTexture(0xFFFFFFFF));
        mesh->AttachProperty(texturing);
        root->AttachChild(mesh);
        light->SetRotate(NiMatrix3::FromColumns({ 0, 1, 0 }, { 0, 0, 1 }, { 1, 0, 0 })); // along +y
        light->SetDiffuse({ 0.5f, 0.5f, 0.5f });
        root->AttachChild(light);
        light->AttachAffectedNode(root);
        camera->SetFieldOfView(0.6f, 1);
        camera->SetTranslate(0, -5, 0);
        camera->LookAt({ 0, 0, 0 });
        Refresh();
    }
    static NiPointer<NiTexture> MakePlainTexture(Color color)
    {
        Image picture(4, 4);
        for (int i = 0; i < 16; i++)
            picture.Set(i % 4, i / 4, color);
        return new NiSourceTexture(std::move(picture));
    }
    // Brings transforms, then inherited properties, then the lights that affect each node up to
    // date. A newly attached property or light reaches the mesh's states through this.
    void Refresh()
    {
        root->Update(0.0f);
        root->UpdateProperties();
        root->UpdateEffects();
    }
    // The descriptor depends on the camera too, because shadows end at a distance, so the camera
    // is set first.
    NiMaterialDescriptor Describe(const char* material = "NDefaultMaterial")
    {
        renderer->SetCamera(camera);
        NiMaterialDescriptor descriptor;
        auto* found = NiCast<NDefaultMaterial>(FindOrCreateMaterial(material));
        EXPECT_TRUE(found->GenerateDescriptor(
            { *mesh, *mesh->GetPropertyState(), mesh->GetEffectState(), *renderer }, descriptor));
        return descriptor;
    }
    // Returns the middle pixel without its alpha. The ground is half blue, so a box that is
    // missing reads 0x000080, and one that is see-through shows by its blue share.
    Color Draw(const char* name = nullptr)
    {
        Refresh();
        renderer->SetBackgroundColor({ 0, 0, 0.5f });
        renderer->BeginTarget(nullptr);
        renderer->SetCamera(camera);
        renderer->DrawMesh(*mesh);
        renderer->EndTarget();
        const Image picture = renderer->Capture();
        if (name)
            Keep(name, picture);
        return picture.At(320, 240) & 0xFFFFFF;
    }
    // Compares red, green and blue with a tolerance of 3, since a value such as 0.5 * 255 = 127.5
    // may be rounded either way.
    static void ExpectColor(Color found, Color color)
    {
        for (int shift = 0; shift < 24; shift += 8)
            EXPECT_NEAR(int(found >> shift & 255), int(color >> shift & 255), 3) << std::hex << found;
    }

    static inline std::unique_ptr<NiRenderer> renderer;
    NiPointer<NiNode> root = new NiNode;
    NiPointer<NiMesh> mesh;
    NiPointer<NiTexturingProperty> texturing;
    NiPointer<NiDirectionalLight> light = new NiDirectionalLight;
    NiPointer<NiCamera> camera = new NiCamera;
};

TEST_F(MaterialTest, DescribesWhatChangesThePrograms)
{
    using M = NDefaultMaterial;
    const NiMaterialDescriptor plain = Describe();
    EXPECT_EQ(plain[M::kDirectionalLights], 1u);

    const NiPointer<NCullingAlphaExtraData> fade = new NCullingAlphaExtraData;
    mesh->AddExtraData("g_CullingAlpha", fade);
    EXPECT_EQ(Describe(), plain) << "wholly visible is as good as not faded";
    // Anything short of 1 already selects the faded program.
    fade->SetValue(0.999f);
    EXPECT_EQ(Describe()[M::kFaded], 1u);
    std::vector<NiPassDescriptor> passes;
    static_cast<NDefaultMaterial*>(FindOrCreateMaterial("NDefaultMaterial"))->GeneratePasses(Describe(), passes);
    ASSERT_EQ(passes.size(), 1u);
    platform::gpu::RenderState state;
    // The state starts with a different comparison, so that finding Always afterwards proves the
    // pass has set it.
    state.alphaCompare = platform::gpu::Compare::Greater;
    passes[0].states.ApplyTo(state);
    EXPECT_TRUE(state.blend && !state.depthWrite && state.alphaCompare == platform::gpu::Compare::Always);
    fade->SetValue(1);

    // The glow's ramp counts only where a mesh glows.
    texturing->SetTexture(NiTexturingProperty::Detail, MakePlainTexture(0xFF808080));
    EXPECT_EQ(Describe(), plain);
    // This value stands for no glow: the detail map still doesn't count with it, but does with 0.5
    // below.
    const NiPointer<NiFloatExtraData> glow = new NiFloatExtraData(-FLT_MAX);
    mesh->AddExtraData("OutglowMultiplier", glow);
    EXPECT_EQ(Describe(), plain);
    glow->SetValue(0.5f);
    EXPECT_EQ(Describe()[M::kDetailMap], 1u);
    texturing->ClearMap(NiTexturingProperty::Detail);

    // Additive geometry is never fogged.
    const NiPointer<NiFogProperty> fog = new NiFogProperty;
    fog->SetOn(true);
    root->AttachProperty(fog);
    const NiPointer<NiAlphaProperty> alpha = new NiAlphaProperty;
    mesh->AttachProperty(alpha);
    Refresh();
    EXPECT_EQ(Describe()[M::kFog], 1u);
    // Blending alone keeps the fog; it is dropped only once both factors are One.
    alpha->SetBlending(true);
    EXPECT_EQ(Describe()[M::kFog], 1u);
    alpha->SetSource(NiAlphaProperty::Factor::One);
    alpha->SetDestination(NiAlphaProperty::Factor::One);
    EXPECT_EQ(Describe()[M::kFog], 0u);
    // With blending off the mesh would be fogged again, so the 0 below comes from the global
    // switch and not from the additive factors.
    alpha->SetBlending(false);
    SetFogEnabled(false);
    EXPECT_EQ(Describe()[M::kFog], 0u);
    SetFogEnabled(true);

    // Shadows end at a distance, measured to the surface of the bound.
    SetShadowColumn({}, { 0, 0, 1 }, 100); // of this scene, not of a world that was there before
    texturing->SetShaderMap(3, { MakePlainTexture(0xFFFFFFFF) });
    const float radius = mesh->GetWorldBound().radius;
    for (const bool near : { true, false })
    {
        // The box sits at the origin, so its surface is 127.9 or 128.1 away once the radius is
        // taken off. The limit of 128 lies between them.
        camera->SetTranslate(0, -(near ? 127.9f : 128.1f) - radius, 0);
        camera->Update(0.0f);
        EXPECT_EQ(Describe()[M::kShadowMaps], near ? 1u : 0u);
    }
    // The camera still stands at 128.1 from the last round, where plain shadows were gone; soft
    // ones are kept there.
    SetSoftShadows(true);
    EXPECT_EQ(Describe()[M::kShadowMaps], 1u);
    SetSoftShadows(false);
    EXPECT_TRUE(SupportsShaderModel2());
}

TEST_F(MaterialTest, DrawsByTheFragments)
{
    mesh->ApplyMaterial(FindOrCreateMaterial("NDefaultMaterial"));
    ExpectColor(Draw("default"), 0x808080);
    light->SetAmbient({ 0.25f, 0, 0 });
    // Ambient adds to diffuse before the texture multiplies: red is 0.25 + 0.5 = 0.75, or 0xBF.
    ExpectColor(Draw(), 0xBF8080);
    texturing->SetTexture(NiTexturingProperty::Base, MakePlainTexture(0xFFFF8000));
    // Light times texture: red 0.75 * 255 = 0xBF, green 0.5 * 0x80 = 0x40.
    ExpectColor(Draw(), 0xBF4000);
    mesh->AddExtraData("FinalColorBright", new NiFloatExtraData(0.5f));
    // The factor halves the finished colour: 0xBF becomes 0x60 and 0x40 becomes 0x20.
    ExpectColor(Draw(), 0x602000);
    mesh->RemoveExtraData("FinalColorBright");

    // Half faded over the blue ground.
    mesh->AddExtraData("g_CullingAlpha", new NCullingAlphaExtraData(0.5f));
    // Half of 0xBF4000 plus half of the ground's blue 0x80, which gives 0x60, 0x20 and 0x40.
    ExpectColor(Draw(), 0x602040);
    mesh->RemoveExtraData("g_CullingAlpha");

    // Without directional lights the material's own colour shows; point lights add nothing.
    light->DetachAllAffectedNodes();
    // The lamp is attached to the root, so the full texture colour below shows that it was left
    // out of the sum and not merely out of reach.
    const NiPointer<NiPointLight> lamp = new NiPointLight;
    lamp->AttachAffectedNode(root);
    ExpectColor(Draw(), 0xFF8000);
}

TEST_F(MaterialTest, DrawsCharacters)
{
    // One bone, the root itself, carries the mesh; each vertex gives its whole weight to the first
    // of its bones.
    const NiPointer<NiSkinningMeshModifier> skin =
        new NiSkinningMeshModifier(root, { root.Get() }, std::vector<NiTransform>(1));
    const uint32_t count = mesh->GetVertexCount();
    mesh->SetStream(NiSemantic::BlendWeight, NiDataFormat::Float3, count);
    mesh->SetStream(NiSemantic::BlendIndices, NiDataFormat::UInt8x4, count);
    for (NiPoint3& weight : mesh->Write<NiPoint3>(NiSemantic::BlendWeight))
        weight = { 1, 0, 0 };
    mesh->AttachModifier(skin);
    mesh->ApplyMaterial("qvr_char_skinned_default");
    texturing->SetTexture(NiTexturingProperty::Base, MakePlainTexture(0xFFFFFFFF));
    texturing->SetShaderMap(0, { MakePlainTexture(0xFFFF0000) }); // dyed with the main colour alone

    CharacterShading shading;
    CharacterColors colors;
    colors.debuff = new NiColorExtraData;
    shading.AssignMaterials(root, colors);
    EXPECT_EQ(mesh->GetActiveMaterialName(), "NCharacterMaterial");
    // The mesh holds the very object that shading holds, so a later SetValue on shading.alpha acts
    // on the next draw without assigning again.
    EXPECT_EQ(mesh->GetExtraData("g_CharacterAlpha"), shading.alpha.Get());
    mesh->AddExtraData("ColorMain", new NiColorExtraData(NiColorA(0, 1, 0)));
    // White texture, dyed green, under the light of 0.5.
    ExpectColor(Draw("character"), 0x008000);
    shading.brighten->SetValue({ 0, 0.5f, 0.25f }); // he shines in his own colours
    // Green climbs from 0x80 to 0xCD, but blue reaches only 0x06 although 0.25 was asked for.
    ExpectColor(Draw(), 0x00CD06);
    shading.brighten->SetValue({ 0, 0, 0 });
    shading.alpha->SetValue(0.5f);
    // Green 0x80 and the ground's blue 0x80 are each halved to 0x40.
    ExpectColor(Draw(), 0x004040);
    shading.alpha->SetValue(1);

    // The band lies round the body, not over it.
    shading.SetOutline(root, { 1, 1, 1, 1 }, true);
    EXPECT_EQ(mesh->GetActiveMaterialName(), "NrCharacterEdgeMaterial");
    ExpectColor(Draw("outline"), 0x008000);
    // Captures the outlined picture drawn just above; nothing has been drawn since.
    const Image picture = renderer->Capture();
    int band = 0;
    for (int x = 0; x < 640; x++)
    {
        const Color color = picture.At(x, 240);
        // Neither the green body nor the blue ground has red in it, so only pixels of the white
        // outline count. Both sides of the body add to the sum.
        band += (color >> 16 & 255) > 0x40;
    }
    EXPECT_GT(band, 2);
    EXPECT_LT(band, 40);
    // A mesh with this mark gets no outline: the same call now puts the ordinary character
    // material back.
    mesh->AddExtraData("AttachedItem", new NiFloatExtraData);
    shading.SetOutline(root, { 1, 1, 1, 1 }, true);
    EXPECT_EQ(mesh->GetActiveMaterialName(), "NCharacterMaterial");
}

TEST_F(MaterialTest, DrawsEveryClass)
{
    // The whole ground lies in the maps' middle.
    NiMatrix4 toMap;
    // With these three entries zero, a point's position no longer matters and each lands on the
    // same spot of the map.
    toMap.m[0][0] = toMap.m[1][1] = toMap.m[2][2] = 0;
    for (const char* matrix : { "CamViewToLightProj_1", "CamViewToLightProj_2", "ViewProjTopCamera" })
        NiShaderConstants::Set(matrix, toMap);
    // Each map is neutral: white where the shader multiplies, black where it adds. That is why one
    // expected colour, 0x808080, fits all twelve materials. Another material in the list would
    // need its own maps to be neutral as well.
    texturing->SetShaderMap(0, { MakePlainTexture(0xFFFFFFFF) });
    texturing->SetShaderMap(2, { MakePlainTexture(0xFFFFFFFF) });
    texturing->SetShaderMap(3, { MakePlainTexture(0xFFFFFFFF) });
    texturing->SetShaderMap(4, { MakePlainTexture(0xFFFFFFFF) });
    texturing->SetTexture(NiTexturingProperty::Dark, MakePlainTexture(0xFFFFFFFF));
    texturing->SetTexture(NiTexturingProperty::Gloss, MakePlainTexture(0xFF000000));
    texturing->SetTexture(NiTexturingProperty::Glow, MakePlainTexture(0xFF000000));
    texturing->SetTexture(NiTexturingProperty::Detail, MakePlainTexture(0xFF000000));
    // Without a multiplier the detail map would be left out of the program and go untested.
    mesh->AddExtraData("OutglowMultiplier", new NiFloatExtraData(1));
    const NiPointer<NiSpecularProperty> specular = new NiSpecularProperty;
    specular->SetOn(true);
    mesh->AttachProperty(specular);
    for (const char* name :
        { "NDefaultMaterial", "NDefaultMaterialTB", "NDefaultMaterial_TBSWholeMap", "NTexBlendingMaterial",
            "NTexBlendingMaterialTB", "NSpeedTreeMaterial", "NTerrainMaterial", "NCharacterMaterial", "NHairMaterial",
            "NrCharacterEdgeMaterial", "NrHairEdgeMaterial", "gameBryo_Rim_shader" })
        for (const bool soft : { false, true })
        {
            SCOPED_TRACE(name);
            SetSoftShadows(soft);
            mesh->ApplyMaterial(FindOrCreateMaterial(name));
            // The passes are built from the states and the camera, so both must be current before
            // GetPasses is called below.
            Refresh();
            renderer->SetCamera(camera);
            NiMaterial* material = mesh->GetActiveMaterial();
            ASSERT_TRUE(material);
            // A fallback would draw the same grey and pass the colour check, so missing passes
            // have to be caught here.
            ASSERT_TRUE(material->GetPasses(*mesh, *renderer)) << "falls back to the standard look";
            ExpectColor(Draw(name), 0x808080);
        }
    SetSoftShadows(false);
    EXPECT_EQ(FindOrCreateMaterial("no such thing"), nullptr);
}

TEST_F(MaterialTest, BlendsTwoTexturesByAlpha)
{
    // Vertex alpha 0.5 mixes the red first map and the blue second one to equal parts, 0x80 each,
    // and the light halves them to 0x40.
    texturing->SetShaderMap(0, { MakePlainTexture(0xFFFF0000) });
    texturing->SetShaderMap(1, { MakePlainTexture(0xFF0000FF) });
    mesh->SetStream(NiSemantic::Color, NiDataFormat::Float4, mesh->GetVertexCount());
    for (NiColorA& colour : mesh->Write<NiColorA>(NiSemantic::Color))
        colour = NiColorA(0, 1, 0, 0.5f); // the colour itself does not count
    auto* source = new NiVertexColorProperty;
    source->SetSource(NiVertexColorProperty::Source::AmbientDiffuse);
    mesh->AttachProperty(source);
    mesh->ApplyMaterial(FindOrCreateMaterial("NTexBlendingMaterial"));
    ExpectColor(Draw("blended"), 0x400040);
    // Now the vertex alpha doesn't count either and the first map shows alone: red 0xFF under 0.5
    // is 0x80.
    source->SetSource(NiVertexColorProperty::Source::Ignore);
    ExpectColor(Draw(), 0x800000);
}

TEST_F(MaterialTest, DrawsTechniques)
{
    std::ifstream file(SourceDir() / "data/Shaders/Fragments.xml");
    const std::string text(std::istreambuf_iterator<char>(file), {});
    EXPECT_EQ(text.find("//"), text.npos) << "the reader joins lines: such a comment would hide the code after it";
    // Captures what stands before _Pixel, so a fragment named NkBlobShadow_Pixel yields the
    // material name NkBlobShadow. A technique added to the file is thereby tested without a change
    // here.
    const std::regex technique("fragment name=\"(\\w+)_Pixel\"");
    // The iterator refers to text and technique instead of copying them, so both have to outlive
    // the loop.
    for (std::sregex_iterator i(text.begin(), text.end(), technique), end; i != end; ++i)
    {
        SCOPED_TRACE((*i)[1]);
        mesh->ApplyMaterial(FindOrCreateMaterial((*i)[1].str().c_str()));
        ASSERT_TRUE(mesh->GetActiveMaterial());
        ASSERT_TRUE(mesh->GetActiveMaterial()->GetPasses(*mesh, *renderer)) << "falls back to the standard look";
    }

    const NiPointer<NiAlphaProperty> alpha = new NiAlphaProperty;
    alpha->SetBlending(true);
    mesh->AttachProperty(alpha);
    texturing->SetTexture(NiTexturingProperty::Base, MakePlainTexture(0x80FFFFFF));
    mesh->ApplyMaterial(FindOrCreateMaterial("NkBlobShadow"));
    // White at alpha 0x80 over the blue ground: red and green are half of 255, blue is 0x80 plus
    // half of 0x80, about 0xBF. The light of 0.5 doesn't enter.
    ExpectColor(Draw(), 0x8080BF);
    // The draws that follow must cover the ground, not mix with it.
    mesh->DetachProperty(NiPropertyKind::Alpha);
    mesh->ApplyMaterial(FindOrCreateMaterial("NkColorLine_Red"));
    ExpectColor(Draw(), 0xFF0000);

    // The fog of war lies where nobody sees.
    mesh->ApplyMaterial(FindOrCreateMaterial("NkWarFogLightMap"));
    NiShaderConstants::Set("g_warfogColor", NiColor::White());
    NiPoint4 spots[4] = { { 0, 0, 0, 0.1f }, { 0, 0, 0, -1 }, { 0, 0, 0, -1 }, { 0, 0, 0, -1 } };
    NiShaderConstants::Set("Lights", spots);
    ExpectColor(Draw(), 0xFFFFFF);
    // Only x of the first entry changes: at 0 the middle pixel is white, at 0.9 it is black. The
    // array is handed over again to take effect.
    spots[0].x = 0.9f;
    NiShaderConstants::Set("Lights", spots);
    ExpectColor(Draw(), 0x000000);
}
