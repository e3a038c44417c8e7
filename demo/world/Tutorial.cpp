// The first steps of a new hero in Ashgrove: a few words when they are of use.
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/texts/DemoText.h"

namespace demo
{
    namespace
    {
        // The first three are numbers of texts and have to match those at the end of the file.
        constexpr int32_t kWelcome = 9701, kGuard = 9702, kMap = 9703, kNoPictures = 2;

        // Steps are numbered by their order here. A message has its text's number as the second
        // value; where an action needs only one value, the second is zero.
        constexpr struct
        {
            const char16_t* trigger;
            int32_t value;
            const char16_t* action;
            int32_t values[2];
        } kSteps[] = { { u"TRIGGER_CHECKTIME", 600, u"ACTION_CAMERA", { 9000 } },
            { u"TRIGGER_CHECKTIME", 6500, u"ACTION_MSGDLG", { 12'000, kWelcome } },
            { u"TRIGGER_CHECKTIME", 16'000, u"ACTION_MSGDLG", { 10'000, kGuard } },
            { u"TRIGGER_DOQUEST", 1001, u"ACTION_MSGDLG", { 10'000, kMap } },
            { u"TRIGGER_SELECTSOL", 0, u"ACTION_TUTORIALDLG", { kNoPictures } },
            { u"TRIGGER_TURNOVER", 0, u"ACTION_STOPACTION", { 4 } } };

        // Each row has fifteen columns, but a step fills only the first of the five trigger values
        // and the first two of the five action values; the others are zeros. The text column holds
        // just a dash, since messages find their words by number.
        bool WriteTutorial()
        {
            std::u16string rows = u"// step, trigger, five values, report, action, five values, text\r\n[EVENT]\r\n";
            int32_t number = 0;
            for (const auto& step : kSteps)
                rows += Format(u"%d\t%s\t%d\t0\t0\t0\t0\t1\t%s\t%d\t%d\t0\t0\t0\t-\r\n", number++, step.trigger,
                    step.value, step.action, step.values[0], step.values[1]);
            return SaveTable(u"LANG\\ALL\\Tutorial\\Tutorial1.ndt", rows);
        }
        DEMO_PART(Tutorial, WriteTutorial);
    }
}

// Changing 9701 to 9703 here means changing kWelcome, kGuard and kMap as well. No step above
// refers to 5387 by its number.
DEMO_TEXTS(Tutorial, { 8, 9701, u"W, S, Q and E take you about. Or click where you want to go." },
    { 8, 9702, u"The guard at the gate has work for newcomers. A click takes you to him." },
    { 8, 9703, u"The map of the world opens with the button beside the small map." },
    { 8, 5387, u"A click on an enemy strikes him. What else your people can do stands below." });
