/*
 * Turns the bytes of a model file into a graph of NiObjects and back. Saving walks the graph twice
 * with NiStreamWriter, first to number the objects and then to write their blocks, and puts the
 * header in front last. Loading checks signature, version and byte order, then runs ReadTables,
 * ReadBlocks and Finish of NiStreamReader in that order, since each uses what the one before left
 * behind. Both sides are archives, so one Stream method of an object serves reading and writing.
 * The first failure is kept and ends up in the stream's error text.
 */
#include "scenegraph/NiStream.h"

#include "core/Log.h"
#include "core/Utf.h"
#include "platform/CodePage.h"
#include "platform/File.h"
#include "scenegraph/NiArchive.h"
#include "scenegraph/NiDataStream.h"

#include <algorithm>
#include <cstring>
#include <unordered_set>

static constexpr std::string_view kSignature = "Gamebryo File Format, Version 20.6.0.0\n";
static constexpr std::string_view kOwnSignature = "QVRNIF\n";
static constexpr size_t kMaxDepth = 1000; // of objects that own each other; deeper ones would use up the stack

// What can be read under another kind's layout, its end ignored.
static constexpr std::pair<std::string_view, std::string_view> kReadAs[] = {
    { "NiRoomGroup", "NiNode" },
    { "NiRoom", "NiNode" },
    { "NiBSPNode", "NiNode" },
    { "NiMeshHWInstance", "NiAVObject" },
};

// Geometry of older files. Skipping it would leave models without a body.
static constexpr std::string_view kTooOldKinds[] = { "NiTriShape", "NiTriStrips", "NiTriShapeData", "NiTriStripsData",
    "NiSkinInstance", "NiParticleSystem", "NiLines" };

// Compares the name with the whole registry, so of two entries with the same name the later one
// wins.
static const NiStreamKind* FindKind(std::string_view name)
{
    const NiStreamKind* found = nullptr;
    Registered<NiStreamKind>::ForEach(
        [&](const NiStreamKind& kind)
        {
            if (name == kind.type->name)
                found = &kind;
        });
    return found;
}

// Takes exact registered names only; the replacements in kReadAs and the name endings that
// ReadKind accepts are not tried here.
NiPointer<NiObject> NiMakeObject(std::string_view kind)
{
    const NiStreamKind* const found = FindKind(kind);
    return found ? found->create() : nullptr;
}

// A text is stored as a 32-bit length and then its bytes. When writing, the length is the text's
// own; when reading, the line below replaces it with the stored one.
NiArchive& NiArchive::operator()(std::string& value)
{
    uint32_t length = uint32_t(value.size());
    (*this)(length);
    if (IsReading())
    {
        // Must come before the resize: a damaged length could otherwise ask for up to 4 GB.
        if (length > GetBytesLeft())
        {
            Fail("a text is longer than its block");
            length = 0;
        }
        value.resize(length);
    }
    Bytes(value.data(), value.size());
    return *this;
}

// --- Writing ---

// Goes over the objects twice: once to find all that is owned, in depth-first order, and once to write the blocks.
class NiStreamWriter final : public NiArchive
{
public:
    bool IsReading() const override { return false; }

    // The blocks are written before the header, because the header lists their kinds, sizes and
    // strings, which are known only once each object has been streamed.
    std::string Write(std::span<const NiPointer<NiObject>> roots, bool ownSignature)
    {
        for (const auto& root : roots)
            Collect(root);
        collecting = false;

        std::vector<std::string> kinds;
        std::vector<uint16_t> kindOfBlock;
        std::vector<uint32_t> sizes;
        for (const NiObject* object : objects)
        {
            // Data streams that differ in usage or access have different names here, and so get
            // separate entries in the kind table.
            const std::string kind = KindName(*object);
            auto found = std::find(kinds.begin(), kinds.end(), kind);
            if (found == kinds.end())
                found = kinds.insert(found, kind);
            kindOfBlock.push_back(uint16_t(found - kinds.begin()));

            // A block's size is what its Stream added: when out grows from 100 to 148 bytes, 48 is
            // noted.
            const size_t start = out.size();
            const_cast<NiObject*>(object)->Stream(*this);
            sizes.push_back(uint32_t(out.size() - start));
        }
        // Sets the finished blocks aside and leaves out empty, so that the Put calls below build
        // the header in it.
        std::string blocks = std::exchange(out, {});

        out = ownSignature ? kOwnSignature : kSignature;
        Put<uint32_t>(NiStream::kVersion + (ownSignature ? NiStream::kOwnVersionOffset : 0));
        // Marks the numbers as little-endian; Load accepts no other value here.
        Put<uint8_t>(1);
        Put<uint32_t>(0);
        Put(uint32_t(objects.size()));
        Put(uint16_t(kinds.size()));
        for (const std::string& kind : kinds)
            PutText(kind);
        for (const uint16_t kind : kindOfBlock)
            Put(kind);
        for (const uint32_t size : sizes)
            Put(size);
        // The header names the longest string's length ahead of the strings; ReadTables merely
        // steps over it.
        size_t longest = 0;
        for (const NiFixedString& text : strings)
            longest = std::max(longest, text.Length());
        Put(uint32_t(strings.size()));
        Put(uint32_t(longest));
        for (const NiFixedString& text : strings)
            PutText(text.View());
        Put<uint32_t>(0);
        out += blocks;
        // The file ends with the block numbers of the top-level objects. One whose kind is not
        // registered was never collected and is written as -1, which ReadBlocks leaves out.
        Put(uint32_t(roots.size()));
        for (const auto& root : roots)
            Put(IndexOf(root));
        // A member is not moved by a plain return, so this avoids a copy of the whole file. The
        // writer is spent afterwards.
        return std::move(out);
    }

    // Bytes of a block without content.
    static size_t Measure(NiObject& object)
    {
        NiStreamWriter writer;
        // Without this Bytes would drop everything and the size would be 0. The index is empty, so
        // references are measured as -1 without following them.
        writer.collecting = false;
        object.Stream(writer);
        return writer.out.size();
    }

    // The collecting pass runs the same Stream methods just for their references, so their bytes
    // are thrown away.
    void Bytes(void* data, size_t size) override
    {
        if (!collecting)
            out.append(static_cast<const char*>(data), size);
    }

    // Writes a name as its place in the string table, which grows in order of first use: "a", "b",
    // "a" become 0, 1, 0. An empty name takes no entry and is written as ~0.
    NiArchive& operator()(NiFixedString& value) override
    {
        if (collecting)
            return *this;
        uint32_t index = ~0u;
        if (!value.IsEmpty())
        {
            const auto [place, isNew] = stringIndex.try_emplace(value, uint32_t(strings.size()));
            if (isNew)
                strings.push_back(value);
            index = place->second;
        }
        Put(index);
        return *this;
    }
    using NiArchive::operator();

private:
    // The first pass follows owned references, the second writes block numbers. An object that is
    // merely pointed at gets no block from that, and is written as -1 unless something collected
    // owns it.
    NiObject* Reference(const NiObject* object, const NiType&, bool owned) override
    {
        if (collecting && owned)
            Collect(object);
        if (!collecting)
            Put(IndexOf(object));
        return const_cast<NiObject*>(object);
    }

    // Gives an object its number and then, through Stream and Reference, goes on to what it owns.
    // An unregistered kind is left out, and with it whatever hangs on it alone.
    void Collect(const NiObject* object)
    {
        if (!object || index.contains(object) || !FindKind(object->GetType().name))
            return;
        // Has to be set before Stream is called: the check above then stops at objects already
        // met, which gives a shared object one block and ends a circle.
        index[object] = int32_t(objects.size());
        objects.push_back(object);
        const_cast<NiObject*>(object)->Stream(*this);
    }

    int32_t IndexOf(const NiObject* object) const
    {
        const auto found = index.find(object);
        return found == index.end() ? -1 : found->second;
    }

    // ReadKind takes this name apart again, so the marks and the order of the two numbers must
    // match there.
    static std::string KindName(const NiObject& object)
    {
        std::string name = object.GetType().name;
        if (const auto* stream = NiCast<NiDataStream>(&object))
            name += '\1' + std::to_string(int(stream->GetUsage())) + '\1' + std::to_string(int(stream->GetAccess()));
        return name;
    }

    // Copies the value as it lies in memory, so the type decides how many bytes go into the file;
    // the casts at the calls fix the layout.
    template <class T>
    void Put(T value)
    {
        out.append(reinterpret_cast<const char*>(&value), sizeof(value));
    }
    void PutText(std::string_view text)
    {
        Put(uint32_t(text.size()));
        out += text;
    }

    // True during the first pass, in which objects are numbered and nothing reaches out.
    bool collecting = true;
    std::string out;
    std::vector<const NiObject*> objects;
    std::unordered_map<const NiObject*, int32_t> index;
    std::vector<NiFixedString> strings;
    std::unordered_map<NiFixedString, uint32_t> stringIndex;
};

// --- Reading ---

// Objects are made when they are first met, by their own block or by one that refers to them, so references are good at
// once. Ownership must not run in circles: such a file would never be freed.
class NiStreamReader final : public NiArchive
{
public:
    NiStreamReader(NiStream& stream, std::string_view bytes) : stream(stream), bytes(bytes), end(bytes.size()) {}

    bool IsReading() const override { return true; }
    bool HasFailed() const override { return failed; }
    size_t GetBytesLeft() const override { return end - position; }
    NiStream* GetStream() override { return &stream; }

    // Keeps the first reason, since later ones tend to follow from it. Reading goes on until the
    // caller looks at failed. Outside ReadBlocks current is ~0, so no block is named.
    void Fail(const char* reason) override
    {
        if (!failed)
            error = current < blocks.size()
                        ? Format("%s (block %d, %s)", reason, current, kinds[blocks[current].kind].name)
                        : std::string(reason);
        failed = true;
    }

    // Nothing is thrown when the data runs out: the caller gets zeros instead of undefined values,
    // and moving to the end makes further reads fail too.
    void Bytes(void* data, size_t size) override
    {
        if (size > GetBytesLeft())
        {
            std::memset(data, 0, size);
            position = end;
            return Fail("the file is cut");
        }
        if (size)
            std::memcpy(data, bytes.data() + position, size);
        position += size;
    }

    // ~0 stands for an empty name. Any other number past the table is an error and also gives an
    // empty name.
    NiArchive& operator()(NiFixedString& value) override
    {
        uint32_t index = ~0u;
        (*this)(index);
        if (index != ~0u && index >= strings.size())
            Fail("a name is not in the string table");
        value = index < strings.size() ? strings[index] : NiFixedString();
        return *this;
    }
    using NiArchive::operator();

    // Starts right behind the version and the byte order mark, which Load has read already. The
    // reads must follow the order in which Write puts the header together.
    bool ReadTables()
    {
        uint32_t userVersion = 0, blockCount = 0;
        uint16_t kindCount = 0;
        (*this)(userVersion)(blockCount)(kindCount);
        for (uint16_t i = 0; i < kindCount && !failed; i++)
            kinds.push_back(ReadKind());
        // A block takes at least 6 bytes in the tables, 2 for its kind and 4 for its size, so 600
        // bytes left allow 100 blocks. This bounds the resize below.
        if (blockCount > GetBytesLeft() / 6)
            Fail("too many blocks");
        if (failed)
            return false;

        blocks.resize(blockCount);
        for (Block& block : blocks)
        {
            (*this)(block.kind);
            // Drops the top bit, so 0x8003 is kind 3. The check below is what lets later code
            // index kinds without looking.
            block.kind &= 0x7FFF;
            if (block.kind >= kinds.size())
                Fail("a block is of no kind in the table");
        }
        // The sizes follow as a run of their own behind the kinds of the whole file, hence the
        // second loop.
        for (Block& block : blocks)
            (*this)(block.size);

        uint32_t stringCount = 0, longest = 0, groupCount = 0;
        (*this)(stringCount)(longest);
        for (uint32_t i = 0; i < stringCount && !failed; i++)
        {
            std::string text;
            (*this)(text);
            strings.push_back(platform::StoredText(text));
        }
        (*this)(groupCount);
        for (uint32_t i = 0, group; i < groupCount && !failed; i++)
            (*this)(group);
        return !failed;
    }

    // Streams the blocks one after another and then reads the list of top-level objects behind
    // them.
    bool ReadBlocks()
    {
        // Where the next block starts comes from the size table and not from where Stream stopped.
        // A block of 50 bytes at 200 is followed by 250, even if its reader stopped at 230, as
        // happens when a kind is read under another's layout.
        size_t next = position;
        for (current = 0; current < blocks.size() && !failed; current++)
        {
            Block& block = blocks[current];
            position = next;
            if (block.size > bytes.size() - position)
            {
                Fail("the file is cut");
                break;
            }
            // Narrows GetBytesLeft to this block, so that a wrong length inside it cannot run into
            // the next one.
            end = next += block.size;
            // A skipped kind gives null, and its bytes are passed over.
            if (NiObject* object = GetObject(int32_t(current)))
                object->Stream(*this);
        }
        // No block is being read from here on, and the limit is the end of the file again.
        current = ~size_t(0);
        position = next;
        end = bytes.size();
        if (failed)
            return false;

        uint32_t rootCount = 0;
        (*this)(rootCount);
        for (uint32_t i = 0; i < rootCount && !failed; i++)
        {
            int32_t root = -1;
            (*this)(root);
            if (root < -1 || root >= int32_t(blocks.size()))
                Fail("a top-level object is not in the file");
            else if (root >= 0)
                roots.push_back(uint32_t(root));
        }
        return !failed;
    }

    // Keeps what hangs below the top-level objects, and lets it set itself up.
    bool Finish(std::vector<NiPointer<NiObject>>& objects)
    {
        // Order fills the list that the loops below go through; nothing is handed out if it fails.
        if (!Order())
            return false;
        struct Links final : NiLinkMap
        {
            std::unordered_set<const NiObject*> kept;
            // A link to an object outside the kept ones becomes null, since such an object goes
            // away with the reader.
            NiObject* Redirect(NiObject* object) override { return kept.contains(object) ? object : nullptr; }
        } links;
        for (const uint32_t index : order)
            links.kept.insert(blocks[index].object);
        // Links are put right in the whole graph before the first OnLoaded runs, so an object that
        // sets itself up finds no link to a dropped one.
        for (const uint32_t index : order)
            if (NiObject* object = blocks[index].object)
                object->RedirectLinks(links);
        for (const uint32_t index : order)
            if (NiObject* object = blocks[index].object)
                object->OnLoaded();
        // These pointers keep the top-level objects, and through them what they own, alive after
        // the reader is gone.
        for (const uint32_t root : roots)
            if (blocks[root].object)
                objects.push_back(blocks[root].object);
        return true;
    }

    // Owners go before what they own, so that nothing is freed by a chain of calls as long as the file.
    ~NiStreamReader()
    {
        // Every block counts as a root here, so that objects nothing reaches are put in order too,
        // also after a load that broke off.
        roots.clear();
        for (uint32_t i = 0; i < blocks.size(); i++)
            roots.push_back(i);
        order.clear();
        Order();
        // When an owner is freed here, the blocks still hold what it owns, so the freeing goes no
        // deeper.
        for (const uint32_t index : order)
            blocks[index].object = nullptr;
    }

    std::string error;

private:
    struct Kind
    {
        std::string name;
        // Null for a kind that is skipped; its blocks never get an object.
        const NiStreamKind* stream = nullptr;
        // What the writer makes of a fresh object. GetObject turns down a block of less than half
        // of it: with 80, one under 40 bytes.
        size_t emptySize = 0;
        uint8_t usage = 0, access = 0;
    };
    struct Block
    {
        uint16_t kind = 0;
        uint32_t size = 0;
        NiPointer<NiObject> object;
        // Filled by Reference while this block is streamed; Owns and Order walk the graph along
        // these lists.
        std::vector<uint32_t> owned;
    };

    Kind ReadKind()
    {
        Kind kind;
        (*this)(kind.name);
        // A data stream's name carries its usage and access: "NiDataStream", 1, "0", 1, "19".
        if (const size_t mark = kind.name.find('\1'); mark != std::string::npos)
        {
            const size_t second = kind.name.find('\1', mark + 1);
            // Held to 0 to 3 because GetObject casts it to NiDataStream::Usage; a 7 becomes 3.
            kind.usage = uint8_t(std::clamp(atoi(kind.name.c_str() + mark + 1), 0, 3));
            if (second != std::string::npos)
                kind.access = uint8_t(atoi(kind.name.c_str() + second + 1));
            // Cut only now, since both numbers are read from behind the mark.
            kind.name.resize(mark);
        }
        // Replacements go into this view alone; kind.name keeps the name from the file for
        // messages.
        std::string_view name = kind.name;
        for (const auto& [from, to] : kReadAs)
            if (name == from)
                name = to;
        kind.stream = FindKind(name);
        // What is not known must not cut off what hangs on it: below a node, behind a controller.
        for (const auto& [ending, base] : { std::pair("Node", "NiNode"), std::pair("Mesh", "NiMesh") })
            if (!kind.stream && name.ends_with(ending))
                kind.stream = FindKind(base);
        // Reached with a null stream only, so a controller that has a registered class keeps it.
        if (!kind.stream && (name.ends_with("Controller") || name.ends_with("Ctlr")))
            kind.stream = FindKind("NiInertController");
        if (kind.stream)
        {
            const NiPointer<NiObject> empty = kind.stream->create();
            kind.emptySize = NiStreamWriter::Measure(*empty);
        }
        else if (std::find(std::begin(kTooOldKinds), std::end(kTooOldKinds), name) != std::end(kTooOldKinds))
            Fail(Format("geometry of the kind %s is too old", name).c_str());
        else if (!failed)
            LogInfo("%s: objects of the kind %s are skipped", ToUtf8(stream.GetFilename()), name);
        return kind;
    }

    // Makes the object at the first call, whether that comes from ReadBlocks or from a reference
    // ahead of its block, and returns the same one later. The index must be in range; null means a
    // skipped kind or a failure.
    NiObject* GetObject(int32_t index)
    {
        Block& block = blocks[size_t(index)];
        const Kind& kind = kinds[block.kind];
        if (!block.object && kind.stream)
        {
            // A cut file must not become thousands of large objects.
            if (block.size < kind.emptySize / 2)
            {
                Fail("a block is too small for its kind");
                return nullptr;
            }
            block.object = kind.stream->create();
            if (auto* data = NiCast<NiDataStream>(block.object))
            {
                // Usage and access stand in the kind's name and not in the block, so they are set
                // here, ahead of the hook and of Stream.
                data->usage = NiDataStream::Usage(kind.usage);
                data->access = kind.access;
                if (stream.onDataStream)
                    stream.onDataStream(*data);
            }
        }
        return block.object;
    }

    // Returns the object even if its own block is still to come; its fields are then not filled
    // yet. One that is not of the wanted type is returned as well, but not noted as owned.
    NiObject* Reference(const NiObject*, const NiType& type, bool owned) override
    {
        int32_t index = -1;
        (*this)(index);
        if (index < -1 || index >= int32_t(blocks.size()))
            Fail("a reference leads out of the file");
        if (failed || index < 0)
            return nullptr;
        NiObject* object = GetObject(index);
        if (!object || !object->GetType().IsKindOf(type) || !owned)
            return object;
        // The last link of a circle always leads back to an earlier block, or to this one.
        if (size_t(index) <= current && Owns(uint32_t(index), uint32_t(current)))
        {
            // Blocks after the current one have not been streamed and own nothing yet, which is
            // why the test above leaves them out.
            Fail("objects own each other in a circle");
            return nullptr;
        }
        blocks[current].owned.push_back(uint32_t(index));
        return object;
    }

    // Searches along the owned lists with a stack of its own. An object counts as owning itself,
    // so a block that refers to itself is caught.
    bool Owns(uint32_t owner, uint32_t object)
    {
        std::vector<uint32_t> waiting = { owner };
        std::unordered_set<uint32_t> seen;
        while (!waiting.empty())
        {
            const uint32_t index = waiting.back();
            waiting.pop_back();
            if (index == object)
                return true;
            // Counted over the whole file and not per call, which bounds the total work. True
            // makes Reference give up, and the reason set here stays, being the first.
            if (++steps > 10'000'000)
            {
                Fail("the objects' ties are too many");
                return true;
            }
            if (seen.insert(index).second)
                waiting.insert(waiting.end(), blocks[index].owned.begin(), blocks[index].owned.end());
        }
        return false;
    }

    // All that the top-level objects own, owners first. False when it is too deep.
    bool Order()
    {
        // The walk keeps its path in a vector instead of calling itself, so a deep file cannot use
        // up the stack; child is the next entry of owned to visit.
        struct Step
        {
            uint32_t index, child;
        };
        // Ends up as the height of each object: in a chain of three, the owner gets 3, the middle
        // one 2 and the last 1.
        std::vector<uint32_t> depth(blocks.size()); // 0: not met yet
        std::vector<Step> path;
        for (const uint32_t root : roots)
        {
            if (depth[root])
                continue;
            depth[root] = 1;
            path.push_back({ root, 0 });
            while (!path.empty())
            {
                Step& step = path.back();
                const auto& owned = blocks[step.index].owned;
                if (step.child < owned.size())
                {
                    // The step must move on before push_back, which may move the path's memory and
                    // leave step dangling.
                    const uint32_t next = owned[step.child++];
                    if (!depth[next])
                    {
                        depth[next] = 1;
                        path.push_back({ next, 0 });
                    }
                    continue;
                }
                // All below is known: the height of this object follows.
                uint32_t height = 1;
                for (const uint32_t below : owned)
                    height = std::max(height, depth[below] + 1);
                depth[step.index] = height;
                // What is owned lands in the list before its owner: A owning B owning C gives C,
                // B, A, which the reverse below turns into A, B, C.
                order.push_back(step.index);
                path.pop_back();
            }
        }
        std::reverse(order.begin(), order.end());
        // Finish rejects the file on false; the destructor ignores the result and needs just the
        // order.
        return std::all_of(depth.begin(), depth.end(), [](uint32_t height) { return height <= kMaxDepth; });
    }

    NiStream& stream;
    std::string_view bytes;
    // position and end are offsets into bytes; current is ~0 whenever no block is being read.
    size_t position = 0, end, current = ~size_t(0), steps = 0;
    bool failed = false;
    std::vector<Kind> kinds;
    std::vector<Block> blocks;
    std::vector<NiFixedString> strings;
    std::vector<uint32_t> roots, order;
};

// --- NiStream ---

bool NiStream::Fail(Error code, std::string text)
{
    error = code;
    errorText = std::move(text);
    LogWarning("%s: %s", filename.empty() ? "model file" : ToUtf8(filename), errorText);
    return false;
}

bool NiStream::Load(std::u16string_view path)
{
    // Set before anything is read, because textures look for their files next to the model through
    // GetFolder while they are streamed.
    filename = path;
    const auto bytes = platform::ReadFile(path);
    return bytes ? Load(std::string_view(*bytes)) : Fail(Error::FileMissing, "the file is missing");
}

// Old objects go first and new ones are added only at the end of Finish, so a failed load leaves
// the stream empty.
bool NiStream::Load(std::string_view bytes)
{
    objects.clear();
    error = Error::None;
    errorText.clear();

    // With no line end in the first 128 bytes the signature is empty and fails the test below, so
    // line is a real position from there on.
    const size_t line = bytes.substr(0, 128).find('\n');
    const std::string_view signature = bytes.substr(0, line == std::string_view::npos ? 0 : line);
    const bool isOwn = signature.find("QVRNIF") != std::string_view::npos;
    if (!isOwn && signature.find("File Format") == std::string_view::npos)
        return Fail(Error::NotNif, "Not a NIF file");

    NiStreamReader reader(*this, bytes.substr(line + 1));
    uint32_t version = 0;
    uint8_t littleEndian = 0;
    reader(version)(littleEndian);
    // Takes off what Write added, so that one range check serves both signatures.
    if (isOwn)
        version -= kOwnVersionOffset;
    if (version < kOldestVersion || version > kVersion)
    {
        LogWarning("%s: file version %d.%d.%d.%d", ToUtf8(filename), version >> 24, version >> 16 & 255,
            version >> 8 & 255, version & 255);
        return version < kOldestVersion ? Fail(Error::TooOld, "NIF version is too old.")
                                        : Fail(Error::Unknown, "Unknown NIF version.");
    }
    if (littleEndian != 1)
        return Fail(Error::Endian, "Endian mismatch.");
    if (!reader.ReadTables() || !reader.ReadBlocks())
        return Fail(Error::Broken, reader.error);
    if (!reader.Finish(objects))
        return Fail(Error::Broken, "the objects are nested too deeply");
    return true;
}

// Takes a new writer each time, since one keeps its numbering and gives its buffer away.
std::string NiStream::Save() { return NiStreamWriter().Write(objects, ownSignature); }

bool NiStream::Save(std::u16string_view path) { return platform::WriteFile(path, Save()); }

// Accepts both slashes: "NModel\House.nif" gives "NModel\". A bare name gives an empty folder,
// which can still be put in front of a file name.
std::u16string NiStream::GetFolder() const
{
    const size_t slash = filename.find_last_of(u"\\/");
    return slash == std::u16string::npos ? std::u16string() : filename.substr(0, slash + 1);
}
