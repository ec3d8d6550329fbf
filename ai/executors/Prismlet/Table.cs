using ArcanSharp.KelWrapper.Enums;
using Corvane3;

namespace Auton.Game.AI.Decks;

/// <summary>Pairs normal monsters of the same name for the xyz monster that fits the board, behind traps against attacks.</summary>
[Deck("Prismlet", "AI_Prismlet")]
public sealed class PrismletExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int PrismletGreen = 18108166;
        public const int PrismletYellow = 74852097;
        public const int PrismletIndigo = 75195825;
        public const int BuglerOfTheMorningShift = 87979586;
        public const int PrismletBlue = 33256280;
        public const int PikeOlderThanThePond = 81823360;
        public const int HareAtTheRainbowsEnd = 85138716;
        public const int SomebodyAtTheDoor = 911883;
        public const int HighWindOnWashingDay = 18144506;
        public const int WellOfForgetting = 35261759;
        [Contract] public const int WhoeverAnswersFirst = 83764718;
        public const int LooseScree = 97169186;
        public const int SleetInTheirFaces = 40838625;
        public const int FordInSpate = 47475363;
        public const int SplitTheBill = 75249652;
        public const int RainStopsPlay = 5650082;
        public const int TheDogsKnewFirst = 44095762;
        public const int LowSunInTheEyes = 20522190;
        public const int BogWithNoBottom = 29401950;
        public const int SoftGroundForShowOffs = 29616929;
        public const int HecklerInTheBackRow = 58120309;
        public const int FalcryneForgewing = 80666118;
        public const int PrismletArchEntire = 18239909;
        public const int FalcryneEvenfall = 44508094;
        public const int HollowVigilLamplighter = 56832966;
        public const int PrismletMoonbow = 37279508;
        public const int MoorwatchKeeperOfTheNarrowBridge = 84013237;
        public const int PrismletPikeRainbowBacked = 74294676;
        public const int PrismletBurningGlass = 82697249;
        public const int HollowVigilTurnkey = 82633039;
        public const int PrismletSunDog = 61344030;
        public const int PrismletKingfisher = 22653490;
        public const int HollowVigilBailiff = 46772449;
        public const int PoacherBehindTheWall = 12014404;
        public const int PrismletFogbow = 359563;
        public const int PrismletSundew = 6511113;
    }

    /// <summary>The answer to a prompt for material to detach: any will do.</summary>
    private const int AnyMaterial = 0;

    public PrismletExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CardId.HighWindOnWashingDay);
        AddExecutor(ExecutorType.Activate, CardId.SomebodyAtTheDoor, SomebodyAtTheDoorEffect);
        AddExecutor(ExecutorType.Summon, CardId.HareAtTheRainbowsEnd, HareAtTheRainbowsEndSummon);
        AddExecutor(ExecutorType.Activate, CardId.HareAtTheRainbowsEnd, HareAtTheRainbowsEndEffect);
        AddExecutor(ExecutorType.Activate, CardId.WellOfForgetting, DefaultCard35261759);
        AddExecutor(ExecutorType.Summon, CardId.BuglerOfTheMorningShift, BuglerOfTheMorningShiftSummon);
        AddExecutor(ExecutorType.Summon, CardId.PikeOlderThanThePond, PikeOlderThanThePondSummon);
        AddExecutor(ExecutorType.Summon, CardId.PrismletIndigo, PrismletIndigoSummon);
        AddExecutor(ExecutorType.Summon, CardId.PrismletGreen, PrismletGreenSummon);
        AddExecutor(ExecutorType.Summon, CardId.PrismletYellow, PrismletYellowSummon);
        AddExecutor(ExecutorType.Summon, CardId.PrismletBlue, PrismletBlueSummon);
        AddExecutor(ExecutorType.Summon, NormalSummon);

        AddExecutor(ExecutorType.SpSummon, CardId.PrismletArchEntire, PrismletArchEntireSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.PrismletArchEntire, PrismletArchEntireEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.PoacherBehindTheWall, PoacherBehindTheWallSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.PoacherBehindTheWall);
        AddExecutor(ExecutorType.SpSummon, CardId.HollowVigilBailiff, DefaultCard46772449Summon);
        AddExecutor(ExecutorType.Activate, CardId.HollowVigilBailiff, DefaultCard46772449Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.PrismletPikeRainbowBacked, PrismletPikeRainbowBackedSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.PrismletPikeRainbowBacked, PrismletPikeRainbowBackedEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.PrismletFogbow, PrismletFogbowSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.PrismletFogbow);
        AddExecutor(ExecutorType.SpSummon, CardId.PrismletSunDog, PrismletSunDogSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.PrismletSunDog, PrismletSunDogEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.PrismletKingfisher, PrismletKingfisherSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.PrismletKingfisher, PrismletKingfisherEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.PrismletMoonbow, PrismletMoonbowSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.PrismletMoonbow);
        AddExecutor(ExecutorType.SpSummon, CardId.PrismletSundew, PrismletSundewSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.PrismletSundew);
        AddExecutor(ExecutorType.Activate, CardId.LooseScree, DefaultCard97169186);
        AddExecutor(ExecutorType.SpSummon, CardId.HollowVigilTurnkey, DefaultCard82633039Summon);
        AddExecutor(ExecutorType.Activate, CardId.HollowVigilTurnkey, DefaultCard82633039Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.PrismletArchEntire, PrismletArchEntireSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.PrismletArchEntire, PrismletArchEntireEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.FalcryneForgewing, DefaultCard80666118Summon);
        AddExecutor(ExecutorType.Activate, CardId.FalcryneForgewing, DefaultCard80666118Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.MoorwatchKeeperOfTheNarrowBridge, DefaultCard56832966Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.HollowVigilLamplighter);
        AddExecutor(ExecutorType.Activate, CardId.HollowVigilLamplighter, DefaultCard56832966Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.FalcryneEvenfall, DefaultCard44508094Summon);
        AddExecutor(ExecutorType.Activate, CardId.FalcryneEvenfall, DefaultCard44508094Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.PrismletBurningGlass, PrismletBurningGlassSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.PrismletBurningGlass, PrismletBurningGlassEffect);

        AddExecutor(ExecutorType.SpellSet, CardId.HecklerInTheBackRow, TrapSet);
        AddExecutor(ExecutorType.SpellSet, CardId.SleetInTheirFaces, TrapSet);
        AddExecutor(ExecutorType.SpellSet, CardId.FordInSpate, TrapSet);
        AddExecutor(ExecutorType.SpellSet, CardId.SplitTheBill, TrapSet);
        AddExecutor(ExecutorType.SpellSet, CardId.RainStopsPlay, TrapSet);
        AddExecutor(ExecutorType.SpellSet, CardId.TheDogsKnewFirst, TrapSet);
        AddExecutor(ExecutorType.SpellSet, CardId.LowSunInTheEyes, TrapSet);
        AddExecutor(ExecutorType.SpellSet, CardId.BogWithNoBottom, TrapSet);
        AddExecutor(ExecutorType.SpellSet, CardId.SoftGroundForShowOffs, TrapSet);

        AddExecutor(ExecutorType.Activate, CardId.HecklerInTheBackRow, DefaultTrap);
        AddExecutor(ExecutorType.Activate, CardId.SleetInTheirFaces, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.FordInSpate, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.SplitTheBill, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.RainStopsPlay, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.TheDogsKnewFirst, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.LowSunInTheEyes, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.BogWithNoBottom, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.SoftGroundForShowOffs, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
    }

    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        if (!defender.IsMonsterHasPreventActivationEffectInBattle() && Bot.HasInMonstersZone(CardId.PrismletMoonbow, notDisabled: true, hasXyzMaterial: true))
            attacker.RealPower += 1000;
        return base.OnPreBattleBetween(attacker, defender);
    }

    /// <summary>Selects the first two cards of the same name.</summary>
    public override IList<ClientCard>? OnSelectXyzMaterial(IList<ClientCard> cards, int min, int max)
    {
        Logger.DebugWriteLine($"OnSelectXyzMaterial {cards.Count} {min} {max}");
        var pairs = cards.SelectMany(card => cards.Where(twin => twin != card && card.IsCode(twin.Id)), (card, twin) => new[] { card, twin });
        return Util.CheckSelectCount(pairs.FirstOrDefault() ?? [], cards, min, max);
    }

    /// <summary>Always activates: summons a partner for what the hand can summon.</summary>
    private bool SomebodyAtTheDoorEffect()
    {
        int[] singles = Util.IsTurn1OrMain2()
            ? [CardId.PrismletGreen, CardId.PikeOlderThanThePond, CardId.BuglerOfTheMorningShift]
            : [CardId.PikeOlderThanThePond, CardId.PrismletIndigo, CardId.PrismletYellow];
        if (Bot.HasInHand(CardId.HareAtTheRainbowsEnd)) AI.SelectCard(CardId.PrismletGreen, CardId.PrismletYellow, CardId.PikeOlderThanThePond);
        else if (Bot.HasInHand(singles)) AI.SelectCard(singles.First(Bot.HasInHand));
        else if (!Util.IsTurn1OrMain2() && Bot.HasInHand(CardId.BuglerOfTheMorningShift)) AI.SelectCard(CardId.PrismletBlue, CardId.PrismletIndigo);
        return true;
    }

    /// <summary>Summons the Hare if there is a zone for the xyz monster, or if its pair can beat enemy monsters by itself.</summary>
    private bool HareAtTheRainbowsEndSummon()
    {
        if (IsNegated) return false;
        return Util.GetBotAvailZonesFromExtraDeck() >= 1 || !Util.IsOneEnemyBetterThanValue(1899)
            || Bot.GetMonsters().Count(card => card.Attack > 1899) < Enemy.GetMonsters().Count(card => card.GetDefensePower() < 1900);
    }

    /// <summary>Always activates. If no battle follows, the Hare summons pairs for a defensive xyz monster.</summary>
    private bool HareAtTheRainbowsEndEffect()
    {
        if (Util.IsTurn1OrMain2()) AI.SelectCard(CardId.PikeOlderThanThePond, CardId.PrismletGreen);
        else AI.SelectCard(CardId.PrismletIndigo, CardId.PrismletYellow, CardId.PikeOlderThanThePond, CardId.PrismletBlue, CardId.BuglerOfTheMorningShift);
        return true;
    }

    // A monster whose twin is on the field is summoned before all others.
    private bool BuglerOfTheMorningShiftSummon() => Bot.HasInMonstersZone(CardId.BuglerOfTheMorningShift);
    private bool PikeOlderThanThePondSummon() => Bot.HasInMonstersZone(CardId.PikeOlderThanThePond);
    private bool PrismletIndigoSummon() => Bot.HasInMonstersZone(CardId.PrismletIndigo);
    private bool PrismletGreenSummon() => Bot.HasInMonstersZone(CardId.PrismletGreen);
    private bool PrismletYellowSummon() => Bot.HasInMonstersZone(CardId.PrismletYellow);
    private bool PrismletBlueSummon() => Bot.HasInMonstersZone(CardId.PrismletBlue);

    /// <summary>Summons anything except the Hare, which has a condition of its own.</summary>
    private bool NormalSummon() => !Card.IsCode(CardId.HareAtTheRainbowsEnd);

    /// <summary>Sets traps unless the bot's Burning-Glass keeps set cards from working.</summary>
    private bool TrapSet() => !Bot.HasInMonstersZone(CardId.PrismletBurningGlass, notDisabled: true, hasXyzMaterial: true);

    /// <summary>Summons the Arch if the opponent has a dangerous card.</summary>
    private bool PrismletArchEntireSpSummon() => Util.GetProblematicEnemyCard() != null;

    /// <summary>Always uses the Arch's summon. Destroys a pendulum card if that removes the most dangerous card, or any other.</summary>
    private bool PrismletArchEntireEffect()
    {
        if (ActivateDescription == AIUtil.GetStringId(CardId.PrismletArchEntire, 1)) return true;
        var cards = Enemy.GetMonsters().Concat(Enemy.GetSpells()).ToList();
        var target = Util.GetProblematicEnemyCard();
        var pendulum = cards.Find(card => card.HasType(CardType.Pendulum) && card != target);
        if (pendulum != null) target ??= cards.Find(card => card != pendulum);
        if (target == null) return false;
        AI.SelectCard(pendulum);
        AI.SelectNextCard(target);
        return true;
    }

    /// <summary>Summons the Poacher if his damage wins the duel.</summary>
    private bool PoacherBehindTheWallSpSummon() => Enemy.LifePoints <= 800 && SummonIn(CardPosition.FaceUpDefence);

    /// <summary>Summons the Pike for the opponent's turn, or if it beats what its material cannot.</summary>
    private bool PrismletPikeRainbowBackedSpSummon() => IsStepUp(2000, 2400) || Util.IsTurn1OrMain2();

    private bool PrismletPikeRainbowBackedEffect() => DefaultTrap();

    /// <summary>Summons the Fogbow for the opponent's turn.</summary>
    private bool PrismletFogbowSpSummon() => Util.IsTurn1OrMain2() && SummonIn(CardPosition.FaceUpDefence);

    /// <summary>Summons the Sun Dog, and activates it, against an attacker above 2000.</summary>
    private bool PrismletSunDogSpSummon() => Util.GetOneEnemyBetterThanValue(2000, true) is { } target && DetachAgainst(target);

    private bool PrismletSunDogEffect() => PrismletSunDogSpSummon();

    /// <summary>Summons the Kingfisher if the opponent has a set or dangerous card.</summary>
    private bool PrismletKingfisherSpSummon() =>
        Enemy.GetMonsters().Concat(Enemy.GetSpells()).Any(card => card.IsFacedown()) || Util.GetProblematicEnemyCard() != null;

    /// <summary>Always activates: the Kingfisher destroys the most dangerous card, if there is one.</summary>
    private bool PrismletKingfisherEffect() => DetachAgainst(Util.GetProblematicEnemyCard());

    /// <summary>Summons the Moonbow if it beats what its material cannot.</summary>
    private bool PrismletMoonbowSpSummon() => IsStepUp(1700, 3600);

    /// <summary>Summons the Sundew for the opponent's turn if one of its traps is in the deck.</summary>
    private bool PrismletSundewSpSummon() =>
        Util.IsTurn1OrMain2() && Bot.GetRemainingCount(CardId.BogWithNoBottom, 1) + Bot.GetRemainingCount(CardId.SoftGroundForShowOffs, 1) > 0
        && SummonIn(CardPosition.FaceUpDefence);

    /// <summary>Summons the Burning-Glass if the bot has few cards on the field, to beat an enemy monster or at the end of the turn.</summary>
    private bool PrismletBurningGlassSpSummon() =>
        Bot.GetFieldCount() <= 3 && ((Util.IsOneEnemyBetter() && !Util.IsOneEnemyBetterThanValue(2300, true)) || Util.IsTurn1OrMain2());

    /// <summary>Draws in the opponent's turn if the bot has few cards on the field, and in the bot's own when targeted.</summary>
    private bool PrismletBurningGlassEffect() => IsOwnTurn ? Util.IsChainTarget(Card) : Bot.GetFieldCount() <= 2;

    /// <summary>True if every enemy monster beats the material, and no attacker beats the xyz monster.</summary>
    private bool IsStepUp(int material, int summoned) => Util.IsAllEnemyBetterThanValue(material) && !Util.IsOneEnemyBetterThanValue(summoned, true);

    private bool DetachAgainst(ClientCard? target)
    {
        AI.SelectCard(AnyMaterial);
        AI.SelectNextCard(target);
        return true;
    }
}
