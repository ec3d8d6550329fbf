using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;

namespace Corvane3.Media;

/// <summary>Cuts the art out of a picture of a whole card. The fractions count from the lower left corner.</summary>
internal static class ArtCropper
{
    public static Texture CutOut(Texture card, int code)
    {
        var (left, bottom, right, top) = code is >= 120000000 and < 130000000 ? (0.052f, 0.2815f, 0.948f, 0.9f)
            : CardsManager.Get(code).HasType(CardType.Pendulum) ? (0.067f, 0.38f, 0.933f, 0.81f)
            : (0.13f, 0.30f, 0.87f, 0.81f);
        return TextureProcessor.GetCroppingTex(card, Up(card.Width * left), Up(card.Height * bottom), Up(card.Width * right), Up(card.Height * top));
    }

    private static int Up(float pixels) => (int)MathF.Ceiling(pixels);
}
