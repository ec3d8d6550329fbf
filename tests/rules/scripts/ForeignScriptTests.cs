using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>Scripts ask for what no card of the game asks for. The duel goes on.</summary>
public sealed class ForeignScriptTests : IDisposable
{
    private static readonly int Plain = CardPool.Monster(4, 1000), Large = CardPool.Monster(5, 2000);
    private readonly Scene scene = new();

    public void Dispose() => scene.Dispose();

    [Theory]
    [InlineData("EFFECT_LEAVES_FIELD_TO")]
    [InlineData("EFFECT_GOES_ELSEWHERE")]
    public void A_card_that_is_sent_to_no_pile_goes_where_it_would_have_gone(string change)
    {
        var tribute = scene.Scripted(new CardData { Type = CardType.Monster | CardType.Effect, Level = 4 }, $"aux.Change(c, {change}, LOCATION_MZONE)");
        scene.Field(0, tribute).Hand(0, Large).Begin().Do(IdleCommand.Summon, Large).Choose(tribute);
        Assert.Equal(GameMessage.SelectIdleCmd, scene.Prompt);
        Assert.Equal(tribute, Assert.Single(scene.Table[0].Grave).Code);
        Assert.Contains("no pile", Assert.Single(scene.Problems), StringComparison.Ordinal);
    }

    [Fact]
    public void A_tribute_in_a_closed_zone_makes_no_room()
    {
        var closed = CardPool.Monster(4, 1100);
        var spell = scene.Scripted(Spells.Normal, "c:RegisterEffect(Effect.Activation{operation = function(e, p) Duel.CloseZones(p, 0x1) end})");
        scene.Field(0, closed, Plain, Plain, Plain, Plain).Hand(0, spell, Large).Begin();
        scene.Do(IdleCommand.Activate, spell).Do(IdleCommand.Summon, Large);
        Assert.Equal([Plain, Plain, Plain, Plain], scene.OfferedCodes());
        Assert.Equal(1, scene.Choose(Plain).Table[0].Monsters.Count(card => card?.Code == Large));
    }

    [Fact]
    public void A_hand_without_end_can_be_played()
    {
        var many = scene.Scripted(new CardData { Type = CardType.Monster | CardType.Effect, Level = 4 }, """
            for _ = 1, 3 do c:RegisterEffect(Effect.Ignition{range = LOCATION_HAND, operation = function() end}) end
            """);
        var spell = scene.Scripted(Spells.Normal, $$"""
            c:RegisterEffect(Effect.Activation{operation = function(e, p)
              for _ = 1, 300 do Debug.AddCard({{many}}, p, p, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) end
            end})
            """);
        scene.Hand(0, spell).Begin().Do(IdleCommand.Activate, spell).Do(IdleCommand.ShuffleHand).Do(IdleCommand.Summon, many).EndTurn();
        Assert.Equal(GameMessage.SelectCard, scene.Prompt);
        Assert.Contains("too many cards", Assert.Single(scene.Problems), StringComparison.Ordinal);
    }
}
