using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.Pages;

/// <summary>The part of a style that can change softly.</summary>
internal readonly record struct PageLook(Rgba Ground, Rgba Border, Rgba Text, float Opacity, float Scale, Vector2 Shift, float Turn, float Light)
{
    /// <summary>The way from the element's own space to where it stands.</summary>
    public Matrix3x2 Place =>
        Matrix3x2.CreateScale(Scale) * Matrix3x2.CreateRotation(float.DegreesToRadians(Turn)) * Matrix3x2.CreateTranslation(Shift);

    public static PageLook Mix(PageLook from, PageLook to, float share) => new(
        Rgba.Lerp(from.Ground, to.Ground, share),
        Rgba.Lerp(from.Border, to.Border, share),
        Rgba.Lerp(from.Text, to.Text, share),
        float.Lerp(from.Opacity, to.Opacity, share),
        float.Lerp(from.Scale, to.Scale, share),
        Vector2.Lerp(from.Shift, to.Shift, share),
        float.Lerp(from.Turn, to.Turn, share),
        float.Lerp(from.Light, to.Light, share));
}
