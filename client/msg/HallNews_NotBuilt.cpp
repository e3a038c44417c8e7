/*
 * OnHallNews ignores its message and only invokes NOT_BUILT with a description.
 */
#include "client/msg/HallNews.h"
#include "core/NotBuilt.h"

void OnHallNews(const cltMsg&) { NOT_BUILT("news of the mercenaries' halls, and of crafting in a house"); }
