using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Makes its node larger on screens that are wider than 16 to 9, and again whenever the screen changes.</summary>
public class AutoScale : Component
{
    private const float UsualShape = 16f / 9;
    private float width, height;

    public void Scale()
    {
        var screen = Node.Tree?.ScreenSize ?? default;
        if (screen.Y <= 0) return;
        var factor = MathF.Max(1, screen.X / screen.Y / UsualShape);
        Transform.Scale = Transform.Scale with { X = width * factor, Y = height * factor };
    }

    protected override void OnCreated()
    {
        Capture();
        SystemEvent.OnResolutionChange += Scale;
    }

    protected override void OnDestroyed() => SystemEvent.OnResolutionChange -= Scale;

    protected void Capture()
    {
        (width, height) = (Transform.Scale.X, Transform.Scale.Y);
        Scale();
    }
}
