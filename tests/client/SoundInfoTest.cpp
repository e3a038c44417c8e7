/*
 * Writes a table of effects and one of music, loads both and checks what the manager made of them.
 * The music part looks at which files, titles and rows are kept. The effect part fills the queue,
 * plays it and fills it again, so its calls depend on their order.
 */
#include "present/NCSoundManager.h"
#include "present/cltSoundInfoManager.h"
#include "tests/SoundFixture.h"
#include "tests/TestClient.h"

TEST(SoundInfo, TablesSayWhatIsHeard)
{
    TestClient client;
    const platform::RecordedSound recording;
    client.folder.InstallWide(u"LANG\\eng\\FXSound\\FXSoundInfo.ndt", u"// a table\r\n<data>\r\nheadings\r\n"
                                                                      u"FAIL\t0\tNULL\tdeep\r\n"
                                                                      u"LEVEL_UP\t1\tfanfare\r\n"
                                                                      u"38\t0\tclick\r\n"
                                                                      u"NO_SUCH_EVENT\t0\tnever\r\n<end>\r\n");
    client.folder.InstallWide(u"BGSound\\BGSoundInfo.ndt",
        u"// a table\r\n<data>\r\nheadings\r\n"
        u"7\ta.ogg\tNULL\tc.ogg\tNULL\tNULL\tNULL\t1\tfield.ogg\tThe_old_mill\tNULL\tNULL\tFields\r\n"
        u"600\tbeyond.ogg\r\n-1\tbefore.ogg\r\n<end>\r\n");
    cltSoundInfoManager sounds;

    const cltBGSoundInfo* const music = sounds.GetMusic(7);
    ASSERT_TRUE(music);
    // NULL entries are skipped: a.ogg and c.ogg move together as files 0 and 1. Asking beyond them
    // gives an empty text, not a null pointer.
    EXPECT_EQ(music->GetCount(), 2);
    EXPECT_TRUE(music->IsLooping());
    EXPECT_STREQ(music->GetFile(1), "./BGSound/c.ogg");
    EXPECT_STREQ(music->GetFile(2), "");
    EXPECT_STREQ(music->GetTitle(0), "The old mill");
    // The field music of the same row counts 6 and has field.ogg in the last place, 5.
    EXPECT_EQ(sounds.GetFieldMusic(7)->GetCount(), 6);
    EXPECT_STREQ(sounds.GetFieldMusic(7)->GetFile(5), "./BGSound/field.ogg");
    // The row for 600 is in the table but is not kept.
    EXPECT_FALSE(sounds.GetMusic(600));

    // Five wait at a time, each once.
    EXPECT_EQ(sounds.QueueEffectSound(0), 0);
    EXPECT_EQ(sounds.QueueEffectSound(38), 1);
    EXPECT_EQ(sounds.QueueEffectSound(38), 0);
    // With 38 these make five, so 92 finds the queue full. 90 and 91 have no row in the table and
    // may wait all the same.
    for (const int16_t id : { 3, 1, 90, 91 })
        EXPECT_EQ(sounds.QueueEffectSound(id), 1);
    EXPECT_EQ(sounds.QueueEffectSound(92), 0);
    EXPECT_EQ(sounds.StopEffectSound(3), 0);
    sounds.PlayQueuedEffectSound();
    // Playing has emptied the queue, so 38 is no longer a repetition.
    EXPECT_EQ(sounds.QueueEffectSound(38), 1);
}
