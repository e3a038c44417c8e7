// What the program asks for before it has a window: which edition this is, its version, its servers, its switches.
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "platform/File.h"

namespace demo
{
    namespace
    {
        // A table without rows: the dash stands where the other <data> tables have their column
        // names, and <end> follows at once. It is written for the kinds of limits under which
        // nothing is listed.
        constexpr std::u16string_view kEmpty = u"// empty\r\n<data>\r\n-\r\n<end>\r\n";

        // Answers true only if every file was written. The folders' results are not looked at, so
        // a folder that could not be made shows only when a write into it fails.
        bool WriteEdition()
        {
            for (const auto* folder : { u"PatchInfo", u"LANG\\eng\\LimitInfo", u"LANG\\ALL", u"Config", u"ScreenShot" })
                platform::MakeFolders(folder);

            // The chain stops at the first failure, and the files after it are then not tried.
            bool good =
                platform::WriteFile(u"GameMode.txt", "2 0 0 1\r\n") &&
                platform::WriteFile(u"PatchInfo\\Patch.ini", "[patch]\r\nversion=20105\r\nlitecheck=0\r\n") &&
                SaveTable(
                    u"PatchInfo\\PatchInfo.ndt", u"// the language of the texts\r\n[Default Language]\r\neng\r\n") &&
                SaveTable(u"LANG\\eng\\VersionInfo.ndt", u"// version\r\n[Version]\r\ndata\t20105\r\n") &&
                SaveTable(u"LANG\\ALL\\SetupInfo.ndt", u"// set-up\r\n[Setup]\r\ndemo\r\n[Names]\r\ndemo\tdemo\r\n") &&
                SaveTable(u"LANG\\eng\\SoftKeyboard.ndt",
                    u"// keys on the screen\r\n<Config>\r\nTRUE\r\n2\r\n<Data>\r\n"
                    u"3281\t0123456789abcdefghijklmnopqrstuvwxyz\r\n9016\t!?.,:;()+-*/=_@$%&\r\n") &&
                SaveTable(u"ServerIP.ndt",
                    u"// login servers\r\n<data>\r\nfirst\tsecond\r\n127.0.0.1\t127.0.0.1\r\n<end>\r\n") &&
                SaveTable(u"LANG\\eng\\LimitInfo\\SystemLimitInfo.ndt",
                    u"// features that are off\r\n<data>\r\nfeature\tremark\tside\tvalue\r\n"
                    u"LOGIN_ENCRYPT\tx\tCLIENT\t1\r\n"
                    u"ITEMROTATION\tx\tCLIENT\t1\r\n<end>\r\n");
            // Unlike the chain above, &= still calls SaveTable when good is already false, so each
            // of the nine tables is tried and one failure is kept to the end. Char gives
            // CharLimitInfo.ndt.
            for (const char16_t* limit :
                { u"Char", u"Item", u"Village", u"Map", u"Gate", u"Quest", u"SolSkin", u"Strength", u"Craft" })
                good &= SaveTable(std::u16string(u"LANG\\eng\\LimitInfo\\") + limit + u"LimitInfo.ndt", kEmpty);
            return good;
        }
        DEMO_PART(Edition, WriteEdition);
    }
}
