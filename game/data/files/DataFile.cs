namespace Corvane3.Data;

/// <summary>Reads data files as a whole. They may come from strangers, and be anything.</summary>
public static class DataFile
{
    /// <summary>In bytes. Pictures are the longest files that are read whole.</summary>
    internal const int MaxLength = 128 << 20;

    /// <summary>In bytes. Boards, characters and the like have a few thousand; tables of texts and banlists up to a megabyte.</summary>
    public const int MaxTextLength = 1 << 20, MaxTableLength = 8 << 20;

    /// <summary>
    /// Returns how long the file is to which the path leads. Devices and pipes have no length, and reading them might never end: archives that players
    /// unpack here can hold links to them.
    /// </summary>
    public static long LengthOf(string path)
    {
        var file = new FileInfo(path);
        return ((FileInfo?)file.ResolveLinkTarget(returnFinalTarget: true) ?? file).Length;
    }

    /// <summary>Reads a file that may come from a stranger. One that is longer is refused with an <see cref="IOException"/>, and not read.</summary>
    public static byte[] ReadBytes(string path, int maxLength = MaxLength)
    {
        var length = LengthOf(path);
        if (length > maxLength) throw new IOException($"The file has {length} bytes. No more than {maxLength} are read.");
        return length == 0 ? [] : File.ReadAllBytes(path);
    }

    /// <summary>Returns <see cref="ReadBytes"/> as text, in the encoding that the first bytes tell.</summary>
    public static string ReadText(string path, int maxLength = MaxTextLength) => TextOf(ReadBytes(path, maxLength));

    public static string TextOf(byte[] bytes)
    {
        using var reader = new StreamReader(new MemoryStream(bytes));
        return reader.ReadToEnd();
    }
}
