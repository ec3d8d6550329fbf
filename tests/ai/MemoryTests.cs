using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Ai;

/// <summary>What stays negated or locked after a chain, as every deck remembers it.</summary>
public class MemoryTests
{
    private const int Negator = 24224830;
    private const int NameNegator = 65681983;
    private const int SearchLock = 4227096;
    private const int Storm = 14532163;
    private const int ColumnNegator = 10045474;
    private const int Spell = 8;
    private const int Piercer = 9;

    private readonly SeatTable table;
    private Player player = null!;

    public MemoryTests()
    {
        int[] codes = [Negator, SearchLock, 7, ColumnNegator, NameNegator];
        var cards = codes.Select(code => SceneCards.Make(code)).Append(SceneCards.Make(Spell, CardType.Spell))
            .Append(SceneCards.Make(Piercer, text: "You can make the \"Card\" monsters you control now inflict piercing battle damage this turn."));
        table = new SeatTable("", cards, executor: (ai, duel) => player = new Player(ai, duel));
        table.Start();
        table.Tell(new NewTurn(1));
        for (var i = 0; i < codes.Length; i++) table.Put(new SceneCard(codes[i], 1, CardLocation.Grave, i, CardPosition.FaceUpAttack));
    }

    [Fact]
    public void A_banished_card_stays_negated_until_the_next_turn_is_over()
    {
        Resolve(table.Field[0], whileSolving: () =>
            table.Tell(new Move(7, table.Field[2].Place, new CardPlace(1, CardLocation.Removed, 0), 0)));
        Assert.Equal([true, true, false], OverTurns(3, () => player.IsCodeNegated(7)));
    }

    /// <summary>Each card is looked up thousands of times for one question, among tens of thousands of codes that were chosen to make that slow.</summary>
    [Theory]
    [InlineData(Negator)]
    [InlineData(NameNegator)]
    public void A_host_who_makes_up_banished_cards_gives_nothing_to_remember(int negator)
    {
        const int unknown = 12345;
        Resolve(table.Field.Single(card => card.Code == negator), whileSolving: () =>
            table.Tell(new Move(unknown, table.Field[2].Place, new CardPlace(1, CardLocation.Removed, 0), 0)));
        Assert.False(player.IsCodeNegated(unknown));
    }

    [Fact]
    public void A_host_who_names_targets_without_end_does_not_fill_the_memory()
    {
        var targets = Enumerable.Repeat(table.Field[0].Place, 100).ToArray();
        for (var i = 0; i < 10; i++) table.Tell(new BecomeTarget(targets));
        Assert.Equal((256, 256), (player.Duel.ChainTargets.Count, player.Duel.ChainTargetOnly.Count));
    }

    [Theory]
    [InlineData(false, new[] { false, false, false, true })]
    [InlineData(true, new[] { true, true, true, true })] // a negated link locks nothing
    public void Searching_is_locked_for_this_turn_and_two_more(bool negated, bool[] canSearch)
    {
        Resolve(table.Field[2], whileSolving: () => table.Tell(new ChainNegated(1))); // which says nothing about the next chain
        Resolve(table.Field[1], whileSolving: () => { if (negated) table.Tell(new ChainNegated(1)); });
        Assert.Equal(canSearch, OverTurns(4, () => player.CanSearch));
    }

    [Fact]
    public void Spells_keep_out_of_a_negated_column_for_this_turn()
    {
        table.Put(new SceneCard(Spell, 0, CardLocation.SpellZone, 1, CardPosition.FaceDownDefence));
        table.Refresh();
        Assert.True(player.MayUseSetSpell(1));
        Resolve(table.Field[3], whileSolving: () => table.Tell(new Hint(HintKind.Zone, 1, 0x100 << 3 | 0x1000000 << 1)));
        Assert.Equal([false, true], OverTurns(2, () => player.MayUseSetSpell(1)));

        Resolve(table.Field[3], whileSolving: () => table.Tell(new Hint(HintKind.Zone, 1, 0x100 << 2 | 0x1000000 << 2)));
        var middle = new SelectPlace(0, 1, ~0xC00);
        Assert.Equal([0, 8, 3], table.Ask(middle));
        table.Tell(new NewTurn(1));
        Assert.Equal([0, 8, 2], table.Ask(middle));
    }

    /// <summary>Each spell is judged by this, thousands of times for one question.</summary>
    [Fact]
    public void A_host_who_names_a_negated_column_again_and_again_gives_nothing_more_to_remember()
    {
        Resolve(table.Field[3], whileSolving: () =>
        {
            for (var i = 0; i < 10; i++) table.Tell(new Hint(HintKind.Zone, 1, 0x100 << 3));
        });
        Assert.Equal(1, player.NegatedColumns);
    }

    [Theory]
    [InlineData(0, new[] { true, false })]
    [InlineData(1, new[] { false, false })]
    [InlineData(2, new[] { true, false })] // somebody else's
    public void Monsters_pierce_in_the_turn_of_such_an_effect(int negated, bool[] pierces)
    {
        var monster = new SceneCard(Piercer, 0, CardLocation.MonsterZone, 0, CardPosition.FaceUpAttack);
        table.Put(monster);
        table.Refresh();
        Resolve(monster, whileSolving: () => { if (negated > 0) table.Tell(new ChainNegated(negated)); });
        using var known = table.Enter();
        Assert.Equal(pierces, OverTurns(2, () => player.AI.Memory.Pierces(player.Duel.Fields[0].MonsterZone[0]!)));
    }

    [Theory]
    [InlineData(0, 0, 0)] // the opponent, who moves first here, removes monsters in attack position
    [InlineData(1, 0, -1)] // the AI does
    [InlineData(1, 1, 1)] // spells and traps, whoever says so
    public void The_storm_threatens_what_was_said(int speaker, int option, int remembered)
    {
        table.Tell(new Start(1, false, 5, 8000, 8000, 40, 0, 40, 0));
        table.Tell(new Hint(HintKind.Option, speaker, AIUtil.GetStringId(Storm, option)));
        Assert.Equal(remembered, player.StormOption);
    }

    private void Resolve(SceneCard card, Action whileSolving)
    {
        table.Tell(new Chaining(card.Code, card.Place, card.Place, 0, 1));
        table.Tell(new ChainSolving(1));
        whileSolving();
        table.Tell(new ChainSolved(1));
        table.Tell(GameMessage.ChainEnd);
    }

    /// <summary>The answer now, in the next turn, and so on.</summary>
    private bool[] OverTurns(int turns, Func<bool> ask)
    {
        var answers = new bool[turns];
        for (var i = 0; i < turns; i++)
        {
            if (i > 0) table.Tell(new NewTurn(1 - player.Duel.Player));
            answers[i] = ask();
        }
        return answers;
    }

    private sealed class Player(GameAI ai, Auton.Game.Duel duel) : DefaultExecutor(ai, duel)
    {
        public bool CanSearch => DefaultCheckWhetherBotCanSearch();

        public int StormOption => card14532163Option;

        public int NegatedColumns => card10045474NegatedColumns.Count;

        public bool MayUseSetSpell(int zone)
        {
            var card = Bot.SpellZone[zone]!;
            SetCard(ExecutorType.Activate, card, description: -1, timing: 0);
            return OnPreActivate(card);
        }

        public bool IsCodeNegated(int code) => DefaultCheckWhetherCardIdIsNegated(code);
    }
}
