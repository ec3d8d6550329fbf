using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

internal sealed partial class EmptyField : Folly
{
    /// <summary>It names all parts of the set that wins the duel in the hand.</summary>
    private const int TheListeningFace = 33396948;

    public override string Sentence =>
        "The turn ends without a monster, before a face-up one with ATK, though one in the hand could be summoned or set. Not counted: monsters that are "
        + "used from the hand or win the duel there, and players with a card that speaks of a field without monsters.";

    public override void OnCommand(in SelectIdleCmd offered, CommandAnswer answer)
    {
        var player = offered.Player;
        if (answer.Idle != IdleCommand.EndTurn || Watch.MonstersOf(player).Any()) return;
        var threat = Watch.MonstersOf(1 - player).Where(card => card.IsFaceUp).Select(Duel.Values.Attack).DefaultIfEmpty().Max();
        var side = Duel.Table[player];
        if (threat <= 0 || side.Hand.Concat(side.Spells.OfType<Card>()).Concat(side.Grave).Any(card => EmptyFieldHelps().IsMatch(TextOf(card)))) return;
        foreach (var entry in (ListedCard[])[.. offered.Summons, .. offered.MonsterSets])
        {
            var card = Duel.Table.At(entry.Place.Controller, entry.Place.Location, entry.Place.Sequence);
            if (card is null || card.Effects.Exists(IsUsedFromHand) || IsWinningPart(card)) continue;
            Note(player, $"{NameOf(card)} {card.Printed.Attack}/{card.Printed.Defense} before {threat}, with {side.LifePoints} life points");
            return;
        }
    }

    private static bool IsUsedFromHand(Effect effect) => (effect.Range & CardLocation.Hand) != 0 && effect.Kind is EffectKind.Quick or EffectKind.Trigger;

    private static bool IsWinningPart(Card card) =>
        NamedCard.Get(TheListeningFace)?.Description.Contains($"\"{NameOf(card)}\"", StringComparison.Ordinal) == true;

    [GeneratedRegex("control no (other )?(monster|card)|control none|no monsters on", RegexOptions.IgnoreCase)]
    private static partial Regex EmptyFieldHelps();
}
