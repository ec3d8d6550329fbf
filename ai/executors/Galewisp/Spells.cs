using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.GalewispExecutor.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class GalewispExecutor
{
    private static readonly int[] KeepSynchro2 = [Slatewing, VeyrnShepherdess, DraughtDragon, GalewispWinterPeal];
    private static readonly int[] Card83764719 =
        [DraughtDragon, VeyrnShepherdess, GalewispWinterPeal, VeyrnWhistler, WhirligigKite, WhirligigFencer, VeyrnDrover];
    private static readonly int[] Card67723438 = [DraughtDragon, GalewispWinterPeal];

    /// <summary>Revivals that join a monster on the field, best first, with the answer to each.</summary>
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
    private static int[] SynchroList => [WhirligigHummingTop, .. level3, .. SynchroFull];

    /// <summary>The three chimes are together, or about to be.</summary>
    private bool HasAllChimes => OnField(level3) && OnField(GalewispWindowChime) && Bot.HasInHand(GalewispSleetChime);

    /// <summary>A dangerous enemy monster has joined the chain.</summary>
    private bool Card25789292eff() => Duel.LastChainPlayer == 1 && Util.GetProblematicEnemyMonster(0, true) is { } target
        && !target.IsShouldNotBeSpellTrapTarget() && Duel.CurrentChain.Contains(target) && Choose(target);

    /// <summary>It can be paid: for a floodgate, to free the Kite, or as any removal.</summary>
    private bool Card8267140eff()
    {
        if (Util.ChainContainsCard(TollOfTheNorthWind) || Bot.LifePoints <= 1000) return false;
        if (Enemy.HasInSpellZone([BadLightForReading, CardId.Card90846359, CardId.Card24207889]))
            return ChooseIds(BadLightForReading, CardId.Card73599290, CardId.Card90846359, CardId.Card24207889);
        return Bot.HasInSpellZone(WhirligigKite) ? ChooseIds(WhirligigKite) : DefaultCard5318639();
    }

    /// <summary>It can be paid: to free the Kite, or against a threat.</summary>
    private bool Card27980138eff()
    {
        var wind = Bot.Graveyard.Where(card => card.Attribute == CardAttribute.Wind).Select(card => card.Id).ToArray();
        if (wind.Length < 2) return false;
        AI.SelectCard(wind);
        if (Bot.HasInSpellZone(WhirligigKite)) AI.SelectNextCard(WhirligigKite);
        else if (Util.GetProblematicEnemyCard() is { } target) AI.SelectNextCard(target);
        else return false;
        return true;
    }

    /// <summary>For a large synchro at once, for others when the enemy is stronger.</summary>
    private bool Card83764719eff() => Bot.HasInGraveyard(KeepSynchro2)
        ? ChooseIds(KeepSynchro2)
        : Util.IsOneEnemyBetter(true) && Bot.HasInGraveyard(Card83764719) && ChooseIds(Card83764719);

    /// <summary>Always: on the best synchro.</summary>
    private bool Card24590232eff() => ChooseIds(Slatewing, VeyrnShepherdess, DraughtDragon, WhirligigFencer, WhirligigKite);

    /// <summary>One more monster is of use.</summary>
    private bool Card58577036eff() => !IsExtraZoneTaken && !HasAllChimes && SummonIn(CardPosition.FaceUpDefence);

    /// <summary>The Whistler would complete a synchro summon that is not there yet.</summary>
    private bool Card67723438eff()
    {
        if (IsExtraZoneTaken || HasAllChimes || (OnField(tuner) && OnField(level3)) || Card71175527_eff) return false;
        if (!Bot.HasInHandOrInMonstersZoneOrInGraveyard(tuner)) return false;
        if (!Bot.HasInHandOrInMonstersZoneOrInGraveyard(level1) && OnField(Card67723438)) return false;
        return ChooseIds(VeyrnWhistler) && SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>There is a monster worth reviving, a toy worth fetching, or a spent copy to trade.</summary>
    private bool Card8608979eff()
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
