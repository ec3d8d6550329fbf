using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.GalewispExecutor.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class GalewispExecutor
{
    /// <summary>A Veyrn that replaces a fallen one attacks only behind the Shepherdess.</summary>
    private bool Recruit(params int[] codes) => ChooseIds(codes) && SummonIn(OnField(VeyrnShepherdess) ? CardPosition.Attack : CardPosition.FaceUpDefence);

    private bool Card65277087eff() => Recruit(VeyrnPipit, VeyrnGooseGirl);

    private bool Card91662792eff() => Recruit(VeyrnGooseGirl, VeyrnWhistler);

    private bool Card54455435eff() => Recruit(VeyrnCurlew, VeyrnPipit);

    /// <summary>Always: for a tuner.</summary>
    private bool Card71175527eff()
    {
        Card71175527_eff = true;
        return ChooseIds(VeyrnCurlew, GalewispWindowChime, GalewispSleetChime, VeyrnPipit, WhirligigTeetotum);
    }

    /// <summary>No Turnstile stops the combination, and the Sleet Chime can still be had.</summary>
    private bool Card43722862eff()
    {
        if (Enemy.HasInMonstersZone(GloamrigTurnstile) || (Card71007216eff_used && !Bot.HasInHand(GalewispSleetChime))) return false;
        if (Bot.GetRemainingCount(GalewispWindowChime, 3) > 0) AI.SelectCard(GalewispWindowChime);
        else if (Bot.HasInHand(GalewispWindowChime)) AI.SelectCard(GalewispSleetChime);
        AI.GetSelectedPosition();
        if (Card.Location != CardLocation.Hand) return true;
        AI.SelectPosition(CardPosition.FaceUpDefence);
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Always: for the Sleet Chime once a level 3 is at hand, else for the Icicle Chime.</summary>
    private bool Card71007216eff()
    {
        Card71007216eff_used = true;
        var hasLevel3 = Bot.HasInHandOrHasInMonstersZone([GalewispIcicleChime, WhirligigSycamoreKey]) || OnField(VeyrnWhistler);
        return ChooseIds(hasLevel3 && !Bot.HasInHand(GalewispSleetChime) ? GalewispSleetChime : GalewispIcicleChime);
    }

    /// <summary>A toy can be made level 6, for a synchro of level 7.</summary>
    private bool Card16725505eff()
    {
        if (!OnField(WhirligigHummingTop, WhirligigSycamoreKey)) return false;
        AI.SelectNumber(6);
        return ChooseIds(OnField(WhirligigHummingTop) ? WhirligigHummingTop : WhirligigSycamoreKey);
    }

    /// <summary>Always: for the next toy.</summary>
    private bool Card81275020eff() => ChooseIds(WhirligigSycamoreKey, WhirligigTeetotum);

    /// <summary>The Humming Top waits for the Teetotum.</summary>
    private bool Card53932291eff() =>
        !IsNegated && Bot.GetRemainingCount(WhirligigTeetotum, 1) > 0 && OnField(WhirligigHummingTop)
            && ChooseIds(WhirligigTeetotum);

    /// <summary>Always: on the best enemy monster.</summary>
    private bool Card70913714eff()
    {
        AI.SelectCard(Util.GetBestEnemyMonster());
        return true;
    }

    /// <summary>Always: for a monster that starts a combination.</summary>
    private bool Card90512490eff() => ChooseIds(VeyrnWhistler, GalewispIcicleChime, WhirligigHummingTop, VeyrnCurlew, VeyrnPipit, VeyrnGooseGirl);

    private bool Card30674956eff() => Card90512490eff();

    /// <summary>Always, whatever it costs.</summary>
    private bool Card84766279eff()
    {
        AI.SelectCard(0);
        AI.SelectNextCard(Util.GetBestEnemyMonster());
        return true;
    }

    /// <summary>Always: all three knocks go to the best enemy card.</summary>
    private bool Card27315304eff()
    {
        var target = Util.GetBestEnemyCard(false, true);
        Action<ClientCard?>[] knocks = [AI.SelectCard, AI.SelectNextCard, AI.SelectThirdCard];
        foreach (var knock in knocks)
        {
            knock(target);
            if (target != null) Logger.DebugWriteLine($"*************SelectCard= {target.Id}");
        }
        return true;
    }

    /// <summary>Always: for the Curlew while it can still be summoned this turn, else for the Whistler.</summary>
    private bool Card29552709eff() => Summon_used
        ? ChooseIds(VeyrnWhistler, VeyrnCurlew, VeyrnPipit, VeyrnGooseGirl)
        : ChooseIds(VeyrnCurlew, VeyrnWhistler, VeyrnPipit, VeyrnGooseGirl);

    /// <summary>Always: with the highest chime.</summary>
    private bool Card14577226eff() => ChooseIds(GalewispWindowChime);

    /// <summary>It answers the enemy.</summary>
    private bool Card50954680eff() => Duel.LastChainPlayer == 1;

    private bool Card82044279eff() => Card50954680eff();
}
