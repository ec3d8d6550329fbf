namespace Oxbrill;

public enum CompressionType { None, Lzma, Lz4, Lz4HC, Lzham }
