using System.Numerics;

namespace Oxbrill;

/// <summary>Reads one object of a serialized file, and no further than its end. It shares the file's stream and position.</summary>
public sealed class ObjectReader(SerializedFile file, ObjectInfo info) : EndianBinaryReader(file.reader.BaseStream, file.reader.Endian)
{
    public SerializedFile assetsFile => file;
    public long m_PathID => info.m_PathID;
    public long byteStart => info.byteStart;
    public uint byteSize => info.byteSize;
    public ClassIDType type => Enum.IsDefined((ClassIDType)info.classID) ? (ClassIDType)info.classID : ClassIDType.UnknownType;
    public SerializedType? serializedType => info.serializedType;
    public BuildTarget platform => file.m_TargetPlatform;
    public SerializedFileFormatVersion m_Version => file.header.m_Version;
    public int[] version => file.version;
    public BuildType? buildType => file.buildType;
    public bool IsPatch => buildType?.IsPatch == true;

    protected override long End => Math.Min(base.End, byteStart + byteSize);

    public void Reset() => Position = byteStart;

    /// <summary>Whether the engine version is this one or a later one.</summary>
    public bool From(int major, int minor = 0, int patch = 0) => (version[0], version[1], version[2]).CompareTo((major, minor, patch)) >= 0;

    public bool Below(int major, int minor = 0, int patch = 0) => !From(major, minor, patch);

    /// <summary>Whether the engine version has this major number, and is this one or a later one.</summary>
    public bool Within(int major, int minor = 0, int patch = 0) => version[0] == major && From(major, minor, patch);

    /// <summary>Passes over fields that only some versions have.</summary>
    public ObjectReader SkipIf(bool present, int count) => present ? this.Skip(count) : this;

    public ObjectReader SkipPPtrs(long count) => this.Skip(count * (m_Version < SerializedFileFormatVersion.Unknown_14 ? 8 : 12));

    /// <summary>Passes over a counted array of records of one size.</summary>
    public ObjectReader SkipArray(int elementSize) => this.Skip((long)ReadInt32() * elementSize);

    public ObjectReader Align() => this.Aligned(this);

    public PPtr<T>[] ReadPPtrArray<T>() where T : Object => this.ReadArray(() => new PPtr<T>(this));

    /// <summary>Three floats; before 5.4 an unused fourth follows them.</summary>
    public Vector3 ReadShortVector() => From(5, 4) ? this.ReadVector3() : this.ReadVector4().AsVector3();
}
