using Corvane3.Loop;

namespace Corvane3.Engine.Video;

/// <summary>The programs that read films: one decodes them, the other knows what is in them. The user's machine has them or not.</summary>
internal sealed record VideoTools(string Decoder, string Reader)
{
    private static readonly Lazy<VideoTools?> Found = new(() => Find(Environment.GetEnvironmentVariable("PATH") ?? ""));

    public static VideoTools? Installed => Found.Value;

    /// <summary>
    /// Finds the programs, but only in the folders of the search path: a system may look in the game's folder first, where anybody's files can be.
    /// </summary>
    internal static VideoTools? Find(string searchPath)
    {
        if (Search("ffmpeg") is { } decoder && Search("ffprobe") is { } reader) return new(decoder, reader);
        Log.Info("Videos stand still: the program ffmpeg is not installed.");
        return null;

        string? Search(string name) => searchPath.Split(Path.PathSeparator)
            .Where(Path.IsPathFullyQualified)
            .Select(folder => Path.Combine(folder, OperatingSystem.IsWindows() ? name + ".exe" : name))
            .FirstOrDefault(File.Exists);
    }
}
