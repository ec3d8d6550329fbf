using System.Runtime.CompilerServices;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Space;
using Corvane3.Rules.Messages;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

public sealed class StageLifeTests : IDisposable
{
    private readonly StagedGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Leaving_at_any_moment_leaves_nothing_behind()
    {
        var rounds = int.TryParse(Environment.GetEnvironmentVariable("GLYPHMOOR_LEAVES"), out var wanted) ? wanted : 8;
        PlayAndLeave(isBuilt: true, 6);
        var afterFirst = Remains();
        var sessions = Enumerable.Range(0, rounds).Select(round => PlayAndLeave(isBuilt: round % 2 == 1, round * 0.29 % (round % 2 == 1 ? 5 : 1))).ToList();
        PlayAndLeave(isBuilt: true, 0);

        Assert.Equal(afterFirst, Remains());
        game.Until(() =>
        {
            GC.Collect();
            return !sessions.Exists(session => session.IsAlive); // a session holds its stage, and that its textures
        });
    }

    [Fact]
    public void The_curtain_stays_closed_for_the_first_two_frames_of_the_table()
    {
        game.Show();
        game.Until(() => game.Stage.PhaseButton is not null);
        Assert.NotNull(game.Program.ui_.Cover);
        game.Wait(1 / 60.0);
        Assert.NotNull(game.Program.ui_.Cover);

        game.Until(() => game.Stage.loaded);
        Assert.Null(game.Program.ui_.Cover);
    }

    [Theory]
    [InlineData("1090001", false)]
    [InlineData("1092002", true)]
    public void The_stage_of_a_final_has_a_phase_plate_and_a_clock_of_its_own(string farMat, bool isFinal)
    {
        Config.Set(SeatOptions.Item(DuelMode.Duel, "Field", "1"), farMat);
        game.Begin();
        Assert.Equal(isFinal, game.Stage.PhaseButton!.Node.Find("Star") is not null);
        Assert.Equal(isFinal, game.Stage.timerHandler!.Node.Find("Points") is not null);
    }

    [Fact]
    public void A_showing_during_the_teardown_of_the_last_keeps_its_table()
    {
        game.Begin();
        game.Program.kelcore.OnExit();
        game.Wait(0.2);
        game.Begin();
        game.Wait(2);

        Assert.True(game.Program.camera_!.cameraMain.IsActive);
        Assert.Single(game.Program.container_3D.Children);
        Assert.True(game.Program.kelcore.servantUI!.Node.ActiveInTree);
        Assert.NotEqual(AudioManager.BGM_MENU_MAIN, AudioManager.currentBGM);
    }

    [Fact]
    public void A_build_that_really_fails_says_why_and_leaves()
    {
        LoggedErrors.Expect("The duel table cannot be built");
        game.Program.kelcore.TableBuilt += _ => throw new InvalidOperationException("no legs");
        game.Show();

        game.Until(() => game.Program.currentServant is not KelCore && game.Program.container_3D.Children.Count == 0);
        Assert.False(game.Program.camera_!.cameraMain.IsActive);
    }

    [Fact]
    public void Cosmetics_come_from_the_deck_then_the_settings_and_nonsense_means_the_default()
    {
        game.Folder.Write("Deck/Mine.zdk", "#main\n#extra\n!side\n#field\n1090003#\n#protector\n1079999#\n");
        game.Folder.Write($"{Program.root}Aetherfall/Protector/1079999", "pack\n");
        Config.SetConfigDeck("Mine", needCheck: false);
        Config.Set(SeatOptions.Item(DuelMode.Duel, "Field", "1"), "1090005");
        Config.Set(SeatOptions.Item(DuelMode.Duel, "Grave", "1"), "../x");
        Config.Set(SeatOptions.Item(DuelMode.Duel, "Mate", "1"), "many");
        Config.Set(SeatOptions.Item(DuelMode.Duel, "Stand", "1"), "0");
        game.Begin();

        var (near, far) = (game.Stage.Sides[0], game.Stage.Sides[1]);
        Assert.Equal(("Mat_003_near", "Mat_005_far", "Grave_001_far"), (near.Mat.Node.Name, far.Mat.Node.Name, far.Grave.Node.Name));
        Assert.Equal((false, true, 1000001), (near.Stand is null, far.Stand is null, far.Mate.Shown!.code));
        Assert.Same(Appearance.duelProtector0, game.Stage.myProtector);

        game.Leave();
        game.Setup.ForcedMat = "1090007";
        game.Begin();
        Assert.Equal(["Mat_007_near", "Mat_007_far"], game.Stage.Sides.Select(side => side.Mat.Node.Name));
    }

    [Fact]
    public void The_stage_works_without_any_of_its_templates()
    {
        LoggedErrors.Expect("does not contain");
        foreach (var pack in (string[])["Built-in/duel", "Mat/Mat_001_near", "Mat/Mat_001_far", "Grave/Grave_001_near", "Grave/Grave_001_far"])
            game.Folder.Write($"{Program.root}Aetherfall/{pack}", "pack\n");
        game.Begin();
        game.Play(new NewTurn(0));
        game.Play(StagedGame.MoveOf(CardLocation.Deck, 39, CardLocation.Grave, 0));
        game.Play(new ShuffleDeck(0));
        game.Play(new Damage(1, 7000));
        game.Play(new Win(0, 1));

        Assert.Empty(game.Stage.Sides[0].Mat.Node.GetInChildren<Duel.MatCloth>());
        Assert.Equal(39, game.Stage.PileOf(0, CardLocation.Deck)!.Count);
    }

    /// <summary>Plays a duel and leaves it. Not inlined, so that no local of the test keeps the session alive.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference PlayAndLeave(bool isBuilt, double seconds)
    {
        game.Show();
        game.Send(new Start(0, false, 5, 8000, 8000, 40, 5, 40, 5));
        game.Send(new NewTurn(0));
        game.Send(StagedGame.MoveOf(CardLocation.Deck, 39, CardLocation.Grave, 0));
        game.Send(new NewPhase(DuelPhase.Main1));
        game.Send(StagedGame.MoveOf(CardLocation.Deck, 38, CardLocation.MonsterZone, 2));
        game.Send(new Damage(1, 7000));
        if (isBuilt) game.Until(() => game.Stage.loaded);
        game.Wait(seconds);
        var session = new WeakReference(game.Session);
        game.Leave();
        return session;
    }

    private (int Nodes, int CameraUses, int Cameras, int FaceUses, float TimeScale) Remains()
    {
        var root = game.Program.Tree.Root;
        return (root.Subtree().Count(), root.GetInChildren<Camera>(inactive: true).Sum(camera => camera.Uses), game.Program.Tree.Space.Cameras.Count,
            CardImageLoader.GetCardReferenceCount(StagedGame.Code), game.Program.TimeScale);
    }
}
