using Corvane3.Engine.Window;
using SDL;

namespace Corvane3.Tests.Engine;

public sealed class ClickEchoesTests
{
    private const ulong Millisecond = 1_000_000;

    /// <summary>Both events have waited for the frame, and the press is read in the next one.</summary>
    [Theory]
    [InlineData(16, 0, true)]
    [InlineData(16, 60, false)]
    [InlineData(200, 0, false)]
    public void A_press_that_follows_at_once_is_an_echo_but_not_where_frames_are_long(ulong frame, ulong pause, bool isEcho)
    {
        var (echoes, now) = (new ClickEchoes(), 1000 * Millisecond);
        echoes.Look(now);
        echoes.Look(now += frame * Millisecond);
        Assert.False(echoes.Contain(new SDL_MouseButtonEvent { timestamp = now, button = 1 }));
        echoes.Look(now + frame * Millisecond);
        Assert.Equal(isEcho, echoes.Contain(new SDL_MouseButtonEvent { timestamp = now + pause * Millisecond, button = 1, down = true }));
    }
}
