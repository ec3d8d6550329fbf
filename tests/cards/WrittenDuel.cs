using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Cards;

/// <summary>Plays one duel of a file in duels/, and compares what it says with the table. See duels/README.md.</summary>
internal sealed class WrittenDuel(DuelText text)
{
    /// <summary>One for all duels, so that each script is compiled once.</summary>
    private static readonly ManagedEngine Engine = new(CardTexts.All, CardTexts.All);

    private readonly List<string> problems = [];
    private byte[] lastPrompt = [];

    private const string Can = "can ";
    private const string Attack = "attack with ";

    private readonly string place = text.Place;

    public override string ToString() => text.ToString();

    /// <param name="look">Sees the duel as it starts, and again at each line that is compared.</param>
    public void Play(HashSet<GameMessage> heard, Action<ManagedDuel>? look = null)
    {
        var cards = CardTexts.All;
        using var duel = (ManagedDuel)Engine.CreateDuel(1);
        duel.Problem = problems.Add;
        _ = new CategoryAudit(duel, problems.Add);
        var table = text.Begin(duel, cards.NameOf, cards.CodeOf);
        var players = new ScriptedPlayer(cards.NameOf, cards.CodeOf);
        look?.Invoke(duel);

        foreach (var line in text.Steps)
        {
            if (line.StartsWith('>')) { players.Enqueue(line[1..]); continue; }
            Resume(duel, players, heard);
            look?.Invoke(duel);
            Assert.True(problems.Count == 0, $"{place}: {string.Join('\n', problems)}");
            if (DuelText.IsAboutOffer(line))
            {
                var command = line[(line.IndexOf(' ') + 1)..];
                if (command.StartsWith(Attack, StringComparison.Ordinal) && EntersBattlePhase())
                {
                    players.Enqueue("battle");
                    Resume(duel, players, heard);
                }
                var isOffered = line.StartsWith(Can, StringComparison.Ordinal);
                Assert.True(IsOffered(command) == isOffered, $"{place}: \"{line}\" is wrong, it is {(isOffered ? "not " : "")}offered");
                continue;
            }
            var (expected, actual) = table.Compare(line);
            Assert.True(expected == actual, $"{place}: {line[..line.IndexOf(':')]} has \"{actual}\", not \"{expected}\"");
        }
        Assert.True(players.IsEmpty, $"{place}: the last lines have no effect that is looked at");
    }

    private bool EntersBattlePhase()
    {
        var body = new MessageReader(lastPrompt.AsSpan(1));
        return (GameMessage)lastPrompt[0] == GameMessage.SelectIdleCmd && SelectIdleCmd.Read(ref body).CanEnterBattlePhase;
    }

    /// <summary>Whether the open command prompt offers "set NAME" and the like, or at least two of them for "set NAME: 2".</summary>
    private bool IsOffered(string command)
    {
        var body = new MessageReader(lastPrompt.AsSpan(1));
        var codes = (GameMessage)lastPrompt[0] == GameMessage.SelectIdleCmd
            ? Offered(SelectIdleCmd.Read(ref body), command, out var text)
            : Offered(SelectBattleCmd.Read(ref body), command, out text);
        var parts = text.Split(':', 2, StringSplitOptions.TrimEntries);
        if (!CardTexts.All.Codes.Any(IsMeant)) throw new FormatException($"No card is called \"{parts[0]}\"");
        return codes.Count(IsMeant) >= (parts.Length == 2 ? int.Parse(parts[1]) : 1);

        bool IsMeant(int code) => CardTexts.All.NameOf(code).StartsWith(parts[0], StringComparison.Ordinal);
    }

    private static int[] Offered(SelectIdleCmd prompt, string command, out string name)
    {
        foreach (var (words, cards) in new[]
        {
            ("special summon ", prompt.SpecialSummons.ToArray()),
            ("summon ", prompt.Summons.ToArray()),
            ("turn ", prompt.PositionChanges.ToArray()),
            ("set ", [.. prompt.MonsterSets, .. prompt.SpellSets]),
            (Attack, []),
        })
        {
            if (!command.StartsWith(words, StringComparison.Ordinal)) continue;
            name = command[words.Length..];
            return [.. cards.Select(card => card.Code)];
        }
        return Effects(prompt.Effects, command, out name);
    }

    private static int[] Offered(SelectBattleCmd prompt, string command, out string name)
    {
        if (!command.StartsWith(Attack, StringComparison.Ordinal)) return Effects(prompt.Effects, command, out name);
        name = command[Attack.Length..];
        return [.. prompt.Attackers.ToArray().Select(attacker => attacker.Code)];
    }

    private static int[] Effects(ReadOnlySpan<ListedEffect> effects, string command, out string name)
    {
        const string words = "activate ";
        if (!command.StartsWith(words, StringComparison.Ordinal)) throw new FormatException($"\"{command}\" is offered in no such prompt");
        name = command[words.Length..];
        return [.. effects.ToArray().Select(effect => effect.Code)];
    }

    /// <summary>Runs the duel until a player has a free choice that the text has not answered.</summary>
    private void Resume(ManagedDuel duel, ScriptedPlayer players, HashSet<GameMessage> heard)
    {
        var prompt = Array.Empty<byte>();
        while (true)
        {
            var status = duel.Process();
            foreach (var message in new MessageBatch(duel.TakeMessages()))
            {
                var kind = (GameMessage)message[0];
                heard.Add(kind);
                Assert.False(kind == GameMessage.Retry, $"{place}: an answer was refused");
                if (kind.IsPrompt()) prompt = message.ToArray();
            }
            if (status == DuelStatus.Ended) return;
            if (status == DuelStatus.Running) continue;
            if (prompt.Length == 0) prompt = lastPrompt;
            lastPrompt = prompt;
            if (players.IsEmpty && (GameMessage)prompt[0] is GameMessage.SelectIdleCmd or GameMessage.SelectBattleCmd) return;
            try { duel.Answer(players.AnswerTo(prompt)); }
            catch (NoAnswerException wrong)
            {
                problems.Add(wrong.Message);
                return;
            }
            prompt = [];
        }
    }
}
