using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.JapelingExecutor.CardId;

namespace Auton.Game.AI.Decks;

// State, hooks and the routines that all conditions share.
public sealed partial class JapelingExecutor
{
    private const int JapelingSet = 0x8D;

    /// <summary>The value of monsters that are too good to be link material.</summary>
    private const int Boss = 5;

    private readonly List<int> negatedColumns = [];
    private ClientCard? lockedCard;
    private bool summoned;
    private bool summonedFireEater;
    private bool wyvernHasFourMaterials;
    private bool usedVan;
    private bool usedUnderstudy;
    private bool isWaspUseful;
    private bool usedWasp;

    /// <summary>True once the Onion has used its effect, which works once a duel, so this is never reset.</summary>
    private bool usedOnion;

    protected override DeckCounts DeckCountTable { get; } = new(
        (3, [JapelingFootlights]),
        (2, [JapelingUnderstudy, WillOTheDitch]),
        (1, [JapelingFireEater, JapelingEncore, JapelingChangeOfProgramme, BringYourOwnFireworks]));

    private bool CanBoost => Bot.HasInHand(JapelingUnderstudy) && !usedUnderstudy;

    public override bool OnSelectHand() => true;

    public override void OnChaining(int player, ClientCard card)
    {
        if (card == null) return;
        if (player == 1 && card.IsCode(_CardId.AFingerOnTheLips)) SpellZones.RecordEnemyColumn(Duel, card, negatedColumns);
        base.OnChaining(player, card);
    }

    public override void OnChainEnd()
    {
        currentNegatingIdList.Clear();
        base.OnChainEnd();
    }

    public override void OnNewTurn()
    {
        lockedCard = null;
        summoned = summonedFireEater = wyvernHasFourMaterials = usedVan = false;
        usedUnderstudy = isWaspUseful = usedWasp = false;
        negatedColumns.Clear();
        base.OnNewTurn();
    }

    protected override bool DefaultSetForCard53765052() => base.DefaultSetForCard53765052() && Place();

    public override ClientCard? OnSelectAttacker(IList<ClientCard> attackers, IList<ClientCard> defenders) =>
        attackers.FirstOrDefault(card => card.IsCode(CrookNeck, GargantarEggStillWarm));

    public override BattlePhaseAction? OnSelectAttackTarget(ClientCard attacker, IList<ClientCard> defenders)
    {
        var weakest = defenders.Reverse().Where(card => card.IsAttack() && !card.IsMonsterDangerous()).MinBy(card => card.Attack);
        var target = attacker.Attack - weakest?.Attack >= Enemy.LifePoints ? weakest : defenders.FirstOrDefault(defender => ShouldAttack(attacker, defender));
        return target != null || attacker.CanDirectAttack ? AI.Attack(attacker, target) : null;
    }

    protected override bool ShouldAttack(ClientCard attacker, ClientCard defender)
    {
        (attacker.RealPower, defender.RealPower) = (attacker.Attack, defender.GetDefensePower());
        var winsByEffect = attacker.IsCode(CrookNeck) || (attacker.IsCode(GargantarEggStillWarm) && !defender.HasType(CardType.Token))
            || (attacker.IsCode(KestrelAboveTheWeather, CriticInTheFrontRow) && defender.RealPower < attacker.RealPower);
        return (winsByEffect && !defender.IsMonsterHasPreventActivationEffectInBattle() && !attacker.IsDisabled()) || base.ShouldAttack(attacker, defender);
    }

    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        if (!defender.IsMonsterHasPreventActivationEffectInBattle() && IsJapeling(attacker) && CanBoost && !CheckWhetherNegated(JapelingUnderstudy))
            attacker.RealPower += attacker.Attack;
        return base.OnPreBattleBetween(attacker, defender);
    }

    public static int getLinkMarker(int code) => code switch
    {
        BadDreamOfThatch or MotherOfMolehills or PianoTunersVan or UsherWithALongHook => 2,
        BadDreamOfHooves => 3,
        CrookNeck or FourRoadsWyvern => 4,
        DragonInThePromptBox or BearWhoWillNotLeaveTheStage or KestrelAboveTheWeather or CriticInTheFrontRow or OldManOfTheMoss => Boss,
        _ => 1,
    };

    public static bool IsJapeling(ClientCard card) => card.HasSetcode(JapelingSet);

    /// <summary>The cards to pay costs with, the easiest to spare first.</summary>
    public static int[] Useless_List() =>
    [
        OnionThatCameUpAgain, LetSleepingThingsLie, JapelingEncore, JapelingFireEater, WellOfForgetting, RookWithAFollowing, JapelingUnderstudy,
        AskTheWayToTheFair, CrowsErrand, HighWindOnWashingDay, ARowOfScarecrows, JapelingChangeOfProgramme, JapelingHeckler, JapelingBarker,
        GargantarEggStillWarm, MothAtTheWindow, WillOTheDitch, WrenBehindTheChimney, JapelingFootlights, BringYourOwnFireworks, IronFordVerdict, TheQuietBell,
    ];

    public int SelectSTPlace(ClientCard? card, bool avoidAFingerOnTheLips) => SpellZones.Choose(Duel, card ?? Card, avoidAFingerOnTheLips,
        negatedColumns);

    /// <summary>Pre-loads a zone for the current card. Always returns true.</summary>
    private bool Place(bool avoidNegation = true)
    {
        AI.SelectPlace(SelectSTPlace(Card, avoidNegation));
        return true;
    }

    /// <summary>True if the current spell or trap would not be negated.</summary>
    public bool spell_trap_activate()
    {
        if (Card.Location is not (CardLocation.Hand or CardLocation.SpellZone)) return true;
        var canAnswer = Bot.HasInHandOrHasInMonstersZone(WillOTheDitch);
        return !IsNegated && (canAnswer || !Enemy.HasInMonstersZone(OldManOfTheMoss, notDisabled: true))
            && Negation.LetsThrough(Duel, Card, canAnswer);
    }

    public bool CheckWhetherNegated(int code) => CheckCard24224830(code);

    public bool IsAllEnemyBetter()
    {
        var attacks = Bot.GetMonsters().Where(card => card.Data != null).Select(BoostedAttack);
        return Util.IsAllEnemyBetterThanValue(attacks.Append(-1).Max(), true);
    }

    private int BoostedAttack(ClientCard card) => IsJapeling(card) && CanBoost ? 2 * card.Attack : card.Attack;

    /// <summary>Turns monsters to defense if all enemy monsters are stronger, except those that have a way to attack.</summary>
    private bool MonsterRepos()
    {
        if (Card.IsCode(GargantarEggStillWarm)) return !Card.IsAttack();
        if (IsJapeling(Card) && Card.IsAttack() && CanBoost && Duel.Phase == DuelPhase.Main1) return false;
        if (Card.IsFaceup() && Card.IsDefense() && Card.Attack == 0) return false;
        if (Card.IsCode(JapelingFireEater) && Enemy.LifePoints <= (Bot.HasInSpellZone(JapelingFootlights, true) ? 1000 : 800)) return !Card.IsAttack();
        return IsAllEnemyBetter() ? Card.IsAttack() : Card.IsDefense() && Card.Attack >= Card.Defense;
    }
}
