using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>Everything that players can be told or asked has a word in the scripts.</summary>
public class MessageTests
{
    private static readonly int Plain = CardPool.Monster(4, 1000), Other = CardPool.Monster(4, 1500);

    [Theory]
    [InlineData("Duel.RevealTop(p, 2)", GameMessage.ConfirmDecktop)]
    [InlineData("Duel.Reveal(1 - p, mine)", GameMessage.ConfirmCards)]
    [InlineData("Duel.ShuffleDeck(p)", GameMessage.ShuffleDeck)]
    [InlineData("Duel.ShuffleHand(p)", GameMessage.ShuffleHand)]
    [InlineData("Duel.ExchangeDeckAndGrave(p)", GameMessage.SwapGraveDeck)]
    [InlineData("Duel.ShuffleSetCards(set)", GameMessage.ShuffleSetCard)]
    [InlineData("aux.Forbid(p, EFFECT_REVERSES_DECKS)", GameMessage.ReverseDeck, GameMessage.DeckTop)]
    [InlineData("Duel.ShuffleExtra(p)", GameMessage.ShuffleExtra)]
    [InlineData("Duel.SwapControl(mine[1], theirs[1])", GameMessage.Swap)]
    [InlineData("Duel.CloseZones(p, 0x1)", GameMessage.FieldDisabled)]
    [InlineData("Duel.PickAtRandom(p, theirs)", GameMessage.RandomSelected)]
    [InlineData("Duel.SendToGrave(mine[1])", GameMessage.Move)]
    [InlineData("Duel.ChangePosition(mine[1])", GameMessage.PosChange)]
    [InlineData("Duel.Damage(1 - p, 100)", GameMessage.Damage)]
    [InlineData("Duel.Recover(p, 100)", GameMessage.Recover)]
    [InlineData("Duel.PayLife(p, 100)", GameMessage.PayLpCost)]
    [InlineData("Duel.SetLP(p, 100)", GameMessage.LpUpdate)]
    [InlineData("Duel.Equip(e:GetHandler(), mine[1]) Duel.SendToGrave(mine[1])", GameMessage.Equip, GameMessage.Unequip)]
    [InlineData("Duel.SetCardTarget(e:GetHandler(), mine[1]) Duel.CancelCardTarget(e:GetHandler(), mine[1])", GameMessage.CardTarget, GameMessage.CancelTarget)]
    [InlineData("mine[1]:AddCounter(1, 2) mine[1]:RemoveCounter(1, 1)", GameMessage.AddCounter, GameMessage.RemoveCounter)]
    [InlineData("Duel.TossCoin(p, 2)", GameMessage.TossCoin)]
    [InlineData("Duel.TossDice(p, 2)", GameMessage.TossDice)]
    [InlineData("Duel.Hint(1, p, 5)", GameMessage.Hint)]
    [InlineData("mine[1]:SetHint(1, 5)", GameMessage.CardHint)]
    [InlineData("Duel.AddPlayerHint(p, 5) Duel.RemovePlayerHint(p, 5)", GameMessage.PlayerHint)]
    [InlineData("Debug.ShowHint('A word')", GameMessage.ShowHint)]
    [InlineData("Debug.SetAIName('Dorrel')", GameMessage.AiName)]
    [InlineData("Duel.WinMatch(p)", GameMessage.MatchKill, GameMessage.Win)]
    [InlineData("Duel.SelectYesNo(p, 5)", GameMessage.SelectYesNo)]
    [InlineData("Duel.SelectEffectYesNo(p, mine[1], 5)", GameMessage.SelectEffectYn)]
    [InlineData("Duel.SelectOption(p, 5, 6)", GameMessage.SelectOption)]
    [InlineData("Duel.SelectFrom(p, set, 1, 1, SELECT_DESTROY)", GameMessage.SelectCard)]
    [InlineData("Duel.SelectOneOrStop(p, set, mine, true, false, 1, 2)", GameMessage.SelectUnselect)]
    [InlineData("aux.SelectLevels(p, mine, 4, 1, 1, SELECT_RELEASE)", GameMessage.SelectSum)]
    [InlineData("Duel.SelectPosition(p, mine[1], POS_FACEUP)", GameMessage.SelectPosition)]
    [InlineData("Duel.SortCards(p, set)", GameMessage.SortCard)]
    [InlineData("mine[1]:AddCounter(1, 2) Duel.SelectCounters(p, mine, 1, 1)", GameMessage.SelectCounter)]
    [InlineData("Duel.SelectZone(p, 0x1F)", GameMessage.SelectDisfield)]
    [InlineData("Duel.AnnounceRace(p, RACE_DRAGON | RACE_FISH)", GameMessage.AnnounceRace)]
    [InlineData("Duel.AnnounceAttribute(p, ATTRIBUTE_FIRE | ATTRIBUTE_WATER)", GameMessage.AnnounceAttrib)]
    [InlineData("Duel.AnnounceNumber(p, 3, 5)", GameMessage.AnnounceNumber)]
    [InlineData("Duel.AnnounceCard(p, mine[1]:GetCode(), OPCODE_ISCODE, theirs[1]:GetCode(), OPCODE_ISCODE, OPCODE_OR)", GameMessage.AnnounceCard)]
    public void A_script_can_say(string words, params GameMessage[] messages)
    {
        using var scene = new Scene();
        var spell = scene.Scripted(Spells.Normal, $$"""
            c:RegisterEffect(Effect.Activation{operation = function(e, p)
              local mine, theirs, set = Duel.GetCards(p, LOCATION_MZONE), Duel.GetCards(p, 0, LOCATION_MZONE),
                  Duel.GetCards(p, LOCATION_SZONE):Filter(Card.IsFacedown)
              {{words}}
            end})
            """);
        scene.Hand(0, spell, Plain).Field(0, Plain).Field(1, Other).Backrow(0, spell, spell).Extra(0, Plain, Other).Begin().Forget().Do(IdleCommand.Activate,
            spell);
        if (scene.Duel.Status != DuelStatus.Ended) scene.AnswerAtRandom(1);
        Assert.Empty(scene.Problems);
        foreach (var message in messages) Assert.Contains(message, scene.Heard);
    }

    [Fact]
    public void An_effect_that_is_not_activated_tells_its_card_before_it_asks()
    {
        using var scene = new Scene();
        var spell = scene.Scripted(Spells.Normal, """
            c:RegisterEffect(Effect.Activation{operation = function(_, p)
              Duel.SelectYesNo(p, 5)
              aux.Later(p, function() return Duel.SelectYesNo(p, 5) and Duel.SelectYesNo(p, 5) end)
            end})
            """);
        scene.Hand(0, spell).Begin().Do(IdleCommand.Activate, spell).Yes();
        Assert.Empty(scene.Hints(HintKind.Card));
        scene.EndTurn().Yes();
        Assert.Equal((GameMessage.SelectYesNo, 1), (scene.Prompt, scene.Hints(HintKind.Card).Count(code => code == spell)));
    }

    /// <summary>Whoever could not answer would lose by time.</summary>
    [Theory]
    [InlineData(50, true)]
    [InlineData(70, false)]
    public void Nobody_has_to_sort_more_cards_than_an_answer_holds(int cards, bool isAsked)
    {
        using var scene = new Scene();
        var spell = scene.Scripted(Spells.Normal, """
            c:RegisterEffect(Effect.Activation{operation = function(_, p) Duel.SortCards(1 - p, Duel.GetCards(p, 0, LOCATION_DECK)) end})
            """);
        scene.Hand(0, spell).Deck(1, [.. Enumerable.Repeat(Plain, cards)]).Begin().Do(IdleCommand.Activate, spell);
        Assert.Equal(isAsked, scene.Prompt == GameMessage.SortCard);
    }

    [Fact]
    public void An_attack_is_stopped_once_and_does_no_damage()
    {
        using var scene = new Scene();
        var guard = scene.Scripted(new CardData { Type = CardType.Monster | CardType.Effect, Level = 4 }, """
            c:RegisterEffect(Effect.Watcher{event = EVENT_ATTACK_DECLARED, any = true, range = LOCATION_MZONE, operation = function(_, p)
              if Duel.NegateAttack() and not Duel.NegateAttack() then Duel.Damage(p, 300) end
            end})
            """);
        scene.Field(0, guard, Plain).Begin().Forget().Attack(Plain);
        Assert.Equal((7700, 8000), (scene.Table[0].LifePoints, scene.Table[1].LifePoints));
        Assert.Contains(GameMessage.AttackDisabled, scene.Heard);
    }

    [Fact]
    public void An_effect_that_is_negated_does_nothing()
    {
        using var scene = new Scene();
        var spell = scene.Scripted(Spells.Normal, "c:RegisterEffect(Effect.Activation{operation = function(_, p) Duel.Damage(1 - p, 100) end})");
        var critic = scene.Scripted(new CardData { Type = CardType.Monster | CardType.Effect, Level = 4 }, """
            c:RegisterEffect(Effect.Quick{event = EVENT_CHAINING, range = LOCATION_MZONE, operation = function() Duel.NegateEffect() end})
            """);
        scene.Hand(0, spell).Field(1, critic).Begin().Forget();
        scene.Responds = true;
        scene.Do(IdleCommand.Activate, spell).Chain(critic);
        while (scene.Prompt == GameMessage.SelectChain) scene.Pass();
        Assert.Equal(8000, scene.Table[1].LifePoints);
        Assert.Contains(GameMessage.ChainDisabled, scene.Heard);
    }
}
