using Auton.Game;

namespace Kestrel.Bot;

/// <summary>An effect that begins by giving up an own monster, while a strong one is the least that it could take.</summary>
internal sealed class SpendsStrong : Objection
{
    private const int StrongAttack = 1500;

    /// <summary>Hardly a monster of Level 4 is as good, in attack or defense.</summary>
    private const int StrongWearer = 2000;

    /// <summary>A monster that any other of the series would hardly outdo.</summary>
    private const int StrongTribute = 1800;

    public override string? To(Move move, Outlook now)
    {
        var text = now.Texts.Of(move.Card.Data);
        var isStrong = (text.DestroysOwnFirst && IsEach(now.Bot.GetMonsters().FindAll(card => card != move.Card), card => card.Attack >= StrongAttack))
            || (text.TributesWearer && IsEach(Wearers(), card => Math.Max(card.Attack, card.Defense) >= StrongWearer))
            || (text.ReplacesMonster && IsEach(now.Bot.GetMonsters(), card => card.Attack >= StrongTribute));
        return isStrong ? "would cost a strong monster" : null;

        bool IsEach(List<ClientCard> payers, Func<ClientCard, bool> isDear) =>
            payers.Count > 0 && payers.TrueForAll(card => isDear(card) && !now.GainsByDestruction(card));

        List<ClientCard> Wearers() => move.Card.EquipTarget is { } wearer ? [wearer] : now.Bot.GetMonsters().FindAll(card => card.IsFaceup());
    }
}
