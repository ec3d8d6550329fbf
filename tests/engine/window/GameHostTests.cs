using Corvane3.Engine.Scene;
using Corvane3.Engine.Window;
using Corvane3.Loop;
using SDL;

namespace Corvane3.Tests.Engine;

[Collection("Window")]
public class GameHostTests
{
    [Fact]
    public unsafe void Closing_the_window_ends_the_loop_in_the_next_frame()
    {
        var loop = new FrameLoop();
        using var here = loop.Enter();
        using var tree = new SceneTree(loop);
        using var host = new GameHost(tree, "Tests", new WindowSettings(320, 180, WaitsForScreen: false));
        loop.Step();
        Assert.True(loop.IsRunning);

        var close = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED };
        SDL3.SDL_PushEvent(&close);
        loop.Step();
        Assert.False(loop.IsRunning);
    }
}
