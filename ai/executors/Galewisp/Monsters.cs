using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.GalewispExecutor.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class GalewispExecutor
{
    /// <summary>Chooses the Veyrn monster that replaces a destroyed one. It attacks only if the Shepherdess is on the field, and defends otherwise.</summary>
    private bool Recruit(params int[] codes) => ChooseIds(codes) && SummonIn(OnField(VeyrnShepherdess) ? CardPosition.Attack : CardPosition.FaceUpDefence);

    private bool VeyrnCurlewEffect() => Recruit(VeyrnPipit, VeyrnGooseGirl);

    private bool VeyrnPipitEffect() => Recruit(VeyrnGooseGirl, VeyrnWhistler);

    private bool VeyrnGooseGirlEffect() => Recruit(VeyrnCurlew, VeyrnPipit);

    /// <summary>Activates the Whistler to summon a tuner from the graveyard.</summary>
    private bool VeyrnWhistlerEffect()
    {
        usedWhistler = true;
        return ChooseIds(VeyrnCurlew, GalewispWindowChime, GalewispSleetChime, VeyrnPipit, WhirligigTeetotum);
    }

    /// <summary>Activates the Icicle Chime if no Turnstile prevents the combo and the Sleet Chime is still available.</summary>
    private bool GalewispIcicleChimeEffect()
    {
        if (Enemy.HasInMonstersZone(GloamrigTurnstile) || (usedWindowChime && !Bot.HasInHand(GalewispSleetChime))) return false;
        if (Bot.GetRemainingCount(GalewispWindowChime, 3) > 0) AI.SelectCard(GalewispWindowChime);
        else if (Bot.HasInHand(GalewispWindowChime)) AI.SelectCard(GalewispSleetChime);
        AI.GetSelectedPosition();
        if (Card.Location != CardLocation.Hand) return true;
        AI.SelectPosition(CardPosition.FaceUpDefence);
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Activates the Window Chime; searches for the Sleet Chime if there is a level 3 monster, else for the Icicle Chime.</summary>
    private bool GalewispWindowChimeEffect()
    {
        usedWindowChime = true;
        var hasLevel3 = Bot.HasInHandOrHasInMonstersZone([GalewispIcicleChime, WhirligigSycamoreKey]) || OnField(VeyrnWhistler);
        return ChooseIds(hasLevel3 && !Bot.HasInHand(GalewispSleetChime) ? GalewispSleetChime : GalewispIcicleChime);
    }

    /// <summary>Makes a Whirligig monster level 6 with the Teetotum, for a level 7 synchro summon.</summary>
    private bool WhirligigTeetotumEffect()
    {
        if (!OnField(WhirligigHummingTop, WhirligigSycamoreKey)) return false;
        AI.SelectNumber(6);
        return ChooseIds(OnField(WhirligigHummingTop) ? WhirligigHummingTop : WhirligigSycamoreKey);
    }

    /// <summary>Activates the Humming Top; searches for the next Whirligig monster.</summary>
    private bool WhirligigHummingTopEffect() => ChooseIds(WhirligigSycamoreKey, WhirligigTeetotum);

    /// <summary>Tributes the Sycamore Key for the Teetotum if the Humming Top is on the field as its partner.</summary>
    private bool WhirligigSycamoreKeyEffect() =>
        !IsNegated && Bot.GetRemainingCount(WhirligigTeetotum, 1) > 0 && OnField(WhirligigHummingTop)
            && ChooseIds(WhirligigTeetotum);

    /// <summary>Activates the Kite against the best enemy monster.</summary>
    private bool WhirligigKiteEffect()
    {
        AI.SelectCard(Util.GetBestEnemyMonster());
        return true;
    }

    /// <summary>Activates the Hawker; searches for a monster that starts a combo.</summary>
    private bool HawkerOfBottledBreezesEffect() => ChooseIds(VeyrnWhistler, GalewispIcicleChime, WhirligigHummingTop, VeyrnCurlew, VeyrnPipit, VeyrnGooseGirl);

    private bool GirlWhoWhistlesUpTheWindEffect() => HawkerOfBottledBreezesEffect();

    /// <summary>Always activates the Drover against the best enemy monster.</summary>
    private bool VeyrnDroverEffect()
    {
        AI.SelectCard(0);
        AI.SelectNextCard(Util.GetBestEnemyMonster());
        return true;
    }

    /// <summary>Chooses the best enemy card all three times, which banishes it.</summary>
    private bool WindThatKnocksThreeTimesEffect()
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

    /// <summary>Activates the Shepherdess; recovers the Curlew if it can still be summoned this turn, else the Whistler.</summary>
    private bool VeyrnShepherdessEffect() => summoned
        ? ChooseIds(VeyrnWhistler, VeyrnCurlew, VeyrnPipit, VeyrnGooseGirl)
        : ChooseIds(VeyrnCurlew, VeyrnWhistler, VeyrnPipit, VeyrnGooseGirl);

    /// <summary>Activates Winter Peal with the chime of the highest level.</summary>
    private bool GalewispWinterPealEffect() => ChooseIds(GalewispWindowChime);

    /// <summary>Activates Slatewing in response to the enemy.</summary>
    private bool SlatewingEffect() => Duel.LastChainPlayer == 1;

    private bool DraughtDragonEffect() => SlatewingEffect();
}
