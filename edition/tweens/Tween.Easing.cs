/*
 * Turns linear progress into eased progress. GetEasing prefers the tween's own curve under
 * Customize and otherwise goes through EasingValue, which computes BackInOut here and leaves the
 * rest to the game's easings.
 */
using Corvane3.Loop;

namespace LumoSystem.UI;

public abstract partial class Tween
{
    /// <summary>
    /// The numbers follow this order, so an entry added in the middle shifts the values of all
    /// later ones.
    /// </summary>
    public enum Easing
    {
        Linear,
        CubicIn, CubicOut, CubicInOut,
        BackIn, BackOut, BackInOut,
        BounceIn, BounceOut, BounceInOut,
        Customize,
        QuartIn, QuartOut, QuartInOut,
    }

    /// <summary>The easing of the same name among those of the game.</summary>
    public static Ease ToLibraryEase(Easing easing) => easing switch
    {
        Easing.CubicIn => Ease.InCubic,
        Easing.CubicOut => Ease.OutCubic,
        Easing.CubicInOut => Ease.InOutCubic,
        Easing.BackIn => Ease.InBack,
        Easing.BackOut => Ease.OutBack,
        Easing.BackInOut => Ease.InOutBack,
        Easing.BounceIn => Ease.InBounce,
        Easing.BounceOut => Ease.OutBounce,
        Easing.BounceInOut => Ease.InOutBounce,
        Easing.QuartIn => Ease.InQuart,
        Easing.QuartOut => Ease.OutQuart,
        Easing.QuartInOut => Ease.InOutQuart,
        _ => Ease.Linear,
    };

    public static float EasingValue(float progress, Easing easing) =>
        easing == Easing.BackInOut ? BackInOut(progress) : (float)Corvane3.Loop.Easing.At(ToLibraryEase(easing), progress);

    public static float BounceOut(float progress) => EasingValue(progress, Easing.BounceOut);

    public static float BounceIn(float progress) => EasingValue(progress, Easing.BounceIn);

    /// <summary>Draws back further than the game's own.</summary>
    private static float BackInOut(float progress)
    {
        const float Overshoot = 2.5949094f;
        var part = 2 * progress;
        // First half: progress 0.25 gives part 0.5 and a result of about -0.1, short of the start.
        if (part < 1) return 0.5f * part * part * ((Overshoot + 1) * part - Overshoot);
        // Second half: progress 0.75 gives part -0.5 and about 1.1, past the end. At 0.5 part is
        // -1 and the result 0.5, where the halves meet.
        part -= 2;
        return 0.5f * (part * part * ((Overshoot + 1) * part + Overshoot) + 2);
    }

    /// <summary>
    /// Customize without a curve ends up linear, through the default case of ToLibraryEase.
    /// </summary>
    public float GetEasing(float progress) =>
        easing == Easing.Customize && curve is not null ? curve.At(progress) : EasingValue(progress, easing);
}
