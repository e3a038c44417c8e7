/*
 * Stands in for the house craft news with a NOT_BUILT notice.
 */
#include "client/msg/CraftNews.h"
#include "core/NotBuilt.h"

void OnHouseCraftNews(const cltMsg&) { NOT_BUILT("news of what is made in a house"); }
