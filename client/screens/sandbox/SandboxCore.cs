using ArcanSharp.KelWrapper.Enums;
using Corvane3;
using Corvane3.Duel;
using Corvane3.Loop;
using Corvane3.UI;

namespace Kestrel.Sandbox;

/// <summary>
/// Plays a board on the in-process host, with both seats answered by the player. Each launch is a showing of its own of the duel screen,
/// and sandbox mode ends with that showing.
/// </summary>
public sealed partial class SandboxCore
{
    private const double WatchdogSeconds = 20, SettleSeconds = 4;

    private ThimbleKel? thimble;
    private SandboxEdits? edits;
    private DuelSession? session;
    private SandboxDevPanel? panel;
    private (string Path, Servant? ReturnTo, IReadOnlyList<SandboxStep> Script)? pending;

    public static SandboxCore Current => Game.puzzle.Sandbox;

    public string? CurrentScenarioPath { get; private set; }

    public IReadOnlyList<SandboxStep> CurrentScript { get; private set; } = [];

    public bool IsSandboxDuel => session is not null;

    /// <summary>A board has replaced a running one, and its table is not up yet.</summary>
    public bool IsRelaunching { get; private set; }

    public string? PendingLaunchPath => pending?.Path;

    private static Program Game => Program.instance;

    public SandboxResult Launch(SandboxScenario scenario, Servant? returnServant) =>
        TryWriteLua(scenario, out var path) is { } failure ? failure : LaunchLua(path, returnServant, [.. scenario.script]);

    /// <summary>Replaces the running board. During a relaunch the newest wish waits for its end.</summary>
    public SandboxResult LaunchLua(string luaPath, Servant? returnServant, IReadOnlyList<SandboxStep> script)
    {
        if (luaPath.Length == 0) return SandboxResult.Fail("no scenario path given");
        if (!File.Exists(DataFolder.Current.PathOf(luaPath))) return SandboxResult.Fail("scenario not found: {0}", luaPath);
        if (!Corvane3.Data.DataPath.StartsWithAny(luaPath, [Program.PATH_PUZZLE, "TempFolder/"]))
            return SandboxResult.Fail("scenario must live under Puzzle/ or TempFolder/: {0}", luaPath);
        if (!IsRelaunching) return Start(luaPath, returnServant, script);
        pending = (luaPath, returnServant, script);
        return SandboxResult.Ok("queued behind the relaunch in flight: {0}", Path.GetFileName(luaPath));
    }

    public void Shutdown()
    {
        SandboxState.Reset();
        if (thimble is not null && session?.Setup.handler?.Target == thimble) session.Setup.handler = null;
        thimble?.Dispose();
        thimble = null;
        edits = null;
        session = null;
        pending = null;
        CurrentScenarioPath = null;
        CurrentScript = [];
        IsRelaunching = false;
    }

    /// <summary>Launches boards in quick succession, and tells whether the table ends up showing the last.</summary>
    public async Task<bool> DevBurstLaunch(IReadOnlyList<string> luaPaths, int gapMs, Servant? returnServant)
    {
        foreach (var path in luaPaths)
        {
            Log.Info("[Sandbox burst] " + LaunchLua(path, returnServant, []));
            await Frame.DelayReal(Math.Max(1, gapMs) / 1000.0);
            if (!IsSandboxDuel) break; // the player has left
        }
        await Frame.Until(() => session is null || (session.Stage.loaded && !IsRelaunching)); // a slow load is no failure
        var inSync = await WaitUntil(() => !IsRelaunching && IsClientInSync(out _), WatchdogSeconds);
        var onLast = luaPaths.Count > 0 && luaPaths[^1].Equals(CurrentScenarioPath, StringComparison.OrdinalIgnoreCase);
        var current = Path.GetFileName(CurrentScenarioPath) ?? "(none)";
        Log.Info($"[Sandbox burst] {(inSync && onLast ? "PASS" : "FAIL")} — inSync={inSync} onLast={onLast} current={current}");
        if (!inSync) Log.Info(Snapshot());
        return inSync && onLast;
    }

    /// <summary>Compares the engine's life points and hand counts with the table's.</summary>
    public bool IsClientInSync(out string? detail)
    {
        detail = "no sandbox duel";
        if (edits is null || session is null) return false;
        var (life, state) = (edits.LifePoints, session.State);
        var hands = (edits.Count(0, CardLocation.Hand), edits.Count(1, CardLocation.Hand));
        var drawnHands = (state.Cards.GetLocationCardCount(CardLocation.Hand, 0), state.Cards.GetLocationCardCount(CardLocation.Hand, 1));
        string?[] differences = [Difference("LP", life, (Math.Max(0, state.life0), Math.Max(0, state.life1))), Difference("hands", hands, drawnHands)];
        detail = string.Join("; ", differences.OfType<string>()) is { Length: > 0 } text ? text : null;
        return detail is null;

        static string? Difference(string what, (int, int) core, (int, int) drawn) =>
            core == drawn ? null : $"{what}: core {core.Item1}/{core.Item2}, drawn {drawn.Item1}/{drawn.Item2}";
    }

    /// <summary>Null when the script was written.</summary>
    internal static SandboxResult? TryWriteLua(SandboxScenario scenario, out string path)
    {
        path = "";
        try
        {
            path = SandboxScenario.WriteLua(scenario);
            return null;
        }
        catch (Exception failure) when (SandboxScenario.IsFileFailure(failure))
        {
            return SandboxResult.Fail("could not write the scenario Lua: {0}", failure.Message);
        }
    }

    private static async Task<bool> WaitUntil(Func<bool> condition, double seconds, CancellationToken token = default)
    {
        var deadline = Frame.Clock.RealTime + seconds;
        await Frame.Until(() => condition() || Frame.Clock.RealTime >= deadline, token);
        return condition();
    }

    private SandboxResult Start(string luaPath, Servant? returnServant, IReadOnlyList<SandboxStep> script)
    {
        var wasLive = IsSandboxDuel;
        Shutdown();
        DuelLauncher.ClearDuelHooks();
        (CurrentScenarioPath, CurrentScript, thimble) = (luaPath, script, new ThimbleKel());
        (SandboxState.Active, Game.kelcore.Setup.Steps) = (true, script); // the HUD reads these as it opens
        if (!thimble.StartPuzzle(luaPath, returnServant))
        {
            Shutdown();
            if (wasLive) Game.kelcore.OnExit();
            return SandboxResult.Fail("the core rejected the scenario script: {0}", luaPath);
        }
        var shown = Game.kelcore.Session;
        (session, edits, IsRelaunching) = (shown, new SandboxEdits(thimble.Host), wasLive);
        SandboxDuelHud.Apply(shown.Setup);
        shown.Token.Register(() =>
        {
            if (session == shown) Shutdown();
        });
        panel = SandboxDevPanel.EnsureInstalled(panel);
        if (wasLive) SettleAfterRelaunch(shown).Forget();
        WatchClientCatchesUp(shown).Forget();
        return SandboxResult.Ok("sandbox duel launched from {0}", luaPath);
    }

    private async Task SettleAfterRelaunch(DuelSession shown)
    {
        await WaitUntil(() => shown.Stage.loaded && IsClientInSync(out _), SettleSeconds, shown.Token);
        IsRelaunching = false;
        if (pending is not var (path, returnTo, script)) return;
        pending = null;
        Log.Info($"{SandboxState.Prefix}launched the queued board — {LaunchLua(path, returnTo, script)}");
    }

    private async Task WatchClientCatchesUp(DuelSession shown)
    {
        await Frame.Until(() => shown.Stage.loaded, shown.Token);
        if (await WaitUntil(() => shown.pause || IsClientInSync(out _), WatchdogSeconds, shown.Token) || IsClientInSync(out var detail)) return;
        SandboxState.Warn(Loc.Text(
            "DESYNC — the board on screen is NOT the duel the core is running ({0}). Nothing read off the board can be trusted; relaunch the scenario.",
            detail!));
    }
}
