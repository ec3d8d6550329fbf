using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Searches for the understudy, a rite and the ritual monster that the opponent's strength calls for.</summary>
[Deck("Mirrorite", "AI_Mirrorite", DeckAttribute.NotFinished)]
public sealed class MirroriteExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int MirroriteDresser = 52738610;
        public const int PedlarOfLookingGlasses = 23401839;
        public const int VergerWithTooManyHands = 95492061;
        public const int MirroriteUnderstudy = 90307777;
        public const int MothAtTheWindow = 23434538;
        public const int MirroriteInTheWholeTarn = 88240999;
        public const int MirroriteInBlackIce = 52068432;
        public const int MirroriteInAHorseTrough = 25857246;
        public const int MirroriteInARazor = 74122412;
        public const int MirroriteInAShopWindow = 26674724;
        public const int MirroriteInAPuddle = 89463537;
        public const int MirroriteInASpoon = 99185129;
        public const int BreathOnTheGlass = 30312361;
        public const int NightWithoutStars = 53129443;
        public const int KnockingAtEveryDoor = 32807846;
        public const int TooBigForTheBarn = 38120068;
        public const int TakingOffTheDustSheet = 96729612;
        public const int MirroriteRiteOfTheBackwardGlance = 14735698;
        public const int MirroriteRiteOfTheFacingGlasses = 51124303;
        public const int MirroriteRiteOfTheMendedPane = 97211663;
        public const int GustOverTheTor = 5318639;
        public const int ByOrderNoSnares = 51452091;
        public const int HollowVigilBailiff = 46772449;
        public const int CrierWithACrackedBell = 79606837;
    }

    private static readonly int[] MirroriteRituelCard =
    [
        CardId.MirroriteInASpoon, CardId.MirroriteInAPuddle, CardId.MirroriteInTheWholeTarn, CardId.MirroriteInAShopWindow, CardId.MirroriteInBlackIce,
        CardId.MirroriteInARazor, CardId.MirroriteInAHorseTrough,
    ];

    private static readonly int[] MirroriteSpellCard =
        [CardId.MirroriteRiteOfTheBackwardGlance, CardId.MirroriteRiteOfTheFacingGlasses, CardId.MirroriteRiteOfTheMendedPane];

    public MirroriteExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.SpellSet, DefaultSpellSet);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.Activate, CardId.NightWithoutStars, DefaultCard53129443);
        AddExecutor(ExecutorType.Activate, CardId.KnockingAtEveryDoor, Card32807846Effect);
        AddExecutor(ExecutorType.Activate, CardId.TooBigForTheBarn);
        AddExecutor(ExecutorType.Activate, CardId.TakingOffTheDustSheet);
        AddExecutor(ExecutorType.Activate, CardId.MirroriteRiteOfTheBackwardGlance);
        AddExecutor(ExecutorType.Activate, CardId.MirroriteRiteOfTheFacingGlasses);
        AddExecutor(ExecutorType.Activate, CardId.MirroriteRiteOfTheMendedPane);
        AddExecutor(ExecutorType.Activate, CardId.GustOverTheTor, DefaultCard5318639);
        AddExecutor(ExecutorType.Activate, CardId.ByOrderNoSnares);

        AddExecutor(ExecutorType.SummonOrSet, CardId.MirroriteDresser, Card52738610Summon);
        AddExecutor(ExecutorType.MonsterSet, CardId.MirroriteUnderstudy, Card90307777Set);
        AddExecutor(ExecutorType.Summon, CardId.PedlarOfLookingGlasses, Card23401839Summon);
        AddExecutor(ExecutorType.Summon, CardId.VergerWithTooManyHands, Card95492061Summon);
        AddExecutor(ExecutorType.Summon, CardId.BreathOnTheGlass, Card30312361Summon);

        AddExecutor(ExecutorType.Activate, CardId.MirroriteInAPuddle, Card89463537Effect);
        AddExecutor(ExecutorType.Activate, CardId.MirroriteInTheWholeTarn, Card88240999Effect);
        AddExecutor(ExecutorType.Activate, CardId.MirroriteInAHorseTrough, Card25857246Effect);
        AddExecutor(ExecutorType.Activate, CardId.MirroriteInARazor, Card74122412Effect);
        AddExecutor(ExecutorType.Activate, CardId.MirroriteInAShopWindow, Card26674724Effect);
        AddExecutor(ExecutorType.Activate, CardId.MirroriteInASpoon, Card99185129Effect);
        AddExecutor(ExecutorType.Activate, CardId.MirroriteInBlackIce);
        AddExecutor(ExecutorType.Activate, CardId.HollowVigilBailiff, DefaultCard46772449Effect);
        AddExecutor(ExecutorType.Activate, CardId.BreathOnTheGlass, Card30312361Effect);
        AddExecutor(ExecutorType.Activate, CardId.MothAtTheWindow);
        AddExecutor(ExecutorType.Activate, CardId.PedlarOfLookingGlasses, Card23401839Effect);
        AddExecutor(ExecutorType.Activate, CardId.VergerWithTooManyHands, Card26674724Effect);
        AddExecutor(ExecutorType.Activate, CardId.CrierWithACrackedBell);
        AddExecutor(ExecutorType.Activate, CardId.MirroriteUnderstudy);

        AddExecutor(ExecutorType.SpSummon, CardId.MirroriteInBlackIce);
        AddExecutor(ExecutorType.SpSummon, CardId.MirroriteInTheWholeTarn);
        AddExecutor(ExecutorType.SpSummon, CardId.MirroriteInAHorseTrough);
        AddExecutor(ExecutorType.SpSummon, CardId.MirroriteInARazor);
        AddExecutor(ExecutorType.SpSummon, CardId.MirroriteInAShopWindow);
        AddExecutor(ExecutorType.SpSummon, CardId.MirroriteInAPuddle);
        AddExecutor(ExecutorType.SpSummon, CardId.MirroriteInASpoon);
        AddExecutor(ExecutorType.SpSummon, CardId.HollowVigilBailiff, DefaultCard46772449Summon);
    }

    /// <summary>Fetches the understudy if the hand and the graveyard have none.</summary>
    private bool Card32807846Effect() => !Bot.HasInHandOrInGraveyard(CardId.MirroriteUnderstudy) && Take(CardId.MirroriteUnderstudy);

    /// <summary>Summons the dresser only if the hand has neither of the two searchers.</summary>
    private bool Card52738610Summon() => !Bot.HasInHand([CardId.PedlarOfLookingGlasses, CardId.VergerWithTooManyHands]);

    /// <summary>Sets the understudy if nobody else can be summoned.</summary>
    private bool Card90307777Set() => Card52738610Summon() && !Bot.HasInHand(CardId.MirroriteDresser);

    /// <summary>Always summons the pedlar.</summary>
    private bool Card23401839Summon() => true;

    /// <summary>Summons the verger, except that the pedlar goes first once the understudy is in the hand.</summary>
    private bool Card95492061Summon() => !Bot.HasInHand(CardId.PedlarOfLookingGlasses) || !Bot.HasInHand(CardId.MirroriteUnderstudy);

    /// <summary>Summons the breath if the understudy is all that a ritual lacks.</summary>
    private bool Card30312361Summon() =>
        Bot.HasInGraveyard(CardId.MirroriteUnderstudy) && Bot.HasInHand(MirroriteSpellCard) && Bot.HasInHand(MirroriteRituelCard);

    /// <summary>Always activates: the breath revives the understudy.</summary>
    private bool Card30312361Effect() => Take(CardId.MirroriteUnderstudy);

    /// <summary>Activates the puddle if the understudy is in the graveyard.</summary>
    private bool Card89463537Effect() => Bot.HasInGraveyard(CardId.MirroriteUnderstudy) && Take(CardId.MirroriteUnderstudy);

    /// <summary>Activates the tarn if every enemy monster is stronger than 3300.</summary>
    private bool Card88240999Effect() => Util.IsAllEnemyBetterThanValue(3300, true) && Take(CardId.MirroriteInTheWholeTarn);

    /// <summary>Activates the trough at the end of the battle phase.</summary>
    private bool Card25857246Effect() => Duel.Phase == DuelPhase.Battle;

    /// <summary>Activates the razor before the battle to destroy a stronger attacker.</summary>
    private bool Card74122412Effect() =>
        Duel.Phase == DuelPhase.Main1 && Choose(TargetAbove(Util.GetBestAttack(Bot), onlyATK: true));

    /// <summary>Activates the spoon to fetch a rite if the hand has none.</summary>
    private bool Card99185129Effect() => !Bot.HasInHand(MirroriteSpellCard) && Take(CardId.MirroriteRiteOfTheBackwardGlance);

    /// <summary>Always activates: fetches the understudy, a rite, a monster, or the rite that goes with the puddle.</summary>
    private bool Card26674724Effect()
    {
        if (!Bot.HasInHand(CardId.MirroriteUnderstudy)) return Take(CardId.MirroriteUnderstudy);
        if (!Bot.HasInHand(MirroriteSpellCard)) return Take(CardId.MirroriteRiteOfTheBackwardGlance);
        return Take(WantedMonster()
            ?? (HasOnly(CardId.MirroriteInAPuddle, CardId.MirroriteRiteOfTheFacingGlasses) ? CardId.MirroriteRiteOfTheFacingGlasses : null));
    }

    /// <summary>Always activates: the pedlar fetches monsters only.</summary>
    private bool Card23401839Effect() => Take(WantedMonster());

    private int? WantedMonster()
    {
        if (Util.IsOneEnemyBetterThanValue(3300, true) && !Bot.HasInHand(CardId.MirroriteInBlackIce)) return CardId.MirroriteInBlackIce;
        if (Util.IsAllEnemyBetterThanValue(2700, true) && !Bot.HasInHand(CardId.MirroriteInTheWholeTarn)) return CardId.MirroriteInTheWholeTarn;
        return HasOnly(CardId.MirroriteRiteOfTheFacingGlasses, CardId.MirroriteInAPuddle) ? CardId.MirroriteInAPuddle : null;
    }

    private bool HasOnly(int held, int partner) => Bot.HasInHand(held) && !Bot.HasInHand(partner);

    /// <summary>Pre-loads the card, if there is one. Always true.</summary>
    private bool Take(int? code)
    {
        if (code != null) AI.SelectCard(code.Value);
        return true;
    }
}
