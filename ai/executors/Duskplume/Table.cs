using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Fills the field with Duskplume monsters, and makes every synchro monster that it can.</summary>
[Deck("Duskplume", "AI_Duskplume", DeckAttribute.NotFinished)]
public sealed class DuskplumeExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int DuskplumeLatecomer = 81105204;
        public const int DuskplumeSecondOpinion = 85215458;
        public const int DuskplumeHeckler = 2009101;
        public const int DuskplumeThatchPuller = 49003716;
        public const int DuskplumeOutrider = 75498415;
        public const int DuskplumeRingleader = 58820853;
        public const int DuskplumeKnockerUp = 22835145;
        public const int GustOverTheTor = 5318639;
        public const int NightWithoutStars = 53129443;
        public const int TheSkySplits = 12580477;
        public const int TheRookeryElms = 91351370;
        public const int DuskplumeSitter = 46710683;
        public const int DuskplumeMagistrate = 33236860;
        public const int DuskplumeWeathercock = 69031175;
        public const int DuskplumePickpocket = 17377751;
        public const int DuskplumeLatchLifter = 76913983;
        public const int DuskplumeParliament = 9012916;
        public const int TheDogsKnewFirst = 44095762;
        public const int EverybodyBehindTheCart = 70342110;
        public const int ThreeForAFuneral = 59839761;
    }

    private static readonly int[] CoreMonsters = [CardId.DuskplumeLatecomer, CardId.DuskplumeSecondOpinion, CardId.DuskplumeHeckler,
        CardId.DuskplumeThatchPuller, CardId.DuskplumeOutrider, CardId.DuskplumeRingleader, CardId.DuskplumeKnockerUp];

    private static readonly int[] RevivalTargets = [CardId.DuskplumeSecondOpinion, CardId.DuskplumeThatchPuller, CardId.DuskplumeRingleader,
        CardId.DuskplumeLatecomer];

    public DuskplumeExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.SpellSet, DefaultSpellSet);
        AddExecutor(ExecutorType.Activate, CardId.GustOverTheTor, DefaultCard5318639);
        AddExecutor(ExecutorType.Activate, CardId.NightWithoutStars, DefaultCard53129443);
        AddExecutor(ExecutorType.Activate, CardId.TheSkySplits, DefaultCard12580477);
        AddExecutor(ExecutorType.Activate, CardId.TheRookeryElms, TheRookeryElmsEffect);

        AddExecutor(ExecutorType.SpSummon, CardId.DuskplumeLatecomer);
        AddExecutor(ExecutorType.SummonOrSet, CardId.DuskplumeLatecomer);
        AddExecutor(ExecutorType.Summon, CardId.DuskplumeOutrider, DuskplumeOutriderSummon);
        AddExecutor(ExecutorType.Summon, CardId.DuskplumeRingleader, DuskplumeRingleaderSummon);
        AddExecutor(ExecutorType.SummonOrSet, CardId.DuskplumeRingleader);
        AddExecutor(ExecutorType.SpSummon, CardId.DuskplumeThatchPuller);
        AddExecutor(ExecutorType.SummonOrSet, CardId.DuskplumeThatchPuller);
        AddExecutor(ExecutorType.SummonOrSet, CardId.DuskplumeSecondOpinion, DuskplumeSecondOpinionSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.DuskplumeHeckler);
        AddExecutor(ExecutorType.SummonOrSet, CardId.DuskplumeHeckler);
        AddExecutor(ExecutorType.Summon, CardId.DuskplumeKnockerUp, DuskplumeKnockerUpSummon);
        AddExecutor(ExecutorType.MonsterSet, CardId.DuskplumeSitter);

        AddExecutor(ExecutorType.SpSummon, CardId.DuskplumeMagistrate);
        AddExecutor(ExecutorType.SpSummon, CardId.DuskplumeWeathercock);
        AddExecutor(ExecutorType.SpSummon, CardId.DuskplumePickpocket);
        AddExecutor(ExecutorType.SpSummon, CardId.DuskplumeLatchLifter);
        AddExecutor(ExecutorType.SpSummon, CardId.DuskplumeParliament);

        AddExecutor(ExecutorType.Activate, CardId.TheDogsKnewFirst, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.EverybodyBehindTheCart, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.ThreeForAFuneral, ThreeForAFuneralEffect);
        AddExecutor(ExecutorType.Activate, CardId.DuskplumeKnockerUp);
        AddExecutor(ExecutorType.Activate, CardId.DuskplumeRingleader);
        AddExecutor(ExecutorType.Activate, CardId.DuskplumeThatchPuller, DuskplumeThatchPullerEffect);
        AddExecutor(ExecutorType.Activate, CardId.DuskplumeSecondOpinion, AttackUpEffect);
        AddExecutor(ExecutorType.Activate, CardId.DuskplumeOutrider, AttackUpEffect);
        AddExecutor(ExecutorType.Activate, CardId.DuskplumeHeckler, DuskplumeHecklerEffect);
        AddExecutor(ExecutorType.Activate, CardId.DuskplumeMagistrate);
        AddExecutor(ExecutorType.Activate, CardId.DuskplumeParliament);
        AddExecutor(ExecutorType.Activate, CardId.DuskplumeWeathercock);
        AddExecutor(ExecutorType.Activate, CardId.DuskplumeLatchLifter);
        AddExecutor(ExecutorType.Activate, CardId.DuskplumePickpocket);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
    }

    private int CoreMonsterCount => Bot.GetMonsters().Count(card => card.IsCode(CoreMonsters));

    /// <summary>Activates the Rookery Elms if no copy is on the field; searches for the Heckler.</summary>
    private bool TheRookeryElmsEffect()
    {
        if (Card.Location == CardLocation.Hand && Bot.HasInSpellZone(Card.Id)) return false;
        if (ActivateDescription == AIUtil.GetStringId(Card.Id, 0)) AI.SelectCard(CardId.DuskplumeHeckler);
        return true;
    }

    /// <summary>Summons the Outrider when it needs no tribute.</summary>
    private bool DuskplumeOutriderSummon() => Bot.GetMonsterCount() == 0 && Enemy.GetMonsterCount() > 0;

    /// <summary>Summons the Ringleader beside an Outrider, unless a monster has enough attack already.</summary>
    private bool DuskplumeRingleaderSummon() =>
        Bot.HasInMonstersZone(CardId.DuskplumeOutrider) && Bot.GetMonsters().GetHighestAttackMonster() is { Attack: < 3800 };

    /// <summary>Summons Second Opinion only if the hand has no other Duskplume monster.</summary>
    private bool DuskplumeSecondOpinionSummon() => !Bot.Hand.Exists(card => card.IsCode(CoreMonsters) && !card.IsCode(CardId.DuskplumeSecondOpinion));

    /// <summary>Summons the Knocker-Up if the graveyard has a monster for its effect.</summary>
    private bool DuskplumeKnockerUpSummon() => Bot.HasInGraveyard(RevivalTargets);

    /// <summary>Activates the Thatch-Puller if there is any Duskplume monster on the field.</summary>
    private bool DuskplumeThatchPullerEffect() => CoreMonsterCount > 0;

    /// <summary>Activates Three for a Funeral if the bot has exactly three Duskplume monsters.</summary>
    private bool ThreeForAFuneralEffect() => CoreMonsterCount == 3;

    /// <summary>Activates the Heckler while face-up; weakens the strongest enemy monster.</summary>
    private bool DuskplumeHecklerEffect()
    {
        if (!Card.IsFaceup()) return false;
        AI.SelectCard(Enemy.GetMonsters().GetHighestAttackMonster());
        return true;
    }

    /// <summary>Raises attack if an enemy monster's attack or defense exceeds the bot's best attack, and no other card has just answered that.</summary>
    private bool AttackUpEffect() => Duel.LastChainPlayer != 0 && Bot.GetMonsters().GetHighestAttackMonster() is { } best
        && (best.Attack < Enemy.GetMonsters().GetHighestAttackMonster()?.Attack || best.Attack < Enemy.GetMonsters().GetHighestDefenseMonster()?.Defense);
}
