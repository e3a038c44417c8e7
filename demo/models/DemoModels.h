// The demo world's models: houses and what stands between them, trees, rocks, pieces of ground, and the hero. Made from
// code, the same at each run, in model units of 40 to a metre, z up, fronts towards -y.
#pragma once

#include "platform/Image.h"
#include "scenegraph/NiMesh.h"

#include <span>
#include <string>
#include <vector>

namespace demo
{
    struct DemoModel
    {
        std::string name, texture; // the file beside it
        NiPointer<NiAVObject> object;
    };
    struct FigureChoice;
    struct FigureLook;

    constexpr int32_t kHeroWeapons[] = { 1, 4, 6, 2 }; // sword, spear, bow, staff: their places among the weapon types
    std::string NameMovement(std::string_view movement, int32_t weapon); // heroes have each once for every weapon
    constexpr int32_t kRideWait = 1001, kRideRun = 1006;                 // sequences of riders and their mounts
    constexpr const char* kPlantTexture = "plants.dds";
    void AddVillage(std::vector<DemoModel>& models);
    void AddVillageThings(std::vector<DemoModel>& models);
    void AddFireAndWater(std::vector<DemoModel>& models);
    void AddWays(std::vector<DemoModel>& models); // a bridge, and where one leaves a map
    void AddHouseThings(std::vector<DemoModel>& models);
    NiPointer<NiAVObject> MakeFeast();              // with the picture of the buildings
    void AddBarrow(std::vector<DemoModel>& models); // an old king's grave
    NiPointer<NiNode> MakeHall();                   // the whole ground of a map, with its pictures
    NiPointer<NiNode> MakeHallWater();              // … and a layer of it
    void AddPitch(std::vector<DemoModel>& models);  // where penalties are shot
    inline constexpr char kChalkTexture[] = "chalk.dds";
    void AddNature(std::vector<DemoModel>& models);
    inline constexpr NiPoint2 kOverviewPlace{ -18, -111.6f }; // where the game looks for the camera over a village
    void AddOverview(std::vector<DemoModel>& models);

    struct DemoTexture
    {
        std::string file;
        platform::Image picture;
    };
    std::vector<DemoTexture> PaintNature(int32_t size);
    std::vector<DemoTexture> PaintHall(int32_t size);            // of what flows and burns in it, and of its sky
    std::vector<DemoTexture> PaintCovers(int32_t size);          // of floors and walls
    std::vector<DemoTexture> PaintTextures(int32_t size = 1024); // of all scenery

    // Everything but the hero, with its texturing properties.
    std::vector<DemoModel> MakeModels();

    // Writes the scenery as <folder>\<name>.nif with its pictures, plants also as <name>.spt, and a figure as
    // <folder>\<name>.kfm with model and sequences. Paths are the program's own; the size is that of the pictures.
    bool WriteModels(std::u16string_view folder, int32_t size = 1024);
    bool WriteFigure(std::u16string_view folder, std::string_view name, const FigureLook& look, int32_t size = 1024,
        std::span<FigureChoice> choices = {}); // whose pictures are left to the caller
    bool WriteHero(std::u16string_view folder, std::string_view name, int32_t size = 1024);
}
