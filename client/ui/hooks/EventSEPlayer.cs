using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Plays the sounds that animations name as events, and remembers the last one.</summary>
public sealed class EventSEPlayer : Component
{
    private const float Volume = 0.4f;

    private static PlayedSound Last => Program.Current?.LastSoundEvent ?? PlayedSound.None;

    /// <summary>When the last sound was asked for, on the real clock.</summary>
    public static double LastEventTime => Last.Time;

    public static string LastEventLabel => Last.Label;

    public static void RegisterEvent(string? se)
    {
        if (Program.Current is { } program) program.LastSoundEvent = new PlayedSound(Frame.Clock.RealTime, se ?? "");
    }

    /// <summary>Whether a sound whose name begins so was played at that time or later.</summary>
    public static bool HasRecentEvent(string expectedPrefix, double sinceTime) =>
        sinceTime <= LastEventTime && (expectedPrefix.Length == 0 || LastEventLabel.StartsWith(expectedPrefix, StringComparison.OrdinalIgnoreCase));

    public void PlayAnimationEventSe(string se)
    {
        RegisterEvent(se);
        Sounds.PlaySE(se, Volume);
    }

    [Contract] public void NewEvent(string se) => PlayAnimationEventSe(se);
}
