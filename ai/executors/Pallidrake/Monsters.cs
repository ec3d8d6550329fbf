using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

// The spells and the monsters of the main deck.
public sealed partial class PallidrakeExecutor
{
    private static readonly int[] RevivalTargets = [CardId.PallidrakeGlacier, CardId.PallidrakeMidwinter, CardId.PallidrakeReflection,
        CardId.PallidrakeMatronOfTheCairns, CardId.PallidrakeSentinel, CardId.Frostmane, CardId.PallidrakeMist];

    private static readonly int[] ThawTargets = [CardId.PallidrakeSentinel, CardId.PallidrakeGlacier, CardId.PallidrakeReflection, CardId.Frostmane,
        CardId.PallidrakeMist, CardId.PallidrakeMatronOfTheCairns, CardId.PearlcairnEgg, CardId.PearlcairnPebbleThatTicks];

    private static readonly int[] Eggs = [CardId.PearlcairnPebbleThatTicks, CardId.PearlcairnEgg];

    private static readonly int[] Tuners = [CardId.PearlcairnEggCounter, .. Eggs];

    /// <summary>Always activates: the Barrow sends a dragon to the graveyard, then an egg.</summary>
    private bool BarrowOfTheLongDragonsEffect()
    {
        AI.SelectCard(CardId.PallidrakeMist, CardId.Frostmane, CardId.PearlcairnEgg, CardId.PearlcairnPebbleThatTicks);
        if (Bot.HasInHand(CardId.Frostmane)) AI.SelectNextCard(CardId.PearlcairnEgg, CardId.PallidrakeMist, CardId.PearlcairnPebbleThatTicks);
        else AI.SelectNextCard(CardId.PearlcairnPebbleThatTicks);
        return true;
    }

    /// <summary>Always activates: the Whistle discards a card that works from the graveyard.</summary>
    private bool WhistleAcrossTheTarnEffect() =>
        ChooseIds(CardId.PearlcairnEgg, CardId.PallidrakeMist, CardId.PearlcairnPebbleThatTicks, CardId.CrowsErrand, CardId.ShyListener,
        CardId.TooBigForTheBarn, CardId.PearlcairnEggCounter);

    /// <summary>Always activates: discards the pebble, or an egg if a Frostmane is to stay in the hand.</summary>
    private bool SoldTheTuningForkEffect() =>
        ChooseIds(Bot.HasInHand(CardId.Frostmane) && !Bot.HasInHand(CardId.TooBigForTheBarn) ? CardId.PearlcairnEgg : CardId.PearlcairnPebbleThatTicks);

    /// <summary>Discards a spare dragon, but never one of the only pair of Frostmane and Reflection.</summary>
    private bool TooBigForTheBarnEffect()
    {
        if (Bot.HasInHand(CardId.PallidrakeMist)) return ChooseIds(CardId.PallidrakeMist);
        if (HasTwoInHand(CardId.Frostmane)) return ChooseIds(CardId.Frostmane);
        if (HasTwoInHand(CardId.PallidrakeReflection)) return ChooseIds(CardId.PallidrakeReflection);
        if (Bot.HasInHand(CardId.Frostmane) && Bot.HasInHand(CardId.PallidrakeReflection)) return false;
        return ChooseIds(CardId.Frostmane, CardId.PallidrakeReflection);
    }

    /// <summary>Revives a dragon from the graveyard. In the bot's own turn it needs a main phase or later, and no chain.</summary>
    private bool RevivalEffect()
    {
        if (IsOwnTurn && (Duel.CurrentChain.Count > 0 || Duel.Phase is DuelPhase.Draw or DuelPhase.Standby)) return false;
        if (!Bot.HasInGraveyard(RevivalTargets)) return false;
        var needsMist = Enemy.SpellZone.GetFloodgate() != null && Bot.HasInGraveyard(CardId.PallidrakeMist);
        return needsMist ? ChooseIds(CardId.PallidrakeMist) : ChooseIds(RevivalTargets);
    }

    /// <summary>Activates the Thaw if the life points allow it and the present attackers would not win.</summary>
    private bool EveryoneBackForTheThawEffect()
    {
        if (Bot.HasInMonstersZone(CardId.PallidrakeSentinel, true)) return false;
        var count = Math.Max(Bot.GetGraveyardMonsters().Count, 5 - MainZoneCount);
        if (count < 2 || Bot.LifePoints < count * 1000) return false;
        var attack = CardQueries.TotalAttack(Bot.GetMonsters().Where(card => !card.IsDefense()));
        if (Duel.Turn != 1 && Enemy.LifePoints < attack - Enemy.GetMonsters().Sum(card => card.GetDefensePower())) return false;
        usedThaw = true;
        return ChooseIds(ThawTargets);
    }

    /// <summary>Always summons the Reflection.</summary>
    private bool PallidrakeReflectionSpSummon() => true;

    /// <summary>Destroys a monster that the Reflection cannot beat; any other only if it can become material afterwards.</summary>
    private bool PallidrakeReflectionEffect()
    {
        var target = Util.GetProblematicEnemyMonster(Card.GetDefensePower());
        if (target == null && !HasPartnerForReflection()) return false;
        AI.SelectCard(target ?? Util.GetBestEnemyMonster(false, true));
        usedReflections.Add(Card);
        return true;
    }

    private bool HasPartnerForReflection() => Util.GetBotAvailZonesFromExtraDeck(Card) != 0
        && (Bot.HasInMonstersZone([.. Tuners, CardId.Frostmane, CardId.PallidrakeMist])
            || Bot.GetCountCardInZone(Bot.MonsterZone, CardId.PallidrakeReflection) > 1);

    /// <summary>Summons the Egg-Counter first if the hand has no egg.</summary>
    private bool PearlcairnEggCounterSummon() => !Bot.HasInHand(Eggs);

    /// <summary>Always searches when summoned.</summary>
    private bool PearlcairnEggCounterEffect() =>
        Card.Location != CardLocation.Hand && ChooseIds(CardId.PearlcairnEgg, CardId.ShyListener, CardId.PearlcairnPebbleThatTicks);

    /// <summary>Discards the Egg-Counter to turn an egg into a dragon, unless a dragon is on the field already.</summary>
    private bool PearlcairnEggCounterEffectInHand()
    {
        if (Card.Location != CardLocation.Hand || !Bot.HasInMonstersZone(Eggs) || Bot.HasInMonstersZone(BigDragons)) return false;
        AI.SelectCard(Eggs);
        AI.SelectNextCard(DragonToSummon);
        return true;
    }

    /// <summary>Always summons a dragon; takes one back to the hand only to pay for a draw or to complete the pair.</summary>
    private bool PearlcairnEggEffect()
    {
        if (ActivateDescription != AIUtil.GetStringId(CardId.PearlcairnEgg, 0)) return ChooseIds(DragonToSummon);
        var hasFrostmane = Bot.HasInHand(CardId.Frostmane);
        var hasReflection = Bot.HasInHand(CardId.PallidrakeReflection);
        if (Bot.HasInHand(CardId.TooBigForTheBarn) && !hasFrostmane && !hasReflection) return ChooseIds(CardId.Frostmane);
        if (summonedReflection || hasFrostmane == hasReflection) return false;
        var missing = hasFrostmane ? CardId.PallidrakeReflection : CardId.Frostmane;
        return Bot.HasInGraveyard(missing) && ChooseIds(missing);
    }

    /// <summary>Always banishes a spell or trap. Makes way for a spare Frostmane to feed the Matron, to attack again, or when targeted.</summary>
    private bool PallidrakeMistEffect()
    {
        if (ActivateDescription == -1)
        {
            AI.SelectCard(Util.GetBestEnemySpell());
            return true;
        }
        if (!HasSpareFrostmane()) return false;
        if (IsEnemyTurn && Duel.Phase == DuelPhase.End)
            return Bot.HasInMonstersZone(CardId.PallidrakeMatronOfTheCairns, true) && !Bot.HasInGraveyard([CardId.PallidrakeMist, CardId.Frostmane]);
        return IsOwnTurn && Duel.Phase == DuelPhase.BattleStart ? Card.Attacked : Util.IsChainTarget(Card);
    }

    /// <summary>Summons a tuner if a partner is on the field.</summary>
    private bool TunerSummon() => Bot.HasInMonstersZone([.. Tuners, .. BigDragons]);

    /// <summary>Summons a tuner without a partner if the Egg-Counter in the hand can use it.</summary>
    private bool TunerSummonForEggCounter() => Bot.HasInHand(CardId.PearlcairnEggCounter);

    /// <summary>Flips face-down monsters, hides from a stronger board, and otherwise lets the dragons attack and the tuners defend.</summary>
    private bool MonsterRepos()
    {
        var isOutclassed = Util.IsAllEnemyBetter(true);
        if (Card.IsFacedown()) return true;
        if (Card.IsAttack()) return isOutclassed || Card.IsCode(Tuners);
        return (!isOutclassed && Card.Attack >= Card.Defense) || Card.IsCode(CardId.PallidrakeSentinel, CardId.PallidrakeMatronOfTheCairns);
    }

    /// <summary>Sets traps and the quick revival, and keeps a zone free.</summary>
    private bool SpellSet() => (Card.IsTrap() || Card.IsCode(CardId.CrackInTheTarnIce)) && Bot.GetSpellCountWithoutField() < 4;
}
