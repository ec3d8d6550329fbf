using Corvane3.Engine.Sound;
using Corvane3.Loop;

namespace Corvane3.Media.Synth;

/// <summary>
/// Finished music in the data folder. To make a piece takes a second and 100 MB of memory, so that is done once for each version
/// of the game. From then on it plays out of its file.
/// </summary>
public sealed class MusicCache(DataFolder folder)
{
    private const string Folder = "Sound/Made";

    /// <summary>Another build may play the same text differently.</summary>
    private static readonly Guid Build = typeof(MusicCache).Module.ModuleVersionId;

    internal SoundClip Get(Tune tune, double seconds, Func<Sound> make)
    {
        var path = folder.PathOf($"{Folder}/{tune.Name}.{PictureDiskCache.NumberOf($"{Build} {tune.Text}"):x16}.wav");
        if (File.Exists(path) && TryOpen(tune.Name, path, seconds) is { } kept) return kept;
        using var sound = make();
        return TrySave(path, sound) && TryOpen(tune.Name, path, seconds) is { } saved ? saved : SoundClip.Decode(tune.Name, WavWriter.Write(sound));
    }

    /// <summary>Opens a finished piece; null if the file cannot be read, or is shorter than the music.</summary>
    private static SoundClip? TryOpen(string name, string path, double seconds)
    {
        try
        {
            return SoundClip.Map(name, path) is { IsSilent: false } clip && clip.Seconds >= seconds ? clip : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warn($"{path} cannot be played: {failure.Message}");
            return null;
        }
    }

    private static bool TrySave(string path, Sound sound)
    {
        try
        {
            SafeFile.Write(path, file => WavWriter.Write(sound.Frames, file));
            var tune = Path.GetFileName(path).Split('.')[0];
            foreach (var old in Directory.GetFiles(Path.GetDirectoryName(path)!, $"{tune}.*.wav"))
                if (Path.GetFileName(old) != Path.GetFileName(path)) File.Delete(old);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"Music is not kept: {failure.Message}");
            return File.Exists(path);
        }
    }
}
