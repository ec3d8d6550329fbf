using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.AerolanceExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The pilot, the machines and the tuners.
public sealed partial class AerolanceExecutor
{
    /// <summary>Activates Moth at the Window on the opponent's turn, unless it is negated.</summary>
    private bool MothAtTheWindowEffect() => !IsNegated && IsEnemyTurn;

    /// <summary>Before the battle, summons one tuner next to another monster if Piano Tuner's Van can be made with it.</summary>
    private bool TunerSummon() => !Bot.HasInMonstersZone([WrenBehindTheChimney, ShyListener, WillOTheDitch, RocketInAMilkChurn])
        && !Util.IsTurn1OrMain2() && Bot.GetMonsterCount() > 0 && Bot.HasInExtra(PianoTunersVan);

    /// <summary>Summons the Pilot if the bot has no monster in an extra monster zone.</summary>
    private bool AerolancePilotSummon() => Bot.GetMonstersExtraZoneCount() == 0;

    /// <summary>Tributes the Pilot for a machine when it is in danger, has attacked, or is in main phase 2. Always summons it from the graveyard.</summary>
    private bool AerolancePilotEffect()
    {
        if (Card.Location == CardLocation.Grave) return true;
        var isDue = Util.IsChainTarget(Card) || (Card.Attacked && Duel.Phase == DuelPhase.BattleStart)
            || (Card == Bot.BattlingMonster && IsEnemyTurn) || Duel.Phase == DuelPhase.Main2;
        if (Card.IsDisabled() || !isDue) return false;
        ChooseMachine();
        return true;
    }

    private void ChooseMachine()
    {
        if (!summonedKindling && Bot.HasInGraveyard(ReusableSpells)) AI.SelectCard(AerolanceKindling);
        else AI.SelectCard(AerolanceDrizzle, AerolanceKindling, AerolanceCrosswind);
    }

    /// <summary>Summons Kindling if the graveyard has a spell to recover.</summary>
    private bool AerolanceKindlingSpSummon()
    {
        if (!Bot.HasInGraveyard(ReusableSpells)) return false;
        summonedKindling = true;
        return true;
    }

    /// <summary>Recovers a spell with Kindling: one that destroys the problem card if it can be played, else any reusable one.</summary>
    private bool AerolanceKindlingEffect()
    {
        if (!AreMainMonsterZonesEmpty()) return ChooseIds(ReusableSpells);
        if (Util.GetProblematicEnemyMonster() != null && Bot.HasInGraveyard(AerolanceBackdraught)) return ChooseIds(AerolanceBackdraught);
        return Util.GetProblematicEnemySpell() != null && Bot.HasInGraveyard(AerolanceChaff) ? ChooseIds(AerolanceChaff) : ChooseIds(ReusableSpells);
    }

    /// <summary>Summons Piano Tuner's Van if the bot can still attack this turn.</summary>
    private bool PianoTunersVanSpSummon() => !Util.IsTurn1OrMain2();

    /// <summary>Summons Rocket in a Milk Churn with the effect of Piano Tuner's Van.</summary>
    private bool PianoTunersVanEffect() => ChooseIds(RocketInAMilkChurn);

    /// <summary>Activates the Witch's tribute effect, not the trigger of her summon.</summary>
    private bool WitchWhoTakesPartExchangeEffect() => ActivateDescription != -1;

    /// <summary>Summons Rocket in a Milk Churn from the graveyard if the Pilot or Piano Tuner's Van is on the field as a partner.</summary>
    private bool RocketInAMilkChurnEffect()
    {
        if (IsNegated || !Bot.HasInMonstersZone([AerolancePilot, PianoTunersVan])) return false;
        AI.SelectPosition(CardPosition.FaceUpDefence);
        AI.SelectCard(GetCardToDiscard());
        return true;
    }

    /// <summary>Summons Drizzle when the bot will not attack any more this turn.</summary>
    private bool AerolanceDrizzleSpSummon() => Util.IsTurn1OrMain2();

    /// <summary>Activates Drizzle; searches for the card that the board calls for, else for a reusable spell.</summary>
    private bool AerolanceDrizzleEffect() => GetCardToSearch() is > 0 and var code ? ChooseIds(code) : ChooseIds(ReusableSpells);

    /// <summary>Summons Crosswind when the bot can still attack this turn.</summary>
    private bool AerolanceCrosswindSpSummon() => !Util.IsTurn1OrMain2();

    /// <summary>Activates Crosswind; sends a card that the graveyard does not have yet.</summary>
    private bool AerolanceCrosswindEffect()
    {
        int[] wanted = [AerolancePilot, AerolanceDecoy, AerolanceGrapnel];
        if (Array.Find(wanted, code => !Bot.HasInGraveyard(code)) is > 0 and var missing) AI.SelectCard(missing);
        return true;
    }
}
