using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.WeepwaterExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The spells and traps, and the target of every removal.
public sealed partial class WeepwaterExecutor
{
    /// <summary>
    /// Pre-loads an enemy card that this chain does not remove already. In the bot's turn the Vale destroys a Mere instead, which then mills.
    /// </summary>
    private bool ChooseCardToRemove()
    {
        var isVale = Card.IsCode(WeepwaterVale);
        var isMereAboutToAct = chainableCards.Exists(card => card.Controller == 0 && IsMere(card) && !card.IsDisabled());
        if (isVale && !IsEnemyTurn && !isMereAboutToAct && Bot.HasInMonstersZone(BrimmingMere) && !mereMilled && !AllActivated())
        {
            AI.SelectCard(Bot.GetMonsters().Where(IsMere).OrderByDescending(card => card.IsDisabled()).ToList());
            return usedVale = true;
        }

        ClientCard?[] threats = [Util.GetProblematicEnemyMonster(0, canBeTarget: true), Util.GetBestEnemySpell(onlyFaceup: true)];
        if (threats.FirstOrDefault(card => card != null && card != removalTarget) is { } threat) return Choose(removalTarget = threat);

        var targets = UnclaimedTargets();
        if (targets.Count == 0) return false;
        removalTarget = targets[0];
        AI.SelectCard(targets);
        usedVale |= isVale;
        return true;
    }

    private List<ClientCard> UnclaimedTargets() => StrongestFirst(EnemyTargets.Where(card => card != removalTarget));

    /// <summary>True if the card itself is being activated, and not an effect that it has while face-up.</summary>
    private bool IsBeingPlayed() => Card.Location == CardLocation.Hand || (Card.Location == CardLocation.SpellZone && Card.IsFacedown());

    /// <summary>Activates the Eaves. Their effects belong to a later row of the table.</summary>
    private bool PlayDrippingEaves() => IsBeingPlayed();

    /// <summary>Activates the Vale. Its effect removes a card, unless the Widower was just activated and does so.</summary>
    private bool WeepwaterValeEffect() => IsBeingPlayed() || (Util.GetLastChainCard() is not { Controller: 0, Id: WidowerOfTheWeir } && ChooseCardToRemove());

    /// <summary>Negates an enemy monster, or sends a monster of the bot that gains from it to the graveyard.</summary>
    private bool WetBlanketEffect()
    {
        if (IsBeingPlayed() || Card.Location != CardLocation.SpellZone) return true;
        if (ChainedEnemyMonster() is { } chained)
        {
            if (ownSundew != null && IsFaceupMonster(ownSundew) && cardsNegatedBySundew.Contains(chained)) return false;
            wetBlanketTarget = chained;
            return true;
        }
        if ((!IsEnemyTurn && Duel.Phase != DuelPhase.End) || Duel.LastChainPlayer == 0 || IsFuserInChain) return false;
        if (!HasMonsterWorthSending() || !CanSpecialSummon()) return false;
        wetBlanketTarget = FaceupEnemies.Where(card => !card.IsShouldNotBeTarget()).MaxBy(card => card.Attack);
        return true;
    }

    private ClientCard? ChainedEnemyMonster() =>
        Util.GetLastChainCard() is { Controller: 1, Location: CardLocation.MonsterZone } card && !card.IsShouldNotBeTarget() ? card : null;

    private bool HasMonsterWorthSending() =>
        (Bot.HasInMonstersZone(BrimmingMere, faceUp: true) && WantsMereToMill() && Bot.GetMonsterCount() < 3)
        || (CanFusionSummon() && Bot.HasInMonstersZone(Fusers))
        || (!mournerRevived && Bot.HasInMonstersZone(ChiefMourner) && ShouldSummonFusion(withFuser: true)
            && (HasFreshFuser(CardLocation.Hand) || (Bot.Hand.Exists(IsWeepwater) && HasFreshFuser(CardLocation.Deck))));

    /// <summary>Sets traps and quick-play spells, but no second Wet Blanket.</summary>
    private bool SpellSet() => Card.IsCode(WetBlanket)
        ? !Bot.GetSpells().Exists(card => card.IsCode(WetBlanket) && (card.IsFacedown() || !card.IsDisabled()))
        : Card.HasType(CardType.QuickPlay | CardType.Trap);
}
