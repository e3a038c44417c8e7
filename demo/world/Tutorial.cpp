// The first steps of a new hero in Ashgrove: a few words when they are of use.
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/texts/DemoText.h"

namespace demo
{
    namespace
    {
        enum Caption : int32_t
        {
            kWelcome = 1,
            kGuard,
            kMap,
            kFight,
            kTurn,
        };

        constexpr struct
        {
            const char16_t* trigger;
            int32_t value;
            Caption caption;
        } kSteps[] = { { u"TRIGGER_CHECKTIME", 4000, kWelcome }, { u"TRIGGER_CHECKTIME", 13000, kGuard },
            { u"TRIGGER_DOQUEST", 1001, kMap }, { u"TRIGGER_SELECTSOL", 0, kFight },
            { u"TRIGGER_TURNOVER", 0, kTurn } };

        bool WriteTutorial()
        {
            constexpr int32_t kMilliseconds = 9000;
            std::u16string rows = u"// step, trigger, five values, report, action, five values, text\r\n[EVENT]\r\n";
            int32_t number = 0;
            for (const auto& step : kSteps)
                rows += Format(u"%d\t%s\t%d\t0\t0\t0\t0\t1\tACTION_TEXT\t%d\t%d\t255\t236\t190\t-\r\n", number++,
                    step.trigger, step.value, kMilliseconds, int32_t(step.caption));
            return SaveTable(u"LANG\\ALL\\Tutorial\\Tutorial1.ndt", rows);
        }
        DEMO_PART(Tutorial, WriteTutorial);
    }
}

DEMO_TEXTS(Tutorial,
    { 20, 1,
        u"Welcome to Ashgrove, #name#! W, S, Q and E take you about, A and D turn you. Or click where you want to "
        u"go." },
    { 20, 2, u"The guard at the gate has something to do for newcomers. A click takes you to him." },
    { 20, 3, u"The map of the world opens with the button beside the small map." },
    { 20, 4, u"A click on an enemy strikes him. What else your people can do stands below." },
    { 20, 5, u"Now it is their turn. Yours comes again in a moment." });
