/*
 * Checks that models survive being written and read, and that damaged files end in an error. The
 * usual path is to build objects, insert them in a NiStream, Save to a string, Load that string
 * and compare either the bytes of a second Save or the behaviour of the loaded objects. Other
 * tests change bytes between Save and Load to imitate files which the writer itself does not make.
 * MakeModel supplies the skinned model that several tests share, and the last test does the same
 * work for actor descriptions, which have their own Read and Write.
 */
#include "engine/scene/NClonedVertexPickPolicy.h"
#include "scenegraph/NiActorDescription.h"
#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiBillboardNode.h"
#include "scenegraph/NiCollisionData.h"
#include "scenegraph/NiDirectionalLight.h"
#include "scenegraph/NiInterpController.h"
#include "scenegraph/NiKeyData.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiPixelData.h"
#include "scenegraph/NiSequenceData.h"
#include "scenegraph/NiSkinningMeshModifier.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiStream.h"
#include "scenegraph/NiStringExtraData.h"
#include "scenegraph/NiSwitchNode.h"
#include "scenegraph/NiTexturingProperty.h"
#include "tests/scenegraph/SceneShapes.h"

#include <gtest/gtest.h>

// Its length is also the offset at which the binary part of a saved file begins; the test of
// broken files counts from there.
static const std::string kLine = "Gamebryo File Format, Version 20.6.0.0\n";

// Two digits make one byte, so "0a41" gives the bytes 10 and 65. An odd last digit is dropped, and
// std::stoi throws on a pair that does not begin with a hexadecimal digit.
static std::string FromHex(std::string_view text)
{
    std::string bytes;
    for (size_t i = 0; i + 1 < text.size(); i += 2)
        bytes += char(std::stoi(std::string(text.substr(i, 2)), nullptr, 16));
    return bytes;
}

TEST(NiStream, ReadsAndWritesAKnownFile)
{
    const std::string bytes =
        kLine +
        FromHex(
            "000006140100000000010000000100060000004e694e6f646500005200000001000000010000000100000041000000000000000000000000ffffffff0e000000000000000000000000000000803f0000000000000000000000000000803f0000000000000000000000000000803f0000803f00000000ffffffff00000000000000000100000000000000");
    // Guards the long literal: a digit lost in editing shows here and not as a puzzling load
    // error.
    ASSERT_EQ(bytes.size(), 177u);
    NiStream stream;
    ASSERT_TRUE(stream.Load(std::string_view(bytes))) << stream.GetErrorText();
    auto* node = stream.GetFirst<NiNode>();
    ASSERT_TRUE(node);
    EXPECT_EQ(node->GetName(), "A");
    EXPECT_EQ(node->GetFlags(), 14);
    // Saving what was just loaded must give back the same bytes, so nothing in the file may be
    // dropped, reordered or replaced by a default.
    EXPECT_EQ(stream.Save(), bytes);
    stream.ownSignature = true;
    const std::string own = stream.Save();
    EXPECT_TRUE(own.starts_with("QVRNIF\n"));
    EXPECT_TRUE(stream.Load(std::string_view(own)));
}

// Two boxes on two bones, in one mesh of two parts that number their bones differently.
static NiPointer<NiNode> MakeModel()
{
    const NiPointer<NiNode> root = new NiNode;
    root->SetName("Model");
    const NiPointer<NiNode> lower = new NiNode, upper = new NiNode;
    lower->SetName("Lower");
    upper->SetName("Upper");
    // The upper bone stands 2 above the lower one, and the second box is built at that height
    // around it.
    upper->SetTranslate(0, 0, 2);
    root->AttachChild(lower);
    lower->AttachChild(upper);

    const NiPointer<NiMesh> mesh = new NiMesh;
    mesh->SetName("Skin");
    mesh->SetSubmeshCount(2);
    const NiPointer<NiMesh> box = MakeBox({ 1, 1, 1 });
    const auto corners = box->Read<NiPoint3>(NiSemantic::Position);
    const NiPointer<NiDataStream> vertices = new NiDataStream(
        { NiDataFormat::Float3, NiDataFormat::Float3, NiDataFormat::UInt8x4 }, uint32_t(corners.size() * 2));
    const uint32_t half = uint32_t(corners.size());
    // One region for each submesh: vertices 0 to 23 are the first box and 24 to 47 the second.
    vertices->SetRegions({ { 0, half }, { half, half } });
    mesh->AddStream(vertices,
        { { NiSemantic::PositionBP, 0, {} }, { NiSemantic::BlendWeight, 0, {} }, { NiSemantic::BlendIndices, 0, {} } });
    auto places = mesh->Write<NiPoint3>(NiSemantic::PositionBP),
         weights = mesh->Write<NiPoint3>(NiSemantic::BlendWeight);
    auto bones = mesh->Write<std::array<uint8_t, 4>>(NiSemantic::BlendIndices);
    for (uint32_t i = 0; i < half * 2; i++)
    {
        // The two boxes differ only in height and bone. Each vertex follows a single bone with
        // full weight, which makes its place easy to foresee in any pose.
        places[i] = corners[i % half] + NiPoint3{ 0, 0, i < half ? 0.0f : 2.0f };
        weights[i] = { 1, 0, 0 };
        bones[i] = { uint8_t(i < half ? 0 : 1), 0, 0, 0 };
    }
    const auto indices = box->Read<uint16_t>(NiSemantic::Index);
    const NiPointer<NiDataStream> index = new NiDataStream({ NiDataFormat::UInt16 }, uint32_t(indices.size() * 2),
        NiDataStream::kStaticAccess, NiDataStream::Usage::Index);
    // The index values are copied without adding 24 for the second box. They count from the start
    // of their submesh's vertex region, so both regions hold the same numbers.
    index->SetRegions({ { 0, uint32_t(indices.size()) }, { uint32_t(indices.size()), uint32_t(indices.size()) } });
    mesh->AddStream(index, { { NiSemantic::Index, 0, {} } });
    for (size_t i = 0; i < indices.size() * 2; i++)
        mesh->Write<uint16_t>(NiSemantic::Index)[i] = indices[i % indices.size()];
    std::vector<NiTransform> skinToBone(2);
    // Takes the second box from the mesh's space into its bone's space. A corner at z = 3 becomes
    // 1, and the bone's own height of 2 brings it back to 3, so the unturned pose looks just as it
    // was built.
    skinToBone[1].translation = { 0, 0, -2 };
    mesh->AttachModifier(new NiSkinningMeshModifier(root, { lower, upper }, skinToBone));
    mesh->RecomputeBound();
    root->AttachChild(mesh);
    // The returned root holds the bones and the mesh through its children, so the local pointers
    // may go.
    return root;
}

TEST(NiStream, KeepsASkinnedModelAlive)
{
    NiStream stream;
    stream.InsertObject(MakeModel());
    const std::string bytes = stream.Save();
    NiStream loaded;
    ASSERT_TRUE(loaded.Load(std::string_view(bytes))) << loaded.GetErrorText();
    EXPECT_EQ(loaded.Save(), bytes);

    // The unturned pose alone would pass even if the loaded skin ignored its bones. The turn of
    // 0.8 is made on each tree's own bone, so the loaded mesh must be tied to the loaded skeleton.
    for (const float turn : { 0.0f, 0.8f })
    {
        std::vector<NiPoint3> places[2];
        for (int i = 0; i < 2; i++)
        {
            auto* root = NiCast<NiNode>((i ? loaded : stream).GetObjectAt(0));
            root->GetObjectByName("Upper")->SetRotate(turn, { 1, 0, 0 });
            root->Update(0.0f);
            auto* mesh = NiCast<NiMesh>(root->GetObjectByName("Skin"));
            mesh->GetWorldPositions(places[i]);
            // Bounds are taken after the bones have moved: each vertex has to lie within the
            // bounds of both the mesh and the root, or culling could drop a model that is still in
            // view.
            for (const NiPoint3& place : places[i])
                EXPECT_LE((place - mesh->GetWorldBound().center).Length(), mesh->GetWorldBound().radius + 1e-3f);
            for (const NiPoint3& place : places[i])
                EXPECT_LE((place - root->GetWorldBound().center).Length(), root->GetWorldBound().radius + 1e-3f);
        }
        // Two boxes of 24 vertices. The loop below indexes both lists by the size of the first.
        ASSERT_EQ(places[0].size(), 48u);
        for (size_t i = 0; i < places[0].size(); i++)
            EXPECT_LT((places[0][i] - places[1][i]).Length(), 1e-4f);
    }
}

// A file may leave room for what the bones make of the vertices, beside the pose in which they were built.
TEST(NiStream, SkinsThatAreMovedInMemoryStandAsTheirBonesDo)
{
    const NiPointer<NiNode> root = MakeModel();
    auto* mesh = NiCast<NiMesh>(root->GetObjectByName("Skin"));
    // The wanted places are taken before the extra stream is added, so they come from the built
    // pose and the bones alone.
    std::vector<NiPoint3> wanted, places;
    root->Update(0.0f);
    mesh->GetWorldPositions(wanted);
    const NiPointer<NiDataStream> room = new NiDataStream({ NiDataFormat::Float3 }, mesh->GetVertexCount());
    const NiDataStream::Region half = { 0, mesh->GetVertexCount() / 2 };
    room->SetRegions({ half, { half.count, half.count } });
    // The new stream is never filled here. After loading, the mesh has both Position and
    // PositionBP, and its places must still be worked out from the latter.
    mesh->AddStream(room, { { NiSemantic::Position, 0, {} } });
    NiStream stream;
    stream.InsertObject(root);
    // The temporary string ends with this statement, so nothing that Load keeps may point into it.
    ASSERT_TRUE(stream.Load(std::string_view(stream.Save()))) << stream.GetErrorText();
    auto* loaded = stream.GetFirst<NiNode>();
    loaded->Update(0.0f);
    const auto* skinned = NiCast<NiMesh>(loaded->GetObjectByName("Skin"));
    skinned->GetWorldPositions(places);
    EXPECT_EQ(places, wanted);

    NiPick pick;
    pick.SetPolicy(new NClonedVertexPickPolicy);
    pick.SetTarget(loaded);
    // At height 2.2 the ray can meet only the second box, which reaches from 1 to 3.
    EXPECT_TRUE(pick.PickObjects({ -10, 0.1f, 2.2f }, { 1, 0, 0 })) << "the mouse finds it, too";
}

TEST(NiSkinningMeshModifier, WhatTheSkeletonLacksGoesWithTheBoneBefore)
{
    const NiPointer<NiNode> root = MakeModel();
    auto* mesh = NiCast<NiMesh>(root->GetObjectByName("Skin"));
    const NiPointer<NiNode> other = new NiNode, lower = new NiNode;
    lower->SetName("Lower");
    lower->SetTranslate(50, 0, 0);
    other->AttachChild(lower);
    // False reports that a bone was not found, here Upper, but the binding is still made as far as
    // it goes.
    EXPECT_FALSE(mesh->GetSkin()->BindBones(other));
    other->Update(0.0f);
    std::vector<NiPoint3> places;
    mesh->GetWorldPositions(places);
    // Both boxes must stand around x = 50, one unit to each side. Had the second one kept its old
    // bone, its vertices would lie around x = 0.
    for (const NiPoint3& place : places)
        EXPECT_NEAR(place.x, 50, 1.001f);
}

// Exporters save room: halves for places, bytes for weights, shorts for bones, and no bounds.
TEST(NiStream, ReadsSkinsOfSmallNumbers)
{
    // Two equal models: plain keeps full floats as the measure, while small is packed anew and
    // sent through a file.
    const NiPointer<NiNode> plain = MakeModel(), small = MakeModel();
    const auto* model = NiCast<NiMesh>(plain->GetObjectByName("Skin"));
    auto* mesh = NiCast<NiMesh>(small->GetObjectByName("Skin"));
    const auto places = model->Read<NiPoint3>(NiSemantic::PositionBP);
    const uint32_t count = model->GetVertexCount(), perSubmesh = count / 2;
    const NiPointer<NiDataStream> vertices =
        new NiDataStream({ NiDataFormat::Half4, NiDataFormat::NormUInt8x4, NiDataFormat::Int16x4 }, count);
    vertices->SetRegions({ { 0, perSubmesh }, { perSubmesh, perSubmesh } });
    mesh->RemoveStream(NiSemantic::PositionBP);
    mesh->AddStream(vertices,
        { { NiSemantic::PositionBP, 0, {} }, { NiSemantic::BlendWeight, 0, {} }, { NiSemantic::BlendIndices, 0, {} } });
    // Serves whole numbers from -3 to 3 only: a fraction is cut off and anything larger would read
    // past the table. The model's coordinates are -1, 1 and 3, and -1 becomes 0x3C00 | 0x8000 =
    // 0xBC00.
    const auto toHalf = [](float value) -> uint16_t
    {
        constexpr uint16_t halves[] = { 0, 0x3C00, 0x4000, 0x4200 }; // of 0 to 3
        return uint16_t(halves[size_t(std::abs(value))] | (value < 0 ? 0x8000 : 0));
    };
    for (uint32_t i = 0; i < count; i++)
    {
        mesh->Write<std::array<uint16_t, 4>>(
            NiSemantic::PositionBP)[i] = { toHalf(places[i].x), toHalf(places[i].y), toHalf(places[i].z), toHalf(1) };
        // In a normalised byte 255 stands for 1, so the weight is the same full weight as in the
        // plain model.
        mesh->Write<std::array<uint8_t, 4>>(NiSemantic::BlendWeight)[i] = { 255, 0, 0, 0 };
        mesh->Write<std::array<int16_t, 4>>(NiSemantic::BlendIndices)[i] = { int16_t(i < perSubmesh ? 0 : 1), 0, 0, 0 };
    }
    // Without stored bounds for the bones, the radius compared below has to be found from the
    // packed vertices.
    mesh->GetSkin()->boneBounds.clear();

    NiStream stream;
    stream.InsertObject(small);
    ASSERT_TRUE(stream.Load(std::string_view(stream.Save()))) << stream.GetErrorText();
    std::vector<NiPoint3> wanted, read;
    // The plain model has to come first: its turned pose fills wanted, and its updated radius is
    // the measure for the loaded one.
    for (const NiPointer<NiNode>& root : { plain, NiPointer<NiNode>(stream.GetFirst<NiNode>()) })
    {
        root->GetObjectByName("Upper")->SetRotate(0.8f, { 1, 0, 0 });
        root->Update(0.0f);
        const auto* skinned = NiCast<NiMesh>(root->GetObjectByName("Skin"));
        skinned->GetWorldPositions(root == plain ? wanted : read);
        EXPECT_NEAR(skinned->GetWorldBound().radius, model->GetWorldBound().radius, 1e-3f);
    }
    ASSERT_EQ(read.size(), wanted.size());
    for (size_t i = 0; i < read.size(); i++)
        EXPECT_LT((read[i] - wanted[i]).Length(), 1e-3f);
}

TEST(NiStream, KeepsWhatHangsOnObjects)
{
    const NiPointer<NiSwitchNode> root = new NiSwitchNode;
    root->SetIndex(NiSwitchNode::kNone);
    const NiPointer<NiBillboardNode> board = new NiBillboardNode;
    board->SetMode(NiBillboardNode::Mode::TurnAboutUp);
    // Slots 0 and 1 stay empty on purpose; the loaded node must still count three children and
    // have the board at index 2.
    root->SetAt(2, board);
    const NiPointer<NiMesh> box = MakeBox({ 1, 2, 3 });
    box->ApplyMaterial("qvr_char_default");
    const NiPointer<NiAlphaProperty> alpha = new NiAlphaProperty;
    alpha->SetBlending(true);
    alpha->SetDestination(NiAlphaProperty::Factor::One);
    alpha->SetTestReference(77);
    box->AttachProperty(alpha);
    const NiPointer<NiMaterialProperty> material = new NiMaterialProperty;
    const NiPointer<NiAlphaController> fade = new NiAlphaController;
    const NiPointer<NiFloatData> curve = new NiFloatData;
    curve->keys.Add(0, 1);
    curve->keys.Add(2, 0);
    fade->SetInterpolator(new NiFloatInterpolator(curve));
    fade->SetBeginKeyTime(0);
    fade->SetEndKeyTime(2);
    // The controller hangs on the material through its target alone, and that link has to be saved
    // for the fade at the end to work.
    fade->SetTarget(material);
    box->AttachProperty(material);
    const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
    // A name with letters beyond ASCII and a backslash has to come back unchanged.
    texture->SetFilename(u"없음\\bark.dds");
    const NiPointer<NiTexturingProperty> texturing = new NiTexturingProperty(texture);
    texturing->GetMap(NiTexturingProperty::Base)->SetTransform({ { 0.25f, 0 }, { 2, 1 } });
    texturing->SetShaderMap(3, { texture, 1 });
    box->AttachProperty(texturing);
    const NiPointer<NiCollisionData> collision = new NiCollisionData;
    collision->SetVolume(NiBoundingVolume::Capsule({ 0, 0, 1 }, { 0, 0, 1 }, 2, 0.5f));
    box->SetCollisionData(collision);
    const NiPointer<NiStringExtraData> note = new NiStringExtraData("walls");
    box->AddExtraData("NoShadow", note);
    board->AttachChild(box);
    const NiPointer<NiDirectionalLight> light = new NiDirectionalLight;
    light->SetAmbient({ 0.1f, 0.2f, 0.3f });
    board->AttachChild(light);
    // The light is a child of the very node it affects. This link back to the parent must not be
    // taken for ownership, or the file would be refused as a circle.
    light->AttachAffectedNode(board);

    NiStream stream;
    stream.InsertObject(root);
    const std::string bytes = stream.Save();
    ASSERT_TRUE(stream.Load(std::string_view(bytes))) << stream.GetErrorText();
    EXPECT_EQ(stream.Save(), bytes);

    auto* loaded = stream.GetFirst<NiSwitchNode>();
    ASSERT_TRUE(loaded);
    EXPECT_EQ(loaded->GetIndex(), NiSwitchNode::kNone);
    ASSERT_EQ(loaded->GetChildCount(), 3u);
    auto* loadedBoard = NiCast<NiBillboardNode>(loaded->GetAt(2));
    ASSERT_TRUE(loadedBoard);
    EXPECT_EQ(loadedBoard->GetMode(), NiBillboardNode::Mode::TurnAboutUp);
    EXPECT_EQ(loadedBoard->GetEffects().size(), 1u);
    auto* mesh = NiCast<NiMesh>(loadedBoard->GetAt(0));
    ASSERT_TRUE(mesh);
    EXPECT_EQ(mesh->GetActiveMaterialName(), "qvr_char_default");
    EXPECT_TRUE(mesh->GetProperty<NiAlphaProperty>()->IsBlending());
    EXPECT_EQ(mesh->GetProperty<NiAlphaProperty>()->GetTestReference(), 77);
    const auto* map = mesh->GetProperty<NiTexturingProperty>()->GetMap(NiTexturingProperty::Base);
    ASSERT_TRUE(map && map->hasTransform);
    EXPECT_EQ(static_cast<NiSourceTexture*>(map->texture.Get())->GetFilename(), u"없음\\bark.dds");
    EXPECT_EQ(mesh->GetProperty<NiTexturingProperty>()->GetShaderMap(3)->coordinateSet, 1);
    EXPECT_EQ(mesh->GetCollisionData()->GetVolume()->radius, 0.5f);
    // The collision data has to point at the loaded mesh that owns it, not merely keep its volume.
    EXPECT_EQ(mesh->GetCollisionData()->GetObject(), mesh);
    EXPECT_EQ(mesh->GetExtraData<NiStringExtraData>("NoShadow")->GetValue(), "walls");
    mesh->Update(0.5f);
    // The curve falls from 1 to 0 in two seconds, so half a second leaves 0.75. No Start was
    // called, and the given time is used as it is.
    EXPECT_NEAR(mesh->GetProperty<NiMaterialProperty>()->GetAlpha(), 0.75f, 1e-4f);
}

// The saved file describes its channels in the order red, green, blue. Exchanging the descriptions
// of red and blue, but not the pixels, makes a file whose pixels begin with blue.
TEST(NiStream, ReadsPicturesThatBeginWithBlue)
{
    platform::Image picture(1, 1);
    picture.pixels = { 10, 20, 30, 40 };
    NiStream stream;
    stream.InsertObject(new NiPixelData(picture));
    std::string bytes = stream.Save();
    const std::string channel = FromHex("000000000800"), red = FromHex("00000000") + channel,
                      blue = FromHex("02000000") + channel;
    // The number of the next channel is part of the search because red's own record is mostly
    // zeros and could match at an earlier place.
    const size_t first = bytes.find(red + FromHex("01000000")), third = bytes.find(blue);
    ASSERT_TRUE(first != std::string::npos && third != std::string::npos);
    // Both records are equally long, so the first replacement does not shift the place found for
    // the third.
    bytes.replace(first, blue.size(), blue);
    bytes.replace(third, red.size(), red);
    ASSERT_TRUE(stream.Load(std::string_view(bytes))) << stream.GetErrorText();
    // The stored bytes 10, 20, 30, 40 now mean blue, green, red, alpha, and ToImage gives them
    // back with red first.
    EXPECT_EQ(stream.GetFirst<NiPixelData>()->ToImage().pixels, (std::vector<uint8_t>{ 30, 20, 10, 40 }));
}

TEST(NiStream, KeepsWhatHangsBelowNodesOfUnknownKinds)
{
    const NiPointer<NiNode> root = new NiNode, child = new NiNode;
    child->SetName("Wing");
    root->AttachChild(child);
    NiStream stream;
    stream.InsertObject(root);
    std::string bytes = stream.Save();
    // The made-up name is as long as the real one, so the lengths stored in the file stay true.
    const std::string known = "NiNode", unknown = "MyNode";
    bytes.replace(bytes.find(known), known.size(), unknown);
    ASSERT_TRUE(stream.Load(std::string_view(bytes))) << stream.GetErrorText();
    ASSERT_TRUE(stream.GetFirst<NiNode>());
    EXPECT_TRUE(stream.GetFirst<NiNode>()->GetObjectByName("Wing"));
}

TEST(NiStream, SortsCurvesWithTheirTangents)
{
    const NiPointer<NiFloatData> curve = new NiFloatData;
    curve->keys.type = NiKeyType::Bezier;
    // Keys and shapes are parallel lists, here out of order in time. After loading, the key at 1
    // comes first with value 10 and must have brought its own tangents, 7 and 8, along.
    curve->keys.keys = { { 2, 20 }, { 1, 10 } };
    curve->keys.shapes = { { 5, 6 }, { 7, 8 } };
    NiStream stream;
    stream.InsertObject(curve);
    NiStream loaded;
    ASSERT_TRUE(loaded.Load(std::string_view(stream.Save())));
    const auto& keys = loaded.GetFirst<NiFloatData>()->keys;
    ASSERT_EQ(keys.shapes.size(), 2u);
    EXPECT_EQ(keys.keys[0].value, 10);
    EXPECT_EQ(keys.shapes[0].in, 7);
    EXPECT_EQ(keys.shapes[1].out, 6);
}

TEST(NiStream, KeepsARestsEndsAndNoKeysBetween)
{
    const NiPointer<NiFloatData> curve = new NiFloatData;
    curve->keys.keys = { { 0, 5 }, { 1, 5 }, { 2, 5 }, { 3, 5 }, { 4, 7 }, { 5, 7 }, { 6, 7 } };
    NiStream stream;
    stream.InsertObject(curve);
    NiStream loaded;
    ASSERT_TRUE(loaded.Load(std::string_view(stream.Save())));
    const auto& keys = loaded.GetFirst<NiFloatData>()->keys;
    // The value rests at 5 from 0 to 3 and at 7 from 4 to 6. The keys at 1, 2 and 5 say nothing
    // new and go; those at 0, 3, 4 and 6 stay, as the ends of the rests shape the curve.
    EXPECT_EQ(keys.keys.size(), 4u);
    for (const float time : { 0.f, 1.5f, 3.f, 3.5f, 4.f, 5.5f, 6.f })
        EXPECT_EQ(keys.Sample(time), curve->keys.Sample(time)) << time;
    // The last key has to stay although it repeats a value, because it tells how long the curve
    // lasts.
    EXPECT_EQ(keys.GetLastTime(), 6);
}

TEST(NiStream, RefusesBrokenFiles)
{
    NiStream stream;
    stream.InsertObject(MakeModel());
    const std::string good = stream.Save();
    // Besides giving back the error, this checks that the three answers agree: Load's result, the
    // error code and whether there is an error text.
    const auto load = [](const std::string& bytes)
    {
        NiStream broken;
        const bool loaded = broken.Load(std::string_view(bytes));
        EXPECT_EQ(loaded, broken.GetError() == NiStream::Error::None);
        EXPECT_EQ(loaded, broken.GetErrorText().empty());
        return broken.GetError();
    };
    // Tries cut-off files of growing length. The step is 1 up to length 39 and grows from there,
    // to 11 at length 400, so the header is tested closely and long data quickly; the whole file
    // is left out.
    for (size_t length = 0; length < good.size(); length += 1 + length / 40)
    {
        SCOPED_TRACE(length);
        EXPECT_NE(load(good.substr(0, length)), NiStream::Error::None);
    }

    // The version takes four bytes and is followed by the byte order at version + 4; the block
    // count begins nine bytes after the version.
    const size_t version = kLine.size(), blockCount = version + 9;
    const struct
    {
        size_t place;
        std::string bytes;
        NiStream::Error error;
    } cases[] = {
        { 0, "Something else altogether", NiStream::Error::NotNif },
        { version, FromHex("03000514"), NiStream::Error::TooOld },
        { version, FromHex("01000614"), NiStream::Error::Unknown },
        { version + 4, FromHex("00"), NiStream::Error::Endian },
        { blockCount, FromHex("ffffff7f"), NiStream::Error::Broken },
        { good.size() - 4, FromHex("ff000000"), NiStream::Error::Broken }, // a top-level object that is not there
    };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.place);
        std::string bytes = good;
        // As many bytes are overwritten as are put in, so the rest of the file keeps its place and
        // only the chosen field is wrong.
        bytes.replace(c.place, c.bytes.size(), c.bytes);
        EXPECT_EQ(load(bytes), c.error);
    }

    // Any byte may be wild: the answer is an error or a model, and never more than that.
    for (size_t i = version; i < good.size(); i += 3)
    {
        std::string bytes = good;
        bytes[i] = char(0xFF);
        NiStream broken;
        if (broken.Load(std::string_view(bytes)))
            if (auto* root = broken.GetFirst<NiAVObject>())
                root->Update(1.0f);
    }
}

TEST(NiStream, DropsControllersThatAreMadeForOtherObjects)
{
    const NiPointer<NiNode> root = new NiNode;
    const NiPointer<NiMaterialProperty> material = new NiMaterialProperty;
    root->AttachProperty(material);
    material->PrependController(new NiTransformController); // would take the material for a node
    // The second controller fits its target and has to outlast the removal of the first.
    material->PrependController(new NiAlphaController);
    NiStream stream;
    stream.InsertObject(root);
    const std::string bytes = stream.Save();
    NiStream loaded;
    ASSERT_TRUE(loaded.Load(std::string_view(bytes))) << loaded.GetErrorText();
    auto* const readRoot = loaded.GetFirst<NiNode>();
    ASSERT_TRUE(readRoot);
    const auto* const read = readRoot->GetProperty<NiMaterialProperty>();
    ASSERT_TRUE(read);
    ASSERT_TRUE(read->GetController<NiAlphaController>());
    EXPECT_FALSE(read->GetController<NiTransformController>());
    // Updating runs the controllers that are left; one made for nodes would work on a material
    // here.
    readRoot->Update(1.0f);
}

TEST(NiStream, RefusesObjectsThatOwnThemselves)
{
    const NiPointer<NiNode> root = new NiNode, child = new NiNode;
    root->AttachChild(child);
    // Three levels in a line get the numbers 0, 1 and 2 in the file, root first.
    child->AttachChild(new NiNode);
    NiStream stream;
    stream.InsertObject(root);
    std::string bytes = stream.Save();
    // The grandchild's number, 2, in its parent's list of one becomes the root's.
    const std::string list = FromHex("0100000002000000");
    // Searched from the end, since the child's list comes after the root's and the same bytes
    // might also occur earlier.
    const size_t place = bytes.rfind(list);
    ASSERT_NE(place, std::string::npos);
    // Steps over the count of one and changes only the number, from 2 to 0. The root then owns the
    // child and the child owns the root, a circle in which an update would never end.
    bytes.replace(place + 4, 4, std::string(4, '\0'));
    EXPECT_FALSE(stream.Load(std::string_view(bytes)));
    EXPECT_TRUE(stream.GetErrorText().find("circle") != std::string::npos) << stream.GetErrorText();
}

TEST(NiActorDescription, ReadsBothLayouts)
{
    NiActorDescription actor;
    actor.modelFile = "Hero.nif";
    actor.sequences = { { 100033, "Hero_wait.kf", "wait", -1, { { 7, 5, 0 }, { 8, 0, 0.5f } } },
        { 7, "Hero_run.kf", "run" } };
    const std::string bytes = actor.Write();
    NiActorDescription read;
    std::string error;
    ASSERT_TRUE(read.Read(bytes, error)) << error;
    EXPECT_EQ(read.Write(), bytes);
    // Sequences are found by name whatever the case of its letters; the file says "run".
    ASSERT_TRUE(read.Find("RUN"));
    EXPECT_EQ(read.Find("RUN")->id, 7);
    EXPECT_EQ(read.GetTransitionDuration(100033, 8), 0.5f);
    // The transition to 7 is stored with a duration of 0, so the answer of 0.25 is a default,
    // while the one to 8 keeps its own 0.5.
    EXPECT_EQ(read.GetTransitionDuration(100033, 7), 0.25f);

    const std::string older =
        ";Gamebryo KFM File Version 2.2.0.0b\n" +
        FromHex(
            "0105000000612e6e69660000000000000000000000000000803e0000803e010000000900000004000000622e6b66010000000000000000000000");
    ASSERT_TRUE(read.Read(older, error)) << error;
    // The object still holds two sequences from the first half of the test; reading has to replace
    // them, not add to them.
    ASSERT_EQ(read.sequences.size(), 1u);
    EXPECT_EQ(read.sequences[0].name, "b");
    EXPECT_EQ(read.sequences[0].index, 1);

    // One byte too many is as wrong as a file cut short, so a reader has to end exactly where the
    // data ends. An empty text must give an error with a message as well.
    for (const std::string& broken : { std::string(), bytes.substr(0, 60), bytes + "x",
             std::string(";Gamebryo KFM File Version 2.2.0.0\nActor"), std::string("Something else\n") })
    {
        EXPECT_FALSE(read.Read(broken, error));
        EXPECT_FALSE(error.empty());
    }
}
