using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.AerolanceExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The pilot, the machines and the tuners.
public sealed partial class AerolanceExecutor
{
    /// <summary>The enemy's turn.</summary>
    private bool Card23434538Effect() => !IsNegated && IsEnemyTurn;

    /// <summary>One tuner, beside another monster, makes the Van before the battle.</summary>
    private bool TunerSummon() => !Bot.HasInMonstersZone([WrenBehindTheChimney, ShyListener, WillOTheDitch, RocketInAMilkChurn])
        && !Util.IsTurn1OrMain2() && Bot.GetMonsterCount() > 0 && Bot.HasInExtra(PianoTunersVan);

    /// <summary>No machine is up yet.</summary>
    private bool Card26077387Summon() => Bot.GetMonstersExtraZoneCount() == 0;

    /// <summary>It takes off when it is in danger or has made its attack, and always returns from the graveyard.</summary>
    private bool Card26077387Effect()
    {
        if (Card.Location == CardLocation.Grave) return true;
        var isDue = Util.IsChainTarget(Card) || (Card.Attacked && Duel.Phase == DuelPhase.BattleStart)
            || (Card == Bot.BattlingMonster && IsEnemyTurn) || Duel.Phase == DuelPhase.Main2;
        if (Card.IsDisabled() || !isDue) return false;
        Card26077387SelectTarget();
        return true;
    }

    private void Card26077387SelectTarget()
    {
        if (!Card63288573Summoned && Bot.HasInGraveyard(ReusableSpells)) AI.SelectCard(AerolanceKindling);
        else AI.SelectCard(AerolanceDrizzle, AerolanceKindling, AerolanceCrosswind);
    }

    /// <summary>There is a spell to recover.</summary>
    private bool Card63288573Summon()
    {
        if (!Bot.HasInGraveyard(ReusableSpells)) return false;
        Card63288573Summoned = true;
        return true;
    }

    /// <summary>Always; removal first, where it is needed and playable.</summary>
    private bool Card63288573Effect()
    {
        if (!EmptyMainMonsterZone()) return ChooseIds(ReusableSpells);
        if (Util.GetProblematicEnemyMonster() != null && Bot.HasInGraveyard(AerolanceBackdraught)) return ChooseIds(AerolanceBackdraught);
        return Util.GetProblematicEnemySpell() != null && Bot.HasInGraveyard(AerolanceChaff) ? ChooseIds(AerolanceChaff) : ChooseIds(ReusableSpells);
    }

    /// <summary>A battle is still to come.</summary>
    private bool Card50588353Summon() => !Util.IsTurn1OrMain2();

    /// <summary>Always, for the Rocket.</summary>
    private bool Card50588353Effect() => ChooseIds(RocketInAMilkChurn);

    /// <summary>Its own effect, not the trigger of its summon.</summary>
    private bool Card61665245Effect() => ActivateDescription != -1;

    /// <summary>A monster to combine with is on the field.</summary>
    private bool Card9742784Effect()
    {
        if (IsNegated || !Bot.HasInMonstersZone([AerolancePilot, PianoTunersVan])) return false;
        AI.SelectPosition(CardPosition.FaceUpDefence);
        AI.SelectCard(GetDiscardHand());
        return true;
    }

    /// <summary>The machine that ends the turn.</summary>
    private bool Card90673288Summon() => Util.IsTurn1OrMain2();

    /// <summary>Always.</summary>
    private bool Card90673288Effect() => GetCardToSearch() is > 0 and var code ? ChooseIds(code) : ChooseIds(ReusableSpells);

    /// <summary>The machine that attacks.</summary>
    private bool Card8491308Summon() => !Util.IsTurn1OrMain2();

    /// <summary>Always; it sends what the graveyard lacks.</summary>
    private bool Card8491308Effect()
    {
        int[] wanted = [AerolancePilot, AerolanceDecoy, AerolanceGrapnel];
        if (Array.Find(wanted, code => !Bot.HasInGraveyard(code)) is > 0 and var missing) AI.SelectCard(missing);
        return true;
    }
}
