using ArcanSharp.KelWrapper.Enums;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;

namespace Kestrel.Replays;

/// <summary>Lets the rules engine deal the opening hands of a replay.</summary>
public static class ReplayHands
{
    private const int MaxHand = 20;

    /// <summary>The codes of both seats; null if a deck is missing or the engine fails. In a tag duel, the hands of the first players.</summary>
    public static int[][]? Deal(IRulesEngine engine, ReplayInfo info)
    {
        if (!info.HasDeck(0) || !info.HasDeck(1)) return null;
        try
        {
            var setup = new ClassicReplay
            {
                Seeds = info.seedsV2 ?? [info.seed], StartLp = info.startLp, StartHand = Math.Clamp(info.startHand, 1, MaxHand), DrawCount = 0,
                Options = info.tag ? info.opt | DuelOptions.Tag : info.opt & ~DuelOptions.Tag, Players = PlayersOf(info),
            };
            using var host = new DuelHost(engine, setup, new NoAudience());
            host.Begin();
            return [ReadHand(host.Duel, 0), ReadHand(host.Duel, 1)];
        }
        catch (Exception failure) when (failure is InvalidDataException or InvalidOperationException or ArgumentException)
        {
            Log.Warn($"[KSTR replays] could not deal opening hands for \"{info.name}\": {failure.Message}");
            return null;
        }
    }

    /// <summary>The summary lacks the partners' decks, and shuffling those changes the order of the decks after them.</summary>
    private static IReadOnlyList<ReplayPlayer> PlayersOf(ReplayInfo info) => info.tag
        ? ClassicReplay.Read(ReplayReader.ExtractInnerReplay(info.filePath, info.legacyZrp) ?? []).Players
        : [new("", info.main[0], info.extra[0]), new("", info.main[1], info.extra[1])];

    private static int[] ReadHand(IRulesDuel duel, int seat)
    {
        var records = new MessageReader(duel.QueryCards(seat, CardLocation.Hand, Query.Code));
        var codes = new List<int>();
        while (records.Left > 0)
            if (CardQuery.Read(ref records) is { IsEmpty: false } card) codes.Add(card.Code);
        return [.. codes];
    }

    private sealed class NoAudience : IDuelAudience
    {
        public bool Has(int viewer) => false;

        public void Send(int viewer, ReadOnlySpan<byte> packet) { }

        public void BeforeAsking(int player) { }
    }
}
