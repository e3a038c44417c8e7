// Draws scenes through the platform's graphics device. One a process, used by the main thread alone.
//
//     renderer.SetCamera(&camera);
//     NiMeshCullingProcess culling(&visible);
//     culling.Cull(camera, *scene);
//     renderer.Draw(visible);
#pragma once

#include "scenegraph/NiAccumulator.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiColor.h"
#include "scenegraph/NiLight.h"
#include "scenegraph/NiRenderTargetGroup.h"
#include "scenegraph/NiShaderProgram.h"

#include <array>
#include <mutex>
#include <span>
#include <unordered_map>

class NiDynamicEffectState;
class NiMaterial;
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
    const NiMatrix4& GetProjection() const { return projection; }
    NiPoint3 GetEyePosition() const { return { inverseView.m[3][0], inverseView.m[3][1], inverseView.m[3][2] }; }

    // --- Drawing ---
    NiAccumulator* GetAccumulator() const { return accumulator; }
    void SetAccumulator(NiAccumulator* value) { accumulator = value; } // null: everything is drawn at once, in order
    void Draw(NiVisibleArray& visible);                                // through the accumulator, when there is one
    static constexpr uint32_t kAllSubmeshes = ~0u;
    void DrawMesh(NiMesh& mesh, uint32_t submesh = kAllSubmeshes); // now
    // Now, in this order; neighbours that differ in their places alone go to the card in one piece.
    void DrawInOrder(std::span<NiRenderObject* const> objects);
    // Soon, in an order that brings like things together. What order can show, such as blended geometry, ends the
    // waiting and is drawn at once; so does every change of camera, target or state.
    void DrawSoon(NiRenderObject& object);
    void Flush();
    // While set, all geometry is drawn by these, whatever its own material is; what they cannot draw is left out.
    void SetOverride(NiMaterial* rigid, NiMaterial* skinned);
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
    void SetDepthRange(float nearest, float farthest); // of what is drawn, within 0 to 1
    void SetScissor(const Rect* area);                 // null: off
    void SetClipPlane(const NiPlane* plane);           // in the world: what lies on its negative side is cut; null: off
    void SetLevelBias(int8_t quarters) { levelBias = quarters; } // of the first texture: below 0 it is sharper
    void SetFogFactor(float value) { fogFactor = value; }        // how much of the foggy depth it takes to see nothing

    // --- What the machine can do: the techniques for old cards never run ---
    bool IsDirect3D9() const { return true; } // answers as the described renderer does
    static constexpr uint32_t MakeVersion(uint32_t high, uint32_t low) { return high << 16 | low; }
    uint32_t GetVertexShaderVersion() const { return MakeVersion(3, 0); }
    uint32_t GetPixelShaderVersion() const { return MakeVersion(3, 0); }
    bool IsDeviceLost() const { return false; }
    bool PurgeTexture(NiTexture* texture);

    std::recursive_mutex& GetLock() { return lock; }

private:
    static NiRenderer* current;

    // All that the card is told for one piece of geometry.
    struct Call
    {
        NiShaderProgram* program = nullptr;
        platform::gpu::RenderState state;
        platform::gpu::VertexInput* input = nullptr;
        platform::gpu::Primitive primitive = {};
        bool indexed = false;
        int32_t first = 0, count = 0, baseVertex = 0;
        std::vector<float> vertexRegisters, pixelRegisters;
        size_t textureCount = 0;
        std::array<std::pair<platform::gpu::Texture*, platform::gpu::Sampler>, platform::gpu::kTextureUnits> textures;

        bool operator==(const Call& other) const;
    };

    void UpdateTarget();
    void BindInput(NiMesh& mesh);
    void ReadLights(const NiMesh& mesh);
    void FillRegisters(std::span<const NiShaderConstant> constants, const NiMesh& mesh, std::vector<float>& registers);
    void SendBones(const NiMesh& mesh, uint32_t submesh);
    void SendCall();

    const NiCamera *camera = nullptr, *mainCamera = nullptr;
    NiMatrix4 view, inverseView, projection, viewProjection;
    NiFrustum frustum;
    NiViewport viewport;
    NiPointer<NiAccumulator> accumulator;
    std::vector<NiPointer<NiRenderTargetGroup>> targets;
    NiColorA background = { 0, 0, 0, 1 };
    bool clipping = false;
    int8_t levelBias = 0;
    float depthBias = 0, slopeBias = 0, fogFactor = 1, nearestDepth = 0, farthestDepth = 1;
    std::recursive_mutex lock;

    // For the draw under way: the last call waits for others that differ in place alone.
    Call call, next;
    std::vector<float> places; // of the objects in the call, three rows of four for each
    bool gathering = false;
    std::vector<std::pair<uint64_t, NiRenderObject*>> soon;
    std::unordered_map<const void*, size_t> cameAs; // textures and streams of these, in their order
    uint64_t GetRing(const NiRenderObject& object) const;
    std::vector<const NiLight*> directional, local;
    NiColor ambientLight;
    platform::gpu::StreamBuffer boneRing, placeRing;
    NiPointer<NiMaterial> standardMaterial;
    NiMaterial* overrides[2] = {}; // for rigid and for skinned meshes
};
