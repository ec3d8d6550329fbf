using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>
/// An effect that tributes a monster to remove a card, while a weaker one could first come back from the graveyard at no cost, and pay. A spell is not set
/// either, since it could not be used then.
/// </summary>
internal sealed class TributesTooEarly : Objection
{
    public override string? To(Move move, Outlook now)
    {
        if (!now.EffectOf(move).CostsMonster || (move.Kind == MoveKind.SetSpell && move.Card.IsTrap())) return null;
        if (now.LastLink != null || now.Duel is not { Player: 0, Phase: DuelPhase.Main1 or DuelPhase.Main2 }) return null;
        var payers = now.Bot.GetMonsters().FindAll(own => now.IsPayer(own, move.Card));
        return payers.Count > 0 && now.Bot.Graveyard.Exists(IsCheaper) ? "a weaker monster can come first and pay" : null;

        // Between two prompts of the main phase nobody knows yet what the next one offers, and the effect can wait for it.
        bool IsCheaper(ClientCard card) => now.Texts.Of(card.Data).ComesFreely && now.IsPayer(card, move.Card)
            && (move.IsChained || now.Duel.MainPhase.ActivableCards.Contains(card))
            && payers.TrueForAll(own => own.Attack > card.Atk()) && now.ObjectionTo(new Move(MoveKind.Activate, card)) == null;
    }
}
