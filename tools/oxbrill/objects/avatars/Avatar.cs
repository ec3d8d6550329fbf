namespace Oxbrill;

/// <summary>A skeleton, its humanoid description, and the paths of its bones by hash.</summary>
public sealed class Avatar : NamedObject
{
    public readonly uint m_AvatarSize;
    public readonly AvatarConstant m_Avatar;
    public readonly KeyValuePair<uint, string>[] m_TOS;

    public Avatar(ObjectReader r) : base(r) =>
        (m_AvatarSize, m_Avatar, m_TOS) = (r.ReadUInt32(), new(r), r.ReadArray(() => KeyValuePair.Create(r.ReadUInt32(), r.ReadAlignedString())));

    public string? FindBonePath(uint hash) => Array.Find(m_TOS, entry => entry.Key == hash).Value;
}
