using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

public partial class SmartExecutor
{
    /// <summary>The gain for the bot if this card leaves: positive for an enemy's card, negative for its own.</summary>
    private float SignedValue(ClientCard card) => card.IsOurs() ? -Outlook.OwnCardValue(card) : EnemyCardValue(card);

    /// <summary>What only forbids something comes after the opponent's monsters while these could win, but before what does no harm.</summary>
    private float EnemyCardValue(ClientCard card)
    {
        if (card.Id == 0) return card.InMonsterZone() ? 700 : 350;
        if (card.Location == CardLocation.Hand) return 250;
        var lasts = card.IsFaceup() && card.Is(CardType.Continuous | CardType.Field | CardType.Equip);
        var worthOfThreat = !card.IsMonster() && Outlook.EnemyHasLethal() ? 100 : 3000;
        return worthOfThreat * BoardEvaluator.ThreatOf(card) + (card.IsMonster() ? 300 + card.GetDefensePower() / 2f : lasts ? 500 : 350);
    }

    private bool IsKeptCost(CardPrompt prompt, ClientCard card) =>
        prompt.ForCost && card.IsOurs() && (Rules.IsKept(card.Id) || Outlook.WinningSet.Contains(card.Id));

    private bool ExpensiveFieldMaterial(ClientCard card) =>
        card.IsOurs() && card.InMonsterZone() && card.IsFaceup() && Rules.PriorityOf(card.Id) >= FieldMaterialFloor;

    private static void RemoveOwn(SideView side, ClientCard card)
    {
        side.Remove(card);
        if (card.Location == CardLocation.Hand) side.Hand = Math.Max(0, side.Hand - 1);
        if (!card.InSpellZone()) return;
        side.Backrow = Math.Max(0, side.Backrow - 1);
        if (card.IsSeen() && card.IsFloodgate()) side.FloodgateSpells = Math.Max(0, side.FloodgateSpells - 1);
    }

    private float PositionFlipDelta(ClientCard card) => Outlook.GainOf(board =>
    {
        var monsters = board.Bot.Monsters;
        if (board.Bot.IndexOf(card) is >= 0 and var index) monsters[index] = monsters[index] with { FaceUp = true, AttackPos = !monsters[index].CanAttack };
    });
}
