using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using static ArcanSharp.KelWrapper.Enums.CardLocation;

namespace Corvane3.Tests.Client;

public sealed class CardGeometryTests
{
    [Theory]
    [InlineData(0, MonsterZone, 0, 5, -17.2f, 0.2f, -9.48f)]
    [InlineData(1, MonsterZone, 0, 5, 17.2f, 0.2f, 9.51f)]
    [InlineData(0, MonsterZone, 5, 5, -8.6f, 0.2f, 0)] // one shared zone...
    [InlineData(1, MonsterZone, 6, 5, -8.6f, 0.2f, 0)] // ...with two numbers
    [InlineData(0, MonsterZone, 9, 5, 0, 0.2f, -9.48f)]
    [InlineData(1, SpellZone, 5, 5, 25, 0.1f, 10)]
    [InlineData(0, SpellZone, 6, 3, -30, 10, -15)]
    [InlineData(1, SpellZone, 7, 3, -30, 10, 10)]
    [InlineData(0, SpellZone, 7, 4, 8.6f, 0.2f, -18)]
    [InlineData(1, Deck, 10, 5, -26.6f, 2.6f, 23.5f)]
    [InlineData(0, MonsterZone | Overlay, 2, 5, 0.4f, 0.14f, -9.48f)] // the position is the index 1
    [InlineData(0, (CardLocation)0, 3, 5, 0, 0, 0)]
    public void A_place_lies_at(int side, CardLocation location, int sequence, int rule, float x, float y, float z) =>
        Assert.True(Vector3.Distance(new(x, y, z), CardGeometry.GetCardPosition(new GPS(side, location, sequence, CardPosition.FaceUpAttack), rule)) < 0.001f);

    [Theory]
    [InlineData(0, MonsterZone, CardPosition.FaceUpDefence, 0, 270, 0)]
    [InlineData(1, MonsterZone, CardPosition.FaceDownDefence, 0, 90, 180)]
    [InlineData(1, SpellZone, CardPosition.FaceDown, 0, 180, 180)] // has the defense bit, but does not lie sideways
    [InlineData(1, Removed, CardPosition.FaceUpAttack, 0, 270, 0)]
    [InlineData(0, Extra, CardPosition.FaceDownDefence, 0, 19.5f, 180)]
    [InlineData(0, MonsterZone | Overlay, (CardPosition)4, 0, 0, 0)] // an index, not a defense position
    [InlineData(1, Hand, CardPosition.FaceUpAttack, 20, 180, 180)]
    public void An_unknown_card_is_turned_to(int side, CardLocation location, CardPosition position, float x, float y, float z)
    {
        var place = new GPS(side, location, 0, position);
        Assert.Equal(new Vector3(x, y, z), CardGeometry.GetCardRotation(place, 0));
        var (pose, upright) = (CardPose.At(place, 0, Vector3.Zero), side == 1 && location != Hand ? 180 : 0);
        Assert.Equal((y + upright) % 360, (pose.Plane.Y + pose.Turn.Y + 360) % 360);
    }

    [Fact]
    public void Hands_are_centered_and_mirrored()
    {
        Assert.Equal([6f, 2, -2, -6], Enumerable.Range(0, 4).Select(sequence => new HandLayout(4).PositionOf(false, sequence).X));
        Assert.Equal([-18f, 18], ((int[])[0, 9]).Select(sequence => new HandLayout(10).PositionOf(true, sequence).X));
        Assert.Equal(new Vector3(6, 15, 24), new HandLayout(4, Scroll: 9, Fov: 40).PositionOf(false, 0));
    }
}
