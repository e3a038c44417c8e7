/*
 * Writes the layout files of the dialogs, joining into one text the dialogs that share a file
 * name. Drawn layouts are gathered first, then plain ones for the registered dialogs and the pages
 * of buildings. The first entry for a pair of file and dialog wins, so this order keeps a plain
 * layout from displacing a drawn one. Saving starts when all are gathered.
 */
#include "demo/interface/DrawnLayout.h"

#include "core/Format.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "demo/DemoPart.h"
#include "demo/SaveFile.h"

#include <map>
#include <set>

bool WriteLayouts()
{
    std::map<std::u16string, std::string> files; // several dialogs may stand in one
    // Holds views, not copies: the names must outlive the dialog objects, which are gone after
    // each step.
    std::set<std::pair<std::u16string_view, std::u16string_view>> drawn;
    const auto add = [&](const DialogLayout& layout, const std::string& text)
    {
        const bool isNew = drawn.insert({ layout.file, layout.dialog }).second;
        if (isNew)
            files[Format(layout.file, u"eng")] += text;
        return isNew;
    };
    const auto addPlain = [&](const CDialogInterface& dialog)
    {
        const DialogLayout& layout = dialog.Layout();
        if (layout.file && add(layout, WriteLayout(layout)))
            LogInfo("nobody has drawn %s", ToUtf8(layout.dialog));
    };
    Registered<DrawnLayout>::ForEach(
        [&](const DrawnLayout& entry)
        {
            const auto dialog = entry.make();
            if (dialog->Layout().file)
                add(dialog->Layout(), WriteLayout(dialog->Layout(), entry.window, entry.places));
        });
    Registered<DialogEntry>::ForEach(
        [&](const DialogEntry& entry)
        {
            const auto dialog = entry.make();
            addPlain(*dialog);
            if (const auto* const building = dynamic_cast<const CFStrBaseDlg*>(dialog.get()))
            {
                for (const Facility::Tab& tab : building->GetFacility().tabs)
                    addPlain(*tab.page());
                if (const PageMaker chiefPage = building->GetFacility().chiefPage)
                    addPlain(*chiefPage());
            }
        });
    bool good = true;
    // A file that fails does not stop the others, but it makes the result false.
    for (const auto& [file, text] : files)
        good &= demo::SaveFile(file, text);
    return good;
}
DEMO_PART(Layouts, WriteLayouts);
