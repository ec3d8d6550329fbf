using System.Numerics;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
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

    [Theory]
    [InlineData(200, -100, 0, 0, 0, 0, 20)] // on the list
    [InlineData(900, -100, -200, 1, -4, 0, 20)]
    [InlineData(900, -5000, 300, 10, 0, 0, 20)]
    [InlineData(1600, -100, 300, 0, 0, 20, 17)]
    [InlineData(1600, 0, 5000, 0, 0, 0, 5)]
    public void Dragging_moves_turns_and_zooms(float fromX, float byX, float byY, float x, float y, float turn, float size)
    {
        looks.Open(Mates);
        looks.Until(() => !Mates.IsLoading);
        var from = new Vector2(fromX, 500);
        game.User.MovePointer(from);
        game.User.SetMouse(MouseButton.Left, true);
        game.Step();
        game.User.MovePointer(from + new Vector2(byX, byY));
        game.Wait(0.3);

        var stage = Mates.Stage!;
        Assert.Equal([x, y, turn, size], ((float[])[stage.Offset.X, stage.Offset.Y, stage.Turn, stage.Size]).Select(value => MathF.Round(value, 2) + 0f));
    }

    [Fact]
    public void Cut_ins_are_found_by_name_or_whole_code_and_play_though_off_for_duels()
    {
        Config.SetBool("DuelCutin", false);
        game.Program.kelcore.Setup.condition = KelCore.Condition.Duel;
        looks.Open(game.Program.cutin);
        var card = CutinViewer.cards[^1];

        Assert.Empty(Search($"{card.Id}"[1..]));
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

    private List<int> Search(string text)
    {
        View.Input.SetText(text);
        game.Step();
        return [.. View.Node.GetInChildren<ViewerRow>().Select(row => row.code)];
    }
}
