/*
 * Keeps the fighters of the league in one constant array and derives the rest from it: rows of
 * three tables, a figure for each, the texts of names and stories, and the kinds that
 * GetLeagueKinds hands out. The place in the array counts as much as the fields, for it decides
 * who is a hero, the class bit, the number of the picture, the talents and the portrait. Heroes
 * must therefore come first, and whoever is inserted shifts those behind him. WriteLeague puts the
 * members of the corps behind the league's own among classes and pictures.
 */
#include "demo/world/DavLeague.h"

#include "core/Utf.h"
#include "demo/DemoPart.h"
#include "demo/models/DemoModels.h"
#include "demo/texts/DemoText.h"
#include "demo/world/Corps.h"
#include "demo/world/Fighting.h"
#include "platform/File.h"

#include <algorithm>

namespace demo
{
    namespace
    {
        using L = FigureLook;
        // Members point to these, so a talent changed here changes for everybody of that trade.
        // The weapon in the hand comes from here too, by way of WriteBody.
        constexpr LeagueTrade kSword{ u"AT_SWORD", u"WPNTYPE_SWD", L::Sword, { 42, 24, 36 } },
            kSpear{ u"AT_SPEAR", u"WPNTYPE_SPR", L::Spear, { 36, 28, 44 } },
            kBow{ u"AT_BOW", u"WPNTYPE_BOW", L::Bow, { 26, 46, 20 } },
            kGun{ u"AT_GUN", u"WPNTYPE_GUN", L::Musket, { 30, 40, 24 } },
            kStaff{ u"AT_STAFF", u"WPNTYPE_STF", L::Staff, { 18, 22, 16 } };
        // They have to match the numbers in GetSkills(), where MagicOf looks them up.
        constexpr int16_t kFire = 1, kLightning = 2, kBlessing = 3;

        // Leaves the weapon to WriteBody and the woman's flag to Hers. The last three can be left
        // out, but whoever names a skin has to give beard and hat as well, as Zaid does with true
        // and 0.
        constexpr L Look(uint32_t tunic, uint32_t trim, uint32_t hair, L::HairCut cut, bool beard = false,
            uint32_t hat = 0, uint32_t skin = 0xE3B48F)
        {
            L look;
            look.tunic = tunic;
            look.trim = trim;
            look.hair = hair;
            look.skin = skin;
            look.hat = hat;
            look.hairCut = cut;
            look.beard = beard;
            return look;
        }

        // Works on its own copy and can be wrapped around Look inside the constant array.
        // GetLeagueKinds later makes gender 2 of the flag.
        constexpr L Hers(L look)
        {
            look.isWoman = true;
            return look;
        }

        constexpr uint32_t kDark = 0xB97F57;
        // The first kLeagueHeroes entries are the heroes. A code has to be unique, as it names the
        // class, the kind, the model and the picture file; so has nameText, which numbers both
        // name and story. Skills that are left out become 0, so empty braces mean none.
        constexpr LeagueMember kMembers[] = {
            { 6001, 6008, u"LOAMSWD", u"Aldric", u"He asks for no quarter, and gives it to whoever asks.", &kSword,
                { kLightning, kBlessing }, Look(0x2E6E8E, 0xE8D9A8, 0x7A3F1D, L::Short) },
            { 6002, 6018, u"LOAMSPR", u"Torvald",
                u"Three winters alone in the north taught him patience. It did not last.", &kSpear,
                { kFire, kBlessing }, Look(0x7A2E26, 0xE0B050, 0xD9A94E, L::Loose, true) },
            { 6003, 6028, u"LOAFBOW", u"Sunniva", u"She shoots by sound. Do not whisper.", &kBow, { kLightning, kFire },
                Hers(Look(0x3E6B4A, 0xEBD9B4, 0xC87A3A, L::Braid)) },
            { 6004, 6038, u"LOAFSTF", u"Ysolde", u"Her fires are warm to friends. Nobody knows how.", &kStaff,
                { kFire, kBlessing }, Hers(Look(0x5A3A7A, 0xF0D890, 0x2B2320, L::Knot)) },

            { 6101, 6108, u"LOASWD1", u"Bram the Oak", u"He was told to hold the bridge. That was in spring.", &kSword,
                { kBlessing }, Look(0x4A5A34, 0xC9B184, 0x5A3A1E, L::Short, true) },
            { 6102, 6118, u"LOASWD2", u"Gerda Blackblade", u"The blade is black because she never cleans it.", &kSword,
                {}, Hers(Look(0x2C2F3A, 0xB0B6C0, 0x1E1A18, L::Knot)) },
            { 6103, 6128, u"LOASWD3", u"Iron Hob", u"More iron than Hob by now.", &kSword, {},
                Look(0x6A6E78, 0xC8CCD0, 0x9A5A2A, L::Short, true, 0x9AA2AA) },
            { 6104, 6138, u"LOASWD4", u"Roderic", u"A poet with a sword, or the other way round.", &kSword,
                { kLightning }, Look(0x8A2E26, 0xD9B45A, 0xD9A94E, L::Loose) },
            { 6105, 6148, u"LOASWD5", u"Zaid", u"He has sworn to be home by harvest, and fights like it.", &kSword, {},
                Look(0xC08A3A, 0x3A2A1E, 0x1E1A18, L::Short, true, 0, kDark) },
            { 6106, 6158, u"LOASPR1", u"Hilde Longreach", u"Her spear is two hands longer than yours.", &kSpear, {},
                Hers(Look(0x3F6A7A, 0xF0E6CC, 0xD2A65A, L::Braid)) },
            { 6107, 6168, u"LOASPR2", u"Osric", u"He prays before each thrust. He is very quick at it.", &kSpear,
                { kBlessing }, Look(0x5F7A3E, 0xD8CFA0, 0x6A3A1C, L::Short) },
            { 6108, 6178, u"LOASPR3", u"Marsh Warden", u"What comes out of the marsh goes back into it.", &kSpear, {},
                Look(0x4A5A4A, 0xA8A890, 0x3A2A1E, L::Loose, true, 0x4A4238) },
            { 6109, 6188, u"LOASPR4", u"Nadira", u"She counts her steps, and yours.", &kSpear, {},
                Hers(Look(0x8E3F4A, 0xEBD9B4, 0x2B2320, L::Knot, false, 0, kDark)) },
            { 6110, 6198, u"LOASPR5", u"Old Tancred", u"He has buried four captains and outlived their flags.", &kSpear,
                {}, Look(0x6A5638, 0xB8763A, 0xC8C4B8, L::Short, true) },
            { 6111, 6208, u"LOABOW1", u"Wren", u"Small, loud, and always above you.", &kBow, { kFire },
                Hers(Look(0x6B7A34, 0xE8DCA8, 0x8A3A1C, L::Braid, false, 0x4A5A2A)) },
            { 6112, 6218, u"LOABOW2", u"Corin Greenhood", u"The forest owes him nothing. He says it does.", &kBow, {},
                Look(0x2E5A3E, 0xD8C890, 0x7A3F1D, L::Short, false, 0x2E5A3E) },
            { 6113, 6228, u"LOABOW3", u"Ebba", u"She names her arrows. The names are not kind.", &kBow, {},
                Hers(Look(0x7A5A8A, 0xF0E6CC, 0xE6D29A, L::Loose)) },
            { 6114, 6238, u"LOABOW4", u"Farouk", u"He once shot the flame off a candle, and nobody clapped.", &kBow, {},
                Look(0xA85A2A, 0xE8DCA8, 0x1E1A18, L::Short, true, 0, kDark) },
            { 6115, 6248, u"LOABOW5", u"Silent Per", u"He has said one word this year. It was a warning.", &kBow,
                { kLightning }, Look(0x34383F, 0x8A90A0, 0x9A948A, L::Loose, false, 0x34383F) },
            { 6116, 6258, u"LOAGUN1", u"Powder Jen", u"If she runs, run with her.", &kGun, {},
                Hers(Look(0x5A4636, 0xC9B184, 0xA8502A, L::Knot)) },
            { 6117, 6268, u"LOAGUN2", u"Captain Drake", u"He has lost his ship, not his hat.", &kGun, {},
                Look(0x1C3C68, 0xE6CC8A, 0x2A201A, L::Loose, true, 0x1C3C68) },
            { 6118, 6278, u"LOAGUN3", u"Anselm", u"He loads slowly and misses seldom.", &kGun, { kFire },
                Look(0x3A5A6A, 0xEBD9B4, 0x2B2320, L::Short) },
            { 6119, 6288, u"LOAGUN4", u"Thunder Olga", u"They hear her in the next valley.", &kGun, {},
                Hers(Look(0x7A2E3A, 0xE0B050, 0xD9A94E, L::Braid)) },
            { 6120, 6298, u"LOASTF1", u"Brother Ansgar", u"He heals with the left hand, and burns with the right.",
                &kStaff, { kBlessing, kFire }, Look(0x4E6A3A, 0xE6CC8A, 0x8A5A2A, L::Loose, true) },
            { 6121, 6308, u"LOASTF2", u"Mirabel", u"The weather likes her.", &kStaff, { kLightning },
                Hers(Look(0x2E5A5E, 0xE0B050, 0x8A3A1C, L::Loose)) },
            { 6122, 6318, u"LOASTF3", u"Grey Linnea", u"She was grey already when the oldest oak was an acorn.",
                &kStaff, { kBlessing }, Hers(Look(0x8A90A0, 0xE6E2D4, 0xD8DCDC, L::Knot)) },
            { 6123, 6328, u"LOASTF4", u"Ibn Rashid", u"He reads the stars, and corrects them.", &kStaff,
                { kFire, kLightning }, Look(0x4A2A6A, 0xE6CC8A, 0x1E1A18, L::Short, true, 0xE6DCC2, kDark) },
            { 6124, 6338, u"LOASTF5", u"The Hermit", u"He came for the quiet. It is not going well.", &kStaff,
                { kLightning, kBlessing }, Look(0x5A564E, 0x9A948A, 0xC8C4B8, L::Loose, true) },
        };

        // A member without a skill has 0 here and gets NULL in the same way as a number that is
        // not found, so no real skill may be numbered 0.
        const char16_t* MagicOf(int16_t skill)
        {
            // The iterator is compared with the end from a second call, so both calls of
            // GetSkills() have to give the same sequence.
            const auto found = std::ranges::find(GetSkills(), skill, &Skill::number);
            return found == GetSkills().end() ? u"NULL" : found->magic.key;
        }

        // A line of the league's own table; 45 columns are about things that nobody here wears.
        std::u16string RosterRow(const LeagueMember& member, size_t place)
        {
            // Five groups of three fill columns 5 to 19, which leaves 20 to 64 as TableRow begins
            // them.
            constexpr int32_t columns = 64, firstSkill = 5, step = 3;
            TableRow row(columns);
            // Column 4 parts heroes from mercenaries: Ysolde at place 3 gets 0, Bram at place 4
            // gets 1.
            row.Set(2, (u"KIND_" + std::u16string(member.code)).c_str())
                .Set(3, u"-")
                .Set(4, place < kLeagueHeroes ? 0 : 1);
            // There is room for five skills but a member has two, so i is tested before skills is
            // read. The names go to columns 6 and 9, while 12, 15 and 18 say NULL.
            for (int32_t i = 0; i < 5; i++)
                row.Set(firstSkill + step * i, u"-")
                    .Set(firstSkill + 1 + step * i, i < 2 ? MagicOf(member.skills[size_t(i)]) : u"NULL")
                    .Set(firstSkill + 2 + step * i, 1);
            return row.Text();
        }

        // No two of them look alike.
        bool WriteBody(const LeagueMember& member)
        {
            constexpr int32_t picture = 256;
            const std::string code = ToUtf8(member.code);
            // The array is constant and its looks carry no weapon, so the one of the trade is put
            // into a copy.
            L look = member.look;
            look.weapon = member.trade->held;
            // The preset names its model by the same code the figure is written under, so the two
            // have to stay alike. It is written only if the figure was.
            return WriteFigure(ToUtf16(Format("NChar3D\\Char\\%s", code)), code, look, picture) &&
                   platform::WriteFile(ToUtf16(Format("NChar3D\\Preset\\%s.xml", code)),
                       Format("<Preset><Appearance><Model>%s</Model></Appearance></Preset>\r\n", code));
        }

        bool WriteLeague()
        {
            std::u16string rows = u"// who can be chosen\r\n<DAV_CharInfo>\r\n",
                           classes = u"// a class for each, by which he has a picture\r\n[CLASSTYPE_INDEX]\r\n",
                           pictures = u"// how they are presented\r\n[ImageList]\r\n";
            // Member i owns bit 30 + i, written in hexadecimal: Aldric has 40000000, Ysolde at
            // place 3 has 200000000.
            constexpr size_t firstBit = 30;
            // The folder has to be there before WriteBody puts presets into it. A failure is kept
            // in good and does not stop the loop, so the other members are still tried.
            bool good = platform::MakeFolders(u"NChar3D\\Preset");
            for (size_t i = 0; i < std::size(kMembers); i++)
            {
                const LeagueMember& member = kMembers[i];
                constexpr int32_t face = 181, below = 113; // the middle of his face in the picture
                rows += RosterRow(member, i);
                // The one is widened before the shift, because from the third member on the bit
                // lies beyond 32.
                classes += Format(u"CLS_%s\t%x\t0\t0\r\n", member.code, uint64_t(1) << (firstBit + i));
                pictures += Format(u"%d\t-\t0\tCLS_%s\t0\tDUI/Demo/League/%s.tga\t%d\t%d\t%d\tNULL\r\n", int32_t(i + 1),
                    member.code, member.code, member.nameText, face, below);
                good &= WriteBody(member);
            }
            // It is full to the last bit: 30 + 28 + 6 = 64. One more member of league or corps
            // needs a lower firstBit, for a shift by 64 is undefined.
            static_assert(firstBit + std::size(kMembers) + std::size(kCorpsMembers) <= 64);
            // The count goes on where the league ended, so bits and picture numbers of the corps
            // follow without a gap.
            for (size_t i = std::size(kMembers); const CorpsMember& member : kCorpsMembers)
            {
                // Raising i here, after its use, makes it fit the picture below, which counts from
                // 1: the first of the corps gets bit 58 and picture 29.
                classes += Format(u"CLS_%s\t%x\t0\t0\r\n", member.code, uint64_t(1) << (firstBit + i++));
                // Title and story are numbers worked out from the kind: 118 gives 5118 and 21118.
                pictures += Format(u"%d\t-\t%d\tCLS_%s\t0\tDUI/Demo/Corps/%s.tga\t%d\t-1\t-1\tNULL\r\n", int32_t(i),
                    TitleOf(member), member.code, member.code, StoryOf(member));
            }
            // As good stands last, the tables are saved even when a figure failed, and the failure
            // is still reported.
            return SaveTable(u"CharInfo\\DAV_CharInfo.ndt", rows + u"<end>\r\n") &&
                   SaveTable(u"CharInfo\\ClassTypeIndex.ndt", classes) &&
                   SaveTable(u"LANG\\ALL\\SolNotifyImage.ndt", pictures) && good;
        }
        DEMO_PART(DavLeague, WriteLeague);
    }

    // The span looks into the constant array, so it stays valid as long as the program runs.
    std::span<const LeagueMember> GetLeagueMembers() { return kMembers; }

    // Their names, and what is told of them.
    static constexpr auto kTexts = []
    {
        // Name and story share a number and are told apart by these: 6008 is Aldric under 16, and
        // his story under 1.
        constexpr int32_t names = 16, stories = 1;
        // Two entries for each member, the name at 2 * i and the story behind it. The compiler
        // works this out, so an index outside the array would stop the build.
        std::array<DemoText, 2 * std::size(kMembers)> texts{};
        for (size_t i = 0; i < std::size(kMembers); i++)
        {
            texts[2 * i] = { names, kMembers[i].nameText, kMembers[i].name };
            texts[2 * i + 1] = { stories, kMembers[i].nameText, kMembers[i].story };
        }
        return texts;
    }();
    // The texts are constants, so they are ready whenever this is constructed at start-up.
    static const Registered<DemoTexts> leagueTexts({ kTexts });

    // Makes a new list at each call, in the order of the array.
    std::vector<Kind> GetLeagueKinds()
    {
        constexpr int32_t heroes = 17, firstGroup = 4, perGroup = 5, perRow = 4; // small pictures know rows only
        std::vector<Kind> kinds;
        for (size_t i = 0; i < std::size(kMembers); i++)
        {
            const LeagueMember& member = kMembers[i];
            // Below zero for a hero, otherwise counted from 0. Both sides are cast before
            // subtracting, since unsigned numbers would wrap round for the heroes.
            const auto mercenary = int32_t(i) - int32_t(kLeagueHeroes);
            // The reference holds only until the next emplace_back, so it is not kept beyond this
            // pass.
            Kind& kind = kinds.emplace_back();
            kind.number = member.kind;
            kind.code = member.code;
            kind.nameText = member.nameText;
            kind.level = mercenary < 0 ? kLeagueHeroLevel : kLeagueLevel;
            kind.attack = member.trade->attack;
            kind.weapon = member.trade->weapon;
            // Adds 0, 2, 4, 6 or 8 by place and talent. Bram at place 4 gets 6, 4 and 2 on top of
            // the sword's 42, 24 and 36, which makes 48, 28 and 38. A kind may not have more
            // talents than the three of a trade.
            for (size_t talent = 0; talent < kind.talents.size(); talent++) // everybody a little differently
                kind.talents[talent] = member.trade->talents[talent] + int32_t(i * (talent + 2) % 5) * 2;
            kind.flags = mercenary < 0 ? u"HERO+SOL+MOVE+ATTACK+RUNDEFAULT" : u"SOL+MOVE+ATTACK";
            kind.gender = member.look.isWoman ? 2 : 1;
            kind.isOfLeague = true;
            // Portraits are grouped by fives, not by trade. As there are four gunners, Brother
            // Ansgar is mercenary 19 and lands in group 7, cell 16, beside them.
            kind.portraitGroup = mercenary < 0 ? heroes : firstGroup + mercenary / perGroup;
            kind.portraitCell = mercenary < 0 ? int32_t(i) * perRow : mercenary % perGroup * perRow;
        }
        return kinds;
    }
}
