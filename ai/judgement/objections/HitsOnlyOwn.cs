using static Corvane3.Duel.ArcanSharp.CardDeeds;

namespace Kestrel.Bot;

/// <summary>An effect that only destroys or returns cards, while the opponent has none for it.</summary>
internal sealed class HitsOnlyOwn : Objection
{
    public override bool IsCertain => true;

    public override string? To(Move move, Outlook now)
    {
        if (move.Card.Data is not { OnlyRemoves: true, Category: var deeds } || now.Bot.GetMonsters().Exists(own => now.GainsByDestruction(own))) return null;
        var hitsSpells = (deeds & DestroysSpells) != 0 && now.Enemy.GetSpellCount() > 0;
        var hitsMonsters = (deeds & ~DestroysSpells) != 0 && now.Enemy.GetMonsterCount() > 0;
        return hitsSpells || hitsMonsters ? null : "could only hit own cards";
    }
}
