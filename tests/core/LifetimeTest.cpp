/*
 * Checks how values return to their beginnings when a place, a hero, a connection or a company
 * ends. Values take part either through a Lives member that names them or through a member type
 * such as OfHero. Lives::End reaches all living objects that signed up, so the tests change
 * values, end something, and look at what is left.
 */
#include "core/Lasting.h"

#include <gtest/gtest.h>

#include <memory>
#include <string>
#include <vector>

namespace
{
    struct Team // all of it
    {
        int32_t status = 3;
        std::string name;
        Lives ofHero{ LivesFor::Hero, *this };
    };

    struct Model // parts of it
    {
        std::string table = "read once", guild = "Ravens", notes[2] = { "a", "b" };
        int32_t mode = 2;
        std::unique_ptr<int> talk;
        int32_t leaves = 0;
        // Hero resets these three to their initializers or to empty: mode goes back to 2, while
        // guild and notes lose their texts, as the expected strings below show.
        Lives ofHero{ LivesFor::Hero, guild, notes, mode };
        Lives ofPlace{ LivesFor::Place, talk, [this] { leaves++; } };
        Lives ofConnection{ LivesFor::Connection, table };
    };
}

TEST(Lifetime, EndsWhatLivesSoLongOrShorter)
{
    Model model;
    const auto tell = [&]
    {
        return std::string(model.talk ? "talks" : "silent") + "/" + model.guild + model.notes[1] +
               std::to_string(model.mode) + "/" + model.table;
    };
    model.mode = 7;
    model.talk = std::make_unique<int>(1);
    EXPECT_EQ(tell(), "talks/Ravensb7/read once");
    Lives::End(LivesFor::Place);
    EXPECT_EQ(tell(), "silent/Ravensb7/read once");
    Lives::End(LivesFor::Hero);
    EXPECT_EQ(tell(), "silent/2/read once");
    Lives::End(LivesFor::Connection);
    EXPECT_EQ(tell(), "silent/2/");
    // The function for Place ran at all three ends, because the end of a hero or of a connection
    // also ends the place.
    EXPECT_EQ(model.leaves, 3);
}

TEST(Lifetime, TakesWholeObjectsAndForgetsThoseThatAreGone)
{
    auto first = std::make_unique<Team>();
    Team second;
    first->name = second.name = "Ravens";
    second.status = 5;
    second = *std::make_unique<Team>(); // other values, but still itself
    second.name = "Wolves";
    // The destroyed object must have signed off, or the next End would write into freed memory.
    first.reset();
    Lives::End(LivesFor::Hero);
    EXPECT_EQ(second.status, 3);
    EXPECT_EQ(second.name, "");
}

TEST(Lifetime, IsSaidByAMembersType)
{
    struct Model
    {
        struct Place
        {
            int32_t x = 4, y = 5;
        };
        std::vector<int> table = { 1, 2 };
        OfHero<std::vector<int>> marks;
        OfPlace<Place> place;
        OfHero<int32_t> mode = 7;
        OfConnection<bool> isOpen = true;
    } model;
    model.marks = { 3, 4 };
    model.place = { .x = 8 };
    model.isOpen = false;
    // The wrapped value works with std::exchange like a plain int32_t, and the old value is its
    // initial 7.
    EXPECT_EQ(std::exchange(model.mode, 9), 7);

    Lives::End(LivesFor::Place);
    EXPECT_EQ(model.place.x, 4);
    EXPECT_EQ(model.mode, 9);
    const Model other = Model();
    // Assignment must not copy the registration: model has to be reset by the later ends in its
    // own right, not through other.
    model = other; // takes the values, and still starts anew by itself
    model.marks.push_back(1);
    model.mode = 9;
    Lives::End(LivesFor::Hero);
    EXPECT_TRUE(model.marks.empty());
    EXPECT_EQ(model.mode, 7);
    EXPECT_EQ(model.table.size(), 2u);
    model.isOpen = false;
    Lives::End(LivesFor::Connection);
    EXPECT_TRUE(model.isOpen);
}

TEST(Lifetime, CompanyEndsByItselfAndWithTheHero)
{
    struct Model
    {
        Lasting<bool, LivesFor::Party> party = false;
        OfGuild<bool> guild = false;
        OfNation<bool> nation = false;
    } model;
    // Sets all three anew, ends one span and names what survived, so no case depends on the one
    // before.
    const auto leftOf = [&](LivesFor over)
    {
        model.party = model.guild = model.nation = true;
        Lives::End(over);
        return std::string(model.party ? "party " : "") + (model.guild ? "guild " : "") +
               (model.nation ? "nation" : "");
    };
    EXPECT_EQ(leftOf(LivesFor::Place), "party guild nation");
    EXPECT_EQ(leftOf(LivesFor::Party), "guild nation");
    EXPECT_EQ(leftOf(LivesFor::Nation), "party guild ");
    EXPECT_EQ(leftOf(LivesFor::Guild), "party ") << "the nation was the guild's";
    EXPECT_EQ(leftOf(LivesFor::Hero), "");
}
