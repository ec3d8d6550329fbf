using System.Numerics;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Kestrel.Sandbox;

namespace Corvane3.UI;

/// <summary>
/// The page over a sandbox duel that edits it. It is made by the first launch, and is hidden and gets no input outside sandbox duels.
/// Keys and pad stay in it until it is closed; the mouse can go between the panel and the table.
/// </summary>
public sealed class SandboxDevPanel : ReactServantUI, IInputHolder
{
    private const double StatusPollSeconds = 0.35;
    private const int DefaultUnlimitedTarget = 99999;

    private bool isShown, unlimitedLifePoints, collapsed = true, lockOpen = true;
    private int unlimitedTarget = DefaultUnlimitedTarget;
    private double nextStatusPoll;
    private string lastMessage = "";
    private string? lastStatusJson, lastWarning;
    private Vector2 dragOrigin;

    private static Program Game => Program.instance;

    private static SandboxCore Sandbox => SandboxCore.Current;

    bool IInputHolder.TakesInput => HasKeys && !UserInput.InputFieldActivating;

    private bool HasKeys => Game.ui_.Holders.Top == this;

    public void GoBack() => SetCollapsed(true);

    public void Select(bool forced)
    {
        if (forced || UserInput.NeedDefaultSelect()) SelectDefaultSelectable();
    }

    /// <summary>Makes the panel, or readies the existing one for another board.</summary>
    internal static SandboxDevPanel EnsureInstalled(SandboxDevPanel? panel)
    {
        if (panel.Alive())
        {
            panel.collapsed |= !panel.lockOpen;
            (panel.lastMessage, panel.lastWarning) = ("", null);
            return panel;
        }
        panel = Game.ui_.duelButton.AddView("UIWidges/SandboxDevPanel").Get<SandboxDevPanel>()!;
        panel.Initialize(Game.kelcore);
        panel.React.MayTakeBack = () => panel.HasKeys || Game.kelcore.NeedResponseInput();
        SandboxState.Warned += panel.OnWarned;
        return panel;
    }

    protected override CommonBridge CreateBridge() => new Bridge(this);

    protected override void OnFrame()
    {
        base.OnFrame();
        var isWanted = Sandbox.IsSandboxDuel && Game.kelcore.Session.Stage.loaded;
        if (isWanted != isShown)
        {
            isShown = isWanted;
            if (isShown) ResetUI();
            else PutAway();
        }
        if (Game.kelcore.GetUI<KelCoreUI>() is { } hud) hud.Hint.OpenPanel = isShown && !collapsed ? Node.Find("box panel")?.Rect : null;
        if (HasKeys && UserInput.IsPointerMoving) Game.ui_.Holders.Close(this);
        else if (isShown && !collapsed && !HasKeys && IsFocusedByKeys) Game.ui_.Holders.Open(this);
        if (!isShown || Frame.Clock.RealTime < nextStatusPoll) return;
        nextStatusPoll = Frame.Clock.RealTime + StatusPollSeconds;
        if (unlimitedLifePoints) TickUnlimitedLifePoints();
        RefreshStatus();
    }

    protected override void PutAway()
    {
        Game.ui_.Holders.Close(this);
        base.PutAway();
    }

    protected override void OnDestroyed()
    {
        SandboxState.Warned -= OnWarned;
        base.OnDestroyed();
    }

    private bool IsFocusedByKeys => Node.Tree!.Events.Focus is { Selected: { } selected, Last.Cause: SelectionCause.Move } && selected.IsInside(Node);

    private void SetCollapsed(bool value)
    {
        (collapsed, nextStatusPoll) = (value, 0);
        if (value) Game.ui_.Holders.Close(this);
        else if (UserInput.NeedDefaultSelect()) Game.ui_.Holders.Open(this);
    }

    private void OnWarned(string message) => lastWarning = message;

    private void TickUnlimitedLifePoints()
    {
        if (!Sandbox.CanMutate(out _) || Sandbox.CoreLifePoints is not var (near, far)) return;
        foreach (var (player, life) in new[] { near, far }.Index())
            if (life < unlimitedTarget && Sandbox.SetLifePoints(player, unlimitedTarget, refresh: false).ok)
                lastMessage = SandboxResult.Ok(
                    "unlimited LP topped both seats back to {0} (the counter catches up on your next action)", unlimitedTarget).ToString();
    }

    private string Note(SandboxResult result)
    {
        lastMessage = result.ToString();
        if (result.ok) lastWarning = null;
        RefreshStatus();
        return lastMessage;
    }

    private void RefreshStatus()
    {
        var json = BuildStatusJson();
        if (json == lastStatusJson) return;
        lastStatusJson = json;
        BumpData();
    }

    private string BuildStatusJson() => Json.Compact(new
    {
        active = Sandbox.IsSandboxDuel,
        ready = Sandbox.CanMutate(out var reason),
        gate = reason.Length == 0 ? "ready" : reason,
        lifePoints = Sandbox.CoreLifePoints is var (near, far) ? new[] { near, far } : null,
        inSync = Sandbox.IsClientInSync(out var syncDetail),
        syncDetail,
        unlimited = unlimitedLifePoints,
        unlimitedTarget,
        collapsed,
        locked = lockOpen,
        message = lastMessage,
        warning = lastWarning,
        scenario = Sandbox.CurrentScenarioPath ?? "",
        relaunching = Sandbox.IsRelaunching,
        pending = Sandbox.PendingLaunchPath ?? "",
    });

    /// <summary>What the panel's page may do. Operations that can be refused answer with their result's text.</summary>
    public sealed class Bridge(SandboxDevPanel panel) : SandboxBridge(panel)
    {
        private const string NoSuchBoard = "no saved board with file id '{0}'";

        public string GetStatusJson() => panel.BuildStatusJson();

        public string SetLifePoints(int player, int lifePoints) => panel.Note(Sandbox.SetLifePoints(player, lifePoints, refresh: true));

        public string AddCard(int player, int code, string zone, int sequence, bool faceDown, bool defense) => panel.Note(
            SandboxCardSpec.ParseZone(zone) is { } known
                ? Sandbox.AddCard(player, code, known, sequence, faceDown, defense)
                : SandboxResult.Fail("unknown zone '{0}'", zone));

        public string ForceReload() => panel.Note(Sandbox.ForceReload());

        public string LaunchSaved(string file)
        {
            if (SandboxScenario.LoadFile(file) is not { } board) return panel.Note(SandboxResult.Fail(NoSuchBoard, file));
            if (Sandbox.Launch(board, Game.kelcore.returnServant) is { ok: false } refused) return panel.Note(refused);
            var isKept = Game.puzzle.GetUI<SandboxReactUI>()?.AdoptLaunched(file, board) == false;
            return panel.Note(SandboxResult.Ok(
                isKept ? "switched to “{0}” (the setup screen keeps its unsaved board)" : "switched to “{0}”", board.Title()));
        }

        public string DevBurst(string filesCsv, int gapMs)
        {
            var paths = new List<string>();
            foreach (var file in filesCsv.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            {
                if (SandboxScenario.LoadFile(file) is not { } board) return SandboxResult.Fail(NoSuchBoard, file).ToString();
                if (SandboxCore.TryWriteLua(board, out var path) is { } failure) return failure.ToString();
                paths.Add(path);
            }
            if (paths.Count == 0) return SandboxResult.Fail("no boards given").ToString();
            RunBurst(paths, gapMs).Forget();
            return SandboxResult.Ok("burst of {0} started; watch the console for PASS/FAIL", paths.Count).ToString();
        }

        public void SetUnlimited(bool on)
        {
            (panel.unlimitedLifePoints, panel.nextStatusPoll) = (on, 0);
            panel.lastMessage = Loc.Text(
                on ? "unlimited LP ON — both seats are topped back to {0} at every main-phase prompt" : "unlimited LP off", panel.unlimitedTarget);
        }

        public void SetUnlimitedTarget(int lifePoints) =>
            (panel.unlimitedTarget, panel.nextStatusPoll) = (Math.Clamp(lifePoints, 1, SandboxPlayerSpec.MaxLifePoints), 0);

        public void SetCollapsed(bool value) => panel.SetCollapsed(value);

        public void SetLockOpen(bool value) => (panel.lockOpen, panel.nextStatusPoll) = (value, 0);

        public void BeginDrag() => panel.dragOrigin = Pointer;

        /// <summary>How far the pointer has moved since the last call, as "x,y".</summary>
        public string DragDelta()
        {
            var step = Pointer - panel.dragOrigin;
            BeginDrag();
            return SandboxText.Point(step.X, step.Y);
        }

        private async Task RunBurst(List<string> paths, int gapMs) => panel.Note(await Sandbox.DevBurstLaunch(paths, gapMs, Game.kelcore.returnServant)
            ? SandboxResult.Ok("the burst ended on its last board")
            : SandboxResult.Fail("the burst did not end on its last board"));
    }
}
