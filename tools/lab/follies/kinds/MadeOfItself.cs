using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

internal sealed partial class MadeOfItself : Folly
{
    private const int Spent = (int)(MoveReason.Material | MoveReason.Release);

    private readonly HashSet<int> spent = [];

    public override string Sentence =>
        "A face-up monster of the field is spent to summon another of its name. Not counted: Xyz monsters, which come with new material, and cards that speak "
        + "of their own coming or going.";

    public override void OnCommand(in SelectIdleCmd offered, CommandAnswer answer) => spent.Clear();

    /// <summary>What paid for an earlier effect was not spent for this one.</summary>
    public override void OnChained(ChainedEffect effect)
    {
        if (effect.Link == 1) spent.Clear();
    }

    public override void OnMove(in Move move)
    {
        if ((move.Reason & Spent) != 0 && move.From.Location == CardLocation.MonsterZone && !move.From.IsFaceDown) spent.Add(move.Code);
    }

    public override void OnSummon(int player, NamedCard monster, bool isSpecial)
    {
        if (spent.Contains(monster.Id) && !monster.HasType(CardType.Xyz | CardType.Token) && !Comes().IsMatch(monster.Description)) Note(player, monster.Name);
        spent.Clear();
    }

    [GeneratedRegex("[Tt]his card (is|was) [^.:]*(Summoned|sent|Tributed)")]
    private static partial Regex Comes();
}
