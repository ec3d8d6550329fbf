using Corvane3.Engine;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <content>Build, reveal and teardown.</content>
public sealed partial class DuelBGManager
{
    /// <summary>The table stands and the curtain is still closed: the time to put cards, selectors and names on it.</summary>
    public event Action? Built;

    /// <summary>The decks lie on the table and play begins.</summary>
    public event Action? Revealed;

    /// <summary>The build has finished, and messages can be shown.</summary>
    public bool loaded { get; private set; }

    /// <summary>The music of the duel has begun, and no last blow or result has ended it.</summary>
    public bool HasMusic { get; private set; }

    private DuelSetup Setup => stage.Session.Setup;

    /// <summary>How the names of the phase plate and the clock end.</summary>
    private string Finish => MatIsSpecial(Sides[1].Mat.Node.Name) ? "013" : "c001";

    private string MusicField => Sides[Config.Get(ClientOptions.BGMbyMySide) ? 0 : 1].Mat.Node.Name;

    /// <summary>By the name of a mat: those of great days have a phase plate and a clock of their own.</summary>
    public static bool MatIsSpecial(string name) =>
        name.StartsWith("Mat_013", StringComparison.Ordinal) || name.StartsWith("Mat_045", StringComparison.Ordinal);

    /// <summary>Builds the table while the curtain closes. It gives up when the showing ends; decoration that fails is left out.</summary>
    public async Task LoadAssetsAsync()
    {
        TakeOver();
        var closing = StageCurtain.CloseOnMenus(stage.Session);
        var sides = Task.WhenAll(new SideLoader(Setup, 0, stage.Token).LoadAsync(), new SideLoader(Setup, 1, stage.Token).LoadAsync());
        await ABLoader.CacheAetherfallBundles().WaitAsync(stage.Token);
        Rehearsal.Begin(stage.Token);
        var surroundings = DuelEffects.Make("CelestialSphere_c001");
        await Task.WhenAll(closing, sides, ABLoader.PaintAsync(surroundings)).WaitAsync(stage.Token);
        stage.Token.ThrowIfCancellationRequested();
        surroundings.SetParent(Root);
        Build(sides.Result);
        Built?.Invoke();
        await StageCurtain.OpenOnTable(stage.Token);
        AudioManager.PrepareBgm(MusicField);
        BackgroundFieldInitialize();
        loaded = true;
        ProcessMemory.ReserveAsync(stage.Token).Forget();
    }

    /// <summary>Puts mats and clock into the state in which a game starts.</summary>
    public void BackgroundFieldInitialize()
    {
        if (bgPhase0 != 1 || bgPhase1 != 1) timerHandler?.DuelStart();
        damage.Start();
    }

    /// <summary>Begins the tunes of the mat that the player has chosen for that.</summary>
    public void PlayMusic()
    {
        HasMusic = true;
        AudioManager.PlayBgmNormal(MusicField);
    }

    public void StopMusic()
    {
        HasMusic = false;
        AudioManager.StopBGM();
    }

    /// <summary>Follows the player, who has chosen the other mat for that.</summary>
    public void ChangeMusic()
    {
        if (HasMusic) PlayMusic();
    }

    public Task ShowDecksAsync() => Reveal(null);

    public Task ShowDecksWithDuelStartTextAsync() => Reveal("DuelTextStart");

    /// <summary>Takes the table away behind the curtain, and opens it on the menus. A new showing cuts this short.</summary>
    /// <param name="whileCovered">Runs when nothing of the duel can be seen any more.</param>
    public async Task ExitDuelAsync(Action? whileCovered = null)
    {
        var token = stage.Destroyed;
        Program.instance.camera_?.BlackOut(0, 0.3f);
        lines.HideAttack();
        banners.Hide();
        await StageCurtain.Close(token);
        Dispose();
        whileCovered?.Invoke();
        await StageCurtain.OpenOnMenus(token);
        stage.Node.Destroy();
    }

    /// <summary>Destroys all that is on the table.</summary>
    public void Dispose()
    {
        Root.DestroyNow();
        stage.Sides.Clear();
        (PhaseButton, timerHandler, playableGuide) = (null, null, null);
    }

    /// <summary>Ends the teardown of an earlier showing, which would otherwise switch the cameras under this one.</summary>
    private void TakeOver()
    {
        var container = Program.instance.container_3D;
        foreach (var earlier in container.Children.Where(node => node.Get<DuelStage>() is not null).ToList()) earlier.DestroyNow();
        new Node("Stage", container).Add(stage);
    }

    private void Build(StageSide[] sides)
    {
        stage.Sides.AddRange(sides);
        foreach (var side in sides)
        {
            side.Mat.Node.SetParent(Root);
            side.Mat.Node.Add<MatTap>();
        }
        piles.Build();
        PhaseButton = PhaseButtonHandler.Create(stage, $"PhaseButton_{Finish}");
        if (Setup.condition == KelCore.Condition.Duel) BuildClock();
        playableGuide = new Node(nameof(PlayableGuide), Root).Add<PlayableGuide>();
        playableGuide.Load(stage.Make("PlayableGuide_c001_near"), stage.Make("PlayableGuide_c001_far"));
    }

    private void BuildClock()
    {
        timerHandler = stage.Make($"Timer_{Finish}").Add<TimerHandler>();
        timerHandler.timeLimit = Setup.timeLimit;
        timerHandler.SetTime(Setup.isFirst ? 0 : 1, Setup.timeLimit);
        timerHandler.Pause();
        timerHandler.Node.Active = false;
    }

    private async Task Reveal(string? banner)
    {
        if (Sides.Count == 0) return;
        await piles.EnterAsync();
        if (banner is not null) await banners.Announce(banner);
        Revealed?.Invoke();
        PlayMusic();
    }
}
