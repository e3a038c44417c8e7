/*
 * Moves data blocks between two linked lists, so that a fixed stock of them serves a producer and
 * a consumer. Allocate fills the free list; TakeFree moves a block from there to the queue and
 * TakeQueued moves it back, each giving out the pointer while the block is already in its new
 * list. The lists link through the blocks themselves, so a block can be in one list at a time.
 */
#include "game/char/CLibListMgr.h"

#include <algorithm>
#include <cstring>

void CObj::Reset()
{
    Unlink();
    std::fill_n(data.begin(), used, std::byte(0));
    used = 0;
}

void CObj::SetData(const void* source, int32_t length)
{
    used = std::clamp(length, 0, int32_t(data.size()));
    if (used > 0)
        std::memcpy(data.data(), source, size_t(used));
}

int32_t CObj::GetData(void* out, int32_t& length) const
{
    // The buffer needs room for the used bytes; with none used it is not touched and the length
    // becomes 0.
    if (used > 0)
        std::memcpy(out, data.data(), size_t(used));
    return length = used;
}

void CLibList::PushBack(CObj* object)
{
    // This clears only the object's own links, not its neighbours', so it must be in no list when
    // it comes here.
    object->Unlink();
    object->previous = tail;
    (tail ? tail->next : head) = object;
    tail = object;
    count++;
}

CObj* CLibList::PopFront()
{
    CObj* const object = head;
    if (object)
        Remove(object);
    return object;
}

void CLibList::Remove(CObj* object)
{
    (object->previous ? object->previous->next : head) = object->next;
    (object->next ? object->next->previous : tail) = object->previous;
    count--;
    object->Unlink();
}

void CLibList::Allocate(int32_t objects, int32_t size)
{
    for (int32_t i = 0; i < objects; i++)
        PushBack(new CObj(size));
}

void CLibList::Clear()
{
    while (CObj* object = PopFront())
        delete object;
}

CObj* CLibListMgr::Move(CLibList& from, CLibList& other, CLibList& to)
{
    // One lock spans taking out and putting in, so no other Move comes between.
    const std::lock_guard lock(mutex);
    CObj* object = from.PopFront();
    if (!object && recycle)
        object = other.PopFront();
    if (object)
        to.PushBack(object);
    return object;
}

CObj* CLibListMgr::TakeFree() { return Move(free, queue, queue); }

CObj* CLibListMgr::TakeQueued() { return Move(queue, free, free); }

void CLibListMgr::GiveBack(CObj* object)
{
    const std::lock_guard lock(mutex);
    free.PushBack(object);
}
