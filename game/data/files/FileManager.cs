namespace Corvane3.Data;

/// <summary>The files of the running program's data folder. See <see cref="FileLookup"/>.</summary>
public static class FileManager
{
    private static FileLookup Files => DataFolder.Current.GameData.Files;

    [Contract] public static bool FileExists(string path) => Files.FileExists(path);

    [Contract] public static byte[]? GetFile(string path) => Files.GetFile(path);

    [Contract] public static Task<byte[]?> GetFileAsync(string path, CancellationToken token = default) => Files.GetFileAsync(path, token);

    [Contract] public static List<string> GetFilesByExtensions(params IEnumerable<string> extensions) => Files.GetFilesByExtensions(extensions);

    public static void Dispose() => Files.Dispose();
}
