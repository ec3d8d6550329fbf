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

    private static readonly int[] RitualMonsters =
    [
        CardId.MirroriteInASpoon, CardId.MirroriteInAPuddle, CardId.MirroriteInTheWholeTarn, CardId.MirroriteInAShopWindow, CardId.MirroriteInBlackIce,
        CardId.MirroriteInARazor, CardId.MirroriteInAHorseTrough,
    ];

    private static readonly int[] RitualSpells =
        [CardId.MirroriteRiteOfTheBackwardGlance, CardId.MirroriteRiteOfTheFacingGlasses, CardId.MirroriteRiteOfTheMendedPane];

    public MirroriteExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.SpellSet, DefaultSpellSet);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.Activate, CardId.NightWithoutStars, DefaultCard53129443);
        AddExecutor(ExecutorType.Activate, CardId.KnockingAtEveryDoor, KnockingAtEveryDoorEffect);
        AddExecutor(ExecutorType.Activate, CardId.TooBigForTheBarn);
        AddExecutor(ExecutorType.Activate, CardId.TakingOffTheDustSheet);
        AddExecutor(ExecutorType.Activate, CardId.MirroriteRiteOfTheBackwardGlance);
        AddExecutor(ExecutorType.Activate, CardId.MirroriteRiteOfTheFacingGlasses);
        AddExecutor(ExecutorType.Activate, CardId.MirroriteRiteOfTheMendedPane);
        AddExecutor(ExecutorType.Activate, CardId.GustOverTheTor, DefaultCard5318639);
        AddExecutor(ExecutorType.Activate, CardId.ByOrderNoSnares);

        AddExecutor(ExecutorType.SummonOrSet, CardId.MirroriteDresser, MirroriteDresserSummon);
        AddExecutor(ExecutorType.MonsterSet, CardId.MirroriteUnderstudy, MirroriteUnderstudySet);
        AddExecutor(ExecutorType.Summon, CardId.PedlarOfLookingGlasses, PedlarOfLookingGlassesSummon);
        AddExecutor(ExecutorType.Summon, CardId.VergerWithTooManyHands, VergerWithTooManyHandsSummon);
        AddExecutor(ExecutorType.Summon, CardId.BreathOnTheGlass, BreathOnTheGlassSummon);

        AddExecutor(ExecutorType.Activate, CardId.MirroriteInAPuddle, MirroriteInAPuddleEffect);
        AddExecutor(ExecutorType.Activate, CardId.MirroriteInTheWholeTarn, MirroriteInTheWholeTarnEffect);
        AddExecutor(ExecutorType.Activate, CardId.MirroriteInAHorseTrough, MirroriteInAHorseTroughEffect);
        AddExecutor(ExecutorType.Activate, CardId.MirroriteInARazor, MirroriteInARazorEffect);
        AddExecutor(ExecutorType.Activate, CardId.MirroriteInAShopWindow, SearcherEffect);
        AddExecutor(ExecutorType.Activate, CardId.MirroriteInASpoon, MirroriteInASpoonEffect);
        AddExecutor(ExecutorType.Activate, CardId.MirroriteInBlackIce);
        AddExecutor(ExecutorType.Activate, CardId.HollowVigilBailiff, DefaultCard46772449Effect);
        AddExecutor(ExecutorType.Activate, CardId.BreathOnTheGlass, BreathOnTheGlassEffect);
        AddExecutor(ExecutorType.Activate, CardId.MothAtTheWindow, DefaultCard23434538);
        AddExecutor(ExecutorType.Activate, CardId.PedlarOfLookingGlasses, PedlarOfLookingGlassesEffect);
        AddExecutor(ExecutorType.Activate, CardId.VergerWithTooManyHands, SearcherEffect);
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
    private bool KnockingAtEveryDoorEffect() => !Bot.HasInHandOrInGraveyard(CardId.MirroriteUnderstudy) && Take(CardId.MirroriteUnderstudy);

    /// <summary>Summons the dresser only if the hand has neither of the two searchers.</summary>
    private bool MirroriteDresserSummon() => !Bot.HasInHand([CardId.PedlarOfLookingGlasses, CardId.VergerWithTooManyHands]);

    /// <summary>Sets the understudy if nobody else can be summoned.</summary>
    private bool MirroriteUnderstudySet() => MirroriteDresserSummon() && !Bot.HasInHand(CardId.MirroriteDresser);

    /// <summary>Always summons the pedlar.</summary>
    private bool PedlarOfLookingGlassesSummon() => true;

    /// <summary>Summons the verger, except that the pedlar goes first once the understudy is in the hand.</summary>
    private bool VergerWithTooManyHandsSummon() => !Bot.HasInHand(CardId.PedlarOfLookingGlasses) || !Bot.HasInHand(CardId.MirroriteUnderstudy);

    /// <summary>Summons the breath if the understudy is all that a ritual lacks.</summary>
    private bool BreathOnTheGlassSummon() => Bot.HasInGraveyard(CardId.MirroriteUnderstudy) && Bot.HasInHand(RitualSpells) && Bot.HasInHand(RitualMonsters);

    /// <summary>Always activates: the breath revives the understudy.</summary>
    private bool BreathOnTheGlassEffect() => Take(CardId.MirroriteUnderstudy);

    /// <summary>Activates the puddle if the understudy is in the graveyard.</summary>
    private bool MirroriteInAPuddleEffect() => Bot.HasInGraveyard(CardId.MirroriteUnderstudy) && Take(CardId.MirroriteUnderstudy);

    /// <summary>Activates the tarn if every enemy monster is stronger than 3300.</summary>
    private bool MirroriteInTheWholeTarnEffect() => Util.IsAllEnemyBetterThanValue(3300, true) && Take(CardId.MirroriteInTheWholeTarn);

    /// <summary>Activates the trough at the end of the battle phase.</summary>
    private bool MirroriteInAHorseTroughEffect() => Duel.Phase == DuelPhase.Battle;

    /// <summary>Activates the razor before the battle to destroy a stronger attacker.</summary>
    private bool MirroriteInARazorEffect() => Duel.Phase == DuelPhase.Main1 && Choose(TargetAbove(Util.GetBestAttack(Bot), onlyATK: true));

    /// <summary>Activates the spoon to fetch a rite if the hand has none.</summary>
    private bool MirroriteInASpoonEffect() => !Bot.HasInHand(RitualSpells) && Take(CardId.MirroriteRiteOfTheBackwardGlance);

    /// <summary>Always activates: fetches the understudy, a rite, a monster, or the rite that goes with the puddle.</summary>
    private bool SearcherEffect()
    {
        if (!Bot.HasInHand(CardId.MirroriteUnderstudy)) return Take(CardId.MirroriteUnderstudy);
        if (!Bot.HasInHand(RitualSpells)) return Take(CardId.MirroriteRiteOfTheBackwardGlance);
        return Take(WantedMonster()
            ?? (HasOnly(CardId.MirroriteInAPuddle, CardId.MirroriteRiteOfTheFacingGlasses) ? CardId.MirroriteRiteOfTheFacingGlasses : null));
    }

    /// <summary>Always activates: the pedlar fetches monsters only.</summary>
    private bool PedlarOfLookingGlassesEffect() => Take(WantedMonster());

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
