namespace Corvane3;

/// <summary>The overlay cameras are on as long as they are used.</summary>
[Contract]
public sealed partial class CameraManager
{
    private const float DimmedBy = 0.4f;
    private const double SecondsToDim = 0.3;

    private int blurs;

    public static int DuelOverlay2DCount => Current?.cameraDuelOverlay2D.Uses ?? 0;
    public static int DuelOverlayEffect2DCount => Current?.cameraDuelOverlayEffect2D.Uses ?? 0;
    public static int DuelOverlay3DCount => Current?.cameraDuelOverlay3D.Uses ?? 0;
    public static int DuelOverlayEffect3DCount => Current?.cameraDuelOverlayEffect3D.Uses ?? 0;

    private static CameraManager? Current => Program.Current?.camera_;

    /// <summary>A scene lies over the table: a summon, a cut-in, a chain or a special win.</summary>
    public static bool IsScenePlaying => DuelOverlay2DCount > 0 || DuelOverlayEffect2DCount > 0;

    public static void DuelOverlay2DPlus() => Current?.cameraDuelOverlay2D.Use();
    public static void DuelOverlay2DMinus() => Current?.cameraDuelOverlay2D.Release();
    public static void DuelOverlayEffect2DPlus() => Current?.cameraDuelOverlayEffect2D.Use();
    public static void DuelOverlayEffect2DMinus() => Current?.cameraDuelOverlayEffect2D.Release();
    public static void DuelOverlay3DPlus() => Current?.cameraDuelOverlay3D.Use();
    public static void DuelOverlay3DMinus() => Current?.cameraDuelOverlay3D.Release();
    public static void DuelOverlayEffect3DPlus() => Current?.cameraDuelOverlayEffect3D.Use();
    public static void DuelOverlayEffect3DMinus() => Current?.cameraDuelOverlayEffect3D.Release();

    /// <summary>Blurs the menus' background as long as that is asked for. The table of a duel is never blurred: its cards would look unavailable.</summary>
    public void UIBlurPlus()
    {
        if (blurs++ == 0) FadeCover(camera2D, DimmedBy, 0, SecondsToDim);
    }

    public void UIBlurMinus()
    {
        if (blurs > 0 && --blurs == 0) FadeCover(camera2D, 0, 0, SecondsToDim);
    }

    /// <summary>Asks for the blur, or gives it up. It is on while anybody asks for it.</summary>
    internal void Blur(bool on)
    {
        if (on) UIBlurPlus();
        else UIBlurMinus();
    }
}
