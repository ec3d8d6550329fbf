using static Auton.Game.AI.Decks.AuralithExecutor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>Auralith's combinations, on the real engine.</summary>
public sealed class AuralithOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    /// <summary>A spell that the executor has no row for.</summary>
    private const int Blank = 12580477;

    [Fact]
    public void The_pitch_stone_takes_the_missing_scale_and_its_model_is_summoned() =>
        Assert.Equal([QuellithFalls], Monsters(Drone, PitchStone, Blank, Blank, Blank, QuellithSpring, QuellithFalls));

    [Fact]
    public void Two_of_level_seven_run_the_dovecote_line_to_the_flock() => Assert.Contains(DovecoteFlock, Monsters(
        PitchStone, Drone, AuntInTheFrontRow, Icicle, Blank, QuellithFalls, DovecoteHomer, DovecoteTumbler, DovecoteSquab, AllTheDovesAtOnce,
        Usher, DovecoteKeeper, LandingBoard, DovecoteFantail, DovecoteFlock));

    private int[] Monsters(params int[] deck) => [.. new Opening(content, "Auralith").Play(deck).Fields[0].GetMonsters().Select(card => card.Id).Order()];
}
