using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

public sealed class ViewerTests : IDisposable
{
    private readonly StartedGame game = new();
    private readonly LooksScreens looks;

    public ViewerTests()
    {
        game.Start();
        looks = new LooksScreens(game.Program, game.Step);
    }

    private MateViewer Mates => game.Program.mate;

    private ViewerListUI View => game.Program.FrontServant!.GetUI<ViewerListUI>()!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Only_the_last_companion_stays_and_none_after_leaving()
    {
        var camera = game.Program.camera_!.cameraDuelOverlay2D;
        var before = (camera.Height, camera.Transform.Position, camera.Uses);
        looks.Open(Mates);
        Mates.ViewMate(1000002);
        Mates.ViewMate(1000003);
        looks.Until(() => !Mates.IsLoading);
        var shown = Mates.mate!;
        Mates.ViewMate(1000003);
        game.Wait(1);
        Assert.Equal([shown], game.Program.Tree.Root.GetInChildren<Mate>(inactive: true));
        Assert.Equal(1000003, shown.code);

        Mates.ViewMate(1000004);
        Mates.OnReturn();
        game.Wait(ABLoader.LoadMateAsync(1000004));
        looks.UntilShown(game.Program.menu);
        Assert.Empty(game.Program.Tree.Root.GetInChildren<Mate>(inactive: true));
        Assert.Equal(before, (camera.Height, camera.Transform.Position, camera.Uses));
    }

    [Fact]
    public void Keys_begin_on_the_shown_companion_though_the_wheel_has_turned_it_out_of_sight()
    {
        looks.Open(Mates);
        var first = View.LastRow!.code;
        View.Node.GetInChildren<ScrollArea>().First().VerticalPosition = 0;
        game.Step();
        View.SelectDefaultSelectable();
        Assert.Equal(first, game.Program.Tree.Events.Focus.Selected!.Get<ViewerRow>()?.code);
    }

    [Fact]
    public void Dragging_moves_turns_and_zooms()
    {
        looks.Open(Mates);
        looks.Until(() => !Mates.IsLoading);
        Assert.Equal((0, 0, 0, 20), PoseAfterDrag(200, new(-100, 0))); // on the list
        Assert.Equal((1, -4, 0, 20), PoseAfterDrag(900, new(-100, -200)));
        Assert.Equal((10, 0, 0, 20), PoseAfterDrag(900, new(-5000, 300)));
        Assert.Equal((0, 0, 20, 17), PoseAfterDrag(1600, new(-100, 300)));
        Assert.Equal((0, 0, 0, 5), PoseAfterDrag(1600, new(0, 5000)));
    }

    [Fact]
    public void Cut_ins_are_found_by_name_or_whole_code_and_play_though_off_for_duels()
    {
        Config.Set(ModeOptions.Cutin.In(DuelMode.Duel), false);
        game.Program.kelcore.Setup.condition = KelCore.Condition.Duel;
        looks.Open(game.Program.cutin);
        var card = CutinViewer.cards[^1];

        Assert.Empty(Search($"{card.Id}"[1..]));
        View.SelectDefaultSelectable();
        Assert.False(View.Input.IsEditing); // keys lead on from it
        Assert.Equal([card.Id], Search($"{card.Id}"));
        Assert.Contains(card.Id, Search(card.Name!.ToUpperInvariant()));
        View.LastRow!.OnClick();
        Assert.True(CutinViewer.playing);
        looks.Until(() => !CutinViewer.playing);
    }

    [Fact]
    public void A_guests_sounds_come_at_their_times()
    {
        var heard = new RecordedSounds();
        game.Program.Sounds = heard;
        new GuestSounds("header\r\nA,old,0,,,,\r\nA,se_late,0.5,,,se_first,\r\nA,short,1\r\n").Play("A");
        game.Wait(0.3);
        Assert.Equal("SE_FIRST", heard.Take());
        game.Wait(0.3);
        Assert.Equal("SE_LATE", heard.Take());
    }

    private (double X, double Y, double Turn, double Size) PoseAfterDrag(float fromX, Vector2 by)
    {
        var (stage, from) = (Mates.Stage!, new Vector2(fromX, 500));
        stage.ResetPose();
        game.User.MovePointer(from);
        game.User.SetMouse(MouseButton.Left, true);
        game.Step();
        game.User.MovePointer(from + by);
        game.Wait(0.3);
        game.User.SetMouse(MouseButton.Left, false);
        game.Step();
        return (Math.Round(stage.Offset.X, 2), Math.Round(stage.Offset.Y, 2), Math.Round(stage.Turn, 2), Math.Round(stage.Size, 2));
    }

    private List<int> Search(string text)
    {
        View.Input.SetText(text);
        game.Step();
        return [.. View.Node.GetInChildren<ViewerRow>().Select(row => row.code)];
    }
}
