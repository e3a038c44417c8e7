/*
 * Gives the path finder bodies that do no searching: arguments are ignored, no member is read or
 * changed, and results come straight from NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "game/common/BFPathFinder.h"

void BFPathFinder::SetSize(int32_t, int32_t) { NOT_BUILT("ways on a battlefield"); }

void BFPathFinder::Reset() { NOT_BUILT("ways on a battlefield"); }

// The same NOT_BUILT expression serves as a pointer here, as bool or number in the queries below,
// and as a plain statement in the void methods, so it has to suit all of these uses.
const PathNode* BFPathFinder::Find(
    int32_t, int32_t, int32_t, int32_t, int32_t, int32_t, int32_t, int32_t, int32_t, int32_t, int32_t, int32_t)
{
    return NOT_BUILT("ways on a battlefield");
}

bool BFPathFinder::CanStand(int32_t, int32_t) const { return NOT_BUILT("ways on a battlefield"); }

bool BFPathFinder::CanPass(int32_t, int32_t) const { return NOT_BUILT("ways on a battlefield"); }

int32_t BFPathFinder::Distance(int32_t, int32_t) const { return NOT_BUILT("ways on a battlefield"); }

PathNode* BFPathFinder::Node(int32_t, int32_t) { return NOT_BUILT("ways on a battlefield"); }

void BFPathFinder::Visit(const PathNode&, int32_t, int32_t, int32_t) { NOT_BUILT("ways on a battlefield"); }

void BFPathFinder::Expand(const PathNode&) { NOT_BUILT("ways on a battlefield"); }

void BFPathFinder::Open(PathNode&) { NOT_BUILT("ways on a battlefield"); }

PathNode* BFPathFinder::TakeBest() { return NOT_BUILT("ways on a battlefield"); }
