using ArcanSharp.KelWrapper.Enums;
using Corvane3;

namespace Auton.Game.AI.Decks;

/// <summary>Collects the Apex and a ritual spell, then gives the opponent a weak defender for it to attack.</summary>
[Deck("PallidrakeApex", "AI_PallidrakeApex")]
public sealed class PallidrakeApexExecutor : DefaultExecutor
{
    public static class CardId
    {
        [Contract] public const int CrookNeck = 31833038;
        [Contract] public const int BadDreamOfWings = 65330383;
        public const int PallidrakeApex = 55410871;
        public const int PallidrakeReflection = 38517737;
        public const int WyrlmoteSecondFlake = 53303460;
        public const int WyrlmoteFirstFlake = 80701178;
        public const int Frostmane = 89631139;
        public const int MothAtTheWindow = 23434538;
        public const int WaspInTheJam = 94145021;
        public const int WillOTheDitch = 59438930;
        public const int WrenBehindTheChimney = 14558127;
        public const int AFingerOnTheLips = 10045474;
        public const int StruckFromTheParishBook = 24224830;
        public const int BorrowedLantern = 70368879;
        public const int LeftOnTheNeighboursStep = 31036355;
        public const int WhistleAcrossTheTarn = 48800175;
        public const int VergerWithTooManyHands = 95492061;
        public const int SnowAskedForByName = 46052429;
        public const int LastYearsSnow = 21082832;
        public const int MotherOfMolehills = 3987233;
        public const int CinderlingOnTheCandleEnd = 41999284;
        public const int SpiderInTheLedger = 98978921;
        public const int ScytheTailOfTheLongMeadow = 85289965;
        public const int EatingTheSeedCorn = 37576645;
        public const int ARowOfScarecrows = 73915051;
    }

    private static readonly int[] WhistleTargets = [CardId.PallidrakeApex, CardId.PallidrakeApex, CardId.PallidrakeReflection];
    private static readonly int[] Wyrlmotes = [CardId.WyrlmoteSecondFlake, CardId.WyrlmoteFirstFlake];
    private static readonly int[] GraveMaterials = [CardId.PallidrakeReflection, CardId.PallidrakeApex, CardId.Frostmane];
    private static readonly int[] HandTraps = [CardId.MothAtTheWindow, CardId.WaspInTheJam, CardId.WillOTheDitch, CardId.WrenBehindTheChimney];

    // The copies in hand at the last CountHand.
    private int WyrlmoteFirstFlakeCount;
    private int WyrlmoteSecondFlakeCount;
    private int SnowAskedForByNameCount;
    private int LastYearsSnowCount;
    private int PallidrakeApexCount;
    private int WhistleAcrossTheTarnCount;

    // The wyrlmotes that were used from the hand this turn.
    private bool usedFirstFlake;
    private bool usedSecondFlake;

    private readonly ScarecrowLinks links;

    public PallidrakeApexExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        links = new ScarecrowLinks(ai, duel, Util);

        AddExecutor(ExecutorType.Activate, CardId.WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, CardId.MothAtTheWindow, MothAtTheWindowEffect);
        AddExecutor(ExecutorType.Activate, CardId.AFingerOnTheLips, DefaultCard10045474);
        AddExecutor(ExecutorType.Activate, CardId.StruckFromTheParishBook, StruckFromTheParishBookEffect);

        AddExecutor(ExecutorType.Activate, CardId.BorrowedLantern);
        AddExecutor(ExecutorType.Activate, CardId.PallidrakeReflection, PallidrakeReflectionEffect);
        AddExecutor(ExecutorType.Activate, CardId.LeftOnTheNeighboursStep, LeftOnTheNeighboursStepEffect);
        AddExecutor(ExecutorType.Activate, CardId.WhistleAcrossTheTarn, WhistleAcrossTheTarnEffect);
        AddExecutor(ExecutorType.Summon, CardId.VergerWithTooManyHands);
        AddExecutor(ExecutorType.Activate, CardId.VergerWithTooManyHands, VergerWithTooManyHandsEffect);
        AddExecutor(ExecutorType.Activate, WyrlmoteEffect);
        AddExecutor(ExecutorType.Activate, CardId.SnowAskedForByName);
        AddExecutor(ExecutorType.Activate, CardId.LastYearsSnow, LastYearsSnowEffect);

        AddExecutor(ExecutorType.SpSummon, CardId.MotherOfMolehills, MotherOfMolehillsSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.MotherOfMolehills, MotherOfMolehillsEffect);
        AddExecutor(ExecutorType.Activate, CardId.CinderlingOnTheCandleEnd, CinderlingOnTheCandleEndEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.CinderlingOnTheCandleEnd, CinderlingOnTheCandleEndSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.SpiderInTheLedger);
        AddExecutor(ExecutorType.SpSummon, CardId.ScytheTailOfTheLongMeadow, ScytheTailOfTheLongMeadowSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.ScytheTailOfTheLongMeadow, ScytheTailOfTheLongMeadowEffect);

        AddExecutor(ExecutorType.Activate, CardId.WhistleAcrossTheTarn, WhistleAcrossTheTarnEffectLater);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.Activate, CardId.EatingTheSeedCorn, EatingTheSeedCornEffect);
        AddExecutor(ExecutorType.Activate, CardId.ARowOfScarecrows, ARowOfScarecrowsEffect);
    }

    private bool IsApexInDeck => Bot.GetRemainingCount(CardId.PallidrakeApex, 3) > 0;

    private int RitualSpellCount => SnowAskedForByNameCount + LastYearsSnowCount;

    public override bool OnSelectHand() => false;

    public override void OnNewTurn()
    {
        usedFirstFlake = usedSecondFlake = false;
        base.OnNewTurn();
    }

    public override ClientCard? OnSelectAttacker(IList<ClientCard> attackers, IList<ClientCard> defenders)
    {
        if (attackers.FirstOrDefault(card => card.IsCode(CardId.PallidrakeApex)) is not { } apex) return base.OnSelectAttacker(attackers, defenders);
        Logger.DebugWriteLine($"{apex.Name} attacks first.");
        return apex;
    }

    /// <summary>Lets the Apex attack a Wyrlmote that the opponent was given.</summary>
    public override BattlePhaseAction? OnSelectAttackTarget(ClientCard attacker, IList<ClientCard> defenders)
    {
        if (!attacker.IsCode(CardId.PallidrakeApex) || attacker.IsDisabled() || !Enemy.HasInMonstersZone(Wyrlmotes))
            return base.OnSelectAttackTarget(attacker, defenders);
        foreach (var defender in defenders)
        {
            attacker.RealPower = attacker.Attack;
            defender.RealPower = defender.GetDefensePower();
            if (OnPreBattleBetween(attacker, defender) && defender.IsCode(Wyrlmotes)) return AI.Attack(attacker, defender);
        }
        return base.OnSelectAttackTarget(attacker, defenders);
    }

    private void CountHand()
    {
        SnowAskedForByNameCount = InHand(CardId.SnowAskedForByName);
        LastYearsSnowCount = InHand(CardId.LastYearsSnow);
        WyrlmoteSecondFlakeCount = InHand(CardId.WyrlmoteSecondFlake);
        WyrlmoteFirstFlakeCount = InHand(CardId.WyrlmoteFirstFlake);
        PallidrakeApexCount = InHand(CardId.PallidrakeApex);
        WhistleAcrossTheTarnCount = InHand(CardId.WhistleAcrossTheTarn);

        int InHand(int code) => Bot.Hand.Count(card => card.IsCode(code));
    }

    private bool CanUseSnowAskedForByName() => Bot.GetRemainingCount(CardId.Frostmane, 2) > 0;

    private bool CanUseLastYearsSnow() => Bot.HasInGraveyard(GraveMaterials) || Bot.HasInHand(CardId.Frostmane);

    private bool ChooseDeckRitual() =>
        CanUseSnowAskedForByName() && Bot.GetRemainingCount(CardId.SnowAskedForByName, 3) > 0 && ChooseIds(CardId.SnowAskedForByName);

    private bool ChooseGraveRitual() => CanUseLastYearsSnow() && Bot.GetRemainingCount(CardId.LastYearsSnow, 1) > 0 && ChooseIds(CardId.LastYearsSnow);

    private bool ChooseRitual() => ChooseDeckRitual() || ChooseGraveRitual();

    /// <summary>Activates the Moth in the opponent's turn.</summary>
    private bool MothAtTheWindowEffect() => DefaultCard23434538();

    /// <summary>Negates the opponent's hand traps. If a search is on the chain, its targets are pre-loaded again.</summary>
    private bool StruckFromTheParishBookEffect()
    {
        if (Duel.LastChainPlayer != 1 || Util.GetLastChainCard() is not { } last || !last.IsCode(HandTraps)) return false;
        AI.SelectCard(HandTraps.First(code => last.IsCode(code)));
        if (Util.ChainContainsCard(CardId.WhistleAcrossTheTarn)) AI.SelectNextCard(WhistleTargets);
        return UniqueFaceupSpell();
    }

    /// <summary>Summons the Reflection after the first turn; on the field it destroys a dangerous monster.</summary>
    private bool PallidrakeReflectionEffect() => Card.Location == CardLocation.Hand ? Duel.Turn != 1 : Choose(Util.GetProblematicEnemyMonster(3000, true));

    /// <summary>Gives a Wyrlmote to the opponent before the Apex attacks.</summary>
    private bool LeftOnTheNeighboursStepEffect() => Duel.Phase == DuelPhase.Main1
        && Bot.HasInMonstersZone(CardId.PallidrakeApex, true) && Bot.HasInMonstersZone(Wyrlmotes, faceUp: true) && ChooseIds(Wyrlmotes);

    /// <summary>Activates the Whistle if there is a second copy or a Frostmane to discard.</summary>
    private bool WhistleAcrossTheTarnEffect()
    {
        CountHand();
        if (!IsApexInDeck || (WhistleAcrossTheTarnCount < 2 && !Bot.HasInHand(CardId.Frostmane))) return false;
        AI.SelectCard(WhistleAcrossTheTarnCount > 1 ? CardId.WhistleAcrossTheTarn : CardId.Frostmane);
        AI.SelectNextCard(WhistleTargets);
        return true;
    }

    /// <summary>Activates the Whistle late in the turn if the hand has no Apex. It may discard anything.</summary>
    private bool WhistleAcrossTheTarnEffectLater()
    {
        CountHand();
        if (!CanUseSnowAskedForByName() || !IsApexInDeck || PallidrakeApexCount > 0 || Bot.Hand.Count < 3) return false;
        var rituals = Bot.Hand.FindAll(card => card.IsCode(CardId.SnowAskedForByName));
        if (SnowAskedForByNameCount > 1) rituals.ForEach(AI.SelectCard);
        foreach (var card in Bot.Hand.Except(rituals)) AI.SelectCard(card);
        AI.SelectNextCard(WhistleTargets);
        return true;
    }

    /// <summary>Always activates: the Verger fetches the half of the ritual that the hand lacks.</summary>
    private bool VergerWithTooManyHandsEffect()
    {
        CountHand();
        if (WyrlmoteFirstFlakeCount > 1 && IsApexInDeck) return ChooseIds(CardId.PallidrakeApex);
        if ((WyrlmoteSecondFlakeCount > 1 || PallidrakeApexCount > 1) && ChooseRitual()) return true;
        if (RitualSpellCount > 1) return ChooseIds(CardId.PallidrakeApex);
        if (WyrlmoteFirstFlakeCount + WyrlmoteSecondFlakeCount > 1)
        {
            if (PallidrakeApexCount > 0 && ChooseRitual()) return true;
            if (RitualSpellCount > 0) return ChooseIds(CardId.PallidrakeApex);
        }
        if (LastYearsSnowCount > 0 && ChooseRitual()) return true;
        if (WyrlmoteFirstFlakeCount > 0) return ChooseIds(CardId.PallidrakeApex);
        if (PallidrakeApexCount > 0 && ChooseRitual()) return true;
        ChooseDeckRitual();
        ChooseGraveRitual();
        return true;
    }

    /// <summary>Summons each Wyrlmote from the hand once a turn, unless the other one fetches what is missing. On the field it always activates.</summary>
    private bool WyrlmoteEffect()
    {
        CountHand();
        if (!Card.IsCode(Wyrlmotes)) return false;
        if (Card.Location == CardLocation.Hand) return Card.IsCode(CardId.WyrlmoteFirstFlake) ? CanUseFirstFlake() : CanUseSecondFlake();
        return Card.Location == CardLocation.MonsterZone && ChooseIds(CanUseSnowAskedForByName() ? CardId.SnowAskedForByName : CardId.LastYearsSnow);
    }

    private bool CanUseFirstFlake()
    {
        if ((RitualSpellCount > 1 && WyrlmoteSecondFlakeCount > 0) || usedFirstFlake) return false;
        usedFirstFlake = true;
        return true;
    }

    private bool CanUseSecondFlake()
    {
        if ((PallidrakeApexCount > 1 && WyrlmoteFirstFlakeCount > 0) || usedSecondFlake) return false;
        if (!CanUseSnowAskedForByName() && !CanUseLastYearsSnow()) return true;
        usedSecondFlake = true;
        return ChooseIds(CanUseSnowAskedForByName() ? CardId.SnowAskedForByName : CardId.LastYearsSnow);
    }

    /// <summary>Activates the ritual with a dragon from the graveyard, else with a Frostmane from the hand.</summary>
    private bool LastYearsSnowEffect()
    {
        var material = Bot.Graveyard.FindLast(card => card.IsCode(GraveMaterials)) ?? Bot.Hand.FindLast(card => card.IsCode(CardId.Frostmane));
        if (material == null) return false;
        AI.SelectCard(CardId.PallidrakeApex);
        AI.SelectNextCard(material);
        return true;
    }

    /// <summary>Summons the Mother of Molehills from two tokens, if none is on the field.</summary>
    private bool MotherOfMolehillsSpSummon() => links.UsePairFor(CardId.MotherOfMolehills, card => card.HasAttribute(CardAttribute.Earth) && card.Level == 1);

    /// <summary>Always activates: the Mother of Molehills returns a monster to the hand.</summary>
    private bool MotherOfMolehillsEffect() => ChooseIds(CardId.MothAtTheWindow, CardId.MotherOfMolehills);

    /// <summary>Activates the Cinderling unless it is negated or would answer the bot's own effect.</summary>
    private bool CinderlingOnTheCandleEndEffect() => !IsNegated && links.CandleEndMayAct(Card);

    /// <summary>Summons the Cinderling from any level 1 monster.</summary>
    private bool CinderlingOnTheCandleEndSpSummon() => links.UseFirst(1, card => card.Level == 1 && !card.IsCode(CardId.CinderlingOnTheCandleEnd));

    /// <summary>Summons the Scythe-Tail from three materials: the Mother of Molehills, Cinderlings and level 1 monsters.</summary>
    private bool ScytheTailOfTheLongMeadowSpSummon()
    {
        var monsters = Bot.GetMonsters();
        var small = monsters.Where(card => card.IsCode(CardId.CinderlingOnTheCandleEnd) || card.Level == 1);
        return links.Use(3, monsters.Where(card => card.IsCode(CardId.MotherOfMolehills)).Take(1).Concat(small));
    }

    /// <summary>Turns an enemy monster to defense when the Scythe-Tail is targeted, before its battle, or against an attack on it or for the win.</summary>
    private bool ScytheTailOfTheLongMeadowEffect() => links.ScytheTailActs(Card, ActivateDescription);

    /// <summary>Sets traps, but keeps the Finger in the hand while it can be activated from there.</summary>
    private bool SpellSet() => Card.IsCode(CardId.AFingerOnTheLips) ? !Bot.IsFieldEmpty() : Card.IsCode(CardId.EatingTheSeedCorn, CardId.ARowOfScarecrows);

    /// <summary>Draws before the card is destroyed, or in the bot's own turn with a second copy or few life points.</summary>
    private bool EatingTheSeedCornEffect() => DefaultOnBecomeTarget()
        || (IsOwnTurn && Duel.Phase >= DuelPhase.Main1
            && (Bot.GetCountCardInZone(Bot.SpellZone, CardId.EatingTheSeedCorn) > 1 || Bot.LifePoints <= 4000));

    /// <summary>Activates the Scarecrows in the opponent's end phase, before they are removed, or against a lethal attack.</summary>
    private bool ARowOfScarecrowsEffect()
    {
        if (IsOwnTurn) return false;
        if (Duel.Phase == DuelPhase.End || (Duel.LastChainPlayer == 1 && DefaultOnBecomeTarget())) return true;
        return Duel.Phase is > DuelPhase.Main1 and < DuelPhase.Main2
            && CardQueries.TotalAttack(Enemy.GetMonsters().Where(card => card.IsAttack() && !card.Attacked)) >= Bot.LifePoints;
    }
}
