using System.Numerics;
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Duel;

/// <summary>A place on the mat with a brass inlay round it: a card zone or a pile.</summary>
/// <param name="Size">Width and depth of the inlay.</param>
/// <param name="Angle">Rotation about the vertical axis in degrees, as seen by the zone's owner.</param>
public sealed record TableZone(int Side, CardLocation Location, int Sequence, Vector2 Size, float Angle = 0)
{
    private const float Cut = 0.9f, DeckAngle = 19.5f;

    /// <summary>The 28 zones that get a selector, in the order of place answers. The two shared monster zones belong to the near side.</summary>
    public static IReadOnlyList<TableZone> All { get; } = [.. Selectable(0), .. Selectable(1)];

    /// <summary>Graveyards and banished piles, which have no selector.</summary>
    public static IReadOnlyList<TableZone> Graves { get; } = [.. GravesOf(0), .. GravesOf(1)];

    public GPS Place => new(Side, Location, Sequence);

    /// <summary>The middle of the zone on the surface of the mat.</summary>
    public Vector3 Center => CardGeometry.GetCardPosition(Place) with { Y = 0 };

    /// <summary>The zone or pile in which a card lies, or null. The far side's extra monster zones are the near side's, crossed over.</summary>
    public static TableZone? At(GPS place)
    {
        var (side, sequence) = (place.controller, place.IsOnField ? place.sequence : 0);
        if (place is { controller: 1, IsShared: true }) (side, sequence) = (0, place.sequence == 5 ? 6 : 5);
        return All.Concat(Graves).FirstOrDefault(zone => zone.Side == side && zone.Location == place.location && zone.Sequence == sequence);
    }

    /// <summary>The points of a ribbon that lies on the inlay, once round from the middle of an edge.</summary>
    public List<Vector3> Loop(float height = 0.08f)
    {
        var corners = Outline().ConvertAll(corner => corner with { Y = height });
        var start = (corners[0] + corners[1]) / 2;
        return [start, .. corners[1..], corners[0], start];
    }

    /// <summary>The corners of the inlay in world space. Two opposite corners are cut.</summary>
    public List<Vector3> Outline()
    {
        var (x, z) = (Size.X / 2, Size.Y / 2);
        var turn = Matrix4x4.CreateRotationY(float.DegreesToRadians(Angle)) * Matrix4x4.CreateTranslation(Center);
        Vector3[] corners = [new(Cut - x, 0, z), new(x, 0, z), new(x, 0, Cut - z), new(x - Cut, 0, -z), new(-x, 0, -z), new(-x, 0, z - Cut)];
        return [.. corners.Select(corner => Vector3.Transform(corner, turn))];
    }

    private static IEnumerable<TableZone> Selectable(int side) =>
    [
        new(side, CardLocation.Deck, 0, new(6.4f, 8.7f), -DeckAngle),
        new(side, CardLocation.Extra, 0, new(6.4f, 8.7f), DeckAngle),
        .. Enumerable.Range(0, side == 0 ? 7 : 5).Select(sequence => new TableZone(side, CardLocation.MonsterZone, sequence, new(7.9f, 8.8f))),
        .. Enumerable.Range(0, 5).Select(sequence => new TableZone(side, CardLocation.SpellZone, sequence, new(7.9f, 7.2f))),
        new(side, CardLocation.SpellZone, 5, new(5.6f, 7.6f)),
    ];

    private static IEnumerable<TableZone> GravesOf(int side) =>
    [
        new(side, CardLocation.Grave, 0, new(5.6f, 6.9f)),
        new(side, CardLocation.Removed, 0, new(6.9f, 4.8f)),
    ];
}
