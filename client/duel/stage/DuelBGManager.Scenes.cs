using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Scene;

namespace Corvane3.Duel;

/// <content>The scenes: summons, chains, card effects, final attacks and the end of a duel.</content>
public sealed partial class DuelBGManager
{
    private const int FirstSpecialWinReason = 16;
    private const float FinishingHitSeconds = 10;

    private readonly SlowMotion slowMotion = new();
    private DuelFinalBlow? duelFinalBlow;

    /// <summary>An attack that would end the duel is under way, or has just ended it.</summary>
    private bool isLastBlow;

    public enum FinalAttackType { Card89631139, Card46986414, Card74677422, Card10000020, Card10000000, Card10000010, Normal }

    public TimelineHelper Summons => field ??= new(stage.Session);

    public CardEffectScenes CardEffects => field ??= new(stage.Session);

    /// <summary>Returns the final attack of a card by the lists in the settings. If several hold its code or alias, the last one tested decides.</summary>
    public static FinalAttackType FinalAttackOf(Card card)
    {
        var lists = Settings.Data;
        (List<int> Codes, FinalAttackType Type)[] tested =
        [
            (lists.FinalAttackCard89631139, FinalAttackType.Card89631139), (lists.FinalAttackCard46986414, FinalAttackType.Card46986414),
            (lists.FinalAttackCard74677422, FinalAttackType.Card74677422), (lists.FinalAttackCard10000000, FinalAttackType.Card10000000),
            (lists.FinalAttackCard10000010, FinalAttackType.Card10000010), (lists.FinalAttackCard10000020, FinalAttackType.Card10000020),
        ];
        return tested.Where(list => SpecialCards.Contains(list.Codes, card.Id) || SpecialCards.Contains(list.Codes, card.Alias))
            .Select(list => list.Type).LastOrDefault(FinalAttackType.Normal);
    }

    public Task ShowChainStack() => new ChainScenes(stage.Session).ShowStack();

    public Task ShowChainResolve() => new ChainScenes(stage.Session).ShowResolve();

    public Task ShowCardEffectAnimation() => CardEffects.ShowResolvingLink();

    public void ShowDuelFinalBlowText()
    {
        RemoveDuelFinalBlowText();
        isLastBlow = true;
        duelFinalBlow = stage.Make("DuelFinalBlow").GetOrAdd<DuelFinalBlow>();
    }

    /// <summary>Removes the text at once: the next battle must not be taken for a final blow.</summary>
    public void RemoveDuelFinalBlowText()
    {
        if (duelFinalBlow.Alive()) duelFinalBlow.Node.DestroyNow();
    }

    public void HideDuelFinalBlowText()
    {
        if (duelFinalBlow.Alive()) duelFinalBlow.Dismiss();
    }

    /// <summary>True if the final blow is announced, or its text still fades out.</summary>
    public bool IsFinalBlow() => duelFinalBlow.Alive();

    /// <summary>Plays the attacker's own final attack to its end. False at once if it has none.</summary>
    /// <param name="target">Null for a direct attack.</param>
    public async Task<bool> NeedSpecialFinalAttackAsync(GameCard attacker, GameCard? target, Action onHit)
    {
        var type = FinalAttackOf(attacker.data);
        if (type == FinalAttackType.Normal || SceneTable.Load("finalAttacks").FinalAttacks.Find(row => row.Type == type) is not { } attack) return false;
        await stage.Session.Table.ViewOf(attacker).FinalAttackAsync(attack, target, onHit);
        return true;
    }

    /// <summary>Shows in slow motion how a side loses its last life points.</summary>
    public void FinishDamageEffect()
    {
        StopMusic();
        slowMotion.Start(Root);
        foreach (var (side, _) in stage.State.Sides.Index().Where(side => side.Item.Life < 1))
            DuelEffects.Play($"fxp_dithit_fin_{(side == 0 ? "near" : "far")}_001", Root, CardGeometry.AvatarPosition(side), FinishingHitSeconds);
    }

    /// <summary>Shows the cards that have won the duel by their effect. An ordinary win has no scene.</summary>
    public async Task PlaySpecialWin(int reason)
    {
        var matchKill = stage.State.cookie_matchKill;
        if (matchKill <= 0 && reason < FirstSpecialWinReason) return;
        var win = matchKill > 0 ? new SpecialWinRow { Codes = [matchKill] } : SceneTable.Load("specialWins").SpecialWins.Find(row => row.Reason == reason);
        if (win is null)
        {
            MessageManager.Cast(Loc.Text("This card's special victory is missing. Please tell the developers."));
            return;
        }
        using var scene = new PlayingScene(stage.Session, win.Scene);
        scene.ShowCards(win.Codes);
        await scene.WaitAsync();
    }

    /// <summary>
    /// Ends an attack scene that had no battle. The end of its damage step tells that, or else only the next command prompt, whichever player gets it.
    /// </summary>
    private void GoOnAfterAttack(Package package, StateChange change)
    {
        var isOver = package.Id is GameMessage.Start or GameMessage.NewPhase or GameMessage.Attack or GameMessage.AttackDisabled
            or GameMessage.DamageStepEnd or GameMessage.SelectBattleCmd;
        if (isOver && stage.State is { life0: > 0, life1: > 0 }) isLastBlow = false;
        if (package.Id is not (GameMessage.DamageStepEnd or GameMessage.SelectBattleCmd)) return;
        HideAttackLine();
        HideDuelFinalBlowText();
    }
}
