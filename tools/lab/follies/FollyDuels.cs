using Auton;
using Auton.Game.AI;
using Corvane3.Rules;
using Corvane3.Server;
using Kestrel.Characters;
using Kestrel.Services;

namespace Corvane3.Tools.Lab;

/// <summary>Lets opponents meet, and notes their follies. Each number is one duel, and always the same.</summary>
internal sealed class FollyDuels : IDisposable
{
    private static readonly string[] PlayAnyDeck = ["Lucky", "Smart"];

    private readonly ManagedEngine engine = CardRules.Current();
    private readonly RoomOptions options = new();

    /// <summary>All deck AIs, and the characters that play without one of their own, written as <see cref="Contestant.Parse"/> reads them.</summary>
    public static List<string> Opponents() =>
    [
        .. DecksManager.Names.Except(PlayAnyDeck).Order(StringComparer.Ordinal),
        .. from character in CharacterRegistry.All()
           where PlayAnyDeck.Contains(character.brain.executor)
           select $"{character.brain.executor}:{character.decks[0].path}",
    ];

    /// <summary>Every deck of the library, in the hands of somebody who takes at random whatever glows.</summary>
    public static List<string> GoldPlayers() =>
        [.. DeckStore.GetGroupNames().Prepend("").SelectMany(DeckStore.GetDeckNames).Select(deck => $"Gold:{deck}")];

    public static string[] EasyOpponents() =>
    [
        .. from character in CharacterRegistry.All()
           where character.StrengthWith(character.decks[0].path) == "easy"
           select character.brain.executor is var executor && PlayAnyDeck.Contains(executor) ? $"{executor}:{character.decks[0].path}" : executor,
    ];

    /// <summary>
    /// Who plays the duel with this index. In each round all players begin once, against the next of the field, or else against another of their own with
    /// another distance in each round.
    /// </summary>
    public static (string, string) Pair(IReadOnlyList<string> players, IReadOnlyList<string> field, int index)
    {
        var (round, first) = Math.DivRem(index, players.Count);
        if (field.Count > 0) return (players[first], field[round % field.Count]);
        return (players[first], players[(first + 1 + round * 7 % Math.Max(1, players.Count - 1)) % players.Count]);
    }

    /// <summary>Plays a duel. Thread-safe.</summary>
    public FollyReport Play(int number, string first, string second)
    {
        var watch = new FollyWatch();
        var setup = new RoomSetup(new WatchedEngine(engine, watch), new DeckValidator(DataFolder.Current.GameData, options)) { Seed = (uint)number };
        var (one, other) = (Contestant.Parse(first).Sit(2 * number), Contestant.Parse(second).Sit(2 * number + 1));
        (one.Name, other.Name) = ("first", "second"); // the replay has them in the order of the rules
        var report = new SeatDuel(options, setup, new AnswerGuard(), one, other).Play();
        watch.Finish();
        var players = report.Replay.Players.Select(player => player.Name == one.Name ? first : second).ToList();
        return new FollyReport(number, first, second, report.Winner, [.. watch.Found.Select(folly => (players[folly.Player], folly))]);
    }

    public void Dispose() => engine.Dispose();
}
