/*
 * Cuts a square picture out of a model's surface as triangles, once by calling Cut directly and
 * once through a flat mesh that is converted and then follows its node. The fixture's turned table
 * is the surface in both tests. The result is a plain list of corners, three to a triangle, judged
 * by area, height and picture place.
 */
#include "engine/scene/NGeometryDecalCreator.h"
#include "scenegraph/NiNode.h"
#include "tests/scenegraph/SceneShapes.h"

#include <gtest/gtest.h>

// Clockwise triangles, seen from above, count as negative, so comparing with a positive area also
// checks the winding.
static float AreaFromAbove(const std::vector<DecalCorner>& corners)
{
    float area = 0;
    for (size_t i = 0; i + 2 < corners.size(); i += 3)
    {
        const NiPoint3 a = corners[i + 1].place - corners[i].place, b = corners[i + 2].place - corners[i].place;
        area += (a.x * b.y - a.y * b.x) / 2;
    }
    return area;
}

// A table of 8 by 8 whose top is at 3, turned a little.
struct DecalTest : testing::Test
{
    DecalTest()
    {
        const NiPointer<NiMesh> table = MakeBox({ 4, 4, 1 });
        table->SetTranslate(0, 0, 2);
        table->SetRotate(0.3f, { 0, 0, 1 });
        model->AttachChild(table);
        // Carries the table's place and turn into its world transform before the creator gets the
        // model.
        model->Update(0);
        creator = std::make_unique<NGeometryDecalCreator>(*model);
        surfaces = { creator.get() };
    }

    const NiPointer<NiNode> model = new NiNode;
    std::unique_ptr<NGeometryDecalCreator> creator;
    std::vector<NDecalCreator*> surfaces;
};

TEST_F(DecalTest, CutsTheSurfaceAtTheEdges)
{
    const std::vector<DecalCorner> corners = NDecalCreator::Cut(DecalArea::Around({ 1, 1, 3 }, 1), surfaces);
    EXPECT_NEAR(AreaFromAbove(corners), 4, 1e-3f);
    for (const DecalCorner& corner : corners)
    {
        EXPECT_NEAR(corner.place.z, 3.02f, 1e-4f);
        EXPECT_NEAR(corner.picture.x, corner.place.x / 2, 1e-4f) << "from 0 at the left edge to 1 at the right one";
        EXPECT_NEAR(corner.picture.y, (2 - corner.place.y) / 2, 1e-4f);
    }
    EXPECT_TRUE(NDecalCreator::Cut(DecalArea::Around({ 20, 1, 3 }, 1), surfaces).empty());
    EXPECT_TRUE(NDecalCreator::Cut(DecalArea::Around({ 1, 1, 9 }, 1), surfaces).empty()) << "high above it";

    DecalArea turned = DecalArea::Around({ 0, 0, 3 }, 1);
    // A square standing on its tip: the sides (1.5, -1.5) and (-1.5, -1.5) span 2.25 + 2.25 = 4.5.
    turned.corner = { 0, 1.5f };
    turned.across = { 1.5f, -1.5f };
    turned.down = { -1.5f, -1.5f };
    EXPECT_NEAR(AreaFromAbove(NDecalCreator::Cut(turned, surfaces)), 4.5f, 1e-3f);
}

TEST_F(DecalTest, FlatModelsFollowTheirSurface)
{
    const NiPointer<NiNode> marker = new NiNode, group = new NiNode;
    group->SetName("DECAL_ring");
    const NiPointer<NiMesh> flat = MakeBox({ 1, 1, 0 });
    group->AttachChild(flat);
    marker->AttachChild(group);
    EXPECT_TRUE(NDecalCreator::ConvertToDecalGeometry(marker, surfaces));
    // A second call still succeeds but adds no further mesh: the group keeps the hidden original
    // and one decal.
    EXPECT_TRUE(NDecalCreator::ConvertToDecalGeometry(marker, surfaces));
    ASSERT_EQ(group->GetChildCount(), 2u) << "converted once";
    EXPECT_TRUE(flat->IsCulled());
    auto* decal = NiCast<NiMesh>(group->GetAt(1));
    marker->SetTranslate(0, 0, 3);
    marker->Update(0);
    ASSERT_GT(decal->GetVertexCount(), 0u);
    EXPECT_NEAR(decal->GetWorldBound().center.z, 3.02f, 1e-3f);
    // The update after a move cuts anew; at x = 50 the table is out of reach and the mesh is left
    // without vertices.
    marker->SetTranslate(50, 0, 3);
    marker->Update(0);
    EXPECT_EQ(decal->GetVertexCount(), 0u) << "nothing is there";
    EXPECT_FALSE(NDecalCreator::ConvertToDecalGeometry(nullptr, surfaces));
}
