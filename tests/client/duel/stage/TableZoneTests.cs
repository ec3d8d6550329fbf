using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;

namespace Corvane3.Tests.Client;

public sealed class TableZoneTests
{
    private static IEnumerable<TableZone> Zones => TableZone.All.Concat(TableZone.Graves);

    [Fact]
    public void Zones_are_listed_in_the_order_of_place_answers()
    {
        var names = TableZone.All.Select(zone => $"{zone.Side}{$"{zone.Location}"[0]}{zone.Sequence}");
        Assert.Equal("0D0 0E0 0M0 0M1 0M2 0M3 0M4 0M5 0M6 0S0 0S1 0S2 0S3 0S4 0S5 1D0 1E0 1M0 1M1 1M2 1M3 1M4 1S0 1S1 1S2 1S3 1S4 1S5",
            string.Join(' ', names));
    }

    [Theory]
    [InlineData(1, CardLocation.MonsterZone, 5)]
    [InlineData(1, CardLocation.MonsterZone, 6)]
    [InlineData(1, CardLocation.SpellZone, 5)]
    [InlineData(0, CardLocation.Grave, 12)]
    public void A_card_lies_in_the_middle_of_its_zone(int side, CardLocation location, int sequence)
    {
        var place = new GPS(side, location, sequence);
        Assert.Equal(CardGeometry.GetCardPosition(place) with { Y = 0 }, TableZone.At(place)!.Center);
    }

    [Fact]
    public void Light_finds_a_way_between_any_two_zones_that_a_ribbon_can_follow()
    {
        foreach (var from in Zones.Select(zone => zone.Place).Append(new GPS(0, CardLocation.Hand, 0)))
        {
            foreach (var to in Zones)
            {
                var way = InlayTrails.Route(from, to.Place);
                Assert.All(way.Zip(way.Skip(1)), step => Assert.True(Vector3.Distance(step.First, step.Second) > 0.01f, $"{from} to {to}"));
                Assert.All(way, point => Assert.True(Math.Abs(point.X) < MatShape.Width / 2 && Math.Abs(point.Z) < MatShape.Depth));
            }
        }
    }
}
