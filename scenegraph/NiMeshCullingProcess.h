#pragma once

#include "scenegraph/NiCullingProcess.h" // NiMeshCullingProcess
