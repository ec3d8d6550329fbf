using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>
/// An effect that begins by giving up an own card, while a strong monster or a lasting spell is the least that it could take. No monster is given up to draw
/// before it has attacked, either.
/// </summary>
internal sealed class SpendsStrong : Objection
{
    /// <summary>Hardly a monster of Level 4 is as good, in attack or defense.</summary>
    private const int StrongWearer = 2000;

    /// <summary>A monster that any other of the series would hardly outdo.</summary>
    private const int StrongTribute = 1800;

    public override string? To(Move move, Outlook now)
    {
        var text = move.Text;
        // The wearer is chosen before the effect that tributes it can be used.
        var isStrong = (now.EffectOf(move).DestroysOwnFirst && IsEach(Payers(), now.IsDear))
            || (text.TributesWearer && IsEach(Wearers(), card => Math.Max(card.Attack, card.Defense) >= StrongWearer))
            || IsEach(Sent(), card => card.Attack >= StrongTribute || (now.ReadyAttackers.Contains(card) && now.HasAttack(card)))
            || (text.ReplacesMonster && IsEach(now.Bot.GetMonsters(), card => card.Attack >= StrongTribute));
        return isStrong ? "would cost a strong card" : null;

        bool IsEach(List<ClientCard> payers, Func<ClientCard, bool> isDear) =>
            payers.Count > 0 && payers.TrueForAll(card => isDear(card) && !now.GainsByDestruction(card));

        List<ClientCard> Payers()
        {
            List<ClientCard> all = [.. text.DestroysFromHand ? now.Bot.Hand : [], .. now.Bot.GetMonsters(), .. now.Bot.GetSpells()];
            return all.FindAll(card => card != move.Card && (text.TakesOwnSeries || card.Is(CardType.Monster)) && now.IsPayer(card, move.Card));
        }

        List<ClientCard> Sent() => now.Bot.GetMonsters().FindAll(card =>
            text.SendsWearer ? card == move.Card.EquipTarget : card.IsFaceup() && text.Sends(card.Data!));

        List<ClientCard> Wearers() => move.Card.EquipTarget is { } wearer ? [wearer] : now.Bot.GetMonsters().FindAll(card => card.IsFaceup());
    }
}
