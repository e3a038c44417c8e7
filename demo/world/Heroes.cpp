/*
 * Holds the kinds of heroes with their weapons and bodies, and writes what shows them: hand
 * weapons, figures with their faces and hair, presets, the posed heroes of the front and the
 * tables of looks. Three demo parts do the writing. They all draw on kKinds, kArms and
 * GetHeroBodies, where a kind finds its weapon by name and its body by gender. The choices of a
 * body are numbered from 100, and files and tables have to agree on these numbers.
 */
#include "demo/world/Heroes.h"

#include "core/Utf.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/SaveFile.h"
#include "demo/SaveObject.h"
#include "demo/TableText.h"
#include "demo/models/DemoModels.h"
#include "demo/models/HandWeapon.h"
#include "demo/models/Paint.h"
#include "scenegraph/NiActorDescription.h"

namespace demo
{
    namespace
    {
        using L = FigureLook;
        constexpr const char16_t* kFlags = u"HERO+SOL+MOVE+ATTACK+RUNDEFAULT+USERCHAR";
        // WritePreset takes one off to find the body, so these must follow the order in
        // GetHeroBodies.
        constexpr int32_t kMan = 1, kWoman = 2;

        constexpr int32_t kFourth = 4, kFifth = 5; // grades

        // A woman's number is ten above the man's of her trade, and that of the next grade twenty.
        constexpr Kind kKinds[] = {
            { 1, u"HEROMSWD2", 1, 1, u"AT_SWORD", u"WPNTYPE_SWD", kFlags, kMan, { 230, 140, 180 }, kFourth },
            { 2, u"HEROMSPR2", 12, 1, u"AT_SPEAR", u"WPNTYPE_SPR", kFlags, kMan, { 200, 110, 240 }, kFourth },
            { 6, u"HEROMBOW2", 13, 1, u"AT_BOW", u"WPNTYPE_BOW", kFlags, kMan, { 160, 270, 90 }, kFourth },
            { 9, u"HEROMSTF2", 4, 1, u"AT_STAFF", u"WPNTYPE_STF", kFlags, kMan, { 120, 170, 120 }, kFourth },
            { 11, u"HEROFSWD2", 1, 1, u"AT_SWORD", u"WPNTYPE_SWD", kFlags, kWoman, { 220, 160, 170 }, kFourth },
            { 12, u"HEROFSPR2", 12, 1, u"AT_SPEAR", u"WPNTYPE_SPR", kFlags, kWoman, { 190, 130, 230 }, kFourth },
            { 16, u"HEROFBOW2", 13, 1, u"AT_BOW", u"WPNTYPE_BOW", kFlags, kWoman, { 150, 280, 80 }, kFourth },
            { 19, u"HEROFSTF2", 4, 1, u"AT_STAFF", u"WPNTYPE_STF", kFlags, kWoman, { 110, 180, 130 }, kFourth },
            { 21, u"HEROMSWD3", 6349, 1, u"AT_SWORD", u"WPNTYPE_SWD", kFlags, kMan, { 280, 190, 230 }, kFifth },
            { 22, u"HEROMSPR3", 6350, 1, u"AT_SPEAR", u"WPNTYPE_SPR", kFlags, kMan, { 250, 160, 290 }, kFifth },
            { 26, u"HEROMBOW3", 6351, 1, u"AT_BOW", u"WPNTYPE_BOW", kFlags, kMan, { 210, 320, 140 }, kFifth },
            { 29, u"HEROMSTF3", 6352, 1, u"AT_STAFF", u"WPNTYPE_STF", kFlags, kMan, { 170, 220, 170 }, kFifth },
            { 31, u"HEROFSWD3", 6349, 1, u"AT_SWORD", u"WPNTYPE_SWD", kFlags, kWoman, { 270, 210, 220 }, kFifth },
            { 32, u"HEROFSPR3", 6350, 1, u"AT_SPEAR", u"WPNTYPE_SPR", kFlags, kWoman, { 240, 180, 280 }, kFifth },
            { 36, u"HEROFBOW3", 6351, 1, u"AT_BOW", u"WPNTYPE_BOW", kFlags, kWoman, { 200, 330, 130 }, kFifth },
            { 39, u"HEROFSTF3", 6352, 1, u"AT_STAFF", u"WPNTYPE_STF", kFlags, kWoman, { 160, 230, 180 }, kFifth },
        };

        struct Arms
        {
            const char16_t* weapon; // as the kinds name it
            L::Weapon shape;
            const char* model; // of what never leaves his hand
            int32_t first;     // the item that a hero begins with
        };
        // Each weapon named in kKinds needs a row here, because ArmsOf uses what it finds without
        // asking whether it found anything.
        constexpr Arms kArms[] = { { u"WPNTYPE_SWD", L::Sword, "HeroSword", 101 },
            { u"WPNTYPE_SPR", L::Spear, "HeroSpear", 103 }, { u"WPNTYPE_BOW", L::Bow, "HeroBow", 104 },
            { u"WPNTYPE_STF", L::Staff, "HeroStaff", 106 } };

        const Arms& ArmsOf(const Kind& kind)
        {
            // The view makes the names compare by their letters; bare pointers would compare by
            // address.
            return *std::ranges::find(kArms, std::u16string_view(kind.weapon), &Arms::weapon);
        }

        // Makes the heads and then the hair, each numbered from 100. A choice starts as a copy of
        // the body's look and changes only its own traits: skin and eyes for a head, cut and beard
        // for hair. Other fields set in a style are not taken over. The pictures stay empty until
        // WriteHeroes provides them.
        std::vector<FigureChoice> ChoicesOf(
            const L& look, std::initializer_list<std::pair<uint32_t, uint32_t>> faces, std::initializer_list<L> hair)
        {
            std::vector<FigureChoice> choices;
            int32_t number = 100;
            for (const auto& [skin, eyes] : faces)
            {
                choices.push_back({ FigureChoice::Head, number++, look, {} });
                choices.back().look.skin = skin;
                choices.back().look.eyes = eyes;
            }
            number = 100;
            for (const L& style : hair)
            {
                choices.push_back({ FigureChoice::Hair, number++, look, {} });
                choices.back().look.hairCut = style.hairCut;
                choices.back().look.beard = style.beard;
            }
            return choices;
        }

        // The models name their picture without a folder, so each folder with weapons gets a copy.
        bool WriteWeaponColors(const char16_t* folder)
        {
            return SaveTexture(Format(u"%s\\%s", folder, ToUtf16(kWeaponTexture)), PaintWeaponColors());
        }

        bool WriteWeapons()
        {
            bool good = WriteWeaponColors(u"NChar3D\\Item");
            for (const Arms& arms : kArms)
            {
                const NiPointer<NiNode> root = new NiNode;
                root->SetName(arms.model);
                root->AttachChild(MakeHandWeapon(arms.shape));
                // Saving stands before good, so that one failure does not keep the other weapons
                // from being written. The same order is used throughout these parts.
                good = SaveObject(ToUtf16(Format("NChar3D\\Item\\%s.nif", arms.model)), root) && good;
            }
            return good;
        }

        // Scales red, green and blue by the ratio of the two colours and leaves every fourth byte,
        // the alpha, alone. No channel of the first colour may be 0, as it is divided by.
        platform::Image Tinted(const platform::Image& picture, uint32_t from, uint32_t to)
        {
            platform::Image tinted = picture;
            const NiColor before = Rgb(from), after = Rgb(to);
            const float factors[] = { after.r / before.r, after.g / before.g, after.b / before.b };
            for (size_t i = 0; i < tinted.pixels.size(); i++)
                if (i % 4 < 3)
                    tinted.pixels[i] = uint8_t(std::min(float(tinted.pixels[i]) * factors[i % 4], 255.f));
            return tinted;
        }

        // A face has one picture, a head of hair one for each colour.
        bool WriteChoice(std::string_view model, const FigureChoice& choice)
        {
            bool good = true;
            // A head is saved once, as MAP00.
            const size_t colors = choice.part == FigureChoice::Hair ? std::size(kHairColors) : 1;
            for (size_t i = 0; i < colors; i++)
                good &= SaveTga(ToUtf16(Format("NChar3D\\Texture\\%s\\%s_MAP0%d.tga", model, choice.GetName(), i)),
                    Tinted(choice.picture, choice.look.hair, i ? kHairColors[i] : choice.look.hair));
            constexpr int32_t first = 100; // what an undressed figure shows
            // Choice 100 is saved a second time, untinted, in the folder of the figure itself.
            // This happens even if a picture before it failed, and good is added at the end.
            return (choice.number != first ||
                       SaveTga(ToUtf16(Format("NChar3D\\Char\\%s\\%s_MAP00.tga", model, choice.GetName())),
                           choice.picture)) &&
                   good;
        }

        bool WritePreset(const Kind& kind)
        {
            return platform::WriteFile(Format(u"NChar3D\\Preset\\%s.xml", kind.code),
                Format("<Preset><Appearance><Model>%s</Model></Appearance></Preset>\r\n",
                    GetHeroBodies()[size_t(kind.gender - 1)].model));
        }

        bool WriteHeroes()
        {
            constexpr int32_t bodyPicture = 1024, choicePicture = 256;
            bool good = WriteWeapons() && platform::MakeFolders(u"NChar3D\\Preset");
            for (const HeroBody& body : GetHeroBodies())
            {
                // The bodies are shared and constant, so the choices are copied before they get
                // pictures.
                std::vector<FigureChoice> choices = body.choices;
                for (FigureChoice& choice : choices)
                    choice.picture = platform::Image(choicePicture, choicePicture);
                // The pictures are blank until here, so WriteFigure has to come before WriteChoice
                // saves them.
                good = WriteFigure(ToUtf16(Format("NChar3D\\Char\\%s", body.model)), body.model, body.look, bodyPicture,
                           choices) &&
                       good;
                for (const FigureChoice& choice : choices)
                    good = WriteChoice(body.model, choice) && good;
            }
            for (const Kind& kind : kKinds)
                good = WritePreset(kind) && good;
            return good;
        }
        DEMO_PART(Heroes, WriteHeroes);

        // Those who stand beside the front's windows: they make a blow and wait.
        bool WriteFrontHeroes()
        {
            constexpr float size = 0.62f; // of the window's height for a standing figure, more or less
            constexpr int32_t comesIn = 0, waits = 1;
            // The man's body stands for all four; only the weapon in his hand changes.
            const HeroBody& body = GetHeroBodies()[0];
            platform::Image picture(1024, 1024);
            // The name given to the figure has to be that of the picture saved below, since models
            // and picture lie in the same folder.
            const NiPointer<NiNode> figure = MakeFigure(body.look, u"Hero.tga", picture);
            figure->SetScale(size);
            figure->SetTranslate(0, 8, 0); // his toes stay in the picture
            // The figure keeps this node, and the pointer is good as long as the figure is. The
            // name must be one that MakeFigure gives, as the result is used unasked.
            auto* const hand = static_cast<NiNode*>(figure->GetObjectByName("Bip01 R Hand"));
            const NiPointer<NiNode> root = new NiNode;
            root->SetName("Front");
            root->AttachChild(figure);

            bool good = SaveTga(u"NGImg\\Front\\Hero.tga", picture) && WriteWeaponColors(u"NGImg\\Front");
            NiActorDescription actor;
            for (const FigureSequence& entry : MakeFigureSequences())
            {
                const std::string_view name = entry.name;
                // Only the blow and the waiting are needed. Their files are written once and serve
                // all four weapons.
                if (name != "ATTACK1" && name != "WAIT1")
                    continue;
                const std::string file = Format("Hero_%s.kf", entry.name);
                good = SaveObject(u"NGImg\\Front\\" + ToUtf16(file), entry.sequence) && good;
                actor.sequences.push_back({ name == "WAIT1" ? waits : comesIn, file, entry.name });
            }
            for (const Arms& arms : kArms)
            {
                const NiPointer<NiMesh> weapon = MakeHandWeapon(arms.shape);
                hand->AttachChild(weapon);
                const std::u16string path = u"NGImg\\Front\\" + ToUtf16(arms.model);
                actor.modelFile = Format("%s.nif", arms.model);
                good = SaveObject(path + u".nif", root) && actor.Save(path + u".kfm") && good;
                // Without this the next model would hold this weapon as well as its own.
                hand->DetachChild(weapon);
            }
            return good;
        }
        DEMO_PART(FrontHeroes, WriteFrontHeroes);

        bool WriteLookTables()
        {
            constexpr const char16_t* headings = u"id\tname\tcode\tvalue";
            constexpr int32_t firstName = 40201; // they are counted: who chooses sees them
            std::u16string dresses;
            // Nine columns for each kind, as in the heading. Only the weapon is given, so
            // HEROMBOW2 begins with 104 and no armour.
            for (const Kind& kind : kKinds)
                dresses += Format(u"%s\t0\t0\t0\t0\t%d\t0\t0\t0\r\n", kind.code, ArmsOf(kind).first);
            // Makes rows of id, name, code and value. The code is the stem with a number of at
            // least two digits: HEAD from 100 gives HEAD100 and HEAD101, MAP from 0 gives MAP00,
            // and the stem 1 gives 100 to 104. Names start again at 40201 in each list, so the
            // first head and the first hair share one.
            const auto list = [](const char16_t* stem, int32_t first, int32_t count, int32_t value)
            {
                std::u16string rows;
                for (int32_t i = 0; i < count; i++)
                    rows += Format(u"%d\t%d\t%s%02d\t%d\r\n", i, firstName + i, stem, first + i, value);
                return rows;
            };
            constexpr int32_t wholeSize = 100;
            // The counts are written by hand: 2 heads and 4 cuts are what each body has in
            // GetHeroBodies, so a choice added there needs a larger count here.
            return SaveRows(u"Item\\ShapeHeadPart.ndt", headings, list(u"HEAD", 100, 2, 0)) &&
                   SaveRows(u"Item\\ShapeHairPart.ndt", headings, list(u"HAIR", 100, 4, 0)) &&
                   SaveRows(u"Item\\ShapeHairMap.ndt", headings, list(u"MAP", 0, 3, 0)) &&
                   SaveRows(u"Item\\ShapeSkinMap.ndt", headings, list(u"1", 0, 5, wholeSize)) &&
                   SaveRows(u"LANG\\eng\\CharInfo\\CreateSetting.ndt",
                       u"hero\tarmour\ttrousers\tgloves\tboots\tweapon\tgrade\tsecond\tgrade", dresses);
        }
        DEMO_PART(LookTables, WriteLookTables);
    }

    std::span<const Kind> GetHeroKinds() { return kKinds; }

    FigureLook::Weapon GetTrade(const Kind& kind) { return ArmsOf(kind).shape; }

    // Gives 0 for a number that is no hero's. Kind 22 carries a spear and so gets 103.
    int32_t FirstWeaponOf(int32_t kind)
    {
        const auto found = std::ranges::find(kKinds, kind, &Kind::number);
        return found == std::end(kKinds) ? 0 : ArmsOf(*found).first;
    }

    // The bodies are made at the first call and kept, so the span and references into it stay
    // good. The first hair of each repeats the cut of the body's own look, because number 100 is
    // what the undressed figure shows; another order would change that.
    std::span<const HeroBody> GetHeroBodies()
    {
        constexpr uint32_t fair = 0xE3B48F, tanned = 0xB97F57, grey = 0x3F6D7A, brown = 0x5A3A1E;
        static constexpr L he{},
            she{ .tunic = 0x8E3F4A, .trim = 0xEBD9B4, .trousers = 0x5A4636, .hairCut = L::Braid, .isWoman = true };
        static const HeroBody bodies[] = {
            { "HEROM", he,
                ChoicesOf(he, { { fair, grey }, { tanned, brown } },
                    { {}, { .hairCut = L::Loose }, { .hairCut = L::Knot }, { .beard = true } }) },
            { "HEROF", she,
                ChoicesOf(she, { { fair, grey }, { tanned, brown } },
                    { { .hairCut = L::Braid }, { .hairCut = L::Loose }, { .hairCut = L::Knot }, {} }) },
        };
        return bodies;
    }
}
