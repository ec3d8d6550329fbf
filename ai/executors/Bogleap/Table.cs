using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Plays small frogs that attack when their spells make them the largest monsters on the field, and defend otherwise.</summary>
[Deck("Bogleap", "AI_Bogleap", DeckAttribute.Easy)]
public sealed class BogleapExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int BogleapAlderman = 23950192;
        public const int BogleapMessenger = 90311614;
        public const int BogleapBassSection = 63948258;
        public const int BogleapWithASuitcase = 9126351;
        public const int BogleapUnderTheBucket = 81278754;
        public const int BogleapFiddler = 56052205;
        public const int BogleapThirdTimeLucky = 1357146;
        public const int BogleapMotherOfForty = 46239604;
        public const int BogleapTadpoleOverConfident = 23408872;
        public const int BogleapWhoWasAPrinceOnce = 12538374;
        public const int NightWithoutStars = 53129443;
        public const int TheSkySplits = 12580477;
        public const int AskTheWayToTheFair = 73628505;
        public const int ThePedlarsTray = 98645731;
        public const int MarchingSongOfTheDitch = 86780027;
        public const int ThePuddleInFrontOfTheInn = 2084239;
        public const int AShoveInTheBack = 34351849;
        public const int TooSmallToArgueWith = 85742772;
        public const int TheFerrymanShakesHisHead = 99188141;
    }

    /// <summary>The turn in which the Bogleap with a Suitcase was summoned; -1 once its effect has been offered.</summary>
    private int suitcaseSummonTurn;

    /// <summary>The turn in which the Bogleap under the Bucket was flipped; -1 once its effect has been used.</summary>
    private int bucketFlipTurn;

    public BogleapExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.SpellSet, DefaultSpellSet);
        AddExecutor(ExecutorType.Activate, CardId.MarchingSongOfTheDitch, MarchingSongOfTheDitchEffect);
        AddExecutor(ExecutorType.Activate, CardId.AskTheWayToTheFair, AskTheWayToTheFairEffect);
        AddExecutor(ExecutorType.Activate, CardId.ThePuddleInFrontOfTheInn, DefaultField);
        AddExecutor(ExecutorType.Activate, CardId.NightWithoutStars, DefaultCard53129443);
        AddExecutor(ExecutorType.Activate, CardId.TheSkySplits, DefaultCard12580477);
        AddExecutor(ExecutorType.Activate, CardId.ThePedlarsTray, ThePedlarsTrayEffect);

        AddExecutor(ExecutorType.SpSummon, CardId.BogleapWithASuitcase, BogleapWithASuitcaseSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.BogleapWithASuitcase, BogleapWithASuitcaseEffect);
        AddExecutor(ExecutorType.Activate, CardId.BogleapMotherOfForty, BogleapMotherOfFortyEffect);
        AddExecutor(ExecutorType.Activate, CardId.BogleapUnderTheBucket, BogleapUnderTheBucketEffect);
        AddExecutor(ExecutorType.Activate, CardId.BogleapThirdTimeLucky, BogleapThirdTimeLuckyEffect);
        AddExecutor(ExecutorType.Activate, CardId.BogleapWhoWasAPrinceOnce, BogleapWhoWasAPrinceOnceEffect);
        AddExecutor(ExecutorType.Activate, CardId.BogleapFiddler);

        AddExecutor(ExecutorType.Summon, CardId.BogleapAlderman, BogleapSummon);
        AddExecutor(ExecutorType.Summon, CardId.BogleapMessenger, BogleapSummon);
        AddExecutor(ExecutorType.Summon, CardId.BogleapBassSection, BogleapSummon);
        AddExecutor(ExecutorType.Summon, CardId.BogleapWithASuitcase, BogleapSummon);
        AddExecutor(ExecutorType.Summon, CardId.BogleapFiddler, BogleapSummon);
        AddExecutor(ExecutorType.Summon, CardId.BogleapThirdTimeLucky, BogleapSummon);
        AddExecutor(ExecutorType.Summon, CardId.BogleapMotherOfForty, BogleapSummon);
        AddExecutor(ExecutorType.Summon, CardId.BogleapTadpoleOverConfident, BogleapSummon);
        AddExecutor(ExecutorType.Summon, CardId.BogleapWhoWasAPrinceOnce, BogleapSummon);
        AddExecutor(ExecutorType.Summon, CardId.BogleapUnderTheBucket, BogleapSummon);

        AddExecutor(ExecutorType.MonsterSet, CardId.BogleapUnderTheBucket);
        AddExecutor(ExecutorType.MonsterSet, CardId.BogleapMotherOfForty);
        AddExecutor(ExecutorType.MonsterSet, CardId.BogleapTadpoleOverConfident);
        AddExecutor(ExecutorType.MonsterSet, CardId.BogleapThirdTimeLucky);
        AddExecutor(ExecutorType.MonsterSet, CardId.BogleapWhoWasAPrinceOnce);
        AddExecutor(ExecutorType.MonsterSet, CardId.BogleapFiddler);
        AddExecutor(ExecutorType.MonsterSet, CardId.BogleapWithASuitcase);
        AddExecutor(ExecutorType.MonsterSet, CardId.BogleapBassSection);
        AddExecutor(ExecutorType.MonsterSet, CardId.BogleapMessenger);
        AddExecutor(ExecutorType.MonsterSet, CardId.BogleapAlderman);
        AddExecutor(ExecutorType.Repos, BogleapMonsterRepos);

        AddExecutor(ExecutorType.Activate, CardId.AShoveInTheBack, DefaultTrap);
        AddExecutor(ExecutorType.Activate, CardId.TheFerrymanShakesHisHead, DefaultTrap);
        AddExecutor(ExecutorType.Activate, CardId.TooSmallToArgueWith, TooSmallToArgueWithEffect);
    }

    /// <summary>The attack that the field spell and the marching songs add to a frog.</summary>
    private int GetSpellBonus()
    {
        var puddle = Bot.GetFieldSpellCard() != null ? 1200 : 0;
        var songs = MarchingSongOfTheDitchEffect() ? Bot.SpellZone.GetCardCount(CardId.MarchingSongOfTheDitch) : 0;
        return puddle + 800 * songs;
    }

    /// <summary>Activates the Marching Song if the graveyard has a monster.</summary>
    private bool MarchingSongOfTheDitchEffect() => Bot.GetGraveyardMonsters().Count > 0;

    /// <summary>Searches for the field spell if it is neither on the field nor in the hand.</summary>
    private bool AskTheWayToTheFairEffect() => !Bot.HasInHand(CardId.ThePuddleInFrontOfTheInn) && Bot.GetFieldSpellCard() == null;

    /// <summary>Activates the Pedlar's Tray; takes what is missing most.</summary>
    private bool ThePedlarsTrayEffect()
    {
        List<int> wanted = [];
        if (Util.IsOneEnemyBetter()) wanted.Add(CardId.BogleapUnderTheBucket);
        if (Bot.GetFieldSpellCard() == null) wanted.AddRange([CardId.AskTheWayToTheFair, CardId.ThePuddleInFrontOfTheInn]);
        AI.SelectCard([.. wanted, CardId.NightWithoutStars, CardId.BogleapWithASuitcase, CardId.TooSmallToArgueWith]);
        return true;
    }

    /// <summary>Special summons the Bogleap with a Suitcase, unless every enemy monster would beat it.</summary>
    private bool BogleapWithASuitcaseSpSummon()
    {
        if (Util.IsAllEnemyBetterThanValue(Card.Attack + GetSpellBonus(), true)) return false;
        AI.SelectCard(CardId.BogleapThirdTimeLucky);
        suitcaseSummonTurn = Duel.Turn;
        return true;
    }

    /// <summary>Activates the Suitcase effect once for each summon, if the deck has a Bogleap, Third Time Lucky to send to the graveyard.</summary>
    private bool BogleapWithASuitcaseEffect()
    {
        if (suitcaseSummonTurn != Duel.Turn) return false;
        suitcaseSummonTurn = -1;
        if (Bot.GetRemainingCount(CardId.BogleapThirdTimeLucky, 2) == 0) return false;
        return ChooseIds(CardId.BogleapThirdTimeLucky);
    }

    /// <summary>Activates Mother of Forty; summons any frog from the deck.</summary>
    private bool BogleapMotherOfFortyEffect()
    {
        AI.SelectCard(CardLocation.Deck);
        return true;
    }

    /// <summary>Activates the Bogleap under the Bucket in defense position, when just flipped, or after the battle. It targets the strongest enemies.</summary>
    private bool BogleapUnderTheBucketEffect()
    {
        if (!Card.IsDefense() && bucketFlipTurn != Duel.Turn && Duel.Phase != DuelPhase.Main2) return false;
        bucketFlipTurn = -1;
        AI.SelectCard(Enemy.GetMonsters().OrderByDescending(card => card.Attack).ToList());
        return true;
    }

    /// <summary>Summons Third Time Lucky from the graveyard if that has three monsters; in defense position if no spell supports it.</summary>
    private bool BogleapThirdTimeLuckyEffect()
    {
        if (IsNegated || Bot.GetGraveyardMonsters().Count < 3) return false;
        if (GetSpellBonus() == 0) AI.SelectPosition(CardPosition.FaceUpDefence);
        return true;
    }

    /// <summary>Always activates the effect.</summary>
    private static bool BogleapWhoWasAPrinceOnceEffect() => true;

    /// <summary>Summons a frog if no enemy monster would beat it.</summary>
    private bool BogleapSummon()
    {
        if (Util.IsOneEnemyBetterThanValue(Card.Attack + GetSpellBonus(), true)) return false;
        if (Card.IsCode(CardId.BogleapWithASuitcase)) suitcaseSummonTurn = Duel.Turn;
        return true;
    }

    /// <summary>Turns threatened frogs to defense and the others to attack. Flips the Bogleap under the Bucket when it has a target.</summary>
    private bool BogleapMonsterRepos()
    {
        if (Card.IsCode(CardId.BogleapFiddler, CardId.BogleapMessenger)) return Card.IsDefense();

        var power = Card.Attack + (Card.IsFacedown() ? GetSpellBonus() : 0);
        var isThreatened = Util.IsOneEnemyBetterThanValue(power, true) || Card.Attack < 800;
        var changes = Card.IsAttack() == isThreatened;
        if (!Card.IsCode(CardId.BogleapUnderTheBucket) || !Card.IsFacedown()) return changes;

        if (!changes && Enemy.GetMonsterCount() == 0) return false;
        bucketFlipTurn = Duel.Turn;
        return true;
    }

    /// <summary>Activates Too Small to Argue With unless a copy is already face-up.</summary>
    private bool TooSmallToArgueWithEffect() => UniqueFaceupSpell();
}
