/*
 * Passes static calls for sound effects on to the current manager's effects player or mixer.
 * Without a manager they do nothing or return an empty result, and tasks come back completed, so
 * callers can await them regardless.
 */
using Corvane3.Loop;

namespace Corvane3;

public sealed partial class AudioManager
{
    private static readonly string[] Shuffle = ["SE_CARD_MOVE_01", "SE_CARD_MOVE_02", "SE_CARD_MOVE_03", "SE_CARD_MOVE_04"];

    /// <summary>The next wish for this effect plays nothing.</summary>
    [Contract] public static string? nextMuteSE
    {
        get => Current?.effects!.NextMute;
        set
        {
            // Null becomes an empty string, as NextMute is given no null here.
            if (Current is { } manager) manager.effects!.NextMute = value ?? "";
        }
    }

    [Contract] public static LastSE lastSE => Current?.effects!.Last ?? default;

    public static void PlaySE(string path, float volumeScale = 1) => Current?.effects!.Play(path ?? "", volumeScale);

    [Contract] public static Task<string?> ResolveSEAddress(string path) => Task.FromResult(Current?.effects!.Resolve(path));

    [Contract] public static Task<bool> HasSEAddress(string path) => Task.FromResult(Current?.effects!.Has(path) ?? false);

    [Contract] public static Task PlaySEGroup(List<string> ses, float volumeScale = 1) => Current?.effects!.PlayRow(ses, volumeScale) ?? Task.CompletedTask;

    /// <summary>
    /// Goes straight to the mixer, past the player that holds NextMute and Last.
    /// </summary>
    [Contract] public static void PlaySEClip(Engine.Sound.SoundClip clip, float volumeScale = 1) => Current?.mixer!.Effects.Play(clip, volumeScale);

    /// <summary>Cuts off every effect that still sounds.</summary>
    public static void ResetSESource() => Current?.mixer!.Effects.StopAll();

    /// <summary>
    /// Nobody waits for the row to end.
    /// </summary>
    public void PlayShuffleSE() => effects?.PlayRow(Shuffle, 1).Forget();
}
