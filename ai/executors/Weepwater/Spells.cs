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
    private bool DestoryEnemyCard()
    {
        var isVale = Card.IsCode(WeepwaterVale);
        var isMereAboutToAct = on_chaining_cards.Exists(card => card.Controller == 0 && IsMere(card) && !card.IsDisabled());
        if (isVale && !IsEnemyTurn && !isMereAboutToAct && Bot.HasInMonstersZone(BrimmingMere) && !activateBrimmingMere3 && !AllActivated())
        {
            AI.SelectCard(Bot.GetMonsters().Where(IsMere).OrderByDescending(card => card.IsDisabled()).ToList());
            return activateWeepwaterVale2 = true;
        }

        ClientCard?[] threats = [Util.GetProblematicEnemyMonster(0, canBeTarget: true), Util.GetBestEnemySpell(onlyFaceup: true)];
        if (threats.FirstOrDefault(card => card != null && card != tgcard) is { } threat) return Choose(tgcard = threat);

        var targets = UnclaimedTargets();
        if (targets.Count == 0) return false;
        tgcard = targets[0];
        AI.SelectCard(targets);
        activateWeepwaterVale2 |= isVale;
        return true;
    }

    private List<ClientCard> UnclaimedTargets() => StrongestFirst(EnemyTargets.Where(card => card != tgcard));

    /// <summary>True if the card itself is being activated, and not an effect that it has while face-up.</summary>
    private bool SpellActivate() => Card.Location == CardLocation.Hand || (Card.Location == CardLocation.SpellZone && Card.IsFacedown());

    /// <summary>Activates the Eaves. Their effects belong to a later row of the table.</summary>
    private bool DrippingEavesEffect1() => SpellActivate();

    /// <summary>Activates the Vale. Its effect removes a card, unless the Widower was just activated and does so.</summary>
    private bool WeepwaterValeEffect() => SpellActivate() || (Util.GetLastChainCard() is not { Controller: 0, Id: WidowerOfTheWeir } && DestoryEnemyCard());

    /// <summary>Negates an enemy monster, or sends a monster of the bot that gains from it to the graveyard.</summary>
    private bool WetBlanketEffect()
    {
        if (SpellActivate() || Card.Location != CardLocation.SpellZone) return true;
        if (ChainedEnemyMonster() is { } chained)
        {
            if (sundew != null && IsFaceupMonster(sundew) && eSundewCards.Contains(chained)) return false;
            chainWetBlanket = chained;
            return true;
        }
        if ((!IsEnemyTurn && Duel.Phase != DuelPhase.End) || Duel.LastChainPlayer == 0 || IsFuserInChain) return false;
        if (!HasMonsterWorthSending() || !IsCanSpSummon()) return false;
        chainWetBlanket = FaceupEnemies.Where(card => !card.IsShouldNotBeTarget()).MaxBy(card => card.Attack);
        return true;
    }

    private ClientCard? ChainedEnemyMonster() =>
        Util.GetLastChainCard() is { Controller: 1, Location: CardLocation.MonsterZone } card && !card.IsShouldNotBeTarget() ? card : null;

    private bool HasMonsterWorthSending() =>
        (Bot.HasInMonstersZone(BrimmingMere, faceUp: true) && WantsMereToMill() && Bot.GetMonsterCount() < 3)
        || (IsCanFusionSummon() && Bot.HasInMonstersZone(Fusers))
        || (!activateChiefMourner2 && Bot.HasInMonstersZone(ChiefMourner) && IsShouldSummonFusion(withFuser: true)
            && (HasinZoneKeyCard(CardLocation.Hand) || (Bot.Hand.Exists(IsWeepwater) && HasinZoneKeyCard(CardLocation.Deck))));

    /// <summary>Sets traps and quick-play spells, but no second Wet Blanket.</summary>
    private bool SpellSet() => Card.IsCode(WetBlanket)
        ? !Bot.GetSpells().Exists(card => card.IsCode(WetBlanket) && (card.IsFacedown() || !card.IsDisabled()))
        : Card.HasType(CardType.QuickPlay | CardType.Trap);
}
