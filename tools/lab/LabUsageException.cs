namespace Corvane3.Tools.Lab;

/// <summary>The command was called with words that it cannot use.</summary>
public sealed class LabUsageException(string message) : Exception(message)
{
    public static void ThrowIfNoFile(string path)
    {
        if (!File.Exists(path)) throw new LabUsageException($"there is no file {path}");
    }

    public static void ThrowIfNoFolder(string path)
    {
        if (!Directory.Exists(path)) throw new LabUsageException($"there is no folder {path}");
    }
}
