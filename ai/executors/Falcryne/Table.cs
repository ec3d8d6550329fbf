using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Gets a large dragon into the graveyard, and summons it from there or replaces a small one with it.</summary>
[Deck("Falcryne", "AI_Falcryne", DeckAttribute.Easy)]
public sealed class FalcryneExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int MoorwatchDitcher = 43096270;
        public const int MoorwatchDrover = 11091375;
        public const int FalcryneUnanswered = 79473793;
        public const int FalcryneQuillmother = 48229808;
        public const int FalcryneInkfeather = 11224103;
        public const int MailCoachInAHurry = 70095154;
        public const int FalcryneUnsent = 84914462;
        public const int FalcryneFoldedTwice = 47013502;
        public const int FalcryneOnTheWindowsill = 9666558;
        public const int TheSkySplits = 12580477;
        public const int TroubleAtTheFord = 26412047;
        public const int NightWithoutStars = 53129443;
        public const int BootsOffAtTheDoor = 66788016;
        public const int PaperKnife = 81385346;
        public const int WhatThePeatKeeps = 81439173;
        public const int WhoeverAnswersFirst = 83764718;
        public const int GustOverTheTor = 5318639;
        public const int TheOldUniformStillFits = 80600103;
        public const int TheSortingOffice = 50913601;
        public const int RefoldedAlongOldLines = 20638610;
        public const int TheDogsKnewFirst = 44095762;
        public const int EverybodyBehindTheCart = 70342110;
    }

    private const int MinAttackToRevive = 1000;

    public FalcryneExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.SpellSet, DefaultSpellSet);
        AddExecutor(ExecutorType.Activate, CardId.FalcryneInkfeather);
        AddExecutor(ExecutorType.Activate, CardId.PaperKnife, DefaultCard5318639);
        AddExecutor(ExecutorType.Activate, CardId.GustOverTheTor, DefaultCard5318639);
        AddExecutor(ExecutorType.Activate, CardId.WhatThePeatKeeps, WhatThePeatKeepsEffect);
        AddExecutor(ExecutorType.Activate, CardId.TheSortingOffice, DefaultField);
        AddExecutor(ExecutorType.Activate, CardId.NightWithoutStars, DefaultCard53129443);
        AddExecutor(ExecutorType.SpSummon, CardId.MailCoachInAHurry);
        AddExecutor(ExecutorType.Activate, CardId.TheSkySplits, DefaultCard12580477);
        AddExecutor(ExecutorType.Activate, CardId.TroubleAtTheFord, DefaultCard26412047);
        AddExecutor(ExecutorType.Activate, CardId.BootsOffAtTheDoor);
        AddExecutor(ExecutorType.Activate, CardId.TheOldUniformStillFits, TheOldUniformStillFitsEffect);
        AddExecutor(ExecutorType.Activate, CardId.WhoeverAnswersFirst, WhoeverAnswersFirstEffect);

        AddExecutor(ExecutorType.Summon, CardId.FalcryneUnanswered, FalcryneUnansweredSummon);
        AddExecutor(ExecutorType.Summon, CardId.FalcryneInkfeather, DefaultMonsterSummon);
        AddExecutor(ExecutorType.Summon, CardId.MoorwatchDitcher);
        AddExecutor(ExecutorType.SummonOrSet, CardId.FalcryneUnsent);
        AddExecutor(ExecutorType.SummonOrSet, CardId.FalcryneFoldedTwice);
        AddExecutor(ExecutorType.MonsterSet, CardId.FalcryneOnTheWindowsill);
        AddExecutor(ExecutorType.SummonOrSet, CardId.MoorwatchDrover);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);

        AddExecutor(ExecutorType.Activate, CardId.FalcryneQuillmother, FalcryneQuillmotherEffect);
        AddExecutor(ExecutorType.Activate, CardId.TheDogsKnewFirst, DefaultTrap);
        AddExecutor(ExecutorType.Activate, CardId.EverybodyBehindTheCart, DefaultTrap);
        AddExecutor(ExecutorType.Activate, CardId.RefoldedAlongOldLines, RefoldedAlongOldLinesEffect);
    }

    /// <summary>Sends Falcryne, Unanswered to the graveyard, unless a copy is in the hand or graveyard already.</summary>
    private bool WhatThePeatKeepsEffect()
    {
        if (Bot.HasInHandOrInGraveyard(CardId.FalcryneUnanswered) || Bot.Banished.GetCardCount(CardId.FalcryneUnanswered) >= 2) return false;
        return ChooseIds(CardId.FalcryneUnanswered);
    }

    /// <summary>Summons the strongest normal monster from the graveyard, but not from the enemy's end phase until the bot's main phase.</summary>
    private bool TheOldUniformStillFitsEffect()
    {
        if (IsEnemyTurn ? Duel.Phase == DuelPhase.End : Duel.Phase is DuelPhase.Draw or DuelPhase.Standby) return false;
        return Choose(Strongest(Bot.Graveyard, MinAttackToRevive, card => card.HasType(CardType.Normal)));
    }

    /// <summary>Summons the strongest monster from the bot's graveyard, or a stronger normal monster from the enemy's.</summary>
    private bool WhoeverAnswersFirstEffect()
    {
        var own = Strongest(Bot.Graveyard, MinAttackToRevive, card => card.IsCanRevive());
        var minAttack = own == null ? MinAttackToRevive : own.Attack + 1;
        return Choose(Strongest(Enemy.Graveyard, minAttack, card => card.IsCanRevive() && card.HasType(CardType.Normal)) ?? own);
    }

    /// <summary>Summons Falcryne, Unanswered, but prefers Inkfeather while the enemy has a monster below 2300.</summary>
    private bool FalcryneUnansweredSummon()
    {
        var waits = Enemy.GetMonsterCount() > 0 && !Util.IsAllEnemyBetterThanValue(2299)
            && Duel.MainPhase.SummonableCards.ContainsCardWithId(CardId.FalcryneInkfeather);
        return !waits && DefaultMonsterSummon();
    }

    /// <summary>Activates the Quillmother in response to any effect of the enemy.</summary>
    private bool FalcryneQuillmotherEffect() => Duel.LastChainPlayer == 1;

    /// <summary>Replaces the weakest dragon, with at most 2000 attack, by the strongest one with at least 2300.</summary>
    private bool RefoldedAlongOldLinesEffect()
    {
        var weak = FaceupMonsters.Where(card => card.HasRace(CardRace.Dragon) && card.Attack <= 2000).MinBy(card => card.Attack);
        var strong = Strongest(Bot.Hand.Concat(Bot.Graveyard), 2300, card => card.HasRace(CardRace.Dragon) && !card.IsCode(CardId.FalcryneQuillmother));
        if (weak == null || strong == null) return false;
        AI.SelectCard(weak);
        AI.SelectNextCard(strong);
        return true;
    }

    private static ClientCard? Strongest(IEnumerable<ClientCard> cards, int minAttack, Func<ClientCard, bool> fits) =>
        cards.Where(card => card.IsMonster() && card.Attack >= minAttack && fits(card)).MaxBy(card => card.Attack);
}
