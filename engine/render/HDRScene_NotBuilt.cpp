/*
 * Answers HDRScene::SetEnabled with NOT_BUILT and ignores the flag.
 */
#include "core/NotBuilt.h"
#include "engine/render/HDRScene.h"

void HDRScene::SetEnabled(bool) { NOT_BUILT("HDRScene::SetEnabled"); }
