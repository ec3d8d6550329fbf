using Corvane3;
using Corvane3.Engine.Drawing;
using Kestrel.Characters;

namespace Kestrel.Duel;

/// <summary>Whoever plays now for a side of the program's duel.</summary>
public static class DuelCharacters
{
    public static Character? Cast(int side) => DuelRoster.CharacterAt(side, DuelRoster.ActiveMember(side));

    [Contract] public static int ActiveSlot(int side) => side * 2 + DuelRoster.ActiveMember(side);

    public static string? ActiveName(int side) => DuelRoster.DisplayName(side, DuelRoster.ActiveMember(side));

    [Contract] public static string? FaceDownName(int side) => Cast(side)?.facedownName;

    public static Sprite? Portrait(int side) => Program.instance.kelcore.Session.Cast.Portrait(side, DuelRoster.ActiveMember(side));
}
