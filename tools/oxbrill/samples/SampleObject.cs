namespace Oxbrill.Samples;

/// <summary>One object of a sample file. Its path id is its place in the file, from 1.</summary>
public sealed record SampleObject(ClassIDType Type, byte[] Bytes, params TypeTreeNode[] Tree);
