// What a battlefield needs of the world: how far each weapon reaches there, which magic works, the coloured cells on
// the ground, and the course of its missions.
#include "demo/world/Battlefield.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/interface/Brush.h"
#include "demo/world/Fighting.h"
#include "game/battlefield/cltBFTriggerItem.h"
#include "game/battlefield/cltBFTriggerManager.h"
#include "platform/File.h"

#include <cstring>

namespace demo
{
    namespace
    {
        // Both tables grow in the same loop, so each BF_ATTACKTYPE_ key in the rows has its number
        // in the index.
        bool WriteAttacks()
        {
            struct Attack
            {
                // Weapons that strike by hand leave the bullet out and get the word NULL in the
                // table.
                const char16_t *name, *range, *weapon, *bullet = u"NULL";
            };
            constexpr Attack kAttacks[] = {
                { u"SWORD", u"AT_RANGE_MELEE", u"WPNTYPE_SWD" },
                { u"SPEAR", u"AT_RANGE_MELEE", u"WPNTYPE_SPR" },
                { u"BOW", u"AT_RANGE_RANGE", u"WPNTYPE_BOW", u"BULLET_ARROW" },
                { u"GUN", u"AT_RANGE_RANGE", u"WPNTYPE_GUN", u"BULLET_ARROW" },
                { u"STAFF", u"AT_RANGE_MAGIC", u"WPNTYPE_STF", u"BULLET_FIREBALL" },
                { u"BITE", u"AT_RANGE_MELEE", u"WPNTYPE_SWD" },
                { u"WHIP", u"AT_RANGE_MELEE", u"WPNTYPE_WHIP" },
            };
            std::u16string index = u"// attacks on battlefields\r\n[BFATTACKTYPE_INDEX]\r\n", rows;
            int32_t number = 0;
            for (const Attack& attack : kAttacks)
            {
                // The number comes from the place in kAttacks, counted from 1: SWORD is 1, WHIP is
                // 7. An entry put in between would renumber all that follow.
                index += Format(u"BF_ATTACKTYPE_%s\t%d\r\n", attack.name, ++number);
                rows += Format(u"BF_ATTACKTYPE_%s\t%s\t%s\tBF_AT_GRID_ONE\t0\t%s\r\n", attack.name, attack.bullet,
                    attack.range, attack.weapon);
            }
            return SaveTable(u"CharInfo\\BF_AttackTypeIndex.ndt", index) &&
                   SaveRows(u"CharInfo\\BF_AttackType.ndt", u"key\tbullet\trange\tgrid\tvalue\tweapon", rows);
        }

        // As in other battles, but it has an area and a range in cells.
        bool WriteMagic()
        {
            constexpr int32_t kGrades = 3;
            std::u16string rows;
            for (const Skill& skill : GetAllSkills())
                for (int32_t grade = 0; grade < kGrades; grade++)
                {
                    // A copy, as the grid is changed for battlefields only and the skill itself
                    // must stay as it is for others.
                    Magic magic = skill.magic;
                    magic.grid = skill.heals ? u"BF_AT_GRID_ONE" : u"BF_AT_GRID_DIA";
                    // A healing skill gets one cell and area 0, any other the DIA grid and area 1;
                    // both reach 6. Each skill gives three rows, grades 0 to 2.
                    rows += MagicRow(magic, grade, { .area = skill.heals ? 0 : 1, .range = 6 });
                }
            return SaveRows(u"Magic\\BF_Magic.ndt", u"98 columns", rows) &&
                   SaveRows(u"Magic\\BF_MagicPVP.ndt", u"98 columns", rows) &&
                   SaveRows(u"Magic\\BF_MagicPVPLeague.ndt", u"98 columns", rows);
        }

        // --- The ground ---

        platform::Image PaintCell(Color face, Color edge, bool corners)
        {
            constexpr int32_t kSize = 64;
            constexpr float kBorder = 3, kGap = 2, kCorner = 18;
            platform::Image picture(kSize, kSize);
            Draw(picture, { 0, 0, kSize, kSize },
                [&](float x, float y) -> Color
                {
                    // Distance to the nearest side, less the gap: below zero in the outermost 2
                    // pixels, which stay empty so that neighbouring cells do not touch.
                    const float toSide = std::min({ x, y, kSize - x, kSize - y }) - kGap;
                    // Small only where both x and y are near a side, which is the case in the four
                    // corners.
                    const float toCorner = std::max(std::min(x, kSize - x), std::min(y, kSize - y));
                    if (toSide < 0)
                        return 0;
                    // With corners set, the border is cut to brackets. At (3, 10) toSide is 1 and
                    // toCorner 10, so it is edge; at (3, 32) toCorner is 32, beyond 18, so it is
                    // face.
                    return toSide < kBorder && (!corners || toCorner < kCorner) ? edge : face;
                });
            return picture;
        }

        bool WriteGrid()
        {
            struct Cell
            {
                const char16_t* file;
                Color face, edge;
                bool corners = false;
            };
            constexpr Cell kCells[] = {
                { u"MoveGrid", 0x502E7BD6, 0xB06FB6FF },
                { u"AttackGrid", 0x50D63A2E, 0xB0FF8A70 },
                { u"MagicTargetGrid", 0x70E8A020, 0xC0FFE080 },
                { u"magicrange", 0x409050D0, 0xA0C8A0FF },
                { u"MouseSelectIn", 0x3030C060, 0xF0A0FFB0, true },
                { u"MouseSelectEmpty", 0x30FFFFFF, 0xF0FFFFFF, true },
                { u"MouseSelectEnemy", 0x40FF3020, 0xF0FF9080, true },
            };
            bool good = platform::MakeFolders(u"NTexture");
            // Saving comes first in the expression, so the remaining pictures are still written
            // after one has failed.
            for (const Cell& cell : kCells)
                good = SaveDds(Format(u"NTexture\\%s.dds", cell.file), PaintCell(cell.face, cell.edge, cell.corners)) &&
                       good;
            return good;
        }

        // --- Its course: all wolves have to fall ---

        template <class T>
        void Put(std::vector<std::byte>& file, const T& value)
        {
            // The bytes go out as they lie in memory, so T must be plain data without pointers,
            // and its exact type decides how many bytes the file gets.
            const auto* const bytes = reinterpret_cast<const std::byte*>(&value);
            file.insert(file.end(), bytes, bytes + sizeof value);
        }

        // The order of the Put calls is the file's layout: the map, the count of areas and the
        // area, the count of groups and the header, then the group's condition. Each count must
        // agree with what follows it.
        bool WriteCourse()
        {
            constexpr int32_t kTitle = 101, kContent = 102;
            // The condition asks for kFieldFoes kills, which is 5, of the kind WOLFF1. Both values
            // must be set before Write appends them to the file.
            const auto kills = CreateBFTrigger(kBFMonsterKills);
            kills->SetNumber(kParamCount, kFieldFoes);
            kills->SetText(kParamCharKind, u"WOLFF1");
            std::vector<std::byte> file;
            Put(file, kFieldMap);
            Put(file, int32_t(1)); // areas
            Put(file, BFTriggerArea{ 1, 44, 55, 52, 61 });
            Put(file, int32_t(1)); // groups
            Put(file, BFTriggerHeader{ .id = kFieldMission,
                          .titleText = kTitle,
                          .contentText = kContent,
                          .conditionCount = 1,
                          .active = 1,
                          .visible = 1 });
            // Has to follow the header directly, whose conditionCount of 1 announces just this one
            // condition.
            kills->Write(file);
            return platform::MakeFolders(u"NBattleField\\TriggerData") &&
                   platform::WriteFile(Format(u"NBattleField\\TriggerData\\%d.trg", kFieldMission),
                       { reinterpret_cast<const char*>(file.data()), file.size() });
        }

        // The steps run in this order and stop at the first that fails, so the course is written
        // last.
        DEMO_PART(Battlefield, [] { return WriteAttacks() && WriteMagic() && WriteGrid() && WriteCourse(); });
    }
}
