using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

/// <summary>A fusion or ritual spell that has too little material besides monsters that are no weaker than the new one.</summary>
internal sealed class RemadeMonster : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var text = now.Texts.Of(move.Card.Data);
        return (text.IsRitualSpell ? !HasRitual(move.Card, now) : text is { IsFusionSpell: true, FusesDeck: false } && !HasFusion(move.Card, text, now))
            ? "costs a monster as strong as the new one" : null;
    }

    private static bool HasRitual(ClientCard spell, Outlook now)
    {
        var hand = MonstersBeside(spell, now);
        var isStuck = now.Bot.GetMonsterCount() == 0 && now.Duel.MainPhase.SummonableCards.Count == 0;
        return hand.Exists(ritual => ritual.Is(CardType.Ritual) && !now.IsFaceUp(ritual) && LevelsFor(ritual) >= ritual.KnownLevel());

        // An equal one is a loss only on the field, and a stronger one of the hand is none while nobody can come to an empty field.
        int LevelsFor(ClientCard ritual) => hand.Where(card => card != ritual && (isStuck || card.Atk() <= ritual.Atk()))
            .Concat(now.Bot.GetMonsters().Where(card => now.AttackOfTurn(card) < ritual.Atk())).Sum(card => card.KnownLevel());
    }

    private static bool HasFusion(ClientCard spell, CardText text, Outlook now)
    {
        var fusions = now.Bot.ExtraDeck.FindAll(card => card.Is(CardType.Fusion));
        var best = fusions.Select(card => card.Atk()).DefaultIfEmpty().Max();
        return now.Bot.GetMonsters().Count(card => !card.IsExtraCard() && card.Attack < best)
            + (text.FusesHand ? MonstersBeside(spell, now).Count : 0) + (text.FusesGraveyard ? now.Bot.GetGraveyardMonsters().Count(IsMaterial) : 0) >= 2;

        bool IsMaterial(ClientCard card) => fusions.Exists(made => now.Texts.MayBecome(card.Data, made.Data));
    }

    private static List<ClientCard> MonstersBeside(ClientCard spell, Outlook now) => now.Bot.Hand.FindAll(card => card != spell && card.Is(CardType.Monster));
}
