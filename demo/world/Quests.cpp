// A newcomer's first days in Ashgrove: the guard, the keeper of the well, a carter who has lost his hens, and the lamp
// that leads travellers home.
#include "demo/world/Quests.h"

#include "demo/DemoPart.h"
#include "demo/SaveFile.h"
#include "demo/TableText.h"

namespace demo
{
    namespace
    {
        // The makers of goals set what StepText writes: the key that completes QUEST_CLEAR_COND_,
        // then what is wanted and how many. This one needs no number and no place.
        constexpr QuestGoal LookAtMap() { return { QuestCondition::OPENWORLDMAP, u"OPENWORLDMAP", u"0", 1 }; }
        // The file names the person by the kind; the number stays in the goal for those who ask
        // GetQuests. Without a place, StepText writes -1 for the map.
        constexpr QuestGoal Visit(const char16_t* kind, int32_t number)
        {
            return { QuestCondition::GONPC, u"GONPC", kind, 1, number };
        }
        // The item is given twice, as text for the file and as a number in the goal. Both must
        // name the same item, since nothing here compares them.
        constexpr QuestGoal Bring(const char16_t* item, int32_t number, int32_t count)
        {
            return { QuestCondition::ITEM, u"ITEM", item, count, number };
        }
        // The one goal with a place. An x other than 0 makes StepText write map 1 along with x and
        // y.
        constexpr QuestGoal Hunt(const char16_t* kind, int32_t number, int32_t count, int32_t x, int32_t y)
        {
            return { QuestCondition::KILLMON, u"KILLMON", kind, count, number, x, y };
        }
        // The key stands where other goals have their kind or item. Words writes the answer itself
        // under this key, so the quest's own file does not hold it.
        constexpr QuestGoal Answer(const char16_t* key) { return { QuestCondition::QUIZ, u"QUIZ", key, 0 }; }

        // Through follows, the steps form one chain across several people: 2001, 2002, 2011, 2012,
        // 2021, 2031, 2032. A step without it is open from the start, as far as the level allows.
        // Whoever changes a number must change it in the step that follows, too.
        constexpr QuestStep kStranger[] = {
            { .number = 2001,
                .title = u"Know your way",
                .offer = { u"You are new here, aren't you? Nobody leaves by this gate who cannot find his way back.",
                    u"Ashgrove has its own map maker. Her work hangs in every good traveller's head.",
                    u"Have a look at the map of the world. Then tell me where the roads lead." },
                .reminder = u"Well? Have you looked at the map of the world? The button stands beside the small map.",
                .thanks = u"Three roads, and all of them come back here. You will do.",
                .tooEarly = u"Later.",
                .goals = { LookAtMap() },
                .money = 150 },
            { .number = 2002,
                .title = u"The keeper of the well",
                .offer = { u"Knowing the roads is one thing. Knowing the people is another.",
                    u"Old Tomas keeps the well on the square. Nobody is at home here before he has shaken Tomas's hand.",
                    u"Go and greet him. Come back when you have heard about his knees." },
                .reminder = u"Old Tomas is never far from the well. Click on him, and you walk up to him.",
                .thanks =
                    u"The left knee is worse than the right? Then you have met him. Here, some bread for the road.",
                .tooEarly = u"First the map, then the people.",
                .goals = { Visit(u"VILLAGER", 7001) },
                .follows = 2001,
                .money = 100,
                .gift = { 221, 3 } },
        };
        // The first step waits for 2002, the last one of the guard's first quest, so Tomas has
        // nothing to offer before that is done.
        constexpr QuestStep kLamp[] = {
            { .number = 2011,
                .title = u"A hook for the lamp",
                .offer = { u"So the guard has sent you. Good. You have young knees, and I have a lamp without a hook.",
                    u"The lamp at the inn burns all night, so that travellers find home. Its hook has rusted through.",
                    u"Ten pieces of iron ore, and the smith makes a new one. Would you bring them to me?" },
                .reminder = u"Ten pieces of iron ore. Look into your bag, most people carry more than they know.",
                .thanks = u"Good iron. The lamp will hang for another fifty years. Longer than I will.",
                .tooEarly = u"I talk to people whom the guard has sent. He knows who is to be trusted.",
                .goals = { Bring(u"301", 301, 10) },
                .follows = 2002,
                .money = 200 },
            { .number = 2012,
                .title = u"No oil at the inn",
                .offer = { u"The hook holds, and now the lamp is dark! Can you believe it?",
                    u"Anna knows more. She goes between the inn and the well all day. Ask her what has become of the oil." },
                .reminder = u"Anna wears a straw hat. What does she say about the oil?",
                .thanks =
                    u"Harald's cart did not come through? Foxes, he says? Then it is Harald whom you should talk to.",
                .tooEarly = u"First the hook.",
                .goals = { Visit(u"WOMAN2", 7005) },
                .follows = 2011,
                .money = 100 },
        };
        // Hangs between the two halves of the lamp's story: it follows 2012, and 2031 follows it.
        // The place in the goal is where the foxes are to be found.
        constexpr QuestStep kFoxes[] = {
            { .number = 2021,
                .title = u"Foxes on the road",
                .offer = { u"The oil? On my cart. And my cart stands in the yard, because my mule will not pass the hills.",
                    u"Foxes! They took my hens, and now they frighten the mule. Not one fox, a whole pack.",
                    u"You carry a sword. Drive three of them off, and the inn has its oil tonight." },
                .reminder = u"They sit east of the village, where the grass is high. Three of them will do.",
                .thanks = u"Quiet hills! The mule is on its way already. Take these, they close every bite.",
                .tooEarly = u"Have you seen my hens? No? Then I have no time.",
                .goals = { Hunt(u"FOXF1", 301, 3, 318, 252) },
                .follows = 2012,
                .money = 300,
                .gift = { 201, 5 } },
        };
        // The riddle's goal must be the first of its step, because Words takes the key for the
        // answer from there. The key begins with the form's name, as the other texts of the quest
        // do. The last step has neither money nor a gift, only things to choose from, so its list
        // of fixed rewards stays empty.
        constexpr QuestStep kNight[] = {
            { .number = 2031,
                .title = u"The word of the night",
                .offer = { u"After dark I ask everybody for the word of the night. Nobody ever knows it.",
                    u"You of all people should. What burns all night at the inn, so that people find home?" },
                .reminder = u"What burns all night at the inn? One word, no more.",
                .thanks = u"The lamp! And it burns again, thanks to you. The whole village talks about it.",
                .tooEarly = u"The lamp at the inn is dark. Somebody should see to that before we talk about the night.",
                .goals = { Answer(u"SCN3_1.ANSWER") },
                .follows = 2021,
                .answer = u"lamp",
                .money = 250 },
            { .number = 2032,
                .title = u"A gift of the village",
                .offer = { u"One thing more. The village has put something together for you.",
                    u"Rosa at the market knows what it is. Say hello to her, and then choose here what suits you." },
                .reminder = u"Rosa sells apples on the square. You cannot miss her voice.",
                .thanks = u"It suits you. Wherever you go from here: the lamp burns all night.",
                .tooEarly = u"First the word of the night.",
                .goals = { Visit(u"WOMAN", 7004) },
                .follows = 2031,
                .choices = { { 105, 1 }, { 106, 1 }, { 202, 10 } } },
        };
        // Stands outside the chain: it follows nothing, and nothing follows it.
        constexpr QuestStep kRing[] = {
            { .number = 2041,
                .title = u"A ring for Rosa",
                .offer = { u"Apples, sweet apples! No? Then perhaps you can do something for me.",
                    u"My mother's ring has a crack. Two pieces of silver ore would mend it." },
                .reminder = u"Two pieces of silver ore, for my mother's ring.",
                .thanks =
                    u"Look how it shines! These are from my grandmother's recipe. They heal more than the small ones.",
                .tooEarly = u"Come back later.",
                .goals = { Bring(u"302", 302, 2) },
                .money = 50,
                .gift = { 202, 3 } },
        };

        // Quests of one giver must stand next to each other, as the guard's two do here, though
        // the lamp's story runs between them. Givers gathers only neighbours; were they apart, he
        // would get two entries with one quest each. The number before the steps is the level that
        // is needed for the quest and for each of its steps.
        constexpr Quest kQuests[] = {
            { 4, u"SCN2_1", u"A stranger in Ashgrove", u"You are one of us now. I have nothing more to teach you.",
                u"GUARD", 7002, 1, kStranger },
            { 7, u"SCN3_1", u"The lamp burns all night", u"A quiet night to you. The lamp burns.", u"GUARD", 7002, 2,
                kNight },
            { 5, u"SCN2_2", u"A lamp without a hook", u"My knees? Better, since the lamp burns again.", u"VILLAGER",
                7001, 1, kLamp },
            { 6, u"SCN2_3", u"Harald's hens", u"New hens! And not one has been stolen yet.", u"VILLAGER2", 7003, 2,
                kFoxes },
            { 40, u"SUB1_1", u"Silver for a ring", u"Fresh apples! And for you, the red ones.", u"WOMAN", 7004, 1,
                kRing },
        };
    }

    // The span points into a constant table that lives as long as the program, so callers may keep
    // it.
    std::span<const Quest> GetQuests() { return kQuests; }

    namespace
    {
        // The frame of a quest: its level, the numbers of its steps and the keys of its common
        // texts. What a step asks and gives comes from StepText and goes into a file of its own.
        std::u16string FormFile(const Quest& quest)
        {
            std::u16string text = Format(u"// %s\r\n<Form>\r\nSINGLE\r\n<Accept Condition>\r\nlevel\r\n%d\r\n\r\n"
                                         u"<Kind Condition>\r\nALL\r\nBit\r\n",
                quest.title, quest.level);
            // The list has 32 places whatever the quest needs, and the rest are filled with 0: for
            // the guard's first quest, 2001 and 2002 and then thirty zeros. Steps beyond the 32nd
            // would not be listed.
            for (size_t slot = 0; slot < 32; slot++)
                text += Format(u"%d\t%d\r\n", slot, slot < quest.steps.size() ? quest.steps[slot].number : 0);
            return text + Format(u"<Title>\r\n%s.TITLE\r\n<Greeting Conversation>\r\n%s.GREETING\r\n"
                                 u"<GoodBye Conversation>\r\n%s.GOODBYE\r\n"
                                 u"<Quest Location>\r\nmap\tx\ty\tvalue\tname\r\n-1\t0\t0\t0\tNULL\r\n",
                              quest.form, quest.form, quest.form);
        }

        // Writes one step as a section that begins with its number. WriteQuests joins the sections
        // of a quest into one file, so each must be complete in itself, with the closing rows of
        // its lists.
        std::u16string StepText(const Quest& quest, const QuestStep& step)
        {
            // The last number of the accept condition is the step that must be done before; 0 asks
            // for none.
            std::u16string text = Format(u"[QuestUnique:%d]\r\n<Accept Condition>\r\n// level\tskill\tlevel\tstep\r\n"
                                         u"%d\t0\t0\t%d\r\n<Clear Condition>\r\n"
                                         u"// kind\ta\tb\tmap\tx\ty\tvalue\tname\ttext\r\n",
                step.number, quest.level, step.follows);
            // A goal without a key is an unused place and gets no row. For the foxes the row reads
            // QUEST_CLEAR_COND_KILLMON, FOXF1, 3, 1, 318, 252 and then the fillers.
            for (const QuestGoal& goal : step.goals)
                if (goal.key)
                    text += Format(u"QUEST_CLEAR_COND_%s\t%s\t%d\t%d\t%d\t%d\t0\tNULL\t0\r\n", goal.key, goal.what,
                        goal.count, goal.x ? 1 : -1, goal.x, goal.y);
            // The row of zeros closes the goals, and it is written even if there are none. The
            // time limit and the reward halfway are zeros for each step.
            text += Format(u"0\t0\t0\t0\t0\t0\t0\t0\t0\r\n<TimeAttack>\r\n0\r\n"
                           u"<Middle Reward>\r\n// money\titem\tcount\r\n0\t0\t0\r\n"
                           u"<Complete Reward>\r\n// group\tkind\ta\tb\r\n");
            // Money and gift have a row only if there is something to give, since a row of zeros
            // ends this list. Step 2002 gives 100 in money and three of item 221.
            if (step.money)
                text += Format(u"1\tMONEY\t%d\t0\r\n", step.money);
            if (step.gift.item)
                text += Format(u"1\tITEM\t%d\t%d\r\n", step.gift.item, step.gift.count);
            text += u"0\t0\t0\t0\r\n";
            // The first choice decides whether the section is written at all, so choices are
            // filled in from the front.
            if (step.choices[0].item)
            {
                text += u"<Complete Select Reward>\r\n// item\tcount\r\n";
                for (const QuestGift& choice : step.choices)
                    text += Format(u"%d\t%d\r\n", choice.item, choice.count);
                text += u"0\t0\r\n";
            }
            // The key ends in the first five letters of the element's name, as in
            // SCN2_1.2001.Greet. Words spells out the same short forms, Title, Greet, Middl, Compl
            // and PrevQ, and the two must change together, or the texts are not found under their
            // keys.
            for (const char16_t* const element : { u"Title", u"Greeting Conversation", u"Middle Conversation",
                     u"Complete Conversation", u"PrevQuest NoneConversation" })
                text += Format(u"<%s>\r\n%s.%d.%s\r\n", element, quest.form, step.number,
                    std::u16string_view(element).substr(0, 5));
            return text + u"<Image>\r\n// start\tmiddle\tclear\r\n-1\t-1\t-1\r\n";
        }

        // The texts behind the keys that FormFile and StepText have written, each on a line with
        // its key before it. WriteQuests joins those of all quests into one file, and the form's
        // name in front keeps their keys apart.
        std::u16string Words(const Quest& quest)
        {
            std::u16string text =
                Format(u"%s.TITLE\t%s\r\n%s.GOODBYE\t%s\r\n", quest.form, quest.title, quest.form, quest.goodbye);
            for (const QuestStep& step : quest.steps)
            {
                const auto add = [&](const char16_t* key, const char16_t* words)
                { text += Format(u"%s.%d.%s\t%s\r\n", quest.form, step.number, key, words); };
                add(u"Title", step.title);
                // Pages are numbered from 1 and end at the first empty place or at kPages: step
                // 2012 has two, Greet.1 and Greet.2. A gap between pages would cut off the rest.
                for (int32_t page = 0; page < QuestStep::kPages && step.offer[page]; page++)
                    add(Format(u"Greet.%d", page + 1).c_str(), step.offer[page]);
                add(u"Middl", step.reminder);
                add(u"Compl.1", step.thanks);
                add(u"PrevQ.1", step.tooEarly);
                // Takes the key from the first goal, whatever its kind, so only a step that begins
                // with a riddle may have an answer. For 2031 the line is SCN3_1.ANSWER and lamp.
                if (step.answer)
                    text += Format(u"%s\t%s\r\n", step.goals[0].what, step.answer);
            }
            return text;
        }

        struct Greeting
        {
            const char16_t* kind;
            int32_t text; // in the TextmgrNPC table
        };
        // Used twice: Givers lets these people talk, and WriteGreetings gives them their texts.
        // VILLAGER, VILLAGER2 and WOMAN have quests as well and so appear twice in what Givers
        // writes; their quests must come first there.
        constexpr Greeting kGreetings[] = { { u"VILLAGER", 9011 }, { u"VILLAGER2", 9012 }, { u"WOMAN", 9013 },
            { u"WOMAN2", 9014 }, { u"BOY", 9015 }, { u"GIRL", 9016 } };

        // Who gives them, and what he says to somebody who may choose.
        std::u16string Givers()
        {
            constexpr int32_t kGreeting = 9001;
            std::u16string text = u"// what characters do\r\n<data>\r\nkey\r\n-\r\n-\r\n";
            // Has no step of its own: the inner loop moves on to the next giver. Each round takes
            // at least one quest, so it comes to an end.
            for (const Quest* quest = kQuests; quest != std::end(kQuests);)
            {
                const Quest* end = quest; // of his: they stand together
                // Compares the numbers of the givers, not their names, and looks no further than
                // the first stranger.
                while (end != std::end(kQuests) && end->giverKind == quest->giverKind)
                    end++;
                // The count goes before the quests, which is why their end is sought first. The
                // guard's entry says 2 and 9001, then names SCN2_1 and SCN3_1.
                text += Format(u"%s\r\n%d\t%d\r\n", quest->giver, int32_t(end - quest), kGreeting);
                for (; quest != end; quest++)
                    text += Format(u"QUEST\t%s\t0\r\n", quest->form);
                text += u"-\r\n";
            }
            // Those who give none only talk: what they do has no name among the functions. The first line of a kind
            // counts.
            for (const Greeting& greeting : kGreetings)
                text += Format(u"%s\r\n1\t0\r\nTALK\tNULL\t0\r\n-\r\n", greeting.kind);
            return text + u"<end>\r\n";
        }

        // A part of its own beside the quests. It shares only the list of greetings with Givers,
        // so a person added there gets both the talk and the text.
        bool WriteGreetings()
        {
            std::u16string rows;
            for (const Greeting& greeting : kGreetings)
                rows += Format(u"%s\t%d\r\n", greeting.kind, greeting.text);
            return SaveRows(u"NewQuest\\NPCGreeting.ndt", u"kind\ttext", rows);
        }
        DEMO_PART(Greetings, WriteGreetings);

        // Writes two files for each quest and gathers the words and types of all of them on the
        // way, for the tables that are written once at the end.
        bool WriteQuests()
        {
            bool good = SaveTable(u"CharInfo\\SystemNPCInfo.ndt", Givers());
            std::u16string words, types;
            for (const Quest& quest : kQuests)
            {
                std::u16string steps = Format(u"// %s\r\n", quest.title);
                for (const QuestStep& step : quest.steps)
                    steps += StepText(quest, step);
                // If the form cannot be saved, the steps of this quest are not tried, but the loop
                // goes on with the next quest and the failure stays in good.
                good &= SaveTable(Format(u"NewQuest\\%s.ndt", quest.form), FormFile(quest)) &&
                        SaveTable(Format(u"NewQuest\\%s\\Quest_%s_eng.ndt", quest.form, quest.form), steps);
                words += Words(quest);
                // The form's name decides the group: what begins with SCN belongs to the main
                // story, so SUB1_1 is the only one here that goes to SUB1.
                const bool isStory = std::u16string_view(quest.form).starts_with(u"SCN");
                types += Format(u"%s\tFALSE\tFALSE\tFALSE\tFALSE\t%s\r\n", quest.form, isStory ? u"MAIN" : u"SUB1");
            }
            // The common tables are written only if all the files before them were. The words do
            // not pass through SaveTable but go out as the bytes of their characters, two for
            // each, so the length has to be multiplied.
            return good &&
                   SaveRows(u"NewQuest\\QuestTypeInfo.ndt", u"form\tflag\tone day\tflag2\tflag4\tgroup", types) &&
                   SaveFile(u"LANG/eng/TextMgr/TextMgr_Quest_eng.ntx",
                       { reinterpret_cast<const char*>(words.data()), words.size() * sizeof(char16_t) });
        }
        DEMO_PART(Quests, WriteQuests);
    }
}
