namespace Corvane3;

/// <summary>When a file was changed. Archives can give files times beyond the year 9999, for which .NET throws; such a file counts as an old one.</summary>
public static class FileTime
{
    public static DateTime Of(string path) => Of(new FileInfo(path));

    public static DateTime Of(FileInfo file)
    {
        try { return file.LastWriteTimeUtc; }
        catch (ArgumentOutOfRangeException) { return DateTime.UnixEpoch; }
    }
}
