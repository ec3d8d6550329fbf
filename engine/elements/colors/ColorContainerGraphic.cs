using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3;

namespace LumoSystem.UI;

/// <summary>Colors a graphic by the state of its control.</summary>
public sealed class ColorContainerGraphic : ColorContainer
{
    public Graphic? _targetGraphic { get; set; }

    /// <summary>The graphic to color: the first of the own node unless another one was set.</summary>
    [NotCopied]
    public Graphic? targetGraphic
    {
        get => _targetGraphic.Alive() ? _targetGraphic : _targetGraphic = Node.Get<Graphic>();
        set => _targetGraphic = value;
    }

    public override void SetColor(SelectMode selectMode, StatusMode statusMode, bool isActive = true) =>
        SetTargetGraphicColor(selectMode, statusMode, isActive);

    public void SetTargetGraphicColor(SelectMode selectMode, StatusMode statusMode, bool isActive)
    {
        if (targetGraphic is { } graphic) graphic.Tint = ColorOf(selectMode, statusMode, isActive);
    }

    /// <summary>Does nothing.</summary>
    [Contract] public void SetTargetGraphicColor(
        Rgba selectColor, ColorMode selectColorMode, Rgba statusColor, ColorMode statusColorMode, Rgba activeColor, ColorMode activeColorMode)
    {
    }

    private Rgba ColorOf(SelectMode selectMode, StatusMode statusMode, bool isActive)
    {
        var color = selectMode switch
        {
            SelectMode.Unselected => Layer(baseColor, GetColorUnselected(), colorModeUnselected),
            SelectMode.Selected => Layer(baseColor, GetColorSelected(), colorModeSelected),
            _ => baseColor,
        };
        color = statusMode switch
        {
            StatusMode.Down => Layer(color, GetColorButtonDown(), colorModeButtonDown),
            StatusMode.Enter => Layer(color, GetColorButtonEnter(), colorModeButtonEnter),
            _ => color,
        };
        return isActive ? color : Layer(color, GetColorButtonInactive(), colorModeButtonInactive);
    }

    private static Rgba Layer(Rgba below, Rgba layer, ColorMode mode) => mode == ColorMode.Override ? layer : below * layer;
}
