#include "dialogs/community/FriendRequests.h"

#include "game/cltClient.h"
#include "game/world/cltServerList.h"
#include "net/records/ChatRequest.h"
#include "ui/CDialogInterface.h"

// Where several servers meet, his own is named before him.
void AskToBeFriend(std::u16string_view name, int32_t server)
{
    WorldRecord home;
    const bool isNamed =
        pclClient->HasServerAttribute(kServerSeveralServers) && pclClient->GetServerList().FindServer(server, home);
    FriendRequest request;
    request.name = isNamed ? Format(u"%s %s", home.name, name) : std::u16string(name);
    CDialogInterface::Send(request);
}
