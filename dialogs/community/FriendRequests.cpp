/*
 * Builds a FriendRequest from a known person or from typed text, and sends it.
 */
#include "dialogs/community/FriendRequests.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/world/cltServerList.h"
#include "net/records/ChatRequest.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDialogInterface.h"

// Where several servers meet, his own is named before him.
void AskToBeFriend(std::u16string_view name, int32_t server)
{
    WorldRecord home;
    // home is filled by FindServer and read only if that succeeded; otherwise the bare name goes
    // out. Server "Alpha" and name "Bob" give "Alpha Bob".
    const bool isNamed =
        pclClient->HasServerAttribute(kServerSeveralServers) && pclClient->GetServerList().FindServer(server, home);
    FriendRequest request;
    request.name = isNamed ? Format(u"%s %s", home.name, name) : std::u16string(name);
    CDialogInterface::Send(request);
}

void AskToBeFriend(const CDUIEditBox& name)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    const std::u16string wanted = name.GetText();
    if (wanted.empty() || !self)
        return;
    // Asking oneself brings a notice instead of a request.
    if (wanted == self->GetName())
        return void(pclClient->ShowNotifyMsg(MessageBoxText(408).Get(), MessageBoxText(409).Get()));
    FriendRequest request;
    // Sent exactly as typed, with no server name put before it.
    request.name = wanted;
    CDialogInterface::Send(request);
}
