using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

internal sealed class WastedMaterial : Folly
{
    private (int Player, NamedCard Monster, int Worth)? eaten;

    public override string Sentence =>
        "A ritual, fusion or tribute summon takes a monster from the field that is better than the new one, or the same (also from the hand), though a "
        + "weaker monster or a card in the graveyard would have done.";

    public override void OnCommand(in SelectIdleCmd offered, CommandAnswer answer) => eaten = null;

    public override void OnChoice(CardChoice choice)
    {
        if (choice.Hint is not (HintMsg.Release or HintMsg.FusionMaterial or HintMsg.Tribute)) return;
        foreach (var card in choice.Chosen)
        {
            if (!card.IsIn(CardLocation.MonsterZone | CardLocation.Hand) || card.Controller != choice.Player) continue;
            if (card.Printed.Attack <= (eaten?.Worth ?? 0)) continue;
            if (NamedCard.Get(card.Code) is { } monster && choice.Instead(card).Exists(other => IsCheaper(other, card)))
                eaten = (choice.Player, monster, card.Location == CardLocation.Hand ? 0 : card.Printed.Attack);
        }
    }

    public override void OnSummon(int player, NamedCard monster, bool isSpecial)
    {
        var takesMaterial = !isSpecial || (monster.Type & (CardType.Fusion | CardType.Ritual)) != 0;
        if (eaten is { } food && takesMaterial && WorthOf(monster) is > 0 and var worth && (worth < food.Worth || monster.Id == food.Monster.Id))
            Note(food.Player, $"{food.Monster.Name} {food.Worth} for {monster.Name} {worth}");
        eaten = null;
    }

    private static bool IsCheaper(Card other, Card card) => other.Location == CardLocation.Grave || other.Printed.Attack < card.Printed.Attack;
}
