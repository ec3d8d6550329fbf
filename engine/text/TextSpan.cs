using Corvane3.Engine.Drawing;
using Corvane3.Loop;

namespace Corvane3.Engine.Text;

/// <summary>A stretch of visible text that looks the same throughout.</summary>
/// <param name="Scale">Multiplies the size of the text around it.</param>
/// <param name="Size">A size of its own in units, in place of the text's.</param>
/// <param name="Added">Units that are added to either.</param>
/// <param name="Color">Null for the text's own.</param>
/// <param name="Link">What a click on it means, if anything.</param>
/// <param name="Picture">Stands in place of the one character of the stretch.</param>
internal readonly record struct TextSpan(
    int Start, int Length, float Scale, float? Size, float Added, bool Bold, bool Italic, Rgba? Color, string? Link, Sprite? Picture)
{
    public float SizeIn(float textSize) => Math.Max(1, (Size ?? textSize) + Added) * Scale;
}
