using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;
using Auton.Game.AI.Decks;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Ai;

/// <summary>The routines that deck executors share.</summary>
public class KitTests
{
    private const int ColumnNegation = 10045474;

    private readonly Auton.Game.Duel duel = new ScriptedSeat().Duel;

    [Fact]
    public void Only_the_fair_shuffle_ever_turns_a_pair()
    {
        using var visit = new Auton.SeatRandom(1).Enter();
        Assert.Contains(Enumerable.Range(0, 50), _ => Shuffles.Fair([1, 2])[0] == 2);
        Assert.DoesNotContain(Enumerable.Range(0, 50), _ => Shuffles.BySwaps([1, 2])[0] == 2);
        Assert.Equal([1, 2, 3, 4], Shuffles.BySwaps([1, 2, 3, 4]).Order());
    }

    [Fact]
    public void Seen_copies_are_not_in_the_deck()
    {
        InHand(200);
        Assert.Equal(3, new DeckCounts((3, [200]), (1, [300])).Remaining(duel.Fields[0], 200, 300, 400));
    }

    [Fact]
    public void A_spell_avoids_taken_negated_and_threatened_columns()
    {
        Lay(0, 0, 200, CardPosition.FaceDownAttack);
        Lay(1, 0, 0, CardPosition.FaceDownAttack);
        duel.Fields[0].MonsterZone[0] = new ClientCard(300, CardLocation.MonsterZone, 0, CardPosition.FaceUpAttack);
        var spell = InHand(400);
        for (var i = 0; i < 20; i++) Assert.Equal(1 << 3, SpellZones.Choose(duel, spell, true, [1], reserved: [2]));
        Assert.Equal(1 << 4, SpellZones.Choose(duel, spell, true, [1, 2, 3]));
        Assert.Equal(0, SpellZones.ChooseAny(duel.Fields[0], spell, true, [1, 2, 3, 4]));
    }

    [Fact]
    public void Zones_that_face_face_up_cards_are_kept_for_the_column_negation()
    {
        for (var zone = 0; zone < 4; zone++) Lay(1, zone, 200, CardPosition.FaceUpAttack);
        Assert.Equal(0b11110, SpellZones.ChooseForSet(duel, InHand(ColumnNegation)));
        Assert.Equal(0b00001, SpellZones.ChooseForSet(duel, InHand(300)));
    }

    [Theory]
    [InlineData(61740673, CardType.Spell, true)]
    [InlineData(61740673, CardType.Trap, false)]
    [InlineData(51452091, CardType.Trap, true)]
    [InlineData(51452091, CardType.Spell, false)]
    public void A_lock_negates_only_its_kind(int code, CardType kind, bool expected)
    {
        Lay(1, 0, code, CardPosition.FaceUpAttack);
        var card = InHand(200);
        card.Type = kind;
        Assert.Equal(expected, Negation.HitsSpellOrTrap(duel, card));
    }

    [Fact]
    public void An_enemy_column_is_recorded_mirrored()
    {
        var columns = new List<int>();
        SpellZones.RecordEnemyColumn(duel, Lay(1, 1, ColumnNegation, CardPosition.FaceUpAttack), columns);
        SpellZones.RecordEnemyColumn(duel, null, columns);
        Assert.True(Negation.HitsSpellOrTrap(duel, Lay(0, 3, 200, CardPosition.FaceDownAttack), columns));
        Assert.False(Negation.HitsSpellOrTrap(duel, Lay(0, 1, 200, CardPosition.FaceDownAttack), columns));
    }

    [Theory]
    [InlineData(CardPosition.FaceDownAttack, 1)]
    [InlineData(CardPosition.FaceUpAttack, 0)]
    public void Only_a_trap_that_was_set_negates_its_column(CardPosition arrival, int expected)
    {
        var seat = new ScriptedSeat(new SceneCard(ColumnNegation, 1, CardLocation.Hand, 0, CardPosition.FaceDownAttack));
        var zone = new CardPlace(1, CardLocation.SpellZone, 2, arrival);
        seat.Table.Tell(new Move(ColumnNegation, seat.Table.Field[0].Place, zone, 0));
        if (arrival == CardPosition.FaceDownAttack) seat.Table.Tell(new PosChange(ColumnNegation, zone, CardPosition.FaceUpAttack));
        var columns = new List<int>();
        SpellZones.RecordEnemyColumn(seat.Duel, seat.Duel.Fields[1].SpellZone[2], columns);
        Assert.Equal(expected, columns.Count);
    }

    [Fact]
    public void The_table_decides_among_offered_cards_not_their_order() =>
        Assert.Equal(300, CardQueries.FirstOffered(
            [InHand(200), InHand(300), InHand(400)], (500, () => true), (400, () => false), (300, () => true), (200, () => true))?.Id);

    private ClientCard InHand(int code)
    {
        duel.Fields[0].Hand.Add(new ClientCard(code, CardLocation.Hand));
        return duel.Fields[0].Hand[^1];
    }

    private ClientCard Lay(int player, int zone, int code, CardPosition position) =>
        duel.Fields[player].SpellZone[zone] = new ClientCard(code, CardLocation.SpellZone, zone, position) { Type = CardType.Trap };
}
