// Sends what the item slots have asked for, one request a frame.
#include "base/NProfiler.h"
#include "base/ShowMessageBoxF.h"
#include "dialogs/item/CFItemNum.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/DropItemRecord.h"
#include "game/item/UseItemRecord.h"
#include "net/GameRequest.h"
#include "net/cltMsg.h"
#include "net/records/ItemMove.h"
#include "net/records/Repository.h"
#include "present/cltItemRequestQueue.h"
#include "present/cltItemSlotController.h"
#include "present/managers/CutSceneManager.h"
#include "present/managers/LiteCutSceneManager.h"

#include <algorithm>

namespace
{
    // Body that AskSmall sends for four kinds of request: making in the bag, opening a sealed
    // item, changing a state and dropping from the storage. What value means depends on the
    // message type.
    struct SmallItemRequest
    {
        BagPlace16 position;
        SquadPlace8 place;
        // Named and set to zero so that this byte goes out with a known content instead of as
        // padding.
        uint8_t unused3 = 0;
        int32_t value = 0;
    };
    // The struct is sent as it lies in memory, so its size is part of the message. A field added
    // or widened stops the build here.
    static_assert(sizeof(SmallItemRequest) == 8);

    // Serves moves and exchanges alike, since only the message type tells them apart. Without a
    // thing in the request, or without the dialog, the record goes out at once. Otherwise the
    // number dialog receives the record and the type, and nothing is sent or noted here.
    void Move(const ItemRequest& request, uint16_t type)
    {
        // Indexed by GetKind(), so the rows must keep the order of the place kinds: carried, quick
        // bar, extra bag, storage. A new kind of place needs a row of its own.
        constexpr struct
        {
            uint8_t from, within, into;
        } kinds[] = { { kWithinCarried, kWithinCarried, kWithinCarried },
            { kFromQuickBar, kWithinQuickBar, kIntoQuickBar }, { kFromExtraBag, kWithinExtraBag, kIntoExtraBag },
            { kFromStorage, kWithinStorage, kIntoStorage } };
        const auto& source = kinds[request.from.GetKind()];
        const auto goes = [&](ItemLocation::PlaceKind from, ItemLocation::PlaceKind to)
        { return request.from.IsIn(from) && request.to.IsIn(to); };
        // The tests for moveKind run from the special to the general. The two direct ways between
        // extra bag and quick bar come first, because the later tests would give them a plain
        // kind. Carried to storage reaches the fourth test and gives kIntoStorage; storage to
        // carried falls through to the last and gives kFromStorage.
        const ItemMoveInfo move{ .sourceSlot = request.from.position,
            .sourceMember = request.from.place,
            .targetSlot = request.to.position,
            .targetMember = request.to.place,
            .count = request.item.count,
            .moveKind = goes(ItemLocation::ExtraBag, ItemLocation::QuickBar)   ? uint8_t(kFromExtraBagIntoQuickBar)
                        : goes(ItemLocation::QuickBar, ItemLocation::ExtraBag) ? uint8_t(kFromQuickBarIntoExtraBag)
                        : request.from.GetKind() == request.to.GetKind()       ? source.within
                        : request.from.IsIn(ItemLocation::Carried)             ? kinds[request.to.GetKind()].into
                                                                               : source.from,
            .unique = uint16_t(request.item.unique),
            .value16 = request.item.aux,
            .serial = request.item.serial,
            .variant = uint16_t(request.item.variant),
            .period = request.item.period.hours };
        auto* const counter = request.thing ? pclClient->GetOrOpenDialog<CFItemNum>() : nullptr;
        if (!counter)
        {
            pclClient->SendMsg(cltMsg(type, move));
            // Noted only when really handed to SendMsg, so that AreThingsMoving can watch the
            // target place for the arrival.
            pclClient->GetItemRequests().NoteMove(request);
        }
        else
        {
            counter->SetItem(move, type, request.thing);
            counter->Show();
        }
    }

    void Use(const ItemRequest& request, uint16_t type)
    {
        // Read before UseItem runs, so that the cut scenes get the number whatever the use leaves
        // in the slot.
        const int32_t unique = request.thing.GetUnique();
        // The request has waited in the queue, and the slot may have been emptied meanwhile.
        if (!request.thing.IsThere())
            return;
        // When UseItem returns true no message is sent from here. The cut scenes below are told in
        // both cases.
        if (!pclClient->GetItemManager().UseItem(request.thing, request.whom))
            pclClient->SendMsg(cltMsg(type, MakeUse(request.thing, request.whom)));
        pclClient->GetCutScenes().OnUseItem(unique);
        pclClient->GetLiteCutScenes().OnUseItem(unique);
    }

    void Drop(const ItemRequest& request, uint16_t type)
    {
        // The item is copied from the slot as it is now, not as it was when the drop was asked
        // for; an empty slot sends nothing.
        if (const cltItem item = request.thing.GetEntry().item; !item.IsEmpty())
            pclClient->SendMsg(cltMsg(type, DropItemRecord{ request.thing.GetLocation(int64_t(item.serial)), item }));
    }

    void AskSmall(const ItemRequest& request, uint16_t type)
    {
        pclClient->SendMsg(cltMsg(type,
            SmallItemRequest{ .position = request.thing, .place = request.thing.GetOwner(), .value = request.value }));
    }

    void SortStorage(const ItemRequest& request, uint16_t type)
    {
        pclClient->SendMsg(cltMsg(type, RepositorySort{ .page = request.value }));
    }

    constexpr uint16_t kRepositoryDrop = 4737;

    // ItemOperation looks a request up here by kind. Some kinds share a message type, such as the
    // ways into and out of the extra bag; Move then tells them apart by moveKind in the record. A
    // kind without a row ends in the message box.
    constexpr struct
    {
        int16_t kind;
        uint16_t type;
        void (*send)(const ItemRequest& request, uint16_t type);
    } kRequests[] = {
        { ItemRequest::kMove, GAMEMSG_REQUEST_ITEMMOVE, Move },
        { ItemRequest::kExchange, GAMEMSG_REQUEST_ITEMCHANGE, Move },
        { ItemRequest::kUse, GAMEMSG_REQUEST_USEITEM, Use },
        { ItemRequest::kDrop, GAMEMSG_REQUEST_INVDROP, Drop },
        { ItemRequest::kMakeInBag, GAMEMSG_REQUEST_MAKEITEMINV, AskSmall },
        { ItemRequest::kOpenSealed, GAMEMSG_REQUEST_OPENSEALEDITEM, AskSmall },
        { ItemRequest::kChangeState, GAMEMSG_REQUEST_CHANGEITEMSTATE, AskSmall },
        { ItemRequest::kSortStorage, GAMEMSG_REQUEST_TGAMEMSG, SortStorage },
        { ItemRequest::kQuickMove, GAMEMSG_REQUEST_QUICKITEMMOVE, Move },
        { ItemRequest::kQuickExchange, GAMEMSG_REQUEST_QUICKITEMCHANGE, Move },
        { ItemRequest::kQuickUse, GAMEMSG_REQUEST_QUICKITEMUSE, Use },
        { ItemRequest::kQuickDrop, GAMEMSG_REQUEST_QUICKITEMDROP, Drop },
        { ItemRequest::kIntoExtraBag, GAMEMSG_REQUEST_EXTRAITEMMOVE, Move },
        { ItemRequest::kOutOfExtraBag, GAMEMSG_REQUEST_EXTRAITEMMOVE, Move },
        { ItemRequest::kExtraExchange, GAMEMSG_REQUEST_EXTRAITEMCHANGE, Move },
        { ItemRequest::kExtraUse, GAMEMSG_REQUEST_EXTRAITEMUSE, Use },
        { ItemRequest::kExtraDrop, GAMEMSG_REQUEST_EXTRAITEMDROP, Drop },
        { ItemRequest::kStorageMove, GAMEMSG_REQUEST_PERSONREPOSITORY_MOVEITEM, Move },
        { ItemRequest::kStorageExchange, GAMEMSG_REQUEST_PERSONREPOSITORY_MOVEITEM, Move },
        { ItemRequest::kStorageDrop, kRepositoryDrop, AskSmall },
    };
}

void cltItemRequestQueue::NoteMove(const ItemRequest& move)
{
    AreThingsMoving(); // forgets those that have arrived
    // The time stamp lets AreThingsMoving give the entry up when the item does not arrive.
    sent.push_back({ move.to, move.item, pclClient->GetClock() });
}

// Not a pure question: it first drops the entries that are settled or too old, then tells whether
// one is left.
bool cltItemRequestQueue::AreThingsMoving()
{
    constexpr uint32_t longest = 3'000; // some are refused without a word
    std::erase_if(sent,
        [](const SentMove& move)
        {
            const cltItem* const there = cltItemSlotController::FindItem(move.to);
            // The same kind of item must lie in the target place. The serial must match too,
            // except for an item without grade: one with serial 7 that joins a stack with serial 3
            // shows up under 3.
            const bool hasArrived = there && there->unique == move.item.unique &&
                                    (there->serial == move.item.serial || there->IsWithoutGrade()); // or joined a stack
            // The unsigned difference stays right when the clock wraps. At 3000 ms the move is
            // still awaited, at 3001 it is forgotten.
            return hasArrived || pclClient->GetClock() - move.since > longest;
        });
    return !sent.empty();
}

void cltClient::ItemOperation()
{
    PROFILE("cltClient::ItemOperation");
    ItemRequest request;
    // Pop comes first, so a request taken while the own character or person is missing is dropped,
    // not kept for a later frame.
    if (!GetItemRequests().Pop(&request) || !FindOwnChar() || !FindOwnPerson())
        return;
    const auto* const found = std::ranges::find(kRequests, request.kind, [](const auto& entry) { return entry.kind; });
    if (found != std::end(kRequests))
        found->send(request, found->type);
    else
        ShowMessageBoxF(u"fds8y", u"fd9j:%d", request.kind);
}
