// The people of the demo world: a skeleton with a skinned body, and what they can do. Model units, 40 to a metre; he
// looks along -y.
#pragma once

#include "platform/Image.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSequenceData.h"

#include <span>
#include <string>
#include <vector>

namespace demo
{
    namespace bones
    {
        enum Bone
        {
            Root,
            Pelvis,
            Spine,
            Chest,
            Neck,
            Head,
            LeftClavicle,
            LeftUpperArm,
            LeftForearm,
            LeftHand,
            RightClavicle,
            RightUpperArm,
            RightForearm,
            RightHand,
            LeftThigh,
            LeftCalf,
            LeftFoot,
            RightThigh,
            RightCalf,
            RightFoot,
            Count,
        };
        struct Rest
        {
            const char* name;
            int parent;     // -1: none
            NiPoint3 place; // in the model, in the pose in which the body is built
        };
        extern const Rest kRest[Count];
    }

    struct FigureLook
    {
        uint32_t tunic = 0x2E6E8E, trim = 0xE8D9A8, trousers = 0x6B5A49, leather = 0x5A3A22, hair = 0x7A3F1D,
                 skin = 0xE3B48F, hat = 0; // 0: none
        enum Weapon
        {
            Bare,
            Sword,
            Spear,
            Bow,
            Staff,
            Musket,
            Rod, // to fish with
        } weapon = Bare;
        float hem = 28.6f; // of the tunic, or the dress
        float brim = 7.4f; // of the hat
        enum HairCut
        {
            Short,
            Braid,
            Loose,
            Knot,
            Cropped,
            Bald, // but for a wreath
        } hairCut = Short;
        bool beard = false;
        uint32_t eyes = 0x3F6D7A;
        bool isWoman = false;
        float belly = 0;    // how far it stands out
        uint32_t apron = 0; // 0: none
        float beardEnd = 0; // how far a long one hangs below the chin
        enum HatShape
        {
            Brimmed,
            Beret,
            Scarf, // tied round head and neck
            Helm,  // of steel, open in front
            Crown,
        } hatShape = Brimmed;
    };
    inline constexpr NiPoint3 kHatPlace{ 0, 0, 66 }; // in the model, of what is put on a head

    // A head or a head of hair that a player can pick for his figure, with a picture of its own.
    struct FigureChoice
    {
        enum Part : uint8_t
        {
            Head,
            Hair,
        } part;
        int32_t number; // of the variant: 102 for "HAIR102"
        FigureLook look;
        platform::Image picture;

        std::string GetName() const;
    };
    // The model names its texture; the pictures, of any square size, are filled for whoever writes them. With choices
    // the figure shows the first head and the first hair.
    NiPointer<NiNode> MakeFigure(const FigureLook& look, std::u16string_view textureFile, platform::Image& picture,
        std::span<FigureChoice> choices = {});

    // Ids as the program's animation tables number them.
    struct FigureSequence
    {
        int32_t id;
        const char* name;
        NiPointer<NiSequenceData> sequence;
        bool isFight = false;
    };
    std::vector<FigureSequence> MakeFigureSequences();

    // Heroes always carry a fishing rod; all their movements but those of anglers make it too small to be seen.
    constexpr const char *kRodNode = "Rod", *kLineNode = "Line";
    constexpr float kHidden = 0.001f;
    void HideRod(const FigureSequence& entry);

    // Whoever is no hero has his weapon twice: in his hand, which is seen in a fight, and on his back.
    constexpr const char *kHandNode = "WeaponInHand", *kBackNode = "WeaponOnBack";
    void HideOtherWeapon(const FigureSequence& entry);
}
