using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class StormplankExecutor
{
    private static bool IsLasting(ClientCard card) => card.HasType(CardType.Continuous | CardType.Field);

    /// <summary>Activates Fair Shares if the opponent is at least two cards ahead.</summary>
    private bool FairSharesAtClosingTimeEffect() => Enemy.GetFieldCount() - Bot.GetFieldCount() > 1;

    /// <summary>Activates one copy, in the bot's own turn or after the opponent has acted.</summary>
    private bool WindThatKeepsTheDeadEffect() => TrapDeckRules.IsTimeToBanishGraves(Duel) && UniqueFaceupSpell();

    /// <summary>Activates the Curfew in the opponent's turn if the bot has at most one spell in the hand.</summary>
    private bool NoWordsAfterCurfewEffect() => Bot.Hand.Count(card => card.IsSpell()) < 2 && IsEnemyTurn && UniqueFaceupSpell();

    /// <summary>Activates to save itself from a spell.</summary>
    private bool ByOrderNoSpellingEffectFirst() => TrapDeckRules.AnswersSpell(Util, CardId.BorrowedLantern) && DefaultOnBecomeTarget();

    /// <summary>Activates against any spell of the opponent except the Lantern.</summary>
    private bool ByOrderNoSpellingEffect() => TrapDeckRules.AnswersEnemySpell(Util, CardId.BorrowedLantern);

    /// <summary>Activates against a lasting card or a second pendulum scale, or before it is lost.</summary>
    private bool GritInBothEyesEffect()
    {
        var isWorthIt = Duel.LastChainPlayer == 1 && Util.GetLastChainCard() is { } last && (IsLasting(last) || Util.GetScales(1).Count == 2);
        if (!DefaultOnBecomeTarget() && !isWorthIt) return false;
        var spells = Enemy.GetSpells();
        List<ClientCard> targets = [.. spells.Where(IsLasting), .. Util.GetScales(1), .. spells.Where(card => !IsLasting(card))];
        AI.SelectCard(targets);
        return true;
    }

    /// <summary>Banishes the second of two pendulum scales, or else a lasting spell or trap.</summary>
    private bool WashedOutByMorningEffect()
    {
        if (Card.IsDisabled() || Bot.LifePoints <= 1000) return false;
        return Choose(Util.GetScales(1) is [_, var second] ? second : Enemy.GetSpells().Find(IsLasting));
    }

    /// <summary>Negates any spell or trap except the Lantern.</summary>
    private bool BridgeClosedWithApologiesEffect() => Util.GetLastChainCard()?.IsCode(CardId.BorrowedLantern) != true;

    /// <summary>Activates the Ford against a lethal attack or a second monster.</summary>
    private bool FordInSpateEffect()
    {
        var count = Enemy.GetMonsterCount();
        var isCrushing = count == 1 && Enemy.BattlingMonster?.Attack - Bot.LifePoints >= 1000;
        return (isCrushing || count >= 2 || Util.GetTotalAttackingMonsterAttack(1) >= Bot.LifePoints) && DefaultUniqueTrap();
    }

    /// <summary>Activates the Lantern whenever it would resolve.</summary>
    private bool BorrowedLanternEffect() => !DefaultSpellWillBeNegated();

    /// <summary>Takes the Egg against a strong monster; else cards that draw first, then a monster if there is none, or a trap.</summary>
    private bool ThePedlarsTrayEffect()
    {
        if (DefaultSpellWillBeNegated()) return false;
        if (Util.GetBestEnemyMonster()?.Attack >= 1900)
            AI.SelectCard(
                CardId.GargantarEggStillWarm, CardId.WellOfForgetting, CardId.ImpOfLostProperty, CardId.InspectorOfWeightsAndMeasures,
                CardId.CustomsManOfTheStorm, CardId.ARowOfScarecrows, CardId.TheLastWord, CardId.IronFordVerdict, CardId.TheQuietBell,
                CardId.AFingerOnTheLips);
        else if (Bot.GetMonsterCount() > 0 || Bot.Hand.Exists(card => card.IsMonster()))
            AI.SelectCard(
                CardId.WellOfForgetting, CardId.EverythingOutOfTheLarder, CardId.TheLastWord, CardId.IronFordVerdict, CardId.TheQuietBell,
                CardId.AFingerOnTheLips, CardId.ARowOfScarecrows);
        else
            AI.SelectCard(
                CardId.WellOfForgetting, CardId.InspectorOfWeightsAndMeasures, CardId.CustomsManOfTheStorm, CardId.GargantarEggStillWarm,
                CardId.ImpOfLostProperty, CardId.ARowOfScarecrows);
        return true;
    }

    /// <summary>Activates the Well if the deck has at least 15 cards and the hand is not about to be discarded.</summary>
    private bool WellOfForgettingEffect() => !usedLarder && Bot.Deck.Count >= 15 && !DefaultSpellWillBeNegated();

    /// <summary>Activates the Larder as the last card in the hand, if there is room to set what it draws.</summary>
    private bool EverythingOutOfTheLarderEffect()
    {
        if (Bot.Hand.Count != 1 || Bot.GetSpellCountWithoutField() > 3 || DefaultSpellWillBeNegated()) return false;
        usedLarder = true;
        return true;
    }

    /// <summary>Always activates: summons the Kestrel.</summary>
    private bool LetSleepingThingsLieEffect() => ChooseIds(CardId.KestrelAboveTheWeather);

    /// <summary>Activates against an attack if an enemy monster is stronger than the bot's.</summary>
    private bool BootsFullOfWaterEffect() => Bot.UnderAttack && Choose(Util.GetOneEnemyBetterThanMyBest(true, true));

    /// <summary>Equips the Stick if there is a monster, and always returns it from the graveyard.</summary>
    private bool ALongerStickEffect() =>
        Card.Location == CardLocation.Grave || (Card.Location == CardLocation.Hand && Bot.GetMonsterCount() > 0 && !DefaultSpellWillBeNegated());

    /// <summary>Activates in a battle that 800 more attack would not lose.</summary>
    private bool ShoulderToThePlankEffect() => Card.IsFaceup()
        || (Duel.Phase == DuelPhase.BattleStart && Bot.BattlingMonster?.Attack + 800 >= Enemy.BattlingMonster?.GetDefensePower()
            && Choose(Bot.BattlingMonster) && DefaultUniqueTrap());
}
