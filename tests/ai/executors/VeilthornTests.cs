using static Auton.Game.AI.Decks.VeilthornExecutor.CardId;

namespace Corvane3.Tests.Ai;

public sealed class VeilthornTests
{
    [Theory]
    [InlineData(new[] { VeilthornGatepost }, false)] // nothing to pay with
    [InlineData(new[] { VeilthornGatepost, VeilthornGatepost }, true)]
    [InlineData(new[] { VeilthornGatepost, VeilthornMuster }, false)] // still unused this turn
    [InlineData(new[] { VeilthornGatepost, VeilthornHeadCount }, true)]
    [InlineData(new[] { VeilthornGatepost, VeilthornHeadCount, MistOverTheMarches }, false)] // the search goes first
    [InlineData(new[] { VeilthornGatepost, VeilthornHeadCount, VeilthornOutrider }, false)] // so does the free summon
    public void The_gatepost_pays_only_with_a_spare_card(int[] hand, bool activates) =>
        Assert.Equal(activates, Scene.For("Veilthorn").Hand(hand).Idle(activate: VeilthornGatepost) == $"Activate {VeilthornGatepost}");
}
