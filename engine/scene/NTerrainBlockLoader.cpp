/*
 * Moves a window of loaded units over the terrain. SetFocusBlock only notes the wanted unit;
 * Update compares it with the planned one, unloads what is far, gathers what is near into a batch
 * and loads that directly or on a thread. FinishBatch then hands the blocks to the host on the
 * caller's thread. While running is set the batch belongs to the thread, and done tells Update
 * that it may be taken back.
 */
#include "engine/scene/NTerrainBlockLoader.h"

#include <cstdlib>

static std::atomic<bool> loadsInBackground = true;

void SetTerrainBackgroundLoading(bool on) { loadsInBackground = on; }

NTerrainBlockLoader::~NTerrainBlockLoader()
{
    // Destroying a std::thread that is still joinable ends the program.
    if (thread.joinable())
        thread.join();
}

void NTerrainBlockLoader::Init(CellKey blocks, CellKey newBlocksPerUnit)
{
    // Must come before the units change, since active and batch point into them.
    Reset();
    blocksPerUnit = newBlocksPerUnit;
    // Rounded up: 10 blocks at 4 to a unit give 3 units, the last with only 2 blocks.
    unitCounts = { (blocks.x + blocksPerUnit.x - 1) / blocksPerUnit.x,
        (blocks.y + blocksPerUnit.y - 1) / blocksPerUnit.y };
    units.assign(size_t(unitCounts.x) * size_t(unitCounts.y), {});
    for (int32_t y = 0; y < blocks.y; y++)
        for (int32_t x = 0; x < blocks.x; x++)
            GetUnit({ x / blocksPerUnit.x, y / blocksPerUnit.y })->blocks.push_back(y * blocks.x + x);
}

NTerrainBlockLoader::Unit* NTerrainBlockLoader::GetUnit(CellKey unit)
{
    return unit.x < 0 || unit.y < 0 || unit.x >= unitCounts.x || unit.y >= unitCounts.y
               ? nullptr
               : &units[size_t(unit.y * unitCounts.x + unit.x)];
}

void NTerrainBlockLoader::SetFocusBlock(CellKey block)
{
    if (units.empty())
        return;
    const CellKey unit(block.x / blocksPerUnit.x, block.y / blocksPerUnit.y);
    if (GetUnit(unit))
        focus = unit;
    else if (planned.x < 0) // begin somewhere, or there would never be a ground to return to
        focus = { std::clamp<int32_t>(unit.x, 0, unitCounts.x - 1), std::clamp<int32_t>(unit.y, 0, unitCounts.y - 1) };
}

bool NTerrainBlockLoader::IsNear(const Unit& unit, int32_t distance) const
{
    // The index comes from the address, so the unit has to be the element in units and not a copy.
    // With 3 units across, index 7 is column 1, row 2.
    const int32_t index = int32_t(&unit - units.data());
    return std::abs(index % unitCounts.x - planned.x) <= distance &&
           std::abs(index / unitCounts.x - planned.y) <= distance;
}

void NTerrainBlockLoader::Load(Unit& unit)
{
    // Only blocks that did load are noted, so Attach and Unload pass over the others.
    for (int32_t block : unit.blocks)
        if (host.LoadTerrainBlock(block, true))
            unit.loaded.push_back(block);
}

void NTerrainBlockLoader::Attach(Unit& unit)
{
    for (int32_t block : unit.loaded)
        host.OnTerrainBlockReady(block);
}

void NTerrainBlockLoader::Unload(Unit& unit)
{
    for (int32_t block : unit.loaded)
    {
        host.UnloadTerrainBlock(block, true);
        host.OnTerrainBlockRemoved(block);
    }
    unit.loaded.clear();
}

void NTerrainBlockLoader::Update(bool threaded)
{
    // A new focus waits until the running batch is finished, and is then taken up by a later call.
    if (running)
    {
        if (done)
            FinishBatch();
        return;
    }
    if (focus == planned)
        return;
    planned = focus;

    // Units are loaded at distance 1 but kept up to 2, so going back and forth over a border does
    // not load the same ones again and again.
    std::erase_if(active,
        [&](Unit* unit)
        {
            if (IsNear(*unit, 2))
                return false;
            Unload(*unit);
            return true;
        });
    for (Unit& unit : units)
        if (IsNear(unit, 1) && std::find(active.begin(), active.end(), &unit) == active.end())
            batch.push_back(&unit);
    if (batch.empty() || !host.OpenMapFile())
    {
        batch.clear(); // they are asked for again with the next change
        host.SetLoadingTerrain(false);
        return;
    }
    active.insert(active.end(), batch.begin(), batch.end());

    // A first load away from the edges brings 9 units and is done at once; one step sideways
    // brings at most 3, a diagonal one at most 5.
    if (!threaded || !loadsInBackground || batch.size() > kThreadedUnits)
    {
        host.SetLoadingTerrain(true);
        for (Unit* unit : batch)
            Load(*unit);
        FinishBatch();
        return;
    }
    // Both flags are set before the thread starts, or its done could be overwritten.
    running = true;
    done = false;
    thread = std::thread(
        [this]
        {
            for (Unit* unit : batch)
                Load(*unit);
            done = true;
            // The lock is held during the calls, so a callback must not add or remove callbacks
            // itself.
            const std::lock_guard guard(callbackLock);
            for (const auto callback : callbacks)
                callback();
        });
}

void NTerrainBlockLoader::FinishBatch()
{
    // The thread may still be in its callbacks after done; the join waits for them, so attaching
    // comes afterwards.
    if (thread.joinable())
        thread.join();
    for (Unit* unit : batch)
        Attach(*unit);
    batch.clear();
    running = false;
    host.CloseMapFile();
    host.SetLoadingTerrain(false);
}

void NTerrainBlockLoader::LoadAll()
{
    if (units.empty() || !host.OpenMapFile())
        return;
    // The planned unit stays as it is, so the next change of focus lets the far units go again.
    for (Unit& unit : units)
        if (unit.loaded.empty())
        {
            Load(unit);
            batch.push_back(&unit);
            active.push_back(&unit);
        }
    FinishBatch();
}

void NTerrainBlockLoader::Reset()
{
    // The thread's blocks are attached first, so that the loop below can unload them like the
    // others.
    if (running)
        FinishBatch();
    for (Unit* unit : active)
        Unload(*unit);
    active.clear();
    units.clear();
    unitCounts = { 0, 0 };
    // Equal values keep Update idle until a focus is set.
    focus = planned = { -1, -1 };
}

void NTerrainBlockLoader::AddCallback(void (*callback)())
{
    const std::lock_guard guard(callbackLock);
    callbacks.push_back(callback);
}

void NTerrainBlockLoader::RemoveCallback(void (*callback)())
{
    const std::lock_guard guard(callbackLock);
    const auto found = std::find(callbacks.begin(), callbacks.end(), callback);
    if (found != callbacks.end())
        callbacks.erase(found);
}
