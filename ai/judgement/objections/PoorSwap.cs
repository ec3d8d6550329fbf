using Auton.Game;

namespace Kestrel.Bot;

/// <summary>
/// An exchange for nothing better: of the weakest monsters of both players, or of an own one for this card. One that is destroyed is lost, so that the card has
/// to be clearly stronger, unless it answers what may take the other anyway.
/// </summary>
internal sealed class PoorSwap : Objection
{
    /// <summary>By how much a monster has to be stronger to be worth another one.</summary>
    private const int WorthOfMonster = 1000;

    public override string? To(Move move, Outlook now)
    {
        var text = move.Text;
        return (text.SwitchesControl && Weakest(now.Bot) >= Weakest(now.Enemy)) || (text.TakesPlaceOfOwn && !HasWeaker(move.Card, now, by: 1))
            || (!now.EnemyLink && now.EffectOf(move).DestroysOwnToCome && !HasWeaker(move.Card, now, WorthOfMonster)
                && !now.Bot.GetSpells().Exists(own => now.GainsByDestruction(own)))
            ? "would get nothing better" : null;
    }

    private static int Weakest(ClientField side) => side.GetMonsters().Select(monster => monster.Attack).DefaultIfEmpty().Min();

    /// <summary>True if a monster that could make room for the card is weaker, or gains by leaving.</summary>
    private static bool HasWeaker(ClientCard card, Outlook now, int by) =>
        now.Bot.GetMonsters().Exists(own => own.IsFaceup() && (own.Attack + by <= card.Atk() || now.GainsByDestruction(own)));
}
