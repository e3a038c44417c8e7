// The web pages that the client opens, named by number; the edition's tables hold their addresses.
#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <string_view>

enum WebLink : int32_t
{
    kLinkRegister = 2,
    kLinkItemMall = 3,
    kLinkEvent = 4,
    kLinkCharge = 6,
    kLinkAgreement = 17,
    kLinkSecondPassword = 21,
    kLinkFanPage = 25,
    kLinkSecondFanPage = 26,
};

class cltUrlManager
{
public:
    static constexpr int32_t kLinks = 32, kBlogs = 12;

    bool LoadData();

    // In the player's browser; "" and "NULL": nothing.
    void ShellOpen(const char16_t* address, int32_t showMode, bool hasKey = false);
    void OpenUrl(int32_t link, int32_t showMode = 1); // some open in a dialog
    const char16_t* GetLink(int32_t index) const;     // null: none
    bool HasLink(int32_t index) const;                // that leads somewhere
    const char16_t* GetBlog(int32_t index) const;
    const char16_t* GetShopOfPlayer() const; // takes his account and key
    const char16_t* FindChannelCode(int32_t number) const;
    static int32_t FindLinkIndex(std::u16string_view key); // 0: unknown

private:
    struct Link
    {
        std::u16string address;
        bool flag = false; // opened inside the game
    };
    struct Channel
    {
        int32_t number = 0;
        std::u16string code;
    };

    void OpenShop(const std::u16string& address);

    std::array<Link, kLinks> links;
    std::array<std::u16string, kBlogs> blogs;
    std::array<Channel, 6> channels;
};

// How the web shop is told the account: for its eyes only, in letters that an address can hold.
std::string ScrambleAccount(std::string_view account);
// Every byte but letters, digits and some marks becomes %xx.
std::u16string EncodeForUrl(std::u16string_view text);
