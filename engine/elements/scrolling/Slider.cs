using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

/// <summary>Sets a number between two others.</summary>
public sealed class Slider : Bar
{
    private float min;
    private float max = 1;
    private float value;
    private bool wholeNumbers;
    private RectTransform? fill;

    public float Min
    {
        get => min;
        set
        {
            min = value;
            Set(this.value);
        }
    }

    public float Max
    {
        get => max;
        set
        {
            max = value;
            Set(this.value);
        }
    }

    public bool WholeNumbers
    {
        get => wholeNumbers;
        set
        {
            wholeNumbers = value;
            Set(this.value);
        }
    }

    public float Value
    {
        get => value;
        set => Set(value);
    }

    /// <summary>The part that shows how much is set. Its parent is the track.</summary>
    public RectTransform? Fill
    {
        get => fill;
        set
        {
            fill = value;
            ShowShare();
        }
    }

    /// <summary>Raised by every change of the value, also by code.</summary>
    public Signal<float> Changed { get; } = new();

    private protected override float Share => max > min ? (value - min) / (max - min) : 0;

    private protected override float HandleLength => 0;

    /// <summary>Takes the nearest value that is allowed, on request without telling anybody.</summary>
    public void Set(float wanted, bool tells = true)
    {
        var allowed = Math.Clamp(wanted, min, MathF.Max(min, max));
        if (wholeNumbers) allowed = MathF.Round(allowed);
        var isNew = allowed != value;
        value = allowed;
        ShowShare();
        if (isNew && tells && IsActive) Changed.Raise(value);
    }

    private protected override void TakeShare(float share) => Set(min + (max - min) * share);

    private protected override void TakeStep(int way) => Set(value + way * (wholeNumbers ? 1 : (max - min) / 10));

    private protected override void ShowShare()
    {
        base.ShowShare();
        if (fill.Alive()) Span(fill, 0, Share);
    }
}
