using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Flashes red at the screen's edges when the near player loses life points.</summary>
public sealed class DamageFrame : Component, IFlat
{
    /// <summary>Seconds for each half of the flash.</summary>
    public float duration { get; set; } = 0.25f;

    public void Show()
    {
        var group = Node.Get<CanvasGroup>()!;
        Tween.KillTarget(group);
        new Sequence().Append(group.FadeTo(1, duration).Eased(Ease.OutQuad)).Append(group.FadeTo(0, duration).Eased(Ease.InQuad)).For(group);
    }
}
