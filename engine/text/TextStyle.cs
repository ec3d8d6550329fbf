namespace Corvane3.Engine.Text;

/// <summary>How a text looks where its mark-up says nothing else. Sizes are in units of the canvas.</summary>
public sealed record TextStyle
{
    public static readonly TextStyle Default = new();

    /// <summary>A family of the <see cref="FontLibrary"/>: "Text", "Narrow" for numbers, "Title".</summary>
    public string Font { get; init; } = "Text";

    /// <summary>The family for signs that Chinese and Japanese share but write differently: "Han", "Traditional" or "Japanese".</summary>
    public string Ideographs { get; init; } = "Han";

    public float Size { get; init; } = 28;
    public bool Bold { get; init; }
    public TextAnchor Anchor { get; init; } = TextAnchor.UpperLeft;

    /// <summary>Shows mark-up as typed. For everything that strangers write.</summary>
    public bool IsPlain { get; init; }

    /// <summary>Somebody is typing it: no word moves to another line before it has to.</summary>
    public bool IsTyped { get; init; }

    /// <summary>Breaks lines that are wider than the box.</summary>
    public bool Wraps { get; init; } = true;

    /// <summary>Makes the lines about equally long, for a question or a title in the middle of something.</summary>
    public bool IsBalanced { get; init; }

    public TextOverflow Overflow { get; init; }

    /// <summary>0: as many as there are.</summary>
    public int MaxLines { get; init; }

    /// <summary>The smallest size that the text may shrink to so that its box holds it. 0: it keeps <see cref="Size"/>.</summary>
    public float MinSize { get; init; }

    /// <summary>Extra room between letters, in hundredths of the size.</summary>
    public float CharacterSpacing { get; init; }

    /// <summary>The distance of lines as a multiple of the usual one.</summary>
    public float LineSpacing { get; init; } = 1;

    public TextOutline? Outline { get; init; }
    public TextShadow? Shadow { get; init; }
    public TextShadow? Glow { get; init; }
}
