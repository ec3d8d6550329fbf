using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using LumoSystem.UI;

namespace Corvane3.UI;

/// <summary>Exchanges the looks of two buttons. Brass marks what comes next, such as the answer that Enter gives.</summary>
internal static class ButtonLook
{
    public static void Swap(Node one, Node other)
    {
        Swap(one.Get<Shape>()!, other.Get<Shape>()!);
        var colors = one.GetInChildren<StateColor>(inactive: true).Zip(other.GetInChildren<StateColor>(inactive: true));
        foreach (var (here, there) in colors.ToList()) Swap(here, there);
        var (text, otherText) = (one.GetInChildren<Label>(inactive: true).First(), other.GetInChildren<Label>(inactive: true).First());
        (text.Bold, otherText.Bold) = (otherText.Bold, text.Bold);
    }

    private static void Swap(Shape one, Shape other)
    {
        (one.Top, other.Top) = (other.Top, one.Top);
        (one.Bottom, other.Bottom) = (other.Bottom, one.Bottom);
        (one.Line, other.Line) = (other.Line, one.Line);
        (one.LineWidth, other.LineWidth) = (other.LineWidth, one.LineWidth);
        (one.Shadow, other.Shadow) = (other.Shadow, one.Shadow);
        (one.ShadowBlur, other.ShadowBlur) = (other.ShadowBlur, one.ShadowBlur);
    }

    private static void Swap(StateColor one, StateColor other)
    {
        (one.Normal, other.Normal) = (other.Normal, one.Normal);
        (one.Highlighted, other.Highlighted) = (other.Highlighted, one.Highlighted);
        (one.Selected, other.Selected) = (other.Selected, one.Selected);
        (one.Pressed, other.Pressed) = (other.Pressed, one.Pressed);
        (one.Locked, other.Locked) = (other.Locked, one.Locked);
        foreach (var color in (StateColor[])[one, other]) color.SetColor(ColorContainer.SelectMode.Unselected, ColorContainer.StatusMode.Normal);
    }
}
