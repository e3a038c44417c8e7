// Draws scenes through the platform's graphics device. One a process, used by the main thread alone.
//
//     renderer.SetCamera(&camera);
//     NiMeshCullingProcess culling(&visible);
//     culling.Cull(camera, *scene);
//     renderer.Draw(visible);
#pragma once

#include <mutex>

#include "scenegraph/NiAccumulator.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiColor.h"
#include "scenegraph/NiLight.h"
#include "scenegraph/NiRenderTargetGroup.h"
#include "scenegraph/NiShaderProgram.h"

class NiDynamicEffectState;
class NiMesh;

class NiRenderer
{
public:
    NiRenderer(); // the device must run
    ~NiRenderer();
    NiRenderer(const NiRenderer&) = delete;
    NiRenderer& operator=(const NiRenderer&) = delete;

    static NiRenderer* GetRenderer() { return current; } // null before there is one

    // --- Camera ---
    void SetCamera(const NiCamera* camera);              // its values as they are now
    void SetScreenCamera();                              // x and y from 0 to 1, from the top left of the target
    const NiCamera* GetCamera() const { return camera; } // null with the screen camera
    void SetMainCamera(const NiCamera* value) { mainCamera = value; } // the frame's own, whatever pass is drawing
    const NiCamera* GetMainCamera() const { return mainCamera ? mainCamera : camera; }
    const NiMatrix4& GetView() const { return view; }
    const NiMatrix4& GetInverseView() const { return inverseView; }
    const NiMatrix4& GetProjection() const { return projection; }
    NiPoint3 GetEyePosition() const { return { inverseView.m[3][0], inverseView.m[3][1], inverseView.m[3][2] }; }

    // --- Drawing ---
    NiAccumulator* GetAccumulator() const { return accumulator; }
    void SetAccumulator(NiAccumulator* value) { accumulator = value; } // null: everything is drawn at once, in order
    void Draw(NiVisibleArray& visible);                                // through the accumulator, when there is one
    void DrawMesh(NiMesh& mesh);                                       // now
    static void CullAndDraw(
        const NiCamera& camera, NiAVObject& scene, NiCullingProcess& culling, NiVisibleArray& visible);

    // --- Targets: groups nest; an ended one gives back to the one before ---
    enum ClearMode : uint32_t
    {
        kClearNone = 0,
        kClearColor = 1,
        kClearDepth = 2,
        kClearStencil = 4,
        kClearAll = 7,
    };
    void BeginTarget(NiRenderTargetGroup* group, uint32_t clear = kClearAll); // null: the window's
    void EndTarget();
    bool IsInsideTarget() const { return !targets.empty(); }
    NiRenderTargetGroup* GetCurrentTarget() const; // null: the window's
    Size GetTargetSize() const;                    // of the current one
    Size GetDefaultTargetSize() const;
    void Clear(uint32_t clear);
    const NiColorA& GetBackgroundColor() const { return background; }
    void SetBackgroundColor(const NiColorA& value) { background = value; }
    platform::Image Capture() const; // of the window's picture

    // --- State for the draws that follow ---
    void SetDepthBias(float bias, float slope = 0);
    void SetScissor(const Rect* area);       // null: off
    void SetClipPlane(const NiPlane* plane); // in the world: what lies on its negative side is cut; null: off
    float GetFogFactor() const { return fogFactor; }
    void SetFogFactor(float value) { fogFactor = value; } // how much of the foggy depth it takes to see nothing

    // --- What the machine can do: the techniques for old cards never run ---
    bool IsDirect3D9() const { return true; } // answers as the described renderer does
    const char* GetPlatformName() const { return "DX9"; }
    static constexpr uint32_t MakeVersion(uint32_t high, uint32_t low) { return high << 16 | low; }
    uint32_t GetVertexShaderVersion() const { return MakeVersion(3, 0); }
    uint32_t GetPixelShaderVersion() const { return MakeVersion(3, 0); }
    bool SupportsTextureFormat(platform::PixelFormat format) const;
    bool IsDeviceLost() const { return false; }
    bool PurgeTexture(NiTexture* texture);

    std::recursive_mutex& GetLock() { return lock; }

    struct Counters
    {
        uint32_t draws = 0, triangles = 0, programChanges = 0;
    };
    const Counters& GetCounters() const { return counters; }
    void ResetCounters() { counters = {}; }

private:
    static NiRenderer* current;

    void UpdateTarget();
    void BindInput(NiMesh& mesh);
    void SendConstants(NiShaderProgram& program, NiShaderProgram::Variant& variant, const NiMesh& mesh);
    void FillRegisters(std::span<const NiShaderConstant> constants, const NiMesh& mesh);
    void SendBones(const NiMesh& mesh, uint32_t submesh);

    const NiCamera *camera = nullptr, *mainCamera = nullptr;
    NiMatrix4 view, inverseView, projection, viewProjection;
    NiFrustum frustum;
    NiViewport viewport;
    NiPointer<NiAccumulator> accumulator;
    std::vector<NiPointer<NiRenderTargetGroup>> targets;
    NiColorA background = { 0, 0, 0, 1 };
    NiPlane clipPlane;
    bool clipping = false;
    float depthBias = 0, slopeBias = 0, fogFactor = 1;
    Counters counters;
    std::recursive_mutex lock;

    // For the draw under way.
    std::vector<float> registers, boneRows;
    std::vector<const NiLight*> directional, local;
    NiColor ambientLight;
    const NiDynamicEffectState* litBy = nullptr;
    platform::gpu::StreamBuffer bones;
};
