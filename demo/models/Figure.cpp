/*
 * Builds a person as a tree of bone nodes with skinned meshes in four levels of detail. MakeFigure
 * places the bones, gathers the body's parts as solids with the bones that may move them, and has
 * MakeBody turn them into one mesh per level, weighted by nearness to the bones. The bones have to
 * exist before the meshes, since the skinning modifier is given their nodes. Pictures are painted
 * at the finest level, and the coarser ones reuse them. Without choices, head and hair belong to
 * the body; with choices they are meshes of their own under switches.
 */
#include "demo/models/Figure.h"

#include "core/Utf.h"
#include "demo/models/ActorMarks.h"
#include "demo/models/FigureShape.h"
#include "demo/models/HandWeapon.h"
#include "demo/models/Solid.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiLODNode.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiSkinningMeshModifier.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiSwitchNode.h"
#include "scenegraph/NiTexturingProperty.h"

#include <array>

namespace demo
{
    // One row for each value of Bone, in the same order, because the code indexes this table by
    // the enum. A parent has to stand before its children: MakeFigure attaches each bone to a node
    // made earlier in its loop. Places are in the model, not relative to the parent, and left is
    // +x.
    const bones::Rest bones::kRest[Count] = {
        { "Bip01", -1, { 0, 0, 38 } },
        { "Bip01 Pelvis", Root, { 0, 0, 38 } },
        { "Bip01 Spine", Pelvis, { 0, 0.2f, 42 } },
        { "Bip01 Spine1", Spine, { 0, 0.2f, 48 } },
        { "Bip01 Neck", Chest, { 0, 0.4f, 57.5f } },
        { "Bip01 Head", Neck, { 0, 0, 61 } },
        { "Bip01 L Clavicle", Chest, { 1.5f, 0.2f, 56 } },
        { "Bip01 L UpperArm", LeftClavicle, { 6.3f, 0.3f, 55.6f } },
        { "Bip01 L Forearm", LeftUpperArm, { 13, 0.5f, 47.2f } },
        { "Bip01 L Hand", LeftForearm, { 19, 0, 39.8f } },
        { "Bip01 R Clavicle", Chest, { -1.5f, 0.2f, 56 } },
        { "Bip01 R UpperArm", RightClavicle, { -6.3f, 0.3f, 55.6f } },
        { "Bip01 R Forearm", RightUpperArm, { -13, 0.5f, 47.2f } },
        { "Bip01 R Hand", RightForearm, { -19, 0, 39.8f } },
        { "Bip01 L Thigh", Pelvis, { 3.4f, 0, 37 } },
        { "Bip01 L Calf", LeftThigh, { 3.7f, -0.3f, 20.5f } },
        { "Bip01 L Foot", LeftCalf, { 3.9f, 0.5f, 3.6f } },
        { "Bip01 R Thigh", Pelvis, { -3.4f, 0, 37 } },
        { "Bip01 R Calf", RightThigh, { -3.7f, -0.3f, 20.5f } },
        { "Bip01 R Foot", RightCalf, { -3.9f, 0.5f, 3.6f } },
    };

    namespace
    {
        using namespace bones;

        // --- Bones that carry the body ---

        struct Skeleton
        {
            // Plain pointers that own nothing: the tree under the figure's root keeps the nodes
            // alive.
            std::array<NiAVObject*, Count> nodes;
            std::array<NiPoint3, Count> places; // at rest
        };

        // Where the bones rest for this look. A woman's arms move towards the middle by kNarrower
        // while both clavicles stay. Nodes and skinning both start from these places, so that they
        // agree.
        std::array<NiPoint3, Count> PlacesOf(const FigureLook& look)
        {
            std::array<NiPoint3, Count> places;
            for (int i = 0; i < Count; i++)
            {
                places[size_t(i)] = kRest[i].place;
                // LeftUpperArm to RightHand is an unbroken run in the enum, with RightClavicle in
                // the midst of it. The sign comes from the rest place, so 6.3 gets smaller and
                // -6.3 larger.
                if (look.isWoman && i >= LeftUpperArm && i <= RightHand && i != RightClavicle)
                    places[size_t(i)].x -= std::copysign(kNarrower, kRest[i].place.x);
            }
            return places;
        }

        // A stretch of the body around the line from a to b, given in the model, that follows one
        // bone.
        struct Carrier
        {
            Bone bone;
            NiPoint3 a, b;
            float radius;
        };

        // Callers name middle and left bones, and each left one brings its right twin along. A
        // right bone asked for by itself finds nothing, as the table has none.
        std::vector<Carrier> CarriersOf(std::initializer_list<Bone> allowed)
        {
            static const Carrier kAll[] = {
                { Pelvis, { 0, 0, 36.5f }, { 0, 0, 40 }, 5 },
                { Spine, { 0, 0, 42.5f }, { 0, 0, 46.5f }, 4.6f },
                { Chest, { 0, 0, 49.5f }, { 0, 0, 55.5f }, 5.4f },
                { Neck, { 0, 0.4f, 58 }, { 0, 0.2f, 60 }, 2.2f },
                { Head, { 0, 0, 63 }, { 0, 0, 68 }, 3.8f },
                { LeftClavicle, { 2.5f, 0.2f, 55.8f }, { 5, 0.3f, 55.6f }, 2.5f },
                { LeftUpperArm, { 7.6f, 0.3f, 54 }, { 12.2f, 0.5f, 48.3f }, 2.2f },
                { LeftForearm, { 14, 0.4f, 46 }, { 18, 0, 41 }, 1.8f },
                { LeftHand, { 19.8f, -0.2f, 38.8f }, { 21.4f, -1, 36 }, 1.3f },
                { LeftThigh, { 3.4f, 0, 34 }, { 3.65f, -0.2f, 22.5f }, 3.2f },
                { LeftCalf, { 3.75f, 0.2f, 18.3f }, { 3.9f, 0.5f, 5.5f }, 2.4f },
                { LeftFoot, { 4, 0.5f, 2 }, { 4.2f, -5, 1.4f }, 1.9f },
            };
            std::vector<Carrier> found;
            for (const Carrier& carrier : kAll)
            {
                if (std::find(allowed.begin(), allowed.end(), carrier.bone) == allowed.end())
                    continue;
                found.push_back(carrier);
                // What begins on the middle plane has no twin.
                if (carrier.a.x == 0)
                    continue;
                Carrier right = carrier;
                // The step from left to right differs in the enum: 3 from LeftThigh on, 4 for
                // clavicles and arms. So LeftHand, 9, gives RightHand, 13, and LeftFoot, 16, gives
                // RightFoot, 19.
                right.bone = Bone(
                    carrier.bone + (carrier.bone >= LeftThigh ? RightThigh - LeftThigh : RightClavicle - LeftClavicle));
                right.a.x = -right.a.x;
                right.b.x = -right.b.x;
                found.push_back(right);
            }
            return found;
        }

        struct Weights
        {
            std::array<uint8_t, 4> bones = {};
            std::array<float, 4> shares = {};
        };

        // The nearer a bone, the more it carries; `blend` is how far the influence reaches over a joint.
        Weights WeightsOf(const NiPoint3& place, const std::vector<Carrier>& carriers, float blend)
        {
            std::vector<std::pair<float, Bone>> list;
            for (const Carrier& carrier : carriers)
                list.emplace_back(RoundCone(place, carrier.a, carrier.b, carrier.radius, carrier.radius), carrier.bone);
            // Nearest first, so that list[0] is the measure for the others and the four that are
            // kept are the nearest.
            std::sort(list.begin(), list.end());
            Weights weights;
            float sum = 0;
            for (size_t i = 0; i < 4 && i < list.size(); i++)
            {
                weights.bones[i] = uint8_t(list[i].second);
                // The nearest bone gets 1 and the others less the farther they are behind it. One
                // that is farther by a third of blend gets exp(-1) = 0.37, which after the
                // division below makes 0.73 and 0.27.
                weights.shares[i] = std::exp(-(list[i].first - list[0].first) * 3 / blend);
                // Cuts off bones that are farther than the nearest by more than about 1.17 times
                // blend, so that they do not tug at the skin from afar.
                if (weights.shares[i] < 0.03f)
                    weights.shares[i] = 0;
                sum += weights.shares[i];
            }
            // The nearest share is 1 up to here, so the sum is at least 1. This needs at least one
            // carrier in the list.
            for (float& share : weights.shares)
                share /= sum;
            return weights;
        }

        // One solid with what it takes to mesh, paint and move it. A larger blend makes softer
        // joints; foldReach matters to the painting alone.
        struct Part
        {
            Solid solid;
            std::vector<Carrier> carriers;
            float blend;
            Rect quarter; // of the texture
            float foldReach;
            bool isTwin = false; // the solid is the left one of two
        };

        // Joins the parts to one skinned mesh. The cells of each solid grow by coarser, so 2.5
        // turns the trunk's 1.5 into 3.75 and leaves fewer triangles. With a null picture the
        // texture places are laid out but nothing is painted.
        NiPointer<NiMesh> MakeBody(
            const std::vector<Part>& parts, const Skeleton& skeleton, platform::Image* picture, float coarser)
        {
            Surface body;
            std::vector<Weights> weights;
            for (const Part& part : parts)
            {
                Solid solid = part.solid;
                solid.cell *= coarser;
                Surface surface = Polygonise(solid);
                if (picture)
                    BakeTexture(solid, surface, *picture, part.quarter, part.foldReach);
                else
                    LayTexture(solid, surface, part.quarter);
                // Mirrored after the painting, so that both limbs show the same piece of the
                // picture, and before the weights, so that the right limb is tied to the right
                // bones.
                if (part.isTwin)
                    surface.AddMirrored();
                // The list of weights runs alongside the vertices of the body: one entry for each,
                // in the order in which the surfaces are added. Anything that reorders or drops
                // vertices later would tie them to wrong bones.
                for (const NiPoint3& place : surface.places)
                    weights.push_back(WeightsOf(place, part.carriers, part.blend));
                body.Add(surface);
            }
            const NiPointer<NiMesh> mesh = body.ToMesh();
            const uint32_t count = mesh->GetVertexCount();
            mesh->SetStream(NiSemantic::BlendWeight, NiDataFormat::Float3, count);
            mesh->SetStream(NiSemantic::BlendIndices, NiDataFormat::UInt8x4, count);
            const auto shares = mesh->Write<NiPoint3>(NiSemantic::BlendWeight);
            const auto indices = mesh->Write<std::array<uint8_t, 4>>(NiSemantic::BlendIndices);
            for (uint32_t i = 0; i < count; i++)
            {
                // The four shares add up to 1, so the fourth is what these three leave over.
                shares[i] = { weights[i].shares[0], weights[i].shares[1], weights[i].shares[2] };
                indices[i] = weights[i].bones;
            }
            // At rest the bones are moved but not turned, so the way from the model to a bone is
            // to take away its place. The order has to be that of the nodes, since the blend
            // indices count in both.
            std::vector<NiTransform> skinToBone;
            for (const NiPoint3& place : skeleton.places)
                skinToBone.push_back({ {}, -place, 1 });
            const auto& nodes = skeleton.nodes;
            mesh->AttachModifier(new NiSkinningMeshModifier(nodes[Root], { nodes.begin(), nodes.end() }, skinToBone));
            return mesh;
        }
    }

    // Head is here the part of a choice, not the bone. The text names node and mesh and begins the
    // name of the texture file.
    std::string FigureChoice::GetName() const { return (part == Head ? "HEAD" : "HAIR") + std::to_string(number); }

    // The chest is among the carriers so that the lower end of the neck can go along with the
    // trunk. The look is copied into the functions, which may thus outlive the caller's.
    static Part HeadOf(const FigureLook& look, const Rect& area)
    {
        return { { [look](const NiPoint3& place) { return Skull(look, place); },
                     [look](const NiPoint3& place) { return SkinColor(look, place); }, { -5, -6, 58 }, { 5, 6, 71.5f },
                     0.62f, [look](const NiPoint3& place) { return Whole(look, place); } },
            CarriersOf({ Chest, Neck, bones::Head }), 2.0f, area, 1.2f };
    }

    // With the head as the single carrier each vertex gets the full share of it, so even a long
    // braid moves stiffly with the head.
    static Part HairOf(const FigureLook& look, const Rect& area)
    {
        // Half the width of the box: a brim of 7.4 needs 8.9.
        const float hat = look.hat && look.hatShape == FigureLook::Brimmed ? look.brim + 1.5f : 7.5f;
        // The box has to reach down to the lowest thing in it. Loose hair without a long beard
        // gives min(50, 59) = 50, short hair with a beardEnd of 12 gives min(57, 47) = 47.
        const float low = std::min(look.hairCut == FigureLook::Braid   ? 48.f
                                   : look.hairCut == FigureLook::Loose ? 50.f
                                                                       : 57.f,
            59 - look.beardEnd);
        const float cell = look.beard ? 0.7f : 0.95f; // of which the edge is thin
        return { { [look](const NiPoint3& place) { return Hair(look, place); },
                     [look](const NiPoint3& place) { return HairColor(look, place); }, { -hat, -hat, low },
                     { hat, hat + 1, look.hat ? 76.f : 73.f }, cell,
                     [look](const NiPoint3& place) { return Whole(look, place); } },
            CarriersOf({ bones::Head }), 1, area, 1.5f };
    }

    // Through which the game looks at him while he talks at home, where walls are near. He stands beside the words.
    static NiPointer<NiNode> TalkCamera(const char* name)
    {
        // The view goes 62 ahead and 7 down, some 6 degrees. The figure is at x = 0 and the aim at
        // x = 13, which puts him left of the picture's middle.
        const NiPoint3 eye{ 13, -62, 63 }, forward = (NiPoint3{ 13, 0, 56 } - eye).Unit(); // below his name
        // Eye and aim have the same x, so forward is square to right and their cross product has
        // unit length without more ado.
        const NiPoint3 right{ 1, 0, 0 }, up = right.Cross(forward);
        const NiPointer<NiCamera> camera = new NiCamera;
        // A NiCamera looks along its own x axis, with y up and z to the right; hence the order of
        // the columns.
        camera->SetRotate(NiMatrix3::FromColumns(forward, up, right));
        const NiPointer<NiNode> holder = MakeMark(name, eye);
        holder->AttachChild(camera);
        return holder;
    }

    // Trunk, leg and arm, the limbs as left ones to be mirrored. Their rectangles share a picture
    // with those that MakeFigure gives to head and hair, so none may grow into another.
    static std::vector<Part> TrunkOf(const FigureLook& look)
    {
        const auto colored = [&](NiColor (*color)(const FigureLook&, const NiPoint3&))
        { return [look, color](const NiPoint3& place) { return color(look, place); }; };
        const auto whole = [look](const NiPoint3& place) { return Whole(look, place); };
        const float skirt = look.hem < 20 ? 13 : 12;
        // Below a long dress the legs end at its hem, and the dress follows the knees: nothing comes through.
        constexpr float kLong = 16;
        // With a hem of 10 the trunk's box begins at 9.4 and that of the legs ends at 13, so they
        // overlap under the cloth. From 16 on the legs reach up to 38.
        const bool isLong = look.hem < kLong;
        const std::vector<Carrier> above =
            isLong ? CarriersOf({ Pelvis, Spine, Chest, LeftClavicle, LeftUpperArm, LeftThigh, LeftCalf })
                   : CarriersOf({ Pelvis, Spine, Chest, LeftClavicle, LeftUpperArm, LeftThigh });
        return {
            { { [look](const NiPoint3& place) { return Torso(look, place); }, colored(TorsoColor),
                  { -skirt, -skirt + 1, look.hem - 0.6f }, { skirt, skirt - 1, 62 }, 1.5f, whole },
                above, 3.2f, { 0, 0, 512, 512 }, 3 },
            { { Leg, colored(LegColor), { -1.3f, -7.5f, -2 }, { 8, 4.5f, isLong ? look.hem + 3 : 38 }, 1.35f, whole },
                CarriersOf({ Pelvis, LeftThigh, LeftCalf, LeftFoot }), 2.4f, { 512, 0, 1024, 512 }, 3, true },
            { { [look](const NiPoint3& place) { return Arm(look, place); }, colored(ArmColor), { 2.5f, -4, 33 },
                  { 23.5f, 4, 59 }, 1.05f, whole },
                CarriersOf({ LeftClavicle, LeftUpperArm, LeftForearm, LeftHand }), 1.8f, { 0, 512, 512, 768 }, 2,
                true },
        };
    }

    static NiPointer<NiNode> HangMark(NiNode& bone, const std::string& name, const NiTransform& place)
    {
        const NiPointer<NiNode> mark = MakeMark(name.c_str(), {});
        mark->SetLocal(place);
        bone.AttachChild(mark);
        return mark;
    }

    static NiTransform PlaceOnBack(FigureLook::Weapon weapon, const NiPoint3& chestPlace)
    {
        // Read from the right: the inverse takes the weapon out of its place in the hand, then
        // OnBack puts it on the back in the model. The next line makes that relative to the chest
        // bone.
        NiTransform back = OnBack(weapon) * InHand(weapon).Inverse(); // things are made to lie in a hand
        back.translation -= chestPlace;
        return back;
    }

    // Where the game hangs what he wears: into his hand in a fight, else on his back. And what he fishes with.
    static void HangWeaponMarks(NiNode& hand, NiNode& chest, const NiPoint3& chestPlace)
    {
        // These marks stay empty here: they say where a weapon goes, for each trade once in the
        // hand and once on the back.
        for (const auto& [trade, weapon] : { std::pair("_SWD", FigureLook::Sword), { "_SPR", FigureLook::Spear },
                 { "_BOW", FigureLook::Bow }, { "_STF", FigureLook::Staff } })
        {
            HangMark(hand, std::string("WPNDM1") + trade, {});
            HangMark(chest, std::string("BACKDM1") + trade, PlaceOnBack(weapon, chestPlace));
        }
        // Hidden at rest. The line hangs below the rod and shrinks with it, until a sequence
        // treated by HideRod sets other sizes.
        const NiPointer<NiNode> rod = HangMark(hand, kRodNode, { {}, {}, kHidden });
        rod->AttachChild(MakeHandWeapon(FigureLook::Rod));
        HangMark(*rod, kLineNode, InHand(FigureLook::Rod))->AttachChild(MakeFishingLine());
    }

    static NiPointer<NiTexturingProperty> Textured(std::u16string_view file)
    {
        const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
        texture->SetFilename(file);
        return new NiTexturingProperty(texture);
    }

    // All heads, or all hair, of one level of detail: a switch shows one.
    static NiPointer<NiNode> MakeChoices(
        FigureChoice::Part part, std::span<FigureChoice> choices, const Skeleton& skeleton, float coarser)
    {
        const NiPointer<NiSwitchNode> shown = new NiSwitchNode;
        NiPointer<NiTexturingProperty> first;
        for (FigureChoice& choice : choices)
        {
            if (choice.part != part)
                continue;
            const std::string name = choice.GetName();
            // One property serves all choices of this kind within a level, and names the picture
            // of the first, which is the one shown.
            if (!first)
                first = Textured(ToUtf16(name + "_MAP00.tga")); // the others get theirs with the choice
            // A choice has a picture to itself, so its part fills the whole square instead of a
            // corner.
            const Part body = (part == FigureChoice::Head ? HeadOf : HairOf)(choice.look, { 0, 0, kPicture, kPicture });
            const NiPointer<NiMesh> mesh =
                MakeBody({ body }, skeleton, coarser == 1 ? &choice.picture : nullptr, coarser);
            mesh->SetName(name);
            mesh->ApplyMaterial("qvr_char_skinned_default");
            mesh->AttachProperty(first);
            const NiPointer<NiNode> node = MakeMark(name.c_str(), {});
            node->AttachChild(mesh);
            shown->AttachChild(node);
        }
        shown->SetName(part == FigureChoice::Head ? "HEAD" : "HAIR");
        // The index counts the children of this switch, which are the choices of one kind in the
        // order of the list.
        shown->SetIndex(0);
        return shown;
    }

    NiPointer<NiNode> MakeFigure(const FigureLook& look, std::u16string_view textureFile, platform::Image& picture,
        std::span<FigureChoice> choices)
    {
        const NiPointer<NiNode> root = new NiNode;
        root->SetName("Hero");
        Skeleton skeleton{ {}, PlacesOf(look) };
        const auto boneNode = [&](int bone) { return static_cast<NiNode*>(skeleton.nodes[size_t(bone)]); };
        for (int i = 0; i < Count; i++)
        {
            const int parent = kRest[i].parent;
            const NiPoint3& place = skeleton.places[size_t(i)];
            // Nodes hold places relative to their parents. For the left forearm, (13, 0.5, 47.2)
            // less (6.3, 0.3, 55.6) gives (6.7, 0.2, -8.4).
            const NiPointer<NiNode> bone =
                MakeMark(kRest[i].name, parent < 0 ? place : place - skeleton.places[size_t(parent)]);
            // The local pointer ends with this turn of the loop, so the node has to be attached
            // below before that, or the plain pointer would dangle.
            skeleton.nodes[size_t(i)] = bone;
            (parent < 0 ? root.Get() : boneNode(parent))->AttachChild(bone);
        }

        std::vector<Part> parts = TrunkOf(look);
        // With choices these two corners of the body's picture stay free, and the switches below
        // supply head and hair.
        if (choices.empty())
        {
            parts.push_back(HeadOf(look, { 512, 512, 1024, 1024 }));
            parts.push_back(HairOf(look, { 0, 768, 512, 1024 }));
        }

        const NiPointer<NiLODNode> levels = new NiLODNode;
        levels->SetName("LODROOT");
        const NiPointer<NiRangeLODData> ranges = new NiRangeLODData;
        ranges->center = { 0, 0, 36 };
        // Each range begins where the last one ends, and the final one is so long that the figure
        // does not vanish. At 40 units to a metre the first change comes at 6 m.
        const struct
        {
            const char* name;
            float coarser, nearest, farthest;
        } kLevels[] = { { "LOD0", 1, 0, 240 }, { "LOD1", 1.35f, 240, 440 }, { "LOD2", 1.9f, 440, 760 },
            { "LOD3", 2.5f, 760, 1e9f } };
        for (const auto& level : kLevels)
        {
            const NiPointer<NiNode> node = MakeMark(level.name, {});
            // A coarser of exactly 1 marks the level that paints, so just one row may have it.
            const NiPointer<NiMesh> mesh =
                MakeBody(parts, skeleton, level.coarser == 1 ? &picture : nullptr, level.coarser);
            mesh->SetName("Body");
            mesh->ApplyMaterial("qvr_char_skinned_default");
            node->AttachChild(mesh);
            for (const auto part : { FigureChoice::Head, FigureChoice::Hair })
                if (!choices.empty())
                    node->AttachChild(MakeChoices(part, choices, skeleton, level.coarser));
            levels->AttachChild(node);
            // Range and child belong together by their index, so both are added in the same turn.
            ranges->ranges.push_back({ level.nearest, level.farthest });
        }
        levels->SetData(ranges);
        // Properties pass down the tree, so one texture serves the body at all levels. Heads and
        // hair from MakeChoices carry their own, which takes precedence.
        levels->AttachProperty(Textured(textureFile));
        levels->AttachProperty(new NiMaterialProperty);
        root->AttachChild(levels);

        // Two copies of the weapon: the one in the hand has full size at rest, the one on the back
        // is shrunk. Sequences swap them through HideOtherWeapon.
        if (look.weapon != FigureLook::Bare)
        {
            NiTransform back = PlaceOnBack(look.weapon, skeleton.places[Chest]);
            back.scale = kHidden;
            HangMark(*boneNode(RightHand), kHandNode, {})->AttachChild(MakeHandWeapon(look.weapon));
            HangMark(*boneNode(Chest), kBackNode, back)->AttachChild(MakeHandWeapon(look.weapon));
        }

        // Places that the program asks for by name.
        const auto hang = [&](Bone bone, const char* name, const NiPoint3& place)
        { boneNode(bone)->AttachChild(MakeMark(name, place - skeleton.places[bone])); };
        // Places are given in the model and made relative to the bone: this one at 72 sits 11
        // above the head bone at 61.
        hang(Head, "HEADDM1", { 0, 0, 72 });
        hang(Head, "HAIRDM1", kHatPlace);
        hang(Root, "NAMEDM1", { 0, 0, 80 });
        hang(Root, "CENTERDM1", { 0, 0, 38 });
        hang(LeftClavicle, "L_SHOULDM1", { 6.3f, 0.3f, 58 });
        if (!choices.empty()) // a hero, who may have any trade
            HangWeaponMarks(*boneNode(RightHand), *boneNode(Chest), skeleton.places[Chest]);
        AddOutline(*root, { 0, 0, 36 }, { 10, 8, 36 });
        // On the root and not on a bone, so that the view keeps still while the body moves.
        root->AttachChild(TalkCamera("HCAMERA"));
        root->AttachChild(TalkCamera("QCAMERA"));
        return root;
    }
}
