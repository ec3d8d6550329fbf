using Corvane3.Rules;
using Corvane3.Tools.Content;
using Corvane3.Tools.Lab;

namespace Corvane3.Tests.Tools;

/// <summary>A short run of "lab interrupt", and effects with a fault that it has to find.</summary>
public class InterruptTests
{
    private const int Part = 16;

    private static readonly WrittenCards Cards = new(Places.Content, "guide/example");

    [Fact]
    public void A_part_of_the_written_duels_has_no_fault()
    {
        using var interruptions = new Interruptions(Cards);
        var faults = InterruptCommand.WrittenDuels().Where((_, i) => i % Part == 0).AsParallel().WithDegreeOfParallelism(2)
            .SelectMany(duel => interruptions.FaultsOf(duel).Select(fault => $"{duel}: {fault.Text}"));
        Assert.Equal("", string.Join('\n', faults));
    }

    [Theory]
    [InlineData("Banish Tidebell Rope-Hand, and the effect does nothing", """
        operation = function(_, p) if c:IsOnField() then Duel.Destroy(Duel.Find(nil, p, 0, LOCATION_MZONE)) end end,
        """)]
    [InlineData("Replace Causeway Ox, and the effect reaches it", """
        target = aux.Target(Card.IsFaceup, 0, LOCATION_MZONE),
        operation = function(_, p) Duel.Destroy(Duel.Find(nil, p, 0, LOCATION_MZONE)) end,
        """)]
    [InlineData("Turn Causeway Ox, and the effect reaches it", """
        target = function(e, p) e:AddTargets(Duel.Select(SELECT_DESTROY, p, Card.IsFaceup, 0, LOCATION_MZONE)) end,
        operation = function(e) Duel.Destroy(e:GetTargets()) end,
        """)]
    [InlineData("Return Causeway Ox, and something sticks to it", """
        target = function(e, p) s.chosen = Duel.Select(SELECT_FACEUP, p, Card.IsFaceup, 0, LOCATION_MZONE):First() end,
        operation = function() s.chosen:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = 500, reset = RESET_PHASE + PHASE_END}) end,
        """)]
    [InlineData("Narrow Tidebell Rope-Hand, and only some", """
        operation = function(_, p) Duel.SpecialSummon(Duel.GetTopCards(p, 2), p) end,
        """)]
    [InlineData("is taken away as it comes, and the effect goes on", """
        operation = function(_, p)
          local top = Duel.GetTopCards(p, 1)
          Duel.SendToHand(top)
          Duel.SpecialSummon(top, p)
        end,
        """)]
    [InlineData("before End of turn 1: Replace Causeway Ox, and the effect reaches it", """
        operation = function(_, p)
          local ox = Duel.Find(nil, p, 0, LOCATION_MZONE)
          aux.Later(p, function() Duel.Destroy(ox) end)
        end,
        """)]
    [InlineData("Banish Tidebell Rope-Hand, and something is promised that never comes", """
        operation = function(_, p) aux.Later(p, function() Duel.Draw(p, 1) end, function() return c:IsOnField() end) end,
        """)]
    public void A_fault_is_found(string fault, string effect)
    {
        var script = new OneScript(Cards, Cards.CodeOf("Tidebell Rope-Hand"), $"c:RegisterEffect(Effect.Ignition{{count = 1, {effect}}})");
        using var interruptions = new Interruptions(Cards, script);
        var duel = new DuelText("here", ["== A duel", "my field: Tidebell Rope-Hand", "their field: Causeway Ox", "> activate Tidebell Rope-Hand"]);
        Assert.Contains(interruptions.FaultsOf(duel), found => found.Text.Contains(fault, StringComparison.Ordinal));
    }
}
