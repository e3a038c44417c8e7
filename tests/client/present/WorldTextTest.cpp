/*
 * Checks what is written and shown in the world: glyphs collected on texture pages, strings built
 * from them as meshes, rows of picture quads, and the loading screen with its pictures and tips.
 * The fixture loads one font into a glyph manager that the strings share, so a glyph asked for by
 * one string is there for the next. One test renders a whole name plate and measures it in the
 * picture.
 */
#include "platform/Canvas.h"
#include "platform/File.h"
#include "present/CNLoading.h"
#include "present/KZ3DFontString.h"
#include "present/NkBillUnit.h"
#include "present/SceneHelpers.h"
#include "present/cltFreeTypeCharSetManager.h"
#include "scenegraph/NiBillboardNode.h"
#include "scenegraph/NiColor.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiMeshCullingProcess.h"
#include "scenegraph/NiRenderer.h"
#include "scenegraph/NiSourceTexture.h"
#include "tests/TestFolder.h"
#include "tests/game/ModelWorld.h"
#include "tests/platform/GraphicsFixture.h"

namespace
{
    struct WorldTextTest : GraphicsTest
    {
        TestFolder folder;
        cltFreeTypeCharSetManager glyphs;

        void SetUp() override
        {
            // The font has to be installed on the machine under this path. If it cannot be opened,
            // the stream yields an empty string and an empty file is installed.
            std::ifstream file("/usr/share/fonts/truetype/nanum/NanumGothicBold.ttf", std::ios::binary);
            folder.Install(u"Font/Name.ttf", std::string(std::istreambuf_iterator<char>(file), {}));
            ASSERT_TRUE(glyphs.LoadFont("Font/Name.ttf", 0));
        }

        // Collects the meshes below a node. The pointers do not own them, so the node has to
        // outlive their use.
        static std::vector<NiMesh*> Meshes(NiNode* node)
        {
            std::vector<NiMesh*> meshes;
            NiForEach(node,
                [&](NiAVObject& object)
                {
                    if (auto* mesh = NiCast<NiMesh>(&object))
                        meshes.push_back(mesh);
                });
            return meshes;
        }
    };
}

TEST_F(WorldTextTest, GlyphsAreDrawnOnceAndListedOnesAhead)
{
    // Compares addresses: the second request must return the very same glyph and not an equal
    // copy.
    EXPECT_EQ(&glyphs.GetGlyph(u'A'), &glyphs.GetGlyph(u'A'));
    EXPECT_GT(glyphs.GetGlyph(u'A').advance, 0);
    // Both spellings of a hexadecimal number occur here, 0x in front and h behind, and the unknown
    // element must not make the preset fail. A wrong root element or a missing file does.
    folder.Install(u"preset.xml",
        "<GlyphPreset><GlyphCode Begin=\"0xAC00\" End=\"AC0Fh\"/><GlyphChar String=\"한글\">abc</GlyphChar><Other/></GlyphPreset>");
    EXPECT_TRUE(glyphs.LoadGlyphPreset("preset.xml"));
    folder.Install(u"wrong.xml", "<Glyphs/>");
    EXPECT_FALSE(glyphs.LoadGlyphPreset("wrong.xml"));
    EXPECT_FALSE(glyphs.LoadGlyphPreset("missing.xml"));
    EXPECT_EQ(glyphs.GetPageCount(), 1u);
    // The preset's glyphs still fit on one page; 900 syllables do not, so a further page has to be
    // opened.
    for (char16_t c = 0xAC00; c < 0xAC00 + 900; c++)
        glyphs.GetGlyph(c);
    EXPECT_GT(glyphs.GetPageCount(), 1u);
    EXPECT_FALSE(cltFreeTypeCharSetManager().GetGlyph(u'A').page); // no font yet
}

TEST_F(WorldTextTest, LinesAndPagesOfATextInTheWorld)
{
    const NiColorA white(1, 1, 1);
    const auto make = [&](const char16_t* text)
    { return NiPointer<KZ3DFontString>(new KZ3DFontString(&glyphs, 0, text, 9, &white, KZ3DFontString::kCentred)); };
    // An empty text has no width and no mesh but keeps the height of one line, 9; the line break
    // in the last text makes it 18.
    const auto empty = make(u""), one = make(u"AB"), two = make(u"A\r\nB{E");
    EXPECT_EQ(empty->GetWidth(), 0);
    EXPECT_FLOAT_EQ(empty->GetHeight(), 9);
    EXPECT_FLOAT_EQ(two->GetHeight(), 18);
    EXPECT_EQ(Meshes(empty->GetNode()).size(), 0u);
    ASSERT_EQ(Meshes(one->GetNode()).size(), 1u);
    // Two letters, each drawn twice with four corners: 2 * 2 * 4 = 16.
    EXPECT_EQ(Meshes(one->GetNode())[0]->GetVertexCount(), 16u); // each with its shadow

    // Fills the first page, which already holds the A from the strings above, until a second one
    // is opened.
    char16_t next = 0xAC00;
    while (glyphs.GetPageCount() == 1)
        glyphs.GetGlyph(next++);
    // Looks for a letter that lies on another page than A. The loop has no end of its own and
    // relies on the second page opened above.
    const char16_t late = [&]
    {
        for (char16_t c = 0xD000;; c++)
            if (glyphs.GetGlyph(c).page != glyphs.GetGlyph(u'A').page)
                return c;
    }();
    const char16_t mixed[] = { u'A', late, 0 };
    // A mesh draws from one page, so two letters from two pages need two meshes, where AB needed
    // one.
    EXPECT_EQ(Meshes(make(mixed)->GetNode()).size(), 2u);
}

TEST_F(WorldTextTest, RowsOfPicturesStandWhereNumbersNeedThem)
{
    NkBillUnit row, mark;
    ASSERT_TRUE(row.CreateRow(40, 40, 3, 0.1f, 1, 0));
    // A row can be created once; the second call is refused and the three quads stay as they are.
    EXPECT_FALSE(row.CreateRow(40, 40, 3, 0.1f, 1, 0));
    const auto quads = Meshes(row.GetNode());
    ASSERT_EQ(quads.size(), 3u);
    // The quads stand one unit apart around the middle: -1, 0 and 1.
    for (int i = 0; i < 3; i++)
        EXPECT_FLOAT_EQ(quads[size_t(i)]->GetTranslate().x, float(i - 1));
    // Without a quad there is nothing to set, and the call says so.
    EXPECT_FALSE(mark.SetAlpha(1));
    ASSERT_TRUE(mark.CreateAnchored(80, 40, kBillBottomCentre, 0));
    EXPECT_FLOAT_EQ(Meshes(mark.GetNode())[0]->GetModelBound().center.z, 0);
    // The quad stands on its anchor, so its middle lies half a unit above it.
    EXPECT_FLOAT_EQ(Meshes(mark.GetNode())[0]->GetModelBound().center.y, 0.5f);
}

// Drawn with the real renderer; the picture is for the eye.
TEST_F(WorldTextTest, NamesAreReadableInAPicture)
{
    NiRenderer renderer;
    NiPointer<NiNode> scene = new NiNode;
    const NiColorA colour(1, 0.8f, 0.3f);
    const NiPointer<KZ3DFontString> name =
        new KZ3DFontString(&glyphs, 0, u"Captain Kim 김 대장\nGuild of Sails", 9, &colour, KZ3DFontString::kCentred);
    NkBillUnit back;
    ASSERT_TRUE(back.CreateAnchored(name->GetWidth() * 44, name->GetHeight() * 44, kBillCentre, 0));
    // One opaque black pixel is enough for the plate; its transparency comes from SetAlpha.
    platform::Image dark(1, 1);
    dark.Set(0, 0, 0xFF000000);
    const NiPointer<NiSourceTexture> texture = new NiSourceTexture(dark, false);
    back.SetTexture(texture);
    back.SetAlpha(0.4f);
    // The text hangs below the plate's node, so whatever moves or turns the plate takes the text
    // along.
    back.GetNode()->AttachChild(name->GetNode());
    scene->AttachChild(back.GetNode());
    // Transforms, properties and effects have to be brought up to date before the scene is culled
    // and drawn, as the nodes were only just put together.
    scene->Update(0);
    scene->UpdateProperties();
    scene->UpdateEffects();

    NiPointer<NiCamera> camera = new NiCamera;
    camera->SetFieldOfView(0.8f, 640.0f / 480);
    camera->SetTranslate(0, -110, 0);
    camera->Update(0);
    camera->LookAt({ 0, 0, 0 }, { 0, 0, 1 });
    renderer.SetBackgroundColor({ 0.3f, 0.5f, 0.4f });
    renderer.BeginTarget(nullptr);
    renderer.SetCamera(camera);
    NiVisibleArray visible;
    NiMeshCullingProcess culling(&visible);
    NiRenderer::CullAndDraw(*camera, *scene, culling, visible);
    renderer.EndTarget();
    const auto picture = platform::gpu::ReadTarget(platform::gpu::MainTarget());
    Keep("name", picture);

    // Two lines in their colour, which begin below each other; the upper one is longer, and so neither stands on its
    // head nor is it seen from behind.
    const auto measure = [&](int32_t top, int32_t bottom)
    {
        // Without a matching pixel, left stays at the width and right at 0, so the pair comes back
        // the wrong way round and the checks of the widths fail.
        int32_t left = picture.width, right = 0;
        for (int32_t y = top; y < bottom; y++)
            for (int32_t x = 0; x < picture.width; x++)
                if (const Color pixel = picture.At(x, y); (pixel >> 16 & 0xFF) > 200 && (pixel & 0xFF) < 120)
                {
                    // The text colour has red at 255 and blue near 76, so it passes, while the
                    // background with red near 76 does not.
                    left = std::min(left, x);
                    right = std::max(right, x);
                }
        return std::pair(left, right);
    };
    const auto upper = measure(0, picture.height / 2), lower = measure(picture.height / 2, picture.height);
    // The text as a whole is centred by its longer line, and the shorter one begins at the same
    // left edge instead of being centred by itself.
    EXPECT_NEAR((upper.first + upper.second) / 2, picture.width / 2, 6);
    EXPECT_NEAR(lower.first, upper.first, 3);
    EXPECT_GT(lower.second, lower.first + 100);
    EXPECT_GT(upper.second, lower.second + 50);
}

TEST(CNLoading, TheLevelChoosesThePictures)
{
    TestFolder folder;
    // The number before each group is the highest level it serves: 10 still gets Young, 11 the
    // first picture of the middle group, and 75, beyond the last number, keeps Old.
    folder.InstallWide(u"Loading/LoadingData.ndt",
        u"//\r\n<data>\r\nLevel\tCount\r\n10\t1\r\nYoung\r\n30\t2\r\nMiddle1\r\nMiddle2\r\n60\t1\r\nOld\r\n<end>\r\n");
    const CNLoading loading;
    const struct
    {
        int32_t level;
        std::string name;
    } cases[] = { { 1, "Young" }, { 10, "Young" }, { 11, "Middle1" }, { 75, "Old" } };
    for (const auto& c : cases)
    {
        ASSERT_TRUE(loading.FindGroup(c.level));
        EXPECT_EQ(loading.FindGroup(c.level)->front(), c.name);
    }
}

TEST(CNLoading, WithoutTipsNothingIsShown)
{
    TestFolder folder;
    const ModelWorld world;
    CNLoading loading;
    EXPECT_FALSE(loading.FindGroup(1));
    loading.ShowLoadingScreen(1);
    EXPECT_FALSE(loading.IsShown());
    folder.Install(u"Loading/LoadHelp.txt", "3\r\n4\r\n");
    // A new object is made once the tips are there; the first one was built without them.
    CNLoading withTips;
    withTips.ShowLoadingScreen(1);
    EXPECT_TRUE(withTips.IsShown());
    withTips.Hide();
    EXPECT_FALSE(withTips.IsShown());
}
