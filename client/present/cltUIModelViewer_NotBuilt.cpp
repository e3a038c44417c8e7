/*
 * Attaching a view effect ignores its arguments and returns NOT_BUILT's result.
 */
#include "client/present/cltUIModelViewer.h"
#include "core/NotBuilt.h"

bool cltUIModelViewer::AttachViewEffect(int32_t, int32_t, float, int32_t, int32_t)
{
    return NOT_BUILT("effects on figures in dialogs");
}
