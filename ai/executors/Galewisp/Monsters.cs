using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.GalewispExecutor.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class GalewispExecutor
{
    /// <summary>Chooses the Veyrn monster that replaces a destroyed one. It attacks only if the Shepherdess is on the field, and defends otherwise.</summary>
    private bool Recruit(params int[] codes) => ChooseIds(codes) && SummonIn(OnField(VeyrnShepherdess) ? CardPosition.Attack : CardPosition.FaceUpDefence);

    private bool Card65277087eff() => Recruit(VeyrnPipit, VeyrnGooseGirl);

    private bool Card91662792eff() => Recruit(VeyrnGooseGirl, VeyrnWhistler);

    private bool Card54455435eff() => Recruit(VeyrnCurlew, VeyrnPipit);

    /// <summary>Activates the Whistler to summon a tuner from the graveyard.</summary>
    private bool Card71175527eff()
    {
        Card71175527_eff = true;
        return ChooseIds(VeyrnCurlew, GalewispWindowChime, GalewispSleetChime, VeyrnPipit, WhirligigTeetotum);
    }

    /// <summary>Activates the Icicle Chime if no Turnstile prevents the combo and the Sleet Chime is still available.</summary>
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

    /// <summary>Activates the Window Chime; searches for the Sleet Chime if there is a level 3 monster, else for the Icicle Chime.</summary>
    private bool Card71007216eff()
    {
        Card71007216eff_used = true;
        var hasLevel3 = Bot.HasInHandOrHasInMonstersZone([GalewispIcicleChime, WhirligigSycamoreKey]) || OnField(VeyrnWhistler);
        return ChooseIds(hasLevel3 && !Bot.HasInHand(GalewispSleetChime) ? GalewispSleetChime : GalewispIcicleChime);
    }

    /// <summary>Makes a Whirligig monster level 6 with the Teetotum, for a level 7 synchro summon.</summary>
    private bool Card16725505eff()
    {
        if (!OnField(WhirligigHummingTop, WhirligigSycamoreKey)) return false;
        AI.SelectNumber(6);
        return ChooseIds(OnField(WhirligigHummingTop) ? WhirligigHummingTop : WhirligigSycamoreKey);
    }

    /// <summary>Activates the Humming Top; searches for the next Whirligig monster.</summary>
    private bool Card81275020eff() => ChooseIds(WhirligigSycamoreKey, WhirligigTeetotum);

    /// <summary>Tributes the Sycamore Key for the Teetotum if the Humming Top is on the field as its partner.</summary>
    private bool Card53932291eff() =>
        !IsNegated && Bot.GetRemainingCount(WhirligigTeetotum, 1) > 0 && OnField(WhirligigHummingTop)
            && ChooseIds(WhirligigTeetotum);

    /// <summary>Activates the Kite against the best enemy monster.</summary>
    private bool Card70913714eff()
    {
        AI.SelectCard(Util.GetBestEnemyMonster());
        return true;
    }

    /// <summary>Activates the Hawker; searches for a monster that starts a combo.</summary>
    private bool Card90512490eff() => ChooseIds(VeyrnWhistler, GalewispIcicleChime, WhirligigHummingTop, VeyrnCurlew, VeyrnPipit, VeyrnGooseGirl);

    private bool Card30674956eff() => Card90512490eff();

    /// <summary>Always activates the Drover against the best enemy monster.</summary>
    private bool Card84766279eff()
    {
        AI.SelectCard(0);
        AI.SelectNextCard(Util.GetBestEnemyMonster());
        return true;
    }

    /// <summary>Chooses the best enemy card all three times, which banishes it.</summary>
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

    /// <summary>Activates the Shepherdess; recovers the Curlew if it can still be summoned this turn, else the Whistler.</summary>
    private bool Card29552709eff() => Summon_used
        ? ChooseIds(VeyrnWhistler, VeyrnCurlew, VeyrnPipit, VeyrnGooseGirl)
        : ChooseIds(VeyrnCurlew, VeyrnWhistler, VeyrnPipit, VeyrnGooseGirl);

    /// <summary>Activates Winter Peal with the chime of the highest level.</summary>
    private bool Card14577226eff() => ChooseIds(GalewispWindowChime);

    /// <summary>Activates Slatewing in response to the enemy.</summary>
    private bool Card50954680eff() => Duel.LastChainPlayer == 1;

    private bool Card82044279eff() => Card50954680eff();
}
