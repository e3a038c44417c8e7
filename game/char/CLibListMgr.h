// A pool of data blocks that pass from a producer to a consumer, first in, first out.
#pragma once

#include <cstddef>
#include <cstdint>
#include <mutex>
#include <vector>

class CLibList;

class CObj
{
public:
    explicit CObj(int32_t size) : data(size > 0 ? size_t(size) : 0) {}
    virtual ~CObj() = default;

    void Reset(); // empty, and in no list
    void Unlink() { previous = next = nullptr; }
    void SetData(const void* source, int32_t length); // no more than the size
    int32_t GetData(void* out, int32_t& length) const;
    std::byte* GetDataPtr() { return data.empty() ? nullptr : data.data(); }
    CObj* GetNext() const { return next; }

private:
    friend class CLibList;

    CObj* previous = nullptr;
    CObj* next = nullptr;
    std::vector<std::byte> data;
    int32_t used = 0;
};

class CLibList // owns what it holds
{
public:
    CLibList() = default;
    ~CLibList() { Clear(); }
    CLibList(const CLibList&) = delete;
    CLibList& operator=(const CLibList&) = delete;

    void PushBack(CObj* object);
    CObj* PopFront();
    void Remove(CObj* object); // which is in this list
    void Allocate(int32_t count, int32_t size);
    void Clear();
    CObj* GetHead() const { return head; }
    int32_t GetCount() const { return count; }

private:
    CObj* head = nullptr;
    CObj* tail = nullptr;
    int32_t count = 0;
};

class CLibListMgr
{
public:
    // With recycling, each side takes from the other list when its own is empty.
    explicit CLibListMgr(bool recycle) : recycle(recycle) {}
    virtual ~CLibListMgr() = default;

    void Allocate(int32_t count, int32_t size) { free.Allocate(count, size); }
    CObj* TakeFree();   // the producer fills it; it waits in the queue already
    CObj* TakeQueued(); // the consumer reads it before it is handed out again
    void GiveBack(CObj* object);
    CLibList& GetQueue() { return queue; }
    void Lock() { mutex.lock(); }
    void Unlock() { mutex.unlock(); }

protected:
    CLibList queue, free;

private:
    CObj* Move(CLibList& from, CLibList& other, CLibList& to);

    const bool recycle;
    std::mutex mutex;
};
