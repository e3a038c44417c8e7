/*
 * Looks up which thing turns which class into which kind, and sends the server the request for it.
 * RequestClassChange uses only the target kind; the class and grade in the row are for its caller
 * to compare.
 */
#include "game/char/ClassChange.h"

#include "core/Random.h"
#include "game/char/KindIndexHash.h"
#include "game/char/PickedMember.h"
#include "game/cltClient.h"
#include "net/cltMsg.h"
#include "net/records/Mercenaries.h"

#include <algorithm>
#include <iterator>

const ClassChange* FindClassChange(int32_t useKind)
{
    static constexpr ClassChange changes[] = { { 85, u"CLS_AXEMAN", u"KIND_VIKINGC5", 4 },
        { 86, u"CLS_ARCHER", u"KIND_ARCHERC5", 4 }, { 385, u"CLS1_ARTHUR", u"KIND_WHITEARTHUR1", 6 },
        { 386, u"CLS1_ARTHUR", u"KIND_BLACKARTHUR1", 6 } };
    const auto found = std::ranges::find(changes, useKind, &ClassChange::useKind);
    return found == std::end(changes) ? nullptr : found;
}

void RequestClassChange(const ClassChange& change, const PickedMember& whom)
{
    PromoteRequest request{ .place = whom, .kind = KindIndexHash::FindIndex(change.to) };
    // Four draws are joined at bits 45, 30, 15 and 0. The upper two are widened first, because
    // such shifts do not fit a 32-bit integer.
    request.items = int64_t(Random()) << 45 | int64_t(Random()) << 30 | Random() << 15 | Random();
    pclClient->SendMsg(cltMsg(PromoteRequest::kType, request));
}
