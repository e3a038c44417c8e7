/*
 * Routes the title bit operations to NOT_BUILT. The inline testers and setters in the header go
 * through Test and Set, so they end here too, while Reset does not.
 */
#include "game/char/cltTitleInfo.h"

#include "core/NotBuilt.h"

void cltTitleInfo::ClearTitles() { NOT_BUILT("clear titles"); }
int32_t cltTitleInfo::SetFavorite(int32_t, bool, uint32_t&) { return NOT_BUILT("set favorite"); }
int32_t cltTitleInfo::CountFavorites() const { return NOT_BUILT("count favorites"); }
std::vector<int32_t> cltTitleInfo::ListFavorites() const { return NOT_BUILT("list favorites"); }
bool cltTitleInfo::Test(const Bits&, int32_t) { return NOT_BUILT("test"); }
bool cltTitleInfo::Set(Bits&, int32_t, bool) { return NOT_BUILT("set"); }
