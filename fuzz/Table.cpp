/*
 * Writes all but the first byte of the input to one table file and reads it in three ways: by
 * rows, by sections and by text id. The first byte goes into the load options of the last two.
 * What is read is dropped, as only the reading itself is tested.
 */
#include "base/NTextManager.h"
#include "base/NationPath.h"
#include "base/ReadTable.h"
#include "fuzz/FuzzTarget.h"
#include "tests/TestFolder.h"

#include <fstream>

// Tables and texts come with the game data and by the patcher.
FUZZ_TARGET(Table)
{
    static TestFolder folder;
    static const auto file = folder.installed / "LANG" / "T.VNA";
    if (data.empty())
        return;
    std::filesystem::create_directory(file.parent_path());
    // The temporary stream is closed at the end of this statement, so the file is complete before
    // a loader opens it.
    std::ofstream(file, std::ios::binary).write(reinterpret_cast<const char*>(data.data() + 1), data.size() - 1);

    int32_t number, three[3];
    int64_t large;
    double real;
    bool truth;
    HexCell hex;
    // Room for five characters only, so that longer cells try the limit of both fixed buffers.
    char narrow[5];
    char16_t wide[5];
    std::string narrowText;
    std::u16string wideText;
    std::u16string_view view;
    const auto read = [&](auto& reader) {
        return reader.ReadRow(
            number, narrow, wide, view, real, truth, hex, kSkipCell, three, large, narrowText, wideText);
    };

    NDataLoader loader;
    if (loader.LoadFileForNation(u"LANG/T.NDT", u"eng"))
    {
        while (read(loader))
            ;
        loader.FindHeaderColumn(u"a");
        loader.RestoreEnd();
        loader.ExpectLine(u"<a");
        loader.FindLine(u"[");
        read(loader);
    }

    NDataReader reader;
    if (reader.Load(u"LANG/T.VNA", data[0]))
        for (const auto* section : { u"A", u"" })
        {
            reader.CountRows(section, u"a");
            for (reader.FindSection(section, u"a"); !reader.IsEnd(); reader.NextLine())
            {
                read(reader);
                reader.GetRowColumns();
            }
        }

    NTextManager texts;
    // The remainder gives 0 to 3: a first byte of 7 passes 3.
    texts.Load(u"LANG/T.VNA", data[0] % 4);
    texts.GetTextOrEmpty(u"1");
}
