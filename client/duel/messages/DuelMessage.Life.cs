using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>Life points, coins and dice.</content>
public sealed partial class DuelMessage
{
    private const double LifeChangeTime = 0.5;

    /// <summary>The blow and the mat are heard in the same moment.</summary>
    private const float BesideTheBlow = 0.5f;

    protected override Task GameMessage_Damage(Damage message) => ShowLifeChange(BesideTheBlow);

    protected override Task GameMessage_PayLpCost(PayLpCost message) => ShowLifeChange();

    protected override Task GameMessage_LpUpdate(LpUpdate message) => ShowLifeChange();

    protected override Task GameMessage_Recover(Recover message) => ShowLifeChange();

    protected override Task GameMessage_TossCoin(TossCoin message)
    {
        if (Setup.IsOn(ModeOptions.Coin)) return new Tosses(Session, Setup.LocalPlayer(message.Player)).ShowCoins(message.Results);
        foreach (var result in message.Results) Tosses.TellCoin(result != 0);
        return Done;
    }

    protected override Task GameMessage_TossDice(TossDice message)
    {
        if (Setup.IsOn(ModeOptions.Dice)) return new Tosses(Session, Setup.LocalPlayer(message.Player)).ShowDice(message.Results);
        foreach (var result in message.Results) MessageManager.Cast(Loc.Text("Dice roll: [?]", $"{result}"), wanted: true);
        return Done;
    }

    private Task ShowLifeChange(float volume = 1)
    {
        var (side, change) = (Change.Side, Change.LifeChange);
        view.AnimateLifeChange(side, change);
        if (change < 0)
        {
            AudioManager.PlaySE("SE_COST_DAMAGE", volume);
            Stage.UpdateBgEffects(side);
            if (Math.Min(State.life0, State.life1) < 1) FinishDamageEffect();
        }
        return Session.Delay(LifeChangeTime);
    }

    private void FinishDamageEffect()
    {
        if (beaten is not null) ViewOf(beaten).Burst();
        beaten = null;
        view.SetSpeed(isFast: false);
        Stage.FinishDamageEffect();
    }
}
