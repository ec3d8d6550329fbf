using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Dims a part of the overlay while a scene lies over the table, which is dimmed too. The part can still be used.</summary>
public sealed class SceneDimmer : Component, IFlat
{
    private const float DimmedOpacity = 0.25f;

    private float opacity = 1;

    /// <summary>Dims it also from the last blow on.</summary>
    public bool DimsAtEnd { get; set; }

    private static bool IsEnding => Program.instance.kelcore.Session is { Stage.IsEnding: true, IsPromptOpen: false };

    protected override void OnLateFrame()
    {
        var wanted = CameraManager.IsScenePlaying || (DimsAtEnd && IsEnding) ? DimmedOpacity : 1;
        if (opacity == wanted) return;
        var step = (float)Frame.Clock.RealDelta / Node.Theme.Number("swing");
        opacity = opacity < wanted ? Math.Min(opacity + step, wanted) : Math.Max(opacity - step, wanted);
        Node.Get<CanvasGroup>()!.Opacity = opacity;
    }
}
