// Keeps the terrain around the point of focus loaded. Blocks are grouped into units; the units next to the one with the
// focus are loaded, on a thread of its own while the game goes on, and those more than two units away are let go.
#pragma once

#include "engine/world/GridUnits.h"

#include <atomic>
#include <cstdint>
#include <list>
#include <mutex>
#include <thread>
#include <vector>

class NTerrainBlockLoader
{
public:
    // What loading a block means. The first two may be called on the loader's thread, each block by one thread at a
    // time.
    class Host
    {
    public:
        virtual bool LoadTerrainBlock(int32_t block, bool doodads) = 0;
        virtual bool OpenMapFile() = 0;  // before a batch
        virtual void CloseMapFile() = 0; // after it
        virtual void UnloadTerrainBlock(int32_t block, bool doodads) = 0;
        virtual void OnTerrainBlockReady(int32_t block) = 0; // into the scene
        virtual void OnTerrainBlockRemoved(int32_t block) = 0;
        virtual void SetLoadingTerrain(bool on) = 0; // while there is nothing to see yet

    protected:
        ~Host() = default;
    };

    static constexpr size_t kThreadedUnits = 6; // more at once are loaded in one go, without a thread

    explicit NTerrainBlockLoader(Host& host) : host(host) {}
    ~NTerrainBlockLoader();

    // The terrain as a grid of blocks and how many of them make a unit; (0, 0): there is none.
    void Init(CellKey blocks, CellKey blocksPerUnit);
    // Loads what lies round the block: at once when it is much, or when threads are not wanted.
    void SetFocusBlock(CellKey block);
    void Update(bool threaded); // once a frame
    void LoadAll();             // at once
    void Reset();               // everything goes; waits for the thread

    bool IsLoading() const { return running; }

    // Told when blocks are there, on the loader's thread.
    void AddCallback(void (*callback)());
    void RemoveCallback(void (*callback)()); // one registration

private:
    struct Unit
    {
        std::vector<int32_t> blocks, loaded;
    };

    Unit* GetUnit(CellKey unit);
    bool IsNear(const Unit& unit, int32_t distance) const;
    void Load(Unit& unit);
    void Attach(Unit& unit);
    void Unload(Unit& unit);
    void FinishBatch();

    Host& host;
    CellKey unitCounts{ 0, 0 }, blocksPerUnit{ 1, 1 };
    std::vector<Unit> units; // row by row
    CellKey focus{ -1, -1 }, planned{ -1, -1 };
    std::vector<Unit*> active, batch;

    bool running = false; // a thread owns the batch
    std::atomic<bool> done = false;
    std::thread thread;
    std::list<void (*)()> callbacks;
    std::mutex callbackLock;
};

void SetTerrainBackgroundLoading(bool on);
