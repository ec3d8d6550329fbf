namespace Oxbrill;

/// <summary>Where an object lies in its file, and its class.</summary>
public sealed record ObjectInfo(long m_PathID, long byteStart, uint byteSize, int typeID)
{
    public int classID;
    public ushort isDestroyed;
    public byte stripped;
    public SerializedType? serializedType;
}
