// The game with the demo world's server beside it and the demo account filled in.
#include "client/Program.h"
#include "core/Random.h"
#include "demo/server/DemoMessenger.h"
#include "demo/server/LoopbackServer.h"
#include "dialogs/login/CFLoginDlg.h"
#include "game/cltClient.h"
#include "platform/CommandLine.h"
#include "platform/File.h"
#include "ui/CDUIEditBox.h"

#include <cstring>
#include <random>

// Points to the server that lives in main, and is set before RunProgram gets HelpLogin, the one
// way by which it is used here.
static LoopbackServer* demoServer;

// Who plays for the first time flies to the village.
static void WelcomeNewcomer()
{
    constexpr std::u16string_view mark = u"Config/SeenOverview.dat";
    if (platform::FileExists(mark))
        return;
    // Only the file's existence is looked at, so its content does not matter. It is written at the
    // first login dialog, and later starts return above.
    platform::WriteFile(mark, "1");
    demoServer->Do([](LoopbackServer& server) { server.SetOverview(true); });
}

static void FillAccount(const CDialogInterface& login)
{
    // A box that is absent or of another type gives a null pointer and is passed over, and one
    // that already holds text keeps it.
    for (const auto& [name, text] :
        { std::pair{ u"editbox_NONAME1", u"wanderer" }, { u"editbox_NONAME2", u"welcome" } })
        if (auto* const box = dynamic_cast<CDUIEditBox*>(login.FindControlByName(name)); box && !box->GetLength())
            box->SetText(text);
}

static void HelpLogin()
{
    static bool filled = false; // once: what the player types stays
    const CDialogInterface* const login = pclClient->GetDialog(CFLoginDlg::kId);
    if (login && !filled)
    {
        FillAccount(*login);
        WelcomeNewcomer();
    }
    // This follows the dialog: while it stays there nothing is filled again, and once it is gone
    // the next one is filled anew.
    filled = login;
}

static constexpr std::string_view kUsage =
    "kestrovia-play --data FOLDER [--user FOLDER] [--foreign]: the game with a small world of its own\n"
    "\n"
    "    --foreign  its server is as others run theirs: large, busy, with numbers and a clock of its own\n";

int main(int argc, char** argv)
{
    if (const auto answer = platform::AnswerHelp(argc, argv, kUsage))
        return *answer;
    SeedRandom(std::random_device()());
    SetMessengerLibrary(MakeDemoMessenger());
    std::vector<char*> arguments(argv, argv + argc);
    // The word is taken out of the list, so that the client does not get an option meant for the
    // server; the number of words removed becomes true or false.
    const bool foreign = std::erase_if(arguments, [](const char* word) { return !std::strcmp(word, "--foreign"); });
    LoopbackServer server(OnFreePorts({ .foreign = foreign }));
    demoServer = &server;
    // The argument list holds bare pointers into port, portOption and launch, so these must live
    // until RunProgram returns.
    std::string port = std::to_string(server.GetLoginPort());
    char portOption[] = "--login-port", launch[] = "demo";
    arguments.insert(arguments.end(), { portOption, port.data(), launch });
    return RunProgram(int(arguments.size()), arguments.data(), HelpLogin);
}
