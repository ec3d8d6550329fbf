using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Brings two normal monsters of one name together for the xyz monster that fits the board, behind traps against attacks.</summary>
[Deck("Prismlet", "AI_Prismlet")]
public sealed partial class PrismletExecutor : DefaultExecutor
{
    public PrismletExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CardId.HighWindOnWashingDay);
        AddExecutor(ExecutorType.Activate, CardId.SomebodyAtTheDoor, Card911883Effect);
        AddExecutor(ExecutorType.Summon, CardId.HareAtTheRainbowsEnd, Card85138716Summon);
        AddExecutor(ExecutorType.Activate, CardId.HareAtTheRainbowsEnd, Card85138716Effect);
        AddExecutor(ExecutorType.Activate, CardId.WellOfForgetting, DefaultCard35261759);
        AddExecutor(ExecutorType.Summon, CardId.BuglerOfTheMorningShift, Card87979586Summon);
        AddExecutor(ExecutorType.Summon, CardId.PikeOlderThanThePond, Card81823360Summon);
        AddExecutor(ExecutorType.Summon, CardId.PrismletIndigo, Card75195825Summon);
        AddExecutor(ExecutorType.Summon, CardId.PrismletGreen, Card18108166Summon);
        AddExecutor(ExecutorType.Summon, CardId.PrismletYellow, Card74852097Summon);
        AddExecutor(ExecutorType.Summon, CardId.PrismletBlue, Card33256280Summon);
        AddExecutor(ExecutorType.Summon, NormalSummon);

        AddExecutor(ExecutorType.SpSummon, CardId.PrismletArchEntire, Card18239909Summon);
        AddExecutor(ExecutorType.Activate, CardId.PrismletArchEntire, Card18239909Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.PoacherBehindTheWall, Card12014404Summon);
        AddExecutor(ExecutorType.Activate, CardId.PoacherBehindTheWall);
        AddExecutor(ExecutorType.SpSummon, CardId.HollowVigilBailiff, DefaultCard46772449Summon);
        AddExecutor(ExecutorType.Activate, CardId.HollowVigilBailiff, DefaultCard46772449Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.PrismletPikeRainbowBacked, Card74294676Summon);
        AddExecutor(ExecutorType.Activate, CardId.PrismletPikeRainbowBacked, Card74294676Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.PrismletFogbow, Card359563Summon);
        AddExecutor(ExecutorType.Activate, CardId.PrismletFogbow);
        AddExecutor(ExecutorType.SpSummon, CardId.PrismletSunDog, Card61344030Summon);
        AddExecutor(ExecutorType.Activate, CardId.PrismletSunDog, Card61344030Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.PrismletKingfisher, Card22653490Summon);
        AddExecutor(ExecutorType.Activate, CardId.PrismletKingfisher, Card22653490Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.PrismletMoonbow, Card37279508Summon);
        AddExecutor(ExecutorType.Activate, CardId.PrismletMoonbow);
        AddExecutor(ExecutorType.SpSummon, CardId.PrismletSundew, Card6511113Summon);
        AddExecutor(ExecutorType.Activate, CardId.PrismletSundew);
        AddExecutor(ExecutorType.Activate, CardId.LooseScree, DefaultCard97169186);
        AddExecutor(ExecutorType.SpSummon, CardId.HollowVigilTurnkey, DefaultCard82633039Summon);
        AddExecutor(ExecutorType.Activate, CardId.HollowVigilTurnkey, DefaultCard82633039Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.PrismletArchEntire, Card18239909Summon);
        AddExecutor(ExecutorType.Activate, CardId.PrismletArchEntire, Card18239909Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.FalcryneForgewing, DefaultCard80666118Summon);
        AddExecutor(ExecutorType.Activate, CardId.FalcryneForgewing, DefaultCard80666118Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.MoorwatchKeeperOfTheNarrowBridge, DefaultCard56832966Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.HollowVigilLamplighter);
        AddExecutor(ExecutorType.Activate, CardId.HollowVigilLamplighter, DefaultCard56832966Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.FalcryneEvenfall, DefaultCard44508094Summon);
        AddExecutor(ExecutorType.Activate, CardId.FalcryneEvenfall, DefaultCard44508094Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.PrismletBurningGlass, Card82697249Summon);
        AddExecutor(ExecutorType.Activate, CardId.PrismletBurningGlass, Card82697249Effect);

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

    /// <summary>The first two cards of one name.</summary>
    public override IList<ClientCard>? OnSelectXyzMaterial(IList<ClientCard> cards, int min, int max)
    {
        Logger.DebugWriteLine($"OnSelectXyzMaterial {cards.Count} {min} {max}");
        var pairs = cards.SelectMany(card => cards.Where(twin => twin != card && card.IsCode(twin.Id)), (card, twin) => new[] { card, twin });
        return Util.CheckSelectCount(pairs.FirstOrDefault() ?? [], cards, min, max);
    }

    /// <summary>Always; the visitor is a partner for what the hand can summon.</summary>
    private bool Card911883Effect()
    {
        int[] singles = Util.IsTurn1OrMain2()
            ? [CardId.PrismletGreen, CardId.PikeOlderThanThePond, CardId.BuglerOfTheMorningShift]
            : [CardId.PikeOlderThanThePond, CardId.PrismletIndigo, CardId.PrismletYellow];
        if (Bot.HasInHand(CardId.HareAtTheRainbowsEnd)) AI.SelectCard(CardId.PrismletGreen, CardId.PrismletYellow, CardId.PikeOlderThanThePond);
        else if (Bot.HasInHand(singles)) AI.SelectCard(singles.First(Bot.HasInHand));
        else if (!Util.IsTurn1OrMain2() && Bot.HasInHand(CardId.BuglerOfTheMorningShift)) AI.SelectCard(CardId.PrismletBlue, CardId.PrismletIndigo);
        return true;
    }

    /// <summary>The hare waits for a zone for the xyz monster, or for enemies that its pair can beat by itself.</summary>
    private bool Card85138716Summon()
    {
        if (IsNegated) return false;
        return Util.GetBotAvailZonesFromExtraDeck() >= 1 || !Util.IsOneEnemyBetterThanValue(1899)
            || Bot.GetMonsters().Count(card => card.Attack > 1899) < Enemy.GetMonsters().Count(card => card.GetDefensePower() < 1900);
    }

    /// <summary>Always; without a battle ahead it brings the pairs that make a guard.</summary>
    private bool Card85138716Effect()
    {
        if (Util.IsTurn1OrMain2()) AI.SelectCard(CardId.PikeOlderThanThePond, CardId.PrismletGreen);
        else AI.SelectCard(CardId.PrismletIndigo, CardId.PrismletYellow, CardId.PikeOlderThanThePond, CardId.PrismletBlue, CardId.BuglerOfTheMorningShift);
        return true;
    }

    // A monster whose twin is on the field is summoned before all others.
    private bool Card87979586Summon() => Bot.HasInMonstersZone(CardId.BuglerOfTheMorningShift);
    private bool Card81823360Summon() => Bot.HasInMonstersZone(CardId.PikeOlderThanThePond);
    private bool Card75195825Summon() => Bot.HasInMonstersZone(CardId.PrismletIndigo);
    private bool Card18108166Summon() => Bot.HasInMonstersZone(CardId.PrismletGreen);
    private bool Card74852097Summon() => Bot.HasInMonstersZone(CardId.PrismletYellow);
    private bool Card33256280Summon() => Bot.HasInMonstersZone(CardId.PrismletBlue);

    /// <summary>Anything but a hare that has declined.</summary>
    private bool NormalSummon() => !Card.IsCode(CardId.HareAtTheRainbowsEnd);

    /// <summary>Not while the burning-glass keeps set cards from working.</summary>
    private bool TrapSet() => !Bot.HasInMonstersZone(CardId.PrismletBurningGlass, notDisabled: true, hasXyzMaterial: true);
}
