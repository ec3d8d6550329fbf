using System.Numerics;

namespace Corvane3.Tools.Lab;

/// <summary>Where the fields of the table lie: two sides of fourteen, seen from the near one.</summary>
internal static class Zones
{
    public const float Width = 7.4f, Height = 8.2f;
    private const float Step = 8.6f, Front = 9.3f, Back = 18.1f, Aside = 27.6f;

    /// <summary>The fields of one side; the far one is turned about the middle of the table.</summary>
    public static IEnumerable<Vector2> Side(bool isFar)
    {
        var turn = isFar ? -1 : 1;
        for (var i = 0; i < 5; i++) yield return new Vector2((i - 2) * Step, -Front) * turn;
        for (var i = 0; i < 5; i++) yield return new Vector2((i - 2) * Step, -Back) * turn;
        yield return new Vector2(-Aside, -Front) * turn;
        yield return new Vector2(-Aside, -Back) * turn;
        yield return new Vector2(Aside, -Front) * turn;
        yield return new Vector2(Aside, -Back) * turn;
    }

    public static IEnumerable<Vector2> All => Side(false).Concat(Side(true));

    /// <summary>The piles: behind the fields at the side, the last two.</summary>
    public const int Extra = 11, Grave = 12, Deck = 13;
}
