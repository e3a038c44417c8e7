/*
 * Shows a log of coloured lines with an input box below it. Enter in the box and the button run
 * the same handler, which appends the typed text under a fixed speaker name and then empties the
 * box. The log is filled with sample lines on creation and afterwards grows by what is typed here.
 */
#include "demo/gallery/Gallery.h"
#include "demo/interface/DrawnLayout.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIIMEEditBox.h"

namespace
{
    // A log, and a line to type into, with any input method.
    class GalleryChat : public CDialogInterface
    {
        const DialogLayout& Layout() const override
        {
            using D = GalleryChat;
            static constexpr ControlBinding controls[] = {
                Unnamed<CDUIStatic>(10, u"statictext_title", Words(u"Talk"), kLineCentre),
                Bind<&D::log>(11, u"editbox_log"),
                Bind<&D::line>(12, u"imeedit_line", Enter<&D::Say>),
                Unnamed<CDUIButton>(13, u"button_say", Words(u"Say"), Click<&D::Say>),
            };
            static constexpr DialogLayout layout = {
                .file = u"DUI/Demo/Chat.ddf", .dialog = u"dialog_gallery_chat", .controls = controls
            };
            return layout;
        }

        void OnCreate() override
        {
            // The three modes are joined with | and switched on in one call, before the first line
            // arrives. Read-only concerns typing: the code still adds lines through AppendText.
            log->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine | CDUIEditBox::kRich, true);
            const struct
            {
                const char16_t* text;
                Color color;
            } lines[] = {
                { u"The gates open at dawn.", 0xFFE4B200 },
                { u"루미아: 안녕하세요! 오늘 같이 갈래요?", 0xFFE3E3E3 },
                { u"Ironbeard: Aye. Meet me at the old mill, and bring the crystal that we found in the cave.",
                    0xFFE3E3E3 },
                { u"하늘소리: 좋아요 :)", 0xFFBEFB48 },
                { u"Ярослава: Доброе утро! Я тоже пойду.", 0xFFE3E3E3 },
                { u"Marigold joined the squad.", 0xFF3DBCF2 },
            };
            for (const auto& entry : lines)
                log->AppendText(entry.text, entry.color);
            // Left in the box as a start, so the first Enter adds "Wanderer: Hello 여러분" to the
            // log.
            line->SetText(u"Hello 여러분");
        }

        // The text has to be read before ClearText, since the new log line is built from it.
        void Say()
        {
            // Only a length of zero is turned away; a line of spaces is still added.
            if (line->GetLength())
                log->AppendText(Format(u"Wanderer: %s", line->GetText()).c_str(), 0xFFE3E3E3);
            line->ClearText();
        }

        CDUIEditBox* log;
        CDUIIMEEditBox* line;
    };
    REGISTER_DIALOG(GalleryChat, kGalleryChat);

    constexpr ControlPlace kChatPlaces[] = {
        { u"statictext_title", { 10, 4, 290, 26 } },
        { u"editbox_log", { 12, 36, 316, 150 } },
        { u"imeedit_line", { 12, 158, 250, 180 } },
        { u"button_say", { 256, 157, 316, 181 } },
    };
    DRAWN_LAYOUT(GalleryChat, { 328, 192 }, kChatPlaces);
}
