using Corvane3.Engine.Sound;
using Corvane3.Loop;

namespace Corvane3.Media;

/// <summary>Plays sound effects by address. The same one does not play twice in a moment, and one may be asked to keep silent once.</summary>
internal sealed class EffectPlayer(SoundChannel channel, Func<string, bool> has, Func<string, Task<SoundClip?>> load)
{
    private const string OneShotSuffix = "_oneshot";
    private const float SecondsBetweenSame = 0.1f;
    private const double LongestClick = 0.5;

    private readonly Dictionary<string, bool> known = [];
    private readonly Dictionary<string, float> heard = [];

    public string NextMute { get; set; } = "";

    public LastSE Last { get; private set; }

    public void Play(string address, float scale)
    {
        if (address.Length == 0) return;
        if (address == NextMute)
        {
            NextMute = "";
            return;
        }
        var now = (float)Frame.Clock.Time;
        if (heard.TryGetValue(address, out var before) && now - before < SecondsBetweenSame) return;
        heard[address] = now;
        Last = new LastSE(now, address);
        PlayNow(address, scale).Forget();
    }

    public async Task PlayNow(string address, float scale)
    {
        // A missing one is loaded, too: that names it in the log.
        if (await load(Resolve(address) ?? address) is { } clip) channel.Play(clip, scale, SpeedOf(clip));
    }

    /// <summary>Clicks come so often that the ear tires of them when each is like the last. Longer sounds stay in tune with the music.</summary>
    private static float SpeedOf(SoundClip clip) => clip.Seconds < LongestClick ? 0.97f + 0.06f * (float)Frame.Random.NextDouble() : 1;

    /// <summary>Plays several sounds; each begins when the one before is half over. A missing one ends the row.</summary>
    public async Task PlayRow(IEnumerable<string> addresses, float scale)
    {
        foreach (var address in addresses)
        {
            if (await load(address) is not { } clip) return;
            channel.Play(clip, scale);
            await Frame.Delay(clip.Seconds / 2);
        }
    }

    /// <summary>The address under which there is such a sound. Old names may have an ending too much.</summary>
    public string? Resolve(string address)
    {
        if (Has(address)) return address;
        if (!address.EndsWith(OneShotSuffix, StringComparison.OrdinalIgnoreCase)) return null;
        var stripped = address[..^OneShotSuffix.Length];
        return Has(stripped) ? stripped : null;
    }

    public bool Has(string address)
    {
        if (address.Length == 0) return false;
        if (!known.TryGetValue(address, out var there)) known[address] = there = has(address);
        return there;
    }
}
