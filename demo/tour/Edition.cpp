/*
 * Lays out the data of the usual edition as that of another service area, then watches whether the
 * program still reaches for the usual one. MakeEdition sets the language and area first, because
 * folder names and table formats follow from them. It then copies the language folders file by
 * file, renaming and encoding on the way, and writes the settings and small tables that name the
 * edition. The watch is set last, and CountForeignFiles reports what it has counted.
 */
#include "demo/tour/Edition.h"

#include "base/DataFile.h"
#include "base/NationPath.h"
#include "core/Case.h"
#include "core/Format.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "demo/TableText.h"
#include "game/common/Language.h"
#include "platform/File.h"
#include "platform/Paths.h"
#include "platform/Settings.h"

#include <atomic>

namespace demo
{
    static constexpr std::u16string_view kUsual = u"eng";
    static std::atomic<int32_t> foreignFiles;

    static std::u16string Renamed(std::u16string name)
    {
        // The last "_eng." is sought in lower case, but replaced in the name as it stands. In
        // "Item_ENG.ndt" it is found at 4, and the three letters from 5 on give way to the
        // folder's name. A name without it stays as it is.
        const size_t at = LowerCase(name).rfind(u"_" + std::u16string(kUsual) + u".");
        return at == name.npos ? name : name.replace(at + 1, kUsual.size(), GetLanguageFolder());
    }

    // Tables lie in a container of the nation's own, where it has one.
    static bool CopyToEdition(const std::u16string& from, const std::u16string& to)
    {
        std::u16string mapped;
        const int32_t format = MapNationPathW(to, mapped);
        constexpr int32_t usual = 1;
        // Format 1 needs no encoding. A file whose path stays the same, as in LANG/ALL, is already
        // in place and must not be copied onto itself.
        if (format == usual)
            return from == to || platform::CopyFile(from, to);
        // The copy lands under the mapped name and is encoded there, so the source stays
        // untouched.
        return platform::CopyFile(from, mapped) && EncodeFile(mapped, format);
    }

    static bool CopyFolder(const std::u16string& from, const std::u16string& to)
    {
        bool good = platform::MakeFolders(to);
        for (const platform::FolderEntry& entry : platform::ListFolder(from))
        {
            const std::u16string source = from + u"/" + entry.name, target = to + u"/" + Renamed(entry.name);
            // Goes on after a failure: the other files are still copied, but the result stays
            // false.
            good &= entry.isFolder ? CopyFolder(source, target) : CopyToEdition(source, target);
        }
        return good;
    }

    // Whatever looks into the usual edition's folder would find nothing where only this one is installed.
    static void WatchFolders()
    {
        // Static, because the platform is handed its address and asks it long after this function
        // has returned.
        static constexpr platform::FileSource watch = {
            .fetch =
                [](const std::u16string& path)
            {
                if (LowerCase(path).find(u"\\lang\\" + std::u16string(kUsual) + u"\\") == path.npos)
                    return;
                foreignFiles++;
                LogError("%s belongs to another edition", ToUtf8(path));
            },
            .isToCome = [](const std::u16string&, bool) { return false; },
            .list = [](const std::u16string&) { return std::vector<std::u16string>(); },
        };
        platform::SetFileSource(&watch);
    }

    bool MakeEdition(int32_t serviceArea)
    {
        // An area without a language is refused before anything is written.
        if (!SetLanguageCode(serviceArea))
            return false;
        SetNationPathArea(serviceArea);
        const std::u16string folder = GetLanguageFolder();
        // The steps are joined by &&, so the first that fails keeps the later ones from running.
        const bool good = platform::SetSetting(platform::kProgramSettings, u"ServiceArea", serviceArea) &&
                          CopyFolder(u"LANG/" + std::u16string(kUsual), u"LANG/" + folder) &&
                          CopyFolder(u"LANG/ALL", u"LANG/ALL") &&
                          SaveTable(u"PatchInfo\\PatchInfo.ndt",
                              Format(u"// the texts' language\r\n[Default Language]\r\n%s\r\n", folder)) &&
                          SaveRows(u"RegistSite\\RegistSite.ndt", u"site\tshown\tusual\ton", u"0\t1\t1\t1\r\n") &&
                          platform::WriteFile(u"PatchInfo\\Patch.dat", "version=20105\r\nlitecheck=0\r\n");
        // Not before the copying, which itself reads from the usual folder and would be counted.
        WatchFolders();
        return good;
    }

    int32_t CountForeignFiles() { return foreignFiles; }
}
