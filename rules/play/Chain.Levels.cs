using System.Diagnostics.CodeAnalysis;
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

/// <content>
/// What the levels on the field allow. That rules out most summon procedures without their scripts, and some need nothing else.
/// </content>
internal sealed partial class Chain
{
    /// <summary>Checks whether a player's monsters have the levels that a procedure asks for. True for one that asks for none.</summary>
    private bool HasLevels(Effect procedure, Card card, int player)
    {
        if (procedure.NeedsTunerSum) return HasTunerSum(player, duel.Values.Level(card));
        if (procedure.SameLevel == 0) return true;
        var count = 0;
        foreach (var monster in duel.Table[player].Monsters)
            if (CanBeMaterial(monster) && duel.Values.Level(monster) == procedure.SameLevel && (duel.Values.Type(monster) & CardType.Token) == 0) count++;
        return count >= procedure.MinMonsters;
    }

    /// <summary>Checks whether a tuner and some of the others have so many levels together.</summary>
    private bool HasTunerSum(int player, int total)
    {
        if (total >= 64) return false; // no monster has so many
        var (tuners, sums) = (0ul, 1ul); // a bit for each number of levels
        foreach (var monster in duel.Table[player].Monsters)
        {
            if (!CanBeMaterial(monster) || duel.Values.Level(monster) is var level && (level == 0 || level >= total)) continue;
            if ((duel.Values.Type(monster) & CardType.Tuner) != 0) tuners |= 1ul << level;
            else sums |= sums << level;
        }
        for (var level = 1; level < total; level++)
            if ((tuners >> level & sums >> (total - level) & 1) != 0) return true;
        return false;
    }

    private bool CanBeMaterial([NotNullWhen(true)] Card? monster) => monster is { IsFaceUp: true } && !duel.Values.Is(Change.CannotBeMaterial, monster);
}
