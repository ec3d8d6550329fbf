using Corvane3.Engine.Sound;
using Corvane3.Media.Synth;
using Kestrel.Characters;

namespace Corvane3.Media;

/// <summary>Finds the sound of a voice label: the player's own file, or else syllables in the character's timbre.</summary>
public static class VoiceClips
{
    public const string Root = "Sound/Voice/";
    public const int MaxParts = 8;

    /// <summary>A label begins with its folder, "V" and the character's number.</summary>
    private const int FolderLength = 5;

    /// <summary>Null for a label that names no folder, or one outside of <see cref="Root"/>.</summary>
    public static string? PathOf(string label, int part, string? dub = null) =>
        label.Length >= FolderLength && label.All(sign => char.IsAsciiLetterOrDigit(sign) || sign is '_' or '-')
            ? $"{Root}{(dub is null ? "" : dub + "/")}{label[..FolderLength]}/{label}_{part}.ogg"
            : null;

    /// <summary>Null if there is no such part. The work is done off the main thread.</summary>
    /// <param name="dub">A folder below <see cref="Root"/> whose files win.</param>
    public static Task<SoundClip?> LoadAsync(string label, int part, string? dub = null)
    {
        var language = VoiceLineStore.CurrentLanguage();
        return Task.Run(async () =>
        {
            if (PathOf(label, part) is not { } path) return null;
            return (dub is null ? null : await AudioManager.LoadAudioFileUniAsync(PathOf(label, part, dub)!))
                ?? await AudioManager.LoadAudioFileUniAsync(path)
                ?? Synthesize(label, part, language);
        });
    }

    private static SoundClip? Synthesize(string label, int part, string language)
    {
        var (number, name) = (label[1..FolderLength], $"{label}_{part}");
        return VoiceLineStore.Files.Table(number).Timbre is { } timbre
            && VoiceLineStore.Files.Subtitles(number, language).info?.GetValueOrDefault(name)?.text is { } text
            ? Babble.Speak(name, text, timbre)
            : null;
    }
}
