/*
 * Holds the models that have something to animate and updates them each frame, shared out over
 * worker threads where there are some. Register filters the candidates, Update drops those that
 * have lost their parent, and UpdateBlockBounds follows it to refresh the blocks that a model has
 * drifted out of. The list must not change while the workers run. The particle switch is shared by
 * all updaters: SetShowParticles only stores it, ApplyShowParticles carries it to the models
 * already held.
 */
#include "engine/scene/NDoodadUpdater.h"

#include "engine/world/UpdateSceneManager.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiMeshUpdateProcess.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiPSParticleSystem.h"
#include "scenegraph/NiTimeController.h"

#include <algorithm>

static bool showParticles = true;

static bool Moves(NiAVObject& root)
{
    bool moves = false;
    NiForEach(&root,
        [&](NiAVObject& object)
        {
            const auto* mesh = NiCast<NiMesh>(&object);
            // Materials whose names start with "Nk" count as animated even without a controller.
            moves |= (mesh && mesh->GetActiveMaterialName().StartsWith("Nk")) || object.GetControllers();
            for (const auto& property : object.GetProperties())
                moves |= property->GetControllers() != nullptr;
        });
    return moves;
}

static void ApplyParticleSwitch(NiAVObject& root)
{
    NiForEach(&root,
        [](NiAVObject& object)
        {
            auto* particles = NiCast<NiPSParticleSystem>(&object);
            if (!particles)
                return;
            particles->SetCulled(!showParticles);
            const auto apply = [](NiTimeController* controller)
            {
                for (; controller; controller = controller->GetNext())
                    controller->SetActive(showParticles);
            };
            apply(particles->GetControllers());
            for (const auto& property : particles->GetProperties())
                apply(property->GetControllers());
            particles->Reset();
        });
}

void NDoodadUpdater::SetShowParticles(bool on) { showParticles = on; }

void NDoodadUpdater::ApplyShowParticles()
{
    for (const auto& model : models)
        ApplyParticleSwitch(*model);
}

// The model needs a parent before the next Update, which would otherwise drop it.
void NDoodadUpdater::Register(NiAVObject* model)
{
    if (!model || !Moves(*model) || std::find(models.begin(), models.end(), model) != models.end())
        return;
    ApplyParticleSwitch(*model);
    models.push_back(model);
}

void NDoodadUpdater::RefreshAll()
{
    for (const auto& model : models)
    {
        model->UpdateProperties();
        model->UpdateEffects();
        model->Update(0);
    }
}

void NDoodadUpdater::Update(NiMeshUpdateProcess& process)
{
    std::erase_if(models, [](const auto& model) { return !model->GetParent(); });
    N3D::UpdateSceneManager* workers = GetUpdateSceneManager();
    // No more shares than models, so that none is empty; below two the work stays on this thread.
    const size_t threads = workers ? std::min(size_t(workers->GetThreadCount()), models.size()) : 0;
    if (threads < 2)
    {
        for (const auto& model : models)
            if (!model->IsCulled())
                model->Update(process);
        return;
    }

    struct Share : N3D::ITask
    {
        void Run(NiMeshUpdateProcess& own) override
        {
            for (const auto& model : models)
                if (!model->IsCulled())
                    model->Update(own);
        }
        std::span<const NiPointer<NiAVObject>> models;
    };
    Share shares[N3D::UpdateSceneManager::kMaxThreads];
    workers->SetBatch(process.GetTime(), process.GetVisibility());
    for (size_t i = 0; i < threads; i++)
    {
        // Ten models on four threads start at 0, 2, 5 and 7: shares of 2, 3, 2 and 3, without gap
        // or overlap.
        const size_t first = models.size() * i / threads;
        shares[i].models = std::span(models).subspan(first, models.size() * (i + 1) / threads - first);
        workers->Submit(int32_t(i), &shares[i]);
    }
    // The shares lie on this stack and look into models, so neither may go before the workers are
    // done.
    workers->WaitAll();
}

void NDoodadUpdater::UpdateBlockBounds() const
{
    constexpr float kRounding = 1.001f;
    for (const auto& model : models)
    {
        // A block has hundreds of models, most of which stand still: they are only counted when this one has left it.
        NiNode* const parent = model->GetParent();
        if (!parent || model->GetWorldBound().IsEmpty())
            continue;
        const NiBound &bound = model->GetWorldBound(), &block = parent->GetWorldBound();
        // One ball lies inside another when distance plus radius stays within the larger radius.
        // In a block of radius 100, a model 60 away with radius 40 fits; with 41 the sum of 101
        // exceeds 100.1.
        const bool isInside = (bound.center - block.center).Length() + bound.radius <= block.radius * kRounding;
        if (block.IsEmpty() || !isInside)
            parent->UpdateNodeBound();
    }
}
