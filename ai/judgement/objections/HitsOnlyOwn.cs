using static Corvane3.Duel.ArcanSharp.CardDeeds;

namespace Kestrel.Bot;

/// <summary>An effect that only destroys or returns cards, while the opponent has none for it, and threatens no monster that it could save.</summary>
internal sealed class HitsOnlyOwn : Objection
{
    public override bool IsCertain => true;

    public override string? To(Move move, Outlook now)
    {
        if (move.Card.Data is not { OnlyRemoves: true, Category: var deeds } || now.Bot.GetMonsters().Exists(own => now.GainsByDestruction(own))) return null;
        if ((deeds & ReturnsToHand) != 0 && now.Bot.GetMonsterCount() > 0 && IsThreatened(now)) return null;
        var hitsSpells = (deeds & DestroysSpells) != 0 && now.Enemy.GetSpellCount() > 0;
        var hitsMonsters = (deeds & ~DestroysSpells) != 0 && now.Enemy.GetMonsterCount() > 0;
        return hitsSpells || hitsMonsters ? null : "could only hit own cards";
    }

    /// <summary>The opponent's last link would destroy monsters, or has chosen one of the player's.</summary>
    private static bool IsThreatened(Outlook now) => now.EnemyLink
        && ((now.LastLink?.Data?.Category & DestroysMonsters) > 0 || now.Duel.ChainTargetOnly.Exists(target => target.IsOurs() && target.InMonsterZone()));
}
