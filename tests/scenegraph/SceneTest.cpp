/*
 * Checks the scene graph piece by piece in memory, with a tree built anew in each test that needs
 * one. World places and bounds are results that Update has to bring up to date before they are
 * read; inherited properties and lights have their own calls, UpdateProperties and UpdateEffects.
 * The tests of what a camera sees go on from there: Cull walks the updated tree and fills a
 * NiVisibleArray, whose meshes are then counted or compared. Keys, fixed strings and rotations are
 * tested without a tree.
 */
#include "scenegraph/NiBillboardNode.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiCullingProcess.h"
#include "scenegraph/NiDirectionalLight.h"
#include "scenegraph/NiDynamicEffectState.h"
#include "scenegraph/NiFloatExtraData.h"
#include "scenegraph/NiForEachController.h"
#include "scenegraph/NiInterpController.h"
#include "scenegraph/NiInterpolator.h"
#include "scenegraph/NiKeyData.h"
#include "scenegraph/NiLODNode.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiMeshUpdateProcess.h"
#include "scenegraph/NiPick.h"
#include "scenegraph/NiPointLight.h"
#include "scenegraph/NiPropertyState.h"
#include "scenegraph/NiSwitchNode.h"
#include "tests/scenegraph/SceneShapes.h"

#include <gtest/gtest.h>

// The tolerance is a distance of a thousandth, whatever the size of the points compared.
static void ExpectNear(const NiPoint3& a, const NiPoint3& b)
{
    EXPECT_LT((a - b).Length(), 1e-3f) << a.x << a.y << a.z;
}

// Each form of the rotation is judged by where it takes a point, not by its own numbers, because
// different angles, axes or quaternions can stand for the same rotation.
TEST(NiMaths, RotationsAgree)
{
    const NiMatrix3 turn = NiMatrix3::FromAngles(0.3f, -0.7f, 1.9f);
    const NiPoint3 point = { 1, 2, 3 };
    ExpectNear(NiQuaternion::FromMatrix(turn).ToMatrix() * point, turn * point);
    const NiPoint3 angles = turn.ToAngles();
    ExpectNear(NiMatrix3::FromAngles(angles.x, angles.y, angles.z) * point, turn * point);
    float radians;
    NiPoint3 axis;
    turn.ToAngleAxis(radians, axis);
    ExpectNear(NiMatrix3::FromAngleAxis(radians, axis) * point, turn * point);
    // Fixes the sense of rotation: a positive quarter turn about z takes the x axis to the y axis.
    ExpectNear(NiMatrix3::RotationZ(1.5707963f) * NiPoint3{ 1, 0, 0 }, { 0, 1, 0 });

    // A scale other than 1 shows whether the inverse undoes scale, rotation and translation in the
    // right order, and whether the 4x4 matrix carries the scale as well.
    const NiTransform place = { turn, { 4, 5, 6 }, 2.5f };
    ExpectNear(place.Inverse() * (place * point), point);
    const NiPoint4 moved = NiMatrix4(place).Transform(point);
    ExpectNear({ moved.x, moved.y, moved.z }, place * point);
}

TEST(NiFixedString, IsOneEntryForEachText)
{
    // The second text is put together at run time, so equal pointers below come from the table of
    // strings and not from the compiler merging two equal literals.
    const NiFixedString a = "Bip01", b = std::string("Bip") + "01", other = "bip01";
    EXPECT_EQ(a, b);
    EXPECT_EQ(a.CStr(), b.CStr());
    EXPECT_FALSE(a == other);
    EXPECT_TRUE(a.EqualsNoCase("BIP01"));
    EXPECT_EQ(NiFixedString(""), NiFixedString());
}

TEST(NiNode, KeepsSlotsAndMovesChildren)
{
    const NiPointer<NiNode> root = new NiNode, other = new NiNode;
    const NiPointer<NiAVObject> a = new NiNode, b = new NiNode;
    root->AttachChild(a);
    root->AttachChild(b);
    b->SetName("b");
    // Detaching leaves slot 0 empty instead of closing the gap, so b keeps index 1. Code that
    // holds child indices relies on this, and so must loops over children expect null slots.
    root->DetachChildAt(0);
    EXPECT_EQ(root->GetAt(1), b.Get());
    EXPECT_EQ(a->GetParent(), nullptr);
    // With true the first free slot is taken, here slot 0 that a itself had left.
    root->AttachChild(a, true);
    EXPECT_EQ(root->GetAt(0), a.Get());
    // An object has one parent at a time: attaching b elsewhere takes it away from root and leaves
    // a null in its slot.
    other->AttachChild(b);
    EXPECT_EQ(root->GetAt(1), nullptr);
    EXPECT_EQ(other->GetObjectByName("b"), b.Get());
    b->SetName("가");
    // The look-up has to treat these two bytes as another spelling of the name set above.
    EXPECT_EQ(other->GetObjectByName("\xB0\xA1"), b.Get()) << "as a table of its maker names it";
}

TEST(NiNode, UpdatesPlacesAndBounds)
{
    const NiPointer<NiNode> root = new NiNode, arm = new NiNode;
    const NiPointer<NiMesh> hand = MakeBox({ 1, 1, 1 });
    root->SetTranslate(10, 0, 0);
    arm->SetRotate(1.5707963f, { 0, 0, 1 });
    // The sign of the scale must not count: the hand at 3 goes to 3 * 2 = 6, and the arm's quarter
    // turn lays that along +y, so it ends at (10, 6, 0). With -2 taken as it is, it would end at
    // (10, -6, 0).
    arm->SetScale(-2);
    hand->SetTranslate(3, 0, 0);
    root->AttachChild(arm);
    arm->AttachChild(hand);
    root->Update(0.0f);
    ExpectNear(hand->GetWorldTranslate(), { 10, 6, 0 });
    ExpectNear(root->GetWorldBound().center, { 10, 6, 0 });
    EXPECT_NEAR(root->GetWorldBound().radius, 2 * std::sqrt(3.0f), 1e-3f);
}

TEST(NiAVObject, InheritsPropertiesAndLights)
{
    const NiPointer<NiNode> root = new NiNode, below = new NiNode;
    const NiPointer<NiMesh> mesh = MakeBox({ 1, 1, 1 }), excluded = MakeBox({ 1, 1, 1 });
    const NiPointer<NiNode> dark = new NiNode;
    const NiPointer<NiAlphaProperty> upper = new NiAlphaProperty, lower = new NiAlphaProperty;
    const NiPointer<NiDirectionalLight> light = new NiDirectionalLight;
    root->AttachChild(below);
    below->AttachChild(mesh);
    root->AttachChild(dark);
    dark->AttachChild(excluded);
    root->AttachProperty(upper);
    below->AttachProperty(lower);
    light->AttachAffectedNode(root);
    light->AttachUnaffectedNode(dark);

    // Called on the mesh alone, this still has to collect from the nodes above it, where the
    // nearest property of a kind wins. Called on the root further down, it has to reach the mesh
    // below.
    mesh->UpdateProperties();
    EXPECT_EQ(mesh->GetPropertyState()->GetAlpha(), lower.Get());
    EXPECT_EQ(mesh->GetPropertyState()->GetTexturing(), nullptr);
    below->DetachProperty(NiPropertyKind::Alpha);
    root->UpdateProperties();
    EXPECT_EQ(mesh->GetPropertyState()->GetAlpha(), upper.Get());

    // The light is no child of the tree and works through its node lists alone. An unaffected node
    // shuts out its whole branch, although the root above it is affected.
    root->UpdateEffects();
    ASSERT_TRUE(mesh->GetEffectState());
    EXPECT_EQ(mesh->GetEffectState()->lights[0], light.Get());
    EXPECT_TRUE(excluded->GetEffectState()->lights.empty());
}

TEST(NiObject, ClonesWhatItOwnsAndAimsPointersAtTheClone)
{
    const NiPointer<NiNode> root = new NiNode, bone = new NiNode;
    bone->SetName("Bone");
    const NiPointer<NiMesh> body = MakeBox({ 1, 1, 1 });
    const NiPointer<NiFloatExtraData> shared = new NiFloatExtraData(0.5f);
    root->AttachChild(bone);
    root->AttachChild(body);
    root->AddExtraData("a", shared);
    body->AddExtraData("b", shared);
    body->AttachProperty(new NiMaterialProperty);
    const NiPointer<NiDirectionalLight> sun = new NiDirectionalLight;
    root->AttachChild(sun);
    sun->AttachAffectedNode(root);

    NiCloningProcess cloning;
    const NiPointer<NiNode> clone = cloning.Clone(root);
    // The links between clones are looked at only after Finish. By then the copied sun has to
    // light the copied root, while the original sun keeps its single affected node.
    cloning.Finish();
    auto* newBody = cloning.Find(body.Get());
    ASSERT_TRUE(newBody);
    EXPECT_EQ(newBody->GetParent(), clone.Get());
    EXPECT_NE(newBody->GetProperty<NiMaterialProperty>(), body->GetProperty<NiMaterialProperty>());
    EXPECT_EQ(newBody->GetStreams()[0].stream, body->GetStreams()[0].stream) << "static data is shared";
    // One extra data object hung on two owners must become one clone hung on both cloned owners,
    // not two separate copies.
    EXPECT_EQ(newBody->GetExtraData("b"), clone->GetExtraData("a"));
    EXPECT_NE(newBody->GetExtraData("b"), shared.Get());
    ASSERT_EQ(clone->GetEffects().size(), 1u);
    EXPECT_EQ(clone->GetEffects()[0], cloning.Find(sun.Get()));
    EXPECT_EQ(sun->GetAffectedNodes().size(), 1u);
}

TEST(NiCamera, LeadsFromPlacesToPointsAndBack)
{
    const NiPointer<NiCamera> camera = new NiCamera;
    camera->SetFieldOfView(1, 1.5f);
    camera->SetTranslate(1, -20, 5);
    ASSERT_TRUE(camera->LookAt({ 0, 0, 2 }));
    float x, y;
    // The point looked at falls in the middle of the 600 by 400 picture, at (300, 200). Picture y
    // grows downwards, so the higher point below gets a smaller y.
    ASSERT_TRUE(camera->WorldToPoint({ 0, 0, 2 }, 600, 400, x, y));
    EXPECT_NEAR(x, 300, 0.01f);
    EXPECT_NEAR(y, 200, 0.01f);
    ASSERT_TRUE(camera->WorldToPoint({ 3, 0, 4 }, 600, 400, x, y));
    EXPECT_GT(x, 300); // looking along +y, +x lies to the right
    EXPECT_LT(y, 200);
    NiPoint3 origin, direction;
    camera->PointToRay(x, y, 600, 400, origin, direction);
    // The point lies on the ray's line if its way from the origin equals the projection of that
    // way on the direction. The formula holds only for a direction of length 1.
    const NiPoint3 way = NiPoint3{ 3, 0, 4 } - origin;
    ExpectNear(direction * way.Dot(direction), way);
    // This point lies behind the camera, which stands at y = -20 and looks towards +y. Looking at
    // its own place gives the camera no direction, so that is refused too.
    EXPECT_FALSE(camera->WorldToPoint({ 1, -30, 5 }, 600, 400, x, y));
    EXPECT_FALSE(camera->LookAt(camera->GetTranslate()));
}

TEST(NiCullingProcess, FindsWhatTheCameraSees)
{
    const NiPointer<NiNode> root = new NiNode;
    const NiPointer<NiSwitchNode> choice = new NiSwitchNode;
    const NiPointer<NiMesh> ahead = MakeBox({ 1, 1, 1 }), behind = MakeBox({ 1, 1, 1 }), hidden = MakeBox({ 1, 1, 1 }),
                            second = MakeBox({ 1, 1, 1 });
    ahead->SetTranslate(20, 0, 0);
    behind->SetTranslate(-20, 0, 0);
    hidden->SetTranslate(20, 0, 0);
    hidden->SetCulled(true);
    choice->SetTranslate(30, 0, 0);
    choice->AttachChild(MakeBox({ 1, 1, 1 }));
    choice->AttachChild(second);
    choice->SetIndex(1);
    // The list's type is spelled out because its members are pointers to different classes, from
    // which none could be deduced.
    for (NiAVObject* object : std::initializer_list<NiAVObject*>{ ahead, behind, hidden, choice })
        root->AttachChild(object);
    root->Update(0.0f);

    const NiPointer<NiCamera> camera = new NiCamera; // looks along x
    NiVisibleArray visible;
    NiMeshCullingProcess culling(&visible);
    culling.Cull(*camera, *root);
    ASSERT_EQ(visible.GetCount(), 2u);
    EXPECT_EQ(&visible.GetAt(0), ahead.Get());
    EXPECT_EQ(&visible.GetAt(1), second.Get());
}

TEST(NiLODNode, ComesBackIntoViewWithTheCamera)
{
    const NiPointer<NiRangeLODData> ranges = new NiRangeLODData;
    ranges->ranges = { { 0, 50 } };
    const NiPointer<NiLODNode> node = new NiLODNode;
    node->SetData(ranges);
    node->AttachChild(MakeBox({ 1, 1, 1 }));
    const NiPointer<NiCamera> camera = new NiCamera; // looks along x
    // At 80 the only range, 0 to 50, does not fit and nothing is seen. The return to 20 shows that
    // a node without a level is still visited and can choose one again.
    for (const float distance : { 20.0f, 80.0f, 20.0f })
    {
        camera->SetTranslate(-distance, 0, 0);
        camera->Update(0.0f);
        node->Update(0.0f);
        NiVisibleArray visible;
        NiMeshCullingProcess culling(&visible);
        culling.Cull(*camera, *node);
        EXPECT_EQ(visible.GetCount(), distance < 50 ? 1u : 0u) << distance;
    }
}

TEST(NiBillboardNode, StandsAsItsMakerPutItUp)
{
    const NiPointer<NiBillboardNode> board = new NiBillboardNode;
    board->SetMode(NiBillboardNode::Mode::TurnAboutUp);
    board->SetRotate(1.5707963f, { 1, 0, 0 }); // drawn lying, its y axis now points to the sky
    board->AttachChild(MakeBox({ 1, 1, 1 }));
    const NiPointer<NiCamera> camera = new NiCamera;
    for (const NiPoint3& eye : { NiPoint3{ -20, 0, 15 }, NiPoint3{ 0, 20, 15 }, NiPoint3{ 20, 0, 15 } })
    {
        camera->SetTranslate(eye);
        ASSERT_TRUE(camera->LookAt({ 0, 0, 0 }));
        camera->Update(0.0f);
        board->Update(0.0f);
        NiVisibleArray visible;
        NiMeshCullingProcess culling(&visible);
        culling.Cull(*camera, *board);
        // Read after Cull, the first call that is given both board and camera. The y axis must
        // stay upright while z turns to the eye in the ground plane; each eye is 20 away there, so
        // a factor of 0.05 gives length 1.
        ExpectNear(board->GetWorldRotate().GetColumn(1), { 0, 0, 1 });
        ExpectNear(board->GetWorldRotate().GetColumn(2), NiPoint3{ eye.x, eye.y, 0 } * 0.05f);
    }
}

TEST(NiPick, FindsTheNearestTriangle)
{
    const NiPointer<NiNode> root = new NiNode;
    const NiPointer<NiMesh> near = MakeBox({ 1, 1, 1 }), far = MakeBox({ 1, 1, 1 });
    far->SetTranslate(30, 0, 0);
    near->SetTranslate(20, 0, 0);
    near->SetScale(3);
    near->SetCulled(true);
    root->AttachChild(far);
    root->AttachChild(near);
    root->Update(0.0f);

    NiPick pick;
    pick.SetTarget(root);
    pick.frontOnly = true;
    // The ray runs off the centre to keep clear of the diagonal where two triangles of a side
    // meet. With front sides only, each box gives one hit instead of two.
    ASSERT_TRUE(pick.PickObjects({ 0, 0.2f, 0.3f }, { 2, 0, 0 }));
    ASSERT_EQ(pick.GetResults().size(), 2u) << "hidden objects can be picked";
    EXPECT_EQ(pick.GetResults()[0].object, near.Get());
    ExpectNear(pick.GetResults()[0].point, { 17, 0.2f, 0.3f });
    ExpectNear(pick.GetResults()[0].normal, { -1, 0, 0 });
    // Distance is counted in lengths of the direction given: the scaled box begins at 20 - 3 = 17,
    // and 17 / 2 = 8.5.
    EXPECT_NEAR(pick.GetResults()[0].distance, 8.5f, 1e-4f);
    pick.observeCulled = true;
    pick.PickObjects({ 0, 0.2f, 0.3f }, { 2, 0, 0 });
    ASSERT_EQ(pick.GetResults().size(), 1u);
    EXPECT_FALSE(pick.PickObjects({ 0, 5, 0 }, { 1, 0, 0 }));
}

TEST(NiKeys, InterpolatesByKind)
{
    NiKeys<float> keys;
    keys.Add(1, 10);
    keys.Add(2, 20);
    keys.Add(4, 0);
    const struct
    {
        NiKeyType type;
        float time, value;
    } cases[] = {
        { NiKeyType::Linear, 0, 10 },
        { NiKeyType::Linear, 1.5f, 15 },
        { NiKeyType::Linear, 3, 10 },
        { NiKeyType::Linear, 9, 0 },
        { NiKeyType::Step, 1.99f, 10 },
        { NiKeyType::Bezier, 1.5f, 15 }, // no tangents: slow, fast, slow
        { NiKeyType::Bezier, 1.25f, 11.5625f },
        { NiKeyType::Tcb, 2, 20 },
    };
    // One cache serves all cases although the times also jump back, from 9 to 1.99 for one, so it
    // may be no more than a hint where to look first.
    uint32_t cache = 0;
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.time);
        keys.type = c.type;
        EXPECT_NEAR(keys.Sample(c.time, cache), c.value, 1e-4f);
    }
}

TEST(NiForEachController, WhatHasFadedAwayComesBackWithItsModel)
{
    const NiPointer<NiFloatData> curve = new NiFloatData;
    curve->keys.Add(0, 1);
    curve->keys.Add(2, 0);
    const NiPointer<NiAlphaController> fade = new NiAlphaController;
    fade->SetInterpolator(new NiFloatInterpolator(curve));
    fade->SetBeginKeyTime(0);
    fade->SetEndKeyTime(2);
    fade->SetCycle(NiTimeController::Cycle::Clamp);
    const NiPointer<NiMaterialProperty> look = new NiMaterialProperty;
    fade->SetTarget(look);
    const NiPointer<NiMesh> box = MakeBox({ 1, 1, 1 });
    box->AttachProperty(look);
    const NiPointer<NiNode> model = new NiNode;
    model->AttachChild(box);

    model->Update(10);
    model->Update(20);
    EXPECT_FLOAT_EQ(look->GetAlpha(), 0);
    NiForEachController(model, [](NiTimeController& controller) { controller.Start(); });
    // A time of zero must not count as the start. If it did, the two-second curve would be long
    // over at 30 and the box would stay invisible.
    model->Update(0.0f); // it is only put into its place
    model->Update(30);
    EXPECT_FLOAT_EQ(look->GetAlpha(), 1);
    // The first real time after Start, 30, is the curve's beginning; one second of two later alpha
    // is halfway from 1 to 0.
    model->Update(31);
    EXPECT_FLOAT_EQ(look->GetAlpha(), 0.5f);
}

TEST(NiDynamicEffectState, LampsFarOffAreLeftOutFirst)
{
    NiDynamicEffectState hall;
    for (int i = 0; i < 12; i++)
    {
        hall.lights.push_back(new NiPointLight);
        hall.lights.back()->SetTranslate(float(i) * 10, 0, 0);
        // World places are what counts in the choice, and these lamps have no parent whose update
        // would set them.
        hall.lights.back()->Update(0.0f);
    }
    hall.lights.push_back(new NiDirectionalLight);
    const auto shining = hall.ChooseFor({ { 110, 0, 0 }, 5 });
    EXPECT_EQ(shining.count, NiDynamicEffectState::kMaxLights);
    // The directional light comes first although it was added last. The seven lamps nearest to x =
    // 110 stand at 50 to 110, so the check below has room for eight lights in all.
    EXPECT_EQ(shining.lights[0], hall.lights[12].Get());
    for (size_t i = 1; i < shining.count; i++)
        EXPECT_GE(shining.lights[i]->GetWorldTranslate().x, 50);
}
