using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Auton.Game.AI;

public static partial class LegalAnswers
{
    private const int BitsOfSide = 16;
    private const int FirstSpellBit = 8;

    private static SelectPlace AsPlace(SelectDisfield prompt) => new(prompt.Player, prompt.Count, prompt.Blocked);

    private static bool Accepts(SelectPlace prompt, ReadOnlySpan<byte> answer)
    {
        if (!PlacesAnswer.TryRead(answer, Wanted(prompt), out var places)) return false;
        var free = ~prompt.Blocked;
        foreach (var place in places.Places)
        {
            var zone = ZoneBit(prompt.Player, place);
            if ((free & zone) == 0) return false;
            free &= ~zone;
        }
        return true;
    }

    private static void WriteOne(SelectPlace prompt, ref MessageWriter to)
    {
        var zones = LowestBits(~prompt.Blocked, Wanted(prompt));
        for (var bit = 0; bit < 2 * BitsOfSide; bit++)
            if ((zones & 1 << bit) != 0) to.One(PlaceOf(prompt.Player, bit));
    }

    private static int Wanted(SelectPlace prompt) => Math.Max(prompt.Count, 1);

    /// <summary>The flag of a zone in a zone prompt; 0 if the place is not a zone.</summary>
    private static int ZoneBit(int asked, ShortPlace place)
    {
        var side = place.Controller == asked ? 0 : BitsOfSide;
        return (place.Location, place.Sequence) switch
        {
            (CardLocation.MonsterZone, >= 0 and < 7) => 1 << (side + place.Sequence),
            (CardLocation.SpellZone, >= 0 and < 8) => 1 << (side + FirstSpellBit + place.Sequence),
            _ => 0,
        };
    }

    private static ShortPlace PlaceOf(int asked, int bit)
    {
        var player = bit < BitsOfSide ? asked : 1 - asked;
        bit %= BitsOfSide;
        return bit < FirstSpellBit
            ? new ShortPlace(player, CardLocation.MonsterZone, bit)
            : new ShortPlace(player, CardLocation.SpellZone, bit - FirstSpellBit);
    }
}
