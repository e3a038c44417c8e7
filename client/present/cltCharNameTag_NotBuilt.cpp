/*
 * The name tag's four members each pass NOT_BUILT a label and touch neither character nor mount.
 */
#include "client/present/cltCharNameTag.h"

#include "core/NotBuilt.h"

void cltCharNameTag::Build(const char16_t*, Char3DKey, cltCharClient*) { NOT_BUILT("build"); }

void cltCharNameTag::Update() { NOT_BUILT("update"); }

void cltCharNameTag::SetVisible(bool) { NOT_BUILT("set visible"); }

void cltCharNameTag::Release(NiNode*) { NOT_BUILT("release"); }
