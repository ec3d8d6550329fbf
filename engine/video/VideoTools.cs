using Corvane3.Loop;

namespace Corvane3.Engine.Video;

/// <summary>The programs that read films: one decodes them, the other knows what is in them. The user's machine has them or not.</summary>
internal sealed record VideoTools(string Decoder, string Reader)
{
    /// <summary>Where programs are installed on macOS. The search path of an app that was started with a double click lacks these folders.</summary>
    private const string MacFolders = ":/opt/homebrew/bin:/usr/local/bin";

    private static readonly Lazy<VideoTools?> Found =
        new(() => Find(Environment.GetEnvironmentVariable("PATH") + (OperatingSystem.IsMacOS() ? MacFolders : "")));

    public static VideoTools? Installed => Found.Value;

    /// <summary>
    /// Finds the programs, but only in the folders of the search path: a system may look in the game's folder first, where anybody's files can be.
    /// </summary>
    internal static VideoTools? Find(string searchPath)
    {
        if (Search("ffmpeg") is { } decoder && Search("ffprobe") is { } reader) return new(decoder, reader);
        Log.Warn("Videos stand still: ffmpeg and ffprobe are not both in the search path (PATH).");
        return null;

        string? Search(string name) => searchPath.Split(Path.PathSeparator)
            .Where(Path.IsPathFullyQualified)
            .Select(folder => Path.Combine(folder, OperatingSystem.IsWindows() ? name + ".exe" : name))
            .FirstOrDefault(File.Exists);
    }
}
