using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.TesselExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Summons small monsters side by side, and links them if the result has more attack than what is there.</summary>
[Deck("Tessel", "AI_Tessel")]
public sealed class TesselExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int TesselChip = 32295838;
        public const int TesselGrout = 36211150;
        public const int TesselCentrepiece = 7445307;
        public const int TesselOffcut = 70950698;
        public const int TesselTrowelHand = 35595518;
        public const int TesselMender = 9190563;
        public const int TesselSorter = 44956694;
        public const int CalcurionClerk = 8567955;
        public const int TesselBorder = 71172240;
        public const int TesselPatternBook = 45778242;
        public const int TesselApprentice = 62706865;
        public const int TesselLooseTile = 18789533;

        public const int BorrowedWithoutAsking = 37520316;
        public const int NightWithoutStars = 53129443;
        public const int WhoeverAnswersFirst = 83764718;
        public const int GustOverTheTor = 5318639;
        public const int TollOfTheNorthWind = 8267140;
        public const int SentHomeByLantern = 14087893;
        public const int TesselLiftedForCleaning = 43839002;
        public const int ALongerStick = 19508728;
        public const int TesselPavement = 61583217;
        public const int BogWithNoBottom = 29401950;
        public const int TheDogsKnewFirst = 44095762;
        public const int TheBeckBurstsItsBanks = 53582587;
        public const int TesselTurnedUpByThePlough = 70238111;
        public const int OneOfFiveDoors = 83326048;
        public const int PeatTakesTheCareless = 94192409;
        public const int TheQuietBell = 40605147;

        public const int TesselBull = 1861629;
        public const int TesselDolphin = 6622715;
        public const int TesselWatchdog = 32617464;
        public const int TesselHoneycomb = 34472920;
        public const int TesselPeacock = 79016563;
        public const int SpiderInTheLedger = 98978921;
        public const int TesselToken = 70950699;
    }

    private const int AskKeepSelecting = 210;

    private static readonly int[] MenderRevivals =
    [
        TesselBull, TesselDolphin, TesselWatchdog, TesselPeacock, TesselHoneycomb,
        TesselCentrepiece, TesselOffcut, CalcurionClerk, TesselSorter, TesselTrowelHand, TesselMender,
    ];

    private static readonly int[] Revivals = [.. MenderRevivals, TesselBorder, TesselPatternBook];
    private static readonly int[] SorterRecoveries = [TesselOffcut, CalcurionClerk, TesselPatternBook, TesselTrowelHand, TesselApprentice, TesselMender];
    private static readonly int[] ClerkPartners = [TesselApprentice, TesselPatternBook, CalcurionClerk, TesselSorter, TesselMender, TesselLooseTile];
    private static readonly int[] SpareInHand = [TesselCentrepiece, TesselGrout, TesselChip, TesselLooseTile];
    private static readonly int[] SpareOnField = [TesselToken, TesselGrout, TesselChip, TesselLooseTile];

    private bool usedClerk;

    public TesselExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, TollOfTheNorthWind, DefaultCard8267140);
        AddExecutor(ExecutorType.Activate, GustOverTheTor, DefaultCard5318639);
        AddExecutor(ExecutorType.Activate, NightWithoutStars, DefaultCard53129443);
        AddExecutor(ExecutorType.Activate, SentHomeByLantern, DefaultCard14087893);
        AddExecutor(ExecutorType.Activate, TesselPavement, TesselPavementEffect);

        AddExecutor(ExecutorType.SpSummon, TesselTrowelHand);
        AddExecutor(ExecutorType.Activate, TesselTrowelHand, TesselTrowelHandEffect);
        AddExecutor(ExecutorType.SpSummon, SpiderInTheLedger);
        AddExecutor(ExecutorType.Activate, SpiderInTheLedger);
        AddExecutor(ExecutorType.Activate, BorrowedWithoutAsking, BorrowedWithoutAskingEffect);
        AddExecutor(ExecutorType.SpSummon, TesselBorder);
        AddExecutor(ExecutorType.Activate, TesselBorder, TesselBorderEffect);
        AddExecutor(ExecutorType.Activate, TesselOffcut, TesselOffcutEffect);
        AddExecutor(ExecutorType.Activate, WhoeverAnswersFirst, WhoeverAnswersFirstEffect);
        AddExecutor(ExecutorType.Activate, ALongerStick, ALongerStickEffect);
        AddExecutor(ExecutorType.Activate, TesselLiftedForCleaning, TesselLiftedForCleaningEffect);
        AddExecutor(ExecutorType.Activate, TesselTurnedUpByThePlough);

        AddExecutor(ExecutorType.Summon, CalcurionClerk, CalcurionClerkSummon);
        AddExecutor(ExecutorType.Summon, TesselSorter, TesselSorterSummon);
        AddExecutor(ExecutorType.Activate, TesselSorter, TesselSorterEffect);
        AddExecutor(ExecutorType.Summon, TesselApprentice, TesselApprenticeSummon);
        AddExecutor(ExecutorType.Activate, TesselApprentice, TesselApprenticeEffect);
        AddExecutor(ExecutorType.Summon, TesselPatternBook);
        AddExecutor(ExecutorType.Activate, TesselPatternBook, TesselPatternBookEffect);
        AddExecutor(ExecutorType.Summon, TesselMender);
        AddExecutor(ExecutorType.Activate, TesselMender, TesselMenderEffect);
        AddExecutor(ExecutorType.SummonOrSet, TesselLooseTile);
        AddExecutor(ExecutorType.Activate, TesselLooseTile, TesselLooseTileEffect);
        AddExecutor(ExecutorType.Summon, CalcurionClerk);
        AddExecutor(ExecutorType.Summon, TesselSorter);
        AddExecutor(ExecutorType.Summon, TesselApprentice);
        AddExecutor(ExecutorType.SummonOrSet, TesselBorder);
        AddExecutor(ExecutorType.SummonOrSet, TesselChip);
        AddExecutor(ExecutorType.SummonOrSet, TesselGrout);
        AddExecutor(ExecutorType.Activate, CalcurionClerk, CalcurionClerkEffect);

        AddExecutor(ExecutorType.SpSummon, TesselBull, LinkSpSummon);
        AddExecutor(ExecutorType.Activate, TesselBull);
        AddExecutor(ExecutorType.SpSummon, TesselWatchdog, LinkSpSummon);
        AddExecutor(ExecutorType.Activate, TesselWatchdog);
        AddExecutor(ExecutorType.SpSummon, TesselDolphin, LinkSpSummon);
        AddExecutor(ExecutorType.Activate, TesselDolphin);
        AddExecutor(ExecutorType.SpSummon, TesselHoneycomb, LinkSpSummon);
        AddExecutor(ExecutorType.SpSummon, TesselPeacock, LinkSpSummon);
        AddExecutor(ExecutorType.Activate, TesselPeacock);

        AddExecutor(ExecutorType.SpellSet, TesselLiftedForCleaning, DefaultSpellSet);
        AddExecutor(ExecutorType.SpellSet, TesselTurnedUpByThePlough, DefaultSpellSet);
        AddExecutor(ExecutorType.SpellSet, TheQuietBell, DefaultSpellSet);
        AddExecutor(ExecutorType.SpellSet, PeatTakesTheCareless, DefaultSpellSet);
        AddExecutor(ExecutorType.SpellSet, OneOfFiveDoors, DefaultSpellSet);
        AddExecutor(ExecutorType.SpellSet, TheBeckBurstsItsBanks, DefaultSpellSet);
        AddExecutor(ExecutorType.SpellSet, TheDogsKnewFirst, DefaultSpellSet);
        AddExecutor(ExecutorType.SpellSet, BogWithNoBottom, DefaultSpellSet);
        AddExecutor(ExecutorType.SpellSet, SentHomeByLantern, DefaultSpellSet);
        AddExecutor(ExecutorType.SpellSet, TollOfTheNorthWind, DefaultSpellSet);
        AddExecutor(ExecutorType.SpellSet, GustOverTheTor, DefaultSpellSet);

        AddExecutor(ExecutorType.Activate, TheQuietBell, DefaultCard40605147);
        AddExecutor(ExecutorType.Activate, PeatTakesTheCareless, DefaultCard94192409);
        AddExecutor(ExecutorType.Activate, OneOfFiveDoors, DefaultCard83326048);
        AddExecutor(ExecutorType.Activate, TheBeckBurstsItsBanks, DefaultCard53582587);
        AddExecutor(ExecutorType.Activate, TheDogsKnewFirst, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, BogWithNoBottom, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
    }

    public override bool OnSelectHand() => false;

    public override void OnNewTurn()
    {
        usedClerk = false;
        base.OnNewTurn();
    }

    public override bool OnSelectYesNo(int desc) => desc != AskKeepSelecting;

    /// <summary>Borrowed monsters go first.</summary>
    public override IList<ClientCard> OnSelectLinkMaterial(IList<ClientCard> cards, int min, int max) =>
        [.. cards.OrderByDescending(IsBorrowed).Take(min)];

    public override int OnSelectOption(IList<int> options) => options.Count == 2 ? 1 : 0;

    /// <summary>Activates the Pavement if the field zone is free. Its effect banishes a monster from the opponent's graveyard.</summary>
    private bool TesselPavementEffect() => Card.Location == CardLocation.Hand ? DefaultField() : Choose(Enemy.Graveyard.Find(card => card.IsMonster()));

    /// <summary>Activates if the opponent has a spell or trap.</summary>
    private bool TesselTrowelHandEffect()
    {
        if (Enemy.GetSpellCount() == 0) return false;
        AI.SelectCard(TesselCentrepiece, TesselGrout, TesselChip, TesselTurnedUpByThePlough);
        AI.SelectNextCard(Enemy.GetSpells());
        return true;
    }

    /// <summary>Takes control of the opponent's best monster once there is another that can attack past it, or be linked with it.</summary>
    private bool BorrowedWithoutAskingEffect() => Bot.GetMonsterCount() > 0 && Choose(Util.GetBestEnemyMonster());

    /// <summary>Activates if both extra monster zones are free.</summary>
    private bool TesselBorderEffect() => Bot.GetMonstersExtraZoneCount() == 0;

    /// <summary>Always activates; the token is summoned in defense.</summary>
    private bool TesselOffcutEffect()
    {
        if (Card.Location != CardLocation.Hand) AI.SelectPosition(CardPosition.FaceUpDefence);
        return true;
    }

    /// <summary>Activates if a monster that is worth reviving is in the graveyard.</summary>
    private bool WhoeverAnswersFirstEffect() => Bot.HasInGraveyard(Revivals) && ChooseIds(Revivals);

    /// <summary>Equips the first monster that stays.</summary>
    private bool ALongerStickEffect() => Choose(Bot.GetMonsters().Find(card => card.IsFaceup() && !IsBorrowed(card)));

    /// <summary>Saves a monster that is worth keeping, once it has attacked or before the opponent attacks.</summary>
    private bool TesselLiftedForCleaningEffect()
    {
        var isDue = IsOwnTurn ? Duel.Phase == DuelPhase.Main2 : Duel.Phase is DuelPhase.BattleStart or DuelPhase.End;
        if (!isDue || !UniqueFaceupSpell()) return false;
        var target = Bot.GetMonstersInExtraZone().Find(card => card.Attack > 1000)
            ?? Bot.GetMonsters().Find(card => card.IsCode(CalcurionClerk))
            ?? Bot.GetMonsters().Find(card => card.Attack >= 1700);
        if (!Choose(target)) return false;
        AI.SelectNextCard(TesselSorter, CalcurionClerk, TesselPatternBook, TesselApprentice, TesselBorder);
        return true;
    }

    /// <summary>Summons the Clerk if its effect is still unused this turn.</summary>
    private bool CalcurionClerkSummon() => !usedClerk;

    /// <summary>Summons the Sorter if there is a monster for it to return to the hand.</summary>
    private bool TesselSorterSummon() => Bot.HasInGraveyard(SorterRecoveries);

    /// <summary>Always activates: returns a monster to the hand when summoned, and summons one when destroyed.</summary>
    private bool TesselSorterEffect() =>
        ChooseIds(Card.Location == CardLocation.MonsterZone ? SorterRecoveries : [CalcurionClerk, TesselPatternBook, TesselMender, TesselLooseTile]);

    /// <summary>Summons the Apprentice if a normal monster is still in the deck.</summary>
    private bool TesselApprenticeSummon() => Bot.GetRemainingCount(TesselChip, 1) > 0 || Bot.GetRemainingCount(TesselGrout, 1) > 0;

    /// <summary>Always activates: summons the defender.</summary>
    private bool TesselApprenticeEffect() => ChooseIds(TesselGrout);

    /// <summary>Activates if a spare monster can pay, best one from the hand.</summary>
    private bool TesselPatternBookEffect() =>
        Bot.HasInHand(SpareInHand) ? ChooseIds(SpareInHand) : Bot.HasInMonstersZone(SpareOnField) && ChooseIds(SpareOnField);

    /// <summary>Always activates: trades the least useful monster for the best.</summary>
    private bool TesselMenderEffect()
    {
        AI.SelectCard([.. SpareOnField, TesselApprentice, TesselBorder, TesselMender]);
        AI.SelectNextCard(MenderRevivals);
        return true;
    }

    /// <summary>Always revives itself, in defense.</summary>
    private bool TesselLooseTileEffect() => SummonIn(CardPosition.FaceUpDefence);

    /// <summary>Always revives itself when banished. When summoned it needs a partner in the hand, once a turn.</summary>
    private bool CalcurionClerkEffect()
    {
        if (Card.Location == CardLocation.Removed) return true;
        if (usedClerk || !Bot.HasInHand(ClerkPartners)) return false;
        usedClerk = true;
        return true;
    }

    /// <summary>Links if no attack is lost by it or the opponent is stronger, and if the result is the best attacker.</summary>
    private bool LinkSpSummon() => (Util.IsTurn1OrMain2() || Util.IsOneEnemyBetter())
        && !Bot.GetMonsters().Exists(card => card.IsAttack() && !IsBorrowed(card) && card.Attack >= Card.Attack);

    private static bool IsBorrowed(ClientCard card) => card.Owner == 1;
}
