using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Tests.Cards;

/// <summary>Every card that does something shows it in a duel.</summary>
public class CardTests
{
    private static readonly string Folder = Path.Combine(Repository.Root, "tests/cards/duels");

    private static readonly List<WrittenDuel> Duels = [.. Directory.EnumerateFiles(Folder, "*.txt").Order().SelectMany(WrittenDuel.ReadAll)];

    public static TheoryData<string> Names => [.. Duels.Select(duel => duel.ToString())];

    [Theory]
    [MemberData(nameof(Names))]
    public void Duel(string name) => Duels.First(duel => duel.ToString() == name).Play([]);

    [Fact]
    public void Every_script_has_its_duel()
    {
        var missing = CardTexts.Scripted.Select(CardTexts.All.NameOf).Where(card => !Duels.Exists(duel => duel.Name.StartsWith(card, StringComparison.Ordinal)));
        Assert.Empty(missing);
    }
}
