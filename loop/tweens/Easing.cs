namespace Corvane3.Loop;

/// <summary>The curves behind <see cref="Ease"/>: from 0 to 1, where some overshoot on the way.</summary>
public static class Easing
{
    /// <summary>Makes the Back curves overshoot by 10%.</summary>
    private const double Overshoot = 1.70158;

    public static double At(Ease ease, double share) => ease switch
    {
        Ease.Linear => share,
        Ease.InSine => Sine(share),
        Ease.OutSine => Out(Sine, share),
        Ease.InOutSine => InOut(Sine, share),
        Ease.InQuad => Quad(share),
        Ease.OutQuad => Out(Quad, share),
        Ease.InOutQuad => InOut(Quad, share),
        Ease.InCubic => Cubic(share),
        Ease.OutCubic => Out(Cubic, share),
        Ease.InOutCubic => InOut(Cubic, share),
        Ease.InQuart => Quart(share),
        Ease.OutQuart => Out(Quart, share),
        Ease.InOutQuart => InOut(Quart, share),
        Ease.InBack => Back(share),
        Ease.OutBack => Out(Back, share),
        Ease.InOutBack => InOut(Back, share),
        Ease.InBounce => Bounce(share),
        Ease.OutBounce => Out(Bounce, share),
        Ease.InOutBounce => InOut(Bounce, share),
        _ => throw new ArgumentOutOfRangeException(nameof(ease), ease, null),
    };

    private static double Out(Func<double, double> curve, double share) => 1 - curve(1 - share);

    private static double InOut(Func<double, double> curve, double share) =>
        share < 0.5 ? curve(2 * share) / 2 : 1 - curve(2 - 2 * share) / 2;

    private static double Sine(double share) => 1 - Math.Cos(share * Math.PI / 2);

    private static double Quad(double share) => share * share;

    private static double Cubic(double share) => share * share * share;

    private static double Quart(double share) => share * share * share * share;

    private static double Back(double share) => share * share * ((Overshoot + 1) * share - Overshoot);

    /// <summary>Returns the place in a bounce of four arcs, computed from the end; the last one goes all the way.</summary>
    private static double Bounce(double share)
    {
        var left = (1 - share) * 2.75;
        return 1 - left switch
        {
            < 1 => Arc(left, 0, 0),
            < 2 => Arc(left, 1.5, 0.75),
            < 2.5 => Arc(left, 2.25, 0.9375),
            _ => Arc(left, 2.625, 0.984375),
        };
    }

    private static double Arc(double at, double middle, double height) => (at - middle) * (at - middle) + height;
}
