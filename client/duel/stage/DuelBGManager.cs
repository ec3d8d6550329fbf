using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;
using Corvane3.Utility;

namespace Corvane3.Duel;

/// <summary>The duel table of one showing: a front for its parts. Before it is built and after it is gone, every call does nothing.</summary>
public sealed partial class DuelBGManager
{
    private readonly DuelStage stage;
    private readonly FieldPiles piles;
    private readonly FieldLines lines;
    private readonly Banners banners;
    private readonly MatDamage damage;
    private readonly List<Node> turnEndDeleteObjects = [];

    public DuelBGManager(DuelSession session)
    {
        stage = new DuelStage(session);
        piles = new(stage);
        lines = new(stage);
        banners = new(stage);
        damage = new(stage);
        session.PromptClosed += ClearResponse;
        session.Dispatcher.MessageApplied += new InlayTrails(stage).OnMessage;
        session.Dispatcher.MessageApplied += GoOnAfterAttack;
        session.Jumped += () =>
        {
            isLastBlow = false;
            banners.Hide();
        };
        session.Dispatcher.MessageApplied += new MateReactions(stage).OnMessage;
        Weather = new CardVfxSystem(session, CardVfxTable.Shipped());
        session.Dispatcher.MessageApplied += Weather.OnMessage;
        stage.Pressed += lines.HideEquip;
        stage.Pressed += lines.HideTargets;
    }

    /// <summary>The parent of everything on the table. Whatever is put below it goes at the teardown.</summary>
    public Node Root => stage.Root;

    /// <summary>The near and the far side, once the stage is built.</summary>
    public IReadOnlyList<StageSide> Sides => stage.Sides;

    /// <summary>Both graveyards and both banished piles, once the stage is built.</summary>
    public IReadOnlyList<GraveBehaviour> graves => piles.Graves;

    /// <summary>Null until the stage is built.</summary>
    public PhaseButtonHandler? PhaseButton { get; private set; }

    /// <summary>The last blow falls, or has fallen.</summary>
    public bool IsEnding => isLastBlow || stage.State.duelEnded;

    /// <summary>Start, last blow or result are announced over the phase plate, which has nothing to tell then.</summary>
    public bool CoversPhasePlate =>
        banners.IsAnnouncing || IsEnding || (stage.State.turns == 0 && PhaseButton is not { CanChangePhase: true });

    /// <summary>The clock of the duel. Only a played duel has one.</summary>
    public TimerHandler? timerHandler { get; private set; }

    public PlayableGuide? playableGuide { get; private set; }

    public CardVfxSystem Weather { get; }

    [Contract] public Material? myProtector => Sides.ElementAtOrDefault(0)?.Sleeve;

    [Contract] public Material? opProtector => Sides.ElementAtOrDefault(1)?.Sleeve;

    public int bgPhase0 => damage.PhaseOf(0);

    public int bgPhase1 => damage.PhaseOf(1);

    /// <summary>The deck, extra deck, graveyard or banished pile of a side.</summary>
    public PileView? PileOf(int side, CardLocation location) => piles.Find(side, location);

    /// <summary>Piles follow the state at the end of every frame; this is for a caller who needs them right at once.</summary>
    [Contract] public void RefreshBgState() => piles.Refresh();

    public void PlayGraveEffect(GPS p, bool isIn) => piles.PlayGraveEffect(p, isIn);

    /// <summary>Lights the piles that hold a card with an action, until the prompt closes.</summary>
    public void ShowBgHint() => piles.ShowHints();

    public Task PlayShuffleDeckAsync(int player) => piles.ShuffleAsync(player);

    /// <summary>
    /// Updates the stage after a side has lost life points. They may also just be reloaded: then it is the first time, and the companion keeps still.
    /// </summary>
    public void UpdateBgEffects(int player, bool first = false) => damage.Update(player, first);

    public void ShowBGEnd(KelCore.DuelResult result) => damage.ShowEnd(result);

    [Contract] public void ResetFields() => damage.Restart();

    public void ShowTargetLines(Vector3 start, IEnumerable<GameCard> targets) => lines.ShowTargets(start, targets);

    public void HideTargetLines() => lines.HideTargets();

    public void ShowEquipLine(Vector3 start, Vector3 end) => lines.ShowEquip(start, end);

    public void HideEquipLine() => lines.HideEquip();

    /// <summary>Shows the arrow of an attack, and hides a banner that would still cover it.</summary>
    public void ShowAttackLine(Vector3 attacker, Vector3 target)
    {
        banners.Hide();
        lines.ShowAttack(attacker, target);
    }

    public void HideAttackLine() => lines.HideAttack();

    /// <summary>Clears the middle of the table for what the player has just asked for.</summary>
    public void HidePhaseBanner()
    {
        if (!banners.IsAnnouncing) banners.Hide();
    }

    public Task ShowTurnChangeBanner(int player) => banners.ShowTurn(player);

    public Task ShowPhaseBanner(int player, DuelPhase phase) => banners.ShowPhase(player, phase);

    /// <summary>Plays "DuelTextWin", "DuelTextLose" or "DuelTextDraw" to its end; for those who watch, "DuelTextOver".</summary>
    public Task ShowDuelResultText(string template) => banners.Announce(template);

    /// <summary>Shows a banner without waiting for its end.</summary>
    public void ShowBanner(string template) => banners.Play(template, wait: 0).Forget();

    public Task PlaySummonPendulum() => new PendulumStaging(stage).PlayAsync();

    public void SetPlayableGuide(bool isMe) => playableGuide?.Set(isMe);

    public void SetTimeLimit(int player, int time) => timerHandler?.SetTime(player, time);

    public void PauseTime() => timerHandler?.Pause();

    public void TimeContinue() => timerHandler?.StopPause();

    public void DuelEndEvent()
    {
        timerHandler?.DuelEnd();
        playableGuide?.End();
        ReleaseTurnObjects(); // who has gone on to the end saw no new turn
    }

    /// <summary>Sets the speed of the scenery. Fast play passes the inverse of its own speed, so that the scenery keeps its pace.</summary>
    public void SetBgTimeScale(float timeScale)
    {
        foreach (var side in Sides)
        {
            Tools.SetAnimatorTimescale(side.Mat.Node, timeScale);
            Tools.SetParticleSystemSimulationSpeed(side.Mat.Node, timeScale);
        }
    }

    /// <summary>Keeps a node on the table until <see cref="ReleaseTurnObjects"/>.</summary>
    public void KeepForTurn(Node node) => turnEndDeleteObjects.Add(node);

    public void ReleaseTurnObjects()
    {
        foreach (var node in turnEndDeleteObjects) node.Destroy();
        turnEndDeleteObjects.Clear();
    }

    /// <summary>Takes the traces of a prompt off the table.</summary>
    private void ClearResponse()
    {
        if (PhaseButton.Alive()) PhaseButton.Clear();
        piles.CloseHints();
    }
}
