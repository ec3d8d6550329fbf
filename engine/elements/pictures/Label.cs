using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Text;
using Corvane3.Engine.Views;

namespace Corvane3.Engine.Elements;

/// <summary>Shows text. Mark-up is read unless <see cref="IsPlain"/> is set, as it has to be for what strangers write.</summary>
public sealed class Label : Graphic, IMeasured
{
    private string text = "";
    private TextStyle style = TextStyle.Default;
    private bool autoSize;
    private float fontSizeMin = 12;
    private float fontSizeMax = 72;
    private TextLayout? free;
    private TextLayout? boxed;
    private Vector2 box;

    public Label()
    {
        CatchesPointer = false;
    }

    [Translated]
    public string Text
    {
        get => text;
        set
        {
            if (text == value) return;
            text = value ?? "";
            Renew();
        }
    }

    /// <summary>The whole look at once; the members below change parts of it.</summary>
    public TextStyle Style
    {
        get => style;
        set
        {
            if (style == value) return;
            style = value;
            Renew();
        }
    }

    [NotCopied] public string Font { get => style.Font; set => Style = style with { Font = value }; }

    [NotCopied] public float FontSize { get => style.Size; set => Style = style with { Size = value }; }

    [NotCopied] public bool Bold { get => style.Bold; set => Style = style with { Bold = value }; }

    [NotCopied] public TextAnchor Anchor { get => style.Anchor; set => Style = style with { Anchor = value }; }

    [NotCopied] public bool IsPlain { get => style.IsPlain; set => Style = style with { IsPlain = value }; }

    [NotCopied] public bool Wraps { get => style.Wraps; set => Style = style with { Wraps = value }; }

    [NotCopied] public bool IsBalanced { get => style.IsBalanced; set => Style = style with { IsBalanced = value }; }

    [NotCopied] public TextOverflow Overflow { get => style.Overflow; set => Style = style with { Overflow = value }; }

    [NotCopied] public int MaxLines { get => style.MaxLines; set => Style = style with { MaxLines = value }; }

    [NotCopied] public float CharacterSpacing { get => style.CharacterSpacing; set => Style = style with { CharacterSpacing = value }; }

    [NotCopied] public float LineSpacing { get => style.LineSpacing; set => Style = style with { LineSpacing = value }; }

    [NotCopied] public TextOutline? Outline { get => style.Outline; set => Style = style with { Outline = value }; }

    [NotCopied] public TextShadow? Shadow { get => style.Shadow; set => Style = style with { Shadow = value }; }

    [NotCopied] public TextShadow? Glow { get => style.Glow; set => Style = style with { Glow = value }; }

    /// <summary>Takes the largest size of a range at which the rectangle holds the text.</summary>
    public bool AutoSize { get => autoSize; set => Renew(ref autoSize, value); }

    public float FontSizeMin { get => fontSizeMin; set => Renew(ref fontSizeMin, value); }

    public float FontSizeMax { get => fontSizeMax; set => Renew(ref fontSizeMax, value); }

    /// <summary>The text as it stands in the rectangle; points in it count from the lower left corner.</summary>
    public TextLayout Layout
    {
        get
        {
            var size = Rect!.Size;
            if (boxed is null || box != size)
            {
                boxed = Free.Within(MathF.Max(0, size.X), MathF.Max(0, size.Y));
                box = size;
            }
            return boxed;
        }
    }

    /// <summary>No text reaches further than its letters side by side. That is known without setting it, which hidden texts are spared.</summary>
    protected internal override float Margin => MaxSize * (style.Overflow == TextOverflow.Overflow ? text.Length + 1 : 1);

    private float MaxSize => autoSize ? fontSizeMax : style.Size;

    private TextLayout Free => free ??= TextLayout.Create(text, style with { Size = MaxSize, MinSize = autoSize ? fontSizeMin : style.MinSize });

    /// <summary>The room that the text takes when its lines may be this wide.</summary>
    public Vector2 PreferredSize(float width = float.PositiveInfinity) => PreferredLayout(width).Size;

    /// <summary>The text as it would stand if its lines were this wide.</summary>
    public TextLayout PreferredLayout(float width) => Free.Within(width, float.PositiveInfinity);

    /// <summary>Returns the target of the link at a pixel of the screen; null if there is no link.</summary>
    public string? LinkAt(Vector2 pixel) =>
        Rect!.FromScreen(pixel) is { } point ? Layout.LinkAt(point - Rect.Area.Min) : null;

    public override void Draw(DrawList list)
    {
        if (text.Length > 0) Layout.Draw(list, Rect!.Area.Min, SeenTint, Material);
    }

    Extent IMeasured.Measure(Axis axis) => new(0, axis == Axis.Horizontal ? PreferredSize().X : PreferredSize(Rect!.Width).Y, -1);

    private void Renew<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Renew();
    }

    private void Renew()
    {
        free = boxed = null;
        SetDirty();
        if (IsActive) Rect!.MarkLayout();
    }
}
