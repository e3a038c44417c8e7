/*
 * Writes the demo's pictures, models and figures to a folder. WriteModels saves what PaintTextures
 * paints and what MakeModels builds; the two meet only through the picture's file name, which each
 * model carries as a string. WriteFigure makes one figure with its picture, its movements and the
 * description that lists them, and WriteHero is a preset of it. The writers go on after most
 * failures and report them in a single result.
 */
#include "demo/models/DemoModels.h"

#include "core/Format.h"
#include "core/Utf.h"
#include "demo/Dds.h"
#include "demo/SaveObject.h"
#include "demo/models/Air.h"
#include "demo/models/Carpentry.h"
#include "demo/models/Figure.h"
#include "demo/models/HandWeapon.h"
#include "platform/File.h"
#include "scenegraph/NiActorDescription.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiStream.h"
#include "scenegraph/NiTexturingProperty.h"

#include <algorithm>

namespace demo
{
    // The file names must match those the models ask for. Air and covers are painted at a quarter
    // of the size: 1024 gives 256.
    std::vector<DemoTexture> PaintTextures(int32_t size)
    {
        std::vector<DemoTexture> textures = PaintNature(size);
        textures.push_back({ "village.dds", PaintBuildingMaterials(size) });
        textures.push_back({ ToUtf8(kAirTexture), PaintAir(size / 4) });
        platform::Image chalk(8, 8);
        // All bytes are 255, which is plain white, so 8 by 8 pixels are enough.
        std::ranges::fill(chalk.pixels, uint8_t(255));
        textures.push_back({ kChalkTexture, std::move(chalk) });
        for (DemoTexture& cover : PaintCovers(size / 4))
            textures.push_back(std::move(cover));
        return textures;
    }

    // The Add functions only append and name a picture; the loop at the end turns that name into a
    // texture property, so a model added after it would have none.
    std::vector<DemoModel> MakeModels()
    {
        std::vector<DemoModel> models;
        AddVillage(models);
        AddVillageThings(models);
        AddFireAndWater(models);
        AddWays(models);
        AddHouseThings(models);
        AddBarrow(models);
        AddPitch(models);
        AddNature(models);
        AddOverview(models);
        for (DemoModel& model : models)
        {
            const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
            texture->SetFilename(ToUtf16(model.texture));
            model.object->AttachProperty(new NiTexturingProperty(texture));
        }
        return models;
    }

    // An empty folder stays empty, so that a file name put behind it remains relative instead of
    // starting with a separator.
    static std::u16string WithSlash(std::u16string_view folder)
    {
        return folder.empty() ? std::u16string() : std::u16string(folder) + u'\\';
    }

    // Plants move in the wind. Some have plainer models for the distance.
    static bool WritePlant(const std::u16string& folder, const std::string& name, const std::vector<DemoModel>& models)
    {
        std::string text = "<SpeedTree>\n";
        // From the nearest to the farthest, and only levels that exist: a plant with a Far but no
        // Flat model gets two entries. This is why the whole list of models is needed.
        for (const std::string& level : { name, name + "Far", name + "Flat" })
            if (std::any_of(models.begin(), models.end(), [&](const DemoModel& model) { return model.name == level; }))
                text += "  <Level Model=\"" + level + ".nif\"/>\n";
        return platform::WriteFile(folder + ToUtf16(name) + u".spt", text + "</SpeedTree>\n");
    }

    bool WriteModels(std::u16string_view folderName, int32_t size)
    {
        const std::u16string folder = WithSlash(folderName);
        bool good = folderName.empty() || platform::MakeFolders(folderName);
        // Here and below the work stands before good, so a failure is remembered but the remaining
        // files are still written.
        for (const DemoTexture& texture : PaintTextures(size))
            good = SaveTexture(folder + ToUtf16(texture.file), texture.picture) && good;
        const std::vector<DemoModel> models = MakeModels();
        for (const DemoModel& model : models)
        {
            // The plainer models are named in the file of their plant and get none of their own,
            // but like all others they are saved as a .nif below.
            if (model.texture == kPlantTexture && !model.name.ends_with("Far") && !model.name.ends_with("Flat"))
                good = WritePlant(folder, model.name, models) && good;
            NiStream stream;
            // A file's first object is a node, whatever it holds.
            NiPointer<NiAVObject> root = model.object;
            // The cast gives null for anything that is not a node, such as a bare mesh; that is
            // put below a new node which bears the model's name.
            if (!NiCast<NiNode>(root))
            {
                const NiPointer<NiNode> node = new NiNode;
                node->SetName(model.name);
                node->AttachChild(root);
                root = node;
            }
            stream.InsertObject(root);
            good = stream.Save(folder + ToUtf16(model.name) + u".nif") && good;
        }
        return good;
    }

    // The weapon's number goes behind the movement: WAIT1 and 2 give WAIT1_2.
    std::string NameMovement(std::string_view movement, int32_t weapon) { return Format("%s_%d", movement, weapon); }

    bool WriteFigure(std::u16string_view folderName, std::string_view name, const FigureLook& look, int32_t size,
        std::span<FigureChoice> choices)
    {
        const std::u16string base = WithSlash(folderName) + ToUtf16(name);
        const std::string file(name);
        platform::Image picture(size, size);
        // MakeFigure gets the picture by reference, so it must run before the picture is saved;
        // the chain of && keeps that order and skips the rest once a step fails.
        bool good = (folderName.empty() || platform::MakeFolders(folderName)) &&
                    SaveObject(base + u".nif", MakeFigure(look, ToUtf16(file + ".dds"), picture, choices)) &&
                    SaveTexture(base + u".dds", picture);
        if (look.weapon != FigureLook::Bare || !choices.empty())
            good = SaveTexture(WithSlash(folderName) + ToUtf16(kWeaponTexture), PaintWeaponColors()) && good;

        NiActorDescription actor;
        actor.modelFile = file + ".nif";
        for (const FigureSequence& entry : MakeFigureSequences())
        {
            // Both hiding steps must come before the sequence is saved, or the file would lack
            // them.
            if (!choices.empty())
                HideRod(entry);
            if (look.weapon != FigureLook::Bare)
                HideOtherWeapon(entry);
            const std::string movementFile = file + "_" + entry.name + ".kf";
            good = SaveObject(WithSlash(folderName) + ToUtf16(movementFile), entry.sequence) && good;
            actor.sequences.push_back({ entry.id, movementFile, entry.name });
            // The movement is saved once and listed again for each weapon, under the id plus the
            // weapon's number. These sums must not meet the id of another sequence.
            if (!choices.empty() && entry.id < kRideWait) // a hero
                for (const int32_t weapon : kHeroWeapons)
                    actor.sequences.push_back({ entry.id + weapon, movementFile, NameMovement(entry.name, weapon) });
        }
        return actor.Save(base + u".kfm") && good;
    }
    // Since the look has a sword, the weapon colors are written too, and each sequence passes
    // through HideOtherWeapon.
    bool WriteHero(std::u16string_view folderName, std::string_view name, int32_t size)
    {
        return WriteFigure(folderName, name, { .weapon = FigureLook::Sword }, size);
    }
}
