using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.GalewispExecutor.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class GalewispExecutor
{
    private static readonly int[] RevivedFirst = [Slatewing, VeyrnShepherdess, DraughtDragon, GalewispWinterPeal];
    private static readonly int[] RevivedAgainstStronger =
        [DraughtDragon, VeyrnShepherdess, GalewispWinterPeal, VeyrnWhistler, WhirligigKite, WhirligigFencer, VeyrnDrover];
    private static readonly int[] LargeSynchros = [DraughtDragon, GalewispWinterPeal];

    /// <summary>Monsters to summon from the graveyard beside one on the field, the best first, with the cards to choose in the prompt.</summary>
    private static readonly (int Buried, int Present, int[] Choice)[] Reunions =
    [
        (VeyrnWhistler, VeyrnShepherdess, [WhatTheWindBringsBack, VeyrnShepherdess, VeyrnWhistler]),
        (VeyrnGooseGirl, VeyrnShepherdess, [WhatTheWindBringsBack, VeyrnShepherdess, VeyrnGooseGirl]),
        (VeyrnShepherdess, VeyrnWhistler, [WhatTheWindBringsBack, VeyrnWhistler, VeyrnShepherdess]),
        (VeyrnShepherdess, VeyrnGooseGirl, [WhatTheWindBringsBack, VeyrnGooseGirl, VeyrnShepherdess]),
        (VeyrnDrover, VeyrnGooseGirl, [WhatTheWindBringsBack, VeyrnGooseGirl, VeyrnDrover]),
        (VeyrnDrover, VeyrnWhistler, [WhatTheWindBringsBack, VeyrnDrover, VeyrnWhistler]),
        (VeyrnShepherdess, VeyrnDrover, [VeyrnDrover, VeyrnShepherdess]),
    ];

    // A property, since the order of static fields is not defined across the files of a class.
    private static int[] SynchroList => [WhirligigHummingTop, .. Level3s, .. FinishedSynchros];

    /// <summary>True if the three chimes are together, or can be at once.</summary>
    private bool HasAllChimes => OnField(Level3s) && OnField(GalewispWindowChime) && Bot.HasInHand(GalewispSleetChime);

    /// <summary>Activates Words Blown Away when a dangerous enemy monster has used its effect.</summary>
    private bool WordsBlownAwayEffect() => Duel.LastChainPlayer == 1 && Util.GetProblematicEnemyMonster(0, true) is { } target
        && !target.IsShouldNotBeSpellTrapTarget() && Duel.CurrentChain.Contains(target) && Choose(target);

    /// <summary>Activates Toll of the North Wind against a floodgate, to destroy the equipped Kite so that it returns, or by the standard rule.</summary>
    private bool TollOfTheNorthWindEffect()
    {
        if (Util.ChainContainsCard(TollOfTheNorthWind) || Bot.LifePoints <= 1000) return false;
        if (Enemy.HasInSpellZone([BadLightForReading, CardId.Card90846359, CardId.Card24207889]))
            return ChooseIds(BadLightForReading, CardId.Card73599290, CardId.Card90846359, CardId.Card24207889);
        return Bot.HasInSpellZone(WhirligigKite) ? ChooseIds(WhirligigKite) : DefaultCard5318639();
    }

    /// <summary>Activates Slates off the Roof if the bot can pay for it: to destroy the equipped Kite so that it returns, or against a threat.</summary>
    private bool SlatesOffTheRoofEffect()
    {
        var wind = Bot.Graveyard.Where(card => card.Attribute == CardAttribute.Wind).Select(card => card.Id).ToArray();
        if (wind.Length < 2) return false;
        AI.SelectCard(wind);
        if (Bot.HasInSpellZone(WhirligigKite)) AI.SelectNextCard(WhirligigKite);
        else if (Util.GetProblematicEnemyCard(canBeTarget: true) is { } target) AI.SelectNextCard(target);
        else return false;
        return true;
    }

    /// <summary>Summons a large synchro monster from the graveyard, or another one if an enemy monster is stronger than the bot's.</summary>
    private bool WhoeverAnswersFirstEffect() => Bot.HasInGraveyard(RevivedFirst)
        ? ChooseIds(RevivedFirst)
        : Util.IsOneEnemyBetter(true) && Bot.HasInGraveyard(RevivedAgainstStronger) && ChooseIds(RevivedAgainstStronger);

    /// <summary>Activates In the Lee of the Wall for the best synchro monster.</summary>
    private bool InTheLeeOfTheWallEffect() => ChooseIds(Slatewing, VeyrnShepherdess, DraughtDragon, WhirligigFencer, WhirligigKite);

    /// <summary>Activates the card if the bot can use one more monster.</summary>
    private bool DiggingTillSomethingMovesEffect() => !IsExtraZoneTaken && !HasAllChimes && SummonIn(CardPosition.FaceUpDefence);

    /// <summary>Summons the Whistler if he completes a synchro summon that is not possible yet.</summary>
    private bool VeyrnTwoFingersEffect()
    {
        if (IsExtraZoneTaken || HasAllChimes || (OnField(Tuners) && OnField(Level3s)) || usedWhistler) return false;
        if (!Bot.HasInHandOrInMonstersZoneOrInGraveyard(Tuners)) return false;
        if (!Bot.HasInHandOrInMonstersZoneOrInGraveyard(Level1s) && OnField(LargeSynchros)) return false;
        return ChooseIds(VeyrnWhistler) && SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Activates the trap to summon a good monster, to search for a Whirligig monster, or to banish a used copy for two cards.</summary>
    private bool WhatTheWindBringsBackEffect()
    {
        if (Util.ChainContainsCard(WhatTheWindBringsBack)) return false;
        if (BestRevival() is { } choice) return ChooseIds(choice) && SummonIn(CardPosition.Attack);
        if (Bot.HasInGraveyard(VeyrnWhistler) && OnField(VeyrnGooseGirl))
            return ChooseIds(VeyrnGooseGirl, VeyrnWhistler) && SummonIn(CardPosition.FaceUpDefence);
        if (HasExtraRoom && OnField(WhirligigHummingTop, WhirligigTeetotum, WhirligigFencer))
            return !Bot.HasInHand(WhirligigSycamoreKey) && ChooseIds(WhirligigTeetotum, WhirligigHummingTop, WhirligigSycamoreKey);
        return Bot.HasInGraveyard(WhatTheWindBringsBack) && ChooseIds(WhatTheWindBringsBack);
    }

    private int[]? BestRevival()
    {
        foreach (var (buried, present, choice) in Reunions)
            if (Bot.HasInGraveyard(buried) && OnField(present)) return choice;
        if (Bot.HasInGraveyard(Slatewing)) return [Slatewing];
        if (Bot.HasInGraveyard(DraughtDragon)) return [DraughtDragon];
        return Bot.HasInGraveyard(SynchroList) ? SynchroList : null;
    }
}
