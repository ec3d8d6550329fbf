using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tests.Cards;

/// <summary>Loads every card script and plays the written duels.</summary>
public partial class CardTests
{
    private static readonly string Folder = Path.Combine(Repository.Root, "tests/cards/duels");

    private static readonly List<WrittenDuel> Duels =
        [.. Directory.EnumerateFiles(Folder, "*.txt").Order().SelectMany(DuelText.ReadAll).Select(text => new WrittenDuel(text))];

    public static TheoryData<string> Names => [.. Duels.Select(duel => duel.ToString())];

    [Theory]
    [MemberData(nameof(Names))]
    public void Duel(string name) => Duels.First(duel => duel.ToString() == name).Play([]);

    /// <summary>Finds syntax errors and misspelled entries of effects, also in scripts that no duel plays.</summary>
    [Fact]
    public void Every_script_loads()
    {
        var problems = new List<string>();
        using var engine = new ManagedEngine(CardTexts.All, CardTexts.All);
        foreach (var code in CardTexts.Scripted)
        {
            using var duel = (ManagedDuel)engine.CreateDuel(1);
            duel.Problem = problems.Add;
            duel.AddCard(code, 0, 0, CardLocation.Deck, 0, CardPosition.FaceDownDefence);
            duel.Start(DuelOptions.WithRule(DuelOptions.NoDeckShuffle, 5));
            duel.Process();
        }
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    /// <summary>Lua takes an unknown name for nothing, and the effect does something else than it says.</summary>
    [Fact]
    public void Scripts_use_no_constant_that_does_not_exist()
    {
        var scripts = Path.Combine(Repository.Root, "content/script");
        var known = File.ReadLines(Path.Combine(scripts, "constant.lua")).Select(line => Constant().Match(line).Value).ToHashSet();
        var unknown = Directory.EnumerateFiles(scripts, "*.lua").SelectMany(file =>
        {
            var code = Comment().Replace(File.ReadAllText(file), "");
            var own = Definition().Matches(code).SelectMany(match => Constant().Matches(match.Value)).Select(match => match.Value).ToHashSet();
            return Constant().Matches(code).Select(match => match.Value).Where(name => !known.Contains(name) && !own.Contains(name))
                .Select(name => $"{Path.GetFileName(file)}: {name}");
        });
        Assert.Empty(unknown);
    }

    [GeneratedRegex(@"(?<![.\w])[A-Z][A-Z0-9_]{2,}\b")]
    private static partial Regex Constant();

    [GeneratedRegex(@"--[^\n]*|""[^""]*""")]
    private static partial Regex Comment();

    [GeneratedRegex(@"local [A-Z0-9_, ]+")]
    private static partial Regex Definition();
}
