// A corner of a village with the hero walking round its well, drawn as the game draws: models from their files, the
// program's materials, see-through things last. For the viewer, tests and benchmarks.
#pragma once

#include "engine/render/CharacterShading.h"
#include "engine/render/NiFastAlphaAccumulator.h"
#include "scenegraph/NiActorManager.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiDirectionalLight.h"
#include "scenegraph/NiMeshUpdateProcess.h"
#include "scenegraph/NiRenderer.h"

#include <vector>

namespace demo
{
    // Where the models and pictures lie in the data folders; WriteViewerFiles puts them there.
    bool WriteViewerFiles(int32_t pictureSize = 1024);

    class ViewerScene
    {
    public:
        explicit ViewerScene(size_t figures = 1); // they walk one behind the other, in rings
        bool IsComplete() const { return missing == 0; }

        void SetMovement(int32_t sequence); // of all figures
        void Update(float time);
        void LookFrom(const NiPoint3& eye, const NiPoint3& at, float width, float height);
        void Draw(NiRenderer& renderer);

        NiNode& GetRoot() { return *root; }
        NiNode& GetHero() { return *figures.at(0).place; }

    private:
        struct Figure
        {
            NiPointer<NiNode> place;
            NiPointer<NiActorManager> actor;
            float radius, phase;
        };

        NiPointer<NiAVObject> Place(const char* model, const NiPoint3& place, float degrees = 0, float scale = 1);
        void PlaceVillage();
        void PlacePlants();
        void PlaceFigures(size_t count);
        void PlaceCrystal();

        NiPointer<NiNode> root = new NiNode;
        NiPointer<NiCamera> camera = new NiCamera;
        NiPointer<NiDirectionalLight> sun = new NiDirectionalLight;
        NiPointer<NiFastAlphaAccumulator> accumulator = new NiFastAlphaAccumulator;
        CharacterShading shading;
        std::vector<Figure> figures;
        std::vector<std::pair<std::string, NiPointer<NiAVObject>>> originals;
        NiVisibleArray visible;
        NiMeshUpdateProcess process;
        int32_t movement = 41;
        int missing = 0;
    };
}
