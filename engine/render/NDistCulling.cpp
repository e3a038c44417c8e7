/*
 * Decides during the culling walk whether an object is shown, by its squared level distance from
 * the camera. An object that takes part holds a shell in its extra data with a functor; Process
 * asks it after the plane test, and objects without a shell go by the planes alone. The smooth
 * functor also writes fade values onto what lies below the object, which materials read as they
 * draw. Mode, switches and distances are shared by the whole program. Changing the mode or turning
 * culling off sets the fade values made here back to 1.
 */
#include "engine/render/NDistCulling.h"

#include "engine/render/Materials.h"
#include "scenegraph/NiArchive.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiCollisionData.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiStream.h"

#include <algorithm>
#include <list>
#include <mutex>

NI_STREAMABLE(NCullingAlphaExtraData);

void NCullingAlphaExtraData::Stream(NiArchive& io)
{
    Super::Stream(io);
    io(m_fValue);
}

namespace
{
    using Functor = NDistCulling::CullingFunctor;

    int32_t currentMode = kCullPop;
    bool enabled = true, suspended = false;
    bool IsOn() { return enabled && !suspended; }
    // The range is 5000 - 4000 = 1000, hence the inverse of 0.001. At a squared distance of 4500
    // and factor 1 an object has the value 1 - 500 * 0.001 = 0.5. In world units the defaults are
    // about 63 and 71.
    float fadeStart = 4000, cullDistance = 5000, inverseRange = 0.001f; // squared

    const NiFixedString& ShellName()
    {
        static const NiFixedString name = "CullingDistance";
        return name;
    }

    // The fade values that culling made, so that all can be reset. Clones of models make some on loader threads.
    class CAlphaValue : public NCullingAlphaExtraData
    {
        NI_OBJECT(CAlphaValue, NCullingAlphaExtraData);

    public:
        CAlphaValue() { Enter(); }
        // A copied place would be the entry of the other value, and the destructor would then
        // erase that one. So a copy enters itself and gets its own.
        CAlphaValue(const CAlphaValue& other) : NCullingAlphaExtraData(other) { Enter(); }
        ~CAlphaValue() override
        {
            std::lock_guard guard(lock);
            all.erase(place);
        }
        static void ResetAll()
        {
            std::lock_guard guard(lock);
            // The destructor waits for the same lock, so no value can go away in the middle of
            // this loop.
            for (CAlphaValue* value : all)
                value->SetValue(1);
        }

    private:
        void Enter()
        {
            std::lock_guard guard(lock);
            // Places in a list stay valid while others come and go, so a value can leave later
            // without a search.
            place = all.insert(all.end(), this);
        }

        static inline std::mutex lock;
        // Never freed, so that values which die while the program ends still find a list to leave.
        static inline auto& all = *new std::list<CAlphaValue*>;
        std::list<CAlphaValue*>::iterator place;
    };

    NCullingAlphaExtraData* FindAlpha(const NiAVObject& object)
    {
        return object.GetExtraData<NCullingAlphaExtraData>(GetMaterialNames().cullingAlpha);
    }

    void MakeWhole(NiAVObject& root)
    {
        NiForEach(&root,
            [](NiAVObject& object)
            {
                if (NCullingAlphaExtraData* alpha = FindAlpha(object))
                    alpha->SetValue(1);
            });
    }

    class ShowPop : public Functor
    {
    public:
        // A factor of 0 would also be a division by zero in ShowSmooth::OnShown.
        explicit ShowPop(float factor) : factor(factor == 0 ? 1 : factor) {}

        bool Test(NiAVObject& object) override
        {
            const NiCollisionData* collision = object.GetCollisionData();
            const NiAVObject& measured = collision && collision->GetObject() ? *collision->GetObject() : object;
            const NiBound& bound = measured.GetWorldBound();
            const NiPoint3 way = bound.center - culling->GetSeeingCamera().GetWorldTranslate();
            const float distance = way.x * way.x + way.y * way.y;
            // Since squares are compared, a factor of 4 doubles the reach: with the defaults and a
            // radius of 10 the limit is 4 * 5000 + 100 = 20100, about 142 units. Written as a
            // negation, so that a distance that is not a number counts as too far.
            if (!(distance < cullDistance * factor + bound.radius * bound.radius))
                return false;
            OnShown(object, distance);
            return true;
        }

    protected:
        float factor;
    };

    class ShowSmooth : public ShowPop
    {
    public:
        using ShowPop::ShowPop;

        void OnShown(NiAVObject& root, float distance) override
        {
            // The factor stretches the start and the length of the fade alike. With the defaults
            // and factor 2 it runs from 8000 to 10000: at 9000 the value is 1 - 1000 * 0.001 / 2 =
            // 0.5.
            const float beyond = distance - fadeStart * factor;
            // Large objects still show beyond the culling distance, by their radius: they stay wholly faded there.
            const float value = beyond < 0 ? 1 : std::max(1 - beyond * inverseRange / factor, 0.0f);
            NiForEach(&root,
                [&](NiAVObject& object)
                {
                    NCullingAlphaExtraData* alpha = FindAlpha(object);
                    if (!alpha)
                    {
                        if (value == 1)
                            return; // as good as no value
                        alpha = new CAlphaValue;
                        object.RemoveExtraData(GetMaterialNames().cullingAlpha);
                        object.AddExtraData(GetMaterialNames().cullingAlpha, alpha);
                    }
                    // Set for a value of 1 as well: that is how an object which had faded becomes
                    // whole again when it comes near.
                    alpha->SetValue(value); // materials read it with each draw
                });
        }
    };

    class ShowIgnore : public Functor
    {
        bool Test(NiAVObject&) override { return false; }
    };

    class ShowAlways : public Functor
    {
        bool Test(NiAVObject&) override { return true; }
    };

    class ShowNoAlpha : public Functor
    {
        bool Test(NiAVObject& object) override
        {
            // Fade values left by a smooth functor would otherwise stay as they were, since this
            // functor has no OnShown to renew them.
            MakeWhole(object);
            return true;
        }
    };

    // One functor can serve all objects, as its only state is the culling pointer, which Process
    // sets before each test.
    const NiPointer<Functor>& SharedShowAlways()
    {
        static const NiPointer<Functor> functor = new ShowAlways;
        return functor;
    }
}

// Ties a functor to an object as extra data. Many shells may share one functor, as they do after
// ReplaceCullingFunctors, while the always flag belongs to each shell.
class NDistCulling::FunctorShell : public NiExtraData
{
    NI_OBJECT(FunctorShell, NiExtraData);

public:
    FunctorShell(CullingFunctor* functor, bool always) : functor(functor), always(always) { SetName(ShellName()); }

    NiPointer<CullingFunctor> functor;
    bool always;
};

void NDistCulling::SetFadeRange(float start, float end)
{
    // Functors read these values at each test and keep no copy, so a new range also holds for
    // those made before.
    fadeStart = start * start;
    cullDistance = end * end;
    // The lower limit keeps equal distances from dividing by zero: with 10 and 10 the inverse is
    // 1000, and the fade is almost a step.
    inverseRange = 1 / std::max(cullDistance - fadeStart, 1e-3f);
}

NiPointer<NDistCulling::CullingFunctor> NDistCulling::CreateCullingFunctor(int32_t mode, float factor)
{
    // SetCullingMode keeps currentMode within the known modes, so only an unknown mode passed in
    // leads to null.
    switch (mode == 0 ? currentMode : mode)
    {
        // Only the smooth and pop modes look at the factor. One that is not a number fails the
        // comparison too and gets the functor that always shows.
        case kCullSmooth: return factor >= 0 ? NiPointer<Functor>(new ShowSmooth(factor)) : SharedShowAlways();
        case kCullPop: return factor >= 0 ? NiPointer<Functor>(new ShowPop(factor)) : SharedShowAlways();
        case kCullIgnore: return new ShowIgnore;
        case kCullAlways: return new ShowAlways;
        case kCullNoAlpha: return new ShowNoAlpha;
        default: return nullptr;
    }
}

void NDistCulling::Process(NiAVObject& object)
{
    // Put back at the end, so that what changes in the active planes for this object and those
    // below it does not reach its siblings.
    const uint32_t saved = GetActivePlanes();
    if (TestPlanes(object.GetWorldBound()))
    {
        // While culling is off, a shell without the always flag is answered by the shared functor.
        // Even an object set to kCullIgnore shows then.
        const auto* shell = object.GetExtraData<FunctorShell>(ShellName());
        // Held, since a functor may be replaced while it runs.
        const NiPointer<CullingFunctor> functor = !shell                    ? nullptr
                                                  : IsOn() || shell->always ? shell->functor
                                                                            : SharedShowAlways();
        // Functors are shared between objects and may serve several culling processes, so each
        // test needs to be told anew whose camera to measure from.
        if (functor)
            functor->culling = this;
        if (!functor || functor->Test(object))
            object.OnVisible(*this);
    }
    SetActivePlanes(saved);
}

void SetCullingMode(int32_t mode)
{
    // Setting the current mode again must not disturb the fades, so it ends here like a mode out
    // of range. So does 0, which means something only to CreateCullingFunctor.
    if (mode < kCullSmooth || mode > kCullNoAlpha || mode == currentMode)
        return;
    // Smooth functors that stay in place write their values again at their next test.
    ResetCullingAlphas();
    currentMode = mode;
}

int32_t GetCullingMode() { return currentMode; }

// Resets only on the step from on to off: if culling is already suspended, disabling it changes
// nothing in IsOn and resets nothing. The reset is needed because the shared functor that answers
// while culling is off leaves fade values alone, and half faded objects would stay so.
static void Switch(bool& which, bool on)
{
    const bool before = IsOn();
    which = on;
    if (before && !IsOn())
        ResetCullingAlphas();
}

void SetDistanceCullingEnabled(bool on) { Switch(enabled, on); }
void SuspendDistanceCulling(bool on) { Switch(suspended, on); }

void SetCullingDistance(NiAVObject* object, float factor, bool always)
{
    const auto functor = NDistCulling::CreateCullingFunctor(0, factor);
    if (!object || !functor)
        return;
    // The old shell goes first, so that a lookup by this name finds the new one.
    object->RemoveExtraData(ShellName());
    object->AddExtraData(new NDistCulling::FunctorShell(functor, always));
}

void ReplaceCullingFunctors(NiAVObject* root, float factor)
{
    const auto functor = NDistCulling::CreateCullingFunctor(0, factor);
    if (!functor)
        return;
    NiForEach(root,
        [&](NiAVObject& object)
        {
            // Only the functor is exchanged, so each shell keeps its always flag, and objects
            // without a shell do not start to take part.
            if (auto* shell = object.GetExtraData<NDistCulling::FunctorShell>(ShellName()))
                shell->functor = functor;
            // The new functor may be of a kind that writes no fade values, so what the old one
            // left is cleared here.
            if (NCullingAlphaExtraData* alpha = FindAlpha(object))
                alpha->SetValue(1);
        });
}

// Reaches only values made as CAlphaValue. Plain ones that came from a stream are not in the list
// and keep theirs.
void ResetCullingAlphas() { CAlphaValue::ResetAll(); }
