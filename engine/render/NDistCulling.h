// Lets scenery fade and vanish with the distance. An object that takes part carries a functor, which decides by the
// culling mode of the time it was set. Distances are level ones: height does not count. Render thread.
#pragma once

#include "engine/Forward.h"
#include "scenegraph/NiCullingProcess.h"
#include "scenegraph/NiExtraData.h"

enum CullingMode : int32_t
{
    kCullSmooth = 1,  // fades out from the fade start to the culling distance
    kCullPop = 2,     // vanishes at the culling distance
    kCullIgnore = 3,  // is never shown
    kCullAlways = 4,  // is always shown
    kCullNoAlpha = 5, // the same, and whole
};

class NDistCulling : public NiMeshCullingProcess
{
public:
    class CullingFunctor;
    class FunctorShell;

    // The camera that distances are measured from: that which culls, unless it only looks for another one's shadows.
    explicit NDistCulling(NiVisibleArray* visible, const NiCamera* seenBy = nullptr)
        : NiMeshCullingProcess(visible), seenBy(seenBy)
    {
    }

    void Process(NiAVObject& object) override;
    const NiCamera& GetSeeingCamera() const { return seenBy ? *seenBy : *GetCamera(); }

    // For the whole program, in world units.
    static void SetFadeRange(float start, float end);

    // Mode 0: the current one. Null for unknown modes. A factor stretches the squared distances; below 0 the object
    // always shows, 0 counts as 1.
    static NiPointer<CullingFunctor> CreateCullingFunctor(int32_t mode, float factor);

private:
    const NiCamera* seenBy;
};

class NDistCulling::CullingFunctor : public NiRefObject
{
public:
    virtual bool Test(NiAVObject& object) = 0;
    virtual void OnShown(NiAVObject&, float /*squaredDistance*/) {}
    void Append(NiRenderObject& geometry) { culling->Append(geometry); }

protected:
    friend class NDistCulling;
    NDistCulling* culling = nullptr; // the one that asks
};

// How visible a faded object still is, from 1 to 0. Materials and the alpha accumulator read it as "g_CullingAlpha".
class NCullingAlphaExtraData : public NiExtraData
{
    NI_OBJECT(NCullingAlphaExtraData, NiExtraData);

public:
    explicit NCullingAlphaExtraData(float value = 1) : m_fValue(value) {}

    float GetValue() const { return m_fValue; }
    void SetValue(float value) { m_fValue = value; }
    size_t GetConstant(float (&out)[16]) const override
    {
        out[0] = m_fValue;
        return 1;
    }
    void Stream(NiArchive&) override;

protected:
    float m_fValue;
};

void SetCullingMode(int32_t mode); // what is set already keeps its way until it is replaced
int32_t GetCullingMode();
void SetDistanceCullingEnabled(bool on); // as the player's view range wants it
void SuspendDistanceCulling(bool on);    // in houses nothing is far
// Always: culled also while distance culling is off.
void SetCullingDistance(NiAVObject* object, float factor, bool always);
void ReplaceCullingFunctors(NiAVObject* object, float factor); // on all below that take part
void ResetCullingAlphas();
