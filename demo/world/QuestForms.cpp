// The program reads the files of all its quests. Of those that the demo world does not have they say nothing.
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "platform/File.h"

namespace demo
{
    namespace
    {
        constexpr std::u16string_view kForms[] = {
#define QUEST_FORM(number, name) u"" #name,
#include "game/world/QuestForms.inc"
#undef QUEST_FORM
        };

        // What another part has written stays.
        bool WriteWhereMissing(const std::u16string& path)
        {
            return platform::FileExists(path) || SaveTable(path, u"// not in this world\r\n");
        }

        bool WriteQuestForms()
        {
            bool good = SaveRows(u"NewQuest\\QuestInit.ndt", u"nothing yet", u"") &&
                        SaveRows(u"NewQuest\\OneDayQuestInfo.ndt", u"nothing yet", u"") &&
                        SaveRows(u"NewQuest\\QuestTypeInfo.ndt", u"nothing yet", u"");
            for (const std::u16string_view form : kForms)
                good &= WriteWhereMissing(Format(u"NewQuest\\%s.ndt", form)) &&
                        WriteWhereMissing(Format(u"NewQuest\\%s\\Quest_%s.ndt", form, form));
            return good;
        }
        DEMO_PART(QuestForms, WriteQuestForms);
    }
}
