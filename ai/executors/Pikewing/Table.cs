using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Sends a small tuner to the graveyard and equips it again and again, to climb to a level 8 synchro dragon.</summary>
[Deck("Pikewing", "AI_Pikewing")]
public sealed class PikewingExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int PikewingHatchling = 59755122;
        public const int BeaconForTheBeastFolk = 57103969;
        public const int AskTheWayToTheFair = 73628505;
        public const int TheGorgeWhereTheyNest = 62265044;
        public const int Downdraught = 29863101;
        public const int GorgePostman = 3431737;
        public const int PikewingYearling = 876330;
        public const int RollCallInTheBoneYard = 71490127;
        public const int SoldTheTuningFork = 39701395;
        public const int SignHerePlease = 80280737;
        public const int GustOverTheTor = 5318639;
        public const int BorrowedLantern = 70368879;
        public const int WhatThePeatKeeps = 81439173;
        public const int WhoeverAnswersFirst = 83764718;
        public const int DragonOfOldPloughshares = 76774528;
        public const int Slatewing = 50954680;
        public const int PikewingCaptain = 21249921;
        public const int PikewingSergeant = 28183605;
        public const int FalcryneEvenfall = 44508094;
        public const int PikewingColonel = 34116027;
        public const int IssuedFromStores = 60004971;
        public const int EvenfallByRegisteredPost = 61257789;
        public const int HecklerInTheBackRow = 58120309;
        public const int TheDogsKnewFirst = 44095762;
        public const int EverybodyBehindTheCart = 70342110;
        public const int TheWholeRegimentInOneSkin = 99267150;
    }

    private static readonly int[] SpareInHand = [CardId.PikewingHatchling, CardId.BeaconForTheBeastFolk, CardId.AskTheWayToTheFair,
        CardId.TheGorgeWhereTheyNest, CardId.Downdraught, CardId.GorgePostman, CardId.PikewingYearling];

    private static readonly int[] SpareOnField = [CardId.BeaconForTheBeastFolk, CardId.AskTheWayToTheFair, CardId.RollCallInTheBoneYard,
        CardId.SoldTheTuningFork, CardId.Downdraught, CardId.SignHerePlease, CardId.TheGorgeWhereTheyNest];

    public PikewingExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.SpellSet, DefaultSpellSet);
        AddExecutor(ExecutorType.Activate, CardId.GustOverTheTor, DefaultCard5318639);
        AddExecutor(ExecutorType.Activate, CardId.Downdraught);
        AddExecutor(ExecutorType.Activate, CardId.BorrowedLantern);
        AddExecutor(ExecutorType.Activate, CardId.TheGorgeWhereTheyNest, PlayGorge);
        AddExecutor(ExecutorType.Activate, CardId.AskTheWayToTheFair, AskTheWayToTheFairEffect);
        AddExecutor(ExecutorType.Activate, CardId.WhatThePeatKeeps, WhatThePeatKeepsEffect);
        AddExecutor(ExecutorType.Activate, CardId.WhoeverAnswersFirst, WhoeverAnswersFirstEffect);

        AddExecutor(ExecutorType.Activate, CardId.DragonOfOldPloughshares, DragonOfOldPloughsharesEffect);
        AddExecutor(ExecutorType.Activate, CardId.Slatewing, SlatewingEffect);
        AddExecutor(ExecutorType.Activate, CardId.PikewingHatchling);
        AddExecutor(ExecutorType.Activate, CardId.PikewingCaptain);
        AddExecutor(ExecutorType.Activate, CardId.PikewingYearling, PikewingYearlingEffect);
        AddExecutor(ExecutorType.Activate, CardId.PikewingSergeant);
        AddExecutor(ExecutorType.Activate, CardId.RollCallInTheBoneYard, RollCallInTheBoneYardEffect);

        AddExecutor(ExecutorType.SpSummon, CardId.DragonOfOldPloughshares, DragonOfOldPloughsharesSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.Slatewing, SlatewingSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.FalcryneEvenfall);
        AddExecutor(ExecutorType.SpSummon, CardId.PikewingCaptain);
        AddExecutor(ExecutorType.SpSummon, CardId.PikewingColonel);
        AddExecutor(ExecutorType.Summon, CardId.PikewingHatchling, PikewingHatchlingSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.PikewingYearling, PikewingYearlingSpSummon);
        AddExecutor(ExecutorType.Summon, CardId.PikewingYearling, PikewingYearlingSummon);

        AddExecutor(ExecutorType.Activate, CardId.SoldTheTuningFork);
        AddExecutor(ExecutorType.Activate, CardId.TheGorgeWhereTheyNest, TheGorgeWhereTheyNestEffect);
        AddExecutor(ExecutorType.Activate, CardId.BeaconForTheBeastFolk, BeaconForTheBeastFolkEffect);
        AddExecutor(ExecutorType.Activate, CardId.IssuedFromStores);
        AddExecutor(ExecutorType.Summon, CardId.PikewingSergeant, PikewingSergeantSummon);
        AddExecutor(ExecutorType.MonsterSet, CardId.PikewingHatchling, PikewingHatchlingSet);
        AddExecutor(ExecutorType.SummonOrSet, CardId.GorgePostman);
        AddExecutor(ExecutorType.Activate, CardId.GorgePostman, GorgePostmanEffect);

        AddExecutor(ExecutorType.SpellSet, CardId.RollCallInTheBoneYard, SpareSpellSet);
        AddExecutor(ExecutorType.SpellSet, CardId.AskTheWayToTheFair, SpareSpellSet);
        AddExecutor(ExecutorType.SpellSet, CardId.Downdraught, SpareSpellSet);
        AddExecutor(ExecutorType.SpellSet, CardId.SoldTheTuningFork, SpareSpellSet);

        AddExecutor(ExecutorType.Activate, CardId.EvenfallByRegisteredPost, DefaultCard44508094Effect);
        AddExecutor(ExecutorType.Activate, CardId.FalcryneEvenfall, DefaultCard44508094Effect);
        AddExecutor(ExecutorType.Activate, CardId.HecklerInTheBackRow, DefaultTrap);
        AddExecutor(ExecutorType.Activate, CardId.TheDogsKnewFirst, DefaultTrap);
        AddExecutor(ExecutorType.Activate, CardId.EverybodyBehindTheCart, DefaultTrap);
        AddExecutor(ExecutorType.Activate, CardId.SignHerePlease, SignHerePleaseEffect);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
    }

    /// <summary>Activates the Gorge from the hand if the field zone is empty.</summary>
    private bool PlayGorge() => Card.Location == CardLocation.Hand && DefaultField();

    /// <summary>Discards a spare card for the Hatchling, or for the Sergeant if the Hatchling is at hand.</summary>
    private bool TheGorgeWhereTheyNestEffect()
    {
        if (Card.Location != CardLocation.SpellZone || CardToDiscard() is not { } discard) return false;
        var hasHatchling = Bot.HasInHandOrInMonstersZoneOrInGraveyard(CardId.PikewingHatchling);
        var wanted = hasHatchling ? CardId.PikewingSergeant : CardId.PikewingHatchling;
        if (Bot.GetCountCardInZone([.. Bot.Hand, .. Bot.Graveyard, .. Bot.Banished], wanted) >= 3) return false;
        if (ActivateDescription != AIUtil.GetStringId(CardId.TheGorgeWhereTheyNest, hasHatchling ? 1 : 2)) return false;
        AI.SelectCard(discard);
        AI.SelectNextCard(wanted);
        return true;
    }

    private int? CardToDiscard()
    {
        if (Bot.HasInHand(SpareInHand)) return SpareInHand.First(Bot.HasInHand);
        if (Bot.GetCountCardInZone(Bot.Hand, CardId.PikewingSergeant) > 1) return CardId.PikewingSergeant;
        if (Bot.HasInHand(CardId.EvenfallByRegisteredPost)) return CardId.EvenfallByRegisteredPost;
        if (Bot.HasInHand(CardId.IssuedFromStores)) return CardId.IssuedFromStores;
        return Bot.HasInHand(CardId.RollCallInTheBoneYard) && Bot.GetMonsterCount() == 0 ? CardId.RollCallInTheBoneYard : null;
    }

    /// <summary>Searches for a field spell if there is no Gorge in the hand and no field spell in play.</summary>
    private bool AskTheWayToTheFairEffect() => !Bot.HasInHand(CardId.TheGorgeWhereTheyNest) && DefaultField();

    /// <summary>Always activates: sends the Hatchling to the graveyard.</summary>
    private bool WhatThePeatKeepsEffect() => ChooseIds(CardId.PikewingHatchling, CardId.GorgePostman, CardId.EvenfallByRegisteredPost);

    /// <summary>Revives the bot's strongest monster of 2000 or more, or a stronger normal monster of the opponent.</summary>
    private bool WhoeverAnswersFirstEffect()
    {
        var own = StrongestToRevive(Bot, card => !card.IsCode(CardId.EvenfallByRegisteredPost, CardId.TheWholeRegimentInOneSkin));
        return Choose(StrongestToRevive(Enemy, card => card.HasType(CardType.Normal) && card.Attack > (own?.Attack ?? 0)) ?? own);
    }

    private static ClientCard? StrongestToRevive(ClientField field, Func<ClientCard, bool> fits) =>
        field.GetGraveyardMonsters().Where(card => card.IsCanRevive() && card.Attack >= 2000).OrderBy(card => card.Attack).LastOrDefault(fits);

    /// <summary>Activates if the graveyard holds five dragons below the first Hatchling.</summary>
    private bool RollCallInTheBoneYardEffect()
    {
        var dragons = Bot.Graveyard.TakeWhile(card => !card.IsCode(CardId.PikewingHatchling)).Where(card => card.Race == CardRace.Dragon).Take(5).ToList();
        if (dragons.Count < 5) return false;
        AI.SelectCard(CardId.TheWholeRegimentInOneSkin);
        AI.SelectNextCard(dragons);
        return true;
    }

    /// <summary>Summons the Dragon of Old Ploughshares if the opponent has a dangerous card.</summary>
    private bool DragonOfOldPloughsharesSpSummon() => Util.GetProblematicEnemyCard(3000, canBeTarget: true) != null;

    /// <summary>Gives up a spare spell, or what is worth the least, to destroy a dangerous card or an attacker that the dragon cannot beat.</summary>
    private bool DragonOfOldPloughsharesEffect()
    {
        var target = Util.GetProblematicEnemyCard(3000, canBeTarget: true);
        if (target == null && Util.IsOneEnemyBetterThanValue(2799))
            target = Enemy.GetMonsters().Where(card => card.IsAttack() && !card.IsShouldNotBeTarget()).MaxBy(card => card.Attack);
        if (target == null) return false;
        var spells = Bot.GetSpells();
        AI.SelectCard(CardLists.FirstOf(spells, SpareOnField) ?? spells.FirstOrDefault() ?? Bot.GetMonsters().MinBy(card => card.Attack));
        AI.SelectNextCard(target);
        return true;
    }

    /// <summary>Summons the Slatewing unless the trap for Evenfall is within reach.</summary>
    private bool SlatewingSpSummon() => !Bot.HasInHand(CardId.GorgePostman) && !Bot.HasInHandOrInSpellZone(CardId.SignHerePlease);

    /// <summary>Negates any effect except the bot's own.</summary>
    private bool SlatewingEffect() => Duel.LastChainPlayer != 0;

    /// <summary>Summons the Hatchling only to replace it with a Yearling.</summary>
    private bool PikewingHatchlingSummon() => Bot.HasInHand(CardId.PikewingYearling);

    /// <summary>Sets the Hatchling on an empty field, or to get a first copy into the graveyard.</summary>
    private bool PikewingHatchlingSet() => Bot.GetMonsterCount() == 0 || !Bot.HasInGraveyard(CardId.PikewingHatchling);

    /// <summary>Summons the Yearling in place of a Hatchling, else of a Sergeant.</summary>
    private bool PikewingYearlingSpSummon() => Bot.HasInMonstersZone(CardId.PikewingHatchling)
        ? ChooseIds(CardId.PikewingHatchling)
        : Bot.HasInMonstersZone(CardId.PikewingSergeant) && ChooseIds(CardId.PikewingSergeant);

    /// <summary>Tribute summons the Yearling if it will find a Hatchling, and gives up the weakest monster.</summary>
    private bool PikewingYearlingSummon()
    {
        var findsHatchling = (Bot.HasInMonstersZone(CardId.GorgePostman) && Bot.HasInGraveyard(CardId.PikewingHatchling))
            || Bot.HasInMonstersZone(CardId.PikewingHatchling) || Bot.HasInHand(CardId.IssuedFromStores);
        if (!findsHatchling || Bot.GetMonsters().MinBy(card => card.Attack) is not { } weakest) return false;
        AI.SelectMaterials(weakest);
        return true;
    }

    /// <summary>Always activates: the Yearling equips a Hatchling.</summary>
    private bool PikewingYearlingEffect() => ChooseIds(CardId.PikewingHatchling);

    /// <summary>Summons the Sergeant if he has a Hatchling to equip, or a Yearling to replace him.</summary>
    private bool PikewingSergeantSummon() => Bot.HasInGraveyard(CardId.PikewingHatchling) || Bot.HasInHand(CardId.IssuedFromStores)
        || (Bot.GetMonsterCount() == 0 && Bot.HasInHand(CardId.PikewingYearling));

    /// <summary>Activates the Beacon if another spell zone stays free.</summary>
    private bool BeaconForTheBeastFolkEffect() => Card.Location != CardLocation.Hand || Bot.GetSpellCountWithoutField() < 4;

    /// <summary>Searches for the trap unless one is set.</summary>
    private bool GorgePostmanEffect() => !IsNegated && !Bot.HasInSpellZone(CardId.SignHerePlease);

    /// <summary>Activates the trap in the opponent's turn, or on an Evenfall that has attacked.</summary>
    private bool SignHerePleaseEffect() => IsEnemyTurn
        || (Duel.Phase == DuelPhase.BattleStart && Choose(Bot.GetMonsters().Find(card => card.IsCode(CardId.FalcryneEvenfall) && card.Attacked)));

    /// <summary>Sets a spare spell for the Dragon of Old Ploughshares to destroy, if there is none.</summary>
    private bool SpareSpellSet() => Bot.GetSpellCountWithoutField() < 4
        && !Bot.HasInSpellZone([CardId.BeaconForTheBeastFolk, CardId.Downdraught, CardId.SoldTheTuningFork, CardId.RollCallInTheBoneYard]);
}
