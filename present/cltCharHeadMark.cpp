/*
 * Stacks the lines over a character's head on one billboard node: the name lowest, then guild and
 * title, with picture marks beside them, and for five seconds a monster's picture. Build has to
 * come first, since it makes the node, hangs it on the figure and records the owner; the guild,
 * title and visibility calls do nothing until that has worked. The words and look kept from the
 * last call let an unchanged one return early. Showing the mark again each frame is also what
 * moves its height and fades the monster.
 */
#include "present/cltCharHeadMark.h"

#include "core/Utf.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/KindIndexHash.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/LineColour.h"
#include "net/records/ServerInfo.h"
#include "platform/File.h"
#include "present/HeadAnchor.h"
#include "present/KZ3DFontString.h"
#include "present/NkBillUnit.h"
#include "present/SceneHelpers.h"
#include "present/cltFreeTypeCharSetManager.h"
#include "present/cltUIModelViewer.h"
#include "scenegraph/NiBillboardNode.h"
#include "scenegraph/NiColor.h"
#include "scenegraph/NiStream.h"

#include <algorithm>
#include <cmath>
#include <vector>

namespace
{
    constexpr uint32_t kTextSize = 9, kLargeTextSize = 10;
    constexpr NiColorA kLineColour{ 1, 1, 1, 0.95f };
    constexpr float kHeroRaise = 10; // for figures with high hair
    constexpr float kMarkGap = 0.1f;
    constexpr uint8_t kRanks = 7;

    bool IsTallHero(int32_t kind)
    {
        return IsKestroSwordKind(kind) || IsKestroStaffKind(kind) || IsSuperHeroBowKind(kind);
    }

    // Folds A to Z only, by adding 32; other letters must match exactly. As the callers use it to
    // detect a change, a name that differs only in such case is not written again.
    bool IsSameText(std::u16string_view a, std::u16string_view b)
    {
        const auto lower = [](char16_t c) { return c >= u'A' && c <= u'Z' ? char16_t(c + 32) : c; };
        return std::ranges::equal(a, b, {}, lower, lower);
    }

    // A picture beside a line: a cell of a texture that the characters share.
    struct Mark
    {
        float pixels;
        std::u16string texture;
        float cellWidth = 1, cellHeight = 1, u = 0, v = 0;
    };

    // A text with the marks that go with it.
    struct Line
    {
        std::u16string words;
        NiPointer<KZ3DFontString> text;
        std::vector<std::unique_ptr<NkBillUnit>> marks;

        // Without a text all three answer 0, which the guild and title calls take as having no
        // name to stand on.
        float Scale() const { return text ? text->GetNode()->GetScale() : 0; }
        float Height() const { return text ? text->GetHeight() * Scale() : 0; }
        float Width() const { return text ? text->GetWidth() * Scale() : 0; }

        // The marks hang under the text's node and leave the scene with it. The words stay, for
        // the caller to replace or clear.
        void Drop()
        {
            if (text)
                TakeFromHead(*text->GetNode());
            marks.clear();
            text = nullptr;
        }

        // `words` must be set before. `height` is the sum of the lines below, added to the node's
        // own translation: over a name 12 high a line goes up by 3 + 12 = 15, or 25 for a tall
        // hero.
        void Write(NiNode& root, const NiColorA& colour, uint32_t size, int32_t kind, float height)
        {
            text = new KZ3DFontString(
                cltFreeTypeCharSetManager::GetInstance(), 0, words.c_str(), size, &colour, KZ3DFontString::kCentred);
            NiNode& node = *text->GetNode();
            node.SetTranslate(
                node.GetTranslate() + NiPoint3{ -3, 3 + height + (IsTallHero(kind) ? kHeroRaise : 0.f), 3 });
            root.AttachChild(&node);
        }

        // The place is the mark's middle, from the line's left end; it answers the mark's size.
        template <class Place>
        float Hang(const Mark& mark, Place place)
        {
            // The line must have been written already, since the picture becomes a child of its
            // text node.
            auto picture = std::make_unique<NkBillUnit>();
            picture->CreateRowNoDepth(mark.pixels, mark.pixels, 1, mark.cellWidth, mark.cellHeight,
                int32_t(NiBillboardNode::Mode::FaceCameraRigid));
            NiTexture* const texture = pclClient->GetCharManager().FindTexture(ToUtf8(mark.texture).c_str());
            picture->SetTexture(texture);
            picture->SetAlpha(texture ? 1 : 0);
            picture->SetTextureOffset(mark.u, mark.v);
            const float size = picture->GetWidth();
            picture->GetNode()->SetTranslate(place(size));
            // Cancels the scale inherited from the text: under 0.5 the mark gets 2 and keeps its
            // own size. The lower bound prevents a division by zero.
            picture->GetNode()->SetScale(std::abs(1 / std::max(Scale(), 0.001f)));
            text->GetNode()->AttachChild(picture->GetNode());
            marks.push_back(std::move(picture));
            return size;
        }
        float HangLeft(const Mark& mark, float gap = kMarkGap)
        {
            // A mark 16 wide gets its middle at -8.1 and covers -16.1 to -0.1, just clear of the
            // line's left end.
            return Hang(mark, [=](float size) { return NiPoint3{ -size / 2 - gap, -size / 2, 0 }; });
        }
    };
}

namespace
{
    // What somebody knows of a monster, as a picture in a frame that comes or goes.
    class MonsterPicture
    {
    public:
        ~MonsterPicture();
        bool Open(int32_t monster, bool goes);
        bool Step(); // false: its time is over
        NiPointer<NiNode> frame;

    private:
        // Points into the tree under `frame`, which keeps it alive.
        NiAVObject* picture = nullptr;
        int32_t slot = -1;
        uint32_t start = 0;
        bool leaving = false, painted = false;
    };
}

struct cltCharHeadMark::Inner
{
    std::unique_ptr<MonsterPicture> monster;
    NiPointer<NiBillboardNode> root;
    Line name, guild, title;
    int32_t village = -1;
    bool king = false, shown = false;
    // Build compares this as a whole. A field of HeadMarkInfo that influences neither this nor the
    // other tests there takes effect only at the next rewrite of the name.
    struct NameLook // beside its words
    {
        NiColorA colour;
        int16_t titleIcon = -1;
        uint8_t rank = kRanks;
        bool recommended = false, gameMaster = false, hasGuild = false;
        Char3DKey mount; // from which its height follows
        bool operator==(const NameLook&) const = default;
    } nameLook;
    Char3DKey owner;
    HeadAnchor anchor;
    float height = 0, targetHeight = 0; // over the feet

    bool IsAttached() const { return !owner.IsNone(); }

    void Refresh() const
    {
        root->UpdateProperties();
        root->UpdateEffects();
        root->Update(0);
    }

    void PlaceRoot() const
    {
        root->SetTranslate(0, 0, height);
        root->Update(0);
    }
};

cltCharHeadMark::cltCharHeadMark() : inner(std::make_unique<Inner>()) {}
cltCharHeadMark::~cltCharHeadMark() { Release(); }

void cltCharHeadMark::Reset()
{
    // Release takes the nodes from the head, which the assignment alone would not do for the lines
    // and the root. The assignment then also forgets village, look and anchor.
    Release();
    *inner = {};
}

void cltCharHeadMark::Release()
{
    inner->monster.reset();
    for (Line* const line : { &inner->name, &inner->guild, &inner->title })
        line->Drop();
    if (inner->root)
        TakeFromHead(*inner->root);
    inner->root = nullptr;
    inner->owner = {};
    inner->shown = inner->king = false;
    // Empty words make the next Build count as a change, even for the same owner and name.
    inner->name.words.clear();
    inner->guild.words.clear();
    inner->title.words.clear();
}

// What is drawn stays for now, but the next Build writes the name again even if it is the same.
void cltCharHeadMark::ClearTexts()
{
    inner->name.words.clear();
    inner->guild.words.clear();
}

// --- Name ------------------------------------------------------------------------------------------------------------

static NiColorA Colour(int red, int green, int blue, float alpha = 0.9f)
{
    return { float(red) / 255, float(green) / 255, float(blue) / 255, alpha };
}

// The first match wins: a battlefield side goes before a given colour, and that before red,
// highlight and pink.
static NiColorA NameColour(const HeadMarkInfo& info)
{
    if (info.side >= 0)
    {
        if (FieldRoom().GetOwnTeam() != info.side)
            return Colour(227, 79, 79);
        return info.ownSide ? Colour(255, 255, 255) : Colour(54, 138, 186);
    }
    // Red is the low byte: 0x000080FF gives 255, 128, 0. These colours are opaque, unlike the
    // others with their 0.9.
    if (info.useColour || info.forceColour)
        return Colour(info.colour & 255, info.colour >> 8 & 255, info.colour >> 16 & 255, 1);
    if (info.red)
        return Colour(255, 0, 0);
    return info.highlight ? Colour(248, 251, 174) : info.pink ? Colour(255, 164, 254) : Colour(40, 175, 245);
}

static void HangNameMarks(Line& name, const HeadMarkInfo& info)
{
    if (info.showTeamMark)
        name.HangLeft(
            { 400, info.defenceTeam ? u".\\NGImg\\DUI\\BF_DEFENCETEAM.tga" : u".\\NGImg\\DUI\\BF_ATTACKTEAM.tga" });
    // Width taken by the first mark, so that the title's mark lands to its left: after one 16 wide
    // the gap is 16.1.
    float used = 0;
    if (info.gameMaster || info.recommended)
    {
        // A game master's mark goes before a recommendation; the language's own picture is used if
        // that file exists, else the common one.
        const std::u16string own = LanguagePath(u"NGImg/DUI/gm.tga");
        used = name.HangLeft({ 400, !info.gameMaster            ? u".\\NGImg\\DUI\\RecommendMark.tga"
                                    : platform::FileExists(own) ? own
                                                                : u".\\NGImg\\DUI\\gm.tga" });
    }
    const TitleMark* const title = pclClient->GetCharManager().GetTitles().GetTitleMark(info.titleIcon);
    // Cells count along the rows: cell 7 of 4 columns and 2 rows starts at u = 3/4, v = 1/2. The
    // test also keeps the divisions from a zero.
    if (title && title->columns > 0 && title->rows > 0)
        name.HangLeft({ 360, title->texture, 1 / float(title->columns), 1 / float(title->rows),
                          float(title->cell % title->columns) / float(title->columns),
                          float(title->cell / title->columns) / float(title->rows) },
            kMarkGap + used);
    // Ranks count from 0 but their files from 1, so rank 0 loads 1_Lank_Icon_64x64.tga; 7 means no
    // rank.
    if (info.rank < kRanks && !pclClient->HasServerAttribute(kServerSeveralServers))
    {
        const bool high = info.subText && *info.subText;
        name.Hang({ 1200, Format(u".\\NGImg\\DUI\\%d_Lank_Icon_64x64.tga", info.rank + 1) },
            [&](float size) {
                return NiPoint3{ name.Width() / 2, size * (high ? 0.6f : 0.3f) + 7, 0 };
            });
    }
}

void cltCharHeadMark::Build(const HeadMarkInfo& info)
{
    if (info.owner.IsNone() || !info.name)
        return;
    Line& name = inner->name;
    const Inner::NameLook look{ NameColour(info), info.titleIcon, std::min(info.rank, kRanks), info.recommended,
        info.gameMaster, info.subText && *info.subText, info.mount };
    // The owner is part of the test because the same name over a new figure must be measured and
    // hung again.
    const bool changed = name.words.empty() || !IsSameText(name.words, info.name) || inner->nameLook != look ||
                         inner->owner != info.owner;
    // Measuring is spared when nothing changed; the default anchor then leaves through the same
    // return as a figure that cannot be measured.
    const HeadAnchor anchor = changed ? MeasureHead(info.owner, info.mount, info.model) : HeadAnchor();
    if (anchor.scale == 0)
        return;

    // Read before the owner is overwritten. A mark that moves to another owner starts hidden until
    // SetVisible shows it.
    const bool wasShown = inner->shown && inner->owner == info.owner;
    name.Drop();
    // The root is reused, not made anew, so the guild and title lines attached to it survive a new
    // name.
    if (inner->root)
        TakeFromHead(*inner->root);
    else
    {
        inner->root = new NiBillboardNode;
        inner->root->SetMode(NiBillboardNode::Mode::FaceCameraRigid);
    }
    name.words = info.name;
    inner->nameLook = look;
    const uint32_t size = info.largeFont ? kLargeTextSize : kTextSize;
    // On a battlefield the whole-number sum makes 9 into 11 and 10 into 13.
    name.Write(*inner->root, look.colour, info.side >= 0 ? size * 13 / 10 : size, info.kind, 0);
    HangNameMarks(name, info);

    inner->anchor = anchor;
    // Both are set, so a new name stands at its height at once and does not glide there.
    inner->height = inner->targetHeight = anchor.height;
    // If hanging fails the owner stays empty: the mark counts as not attached, and the next Build
    // sees a different owner and tries again.
    inner->owner = HangOverHead(info.owner, anchor, *inner->root) ? info.owner : Char3DKey();
    inner->PlaceRoot();
    inner->Refresh();
    SetVisible(wasShown);
}

// --- Guild and title -------------------------------------------------------------------------------------------------

void cltCharHeadMark::SetGuildLine(Char3DKey owner, const char16_t* guild, int32_t village, bool king, int32_t kind)
{
    if (owner.IsNone() || !guild || !inner->IsAttached() || inner->name.Height() == 0)
        return;
    const bool sameGuild = IsSameText(inner->guild.words, guild);
    // A village of -1 with the same guild means no news and keeps the known mark; with another
    // guild it removes it.
    const bool otherVillage = (village != -1 || !sameGuild) && village != inner->village; // another one's mark goes
    if (sameGuild && !otherVillage && king == inner->king)
        return;
    Line& line = inner->guild;
    line.Drop();
    line.words = guild;
    inner->king = king;
    if (otherVillage)
        inner->village = village;
    // An empty guild ends here with its line dropped, but village and king are remembered for the
    // next comparison.
    if (line.words.empty())
        return;
    line.Write(*inner->root, kLineColour, kTextSize, kind, inner->name.Height());
    if (inner->village >= 0)
    {
        constexpr int32_t side = 16;
        constexpr float cell = 1.f / side;
        // One file holds 16 by 16 cells: village 300 is in file 300 / 256 + 1 = 2, column 300 % 16
        // = 12, row 300 / 16 % 16 = 2.
        line.HangLeft(
            { 360, LanguagePath(Format(u"NGImg/DUI/VILLAGEMARK0%d.tga", inner->village / (side * side) + 1).c_str()),
                cell, cell, float(inner->village % side) * cell, float(inner->village / side % side) * cell });
    }
    if (king)
        line.Hang({ 360, LanguagePath(u"NGImg/DUI/King.tga") },
            [&](float size) {
                // Measured from the line's left end, this puts the crown's near edge 0.1 past the
                // end of the text.
                return NiPoint3{ line.text->GetWidth() + size / 2 + kMarkGap, -size / 2, 0 };
            });
    inner->Refresh();
}

void cltCharHeadMark::SetTitleLine(Char3DKey owner, const char16_t* title, int32_t kind)
{
    if (owner.IsNone() || !title || !inner->IsAttached() || inner->name.Height() == 0 ||
        IsSameText(inner->title.words, title))
        return;
    inner->title.Drop();
    inner->title.words = title;
    if (!*title)
        return;
    // The height is taken from the name and guild as they are now, so the guild line has to be set
    // before the title.
    inner->title.Write(*inner->root, kLineColour, kTextSize, kind, inner->name.Height() + inner->guild.Height());
    inner->Refresh();
}

// --- Seen or not, and how high ---------------------------------------------------------------------------------------

void cltCharHeadMark::SetVisible(bool on)
{
    if (!inner->IsAttached())
        return;
    inner->shown = on;
    inner->root->SetCulled(!on);
    if (!on)
        return;
    // Height and monster advance only on calls that show the mark; while it is hidden the height
    // rests, but the monster's clock runs on.
    StepHeight();
    UpdateMonsterInfo();
}

bool cltCharHeadMark::IsShown() const { return inner->shown; }

// Sets the goal only; StepHeight does the moving.
void cltCharHeadMark::SetRaised(bool on) { inner->targetHeight = on ? inner->anchor.raised : inner->anchor.height; }

void cltCharHeadMark::StepHeight()
{
    constexpr float steps = 5;
    if (!inner->IsAttached() || inner->targetHeight == inner->height)
        return;
    // A fifth of the way per call: from 80 to 100 goes in steps of 4. The clamp shortens the last
    // step so that it does not overshoot.
    const float step = std::abs(inner->anchor.raised - inner->anchor.height) / steps;
    inner->height += std::clamp(inner->targetHeight - inner->height, -step, step);
    inner->PlaceRoot();
}

// How far the mark has risen so far; the chat balloon adds it to stay above the lines.
float cltCharHeadMark::GetRaiseOffset() const { return inner->IsAttached() ? inner->height - inner->anchor.height : 0; }

// The title line is not counted.
float cltCharHeadMark::GetMarksHeight() const { return inner->name.Height() + inner->guild.Height(); }

void cltCharHeadMark::SetSize(float factor)
{
    // Unless the anchor has a holder or no scale, the figure's scale is divided out: factor 1 over
    // a figure of scale 2 gives 0.5.
    const float scale =
        factor * (inner->anchor.holder || inner->anchor.scale == 0 ? 1 : std::abs(1 / inner->anchor.scale));
    if (!inner->IsAttached() || inner->root->GetScale() == scale)
        return;
    inner->root->SetScale(scale);
    inner->root->Update(0);
}

// --- A monster's picture ---------------------------------------------------------------------------------------------

MonsterPicture::~MonsterPicture()
{
    if (frame)
        TakeFromHead(*frame);
    if (slot >= 0 && pclClient) // characters live longer than the client's viewer
        GetModelViewer().ReleaseSlot(slot, nullptr);
}

// A failure may leave the frame or its parts set; the destructor clears up, so the caller just
// discards the object.
bool MonsterPicture::Open(int32_t monster, bool goes)
{
    constexpr int32_t side = 256;
    constexpr float size = 0.6f, height = 70;
    cltUIModelViewer& viewer = GetModelViewer();
    NiStream file;
    if (!file.Load(u"NGimg/DUI/MonsterInfoInstruct.nif"))
        return false;
    frame = file.GetFirst<NiNode>();
    picture = frame ? frame->GetObjectByName("MONIMG") : nullptr;
    slot = picture ? viewer.SetModel(true, -1, kViewCharacter, nullptr, 0, 0, side, side, monster, true) : -1;
    if (slot < 0)
        return false;
    viewer.TiltModel(slot, -10, true);
    viewer.TurnModel(slot, -30, true);
    viewer.SetSlotOptions(slot, true, false, false);
    frame->SetScale(size);
    frame->SetTranslate(0, height, 0);
    start = pclClient->GetClock();
    leaving = goes;
    return true;
}

bool MonsterPicture::Step()
{
    constexpr uint32_t whole = 5000, fading = 4000;
    const uint32_t elapsed = pclClient->GetClock() - start;
    if (elapsed >= whole)
        return false;
    cltUIModelViewer& viewer = GetModelViewer();
    // The viewer may not have the picture at first, so this asks on each step until it is there,
    // then applies it once.
    if (NiTexture* const drawn = painted ? nullptr : viewer.GetPicture(slot))
    {
        ApplyPictureLook(*picture, drawn, { .depthTest = false });
        frame->UpdateProperties();
        painted = true;
    }
    // Fades over the first 4000 and holds for the last 1000: at 1000 the share is 0.25, so a
    // leaving monster has alpha 0.75.
    const float share = float(std::min(elapsed, fading)) / fading;
    viewer.SetModelAlpha(slot, leaving ? 1 - share : share);
    return true;
}

void cltCharHeadMark::ShowMonsterInfo(int32_t mode, int32_t model)
{
    constexpr int32_t goes = 1;
    // The old picture gives back its viewer slot before the new one asks for its own.
    inner->monster.reset();
    auto picture = std::make_unique<MonsterPicture>();
    if (!inner->root || !picture->Open(model, mode == goes))
        return;
    inner->root->AttachChild(picture->frame);
    inner->monster = std::move(picture);
    inner->Refresh();
}

void cltCharHeadMark::UpdateMonsterInfo()
{
    if (inner->monster && !inner->monster->Step())
        inner->monster.reset();
}
