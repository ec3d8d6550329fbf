using Corvane3.Duel.ArcanSharp;
using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Tests.Client;

public sealed class CardArtTests : IDisposable
{
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(10)]
    [InlineData(20)]
    public void Neighbors_look_unlike_and_a_card_always_looks_the_same(int step)
    {
        // The hardest case: cards of one race, attribute and level.
        var pictures = Enumerable.Range(0, 8).Select(i => Small(200100 + i * step)).ToList();
        Assert.Equal(pictures[0], Small(200100));
        for (var i = 1; i < pictures.Count; i++)
            Assert.True(Difference(pictures[i - 1], pictures[i]) > 12, $"{200100 + i * step} looks like the card before it");
    }

    [Fact]
    public void Every_race_and_every_effect_has_a_picture()
    {
        for (var bit = 0; bit < 32; bit++)
        {
            using var monster = CardArt.Paint(new Card { Id = 100 + bit * 10, Type = (int)CardType.Monster, Race = 1 << bit, Attribute = 1 << bit % 7 }, 40);
            using var spell = CardArt.Paint(new Card { Id = 100 + bit * 10, Type = (int)CardType.Spell, Category = 1L << bit }, 40);
            Assert.True(monster.Pixels.Distinct().Count() > 300 && spell.Pixels.Distinct().Count() > 300);
        }
    }

    [Fact]
    public void Everybody_whom_a_name_asks_for_can_be_painted()
    {
        var lines = File.ReadLines(Engine.Content.PathOf("figures.txt")).Where(line => line != "" && line[0] != '#').ToList();
        Assert.Equal(lines.Select(line => line.Split(' ')[0]).Distinct().Count(), Casting.Read(lines).Values.Distinct().Count());
    }

    [Theory]
    [InlineData("Marching/Banner/@hester", "Marching/Banner/tan+blond+braids+armor+blue+teal+smile+lashes")] // a character keeps its face
    [InlineData("Digging/Spade/red+beard", "Digging/Spade/red+beard")]
    [InlineData("Raven/Key", "Raven/Key")]
    [InlineData("Badger/Key", null)]
    [InlineData("Marching/Banner/@nobody", null)]
    [InlineData("Digging/Spade/red+baerd", null)]
    [InlineData("Juggling/Spade", null)]
    public void A_card_says_who_does_what(string figure, string? cast)
    {
        Assert.Equal(cast, Casting.Read([$"{figure} 12  # Somebody"]).GetValueOrDefault(12));
    }

    private static SKColor[] Small(int code)
    {
        using var picture = CardArt.Paint(
            new Card { Id = code, Type = (int)CardType.Monster, Race = (int)CardRace.Machine, Attribute = (int)CardAttribute.Earth, Level = 4 }, 24);
        return picture.Pixels;
    }

    private static double Difference(SKColor[] a, SKColor[] b) =>
        a.Zip(b, (x, y) => (Math.Abs(x.Red - y.Red) + Math.Abs(x.Green - y.Green) + Math.Abs(x.Blue - y.Blue)) / 3.0).Average();
}
