#include "demo/world/Quests.h"

#include "demo/DemoPart.h"
#include "demo/SaveFile.h"
#include "demo/TableText.h"

namespace demo
{
    static constexpr Quest kQuests[] = {
        { .quest = 40,
            .form = u"SUB1_1",
            .step = 1001,
            .title = u"Know your way",
            .offer = { u"You are new here, aren't you? Nobody leaves by this gate who cannot find his way back.",
                u"Ashgrove has its own map maker. Her work hangs in every good traveller's head.",
                u"Have a look at the map of the world. Then tell me where the roads lead." },
            .reminder = u"Well? Have you looked at the map of the world? The button stands beside the small map.",
            .thanks = u"Three roads, and all of them come back here. You will do. Buy yourself something warm.",
            .goodbye = u"You know your way. I have nothing more to teach you.",
            .condition = u"OPENWORLDMAP",
            .conditionKind = 78,
            .value = u"0",
            .target = u"1",
            .answer = nullptr,
            .money = 150 },
        { .quest = 41,
            .form = u"SUB2_1",
            .step = 1011,
            .title = u"The word of the night",
            .offer = { u"After dark I ask everybody for the word of the night. Nobody ever knows it.",
                u"It is simple, really. What burns all night at the inn, so that people find home?", nullptr },
            .reminder = u"What burns all night at the inn? One word, no more.",
            .thanks = u"The lamp! So there is somebody who keeps his eyes open. Here, for your trouble.",
            .goodbye = u"I will think of a new word. It may take a while.",
            .condition = u"QUIZ",
            .conditionKind = 230,
            .value = u"SUB2_1.ANSWER",
            .target = u"0",
            .answer = u"lamp",
            .money = 250 },
    };

    std::span<const Quest> GetQuests() { return kQuests; }

    namespace
    {
        std::u16string FormFile(const Quest& quest)
        {
            std::u16string text = Format(u"// %s\r\n<Form>\r\nSINGLE\r\n<Accept Condition>\r\nlevel\r\n1\r\n\r\n"
                                         u"<Kind Condition>\r\nALL\r\nBit\r\n",
                quest.title);
            for (int32_t slot = 0; slot < 32; slot++)
                text += Format(u"%d\t%d\r\n", slot, slot == 0 ? quest.step : 0);
            return text + Format(u"<Title>\r\n%s.TITLE\r\n<Greeting Conversation>\r\n%s.GREETING\r\n"
                                 u"<GoodBye Conversation>\r\n%s.GOODBYE\r\n"
                                 u"<Quest Location>\r\nmap\tx\ty\tvalue\tname\r\n-1\t0\t0\t0\tNULL\r\n",
                              quest.form, quest.form, quest.form);
        }

        std::u16string StepFile(const Quest& quest)
        {
            std::u16string text = Format(u"// %s\r\n[QuestUnique:%d]\r\n"
                                         u"<Accept Condition>\r\n// level\tskill\tlevel\tstep\r\n1\t0\t0\t0\r\n",
                quest.title, quest.step);
            text += Format(u"<Clear Condition>\r\n// kind\ta\tb\tmap\tx\ty\tvalue\tname\ttext\r\n"
                           u"QUEST_CLEAR_COND_%s\t%s\t%s\t-1\t0\t0\t0\tNULL\t0\r\n0\t0\t0\t0\t0\t0\t0\t0\t0\r\n",
                quest.condition, quest.value, quest.target);
            text += Format(u"<TimeAttack>\r\n0\r\n<Middle Reward>\r\n// money\titem\tcount\r\n0\t0\t0\r\n"
                           u"<Complete Reward>\r\n// group\tkind\ta\tb\r\n1\tMONEY\t%d\t0\r\n0\t0\t0\t0\r\n",
                quest.money);
            for (const char16_t* const element : { u"Title", u"Greeting Conversation", u"Middle Conversation",
                     u"Complete Conversation", u"PrevQuest NoneConversation" })
                text += Format(u"<%s>\r\n%s.%d.%s\r\n", element, quest.form, quest.step,
                    std::u16string_view(element).substr(0, 5));
            return text + u"<Image>\r\n// start\tmiddle\tclear\r\n-1\t-1\t-1\r\n";
        }

        std::u16string Texts(const Quest& quest)
        {
            std::u16string text =
                Format(u"%s.TITLE\t%s\r\n%s.GOODBYE\t%s\r\n", quest.form, quest.title, quest.form, quest.goodbye);
            const auto add = [&](const char16_t* key, const char16_t* words)
            { text += Format(u"%s.%d.%s\t%s\r\n", quest.form, quest.step, key, words); };
            add(u"Title", quest.title);
            for (int32_t page = 0; page < Quest::kPages && quest.offer[page]; page++)
                add(Format(u"Greet.%d", page + 1).c_str(), quest.offer[page]);
            add(u"Middl", quest.reminder);
            add(u"Compl.1", quest.thanks);
            add(u"PrevQ.1", quest.goodbye);
            if (quest.answer)
                text += Format(u"%s\t%s\r\n", quest.value, quest.answer);
            return text;
        }

        // Who gives them.
        std::u16string Givers()
        {
            std::u16string text = u"// what characters do\r\n<data>\r\nkey\r\n-\r\n-\r\nGUARD\r\n";
            text += Format(u"%d\t9001\r\n", int32_t(std::size(kQuests)));
            for (const Quest& quest : kQuests)
                text += Format(u"QUEST\t%s\t0\r\n", quest.form);
            return text + u"-\r\n<end>\r\n";
        }

        bool WriteQuests()
        {
            bool good = SaveTable(u"CharInfo\\SystemNPCInfo.ndt", Givers());
            std::u16string texts;
            for (const Quest& quest : kQuests)
            {
                good &= SaveTable(Format(u"NewQuest\\%s.ndt", quest.form), FormFile(quest)) &&
                        SaveTable(Format(u"NewQuest\\%s\\Quest_%s_eng.ndt", quest.form, quest.form), StepFile(quest));
                texts += Texts(quest);
            }
            return good && SaveFile(u"LANG/eng/TextMgr/TextMgr_Quest_eng.ntx",
                               { reinterpret_cast<const char*>(texts.data()), texts.size() * sizeof(char16_t) });
        }
        DEMO_PART(Quests, WriteQuests);
    }
}
