namespace Corvane3.Engine.Text;

/// <summary>A font in its two weights.</summary>
internal sealed record FontFamily(string Name, FontFace Regular, FontFace Bold)
{
    public FontFace Face(bool bold) => bold ? Bold : Regular;
}
