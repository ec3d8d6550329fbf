using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Sound;

namespace Corvane3.Tests.Client;

public sealed class TimelineSoundTests
{
    [Fact]
    public void What_a_timeline_names_is_heard()
    {
        using var game = new TestGame();
        game.Program.AddSound(new Mixer());
        game.Wait(1);
        var director = new Node("strike", game.Stage).Add<Director>();
        director.Timeline = new Timeline { Tracks = { new TimelineTrack { Clips = [new SoundCue { Sound = "SE_MENU_DECIDE", Start = 0.1 }] } } };
        director.Play();
        game.Wait(0.2);
        Assert.Equal("SE_MENU_DECIDE", AudioManager.lastSE.seName);
    }
}
