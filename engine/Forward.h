// Classes of the scene engine that the facades of this room hand about.
#pragma once

class NiActorManager;
class NiAVObject;
class NiCamera;
struct NiColor;
struct NiColorA;
class NiCullingProcess;
class NiIntegerExtraData;
class NiLight;
class NiMaterial;
struct NiMatrix3;
class NiMesh;
class NiMeshUpdateProcess;
class NiNode;
class NiObject;
class NiPick;
struct NiPoint2;
struct NiPoint3;
class NiRenderer;
class NiTexture;
struct NiTransform;
class NiVisibleArray;
