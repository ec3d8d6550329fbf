using Corvane3;
using Corvane3.Duel;
using Kestrel.Characters;

namespace Kestrel.Duel;

/// <summary>The members of both sides in the program's duel. See <see cref="DuelCast"/>.</summary>
public static class DuelRoster
{
    [Contract] public static bool IsTag => Cast.IsTag;

    private static DuelCast Cast => Program.instance.kelcore.Session.Cast;

    public static int ActiveMember(int side) => Cast.ActiveMember(side);

    public static Character? CharacterAt(int side, int member) => Cast.CharacterAt(side, member);

    public static string? DisplayName(int side, int member) => Cast.DisplayName(side, member);

    [Contract] public static string? WireName(int side, int member) => Cast.WireName(side, member);

    [Contract] public static int RoomSeatFor(int side, int member) => Cast.RoomSeatFor(side, member);
}
