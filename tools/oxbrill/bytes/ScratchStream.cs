namespace Oxbrill;

/// <summary>Room for decoded data, which never lies beside its source.</summary>
public static class ScratchStream
{
    /// <summary>Makes a stream in memory, or if that is too small for it, in a temporary file that is deleted when closed.</summary>
    public static Stream Create(long size) => size <= Array.MaxLength
        ? new MemoryStream((int)size)
        : new FileStream(Path.GetTempFileName(), FileMode.Create, FileAccess.ReadWrite, FileShare.None, 4096, FileOptions.DeleteOnClose);

    /// <summary>A stream over a range of another that stays valid when the other is closed. Memory is shared, not copied.</summary>
    public static Stream Slice(Stream data, long offset, long size)
    {
        if (offset < 0 || size < 0 || size > data.Length - offset) throw new InvalidDataException($"{size} bytes at offset {offset} are outside the data.");
        if (data is MemoryStream memory && memory.TryGetBuffer(out var buffer))
            return new MemoryStream(buffer.Array!, buffer.Offset + (int)offset, (int)size, writable: false, publiclyVisible: true);

        var copy = Create(size);
        data.Position = offset;
        data.CopyExactly(copy, size);
        copy.Position = 0;
        return copy;
    }
}
