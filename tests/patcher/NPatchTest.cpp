/*
 * Runs the patcher against a small web server in a folder of its own. A test describes files with
 * Offer, which adds both a line to the list and the server's answer, then calls Sign, starts the
 * server and finally the patcher. What has arrived is read back through the platform's file
 * functions. Some tests use a patcher of their own, others the program's shared one, because
 * reading a file then waits for its patch.
 */
#include "patcher/NPatch.h"

#include "base/Hashes.h"
#include "base/NZlibFileCompressor.h"
#include "core/Format.h"
#include "platform/File.h"
#include "platform/Paths.h"
#include "platform/Prompt.h"
#include "platform/Turn.h"
#include "tests/TestFolder.h"
#include "tests/platform/WebServer.h"

#include <gtest/gtest.h>
#include <openssl/evp.h>

namespace
{
    // Each test gets a new key pair. The public half is installed in hex for the patcher to find,
    // and the private half stays here for Sign.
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

        // The compressor works from file to file, so the text takes the way through two files in
        // the test's folder, which the next call overwrites.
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
        // Size and digest in the line are those of the packed file, not of its content. Another
        // digest may be given for a file that is not what the list says.
        void Offer(std::string_view name, std::string_view target, const std::string& packed, std::string sha = {})
        {
            list += Format(
                "%s\t%s\t%d\t0\t0\t0\t%s\r\n", name, target, packed.size(), sha.empty() ? Sha256Hex(packed) : sha);
            answers["/0/" + std::string(name)] = Answer(packed);
        }
        // Call this after the last Offer: the signature covers the list as it stands now, and a
        // line added later makes it invalid.
        void Sign()
        {
            std::string signature(64, '\0');
            size_t length = signature.size();
            EVP_MD_CTX* const context = EVP_MD_CTX_new();
            // Ed25519 does its own hashing, so no digest is named, and the whole list is signed in
            // one call.
            EVP_DigestSignInit(context, nullptr, nullptr, nullptr, key);
            EVP_DigestSign(context, reinterpret_cast<uint8_t*>(signature.data()), &length,
                reinterpret_cast<const uint8_t*>(list.data()), list.size());
            EVP_MD_CTX_free(context);
            answers["/0/0.lst"] = Answer(list);
            answers["/0/0.lst.sig"] = Answer(signature);
        }
        // Waits up to 500 * 10 ms, five seconds, and then answers with the state at that moment.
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
    // Targets may be written with either slash and in any case; this one and the next mean the
    // same file.
    Offer("old.nzp", "nmap\\old.map", Pack("changed"));
    Offer("twice.nzp", "nmap\\OLD.map", Pack("the first line wins"));
    // This target leads out of the folder. It must not keep the others from arriving or the
    // progress from reaching 100.
    Offer("out.nzp", "..\\..\\outside", Pack("never"));
    Sign();
    // A space in a name is asked for as %20, so the server needs the answer under that path.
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
        // What the list does not name fails at once, even for a caller who is willing to wait.
        EXPECT_EQ(patch.RequestFile(u"nmap/none.map", NPatch::kWait), NPatch::kFailed);
        // The folder has two files, since the two spellings of old.map count once.
        EXPECT_EQ(patch.CollectFolderFiles(u"nmap\\new.map").size(), 2u);
        EXPECT_EQ(patch.CollectFolderFiles(u"nmap\\new.map", u"OLD").size(), 2u); // and itself
    }
    // All patches are in: what they have brought is the installation's, until somebody changes it.
    EXPECT_TRUE(IsGenuineFile(u"nmap/new.map"));
    EXPECT_TRUE(IsGenuineFile(u"PatchInfo/PatchKey.txt"));
    platform::WriteFile(u"nmap/new.map", "another map");
    EXPECT_FALSE(IsGenuineFile(u"nmap/new.map"));
    platform::WriteFile(u"nmap/foreign.map", "mine");
    EXPECT_FALSE(IsGenuineFile(u"nmap/foreign.map"));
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
    Offer("c.nzp", "c.txt", Pack("c"));
    Sign();
    const WebServer server(answers);
    // While this turn is held, the patcher cannot bring c.txt. So the read further down really has
    // to wait, until the thread lets go after 200 ms.
    auto slow = std::make_unique<platform::Turn>(u"c.txt");
    // ReadFile is given no patcher, so it can wait for the shared one alone. DestroyPatcher takes
    // it away again for the tests that follow.
    NPatch& patch = CreatePatcher();
    ASSERT_TRUE(patch.Start(server.root));
    EXPECT_EQ(platform::ReadFile(u"b.txt"), "b"); // waits for it
    const std::jthread later(
        [&]
        {
            std::this_thread::sleep_for(std::chrono::milliseconds(200));
            slow.reset();
        });
    EXPECT_EQ(platform::ReadFile(u"c.txt"), "c") << "also when another one has come before";
    EXPECT_TRUE(RequestPatchFiles(u"b.txt", u"b.txt", NPatch::kBehind));
    EXPECT_TRUE(WaitUntilReady(patch)) << "a file that cannot be had holds nobody up";
    EXPECT_FALSE(platform::FileExists(u"a.txt"));
    DestroyPatcher();
}

TEST_F(Patches, ShareTheirFolderWithAnotherRunningGame)
{
    Offer("a.nzp", "a.txt", Pack("a"));
    Sign();
    const WebServer server(answers);
    // The turn stands for another game at work on the same file; the different case of the name
    // makes no difference.
    auto others = std::make_unique<platform::Turn>(u"A.txt");
    NPatch patch;
    ASSERT_TRUE(patch.Start(server.root));
    std::this_thread::sleep_for(std::chrono::milliseconds(200));
    EXPECT_FALSE(platform::FileExists(u"Downloaded Patches/a.nzp")) << "the other game writes it";
    platform::WriteFile(u"b.txt", "b");
    platform::MakeFolders(u"Log Files");
    // The other game adds to the log while this one waits. Both names must be there in the end, so
    // the patcher may not write back a log that it read earlier.
    platform::WriteFile(u"Log Files/NPatch_installed.log", "b.txt\r\n");
    others.reset();
    ASSERT_TRUE(WaitUntilReady(patch));
    EXPECT_EQ(platform::ReadFile(u"a.txt"), "a");
    const std::string log = platform::ReadFile(u"Log Files/NPatch_installed.log").value_or("");
    for (const char* const file : { "a.txt", "b.txt" })
        EXPECT_NE(log.find(file), log.npos) << file;
}

// The patience is for all files together. Six waits of 300 ms would take 1800 ms, which is more
// than the 1400 allowed below.
TEST_F(Patches, HoldTheGameUpForSomeTimeInAll)
{
    for (const char* const name : { "a", "b", "c", "d", "e", "f" })
    {
        Offer(Format("%s.nzp", name), Format("%s.txt", name), Pack(name));
        // An empty answer replaces the one from Offer, so none of these files ever arrives.
        answers[Format("/0/%s.nzp", name)].clear(); // the server takes its time
    }
    Sign();
    const WebServer server(answers);
    NPatch& patch = CreatePatcher();
    patch.SetPatience(std::chrono::milliseconds(300));
    ASSERT_TRUE(patch.Start(server.root));
    const auto start = std::chrono::steady_clock::now();
    for (const char16_t* const name : { u"a.txt", u"b.txt", u"c.txt", u"d.txt", u"e.txt", u"f.txt" })
        EXPECT_FALSE(platform::FileExists(name));
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::milliseconds(1400));
    DestroyPatcher();
}

TEST_F(Patches, TakeNoMoreThanTheListPromises)
{
    const std::string packed = Pack("a");
    Offer("a.nzp", "a.txt", packed);
    Offer("b.nzp", "b.txt", Pack("b"));
    Sign();
    // The answer is consistent in itself, with a length that includes the extra five million
    // bytes; it is the size in the list that it exceeds. Nothing of it may stay behind, and b.txt
    // comes all the same.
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
    // The line is added after signing, so the signature no longer fits. The patcher refuses to
    // start but counts as ready, so that nobody waits for it.
    answers["/0/0.lst"] = Answer(list + "b.nzp\tb.txt\t1\t0\t0\t0\t0\r\n");
    const WebServer server(answers);
    NPatch patch;
    EXPECT_FALSE(patch.Start(server.root));
    EXPECT_TRUE(patch.IsReady());
    EXPECT_FALSE(NPatch().Start("")); // no test address either
}

// The cases build on each other, as the highest number taken so far is remembered. Numbers are
// compared by value: 10 follows 7, though it sorts before it as text. After 10, both 9 and a list
// without a number are refused. Another edition counts for itself and may begin at 1.
TEST_F(Patches, RefuseAListThatIsOlderThanTheLast)
{
    Offer("a.nzp", "a.txt", Pack("a"));
    const std::string older = list;
    constexpr struct
    {
        const char *edition, *number;
        bool isTaken;
    } cases[] = { { "2", "7", true }, { "2", "10", true }, { "2", "9", false }, { "2", "", false },
        { "5", "1", true } };
    for (const auto& [edition, number, isTaken] : cases)
    {
        SCOPED_TRACE(number);
        folder.Install(u"Edition.ini", Format("[Kestrovia]\r\nServiceArea=%s\r\n", edition));
        list = older + (*number ? Format("\tnumber\t%s\r\n", number) : "");
        Sign();
        const WebServer server(answers);
        NPatch patch;
        EXPECT_EQ(patch.Start(server.root), isTaken);
    }
}

// Without a key an unsigned list is taken, but what it brings is not genuine. Programs, the server
// list and the key itself are left out, or such a list could replace what decides about later
// ones.
TEST_F(Patches, BringDataAloneWithoutAKey)
{
    std::filesystem::remove(platform::FindInstalledPath(u"PatchInfo/PatchKey.txt"));
    // These lines have no digest and a size that is not the real one; the map is taken
    // nevertheless.
    list = "map.nzp\tNMap/New.map\t1\r\ntool.nzp\tTools/Run.exe\t1\r\nlist.nzp\tServerIP.ndt\t1\r\n"
           "key.nzp\tPatchInfo/PatchKey.txt\t1\r\n";
    for (const char* const name : { "map", "tool", "list", "key" })
        answers[Format("/0/%s.nzp", name)] = Answer(Pack("new"));
    answers["/0/0.lst"] = Answer(list);
    const WebServer server(answers);
    NPatch patch;
    ASSERT_TRUE(patch.Start(server.root));
    EXPECT_TRUE(WaitUntilReady(patch));
    EXPECT_EQ(platform::ReadFile(u"NMap/New.map"), "new");
    EXPECT_FALSE(IsGenuineFile(u"NMap/New.map"));
    for (const char16_t* const other : { u"Tools/Run.exe", u"ServerIP.ndt", u"PatchInfo/PatchKey.txt" })
        EXPECT_FALSE(platform::FileExists(other));
}

// The signature is good here; the list is refused because its one line has too few fields to name
// a file.
TEST_F(Patches, RefuseAListWithoutAFile)
{
    list = "a\tb\r\n";
    Sign();
    const WebServer server(answers);
    NPatch patch;
    EXPECT_FALSE(patch.Start(server.root));
}

// Install writes to the installation, WriteFile to the player's copies, which hide the installed
// files. As long as the installed version stays at 20105, the copies survive. With 20106 the
// downloads go, and so do the copies that the log names, so that the installed files show again.
TEST_F(Patches, GiveWayToANewInstallation)
{
    folder.Install(u"PatchInfo/Patch.ini", "[patch]\r\nversion=20105\r\n");
    GiveWayToUpdate(2);
    platform::WriteFile(u"nmap/old.map", "patched");
    platform::MakeFolders(u"Log Files");
    platform::WriteFile(u"Log Files/NPatch_installed.log", "nmap\\old.map\r\n");
    platform::MakeFolders(u"PatchInfo");
    platform::WriteFile(u"PatchInfo/Patch.ini", "[patch]\r\nversion=20105\r\nlitecheck=0\r\n");
    GiveWayToUpdate(2);
    EXPECT_EQ(platform::ReadFile(u"nmap/old.map"), "patched");
    folder.Install(u"PatchInfo/Patch.ini", "[patch]\r\nversion=20106\r\n");
    platform::MakeFolders(u"Downloaded Patches");
    platform::WriteFile(u"Downloaded Patches/map.nzp", "its size says nothing");
    // The clearing must work without a key as well.
    std::filesystem::remove(platform::FindInstalledPath(u"PatchInfo/PatchKey.txt"));
    GiveWayToUpdate(2);
    EXPECT_FALSE(platform::FileExists(u"Downloaded Patches/map.nzp"));
    EXPECT_EQ(platform::ReadFile(u"nmap/old.map"), "old");
    EXPECT_EQ(platform::ReadFile(u"PatchInfo/Patch.ini"), "[patch]\r\nversion=20106\r\n") << "not the player's copy";
}
