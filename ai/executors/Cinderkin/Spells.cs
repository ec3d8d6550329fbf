using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CinderkinExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Spells, traps and the monsters that answer from the hand.
public sealed partial class CinderkinExecutor
{
    private bool IsWorthAnswering() =>
        Duel.CurrentChain is not [.., { Controller: 0, Location: CardLocation.SpellZone or CardLocation.MonsterZone }, { Controller: 1 } last]
        || !last.IsCode(KnownCards.SimpleNegations);

    private bool WouldResolve(bool isCounter = false) => Card.Location is not (CardLocation.Hand or CardLocation.SpellZone)
        || Negation.LetsThrough(Duel, Card, isCounter || Bot.HasInHandOrHasInMonstersZone(_CardId.WillOTheDitch) || Bot.HasInSpellZone(TheQuietBell));

    /// <summary>Activates Moth at the Window on the opponent's turn, unless it is negated.</summary>
    private bool MothAtTheWindowEffect() => !IsNegated && IsEnemyTurn;

    /// <summary>Activates the monster from the hand in response to the opponent, unless it is negated.</summary>
    private bool WrenBehindTheChimneyEffect() => !IsNegated && Duel.LastChainPlayer == 1;

    /// <summary>Activates Struck from the Parish Book if the opponent's graveyard has a copy of a threatening monster.</summary>
    private bool StruckFromTheParishBookEffect() =>
        DefaultUniqueTrap() && ThreateningCodes().FirstOrDefault(Enemy.HasInGraveyard) is > 0 and var code && ChooseIds(code);

    private IEnumerable<int> ThreateningCodes()
    {
        if (IsEnemyTurn && Enemy.MonsterZone.GetShouldBeDisabledBeforeItUseEffectMonster() is { } threat) yield return threat.Id;
        if (Util.GetLastChainCard() is { Controller: 1 } last
            && last.Location is CardLocation.Hand or CardLocation.MonsterZone or CardLocation.Grave or CardLocation.Removed
            && !last.IsDisabled() && CardQueries.IsOpenToTraps(last)) yield return last.Id;
        if (Bot.BattlingMonster != null && Enemy.BattlingMonster is { } foe && foe.IsCode(_CardId.GargantarEggStillWarm) && !foe.IsDisabled())
            yield return foe.Id;
        if (IsEnemyTurn && Duel.Phase == DuelPhase.BattleStart && Enemy.HasInMonstersZone(_CardId.HollowVigilLamplighter, true))
            yield return _CardId.HollowVigilLamplighter;
    }

    /// <summary>Activates A Finger on the Lips if a monster uses its effect or is about to, or if its column is worth negating.</summary>
    private bool AFingerOnTheLipsEffect()
    {
        if (!IsWorthAnswering() || !WouldResolve() || ColumnNegation.Target(Util, Card) is not { } monster) return false;
        if (Card.Location == CardLocation.SpellZone) negatedColumns.Add(SpellZones.IndexOf(Bot, Card));
        if (Card.Location == CardLocation.Hand) AI.SelectPlace(SelectSpellZone(Card, true));
        return Choose(monster);
    }

    /// <summary>Activates the trap when the opponent summons or activates something, unless this trap is the only target.</summary>
    private bool CounterTrapEffect() => !Util.IsChainTargetOnly(Card) && (IsEnemyTurn || Duel.LastChainPlayer != -1) && DefaultTrap() && WouldResolve(true);

    /// <summary>Activates the Quiet Bell by the standard rule, but not against a simple negation.</summary>
    private bool TheQuietBellEffect() => IsWorthAnswering() && DefaultCard40605147() && WouldResolve(true);

    /// <summary>Activates the Inglenook from the hand as soon as possible.</summary>
    private bool CinderkinInglenookEffect() => Card.Location == CardLocation.Hand;

    /// <summary>Activates Round the Grate if the hand lacks a Cinderkin monster.</summary>
    private bool CinderkinRoundTheGrateEffect()
    {
        if (ActivateDescription != 0 && ActivateDescription != AIUtil.GetStringId(CinderkinRoundTheGrate, 0)) return false;
        AI.SelectOption(0);
        var code = FirstMissing(CinderkinDoe, CinderkinHedgehog, CinderkinVixen, CinderkinHen, CinderkinLurcher, CinderkinSwift);
        return code > 0 && ChooseIds(code);
    }

    /// <summary>The first of these codes that the hand lacks, or 0. For the Hedgehog a copy in the graveyard counts too.</summary>
    private int FirstMissing(params int[] codes) => Array.Find(codes, code => !Bot.HasInHand(code) && !(code == CinderkinHedgehog && Bot.HasInGraveyard(code)));

    /// <summary>Activates the Tantrum against any two enemy cards if a link monster was summoned with its own copy, else against one problem card.</summary>
    private bool CinderkinTantrumEffect()
    {
        if (ActivateDescription != AIUtil.GetStringId(CinderkinTantrum, 1))
        {
            if (Util.GetProblematicEnemyCard(0, true) == null) return false;
            AI.SelectCard(Util.GetProblematicEnemyCard(Util.GetBestBotMonster(true)?.Attack ?? 0, true));
            return true;
        }
        AI.SelectCard(CinderkinLinks);
        AI.SelectOption(1);
        ClientCard?[] ranked = [Util.GetBestEnemyMonster(false, true), Util.GetBestEnemySpell(), .. Enemy.GetMonsters(), .. Enemy.GetSpells()];
        List<ClientCard> targets = [.. ranked.OfType<ClientCard>().Distinct().Take(2)];
        if (targets.Count > 0) AI.SelectNextCard(targets);
        return targets.Count > 0;
    }

    /// <summary>Sends the Swift to the graveyard if that finds a spell or trap and the Hedgehog is available, else another combo card.</summary>
    private bool WhatThePeatKeepsReprintEffect() => CanBurySwift(true) && Bot.HasInHandOrInGraveyard(CinderkinHedgehog)
        ? ChooseIds(CinderkinSwift)
        : ChooseIds(CinderkinHedgehog, CinderkinLurcher, CinderkinVixen);

    /// <summary>Sets traps and quick-play spells after the battle.</summary>
    private bool SpellSet()
    {
        if (Card.IsCode(CinderkinRoundTheGrate) || !Card.HasType(CardType.Trap | CardType.QuickPlay)) return false;
        if ((IsBeforeBattle && Bot.HasAttackingMonster()) || (Card.IsCode(TheQuietBell) && Bot.LifePoints <= 1500)) return false;
        AI.SelectPlace(Bot.HasInHand(AFingerOnTheLips) ? SpellZones.ChooseForSet(Duel, Card) : SelectSpellZone());
        return true;
    }
}
