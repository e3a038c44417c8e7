// What one use of a magic shows in a running battle: it turns the camera, throws bullets, raises smoke, summons figures
// and tells when the hit has landed. CMagicMgr makes it, steps it once a frame and lets it go when it has finished.
#pragma once

#include "core/WhoIds.h"
#include "game/battle/MagicStartInfo.h"

#include <memory>

class CMagicMgr;
struct NiPoint3;

class CMagicBaseObj
{
public:
    CMagicBaseObj(CMagicMgr& owner, const MagicStartInfo& start, bool placeOnly)
        : owner(owner), info(start), placeOnly(placeOnly)
    {
    }
    virtual ~CMagicBaseObj();
    CMagicBaseObj(const CMagicBaseObj&) = delete;
    CMagicBaseObj& operator=(const CMagicBaseObj&) = delete;

    void SetCamera(FigureId newCaster, FigureId newTarget, int32_t newCamera) // above 0: it follows the magic
    {
        caster = newCaster;
        target = newTarget;
        camera = newCamera;
    }
    virtual void Start() {}
    virtual bool Action() { return true; } // true: it has finished

protected:
    bool FindTarget(NiPoint3& position) const; // a figure, or its place

    CMagicMgr& owner;
    MagicStartInfo info;
    bool placeOnly;
    int32_t step = 0;
    FigureId caster, target;
    int32_t camera = 0;
};

// Null for a type without an object.
std::unique_ptr<CMagicBaseObj> MakeMagicObject(
    int32_t type, CMagicMgr& owner, const MagicStartInfo& start, bool placeOnly);
