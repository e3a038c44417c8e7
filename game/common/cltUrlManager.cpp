#include "game/common/cltUrlManager.h"

#include "base/Hashes.h"
#include "base/ReadTable.h"
#include "core/Case.h"
#include "core/Utf.h"
#include "core/WindowIds.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/login/cltClientLoginMgr.h"
#include "game/world/cltServerList.h"
#include "platform/CodePage.h"
#include "platform/Settings.h"
#include "platform/WebPage.h"
#include "platform/Window.h"

static constexpr uint8_t kKoreanPortal = 129;

// Their place is the link's number.
static constexpr std::u16string_view kKeys[cltUrlManager::kLinks] = {
    u"",
    u"Main",
    u"Regist",
    u"Itemmall",
    u"Event",
    u"Block",
    u"ItemamllCharge",
    u"couponEvent",
    u"popup",
    u"Webitemmall",
    u"WelcomeToComeback",
    u"VIPWEB",
    u"EventNoticeDlg",
    u"TRansFerAgree",
    u"AccountItemGive",
    u"LoginTrans",
    u"MyPage",
    u"orvelkorItemmall",
    u"orvelkorAgreement",
    u"OrvelJapanEvent",
    u"SecondPWInitOrvel",
    u"SecondPWInitBraxel",
    u"VokkWelcomeToComeback",
    u"VokkkorItemmall",
    u"VokkMain",
    u"FanCafe1",
    u"FanCafe2",
    u"ZOETV",
    u"MoskuKorItemMall",
    u"MoskuMain",
    u"TulvaneKorItemMall",
    u"TulvaneMain",
};

int32_t cltUrlManager::FindLinkIndex(std::u16string_view key)
{
    const auto found = std::find_if(
        std::begin(kKeys) + 1, std::end(kKeys), [&](std::u16string_view known) { return EqualNoCase(known, key); });
    return found == std::end(kKeys) ? 0 : int32_t(found - std::begin(kKeys));
}

bool cltUrlManager::LoadData()
{
    char16_t key[64], address[260];
    int32_t flag, number;
    const bool loaded = ReadAnyTable(
        LanguagePath(u"UrlList.ndt"), nullptr,
        [&]
        {
            if (const int32_t link = FindLinkIndex(key))
                links[size_t(link)] = { address, flag != 0 };
        },
        key, address, flag);

    NDataLoader table;
    if (!table.LoadFile(LanguagePath(u"Blog.ndt")))
        return loaded;
    const auto keepBlog = [&]
    {
        if (number >= 0 && number < kBlogs)
            blogs[size_t(number)] = address;
    };
    NDataReader lines; // in the form without a data block
    if (table.FindDataBegin())
        while (table.ReadRow(number, address))
            keepBlog();
    else if (lines.Load(LanguagePath(u"Blog.ndt"), NDataReader::kAngleSections))
        for (lines.BeginFirstSection(); !lines.IsEnd(); lines.NextLine())
            if (lines.ReadRow(number, address))
                keepBlog();
    table.Rewind();
    char16_t code[2];
    if (table.FindLine(u"<ChannelIndex>"))
        for (Channel& channel : channels)
        {
            if (!table.ReadRow(number, code))
                break;
            channel = { number, code };
        }
    return loaded;
}

const char16_t* cltUrlManager::GetLink(int32_t index) const
{
    return index >= 0 && index < kLinks ? links[size_t(index)].address.c_str() : nullptr;
}

static bool LeadsSomewhere(std::u16string_view address) { return !address.empty() && !EqualNoCase(address, u"NULL"); }

bool cltUrlManager::HasLink(int32_t index) const
{
    const char16_t* const address = GetLink(index);
    return address && LeadsSomewhere(address);
}

const char16_t* cltUrlManager::GetBlog(int32_t index) const
{
    return index >= 0 && index < kBlogs ? blogs[size_t(index)].c_str() : nullptr;
}

const char16_t* cltUrlManager::FindChannelCode(int32_t number) const
{
    for (const Channel& channel : channels)
        if (!channel.code.empty() && channel.number == (number & 0xFF))
            return channel.code.c_str();
    return nullptr;
}

void cltUrlManager::ShellOpen(const char16_t* address, int32_t, bool hasKey)
{
    const std::u16string_view page = address ? address : u"";
    if (!LeadsSomewhere(page))
        return;
    if (platform::Window* const window = pclClient->GetMainWindow(); window && window->IsFullScreen())
        window->Minimise(); // the browser would open behind the game
    hasKey ? platform::OpenSecretWebPage(page) : platform::OpenWebPage(page);
}

// Three portals have a shop of their own.
const char16_t* cltUrlManager::GetShopOfPlayer() const
{
    constexpr int32_t kShop = 7, kPortals = 3, kBeforePortals = 8;
    const int32_t portal = pclClient->GetLoginMgr().GetProviderCode();
    return GetBlog(portal >= 1 && portal <= kPortals ? kBeforePortals + portal : kShop);
}

// Where the shop has a page for each player its window fills that in.
void cltUrlManager::OpenShop(const std::u16string& address)
{
    pclClient->OpenWebShop(LeadsSomewhere(GetShopOfPlayer()) ? u"" : address.c_str());
}

// The charge page of one edition is asked for with who plays where.
static std::u16string ShopPageOfPlayer(std::u16string_view format)
{
    WorldRecord world;
    pclClient->GetServerList().FindServer(pclClient->GetLoginMgr().GetChosenWorld().id, world);
    const cltPersonInfoChild* const self = FindOwnPerson();
    const std::u16string key(pclClient->GetSessionRecord().providerText);
    return Format(format, platform::IsSecureWebAddress(format) ? key : std::u16string(), world.key,
        EncodeForUrl(self ? self->GetName() : u""))
        .substr(0, 2048);
}

void cltUrlManager::OpenUrl(int32_t link, int32_t showMode)
{
    if (link < 0 || link >= kLinks)
        return;
    const SessionRecord& session = pclClient->GetSessionRecord();
    const auto& [stored, flag] = links[size_t(link)];
    std::u16string address = stored;
    bool hasKey = false;
    if (pclClient->GetServiceArea() == 3 && (link == kLinkItemMall || link == kLinkCharge))
    {
        address = ShopPageOfPlayer(links[kLinkItemMall].address);
        hasKey = true;
    }

    switch (flag ? link : 0)
    {
        case kLinkItemMall:
            if (pclClient->GetLoginMgr().IsProvider(kKoreanPortal))
            {
                const std::string account = platform::ToCodePage(std::u16string(session.account) + u"@VELNOR");
                pclClient->SetWebAuthString(platform::FromCodePage(ScrambleAccount(account)).c_str());
            }
            return OpenShop(address);
        case 23:
        case 28:
        case 30: return OpenShop(address);
        case kLinkSecondPassword:
            if (!*pclClient->GetWebAuthString())
            {
                pclClient->OpenDialog(kSecondPassWindow);
                return;
            }
            address = Format(std::u16string_view(stored), EncodeForUrl(session.account),
                platform::IsSecureWebAddress(stored) ? pclClient->GetWebAuthString() : u"", u"N");
            pclClient->SetWebAuthString(u""); // good for one page
            hasKey = true;
            break;
        default: break;
    }
    ShellOpen(address.c_str(), showMode, hasKey);
}

std::string ScrambleAccount(std::string_view account)
{
    static constexpr std::string_view alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";
    static constexpr size_t marker = 32, hashLength = 7;

    // Operator and web shop agree on the key.
    std::u16string key = platform::EditionText(u"WebShopKey").value_or(u"5b1f0c7ad2e94386a1c05e7f92d4b683");
    key += char16_t(alphabet[marker]);
    char16_t hash[33];
    Md5HexW(key.c_str(), hash, int32_t(key.size()));

    std::string encoded;
    Base64Encode(account.data(), int32_t(account.size()), encoded);
    std::string scrambled(1, alphabet[marker]);
    for (size_t i = 0; i < encoded.size(); ++i)
    {
        const size_t found = alphabet.find(encoded[i]);
        const size_t position = found == std::string_view::npos ? 0 : found; // + / =
        scrambled += alphabet[(size_t(hash[i % hashLength]) + position + marker) % alphabet.size()];
    }
    return scrambled;
}

std::u16string EncodeForUrl(std::u16string_view text)
{
    static constexpr std::string_view plain = "!'()*-./:_~";
    std::u16string encoded;
    for (const char byte : ToUtf8(text))
    {
        const bool letter =
            (byte >= '0' && byte <= '9') || (byte >= 'A' && byte <= 'Z') || (byte >= 'a' && byte <= 'z');
        if (letter || plain.find(byte) != std::string_view::npos)
            encoded += char16_t(byte);
        else if (byte == ' ')
            encoded += u'+';
        else
            encoded += Format(u"%%%02x", uint8_t(byte));
    }
    return encoded;
}
