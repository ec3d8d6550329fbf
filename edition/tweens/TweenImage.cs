using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;

namespace LumoSystem.UI;

/// <summary>Shows one picture after another.</summary>
public sealed class TweenImage : Tween
{
    public List<Sprite> frames { get; set; } = [];

    public override void OnSetValue(float value)
    {
        if (frames.Count > 0 && Node.Get<Picture>() is { } image)
            image.Sprite = frames[Math.Clamp((int)MathF.Floor(frames.Count * value), 0, frames.Count - 1)];
    }
}
