// The championship's vote.
#include "demo/texts/DemoText.h"
#include "demo/world/Wardrobe.h"

// The ballot's name takes its number from the constant demo::kBallot, so the name stays with the
// ballot if that number changes; the other entries write theirs out. The last day is given in
// words, as "Until the end of the month", with no place for a date, so a vote of another length
// needs another text.
DEMO_TEXTS(Vote, { 6, demo::kBallot, u"Ballot" }, { 8, 14096, u"Ashgrove" }, { 8, 14106, u"The moor" },
    { 8, 14116, u"Lakeside" }, { 8, 14126, u"Eastholt" }, { 8, 14136, u"The isles" }, { 8, 14146, u"Highmark" },
    { 8, 14156, u"Who shall be champion?" }, { 8, 14166, u"Your ballots" }, { 8, 14176, u"What it is about" },
    { 8, 14186, u"Vote" }, { 8, 14196, u"The nations" }, { 8, 14206, u"Nation" }, { 8, 14216, u"Candidate" },
    { 8, 14226, u"Film" }, { 8, 14236, u"Vote here" }, { 8, 14246, u"One ballot, one vote" },
    { 8, 14256, u"What every nation wins that votes" }, { 8, 14266, u"Nothing" },
    { 3, 14056, u"Choose the champion of all nations." },
    { 3, 14066, u"The more a nation votes, the more its people win." }, { 3, 14076, u"The herald" },
    { 3, 14086, u"Until the end of the month" }, { 3, 6888, u"Prizes come by post." },
    { 7, 3724, u"Your vote counts." }, { 7, 3725, u"One cannot vote for that now." },
    { 7, 1077, u"You have no ballot left." }, { 21, 1568, u"Open the film in your browser?" });
