using ArcanSharp.KelWrapper.Enums;
using Corvane3;
using static Auton.Game.AI.Decks.HexworkExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Effects of the extra deck monsters.
public sealed partial class HexworkExecutor
{
    private const int NoDescription = -1;

    /// <summary>Equips the Tackle-Dragon with the link monster of the highest rating and lowest attack. Negates cards of one set only.</summary>
    private bool TackleDragonEffect()
    {
        if (IsEffect(0) || ActivateDescription == NoDescription)
            return Select(Bot.Graveyard.Where(card => card.HasType(CardType.Link)).Order(Comparer<ClientCard>.Create(CompareEquipTargets)));
        return !WouldBeNegated() && Duel.LastChainPlayer == 1 && Util.GetLastChainCard()?.HasSetcode(Setcode286) == true;
    }

    private static int CompareEquipTargets(ClientCard a, ClientCard b) => (-a.LinkCount, a.Attack).CompareTo((-b.LinkCount, b.Attack));

    /// <summary>Always activates the Ice-Eater.</summary>
    private bool IceEaterUnderTheTarnEffect()
    {
        Logger.DebugWriteLine($"IceEaterUnderTheTarn's Effect: {ActivateDescription}");
        return true;
    }

    /// <summary>Recovers banished cards with the Lodger, and takes it off the field unless it can attack. In the graveyard it returns a card.</summary>
    private bool LodgerWhoIsNeverInEffect()
    {
        if (Duel.Phase == DuelPhase.Standby) return Bot.Banished.Count > 0 && Select(ShuffleCardList(Bot.Banished.Where(IsHexwork)));
        if (Card.Location == CardLocation.MonsterZone)
        {
            return IsEnemyTurn || Bot.HasInMonstersZone(LandladyOfTheLampHouse) || Util.IsChainTarget(Card)
                || Util.IsAllEnemyBetterThanValue(Card.Attack, true);
        }
        if (!IsInGrave) return false;
        if (GetDangerousCardsInEnemyGrave(false) is { Count: > 0 } dangers) return Select(dangers);
        if (!Bot.HasInHandOrInSpellZoneOrInGraveyard(HexworkMorningBell) && Bot.HasInGraveyard(ImportantHexworks)) return ChooseIds(ImportantHexworks);
        return GetProblematicCard() == null
            && ChooseIds(StruckFromTheParishBook, WeHaveOneOfThoseAtHome, MothAtTheWindow, WrenBehindTheChimney, SaltAlongTheSill, HorseshoeOverTheDoor,
                LoosePageOfCharms, HexworkStandingOrder, StormWithTwoMouths, DiggingTillSomethingMoves);
    }

    /// <summary>Always activates the Conjuror; targets floodgates first and set cards last.</summary>
    private bool ConjurorAtTheBackDoorEffect()
    {
        if (Card.Location != CardLocation.MonsterZone) return true;
        Logger.DebugWriteLine($"ConjurorAtTheBackDoor: {ActivateDescription}");
        return Select(Enemy.GetSpells().OrderBy(card => (!card.IsFloodgate(), card.IsFacedown())));
    }

    /// <summary>Activates Bad Dream of Hooves if the opponent has a problem card.</summary>
    private bool BadDreamOfHoovesEffect()
    {
        if (GetProblematicCard(true) is not { } problem) return false;
        ClientCard[] order = [problem, .. Enemy.GetMonstersInExtraZone(), .. Enemy.GetMonstersInMainZone(), .. Enemy.GetSpells()];
        return DiscardFor([.. order.Where(CardQueries.IsOpenToMonsters).Distinct()]);
    }

    /// <summary>Activates Bad Dream of Thatch if the opponent has a spell or trap to target.</summary>
    private bool BadDreamOfThatchEffect()
    {
        var spells = ShuffleCardList(Enemy.GetSpells());
        ClientCard?[] order = [Util.GetProblematicEnemySpell(), .. Faceup(spells).Where(CardQueries.IsOpenToMonsters), .. Facedown(spells)];
        return DiscardFor([.. order.OfType<ClientCard>().Distinct()]);
    }

    /// <summary>Activates Piano Tuner's Van on the bot's turn; on the opponent's only when it is in danger or can lead to the removal of a floodgate.</summary>
    private bool PianoTunersVanEffect()
    {
        if (IsOwnTurn || Util.IsChainTarget(Card) || Util.GetProblematicEnemySpell() != null) return true;
        if (Duel.Phase != DuelPhase.BattleStart || !Util.IsOneEnemyBetterThanValue(1500, true)) return false;
        return SummonIn(Util.IsOneEnemyBetterThanValue(1900, true) ? CardPosition.FaceUpDefence : CardPosition.FaceUpAttack);
    }

    /// <summary>Always summons the Hare from the graveyard. On the opponent's turn it protects the bot's best monster.</summary>
    private bool HareInTheHearthEffect()
    {
        if (IsInGrave) return true;
        if (IsEnemyTurn) AI.SelectCard(Util.GetBestBotMonster());
        return IsEnemyTurn;
    }

    /// <summary>
    /// Halves the attack of Scythe-Tail's opponent unless the battle wins the duel anyway. Turns a monster that beats the bot's weakest. No row uses this
    /// condition.
    /// </summary>
    [Contract] public bool Card85289965Activate()
    {
        if (ActivateDescription == NoDescription)
            return !(Enemy.BattlingMonster is { } rival && rival.IsAttack() && Card.Attack - rival.Attack >= Enemy.LifePoints);
        return Util.GetBestEnemyMonster(true) is { } target && Bot.MonsterZone.GetLowestAttackMonster() is { } weakest
            && target.IsFaceup() && weakest.IsFaceup() && target.Attack >= weakest.RealPower && Choose(target);
    }
}
