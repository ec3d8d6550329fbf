using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>A card that revives a monster, while whoever it could take can come back now without any help.</summary>
internal sealed class NeedlessRevival : Objection
{
    public override string? To(Move move, Outlook now)
    {
        if (move.Text.SetBroughtBack is not { } set) return null;
        var fallen = now.Bot.GetGraveyardMonsters().FindAll(card => now.Texts.IsOf(card.Data, set));
        return fallen.Count > 0 && fallen.TrueForAll(card => now.Texts.Of(card.Data).ComesFreely && now.Duel.MainPhase.ActivableCards.Contains(card))
            ? "can come back by itself" : null;
    }
}
