using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

/// <summary>A fusion or ritual spell that has too little material besides monsters that are no weaker than the new one.</summary>
internal sealed class RemadeMonster : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var text = move.Text;
        return (text.IsRitualSpell ? !now.HasRitual(move.Card) : text is { IsFusionSpell: true, FusesDeck: false } && !HasFusion(move.Card, text, now))
            ? "costs a monster as strong as the new one" : null;
    }

    private static bool HasFusion(ClientCard spell, CardText text, Outlook now)
    {
        var fusions = now.Bot.ExtraDeck.FindAll(card => card.Is(CardType.Fusion));
        var best = fusions.Select(card => card.Atk()).DefaultIfEmpty().Max();
        return now.Bot.GetMonsters().Count(card => !card.IsExtraCard() && card.Attack < best)
            + (text.FusesHand ? now.Bot.Hand.Count(card => card != spell && card.Is(CardType.Monster)) : 0)
            + (text.FusesGraveyard ? now.Bot.GetGraveyardMonsters().Count(IsMaterial) : 0) >= 2;

        bool IsMaterial(ClientCard card) => fusions.Exists(made => now.Texts.MayBecome(card.Data, made.Data));
    }
}
