// The program reads the files of all its quests. Of those that the demo world does not have they say nothing.
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "platform/Paths.h"
#include "platform/TextCoding.h"

#include <fstream>

namespace demo
{
    namespace
    {
        constexpr std::string_view kForms[] = {
#define QUEST_FORM(number, name) #name,
#include "game/quest/QuestForms.inc"
#undef QUEST_FORM
        };

        // What another part has written stays. So many files in one folder are written past the program's search for
        // names, which would read the folder anew after each.
        bool WriteWhereMissing(const std::filesystem::path& path)
        {
            if (std::filesystem::exists(path))
                return true;
            std::filesystem::create_directories(path.parent_path());
            const std::string text =
                platform::EncodeText(u"\xFEFF// not in this world\r\n", platform::TextEncoding::Utf16);
            return bool(std::ofstream(path, std::ios::binary).write(text.data(), std::streamsize(text.size())));
        }

        bool WriteQuestForms()
        {
            bool good = SaveRows(u"NewQuest\\QuestInit.ndt", u"nothing yet", u"") &&
                        SaveRows(u"NewQuest\\OneDayQuestInfo.ndt", u"nothing yet", u"");
            const std::filesystem::path folder = platform::PathForWriting(u"NewQuest");
            if (!std::filesystem::exists(folder / "QuestTypeInfo.ndt")) // the quests' own part has a better one
                good &= SaveRows(u"NewQuest\\QuestTypeInfo.ndt", u"nothing yet", u"");
            for (const std::string_view form : kForms)
                good &= WriteWhereMissing(folder / Format("%s.ndt", form)) &&
                        WriteWhereMissing(folder / form / Format("Quest_%s.ndt", form));
            return good;
        }
        DEMO_PART(QuestForms, WriteQuestForms);
    }
}
