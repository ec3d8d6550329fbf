using System.Globalization;
using Corvane3.Engine.Elements;

namespace LumoSystem.UI;

/// <summary>Counts in the label beside it.</summary>
public sealed class TweenCounterText : Tween
{
    /// <summary>The format, such as "{0:0} LP". If empty, the number as it is.</summary>
    public string format { get; set; } = "";

    public float from { get; set; }
    public float to { get; set; }

    public override void OnSetValue(float value)
    {
        if (Node.Get<Label>() is not { } text) return;
        var number = float.Lerp(from, to, Math.Clamp(value, 0, 1));
        text.Text = format.Length == 0 ? number.ToString(CultureInfo.InvariantCulture) : string.Format(CultureInfo.InvariantCulture, format, number);
    }
}
