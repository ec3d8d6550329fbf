namespace Kestrel.Bot;

/// <summary>An equip spell that wins no battle for any monster.</summary>
internal sealed class UselessEquip : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.IsEquipping && now.Rules.EffectFor(move.Card.Id) == null
        && !now.Bot.GetMonsters().Exists(own => now.WorthEquipping(own, move.Card)) ? "equip: no face-up attacker worth it" : null;
}
