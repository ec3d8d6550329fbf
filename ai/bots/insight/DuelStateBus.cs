using Auton.Game;
using Corvane3.Loop;
using Corvane3;

namespace Kestrel.Bot;

/// <summary>Allows a bot to know its opponent's hidden cards. Forwards to the <see cref="SeatMirrors"/> of the current host.</summary>
public static class DuelStateBus
{
    /// <summary>The key under which screens register the local player's deck. The keys of that player's seats start with it.</summary>
    public const string HumanSeatPrefix = "human";

    static DuelStateBus() => GameClient.KSTR_PacketReceived += OnBotPacket;

    public static bool Active => Mirrors.Active;

    private static SeatMirrors Mirrors => BotHost.Current.Mirrors;

    /// <summary>Forgets all seats and stops following duels. Overrides are kept.</summary>
    public static void Reset() => Mirrors.Reset();

    public static void SetOverride(string? seatKey, InsightLevel? level) => Mirrors.SetOverride(seatKey, level);
    [Contract] public static void ClearOverrides() => Mirrors.ClearOverrides();
    public static InsightLevel? OverrideFor(string? seatKey) => Mirrors.OverrideFor(seatKey);
    public static void RegisterSeatDeck(string? seatKey, string? deckPath) => Mirrors.RegisterSeatDeck(seatKey, deckPath);

    /// <summary>The knowledge of the bot in this seat. Any level above none makes the mirrors follow the duel.</summary>
    public static Insight InsightFor(string seatKey, InsightLevel level) => Mirrors.InsightFor(seatKey, level);

    public static void OnHumanPacket(int selfType, ReadOnlySpan<byte> packet)
    {
        if (!Active) return;
        if (selfType is 0 or 1) Mirrors.Feed($"{HumanSeatPrefix}:p{selfType}", SeatRole.Player, packet);
        else Mirrors.Feed($"{HumanSeatPrefix}:obs", SeatRole.Observer, packet);
    }

    public static void OnBotPacket(GameClient client, byte[] packet) => Mirrors.Feed(client.Username, SeatRole.Player, packet, client.Dialog, client.DeckFile);

    [Contract] public static void OnPacket(string seatKey, ReadOnlySpan<byte> packet) => Mirrors.Feed(seatKey, SeatRole.Player, packet);

    internal static void Warn(string message) => Log.Warn("[KSTR bus] " + message);
}
