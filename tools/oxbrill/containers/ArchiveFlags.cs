namespace Oxbrill;

/// <summary>How the block table of a bundle is stored.</summary>
[Flags]
public enum ArchiveFlags
{
    CompressionTypeMask = 0x3F,
    BlocksAndDirectoryInfoCombined = 0x40,
    BlocksInfoAtTheEnd = 0x80,
    OldWebPluginCompatibility = 0x100,
    BlockInfoNeedPaddingAtStart = 0x200,
}
