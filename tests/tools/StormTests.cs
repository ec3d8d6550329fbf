using Corvane3.Tools.Content;
using Corvane3.Tools.Lab;

namespace Corvane3.Tests.Tools;

/// <summary>A short run of "lab storm".</summary>
public class StormTests
{
    private const int Duels = 300;

    private static readonly WrittenCards Cards = new(Places.Content);

    [Fact]
    public void Random_duels_lose_no_card_and_leak_no_secret()
    {
        using var storm = new Storm(Cards, StormPool.Standard(Cards));
        var failed = Enumerable.Range(1, Duels).AsParallel().WithDegreeOfParallelism(2).Select(storm.Play).Where(result => result.Fault is not null);
        Assert.Equal("", string.Join('\n', failed.Select(result => result.Describe())));
    }

    [Fact]
    public void Scripts_that_run_when_they_are_needed_make_the_same_duels()
    {
        var trusting = new WrittenCards(Places.Content) { TrustsScripts = true };
        using var storm = new Storm(Cards, StormPool.Standard(Cards));
        using var other = new Storm(trusting, StormPool.Standard(trusting));
        for (var round = 0; round < 2; round++) // the second time, all scripts are known
            foreach (var seed in Enumerable.Range(1, 60)) Assert.Equal(storm.Play(seed).Account.Lines(), other.Play(seed).Account.Lines());
    }

    [Theory]
    [InlineData("data/Deck/Good Boots.deck")]
    [InlineData("cards/bogleap.txt")]
    public void A_seed_gives_the_same_duel_with_the_cards_of_a_file(string file)
    {
        using var storm = new Storm(Cards, [StormPool.OfFile(Cards, Path.Combine(Places.Content, file))]);
        Assert.Equal(storm.Play(3).Account.Lines(), storm.Play(3).Account.Lines());
        Assert.NotEqual(storm.Play(3).Account.Lines(), storm.Play(4).Account.Lines());
    }
}
