/*
 * Reads chat commands from a UTF-16 text file and sends them one by one. Load fills the queue with
 * the lines that contain a slash, and Action sends the front one at a time, with the pause that
 * Layout hands to PlanWindow. Closing the window empties the queue and so stops the rest.
 */
#include "tools/cltDevGMOrder.h"

#include "base/Strings.h"
#include "dialogs/community/cltChatManager.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "platform/TextFile.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIIMEEditBox.h"

const PlannedLayout& cltDevGMOrder::Layout() const
{
    using D = cltDevGMOrder;
    static constexpr ControlBinding controls[] = {
        Bind<&D::file>(1605, u"", Enter<&D::Load>),
        Unnamed<CDUIButton>(2569, u"로드", Click<&D::Load>),
        Unnamed<CDUIButton>(2570, u"종료", Click<&D::Hide>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr ControlSpot spots[] = {
        { 1605, 10, 34, 300 },
        { 2569, 130, 62, 86 },
        { 2570, 224, 62, 86 },
    };
    constexpr int32_t chatPause = 1100; // the chat takes a line a second
    static constexpr PlannedLayout layout =
        PlanWindow(u"운영자 명령어 파일 로드", { 320, 92 }, controls, spots, chatPause);
    return layout;
}
REGISTER_DIALOG(cltDevGMOrder, cltDevGMOrder::kId);

void cltDevGMOrder::OnOpen()
{
    // A path typed earlier stays when the window opens again.
    if (!file->GetLength())
        file->SetText(u"Config/GMOrder.txt");
}

void cltDevGMOrder::Load()
{
    constexpr size_t longest = 255;
    if (!FindOwnChar())
        return;
    const std::u16string path = PathIn(*file, u".txt");
    platform::TextFile text(path, platform::TextMode::Read, platform::TextEncoding::Utf16);
    if (!text.IsOpen())
        return Note(u"", path);
    // The old queue goes only once the new file is open, so a wrong path does not stop commands
    // that are still waiting.
    commands.clear();
    std::u16string line;
    // The search for the tab starts at the first visible character, so an indent does not cut the
    // line to nothing: tab, "/go 5", tab, "remark" keeps the first tab and "/go 5". Without a
    // later tab the whole line counts.
    while (text.ReadLine(line))
        if (ContainsText(line, u"/")) // behind a tab stands a remark
            commands.emplace_back(Left(line.substr(0, line.find(u'\t', line.find_first_not_of(u" \t"))), longest));
}

void cltDevGMOrder::Action()
{
    constexpr int16_t command = 1;
    if (commands.empty())
        return;
    // The command leaves the queue after the chat has taken it, so a refused one stays in front
    // and the order is kept.
    if (!pclClient->GetChatManager().SendChat(command, commands.front().c_str(), 0, 0, false))
        return; // the game master has just said something himself: it is said next time
    commands.pop_front();
    if (commands.empty())
        Note(u"파일 로드 완료", file->GetText());
}
