using Corvane3.Engine.Events;

namespace Corvane3.Engine.Elements;

/// <summary>Shows which part of something longer is seen, and moves it.</summary>
public sealed class ScrollBar : Bar
{
    private float value;
    private float size = 0.2f;

    /// <summary>Where the seen part stands, from 0 to 1.</summary>
    public float Value
    {
        get => value;
        set => Set(value);
    }

    /// <summary>How much of the whole is seen: the length of the handle.</summary>
    public float Size
    {
        get => size;
        set
        {
            var allowed = Math.Clamp(value, 0, 1);
            if (size == allowed) return;
            size = allowed;
            ShowShare();
        }
    }

    /// <summary>Raised by every change of the value, also by code or a scroll area.</summary>
    public Signal<float> Changed { get; } = new();

    private protected override float Share => value;

    private protected override float HandleLength => MathF.Max(size, 0.05f);

    public void Set(float wanted, bool tells = true)
    {
        var allowed = Math.Clamp(wanted, 0, 1);
        if (value == allowed) return;
        value = allowed;
        ShowShare();
        if (tells && IsActive) Changed.Raise(value);
    }

    private protected override void TakeShare(float share) => Set(share);

    private protected override void TakeStep(int way) => Set(value + way * 0.1f);
}
