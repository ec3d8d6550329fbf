using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

// What a summon costs in monsters of the field, and what two of them make together.
public sealed partial class SmartExecutor
{
    private const float EquipSpellValue = 400;

    private static int EstimateMaterials(ClientCard card) =>
        card.Is(CardType.Link) ? Math.Max(1, card.LinkCount >= 1 ? card.LinkCount : card.Data?.Level ?? 2)
        : card.Is(CardType.Xyz | CardType.Synchro | CardType.Fusion) ? 2
        : card.Is(CardType.Ritual) ? 1
        : 0;

    /// <summary>Even the cheapest of the bot's monsters that would pay for the card include one that is stronger by this much.</summary>
    private bool CostsStronger(ClientCard card, int materials, int by)
    {
        if (card.Data.HasVariableAtk()) return false;
        return MaterialFor(card).Select(own => own.Attack).Order().Take(materials).LastOrDefault() >= Math.Max(card.Atk(), card.Def()) + by;
    }

    private List<ClientCard> MaterialFor(ClientCard card) => card.Location != CardLocation.Extra ? Bot.GetMonsters()
        : Bot.GetMonsters().FindAll(own =>
            own.IsFaceup() && (!card.Is(CardType.Xyz) || own.Level == card.KnownLevel()) && texts.MayBecome(own.Data, card.Data));

    /// <summary>True if the cheapest monsters that would pay for the card include another copy of it.</summary>
    private bool IsMadeOfItself(ClientCard card, int materials) =>
        IsFaceUp(card) && MaterialFor(card).OrderBy(OwnCardValue).Take(materials).Any(own => own.IsCode(card.Id));

    /// <summary>True if the monsters that stand ready win the duel this turn, as far as can be seen.</summary>
    private bool WinsByAttack()
    {
        if (!CanStillAttack) return false;
        var (ready, enemies) = (Bot.GetMonsters().FindAll(own => own.CanAttack()), Enemy.GetMonsters());
        return enemies.Count == 0
            ? ready.Sum(own => own.Attack) >= Enemy.LifePoints
            : enemies.Exists(card => card.IsSeen() && card.IsAttack() && ready.Exists(own => own.Attack - card.Attack >= Enemy.LifePoints));
    }

    /// <summary>What is lost with the equip spells of the monsters that would pay for a summon, when there are not enough others.</summary>
    private float LostEquipment(int materials) =>
        EquipSpellValue * Bot.GetMonsters().Where(own => own.IsFaceup()).Select(own => own.EquipCards.Count).Order().Take(materials).Sum();

    /// <summary>A face-up monster that makes a stronger one of the extra deck together with this card, or null.</summary>
    private ClientCard? PartnerFor(ClientCard card) => Bot.GetMonsters().Find(own => own.IsFaceup() && Bot.ExtraDeck.Exists(made =>
        Make(card, own, made) && made.Atk() > Math.Max(own.Attack, card.Atk()) && made.Atk() >= BoardEvaluator.BestEnemyReach(Enemy)
        && SpSummonScore(made).Score > 0));

    private bool Make(ClientCard card, ClientCard other, ClientCard made)
    {
        var (level, levelOfOther, sought) = (card.KnownLevel(), other.Level, made.KnownLevel());
        var fits = made.Is(CardType.Synchro) ? card.IsTuner() != other.IsTuner() && level + levelOfOther == sought
            : made.Is(CardType.Xyz) && level == sought && levelOfOther == sought;
        return fits && texts.MayBecome(card.Data, made.Data) && texts.MayBecome(other.Data, made.Data);
    }

    private bool IsFaceUp(ClientCard card) => Bot.GetMonsters().Exists(own => own.IsFaceup() && own.IsCode(card.Id));
}
