namespace Oxbrill;

/// <summary>How one block of a bundle is stored.</summary>
[Flags]
public enum StorageBlockFlags { CompressionTypeMask = 0x3F, Streamed = 0x40 }
