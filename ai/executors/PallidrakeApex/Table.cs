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

    // The copies in hand at the last Count_check.
    private int Card80701178_count;
    private int Card53303460_count;
    private int Card46052429_count;
    private int Card21082832_count;
    private int Card55410871_count;
    private int Card48800175_count;

    // The wyrlmotes that were used from the hand this turn.
    private bool Card80701178_used;
    private bool Card53303460_used;

    private readonly ScarecrowLinks links;

    public PallidrakeApexExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        links = new ScarecrowLinks(ai, duel, Util);

        AddExecutor(ExecutorType.Activate, CardId.WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, CardId.MothAtTheWindow, Card23434538eff);
        AddExecutor(ExecutorType.Activate, CardId.AFingerOnTheLips, DefaultCard10045474);
        AddExecutor(ExecutorType.Activate, CardId.StruckFromTheParishBook, Card24224830eff);

        AddExecutor(ExecutorType.Activate, CardId.BorrowedLantern);
        AddExecutor(ExecutorType.Activate, CardId.PallidrakeReflection, Card38517737eff);
        AddExecutor(ExecutorType.Activate, CardId.LeftOnTheNeighboursStep, Card31036355eff);
        AddExecutor(ExecutorType.Activate, CardId.WhistleAcrossTheTarn, Card48800175eff);
        AddExecutor(ExecutorType.Summon, CardId.VergerWithTooManyHands);
        AddExecutor(ExecutorType.Activate, CardId.VergerWithTooManyHands, Card95492061eff);
        AddExecutor(ExecutorType.Activate, WyrlmoteCheck);
        AddExecutor(ExecutorType.Activate, CardId.SnowAskedForByName);
        AddExecutor(ExecutorType.Activate, CardId.LastYearsSnow, Card21082832eff);

        AddExecutor(ExecutorType.SpSummon, CardId.MotherOfMolehills, Card3987233sp);
        AddExecutor(ExecutorType.Activate, CardId.MotherOfMolehills, Card3987233eff);
        AddExecutor(ExecutorType.Activate, CardId.CinderlingOnTheCandleEnd, Card41999284eff);
        AddExecutor(ExecutorType.SpSummon, CardId.CinderlingOnTheCandleEnd, Card41999284sp);
        AddExecutor(ExecutorType.SpSummon, CardId.SpiderInTheLedger);
        AddExecutor(ExecutorType.SpSummon, CardId.ScytheTailOfTheLongMeadow, Card85289965sp);
        AddExecutor(ExecutorType.Activate, CardId.ScytheTailOfTheLongMeadow, Card85289965eff);

        AddExecutor(ExecutorType.Activate, CardId.WhistleAcrossTheTarn, Card48800175effsecond);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.Activate, CardId.EatingTheSeedCorn, Card37576645eff);
        AddExecutor(ExecutorType.Activate, CardId.ARowOfScarecrows, Card73915051eff);
    }

    private bool IsApexInDeck => Bot.GetRemainingCount(CardId.PallidrakeApex, 3) > 0;

    private int RitualSpellCount => Card46052429_count + Card21082832_count;

    public override bool OnSelectHand() => false;

    public override void OnNewTurn()
    {
        Card80701178_used = Card53303460_used = false;
        base.OnNewTurn();
    }

    public override ClientCard? OnSelectAttacker(IList<ClientCard> attackers, IList<ClientCard> defenders) =>
        attackers.FirstOrDefault(card => card.IsCode(CardId.PallidrakeApex)) ?? base.OnSelectAttacker(attackers, defenders);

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

    private void Count_check()
    {
        Card46052429_count = InHand(CardId.SnowAskedForByName);
        Card21082832_count = InHand(CardId.LastYearsSnow);
        Card53303460_count = InHand(CardId.WyrlmoteSecondFlake);
        Card80701178_count = InHand(CardId.WyrlmoteFirstFlake);
        Card55410871_count = InHand(CardId.PallidrakeApex);
        Card48800175_count = InHand(CardId.WhistleAcrossTheTarn);

        int InHand(int code) => Bot.Hand.Count(card => card.IsCode(code));
    }

    private bool Card46052429CanUse() => Bot.GetRemainingCount(CardId.Frostmane, 2) > 0;

    private bool Card21082832CanUse() => Bot.HasInGraveyard(GraveMaterials) || Bot.HasInHand(CardId.Frostmane);

    private bool ChooseDeckRitual() =>
        Card46052429CanUse() && Bot.GetRemainingCount(CardId.SnowAskedForByName, 3) > 0 && ChooseIds(CardId.SnowAskedForByName);

    private bool ChooseGraveRitual() => Card21082832CanUse() && Bot.GetRemainingCount(CardId.LastYearsSnow, 1) > 0 && ChooseIds(CardId.LastYearsSnow);

    private bool ChooseRitual() => ChooseDeckRitual() || ChooseGraveRitual();

    /// <summary>Activates the Moth in the opponent's turn.</summary>
    private bool Card23434538eff() => DefaultCard23434538();

    /// <summary>Negates the opponent's hand traps. If a search is on the chain, its targets are pre-loaded again.</summary>
    private bool Card24224830eff()
    {
        if (Duel.LastChainPlayer != 1 || Util.GetLastChainCard() is not { } last || !last.IsCode(HandTraps)) return false;
        AI.SelectCard(HandTraps.First(code => last.IsCode(code)));
        if (Util.ChainContainsCard(CardId.WhistleAcrossTheTarn)) AI.SelectNextCard(WhistleTargets);
        return UniqueFaceupSpell();
    }

    /// <summary>Summons the Reflection after the first turn; on the field it destroys a dangerous monster.</summary>
    private bool Card38517737eff() => Card.Location == CardLocation.Hand ? Duel.Turn != 1 : Choose(Util.GetProblematicEnemyMonster(3000, true));

    /// <summary>Gives a Wyrlmote to the opponent before the Apex attacks.</summary>
    private bool Card31036355eff() => Duel.Phase == DuelPhase.Main1
        && Bot.HasInMonstersZone(CardId.PallidrakeApex, true) && Bot.HasInMonstersZone(Wyrlmotes) && ChooseIds(Wyrlmotes);

    /// <summary>Activates the Whistle if there is a second copy or a Frostmane to discard.</summary>
    private bool Card48800175eff()
    {
        Count_check();
        if (!IsApexInDeck || (Card48800175_count < 2 && !Bot.HasInHand(CardId.Frostmane))) return false;
        AI.SelectCard(Card48800175_count > 1 ? CardId.WhistleAcrossTheTarn : CardId.Frostmane);
        AI.SelectNextCard(WhistleTargets);
        return true;
    }

    /// <summary>Activates the Whistle late in the turn if the hand has no Apex. It may discard anything.</summary>
    private bool Card48800175effsecond()
    {
        Count_check();
        if (!Card46052429CanUse() || !IsApexInDeck || Card55410871_count > 0 || Bot.Hand.Count < 3) return false;
        var rituals = Bot.Hand.FindAll(card => card.IsCode(CardId.SnowAskedForByName));
        if (Card46052429_count > 1) rituals.ForEach(AI.SelectCard);
        foreach (var card in Bot.Hand.Except(rituals)) AI.SelectCard(card);
        AI.SelectNextCard(WhistleTargets);
        return true;
    }

    /// <summary>Always activates: the Verger fetches the half of the ritual that the hand lacks.</summary>
    private bool Card95492061eff()
    {
        Count_check();
        if (Card80701178_count > 1 && IsApexInDeck) return ChooseIds(CardId.PallidrakeApex);
        if ((Card53303460_count > 1 || Card55410871_count > 1) && ChooseRitual()) return true;
        if (RitualSpellCount > 1) return ChooseIds(CardId.PallidrakeApex);
        if (Card80701178_count + Card53303460_count > 1)
        {
            if (Card55410871_count > 0 && ChooseRitual()) return true;
            if (RitualSpellCount > 0) return ChooseIds(CardId.PallidrakeApex);
        }
        if (Card21082832_count > 0 && ChooseRitual()) return true;
        if (Card80701178_count > 0) return ChooseIds(CardId.PallidrakeApex);
        if (Card55410871_count > 0 && ChooseRitual()) return true;
        ChooseDeckRitual();
        ChooseGraveRitual();
        return true;
    }

    /// <summary>Summons each Wyrlmote from the hand once a turn, unless the other one fetches what is missing. On the field it always activates.</summary>
    private bool WyrlmoteCheck()
    {
        Count_check();
        if (!Card.IsCode(Wyrlmotes)) return false;
        if (Card.Location == CardLocation.Hand) return Card.IsCode(CardId.WyrlmoteFirstFlake) ? UsesFirstFlake() : UsesSecondFlake();
        return Card.Location == CardLocation.MonsterZone && ChooseIds(Card46052429CanUse() ? CardId.SnowAskedForByName : CardId.LastYearsSnow);
    }

    private bool UsesFirstFlake()
    {
        if ((RitualSpellCount > 1 && Card53303460_count > 0) || Card80701178_used) return false;
        Card80701178_used = true;
        return true;
    }

    private bool UsesSecondFlake()
    {
        if ((Card55410871_count > 1 && Card80701178_count > 0) || Card53303460_used) return false;
        if (!Card46052429CanUse() && !Card21082832CanUse()) return true;
        Card53303460_used = true;
        return ChooseIds(Card46052429CanUse() ? CardId.SnowAskedForByName : CardId.LastYearsSnow);
    }

    /// <summary>Activates the ritual with a dragon from the graveyard, else with a Frostmane from the hand.</summary>
    private bool Card21082832eff()
    {
        var material = Bot.Graveyard.FindLast(card => card.IsCode(GraveMaterials)) ?? Bot.Hand.FindLast(card => card.IsCode(CardId.Frostmane));
        if (material == null) return false;
        AI.SelectCard(CardId.PallidrakeApex);
        AI.SelectNextCard(material);
        return true;
    }

    /// <summary>Summons the Mother of Molehills from two tokens, if none is on the field.</summary>
    private bool Card3987233sp() =>
        links.UsePairFor(CardId.MotherOfMolehills, card => card.HasAttribute(CardAttribute.Earth) && card.Level == 1);

    /// <summary>Always activates: the Mother of Molehills returns a monster to the hand.</summary>
    private bool Card3987233eff() => ChooseIds(CardId.MothAtTheWindow, CardId.MotherOfMolehills);

    /// <summary>Activates the Cinderling unless it is negated or would answer the bot's own effect.</summary>
    private bool Card41999284eff() => !IsNegated && links.CandleEndMayAct(Card);

    /// <summary>Summons the Cinderling from any level 1 monster.</summary>
    private bool Card41999284sp() => links.UseFirst(1, card => card.Level == 1 && !card.IsCode(CardId.CinderlingOnTheCandleEnd));

    /// <summary>Summons the Scythe-Tail from three materials: the Mother of Molehills, Cinderlings and level 1 monsters.</summary>
    private bool Card85289965sp()
    {
        var monsters = Bot.GetMonsters();
        var small = monsters.Where(card => card.IsCode(CardId.CinderlingOnTheCandleEnd) || card.Level == 1);
        return links.Use(3, monsters.Where(card => card.IsCode(CardId.MotherOfMolehills)).Take(1).Concat(small));
    }

    /// <summary>Turns an enemy monster to defense when the Scythe-Tail is targeted, before its battle, or against an attack on it or for the win.</summary>
    private bool Card85289965eff() => links.ScytheTailActs(Card, ActivateDescription, card => card.IsAttack());

    /// <summary>Sets traps, but keeps the Finger in the hand while it can be activated from there.</summary>
    private bool SpellSet() => Card.IsCode(CardId.AFingerOnTheLips) ? !Bot.IsFieldEmpty() : Card.IsCode(CardId.EatingTheSeedCorn, CardId.ARowOfScarecrows);

    /// <summary>Draws before the card is destroyed, or in the bot's own turn with a second copy or few life points.</summary>
    private bool Card37576645eff() => DefaultOnBecomeTarget()
        || (IsOwnTurn && Duel.Phase >= DuelPhase.Main1
            && (Bot.GetCountCardInZone(Bot.SpellZone, CardId.EatingTheSeedCorn) > 1 || Bot.LifePoints <= 4000));

    /// <summary>Activates the Scarecrows in the opponent's end phase, before they are removed, or against a lethal attack.</summary>
    private bool Card73915051eff()
    {
        if (IsOwnTurn) return false;
        if (Duel.Phase == DuelPhase.End || (Duel.LastChainPlayer == 1 && DefaultOnBecomeTarget())) return true;
        return Duel.Phase is > DuelPhase.Main1 and < DuelPhase.Main2
            && CardQueries.TotalAttack(Enemy.GetMonsters().Where(card => card.IsAttack() && !card.Attacked)) >= Bot.LifePoints;
    }
}
