using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class ChronofilchExecutor
{
    // Never reset: every evaluation adds the board again, so a long duel on the back foot ends in refusals.
    private int _totalAttack;
    private int _totalBotAttack;

    /// <summary>Always, in defense.</summary>
    private bool SummonToDef() => SummonIn(CardPosition.FaceUpDefence);

    /// <summary>On the field, unless negated, it fetches the lookout and buries the fence. From the graveyard always.</summary>
    private bool Card19891131Effect()
    {
        if (Card.Location != CardLocation.MonsterZone) return Card.Location == CardLocation.Grave;
        if (IsNegated) return false;
        AI.SelectCard(Monsters.ChronofilchFence);
        return ChooseIds(Monsters.ChronofilchLookout);
    }

    /// <summary>The clown gets up, in defense, while the bot survives the damage.</summary>
    private bool Card67696066Effect() => Bot.LifePoints > 1000 && SummonToDef();

    /// <summary>Always, in an outer zone.</summary>
    private bool Card71564252summon()
    {
        AI.SelectPlace(Bot.MonsterZone[0] != null ? Zones.z4 : Zones.z0);
        return true;
    }

    /// <summary>Waits for the summon of a monster with 1900 attack or more.</summary>
    private bool Card71564252eff() => !DefaultOnlyFalcryneSpSummoning() && Duel.SummoningCards.Any(card => card.Attack >= 1900);

    /// <summary>Always takes new material. Its quick effect waits for an attacker of 2400 or more, or for an attack.</summary>
    private bool Card55285840Effect()
    {
        if (Duel.Phase == DuelPhase.Standby && ActivateDescription == AIUtil.GetStringId(XYZs.ChronofilchWhoStoleTuesday, 0)) return true;
        var enemies = Enemy.GetMonstersInMainZone();
        _totalAttack += CardQueries.TotalAttack(enemies);
        _totalBotAttack += CardQueries.TotalAttack(Bot.GetMonsters());
        if (_totalAttack > Bot.LifePoints + _totalBotAttack) return false;
        if (enemies.Find(card => card.Attack >= 2400 && card.IsAttack()) is not { } threat) return Bot.UnderAttack;
        AI.SelectCard(threat.Id);
        AI.SelectCard(threat.Id);
        return true;
    }

    /// <summary>Revives the main xyz monster, or gives it the cutpurse as material.</summary>
    private bool Card59208943Effect()
    {
        if (Bot.HasInGraveyard(XYZs.ChronofilchWhoStoleTuesday))
        {
            return ChooseIds(XYZs.ChronofilchWhoStoleTuesday);
        }
        if (!Bot.HasInMonstersZone(XYZs.ChronofilchWhoStoleTuesday)) return false;
        AI.SelectCard(Monsters.ChronofilchCutpurse);
        AI.SelectNextCard(XYZs.ChronofilchWhoStoleTuesday);
        return true;
    }

    /// <summary>Waits until the enemy's life points are within its reach.</summary>
    private bool Card12014404Summon() => RankFourRules.SummonsPoacher(AI);

    /// <summary>Waits for an enemy attacker that matches the bot's best.</summary>
    private bool Card16195942Summon() => RankFourRules.SummonsHalvingDragon(Util);

    /// <summary>Always, at the strongest attacker.</summary>
    private bool Card16195942Effect() => RankFourRules.AimsHalvingDragon(AI, Util);
}
