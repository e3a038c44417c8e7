/*
 * Lists the game master commands that the own character's level admits and shows the levels and
 * the help text of the chosen one. Show fills the list anew each time, so a changed level counts
 * from the next opening. A row carries the command's number in the table, and Choose and OpenTool
 * use it to look the command up again.
 */
#include "dialogs/menu/CFGameMasterDlg.h"

#include "game/char/GMCommandTable.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/ListRefill.h"

const PlannedLayout& CFGameMasterDlg::Layout() const
{
    using D = CFGameMasterDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::commands>(1301, u"", Change<&D::Choose>, DoubleClick<&D::OpenTool>),
        Bind<&D::levels>(1680, u""),
        Bind<&D::explanation>(1681, u""),
        Unnamed<CDUIButton>(2, u"OK", Click<&D::OpenTool>),
        Unnamed<CDUIButton>(3, u"Cancel", Click<&D::Hide>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr ControlSpot spots[] = {
        { 1301, 10, 34, 190, 296 },
        { 1680, 208, 34, 292, 22, true },
        { 1681, 208, 64, 292, 232, true },
        { 2, 300, 306, 96 },
        { 3, 404, 306, 96 },
    };
    static constexpr PlannedLayout layout = PlanWindow(u"GM", { 510, 340 }, controls, spots);
    return layout;
}
REGISTER_DIALOG(CFGameMasterDlg, CFGameMasterDlg::kId);

void CFGameMasterDlg::Show()
{
    constexpr int32_t developer = 120; // sees also what is not open to use
    const GMCommandTable& table = pclClient->GetGMCommandTable();
    const cltCharClient* const self = FindOwnChar();
    // Without an own character the level counts as 0.
    const int32_t level = self ? self->GetGmLevel() : 0;
    const ListRefill refill(*commands);
    for (int32_t number = 1; number < table.GetCount(); number++)
    {
        const GMCommandTable::Command& command = table.GetCommand(number);
        // Two tests must pass: the level the command requires, and its being usable. From level
        // 120 on the second is waived, so an unusable command that requires 50 is hidden at 100
        // and listed at 120.
        if (level < table.GetRequiredLevel(command.name) || (level < developer && !command.usable))
            continue;
        CDUIListBoxItem row;
        // The dots mark a command with a tool window. They make the shown text differ from the
        // name, so the number is what identifies the command.
        row.SetColumnTextAndValue(0, command.tool > 0 ? command.name + u"..." : command.name, number);
        commands->AddItem(row);
    }
    CDialogInterface::Show();
}

void CFGameMasterDlg::Choose()
{
    const GMCommandTable& table = pclClient->GetGMCommandTable();
    const CDUIListBoxItem* const row = commands->GetSelectedItem();
    if (!row)
        return;
    const GMCommandTable::Command& command = table.GetCommand(int32_t(row->columns[0].userValue));
    char16_t text[1024], needed[128];
    GMCommandTable::FormatLevelList(command.levelMask, needed, std::size(needed));
    levels->SetText(Format(std::u16string_view(GetText_GameMaster(298)), needed));
    // The buffer has no initial content, so it is read only after MakeHelpText has returned true.
    if (table.MakeHelpText(command.name, text, std::size(text)))
        explanation->SetText(text);
}

void CFGameMasterDlg::OpenTool()
{
    const CDUIListBoxItem* const row = commands->GetSelectedItem();
    // No selected row and a command without a tool both come out as 0 or less, and nothing opens.
    const int32_t tool = row ? pclClient->GetGMCommandTable().GetCommand(int32_t(row->columns[0].userValue)).tool : 0;
    if (tool > 0)
        pclLogic->OpenDevTool(tool);
}
