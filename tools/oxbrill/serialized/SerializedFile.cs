/*
 * Parses the metadata of a serialized file in its constructor: types, object table, script
 * entries, externals and, from format 20 on, reference types. The fields follow one another
 * without markers, so a read that does not match the format sends the later ones astray. Byte
 * order, bigIDEnabled and m_Types come before the object table because ReadObjectInfo depends on
 * them. Objects and ObjectsDic start out empty and are filled together by AddObject.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Oxbrill;

/// <summary>The header and metadata of a file of objects. The objects themselves are read by the <see cref="AssetsManager"/>.</summary>
public sealed partial class SerializedFile
{
    private const string strippedVersion = "0.0.0";

    public readonly AssetsManager assetsManager;
    public readonly FileReader reader;
    public readonly SerializedFileHeader header;
    public readonly byte m_FileEndianess;
    public readonly BuildTarget m_TargetPlatform = BuildTarget.UnknownPlatform;
    public readonly bool m_EnableTypeTree;
    public readonly int bigIDEnabled;
    public readonly SerializedType[] m_Types, m_RefTypes;
    public readonly ObjectInfo[] m_Objects;
    public readonly LocalSerializedObjectIdentifier[] m_ScriptTypes;
    /// <summary>
    /// PPtr file ids are positions in this list plus one, so entries may be appended, but removing
    /// or reordering them would redirect existing references.
    /// </summary>
    public readonly List<FileIdentifier> m_Externals;
    public readonly string userInformation;
    public readonly List<Object> Objects = [];
    public readonly Dictionary<long, Object> ObjectsDic = [];

    public SerializedFile(FileReader reader, AssetsManager assetsManager)
    {
        (this.reader, this.assetsManager, header) = (reader, assetsManager, new SerializedFileHeader(reader));
        // Before format 9 the metadata ends the file: with a file size of 1000 and 200 bytes of
        // metadata it starts at 800, and its first byte gives the byte order.
        if (Format < 9) reader.Position = header.m_FileSize - header.m_MetadataSize;
        m_FileEndianess = Format < 9 ? reader.ReadByte() : header.m_Endianess;
        if (m_FileEndianess == 0) reader.Endian = EndianType.LittleEndian;

        if (Format >= 7) SetVersion(unityVersion = reader.ReadStringToNull());
        // The four bytes are consumed even if the value is not a defined platform;
        // m_TargetPlatform then stays UnknownPlatform.
        if (Format >= 8 && (BuildTarget)reader.ReadInt32() is var platform && Enum.IsDefined(platform)) m_TargetPlatform = platform;
        m_EnableTypeTree = Format < 13 || reader.ReadBoolean();
        m_Types = reader.ReadArray(() => new SerializedType(reader, Format, m_EnableTypeTree, isRefType: false));
        if (Format is >= 7 and <= 13) bigIDEnabled = reader.ReadInt32();
        m_Objects = reader.ReadArray(ReadObjectInfo);
        m_ScriptTypes = Format >= 11 ? reader.ReadArray(() => new LocalSerializedObjectIdentifier(reader.ReadInt32(), ReadId())) : [];
        m_Externals = [.. reader.ReadArray(ReadExternal)];
        m_RefTypes = Format >= 20 ? reader.ReadArray(() => new SerializedType(reader, Format, m_EnableTypeTree, isRefType: true)) : [];
        userInformation = Format >= 5 ? reader.ReadStringToNull() : "";

        // The sizes are added as long, so that many uint sizes cannot wrap round and pass the
        // check.
        if (m_Objects.Sum(info => (long)info.byteSize) > reader.BaseStream.Length) throw new InvalidDataException("The objects are larger than their file.");
    }

    public string fullName => reader.FullPath;
    public string fileName => reader.FileName;

    /// <summary>The container that this file came out of.</summary>
    public string? originalPath { get; set; }

    public string unityVersion { get; private set; } = "2.5.0f5";

    /// <summary>The numbers of the engine version; at least four.</summary>
    public int[] version { get; private set; } = new int[4];

    public BuildType? buildType { get; private set; }

    public bool IsVersionStripped => unityVersion == strippedVersion;

    private int Format => (int)header.m_Version;

    /// <summary>
    /// A stripped version leaves version and buildType as they were, so a real one can be set
    /// later. For "2021.3.5f1", taking out the digits and splitting at the dots leaves "f" for the
    /// build type, and the runs of digits give 2021, 3, 5, 1.
    /// </summary>
    public void SetVersion(string text)
    {
        if (text == strippedVersion) return;
        unityVersion = text;
        buildType = new BuildType(Digits().Replace(text, "").Split('.', StringSplitOptions.RemoveEmptyEntries).FirstOrDefault(""));
        int[] numbers = [.. Digits().Matches(text).Select(number => int.Parse(number.ValueSpan, CultureInfo.InvariantCulture))];
        // Pads with zeros, so "5.4" becomes 5, 4, 0, 0 and ObjectReader.From can index the first
        // three numbers.
        Array.Resize(ref numbers, Math.Max(numbers.Length, 4));
        version = numbers;
    }

    public void AddObject(Object read)
    {
        // Throws before the list is touched, so both collections keep the same objects.
        if (!ObjectsDic.TryAdd(read.m_PathID, read)) throw new InvalidDataException($"Two objects have the path id {read.m_PathID}.");
        Objects.Add(read);
    }

    private long ReadId()
    {
        // Ids take four bytes before format 14; from then on they take eight and start at an
        // aligned position.
        if (Format < 14) return reader.ReadInt32();
        reader.AlignStream();
        return reader.ReadInt64();
    }

    private ObjectInfo ReadObjectInfo()
    {
        // With bigIDEnabled set, the eight bytes are read without aligning first.
        var pathId = bigIDEnabled != 0 ? reader.ReadInt64() : ReadId();
        var start = header.m_DataOffset + (Format >= 22 ? reader.ReadInt64() : reader.ReadUInt32());
        var info = new ObjectInfo(pathId, start, reader.ReadUInt32(), reader.ReadInt32());
        if (Format < 16)
        {
            info.classID = reader.ReadUInt16();
            // Here typeID is matched against class ids, and the type stays null if none fits. From
            // format 16 on it is an index into m_Types, and one out of range throws.
            info.serializedType = Array.Find(m_Types, type => type.classID == info.typeID);
        }
        else
        {
            info.serializedType = m_Types.ElementAtOrDefault(info.typeID) ?? throw new InvalidDataException($"There is no type {info.typeID}.");
            info.classID = info.serializedType.classID;
        }
        if (Format < 11) info.isDestroyed = reader.ReadUInt16();
        // The index is read before the null check, so its two bytes are consumed even when there
        // is no type. Objects share their type, so the last one read decides its index.
        if (Format is >= 11 and <= 16 && reader.ReadInt16() is var script && info.serializedType != null) info.serializedType.m_ScriptTypeIndex = script;
        if (Format is 15 or 16) info.stripped = reader.ReadByte();
        return info;
    }

    private FileIdentifier ReadExternal()
    {
        if (Format >= 6) reader.ReadStringToNull();
        return Format >= 5 ? new(reader.ReadGuid(), reader.ReadInt32(), reader.ReadStringToNull()) : new(Guid.Empty, 0, reader.ReadStringToNull());
    }

    [GeneratedRegex("[0-9]+")]
    private static partial Regex Digits();
}
