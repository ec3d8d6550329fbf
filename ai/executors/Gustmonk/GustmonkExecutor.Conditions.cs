using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class GustmonkExecutor
{
    private static readonly int[] WantedMonks = [CardId.GustmonkAlmoner, CardId.GustmonkDoorkeeper, CardId.GustmonkWhoTakesTheChimney];

    private static readonly int[] WantedBackRow =
    [
        CardId.HecklerInTheBackRow, CardId.WordsTakenByTheWind, CardId.TheLastWord, CardId.NoRunningOnTheCauseway, CardId.HighWindOnWashingDayReprint,
        CardId.FordInSpate, CardId.SleetInTheirFaces, CardId.TheQuietBell, CardId.IronFordVerdict, CardId.WindThatKeepsTheDead,
        CardId.EverythingOutOfTheLarder,
    ];

    /// <summary>Waits for the end phase.</summary>
    private bool Card59750328EPEffect() => Duel.Phase == DuelPhase.End;

    /// <summary>Waits until no battle is to come.</summary>
    private bool Card59750328Effect()
    {
        if (!Util.IsTurn1OrMain2()) return false;
        Card59750328Used = true;
        return true;
    }

    /// <summary>What would be lost with the hand is set, even in the last zone.</summary>
    private bool Card59750328Acivated() => Card59750328Used;

    /// <summary>Always; takes a monk first, unless it would be lost with the hand.</summary>
    private bool Card98645731Effect()
    {
        int[] wanted = Card59750328Used ? WantedBackRow : [.. WantedMonks, .. WantedBackRow];
        AI.SelectCard(wanted);
        return true;
    }

    /// <summary>Waits for a second copy in the hand.</summary>
    private bool HaveAnotherGustmonkWithSameNameInHand() => Bot.Hand.GetMonsters().Exists(card => card != Card && card.IsCode(Card.Id));

    /// <summary>Any effect but the return to the hand in the end phase.</summary>
    private bool GustmonkEffect()
    {
        if (Duel.Phase == DuelPhase.End) return false;
        AI.SelectCard(Leaders);
        return true;
    }

    /// <summary>A trap that is not on the field yet.</summary>
    private bool TrapSetUnique() => !Bot.GetSpells().Exists(card => card.IsCode(Card.Id)) && TrapSetWhenZoneFree();

    /// <summary>Keeps one zone free.</summary>
    private bool TrapSetWhenZoneFree() => Bot.GetSpellCountWithoutField() < 4;

    /// <summary>Waits until the enemy's life points are within its reach.</summary>
    private bool Card12014404Summon() => RankFourRules.SummonsPoacher(AI);

    /// <summary>Waits for an enemy attacker that matches the bot's best.</summary>
    private bool Card16195942Summon() => RankFourRules.SummonsHalvingDragon(Util);

    /// <summary>Always, at the strongest attacker.</summary>
    private bool Card16195942Effect() => RankFourRules.AimsHalvingDragon(AI, Util);
}
