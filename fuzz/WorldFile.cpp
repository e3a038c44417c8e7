/*
 * Passes one input to the reader that its first byte chooses by the remainder of a division by
 * three. For 0 sequence facts are read from memory; for 1 doodads and for 2 a map are read from a
 * file in the test folder. A first byte of 7 thus leads to the doodads.
 */
#include "engine/world/N3DCAnimDataFile.h"
#include "engine/world/NDoodadFile.h"
#include "engine/world/NMapFile.h"
#include "fuzz/FuzzTarget.h"
#include "tests/TestFolder.h"

#include <algorithm>
#include <fstream>

// Maps, doodads and facts of sequences come with the game data and by the patcher. The first byte chooses the format.
FUZZ_TARGET(WorldFile)
{
    if (data.empty())
        return;
    const std::string bytes(data.begin() + 1, data.end()); // its end is guarded
    if (data[0] % 3 == 0)
    {
        N3DCAnimDataFile file;
        std::string error;
        if (file.Read(bytes, error))
            file.GetSequences("HERO");
        return;
    }

    static TestFolder folder;
    std::ofstream(folder.installed / "World.bin", std::ios::binary).write(bytes.data(), std::streamsize(bytes.size()));
    if (data[0] % 3 == 1)
    {
        NDoodadFile file;
        std::vector<DoodadDesc> records;
        // The file is loaded anew before each block. The range includes the block count itself, so
        // with 3 blocks index 3 is tried too; the cap of 50 bounds the run when a header claims
        // far more.
        for (int32_t block = 0; file.Load("World.bin") && block <= std::min(file.GetBlockCount(), 50); block++)
            file.ReadRecords(block, records);
        return;
    }
    NMapFile map;
    if (!map.Open("World.bin") || !map.Reopen())
        return;
    map.GetWholeMapModelName();
    // Widened before multiplying, so that large sizes from the file do not overflow int32_t.
    const size_t cells = size_t(map.GetCellsPerBlock().x) * size_t(map.GetCellsPerBlock().y);
    for (int32_t block = 0; block < std::min(map.GetBlockCount(), 4); block++)
        if (map.SelectBlock(block))
            for (int32_t section = 0; section < kMapSectionCount; section++)
                map.ReadBlockArray<float>(section, cells);
}
