using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class StormplankExecutor
{
    private static bool IsLasting(ClientCard card) => card.HasType(CardType.Continuous | CardType.Field);

    private static bool IsScale(ClientCard? card) => card?.Type == (CardType.Pendulum | CardType.Spell);

    private bool EnemyHasBothScales => Enemy.GetSpells().Count(IsScale) == 2;

    /// <summary>Fair shares wait until the enemy is two cards ahead.</summary>
    private bool Card15693423eff() => Enemy.GetFieldCount() - Bot.GetFieldCount() > 1;

    /// <summary>One copy, once somebody acts.</summary>
    private bool Card30241314eff() => TrapDeckRules.IsTimeToBanishGraves(Duel) && UniqueFaceupSpell();

    /// <summary>The curfew waits for the enemy's turn and a hand with at most one spell.</summary>
    private bool Card58921041eff() => Bot.Hand.Count(card => card.IsSpell()) < 2 && IsEnemyTurn && UniqueFaceupSpell();

    /// <summary>The order saves itself from a spell.</summary>
    private bool Card61740673first() => TrapDeckRules.AnswersSpell(Util, CardId.BorrowedLantern) && DefaultOnBecomeTarget();

    /// <summary>The order waits for any enemy spell or trap but the lantern.</summary>
    private bool Card61740673eff() => TrapDeckRules.AnswersEnemyBackRow(Util, CardId.BorrowedLantern);

    /// <summary>The grit waits for a lasting card or the second scale, or goes off when it is threatened.</summary>
    private bool Card23924608eff()
    {
        var isWorthIt = Duel.LastChainPlayer == 1 && Util.GetLastChainCard() is { } last && (IsLasting(last) || EnemyHasBothScales);
        if (!DefaultOnBecomeTarget() && !isWorthIt) return false;
        var spells = Enemy.GetSpells();
        var scales = new[] { Util.GetPZone(1, 0), Util.GetPZone(1, 1) }.OfType<ClientCard>().Where(IsScale);
        List<ClientCard> targets = [.. spells.Where(IsLasting), .. scales, .. spells.Where(card => !IsLasting(card))];
        AI.SelectCard(targets);
        return true;
    }

    /// <summary>Takes the second of two scales, or the enemy's first spell or trap if that is a lasting one.</summary>
    private bool Card69452756eff()
    {
        if (Card.IsDisabled() || Bot.LifePoints <= 1000) return false;
        if (EnemyHasBothScales && IsScale(Util.GetPZone(1, 1))) return Choose(Util.GetPZone(1, 1));
        return Choose(Enemy.GetSpells().Take(1).FirstOrDefault(IsLasting));
    }

    /// <summary>Negates anything but the lantern.</summary>
    private bool Card77538567eff() => Util.GetLastChainCard()?.IsCode(CardId.BorrowedLantern) != true;

    /// <summary>The ford waits for a deadly attack or a second monster.</summary>
    private bool Card47475363eff()
    {
        var count = Enemy.GetMonsterCount();
        var isCrushing = count == 1 && Enemy.BattlingMonster?.Attack - Bot.LifePoints >= 1000;
        return (isCrushing || count >= 2 || Util.GetTotalAttackingMonsterAttack(1) >= Bot.LifePoints) && DefaultUniqueTrap();
    }

    /// <summary>Whenever it would resolve.</summary>
    private bool Card70368879eff() => !DefaultSpellWillBeNegated();

    /// <summary>The tray gives draws first, then a monster if there is none, else a trap.</summary>
    private bool Card98645731eff()
    {
        if (DefaultSpellWillBeNegated()) return false;
        if (Util.GetBestEnemyMonster()?.Attack >= 1900)
            AI.SelectCard(
                CardId.GargantarEggStillWarm, CardId.WellOfForgetting, CardId.ImpOfLostProperty, CardId.InspectorOfWeightsAndMeasures,
                CardId.CustomsManOfTheStorm, CardId.ARowOfScarecrows, CardId.TheLastWord, CardId.IronFordVerdict, CardId.TheQuietBell,
                CardId.AFingerOnTheLips);
        if (Bot.GetMonsterCount() > 0 || Bot.Hand.Exists(card => card.IsMonster()))
            AI.SelectCard(
                CardId.WellOfForgetting, CardId.EverythingOutOfTheLarder, CardId.TheLastWord, CardId.IronFordVerdict, CardId.TheQuietBell,
                CardId.AFingerOnTheLips, CardId.ARowOfScarecrows);
        else
            AI.SelectCard(
                CardId.WellOfForgetting, CardId.InspectorOfWeightsAndMeasures, CardId.CustomsManOfTheStorm, CardId.GargantarEggStillWarm,
                CardId.ImpOfLostProperty, CardId.ARowOfScarecrows);
        return true;
    }

    /// <summary>The well needs 15 cards in the deck, and a hand that will be kept.</summary>
    private bool Card35261759eff() => !Card59750328eff_used && Bot.Deck.Count >= 15 && !DefaultSpellWillBeNegated();

    /// <summary>The larder waits until it is the last card in the hand, with room to set what it brings.</summary>
    private bool Card59750328eff()
    {
        if (Bot.Hand.Count != 1 || Bot.GetSpellCountWithoutField() > 3 || DefaultSpellWillBeNegated()) return false;
        Card59750328eff_used = true;
        return true;
    }

    /// <summary>Always; it wakes the kestrel.</summary>
    private bool Card10813327eff() => ChooseIds(CardId.KestrelAboveTheWeather);

    /// <summary>The boots wait for an attack while an enemy monster outclasses the bot's.</summary>
    private bool Card36975314eff() => Bot.UnderAttack && Choose(Util.GetOneEnemyBetterThanMyBest(true, true));

    /// <summary>The stick waits for a bearer, and always comes back.</summary>
    private bool Card19508728eff() =>
        Card.Location == CardLocation.Grave || (Card.Location == CardLocation.Hand && Bot.GetMonsterCount() > 0 && !DefaultSpellWillBeNegated());

    /// <summary>The shoulder waits for a battle that 800 more attack would not lose.</summary>
    private bool Card61936647eff() => Card.IsFaceup()
        || (Duel.Phase == DuelPhase.BattleStart && Bot.BattlingMonster?.Attack + 800 >= Enemy.BattlingMonster?.GetDefensePower()
            && Choose(Bot.BattlingMonster) && DefaultUniqueTrap());
}
