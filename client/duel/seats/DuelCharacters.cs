using Corvane3;
using Corvane3.Engine.Drawing;
using Kestrel.Characters;

namespace Kestrel.Duel;

/// <summary>Finds the characters who play now for the sides of the program's duel.</summary>
public static class DuelCharacters
{
    public static Character? Cast(int side) => DuelRoster.CharacterAt(side, DuelRoster.ActiveMember(side));

    [Contract] public static int ActiveSlot(int side) => side * 2 + DuelRoster.ActiveMember(side);

    public static string? ActiveName(int side) => DuelRoster.DisplayName(side, DuelRoster.ActiveMember(side));

    [Contract] public static string? FaceDownName(int side) => Cast(side)?.facedownName;

    /// <summary>The duelist of the catalogue who speaks for a side: the chosen one, else the character who plays there, if they have a voice.</summary>
    public static string VoiceId(int side)
    {
        var (game, catalog) = (Program.instance, Program.instance.Assets.Duelists);
        var seat = game.kelcore.Session.Cast.SettingsSeat(side, DuelRoster.ActiveMember(side));
        if (Config.Get(SeatOptions.Character(game.kelcore.Setup.Mode, seat)) is { Length: > 0 } chosen) return chosen;
        var own = Cast(side)?.VoiceNumbers.Select(number => $"{number:0000}").FirstOrDefault(id => catalog.Find(id) is not null);
        return own ?? (side == 0 ? Corvane3.Characters.DefaultId : Corvane3.Characters.DefaultOpponentId);
    }

    public static Sprite? Portrait(int side) => Program.instance.kelcore.Session.Cast.Portrait(side, DuelRoster.ActiveMember(side));
}
