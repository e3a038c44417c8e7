#include "patcher/NPatch.h"

#include "base/Hashes.h"
#include "base/NZlibFileCompressor.h"
#include "core/Format.h"
#include "platform/File.h"
#include "platform/Paths.h"
#include "platform/Prompt.h"
#include "tests/TestFolder.h"
#include "tests/platform/WebServer.h"

#include <gtest/gtest.h>
#include <openssl/evp.h>

namespace
{
    struct Patches : testing::Test
    {
        Patches()
        {
            key = EVP_PKEY_Q_keygen(nullptr, nullptr, "ED25519");
            uint8_t raw[32];
            size_t length = sizeof raw;
            EVP_PKEY_get_raw_public_key(key, raw, &length);
            std::string hex;
            for (const uint8_t byte : raw)
                hex += Format("%02x", byte);
            folder.Install(u"PatchInfo/PatchKey.txt", hex);
            folder.Install(u"nmap/old.map", "old");
        }
        ~Patches() override { EVP_PKEY_free(key); }

        static std::string Pack(std::string_view text)
        {
            platform::WriteFile(u"plain", text);
            NZlibFileCompressor().CompressFile(u"plain", u"packed");
            return *platform::ReadFile(u"packed");
        }
        static std::string Answer(const std::string& body)
        {
            return Format("HTTP/1.1 200 OK\r\nContent-Length: %d\r\nConnection: close\r\n\r\n", body.size()) + body;
        }
        void Offer(std::string_view name, std::string_view target, const std::string& packed, std::string sha = {})
        {
            list += Format(
                "%s\t%s\t%d\t0\t0\t0\t%s\r\n", name, target, packed.size(), sha.empty() ? Sha256Hex(packed) : sha);
            answers["/0/" + std::string(name)] = Answer(packed);
        }
        void Sign()
        {
            std::string signature(64, '\0');
            size_t length = signature.size();
            EVP_MD_CTX* const context = EVP_MD_CTX_new();
            EVP_DigestSignInit(context, nullptr, nullptr, nullptr, key);
            EVP_DigestSign(context, reinterpret_cast<uint8_t*>(signature.data()), &length,
                reinterpret_cast<const uint8_t*>(list.data()), list.size());
            EVP_MD_CTX_free(context);
            answers["/0/0.lst"] = Answer(list);
            answers["/0/0.lst.sig"] = Answer(signature);
        }
        static bool WaitUntilReady(const NPatch& patch)
        {
            for (int i = 0; i < 500 && !patch.IsReady(); i++)
                std::this_thread::sleep_for(std::chrono::milliseconds(10));
            return patch.IsReady();
        }

        TestFolder folder;
        platform::ScriptedPrompts prompts;
        EVP_PKEY* key;
        std::string list;
        std::map<std::string, std::string> answers;
    };
}

TEST_F(Patches, BringWhatIsListedAndGoOnWhereTheyStopped)
{
    Offer("new map.nzp", "NMap/New.Map", Pack("a new map"));
    Offer("old.nzp", "nmap\\old.map", Pack("changed"));
    Offer("twice.nzp", "nmap\\OLD.map", Pack("the first line wins"));
    Offer("out.nzp", "..\\..\\outside", Pack("never"));
    Sign();
    answers["/0/new%20map.nzp"] = answers["/0/new map.nzp"];
    {
        const WebServer server(answers);
        NPatch patch;
        ASSERT_TRUE(patch.Start(server.root));
        ASSERT_TRUE(WaitUntilReady(patch));
        EXPECT_EQ(platform::ReadFile(u"nmap/new.map"), "a new map");
        EXPECT_EQ(platform::ReadFile(u"nmap/old.map"), "changed");
        EXPECT_EQ(patch.GetProgressPercent(), 100);
        EXPECT_EQ(patch.RequestFile(u"nmap//NEW.map", NPatch::kBehind), NPatch::kThere);
        EXPECT_EQ(patch.RequestFile(u"nmap/none.map", NPatch::kWait), NPatch::kFailed);
        EXPECT_EQ(patch.CollectFolderFiles(u"nmap\\new.map").size(), 2u);
        EXPECT_EQ(patch.CollectFolderFiles(u"nmap\\new.map", u"OLD").size(), 2u); // and itself
    }
    // Another start knows what is installed and asks for nothing but the list.
    platform::DeleteFile(u"Downloaded Patches/new map.nzp");
    const WebServer server({ { "/0/0.lst", answers["/0/0.lst"] }, { "/0/0.lst.sig", answers["/0/0.lst.sig"] } });
    NPatch patch;
    ASSERT_TRUE(patch.Start(server.root));
    EXPECT_TRUE(WaitUntilReady(patch));
}

TEST_F(Patches, ComeFirstWhenTheGameNeedsThem)
{
    Offer("a.nzp", "a.txt", Pack("a"), std::string(64, '0')); // not what the list promises
    Offer("b.nzp", "b.txt", Pack("b"));
    Sign();
    const WebServer server(answers);
    NPatch& patch = CreatePatcher();
    ASSERT_TRUE(patch.Start(server.root));
    EXPECT_EQ(platform::ReadFile(u"b.txt"), "b"); // waits for it
    EXPECT_FALSE(platform::FileExists(u"a.txt"));
    EXPECT_FALSE(patch.IsReady());
    EXPECT_FALSE(RequestPatchFiles(u"b.txt", {}, NPatch::kBehind));
    EXPECT_TRUE(RequestPatchFiles(u"b.txt", u"b.txt", NPatch::kBehind));
    DestroyPatcher(); // at once
}

TEST_F(Patches, TakeNoMoreThanTheListPromises)
{
    const std::string packed = Pack("a");
    Offer("a.nzp", "a.txt", packed);
    Offer("b.nzp", "b.txt", Pack("b"));
    Sign();
    answers["/0/a.nzp"] = Answer(packed + std::string(5'000'000, 'x'));
    const WebServer server(answers);
    NPatch& patch = CreatePatcher();
    ASSERT_TRUE(patch.Start(server.root));
    EXPECT_EQ(platform::ReadFile(u"b.txt"), "b");
    EXPECT_FALSE(platform::FileExists(u"a.txt"));
    EXPECT_FALSE(platform::FileExists(u"Downloaded Patches/a.nzp"));
    DestroyPatcher();
}

TEST_F(Patches, RefuseAListThatNobodySigned)
{
    Offer("a.nzp", "a.txt", Pack("a"));
    Sign();
    answers["/0/0.lst"] = Answer(list + "b.nzp\tb.txt\t1\t0\t0\t0\t0\r\n");
    const WebServer server(answers);
    NPatch patch;
    EXPECT_FALSE(patch.Start(server.root));
    EXPECT_TRUE(patch.IsReady());
    EXPECT_FALSE(NPatch().Start("")); // no test address either
}

TEST_F(Patches, RefuseAListThatIsOlderThanTheLast)
{
    const std::string older = list;
    for (const auto& [number, isTaken] : { std::pair{ "7", true }, { "10", true }, { "9", false }, { "", false } })
    {
        SCOPED_TRACE(number);
        list = older + (*number ? Format("\tnumber\t%s\r\n", number) : "");
        Sign();
        const WebServer server(answers);
        NPatch patch;
        EXPECT_EQ(patch.Start(server.root), isTaken);
    }
}
