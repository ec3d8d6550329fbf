using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

// Monsters, setting, and the cards that draw.
public sealed partial class ChainBurnExecutor
{
    /// <summary>The traps that the Coal-Carrier sets, the most wanted first.</summary>
    private static readonly int[] TrapsToSet =
    [
        CardId.SplitTheBill, CardId.SitCloserToTheWall, CardId.CalcurionCounterproof, CardId.MirrorOfTheForge, CardId.BringYourOwnFireworks,
        CardId.EatingTheSeedCorn, CardId.StorageFee, CardId.TooManyAtTheTable, CardId.SmokeChildren, CardId.EverythingYouOwnIsWarm,
        CardId.EveryonePaysForTheFire, CardId.TheShortStraw, CardId.ThreeKnocks,
    ];

    /// <summary>The cards that the Coal-Carrier puts on top of the deck, the most wanted first.</summary>
    private static readonly int[] CardsForDeckTop =
    [
        CardId.AeonwardMortaHourOfFrost, CardId.AeonwardNonaHourOfOwls, CardId.WellOfForgetting, CardId.CinderlingBellWire,
        CardId.CinderlingInTheSnuffbox, CardId.CinderlingWithAnEmptySack, CardId.CinderlingAwakeAfterAll, .. TrapsToSet,
    ];

    private static readonly int[] CardsFromTray =
    [
        CardId.WellOfForgetting, CardId.AeonwardMortaHourOfFrost, CardId.AeonwardNonaHourOfOwls, CardId.CinderlingAwakeAfterAll,
        CardId.SitCloserToTheWall, CardId.CalcurionCounterproof, CardId.MirrorOfTheForge, CardId.SplitTheBill, CardId.BringYourOwnFireworks,
    ];

    /// <summary>Activates the Pedlar's Tray; takes a card that draws or defends.</summary>
    private bool ThePedlarsTrayEffect()
    {
        cannotSpecialSummon = true;
        return ChooseIds(CardsFromTray);
    }

    /// <summary>Summons Morta, except on turn 1, which has no battle phase.</summary>
    private bool AeonwardMortaHourOfFrostSummon() => Duel.Turn != 1;

    /// <summary>Always summons Nona.</summary>
    private static bool AeonwardNonaHourOfOwlsSummon()
    {
        Logger.DebugWriteLine("Nona is summoned.");
        return true;
    }

    /// <summary>Always activates Nona's effect.</summary>
    private static bool AeonwardNonaHourOfOwlsEffect()
    {
        Logger.DebugWriteLine("Nona's effect is used.");
        return true;
    }

    /// <summary>Activates the Bell-Wire; on the field it searches for the Coal-Carrier.</summary>
    private bool CinderlingBellWireEffect()
    {
        if (Card.Location == CardLocation.MonsterZone) AI.SelectCard(CardId.CinderlingCoalCarrier);
        return true;
    }

    /// <summary>Summons the Coal-Carrier, unless special summons are forbidden this turn, so that a link summon can follow.</summary>
    private bool CinderlingCoalCarrierSummon() => !cannotSpecialSummon;

    /// <summary>Activates the Coal-Carrier; when triggered, he sets a trap and puts a card on top of the deck.</summary>
    private bool CinderlingCoalCarrierEffect()
    {
        if (ActivateDescription != -1) return true;
        AI.SelectCard(TrapsToSet);
        AI.SelectNextCard(CardsForDeckTop);
        return true;
    }

    private bool HasSetSnuffbox() => Bot.GetMonsters().Exists(card => card.IsFacedown() && card.IsCode(CardId.CinderlingInTheSnuffbox));

    /// <summary>Flips every face-down monster except the Snuffbox. Others follow the standard rule.</summary>
    private bool MonsterRepos() => (Card.IsFacedown() && !Card.IsCode(CardId.CinderlingInTheSnuffbox)) || DefaultMonsterRepos();

    /// <summary>Sets Smoke Children if no copy is set yet.</summary>
    private bool SmokeChildrenSet() => !Bot.HasInSpellZone(CardId.SmokeChildren);

    /// <summary>Sets other traps and quick-play spells while a zone is free.</summary>
    private bool BurnSpellSet() =>
        (!Card.IsCode(CardId.SmokeChildren) || SmokeChildrenSet())
        && Card.HasType(CardType.Trap | CardType.QuickPlay) && Bot.GetSpellCountWithoutField() < 5;

    /// <summary>Activates the Larder when it is the last card in the hand and there are zones to set the cards that it draws.</summary>
    private bool EverythingOutOfTheLarderEffect()
    {
        if (Bot.HasInMonstersZone(CardId.CinderlingWithAnEmptySack, faceUp: true)) return false;
        if (Bot.GetHandCount() != 1 || Bot.GetSpellCountWithoutField() > 3) return false;
        cannotSpecialSummon = true;
        return true;
    }

    /// <summary>Activates the Short Straw when it draws at least two cards, or would be lost.</summary>
    private bool TheShortStrawEffect() => DefaultOnBecomeTarget() || Enemy.GetFieldCount() - Bot.GetFieldHandCount() > 1;

    /// <summary>Activates Eating the Seed Corn if a second copy is set, if life points are low, or if the hand is empty.</summary>
    private bool EatingTheSeedCornEffect()
    {
        if (canWinInOneChain) return UniqueFaceupSpell();
        var hasSpare = CountSet(CardId.EatingTheSeedCorn) > 1;
        if (Util.ChainContainsCard(CardId.EverythingOutOfTheLarder)) return hasSpare && DefaultOnBecomeTarget();
        return hasSpare || Bot.LifePoints <= 3000 || (Bot.GetHandCount() == 0 && IsOwnTurn && Duel.Phase != DuelPhase.Standby);
    }
}
