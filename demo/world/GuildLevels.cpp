// How a guild grows.
#include "core/Format.h"
#include "demo/DemoPart.h"
#include "demo/TableText.h"

namespace demo
{
    namespace
    {
        bool WriteGuildLevels()
        {
            // Up to level 100 the points are 0; from there each level adds 1000, so 101 has 1000
            // and 120 has 20000.
            constexpr int32_t kLevels = 120, kFirstPeople = 20, kFirstCostly = 100;
            std::u16string experience, people;
            for (int32_t level = 1; level <= kLevels; level++)
            {
                // Experience grows with the square: 0 at level 1, 500 at 2, 2000 at 3 and 7080500
                // at 120.
                experience += Format(u"%d\t%d\t0\t0\t0\t%d\r\n", level, 500 * (level - 1) * (level - 1),
                    level > kFirstCostly ? 1000 * (level - kFirstCostly) : 0);
                // Halves are dropped: 20 people at level 1, 21 at levels 2 and 3, 80 at 120.
                people += Format(u"%d\t%d\r\n", level, kFirstPeople + level / 2);
            }
            return SaveRows(u"LevelUpTable\\LevelUpExpGuild.ndt", u"level, experience, points", experience) &&
                   SaveRows(u"LevelUpTable\\GuildPerson.ndt", u"level, people", people);
        }
        DEMO_PART(GuildLevels, WriteGuildLevels);
    }
}
