using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CinderkinExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Spells, traps and the monsters that answer from the hand.
public sealed partial class CinderkinExecutor
{
    /// <summary>Negations of the bot's cards on the field that are not worth a trap.</summary>
    private static readonly int[] normal_counter =
    [
        53262004, 98338152, 32617464, 45041488, 40605147, 61257789, 23440231, 27354732, 12408276, 82419869, 10045474, 49680980, 18621798, 38814750,
        17266660, 94689635, 14558127, 74762582, 75286651, 4810828, 44665365, 21123811, 50954680, 82044279, 82044280, 79606837, 10443957, 1621413,
        90809975, 8165596, 9753964, 53347303, 88307361, 55063751, 5818294, 2948263, 6150044, 26268488, 51447164, 63941210, 97268402,
    ];

    private bool Should_counter() =>
        Duel.CurrentChain is not [.., { Controller: 0, Location: CardLocation.SpellZone or CardLocation.MonsterZone }, { Controller: 1 } last]
        || !last.IsCode(normal_counter);

    private bool spell_trap_activate(bool isCounter = false) => Card.Location is not (CardLocation.Hand or CardLocation.SpellZone)
        || Negation.LetsThrough(Duel, Card, isCounter || Bot.HasInHandOrHasInMonstersZone(_CardId.WillOTheDitch) || Bot.HasInSpellZone(TheQuietBell));

    /// <summary>The enemy's turn.</summary>
    private bool Card23434538_activate() => !IsNegated && IsEnemyTurn;

    /// <summary>The last link is the enemy's.</summary>
    private bool Hand_act_eff() => !IsNegated && Duel.LastChainPlayer == 1;

    /// <summary>A threatening monster has a copy in the enemy's graveyard.</summary>
    private bool Card24224830_activate() =>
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

    /// <summary>A monster is about to use its effect or does so, or the column is worth negating.</summary>
    private bool Card10045474_activate()
    {
        if (!Should_counter() || !spell_trap_activate()) return false;
        var threat = Enemy.GetMonsters().Find(card => card.IsMonsterShouldBeDisabledBeforeItUseEffect() && !card.IsDisabled());
        if (threat != null && Duel.LastChainPlayer != 0) return Silence(threat);
        var strongest = FaceupEnemies.Where(CardQueries.IsOpenToTraps).MaxBy(card => card.Attack);
        if (Card.Location == CardLocation.SpellZone && strongest != null && ColumnNegation.IsDue(Util, Card)) return Silence(strongest);
        return Util.GetLastChainCard() is { Controller: 1, Location: CardLocation.MonsterZone } last
            && !last.IsDisabled() && CardQueries.IsOpenToTraps(last) && !Negation.is_should_not_negate(Util) && Silence(last);
    }

    private bool Silence(ClientCard monster)
    {
        if (Card.Location == CardLocation.SpellZone) Card10045474_list.Add(SpellZones.IndexOf(Bot, Card));
        if (Card.Location == CardLocation.Hand) AI.SelectPlace(SelectSTPlace(Card, true));
        return Choose(monster);
    }

    /// <summary>The enemy summons or chains, unless it only aims at this trap.</summary>
    private bool Card41420027_activate() =>
        !Util.IsChainTargetOnly(Card) && (IsEnemyTurn || Duel.LastChainPlayer != -1) && DefaultTrap() && spell_trap_activate(true);

    /// <summary>As usual, but not against a plain negation.</summary>
    private bool Card40605147_activate() => Should_counter() && DefaultCard40605147() && spell_trap_activate(true);

    /// <summary>Placed at once.</summary>
    private bool Card1295111_activate() => Card.Location == CardLocation.Hand;

    /// <summary>The hand lacks one of the family.</summary>
    private bool Card52155219_activate()
    {
        if (ActivateDescription != 0 && ActivateDescription != AIUtil.GetStringId(CinderkinRoundTheGrate, 0)) return false;
        AI.SelectOption(0);
        var code = FirstMissing(CinderkinDoe, CinderkinHedgehog, CinderkinVixen, CinderkinHen, CinderkinLurcher, CinderkinSwift);
        return code > 0 && ChooseIds(code);
    }

    /// <summary>The first code that the hand lacks, or 0. The Hedgehog does as well in the graveyard.</summary>
    private int FirstMissing(params int[] codes) => Array.Find(codes, code => !Bot.HasInHand(code) && !(code == CinderkinHedgehog && Bot.HasInGraveyard(code)));

    /// <summary>With a relinked monster, any two enemy cards; without, a problematic one.</summary>
    private bool Card14934922_activate()
    {
        if (ActivateDescription != AIUtil.GetStringId(CinderkinTantrum, 1))
        {
            if (Util.GetProblematicEnemyCard(0, true) == null) return false;
            AI.SelectCard(Util.GetProblematicEnemyCard(Util.GetBestBotMonster(true)?.Attack ?? 0, true));
            return true;
        }
        AI.SelectCard(cinderkin_links);
        AI.SelectOption(1);
        ClientCard?[] ranked = [Util.GetBestEnemyMonster(false, true), Util.GetBestEnemySpell(), .. Enemy.GetMonsters(), .. Enemy.GetSpells()];
        List<ClientCard> targets = [.. ranked.OfType<ClientCard>().Distinct().Take(2)];
        if (targets.Count > 0) AI.SelectNextCard(targets);
        return targets.Count > 0;
    }

    /// <summary>Always; the Swift once the Hedgehog is at hand.</summary>
    private bool Card81439174_activate() => Card20618081ToGY(true) && Bot.HasInHandOrInGraveyard(CinderkinHedgehog)
        ? ChooseIds(CinderkinSwift)
        : ChooseIds(CinderkinHedgehog, CinderkinLurcher, CinderkinVixen);

    /// <summary>Traps and quick-play spells, after the battle.</summary>
    private bool SpellSet()
    {
        if (Card.IsCode(CinderkinRoundTheGrate) || !Card.HasType(CardType.Trap | CardType.QuickPlay)) return false;
        if ((IsBeforeBattle && Bot.HasAttackingMonster()) || (Card.IsCode(TheQuietBell) && Bot.LifePoints <= 1500)) return false;
        AI.SelectPlace(Bot.HasInHand(AFingerOnTheLips) ? SpellZones.ChooseForSet(Duel, Card) : SelectSTPlace());
        return true;
    }
}
