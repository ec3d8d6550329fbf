using Corvane3;
using Corvane3.Duel;
using Corvane3.Engine.Sound;
using Corvane3.Loop;
using Corvane3.Media;

namespace Kestrel.Duel;

/// <summary>Plays the sound of the lines in the chat bubbles. A new line ends that side's earlier one after the part that is heard.</summary>
public sealed class DuelChatVoice(DuelSession session)
{
    private const double HoldAfterPart = 0.3;

    private readonly int[] generation = new int[2];
    private readonly Task<SoundClip?>[] loads = [Task.FromResult<SoundClip?>(null), Task.FromResult<SoundClip?>(null)];

    [Contract] public static string EnabledSetting => ClientOptions.KestrelCharacterVoice.Key;

    /// <summary>True if chat is spoken. Never together with the recorded voices.</summary>
    public bool Enabled => Config.Get(ClientOptions.KestrelCharacterVoice) && !session.Setup.NeedVoice;

    public void Play(int side, string? key, DuelChatBubble bubble)
    {
        if (key is not null && Enabled) PlayAsync(side, key, bubble).Forget();
    }

    public void Reset() => (generation[0], generation[1]) = (generation[0] + 1, generation[1] + 1);

    private static string? DubFolder() => Language.GetConfig() switch
    {
        Language.English => "English",
        Language.Japanese => "Japanese",
        Language.Korean => "Korean",
        _ => null,
    };

    /// <summary>Each side loads one sound at a time: a peer can send thousands of lines, and most are over before their turn comes.</summary>
    private async Task PlayAsync(int side, string key, DuelChatBubble bubble)
    {
        var own = ++generation[side];
        for (var part = 0; part < VoiceClips.MaxParts; part++)
        {
            await Frame.Until(() => own != generation[side] || loads[side].IsCompleted);
            if (own != generation[side]) return;
            loads[side] = VoiceClips.LoadAsync(key, part, DubFolder());
            if (await loads[side] is not { } clip || own != generation[side]) return;
            AudioManager.PlayVoice(clip);
            bubble.HoldFor(clip.Seconds + HoldAfterPart);
            await session.Delay(clip.Seconds);
        }
    }
}
