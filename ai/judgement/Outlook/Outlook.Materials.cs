using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

// What a summon costs in monsters of the field, and what two of them make together.
internal sealed partial class Outlook
{
    private const float EquipSpellValue = 400;
    private const int ClearlyStronger = 500;

    /// <summary>What it is worth to be rid of a monster that hurts its player: more than the strongest monster is.</summary>
    private const int Relief = 2500;

    /// <summary>How many own monsters a summon takes, as a rule.</summary>
    public static int EstimateMaterials(ClientCard card) =>
        !card.IsExtraCard() && card.Data?.IsExtraCard() != true ? 0
        : card.Is(CardType.Link) ? Math.Max(1, card.LinkCount >= 1 ? card.LinkCount : card.Data?.Level ?? 2)
        : card.Is(CardType.Xyz | CardType.Synchro | CardType.Fusion) ? 2 : 0;

    /// <summary>How many own monsters a normal summon takes.</summary>
    public int TributesFor(ClientCard card) =>
        Texts.Of(card.Data).AttackWhenSummoned > 0
            || Bot.GetSpells().Exists(spell => spell.IsAtWork() && Texts.Of(spell.Data).FreeLevel == card.KnownLevel()) ? 0 : TributesToSet(card);

    /// <summary>How many own monsters it takes to set one. What frees a summon of them does not free that.</summary>
    public static int TributesToSet(ClientCard card) => card.KnownLevel() switch { <= 4 => 0, <= 6 => 1, _ => 2 };

    /// <summary>How many own monsters the summon takes.</summary>
    public int CostOf(Move summon) => summon.Kind == MoveKind.Summon ? TributesFor(summon.Card)
        : Math.Max(EstimateMaterials(summon.Card), summon.Text.ArrivesByTribute ? 1 : 0);

    /// <summary>
    /// True if the summon takes a monster that is stronger, and clearly so where the new one comes from the extra deck. One monster for another that does
    /// nothing special has to be a gain.
    /// </summary>
    public bool TakesStronger(Move summon)
    {
        var (card, cost, materials) = (summon.Card, CostOf(summon), EstimateMaterials(summon.Card));
        return cost > 0 && CostsStronger(card, cost, by: materials > 1 || (materials == 1 && card.Data?.GainsLifeAtMost == false) ? ClearlyStronger : 0);
    }

    /// <summary>
    /// Even the cheapest of the bot's monsters that would pay for the card include one that is stronger by this much. Those that hurt their player do not
    /// count, and what they cost him each turn makes the card worth as much more.
    /// </summary>
    private bool CostsStronger(ClientCard card, int materials, int by)
    {
        var (fallen, power) = (Texts.Of(card.Data), Math.Max(card.Atk(), card.Def()));
        if (fallen.AttackForFallen > 0)
            power = fallen.AttackForFallen * (materials + Bot.Graveyard.Count(own => Texts.IsOf(own.Data, fallen.SetOfFallen)));
        else if (card.Data.HasVariableAtk()) return false;
        var burdens = BurdensFor(card);
        var others = MaterialFor(card).Except(burdens).Select(own => own.Attack).Order().Take(materials - burdens.Count);
        return others.LastOrDefault() >= power + by + burdens.Sum(own => Texts.Of(own.Data).Upkeep);
    }

    /// <summary>True if the cheapest monsters that would pay for the card include another copy of it.</summary>
    public bool IsMadeOfItself(ClientCard card, int materials) =>
        IsFaceUp(card) && MaterialFor(card).OrderBy(OwnCardValue).Take(materials).Any(own => own.IsCode(card.Id));

    /// <summary>A face-up monster that makes a stronger one of the extra deck together with this card, or null.</summary>
    public ClientCard? PartnerFor(ClientCard card) => Bot.GetMonsters().Find(own => own.IsFaceup() && Bot.ExtraDeck.DistinctBy(made => made.Id).Any(made =>
        Make(card, own, made) && made.Atk() > Math.Max(own.Attack, card.Atk()) && made.Atk() >= BoardEvaluator.BestEnemyReach(Enemy)
        && SpSummonScore(made).Score > 0));

    /// <summary>Together with a face-up monster, the card makes one of the extra deck that hurts the opponent through his walls, or removes them.</summary>
    public bool GetsThroughWalls(ClientCard card) => Bot.GetMonsters().Exists(own => own.IsFaceup()
        && Bot.ExtraDeck.Exists(made => OpensWalls(made) && Make(card, own, made)));

    private bool OpensWalls(ClientCard card) => Texts.Of(card.Data) is { Pierces: true } or { RemovesEachTurn: true };

    /// <summary>True if the hand has a ritual monster, and beside it enough that is weaker.</summary>
    /// <param name="without">One that is not there any more.</param>
    public bool HasRitual(ClientCard spell, ClientCard? without = null)
    {
        var hand = Bot.Hand.FindAll(card => card != spell && card.Is(CardType.Monster));
        var isStuck = Bot.GetMonsterCount() == 0 && Duel.MainPhase.SummonableCards.Count == 0;
        return hand.Exists(ritual => ritual.Is(CardType.Ritual) && !IsFaceUp(ritual) && LevelsFor(ritual) >= ritual.KnownLevel());

        // An equal one is a loss only on the field, and a stronger one of the hand is none while nobody can come to an empty field.
        int LevelsFor(ClientCard ritual) => hand.Where(card => card != ritual && (isStuck || card.Atk() <= ritual.Atk()))
            .Concat(Bot.GetMonsters().Where(card => card != without && AttackOfTurn(card) < ritual.Atk())).Sum(card => card.KnownLevel());
    }

    /// <summary>True if a summon that the last main phase offered, or a ritual, would bring a stronger monster, and could not do without this one.</summary>
    public bool IsAwaited(ClientCard own)
    {
        return Duel.MainPhase.SpecialSummonableCards.Exists(card => Needs(card, new(MoveKind.SpecialSummon, card)) && SpSummonScore(card).Score > 0)
            || Duel.MainPhase.SummonableCards.Exists(card => Needs(card, new(MoveKind.Summon, card)) && SummonScore(card).Score > 0)
            || Bot.Hand.Concat(Duel.CurrentChain.Where(card => card.IsOurs()))
                .Any(card => Texts.Of(card.Data).IsRitualSpell && HasRitual(card) && !HasRitual(card, without: own));

        bool Needs(ClientCard card, Move summon)
        {
            var (cost, others) = (CostOf(summon), MaterialFor(card));
            return cost > 0 && card.Atk() > own.Attack && others.Remove(own)
                && (card.Is(CardType.Synchro) ? !others.Exists(one => others.Exists(other => Make(one, other, card))) : others.Count == cost - 1);
        }
    }

    public float OwnCardValue(ClientCard card)
    {
        var value = 1000 * Rules.PriorityOf(card.Id);
        if (card.Is(CardType.Monster))
        {
            value += Math.Max(card.Atk(), card.Def()) / 2f - (card.Is(CardType.Token) ? 400 : 0);
            if (card.InMonsterZone()) value += 500 * BoardEvaluator.ThreatOf(card) + 200 + EquipmentOf(card) - (IsBurden(card) ? Relief : 0);
        }
        else value += card.InSpellZone() && card.IsFaceup() && card.Is(CardType.Continuous | CardType.Field) ? 500 : 300;
        return value - card.Location switch { CardLocation.Deck => 150, CardLocation.Grave or CardLocation.Removed => 500, _ => 0 };
    }

    /// <summary>True if a monster of the field is clearly stronger than the one that would be made from it.</summary>
    public static bool IsClearlyStronger(ClientCard own, ClientCard made) =>
        !made.Data.HasVariableAtk() && own.Attack >= Math.Max(made.Atk(), made.Def()) + ClearlyStronger;

    /// <summary>The monsters of the field that could pay for the card.</summary>
    public List<ClientCard> MaterialFor(ClientCard card)
    {
        if (card.Location != CardLocation.Extra) return Bot.GetMonsters();
        var payers = Bot.GetMonsters().FindAll(own =>
            own.IsFaceup() && (!card.Is(CardType.Xyz) || own.Level == card.KnownLevel()) && Texts.MayBecome(own.Data, card.Data));
        return card.Is(CardType.Synchro) && payers.FindAll(own => payers.Exists(other => Make(own, other, card))) is { Count: > 0 } pair ? pair : payers;
    }

    /// <summary>The weakest monsters that could pay for the card, as many as it takes.</summary>
    public List<ClientCard> PayersFor(ClientCard card, int count) => [.. MaterialFor(card).OrderBy(own => own.Attack).Take(count)];

    /// <summary>The monsters that hurt their player for as long as they stay, and could pay for the card.</summary>
    private List<ClientCard> BurdensFor(ClientCard card) => MaterialFor(card).FindAll(IsBurden);

    /// <summary>The monster hurts its player for as long as it stays.</summary>
    public bool IsBurden(ClientCard own) => own.InMonsterZone() && own.IsAtWork() && Texts.Of(own.Data).Upkeep > 0;

    /// <summary>
    /// What is lost with the equip spells of the monsters that would pay for the card, when there are not enough others. Who arms itself takes them up again.
    /// </summary>
    private float LostEquipment(ClientCard card, int materials) =>
        Texts.Of(card.Data).GainFromArms > 0 ? 0 : MaterialFor(card).Select(EquipmentOf).Order().Take(materials).Sum();

    private static float EquipmentOf(ClientCard own) => EquipSpellValue * own.EquipCards.Count(equip => equip.IsOurs());

    private bool Make(ClientCard card, ClientCard other, ClientCard made)
    {
        var (level, levelOfOther, sought) = (card.KnownLevel(), other.Level, made.KnownLevel());
        var fits = made.Is(CardType.Synchro) ? card.IsTuner() != other.IsTuner() && level + levelOfOther == sought
            : made.Is(CardType.Xyz) && level == sought && levelOfOther == sought;
        return fits && Texts.MayBecome(card.Data, made.Data) && Texts.MayBecome(other.Data, made.Data);
    }
}
