#include "game/world/cltVillageStructureSet.h"

#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "base/Strings.h"
#include "core/Case.h"
#include "game/common/Texts.h"
#include "game/world/ToolText.h"

#include <algorithm>
#include <array>

static std::array<std::u16string, 4> TakeWords(std::u16string_view line)
{
    std::array<std::u16string, 4> words;
    size_t found = 0;
    for (const std::u16string_view word : Split(line, u" \t"))
        if (!word.empty() && found < words.size())
            words[found++] = word;
    return words;
}

static int32_t FindRank(std::u16string_view keyword)
{
    static constexpr struct
    {
        std::u16string_view keyword;
        int32_t rank;
    } ranks[] = { { u"RANKTYPE_CITYHALL", 1 }, { u"RANKTYPE_BANK", 2 }, { u"RANKTYPE_MARKET", 4 },
        { u"RANKTYPE_FIGHT", 8 }, { u"RANKTYPE_GUILD", 15 }, { u"RANKTYPE_HOSPITAL", 22 },
        { u"RANKTYPE_WARPSTATION", 26 }, { u"RANKTYPE_TRAININGSCHOOL", 28 }, { u"RANKTYPE_WAREHOUSE", 29 },
        { u"RANKTYPE_TRADINGPOST", 30 }, { u"RANKTYPE_GUILDHOUSE", 31 }, { u"RANKTYPE_BATERPOST", 32 } };
    for (const auto& known : ranks)
        if (known.keyword == keyword)
            return known.rank;
    return -1;
}

cltVillageStructureSet::cltVillageStructureSet() { ReadStructureListFile(); }

void cltVillageStructureSet::ReadStructureListFile()
{
    constexpr const char16_t* list = u"StructureInfo\\StructureFilelist.txt";
    const auto lines = ReadToolText(list);
    if (!lines)
        ReportTableFault(list, { "cltVillageStructureSet::ReadStructureListFile", "No StructureFilelist.txt" });
    for (const std::u16string& name : lines ? ReadToolList(*lines) : std::vector<std::u16string>())
        if (structures.size() < kStructures)
            ReadOneStructureFile(Format(u"StructureInfo\\%s\\%s.txt", name, name));
}

// A line that says what it is, one with what it needs, then its objects. A bad line ends the file.
void cltVillageStructureSet::ReadOneStructureFile(const std::u16string& path)
{
    constexpr const char16_t* caption = u"cltVillageStructureSet::ReadOneStructureFile";
    const auto lines = ReadToolText(path);
    if (!lines)
        return ShowMessageBoxF(caption, u"No File %s", path);
    const auto number = [](const std::u16string& word) { return int32_t(ParseInteger(word)); };
    size_t line = 0, places = 0;
    for (; line < lines->size(); line++)
    {
        const std::array<std::u16string, 4> words = TakeWords((*lines)[line]);
        if (line == 0)
        {
            const int32_t text = number(words[1]), form = number(words[3]);
            if (text <= 0 || words[2].empty() || form >= 2)
                return ShowMessageBoxF(caption, u"RankName : %s \n TxtNum : %d StrType : %d", words[2], text, form);
            structures.push_back({ .id = number(words[0]),
                .rank = FindRank(words[2]),
                .textForm = int16_t(form),
                .name = std::u16string(Left(GetText_Interface(text), 19)),
                .units = {} });
            continue;
        }
        VillageStructure& structure = structures.back();
        if (line == 1)
        {
            const int32_t level = number(words[0]), money = number(words[1]), destroy = number(words[2]);
            if (level < 0 || money < 0 || (destroy != 0 && destroy != 1))
                return ShowMessageBoxF(caption, u"NeedVillageLevel : %s \n NeedMoney : %d \n Destroy(0 or 1) : %d",
                    words[0], money, destroy);
            structure.villageLevel = level;
            structure.money = money;
            structure.isDestroyable = destroy == 1;
            continue;
        }
        const VillageStructure::Unit unit{ number(words[0]), number(words[1]), number(words[2]),
            uint8_t(number(words[3])) };
        const bool isEmpty = EqualNoCase(words[0], u"NULL");
        if (!isEmpty && unit.x == 0 && !words[0].starts_with(u'0'))
            continue;
        if (!isEmpty && (unit.x < 0 || unit.y < 0 || unit.fieldObject < 1 || unit.keySwitch > 1))
            return ShowMessageBoxF(caption, u"XCoord : %s \n YCoord : %d \n FOUnique : %d \n KeySwitch(0 or 1) : %d",
                words[0], unit.y, unit.fieldObject, unit.keySwitch);
        if (places++ == VillageStructure::kUnits)
            return;
        if (!isEmpty)
            structure.units.push_back(unit);
    }
}

int32_t cltVillageStructureSet::FindStructureIndex(int32_t id) const
{
    const auto found = std::ranges::find(structures, id, &VillageStructure::id);
    return found == structures.end() ? -1 : int32_t(found - structures.begin());
}

int32_t cltVillageStructureSet::GetStructureRank(int32_t id) const
{
    const VillageStructure* const structure = GetStructure(FindStructureIndex(id));
    return structure ? structure->rank : 0;
}

bool cltVillageStructureSet::GetStructureNameByRank(int32_t rank, char16_t* out, size_t capacity) const
{
    const auto found = std::ranges::find(structures, rank, &VillageStructure::rank);
    if (found == structures.end())
        return false;
    CopyText(out, capacity, found->name);
    return true;
}
