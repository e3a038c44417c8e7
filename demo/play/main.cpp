// kestrovia-play --data FOLDER: the game with the demo world's server beside it and the demo account filled in.
#include "client/Program.h"
#include "client/cltClient.h"
#include "demo/server/LoopbackServer.h"
#include "dialogs/login/CFLoginDlg.h"
#include "ui/CDUIEditBox.h"

#include <string>
#include <vector>

static void FillDemoAccount()
{
    static bool filled = false; // once: what the player types stays
    const auto* const login = pclClient->GetDialog<CFLoginDlg>();
    if (login && !filled)
        for (const auto& [name, text] :
            { std::pair{ u"editbox_NONAME1", u"wanderer" }, { u"editbox_NONAME2", u"welcome" } })
            if (auto* const box = dynamic_cast<CDUIEditBox*>(login->FindControlByName(name)); box && !*box->GetText())
                box->SetText(text);
    filled = login;
}

int main(int argc, char** argv)
{
    const LoopbackServer server(OnFreePorts());
    std::string port = std::to_string(server.GetLoginPort());
    char portOption[] = "--login-port", launch[] = "demo";
    std::vector<char*> arguments(argv, argv + argc);
    arguments.insert(arguments.end(), { portOption, port.data(), launch });
    return RunProgram(int(arguments.size()), arguments.data(), FillDemoAccount);
}
