// Which lines the chat window shows: one small window for the channels, one for what the system tells.
#include "core/WindowIds.h"
#include "dialogs/community/CFChatDlg.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"

namespace
{
    // Each box is one filter of the chat window, which keeps them and tells the server.
    struct FilterBox
    {
        // The id must be unique within its table, because ChangeFilter finds the box by it.
        int32_t control;
        const char16_t* name;
        // The number that is handed to the getter and setter of the chat window.
        int32_t filter;
    };
    // The last column uses the filter numbers of ChatChannel, such as 8 for kChatContinent. The
    // rows cover 0 to 10, which is all below kFilters.
    constexpr FilterBox kChannels[] = {
        { 103, u"checkbox_area", 8 },
        { 104, u"checkbox_classmate", 4 },
        { 105, u"checkbox_party", 1 },
        { 106, u"checkbox_guild", 2 },
        { 107, u"checkbox_normal", 0 },
        { 108, u"checkbox_nation", 3 },
        { 109, u"checkbox_raidgroup", 5 },
        { 110, u"checkbox_advertisement", 7 },
        { 111, u"checkbox_seebattle", 6 },
        { 112, u"checkbox_bfally", 9 },
        { 113, u"checkbox_bgteam", 10 },
    };
    // These filters are counted on their own: 0 is the notify box here, but the normal chat above.
    // They must go through the getter and setter for system lines.
    constexpr FilterBox kSystemLines[] = {
        { 92, u"checkbox_notify", 0 },
        { 93, u"checkbox_exp", 1 },
        { 94, u"checkbox_rumor", 2 },
        { 95, u"checkbox_item", 3 },
        { 96, u"checkbox_fight", 4 },
        { 97, u"checkbox_personmakeexp", 5 },
        { 98, u"checkbox_guild", 6 },
        { 99, u"checkbox_nation", 7 },
        { 100, u"checkbox_raidgroup", 8 },
        { 101, u"checkbox_bgteam", 9 },
    };

    // The table and the two methods of the chat window are template arguments, so both windows
    // share this code and differ in what they are given.
    template <const auto& boxes, bool (CFChatDlg::*get)(int32_t) const, void (CFChatDlg::*set)(int32_t, bool)>
    class FilterDlg : public CDialogInterface
    {
    public:
        void Show() override
        {
            const auto* const chat = pclClient->GetDialog<CFChatDlg>();
            // Without the chat window there are no filters to show, so this one stays closed.
            if (!chat)
                return;
            // Read again at each opening, since the boxes keep no state of their own that counts.
            for (const FilterBox& box : boxes)
                static_cast<CDUICheckBox*>(FindControl(box.control))->SetChecked((chat->*get)(box.filter));
            CDialogInterface::Show();
        }

    protected:
        // Run at compile time, because Layout needs a constexpr table. The title takes entry 0 and
        // box i takes entry i + 1, so eleven boxes make twelve entries.
        static consteval auto MakeControls(int32_t title)
        {
            std::array<ControlBinding, std::size(boxes) + 1> lines;
            lines[0] = Unnamed<CDUIStatic>(title, u"statictext_title");
            for (size_t i = 0; i < std::size(boxes); i++)
                lines[i + 1] = Unnamed<CDUICheckBox>(boxes[i].control, boxes[i].name, Change<&FilterDlg::ChangeFilter>);
            return lines;
        }

    private:
        // All boxes share this handler, and the id of the changed one leads to its filter. Without
        // the chat window the change goes nowhere.
        void ChangeFilter(CDUIControl* control)
        {
            auto* const chat = pclClient->GetDialog<CFChatDlg>();
            for (const FilterBox& box : boxes)
                if (chat && box.control == control->GetId())
                    (chat->*set)(box.filter, static_cast<CDUICheckBox*>(control)->IsChecked());
        }
    };

    class CFSelectChatDlg : public FilterDlg<kChannels, &CFChatDlg::GetChannelFilter, &CFChatDlg::SetChannelFilter>
    {
    public:
        const DialogLayout& Layout() const override
        {
            static constexpr auto controls = MakeControls(102);
            static constexpr DialogLayout layout = { .file = u"DUI/Data/Chat/DLG_CheckChat.ddf",
                .dialog = u"dialog_checkchat",
                .controls = controls,
                .reopen = Reopen::Closes,
                .hidden = true };
            return layout;
        }

    private:
        void OnCreate() override
        {
            constexpr int32_t advertisement = 110; // who shouts is always heard
            // Only hidden, not left out of the table: Show looks up every box there and uses it
            // unchecked.
            FindControl(advertisement)->SetVisible(false);
        }
    };

    class CFSystemChatModeDlg : public FilterDlg<kSystemLines, &CFChatDlg::GetSystemFilter, &CFChatDlg::SetSystemFilter>
    {
    public:
        const DialogLayout& Layout() const override
        {
            // The title's id is given apart, as the table lists nothing but check boxes.
            static constexpr auto controls = MakeControls(91);
            static constexpr DialogLayout layout = { .file = u"DUI/Data/Chat/DLG_SystemChatMode.ddf",
                .dialog = u"dialog_systemchatmode",
                .controls = controls,
                .reopen = Reopen::Closes,
                .hidden = true };
            return layout;
        }
    };
}
// Both classes are local to this source and have no kId of their own, so they are registered under
// named window ids.
REGISTER_DIALOG(CFSelectChatDlg, kSelectChatWindow);
REGISTER_DIALOG(CFSystemChatModeDlg, kSystemChatModeWindow);
