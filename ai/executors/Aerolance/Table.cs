using Corvane3;
using static Auton.Game.AI.Decks.AerolanceExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Keeps one pilot in changing machines, and its main monster zones empty for spells that get stronger with the graveyard.</summary>
[Deck("Aerolance", "AI_Aerolance")]
public sealed partial class AerolanceExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int AerolancePilot = 26077387;
        public const int AerolanceKindling = 63288573;
        public const int AerolanceDrizzle = 90673288;
        public const int AerolanceCrosswind = 8491308;
        [Contract] public const int AerolanceToken = 52340445;

        public const int AerolanceScramble = 63166095;
        public const int AerolanceDecoy = 52340444;
        public const int AerolanceGrapnel = 98338152;
        public const int AerolanceBackdraught = 99550630;
        public const int AerolanceChaff = 25955749;
        public const int AerolanceHangar = 24010609;
        public const int AerolanceTailwind = 97616504;
        public const int AerolanceAirfield = 50005218;

        public const int WrenBehindTheChimney = 14558127;
        public const int WillOTheDitch = 59438930;
        public const int MothAtTheWindow = 23434538;
        public const int RocketInAMilkChurn = 9742784;
        public const int ShyListener = 97268402;
        public const int KnockingAtEveryDoor = 32807846;
        public const int FiledUnderPeat = 35726888;
        public const int BorrowedLantern = 70368879;
        public const int BadPenny = 73594093;
        public const int TwoGustsAndAHat = 43898403;
        public const int TheLastWord = 41420027;
        public const int IronFordVerdict = 84749824;

        public const int WhirligigFencer = 42110604;
        public const int PowderMillDragon = 5821478;
        public const int WitchWhoTakesPartExchange = 61665245;
        public const int PianoTunersVan = 50588353;
    }

    private static readonly int[] ReusableSpells = [AerolanceScramble, AerolanceDecoy, AerolanceGrapnel];

    private bool summonedKindling;

    /// <summary>The monster that the Grapnel took this turn. It is sent away before it would return to the opponent.</summary>
    private ClientCard? grapnelTarget;

    public AerolanceExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, WillOTheDitch, DefaultCard59438930);
        AddExecutor(ExecutorType.Activate, ShyListener, DefaultCard78474168);
        AddExecutor(ExecutorType.Activate, IronFordVerdict, DefaultCard84749824);
        AddExecutor(ExecutorType.Activate, TheLastWord, DefaultCard41420027);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowEffect);

        AddExecutor(ExecutorType.Activate, KnockingAtEveryDoor);
        AddExecutor(ExecutorType.Activate, BorrowedLantern);
        AddExecutor(ExecutorType.Activate, FiledUnderPeat, FiledUnderPeatEffect);
        AddExecutor(ExecutorType.Activate, TwoGustsAndAHat, TwoGustsAndAHatEffect);
        AddExecutor(ExecutorType.Activate, AerolanceHangar, PlayAerolanceHangar);
        AddExecutor(ExecutorType.Activate, AerolanceGrapnel, AerolanceGrapnelEffectFirst);
        AddExecutor(ExecutorType.Activate, AerolanceBackdraught, AerolanceBackdraughtEffect);
        AddExecutor(ExecutorType.Activate, AerolanceChaff, AerolanceChaffEffect);
        AddExecutor(ExecutorType.Activate, AerolanceScramble, AerolanceScrambleEffectFirst);
        AddExecutor(ExecutorType.Activate, AerolanceDecoy, AerolanceDecoyEffect);
        AddExecutor(ExecutorType.Activate, AerolanceGrapnel, AerolanceGrapnelEffect);
        AddExecutor(ExecutorType.Activate, AerolanceTailwind, AerolanceTailwindEffect);
        AddExecutor(ExecutorType.Activate, AerolanceAirfield, AerolanceAirfieldEffect);
        AddExecutor(ExecutorType.Activate, AerolanceHangar, AerolanceHangarEffect);
        AddExecutor(ExecutorType.Activate, AerolanceScramble, AerolanceScrambleEffect);

        AddExecutor(ExecutorType.Summon, RocketInAMilkChurn, TunerSummon);
        AddExecutor(ExecutorType.Summon, ShyListener, TunerSummon);
        AddExecutor(ExecutorType.Summon, WillOTheDitch, TunerSummon);
        AddExecutor(ExecutorType.Summon, WrenBehindTheChimney, TunerSummon);

        AddExecutor(ExecutorType.Activate, AerolancePilot, AerolancePilotEffect);
        AddExecutor(ExecutorType.SpSummon, AerolanceKindling, AerolanceKindlingSpSummon);
        AddExecutor(ExecutorType.Activate, AerolanceKindling, AerolanceKindlingEffect);
        AddExecutor(ExecutorType.SpSummon, PianoTunersVan, PianoTunersVanSpSummon);
        AddExecutor(ExecutorType.Activate, PianoTunersVan, PianoTunersVanEffect);
        AddExecutor(ExecutorType.SpSummon, WitchWhoTakesPartExchange);
        AddExecutor(ExecutorType.Activate, WitchWhoTakesPartExchange, WitchWhoTakesPartExchangeEffect);
        AddExecutor(ExecutorType.Activate, RocketInAMilkChurn, RocketInAMilkChurnEffect);
        AddExecutor(ExecutorType.SpSummon, WhirligigFencer);
        AddExecutor(ExecutorType.SpSummon, AerolanceDrizzle, AerolanceDrizzleSpSummon);
        AddExecutor(ExecutorType.Activate, AerolanceDrizzle, AerolanceDrizzleEffect);
        AddExecutor(ExecutorType.SpSummon, AerolanceCrosswind, AerolanceCrosswindSpSummon);
        AddExecutor(ExecutorType.Activate, AerolanceCrosswind, AerolanceCrosswindEffect);
        AddExecutor(ExecutorType.SpSummon, PowderMillDragon, Util.IsTurn1OrMain2);
        AddExecutor(ExecutorType.Summon, AerolancePilot, AerolancePilotSummon);

        AddExecutor(ExecutorType.SpellSet, TheLastWord);
        AddExecutor(ExecutorType.SpellSet, IronFordVerdict);
        AddExecutor(ExecutorType.SpellSet, AerolanceGrapnel);
        AddExecutor(ExecutorType.SpellSet, AerolanceTailwind);
        AddExecutor(ExecutorType.SpellSet, TwoGustsAndAHat, IsHandFull);
        AddExecutor(ExecutorType.SpellSet, AerolanceDecoy, IsHandFull);
        AddExecutor(ExecutorType.Activate, BadPenny);
        AddExecutor(ExecutorType.Activate, AerolanceHangar, AerolanceHangarEffectInEndPhase);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
    }

    public override bool OnSelectHand() => true;

    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        if (!defender.IsMonsterHasPreventActivationEffectInBattle() && attacker.IsCode(WhirligigFencer) && !attacker.IsDisabled()) attacker.RealPower += 200;
        return base.OnPreBattleBetween(attacker, defender);
    }

    public override void OnNewTurn()
    {
        summonedKindling = false;
        grapnelTarget = null;
        base.OnNewTurn();
    }

    public override bool OnSelectYesNo(int desc)
    {
        if (desc == AIUtil.GetStringId(AerolanceChaff, 0)) return Choose(Util.GetBestEnemyMonster());
        if (desc == AIUtil.GetStringId(AerolanceBackdraught, 0)) return Choose(Util.GetBestEnemySpell());
        return desc != AIUtil.GetStringId(WitchWhoTakesPartExchange, 2);
    }

    /// <summary>The code of the card in the hand that is easiest to spare, or 0.</summary>
    private int GetCardToDiscard()
    {
        int[] spare = [BadPenny, AerolancePilot, RocketInAMilkChurn, KnockingAtEveryDoor, FiledUnderPeat];
        return Array.Find(spare, code => Bot.HasInHand(code) && !(code == AerolancePilot && Bot.HasInGraveyard(code)));
    }

    /// <summary>The code of the card in the deck that the board calls for, or 0.</summary>
    private int GetCardToSearch()
    {
        var facesMonster = Util.GetProblematicEnemyMonster() != null;
        (int Code, int Copies, bool IsWanted)[] wishes =
        [
            (AerolanceDecoy, 3, !Bot.HasInHand(AerolanceDecoy)),
            (AerolanceGrapnel, 3, facesMonster),
            (AerolanceBackdraught, 1, AreMainMonsterZonesEmpty() && facesMonster),
            (AerolanceChaff, 1, AreMainMonsterZonesEmpty() && Util.GetProblematicEnemySpell() != null),
            (AerolancePilot, 3, !Bot.HasInHandOrHasInMonstersZone(AerolancePilot)),
            (AerolanceGrapnel, 3, !Bot.HasInHandOrInSpellZone(AerolanceGrapnel)),
        ];
        return Array.Find(wishes, wish => wish.IsWanted && Bot.GetRemainingCount(wish.Code, wish.Copies) > 0).Code;
    }

    private bool HasThreeSpellsInGrave() => Bot.GetGraveyardSpells().Count >= 3;

    private bool AreMainMonsterZonesEmpty() => MainZoneCount == 0;
}
