using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Calls an action when the timeline beside it no longer plays, once each time it is enabled.</summary>
public sealed class DoWhenPlayableDirectorStop : Component
{
    private Director? director;

    public Action? action { get; set; }

    protected override void OnFirstFrame() => director = Node.Get<Director>();

    protected override void OnFrame()
    {
        if (director is { IsPlaying: true }) return;
        Enabled = false;
        action?.Invoke();
    }
}
