#include "demo/world/Fair.h"

#include "demo/DemoPart.h"
#include "demo/TableText.h"

namespace demo
{
    static bool WriteRiddles()
    {
        constexpr const char16_t* categories[] = { u"history", u"myth", u"culture", u"people" };
        std::u16string rows;
        for (int32_t number = 1; const Riddle& riddle : kRiddles)
            rows += Format(u"%d\t%s\t%d\t%s\t%s\r\n", number++, categories[riddle.category], riddle.level + 1,
                riddle.question, riddle.answer);
        return SaveRows(u"LANG\\eng\\Quiz\\GameQuizData.ndt", u"number\tcategory\tlevel\tquestion\tanswer", rows);
    }
    DEMO_PART(Riddles, WriteRiddles);
}
