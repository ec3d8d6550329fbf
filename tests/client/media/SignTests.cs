using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Client;

public sealed class SignTests
{
    private static readonly TextureContainer Signs = TextureManager.container;

    [Fact]
    public void Each_limit_has_its_own_sign()
    {
        var list = new Banlist();
        for (var quantity = 0; quantity <= 3; quantity++) list.Add(quantity + 1, quantity);
        Assert.Equal([Signs.banned, Signs.limit1, Signs.limit2, null], Enumerable.Range(1, 4).Select(code => Signs.GetCardRegulationIcon(code, list)));
    }

    [Theory]
    [InlineData(CardLocation.Deck, 0, 2)]
    [InlineData(CardLocation.Overlay | CardLocation.MonsterZone, 1, 2)]
    [InlineData(CardLocation.SpellZone, 5, 2)] // the field zone
    [InlineData(CardLocation.SpellZone, 4, 1)]
    [InlineData(CardLocation.SpellZone, 6, 0)]
    [InlineData(CardLocation.MonsterZone, 6, 1)]
    [InlineData(CardLocation.MonsterZone, 7, 0)]
    [InlineData((CardLocation)0, 0, 1)]
    public void Places_have_signs(CardLocation location, int sequence, int count)
    {
        var (own, other) = (Signs.GetLocationIcons(new CardPlace(0, location, sequence)), Signs.GetLocationIcons(new CardPlace(1, location, sequence)));
        Assert.Equal((count, count), (own.Count, other.Count));
        if (count > 0) Assert.NotEqual(own, other);
    }
}
