using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Layout;
using Corvane3.Loop;

namespace Corvane3.Pages;

/// <summary>
/// How an element looks and what room it takes. Pages write these names with a small first letter; values are numbers, texts
/// as in view files, or names of the theme. A new member is a new style.
/// </summary>
internal sealed class PageStyle
{
    public static readonly PageStyle Usual = new();

    // Its place in the box around it
    public FlexLength Width { get; set; }
    public FlexLength Height { get; set; }
    public FlexLength MinWidth { get; set; }
    public FlexLength MinHeight { get; set; }
    public FlexLength MaxWidth { get; set; }
    public FlexLength MaxHeight { get; set; }
    public FlexLength Basis { get; set; }
    public float Grow { get; set; }
    public float Shrink { get; set; } = 1;
    public Edges Margin { get; set; }
    public FlexAlign AlignSelf { get; set; }

    /// <summary>Stands over the others, held by its distances from the sides.</summary>
    public bool Free { get; set; }
    public FlexLength Left { get; set; }
    public FlexLength Right { get; set; }
    public FlexLength Top { get; set; }
    public FlexLength Bottom { get; set; }

    // The room for its children
    public FlexDirection Direction { get; set; } = FlexDirection.Column;
    public FlexJustify Justify { get; set; }
    public FlexAlign Align { get; set; } = FlexAlign.Stretch;
    public bool Wrap { get; set; }
    public Vector2 Gap { get; set; }
    public Edges Padding { get; set; }
    public bool Clip { get; set; }

    // Its ground
    public Rgba Background { get; set; } = Rgba.Clear;

    /// <summary>The color at the lower edge, when it runs.</summary>
    public Rgba? BackgroundFoot { get; set; }
    public Rgba Border { get; set; } = Rgba.Clear;
    public float BorderWidth { get; set; } = 1.5f;

    /// <summary>What the corners lose, from the upper left one round. One number cuts the upper left and the lower right one.</summary>
    public Vector4 Cut { get; set; }
    public float Radius { get; set; }
    public Rgba Shadow { get; set; } = Rgba.Clear;
    public float ShadowBlur { get; set; } = 6;

    // Text
    public Rgba Color { get; set; } = Rgba.White;
    public string Font { get; set; } = "Text";
    public float FontSize { get; set; } = 28;

    /// <summary>If above 0, text that its box cannot hold shrinks down to this size.</summary>
    public float FontSizeMin { get; set; }
    public bool Bold { get; set; }
    public TextSide TextAlign { get; set; }

    /// <summary>The most lines. One line ends with three dots where it is too long.</summary>
    public int Lines { get; set; }
    public bool Ellipsis { get; set; }
    public float LineHeight { get; set; } = 1;
    public float LetterSpacing { get; set; }
    public Rgba TextShadow { get; set; } = Rgba.Clear;

    // Pictures
    public PictureFit Fit { get; set; }

    // What can change softly
    public float Opacity { get; set; } = 1;
    public float Scale { get; set; } = 1;

    /// <summary>Moves it right and up without touching the layout.</summary>
    public Vector2 Shift { get; set; }

    /// <summary>The rotation in degrees, counterclockwise.</summary>
    public float Turn { get; set; }

    /// <summary>Makes ground and picture lighter or darker.</summary>
    public float Light { get; set; } = 1;

    /// <summary>The seconds from one look to the next.</summary>
    public float Transition { get; set; }

    /// <summary>The seconds before an entering look gives way.</summary>
    public float Delay { get; set; }

    // The same with what differs in a state of the nearest element above that can be used
    public PageStyle? Hovered { get; set; }
    public PageStyle? Focused { get; set; }
    public PageStyle? Pressed { get; set; }
    public PageStyle? Disabled { get; set; }

    /// <summary>The look with which it comes in.</summary>
    public PageStyle? Entering { get; set; }

    public bool HasGround =>
        Background.A > 0 || Shadow.A > 0 || (Hovered ?? this).Background.A > 0 || (Focused ?? this).Background.A > 0 || (Pressed ?? this).Background.A > 0;

    public bool HasBorder => Border.A > 0 || (Hovered ?? this).Border.A > 0 || (Focused ?? this).Border.A > 0 || (Pressed ?? this).Border.A > 0;

    public PageLook Look => new(BackgroundFoot is null ? Background : Rgba.White, Border, Color, Opacity, Scale, Shift, Turn, Light);
}
