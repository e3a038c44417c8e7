/*
 * Puts models into the slots of a viewer and checks how slots are handed out, how a view is drawn
 * into its rectangle, and how a model turns and moves. The fixture writes two model files, numbers
 * 1 and 2, and lets the shape manager create the viewer. Turns and moves are set on the viewer,
 * but are looked at after UpdateShapeModel has carried them out.
 */
#include "present/cltUIModelViewer.h"

#include "present/cltShapeManager.h"
#include "scenegraph/NiRenderer.h"
#include "scenegraph/NiStream.h"
#include "tests/TestFolder.h"
#include "tests/platform/GraphicsFixture.h"
#include "tests/scenegraph/SceneShapes.h"

namespace
{
    struct ModelViewerTest : GraphicsTest
    {
        TestFolder folder;
        NiRenderer renderer;
        cltShapeManager shapes;

        ModelViewerTest()
        {
            for (const char16_t* file : { u"NChar3D\\Item\\ETC\\ELEMENT01.nif", u"NChar3D\\Item\\ETC\\ELEMENT02.nif" })
            {
                NiStream stream;
                stream.InsertObject(MakeBox({ 2, 1, 1 }));
                folder.Install(file, stream.Save());
            }
            shapes.CreateUIModelViewer();
        }
        cltUIModelViewer& Viewer() { return *shapes.GetViewer(); }
        // Slot -1 asks for a free one. The result is the slot that was taken, or -1 if there is no
        // such model or no room.
        int32_t Show(int32_t slot, int32_t model, bool direct = false, bool keep = false)
        {
            return Viewer().SetModel(false, slot, kViewElement, nullptr, 100, 100, 300, 250, model, direct, 0, keep);
        }
    };
}

TEST_F(ModelViewerTest, SlotsAreTakenReplacedAndFreed)
{
    auto& viewer = Viewer();
    EXPECT_EQ(Show(-1, 0), -1);
    EXPECT_EQ(Show(-1, 9), -1); // no such file
    const int32_t slot = Show(-1, 1);
    ASSERT_EQ(slot, 0);
    EXPECT_EQ(Show(slot, 1), slot);
    EXPECT_TRUE(viewer.IsSlotInUse(slot, kViewElement));
    EXPECT_FALSE(viewer.IsSlotInUse(slot, kViewItem));

    // The zoom starts at 100, so 20 more make 120. The next call replaces the model with keep set,
    // and the zoom must survive that.
    viewer.ZoomModel(slot, 20, nullptr, true);
    const int32_t other = Show(slot, 2, false, true);
    EXPECT_EQ(viewer.GetModelKind(other), 2);
    EXPECT_EQ(viewer.GetZoom(other), 120);
    // The replaced model must have given up its place: one slot is in use, so exactly kSlots - 1
    // more fit, and the one after that is refused.
    for (int32_t i = 1; i < cltUIModelViewer::kSlots; i++)
        EXPECT_NE(Show(-1, 1), -1);
    EXPECT_EQ(Show(-1, 1), -1);
    // The slot is freed although the result is false, as the next line shows by getting number 3.
    EXPECT_FALSE(viewer.ReleaseSlot(3, nullptr));
    EXPECT_EQ(Show(-1, 1), 3);
    EXPECT_EQ(viewer.GetModelKind(25), 0);
}

TEST_F(ModelViewerTest, ADirectViewIsDrawnIntoItsRectangle)
{
    const int32_t slot = Show(-1, 1, true);
    ASSERT_EQ(slot, 0);
    Viewer().SetSlotOptions(slot, true, false, true);
    Viewer().TurnModel(slot, 30, true);
    Viewer().TiltModel(slot, 20, true);
    Viewer().ZoomModel(slot, 20, nullptr, false);
    shapes.UpdateShapeModel(0);
    platform::gpu::SetTarget(nullptr);
    platform::gpu::Clear(platform::gpu::kClearAll, 0xFF203040);
    shapes.DrawShapeModel(1); // another layer
    shapes.DrawShapeModel(0);
    const auto picture = platform::gpu::ReadTarget(platform::gpu::MainTarget());
    Keep("view", picture);
    // The first point lies left of the rectangle and the second just inside its corner, which the
    // model leaves free, so the background must show through there. The third is the middle, where
    // the model stands.
    EXPECT_EQ(picture.At(90, 175), 0xFF203040u);
    EXPECT_EQ(picture.At(105, 105), 0xFF203040u);
    EXPECT_NE(picture.At(200, 175), 0xFF203040u);
}

TEST_F(ModelViewerTest, APortraitIsSeenFromAboveAndLooksToTheLeft)
{
    const int32_t slot = Show(-1, 1);
    Viewer().SetSlotOptions(slot, true, false, true);
    Viewer().TiltModel(slot, -10, true);
    Viewer().TurnModel(slot, -30, true);
    shapes.UpdateShapeModel(0);
    // The rotation is applied to the model's up and to its front, which is -y. A smaller y is
    // nearer to the viewer, a smaller x further left.
    const NiMatrix3& seen = Viewer().GetViewNode(slot)->GetRotate();
    EXPECT_LT((seen * NiPoint3{ 0, 0, 1 }).y, 0) << "its head comes nearer";
    EXPECT_LT((seen * NiPoint3{ 0, -1, 0 }).x, 0) << "its face";
}

TEST_F(ModelViewerTest, AModelMovesToItsPlaceStepByStep)
{
    const int32_t slot = Show(-1, 1);
    Viewer().SetSlotOptions(slot, true, false, true);
    const auto place = [&] { return Viewer().GetViewNode(slot)->GetAt(0)->GetTranslate(); };
    const NiPoint3 start = place(), goal = start + NiPoint3{ 5, -1, 0 };
    Viewer().MoveModel(slot, 0, goal, 2);
    shapes.UpdateShapeModel(0);
    // Each update moves every axis by at most 2: x goes 2, 4, 5 and then rests, while y has only 1
    // to go and arrives at once.
    EXPECT_EQ(place(), start + (NiPoint3{ 2, -1, 0 })) << "never beyond the place, on any axis";
    for (int32_t i = 0; i < 3; i++)
        shapes.UpdateShapeModel(0);
    EXPECT_EQ(place(), goal);
}
