using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

// Monsters, setting, and the cards that draw.
public sealed partial class ChainBurnExecutor
{
    /// <summary>The trap that the coal-carrier sets.</summary>
    private static readonly int[] Card60990740_List_1 =
    [
        CardId.SplitTheBill, CardId.SitCloserToTheWall, CardId.CalcurionCounterproof, CardId.MirrorOfTheForge, CardId.BringYourOwnFireworks,
        CardId.EatingTheSeedCorn, CardId.StorageFee, CardId.TooManyAtTheTable, CardId.SmokeChildren, CardId.EverythingYouOwnIsWarm,
        CardId.EveryonePaysForTheFire, CardId.TheShortStraw, CardId.ThreeKnocks,
    ];

    /// <summary>The card that he puts on top of the deck.</summary>
    private static readonly int[] Card60990740_List_2 =
    [
        CardId.AeonwardMortaHourOfFrost, CardId.AeonwardNonaHourOfOwls, CardId.WellOfForgetting, CardId.CinderlingBellWire,
        CardId.CinderlingInTheSnuffbox, CardId.CinderlingWithAnEmptySack, CardId.CinderlingAwakeAfterAll, .. Card60990740_List_1,
    ];

    private static readonly int[] Card98645731_list =
    [
        CardId.WellOfForgetting, CardId.AeonwardMortaHourOfFrost, CardId.AeonwardNonaHourOfOwls, CardId.CinderlingAwakeAfterAll,
        CardId.SitCloserToTheWall, CardId.CalcurionCounterproof, CardId.MirrorOfTheForge, CardId.SplitTheBill, CardId.BringYourOwnFireworks,
    ];

    /// <summary>Always; it takes a draw spell or a defense from the tray.</summary>
    private bool Card98645731eff()
    {
        no_sp = true;
        return ChooseIds(Card98645731_list);
    }

    /// <summary>Morta waits for a turn with a battle phase.</summary>
    private bool Card7733560summon() => Duel.Turn != 1;

    /// <summary>Nona waits for nothing.</summary>
    private static bool Card33015627_summon()
    {
        Logger.DebugWriteLine("Nona is summoned.");
        return true;
    }

    /// <summary>Nor does her effect.</summary>
    private static bool Card33015627eff()
    {
        Logger.DebugWriteLine("Nona's effect is used.");
        return true;
    }

    /// <summary>Always; on the field the bell-wire calls the coal-carrier.</summary>
    private bool Card41386308eff()
    {
        if (Card.Location == CardLocation.MonsterZone) AI.SelectCard(CardId.CinderlingCoalCarrier);
        return true;
    }

    /// <summary>The coal-carrier is summoned only when a link summon can follow.</summary>
    private bool Card60990740summon() => !no_sp;

    /// <summary>Always; his trigger asks for a trap, then for the top of the deck.</summary>
    private bool Card60990740eff()
    {
        if (ActivateDescription != -1) return true;
        AI.SelectCard(Card60990740_List_1);
        AI.SelectNextCard(Card60990740_List_2);
        return true;
    }

    private bool Card3549275facedown() => Bot.GetMonsters().Exists(card => card.IsFacedown() && card.IsCode(CardId.CinderlingInTheSnuffbox));

    /// <summary>Set monsters are flipped at once, except the snuffbox.</summary>
    private bool MonsterRepos() => (Card.IsFacedown() && !Card.IsCode(CardId.CinderlingInTheSnuffbox)) || DefaultMonsterRepos();

    /// <summary>One set smoke is enough.</summary>
    private bool Card29843091set() => !Bot.HasInSpellZone(CardId.SmokeChildren);

    /// <summary>Every other trap and quick-play spell is set while there is room.</summary>
    private bool BrunSpellSet() =>
        (!Card.IsCode(CardId.SmokeChildren) || Card29843091set())
        && Card.HasType(CardType.Trap | CardType.QuickPlay) && Bot.GetSpellCountWithoutField() < 5;

    /// <summary>The larder waits until it is the last card in the hand and there is room to set what it draws.</summary>
    private bool Card59750328eff()
    {
        if (Bot.HasInMonstersZone(CardId.CinderlingWithAnEmptySack, faceUp: true)) return false;
        if (Bot.GetHandCount() != 1 || Bot.GetSpellCountWithoutField() > 3) return false;
        no_sp = true;
        return true;
    }

    /// <summary>The straw waits until it draws two cards.</summary>
    private bool Card67443336eff() => DefaultOnBecomeTarget() || Enemy.GetFieldCount() - Bot.GetFieldHandCount() > 1;

    /// <summary>The seed corn waits for a second copy, low life points or an empty hand.</summary>
    private bool Card37576645eff()
    {
        if (one_turn_kill_1) return UniqueFaceupSpell();
        var hasSpare = CountSet(CardId.EatingTheSeedCorn) > 1;
        if (Util.ChainContainsCard(CardId.EverythingOutOfTheLarder)) return hasSpare && DefaultOnBecomeTarget();
        return hasSpare || Bot.LifePoints <= 3000 || (Bot.GetHandCount() == 0 && IsOwnTurn && Duel.Phase != DuelPhase.Standby);
    }
}
