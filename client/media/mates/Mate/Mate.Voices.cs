/*
 * Gives Aetherfall figures a spoken line after Play has started a motion for an action. The lines
 * come from the figure's own table or the common one, and a random one is played after two frames.
 * The wait lets the animation's own sound event come first, and a shared counter lets only the
 * latest request speak.
 */
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3;

/// <content>Figures speak a line where their animation brings none. Two have lines of their own.</content>
public sealed partial class Mate
{
    private const float VoiceVolume = 0.9f;

    /// <summary>
    /// The prefix and a line form the sound label, such as "SE_M14676_c"; a code not listed, say
    /// 1000020, uses "SE_MATE1000020_".
    /// </summary>
    private static readonly Dictionary<int, string> VoicePrefixes = new() { [1003005] = "SE_M14676_", [1003105] = "SE_M15702_" };

    private static readonly Dictionary<MateAction, string[]> CommonLines = new()
    {
        [MateAction.Entry] = ["c", "d"],
        [MateAction.Tap] = ["i", "j", "k"],
        [MateAction.Attack] = ["e", "f"],
        [MateAction.GetDamage] = ["h", "h1", "h2"],
        [MateAction.Random] = ["f", "g", "j"],
        [MateAction.Victory] = ["g", "k"],
        [MateAction.Defeat] = ["d1", "h2"],
    };

    /// <summary>
    /// An entry here replaces the common list for that action; the two are not merged.
    /// </summary>
    private static readonly Dictionary<(int Code, MateAction Action), string[]> VoiceLines = new()
    {
        [(1003005, MateAction.Entry)] = ["c", "d"],
        [(1003005, MateAction.Tap)] = ["i", "j", "k", "d"],
        [(1003005, MateAction.Attack)] = ["e", "f", "d1", "d"],
        [(1003005, MateAction.GetDamage)] = ["h2", "h1", "h", "d1", "d"],
        [(1003005, MateAction.Random)] = ["f", "g", "e", "j"],
        [(1003005, MateAction.Victory)] = ["k", "g", "i"],
        [(1003005, MateAction.Defeat)] = ["d1", "h2", "d"],
        [(1003105, MateAction.Entry)] = ["c", "f"],
        [(1003105, MateAction.Tap)] = ["i", "j", "k"],
        [(1003105, MateAction.Attack)] = ["d", "d1", "g"],
        [(1003105, MateAction.GetDamage)] = ["h2", "h1", "h"],
        [(1003105, MateAction.Random)] = ["f", "g", "e", "j"],
        [(1003105, MateAction.Victory)] = ["k", "i", "e"],
        [(1003105, MateAction.Defeat)] = ["d1", "h2", "d"],
    };

    private int voiceRequests;

    private void QueueAetherfallVoiceFallback(MateAction action)
    {
        // An action in neither table stays silent and leaves the counter alone, so it does not
        // void a waiting request.
        if (!IsActive || (VoiceLines.GetValueOrDefault((code, action)) ?? CommonLines.GetValueOrDefault(action)) is not { } lines) return;
        SpeakIfSilentAsync(VoicePrefixes.GetValueOrDefault(code) ?? $"SE_MATE{code}_", lines).Forget();
    }

    /// <summary>Plays one of the lines, unless the animation raises its own sound within two frames. A newer request voids this one.</summary>
    private async Task SpeakIfSilentAsync(string prefix, string[] lines)
    {
        // Both values are taken before the waits, so that sounds raised during them count. If
        // requests 1 and 2 come in one frame, the first later reads 2 and gives up.
        var (request, start) = (++voiceRequests, Frame.Clock.RealTime);
        await Frame.Next(owner: this);
        await Frame.Next(owner: this);
        if (request != voiceRequests || EventSEPlayer.HasRecentEvent(prefix, start)) return;
        Sounds.PlaySE(prefix + lines[Frame.Random.Next(lines.Length)], VoiceVolume);
    }
}
