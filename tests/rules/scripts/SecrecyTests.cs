using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>What effects could give away of hidden cards.</summary>
public sealed class SecrecyTests : IDisposable
{
    private static readonly int Plain = CardPool.Monster(4, 1000), Secret = CardPool.Monster(4, 1700);
    private readonly Scene scene = new();

    public void Dispose() => scene.Dispose();

    [Theory]
    [InlineData("Duel.ShuffleSetCards(theirs)", GameMessage.ShuffleSetCard)]
    [InlineData("theirs[1]:AddCounter(1, 2) Duel.SelectCounters(p, theirs, 1, 1)", GameMessage.SelectCounter)]
    [InlineData("aux.SelectLevels(p, theirs, 4, 1, 1, SELECT_RELEASE)", GameMessage.SelectSum)]
    [InlineData("Duel.SortCards(p, theirs)", GameMessage.SortCard)]
    [InlineData("Duel.SelectEffectYesNo(p, theirs[1], 5)", GameMessage.SelectEffectYn)]
    [InlineData("Duel.SelectFrom(p, theirs)", GameMessage.SelectCard)]
    [InlineData("Duel.SelectPosition(p, theirs[1], POS_FACEUP)", GameMessage.SelectPosition)]
    [InlineData("Duel.Reveal(p, Group.Of(c):Add(Duel.GetTopCards(p, 1)))", GameMessage.ConfirmCards)]
    public void No_viewer_learns_of_a_hidden_card(string operation, GameMessage message)
    {
        Play($"local theirs = Duel.GetCards(p, 0, LOCATION_MZONE) {operation}");
        var sent = scene.Messages.Last(bytes => bytes[0] == (byte)message);
        for (var viewer = 0; viewer <= Viewer.Observer; viewer++)
        {
            if (!MessageVisibility.IsVisibleTo(viewer, sent)) continue;
            var masked = new MessageWriter();
            Masking.Write(ref masked, sent, viewer);
            Assert.Null(new SecrecyAudit(scene.Duel, viewer).FindLeak(masked.Written));
        }
    }

    [Theory]
    [InlineData("Duel.ShuffleSetCards(theirs)", GameMessage.ShuffleSetCard)]
    [InlineData("Duel.SelectFrom(p, theirs)", GameMessage.SelectCard)]
    [InlineData("Duel.SendToHand(theirs)", GameMessage.Move)]
    [InlineData("Duel.Draw(1 - p, 1)", GameMessage.Draw)]
    public void The_audit_finds_the_leak_in_an_unmasked_message(string operation, GameMessage message)
    {
        Play($"local theirs = Duel.GetCards(p, 0, LOCATION_MZONE) {operation}");
        var audit = new SecrecyAudit(scene.Duel, 0);
        Assert.Contains(scene.Messages, sent => sent[0] == (byte)message && audit.FindLeak(sent) is not null);
    }

    [Fact]
    public void The_audit_passes_no_hidden_code_without_a_place_no_deck_order_and_no_unknown_message()
    {
        Play("");
        var audit = new SecrecyAudit(scene.Duel, 0);
        Assert.NotNull(audit.FindLeak(Bytes(new SelectPosition(0, Secret, CardPosition.FaceUp))));
        Assert.NotNull(audit.FindLeak(Bytes(new Hint(HintKind.Select, 0, Secret))));
        Assert.NotNull(audit.FindLeak(Bytes(new UpdateData(0, CardLocation.Deck, default))));
        Assert.NotNull(audit.FindLeak([(byte)GameMessage.MissedEffect, 0, 0, 0, 0]));

        static byte[] Bytes<T>(T message) where T : IMessage<T>, allows ref struct
        {
            var writer = new MessageWriter();
            writer.Message(message);
            return writer.Written.ToArray();
        }
    }

    [Theory]
    [InlineData("Duel.SelectFrom(p, Duel.GetCards(p, LOCATION_DECK | LOCATION_HAND))", 1)]
    [InlineData("Duel.SelectFrom(p, Duel.GetCards(p, LOCATION_DECK | LOCATION_HAND)) Duel.Draw(p, 1)", 1)]
    [InlineData("Duel.SelectFrom(p, Duel.GetCards(p, LOCATION_DECK | LOCATION_HAND)) Duel.ShuffleDeck(p)", 1)]
    [InlineData("Duel.SelectFrom(p, Duel.GetCards(p, LOCATION_HAND, LOCATION_DECK))", 1)]
    [InlineData("Duel.SelectFrom(p, Duel.GetTopCards(p, 3):Add(Duel.GetCards(p, LOCATION_HAND)))", 0)]
    public void Rule_6_15_A_deck_that_was_searched_is_shuffled_once_before_the_next_draw(string operation, int shuffles)
    {
        Play(operation).Choose(Plain);
        Assert.Equal(shuffles, scene.Heard.Count(id => id == GameMessage.ShuffleDeck));
        Assert.DoesNotContain(GameMessage.ShuffleDeck, scene.Heard.SkipWhile(id => id != GameMessage.Draw));
    }

    [Theory]
    [InlineData("Duel.SendToHand(Duel.RevealTop(p, 1))", 1)]
    [InlineData("Duel.Reveal(1 - p, Duel.GetCards(p, LOCATION_HAND))", 1)]
    [InlineData("Duel.SendToHand(Duel.RevealTop(p, 1)) Duel.ShuffleHand(p)", 1)]
    [InlineData("Duel.Reveal(1 - p, Duel.GetCards(p, LOCATION_HAND)) Duel.Discard(Duel.GetCards(p, LOCATION_HAND)) Duel.Draw(p, 1)", 0)]
    [InlineData("Duel.Draw(p, 1)", 0)]
    public void Rule_6_15_A_hand_with_a_card_that_was_seen_is_shuffled_before_one_is_set(string operation, int shuffles)
    {
        Play(operation).Do(IdleCommand.SetMonster, scene.Table[0].Hand[^1].Code);
        Assert.Equal(shuffles, scene.Heard.Count(id => id == GameMessage.ShuffleHand));
        Assert.DoesNotContain(GameMessage.ShuffleHand, scene.Heard.SkipWhile(id => id != GameMessage.Set));
    }

    [Fact]
    public void A_trigger_that_is_offered_from_the_deck_does_not_foretell_a_draw()
    {
        var monster = scene.Scripted(new CardData { Type = CardType.Monster | CardType.Effect, Level = 4 }, """
            c:RegisterEffect(Effect.Ignition{operation = function() Duel.SendToDeck(c, SEQ_DECKBOTTOM) end})
            c:RegisterEffect(Effect.Trigger{event = EVENT_LEFT_FIELD, range = LOCATION_DECK, operation = function() end})
            """);
        scene.Field(0, monster).Begin().Do(IdleCommand.Activate, monster).No().EndTurn();
        Assert.Contains(GameMessage.ShuffleDeck, scene.Heard);
    }

    [Fact]
    public void A_tribute_does_not_name_the_monster_that_was_set_for_it()
    {
        var large = CardPool.Monster(5, 2000);
        scene.Hand(0, large).Field(0, Plain).Begin().Do(IdleCommand.SetMonster, large);
        if (scene.Prompt == GameMessage.SelectTribute) scene.Choose(Plain);
        var record = new MessageReader(scene.Duel.QueryCard(0, CardLocation.Grave, 0, Query.Code | Query.ReasonCard));
        var tribute = CardQuery.Read(ref record);
        Assert.Equal((Plain, 0), (tribute.Code, tribute.ReasonCard));
    }

    [Fact]
    public void The_deck_of_a_partner_is_shuffled()
    {
        int[] codes = [.. Enumerable.Range(1, 20).Select(i => CardPool.Monster(4, 100 * i))];
        scene.Partner(0, codes).Duel.Start(DuelOptions.Tag);
        Assert.NotEqual(codes, scene.Table[0].Partner!.Deck.Select(card => card.Code));
    }

    private Scene Play(string operation)
    {
        var spell = scene.Scripted(Spells.Normal, $"c:RegisterEffect(Effect.Activation{{operation = function(e, p) {operation} end}})");
        scene.Hand(0, spell, Plain).FaceDown(1, Secret, Secret).Begin().Do(IdleCommand.Activate, spell);
        Assert.Empty(scene.Problems);
        return scene;
    }
}
